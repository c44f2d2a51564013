/*
 * Works out a part map's neighbours and the cells beyond the field's edge. A single map leaves the
 * constructor early with all lists empty.
 */
#include "game/field/PartMapContext.h"

#include "game/masterdata/TableAccessor.h"

PartMapContext::PartMapContext(const PARTMAP& row) : SceneID(row.sceneID), _partMapData(&row) {
	if (row.isSingle) return;
	auto around = TableAccessor::PartMap()->aroundSceneIDs(row.gridAddressX, row.gridAddressY);
	for (auto scene : around.scenes) AroundSceneIds.push_back(SCENE::Defs(scene));
	AroundSceneAddress = std::move(around.cells);
	FieldSetting();
}

void PartMapContext::RoomSetting() {
	AroundSceneIds.clear();
	AroundSceneAddress.clear();
	SeaAddress.clear();
}

// A map at the lowest x and y gets six entries, three for each side, and the diagonal cell is in
// both threes. An inner map gets none. Needs _partMapData.
void PartMapContext::FieldSetting() {
	const auto outward = [](int32_t cell) {
		return cell == PartMap_accessor::GRID_MIN ? -1 : cell == PartMap_accessor::GRID_MAX ? 1 : 0;
	};
	const int32_t x = _partMapData->gridAddressX, y = _partMapData->gridAddressY;
	SeaAddress.clear();
	if (outward(x) != 0) {
		for (int along : {0, 1, -1}) SeaAddress.push_back({float(x + outward(x)), float(y + along)});
	}
	if (outward(y) != 0) {
		for (int along : {1, 0, -1}) SeaAddress.push_back({float(x + along), float(y + outward(y))});
	}
}
