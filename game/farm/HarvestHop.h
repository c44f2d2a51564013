#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/masterdata/Id.h"

namespace farm {

// Animates a harvested item from the soil into the player's arms, with more sparkle for more stars.
// The item itself is in the bag already.
Task<> HarvestHop(Id<ITEMPARAM> item, Vector3 from);

} // namespace farm
