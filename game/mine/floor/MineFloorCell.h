#pragma once

#include "engine/base/Math.h"
#include "game/items/ItemIds.h"

#include <vector>

class MineElementController;
class MineElmConnecter;
class Publisher;

// A step or a size on a grid of cells.
struct CellOffset {
	int32_t x = 0, y = 0;

	friend bool operator==(CellOffset, CellOffset) = default;
	static void Publish(Publisher& fields);
};

// A square of the mine's floor: what the player digs, finds things in and falls through. It belongs to a room or an
// aisle. All of those come and go together, so cells point at each other plainly.
struct MineFloorCell {
	enum class CellState : int32_t { Idle, ThingsOn, Hit, PreHole, DownStair, UpStair, Hole, DisAble };
	// What the cell hides or shows. A Hole is a trap that lies ready; with HoleAppear, digging makes one.
	enum class CellEventType : int32_t { None, Item, StairAppear, HoleAppear, DownStair, UpStair, Disable, Hole };
	// Bits: in the first or last column, in the first or last row.
	enum EdgeState : int32_t { None = 0, Vertical = 1, Horizontal = 2 };

	explicit MineFloorCell(Vector2 cellSize);

	bool IsEdge() const { return CellEdgeState != None; }
	bool IsConnecterCell() const { return IElmConnecter != nullptr; }
	bool IsConnected() const;
	bool HasTrap() const { return EventType == CellEventType::Hole || EventType == CellEventType::HoleAppear; }
	// Whether a touch on it can start anything: it has been neither dug nor covered.
	bool TakesTouches() const;
	// Whether the player can stand there to swing the hammer.
	bool IsWalkable() const;

	// A pit breaks what stands on the cell.
	void ApplyCellState(CellState state);
	void TryCrashOnThings() const;
	void Disable();
	// Takes those of the cells for neighbours that touch it, by a side or a corner.
	void SetNextCells(const std::vector<MineFloorCell*>& cells);
	// Its neighbours along the border of its element; a corner has one on each side.
	std::vector<MineFloorCell*> GetLRCell() const;

	MineElementController* Owner = nullptr;
	MineElmConnecter* IElmConnecter = nullptr; // the opening that the cell belongs to
	std::vector<MineFloorCell*> NextCells;     // the cells of its own element come first
	int32_t Index = -1, ElmIndex = -1;
	int32_t Row = 0, Col = 0;
	EdgeState CellEdgeState = None;
	Vector3 CenterPos; // world position

	CellState State = CellState::Idle;
	CellEventType EventType = CellEventType::None;
	int32_t OnThingsIndex = -1; // index in the rocks of its element; -1: none
	keys::ItemParam::Defs ItemId{};
	int32_t GetNum = 0;

private:
	float _nextCellMagRange; // a squared distance between a diagonal step and two straight ones
};

// Identifies a cell of the floor.
struct MineCellIndex {
	int32_t element = -1, cell = -1;

	MineCellIndex() = default;
	MineCellIndex(int32_t element, int32_t cell) : element(element), cell(cell) {}
	explicit MineCellIndex(const MineFloorCell& of) : element(of.ElmIndex), cell(of.Index) {}

	explicit operator bool() const { return element >= 0 && cell >= 0; }
	friend bool operator==(MineCellIndex, MineCellIndex) = default;
};
