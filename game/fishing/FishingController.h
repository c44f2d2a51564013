#pragma once

#include "engine/world/Component.h"
#include "game/field/PartMapContext.h"

namespace fishing {

// A spot at which the player fishes.
// Stand-in: no line is cast.
class FishingController : public Component {
public:
	void SetUp() {}
	void OnlyMine_SetFishingSpot(int32_t spotId) {}
	Task<> Initialize(PartMapContext context) { co_return; }
	void ExternalUpdate(float dt) {}
};

}
