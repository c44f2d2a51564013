/*
 * Turns a centre, half size and yaw into four corners on the ground, and tests points against the
 * edges between them.
 */
#include "game/field/grass/CutRange.h"

namespace grass {

CutRange::CutRange(Vector3 center, Vector2 size, float angle) : CenterPos(center) {
	const Quaternion turn = Quaternion::AngleAxis(angle, Vector3::Up);
	const Vector3 u = turn * Vector3{size.x, 0, size.y}, v = turn * Vector3{size.x, 0, -size.y};
	PointA = {center.x + u.x, center.z + u.z};
	PointB = {center.x - v.x, center.z - v.z};
	PointC = {center.x - u.x, center.z - u.z};
	PointD = {center.x + v.x, center.z + v.z};
}

// Inside, no edge gives a negative cross product. Unturned at the origin with size {1, 1}, A is
// {1, 1} and B {-1, 1}, and the origin gives 2 for AB.
bool CutRange::Contains(Vector2 point) const {
	return Cross(VecAB(), point - PointA) >= 0 && Cross(VecBC(), point - PointB) >= 0 &&
		   Cross(VecCD(), point - PointC) >= 0 && Cross(VecDA(), point - PointD) >= 0;
}

} // namespace grass
