#pragma once

#include "engine/base/Delegate.h"

#include <memory>
#include <unordered_map>
#include <utility>

// Updates one state at a time. A change takes two updates: the old state finishes inside
// the request, the new one is prepared and updated in the next update.
namespace Tevrin::StateMachine {

// The machine's interface for its states.
template <class T>
class IStateMachine {
public:
	virtual void GotoState(T index, bool keepPrepare = false) = 0;
	virtual void Finish() = 0;

protected:
	~IStateMachine() = default;
};

template <class T>
class StateMachine : public IStateMachine<T> {
public:
	class StateBase {
	public:
		virtual ~StateBase() = default;
		T Index() const { return _index; }

		virtual void Prepare(IStateMachine<T>& manager) {}
		virtual void Update(IStateMachine<T>& manager) {}
		virtual void Finish(IStateMachine<T>& manager) {}

	protected:
		explicit StateBase(T index) : _index(index) {}

	private:
		T _index;
	};

	virtual ~StateMachine() = default;

	// Replaces the state of the same index.
	virtual void SetState(std::shared_ptr<StateBase> state) { _state[state->Index()] = std::move(state); }

	T State() const { return _index; }
	void GotoState(T index, bool keepPrepare = false) override {
		_nextIndex = index;
		if (_index == index) return;
		if (auto now = _nowState) now->Finish(*this);
		_isPrepared = keepPrepare;
	}

	void Update() {
		if (!_isPrepared) {
			_isPrepared = true;
			_index = _nextIndex;
			auto found = _state.find(_index);
			_nowState = found == _state.end() ? nullptr : found->second;
			if (auto now = _nowState) {
				now->Prepare(*this);
				now->Update(*this);
			}
		} else if (auto now = _nowState; _index == _nextIndex) {
			if (now) now->Update(*this);
		} else {
			if (now) now->Finish(*this);
			_isPrepared = false;
		}
	}

	// Shuts the machine down, without finishing the current state.
	void Finish() override { _state.clear(); }

protected:
	std::unordered_map<T, std::shared_ptr<StateBase>> _state;

private:
	std::shared_ptr<StateBase> _nowState; // shared, because a state may end the machine or be replaced in its own call
	T _index{};
	T _nextIndex{};
	bool _isPrepared = false;
};

// States that consist of callbacks. A missing condition counts as true.
namespace State {

template <class T>
using StateBase = typename StateMachine<T>::StateBase;
using Action = Delegate<void()>;
using Condition = Delegate<bool()>;

// Calls its action once, when it is entered.
template <class T>
class FunctionState : public StateBase<T> {
public:
	FunctionState(T state, Action action) : StateBase<T>(state), _action(std::move(action)) {}
	void Prepare(IStateMachine<T>&) override {
		if (_action) _action();
	}

private:
	Action _action;
};

// Calls its action once, then changes to the next state.
template <class T>
class FunctionGoNextState : public FunctionState<T> {
public:
	FunctionGoNextState(T state, T next, Action action) : FunctionState<T>(state, std::move(action)), _next(next) {}
	void Update(IStateMachine<T>& manager) override { manager.GotoState(_next); }

private:
	T _next;
};

// Calls its action once, then changes to the next state when the condition is true.
template <class T>
class FunctionWaitState : public FunctionGoNextState<T> {
public:
	FunctionWaitState(T state, T next, Action action, Condition checkEndFunc)
		: FunctionGoNextState<T>(state, next, std::move(action)), _checkEndFunc(std::move(checkEndFunc)) {}
	void Update(IStateMachine<T>& manager) override {
		if (!_checkEndFunc || _checkEndFunc()) FunctionGoNextState<T>::Update(manager);
	}

private:
	Condition _checkEndFunc;
};

// Calls its action in every update.
template <class T>
class FunctionUpdateState : public StateBase<T> {
public:
	FunctionUpdateState(T state, Action action) : StateBase<T>(state), _action(std::move(action)) {}
	void Update(IStateMachine<T>&) override { _action(); }

private:
	Action _action;
};

template <class T>
class FunctionPrepareUpdateState : public FunctionUpdateState<T> {
public:
	FunctionPrepareUpdateState(T index, Action action, Action prepareAction)
		: FunctionUpdateState<T>(index, std::move(action)), _prepareAction(std::move(prepareAction)) {}
	void Prepare(IStateMachine<T>&) override { _prepareAction(); }

private:
	Action _prepareAction;
};

// Changes to the next state when the condition is true.
template <class T>
class EndCheckState : public FunctionWaitState<T> {
public:
	EndCheckState(T state, T next, Condition checkEndFunc)
		: FunctionWaitState<T>(state, next, nullptr, std::move(checkEndFunc)) {}
};

// Calls its action in every update in which the condition is true. The action chooses the next state.
template <class T>
class EndCheckActionState : public StateBase<T> {
public:
	using EndAction = Delegate<void(IStateMachine<T>&)>;

	EndCheckActionState(T state, Condition checkEndFunc, EndAction endAction)
		: StateBase<T>(state), _checkEndFunc(std::move(checkEndFunc)), _endAction(std::move(endAction)) {}
	void Update(IStateMachine<T>& manager) override {
		if (_endAction && (!_checkEndFunc || _checkEndFunc())) _endAction(manager);
	}

private:
	Condition _checkEndFunc;
	EndAction _endAction;
};

} // namespace State

} // namespace Tevrin::StateMachine
