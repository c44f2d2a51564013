#pragma once

#include "engine/world/Component.h"
#include "game/event/EventUndone.h"

// A tree that can be felled or picked.
// Stand-in: none can.
class Tree : public Component {
public:
	bool IsEnableCut(evet::EventUndone& undone) const { return false; }
	bool IsEnableHarvest() const { return false; }
	bool IsStump() const { return false; }
};
