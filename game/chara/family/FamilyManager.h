#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace chara {

class FamilyManagerRoom;

// Knows the player's family at home, and tells it that the day is over.
// Stand-in: there is no family.
class FamilyManager : public SingletonBehaviour<FamilyManager> {
public:
	static Ref<FamilyManagerRoom> InstanceRoom() { return nullptr; }

	bool IsSleepTime(int32_t scheduleInfoId) const { return false; }

	void OnDayFinished() {}
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace chara
