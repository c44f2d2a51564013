#pragma once

#include "game/core/save/SavedState.h"

#include <array>

// The achievements of this game, and when they were unlocked. An achievement's id is its row in
// ACHIEVEMENTPARAM.
class AchievementInfo : public SavedState {
public:
	static constexpr int32_t S_VERSION = 1;
	static constexpr int32_t ACHIEVEMTNT_MAX_NUM = 100;

	enum AchievementNewState : int32_t { Lock, New, Found }; // New: unlocked, but not seen in the list yet

	struct AchievementData {
		int32_t Year = 0;
		int32_t Month = 0;
		int32_t Day = 0;
		int32_t Time = 0; // minutes since midnight
		AchievementNewState NewState = Lock;
	};

	void Initialize() { _achievementDatas = {}; }

	const AchievementData& GetAchievementData(int32_t id) const { return _achievementDatas.at(uint32_t(id)); }
	void SetAchievementNewState(int32_t id, AchievementNewState state) {
		_achievementDatas.at(uint32_t(id)).NewState = state;
	}
	// Unlocks it with the real date and time.
	void UnlockAchievement(int32_t id);

private:
	void Fields(SaveFields& fields) override;

	std::array<AchievementData, ACHIEVEMTNT_MAX_NUM> _achievementDatas;
};
