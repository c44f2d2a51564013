/*
 * Answers geometric questions about pairs of placed shapes: where a ray or a moving shape meets a
 * target, whether two shapes touch, and how to push one out of another sideways. Rays are solved
 * by formula in the target's own space. The rest builds on Between, which measures the gap between
 * two convex shapes; meshes are taken apart into triangles, each treated as a convex shape without
 * margin. Directions have to be of unit length, because distances along them are taken as metres.
 */
#include "engine/physics/Contact.h"

#include <BulletCollision/CollisionShapes/btTriangleShape.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>

namespace {

using contact::Meeting;
using contact::Placed;
using contact::VisitTriangles;

// Metres; shapes that overlap by less count as touching.
constexpr float Skin = 0.001f;

struct Gap {
	float width;     // metres; negative: they overlap
	btVector3 point; // on the target's surface
	// Unit length, from the target towards the other shape; zero when the width is Deep.
	btVector3 normal;
};

// Stands for cores that overlap, where neither depth nor normal is known. It is compared exactly,
// and is low enough to count as an overlap in any ordinary comparison of widths.
constexpr float Deep = -1e9f;

// The gap between two shapes. It is measured between their cores, which are smaller by the collision margins, so
// that overlaps up to the margins are exact. A sphere's core is a point, a capsule's a line.
Gap Between(const btConvexShape& target, const btTransform& targetPose, const btConvexShape& other,
			const btTransform& otherPose) {
	btGjkEpaSolver2::sResults result;
	btVector3 guess = otherPose.getOrigin() - targetPose.getOrigin();
	// The solver needs a direction to start from, and shapes with the same origin give none.
	if (guess.fuzzyZero()) guess = btVector3(0, 1, 0);
	if (!btGjkEpaSolver2::Distance(&target, targetPose, &other, otherPose, guess, result)) {
		return {Deep, otherPose.getOrigin(), btVector3(0, 0, 0)};
	}
	btVector3 across = result.witnesses[1] - result.witnesses[0];
	float distance = across.length();
	// Too short to be normalised with any precision, so it is treated like an overlap.
	if (distance < 1e-6f) return {Deep, result.witnesses[0], btVector3(0, 0, 0)};
	btVector3 normal = across / distance;
	float margin = target.getMarginNonVirtual();
	// Cores 0.06 apart with margins of 0.04 and 0.01 leave a gap of 0.01; cores 0.03 apart overlap
	// by 0.02. The point moves from the target's core out to its surface.
	return {distance - margin - other.getMarginNonVirtual(), result.witnesses[0] + normal * margin, normal};
}

std::optional<Meeting> SweepConvex(const btConvexShape& target, const btTransform& targetPose,
								   const btConvexShape& moving, btTransform pose, const btVector3& direction,
								   float length, bool fromInside) {
	const btVector3 start = pose.getOrigin();
	Gap gap = Between(target, targetPose, moving, pose);
	if (gap.width < -Skin || (fromInside && gap.width <= 0)) {
		// A target that the shape is already in is ignored unless asked for, so that the shape can
		// move out of it. Otherwise it is met at distance 0, with the reversed direction as normal
		// if the gap has none.
		if (!fromInside) return {};
		return Meeting{0, gap.width == Deep ? start : gap.point, gap.width == Deep ? -direction : gap.normal};
	}
	// Conservative advancement: each step is so short that it can't skip a contact.
	float way = 0;
	for (int step = 0; step < 32; step++) {
		// The share of the motion that closes the gap. If there is none, the shape moves along or
		// away from a plane that separates the two, and as both are convex it can't meet the
		// target.
		float approach = -direction.dot(gap.normal);
		if (approach < 1e-4f) return {};
		if (gap.width < 1e-4f) return Meeting{way, gap.point, gap.normal};
		// A gap of 0.5 at an approach of 0.5 allows a step of 1: no contact can come earlier,
		// because the separating plane isn't reached before.
		way += gap.width / approach;
		if (way > length) return {};
		pose.setOrigin(start + direction * way);
		Gap next = Between(target, targetPose, moving, pose);
		// The step ended with overlapping cores, which have no normal, so the last good one is
		// used.
		if (next.width == Deep) return Meeting{way, gap.point, gap.normal};
		gap = next;
	}
	// Steps that haven't settled by now count as a meeting at the way reached, not as a miss.
	return Meeting{way, gap.point, gap.normal};
}

// Not normalised: callers may use only its direction or sign.
btVector3 FrontOf(const btVector3* corners) { return (corners[1] - corners[0]).cross(corners[2] - corners[0]); }

std::optional<Meeting> RayMeetsMesh(const btBvhTriangleMeshShape& mesh, const btVector3& origin,
									const btVector3& direction, float length, bool backFaces) {
	struct Callback : btTriangleCallback {
		void processTriangle(btVector3* corners, int, int) override {
			btVector3 edge1 = corners[1] - corners[0], edge2 = corners[2] - corners[0];
			btVector3 p = direction.cross(edge2);
			float facing = edge1.dot(p); // positive: the ray comes from the front
			// Without back faces, this drops triangles seen from behind as well as those parallel
			// to the ray; with them, only the parallel ones.
			if (backFaces ? btFabs(facing) < 1e-12f : facing < 1e-12f) return;
			btVector3 s = origin - corners[0];
			float u = s.dot(p) / facing;
			// u and v are the weights of the second and third corner. The point lies in the
			// triangle if neither is negative and their sum is at most 1.
			if (u < 0 || u > 1) return;
			btVector3 q = s.cross(edge1);
			float v = direction.dot(q) / facing;
			if (v < 0 || u + v > 1) return;
			float distance = edge2.dot(q) / facing;
			if (distance < 0 || distance > nearest) return;
			// Triangles come in no order of distance, so each hit shortens the range for the ones
			// after it.
			nearest = distance;
			// Turned against the ray, also when it hits the back.
			normal = edge1.cross(edge2) * (facing > 0 ? 1.0f : -1.0f);
			found = true;
		}
		btVector3 origin, direction, normal;
		float nearest;
		bool backFaces, found = false;
	} callback;
	callback.origin = origin;
	callback.direction = direction;
	callback.nearest = length;
	callback.backFaces = backFaces;
	// Bullet's raycast isn't a const method, hence the cast.
	const_cast<btBvhTriangleMeshShape&>(mesh).performRaycast(&callback, origin, origin + direction * length);
	if (!callback.found) return {};
	return Meeting{callback.nearest, origin + direction * callback.nearest, callback.normal.normalized()};
}

std::optional<Meeting> RayMeetsBox(const btVector3& half, const btVector3& origin, const btVector3& direction) {
	// Starts below 0, so that a ray from inside the box ends with a negative value and meets
	// nothing.
	float enter = -1, leave = 1e18f;
	int side = 0;
	for (int axis = 0; axis < 3; axis++) {
		if (btFabs(direction[axis]) < 1e-9f) {
			// A ray parallel to these two sides either misses the box or isn't limited by them.
			if (btFabs(origin[axis]) > half[axis]) return {};
			continue;
		}
		float back = direction[axis] > 0 ? half[axis] : -half[axis];
		float near = (-back - origin[axis]) / direction[axis];
		float far = (back - origin[axis]) / direction[axis];
		// The side entered last is the one that is hit. With a half size of 1, a ray from x = -3
		// along +x enters at 2 and leaves at 4.
		if (near > enter) {
			enter = near;
			side = axis;
		}
		leave = btMin(leave, far);
	}
	if (enter < 0 || enter > leave) return {};
	btVector3 normal(0, 0, 0);
	normal[side] = direction[side] > 0 ? -1.0f : 1.0f;
	return Meeting{enter, origin + direction * enter, normal};
}

// A capsule from `end` to its opposite; a sphere is one without length.
std::optional<Meeting> RayMeetsCapsule(const btVector3& end, float radius, btVector3 origin,
									   const btVector3& direction) {
	btVector3 axis = end * 2;
	float square = axis.length2();
	auto nearestOnAxis = [&](const btVector3& point) {
		return square > 0 ? -end + axis * btClamped((point + end).dot(axis) / square, 0.0f, 1.0f) : btVector3(0, 0, 0);
	};
	// A ray that starts inside meets nothing, as with the box.
	if ((origin - nearestOnAxis(origin)).length2() < radius * radius) return {};

	// Starts close to the capsule, because a long distance would cost precision.
	float skipped = btMax(0.0f, -origin.dot(direction) - end.length() - radius * 2);
	// For a sphere of radius 0.5 that lies 1000 m straight ahead, this skips 999 m. The results
	// add it again.
	origin += direction * skipped;

	btVector3 fromEnd = origin + end;
	float along = axis.dot(direction), start = axis.dot(fromEnd);
	float a = square - along * along;
	bool meetsTop = along < 0;
	// Tests the side as an endless cylinder. A ray parallel to the axis can't meet it, and a
	// sphere, whose square is 0, has none; both go on to the round ends.
	if (a > 1e-6f * square) {
		float b = square * direction.dot(fromEnd) - start * along;
		float c = square * fromEnd.length2() - start * start - radius * radius * square;
		float h = b * b - a * c;
		if (h < 0) return {};
		float distance = (-b - btSqrt(h)) / a;
		// Position along the axis times its length, so the straight part runs from 0 to square.
		// Outside it, the end on that side is tested.
		float height = start + distance * along;
		if (height > 0 && height < square) {
			if (distance < 0) return {};
			btVector3 point = origin + direction * distance;
			return Meeting{distance + skipped, point, (point - nearestOnAxis(point)).normalized()};
		}
		meetsTop = height >= square;
	}
	btVector3 center = meetsTop ? end : -end;
	btVector3 toOrigin = origin - center;
	float b = direction.dot(toOrigin);
	float h = b * b - toOrigin.length2() + radius * radius;
	if (h < 0) return {};
	float distance = -b - btSqrt(h);
	if (distance < 0) return {};
	btVector3 point = origin + direction * distance;
	return Meeting{distance + skipped, point, (point - center).normalized()};
}

}

std::optional<Meeting> contact::Ray(const Placed& target, const btVector3& origin, const btVector3& direction,
									float length, bool backFaces) {
	const btMatrix3x3& turn = target.pose.getBasis();
	// Multiplying by the matrix from the right applies its transpose, which undoes the target's
	// rotation.
	btVector3 from = target.pose.invXform(origin), towards = direction * turn;
	std::optional<Meeting> meeting;
	switch (target.shape.getShapeType()) {
	case BOX_SHAPE_PROXYTYPE:
		meeting = RayMeetsBox(static_cast<const btBoxShape&>(target.shape).getHalfExtentsWithMargin(), from, towards);
		break;
	case SPHERE_SHAPE_PROXYTYPE:
		meeting = RayMeetsCapsule(btVector3(0, 0, 0), static_cast<const btSphereShape&>(target.shape).getRadius(), from,
								  towards);
		break;
	case CAPSULE_SHAPE_PROXYTYPE: {
		auto& capsule = static_cast<const btCapsuleShape&>(target.shape);
		btVector3 end(0, 0, 0);
		// Bullet's half height covers the straight part only, so this is the centre of a round
		// end.
		end[capsule.getUpAxis()] = capsule.getHalfHeight();
		meeting = RayMeetsCapsule(end, capsule.getRadius(), from, towards);
		break;
	}
	// Other shapes are cast to a triangle mesh without a check, so a new kind of shape needs its
	// own case.
	default:
		meeting =
			RayMeetsMesh(static_cast<const btBvhTriangleMeshShape&>(target.shape), from, towards, length, backFaces);
		break;
	}
	// The formulas for boxes and capsules don't know the length, so it is applied here.
	if (!meeting || meeting->distance > length) return {};
	return Meeting{meeting->distance, target.pose * meeting->point, turn * meeting->normal};
}

std::optional<Meeting> contact::Sweep(const Placed& target, const Placed& moving, const btVector3& direction,
									  float length, bool backFaces, bool fromInside) {
	// The moving shape has to be convex; only the target may be a mesh.
	auto& mover = static_cast<const btConvexShape&>(moving.shape);
	if (target.shape.isConvex()) {
		return SweepConvex(static_cast<const btConvexShape&>(target.shape), target.pose, mover, moving.pose, direction,
						   length, fromInside);
	}
	btTransform pose = target.pose.inverseTimes(moving.pose);
	btVector3 towards = direction * target.pose.getBasis();
	btVector3 min, max;
	mover.getAabb(pose, min, max);
	btVector3 way = towards * length;
	// The box covers the whole way, so no triangle that the shape passes is left out.
	btVector3 farMin = min + way, farMax = max + way;
	min.setMin(farMin);
	max.setMax(farMax);
	std::optional<Meeting> nearest;
	VisitTriangles(target.shape, min, max, [&](const btVector3* corners) {
		// Skips triangles that the shape would leave through their front. A sweep without length
		// has no direction to judge by and tests them all.
		if (!backFaces && length > 0 && FrontOf(corners).dot(towards) > 0) return;
		btTriangleShape triangle(corners[0], corners[1], corners[2]);
		triangle.setMargin(0);
		// Later triangles are swept only as far as the nearest meeting so far.
		float rest = nearest ? nearest->distance : length;
		auto meeting = SweepConvex(triangle, btTransform::getIdentity(), mover, pose, towards, rest, fromInside);
		if (meeting && (!nearest || meeting->distance < nearest->distance)) nearest = meeting;
	});
	if (!nearest) return {};
	return Meeting{nearest->distance, target.pose * nearest->point, target.pose.getBasis() * nearest->normal};
}

bool contact::Touch(const Placed& a, const Placed& b, float gap) {
	if (a.shape.isConvex() && b.shape.isConvex()) {
		return Between(static_cast<const btConvexShape&>(a.shape), a.pose, static_cast<const btConvexShape&>(b.shape),
					   b.pose)
				   .width <= gap;
	}
	// Two meshes are never reported as touching.
	if (!a.shape.isConvex() && !b.shape.isConvex()) return false;
	const Placed& mesh = a.shape.isConvex() ? b : a;
	const Placed& other = a.shape.isConvex() ? a : b;
	auto& convex = static_cast<const btConvexShape&>(other.shape);
	btTransform pose = mesh.pose.inverseTimes(other.pose);
	// Widening the box by the gap also finds triangles that are close but outside the shape's own
	// box.
	btVector3 min, max, margin(gap, gap, gap);
	convex.getAabb(pose, min, max);
	bool touch = false;
	VisitTriangles(mesh.shape, min - margin, max + margin, [&](const btVector3* corners) {
		if (touch) return;
		btTriangleShape triangle(corners[0], corners[1], corners[2]);
		triangle.setMargin(0);
		touch = Between(triangle, btTransform::getIdentity(), convex, pose).width <= gap;
	});
	return touch;
}

btVector3 contact::PushAside(const Placed& target, const Placed& moving) {
	auto& mover = static_cast<const btConvexShape&>(moving.shape);
	btVector3 push(0, 0, 0);
	const auto take = [&](const btConvexShape& shape) {
		Gap gap = Between(shape, target.pose, mover, moving.pose);
		if (gap.width == Deep) {
			// The cores overlap, so there is no normal. Out of a convex shape, the mover is pushed away from the
			// centre, by a small distance in each call; out of a triangle it isn't pushed.
			if (!target.shape.isConvex()) return;
			const btVector3 away = (moving.pose.getOrigin() - target.pose.getOrigin()) * btVector3(1, 0, 1);
			gap = {-0.05f, {}, away.fuzzyZero() ? btVector3(1, 0, 0) : away.normalized()};
		}
		const btVector3 level = gap.normal * btVector3(1, 0, 1);
		// Skips shapes that don't overlap and normals within about 13 degrees of the vertical, so
		// floors and ceilings don't push sideways.
		if (gap.width >= 0 || level.length2() < 0.05f) return;
		// A level push has to be longer than the depth to clear a slanted surface: 0.1 deep with a
		// level part of 0.8 gives 0.125, and 0.125 * 0.8 is 0.1. The lower limit of 0.5 keeps flat
		// slopes from giving huge pushes.
		const btVector3 way = level * (-gap.width / btMax(level.length2(), 0.5f));
		// The longest push wins. A sum would count a wall once for each of its triangles.
		if (way.length2() > push.length2()) push = way;
	};
	if (target.shape.isConvex()) {
		take(static_cast<const btConvexShape&>(target.shape));
		return push;
	}
	btVector3 min, max;
	mover.getAabb(target.pose.inverseTimes(moving.pose), min, max);
	VisitTriangles(target.shape, min, max, [&](const btVector3* corners) {
		btTriangleShape triangle(corners[0], corners[1], corners[2]);
		triangle.setMargin(0);
		take(triangle);
	});
	return push;
}
