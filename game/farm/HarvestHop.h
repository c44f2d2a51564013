#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/masterdata/Id.h"

namespace farm {

// Lets what was harvested leap out of the soil and into the player's arms, with more sparkle the more stars it has.
// It is only for the eye: the item is in the bag already.
Task<> HarvestHop(Id<ITEMPARAM> item, Vector3 from);

} // namespace farm
