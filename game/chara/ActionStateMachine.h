#pragma once

#include "engine/base/Object.h"
#include "game/chara/IDebugCharacter.h"
#include "masterdata/ActionStateId.h"

#include <map>
#include <memory>
#include <string_view>

struct AnimationEvent;

namespace chara {

class ActionStateBase;
class CharacterBase;

// One layer of a character's actions: an object for each state of a range of ActionStateRegister, and the one of
// them that is current.
class ActionStateMachineBase final : public IDebugCharacter {
public:
	// Both rows are included. Throws for a state that has no class.
	ActionStateMachineBase(Ref<CharacterBase> owner, int32_t startId, int32_t endId);
	~ActionStateMachineBase();

	// Ends the current state and begins the next, also when they are the same. False when the layer doesn't hold it.
	bool ChangeState(ACTIONSTATEID::Defs next);
	// Both have changed already when the states' End and Begin run.
	ACTIONSTATEID::Defs GetCurrentActionId() const { return _curState; }
	ACTIONSTATEID::Defs GetPreviousActionId() const { return _preState; }
	ActionStateBase& Current() const { return *_current; }

	void OnUpdate(float dt);
	void OnFixedUpdate(float dt);
	void OnLateUpdate(float dt);

	// These call the current state.
	void SetLoopTime(float time);
	void SetLoopCount(int count);
	bool CanCancelAction() const;
	void CancelAction();
	void ResumeAction();
	void StartInput();
	void EndInput();
	void AnimationCallback(const AnimationEvent& evt);
	void SetFloat(std::string_view name, float value);
	void OnDisplayInfo();

	void SetupDebugParam(DebugCharacterParam& param) override;
	void ApplyDebugParam(DebugCharacterParam& param) override;

private:
	void Add(Ref<CharacterBase> owner, ACTIONSTATEID::Defs id, int32_t registerId);

	std::map<ACTIONSTATEID::Defs, std::shared_ptr<ActionStateBase>> _states;
	ActionStateBase* _current;
	ACTIONSTATEID::Defs _curState;
	ACTIONSTATEID::Defs _preState;
};

// What a character is doing: a base layer for the whole body and, if its row names one, a blend layer for what the
// upper body does meanwhile.
class ActionStateMachine final : public IDebugCharacter {
public:
	// Builds the layers and begins Wait.
	void Initialize(Ref<CharacterBase> owner);

	// Null before Initialize; the blend layer also for a character that has none.
	ActionStateMachineBase* BaseActionMachine() const { return _base.get(); }
	ActionStateMachineBase* BlendActionMachine() const { return _blend.get(); }
	// The current states; None where there is no layer.
	ACTIONSTATEID::Defs BaseState() const { return _base ? _base->GetCurrentActionId() : ACTIONSTATEID::None; }
	ACTIONSTATEID::Defs BlendState() const { return _blend ? _blend->GetCurrentActionId() : ACTIONSTATEID::None; }

	// The update passes unscaled time, the late update scaled time.
	void OnUpdate();
	void OnFixedUpdate();
	void OnLateUpdate();

	// A state that neither layer holds changes nothing.
	void ChangeState(ACTIONSTATEID::Defs next);

	// These go to the base layer, then to the blend layer.
	void SetLoopTime(float time);
	void SetLoopCount(int count);
	void CancelAction();
	void ResumeAction();
	void AnimationCallback(const AnimationEvent& evt);

	// These only call the base layer.
	bool CanCancelAction() const;
	void StartInput();
	void EndInput();
	void SetFloat(std::string_view name, float value);
	void OnDisplayInfo();
	void SetupDebugParam(DebugCharacterParam& param) override;
	void ApplyDebugParam(DebugCharacterParam& param) override;

private:
	template <class Operation, class... Args>
	void OnBoth(Operation operation, const Args&... args);

	std::unique_ptr<ActionStateMachineBase> _base;
	std::unique_ptr<ActionStateMachineBase> _blend;
};

} // namespace chara
