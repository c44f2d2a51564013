#pragma once

#include "tests/TestFolder.h"

#include <filesystem>
#include <fstream>
#include <iterator>
#include <string>

#include <gmock/gmock.h>

// Runs one of the build's packers on content that the test writes, in a folder of its own.
class PackerTest : public testing::Test {
protected:
	PackerTest() : folder(TestFolder() + "packer") {}
	~PackerTest() override { std::filesystem::remove_all(folder); }

	void Write(const std::string& name, const std::string& text) const {
		std::filesystem::create_directories((folder / name).parent_path());
		std::ofstream(folder / name, std::ios::binary) << text;
	}
	std::string Packed(const std::string& name) const {
		std::ifstream file(folder / "packed" / name, std::ios::binary);
		return std::string(std::istreambuf_iterator<char>(file), {});
	}

	// What it complains of; empty when all went well.
	std::string Run(const std::string& tool, const std::string& arguments) const {
		const auto tools = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "tools";
		const std::string program = (tools / tool / tool).string();
		FILE* output =
			popen(("cd '" + folder.string() + "' && \"" + program + "\" " + arguments + " 2>&1").c_str(), "r");
		std::string text;
		for (int c = fgetc(output); c != EOF; c = fgetc(output)) text += char(c);
		EXPECT_EQ(pclose(output) != 0, !text.empty());
		return text;
	}

	std::filesystem::path folder;
};
