// What an element does while the player is on its floor: blows, pits and touches.

#include "engine/base/Random.h"
#include "engine/picture/Particles.h"
#include "engine/world/SceneObject.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/gimmick/FieldWork.h"
#include "game/mine/MineController.h"
#include "game/mine/floor/MineCrashableObjects.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineTouchableObject.h"
#include "game/player/Player.h"
#include "game/player/PlayerNavMove.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UIGuideAction.h"
#include "masterdata/EffectFile.h"
#include "masterdata/ItemParam.h"
#include "masterdata/SoundFile.h"

using evet::EventManager;
using evet::EventUndone;

namespace {

constexpr SOUNDFILE::Defs PIT_OPENS = SOUNDFILE::SE_044;
// The limit for a rock is larger: 1.5 from the centre of a tapped cell is near enough if things
// stand on it, but not if the cell is bare.
constexpr float NEAR_CELL = 1, NEAR_ROCK = 1.75f; // metres at which a walk to a tapped cell ends

// A pit breaks the rocks around it, and runs on through any passage that it touches.
void SpreadHole(MineFloorCell& cell) {
	// This test ends the recursion. The state is set before the neighbours are visited, so two
	// neighbouring passage cells can't call each other for ever.
	if (cell.State == MineFloorCell::CellState::Hole) return;
	cell.ApplyCellState(MineFloorCell::CellState::Hole);
	for (MineFloorCell* next : cell.NextCells) {
		next->TryCrashOnThings();
		// From a passage cell the pit takes in every neighbour, from an open cell just those that
		// are passage cells. Past a passage it therefore goes one cell into the open and stops.
		if (cell.IsConnecterCell() || next->IsConnecterCell()) SpreadHole(*next);
	}
}

}

void MineElementController::ExternalUpdate(float dt) {
	for (const Ref<IMineElementPart>& part : _instanceObjectList) part->ExUpdate(dt);
}

// Blows.

Ref<MineCrashableObjects> MineElementController::ObjectOn(const MineFloorCell* cell) const {
	// The index counts in the list of the cell's own element, which may be the joined half, so the
	// lookup goes through Owner. A slot is null once its rock has been released.
	if (!cell || cell->State != CellState::ThingsOn || cell->OnThingsIndex < 0) return nullptr;
	return cell->Owner->_mineCrashableObjects.at(std::size_t(cell->OnThingsIndex));
}

// An idle cell answers with the element itself, because there the floor takes the blow. A cell
// with a rock answers with the rock, and one that is already dug gives null.
Ref<IMineCanHitObject> MineElementController::GetCanHitObject(int32_t index) {
	const MineFloorCell* cell = GetCell(index);
	if (cell && cell->State == CellState::Idle) return this;
	return ObjectOn(cell);
}

Ref<SceneObject> MineElementController::GetCanHitSceneObject(int32_t cell) {
	const Ref<Component> target = Cast<Component>(GetCanHitObject(cell));
	return target ? &target->Host() : nullptr;
}

Ref<IStone> MineElementController::GetCurrentIStone() { return ObjectOn(CursoredCell()); }

// Cells in other states report None even if their EventType is set, as it is on the stairs up.
MineFloorCell::CellEventType MineElementController::GetHitEvent() const {
	const MineFloorCell* cell = CursoredCell();
	return cell && cell->State == CellState::Idle ? cell->EventType : CellEventType::None;
}

ITEMPARAM::Defs MineElementController::GetItemId() const {
	return CursoredCell() ? CursoredCell()->ItemId : ITEMPARAM::None;
}
int32_t MineElementController::GetItemNum() { return CursoredCell() ? CursoredCell()->GetNum : 0; }
Vector3 MineElementController::GetObjectPos() const { return CursoredCell() ? CursoredCell()->CenterPos : Vector3{}; }

void MineElementController::ApplyHit(int32_t cellIdx, bool doLotteryFallStone) {
	MineFloorCell* cell = GetCell(cellIdx);
	if (!cell) return;
	fieldwork::PlayEffect(EFFECTFILE::EF_DUSTCLOUD_01, cell->CenterPos);
	if (cell->State == CellState::Idle) {
		if (HoleDebugEvent) cell->EventType = CellEventType::HoleAppear;
		// Worked out before Dig: a blow that opens a trap brings no stones down as well. An event
		// rewritten by the debug switch counts here too.
		doLotteryFallStone &= cell->EventType != CellEventType::HoleAppear;
		Dig(*cell);
	}
	if (doLotteryFallStone) InvokeFallStoneEvent();
	// Comes after Dig, which may have appended a new trap hole: that one then hears of this same
	// blow.
	for (const Ref<IMineElementPart>& part : _instanceObjectList) part->ApplyCellHit(MineCellIndex(*cell));
	if (HoleDebugView) ApplyHoleEvent(cellIdx, _root->PitHoleEffect());
}

// Expects an idle cell. Hidden stairs turn into usable ones at once; any other cell becomes Hit,
// or PreHole if it has a trap.
void MineElementController::Dig(MineFloorCell& cell) {
	if (cell.EventType == CellEventType::StairAppear) {
		cell.EventType = CellEventType::DownStair;
		cell.ApplyCellState(CellState::DownStair);
		PlaceStair(*_root->NewDownStair(), cell);
	} else {
		cell.ApplyCellState(cell.HasTrap() ? CellState::PreHole : CellState::Hit);
		// With the event Hole the trap object exists already, because SetRandomHole placed it.
		// HoleAppear gets its object here, with the blow.
		if (cell.EventType == CellEventType::HoleAppear) PlaceTrapHole(cell);
	}
	_root->NoticeCellHit(MineCellIndex(cell));
}

void MineElementController::InvokeFallStoneEvent() {
	if (const int32_t count = _root->LotteryStoneFall()) _root->StartStoneFall(GetFallStonePositions(count), false);
}

std::vector<Vector3> MineElementController::GetFallStonePositions(int32_t num) const {
	if (!CursoredCell()) return {};
	std::vector<MineFloorCell*> around = CursoredCell()->NextCells;
	Random::Shuffle(around);
	// Disabled cells are dropped after the draw, so fewer than num positions can come back: of 3
	// drawn with 1 disabled, 2 remain.
	around.resize(Min(around.size(), std::size_t(num)));
	std::vector<Vector3> positions;
	for (const MineFloorCell* cell : around) {
		if (cell->State != CellState::DisAble) positions.push_back(cell->CenterPos);
	}
	return positions;
}

void MineElementController::CrashObject(int32_t index) {
	if (index < 0 || index >= std::ssize(_mineCrashableObjects)) return;
	if (const Ref<MineCrashableObjects> object = _mineCrashableObjects[std::size_t(index)]) object->Crash();
}

void MineElementController::ReleaseOnThingsCell(std::span<const int32_t> indexes, int32_t objIndex) {
	// The slot is emptied, not erased: ObjIndex and OnThingsIndex are positions in this list, and
	// those of later rocks would shift.
	_mineCrashableObjects.at(std::size_t(objIndex)) = nullptr;
	for (const int32_t index : indexes) {
		MineFloorCell& cell = _cells.at(std::size_t(index));
		// A cell that has turned into a pit meanwhile keeps its state, and doesn't become idle
		// ground again.
		if (cell.State != CellState::ThingsOn) continue;
		cell.State = CellState::Idle;
		cell.OnThingsIndex = -1;
		// A trap hole placed under a rock waits with ActiveUpdate off, and starts here when its
		// cell comes free. The |= leaves parts on other cells as they were.
		for (const Ref<IMineElementPart>& part : _instanceObjectList) part->ActiveUpdate |= part->CellIndex() == index;
	}
}

// The pit's effects hang on the element, and go with it.
void MineElementController::ApplyHoleEvent(int32_t cellIndex, Id<EFFECTFILE> effectId) {
	const MineFloorCell& cell = _cells.at(std::size_t(cellIndex));
	// The neighbours become pits whatever their state; from them SpreadHole carries the pit on
	// through passages.
	for (MineFloorCell* next : cell.NextCells) SpreadHole(*next);
	ApplyCellColor(CellState::Hole, cell.Col, cell.Row);

	const Vector3 place = Host().ToLocal(cell.CenterPos);
	EffectManager& effects = *EffectManager::Instance();
	effects.PlayEffect(effectId, &Host(), place, {}, _root->PitholeEffectSize(), false);
	effects.PlayEffect(EFFECTFILE::EF_PITFALL_SHADOW, &Host(), place, {}, _root->PitholeShadowSize(), false);
	SoundManager::Instance()->PlaySe(PIT_OPENS);
}

// Touches.

Ref<evet::EventController> MineElementController::EventOwner() const { return _root ? _root->Events() : nullptr; }

// The cell may belong to the joined half, so its Index must not be used with this element's lists.
MineFloorCell* MineElementController::CellOfEitherHalf(Vector3 pos) {
	if (MineFloorCell* cell = GetCell(GetCursorCellIndex(pos, false))) return cell;
	return _privateConnectElm ? _privateConnectElm->GetCell(_privateConnectElm->GetCursorCellIndex(pos, false))
							  : nullptr;
}

bool MineElementController::StartFloorEvent() {
	EventUndone undone;
	return EventManager::Instance()->ExecuteTouchDownEvent(EventOwner(), true, undone);
}

bool MineElementController::CheckExecuteTouchDownEvent(Vector3 touchDownPos, Vector3& eventTargetPos,
													   bool& updateCursor) {
	// Both results are set first, so that the early returns leave them defined. A rock may still
	// change them.
	eventTargetPos = {};
	updateCursor = true;
	const MineFloorCell* cell = _root->IsEnableAction(touchDownPos) ? CellOfEitherHalf(touchDownPos) : nullptr;
	if (!cell) return false;
	_root->GamepadInvoke = false;
	_root->EventSelectPos = cell->CenterPos;
	if (cell->State != CellState::ThingsOn) return StartFloorEvent();
	const Ref<MineCrashableObjects> rock = ObjectOn(cell);
	return rock && rock->CheckExecuteTouchDownEvent(touchDownPos, eventTargetPos, updateCursor);
}

bool MineElementController::OnTapEvent(const evet::TapResult& tapResult, Vector3& eventTargetPos, bool& forceMove) {
	eventTargetPos = tapResult.WorldPos;
	forceMove = false;
	_isTap = false;
	// While an event runs the tap has no effect: _isTap is already off, so
	// CheckExecuteTapEventImpl refuses.
	if (EventManager::Instance()->EventIsRunning()) return true;
	if (const MineFloorCell* cell = CellOfEitherHalf(tapResult.WorldPos)) {
		_isTap = cell->TakesTouches();
		// _isTap goes on together with a cell in _tapped; CheckExecuteTapEventImpl relies on that
		// when it reads the cell.
		_tapped = _isTap ? cell : nullptr;
	}
	return true;
}

bool MineElementController::JudgeNavMoveApproach(chara::PlayerNavMove& navMove, Ref<DestinationCursor>,
												 bool& updatedCursor) {
	updatedCursor = false;
	if (!_isTap) _root->LockUpdateArea = false;
	return navMove.CalcResult() == chara::PlayerNavMove::Result::Complete;
}

bool MineElementController::CheckExecuteTapEventImpl() const {
	return _isTap && Distance(fieldwork::ThePlayer()->Position(), _tapped->CenterPos) <=
						 (_tapped->State == CellState::ThingsOn ? NEAR_ROCK : NEAR_CELL);
}

MineCellIndex MineElementController::GetTappedIndexAndReset() {
	// Read before the reset. Without a remembered cell the caller gets a default MineCellIndex,
	// and so does a second call in a row.
	const MineCellIndex tapped = _tapped ? MineCellIndex(*_tapped) : MineCellIndex();
	ResetTapIndex();
	return tapped;
}

void MineElementController::ResetTapIndex() {
	_isTap = false;
	_tapped = nullptr;
}

void MineElementController::OnRelease() {
	if (_root) _root->ResetIsTap();
}

// The prompt is for digging, whichever event the last touch has left in the controller.
bool MineElementController::OnNearbyPlayerGamepad(Ref<UIGuideAction> guide, bool, bool& operatedGuide,
												  bool& forceMove) {
	operatedGuide = false;
	forceMove = true;
	if (CursoredCell() && CursoredCell()->State == CellState::Idle) {
		_root->SetTouchEventID(CellState::Idle);
		const evet::EventSet set = EventOwner()->GetCanExecuteEventType(-1, EVENTINVOCATIONTYPE::TouchDown);
		// An unmet condition hides the prompt. Any other obstacle still shows it, but with false
		// as the second argument.
		if (set.TouchUndone != EventUndone::ConditionNotMeeting) {
			guide->Show(set.TouchEvent, set.TouchUndone == EventUndone::Success);
			return true;
		}
	}
	guide->Hide();
	return false;
}

bool MineElementController::OnPressTouchDownEvent() {
	const MineFloorCell* cell = CursoredCell();
	// The button acts on the cell under the cursor, where a touch takes the cell at its own
	// position.
	if (!cell || !_root->IsEnableAction(cell->CenterPos)) return false;
	_root->EventSelectPos = cell->CenterPos;
	_root->GamepadInvoke = true;
	return StartFloorEvent();
}

bool MineElementController::GetEventPosition(Vector3& target) {
	target = Host().Position();
	return false;
}
