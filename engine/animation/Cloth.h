#pragma once

#include "engine/world/Component.h"

// Marks bones that hang loosely, such as those of a skirt. The figures' clips move these bones, so nothing is
// simulated, and what the game sets here has no effect.
class Cloth : public Component {
public:
	// How much of the loose movement shows, from 0 to 1.
	void SetBlendWeight(float) {}
	// Whether the cloth starts from rest after its figure has jumped to another place.
	void SetResetAfterTeleport(bool) {}
	// Whether the cloth stops moving while it is far from the reference object.
	void SetRestAtDistance(bool) {}
	void SetDistanceReference(Ref<SceneObject>) {}
};
