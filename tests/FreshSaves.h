#pragma once

#include "engine/base/Files.h"

#include <filesystem>
#include <string>

// While it lives, games save into an empty folder of their own.
class FreshSaves {
public:
	FreshSaves() {
		std::filesystem::create_directories(_folder);
		Files::SetDataFolder(_folder / "files");
	}
	FreshSaves(const FreshSaves&) = delete;
	~FreshSaves() {
		Files::SetDataFolder(_before);
		std::filesystem::remove_all(_folder);
	}

private:
	std::string _before = Files::DataFolder();
	std::filesystem::path _folder = _before + "-fresh";
};
