#pragma once

#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/Id.h"

class SceneObject;

// The parent of widgets that follow things of the world. Whoever makes one places and destroys it.
class UIWorldSpaceInfoContainer : public Component {
public:
	Ref<SceneObject> SetUp(Id<UIASSETPATH> asset);
	template <class T>
	Ref<T> SetUp(Id<UIASSETPATH> asset) {
		return SetUp(asset)->Get<T>();
	}

	void SetActive(bool active) { Host().SetActive(active); }
};
