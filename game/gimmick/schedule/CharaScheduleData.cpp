/*
 * Keeps one schedule's day, its current step and the house that the villager is in. The order is
 * fixed: DecideCurrentSchedule picks the day, UpdateTimeScheduleIdx finds the step for the clock,
 * and the house functions read the house from that step. Changes of house go through
 * ChangeCurrentHouseId, which keeps the house's list and the map in agreement with _curHouseId;
 * Reset alone clears the id directly.
 */
#include "game/gimmick/schedule/CharaScheduleData.h"

#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/gimmick/GimmickData.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/HouseData.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/MapIconNpc.h"
#include "masterdata/ScheduleCondition.h"

#include <utility>

namespace gimmick {

const NPCSCHEDULEPARAM& CharaScheduleData::Today() const {
	return TableAccessor::NpcScheduleParam()->Item(_currentScheduleId);
}

// Asked anew each time: which childhood friend there is changes from game to game.
int32_t CharaScheduleData::MapIconId() const {
	return PlayerInfo::GetChildhoodMapIconID(TableAccessor::ScheduleInfo()->iconId(_scheduleInfoId));
}

void CharaScheduleData::Reset() {
	_curHouseId = HOUSEPARAM::None;
	_currentScheduleId = NPCSCHEDULEPARAM::None;
	_curTableIdx = -1;
	_aiEnter = false;
	WorldMapManager::Instance()->ResetNpcIcon(MapIconId());
}

// The day and its steps.

bool CharaScheduleData::DecideCurrentSchedule() {
	_currentScheduleId = NPCSCHEDULEPARAM::None;
	// The first row whose conditions hold wins, so special days have to stand before ordinary
	// ones. A matching row that names no schedule ends the search too, and the result is false.
	for (const auto candidate : TableAccessor::ScheduleInfo()->Item(_scheduleInfoId).schedule_condition_list) {
		const SCHEDULECONDITION& row = TableAccessor::ScheduleCondition()->Item(candidate);
		if (!evet::EventController::CheckConditions(nullptr, row.condition)) continue;
		_currentScheduleId = row.schedule;
		break;
	}
	return _currentScheduleId != NPCSCHEDULEPARAM::None;
}

bool CharaScheduleData::CheckBetweenHour(TimeInfo time, int32_t timeS, int32_t timeE) {
	const TimeInfo start(timeS), end(timeE);
	// The start belongs to the span, the end doesn't. A start later than the end passes midnight:
	// from 2200 to 600, both 23:00 and 5:59 are inside and 6:00 is not. With equal hours no time
	// is inside.
	return start <= end ? start <= time && time < end : start <= time || time < end;
}

void CharaScheduleData::UpdateTimeScheduleIdx() {
	if (_currentScheduleId == NPCSCHEDULEPARAM::None) return;
	const TimeInfo now = GameInfo::Instance()->Time();
	const NPCSCHEDULEPARAM& day = Today();
	const int before = std::exchange(_curTableIdx, -1);
	int steps = 0;
	for (const auto& step : day.Schedule) {
		// An hour of -1 ends the list of steps. There is no break on a match, so where two steps
		// overlap the later one counts.
		if (step.hour_s == -1 || step.hour_e == -1) break;
		if (CheckBetweenHour(now, step.hour_s, step.hour_e)) _curTableIdx = steps;
		steps++;
	}
	// In the hours of light-off that no step covers, the last step goes on: with three steps that
	// is index 2. A day without steps gets index 0.
	if (_curTableIdx < 0 && CheckBetweenHour(now, day.light_off_s, day.light_off_e)) _curTableIdx = Max(steps - 1, 0);
	// Whoever has gone in by themselves leaves with the day's next step, also when nobody sees it.
	if (_curTableIdx != before) _aiEnter = false;
}

// Houses.

void CharaScheduleData::ResetHouseData() {
	ChangeCurrentHouseId(_curTableIdx < 0 ? HOUSEPARAM::None : Today().Schedule[_curTableIdx].house_id_exit);
}

void CharaScheduleData::UpdateHouseData(bool forceUpdate, bool arrived) {
	if (!FollowsStep()) return;
	const auto& step = Today().Schedule[_curTableIdx];
	// On a step from one house to another the villager is in neither while walking, and in the
	// second on arrival. A step that begins and ends in the same house keeps them there
	// throughout.
	const HOUSEPARAM::Defs house = arrived || step.house_id == step.house_id_exit ? step.house_id : HOUSEPARAM::None;
	if (house != _curHouseId || forceUpdate) ChangeCurrentHouseId(house);
}

void CharaScheduleData::UpdateHouseDataInHouse(bool arrived) {
	if (!FollowsStep()) return;
	const HOUSEPARAM::Defs house = Today().Schedule[_curTableIdx].house_id;
	if ((house == HOUSEPARAM::None || arrived) && house != _curHouseId) ChangeCurrentHouseId(house);
}

// A change straight from one house to another leaves the villager on both lists.
void CharaScheduleData::ChangeCurrentHouseId(HOUSEPARAM::Defs newHouseId) {
	const bool goesIn = newHouseId != HOUSEPARAM::None;
	// Going in concerns the new house, coming out the one that is left. Therefore _curHouseId may
	// change only after this block.
	if (HouseData* house = _manager.GetHouseData(goesIn ? newHouseId : _curHouseId)) {
		if (goesIn)
			house->Enter(_scheduleInfoId);
		else
			house->Exit(_scheduleInfoId);
		WorldMapManager::Instance()->SetNpcInFacility(MapIconId(), goesIn, house->MapIconID());
	}
	_curHouseId = newHouseId;
}

void CharaScheduleData::EnterExternal(HOUSEPARAM::Defs houseId) {
	// The mark lasts until the step changes, ExitExternal is called or the data is reset.
	_aiEnter = true;
	ChangeCurrentHouseId(houseId);
}

void CharaScheduleData::ExitExternal() {
	_aiEnter = false;
	ChangeCurrentHouseId(HOUSEPARAM::None);
}

void CharaScheduleData::UpdateSleeping() {
	const bool isNight = CheckBetweenHour(GameInfo::Instance()->Time(), Today().light_off_s, Today().light_off_e);
	const HOUSEPARAM::Defs bed = isNight ? _curHouseId : HOUSEPARAM::None;
	// Somebody who is still outdoors at night has no bed yet; the last sleeping house stays as it
	// was until they are in one.
	if (isNight && bed == HOUSEPARAM::None) return;
	// The old house is woken before the new one is put to sleep. When both are the same, the
	// second call has the last word and it stays asleep.
	if (HouseData* before = _manager.GetHouseData(std::exchange(_sleepHouseId, bed))) before->SetSleep(false);
	if (HouseData* house = _manager.GetHouseData(bed)) house->SetSleep(true);
}

void CharaScheduleData::CheckQuestStartEvent() const {
	const auto villager = TableAccessor::MapIconNpc()->NpcId(MapIconId());
	const bool hasRequest =
		GimmickManager::Instance()->NpcStartQuestEventData()->CheckStartQuestEvent(villager, nullptr);
	WorldMapManager::Instance()->SetQuestIcon(MapIconId(), hasRequest);
}

}
