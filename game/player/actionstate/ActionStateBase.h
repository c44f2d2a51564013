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

// An action of a character, such as walking, hoeing or nodding. A state plays and times the animation; the
// code that has started it changes the world. The tables decide which state follows.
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

	// For the code that has started the state.
	virtual void Cancel() {}
	virtual void Resume() {}

	// Called by animation events.
	virtual void StartInput() {}
	virtual void EndInput() {}
	virtual void AnimationCallback(const AnimationEvent& evt) {}

	// Follows the first transition of its row whose conditions hold.
	virtual void UpdateTransition();
	bool CheckCondition(ACTIONSTATETRANSITIONCONDITION::Defs conditionId);
	virtual bool IsFinished() const { return true; }
	virtual bool CanBreakDown() { return false; } // whether an exhausted player can collapse in this state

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
	bool IsFinishedLoopAnimation(int layer = BodyLayer); // it has been played more than LoopCount times
	// For End: sets the animator's trigger "Finish" when the next state is Wait.
	void FinishOnWait();

	// The base layer's state and its kind. In End, it is already the next state.
	ACTIONSTATEID::Defs BaseState() const;
	ACTIONTYPE::Defs BaseType() const;
	static ACTIONTYPE::Defs TypeOf(ACTIONSTATEID::Defs state);

	// The owner and its input.
	Player& OwnerAsPlayer() const;
	Vector3 Position() const;
	Vector3 MoveVec() const;
	bool IsStickMoved() const { return MoveVec().SqrLength() > 0; }
	bool IsStickAtRest() const; // the length of the movement vector is 0.2 at most
	static bool IsExhausted();  // the player has no strength left, and is to collapse
	void PlaySeHere(SOUNDFILE::Defs sound) const;
	void SetSkirtFree(bool isFree); // false: the skirt follows the body, as for sitting

	// Walks along the movement vector, at a speed in metres a second; and stops.
	void MoveByStick(float speed, float dt);
	void StopBody();
	// Turns towards a direction, at a speed in degrees a second.
	void TurnTowards(Vector3 direction, float turnSpeed, float dt);

	Ref<CharacterBase> _owner;
	Ref<Animator> _animator;
	bool _ownerIsPlayer = false;

private:
	bool IsRidingContestOver() const;

	Ref<Cloth> _skirt;
	int32_t _registerId = 0;
	int _curAnimationHash = 0; // hash of the animator's state when the last trigger was set
	bool _waitBlend = false;
};

// An action with an opening, a loop and a closing clip. It loops once by default; LoopTime or LoopCount change that,
// and with 0 in either it continues until it is cancelled.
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
	bool SkipInState = false; // there is no opening clip

private:
	bool IsLoopOver(float dt);

	State _state = State::In;
	[[maybe_unused]] float _timer = 0;
	bool _cancelFlag = false;
};

// A looped action without an opening clip, during which the skirt follows the body.
class ActionStateSitBase : public ActionStateLoopCommon {
public:
	void Begin() override;
	void End() override { SetSkirtFree(true); }

protected:
	using ActionStateLoopCommon::ActionStateLoopCommon;
};

// The registry of the classes of all states.
class ActionStateType {
public:
	using Make = std::shared_ptr<ActionStateBase> (*)();

	ActionStateType(ACTIONSTATEID::Defs id, Make make);
	// Throws for a state without a class.
	static std::shared_ptr<ActionStateBase> Create(ACTIONSTATEID::Defs id);
};

#define ACTION_STATE(Key)                                                                                              \
	static const ActionStateType actionStateType##Key{ACTIONSTATEID::Key, []() -> std::shared_ptr<ActionStateBase> {   \
														  return std::make_shared<ActionState##Key>();                 \
													  }};

} // namespace chara
