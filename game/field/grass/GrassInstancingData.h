#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

struct ContentValue;

namespace grass {

// The tufts that stand near each other: a range of the lists that hold them all.
struct GrassCell {
	::Bounds Bounds;
	int32_t StartIndex = 0;
	int32_t Length = 0;
	bool isEmpty = true;

	int32_t EndIndex() const { return StartIndex + Length; }
};

// Sorts places into cubes of one size, x fastest and z slowest, and keeps their order within a cube.
struct GrassGrid {
	GrassGrid(const std::vector<Vector3>& positions, float cellWidth);

	Vector3 Min, Max;
	std::vector<int32_t> order;   // the places by their old numbers, cell after cell
	std::vector<GrassCell> cells; // those that hold any
};

// Where the tufts of one meadow stand, in the world. Content sows them on a land (Land::Scatter), or names them:
//
//	Grass { land = 'Assets/village/Land.lua', { box = {…}, count = 900, area = 0 }, { at = {1, 0, 2} } }
//
// Saves hold a number for each tuft and no count, so neither their number nor their order may change.
class GrassInstancingData : public Object {
public:
	explicit GrassInstancingData(const ContentValue& content);

	std::vector<Vector3> Positions;
	std::vector<Vector3> GroundNormals;
	std::vector<uint32_t> AreaIds;    // 0 centre, 1 to 4 the seasons' areas, 5 evergreen
	std::vector<GrassCell> CellInfos; // each begins where the one before it ends
	Vector3 Min, Max;
};

} // namespace grass
