#pragma once

#include "engine/base/Math.h"
#include "game/core/update/SingletonBehaviour.h"
#include "masterdata/MineParam.h"

class IMineControllDebug;
class MineController;

// Leads into the mines: knows which one is entered and at which floor, holds its controller while the player is
// inside, and starts the building of its floors.
class MineManager : public SingletonBehaviour<MineManager> {
public:
	// The time that the loading screen shows as passing on the way in or out.
	int32_t OnEnterExitElapseHour = 4;
	int32_t OnEnterExitElapseMinute = 0;

	// Of the present visit, or of the next.
	void SetMineParam(MINEPARAM::Defs mineId, int32_t startFloor);
	MINEPARAM::Defs MineID() const { return _mineId; }
	int32_t StartFloor() const { return _startFloor; }

	// The controller says so when its scene starts and ends.
	Task<> RegisterMineCtrl(Ref<MineController> controller);
	void UnRegisterMineCtrl();
	Ref<MineController> CurrentMineCtrl() const { return _currentMineCtrl; }
	bool IsCtrlRegistered() const { return bool(_currentMineCtrl); } // the player is in a mine
	int32_t CurrentFloor() const;                                    // 0 outside

	// Each starts a task, which has ended when IsCreatedArea is true.
	void StartCreateNewAreaTask();
	void StartCreateNextAreaTask(bool isHoleEvent);
	void StartCreateNextAreaTaskDebug(bool isHoleEvent); // builds the same floor again
	bool IsCreatedArea() const { return _createdArea; }

	// For the player and for scripts. Outside of a mine they do nothing.
	bool CanDigHere() const;
	Vector3 FixDirection(Vector3 dir) const; // the nearest of the floor's eight; zero when none is near
	void ResetTapIndexes();
	void SelectForFirstKey();
	bool ApplyTrapHole(Ref<SceneObject> hole); // false if the object isn't a hole
	void ApplyHoleHp();
	void EndHitAnim();
	void SetInputLock(bool isLocked);

	// For developers.
	float ObstacleSlideValue() const { return _obstacleSlideValue; } // metres by which stones are moved towards a wall
	void DebugObstacleSlideValueSet(float value) { _obstacleSlideValue = value; }
	Ref<IMineControllDebug> DebugControl() const;
	void DEBUG_SetHoleAppear(bool appear);
	bool DEBUG_DefaultHoleAppear() const;
	void DEBUG_SetModelViewMode(bool isOn);
	bool DEBUG_ModelViewMode() const;

	void SetUpdatePriority() override { InvalidAllUpdate(); }

private:
	Task<> Build(Task<> building);

	Ref<MineController> _currentMineCtrl;
	bool _createdArea = false;
	MINEPARAM::Defs _mineId = MINEPARAM::Mine_01;
	int32_t _startFloor = 1;
	float _obstacleSlideValue = 0;
};
