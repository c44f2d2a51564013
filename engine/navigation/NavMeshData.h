#pragma once

#include "engine/assets/DataAsset.h"

// What characters can walk on in a place, worked out from its ground.
class NavMeshData : public DataAsset {
public:
	static void Publish(Publisher&);
};
