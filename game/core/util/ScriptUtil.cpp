/*
 * Draws shuffled indexes, compares directions by the sign of one component of their cross product,
 * and measures rectangles by their corners.
 */
#include "game/core/util/ScriptUtil.h"

#include "engine/base/Random.h"
#include "engine/canvas/RectTransform.h"

#include <numeric>

namespace util::ScriptUtil {

std::vector<int> RandomIndexes(int size) {
	// A negative size counts as 0 and gives an empty list.
	std::vector<int> left(std::size_t(Max(size, 0)));
	std::iota(left.begin(), left.end(), 0);
	std::vector<int> drawn;
	drawn.reserve(left.size());
	while (!left.empty()) {
		// Each draw removes its number from `left`, so none comes twice.
		auto one = left.begin() + Random::Range(0, int(left.size()));
		drawn.push_back(*one);
		left.erase(one);
	}
	return drawn;
}

// Vectors without a direction count as right and above.
bool IsRight(Vector3 b, Vector3 t) { return !(b.z * t.x - b.x * t.z < 0); }
bool IsTop(Vector3 b, Vector3 t) { return !(b.y * t.z - b.z * t.y < 0); }

// Measures along the x and y axes, so a rotated rectangle comes out smaller.
Vector2 GetScreenSize(const RectTransform& rect) {
	auto [lowerLeft, upperLeft, upperRight, lowerRight] = rect.WorldCorners();
	return {upperRight.x - upperLeft.x, upperLeft.y - lowerLeft.y};
}

} // namespace util::ScriptUtil
