#include "game/environment/EnvironmentManager.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"

COMPONENT(EnvironmentManager)

void EnvironmentManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::Normal);
}

void EnvironmentManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void EnvironmentManager::SetActiveTimeElapsed(TimeLockId id, bool flag) {
	if (flag) {
		_isActiveTimeSchedule &= ~int32_t(id);
	} else {
		_isActiveTimeSchedule |= int32_t(id);
	}
}

TimeScheduleController::TimeZoneId EnvironmentManager::TimeZone() const {
	return TimeScheduleController::GetTimeZoneByHour(GameInfo::Instance()->Time()._hour);
}
