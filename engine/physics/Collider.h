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

// The touchable form of a scene object. It belongs to the nearest Rigidbody on its object or
// above it and moves with that; without one it is a part of the ground that others run into.
// A trigger blocks nothing, but reports who enters and leaves it. Of two that meet, one has to belong to a
// body: parts of the ground don't notice each other.
class Collider : public Component {
public:
	// An object may have several of a kind: a second BoxCollider in content adds to the first.
	static constexpr bool StandsSeveralTimes = true;

	bool IsTrigger() const { return _trigger; }
	void SetTrigger(bool trigger);

	// A mask of layers whose colliders it passes through, beside those of the layer table.
	std::uint32_t ExcludedLayers() const { return _excludedLayers.bits; }
	void SetExcludedLayers(std::uint32_t mask);

	Ref<PhysicsMaterial> Material() const { return _material; }
	void SetMaterial(Ref<PhysicsMaterial> material);

	// None for a part of the ground.
	Ref<Rigidbody> Body() const;

	// The box around it along the axes of the world. Its highest point is GetBounds().Max().y.
	// Of a collider that is switched off or hidden: empty, at the place of its object.
	Bounds GetBounds() const;

	// Its surface in the world, three corners a triangle, clockwise seen from outside. Also that of a
	// collider that is off or belongs to a template.
	std::vector<Vector3> Triangles() const;

	void OnEnable() override;
	void OnDisable() override;

	static void Publish(Publisher&);

protected:
	Collider();
	~Collider() override;

	// Its measures have changed.
	void Reshape();

private:
	friend class Simulation;

	// For physics: the form at that scale, and where its middle lies in the object's own space.
	virtual std::unique_ptr<btCollisionShape> MakeShape(Vector3 scale) const = 0;
	virtual Vector3 Middle() const = 0;

	std::unique_ptr<struct ColliderState> _state; // while it is on
	Ref<PhysicsMaterial> _material;
	LayerMask _excludedLayers;
	bool _trigger = false;
};

// Measures are those of the object's own space: its scale applies to them.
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

// Stands upright unless told otherwise. The height includes both round ends.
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
