#pragma once

#include "masterdata/PartMap.h"

#include <vector>

struct GridAddress {
	int32_t x = 0;
	int32_t y = 0;

	friend bool operator==(const GridAddress&, const GridAddress&) = default;
};

// The part maps, also by their place on the field's grid.
class PartMap_accessor : public PartMap_getters {
public:
	using PartMap_getters::PartMap_getters;

	static constexpr int32_t GRID_MIN = 0;
	static constexpr int32_t GRID_MAX = 5;

	// The part map in a cell of one settings row's grid; Default when there is none.
	PARTMAP::Defs partmap_uid_from_grid_and_settings(GridAddress gridAddress, int32_t partmapSettings) const;

	// The scenes of the field's maps around a cell, and the cells that they lie in.
	struct Around {
		std::vector<int32_t> scenes;
		std::vector<GridAddress> cells;
	};
	Around aroundSceneIDs(int32_t ga_x, int32_t ga_y) const;

	// The neighbours that lie on the grid, column by column.
	static std::vector<GridAddress> CreateTargetGridAddress(int32_t gridAddress_X, int32_t gridAddress_Y);
};
