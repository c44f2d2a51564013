#include "game/core/state/AchievementInfo.h"

#include "engine/base/DateTime.h"

void AchievementInfo::UnlockAchievement(int32_t id) {
	const DateTime now = DateTime::Now();
	_achievementDatas.at(uint32_t(id)) = {now.year, now.month, now.day, now.hour * 60 + now.minute, New};
}

bool AchievementInfo::ReadData(BinaryReader& reader) {
	if (reader.ReadInt32() != S_VERSION) return false;
	for (AchievementData& data : _achievementDatas) {
		for (int32_t* value : {&data.Year, &data.Month, &data.Day, &data.Time}) *value = reader.ReadInt32();
		data.NewState = AchievementNewState(reader.ReadInt32());
	}
	return true;
}

void AchievementInfo::WriteData(BinaryWriter& writer) const {
	writer.WriteInt32(S_VERSION);
	for (const AchievementData& data : _achievementDatas) {
		for (int32_t value : {data.Year, data.Month, data.Day, data.Time, int32_t(data.NewState)}) {
			writer.WriteInt32(value);
		}
	}
}
