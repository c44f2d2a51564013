#pragma once

#include "engine/physics/Bullet.h"

#include <optional>

// Private to physics: how one shape meets another. Shapes are those of colliders: boxes, spheres,
// capsules and meshes; what moves or is compared with them is never a mesh.
namespace contact {

struct Meeting {
	float distance; // along the way
	btVector3 point;
	btVector3 normal; // of what was met
};

struct Placed {
	const btCollisionShape& shape;
	btTransform pose;
};

// Nothing is met by a ray that starts inside. The direction has length 1.
std::optional<Meeting> Ray(const Placed& target, const btVector3& origin, const btVector3& direction, float length,
						   bool backFaces);

// With `fromInside`, what is touched at the start is met at the distance 0; else it is passed over.
std::optional<Meeting> Sweep(const Placed& target, const Placed& moving, const btVector3& direction, float length,
							 bool backFaces, bool fromInside);

// Whether the gap between the two isn't wider than that. Two meshes never touch.
bool Touch(const Placed& a, const Placed& b, float gap = 0);

// The shortest level way on which a convex shape gets out of the target, where it is in it most deeply; zero when
// they are apart. Floors and ceilings don't push.
btVector3 PushAside(const Placed& target, const Placed& moving);

// Calls back for each triangle in a box of the mesh's own space.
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
