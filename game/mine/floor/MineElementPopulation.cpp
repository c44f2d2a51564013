// How an element finds places for stairs, rocks, finds, traps and outcrops.

#include "engine/base/Random.h"
#include "engine/world/SceneObject.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineCrashableObjects.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineElmConnecter.h"
#include "game/mine/floor/MineRoomExtends.h"
#include "game/mine/floor/MineTouchableObject.h"
#include "game/mine/floor/MineTrapHole.h"
#include "masterdata/ItemParam.h"

#include <algorithm>

namespace {

// Draws are random and may repeat, so a search always ends but can miss a free place: if 1 cell in
// 100 is free, 11 draws find it about one time in ten.
constexpr int CELL_DRAWS = 11, OBJECT_DRAWS = 10, EXTENDS_DRAWS = 11;

bool HasEvent(const MineFloorCell* cell) { return cell->EventType != MineFloorCell::CellEventType::None; }
bool Toss() { return Random::Range(0, 2) == 0; }
bool Holds(std::span<MineFloorCell* const> cells, const MineFloorCell* cell) {
	return std::ranges::count(cells, cell) > 0;
}

// The first of `size` rows or columns that include the anchor's: it runs upwards where it can. -1: they don't fit.
int32_t FirstOfRun(int32_t anchor, int32_t size, int32_t count) {
	// The anchor is one end of the run. With 10 columns and size 3, anchor 4 gives 4 to 6, and
	// anchor 8 gives 6 to 8. With 4 columns and size 5, anchor 1 comes to -3, which is raised to
	// -1.
	return anchor + size <= count ? anchor : Max(anchor - size + 1, -1);
}

// Away from the cell's neighbours: nothing in the open, and towards the wall at a border.
Vector3 GetObstacleSlideVec(const MineFloorCell& cell) {
	Vector3 sum;
	// Opposite neighbours cancel out. At a left border the three on the right add up to about -2.4
	// in x, which the clamp cuts to -1, while z stays 0.
	for (const MineFloorCell* next : cell.NextCells) sum += (cell.CenterPos - next->CenterPos).Normalized();
	return Vector3{Clamp(sum.x, -1.0f, 1.0f), 0, Clamp(sum.z, -1.0f, 1.0f)} *
		   MineManager::Instance()->ObstacleSlideValue();
}

// The covered cells begin with the anchor. Those at or beside an open passage don't count.
std::vector<MineRoomExtends::EdgeCell> EdgeCellsOf(std::span<MineFloorCell* const> covered) {
	std::vector<MineRoomExtends::EdgeCell> edgeCells;
	// The index counts along FillCells, with -1 for the anchor. It rises for skipped cells too, so
	// that it still points to the right entry.
	for (int32_t index = -1; const MineFloorCell* cell : covered) {
		const bool isBesidePassage = index >= 0 && std::ranges::any_of(cell->NextCells, [&](auto next) {
										 return next->Owner == cell->Owner && next->IsConnected();
									 });
		if (cell->IsEdge() && !isBesidePassage) edgeCells.push_back({index, cell->CellEdgeState});
		index++;
	}
	return edgeCells;
}

}

MineFloorCell& MineElementController::RandomCell() { return *GetCell(Random::Range(0, Row * Col)); }

MineFloorCell* MineElementController::GetNoneEventCell(bool checkEnterance, bool checkAround) {
	for (int draw = 0; draw < CELL_DRAWS; draw++) {
		MineFloorCell& cell = RandomCell();
		// The test looks at events and not at the state, so the cell returned may lie under a
		// rock.
		if (HasEvent(&cell) || (checkEnterance && cell.IsConnecterCell())) continue;
		if (!checkAround || std::ranges::none_of(cell.NextCells, HasEvent)) return &cell;
	}
	return nullptr;
}

// What lies below the floor.

bool MineElementController::SetItem(Id<ITEMPARAM> itemId, int32_t num) {
	MineFloorCell* cell = GetNoneEventCell(false, false);
	if (!cell) return false;
	cell->EventType = CellEventType::Item;
	cell->ItemId = itemId.Key();
	cell->GetNum = num;
	ItemPlacementFlag = true;
	return true;
}

bool MineElementController::SetDownStair() {
	MineFloorCell* cell = GetNoneEventCell(false, false);
	// The stairs are just marked here; Dig reveals them. SetObject keeps veins off a marked cell,
	// which works if the stairs are chosen before the veins.
	if (cell) cell->EventType = CellEventType::StairAppear;
	return cell != nullptr;
}

bool MineElementController::SetRandomHole() {
	MineFloorCell* cell = GetNoneEventCell(false, true);
	if (!cell) return false;
	// In PitHoleMode the trap object is there from the start, otherwise Dig creates it with the
	// blow. The search asked for neighbours without events, so a trap isn't set right beside
	// stairs or a find placed earlier.
	cell->EventType = PitHoleMode ? CellEventType::Hole : CellEventType::HoleAppear;
	if (PitHoleMode) PlaceTrapHole(*cell);
	return true;
}

void MineElementController::PlaceTrapHole(const MineFloorCell& cell) {
	const Ref<SceneObject> object = _root->HoleEventObject().Host().Copy(cell.CenterPos, {}, &Host());
	const Ref<MineTrapHole> hole = object->Get<MineTrapHole>();
	hole->Init(*_root, MineCellIndex(cell));
	// Under a rock the trap stays inactive until ReleaseOnThingsCell wakes it.
	hole->ActiveUpdate = cell.State != CellState::ThingsOn;
	object->SetActive(true);
	_instanceObjectList.push_back(hole.Get());
}

// Where the player begins.

void MineElementController::PlaceStair(MineTouchableObject& stair, const MineFloorCell& cell) {
	stair.Init();
	stair.Host().SetParent(&Host());
	stair.Host().SetPosition(cell.CenterPos);
	stair.Host().SetActive(true);
}

std::optional<Vector3> MineElementController::SetUpStairAndGetStartPos(MineTouchableObject& stair) {
	MineFloorCell* cell = GetNoneEventCell(true, false);
	if (!cell) return {};
	// The old state is overwritten whatever it was, so the stairs have to come before the rocks.
	// FindFootprint then keeps those a cell away.
	cell->State = CellState::UpStair;
	cell->EventType = CellEventType::UpStair;
	PlaceStair(stair, *cell);
	const auto beside = std::ranges::find(cell->NextCells, CellState::Idle, &MineFloorCell::State);
	// The player begins on the first idle neighbour, or on the stairs' own cell if none is idle.
	return (beside == cell->NextCells.end() ? cell : *beside)->CenterPos;
}

std::optional<Vector3> MineElementController::GetRandomStartPos() {
	for (int draw = 0; draw < CELL_DRAWS; draw++) {
		const MineFloorCell& cell = RandomCell();
		if (cell.State == CellState::Idle && !cell.HasTrap()) return cell.CenterPos;
	}
	return {};
}

// Rocks.

bool MineElementController::SetObject(MineCrashableObjects& objBase, bool isItemObject) {
	for (int draw = 0; draw < OBJECT_DRAWS; draw++) {
		const MineFloorCell& anchor = RandomCell();
		std::vector<int32_t> footprint = FindFootprint(anchor, objBase.ObjCellSize);
		// Stones skip the second test, since they don't count as barriers. A failed draw changes
		// nothing; a good one places objBase itself, not a copy.
		if (footprint.empty() || (!objBase.IsStone() && WouldBarTheWay(footprint))) continue;
		PlaceObject(objBase, std::move(footprint), anchor);
		ItemPlacementFlag |= isItemObject;
		return true;
	}
	return false;
}

// Empty where a rock of that size can't stand. It keeps a cell away from other rocks and from the way out.
std::vector<int32_t> MineElementController::FindFootprint(const MineFloorCell& anchor, CellOffset size) {
	const int32_t firstCol = FirstOfRun(anchor.Col, size.x, Col), firstRow = FirstOfRun(anchor.Row, size.y, Row);
	if (firstCol < 0 || firstRow < 0) return {};
	std::vector<int32_t> footprint;
	// The loops cover the footprint and a frame of one cell, cut off at the borders: 2 columns
	// from 4 on are checked as 3 to 6. A rock or the stairs up rule the place out even in the
	// frame, a disabled cell just inside the footprint.
	for (int32_t row = Max(firstRow - 1, 0); row <= Min(firstRow + size.y, Row - 1); row++) {
		for (int32_t col = Max(firstCol - 1, 0); col <= Min(firstCol + size.x, Col - 1); col++) {
			const MineFloorCell& cell = *GetCell(GetIndexByColRow(col, row));
			if (cell.State == CellState::UpStair || cell.State == CellState::ThingsOn) return {};
			if (col < firstCol || col >= firstCol + size.x || row < firstRow || row >= firstRow + size.y) continue;
			if (cell.State == CellState::DisAble) return {};
			footprint.push_back(cell.Index);
		}
	}
	return footprint;
}

// The player's hammer may be too weak for a vein, so none lies on the way down, in an opening or in a narrow place.
bool MineElementController::WouldBarTheWay(std::span<const int32_t> footprint) {
	std::vector<MineFloorCell*> covered;
	for (const int32_t index : footprint) {
		covered.push_back(GetCell(index));
		if (covered.back()->IsConnected() || covered.back()->EventType == CellEventType::StairAppear) return true;
	}
	// The veins that already stand are added, because several together can cut a room that each
	// alone leaves open.
	for (MineFloorCell& cell : _cells) {
		if (ObjectOn(&cell) && !ObjectOn(&cell)->IsStone()) covered.push_back(&cell);
	}
	return !StaysInOnePiece(covered);
}

void MineElementController::PlaceObject(MineCrashableObjects& object, std::vector<int32_t> footprint,
										const MineFloorCell& anchor) {
	// The number is the slot that the push_back at the end will fill, so nothing may be added to
	// the list in between.
	object.ObjIndex = int32_t(_mineCrashableObjects.size());
	Vector3 middle;
	for (const int32_t index : footprint) {
		MineFloorCell& cell = *GetCell(index);
		cell.State = CellState::ThingsOn;
		cell.OnThingsIndex = object.ObjIndex;
		middle += cell.CenterPos / float(footprint.size());
	}
	object.Host().SetParent(&Host(), false);
	// The footprint is moved away here, so the middle has to be worked out before.
	object.Init(std::move(footprint), *this);
	object.SetPosition(middle, GetObstacleSlideVec(anchor));
	object.Host().SetActive(true);
	_mineCrashableObjects.push_back(&object);
}

bool MineElementController::SetObjectByIndex(const MineCrashableObjects& objBase, int32_t index) {
	const MineFloorCell* cell = GetCell(index);
	if (!cell || !cell->IsWalkable()) return false;
	PlaceObject(*objBase.Host().Copy(&Host())->Get<MineCrashableObjects>(), {index}, *cell);
	return true;
}

bool MineElementController::SetObstacle(const MineCrashableObjects& objBase, bool mayHandOver) {
	std::vector<Ref<MineElmConnecter>> free = _connecters;
	std::erase_if(free, [](auto passage) { return !passage->Connected() || passage->Obstacled; });
	if (free.empty()) return false;
	MineElmConnecter& passage = *free[std::size_t(Random::Range(0, int(free.size())))];
	// A room hands the job to the element behind the opening, which draws among its own passages.
	// It gets false for mayHandOver, so a second room refuses and the call can't go back and
	// forth.
	if (Type == ElementType::Room) return mayHandOver && passage.ConnectTarget()->Owner().SetObstacle(objBase, false);

	const std::vector<MineFloorCell*>& cells = passage.ContainsCell();
	const MineFloorCell& first = *cells.at(std::size_t(Random::Range(0, int(cells.size()))));
	SetObjectByIndex(objBase, first.Index);
	// Either the rest of the first stone's row is filled, or one more stone goes beside it in
	// another row.
	if (Toss()) {
		for (const MineFloorCell* cell : cells) {
			if (cell->Row == first.Row) SetObjectByIndex(objBase, cell->Index);
		}
	} else {
		const auto next = std::ranges::find_if(
			first.NextCells, [&](auto cell) { return cell->Owner == this && cell->Row != first.Row; });
		if (next != first.NextCells.end()) SetObjectByIndex(objBase, (*next)->Index);
	}
	passage.Obstacled = true;
	// Both ends are marked, so neither side picks this passage again.
	passage.ConnectTarget()->Obstacled = true;
	return true;
}

// Outcrops.

bool MineElementController::SetExtends(MineRoomExtends& extends) {
	if (Type != ElementType::Room) return false;
	// Leaves at least one column and one row over: 3 columns, with Max.x - Min.x = 2, need a Col
	// of 4 or more. FitExtends relies on this, as its least then lies below its most.
	if (extends.Max.x - extends.Min.x >= Col - 1 || extends.Max.y - extends.Min.y >= Row - 1) return false;
	for (int draw = 0; draw < EXTENDS_DRAWS; draw++) {
		const MineFloorCell* drawn = GetNoneEventCell(false, false);
		if (!drawn) return false;
		const CellOffset anchor = FitExtends(*drawn, extends);
		std::vector<MineFloorCell*> covered = {GetCell(GetIndexByColRow(anchor.x, anchor.y))};
		for (const CellOffset step : extends.FillCells)
			covered.push_back(GetCell(GetIndexByColRow(anchor.x + step.x, anchor.y + step.y)));
		// Both tests run before a cell is changed, so a rejected draw leaves the room as it was.
		if (!MayCover(covered) || !StaysInOnePiece(covered)) continue;

		for (MineFloorCell* cell : covered) cell->Disable();
		extends.Host().SetPosition(covered.front()->CenterPos);
		extends.Host().SetActive(true);
		extends.CheckNeedExtendPartActive(EdgeCellsOf(covered));
		_instanceObjectList.push_back(&extends);
		return true;
	}
	return false;
}

// The anchor's column and row, moved until the outcrop lies inside the room and not in a corner.
CellOffset MineElementController::FitExtends(const MineFloorCell& drawn, const MineRoomExtends& extends) const {
	const CellOffset least{-extends.Min.x, -extends.Min.y}, most{Col - 1 - extends.Max.x, Row - 1 - extends.Max.y};
	CellOffset anchor{Clamp(drawn.Col, least.x, most.x), Clamp(drawn.Row, least.y, most.y)};
	// In a room of 8 columns and 6 rows, an outcrop from (0, 0) to (1, 1) has least (0, 0) and
	// most (6, 4). Drawn at (7, 5) it is clamped to (6, 4), a corner. Inwards is then (-1, -1),
	// and the toss makes it (5, 4) or (6, 3).
	const CellOffset inwards{int(anchor.x == least.x) - int(anchor.x == most.x),
							 int(anchor.y == least.y) - int(anchor.y == most.y)};
	if (inwards.x != 0 && inwards.y != 0) {
		if (Toss())
			anchor.x += inwards.x;
		else
			anchor.y += inwards.y;
	}
	return anchor;
}

// An outcrop keeps out of the openings. It may touch one covered cell, or the wall, but not both.
bool MineElementController::MayCover(std::span<MineFloorCell* const> covered) const {
	std::vector<MineFloorCell*> touched;
	bool isAtWall = false;
	for (const MineFloorCell* cell : covered) {
		if (cell->State == CellState::DisAble || cell->IsConnecterCell()) return false;
		isAtWall |= cell->IsEdge();
		for (MineFloorCell* next : cell->NextCells) {
			if (next->State == CellState::DisAble && !Holds(touched, next)) touched.push_back(next);
		}
	}
	return touched.size() <= (isAtWall ? 0 : 1);
}

// Whether one could still walk from every cell that is left to every other, without squeezing between corners.
bool MineElementController::StaysInOnePiece(std::span<MineFloorCell* const> covered) const {
	// A flood fill: true marks a cell that is left and not yet reached. The marks are read by
	// Index, so _cells must be in that order.
	std::vector<bool> isToReach;
	for (const MineFloorCell& cell : _cells)
		isToReach.push_back(cell.State != CellState::DisAble && !Holds(covered, &cell));
	const auto first = std::find(isToReach.begin(), isToReach.end(), true);
	if (first == isToReach.end()) return false;
	*first = false;
	for (std::vector<const MineFloorCell*> front = {&_cells[std::size_t(first - isToReach.begin())]}; !front.empty();) {
		const MineFloorCell& cell = *front.back();
		front.pop_back();
		for (const MineFloorCell* next : cell.NextCells) {
			const bool isStraight = next->Owner == this && (next->Row == cell.Row || next->Col == cell.Col);
			if (!isStraight || !isToReach[std::size_t(next->Index)]) continue;
			// Cleared as soon as it is queued, so a cell enters the front once at most.
			isToReach[std::size_t(next->Index)] = false;
			front.push_back(next);
		}
	}
	// Cells still marked are cut off. With the middle column of a 3 by 3 room covered, 6 are to be
	// reached, 3 are, and 3 remain.
	return std::count(isToReach.begin(), isToReach.end(), true) == 0;
}
