#pragma once

#include "engine/world/Component.h"

namespace fishing {

// A spot at which the player fishes.
// Stand-in: no line is cast.
class FishingController : public Component {
public:
	void SetUp() {}
};

}
