#pragma once

#include "engine/world/Component.h"

// Marks bones that hang loosely, such as those of a skirt, and keeps the switches that the game sets for them.
// The figures' clips move these bones, so nothing is simulated.
class Cloth : public Component {
public:
	// How much of the loose movement shows, from 0 to 1.
	float BlendWeight() const { return _blendWeight; }
	void SetBlendWeight(float weight) { _blendWeight = weight; }

	// Whether the cloth starts from rest after its figure has jumped to another place.
	bool ResetsAfterTeleport() const { return _resetsAfterTeleport; }
	void SetResetAfterTeleport(bool resets) { _resetsAfterTeleport = resets; }

	// Whether the cloth stops moving while it is far from the reference object.
	bool RestsAtDistance() const { return _restsAtDistance; }
	void SetRestAtDistance(bool rests) { _restsAtDistance = rests; }
	Ref<SceneObject> DistanceReference() const { return _distanceReference; }
	void SetDistanceReference(Ref<SceneObject> reference) { _distanceReference = reference; }

private:
	Ref<SceneObject> _distanceReference;
	float _blendWeight = 1;
	bool _resetsAfterTeleport = false;
	bool _restsAtDistance = false;
};
