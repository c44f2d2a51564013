/*
 * Names the keys under which the map's fishing spots are read, and fetches their asset from its
 * fixed path.
 */
#include "game/fishing/WorldMapIconPositionData.h"

#include "engine/assets/Assets.h"
#include "engine/world/Publish.h"
#include "masterdata/FishingSpotKeys.h"

DATA_ASSET(WorldMapIconPositionData)

void FishingSpotPosInfo::Publish(Publisher& fields) {
	fields.Required("spot", &FishingSpotPosInfo::Id);
	fields.Required("position", &FishingSpotPosInfo::Pos);
	fields.Required("stand", &FishingSpotPosInfo::StandPos);
}

void WorldMapIconPositionData::Publish(Publisher& fields) {
	fields.Required("fishingSpots", &WorldMapIconPositionData::_fishingSpots);
}

// Gives the asset directly rather than a task, so callers can read the spots straight away.
Ref<WorldMapIconPositionData> WorldMapIconPositionData::Load() {
	return Assets::LoadNow<WorldMapIconPositionData>("Assets/ScriptableData/WorldMapIconPositionData.asset");
}
