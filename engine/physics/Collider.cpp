/*
 * Connects collider components to the physics simulation and makes their Bullet shapes. Enabling
 * adds a collider to the Simulation and disabling removes it; as long as it has a state, setters
 * pass their changes on, otherwise they just store the value. MakeShape bakes the object's scale
 * into the shape, so poses hold only position and rotation. Triangles makes a shape of its own and
 * therefore works without a simulation.
 */
#include "engine/physics/Collider.h"

#include "engine/physics/PhysicsMaterial.h"
#include "engine/physics/Simulation.h"
#include "engine/world/Publish.h"

#include <BulletCollision/CollisionShapes/btShapeHull.h>

COMPONENT(BoxCollider)
COMPONENT(SphereCollider)
COMPONENT(CapsuleCollider)
DATA_ASSET(PhysicsMaterial)

void PhysicsMaterial::Publish(Publisher& material) {
	material.Optional("friction", &PhysicsMaterial::friction);
	material.Optional("bounce", &PhysicsMaterial::bounce);
}

Collider::Collider() = default;
// Defined here because the unique_ptr in the class can only be destroyed where ColliderState is a
// complete type.
Collider::~Collider() = default;

void Collider::Publish(Publisher& collider) {
	collider.Optional("trigger", &Collider::_trigger);
	collider.Optional("material", &Collider::_material);
	collider.Optional("excludedLayers", &Collider::_excludedLayers);
}

void Collider::OnEnable() {
	if (Simulation* simulation = Simulation::Get()) simulation->Add(*this);
}

void Collider::OnDisable() {
	Simulation* simulation = Simulation::Get();
	// A collider enabled while there was no simulation has no state, and so nothing to remove.
	if (simulation && _state) simulation->Remove(*this);
}

void Collider::Reshape() {
	if (_state) Simulation::Get()->Reshape(*_state);
}

void Collider::SetTrigger(bool trigger) {
	if (_trigger == trigger) return;
	// It is removed and added again, so others get an exit and an enter callback.
	bool isOn = _state != nullptr;
	// Removal comes before the change, so that it still sees the old kind of collider.
	if (isOn) OnDisable();
	_trigger = trigger;
	if (isOn && IsActiveAndEnabled()) OnEnable();
}

void Collider::SetExcludedLayers(std::uint32_t mask) {
	if (_excludedLayers.bits == mask) return;
	_excludedLayers.bits = mask;
	if (_state) Simulation::Get()->ChangeFilter(*_state);
}

void Collider::SetMaterial(Ref<PhysicsMaterial> material) {
	_material = material;
	if (_state) Simulation::Get()->ChangeFilter(*_state);
}

Ref<Rigidbody> Collider::Body() const {
	if (!_state) return nullptr;
	// The simulation is brought up to date first, and only then is the body read.
	Simulation::Get()->Update();
	return _state->body ? _state->body->owner : nullptr;
}

Bounds Collider::GetBounds() const {
	if (_state) {
		Simulation::Get()->Update();
		if (_state->leaf) {
			const btDbvtVolume& box = _state->leaf->volume;
			return Bounds::Between(FromBullet(box.Mins()), FromBullet(box.Maxs()));
		}
	}
	return {Host().Position(), Vector3::Zero};
}

std::vector<Vector3> Collider::Triangles() const {
	std::vector<Vector3> corners;
	Vector3 scale = Host().Scale();
	std::unique_ptr<btCollisionShape> shape = MakeShape(scale);
	if (!shape) return corners;
	// ToWorld applies the scale to the centre, while the corners have theirs from the shape
	// already.
	btTransform pose = ToBullet(Host().ToWorld(Middle()), Host().Rotation());
	auto add = [&](const btVector3* triangle) {
		for (int i = 0; i < 3; i++) corners.push_back(FromBullet(pose * triangle[i]));
	};
	if (shape->isConvex()) {
		btShapeHull hull(static_cast<btConvexShape*>(shape.get()));
		// The hull is sampled in a fixed set of directions, so spheres and capsules come out as
		// coarse polyhedra.
		hull.buildHull(0);
		for (int i = 0; i < hull.numTriangles(); i++) {
			const unsigned* index = hull.getIndexPointer() + i * 3;
			const btVector3* points = hull.getVertexPointer();
			const btVector3 triangle[] = {points[index[0]], points[index[1]], points[index[2]]};
			add(triangle);
		}
	} else {
		// The huge box takes in all triangles of the mesh.
		contact::VisitTriangles(*shape, btVector3(-1e18f, -1e18f, -1e18f), btVector3(1e18f, 1e18f, 1e18f), add);
	}
	return corners;
}

void BoxCollider::SetCenter(Vector3 center) {
	_center = center;
	Reshape();
}

void BoxCollider::SetSize(Vector3 size) {
	_size = size;
	Reshape();
}

void BoxCollider::Publish(Publisher& box) {
	Collider::Publish(box);
	box.Optional("center", &BoxCollider::_center);
	box.Optional("size", &BoxCollider::_size);
}

std::unique_ptr<btCollisionShape> BoxCollider::MakeShape(Vector3 scale) const {
	constexpr float thinnest = 0.001f;
	// Mirroring scales would give negative halves, hence the absolute value. The minimum gives a
	// box with a size of 0 a thickness of 2 mm.
	btVector3 half = ToBullet(Scale(_size, scale) * 0.5f).absolute();
	half.setMax(btVector3(thinnest, thinnest, thinnest));
	auto box = std::make_unique<btBoxShape>(half);
	// The collision margin, in metres: sweeps see the box with edges rounded by it.
	constexpr float roundest = 0.01f;
	// The margin is only lowered, since Bullet chooses a smaller one for thin boxes: a half size
	// of 0.05 gets 0.005 and keeps it, one of 1 gets 0.04 and comes down to 0.01. The outer size
	// stays the same.
	if (box->getMargin() > roundest) box->setMargin(roundest);
	return box;
}

void SphereCollider::SetCenter(Vector3 center) {
	_center = center;
	Reshape();
}

void SphereCollider::SetRadius(float radius) {
	_radius = radius;
	Reshape();
}

void SphereCollider::Publish(Publisher& sphere) {
	Collider::Publish(sphere);
	sphere.Optional("center", &SphereCollider::_center);
	sphere.Optional("radius", &SphereCollider::_radius);
}

std::unique_ptr<btCollisionShape> SphereCollider::MakeShape(Vector3 scale) const {
	btVector3 scales = ToBullet(scale).absolute();
	// A sphere can't be stretched, so the largest scale counts: a radius of 0.5 at scales 1, 3 and
	// 2 gives 1.5.
	return std::make_unique<btSphereShape>(_radius * scales[scales.maxAxis()]);
}

void CapsuleCollider::SetCenter(Vector3 center) {
	_center = center;
	Reshape();
}

void CapsuleCollider::SetRadius(float radius) {
	_radius = radius;
	Reshape();
}

void CapsuleCollider::SetHeight(float height) {
	_height = height;
	Reshape();
}

void CapsuleCollider::SetDirection(Axis direction) {
	_direction = direction;
	Reshape();
}

void CapsuleCollider::Publish(Publisher& capsule) {
	Collider::Publish(capsule);
	capsule.Optional("center", &CapsuleCollider::_center);
	capsule.Optional("radius", &CapsuleCollider::_radius);
	capsule.Optional("height", &CapsuleCollider::_height);
	capsule.Optional("direction", &CapsuleCollider::_direction);
}

std::unique_ptr<btCollisionShape> CapsuleCollider::MakeShape(Vector3 scale) const {
	btVector3 scales = ToBullet(scale).absolute();
	int axis = int(_direction);
	// The other two axes give the thickness: for Y, which is 1, they are 2 and 0.
	float radius = _radius * btMax(scales[(axis + 1) % 3], scales[(axis + 2) % 3]);
	// Bullet's height leaves out the round ends: height 2 with radius 0.5 gives 1. A capsule
	// shorter than its ends becomes a sphere instead of getting a negative length.
	float straight = btMax(_height * scales[axis] - radius * 2, 0.0f);
	switch (_direction) {
	case Axis::X:
		return std::make_unique<btCapsuleShapeX>(radius, straight);
	case Axis::Z:
		return std::make_unique<btCapsuleShapeZ>(radius, straight);
	default:
		return std::make_unique<btCapsuleShape>(radius, straight);
	}
}
