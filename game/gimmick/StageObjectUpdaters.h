#pragma once

#include "game/masterdata/Id.h"

struct TREEGROUPPARAM;
namespace keys::TreeParam {
enum Defs : int32_t;
}
namespace keys::TreeSeasonParam {
enum Defs : int32_t;
}

// Ages the saved trees by one night: stumps and saplings grow, fruit ripens, notches heal.
class TreeInfoUpdater {
public:
	void OnDayFinished();

	// The last of a group's patterns that the story has opened.
	static keys::TreeSeasonParam::Defs CalculateSeasonPattern(Id<TREEGROUPPARAM> treeGroupId);
	// The kind of tree that a pattern has in this season.
	static keys::TreeParam::Defs TreeOfSeason(keys::TreeSeasonParam::Defs pattern);
};

// Ages the saved rocks by one night: cracked ones are whole again, and broken ones come back in time.
class StoneInfoUpdater {
public:
	void OnDayFinished();
};
