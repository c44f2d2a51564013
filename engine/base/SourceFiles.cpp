/*
 * Reads content from disk and records which paths were touched. Read and Below report to
 * Depfile::Note, which does nothing unless a Depfile exists; WriteFor then prints the collected
 * set as one makefile rule.
 */
#include "engine/base/SourceFiles.h"

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {

Depfile* current = nullptr; // none in the game

// As in a makefile.
std::string Quoted(const fs::path& path) {
	std::string quoted;
	for (const char letter : fs::absolute(path).string()) {
		if (letter == ' ' || letter == '#') quoted += '\\';
		if (letter == '$') quoted += '$';
		quoted += letter;
	}
	return quoted;
}

}

std::string SourceFiles::Read(const std::string& path) {
	Depfile::Note(path);
	// Opening at the end makes tellg the file's size; the seek below goes back to the start.
	std::ifstream file(path, std::ios::binary | std::ios::ate);
	if (!file) throw std::runtime_error(path + ": no such file");
	std::string text(std::size_t(file.tellg()), 0);
	file.seekg(0);
	file.read(text.data(), std::streamsize(text.size()));
	return text;
}

std::vector<fs::path> SourceFiles::Below(const fs::path& folder, std::string_view ending) {
	Depfile::Note(folder);
	std::vector<fs::path> files;
	// With an error code, a missing folder gives an empty walk instead of an exception.
	std::error_code none;
	for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder, none)) {
		if (entry.is_directory()) Depfile::Note(entry.path());
		if (entry.path().extension() == ending) files.push_back(entry.path());
	}
	// The walk has no fixed order, so sorting keeps results repeatable.
	std::ranges::sort(files, {}, [](const fs::path& file) { return file.string(); });
	return files;
}

Depfile::Depfile() { current = this; }
Depfile::~Depfile() { current = nullptr; }

void Depfile::Note(const fs::path& path) {
	if (!current) return;
	// Climbs to the nearest path that exists: "/data/maps/new.txt" is noted as "/data" when there
	// is no maps folder.
	fs::path there = path;
	while (!fs::exists(there) && there.has_relative_path()) there = there.parent_path();
	current->_paths.insert(there);
}

void Depfile::WriteFor(const std::string& output) const {
	const std::string path = fs::path(output).filename().string() + ".d";
	std::ofstream file(path);
	file << Quoted(output) << ":";
	for (const fs::path& read : _paths) file << " \\\n  " << Quoted(read);
	file << "\n";
	// Flushing first brings out write errors that the buffer would still hide.
	if (!file.flush()) throw std::runtime_error("can't write " + path);
}
