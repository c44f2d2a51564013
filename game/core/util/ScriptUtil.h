#pragma once

#include "engine/base/Math.h"

#include <vector>

class RectTransform;

// Helpers for random numbers and geometry.
namespace util::ScriptUtil {

// The numbers from 0 to size - 1 in random order.
std::vector<int> RandomIndexes(int size);

// Whether the target lies to the right of the base, seen from above, or above it, seen from its side.
bool IsRight(Vector3 baseVector, Vector3 targetVector);
bool IsTop(Vector3 baseVector, Vector3 targetVector);

// The size of a rectangle on the screen, in pixels.
Vector2 GetScreenSize(const RectTransform& rectTransform);

} // namespace util::ScriptUtil
