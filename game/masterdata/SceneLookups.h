#pragma once

#include "masterdata/Scene.h"

// The scenes, also by SCENE::Defs, whose values are row numbers.
class Scene_accessor : public Scene_getters {
public:
	using Scene_getters::Scene_getters;

	const Scene_accessor& GetDataList() const { return *this; }
	const SCENE& GetDataFromDefs(SCENE::Defs scene) const { return GetDataFromIndex(scene); }
};
