/*
 * Keeps the list of residents and the sleeping flag of one building, and works out from both
 * whether its lights are on. Each change goes through SwitchLights, which does nothing while no
 * controller is loaded.
 */
#include "game/gimmick/schedule/HouseData.h"

#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/gimmick/schedule/HouseController.h"
#include "game/masterdata/TableAccessor.h"

#include <algorithm>

namespace gimmick {

HouseData::HouseData(HOUSEPARAM::Defs id) : _houseParamId(id) {
	_resident.reserve(TableAccessor::ScheduleInfo()->GetSize());
}

int32_t HouseData::MapIconID() const { return TableAccessor::HouseParam()->iconId(_houseParamId); }

void HouseData::Enter(SCHEDULEINFO::Defs scheduleId) {
	// Entering twice must leave one entry, though the lights are switched on again either way.
	if (std::ranges::count(_resident, scheduleId) == 0) _resident.push_back(scheduleId);
	if (!_isSleeping) SwitchLights(true);
}

void HouseData::Exit(SCHEDULEINFO::Defs scheduleId) {
	std::erase(_resident, scheduleId);
	// The lights stay on until the last resident has left.
	if (!_isSleeping && !IsExistResident()) SwitchLights(false);
}

Task<> HouseData::DelayEnter(float time, SCHEDULEINFO::Defs scheduleId) {
	const Ref<GimmickManager> owner = GimmickManager::Instance();
	// Reset raises the count, so an entry that was waiting across a reset finds another number and
	// drops out.
	const int resets = _resets;
	co_await Seconds(time);
	if (!owner || resets != _resets) co_return;
	if (CharaScheduleData* data = owner->CharaSchedule().GetScheduleData(scheduleId))
		data->EnterExternal(_houseParamId);
}

void HouseData::Reset() {
	_resets++;
	_resident.clear();
	SwitchLights(false);
}

void HouseData::SetSleep(bool isSleep) {
	_isSleeping = isSleep;
	SwitchLights(!isSleep && IsExistResident());
}

void HouseData::SwitchLights(bool on) {
	if (_houseCtrl) _houseCtrl->SwitchTurnOffTheLight(on);
}

}
