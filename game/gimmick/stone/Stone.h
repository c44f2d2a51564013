#pragma once

#include "engine/world/Component.h"
#include "game/event/EventUndone.h"

// A stone that can be broken.
// Stand-in: none can.
class Stone : public Component {
public:
	bool IsEnableCrush(evet::EventUndone& undone) const { return false; }
	bool IsEnableCrushIgnoreHP() const { return false; }
};
