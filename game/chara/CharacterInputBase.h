#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"

namespace chara {

class CharacterBase;

// The action buttons, named by their places on a pad.
enum class ActionSet { East, South, West, North, Max };

// What a character wants to do in this frame. The player's devices or a villager's behaviour tree write it, and the
// action states read it. This base wants nothing.
class CharacterInputBase {
public:
	virtual ~CharacterInputBase() = default;

	// The direction to go in, in the world. A length of 0.2 or less stands still.
	virtual Vector3 MoveVec() const { return _moveVec; }
	virtual void SetMoveVec(Vector3 moveVec) { _moveVec = moveVec; }

	virtual void Initialize(Ref<CharacterBase> character) { IsLimitedMove = false; }
	virtual void Update() {}

	virtual void SetAction(ActionSet button) {}
	virtual bool IsTriggerEast() const { return false; }
	virtual bool IsHoldEast() const { return false; }
	virtual bool IsTriggerSouth() const { return false; }
	virtual bool IsTriggerWest() const { return false; }
	virtual bool IsTriggerNorth() const { return false; }
	virtual bool IsTriggerDash() const { return false; }
	virtual bool IsTriggerSneak() const { return false; }
	virtual bool IsTriggerDown() const { return false; }

	virtual void SetActiveTrackMove(bool isActive) {}
	virtual bool IsActiveTrackMove() const { return true; }

	virtual void OnEventStart() {}
	virtual void OnEventEnd() {}
	virtual void StartGamepadEvent() {}

	bool IsRunning = false;
	bool IsLimitedMove = false;
	bool IsLockedUpdate = false;
	float Speed = -1;     // metres a second; below 0, the character's row decides
	float TurnSpeed = -1; // degrees a second; below 0, the character's row decides

protected:
	Vector3 _moveVec;
};

} // namespace chara
