#pragma once

#include "engine/base/Task.h"

class Collider;

namespace chara {

class CharacterBase;
class CharacterInputBase;

// Lets a character mount an animal, ride it and get off again.
// Stand-in: nobody mounts.
class RideController {
public:
	virtual ~RideController() = default;

	virtual void Initialize(Ref<CharacterBase> chara) {}
	virtual void OnUpdate(CharacterInputBase& input) {}
	virtual void OnContactOther(Ref<Collider> other) {}

	bool IsRiding() const { return false; }
	bool CanRide() const { return true; } // on foot, and neither mounting nor dismounting
	Ref<CharacterBase> RidingAnimal() const { return nullptr; }
	float MotionSpd = 1;

	Task<> Unride() { co_return; }
	virtual void UnRideEnd() {}
};

class PlayerRideController final : public RideController {};
class NpcRideController final : public RideController {};

}
