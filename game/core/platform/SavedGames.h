#pragma once

#include "engine/base/Binary.h"
#include "engine/base/Delegate.h"
#include "engine/base/Task.h"

#include <optional>
#include <string>

// A platform's store of saved games, by name, which all of the player's devices share.
class SavedGames {
public:
	// The content of a saved game when it was opened.
	struct Version {
		std::string name;
		std::int64_t modified = 0; // grows with each write; 0: never written
	};
	// Called when two devices have written the same game independently; true keeps the first version.
	using Chooser = Delegate<bool(const Version& first, const Version& second)>;

	virtual ~SavedGames() = default;

	// Opens a game, which is created empty if it is new. No value or false means that the store can't be reached.
	virtual Task<std::optional<Version>> Open(std::string name, Chooser chooser) = 0;
	virtual Task<std::optional<Bytes>> Read(Version game) = 0;
	// Writes a game. The platform shows the description and the played time to the player.
	virtual Task<bool> Commit(Version game, std::string description, float playedSeconds, Bytes data) = 0;

	virtual void ShowSelection(std::string title, int maxEntries) {}
};

// Keeps saved games in a folder, which another program may synchronise with other devices.
class FolderSavedGames : public SavedGames {
public:
	explicit FolderSavedGames(std::string folder) : _folder(std::move(folder)) {}

	Task<std::optional<Version>> Open(std::string name, Chooser chooser) override;
	Task<std::optional<Bytes>> Read(Version game) override;
	Task<bool> Commit(Version game, std::string description, float playedSeconds, Bytes data) override;

private:
	std::string PathOf(const std::string& name) const { return _folder + "/" + name; }

	std::string _folder;
};
