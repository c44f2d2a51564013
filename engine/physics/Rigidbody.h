#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <memory>

// Simulates its object, with all colliders on and below it: the body falls, is stopped by
// obstacles and pushes lighter bodies. A kinematic body goes where
// the game puts it and pushes others without being pushed.
class Rigidbody : public Component {
public:
	enum Axes : std::uint8_t {
		None = 0,
		MoveX = 2,
		MoveY = 4,
		MoveZ = 8,
		Move = MoveX | MoveY | MoveZ,
		TurnX = 16,
		TurnY = 32,
		TurnZ = 64,
		Turn = TurnX | TurnY | TurnZ
	};

	Rigidbody();
	~Rigidbody() override;

	Vector3 Velocity() const; // metres a second
	void SetVelocity(Vector3 velocity);

	// The body's pose. The object has the same one, unless it is interpolated between two steps.
	Vector3 Position() const;
	void SetPosition(Vector3 position);
	Quaternion Rotation() const;
	void SetRotation(Quaternion rotation);

	float Mass() const { return _mass; }
	void SetMass(float kilograms);
	// Linear drag: at 1, about 37% of the speed is left after a second.
	float Drag() const { return _drag; }
	void SetDrag(float drag);
	float AngularDrag() const { return _angularDrag; }
	bool UsesGravity() const { return _gravity; }
	void SetGravity(bool gravity);
	bool IsKinematic() const { return _kinematic; }
	void SetKinematic(bool kinematic);
	Axes Frozen() const { return _frozen; }
	void SetFrozen(Axes axes);
	// Whether the object is placed between the body's last two steps, to move smoothly at any frame rate.
	bool Interpolates() const { return _interpolate; }
	void SetInterpolate(bool interpolate);

	// A body that walks goes where its velocity says, upright and without friction: it slides along walls and other
	// bodies, takes steps and slopes as Walking allows, and keeps to the floor. Nothing pushes it. Its origin lies at
	// its feet, and it has an upright capsule.
	bool Walks() const { return _walks; }
	void SetWalks(bool walks);

	void OnEnable() override;
	void OnDisable() override;

	static void Publish(Publisher&);

private:
	friend class Simulation;

	void Configure();

	std::unique_ptr<struct BodyState> _state; // while it is enabled
	float _mass = 1;
	float _drag = 0;
	float _angularDrag = 0.05f;
	Axes _frozen = None;
	bool _gravity = true;
	bool _kinematic = false;
	bool _interpolate = false;
	bool _walks = false;
};
