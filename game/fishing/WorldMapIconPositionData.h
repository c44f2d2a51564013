#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Math.h"
#include "masterdata/FishingSpot.h"

#include <vector>

class Publisher;

// Where the map draws a fishing spot, and where the player stands to fish there.
struct FishingSpotPosInfo {
	FISHINGSPOT::Defs Id{};
	Vector3 Pos, StandPos;

	static void Publish(Publisher& fields);
};

// The places of the fishing spots, for the map, which shows them also while their scene isn't loaded.
class WorldMapIconPositionData : public DataAsset {
public:
	static Ref<WorldMapIconPositionData> Load();
	const std::vector<FishingSpotPosInfo>& FishingSpots() const { return _fishingSpots; }

	static void Publish(Publisher& fields);

private:
	std::vector<FishingSpotPosInfo> _fishingSpots;
};
