#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "game/chara/IDebugCharacter.h"
#include "masterdata/ACTIONSTATETRANSITIONCONDITION.h"
#include "masterdata/ACTIONTYPE.h"
#include "masterdata/ActionStateId.h"
#include "masterdata/SoundFile.h"

#include <memory>
#include <string_view>

struct AnimationEvent;
class Animator;
class Cloth;

namespace chara {

class CharacterBase;
class Player;

// Something that a character can be doing, such as walking, hoeing or nodding. A state plays and times the
// animation; whoever has entered it changes the world. The tables decide what follows it.
//
// A state is made once for its character and entered many times, so Begin resets what it uses. Without an animator
// every clip counts as finished. A new class is named ActionState and its key, and says ACTION_STATE(key) in its
// source file; content/tables/shared/Actions.lua gives it to characters.
class ActionStateBase : public IDebugCharacter, public std::enable_shared_from_this<ActionStateBase> {
public:
	// The animator's layers.
	static constexpr int BodyLayer = 0;
	static constexpr int UpperBodyLayer = 1;

	virtual ~ActionStateBase() = default;

	virtual void Initialize(Ref<CharacterBase> owner, int32_t registerId);
	virtual void Begin() { CanCancel = false; }
	virtual void OnUpdate(float dt) {}
	virtual void OnFixedUpdate(float dt) {}
	virtual void OnLateUpdate(float dt) {}
	virtual void End() {}

	// What the one who has entered the state may ask of it.
	virtual void Cancel() {}
	virtual void Resume() {}

	// What its clips tell it.
	virtual void StartInput() {}
	virtual void EndInput() {}
	virtual void AnimationCallback(const AnimationEvent& evt) {}

	// Takes the first of its row's transitions whose conditions hold.
	virtual void UpdateTransition();
	bool CheckCondition(ACTIONSTATETRANSITIONCONDITION::Defs conditionId);
	virtual bool IsFinished() const { return true; }
	virtual bool CanBreakDown() { return false; } // whether an exhausted player may collapse now

	virtual void OnDisplayInfo() {}
	void SetupDebugParam(DebugCharacterParam& param) final { SetupDebugParamImpl(param); }
	void ApplyDebugParam(DebugCharacterParam& param) final { ApplyDebugParamImpl(param); }

	void SetFloat(std::string_view name, float value);
	void SetBool(std::string_view name, bool value);

	bool CanCancel = false;
	// Scripts set these right after the change of state, to make a gesture longer.
	float LoopTime = 0; // seconds
	int LoopCount = 0;

protected:
	virtual void SetupDebugParamImpl(DebugCharacterParam& param) {}
	virtual void ApplyDebugParamImpl(DebugCharacterParam& param) {}

	// The animator. Play is SetTrigger for the first clip of an action: it also withdraws the layer's triggers that
	// earlier states have left unused, which would cut the action short.
	void Play(std::string_view triggerName, int layer = BodyLayer);
	void SetTrigger(std::string_view triggerName, int layer = BodyLayer);
	void ResetTrigger(std::string_view triggerName);
	float GetFloat(std::string_view name) const;
	void SetAnimatorSpeed(float speed);
	bool IsFinishedAnimation(int layer = BodyLayer);
	bool IsFinishedLoopAnimation(int layer = BodyLayer); // it has played more than LoopCount times
	// For End: tells the animator to finish when the base layer goes to Wait.
	void FinishOnWait();

	// The base layer's current state, which in End is the one being entered, and its kind.
	ACTIONSTATEID::Defs BaseState() const;
	ACTIONTYPE::Defs BaseType() const;
	static ACTIONTYPE::Defs TypeOf(ACTIONSTATEID::Defs state);

	// The owner and its input.
	Player& OwnerAsPlayer() const;
	Vector3 Position() const;
	Vector3 MoveVec() const;
	bool IsStickMoved() const { return MoveVec().SqrLength() > 0; }
	bool IsStickAtRest() const; // the move vector is no longer than 0.2
	void PlaySeHere(SOUNDFILE::Defs sound) const;
	void SetSkirtFree(bool isFree); // else it follows the body, as in sitting

	// Walks along the move vector at a speed in metres a second, and stops again.
	void MoveByStick(float speed, float dt);
	void StopBody();
	// Turns a part of the way to a direction, at a speed in degrees a second.
	void TurnTowards(Vector3 direction, float turnSpeed, float dt);

	Ref<CharacterBase> _owner;
	Ref<Animator> _animator;
	bool _ownerIsPlayer = false;

private:
	bool IsRidingContestOver() const;

	Ref<Cloth> _skirt;
	int32_t _registerId = 0;
	int _curAnimationHash = 0; // of the animator's state when the last trigger was set
	bool _waitBlend = false;
};

// An action that opens, loops and closes. By itself it loops once; LoopTime or LoopCount make it longer, and with
// 0 in either it goes on until it is cancelled.
class ActionStateLoopCommon : public ActionStateBase {
public:
	enum class State { In, Loop, Finish };

	void Begin() override;
	void OnUpdate(float dt) override;
	void Cancel() override { _cancelFlag = true; }
	bool IsFinished() const override { return _state == State::Finish; }

protected:
	explicit ActionStateLoopCommon(std::string_view beginTrigger = {}) : BeginTrigger(beginTrigger) {}

	const std::string_view BeginTrigger;
	bool SkipInState = false; // it has no opening

private:
	bool IsLoopOver(float dt);

	State _state = State::In;
	[[maybe_unused]] float _timer = 0;
	bool _cancelFlag = false;
};

// A looped action without an opening, during which the skirt follows the body.
class ActionStateSitBase : public ActionStateLoopCommon {
public:
	void Begin() override;
	void End() override { SetSkirtFree(true); }

protected:
	using ActionStateLoopCommon::ActionStateLoopCommon;
};

// Knows the class of each state.
class ActionStateType {
public:
	using Make = std::shared_ptr<ActionStateBase> (*)();

	ActionStateType(ACTIONSTATEID::Defs id, Make make);
	// Throws for a state that has no class.
	static std::shared_ptr<ActionStateBase> Create(ACTIONSTATEID::Defs id);
};

#define ACTION_STATE(Key)                                                                                              \
	static const ActionStateType actionStateType##Key{ACTIONSTATEID::Key, []() -> std::shared_ptr<ActionStateBase> {   \
														  return std::make_shared<ActionState##Key>();                 \
													  }};

} // namespace chara
