#pragma once

#include "engine/world/Component.h"

namespace craft {

// The machine that makes fodder.
// Stand-in: it has no screen yet.
class FeedingMachineController : public Component {
public:
	enum class Mode { Select, Craft = 2, Entrust };

	void Initialize() {}
	void Open(Mode mode) {}
	bool IsClosed() const { return true; }
};

}
