#pragma once

#include "engine/base/Math.h"

#include <vector>

class RectTransform;

// Small questions of chance and geometry.
namespace util::ScriptUtil {

// 0 to size - 1 in a random order.
std::vector<int> RandomIndexes(int size);

// Whether the target lies to the right of the base, seen from above, or above it, seen from its side.
bool IsRight(Vector3 baseVector, Vector3 targetVector);
bool IsTop(Vector3 baseVector, Vector3 targetVector);

// How large a rectangle of a canvas is on the screen, in pixels.
Vector2 GetScreenSize(const RectTransform& rectTransform);

} // namespace util::ScriptUtil
