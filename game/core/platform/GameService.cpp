/*
 * Holds the one game service in use, with LocalProfile as the default, which keeps the earned
 * achievements in a file. GameService::Current gives the service that Use has set last, and the
 * base class supplies answers for a service without achievements.
 */
#include "game/core/platform/GameService.h"

#include "engine/base/Files.h"
#include "engine/base/SystemUser.h"
#include "engine/base/Text.h"
#include "game/core/platform/SavedGames.h"

#include <algorithm>

namespace {

std::unique_ptr<GameService>& Chosen() {
	static std::unique_ptr<GameService> service = std::make_unique<LocalProfile>();
	return service;
}

// False when the file has it already.
bool Enter(const std::string& achievement) {
	// A file that can't be read counts as an empty list, so the first achievement creates it. It
	// holds one id on each line: "a" followed by "b" is stored as "a\nb\n".
	const Bytes file = Files::Read("achievements").value_or(Bytes());
	std::string list(file.begin(), file.end());
	if (std::ranges::count(Text::Split(list, '\n'), achievement)) return false;
	list += achievement + "\n";
	Files::Write("achievements", Bytes(list.begin(), list.end()));
	return true;
}

}

// Use destroys the service before it, so don't keep this reference across a call of Use.
GameService& GameService::Current() { return *Chosen(); }

void GameService::Use(std::unique_ptr<GameService> service) {
	// Passing null brings back the local profile, so Current has an object to return.
	Chosen() = service ? std::move(service) : std::make_unique<LocalProfile>();
}

// False tells the caller that the achievement wasn't taken.
Task<bool> GameService::UnlockAchievement(std::string id) { co_return false; }
Task<std::vector<std::string>> GameService::LoadAchievements() { co_return std::vector<std::string>(); }

LocalProfile::LocalProfile(std::string savedGamesFolder) {
	if (!savedGamesFolder.empty()) _savedGames = std::make_unique<FolderSavedGames>(std::move(savedGamesFolder));
}
LocalProfile::~LocalProfile() = default;

std::string LocalProfile::UserName() const { return SystemUserName(); }
std::string LocalProfile::UserId() const { return SystemUserId(); }

// Shared by all local profiles, so subscriptions survive when Use replaces the service.
Notice<const std::string&>& LocalProfile::EarnedNotice() {
	static Notice<const std::string&> notice;
	return notice;
}

Notice<>& LocalProfile::ShowListNotice() {
	static Notice<> notice;
	return notice;
}

Task<bool> LocalProfile::UnlockAchievement(std::string id) {
	// The notice is raised only for a new entry, but an old one still returns true, since the file
	// has it.
	if (Enter(id)) EarnedNotice()(id);
	co_return true;
}

Task<bool> LocalProfile::RepeatAchievement(std::string id) {
	Enter(id);
	co_return true;
}
