/*
 * Turns a touch, a tap or the gamepad's button into a selected tile, and then into work on it.
 * Work on a tile next to the player can start at once. Otherwise a goal is stored in _eventPos,
 * the player walks there, and CheckExecuteTapEvent starts the work on arrival. A walk by tap is
 * marked by _enableTapApproach, one by gamepad by _gamepadInvoke. Both ways share _select, so
 * whatever changes the selection also changes what the events work on.
 */
#include "game/event/EventManager.h"
#include "game/event/EventUtil.h"
#include "game/farm/ActionArea.h"
#include "game/farm/CropFieldController.h"
#include "game/gimmick/FieldWork.h"
#include "game/player/Player.h"
#include "game/player/PlayerNavMove.h"
#include "game/ui/hud/DestinationCursor.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIGuideAction.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/UICropBalloon.h"

#include <algorithm>

// How a field answers touches and the gamepad: which tile is meant, and whether its work starts at once or after a
// walk.
namespace farm {

using evet::EventManager;
using evet::EventUndone;
using fieldwork::ThePlayer;

namespace {

constexpr std::array<TilePos, 4> SIDES = {{{-1, 0}, {1, 0}, {0, -1}, {0, 1}}};
constexpr float ARRIVED_SQR = 0.1f; // the square of the distance from a walk's goal at which work begins

// The event manager tells of all reasons but this one.
void TellOfEmptyCan(EventUndone undone) {
	if (evet::EventUtil::GetTopPriorityFlag(undone) == EventUndone::HaveNoWater)
		fieldwork::Hud().SelectBar().GlanceAtWater();
}

}

void CropFieldController::SelectAt(Vector3 pos) { _select = MiddleOfGiant(PosToIndex(pos, true)); }

// Whoever points at any part of a giant means the giant.
TilePos CropFieldController::MiddleOfGiant(TilePos pos) const {
	const Furrow* furrow = GetFurrowInfo(pos);
	// An ordinary crop's block is its own tile, so its position comes back unchanged.
	return furrow && furrow->FurrowInfo().IsCrop() ? PosToIndex(GetFurrowCenterPos(*furrow), true) : pos;
}

void CropFieldController::ShowBalloonAt(TilePos pos) const {
	fieldwork::Hud().UICropBalloon().SetFurrow(pos.row, pos.col);
}

// The player's own tile counts too.
bool CropFieldController::IsNeighborPos(TilePos pos) const {
	return std::abs(pos.row - _nowOn.row) <= 1 && std::abs(pos.col - _nowOn.col) <= 1;
}

Vector3 CropFieldController::GetNeighborPos(TilePos pos) const {
	// Takes the first free side in the order of SIDES, wherever the player is. GetRachableNeighbor
	// is the one that weighs distance and paths.
	for (const TilePos side : SIDES) {
		const Furrow* neighbor = GetFurrowInfo(pos + side);
		if (CheckObstacle(neighbor)) return neighbor->CenterPos();
	}
	return TileCenter(pos);
}

bool CropFieldController::IsCloseCross(TilePos pos) const {
	return std::ranges::all_of(SIDES, [&](TilePos side) {
		const Furrow* neighbor = GetFurrowInfo(pos + side);
		// A side beyond the grid counts as open.
		return neighbor && neighbor->IsExistCollider();
	});
}

// The free tile beside it that is nearest to the player, of those that the player can walk to.
Furrow* CropFieldController::GetRachableNeighbor(const Furrow& furrow) const {
	const Ref<chara::Player> player = ThePlayer();
	Furrow* nearest = nullptr;
	float nearestDistance = INFINITY;
	for (const TilePos side : SIDES) {
		Furrow* neighbor = GetFurrowInfo(furrow.Pos() + side);
		if (!CheckObstacle(neighbor)) continue;
		const float distance = Distance(neighbor->CenterPos(), player->Position());
		// The distance is compared first, so a path is only looked for when the tile would be
		// nearer than the best so far. On a tie, the earlier side stays.
		if (distance >= nearestDistance || !player->NavMove().IsReachable(neighbor->CenterPos())) continue;
		nearest = neighbor;
		nearestDistance = distance;
	}
	return nearest;
}

bool CropFieldController::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos,
													 bool& updatedCursor) {
	updatedCursor = false;
	eventTargetPos = touchDownPos;
	if (!ThePlayer() || !_isPlayerInArea) return false;
	_gamepadInvoke = false;
	if (std::exchange(_enableTapApproach, false)) return false; // This touch only ends the walk.

	// Brings the player's tile up to date before IsNeighborPos compares the selection with it.
	UpdateNowRowCol(false);
	SelectAt(touchDownPos);
	ShowBalloonAt(_select);
	EventUndone undone{};
	if (!IsNeighborPos(_select) || !EventManager::Instance()->ExecuteTouchDownEvent(_eventCtrl, true, undone)) {
		TellOfEmptyCan(undone);
		return false;
	}
	HideAllArea();
	return true;
}

bool CropFieldController::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	eventTargetPos = tapResult.WorldPos;
	forceMove = false;
	if (!ThePlayer() || !_isLoaded) return false;
	_enableTapApproach = false;
	SelectAt(tapResult.WorldPos);
	const Furrow& furrow = Tile(_select);
	// From outside the area, the player walks onto a free tile itself. In other cases the goal is
	// a tile beside it, or the tapped point if no side can be reached.
	if (!_isPlayerInArea && !furrow.IsExistCollider()) {
		eventTargetPos = furrow.CenterPos();
	} else if (const Furrow* neighbor = GetRachableNeighbor(furrow)) {
		eventTargetPos = neighbor->CenterPos();
	}
	_eventPos = eventTargetPos;
	return true;
}

bool CropFieldController::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor> cursor,
											   bool& updatedCursor) {
	using Result = chara::PlayerNavMove::Result;
	const Furrow* furrow = GetFurrowInfo();
	updatedCursor = furrow != nullptr;
	if (!furrow) return false;
	// A tile that bars the way is content with a path that ends short of the goal, but a free one
	// needs a complete path.
	const bool reachable =
		furrow->IsExistCollider() ? navMove.CalcResult() != Result::Invalid : navMove.CalcResult() == Result::Complete;
	_enableTapApproach = reachable && _isPlayerInArea;
	if (!_enableTapApproach) {
		const auto type = reachable ? DestinationCursor::ResultType::Move : DestinationCursor::ResultType::NoEntry;
		cursor->Set(furrow->CenterPos(), type, furrow->GetCursorOffset(), nullptr, true);
		return reachable;
	}

	EventManager::ActionArea().ShowAdditional(furrow->CenterPos(), Host().EulerAngles().y, _length);
	_approachCursor = true;
	if (EventManager::Instance()->EventIsRunning()) {
		// The balloon has to wait while an event runs; OnEndedEvent shows it.
		_runningEventTap = _select;
	} else {
		ShowBalloonAt(_select);
	}
	return true;
}

bool CropFieldController::CheckExecuteTapEvent(bool& cancel) {
	cancel = false;
	if (!ThePlayer()) return false;
	if (!_gamepadInvoke && !_enableTapApproach) {
		if (_isPlayerInArea) ShowBalloonAt(_select);
		return false;
	}
	if (!GetFurrowInfo() || (_eventPos - ThePlayer()->Position()).SqrLength() >= ARRIVED_SQR) return false;
	EventUndone undone{};
	const bool hasStarted = EventManager::Instance()->ExecuteTouchApproachEvent(_eventCtrl, cancel, undone);
	TellOfEmptyCan(undone);
	if (hasStarted) {
		// Also ends the walk when work has started, since the player has arrived.
		cancel = true;
		_enableTapApproach = false;
	} else if (cancel) {
		OnCancelTapApproach();
	}
	return hasStarted;
}

// A walk that ends without work lets the field follow the player again.
void CropFieldController::OnCancelTapApproach() {
	const Ref<EventManager> events = EventManager::Instance();
	_enableTapApproach = false;
	// An event that is running or waiting may have come from the gamepad, so the flag then stays
	// until OnEndedEvent.
	if (!events->EventIsRunning() && !events->HasNextEvent()) _gamepadInvoke = false;
	if (std::exchange(_approachCursor, false)) EventManager::ActionArea().HIdeAdditional();
}

bool CropFieldController::OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool changedEvent, bool& operatedGuide,
												bool& forceMove) {
	operatedGuide = true;
	forceMove = true;
	// The exchange comes first so that the flag is used up even when changedEvent is set. With no
	// news, the last answer still holds and the guide is left alone.
	if (!std::exchange(_rowColUpdated, false) && !changedEvent) return _canInvokeAnyEvent;
	_canInvokeAnyEvent = ChooseGamepadEvent();
	if (_canInvokeAnyEvent) {
		guide->Show(_currentEvSet.TouchEvent, _currentEvSet.TouchUndone == EventUndone::Success);
	} else {
		guide->HideAll();
	}
	return _canInvokeAnyEvent;
}

// True when there is work to offer, even if something is missing for it.
bool CropFieldController::ChooseGamepadEvent() {
	_commitEventInvoke = EVENTINVOCATIONTYPE::None;
	const Furrow* furrow = GetFurrowInfo();
	if (!furrow || furrow->IsOutline()) return false;
	// Work that starts on the spot goes before work that needs a walk.
	for (const auto kind : {EVENTINVOCATIONTYPE::TouchDown, EVENTINVOCATIONTYPE::TouchApproach}) {
		_currentEvSet = _eventCtrl->GetCanExecuteEventType(-1, kind);
		if (!Has(_currentEvSet.TouchUndone, EventUndone::Success)) continue;
		_commitEventInvoke = kind;
		return true;
	}
	// Here _currentEvSet holds the result for TouchApproach. If it names a reason other than
	// ConditionNotMeeting, the guide still shows the work, and GetEventPosition tells the player
	// what is missing.
	return _currentEvSet.TouchUndone != EventUndone::ConditionNotMeeting;
}

void CropFieldController::SelectForFirstKey() {
	// Makes OnNearbyPlayerGamepad choose again, as the selection may be another one now.
	_rowColUpdated = true;
	if (const Furrow* crop = fieldwork::Hud().UICropBalloon().TargetCrop(); crop && IsNeighborPos(crop->Pos())) {
		_select = crop->Pos();
		if (ChooseGamepadEvent()) return;
	}
	UpdateNowRowCol(false);
}

bool CropFieldController::OnPressTouchDownEvent() {
	if (!_isPlayerInArea) return false;
	ShowBalloonAt(_select);
	EventUndone undone{};
	// Work that needs a walk isn't started here; GetEventPosition supplies its goal.
	if (_commitEventInvoke != EVENTINVOCATIONTYPE::TouchDown) return false;
	if (!EventManager::Instance()->ExecuteTouchDownEvent(_eventCtrl, true, undone)) return false;
	_gamepadInvoke = true;
	HideAllArea();
	return true;
}

bool CropFieldController::GetEventPosition(Vector3& target) {
	target = Vector3::Zero;
	const Furrow* furrow = GetFurrowInfo();
	if (!furrow || furrow->IsOutline()) return false;
	if (_commitEventInvoke == EVENTINVOCATIONTYPE::None) {
		EventManager::Instance()->ShowUndoneStatus(_currentEvSet.TouchEvent, _currentEvSet.TouchUndone);
		TellOfEmptyCan(_currentEvSet.TouchUndone);
		return false;
	}
	const Furrow* neighbor = GetRachableNeighbor(*furrow);
	if (!neighbor) return false;
	// Lets CheckExecuteTapEvent start the work on arrival, although no tap has set
	// _enableTapApproach.
	_gamepadInvoke = true;
	target = neighbor->CenterPos();
	_eventPos = target;
	return true;
}

void CropFieldController::OnEndedEvent() {
	_gamepadInvoke = false;
	// The work may have changed what the tile allows, so the guide must be chosen anew even if the
	// player hasn't moved.
	_rowColUpdated = true;
	if (const auto tapped = std::exchange(_runningEventTap, std::nullopt)) ShowBalloonAt(*tapped);
}

} // namespace farm
