#pragma once

#include "engine/base/Task.h"
#include "game/core/state/GameTime.h"
#include "masterdata/HouseParam.h"
#include "masterdata/PartMapSettings.h"
#include "masterdata/ScheduleInfo.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

class SceneObject;

namespace gimmick {

class CharaScheduleController;
class CharaScheduleData;
class HouseData;

// Keeps all villagers' days going: chooses each one's day, moves its steps on with the clock, knows who is in
// which house, and drives the controllers that put the villagers into the field.
class CharaScheduleControllerManager {
public:
	CharaScheduleControllerManager();
	~CharaScheduleControllerManager();

	// Whether villagers are prepared before they come, so that no frame stands still for them: their figures while the
	// game starts, their plans while a place is loaded. A window wants that. Set it before the managers are made.
	static inline bool PreparesAhead = false;

	void Initialize();
	// Making somebody's model takes as long as a frame, so one is made in each. They are kept.
	static Task<> PrepareFigures();
	void Update();
	// For leaving a game. The next journey's end begins everything anew.
	void Terminate();

	// Null for None, and for an id that has no row.
	CharaScheduleData* GetScheduleData(SCHEDULEINFO::Defs id) const;
	HouseData* GetHouseData(HOUSEPARAM::Defs id) const;
	void AddSchedule(Ref<CharaScheduleController> controller);
	const std::vector<Ref<CharaScheduleController>>& Controllers() const { return _scheduleList; }

	// At the next update everybody chooses their day anew, and begins the step that the clock says.
	void RequestResetSchedule() { _resetSchedule = true; }
	bool ResetScheduleReq() const { return _resetSchedule; }
	void OnDayFinished() { RequestResetSchedule(); }
	void OnChangedTime() { RequestResetSchedule(); }
	void OnLoadFinished();
	// The days are chosen anew after a change of flags, but nobody starts over.
	void RefreshNpcPlacementCondition();
	// Marks on the map those who have a request to make.
	void CheckQuestStartEvent();

	void RequestFastTravel();
	// Loads the area's villagers, unless they are there.
	Task<> OnFinishedFastTravel(PARTMAPSETTINGS::Defs partmapSettingsId);

	// Whether one more node of a behaviour tree may be copied in this frame.
	bool CountBehaviorTreeClone() { return _cloneCount <= _cloneCountMax && ++_cloneCount; }

	// Shows one villager's day to developers; naming the same row again switches that off and on.
	void DebugDispNpcSchedule(int32_t tableId);
	int32_t DevDispSameScheduleId() const { return _devDispSameScheduleId; }
	void OnDisplayInfo() const;

private:
	static constexpr int TIME_STEP_SCHEDULE_REFRESH_MINUTE = 5;
	static constexpr int _cloneCountMax = 100;

	void ResetSchedule();
	void DecideSchedules(bool includesLater);
	void DestroyScheduleInstance();

	std::map<HOUSEPARAM::Defs, std::unique_ptr<HouseData>> _houseData;
	std::map<SCHEDULEINFO::Defs, std::unique_ptr<CharaScheduleData>> _scheduleData;
	std::vector<Ref<CharaScheduleController>> _scheduleList;

	Ref<SceneObject> _scheduleInstance; // holds the area's controllers
	Ref<SceneObject> _scheduleAsset;
	std::string _assetPath;
	int _latestLoad = 0;

	TimeInfo _preTime; // time of the last update of the steps
	bool _resetSchedule = false;
	bool _firstFastTravel = true;
	int _cloneCount = 0;

	int32_t _devDispSameScheduleId = 1;
	bool _isDispCharaSchedule = false;
};

}
