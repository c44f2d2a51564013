#include "engine/physics/Walking.h"

#include "engine/physics/Simulation.h"

#include <algorithm>

namespace {

constexpr int mostPushes = 4;      // per step; enough for a corner
constexpr float climbingSpeed = 4; // metres a second, so that climbing a step is smooth
const btVector3 up(0, 1, 0);

// Moves one walking body. Its capsule floats above its feet by the height of a step, so that it collides with walls
// only; a ray finds the floor.
class Walker {
public:
	struct Floor {
		float height;
		btVector3 normal;
		std::uint32_t collider;

		bool IsSteep() const { return normal.y() < std::cos((Walking::SteepestSlope + 1) * DegreesToRadians); }
	};

	Walker(const Simulation& simulation, const ColliderState& own) : _simulation(simulation), _own(own) {
		btVector3 min, max;
		own.shape->getAabb(own.inBody, min, max);
		_radius = btMin(max.x() - min.x(), max.z() - min.z()) / 2;
		_step = btMin(Walking::StepHeight, max.y() / 2);
		_length = btMax(max.y() - _step - _radius * 2, 0.0f);
	}

	float Radius() const { return _radius; }

	// The new position of the feet after a horizontal movement, which must be shorter than the radius.
	btVector3 Go(const btVector3& feet, const btVector3& way) const {
		const btVector3 next = Advance(feet, way);
		// In a narrow corner, one wall may push it into the other, or through it.
		return IsWallBetween(feet, next) || EntersWalls(feet, next) ? feet : next;
	}

	// The highest floor between slightly more than a step above the feet and `below` metres below them.
	std::optional<Floor> FindFloor(const btVector3& feet, float below) const {
		const btVector3 from = feet + up * (_step + _radius);
		float length = _step + _radius + below;
		std::optional<Floor> floor;
		_simulation.Along(from, btVector3(0, 0, 0), -up, length, [&](const ColliderState& other) {
			if (!IsFixed(other)) return;
			const auto meeting = contact::Ray(other.AsPlaced(), from, -up, length, false);
			if (!meeting) return;
			length = meeting->distance;
			floor = {meeting->point.y(), meeting->normal, other.number};
		});
		return floor;
	}

	// The floor for a body that was standing: up to a step lower, and also beside a narrow gap.
	std::optional<Floor> KeepFloor(const btVector3& feet) const {
		const float aside = _radius / 3;
		for (const btVector3& offset : {btVector3(0, 0, 0), btVector3(aside, 0, aside), btVector3(-aside, 0, -aside)}) {
			if (const std::optional<Floor> floor = FindFloor(feet + offset, _step)) return floor;
		}
		return {};
	}

	btVector3 OutOfWalls(btVector3 feet) const {
		for (int i = 0; i < mostPushes; i++) {
			const btVector3 push = PushAt(feet, &Walker::IsObstacle);
			if (push.length2() < 1e-8f) break;
			feet += push;
		}
		return feet;
	}

private:
	// The way out of the obstacle in which it stands deepest, if it stands in any.
	btVector3 PushAt(const btVector3& feet, bool (Walker::*counts)(const ColliderState&) const) const {
		const btCapsuleShape shape(_radius, _length);
		const btVector3 halfSize(_radius, _radius + _length / 2, _radius);
		const btVector3 middle = feet + up * (_step + halfSize.y());
		btVector3 push(0, 0, 0);
		float length = 0;
		_simulation.Along(middle, halfSize, btVector3(0, 0, 0), length, [&](const ColliderState& other) {
			if (!(this->*counts)(other)) return;
			const btTransform pose(btMatrix3x3::getIdentity(), middle);
			const btVector3 way = contact::PushAside(other.AsPlaced(), {shape, pose});
			if (way.length2() > push.length2()) push = way;
		});
		return push;
	}

	// Whoever is in walls already, such as after furniture was moved, may take any way out.
	bool EntersWalls(const btVector3& feet, const btVector3& next) const {
		constexpr float squeeze = 0.08f; // metres that it may stand in a wall, so that it gets past a post
		const auto isInWalls = [&](const btVector3& at) { return PushAt(at, &Walker::IsFixed).length() > squeeze; };
		return isInWalls(next) && !isInWalls(feet) && !isInWalls(OutOfWalls(feet));
	}

	btVector3 Advance(const btVector3& feet, const btVector3& way) const {
		btVector3 next = OutOfWalls(feet + way);
		const std::optional<Floor> floor = FindFloor(next, 0);
		if (!floor || !IsBarred(*floor, feet) || IsMereEdge(*floor, next, way, feet)) return next;
		// It slides along ground that is too steep, as it does along a wall.
		const btVector3 downhill = (floor->normal * btVector3(1, 0, 1)).safeNormalize();
		next = OutOfWalls(feet + way - downhill * btMin(way.dot(downhill), 0.0f));
		const std::optional<Floor> beside = FindFloor(next, 0);
		return beside && IsBarred(*beside, feet) ? feet : next;
	}

	bool IsWallBetween(const btVector3& feet, const btVector3& next) const {
		const btVector3 from = feet + up * (_step + _radius);
		float length = (next - feet).length();
		const btVector3 direction = (next - feet) / btMax(length, 1e-6f);
		bool isFound = false;
		_simulation.Along(from, btVector3(0, 0, 0), direction, length, [&](const ColliderState& other) {
			if (!isFound && IsFixed(other))
				isFound = contact::Ray(other.AsPlaced(), from, direction, length, false).has_value();
		});
		return isFound;
	}

	bool IsObstacle(const ColliderState& other) const {
		return other.body != _own.body && !other.collider->IsTrigger() && Simulation::MayTouch(_own, other);
	}

	bool IsFixed(const ColliderState& other) const {
		return IsObstacle(other) && !(other.body && other.body->owner->Walks());
	}

	bool IsBarred(const Floor& floor, const btVector3& feet) const {
		return floor.height - feet.y() > (floor.IsSteep() ? 0.005f : _step + 0.005f);
	}

	// Whether steep floor is only the narrow edge of something, such as a plank, with walkable floor right behind it.
	bool IsMereEdge(const Floor& floor, const btVector3& at, btVector3 way, const btVector3& feet) const {
		const std::optional<Floor> beyond = FindFloor(at + way.safeNormalize() * (_radius / 4), 0);
		return floor.height - feet.y() <= _step && beyond && !beyond->IsSteep() && !IsBarred(*beyond, feet);
	}

	const Simulation& _simulation;
	const ColliderState& _own;
	float _radius, _step;
	float _length; // of the capsule's cylindrical part
};

}

void Simulation::Walk(BodyState& body, float seconds) {
	const auto solid = std::ranges::find_if(body.colliders, [](const ColliderState* collider) {
		return collider->shape && !collider->collider->IsTrigger();
	});
	Vector3& velocity = body.walk.velocity;
	btVector3 feet = ToBullet(body.pose.position);
	const btVector3 way = ToBullet(velocity.Flat() * seconds);
	const bool falls = body.owner->UsesGravity();
	if (falls) velocity.y += Gravity * seconds;
	const float drop = -velocity.y * seconds;

	std::optional<Walker::Floor> floor;
	if (solid == body.colliders.end()) {
		feet += way;
	} else {
		const Walker walker(*this, **solid);
		const int parts = CeilToInt(way.length() / (walker.Radius() * 0.8f));
		for (int i = 0; i < parts; i++) feet = walker.Go(feet, way / float(parts));
		if (drop > 0) floor = body.walk.floor ? walker.KeepFloor(feet) : walker.FindFloor(feet, drop);
		// On floor that is too steep, the body slides down.
		if (floor && floor->IsSteep()) feet = walker.OutOfWalls(feet + floor->normal * btVector3(2, 0, 2) * seconds);
	}

	body.walk.floor = floor ? floor->collider : 0;
	if (floor) velocity.y = 0;
	feet.setY(floor ? btMin(floor->height, feet.y() + btMax(climbingSpeed * seconds, way.length())) : feet.y() - drop);
	if (FromBullet(feet) != body.pose.position) MoveTo(body, {FromBullet(feet), body.pose.rotation});
}
