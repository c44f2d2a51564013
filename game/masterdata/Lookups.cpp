/*
 * Searches the rows of three tables: part maps by grid cell, category groups by member, map icons
 * by character. The single-result lookups scan in table order and stop at the first match, giving
 * Default or None on a miss. aroundSceneIDs instead gathers several rows, using
 * CreateTargetGridAddress to choose the cells it accepts.
 */
#include <algorithm>

#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/MapIconNpc.h"
#include "masterdata/PartMap.h"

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
			// Row 0 and maps of another type are passed over even when their cell matches.
			if (map.uid == 0 || map.partMapType != field) {
				continue;
			}
			around.scenes.push_back(map.sceneID);
			around.cells.push_back(cell);
		}
		// The scan ends once there are as many scenes as candidate cells: 3 for a corner, 8 in the
		// middle.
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
			const int64_t x = int64_t(gridAddress_X) + dx;
			const int64_t y = int64_t(gridAddress_Y) + dy;
			if ((dx != 0 || dy != 0) && isOnGrid(x) && isOnGrid(y)) {
				neighbours.push_back({int32_t(x), int32_t(y)});
			}
		}
	}
	return neighbours;
}

ITEMCATEGORYGROUP::Defs ItemCategoryGroup_accessor::GetCategoryGroupByCategory(int32_t category) const {
	for (uint32_t i = 0; i < GetSize(); i++) {
		const auto& members = GetDataFromIndex(i).members;
		if (std::find(members.begin(), members.end(), category) != members.end()) {
			// The row index itself is the result, so Defs must number the groups in table order.
			return ITEMCATEGORYGROUP::Defs(i);
		}
	}
	return ITEMCATEGORYGROUP::None;
}

uint32_t MapIconNpc_accessor::uid_from_charcter_id(uint32_t id) const {
	if (id != 0) {
		for (const MAPICONNPC& icon : *this) {
			// Compared as 64-bit values, so a signed -1 doesn't equal the unsigned 4294967295.
			if (int64_t(icon.NpcId) == int64_t(id)) {
				return icon.uid;
			}
		}
	}
	return MAPICONNPC::None;
}
