// The meshes that content makes of a land, all in the space of the world:
//
//	LandMesh { land = key, part = 'Ground', tile = {2, 3} }
//	LandMesh { land = key, part = 'Floor' }
//
// 'Ground' and 'Water' are visible, and split into tiles, which LandTiles(key, part) lists. The others are for
// colliders: 'Floor', 'Surface' (of all water), 'Walls', and 'Soil' and 'Stone' for the sound of steps.

#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/land/Land.h"
#include "engine/picture/shapes/Mesh.h"

#include <bit>
#include <map>

namespace {

using Spot = Land::Spot;

// A full tile has 24 cells and so 25 grid points a side; neighbours each hold their own copy of
// the border points. MakeLandMesh multiplies by this and LandTiles divides by it, so both must use
// the same number.
constexpr int tileCells = 24;

std::uint8_t Byte(float value) { return std::uint8_t(Clamp01(value) * 255 + 0.5f); }

// Encodes a distance for the ground's shader, which draws the edges of roads: 0.5 is on the edge, 1 two metres inside.
float Inside(float distance) { return 0.5f - distance / 4; }

bool IsWet(const Spot& spot) { return spot.water < 0.5f; }

Mesh::Vertex GroundVertex(const Land& land, int column, int row) {
	const Spot& spot = land.At(column, row);
	const Vector2 position = land.PositionOf(column, row);
	// Ambient occlusion: the foot of a cliff is lower than its surroundings, and so gets less light from the sky.
	constexpr int around = 3;
	// Positive in a hollow, negative on a hump. With all four neighbours higher by 1 it is 4,
	// which takes away 0.48 of the light; the clamp stops at half, and humps gain nothing.
	const float rise = land.At(column - around, row).height + land.At(column + around, row).height +
					   land.At(column, row - around).height + land.At(column, row + around).height - spot.height * 4;
	const float open = (1 - spot.shade) * (1 - Clamp(rise * 0.12f, 0.0f, 0.5f));
	return {{position.x, spot.height, position.y},
			land.NormalAt(position),
			{Inside(spot.soil), spot.water},
			{Byte(Inside(spot.path)), Byte(Inside(spot.cobbles)), Byte(Inside(spot.sand)), Byte(open)}};
}

Mesh::Vertex WaterVertex(const Land& land, int column, int row) {
	const Spot& spot = land.At(column, row);
	const Vector2 position = land.PositionOf(column, row);
	// The first byte grows with the depth: it is full from a depth of 1.8, and reaches 0 where the
	// ground stands 0.2 above the water.
	return {{position.x, spot.waterLevel, position.y},
			Vector3::Up,
			{spot.flowX, spot.flowZ},
			{Byte(0.1f + (spot.waterLevel - spot.height) / 2), Byte(spot.ink), 0, 255}};
}

// A square of grid cells, clipped to the land.
struct Block {
	int left, top, right, bottom;

	// The far sides are grid points that still belong to the block, so neighbouring blocks share
	// them. With 50 columns, a block of 24 cells from column 48 ends at 49 and is one cell wide;
	// from column 49 on, it has no cells at all.
	Block(const Land& land, int column, int row, int cells)
		: left(column), top(row), right(Min(column + cells, land.Columns() - 1)),
		  bottom(Min(row + cells, land.Rows() - 1)) {}

	template <class Test>
	bool Any(Test test) const {
		for (int row = top; row <= bottom; row++) {
			for (int column = left; column <= right; column++) {
				if (test(column, row)) return true;
			}
		}
		return false;
	}
};

// Adds the points row by row, so the one below a point is `width` further on. With 25 points a
// row, the first cell gives the triangles 0, 25, 26 and 0, 26, 1. Points of dry cells are added
// too, as leaving them out would break this counting.
void MakeTile(Mesh& mesh, const Land& land, const Block& tile, bool isWater) {
	const auto width = std::uint32_t(tile.right - tile.left + 1);
	for (int row = tile.top; row <= tile.bottom; row++) {
		for (int column = tile.left; column <= tile.right; column++) {
			const auto corner = std::uint32_t(mesh.vertices.size());
			mesh.vertices.push_back(isWater ? WaterVertex(land, column, row) : GroundVertex(land, column, row));
			// The last row and column only close the cells before them.
			if (row == tile.bottom || column == tile.right) continue;
			// One wet corner is enough, so the water runs on under the shore instead of stopping
			// short of it.
			if (isWater && !Block(land, column, row, 1).Any([&](int x, int z) { return IsWet(land.At(x, z)); }))
				continue;
			mesh.indices.insert(mesh.indices.end(),
								{corner, corner + width, corner + width + 1, corner, corner + width + 1, corner + 1});
		}
	}
}

// A surface over parts of the land, for colliders. Flat areas become large squares.
struct Sheet {
	bool (*covers)(const Spot&);
	float (*height)(const Spot&);
	int finest; // side of the smallest squares, in grid cells

	// Splits a square into quarters until each is flat enough or as small as `finest`. `cells` has
	// to be a power of two, or the halves would leave gaps.
	void Lay(Mesh& mesh, const Land& land, int column, int row, int cells) const {
		const Block block(land, column, row, cells);
		if (block.left >= block.right || block.top >= block.bottom) return;
		if (!block.Any([&](int x, int z) { return covers(land.At(x, z)); })) return;
		if (cells > finest && NeedsSplitting(land, block, cells)) {
			const int half = cells / 2;
			for (int part = 0; part < 4; part++) Lay(mesh, land, column + part % 2 * half, row + part / 2 * half, half);
			return;
		}
		// A square that could have been split but wasn't is covered everywhere, so this decides
		// only for the smallest ones. At one cell the division rounds down, and the left top
		// corner decides.
		if (!covers(land.At((block.left + block.right) / 2, (block.top + block.bottom) / 2))) return;
		auto corner = [&](int x, int z) {
			return Vector3{land.PositionOf(x, z).x, height(land.At(x, z)), land.PositionOf(x, z).y};
		};
		const Vector3 a = corner(block.left, block.top), b = corner(block.left, block.bottom),
					  c = corner(block.right, block.bottom), d = corner(block.right, block.top);
		mesh.solidCorners.insert(mesh.solidCorners.end(), {a, b, c, a, c, d});
	}

	bool NeedsSplitting(const Land& land, const Block& block, int cells) const {
		constexpr int largest = 16, coarse = 8;
		// Unwalkable ground may be coarse.
		const bool isWalked = block.Any([&](int x, int z) { return land.At(x, z).open < 0.5f; });
		// Squares over 16 cells are always split. Below that, walked ground must stay within 0.002
		// of its first corner's height, while unwalked squares of 8 cells or less may have any
		// slope, as long as they are covered throughout.
		if (cells > largest) return true;
		const float first = height(land.At(block.left, block.top));
		return block.Any([&](int x, int z) {
			const Spot& spot = land.At(x, z);
			return !covers(spot) || ((isWalked || cells > coarse) && std::abs(height(spot) - first) > 0.002f);
		});
	}
};

const std::map<std::string_view, Sheet>& Sheets() {
	constexpr auto justAbove = [](const Spot& spot) { return spot.height + 0.02f; };
	static const std::map<std::string_view, Sheet> sheets = {
		{"Floor", {[](const Spot&) { return true; }, [](const Spot& spot) { return spot.height; }, 1}},
		{"Surface", {IsWet, [](const Spot& spot) { return spot.waterLevel; }, 1}},
		{"Stone", {[](const Spot& spot) { return spot.cobbles < 0; }, justAbove, 2}},
		{"Soil",
		 {[](const Spot& spot) {
			  // Negative means inside. Leaving out cobbles keeps a spot from counting as both
			  // 'Soil' and 'Stone'.
			  return spot.cobbles >= 0 && spot.open < 0 && Min(Min(spot.path, spot.soil), spot.sand) < 0;
		  },
		  justAbove, 2}},
	};
	return sheets;
}

// If the edge of the walkable land crosses a cell, adds a wall there, which faces the walkable side.
void AddWall(Mesh& mesh, const Land& land, int column, int row) {
	constexpr int around[][2] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}, {0, 0}};
	constexpr float below = 1, above = 2;
	// A round trip about the cell leaves the walkable land as often as it enters it, and at most
	// twice. So two places are enough, and `left` counts both lists once the loop is done.
	Vector2 leaves[2], enters[2];
	int left = 0, entered = 0;
	float lowest = INFINITY, highest = -INFINITY;
	for (int side = 0; side < 4; side++) {
		const int x0 = column + around[side][0], z0 = row + around[side][1];
		const int x1 = column + around[side + 1][0], z1 = row + around[side + 1][1];
		const Spot &from = land.At(x0, z0), &to = land.At(x1, z1);
		lowest = Min(lowest, from.height - below);
		highest = Max(highest, Max(from.height, from.deck) + above);
		if ((from.open < 0) == (to.open < 0)) continue;
		// The signs differ here, so the divisor can't be zero. From -1 to 3 the edge lies at -1 /
		// -4, a quarter of the way.
		const Vector2 crossing =
			Lerp(land.PositionOf(x0, z0), land.PositionOf(x1, z1), from.open / (from.open - to.open));
		(from.open < 0 ? leaves[left++] : enters[entered++]) = crossing;
	}
	for (int i = 0; i < left; i++) {
		// Both crossings meet in one grid point when its `open` is exactly 0 and its neighbours
		// are walkable; that wall would have no width.
		if (leaves[i] == enters[i]) continue;
		// The order of the two ends sets the side that the wall faces; swapping them would turn it
		// round.
		const Vector3 a = {leaves[i].x, lowest, leaves[i].y}, b = {enters[i].x, lowest, enters[i].y};
		const Vector3 up = Vector3::Up * (highest - lowest);
		mesh.solidCorners.insert(mesh.solidCorners.end(), {a, b, b + up, a, b + up, a + up});
	}
}

void MakeLandMesh(Mesh& mesh, const ContentValue& value) {
	const ContentValue *key = value.Find("land"), *part = value.Find("part"), *tile = value.Find("tile");
	if (!key || !part) value.Fail("LandMesh needs its land and its part");
	const Land& land = Land::Of(key->Text());
	if (const auto sheet = Sheets().find(part->Text()); sheet != Sheets().end()) {
		// Rounded up to a power of two for Lay: a land of 100 by 60 points starts with a square of
		// 128 cells, and Block clips what lies outside.
		sheet->second.Lay(mesh, land, 0, 0, int(std::bit_ceil(unsigned(Max(land.Columns(), land.Rows())))));
	} else if (part->text == "Walls") {
		for (int row = 0; row + 1 < land.Rows(); row++) {
			for (int column = 0; column + 1 < land.Columns(); column++) AddWall(mesh, land, column, row);
		}
	} else if (tile && (part->text == "Ground" || part->text == "Water")) {
		// Tile {2, 3} starts at column 48 and row 72. One beyond the far sides of the land gets no
		// triangles.
		const Vector4 number = content::ReadNumbers(*tile, 2, 2);
		MakeTile(mesh, land, {land, int(number.x) * tileCells, int(number.y) * tileCells, tileCells},
				 part->text == "Water");
	} else {
		value.Fail("no such part of a land, or no tile of it: '" + part->text + "'");
	}
	mesh.Update();
}
const MeshMaker landMesh("LandMesh", MakeLandMesh);

ContentValue LandTiles(const std::vector<ContentValue>& arguments) {
	const Land& land = Land::Of(arguments.at(0).Text());
	const bool isWater = arguments.at(1).Text() == "Water";
	std::vector<ContentValue> tiles;
	// Starts a tile only where at least one cell follows: 49 rows give tiles at 0 and 24, but none
	// at 48.
	for (int row = 0; row + 1 < land.Rows(); row += tileCells) {
		for (int column = 0; column + 1 < land.Columns(); column += tileCells) {
			const Block tile(land, column, row, tileCells);
			// Tests the same points as MakeTile, so each water tile in the list has at least one
			// square to show.
			if (isWater && !tile.Any([&](int x, int z) { return IsWet(land.At(x, z)); })) continue;
			tiles.push_back(
				ContentValue::Of({ContentValue::Of(column / tileCells), ContentValue::Of(row / tileCells)}));
		}
	}
	return ContentValue::Of(std::move(tiles));
}
const ContentFunction landTiles("LandTiles", LandTiles);

}
