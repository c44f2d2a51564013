#pragma once

#include "engine/world/Component.h"

namespace craft {

// The fertiliser machine.
// Stand-in: it has no screen yet.
class FertilizerController : public Component {
public:
	void Initialize(bool isFertilizer) {}
	void Open() {}
};

}
