#pragma once

#include "engine/world/Component.h"

namespace farm {

// A place in the trough.
// Stand-in: it holds nothing.
class FoodSlot : public Component {
public:
	int32_t FoodCount() const { return 0; }
};

}
