/*
 * Turns events of the game into achievements. A check compares a count with a limit from the
 * tables, looks up a key in one of the row maps, or asks whether a collection is complete, and
 * then calls Unlock. Unlock writes to the saved game first and tells the game service in the
 * background, so the record in the save decides what counts as unlocked. Initialize must run once
 * before the checks that use the maps, and needs the tables and GameInfo.
 */
#include "game/core/platform/AchievementManager.h"

#include "engine/base/Log.h"
#include "engine/world/Publish.h"
#include "game/core/platform/GameService.h"
#include "game/core/state/AchievementInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"

#include "masterdata/AchievementParam.h"
#include "masterdata/GameParameter.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/TournamentType.h"

#include <algorithm>
#include <numeric>

COMPONENT(AchievementManager)

namespace {

AchievementInfo& Records() { return GameInfo::Instance()->AchievementInfo(); }

// What the tables ask for, such as the money that a rich player has.
int32_t Threshold(GAMEPARAMETER::Defs parameter) { return TableAccessor::GameParameter()->int_param(parameter); }

// Translates the row into the service's own id and sends it by the given method. A refusal is only
// logged: the save keeps the achievement, and CheckAllUnlockAchievement can send it again.
Task<> TellService(int32_t id, Task<bool> (GameService::*tell)(std::string)) {
	const std::string serviceId(TableAccessor::AchievementParam()->id_android(id));
	if (!co_await (GameService::Current().*tell)(serviceId)) {
		Log::Info("the game service hasn't taken the achievement \"{}\"", serviceId);
	}
}

}

void AchievementManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void AchievementManager::Initialize() {
	auto add = [](Rows& rows, int32_t key, int32_t row) {
		// Key 0 means that the achievement has no such reference. If row 7 has flag_ref 120,
		// _refEventFlagIds maps 120 to 7. A key may appear once in each map, so a second
		// Initialize would fail on the keys of the first.
		if (key != 0 && !rows.emplace(key, row).second) Fail("two achievements for the same: row {}", row);
	};
	int32_t row = 0;
	for (const ACHIEVEMENTPARAM& achievement : *TableAccessor::AchievementParam()) {
		add(_refEventFlagIds, achievement.flag_ref, row);
		add(_refHarvestIds, achievement.harvest_ref, row);
		add(_refSellIds, achievement.sell_ref, row);
		// Counts rows without a reference too, because the position in the table is the
		// achievement's id.
		row++;
	}
	// Subscribed after the maps are filled, so a flag that changes finds its row.
	GameInfo::Instance()->OnFlagChange.Subscribe({this, &AchievementManager::CheckAchievement_OnFlagChanged});
}

void AchievementManager::Unlock(int32_t id) {
	const auto manager = Instance();
	// Makes repeated calls harmless: the checks may report the same achievement each time a count
	// changes, and the service is told only on the first.
	if (!manager || manager->IsUnlock(id)) return;
	// Recorded before the service is asked, so the achievement isn't lost when the service can't
	// be reached.
	Records().UnlockAchievement(id);
	TellService(id, &GameService::UnlockAchievement).Forget();
}

bool AchievementManager::IsUnlock(int32_t id) const {
	// Every state other than Lock counts as unlocked.
	return Records().GetAchievementData(id).NewState != AchievementInfo::Lock;
}

void AchievementManager::UnlockFrom(const Rows& rows, int32_t key) {
	const auto found = rows.find(key);
	// Most keys may well have no achievement, so a missing one is no error.
	if (found != rows.end()) Unlock(found->second);
}

void AchievementManager::CheckAchievement_OnFlagChanged(int32_t flag) {
	// The notice tells of a change, not of its direction, so the flag is read again and a cleared
	// one unlocks nothing.
	if (GameInfo::Instance()->GetEventFlag(flag)) UnlockFrom(_refEventFlagIds, flag);
}

void AchievementManager::CheckAchievement_SeasonQuest() {
	const auto& done = GameInfo::Instance()->QuestInfo().SeasonQuestFlag();
	// Unlocks when no entry is false, which also holds for an empty list.
	if (!std::ranges::count(done, false)) Unlock(ACHIEVEMENTPARAM::Achievement_11);
}

void AchievementManager::CheckAchievement_Harvest(uint32_t itemId) {
	// Looks up the kind of the item, so different items of one kind lead to the same achievement.
	UnlockFrom(_refHarvestIds, TableAccessor::ItemParam()->kind(itemId));
}

void AchievementManager::CheckAchievement_DeliveryNum(int32_t kind, int32_t curNum) {
	// One limit serves all kinds, and the map then chooses the achievement. The test is "at
	// least", so a large delivery that jumps over the limit still counts.
	if (curNum >= Threshold(GAMEPARAMETER::Achievement_DeliveryNum)) UnlockFrom(_refSellIds, kind);
}

void AchievementManager::CheckAchievement_Speciality() {
	const auto& counts = GameInfo::Instance()->ItemInfo().GetSpecialyItemCounts();
	// The limit applies to all specialities together: counts of 3, 0 and 4 give 7.
	const int32_t sum = std::accumulate(counts.begin(), counts.end(), 0);
	if (sum >= Threshold(GAMEPARAMETER::Achievement_SpecialityNum)) Unlock(ACHIEVEMENTPARAM::Achievement_54);
}

void AchievementManager::CheckAchievement_HonestyBoxMoney(int32_t money) {
	if (money >= Threshold(GAMEPARAMETER::Achievement_Money_HonestyBox)) Unlock(ACHIEVEMENTPARAM::Achievement_55);
}

void AchievementManager::CheckAchievement_Money(int32_t money) {
	if (money >= Threshold(GAMEPARAMETER::Achievement_Money_01)) Unlock(ACHIEVEMENTPARAM::Achievement_56);
	// Tested apart from the first limit, so a single large gain can unlock both.
	if (money >= Threshold(GAMEPARAMETER::Achievement_Money_02)) Unlock(ACHIEVEMENTPARAM::Achievement_57);
}

void AchievementManager::CheckAchievement_Happiness() {
	const quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	constexpr int32_t town = HAPPINESSPARAM::HappinessDefault;
	// Needs the highest level and also a full value for the day. Either alone isn't enough.
	if (quests.IsHappinessLevelMax(town) &&
		quests.GetHappinessValueTemp(town) >= quests.GetHappinessValueOneDayMax(town)) {
		Unlock(ACHIEVEMENTPARAM::Achievement_58);
	}
}

void AchievementManager::CheckAchievement_EncyclopediaItem(uint32_t itemId) {
	using Chapter = EncyclopediaUtil::Category;
	// Links an item's category to the chapter that must be complete. Four categories share the
	// Collection chapter, so an item of any of them can finish Achievement_66.
	static constexpr struct {
		ITEMCATEGORY::Defs category;
		Chapter chapter;
		ACHIEVEMENTPARAM::Defs achievement;
	} COLLECTIONS[] = {
		{ITEMCATEGORY::Flower, Chapter::Flower, ACHIEVEMENTPARAM::Achievement_62},
		{ITEMCATEGORY::Crop, Chapter::Crop, ACHIEVEMENTPARAM::Achievement_63},
		{ITEMCATEGORY::Ore, Chapter::Ore, ACHIEVEMENTPARAM::Achievement_64},
		{ITEMCATEGORY::Fish, Chapter::Fishing, ACHIEVEMENTPARAM::Achievement_65},
		{ITEMCATEGORY::FieldPopItem, Chapter::Collection, ACHIEVEMENTPARAM::Achievement_66},
		{ITEMCATEGORY::Fruits, Chapter::Collection, ACHIEVEMENTPARAM::Achievement_66},
		{ITEMCATEGORY::Milk, Chapter::Collection, ACHIEVEMENTPARAM::Achievement_66},
		{ITEMCATEGORY::Egg, Chapter::Collection, ACHIEVEMENTPARAM::Achievement_66},
		{ITEMCATEGORY::Cooking, Chapter::Cooking, ACHIEVEMENTPARAM::Achievement_67},
	};
	const ITEMCATEGORY::Defs category = TableAccessor::ItemParam()->category(itemId);
	for (const auto& collection : COLLECTIONS) {
		// The category is compared first, so IsFoundAll is asked only for the chapter that the new
		// item belongs to. An item of another category unlocks nothing.
		if (collection.category == category && EncyclopediaUtil::IsFoundAll(collection.chapter))
			Unlock(collection.achievement);
	}
}

void AchievementManager::CheckAchievement_EncyclopediaAnimal() {
	if (EncyclopediaUtil::IsFoundAll(EncyclopediaUtil::Category::Animal)) Unlock(ACHIEVEMENTPARAM::Achievement_68);
}

void AchievementManager::CheckAchievement_Tournament(int32_t type) {
	switch (type) {
	case TOURNAMENTTYPE::Riding:
		return Unlock(ACHIEVEMENTPARAM::Achievement_59);
	case TOURNAMENTTYPE::Evaluation:
		return Unlock(ACHIEVEMENTPARAM::Achievement_60);
	case TOURNAMENTTYPE::Fishing:
		return Unlock(ACHIEVEMENTPARAM::Achievement_61);
	}
}

void AchievementManager::CheckAllUnlockAchievement() { CoCheckAllUnlockAchievement().Forget(); }

Task<> AchievementManager::CoCheckAllUnlockAchievement() {
	const std::vector<std::string> known = co_await GameService::Current().LoadAchievements();
	int32_t row = 0;
	for (const ACHIEVEMENTPARAM& achievement : *TableAccessor::AchievementParam()) {
		// An empty list from the service is taken as no information, and then no row is held back.
		// If rows 0 and 2 are unlocked, an empty list sends both, while a list with only the id of
		// row 0 sends just that one.
		const bool isKnown = known.empty() || std::ranges::count(known, achievement.id_android);
		// RepeatAchievement is used because these were earned before. LocalProfile, for example,
		// enters them without raising EarnedNotice.
		if (isKnown && IsUnlock(row)) TellService(row, &GameService::RepeatAchievement).Forget();
		row++;
	}
}

void AchievementManager::ShowAchievementList() { GameService::Current().ShowAchievementList(); }
// Clears the record in the game only. The service isn't told, and keeps what it has.
void AchievementManager::ResetAchievements() { Records().Initialize(); }
