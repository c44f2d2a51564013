/*
 * Moves a character on command: along a straight line, on the spot, along a found path, or in a
 * slide. A command stores its target and sets the state; Update then runs that state's step each
 * frame, which places and turns the character and returns the state to None at the end. One state
 * is held at a time, so a new command replaces the old one. Initialize has to come first, because
 * the commands and steps work on the character it stores.
 */
#include "game/chara/EvMoveController.h"

#include "engine/base/Time.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/player/Player.h"
#include "game/player/PlayerNavMove.h"

namespace chara {

void EvMoveController::Initialize(Ref<CharacterBase> chara) {
	const CHARACTERPARAM& row = chara->Param();
	_chara = chara;
	_rotSpeed = row.rot_speed;
	_runSpeed = row.run_speed;
	_walkSpeed = row.walk_speed;
	_stageLayerMask = Layers::Mask({"Stage"});
	// Only a Player gets a path finder, which is why NavMoveTo and StopMove test for it.
	if (const Ref<Player> player = Cast<Player>(chara)) _navMove = &player->NavMove();
}

float EvMoveController::DistanceTo(Vector3 point) const { return Distance(_chara->Host().Position(), point); }

Vector3 EvMoveController::DirectionTo(Vector3 point) const {
	return (point - _chara->Host().Position()).Flat().Normalized();
}

// Starting and stopping.

void EvMoveController::GoTo(Vector3 goal, float time, State state, ACTIONSTATEID::Defs action) {
	// The limit is a squared length, so a goal less than 0.1 metres away is ignored and whatever
	// was running goes on.
	if ((goal - _chara->Host().Position()).SqrLength() < 0.01f) return;
	// Comes before the new state and path are set, because leaving an earlier scripted action can
	// reset this mover and would wipe them out.
	_chara->ChangeState(action);
	_state = state;
	StartPath(goal, time);
	// A turn or a slide may have left its own speed here.
	_rotSpeed = _chara->Param().rot_speed;
}

void EvMoveController::StartPath(Vector3 goal, float time) {
	_vecAnim.Start(_chara->Host().Position(), goal, time, _currentPos, util::anim::ValueAnimMode::ModeLinear);
}

void EvMoveController::TurnTo(Vector3 turnPos) { TurnToSpeed(turnPos, _chara->Param().rot_speed); }

void EvMoveController::TurnToSpeed(Vector3 turnPos, float turnSpeed) {
	// A rider sits as the mount stands. Turning ends in the standing of somebody on foot, who couldn't ride on.
	if (_chara->RideCtrl() && _chara->RideCtrl()->IsRiding()) return;
	_targetDir = DirectionTo(turnPos);
	// AutoTurn is played only when the upper body's layer is empty. Otherwise the body turns
	// without a change of action, and what the arms do goes on.
	const ACTIONSTATEID::Defs arms = _chara->StateMachine()->BlendState();
	if (arms == ACTIONSTATEID::None || arms == ACTIONSTATEID::BlendEmpty) _chara->ChangeState(ACTIONSTATEID::AutoTurn);
	_state = State::TurnTo;
	_rotSpeed = turnSpeed;
}

bool EvMoveController::NavMoveTo(Vector3 pos, float upperTime) {
	if (!_navMove) return false;
	// A scripted move that is still running resets the mover as its state ends, so it has to end first.
	if (_state != State::None) _chara->ChangeState(ACTIONSTATEID::Wait);
	_currentPos = _chara->Host().Position();
	_elapsedTime = 0;
	_upperTime = upperTime;
	// Anything short of a complete path isn't walked: the path finder is reset and the caller gets
	// false.
	const bool isComplete = _navMove->CalculateNav(pos, this, false) == PlayerNavMove::Result::Complete;
	if (isComplete) {
		_navMove->Start(false);
		_chara->ChangeState(ACTIONSTATEID::AutoRun);
	} else {
		_navMove->Reset();
	}
	_state = State::EvNavMove;
	return isComplete;
}

void EvMoveController::SlideTo(Vector3 movePos, Vector3 turnPos, float time) {
	StartPath(movePos, time);
	_lookPos = turnPos;
	_targetDir = DirectionTo(turnPos);
	// Spreads the turn over the slide: 90 degrees in 2 seconds gives 45 degrees a second. With a
	// time of 0 there is nothing to divide by, and the former speed stays.
	if (time > 0) _rotSpeed = Angle(_targetDir, _chara->Host().Forward()) / time;
	_state = State::EvSlide;
}

void EvMoveController::StopMove() {
	_vecAnim.Stop();
	if (_navMove) _navMove->Reset();
	_state = State::None;
}

// Steps.

void EvMoveController::Update(float dt) {
	// While game time stands still no step runs, so a move keeps its place and goes on afterwards.
	if (Approximately(Time::Scale(), 0)) return;
	switch (_state) {
	case State::EvWalk:
	case State::EvRun:
		return StepMove(dt);
	case State::TurnTo:
		return StepTurn();
	case State::EvNavMove:
		return StepNavMove(dt);
	case State::EvSlide:
		return StepSlide(dt);
	case State::None:
		return;
	}
}

void EvMoveController::StepMove(float dt) {
	if (_vecAnim.Update(dt, _currentPos)) {
		// Only a body under gravity is put on the ground; others follow the heights of the line
		// itself.
		if (_chara->Rig() && _chara->Rig()->UsesGravity()) _currentPos = OnGround(_currentPos);
		// Must be taken before SetPos, since from the new position the direction would be zero.
		const Vector3 direction = DirectionTo(_currentPos);
		_chara->SetPos(_currentPos);
		TurnTowards(direction);
	}
	if (!_vecAnim.IsActive()) _state = State::None;
}

// The ground a little below the character's height or a little above it; else that height itself.
Vector3 EvMoveController::OnGround(Vector3 point) const {
	// Searches from the character's present height, as a straight line to the goal may run through
	// a hill or above a dip. At height 5 the first ray covers 5.2 down to 4.2, and the second 5.2
	// up to 6.2. The second starts beneath the surface, so it has to hit back faces.
	point.y = _chara->Host().Position().y;
	const Vector3 from = point + Vector3::Up * 0.2f;
	auto hit = Physics::Raycast(from, Vector3::Down, 1, _stageLayerMask);
	if (!hit) hit = Physics::Raycast(from, Vector3::Up, 1, _stageLayerMask, Physics::BackFaces);
	return hit ? hit->point : point;
}

void EvMoveController::TurnTowards(Vector3 direction) {
	direction = direction.Flat().Normalized();
	if (direction == Vector3::Zero) return;
	// This is a share of the angle that remains, not a fixed angle. At 360 degrees a second and 60
	// frames a second it is about 0.1, so the turn slows down as it nears its target.
	const float part = _rotSpeed * DegreesToRadians * Time::Delta();
	_chara->SetRotate(Slerp(_chara->Host().Rotation(), Quaternion::LookRotation(direction), part));
}

void EvMoveController::StepTurn() {
	// A cosine of 0.995 is a little under 6 degrees. From there the turn is completed at once, as
	// the slowing approach would take long over the rest.
	if (Dot(_targetDir, _chara->Host().Forward()) > 0.995f) {
		_chara->SetRotate(Quaternion::LookRotation(_targetDir));
		_state = State::None;
	} else if (_targetDir == Vector3::Zero) {
		_state = State::None;
	} else {
		TurnTowards(_targetDir);
	}
}

void EvMoveController::StepNavMove(float dt) {
	_navMove->Update();
	if (_navMove->GetStatus() != PlayerNavMove::Status::Running) {
		_state = State::None;
		return;
	}
	_elapsedTime += dt;
	// The time limit ends a long way by a jump: from _upperTime on, the position is the goal
	// itself. Before that, each step covers run speed times dt, so 4 metres a second over 0.02
	// seconds gives 0.08 metres.
	_currentPos = _elapsedTime >= _upperTime ? _navMove->GoalPos() : _navMove->GetCurPos(_runSpeed * dt, _currentPos);
	const Vector3 direction = DirectionTo(_currentPos);
	_chara->SetPos(_currentPos);
	TurnTowards(direction);
}

void EvMoveController::StepSlide(float dt) {
	// Renewed in each step, because the direction to a fixed point changes as the character slides
	// past it.
	_targetDir = DirectionTo(_lookPos);
	// Tested before the path advances, so the end is noticed one step after the path's last move,
	// and the character then faces the point exactly. Unlike StepMove, a slide doesn't look for
	// the ground.
	if (!_vecAnim.IsActive()) {
		_state = State::None;
		if (_targetDir != Vector3::Zero) _chara->SetRotate(Quaternion::LookRotation(_targetDir));
	}
	TurnTowards(_targetDir);
	_vecAnim.Update(dt, _currentPos);
	_chara->SetPos(_currentPos);
}

} // namespace chara
