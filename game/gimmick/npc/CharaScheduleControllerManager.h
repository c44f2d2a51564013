#pragma once

#include "engine/base/Task.h"
#include "masterdata/PartMapSettings.h"

namespace gimmick {

// Leads the villagers through their days.
// Stand-in: nobody has one.
class CharaScheduleControllerManager {
public:
	void Initialize() {}
	void Terminate() {}
	void Update() {}
	void OnChangedTime() {}
	void OnDayFinished() {}
	void OnLoadFinished() {}
	void RefreshNpcPlacementCondition() {}
	void RequestFastTravel() {}
	Task<> OnFinishedFastTravel(PARTMAPSETTINGS::Defs partmapSettingsId) { co_return; }
};

} // namespace gimmick
