#pragma once

#include "engine/world/Component.h"

// Lays goods out in the honesty box.
// Stand-in: it has no screen yet.
class HonestyBoxController : public Component {
public:
	void Initialize() {}
	void Open() {}
};
