#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "game/event/EventUndone.h"
#include "game/farm/CropAction.h"

namespace farm {

// A field of furrows that the player works on.
// Stand-in: it has no furrows.
class CropFieldController : public Component {
public:
	bool IsEnableAction(CropAction action, evet::EventUndone& undone) const { return false; }

	bool CheckPosIsInArea(Vector3 pos, bool ignoreOutline) const { return false; }
	Vector3 FixDirection(Vector3 dir) const { return dir; }
	// The furrow at the selected row and column, which the player looks at.
	Ref<SceneObject> SelectedFurrowObject() const { return nullptr; }
};

}
