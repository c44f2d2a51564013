#pragma once

#include "engine/world/Component.h"

// The dresser, at which the player's looks are changed.
// Stand-in: it has no screen yet.
class DresserSelectUI : public Component {
public:
	void Initialize() {}
	void Open() {}
	bool IsClosed() const { return true; }
};
