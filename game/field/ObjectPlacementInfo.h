#pragma once

#include "engine/base/Object.h"
#include "masterdata/PlacementParam.h"

class Publisher;
class SceneObject;

// Something that is there only while the conditions of its row hold. Row 0 always holds.
struct ObjectPlacementInfo {
	PLACEMENTPARAM::Defs _id = PLACEMENTPARAM::None;
	Ref<SceneObject> _obj;
	bool _isInstantiate = false; // made from the row's template and destroyed again, not shown and hidden

	static void Publish(Publisher& fields);
};
