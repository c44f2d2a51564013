#pragma once

#include "engine/base/Math.h"
#include "game/masterdata/PartMapLookups.h"
#include "masterdata/Scene.h"

#include <vector>

// The position of a loaded part map on the field's grid, and its neighbours.
struct PartMapContext {
	PartMapContext() = default;
	explicit PartMapContext(const PARTMAP& row);

	// For a room, which has no neighbours.
	void RoomSetting();
	// For the field: marks the neighbours that are beyond its edge.
	void FieldSetting();

	SCENE::Defs SceneID = {};
	const PARTMAP* _partMapData = nullptr;
	std::vector<SCENE::Defs> AroundSceneIds;
	std::vector<GridAddress> AroundSceneAddress; // in the same order
	std::vector<Vector2> SeaAddress;
};
