#pragma once

#include <cstdint>

namespace farm {

// The kinds of work on a field. Scripts pass them as numbers.
enum class CropAction : int32_t {
	None,
	Plow,
	Plant,
	Watering,
	Fertilize,
	Harvest,
	Weeding,
	CrushStone,
	CutTree,
	SetFarmItem,
	UnSetFarmItem,
	SelectSeed,
	SelectFertilizer,
	KillCrop,
	Compost,
};

// Directions relative to a field, clockwise.
enum class Direction : int32_t { Forward, ForwardRight, Right, BackRight, Back, BackLeft, Left, ForwardLeft };

// A tile of a field. Rows count from the field's forward edge to its back, columns from its right edge to its left.
struct TilePos {
	int32_t row = -1;
	int32_t col = -1;

	friend bool operator==(TilePos, TilePos) = default;
	friend TilePos operator+(TilePos a, TilePos b) { return {a.row + b.row, a.col + b.col}; }
};

} // namespace farm
