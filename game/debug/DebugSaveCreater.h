#pragma once

#include <cstdint>
#include <optional>
#include <string>

// Names the numbered games that developers keep beside the three slots. Paths lie within the data folder; the
// SaveDataManager writes and reads the files.
class DebugSaveCreater {
public:
	static constexpr uint32_t MAX = 1000;
	static constexpr std::string_view NAME = "debugsave";

	static std::string GetDirectory() { return "debug"; }
	static std::string GetName(uint32_t idx);

	// Where that game is to be written. An older one stays whole until the new one replaces it.
	static std::string CreateSaveFile(uint32_t idx);
	// None when there is no such game.
	static std::optional<std::string> GetFilePath(uint32_t idx);
	// The first name that is free in the folder; none when all are taken.
	static std::optional<std::string> GetNonexistentName(std::string path);
};
