#pragma once

#include "engine/base/Math.h"

// Animator parameters that blend between postures or gaits.
namespace chara::posture {

inline float BlendSeconds = 0.1f; // time in which a parameter changes by 1; developers can tune it

inline float Blend(float value, float goal, float dt) { return MoveTowards(value, goal, dt / BlendSeconds); }

} // namespace chara::posture
