#pragma once

#include "engine/world/Component.h"

// Moves goods between the bag and the shipping box.
// Stand-in: it has no screen yet.
class DeliveryBoxController : public Component {
public:
	void Initialize() {}
	void Open() {}
};
