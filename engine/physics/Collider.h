#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/Layers.h"

#include <cstdint>
#include <memory>
#include <vector>

class btCollisionShape;
class PhysicsMaterial;
class Rigidbody;

// The collision shape of a scene object. It belongs to the nearest Rigidbody on its object or
// above it and moves with that; without one it is a static part of the ground.
// A trigger blocks nothing, but reports which colliders enter and leave it. One of the two has to belong to a
// body: static colliders don't notice each other.
class Collider : public Component {
public:
	// In content, a second BoxCollider on an object is another component, and doesn't change the first.
	static constexpr bool StandsSeveralTimes = true;

	bool IsTrigger() const { return _trigger; }
	void SetTrigger(bool trigger);

	// A mask of layers that it doesn't collide with, in addition to those of the layer table.
	std::uint32_t ExcludedLayers() const { return _excludedLayers.bits; }
	void SetExcludedLayers(std::uint32_t mask);

	Ref<PhysicsMaterial> Material() const { return _material; }
	void SetMaterial(Ref<PhysicsMaterial> material);

	// None for a static collider.
	Ref<Rigidbody> Body() const;

	// Its axis-aligned bounding box in the world. A disabled or hidden collider has an empty one at its
	// object's position.
	Bounds GetBounds() const;

	// Its surface in the world: three corners for each triangle, clockwise seen from outside. Disabled
	// colliders and those of templates have one too.
	std::vector<Vector3> Triangles() const;

	void OnEnable() override;
	void OnDisable() override;

	static void Publish(Publisher&);

protected:
	Collider();
	~Collider() override;

	// Call it when the size or shape has changed.
	void Reshape();

private:
	friend class Simulation;

	// For Simulation: the shape at that scale, and its centre in the object's own space.
	virtual std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const = 0;
	virtual Vector3 Middle() const = 0;

	std::unique_ptr<struct ColliderState> _state; // while it is enabled
	Ref<PhysicsMaterial> _material;
	LayerMask _excludedLayers;
	bool _trigger = false;
};

// Centre and size are in the object's own space, so its scale applies to them. So are those of the others.
class BoxCollider : public Collider {
public:
	Vector3 Center() const { return _center; }
	void SetCenter(Vector3 center);
	Vector3 Size() const { return _size; }
	void SetSize(Vector3 size);

	static void Publish(Publisher&);

private:
	std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
	Vector3 Middle() const override { return _center; }

	Vector3 _center;
	Vector3 _size = Vector3::One;
};

class SphereCollider : public Collider {
public:
	Vector3 Center() const { return _center; }
	void SetCenter(Vector3 center);
	float Radius() const { return _radius; }
	void SetRadius(float radius);

	static void Publish(Publisher&);

private:
	std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
	Vector3 Middle() const override { return _center; }

	Vector3 _center;
	float _radius = 0.5f;
};

// Its axis is y unless set otherwise. The height includes both round ends.
class CapsuleCollider : public Collider {
public:
	enum class Axis { X, Y, Z };

	Vector3 Center() const { return _center; }
	void SetCenter(Vector3 center);
	float Radius() const { return _radius; }
	void SetRadius(float radius);
	float Height() const { return _height; }
	void SetHeight(float height);
	Axis Direction() const { return _direction; }
	void SetDirection(Axis direction);

	static void Publish(Publisher&);

private:
	std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const override;
	Vector3 Middle() const override { return _center; }

	Vector3 _center;
	float _radius = 0.5f;
	float _height = 2;
	Axis _direction = Axis::Y;
};
