#pragma once

#include "engine/base/Math.h"

// The animator's numbers that blend one posture or gait into another.
namespace chara::posture {

inline float BlendSeconds = 0.1f; // from one whole number to the next; developers may tune it

inline float Blend(float value, float goal, float dt) { return MoveTowards(value, goal, dt / BlendSeconds); }

} // namespace chara::posture
