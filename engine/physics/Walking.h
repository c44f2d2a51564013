#pragma once

// What characters can climb: the limits for walking bodies and for the paths that navigation finds.
namespace Walking {

inline constexpr float StepHeight = 0.3f;  // metres
inline constexpr float SteepestSlope = 45; // degrees

}
