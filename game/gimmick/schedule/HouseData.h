#pragma once

#include "engine/base/Task.h"
#include "masterdata/HouseParam.h"
#include "masterdata/ScheduleInfo.h"

#include <vector>

namespace evet {
class FastTravelNominator;
}

namespace gimmick {

class HouseController;

// Who is inside a building, and whether they sleep. It exists whether or not the building is loaded, and keeps
// the windows of a loaded one in step.
class HouseData {
public:
	explicit HouseData(HOUSEPARAM::Defs id);

	int32_t MapIconID() const;
	Ref<HouseController> HouseCtrl() const { return _houseCtrl; }
	void SetHouseController(Ref<HouseController> houseCtrl) { _houseCtrl = houseCtrl; }
	Ref<evet::FastTravelNominator> FastTravelNominator() const { return _fastTravelNominator; }
	void SetFastTravelNominator(Ref<evet::FastTravelNominator> door) { _fastTravelNominator = door; }

	const std::vector<SCHEDULEINFO::Defs>& Resident() const { return _resident; }
	bool IsExistResident() const { return !_resident.empty(); }
	void Enter(SCHEDULEINFO::Defs scheduleId);
	void Exit(SCHEDULEINFO::Defs scheduleId);
	// For a villager who was seen going in. They then stay until they are seen leaving, or the next reset.
	Task<> DelayEnter(float time, SCHEDULEINFO::Defs scheduleId);
	void Reset();

	bool IsSleeping() const { return _isSleeping; }
	void SetSleep(bool isSleep);

private:
	void SwitchLights(bool on);

	HOUSEPARAM::Defs _houseParamId;
	std::vector<SCHEDULEINFO::Defs> _resident;
	Ref<HouseController> _houseCtrl;
	Ref<evet::FastTravelNominator> _fastTravelNominator;
	bool _isSleeping = false;
	int _resets = 0; // tells an entry that is on its way that another day has begun
};

}
