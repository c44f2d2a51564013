#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <unordered_map>

// Watches for what deserves an achievement, keeps it in the saved game and tells the game service.
// Whoever changes a count or a collection reports it here. An achievement is named by its row in
// ACHIEVEMENTPARAM.
class AchievementManager : public SingletonBehaviour<AchievementManager> {
public:
	void Initialize();

	// Once earned, it stays so.
	static void Unlock(int32_t id);
	bool IsUnlock(int32_t id) const;

	void CheckAchievement_OnFlagChanged(int32_t flag);
	void CheckAchievement_SeasonQuest();
	void CheckAchievement_Volunteer() {} // nobody awards volunteers yet
	void CheckAchievement_Harvest(uint32_t itemId);
	void CheckAchievement_DeliveryNum(int32_t kind, int32_t curNum); // an ITEMKINDPARAM, and how many were shipped
	void CheckAchievement_Speciality();
	void CheckAchievement_HonestyBoxMoney(int32_t money);
	void CheckAchievement_Money(int32_t money);
	void CheckAchievement_Happiness();
	void CheckAchievement_EncyclopediaItem(uint32_t itemId);
	void CheckAchievement_EncyclopediaAnimal();
	void CheckAchievement_Tournament(int32_t type); // a TOURNAMENTTYPE

	// After a load: the service may not know what this game has earned.
	void CheckAllUnlockAchievement();

	void OnLoadFinished() {} // a loaded game changes nothing that the platform keeps
	void ShowAchievementList();
	void ResetAchievements(); // for developers

	void SetUpdatePriority() override;

private:
	using Rows = std::unordered_map<int32_t, int32_t>;

	static void UnlockFrom(const Rows& rows, int32_t key);
	Task<> CoCheckAllUnlockAchievement();

	Rows _refEventFlagIds; // the achievement for each flag, and for each kind of item
	Rows _refHarvestIds;
	Rows _refSellIds;
};
