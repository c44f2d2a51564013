/*
 * Carries out a floor cell's changes of state and finds its neighbours. Disable goes through
 * ApplyCellState, which passes the change on to the opening and the Owner, so Owner must be set
 * before either is called. SetNextCells fills the list that GetLRCell later searches, so it has to
 * run first.
 */
#include "game/mine/floor/MineFloorCell.h"

#include "engine/world/Publish.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineElmConnecter.h"

#include <algorithm>

void CellOffset::Publish(Publisher& offset) {
	offset.Optional("x", &CellOffset::x);
	offset.Optional("y", &CellOffset::y);
}

// With cells of 1 by 1 this gives (5 + 2) / 2 = 3.5: a diagonal step, squared 2, lies below it,
// and two straight steps, squared 4, lie above.
MineFloorCell::MineFloorCell(Vector2 cellSize)
	: _nextCellMagRange((5 * cellSize.x * cellSize.x + 2 * cellSize.y * cellSize.y) / 2) {}

bool MineFloorCell::IsConnected() const { return IElmConnecter && IElmConnecter->Connected(); }

bool MineFloorCell::TakesTouches() const {
	return State != CellState::Hit && State != CellState::PreHole && State != CellState::DisAble;
}

bool MineFloorCell::IsWalkable() const {
	return State != CellState::ThingsOn && State != CellState::DownStair && State != CellState::UpStair &&
		   State != CellState::DisAble;
}

void MineFloorCell::ApplyCellState(CellState state) {
	if (state == CellState::Hole) {
		TryCrashOnThings();
		if (IElmConnecter) IElmConnecter->SetHole();
	}
	State = state;
	Owner->ApplyCellColor(state, Col, Row);
}

void MineFloorCell::TryCrashOnThings() const {
	if (OnThingsIndex != -1) Owner->CrashObject(OnThingsIndex);
}

void MineFloorCell::Disable() {
	EventType = CellEventType::Disable;
	ApplyCellState(CellState::DisAble);
}

void MineFloorCell::SetNextCells(const std::vector<MineFloorCell*>& cells) {
	for (MineFloorCell* cell : cells) {
		// It appends, so a second call with the same cells would list them twice.
		if ((cell->CenterPos - CenterPos).SqrLength() < _nextCellMagRange) NextCells.push_back(cell);
	}
}

std::vector<MineFloorCell*> MineFloorCell::GetLRCell() const {
	if (!IsEdge()) return {};
	std::vector<MineFloorCell*> inRow, inColumn;
	for (MineFloorCell* next : NextCells) {
		if (next->Owner != Owner) continue;
		if (next->Row == Row) inRow.push_back(next);
		if (next->Col == Col) inColumn.push_back(next);
	}
	// Diagonal neighbours are in neither list. Along a wall, one list holds both neighbours; a
	// corner has one in each, so the two are joined.
	if (inRow.size() == 2) return inRow;
	if (inColumn.size() != 2) inColumn.insert(inColumn.end(), inRow.begin(), inRow.end());
	return inColumn;
}
