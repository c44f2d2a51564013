/*
 * Provides what action states build on: a registry that makes a state from its id, a table-driven
 * choice of the next state, and guarded access to animator and body. Initialize has to run first,
 * as the rest reads the owner, register id and animator it stores. SetTrigger and
 * IsFinishedAnimation work as a pair through _curAnimationHash and _waitBlend, so that the end of
 * the old clip is not taken for the end of the new one. ActionStateLoopCommon uses them to pass
 * from In through Loop to Finish.
 */
#include "game/player/actionstate/ActionStateBase.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Cloth.h"
#include "engine/base/Text.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventDataAccessor.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/ActionStateRegister.h"
#include "masterdata/ActionStateTransition.h"
#include "masterdata/TournamentType.h"

#include <map>

namespace chara {

namespace {

// A move vector of exactly this length both starts a walk and ends it.
constexpr float leastMove = 0.2f;
// Absorbs rounding on both sides of leastMove: a length of 0.1999995 still starts a walk, and
// 0.2000005 still counts as at rest.
constexpr float moveTolerance = 1e-6f;

// A clip that is below this part of its length after a trigger has begun anew.
constexpr float restartedBelow = 0.74f;

// The map lives inside a function so that it is built on first use. Static ActionStateType objects
// in other source files can then register in whatever order they are constructed.
std::map<ACTIONSTATEID::Defs, ActionStateType::Make>& StateTypes() {
	static std::map<ACTIONSTATEID::Defs, ActionStateType::Make> types;
	return types;
}

bool IsContest(TOURNAMENTTYPE::Defs type) {
	const auto& contests = *tournament::TournamentManager::Instance();
	return contests.IsBusy() && contests.CheckConditionTournamentType(type);
}

}

// A second registration for the same id replaces the first.
ActionStateType::ActionStateType(ACTIONSTATEID::Defs id, Make make) { StateTypes()[id] = make; }

std::shared_ptr<ActionStateBase> ActionStateType::Create(ACTIONSTATEID::Defs id) {
	const auto type = StateTypes().find(id);
	if (type == StateTypes().end()) Fail("the action state {} has no class", int32_t(id));
	return type->second();
}

void ActionStateBase::Initialize(Ref<CharacterBase> owner, int32_t registerId) {
	_owner = owner;
	_registerId = registerId;
	// This may be none. The helpers below test for it, so a character without an animator still
	// passes through its states.
	_animator = owner->Host().Get<Animator>();
	_ownerIsPlayer = owner->IsPlayer();
}

// Transitions.

void ActionStateBase::UpdateTransition() {
	// The order in the table is the priority: the first transition whose conditions all hold is
	// taken, and later ones are not tried. A 0 is an empty slot and does not end the list.
	for (const auto number : TableAccessor::ActionStateRegister()->Item(_registerId).transition) {
		if (number == 0) continue;
		const ACTIONSTATETRANSITION& transition = TableAccessor::ActionStateTransition()->Item(number);
		bool holds = true;
		for (const ACTIONSTATETRANSITIONCONDITION::Defs condition : transition.conditions) {
			// None ends the conditions, so a transition that begins with it holds unconditionally.
			if (condition == ACTIONSTATETRANSITIONCONDITION::None) break;
			holds = CheckCondition(condition);
			if (!holds) break;
		}
		if (holds) return _owner->ChangeState(transition.next);
	}
}

bool ActionStateBase::CheckCondition(ACTIONSTATETRANSITIONCONDITION::Defs conditionId) {
	using enum ACTIONSTATETRANSITIONCONDITION::Defs;
	// clang-format off
	switch (conditionId) {
	case ExistMoveVec:         return MoveVec().Length() >= leastMove - moveTolerance;
	case FinishedAction:       return IsFinished();
	case NotInEvent:           return !evet::EventManager::Instance()->EventIsRunning();
	case NotInCanNotMoveEvent: return bool(_owner);
	case CanCAWalk:            return _owner->InCAction;
	case NotInField:           return !_owner->CropFieldController;
	case CanNotMoveEvent:      return _ownerIsPlayer && !evet::EventDataAccessor::can_move(evet::EventManager::Instance()->RunningEvent());
	case NotInRiding:          return _owner && !(_ownerIsPlayer && _owner->RideCtrl() && _owner->RideCtrl()->IsRiding());
	case NotInFastTravel:      return !PartMapManager::Instance()->IsRunning();
	case ButtonA:              return _owner->Input()->IsTriggerEast();
	case ButtonB:              return _owner->Input()->IsTriggerSouth();
	case ButtonY:              return _owner->Input()->IsTriggerWest();
	case ButtonX:              return _owner->Input()->IsTriggerNorth();
	case TournamentComeHere:   return IsContest(TOURNAMENTTYPE::ComeHere);
	case TournamentRiding:     return IsRidingContestOver();
	case NotTournamentRiding:  return !IsRidingContestOver();
	case HP0:                  return _ownerIsPlayer && IsExhausted() && CanBreakDown();
	case HPNot0:               return _ownerIsPlayer && GameInfo::Instance()->PlayerInfo().Hp() > 0;
	case NotPlayer:            return !_ownerIsPlayer;
	case EnterEvent:
	case BackWalk:             return false;
	// A condition without a case here counts as met and does not hold a transition back, whereas
	// EnterEvent and BackWalk above block theirs.
	default:                   return true;
	}
	// clang-format on
}

// It is over for this state too once the state has finished.
bool ActionStateBase::IsRidingContestOver() const {
	return IsFinished() || !IsContest(TOURNAMENTTYPE::Riding) ||
		   !tournament::TournamentManager::Instance()->IsPlayNow();
}

// The animator.

void ActionStateBase::Play(std::string_view triggerName, int layer) {
	// Clears the layer's pending triggers first, so that one left over from the previous action
	// cannot fire into this one. SetTrigger alone leaves them in place.
	if (_animator) _animator->ResetTriggers(layer);
	SetTrigger(triggerName, layer);
}

void ActionStateBase::SetTrigger(std::string_view triggerName, int layer) {
	if (!_animator) return;
	// The hash must be read before the trigger is set, because IsFinishedAnimation recognises the
	// new clip by its difference from this one.
	_curAnimationHash = _animator->StateHash(layer);
	_animator->SetTrigger(triggerName, layer);
	_waitBlend = true;
}

void ActionStateBase::ResetTrigger(std::string_view triggerName) {
	if (_animator) _animator->ResetTrigger(triggerName, BodyLayer);
}

float ActionStateBase::GetFloat(std::string_view name) const { return _animator ? _animator->GetFloat(name) : 0; }

void ActionStateBase::SetFloat(std::string_view name, float value) {
	if (_animator) _animator->SetFloat(name, value);
}

void ActionStateBase::SetBool(std::string_view name, bool value) {
	if (_animator) _animator->SetBool(name, value);
}

void ActionStateBase::SetAnimatorSpeed(float speed) {
	if (_animator) _animator->SetSpeed(speed);
}

bool ActionStateBase::IsFinishedAnimation(int layer) {
	if (!_animator || layer >= _animator->LayerCount()) return true;
	const float played = _animator->NormalizedTime(layer);
	if (_waitBlend && _animator->StateHash(layer) == _curAnimationHash) {
		if (played < restartedBelow) _waitBlend = false;
		return false;
	}
	return played >= 1;
}

bool ActionStateBase::IsFinishedLoopAnimation(int layer) {
	if (!_animator || layer >= _animator->LayerCount()) return true;
	// A loop that follows itself has the hash that it had before, and is known by having begun anew.
	IsFinishedAnimation(layer);
	if (_waitBlend && _animator->StateHash(layer) == _curAnimationHash) return false;
	// The whole part of the time counts the loops played: with a LoopCount of 2, a time of 2.0 is
	// not over yet, but 2.01 is.
	return _animator->NormalizedTime(layer) > float(LoopCount);
}

void ActionStateBase::FinishOnWait() {
	if (BaseState() == ACTIONSTATEID::Wait) SetTrigger("Finish");
}

// The owner.

ACTIONSTATEID::Defs ActionStateBase::BaseState() const { return _owner->StateMachine()->BaseState(); }
ACTIONTYPE::Defs ActionStateBase::BaseType() const { return TypeOf(BaseState()); }

ACTIONTYPE::Defs ActionStateBase::TypeOf(ACTIONSTATEID::Defs state) {
	return TableAccessor::ActionStateId()->type(state);
}

// The cast throws std::bad_cast for any other character, so call this only when the owner is a
// player.
Player& ActionStateBase::OwnerAsPlayer() const { return dynamic_cast<Player&>(*_owner); }
Vector3 ActionStateBase::Position() const { return _owner->Host().Position(); }
Vector3 ActionStateBase::MoveVec() const { return _owner->Input()->MoveVec(); }
bool ActionStateBase::IsStickAtRest() const { return MoveVec().Length() <= leastMove + moveTolerance; }

bool ActionStateBase::IsExhausted() {
	const PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	// With the debug switch on, the condition HP0 never holds, even at no HP.
	return profile.Hp() < 1 && !profile.DEBUG_IgnoreBreakDown;
}

void ActionStateBase::PlaySeHere(SOUNDFILE::Defs sound) const { SoundManager::Instance()->PlaySe(sound, Position()); }

void ActionStateBase::SetSkirtFree(bool isFree) {
	// The cloth is looked up when the skirt is first bound and then kept. Freeing a skirt that was
	// never bound does nothing.
	if (!_skirt && !isFree) {
		if (const Ref<SceneObject> bone = _owner->GetBone("BoneCloth_Skirt")) _skirt = bone->Get<Cloth>();
	}
	if (_skirt) _skirt->SetBlendWeight(isFree ? 1 : 0);
}

void ActionStateBase::MoveByStick(float speed, float dt) {
	if (const Ref<Rigidbody> rig = _owner->Rig()) {
		// The stick gives only the direction, not the speed. The vertical velocity is kept, or a
		// falling body would stop in the air at each call.
		rig->SetVelocity(MoveVec().Flat().Normalized() * speed + Vector3::Up * rig->Velocity().y);
	} else {
		_owner->Host().SetPosition(Position() + MoveVec().Normalized() * (speed * dt));
	}
}

void ActionStateBase::StopBody() {
	if (const Ref<Rigidbody> rig = _owner->Rig()) rig->SetVelocity(Vector3::Zero);
}

// Turns by a share of the angle that is left, so the turn slows down towards its end. With a
// turnSpeed of 600 and a dt of 0.02 the share is about 0.21, and 90 degrees shrink to about 71. A
// zero direction gives no heading, so the rotation stays as it is.
void ActionStateBase::TurnTowards(Vector3 direction, float turnSpeed, float dt) {
	if (direction == Vector3::Zero) return;
	const Ref<Rigidbody> rig = _owner->Rig();
	const Quaternion turn = Slerp(rig ? rig->Rotation() : _owner->Host().Rotation(),
								  Quaternion::LookRotation(direction), turnSpeed * DegreesToRadians * dt);
	_owner->SetRotate(turn);
}

// Looped actions.

void ActionStateLoopCommon::Begin() {
	Play(BeginTrigger);
	// Both limits return to a single loop on each start, so a derived state sets its own after
	// this Begin. SkipInState is read here and must be set before.
	LoopTime = -1;
	LoopCount = 1;
	_state = SkipInState ? State::Loop : State::In;
	_cancelFlag = false;
	_timer = 0;
}

void ActionStateLoopCommon::OnUpdate(float dt) {
	if (_state == State::In && IsFinishedAnimation()) {
		SetTrigger("Loop");
		_state = State::Loop;
	} else if (_state == State::Loop && IsLoopOver(dt)) {
		SetTrigger("Finish");
		_state = State::Finish;
	}
}

// Cancelling comes first and ends even an endless loop. After that, a LoopCount below 1 or a
// LoopTime of 0 means no end, a positive LoopTime counts seconds, and a negative one leaves it to
// the loops. The timer runs only in the Loop phase, so the opening clip does not use up any of
// LoopTime.
bool ActionStateLoopCommon::IsLoopOver(float dt) {
	if (_cancelFlag) return true;
	if (LoopCount < 1 || Approximately(LoopTime, 0)) return false;
	if (LoopTime > 0) {
		_timer += dt;
		return _timer > LoopTime;
	}
	// A single loop is also over at a time of exactly 1, which the stricter test for loops would
	// not accept from a clip that stops there.
	return (LoopCount == 1 && IsFinishedAnimation()) || IsFinishedLoopAnimation();
}

void ActionStateSitBase::Begin() {
	SetSkirtFree(false);
	// Has to precede the base Begin, which chooses the first phase by it.
	SkipInState = true;
	ActionStateLoopCommon::Begin();
}

} // namespace chara
