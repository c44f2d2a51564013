/*
 * Keeps each saved game as a file in a folder and uses the file's modification time as its
 * version. Open returns the time it saw, and Commit compares that with the file's present time: if
 * they differ, the data go to a sibling file ending in .other. The next Open that finds such a
 * sibling either drops it or moves it to the plain name.
 */
#include "game/core/platform/SavedGames.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

#include <filesystem>

namespace fs = std::filesystem;

namespace {

// Written without knowledge of the version that lies there already.
std::string Other(const std::string& name) { return name + ".other"; }

// Zero stands for a missing file, which matches a Version that was never written.
std::int64_t ModifiedAt(const std::string& path) {
	std::error_code isMissing;
	const fs::file_time_type time = fs::last_write_time(path, isMissing);
	return isMissing ? 0 : fs::file_time_type::clock::to_sys(time).time_since_epoch().count();
}

}

Task<std::optional<SavedGames::Version>> FolderSavedGames::Open(std::string name, Chooser chooser) {
	try {
		fs::create_directories(_folder);
		const std::string path = PathOf(name);
		const Version first = {name, ModifiedAt(path)};
		const Version second = {Other(name), ModifiedAt(PathOf(Other(name)))};
		if (second.modified == 0) co_return first;
		// The chooser is asked only when both files exist; a lone sibling just takes the plain
		// name.
		if (first.modified != 0 && chooser(first, second)) {
			fs::remove(PathOf(second.name));
			co_return first;
		}
		fs::rename(PathOf(second.name), path);
		// Renaming keeps the modification time, so a Commit that follows finds the file unchanged.
		co_return Version{name, second.modified};
	} catch (const std::exception& error) {
		Log::Warning("the saved game {} can't be opened: {}", name, error.what());
		co_return std::nullopt;
	}
}

Task<std::optional<Bytes>> FolderSavedGames::Read(Version game) {
	try {
		co_return Files::ReadAt(PathOf(game.name)).value_or(Bytes());
	} catch (const std::exception& error) {
		Log::Warning("the saved game {} can't be read: {}", game.name, error.what());
		co_return std::nullopt;
	}
}

Task<bool> FolderSavedGames::Commit(Version game, std::string description, float playedSeconds, Bytes data) {
	try {
		// For a new game both times are 0, so it is written under its plain name.
		const bool isUnchanged = ModifiedAt(PathOf(game.name)) == game.modified;
		Files::WriteAt(PathOf(isUnchanged ? game.name : Other(game.name)), data);
		const std::string text = Format("{}, played for {} minutes\n", description, int(playedSeconds / 60));
		Files::WriteAt(PathOf(game.name + ".txt"), {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()});
		co_return true;
	} catch (const std::exception& error) {
		Log::Warning("the saved game {} can't be written: {}", game.name, error.what());
		co_return false;
	}
}
