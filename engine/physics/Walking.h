#pragma once

// What walkers can climb. Bodies that walk and the ways that navigation plans for them both go by it.
namespace Walking {

inline constexpr float StepHeight = 0.3f;  // metres
inline constexpr float SteepestSlope = 45; // degrees

}
