#pragma once

#include "engine/base/Math.h"

namespace grass {

// A rectangle on the ground in which grass is picked or cut. Its corners are world x and z.
struct CutRange {
	// `size` is half of its width and length, `angle` its yaw in degrees.
	CutRange(Vector3 center, Vector2 size, float angle);

	bool Contains(Vector2 point) const; // true also on its edges

	Vector2 VecAB() const { return PointB - PointA; }
	Vector2 VecBC() const { return PointC - PointB; }
	Vector2 VecCD() const { return PointD - PointC; }
	Vector2 VecDA() const { return PointA - PointD; }
	static float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }

	Vector3 CenterPos;
	Vector2 PointA, PointB, PointC, PointD;
};

} // namespace grass
