#pragma once

#include "engine/world/Component.h"

#include <vector>

namespace farm {
class FoodSlot;
}

namespace feeding {

// Shows the feed machine at work.
// Stand-in: it shows nothing.
class FeedingAnimController : public Component {
public:
	void Shoot(std::vector<Ref<farm::FoodSlot>> slots) {}
};

}
