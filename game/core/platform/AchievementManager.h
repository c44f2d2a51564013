#pragma once

#include "game/core/update/SingletonBehaviour.h"

#include <unordered_map>

// Unlocks achievements, in the saved game and at the game service. Code that changes a count or a
// collection calls the check for it. An achievement's id is its row in ACHIEVEMENTPARAM.
class AchievementManager : public SingletonBehaviour<AchievementManager> {
public:
	void Initialize();

	// An unlocked achievement is never locked again.
	static void Unlock(int32_t id);
	bool IsUnlock(int32_t id) const;

	void CheckAchievement_OnFlagChanged(int32_t flag);
	void CheckAchievement_SeasonQuest();
	void CheckAchievement_Volunteer() {} // there are no volunteer awards yet
	void CheckAchievement_Harvest(uint32_t itemId);
	void CheckAchievement_DeliveryNum(int32_t kind, int32_t curNum); // an ITEMKINDPARAM, and how many were shipped
	void CheckAchievement_Speciality();
	void CheckAchievement_HonestyBoxMoney(int32_t money);
	void CheckAchievement_Money(int32_t money);
	void CheckAchievement_Happiness();
	void CheckAchievement_EncyclopediaItem(uint32_t itemId);
	void CheckAchievement_EncyclopediaAnimal();
	void CheckAchievement_Tournament(int32_t type); // a TOURNAMENTTYPE

	// Call it after a load: sends all achievements of the saved game to the service, which may lack some.
	void CheckAllUnlockAchievement();

	void OnLoadFinished() {} // the platform keeps nothing that depends on the loaded game
	void ShowAchievementList();
	void ResetAchievements(); // for developers

	void SetUpdatePriority() override;

private:
	using Rows = std::unordered_map<int32_t, int32_t>;

	static void UnlockFrom(const Rows& rows, int32_t key);
	Task<> CoCheckAllUnlockAchievement();

	Rows _refEventFlagIds; // achievements by event flag, and by kind of item
	Rows _refHarvestIds;
	Rows _refSellIds;
};
