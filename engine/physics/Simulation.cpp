/*
 * Couples the scene's colliders and bodies to Bullet. Colliders with a shape get a leaf in _tree,
 * while _world holds the bodies and the solid colliders that belong to none. Objects that have
 * moved are queued in _changed, and TakeChanges takes them over, bodies before colliders. Step
 * remembers the old poses, walks or simulates the free bodies, and copies the results back to the
 * colliders and objects. Last, it compares the touching pairs with those of the step before and
 * calls the callbacks, which may add or remove colliders and bodies.
 */
#include "engine/physics/Simulation.h"

#include "engine/base/Notice.h"
#include "engine/physics/PhysicsMaterial.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/world/Layers.h"

#include <BulletCollision/CollisionDispatch/btCompoundCollisionAlgorithm.h>
#include <BulletCollision/CollisionDispatch/btInternalEdgeUtility.h>

#include <algorithm>
#include <cstring>

namespace {

// Metres between two solid colliders at which their contact begins and ends. They differ so that a body which
// moves over the ground doesn't lose contact in every step.
constexpr float TouchingGap = 0.01f;
constexpr float PartingGap = 0.04f;

// Compares bits: operator== of vectors ignores small differences, which matter here.
template <class T>
bool IsSame(const T& a, const T& b) {
	return std::memcmp(&a, &b, sizeof a) == 0;
}
// Bullet's operator compares exact values, without a tolerance. As a plain function, this overload
// is preferred to the template.
bool IsSame(const btTransform& a, const btTransform& b) { return a == b; }

BodyState::Pose PoseOf(const SceneObject& object) { return {object.Position(), object.Rotation()}; }

// Null for a shape that Place hasn't marked with its collider.
ColliderState* StateOf(const btCollisionShape* shape) { return static_cast<ColliderState*>(shape->getUserPointer()); }

bool MayShapesTouch(const btCollisionShape* a, const btCollisionShape* b) {
	ColliderState *first = StateOf(a), *second = StateOf(b);
	return !first || !second || Simulation::MayTouch(*first, *second);
}

// Keeps bodies that slide over a mesh from bumping into its inner edges.
bool SmoothEdges(btManifoldPoint& point, const btCollisionObjectWrapper* a, int partA, int indexA,
				 const btCollisionObjectWrapper* b, int partB, int indexB) {
	// Bullet's function expects the triangle's side first, so the two are swapped when the
	// triangle is b.
	if (a->getCollisionShape()->getShapeType() == TRIANGLE_SHAPE_PROXYTYPE) {
		btAdjustInternalEdgeContacts(point, a, b, partA, indexA);
	} else if (b->getCollisionShape()->getShapeType() == TRIANGLE_SHAPE_PROXYTYPE) {
		btAdjustInternalEdgeContacts(point, b, a, partB, indexB);
	}
	return true;
}

void SetSurface(btCollisionObject& object, const Collider& collider) {
	Ref<PhysicsMaterial> material = collider.Material();
	object.setFriction(material ? material->friction : PhysicsMaterial::DefaultFriction);
	object.setRestitution(material ? material->bounce : 0);
}

}

std::unique_ptr<Simulation> Simulation::_present;
Simulation::Listener Simulation::_listener;

void Simulation::Listener::OnPoseChanged(SceneObject& object) {
	// Just notes the object. The work waits for TakeChanges, so moving an object several times
	// stays cheap.
	if (_present) _present->_changed.push_back(&object);
}

void PhysicsWorld::Open() { Simulation::_present = std::make_unique<Simulation>(); }
void PhysicsWorld::Close() { Simulation::_present.reset(); }
void PhysicsWorld::Step(float seconds) {
	if (Simulation* simulation = Simulation::Get()) simulation->Step(seconds);
}
void PhysicsWorld::Show(float ratio) {
	if (Simulation* simulation = Simulation::Get()) simulation->Show(ratio);
}

Simulation::Simulation() {
	// Bullet then refreshes the bounds of active objects alone. Sleeping ground that moves needs
	// updateSingleAabb, which MoveTo calls.
	_world.setForceUpdateAllAabbs(false);
	// Both callbacks are global to Bullet, not settings of this world.
	gCompoundChildShapePairCallback = MayShapesTouch;
	gContactAddedCallback = SmoothEdges;
}

Simulation::~Simulation() {
	// Walks the tree with a stack of its own and takes the states from their colliders, which live
	// on without a simulation. The states are put into lists instead of being destroyed here,
	// because _world still refers to their Bullet objects.
	_visiting.clear();
	if (_tree.m_root) _visiting.push_back(_tree.m_root);
	while (!_visiting.empty()) {
		const btDbvtNode* node = _visiting.back();
		_visiting.pop_back();
		if (node->isleaf()) {
			_lastColliders.push_back(std::move(static_cast<ColliderState*>(node->data)->collider->_state));
		} else {
			_visiting.insert(_visiting.end(), {node->childs[0], node->childs[1]});
		}
	}
	for (BodyState* body : _bodies) _lastBodies.push_back(std::move(body->owner->_state));
}

bool Simulation::MayTouch(const ColliderState& a, const ColliderState& b) {
	int layerA = a.collider->Host().Layer(), layerB = b.collider->Host().Layer();
	// One side's exclusion is enough. If a excludes the mask 8 and b is on layer 3, 8 >> 3 & 1 is
	// 1 and they don't touch.
	return Layers::Collide(layerA, layerB) && !(a.collider->ExcludedLayers() >> layerB & 1) &&
		   !(b.collider->ExcludedLayers() >> layerA & 1);
}

// Colliders.

void Simulation::Add(Collider& collider) {
	collider._state = std::make_unique<ColliderState>();
	collider._state->collider = &collider;
	// Numbers grow with each collider added. Pairs are identified and ordered by them.
	collider._state->number = ++_lastNumber;
	collider.Host().SetPoseListener(&_listener);
	Place(*collider._state);
}

void Simulation::Remove(Collider& collider) {
	// Taken out first, so that callbacks run by EndPairs find the collider already removed. The
	// local variable keeps the state alive until they are done.
	std::unique_ptr<ColliderState> state = std::move(collider._state);
	Leave(*state);
	EndPairs(*state);
}

void Simulation::Reshape(ColliderState& collider) {
	// The tree, the body and the ground object must let go of the shape before it is destroyed.
	Leave(collider);
	collider.shape.reset();
	Place(collider);
}

void Simulation::ChangeFilter(ColliderState& collider) {
	if (collider.ground) {
		SetSurface(*collider.ground, *collider.collider);
		Clean(*collider.ground);
	} else if (collider.body) {
		SetSurface(collider.body->body, *collider.collider);
		Clean(collider.body->body);
	}
}

// Drops Bullet's cached contacts of the object, so that its new settings apply.
void Simulation::Clean(btCollisionObject& object) {
	// A body outside the world has no handle and no cached contacts, as when Configure rebuilds
	// its shape.
	if (object.getBroadphaseHandle()) {
		_broadphase.getOverlappingPairCache()->cleanProxyFromPairs(object.getBroadphaseHandle(), &_dispatcher);
	}
}

BodyState* Simulation::FindBody(const SceneObject& object) {
	// Starts at the object itself, so the nearest enabled body at or above it wins. Disabled ones
	// have no state and are passed over.
	for (const SceneObject* above = &object; above; above = above->Parent().Get()) {
		for (Component* component : above->Components()) {
			auto* body = dynamic_cast<Rigidbody*>(component);
			if (body && body->_state) return body->_state.get();
		}
	}
	return nullptr;
}

// Updates the shape, the body and the pose of a collider.
void Simulation::Place(ColliderState& collider) {
	SceneObject& host = collider.collider->Host();
	Vector3 scale = host.Scale();
	// The scale is built into the shape, so a new scale needs a new shape. Leave comes first
	// because the old shape is still in use.
	if (!collider.shape || !IsSame(scale, collider.scale)) {
		Leave(collider);
		collider.scale = scale;
		collider.shape = collider.collider->MakeShape(scale);
		// A collider without a shape stays out of the tree and of Bullet, but the next Place tries
		// again.
		if (!collider.shape) return;
		collider.shape->setUserPointer(&collider);
	}

	// The search upwards is skipped while the collider is still below its body. A body added in
	// between makes its colliders leave, so they come here without one.
	if (!collider.body || !host.IsBelow(collider.body->owner->Host())) {
		BodyState* body = FindBody(host);
		if (body != collider.body) {
			Leave(collider);
			collider.body = body;
		}
		if (body) {
			body->colliders.push_back(&collider);
			body->isReshaped = true;
		}
	}

	// The middle is given unscaled: (0, 1, 0) at scale 2 lies at (0, 2, 0).
	btTransform pose(btMatrix3x3::getIdentity(), ToBullet(::Scale(collider.collider->Middle(), scale)));
	if (!collider.body) {
		MoveTo(collider, ToBullet(host.Position(), host.Rotation()) * pose);
		return;
	}
	SceneObject& root = collider.body->owner->Host();
	// Uses the poses of the two objects, not the body's, because an interpolated object is shown
	// elsewhere than its body while the offset between the objects still holds. With the root at x
	// = 10 and the host at x = 12, both unturned, the offset is 2.
	if (&root != &host) {
		pose =
			ToBullet(root.Position(), root.Rotation()).inverseTimes(ToBullet(host.Position(), host.Rotation())) * pose;
	}
	// Relative poses pick up rounding errors as the body moves, and without a tolerance these
	// would rebuild its shape again and again. The limits are 0.1 mm, as 1e-8 is a squared length,
	// and about 0.16 degrees. btFabs is there because q and -q are the same rotation.
	const btTransform& before = collider.inBody;
	if ((pose.getOrigin() - before.getOrigin()).length2() > 1e-8f ||
		btFabs(pose.getRotation().dot(before.getRotation())) < 1 - 1e-6f) {
		collider.inBody = pose;
		collider.body->isReshaped = true;
	}
	if (collider.body->isReshaped) RebuildShape(*collider.body);
	MoveTo(collider, collider.body->Transform() * collider.inBody);
}

void Simulation::MoveTo(ColliderState& collider, const btTransform& pose) {
	// A collider without a leaf goes on even at an equal pose, since it has yet to be inserted.
	if (collider.leaf && IsSame(pose, collider.pose)) return;
	collider.pose = pose;
	btVector3 min, max;
	collider.shape->getAabb(pose, min, max);
	btDbvtVolume volume = btDbvtVolume::FromMM(min, max);
	if (collider.leaf) {
		_tree.update(collider.leaf, volume);
	} else {
		collider.leaf = _tree.insert(volume, &collider);
	}

	// Triggers and parts of bodies need no object of their own in Bullet: triggers aren't solid,
	// and a body's parts belong to its compound shape.
	if (collider.body || collider.collider->IsTrigger()) return;
	if (collider.ground) {
		collider.ground->setWorldTransform(pose);
		_world.updateSingleAabb(collider.ground.get());
		return;
	}
	collider.ground = std::make_unique<btCollisionObject>();
	collider.ground->setCollisionShape(collider.shape.get());
	collider.ground->setWorldTransform(pose);
	// Keeps Bullet from refreshing the bounds of motionless ground in every step.
	collider.ground->setActivationState(ISLAND_SLEEPING);
	// Bullet calls SmoothEdges just for contacts in which one object has this flag.
	if (!collider.shape->isConvex()) {
		collider.ground->setCollisionFlags(collider.ground->getCollisionFlags() |
										   btCollisionObject::CF_CUSTOM_MATERIAL_CALLBACK);
	}
	SetSurface(*collider.ground, *collider.collider);
	// The mask leaves out the static group, so pieces of ground aren't paired with each other.
	_world.addCollisionObject(collider.ground.get(), btBroadphaseProxy::StaticFilter,
							  btBroadphaseProxy::AllFilter ^ btBroadphaseProxy::StaticFilter);
}

// Removes the collider from its body or the static ground, and from the tree.
void Simulation::Leave(ColliderState& collider) {
	// The collider must be off the list before the rebuild, or its shape would be put back into
	// the body. Each part is skipped if there is nothing to undo, so Leave may be called twice.
	if (BodyState* body = std::exchange(collider.body, nullptr)) {
		std::erase(body->colliders, &collider);
		RebuildShape(*body);
	}
	if (collider.ground) {
		_world.removeCollisionObject(collider.ground.get());
		collider.ground.reset();
	}
	if (collider.leaf) {
		_tree.remove(collider.leaf);
		collider.leaf = nullptr;
	}
}

// Bodies.

void Simulation::Add(Rigidbody& owner) {
	owner._state = std::make_unique<BodyState>();
	BodyState& body = *owner._state;
	body.owner = &owner;
	// All three poses start equal, so that interpolation doesn't sweep in from the origin.
	body.pose = body.previous = body.shown = PoseOf(owner.Host());
	body.body.setActivationState(DISABLE_DEACTIVATION);
	// Otherwise addRigidBody would replace the gravity that Configure has set with the world's.
	body.body.setFlags(BT_DISABLE_WORLD_GRAVITY);
	_bodies.push_back(&body);
	owner.Host().SetPoseListener(&_listener);
	Configure(body);
	// Colliders that were ground or part of a body further up are released and queued. The next
	// Place finds the body nearest to them, which may be another one below this.
	for (const Ref<Collider>& collider : owner.Host().GetAllBelow<Collider>()) {
		if (!collider->_state) continue;
		Leave(*collider->_state);
		_changed.push_back(&collider->Host());
	}
}

void Simulation::Remove(Rigidbody& owner) {
	// With the state gone from its owner, FindBody no longer finds this body when the released
	// colliders are placed again.
	std::unique_ptr<BodyState> body = std::move(owner._state);
	// Leave takes the collider off this list, which ends the loop.
	while (!body->colliders.empty()) {
		ColliderState& collider = *body->colliders.back();
		Leave(collider);
		_changed.push_back(&collider.collider->Host());
	}
	_world.removeRigidBody(&body->body);
	std::erase(_bodies, body.get());
}

void Simulation::Configure(BodyState& state) {
	btRigidBody& body = state.body;
	const Rigidbody& owner = *state.owner;
	bool wasFree = state.IsFree();
	// Bullet chooses a body's collision group when it is added, so a change between kinematic and
	// free needs it removed and added again.
	if (body.isInWorld()) _world.removeRigidBody(&body);

	state.isFree = !owner.IsKinematic();
	const bool isHeld = owner.IsKinematic() || owner.Walks();
	// Mass 0 means immovable to Bullet, hence the lower limit for the others. It also sets the
	// static flag, so the collision flags must be set after it. RebuildShape fills in the inertia.
	body.setMassProps(isHeld ? 0 : btMax(owner.Mass(), 1e-3f), btVector3(0, 0, 0));
	body.setCollisionFlags(isHeld ? btCollisionObject::CF_KINEMATIC_OBJECT : 0);
	body.setGravity(btVector3(0, owner.UsesGravity() ? Simulation::Gravity : 0, 0));
	// Bullet keeps the share (1 - damping) ^ seconds of the speed, which makes exp(-drag *
	// seconds). A drag of 1 gives a damping of 0.632 and leaves 98% after 0.02 s.
	body.setDamping(1 - std::exp(-owner.Drag()), 1 - std::exp(-owner.AngularDrag()));
	auto free = [&](Rigidbody::Axes axis) { return owner.Frozen() & axis ? 0.0f : 1.0f; };
	body.setLinearFactor({free(Rigidbody::MoveX), free(Rigidbody::MoveY), free(Rigidbody::MoveZ)});
	body.setAngularFactor({free(Rigidbody::TurnX), free(Rigidbody::TurnY), free(Rigidbody::TurnZ)});
	// A body that was free and stays free keeps its velocity, so changing its mass or drag in
	// flight doesn't stop it.
	if (!wasFree || !state.IsFree()) {
		// A body that becomes free starts with velocity 0.
		state.walk = {};
		body.setLinearVelocity(btVector3(0, 0, 0));
		body.setAngularVelocity(btVector3(0, 0, 0));
	}
	RebuildShape(state);
	_world.addRigidBody(&body);
	if (!state.IsFree() || !owner.Interpolates()) ShowAt(state, state.pose);
}

void Simulation::RebuildShape(BodyState& state) {
	state.isReshaped = false;
	while (state.shape.getNumChildShapes() > 0)
		state.shape.removeChildShapeByIndex(state.shape.getNumChildShapes() - 1);

	// Bullet can't simulate a free body with a concave shape.
	auto isPart = [&](const ColliderState& collider) {
		// Mesh colliders of a free body thus stay in the tree for queries but don't stop the body.
		return collider.shape && !collider.collider->IsTrigger() && (collider.shape->isConvex() || !state.IsFree());
	};
	// The box starts inside out. If no part widens it, min.x stays above max.x and the middle
	// becomes 0.
	btVector3 min(1e18f, 1e18f, 1e18f), max = -min;
	for (const ColliderState* collider : state.colliders) {
		if (!isPart(*collider)) continue;
		btVector3 low, high;
		collider->shape->getAabb(collider->inBody, low, high);
		min.setMin(low);
		max.setMax(high);
	}
	// Bullet turns a body around the origin of its shape, so the parts are shifted to put the
	// middle of their bounds there. For a capsule from y = 0 to y = 2, the middle is y = 1 and the
	// part moves down to 0.
	state.middle = min.x() <= max.x() ? (min + max) / 2 : btVector3(0, 0, 0);
	for (const ColliderState* collider : state.colliders) {
		if (!isPart(*collider)) continue;
		btTransform pose = collider->inBody;
		pose.setOrigin(pose.getOrigin() - state.middle);
		state.shape.addChildShape(pose, collider->shape.get());
		// A Bullet body has one surface, so the last part's material counts for all of it.
		SetSurface(state.body, *collider->collider);
	}
	if (state.IsFree() && !state.IsWalking()) {
		btVector3 inertia;
		// Can't divide by 0, because Configure gives a free body that doesn't walk at least 1e-3
		// kg.
		float mass = 1 / state.body.getInvMass();
		state.shape.calculateLocalInertia(mass, inertia);
		state.body.setMassProps(mass, inertia);
	}
	// The middle may have moved, and with it the place of Bullet's body, though the pose is the
	// same.
	SetTransform(state);
	Clean(state.body);
}

void Simulation::SetTransform(BodyState& state) {
	btTransform transform = state.Transform();
	transform.setOrigin(transform * state.middle);
	// Bullet derives a kinematic body's velocity from its movement, which would be wrong for a teleport.
	bool isLeap = (transform.getOrigin() - state.body.getWorldTransform().getOrigin()).length2() > 1;
	state.body.setWorldTransform(transform);
	// A kinematic or walking body that moves up to 1 m keeps its old interpolation transform. From
	// the difference Bullet gets the velocity with which it pushes others: 0.1 m in a step of 0.02
	// s is 5 m/s.
	if ((state.IsFree() && !state.IsWalking()) || isLeap) state.body.setInterpolationWorldTransform(transform);
	if (state.body.isInWorld()) _world.updateSingleAabb(&state.body);
}

void Simulation::MoveTo(BodyState& body, BodyState::Pose pose) {
	// `previous` stays as it is, so an interpolated object glides to the new pose. TakePose sets
	// both, which makes it jump.
	body.pose = pose;
	SetTransform(body);
	for (ColliderState* collider : body.colliders) MoveTo(*collider, body.Transform() * collider->inBody);
	if (!body.IsFree() || !body.owner->Interpolates()) ShowAt(body, pose);
}

// Sets the pose of the object, but not of the body.
void Simulation::ShowAt(BodyState& body, BodyState::Pose pose) {
	SceneObject& host = body.owner->Host();
	if (!IsSame(pose.position, body.shown.position) || !IsSame(pose.rotation, body.shown.rotation)) {
		host.SetPose(pose.position, pose.rotation);
	}
	// Read back from the object rather than copied from `pose`: TakePose compares bits, and a
	// rounding difference would pass for a move by the game.
	body.shown = PoseOf(host);
}

// Takes over the object's position or rotation, whichever the game has changed since ShowAt.
void Simulation::TakePose(BodyState& body) {
	BodyState::Pose now = PoseOf(body.owner->Host());
	bool isMoved = !IsSame(now.position, body.shown.position), isTurned = !IsSame(now.rotation, body.shown.rotation);
	body.shown = now;
	// Position and rotation are taken separately. If the game just turns an interpolated object,
	// the body keeps its own position instead of falling back to the one shown.
	if (isMoved) body.pose.position = body.previous.position = now.position;
	if (isTurned) body.pose.rotation = body.previous.rotation = now.rotation;
	if (isMoved || isTurned) SetTransform(body);
}

void Simulation::TakeChanges() {
	// Bodies first, because the poses of colliders depend on them.
	for (std::size_t i = 0; i < _changed.size(); i++) {
		// The object may have gone since it was noted.
		if (!_changed[i]) continue;
		for (Component* component : _changed[i]->Components()) {
			if (auto* collider = dynamic_cast<Collider*>(component)) {
				if (collider->_state) _placing.push_back(collider->_state.get());
			} else if (auto* body = dynamic_cast<Rigidbody*>(component)) {
				if (body->_state) TakePose(*body->_state);
			}
		}
	}
	_changed.clear();
	for (ColliderState* collider : _placing) Place(*collider);
	_placing.clear();
}

void Simulation::Step(float seconds) {
	Update();
	// Show interpolates from these poses, so they are saved before anything moves.
	for (BodyState* body : _bodies) body->previous = body->pose;
	bool hasWork = false; // whether Bullet has a body to move
	for (BodyState* body : _bodies) {
		if (body->IsWalking()) Walk(*body, seconds);
		hasWork |= body->IsFree() && !body->IsWalking();
	}
	// With 0 substeps, Bullet makes one step of exactly this length and keeps no remainder of
	// time.
	if (hasWork) _world.stepSimulation(seconds, 0);
	for (BodyState* body : _bodies) {
		if (!body->IsFree() || body->IsWalking()) continue;
		btTransform before = body->Transform();
		// Must run before the transform is read, since it may set the body back. It starts where
		// the body's middle was before the step.
		StopAtGround(*body, before * body->middle);
		btTransform now = body->body.getWorldTransform();
		// Undoes the shift by the middle, from the centre of Bullet's body back to the origin of
		// the object.
		now.setOrigin(now * -body->middle);
		if (now == before) continue;
		// Keeps the rotation's exact bits unless it has changed, because IsSame compares them.
		if (now.getBasis() == before.getBasis()) {
			body->pose.position = FromBullet(now.getOrigin());
		} else {
			body->pose = {FromBullet(now.getOrigin()), FromBullet(now.getRotation())};
		}
		for (ColliderState* collider : body->colliders) MoveTo(*collider, body->Transform() * collider->inBody);
		if (!body->owner->Interpolates()) ShowAt(*body, body->pose);
	}
	// Pairs are sought once all bodies have their new poses. The callbacks come last because they
	// may add or remove bodies, which would upset the loops above.
	FindPairs();
	TellPairs();
}

// Continuous collision with the static ground: a fast body would pass through a thin floor within a step.
void Simulation::StopAtGround(BodyState& state, const btVector3& from) {
	if (state.shape.getNumChildShapes() == 0) return;
	btVector3 min, max;
	state.shape.getAabb(btTransform::getIdentity(), min, max);
	// The sphere's radius is a quarter of the shortest side: a box of 1 by 2 by 0.4 m gets 0.1 m.
	// A body that moves less than that in a step is left to Bullet's own contacts.
	float radius = btMin(btMin(max.x() - min.x(), max.y() - min.y()), max.z() - min.z()) / 4;
	btTransform transform = state.body.getWorldTransform();
	btVector3 way = transform.getOrigin() - from;
	float length = way.length();
	if (length < radius) return;

	btVector3 direction = way / length;
	btSphereShape sphere(radius);
	btTransform start(btMatrix3x3::getIdentity(), from);
	std::optional<contact::Meeting> nearest;
	Along(from, btVector3(radius, radius, radius), direction, length, [&](ColliderState& collider) {
		// The first collider's layers stand for the whole body here.
		if (!collider.ground || !MayTouch(*state.colliders.front(), collider)) return;
		// Back faces count, so a mesh also stops a body from behind. Ground that the sphere
		// touches at the start is ignored, or it would hold the body in place.
		auto meeting = contact::Sweep(collider.AsPlaced(), {sphere, start}, direction, length, true, false);
		if (!meeting) return;
		nearest = meeting;
		// Later sweeps are no longer than this, so a further meeting can replace `nearest` without
		// a comparison.
		length = meeting->distance;
	});
	if (!nearest) return;
	transform.setOrigin(from + direction * nearest->distance);
	state.body.setWorldTransform(transform);
	state.body.setInterpolationWorldTransform(transform);
	btVector3 velocity = state.body.getLinearVelocity();
	// Takes away just the part of the velocity that goes into the surface: (3, -10, 0) on a floor
	// with normal (0, 1, 0) becomes (3, 0, 0). A body that is already moving away has a positive
	// product and keeps its velocity.
	state.body.setLinearVelocity(velocity - nearest->normal * btMin(velocity.dot(nearest->normal), 0.0f));
}

void Simulation::Show(float ratio) {
	for (BodyState* body : _bodies) {
		if (!body->IsFree() || !body->owner->Interpolates()) continue;
		// At ratio 0.25, a body that went from x = 2 to x = 4 is shown at 2.5. An unchanged
		// rotation skips Slerp, whose rounding could alter its bits.
		ShowAt(*body, {Lerp(body->previous.position, body->pose.position, ratio),
					   IsSame(body->previous.rotation, body->pose.rotation)
						   ? body->pose.rotation
						   : Slerp(body->previous.rotation, body->pose.rotation, ratio)});
	}
}

// Trigger and collision callbacks.

void Simulation::FindPairs() {
	Update();
	auto earlier = [](const Pair& a, const Pair& b) { return a.key < b.key; };
	_found.clear();
	for (BodyState* body : _bodies) {
		for (ColliderState* collider : body->colliders) {
			if (!collider->leaf) continue;
			const btDbvtVolume& box = collider->leaf->volume;
			// The search uses the wider gap, or pairs that are just drifting apart would be missed
			// and end too early.
			btVector3 margin(PartingGap, PartingGap, PartingGap);
			float length = 0;
			Along(box.Center(), box.Extents() + margin, btVector3(0, 0, 0), length, [&](ColliderState& other) {
				// Two bodies find each other from both sides, and the pair is kept from the side
				// with the lower number. Colliders without a body are found from one side,
				// whatever their number.
				if (other.body == body || (other.body && other.number < collider->number)) return;
				bool isTrigger = collider->collider->IsTrigger() || other.collider->IsTrigger();
				// Solid contacts need a free body on at least one side. For triggers, a kinematic
				// body will do.
				if (!isTrigger && !body->IsFree() && !(other.body && other.body->IsFree())) return;
				if (other.number == body->walk.floor || !MayTouch(*collider, other)) return;
				auto [low, high] = std::minmax(collider->number, other.number);
				// The lower number goes into the upper half, so the key is the same from either
				// side: 3 and 7 give 3 << 32 | 7.
				Pair pair{std::uint64_t(low) << 32 | high, collider, &other, isTrigger, false};
				auto known = std::lower_bound(_pairs.begin(), _pairs.end(), pair, earlier);
				bool touch = known != _pairs.end() && known->key == pair.key;
				if (touch) pair.isTold = known->isTold;
				// At a distance of 0.02 m, a known pair goes on but a new one doesn't begin. A
				// trigger must really be touched to begin.
				float gap = touch ? PartingGap : isTrigger ? 0 : TouchingGap;
				if (contact::Touch(collider->AsPlaced(), other.AsPlaced(), gap)) _found.push_back(pair);
			});
		}
	}
	std::sort(_found.begin(), _found.end(), earlier);

	// Pairs that have ended stay in the list until their callback.
	_news.clear();
	// Ended pairs are appended behind the first `count` entries, which alone are sorted, so the
	// binary search must stop there.
	const std::size_t count = _found.size();
	for (const Pair& pair : _pairs) {
		if (std::binary_search(_found.begin(), _found.begin() + count, pair, earlier)) continue;
		_news.push_back({pair.key, false});
		_found.push_back(pair);
	}
	for (std::size_t i = 0; i < count; i++) {
		if (!_found[i].isTold) _news.push_back({_found[i].key, true});
	}
	// TellPairs searches the list by key, so the appended pairs must be sorted in.
	std::sort(_found.begin(), _found.end(), earlier);
	std::swap(_pairs, _found);
}

void Simulation::TellPairs() {
	for (const News& news : _news) {
		// Looked up anew for each item, because callbacks may change _pairs.
		auto found = std::lower_bound(_pairs.begin(), _pairs.end(), news.key,
									  [](const Pair& pair, std::uint64_t key) { return pair.key < key; });
		if (found == _pairs.end() || found->key != news.key)
			continue; // an earlier callback has removed one of the colliders
		// A copy, since the entry may be gone or moved once a callback runs.
		Pair pair = *found;
		if (news.isEnter) {
			// Marked before the call: if the callback removes one of the colliders, EndPairs must
			// report the exit. An ended pair is erased first for the opposite reason, so that its
			// exit isn't told twice.
			found->isTold = true;
		} else {
			_pairs.erase(found);
		}
		Tell(pair, news.isEnter);
	}
}

// Ends the pairs of a collider that is removed, with their callbacks.
void Simulation::EndPairs(const ColliderState& collider) {
	auto isIts = [&](const Pair& pair) { return pair.a == &collider || pair.b == &collider; };
	// Searches from the start after each pair, as a callback may have changed the list and made
	// the iterator invalid.
	for (auto found = std::find_if(_pairs.begin(), _pairs.end(), isIts); found != _pairs.end();
		 found = std::find_if(_pairs.begin(), _pairs.end(), isIts)) {
		Pair pair = *found;
		_pairs.erase(found);
		// A pair whose enter was not yet told ends silently.
		if (pair.isTold) Tell(pair, false);
	}
}

void Simulation::Tell(const Pair& pair, bool isEnter) {
	using Call = void (Component::*)(Ref<Collider>);
	const Call call = pair.isTrigger ? isEnter ? &Component::OnTriggerEnter : &Component::OnTriggerExit
					  : isEnter      ? &Component::OnCollisionEnter
									 : &Component::OnCollisionExit;
	// Holds references to the collider and object, because a callback may destroy the states that
	// the pair points to.
	struct Side {
		explicit Side(const ColliderState& state)
			: collider(state.collider), body(state.body ? &state.body->owner->Host() : nullptr) {}
		Ref<Collider> collider;
		Ref<SceneObject> body;
	} a(*pair.a), b(*pair.b);
	auto tell = [&](Ref<SceneObject> object, Ref<Collider> other) {
		if (!object) return;
		// Borrows the shared list to reuse its memory. A Tell nested inside a callback finds an
		// empty one and doesn't disturb this loop.
		std::vector<Ref<Component>> listeners = std::exchange(_told, {});
		// A copy, because callbacks may add or remove components of the object.
		listeners.assign(object->Components().begin(), object->Components().end());
		for (const Ref<Component>& listener : listeners) {
			if (!listener || listener->_ending) continue;
			// An error in one listener is logged and doesn't keep the others from being told.
			try {
				((*listener).*call)(other);
			} catch (...) {
				LogCaughtError(listener ? listener->Describe().c_str() : "a component that is gone");
			}
		}
		_told = std::move(listeners);
	};
	for (auto [self, other] : {std::pair(&a, &b), std::pair(&b, &a)}) {
		// Checked again for each side, since callbacks for the first may have destroyed the
		// second's collider.
		Ref<SceneObject> host = self->collider ? &self->collider->Host() : nullptr;
		tell(host, other->collider);
		// A collider on a child object is reported both there and at its body's object. When they
		// are the same object, it is told once.
		if (self->body != host) tell(self->body, other->collider);
	}
}
