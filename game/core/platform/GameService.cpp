#include "game/core/platform/GameService.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/SystemUser.h"
#include "engine/base/Text.h"
#include "game/core/platform/SavedGames.h"
#include "game/event/EventManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/hud/UIAchievementNotification.h"
#include "game/ui/menu/records/AssetsMenuManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/AchievementParam.h"

#include <algorithm>

namespace {

std::unique_ptr<GameService>& Chosen() {
	static std::unique_ptr<GameService> service = std::make_unique<LocalProfile>();
	return service;
}

bool IsScenePlaying() {
	using evet::EventManager;
	if (!EventManager::ExistsInstance()) return false;
	const auto events = EventManager::Instance();
	return events->EventIsRunning() || events->HasNextEvent();
}

// Most are earned in a scene, whose words and pictures the banner would cover.
Task<> Announce(std::string id) {
	const auto& achievements = *TableAccessor::AchievementParam();
	const auto row = std::ranges::find(achievements, id, &ACHIEVEMENTPARAM::id_android);
	if (row == achievements.end()) co_return;
	co_await Until([] { return !IsScenePlaying(); });
	if (!AlwaysOnDisplayUIContainer::ExistsInstance()) co_return;
	AlwaysOnDisplayUIContainer::AchievementNotification().AddNotice(int32_t(row - achievements.begin()));
}

}

GameService& GameService::Current() { return *Chosen(); }

void GameService::Use(std::unique_ptr<GameService> service) {
	Chosen() = service ? std::move(service) : std::make_unique<LocalProfile>();
}

Task<bool> GameService::UnlockAchievement(std::string id) { co_return false; }
Task<std::vector<std::string>> GameService::LoadAchievements() { co_return std::vector<std::string>(); }

LocalProfile::LocalProfile(std::string savedGamesFolder) {
	if (!savedGamesFolder.empty()) _savedGames = std::make_unique<FolderSavedGames>(std::move(savedGamesFolder));
}
LocalProfile::~LocalProfile() = default;

std::string LocalProfile::UserName() const { return SystemUserName(); }
std::string LocalProfile::UserId() const { return SystemUserId(); }

Task<bool> LocalProfile::UnlockAchievement(std::string id) {
	const Bytes file = Files::Read("achievements").value_or(Bytes());
	std::string list(file.begin(), file.end());
	if (!std::ranges::count(Text::Split(list, '\n'), id)) {
		list += id + "\n";
		Files::Write("achievements", Bytes(list.begin(), list.end()));
		Announce(id).Forget();
	}
	co_return true;
}

void LocalProfile::ShowAchievementList() {
	ui::AssetsMenuManager::Instance()->ShowsAchievements = true;
	Log::Info("the main menu's records list the achievements now");
}
