#pragma once

#include "engine/world/Component.h"

// The pasture on which the animals graze.
// Stand-in: none do.
class GrazingController : public Component {};
