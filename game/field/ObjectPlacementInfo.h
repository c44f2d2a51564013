#pragma once

#include "engine/base/Object.h"
#include "masterdata/PlacementParam.h"

class Publisher;
class SceneObject;

// An object that exists only while the conditions of its row hold. Those of row 0 always do.
struct ObjectPlacementInfo {
	PLACEMENTPARAM::Defs _id = PLACEMENTPARAM::None;
	Ref<SceneObject> _obj;
	bool _isInstantiate = false; // created from the row's template and destroyed, instead of shown and hidden

	static void Publish(Publisher& fields);
};
