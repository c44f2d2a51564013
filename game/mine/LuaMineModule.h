#pragma once

#include "game/event/lua/LuaModuleBase.h"
#include "game/mine/floor/MineFloorCell.h"

#include <deque>

class InputTouch;
class MineController;

namespace mine {
enum class MineAction : int32_t { None, CrashField, CrashObject, AccessObject };
}

namespace Kestle::Lua {

// "Mine": the player's work on the floor of a mine, for the length of one event. While the finger or the button is
// held, cells join a queue; the event then works it off from its head.
class LuaMineModule : public LuaModuleBase {
public:
	// Stands first in each event of the mine; OnEndedMineAction or OnEndedContinuityAction stands last.
	void Setup(Ref<SceneObject> obj);
	Ref<MineController> MineCtrl() const { return _mineCtrl; }
	void OnEndedMineAction();
	void ShowCurrentFloor() const; // in the banner

	// Filling the queue.
	void SetContinuityAction(mine::MineAction MineAc);
	void AddFirstCell();  // queues the cell at which the event was started
	void CheckTapIndex(); // queues the cell that was tapped last, if any
	void UpdateContinuityAction();
	void UpdateContinuityActionGamepad();
	void UpdateContinuityActionStone(Ref<SceneObject> target);
	bool IsTouchedUp();
	bool IsCanceled(); // ask in every frame: it notices the gamepad's button

	// Processing the queue.
	bool IsContinuityEnd() const { return _continuityActions.empty(); }
	void SetNextTargetCell();
	void PopTargetCell(); // removes it from the queue, but it remains the target
	void OnEndedContinuityAction();

	// The target.
	MineCellIndex CellInfo() const { return _cellInfo; }
	int32_t ActionCount() const { return int32_t(_continuityActions.size()); } // queued cells
	Vector3 GetActionCellPos() const { return TargetCell().CenterPos; }
	bool IsOnTargetCell() const;
	bool IsCanContinuityAction() const;
	bool CanCrushStone() const;
	Ref<SceneObject> GetOnTheCellObjectByWorldPos(Vector3 worldPos) const;

	LuaModuleType ModuleType() const override { return LuaModuleType::MineAction; }
	void RegisterStaticAndType() override;

private:
	struct ContinuityAction {
		MineCellIndex _cell;
		int32_t _areaIndex; // index of the cell's mark in ActionArea
	};

	void OnTouchUp(InputTouch& touch);
	const MineFloorCell& TargetCell() const;
	const MineFloorCell* CellAt(Vector3 position) const;
	const MineFloorCell* CellBelowTouch() const;
	bool IsTouchHeld() const;
	bool IsFull() const { return std::ssize(_continuityActions) >= _maxNumArea; }
	bool CheckCanContinue(const MineFloorCell* cell) const;
	void Queue(const MineFloorCell& cell);

	Ref<MineController> _mineCtrl;
	std::deque<ContinuityAction> _continuityActions;
	mine::MineAction _eventContinuityAction = mine::MineAction::None;
	MineCellIndex _cellInfo;
	int32_t _maxNumArea = 0;
	int32_t _eventTouchDownIndex = -1; // index of the held finger
	bool _isCanceled = false;
};

} // namespace Kestle::Lua
