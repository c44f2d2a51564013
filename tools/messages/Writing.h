#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

// All texts of the game, as content/messages/ has them.

struct Message {
	std::string label;
	std::string where;              // file and line, for complaints
	std::vector<std::string> texts; // by language, in the order of the languages that we write
};

struct Writing {
	std::map<std::string, std::vector<Message>> groups; // by the name of their file
	std::map<std::string, std::string> colors;
};

// Throws with file and line.
Writing ReadWriting(const std::filesystem::path& content);
