#pragma once

#include "engine/physics/Collider.h"
#include "engine/physics/Contact.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"

#include <BulletCollision/BroadphaseCollision/btDbvt.h>

#include <memory>
#include <vector>

struct BodyState;

// The simulation's data of an enabled collider.
struct ColliderState {
	contact::Placed AsPlaced() const { return {*shape, pose}; }

	Ref<Collider> collider;
	std::uint32_t number;
	std::unique_ptr<btCollisionShape> shape; // none for a mesh without triangles
	Vector3 scale;                           // the scale that the shape was made for
	btTransform pose;                        // the shape's, in the world
	btTransform inBody;                      // the shape's, relative to the body
	BodyState* body = nullptr;
	btDbvtNode* leaf = nullptr;
	std::unique_ptr<btCollisionObject> ground; // Bullet's static object, when it has no body
};

// The simulation's data of an enabled body. The object of an interpolated body lags slightly behind `pose`.
struct BodyState {
	struct Pose {
		Vector3 position;
		Quaternion rotation;
	};

	btTransform Transform() const { return ToBullet(pose.position, pose.rotation); }
	// A free body isn't kinematic. Bullet moves it, unless it walks: then Bullet treats it as kinematic.
	bool IsFree() const { return isFree; }
	bool IsWalking() const { return isFree && owner->Walks(); }

	Rigidbody* owner;
	Pose pose, previous;
	Pose shown; // the object's pose when it was last compared
	btCompoundShape shape{false};
	btVector3 middle{0, 0, 0}; // centre of mass, relative to the object
	btRigidBody body{0, nullptr, &shape};
	std::vector<ColliderState*> colliders;
	bool isReshaped = true;
	bool isFree = false;

	struct {
		Vector3 velocity;
		std::uint32_t floor = 0; // ColliderState::number of the collider that it stands on; 0: it is in the air
	} walk;
};

// All enabled colliders and bodies: a tree of colliders for queries, Bullet's dynamics for
// the bodies, and the pairs that touch. Objects report when they are moved; call Update before reading
// poses.
class Simulation {
public:
	static constexpr float Gravity = -9.81f;

	Simulation();
	~Simulation();

	// None while physics isn't open.
	static Simulation* Get() { return _present.get(); }

	void Add(Collider& collider);
	void Remove(Collider& collider);
	void Reshape(ColliderState& collider);
	void ChangeFilter(ColliderState& collider); // after changes of its layers, trigger switch or material

	void Add(Rigidbody& body);
	void Remove(Rigidbody& body);
	void Configure(BodyState& body); // after changes of its Rigidbody's settings
	void MoveTo(BodyState& body, BodyState::Pose pose);

	void Update() {
		if (!_changed.empty()) TakeChanges();
	}
	void Step(float seconds);
	void Show(float ratio);

	// Visits the colliders whose bounding boxes are hit by a moving box. The visitor may shorten the length.
	template <class Visit>
	void Along(const btVector3& center, const btVector3& halfSize, const btVector3& direction, float& length,
			   Visit visit) const;

	static bool MayTouch(const ColliderState& a, const ColliderState& b);

private:
	friend class PhysicsWorld;

	// Two colliders that touch.
	struct Pair {
		std::uint64_t key; // made of both colliders' numbers
		ColliderState *a, *b;
		bool isTrigger;
		bool isTold;
	};
	struct News {
		std::uint64_t key;
		bool isEnter;
	};

	// Static, because objects may outlive the simulation.
	struct Listener final : PoseListener {
		void OnPoseChanged(SceneObject& object) override;
	};

	void TakeChanges();
	void TakePose(BodyState& body);
	void ShowAt(BodyState& body, BodyState::Pose pose);
	void SetTransform(BodyState& body);
	void RebuildShape(BodyState& body);
	void StopAtGround(BodyState& body, const btVector3& from);
	void Walk(BodyState& body, float seconds);
	void Clean(btCollisionObject& object);
	static BodyState* FindBody(const SceneObject& object);
	void Place(ColliderState& collider);
	void MoveTo(ColliderState& collider, const btTransform& pose);
	void Leave(ColliderState& collider);

	void FindPairs();
	void TellPairs();
	void EndPairs(const ColliderState& collider);
	void Tell(const Pair& pair, bool isEnter);

	static std::unique_ptr<Simulation> _present;
	static Listener _listener;

	// States that were still enabled when physics closed. Bullet refers to them until it is destroyed.
	std::vector<std::unique_ptr<ColliderState>> _lastColliders;
	std::vector<std::unique_ptr<BodyState>> _lastBodies;

	btDefaultCollisionConfiguration _configuration;
	btCollisionDispatcher _dispatcher{&_configuration};
	btDbvtBroadphase _broadphase;
	btSequentialImpulseConstraintSolver _solver;
	btDiscreteDynamicsWorld _world{&_dispatcher, &_broadphase, &_solver, &_configuration};

	btDbvt _tree; // its leaves carry ColliderStates
	mutable std::vector<const btDbvtNode*> _visiting;
	std::vector<Ref<SceneObject>> _changed; // objects whose poses may have changed
	std::vector<ColliderState*> _placing;
	std::vector<BodyState*> _bodies;
	std::vector<Pair> _pairs; // sorted by key
	std::vector<Pair> _found;
	std::vector<Ref<Component>> _told; // the components that hear of a pair
	std::vector<News> _news;
	std::uint32_t _lastNumber = 0;
};

template <class Visit>
void Simulation::Along(const btVector3& center, const btVector3& halfSize, const btVector3& direction, float& length,
					   Visit visit) const {
	if (!_tree.m_root) return;
	btVector3 inverse;
	for (int axis = 0; axis < 3; axis++) {
		inverse[axis] = btFabs(direction[axis]) > 1e-12f ? 1 / direction[axis] : 1e18f;
	}
	const std::size_t bottom = _visiting.size(); // a visitor may start a query of its own
	_visiting.push_back(_tree.m_root);
	while (_visiting.size() > bottom) {
		const btDbvtNode* node = _visiting.back();
		_visiting.pop_back();
		btVector3 low = (node->volume.Mins() - halfSize - center) * inverse;
		btVector3 high = (node->volume.Maxs() + halfSize - center) * inverse;
		btVector3 near = low, far = low;
		near.setMin(high);
		far.setMax(high);
		float enter = btMax(btMax(near.x(), near.y()), btMax(near.z(), 0.0f));
		float leave = btMin(btMin(far.x(), far.y()), btMin(far.z(), length));
		if (enter > leave) continue;
		if (node->isleaf()) {
			visit(*static_cast<ColliderState*>(node->data));
		} else {
			_visiting.push_back(node->childs[0]);
			_visiting.push_back(node->childs[1]);
		}
	}
}
