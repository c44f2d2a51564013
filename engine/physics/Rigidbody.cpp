/*
 * Passes the settings and poses of a body on to the simulation. _state exists while the body is
 * simulated; without it, poses are read from and written to the object itself, and settings are
 * just stored until OnEnable. Setters that change a value call Configure, which applies all
 * settings to Bullet anew.
 */
#include "engine/physics/Rigidbody.h"

#include "engine/physics/Simulation.h"
#include "engine/world/Publish.h"

COMPONENT(Rigidbody)

Rigidbody::Rigidbody() = default;
// Defined here because the unique_ptr needs the complete BodyState to delete it.
Rigidbody::~Rigidbody() = default;

void Rigidbody::Publish(Publisher& body) {
	body.Optional("mass", &Rigidbody::_mass);
	body.Optional("drag", &Rigidbody::_drag);
	body.Optional("angularDrag", &Rigidbody::_angularDrag);
	body.Optional("frozen", &Rigidbody::_frozen);
	body.Optional("gravity", &Rigidbody::_gravity);
	body.Optional("kinematic", &Rigidbody::_kinematic);
	body.Optional("walks", &Rigidbody::_walks);
	body.Optional("interpolate", &Rigidbody::_interpolate);
}

void Rigidbody::OnEnable() {
	if (Simulation* simulation = Simulation::Get()) simulation->Add(*this);
}

void Rigidbody::OnDisable() {
	Simulation* simulation = Simulation::Get();
	// The simulation's destructor takes the states away, so a body that is disabled afterwards has
	// nothing to remove.
	if (simulation && _state) simulation->Remove(*this);
}

void Rigidbody::Configure() {
	if (_state) Simulation::Get()->Configure(*_state);
}

Vector3 Rigidbody::Velocity() const {
	if (!_state) return Vector3::Zero;
	// Bullet holds a walking body as kinematic, so its velocity is kept apart in `walk`.
	return _state->IsWalking() ? _state->walk.velocity : FromBullet(_state->body.getLinearVelocity());
}

void Rigidbody::SetVelocity(Vector3 velocity) {
	// A velocity set on a disabled or kinematic body is dropped, not kept for later.
	if (!_state || _kinematic) return;
	if (_walks) {
		_state->walk.velocity = velocity;
	} else {
		_state->body.setLinearVelocity(ToBullet(velocity));
	}
}

Vector3 Rigidbody::Position() const {
	if (!_state) return Host().Position();
	Simulation::Get()->Update();
	return _state->pose.position;
}

void Rigidbody::SetPosition(Vector3 position) {
	if (!_state) return Host().SetPosition(position);
	// Comes before the pose is read: a rotation that the game has just given the object would
	// otherwise be overwritten with the body's old one.
	Simulation::Get()->Update();
	Simulation::Get()->MoveTo(*_state, {position, _state->pose.rotation});
}

Quaternion Rigidbody::Rotation() const {
	if (!_state) return Host().Rotation();
	Simulation::Get()->Update();
	return _state->pose.rotation;
}

void Rigidbody::SetRotation(Quaternion rotation) {
	if (!_state) return Host().SetRotation(rotation);
	Simulation::Get()->Update();
	Simulation::Get()->MoveTo(*_state, {_state->pose.position, rotation});
}

void Rigidbody::SetMass(float kilograms) {
	if (_mass == kilograms) return;
	_mass = kilograms;
	Configure();
}

void Rigidbody::SetDrag(float drag) {
	if (_drag == drag) return;
	_drag = drag;
	Configure();
}

void Rigidbody::SetGravity(bool gravity) {
	if (_gravity == gravity) return;
	_gravity = gravity;
	Configure();
}

void Rigidbody::SetKinematic(bool kinematic) {
	if (_kinematic == kinematic) return;
	_kinematic = kinematic;
	Configure();
}

void Rigidbody::SetWalks(bool walks) {
	if (_walks == walks) return;
	_walks = walks;
	Configure();
}

void Rigidbody::SetFrozen(Axes axes) {
	if (_frozen == axes) return;
	_frozen = axes;
	Configure();
}

void Rigidbody::SetInterpolate(bool interpolate) {
	if (_interpolate == interpolate) return;
	_interpolate = interpolate;
	Configure();
}
