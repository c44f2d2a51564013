/*
 * Gives event scripts the module "Mine", with which they let the player mark cells of the floor
 * and then dig them one after another. Setup takes the current controller and clears the queue;
 * SetContinuityAction then fixes the kind of work and the limit. The update functions are asked
 * repeatedly while the finger or button is held, and put fitting cells at the tail, with their
 * marks on the ground. After that the script goes through the head: SetNextTargetCell copies it
 * into _cellInfo, which the target functions read, and PopTargetCell drops it. One of the two
 * ending functions has to release the controller's lock and the touch handler.
 */
#include "game/mine/LuaMineModule.h"

#include "engine/input/InputActions.h"
#include "engine/picture/Camera.h"
#include "game/core/state/GameInfo.h"
#include "game/event/IEventTouchObject.h"
#include "game/event/lua/LuaBinding.h"
#include "game/gimmick/FieldWork.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineParts.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerInputController.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/IEventCameraController.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/hud/UIAreaName.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/UIActionBalloons.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/MsgId.h"
#include "masterdata/ToolParam.h"

#include <algorithm>

// A script gets a cell index as a record with the fields "element" and "cell", so both names are
// part of what scripts rely on.
template <>
struct ScriptType<MineCellIndex> {
	static void Push(ScriptStack& stack, MineCellIndex index) {
		ScriptRecord(stack).Field("element", index.element).Field("cell", index.cell);
	}
};

namespace Kestle::Lua {

using namespace fieldwork;
using mine::MineAction;
using CellState = MineFloorCell::CellState;

namespace {

constexpr float PAD_STEP = 1.5f; // metres: a cell

InputTouch& Fingers() { return InputSystemManager::Instance()->PlayerTouch(); }
void MoveBalloonTo(const MineFloorCell& cell) { Hud().UIMineActionBalloon().SetPos(cell.CenterPos); }

// The camera looks along -z, so that is up, and -x is right.
Vector3 PadStep() {
	const auto actions = InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::Player);
	bool up, down, left, right;
	// Without a direction the step is zero, which UpdateContinuityActionGamepad takes as "stay".
	if (!UIUtil::GetNavigationDirection(*actions->Find("Navigate"), up, down, left, right)) return {};
	// Right alone gives 0 - 1 = -1 and so x = -1.5; up alone gives z = -1.5. Opposite directions
	// cancel out.
	return Vector3{float(left - right), 0, float(down - up)} * PAD_STEP;
}

bool IsInView(Vector3 place) {
	// Viewport coordinates run from 0 to 1 across the screen, hence the unit square below. The
	// depth in z is not looked at.
	const Vector3 seen = CameraManager::Instance()->MainCamera()->WorldToViewport(place);
	return Rect{0, 0, 1, 1}.Contains({seen.x, seen.y});
}

}

LUA_MODULE(LuaMineModule)

void LuaMineModule::RegisterStaticAndType() {
	using M = LuaMineModule;
	RegisterStatic<MineAction>("MineAction");
	RegisterType("Mine", this)
		.Function("Setup", &M::Setup)
		.Property("MineCtrl", &M::MineCtrl)
		.Property("CellInfo", &M::CellInfo)
		.Property("ActionCount", &M::ActionCount)
		.Property("ActionLevel", [](M&) { return 0; }) // no blow is ever charged
		.Function("OnEndedMineAction", &M::OnEndedMineAction)
		.Function("ShowCurrentFloor", &M::ShowCurrentFloor)
		.Function("SetContinuityAction", &M::SetContinuityAction)
		.Function("AddFirstCell", &M::AddFirstCell)
		.Function("CheckTapIndex", &M::CheckTapIndex)
		.Function("UpdateContinuityAction", &M::UpdateContinuityAction)
		.Function("UpdateContinuityActionGamepad", &M::UpdateContinuityActionGamepad)
		.Function("UpdateContinuityActionStone", &M::UpdateContinuityActionStone)
		.Function("IsTouchedUp", &M::IsTouchedUp)
		.Function("IsCanceled", &M::IsCanceled)
		.Function("IsContinuityEnd", &M::IsContinuityEnd)
		.Function("SetNextTargetCell", &M::SetNextTargetCell)
		.Function("PopTargetCell", &M::PopTargetCell)
		.Function("OnEndedContinuityAction", &M::OnEndedContinuityAction)
		.Function("GetActionCellPos", &M::GetActionCellPos)
		.Function("IsOnTargetCell", &M::IsOnTargetCell)
		.Function("IsCanContinuityAction", &M::IsCanContinuityAction)
		.Function("CanCrushStone", &M::CanCrushStone)
		.Function("GetOnTheCellObjectByWorldPos", &M::GetOnTheCellObjectByWorldPos)
		.Function("SetLockMineCtrlAreaActive", [](M& mine, bool isLock) { mine._mineCtrl->LockUpdateArea = isLock; })
		.Static("HideActionArea", MineController::HideAllArea)
		.Static("CheckHp", [](Id<PLAYERHPCOST> costId) { return CanPay(costId); })
		.Static("SetEndHitAnim", [] { MineManager::Instance()->EndHitAnim(); })
		.Static("ApplyHoleEvent", [](Ref<SceneObject> hole) { return MineManager::Instance()->ApplyTrapHole(hole); })
		.Static("ApplyHoleHp", [] { MineManager::Instance()->ApplyHoleHp(); });
}

// Without this reset, cells, a cancel or a finger index of the event before would leak into the
// new one. _maxNumArea is not among them: SetContinuityAction sets it, and has to run before the
// functions that ask IsFull.
void LuaMineModule::Setup(Ref<SceneObject>) {
	_mineCtrl = MineManager::Instance()->CurrentMineCtrl();
	_continuityActions.clear();
	_eventContinuityAction = MineAction::None;
	_cellInfo = {};
	_eventTouchDownIndex = -1;
	_isCanceled = false;
	Hud().UIMineActionBalloon().SetIcon(MineAction::CrashField);
	Hud().GrayoutFieldUIBtn(true);
}

void LuaMineModule::OnEndedMineAction() {
	if (_mineCtrl) _mineCtrl->LockUpdateArea = false;
	// An event can end while the finger is still down, and the handler must not outlive it. This
	// stands before the check for the HUD, so that it also happens when the HUD is gone.
	if (InputSystemManager::ExistsInstance()) Fingers().Ended().Unsubscribe({this, &LuaMineModule::OnTouchUp});
	if (!UIIngame::ExistsInstance()) return;
	Hud().GrayoutFieldUIBtn(false);
	Hud().UIMineActionBalloon().End();
}

void LuaMineModule::ShowCurrentFloor() const {
	Msg::MessageManager& messages = *Msg::MessageManager::Instance();
	messages.SetArgMessage(TableAccessor::MineParam()->textId(MineManager::Instance()->MineID()), 0);
	// The number is set before GetMessage fetches the floor text, which in turn becomes the second
	// argument of the banner's message.
	messages.SetArgNum(MineManager::Instance()->CurrentFloor(), 0);
	messages.SetArgMessage(messages.GetMessage(MsgId::UI_FLOOR_01), 1);
	Hud().AreaName().SetMessageId(MsgId::MINE_FLOOR);
	Hud().AreaName().OpenFirstVer(false);
}

// Filling the queue.

// A hold never takes the player's last point of strength.
void LuaMineModule::SetContinuityAction(MineAction MineAc) {
	const TOOLPARAM& hammer = Tool(ITEMCATEGORY::Hammer);
	const int32_t cost = ThePlayer()->HpCostCtrl().GetHpCost(hammer.hp_cost);
	// With 10 points and a cost of 3, (10 - 1) / 3 = 3 cells, which leave 1 point. With 9 points
	// it is 8 / 3 = 2, as a third cell would take the last point.
	const int32_t affordable = cost == 0 ? 0 : (GameInfo::Instance()->PlayerInfo().Hp() - 1) / cost;
	_maxNumArea = Min(hammer.max_num_continuity, affordable);
	_eventContinuityAction = MineAc;
	// The index is remembered because later touches must not be mistaken for the finger that began
	// the hold.
	_eventTouchDownIndex = Fingers().GetCurrentIndex();
	Fingers().Ended().Subscribe({this, &LuaMineModule::OnTouchUp});
	ThePlayer()->PlayerInput().CancelMove(true);
	// Stays locked until OnEndedMineAction, so a script that leaves out its ending function would
	// leave it locked.
	_mineCtrl->LockUpdateArea = true;
	MineController::HideAllArea();
}

// Null if the controller has no cell for the place; callers have to check.
const MineFloorCell* LuaMineModule::CellAt(Vector3 position) const {
	return _mineCtrl->GetAnotherElmCell(_mineCtrl->GetCurrentCursorElmIndex(position));
}

// An index of -1 means that no finger is being followed, either from the start or since OnTouchUp.
bool LuaMineModule::IsTouchHeld() const {
	return _eventTouchDownIndex >= 0 && Fingers().IsInProgressTouch(_eventTouchDownIndex);
}

// Null in two cases: the finger is no longer held, or there is nothing below it.
const MineFloorCell* LuaMineModule::CellBelowTouch() const {
	if (!IsTouchHeld()) return nullptr;
	const evet::TapResult hit = chara::PlayerInputController::GetTouchTarget(Fingers(), _eventTouchDownIndex, true);
	return hit.HitObject ? CellAt(hit.WorldPos) : nullptr;
}

// Refuses null, so callers can pass on a lookup unchecked. A cell that is already queued is
// refused too, which keeps a resting finger from adding it again in the next frame. The state has
// to suit the work: bare ground for CrashField, something standing on it for CrashObject.
bool LuaMineModule::CheckCanContinue(const MineFloorCell* cell) const {
	if (!cell || std::ranges::count(_continuityActions, MineCellIndex(*cell), &ContinuityAction::_cell) > 0)
		return false;
	return (_eventContinuityAction == MineAction::CrashField && cell->State == CellState::Idle) ||
		   (_eventContinuityAction == MineAction::CrashObject && cell->State == CellState::ThingsOn);
}

// Checks neither the limit nor duplicates; that is up to the callers. The index that
// ShowActionArea returns is kept, since PopTargetCell needs it to hide just this mark.
void LuaMineModule::Queue(const MineFloorCell& cell) {
	_continuityActions.push_back({MineCellIndex(cell), _mineCtrl->ShowActionArea(MineCellIndex(cell))});
}

// The event has been started at this cell, so neither its state nor the limit is asked.
void LuaMineModule::AddFirstCell() {
	const MineFloorCell* cell = CellAt(_mineCtrl->EventSelectPos);
	if (!cell) return;
	Queue(*cell);
	MoveBalloonTo(*cell);
}

void LuaMineModule::CheckTapIndex() {
	// If no cell was tapped, the lookup gives null and CheckCanContinue turns it down.
	const MineFloorCell* cell = _mineCtrl->GetAnotherElmCell(_mineCtrl->GetTappedCell());
	if (CheckCanContinue(cell)) Queue(*cell);
}

void LuaMineModule::UpdateContinuityAction() {
	if (_mineCtrl->GamepadInvoke) return UpdateContinuityActionGamepad();
	// A full queue saves the search below the finger; null then ends the method in the next line.
	const MineFloorCell* cell = IsFull() ? nullptr : CellBelowTouch();
	if (!CheckCanContinue(cell)) return;
	Queue(*cell);
	MoveBalloonTo(*cell);
}

// The gamepad's cursor also steps onto cells that can't be dug, and goes on from there.
void LuaMineModule::UpdateContinuityActionGamepad() {
	// With the gamepad the first call queues the starting cell, and steps begin with the call
	// after it.
	if (_continuityActions.empty()) return AddFirstCell();
	const Vector3 step = PadStep(), goal = _mineCtrl->EventSelectPos + step;
	// The cursor stands still when the queue is full, no direction is pressed, or the step would
	// leave the screen.
	const MineFloorCell* cell = IsFull() || step == Vector3::Zero || !IsInView(goal) ? nullptr : CellAt(goal);
	if (!cell) return;
	if (CheckCanContinue(cell)) Queue(*cell);
	MoveBalloonTo(*cell);
	// The cursor snaps to the centre of the cell and not to the goal, so small errors can't add up
	// over many steps.
	_mineCtrl->EventSelectPos = cell->CenterPos;
}

// The finger may have slid off the rock since it went down.
void LuaMineModule::UpdateContinuityActionStone(Ref<SceneObject> target) {
	const MineFloorCell* cell = CellBelowTouch();
	// If the cell below the finger won't do, the rock's own cell is tried. Once that is queued as
	// well, nothing more is added.
	if (!CheckCanContinue(cell)) cell = CellAt(target->Position());
	if (IsFull() || !CheckCanContinue(cell)) return;
	Queue(*cell);
	// Without a held finger, as with the gamepad, the balloon stays where it is.
	if (IsTouchHeld()) MoveBalloonTo(*cell);
}

bool LuaMineModule::IsTouchedUp() {
	// With the gamepad the hold lasts as long as the east button is down; otherwise the remembered
	// finger decides.
	if (_mineCtrl->GamepadInvoke ? ThePlayer()->PlayerInput().IsHoldEast() : IsTouchHeld()) return false;
	// Releasing the button raises no event of the finger, so the tidying up is done here. Repeated
	// calls do no harm: the index is -1 by then.
	OnTouchUp(Fingers());
	return true;
}

void LuaMineModule::OnTouchUp(InputTouch& touch) {
	// The handler isn't told which finger was lifted. While the remembered one is still down, it
	// was another, and the subscription has to stay.
	if (IsTouchHeld()) return;
	touch.Ended().Unsubscribe({this, &LuaMineModule::OnTouchUp});
	Hud().UIMineActionBalloon().End();
	// The exchange makes sure that the camera is reset once per hold, and not at all if no finger
	// was followed.
	if (std::exchange(_eventTouchDownIndex, -1) >= 0)
		CameraManager::Instance()->EventCameraController().ResetCameraAnimationSetting();
}

bool LuaMineModule::IsCanceled() {
	// A press is kept with |=, so the answer remains true in later frames until Setup clears it.
	_isCanceled |= _mineCtrl && _mineCtrl->GamepadInvoke && ThePlayer()->PlayerInput().IsTriggerSouth();
	return _isCanceled;
}

// Working it off.

void LuaMineModule::SetNextTargetCell() {
	// With an empty queue the previous target stays.
	if (_continuityActions.empty()) return;
	// A copy, so that the target functions still work after PopTargetCell has removed the entry.
	_cellInfo = _continuityActions.front()._cell;
	_mineCtrl->SetElmCellIndex(_cellInfo);
}

void LuaMineModule::PopTargetCell() {
	if (_continuityActions.empty()) return;
	// The mark has to go first, as its index is lost with the entry.
	MineController::HideArea(_continuityActions.front()._areaIndex);
	_continuityActions.pop_front();
}

void LuaMineModule::OnEndedContinuityAction() {
	OnEndedMineAction();
	// An event that ends early leaves cells in the queue, whose marks are still on the ground. The
	// queue itself is emptied by the next Setup.
	if (_mineCtrl) MineController::HideAllArea();
}

// The target.

const MineFloorCell& LuaMineModule::TargetCell() const {
	const MineFloorCell* cell = _mineCtrl->GetAnotherElmCell(_cellInfo);
	// The callers get a reference, so a missing cell has to be reported here. It happens if the
	// script asks before a target was set and the index leads to no cell.
	if (!cell) Fail("no cell of the mine is the target");
	return *cell;
}

bool LuaMineModule::IsOnTargetCell() const { return _mineCtrl->IsPlayerOnTheCell(_cellInfo); }

bool LuaMineModule::IsCanContinuityAction() const {
	// The state is read anew, since it can have changed between queueing the cell and its turn.
	// PreHole is accepted here, although CheckCanContinue wouldn't queue such a cell.
	const CellState state = TargetCell().State;
	return state == CellState::Idle || state == CellState::ThingsOn || state == CellState::PreHole;
}

bool LuaMineModule::CanCrushStone() const {
	const Ref<IMineCanHitObject> target = _mineCtrl->CurrentTargetHitObject(_cellInfo);
	// A cell without anything to hit gives false.
	return target && target->CanCrushStone();
}

Ref<SceneObject> LuaMineModule::GetOnTheCellObjectByWorldPos(Vector3 worldPos) const {
	// Works without a controller too, and then finds nothing.
	return _mineCtrl ? _mineCtrl->GetCanHitSceneObject(_mineCtrl->GetCurrentCursorElmIndex(worldPos)) : nullptr;
}

} // namespace Kestle::Lua
