/*
 * Runs a character's action states in a base layer and an optional blend layer. Each layer builds
 * its state objects from a run of ActionStateRegister rows, keeps one of them as current and hands
 * updates, animation events and input on to it. A change of state is offered to the base layer
 * first, and to the blend layer only if the base layer doesn't hold that state. Until Initialize
 * has built the layers, calls do nothing and CanCancelAction is false.
 */
#include "game/chara/ActionStateMachine.h"

#include "engine/base/Time.h"
#include "game/chara/CharacterBase.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/actionstate/ActionStateBase.h"
#include "masterdata/ActionStateRegister.h"

namespace chara {

// The first row's state becomes current without its Begin being run; only ChangeState runs Begin.
ActionStateMachineBase::ActionStateMachineBase(Ref<CharacterBase> owner, int32_t startId, int32_t endId) {
	const auto& rows = *TableAccessor::ActionStateRegister();
	_curState = _preState = rows.GetDataFromIndex(startId).action_state;
	for (int32_t row = startId; row <= endId; row++) Add(owner, rows.GetDataFromIndex(row).action_state, row);
	// Each layer gets this state, whether or not its rows name it.
	Add(owner, ACTIONSTATEID::WaitOneFrame, ACTIONSTATEREGISTER::WaitOneFrame);
	// Taken after the last Add, because a repeated id replaces its object. The plain pointer stays
	// valid since the map owns the states and nothing is removed from it later.
	_current = _states.at(_curState).get();
}

ActionStateMachineBase::~ActionStateMachineBase() = default;

void ActionStateMachineBase::Add(Ref<CharacterBase> owner, ACTIONSTATEID::Defs id, int32_t registerId) {
	const std::shared_ptr<ActionStateBase> state = ActionStateType::Create(id);
	_states[id] = state;
	state->Initialize(owner, registerId);
}

// The search comes first, so an unknown id leaves the current state running without an End. The
// ids and _current are switched before End and Begin run, so a further change made inside Begin
// ends the state that was just entered.
bool ActionStateMachineBase::ChangeState(ACTIONSTATEID::Defs next) {
	const auto found = _states.find(next);
	if (found == _states.end()) return false;
	ActionStateBase* const entered = found->second.get();
	_preState = std::exchange(_curState, next);
	std::exchange(_current, entered)->End();
	entered->Begin();
	return true;
}

void ActionStateMachineBase::OnUpdate(float dt) {
	_current->OnUpdate(dt);
	// Reads _current again: if OnUpdate has changed the state, the new state's transition is the
	// one that is checked.
	_current->UpdateTransition();
}

void ActionStateMachineBase::OnFixedUpdate(float dt) { _current->OnFixedUpdate(dt); }
void ActionStateMachineBase::OnLateUpdate(float dt) { _current->OnLateUpdate(dt); }
void ActionStateMachineBase::SetLoopTime(float time) { _current->LoopTime = time; }
void ActionStateMachineBase::SetLoopCount(int count) { _current->LoopCount = count; }
bool ActionStateMachineBase::CanCancelAction() const { return _current->CanCancel; }
void ActionStateMachineBase::CancelAction() { _current->Cancel(); }
void ActionStateMachineBase::ResumeAction() { _current->Resume(); }
void ActionStateMachineBase::StartInput() { _current->StartInput(); }
void ActionStateMachineBase::EndInput() { _current->EndInput(); }
void ActionStateMachineBase::AnimationCallback(const AnimationEvent& evt) { _current->AnimationCallback(evt); }
void ActionStateMachineBase::SetFloat(std::string_view name, float value) { _current->SetFloat(name, value); }
void ActionStateMachineBase::OnDisplayInfo() { _current->OnDisplayInfo(); }

void ActionStateMachineBase::SetupDebugParam(DebugCharacterParam& param) {
	// Goes through all states of the layer and not just the current one, so that each can add its
	// values.
	for (const auto& [id, state] : _states) state->SetupDebugParam(param);
}

void ActionStateMachineBase::ApplyDebugParam(DebugCharacterParam& param) {
	for (const auto& [id, state] : _states) state->ApplyDebugParam(param);
}

void ActionStateMachine::Initialize(Ref<CharacterBase> owner) {
	const CHARACTERPARAM& row = owner->Param();
	_base = std::make_unique<ActionStateMachineBase>(owner, row.action_register_start, row.action_register_end);
	// This runs End on the first row's state although its Begin has not run, so a state that
	// stands first has to bear that. The blend layer gets no such change, and its first state is
	// current without having begun.
	_base->ChangeState(ACTIONSTATEID::Wait);
	if (row.action_register_blend_start == ACTIONSTATEREGISTER::None) return;
	_blend =
		std::make_unique<ActionStateMachineBase>(owner, row.action_register_blend_start, row.action_register_blend_end);
}

// Calls the same member function on each layer that exists, base first. The arguments go by const
// reference, so both layers get the same values.
template <class Operation, class... Args>
void ActionStateMachine::OnBoth(Operation operation, const Args&... args) {
	if (_base) (*_base.*operation)(args...);
	if (_blend) (*_blend.*operation)(args...);
}

void ActionStateMachine::OnUpdate() { OnBoth(&ActionStateMachineBase::OnUpdate, Time::UnscaledDelta()); }
void ActionStateMachine::OnFixedUpdate() { OnBoth(&ActionStateMachineBase::OnFixedUpdate, Time::FixedStep); }
void ActionStateMachine::OnLateUpdate() { OnBoth(&ActionStateMachineBase::OnLateUpdate, Time::Delta()); }

// A state that both layers hold changes the base layer alone. WaitOneFrame is one of these, so the
// blend layer can't be sent there from here.
void ActionStateMachine::ChangeState(ACTIONSTATEID::Defs next) {
	if (_base && !_base->ChangeState(next) && _blend) _blend->ChangeState(next);
}

void ActionStateMachine::SetLoopTime(float time) { OnBoth(&ActionStateMachineBase::SetLoopTime, time); }
void ActionStateMachine::SetLoopCount(int count) { OnBoth(&ActionStateMachineBase::SetLoopCount, count); }
void ActionStateMachine::CancelAction() { OnBoth(&ActionStateMachineBase::CancelAction); }
void ActionStateMachine::ResumeAction() { OnBoth(&ActionStateMachineBase::ResumeAction); }

void ActionStateMachine::AnimationCallback(const AnimationEvent& evt) {
	OnBoth(&ActionStateMachineBase::AnimationCallback, evt);
}

bool ActionStateMachine::CanCancelAction() const { return _base && _base->CanCancelAction(); }

void ActionStateMachine::StartInput() {
	if (_base) _base->StartInput();
}

void ActionStateMachine::EndInput() {
	if (_base) _base->EndInput();
}

void ActionStateMachine::SetFloat(std::string_view name, float value) {
	if (_base) _base->SetFloat(name, value);
}

void ActionStateMachine::OnDisplayInfo() {
	if (_base) _base->OnDisplayInfo();
}

void ActionStateMachine::SetupDebugParam(DebugCharacterParam& param) {
	if (_base) _base->SetupDebugParam(param);
}

void ActionStateMachine::ApplyDebugParam(DebugCharacterParam& param) {
	if (_base) _base->ApplyDebugParam(param);
}

} // namespace chara
