#pragma once

#include <filesystem>
#include <fstream>
#include <iterator>
#include <string>
#include <vector>

#include "engine/base/SourceFiles.h"

namespace fs = std::filesystem;

// Leaves an unchanged file as old as it is, so that nothing is built again because of it.
inline void WriteIfChanged(const fs::path& path, const std::string& content) {
	std::ifstream old(path, std::ios::binary);
	if (old && std::string(std::istreambuf_iterator<char>(old), {}) == content) {
		return;
	}
	fs::create_directories(path.parent_path());
	std::ofstream out(path, std::ios::binary);
	out.write(content.data(), std::streamsize(content.size()));
	out.close();
	if (!out) {
		throw std::runtime_error("can't write " + path.string());
	}
}

// The Lua files below a folder, sorted, each with the name that it adds to: that of "NAME.lua", or of the
// folder "NAME/" that it lies in.
inline std::vector<std::pair<std::string, fs::path>> LuaFilesByName(const fs::path& folder) {
	std::vector<std::pair<std::string, fs::path>> files;
	for (const fs::path& file : SourceFiles::Below(folder, ".lua")) {
		files.emplace_back(file.lexically_relative(folder).begin()->stem().string(), file);
	}
	return files;
}
