// How the mine's controller follows the player over the cells, marks those in reach, and answers touches.

#include "engine/physics/Physics.h"
#include "engine/world/SceneObject.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/farm/ActionArea.h"
#include "game/mine/MineController.h"
#include "game/mine/floor/MineElementController.h"
#include "game/player/PlayerManager.h"
#include "masterdata/EventList.h"
#include "masterdata/StoneParam.h"

#include <algorithm>

namespace {

using farm::ActionArea;
using CellState = MineFloorCell::CellState;

constexpr float CURSOR_RANGE = 1.5f, CURSOR_HEIGHT = 0.1f; // metres

ActionArea& Marks() { return evet::EventManager::ActionArea(); }

// The bit of the mark that lies a step of -1, 0 or 1 along x and z from the middle one.
int32_t MarkAt(Vector3 step) {
	return 1 << (std::ranges::find(ActionArea::neighborDiff, step) - ActionArea::neighborDiff.begin());
}

}

// Cells.

Ref<MineElementController> MineController::ElementAt(int32_t index) const {
	return index >= 0 && index < std::ssize(_elements) ? _elements[std::size_t(index)] : nullptr;
}

MineCellIndex MineController::GetCurrentCursorElmIndex(Vector3 position) const {
	if (const Ref<MineElementController> current = CurrentElement()) {
		if (const MineCellIndex found{_curElementsIndex, current->GetCursorCellIndex(position, false)}) return found;
	}
	for (const Ref<MineElementController>& element : _elements) {
		if (const MineCellIndex found{element->ElmIndex(), element->GetCursorCellIndex(position, false)}) return found;
	}
	return {};
}

MineFloorCell* MineController::GetAnotherElmCell(MineCellIndex index) const {
	const Ref<MineElementController> element = ElementAt(index.element);
	return element ? element->GetCell(index.cell) : nullptr;
}

Vector3 MineController::GetNeighborCellPos(MineCellIndex index) const {
	return ElementAt(index.element)->GetNeiborCellPos(index.cell);
}

// The cursor's ray would answer with a cell before a wall, on which the player doesn't stand.
bool MineController::IsPlayerOnTheCell(MineCellIndex index) const {
	return GetCurrentCursorElmIndex(PlayerManager::Instance()->PlayerObject()->Position()) == index;
}

void MineController::SetElmCellIndex(MineCellIndex index) {
	_curElementsIndex = index.element;
	if (CurrentElement()) CurrentElement()->SetCurCellIndex(index.cell);
}

Ref<IMineCanHitObject> MineController::CurrentTargetHitObject(MineCellIndex index) const {
	const Ref<MineElementController> element = ElementAt(index.element);
	return element ? element->GetCanHitObject(index.cell) : nullptr;
}

Ref<SceneObject> MineController::GetCanHitSceneObject(MineCellIndex index) const {
	const Ref<MineElementController> element = ElementAt(index.element);
	return element ? element->GetCanHitSceneObject(index.cell) : nullptr;
}

STONEPARAM::Defs MineController::GetStoneParam() const {
	const Ref<IStone> stone = CurrentElement() ? CurrentElement()->GetCurrentIStone() : nullptr;
	return stone ? stone->GetStoneParam() : STONEPARAM::None;
}

bool MineController::IsEnableCrush(evet::EventUndone& undone) const {
	undone = evet::EventUndone::None;
	const Ref<IStone> stone = CurrentElement() ? CurrentElement()->GetCurrentIStone() : nullptr;
	return stone && stone->IsEnableCrush(undone);
}

// The cursor.

// A wall close ahead, or else the player's feet; with a gamepad, a metre before them.
Vector3 MineController::CursorPoint(bool gamepad) const {
	const SceneObject& player = *PlayerManager::Instance()->PlayerObject();
	const auto wall = Physics::Raycast(player.Position() + Vector3::Up * CURSOR_HEIGHT, player.Forward(), CURSOR_RANGE,
									   _stageLayerMask);
	return wall ? wall->point : player.Position() + (gamepad ? player.Forward() : Vector3::Zero);
}

void MineController::UpdateCursoredElement(Vector3 point) {
	const auto holdsPoint = [&](Ref<MineElementController> element) {
		return element && element->GetCursorCellIndex(point, true) >= 0;
	};
	if (!holdsPoint(CurrentElement())) {
		const auto found = std::ranges::find_if(_elements, holdsPoint);
		_curElementsIndex = found == _elements.end() ? -1 : (*found)->ElmIndex();
		if (CurrentElement()) _currentElmTransform = &CurrentElement()->Host();
	}
}

// Calls visit(neighbour, its mark, extra cell) for the cells around the current one that a finger can work. Where the
// cursor lies beyond the grid, those on the far side are out of reach, and a cell beyond a corner may come into it.
template <class Visit>
void MineController::ForEachInReach(const MineFloorCell& center, Visit visit) const {
	const CellOffset overrun = CurrentElement()->Overrun();
	const auto side = [half = _cellSize.x / 2](float way) { return float(int(way >= half) - int(way <= -half)); };
	for (const MineFloorCell* next : center.NextCells) {
		const Vector3 step{side(next->CenterPos.x - center.CenterPos.x), 0,
						   side(next->CenterPos.z - center.CenterPos.z)};
		if (!next->TakesTouches() || step.z * float(overrun.x) > 0 || step.x * float(overrun.y) > 0) continue;
		const bool mayHaveExtra = step.x != 0 && step.z != 0 && overrun != CellOffset{};
		const MineFloorCell* extra = mayHaveExtra ? next->Owner->GetNeighborCell(next->Index, overrun) : nullptr;
		visit(*next, MarkAt(step), extra && extra->TakesTouches() ? extra : nullptr);
	}
}

void MineController::UpdateCursor(bool gamepad) {
	if (LockUpdateArea) return;
	if (!CurrentElement()) return HideAllArea();
	const MineFloorCell* center = CurrentElement()->GetCursoredCell();
	if (!center) return;

	int32_t marks = center->TakesTouches() ? ActionArea::Center : 0;
	const MineFloorCell* extraCell = nullptr;
	if (gamepad) {
		_eventController->TouchObject = CurrentElement();
	} else {
		ForEachInReach(*center, [&](const MineFloorCell&, int32_t mark, const MineFloorCell* extra) {
			marks |= mark;
			if (extra) extraCell = extra;
		});
	}
	Marks().ShowAround(center->CenterPos, 0, _cellSize.x, marks);
	if (extraCell)
		Marks().ShowAdditional(extraCell->CenterPos.Flat(), 0, _cellSize.x);
	else
		Marks().HIdeAdditional();
}

void MineController::SelectForFirstKey() {
	UpdateCursoredElement(CursorPoint(true));
	UpdateCursor(true);
}

int32_t MineController::ShowActionArea(MineCellIndex index) const {
	const MineFloorCell* cell = GetAnotherElmCell(index);
	return cell ? Marks().Show(cell->CenterPos, Host().EulerAngles().y, _cellSize.x) : -1;
}

void MineController::HideArea(int32_t mark) { Marks().Hide(mark); }
void MineController::HideAllArea() { Marks().HideAll(); }

// Touches.

bool MineController::IsEnableAction(Vector3 touchPos) {
	const MineFloorCell* center = CurrentElement() ? CurrentElement()->GetCursoredCell() : nullptr;
	const MineFloorCell* touched = center ? GetAnotherElmCell(GetCurrentCursorElmIndex(touchPos)) : nullptr;
	if (!touched) return false;
	bool isInReach = touched == center;
	ForEachInReach(*center, [&](const MineFloorCell& next, int32_t, const MineFloorCell* extra) {
		isInReach |= touched == &next || touched == extra;
	});
	return isInReach && SetTouchEventID(touched->State);
}

// The entry stays one for a finger that goes down, whatever the row of its event says.
bool MineController::SetTouchEventID(CellState state) {
	const EVENTLIST::Defs event = state == CellState::Idle        ? EVENTLIST::MineCrashFloor
								  : state == CellState::ThingsOn  ? EVENTLIST::MineCrashObject
								  : state == CellState::DownStair ? EVENTLIST::MineGoDown
								  : state == CellState::UpStair   ? EVENTLIST::ExitMine
																  : EVENTLIST::Defs{};
	if (event != 0) _eventController->EventDatas.at(0).EventUID = event;
	return event != 0;
}

MineCellIndex MineController::GetTappedCell() {
	for (const Ref<MineElementController>& element : _elements) {
		if (const MineCellIndex tapped = element->GetTappedIndexAndReset()) return tapped;
	}
	return {};
}

// While an event runs, the marks are its own: the finger's release mustn't give them back.
void MineController::ResetIsTap() {
	for (const Ref<MineElementController>& element : _elements) element->ResetIsTap();
	if (!evet::EventManager::Instance()->EventIsRunning()) LockUpdateArea = false;
	Marks().HIdeAdditional();
}

void MineController::ResetTapIndexes() {
	for (const Ref<MineElementController>& element : _elements) element->ResetTapIndex();
	ResetIsTap();
}
