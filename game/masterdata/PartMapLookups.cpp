/*
 * Finds part maps by their grid coordinates. One lookup wants an exact match of cell and settings
 * and returns the first such row; the other lists the cells around a position, then keeps the
 * field maps that lie in them. Its two result vectors grow together, so scenes[i] lies in
 * cells[i].
 */
#include "game/masterdata/PartMapLookups.h"

#include <algorithm>

PARTMAP::Defs PartMap_accessor::partmap_uid_from_grid_and_settings(GridAddress gridAddress,
																   int32_t partmapSettings) const {
	for (const PARTMAP& map : *this) {
		if (map.gridAddressX == gridAddress.x && map.gridAddressY == gridAddress.y &&
			map.PartMapSettings == partmapSettings) {
			return PARTMAP::Defs(map.uid);
		}
	}
	return PARTMAP::Default;
}

PartMap_accessor::Around PartMap_accessor::aroundSceneIDs(int32_t ga_x, int32_t ga_y) const {
	const std::vector<GridAddress> candidates = CreateTargetGridAddress(ga_x, ga_y);
	Around around;
	for (const PARTMAP& map : *this) {
		const GridAddress cell = {map.gridAddressX, map.gridAddressY};
		if (std::find(candidates.begin(), candidates.end(), cell) != candidates.end()) {
			constexpr int32_t field = 1;
			if (map.uid == 0 || map.partMapType != field) {
				continue;
			}
			around.scenes.push_back(map.sceneID);
			around.cells.push_back(cell);
		}
		if (around.scenes.size() >= candidates.size()) {
			break;
		}
	}
	return around;
}

std::vector<GridAddress> PartMap_accessor::CreateTargetGridAddress(int32_t gridAddress_X, int32_t gridAddress_Y) {
	const auto isOnGrid = [](int64_t place) { return place >= GRID_MIN && place <= GRID_MAX; };
	std::vector<GridAddress> neighbours;
	for (int32_t dx = -1; dx <= 1; dx++) {
		for (int32_t dy = -1; dy <= 1; dy++) {
			// Widened to 64 bits before adding, so a position at the int32_t limit can't overflow.
			const int64_t x = int64_t(gridAddress_X) + dx;
			const int64_t y = int64_t(gridAddress_Y) + dy;
			// The cell itself is left out. For (0, 0) the result is (0, 1), (1, 0), (1, 1).
			if ((dx != 0 || dy != 0) && isOnGrid(x) && isOnGrid(y)) {
				neighbours.push_back({int32_t(x), int32_t(y)});
			}
		}
	}
	return neighbours;
}
