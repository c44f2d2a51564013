#pragma once

#include "engine/physics/Bullet.h"

#include <optional>

// Private to physics: ray casts, sweeps and overlaps between two shapes. The target may be a box, sphere,
// capsule or mesh; a moving shape is never a mesh.
namespace contact {

struct Meeting {
	float distance; // from the start, along the direction
	btVector3 point;
	btVector3 normal; // of the target's surface
};

struct Placed {
	const btCollisionShape& shape;
	btTransform pose;
};

// A ray that starts inside the target doesn't hit it. The direction has length 1.
std::optional<Meeting> Ray(const Placed& target, const btVector3& origin, const btVector3& direction, float length,
						   bool backFaces);

// A target that is touched at the start is hit at distance 0 if `fromInside`, and else ignored.
std::optional<Meeting> Sweep(const Placed& target, const Placed& moving, const btVector3& direction, float length,
							 bool backFaces, bool fromInside);

// Whether the two are no farther apart than `gap`. Two meshes never touch.
bool Touch(const Placed& a, const Placed& b, float gap = 0);

// The shortest horizontal movement that takes a convex shape out of the target, measured where it is deepest
// inside; zero when they are apart. Floors and ceilings don't push.
btVector3 PushAside(const Placed& target, const Placed& moving);

// Calls back for each triangle in a box, which is in the mesh's own space.
template <class Visit>
void VisitTriangles(const btCollisionShape& mesh, const btVector3& min, const btVector3& max, Visit visit) {
	struct Callback : btTriangleCallback {
		explicit Callback(Visit& v) : visit(v) {}
		void processTriangle(btVector3* corners, int, int) override { visit(corners); }
		Visit& visit;
	} callback(visit);
	static_cast<const btTriangleMeshShape&>(mesh).processAllTriangles(&callback, min, max);
}

}
