#pragma once

#include <cstdint>

// How near the map is looked at. An icon keeps the levels at which it shows as bits.
enum class MapScaleLevel : int32_t { Notshow = 0, World = 1, Region = 2, Detail = 4 };
