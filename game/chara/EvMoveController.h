#pragma once

#include "engine/base/Object.h"
#include "game/chara/INavMoveKickOwner.h"
#include "game/core/util/ValueAnimation.h"
#include "masterdata/ActionStateId.h"

namespace chara {

class CharacterBase;
class PlayerNavMove;

// Moves and turns a character for a script, apart from its input. One move runs at a time, and a new one replaces
// it. Speeds are in metres or degrees a second, times in seconds.
class EvMoveController final : public INavMoveKickOwner {
public:
	enum class State { None, EvWalk, EvRun, TurnTo, EvNavMove, EvSlide };

	void Initialize(Ref<CharacterBase> chara);
	// Takes the unscaled time of the frame, but stands still while the time scale is 0.
	void Update(float dt);

	// In a straight line over the ground. A goal closer than 0.1 m starts nothing.
	void WalkTo(Vector3 goal) { WalkToSpeed(goal, _walkSpeed); }
	void WalkTo(Vector3 goal, float time) { GoTo(goal, time, State::EvWalk, ACTIONSTATEID::AutoWalk); }
	void WalkToSpeed(Vector3 goal, float speed) { WalkTo(goal, DistanceTo(goal) / speed); }
	void RunTo(Vector3 goal) { RunToSpeed(goal, _runSpeed); }
	void RunTo(Vector3 goal, float time) { GoTo(goal, time, State::EvRun, ACTIONSTATEID::AutoRun); }
	void RunToSpeed(Vector3 goal, float speed) { RunTo(goal, DistanceTo(goal) / speed); }

	void TurnTo(Vector3 turnPos);
	void TurnToSpeed(Vector3 turnPos, float turnSpeed);
	// Runs the player along a path; after the upper time they are put at the goal. True for a complete path.
	bool NavMoveTo(Vector3 pos, float upperTime);
	// Glides to one point while turning to another, in whatever action state the character is.
	void SlideTo(Vector3 movePos, Vector3 turnPos, float time);

	void StopMove();
	State GetState() const { return _state; }

private:
	void GoTo(Vector3 goal, float time, State state, ACTIONSTATEID::Defs action);
	void StartPath(Vector3 goal, float time);
	float DistanceTo(Vector3 point) const;
	Vector3 DirectionTo(Vector3 point) const;

	void StepMove(float dt);
	void StepTurn();
	void StepNavMove(float dt);
	void StepSlide(float dt);
	Vector3 OnGround(Vector3 point) const;
	void TurnTowards(Vector3 direction);

	Ref<CharacterBase> _chara;
	PlayerNavMove* _navMove = nullptr; // null except for the player
	util::anim::QVValueAnimVector3 _vecAnim;
	State _state = State::None;
	Vector3 _currentPos;
	Vector3 _targetDir;
	Vector3 _lookPos;
	float _rotSpeed = 360;
	float _runSpeed = 1;
	float _walkSpeed = 0.5f;
	float _elapsedTime = 0;
	float _upperTime = 0;
	uint32_t _stageLayerMask = 0;
};

} // namespace chara
