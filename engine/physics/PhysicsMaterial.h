#pragma once

#include "engine/assets/DataAsset.h"

// How a collider's surface behaves. Where two touch, their frictions are multiplied, and so is their bounce.
class PhysicsMaterial : public DataAsset {
public:
	static constexpr float DefaultFriction = 0.6f;

	float friction = DefaultFriction;
	float bounce = 0;

	static void Publish(Publisher&);
};
