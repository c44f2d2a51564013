#pragma once

#include "engine/world/Component.h"

// Chooses what goes into the compost bin.
// Stand-in: it has no screen yet.
class CompostMenuController : public Component {
public:
	void Initialize() {} // It opens, too.
	bool isClose() const { return true; }
	void RequestDestroy() {}
};
