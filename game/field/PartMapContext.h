#pragma once

#include "engine/base/Math.h"
#include "game/masterdata/PartMapLookups.h"
#include "masterdata/Scene.h"

#include <vector>

// What a loaded part map knows of itself and its neighbours on the field's grid.
struct PartMapContext {
	PartMapContext() = default;
	explicit PartMapContext(const PARTMAP& row);

	// A map that stands alone has no neighbours.
	void RoomSetting();
	// Finds the cells beyond the field's edge.
	void FieldSetting();

	SCENE::Defs SceneID = {};
	const PARTMAP* _partMapData = nullptr;
	std::vector<SCENE::Defs> AroundSceneIds;
	std::vector<GridAddress> AroundSceneAddress; // in the same order
	std::vector<Vector2> SeaAddress;
};
