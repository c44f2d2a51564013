/*
 * Stamps achievements when they are unlocked, and saves the array without a count, so its length
 * is part of the layout.
 */
#include "game/core/state/AchievementInfo.h"

#include "engine/base/DateTime.h"

void AchievementInfo::UnlockAchievement(int32_t id) {
	const DateTime now = DateTime::Now();
	// 13:05 is stored as 785.
	_achievementDatas.at(uint32_t(id)) = {now.year, now.month, now.day, now.hour * 60 + now.minute, New};
}

void AchievementInfo::Fields(SaveFields& fields) {
	fields.Version(S_VERSION);
	for (AchievementData& data : _achievementDatas) {
		fields.Int(data.Year, 0);
		fields.Int(data.Month, 0, 12);
		fields.Int(data.Day, 0, 31);
		fields.Int(data.Time, 0, 24 * 60 - 1);
		fields.Enum(data.NewState);
	}
}
