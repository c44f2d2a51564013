#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

struct ContentValue;

namespace grass {

// A group of neighbouring tufts: a range of the lists of all tufts.
struct GrassCell {
	::Bounds Bounds;
	int32_t StartIndex = 0;
	int32_t Length = 0;
	bool isEmpty = true;

	int32_t EndIndex() const { return StartIndex + Length; }
};

// Sorts positions into cubes of one size, by z, y and x. Their order within a cube is kept.
struct GrassGrid {
	GrassGrid(const std::vector<Vector3>& positions, float cellWidth);

	Vector3 Min, Max;
	std::vector<int32_t> order;   // the old indices of the positions, cell by cell
	std::vector<GrassCell> cells; // the cubes that aren't empty
};

// The world positions of a meadow's tufts. Content scatters them on a land (Land::Scatter), or lists them:
//
//	Grass { land = 'Assets/village/Land.lua', { box = {…}, count = 900, area = 0 }, { at = {1, 0, 2} } }
//
// Saved games have a value for each tuft but no count, so neither the number nor the order of tufts may change.
class GrassInstancingData : public Object {
public:
	explicit GrassInstancingData(const ContentValue& content);

	std::vector<Vector3> Positions;
	std::vector<Vector3> GroundNormals;
	std::vector<uint32_t> AreaIds;    // 0 centre, 1 to 4 the seasons' areas, 5 evergreen
	std::vector<GrassCell> CellInfos; // consecutive ranges
	Vector3 Min, Max;
};

} // namespace grass
