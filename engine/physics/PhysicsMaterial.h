#pragma once

#include "engine/assets/DataAsset.h"

// How a collider's surface behaves. Where two touch, their frictions are multiplied, and so is their bounce.
class PhysicsMaterial : public DataAsset {
public:
	float friction = 0.6f;
	float bounce = 0;

	static void Publish(Publisher&);
};
