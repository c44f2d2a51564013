#pragma once

#include "engine/world/Component.h"

namespace cooking {

// The kitchen.
// Stand-in: it has no screen yet.
class CookingController : public Component {
public:
	void Initialize() {}
	void Open() {}
};

}
