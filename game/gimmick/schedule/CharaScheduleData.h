#pragma once

#include "game/core/state/GameTime.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/HouseParam.h"
#include "masterdata/NpcScheduleParam.h"
#include "masterdata/ScheduleInfo.h"

namespace gimmick {

class CharaScheduleControllerManager;

// The book-keeping of one villager's day, near the player or not: which day they have, which step of it they
// are in, and in which house.
class CharaScheduleData {
public:
	CharaScheduleData(CharaScheduleControllerManager& manager, SCHEDULEINFO::Defs id)
		: _manager(manager), _scheduleInfoId(id) {}

	SCHEDULEINFO::Defs ScheduleInfoId() const { return _scheduleInfoId; }
	// None: there is no schedule for today.
	NPCSCHEDULEPARAM::Defs CurrentScheduleId() const { return _currentScheduleId; }
	int CurTableIdx() const { return _curTableIdx; }            // index of the current step; -1: none
	HOUSEPARAM::Defs CurHouseId() const { return _curHouseId; } // None: outdoors
	int32_t MapIconId() const;

	// Takes the first day whose conditions hold; false when that leaves none.
	bool DecideCurrentSchedule();
	// The last step that holds the time counts; at night, the day's last.
	void UpdateTimeScheduleIdx();
	// Times are written as 630 for 6:30. The end is left out, and a window may run past midnight.
	static bool CheckBetweenHour(TimeInfo time, int32_t timeS, int32_t timeE);
	void Reset();

	// Puts the villager into the house that the step sets out from.
	void ResetHouseData();
	// Follows the step: as the field sees it, and as a room does, in which a guest stays until they are elsewhere.
	void UpdateHouseData(bool forceUpdate, bool arrived);
	void UpdateHouseDataInHouse(bool arrived);
	void ChangeCurrentHouseId(HOUSEPARAM::Defs newHouseId);
	// Between these two, the villager's own coming and going decides, and not the step.
	void EnterExternal(HOUSEPARAM::Defs houseId);
	void ExitExternal();
	// Puts the lights out, or on again, in the house where the villager spends the night.
	void UpdateSleeping();

	void CheckQuestStartEvent() const;

	bool IsDirty = false; // somebody has moved the villager in this frame

private:
	const NPCSCHEDULEPARAM& Today() const;
	bool FollowsStep() const { return !_aiEnter && _curTableIdx >= 0; }

	CharaScheduleControllerManager& _manager;
	SCHEDULEINFO::Defs _scheduleInfoId;
	NPCSCHEDULEPARAM::Defs _currentScheduleId = NPCSCHEDULEPARAM::None;
	HOUSEPARAM::Defs _curHouseId = HOUSEPARAM::None, _sleepHouseId = HOUSEPARAM::None;
	int _curTableIdx = -1;
	bool _aiEnter = false;
};

}
