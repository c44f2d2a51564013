/*
 * Answers ray casts, sweeps and overlaps by one path. The public functions pack their arguments
 * into a Query, and its Ask brings the simulation up to date, gathers the colliders near the path,
 * filters them by layer and trigger, and tests the exact shapes through contact. Nearest, All and
 * Overlaps differ in what they do with the hits and in whether a touch at the start counts. An
 * overlap is a sweep of length 0.
 */
#include "engine/physics/Physics.h"

#include "engine/physics/Simulation.h"

#include <algorithm>

namespace {

constexpr float Longest = 10000; // metres; limits infinite rays

// A query along a ray or, with a shape, along a sweep.
struct Query {
	btVector3 origin;
	btVector3 direction;
	float length;
	std::uint32_t layers;
	Physics::Options options;
	// Not owned: the callers keep the shape on their stack while the query runs.
	const btConvexShape* shape = nullptr;
	Quaternion rotation;

	Query(Vector3 from, Vector3 towards, float distance, std::uint32_t mask, Physics::Options o,
		  const btConvexShape* moving = nullptr, Quaternion turn = {})
		: origin(ToBullet(from)), direction(ToBullet(towards.Normalized())), length(Clamp(distance, 0.0f, Longest)),
		  layers(mask), options(o), shape(moving), rotation(turn) {}

	// Calls back with each hit. The callback may shorten the length.
	template <class Found>
	void Ask(bool fromInside, Found found) {
		Simulation* simulation = Simulation::Get();
		// Without a direction there is nothing to cast, but a query that counts touches at the
		// start still makes sense. Overlaps depend on this, as they pass a zero direction.
		if (!simulation || (!fromInside && direction.isZero())) return;
		// Takes in objects that were moved since the last update, so that the query sees them
		// where they are now.
		simulation->Update();
		// A ray searches with a box of size 0, a sweep with the bounds of its turned shape. The
		// box's centre is used because it needn't be the shape's origin.
		btVector3 center = origin, half(0, 0, 0);
		btTransform pose = btTransform(ToBullet(rotation), origin);
		if (shape) {
			btVector3 min, max;
			shape->getAabb(pose, min, max);
			center = (min + max) / 2;
			half = (max - min) / 2;
		}
		simulation->Along(center, half, direction, length, [&](const ColliderState& collider) {
			const Collider& owner = *collider.collider;
			// The shift binds tighter than the `&`: with a mask of 0x100, an object on layer 8
			// gives 0x100 >> 8 & 1 = 1 and passes.
			if (!(layers >> owner.Host().Layer() & 1) || (owner.IsTrigger() && !(options & Physics::Triggers))) return;
			bool backFaces = options & Physics::BackFaces;
			auto meeting =
				shape ? contact::Sweep(collider.AsPlaced(), {*shape, pose}, direction, length, backFaces, fromInside)
					  : contact::Ray(collider.AsPlaced(), origin, direction, length, backFaces);
			if (meeting) found(collider, *meeting);
		});
	}

	std::optional<Hit> Nearest() {
		std::optional<contact::Meeting> nearest;
		const ColliderState* met = nullptr;
		Ask(false, [&](const ColliderState& collider, const contact::Meeting& meeting) {
			// Of two hits at the same distance, the one found first stays.
			if (nearest && meeting.distance >= nearest->distance) return;
			nearest = meeting;
			met = &collider;
			// Later colliders are tested against the shorter path. After a hit at 7 m, one that
			// lies 9 m away is no longer reached.
			length = meeting.distance;
		});
		if (!nearest) return {};
		return ToHit(*met, *nearest);
	}

	int All(std::vector<Hit>& hits) {
		hits.clear();
		// A sweep reports what it touches at the start, with distance 0; a ray leaves out what it
		// starts in.
		Ask(shape != nullptr, [&](const ColliderState& collider, const contact::Meeting& meeting) {
			hits.push_back(ToHit(collider, meeting));
		});
		// Hits come in the order of the search, not of their distance. Those at equal distances
		// end up in no particular order.
		std::sort(hits.begin(), hits.end(), [](const Hit& a, const Hit& b) { return a.distance < b.distance; });
		return int(hits.size());
	}

	int Overlaps(std::vector<Ref<Collider>>& found) {
		found.clear();
		Ask(true, [&](const ColliderState& collider, const contact::Meeting&) { found.push_back(collider.collider); });
		return int(found.size());
	}

	static Hit ToHit(const ColliderState& collider, const contact::Meeting& meeting) {
		return {collider.collider, collider.body ? &collider.body->owner->Host() : &collider.collider->Host(),
				FromBullet(meeting.point), FromBullet(meeting.normal), meeting.distance};
	}
};

// The shape and pose of a capsule between two points.
struct Capsule {
	// Bullet's capsule stands along Y, and its height is measured between the centres of the half
	// spheres. Ends at y = 0 and y = 2 with radius 0.5 give height 2, centre y = 1 and 3 m from
	// tip to tip.
	Capsule(Vector3 end1, Vector3 end2, float radius)
		: shape(radius, Distance(end1, end2)), center((end1 + end2) * 0.5f),
		  rotation(Quaternion::FromToRotation(Vector3::Up, end2 - end1)) {}
	btCapsuleShape shape;
	Vector3 center;
	Quaternion rotation;
};

}

std::optional<Hit> Physics::Raycast(Vector3 origin, Vector3 direction, float length, std::uint32_t layers,
									Options options) {
	return Query(origin, direction, length, layers, options).Nearest();
}

std::optional<Hit> Physics::SphereCast(Vector3 center, float radius, Vector3 direction, float length,
									   std::uint32_t layers, Options options) {
	btSphereShape sphere(radius);
	return Query(center, direction, length, layers, options, &sphere).Nearest();
}

std::optional<Hit> Physics::CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction, float length,
										std::uint32_t layers, Options options) {
	Capsule capsule(end1, end2, radius);
	return Query(capsule.center, direction, length, layers, options, &capsule.shape, capsule.rotation).Nearest();
}

int Physics::RaycastAll(std::vector<Hit>& hits, Vector3 origin, Vector3 direction, float length, std::uint32_t layers,
						Options options) {
	return Query(origin, direction, length, layers, options).All(hits);
}

int Physics::CapsuleCastAll(std::vector<Hit>& hits, Vector3 end1, Vector3 end2, float radius, Vector3 direction,
							float length, std::uint32_t layers, Options options) {
	Capsule capsule(end1, end2, radius);
	return Query(capsule.center, direction, length, layers, options, &capsule.shape, capsule.rotation).All(hits);
}

int Physics::OverlapSphere(std::vector<Ref<Collider>>& found, Vector3 center, float radius, std::uint32_t layers,
						   Options options) {
	btSphereShape sphere(radius);
	return Query(center, Vector3::Zero, 0, layers, options, &sphere).Overlaps(found);
}

int Physics::OverlapBox(std::vector<Ref<Collider>>& found, Vector3 center, Vector3 halfSize, Quaternion rotation,
						std::uint32_t layers, Options options) {
	btBoxShape box(ToBullet(halfSize));
	return Query(center, Vector3::Zero, 0, layers, options, &box, rotation).Overlaps(found);
}

int Physics::OverlapCapsule(std::vector<Ref<Collider>>& found, Vector3 end1, Vector3 end2, float radius,
							std::uint32_t layers, Options options) {
	Capsule capsule(end1, end2, radius);
	return Query(capsule.center, Vector3::Zero, 0, layers, options, &capsule.shape, capsule.rotation).Overlaps(found);
}
