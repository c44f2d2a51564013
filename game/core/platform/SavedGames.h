#pragma once

#include "engine/base/Binary.h"
#include "engine/base/Delegate.h"
#include "engine/base/Task.h"

#include <optional>
#include <string>

// Saved games that a platform keeps for its player, by name, on all of the player's devices.
class SavedGames {
public:
	// An opened saved game, as it was at that moment.
	struct Version {
		std::string name;
		std::int64_t modified = 0; // later is greater; 0: never written
	};
	// Two devices have written the same game, neither knowing of the other: true keeps the first version.
	using Chooser = Delegate<bool(const Version& first, const Version& second)>;

	virtual ~SavedGames() = default;

	// No value or false when the store can't be reached. A new game is opened too, and is empty.
	virtual Task<std::optional<Version>> Open(std::string name, Chooser chooser) = 0;
	virtual Task<std::optional<Bytes>> Read(Version game) = 0;
	// What the platform shows of the game: a description, and how long it has been played.
	virtual Task<bool> Commit(Version game, std::string description, float playedSeconds, Bytes data) = 0;

	virtual void ShowSelection(std::string title, int maxEntries) {}
};

// Keeps them in a folder, which something else may carry to other devices.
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
