#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"

#include <memory>

class Collider;
namespace keys::CharacterParam {
enum Defs : int32_t;
}

namespace chara {

class CharacterBase;
class CharacterInputBase;
class NpcCharacter;

// Lets a character mount an animal and get off again. While it rides, the rider hangs below the mount, and its
// action states steer the mount through the mount's input.
class RideController : public std::enable_shared_from_this<RideController> {
public:
	static constexpr float ON_FOOT = -1; // the animator's "RideType" while not riding

	enum class State { CanRide, Riding, CanUnRide, UnRiding }; // on foot, mounting, mounted, dismounting

	virtual ~RideController() = default;

	void Initialize(Ref<CharacterBase> chara) { _chara = chara; }
	virtual void OnUpdate(CharacterInputBase& input) {}
	virtual void OnContactOther(Ref<Collider> other) {}

	bool IsRiding() const { return _state != State::CanRide; }
	bool CanRide() const { return _state == State::CanRide; }
	Ref<NpcCharacter> RidingAnimal() const { return _ridingAnimal; }
	Vector3 UnridePos() const { return _unridePos; } // where the rider will land
	float MotionSpd = 1;
	Ref<NpcCharacter> FluteAnimal; // It was called, and is on its way.

	// Each is its start, the rider's motion, and its end.
	Task<> Mount(Ref<NpcCharacter> animal);
	Task<> Unride();
	virtual void RideStart(Ref<NpcCharacter> animal);
	virtual void RideEnd();
	void UnRideStart();
	virtual void UnRideEnd();

	// For a contest: makes an animal of that kind, which belongs to nobody, where the rider stands, and mounts it.
	Task<> RideBorrowed(keys::CharacterParam::Defs kind);

protected:
	State _state = State::CanRide;
	Ref<CharacterBase> _chara;
	Ref<NpcCharacter> _ridingAnimal;

private:
	Vector3 FindUnridePos() const;
	void LeaveSaddle();
	void SetMountsCollision(bool isOn);

	Vector3 _unridePos;
};

// Villagers ride only in contests.
class NpcRideController final : public RideController {
public:
	void RideStart(Ref<NpcCharacter> animal) override;
	void RideEnd() override;
	Task<> TournamentRide(keys::CharacterParam::Defs kind) { return RideBorrowed(kind); }
};

}
