#pragma once

#include "engine/assets/DataAsset.h"

// The depth of field of a camera whose own setting is 0.
class VolumeDefaultData : public DataAsset {
public:
	float DefaultFocusDistance = 10; // metres
	float DefaultFocalLength = 50;   // millimetres

	static void Publish(Publisher& fields);
};
