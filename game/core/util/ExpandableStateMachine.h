#pragma once

#include <memory>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Tevrin::StateMachine {

template <class TIndex>
class ExpandableStateBase;

// The machine's interface for its states.
template <class TIndex>
class IExpandableStateMachine {
public:
	virtual TIndex Next() const = 0;
	virtual void GotoState(TIndex index, bool skipPrepare = false) = 0;
	virtual bool GetState(TIndex index, ExpandableStateBase<TIndex>*& state) = 0;
	virtual void BackPreState(bool skipPrepare = false) = 0;
	virtual void ResetStack() = 0;
	virtual void Finish() = 0;

protected:
	~IExpandableStateMachine() = default;
};

template <class TIndex>
class ExpandableStateBase {
public:
	virtual ~ExpandableStateBase() = default;
	TIndex Index() const { return _index; }

	virtual void Prepare(IExpandableStateMachine<TIndex>& owner) {}
	virtual void Update(IExpandableStateMachine<TIndex>& owner) {}
	virtual void LateUpdate(IExpandableStateMachine<TIndex>& owner) {}
	virtual void Finish(IExpandableStateMachine<TIndex>& owner) {}

protected:
	explicit ExpandableStateBase(TIndex index) : _index(index) {}

private:
	TIndex _index;
};

// Runs the states of a screen, which derives its own machine and its own base of states. A change takes two
// updates: the old state finishes inside the request, the new one is prepared and updated in the next update.
// Old states can be stacked, to return to them.
template <class TIndex, class TState>
class ExpandableStateMachineBase : public IExpandableStateMachine<TIndex> {
public:
	virtual ~ExpandableStateMachineBase() = default;

	// Replaces the state of the same index.
	virtual void AddState(std::shared_ptr<TState> state) { _state[state->Index()] = std::move(state); }
	virtual bool GetState(TIndex index, TState*& state) {
		auto found = _state.find(index);
		state = found == _state.end() ? nullptr : found->second.get();
		return state;
	}
	bool GetState(TIndex index, ExpandableStateBase<TIndex>*& state) override {
		TState* found;
		GetState(index, found);
		state = found;
		return found;
	}

	TIndex StateIndex() const { return _stateIndex; }
	TState* NowState() const { return _nowState.get(); }
	TIndex Next() const final { return _nextIndex; }

	void GotoState(TIndex index, bool skipPrepare = false) override { GotoState(index, skipPrepare, false); }
	// skipPrepare: the new state starts at once, without its Prepare.
	// stackIndex: BackPreState returns to the present state.
	virtual void GotoState(TIndex index, bool skipPrepare, bool stackIndex) {
		if (!_preIndexStack.empty() && _preIndexStack.back() == index) _preIndexStack.pop_back();
		if (stackIndex && _nowState) _preIndexStack.push_back(_stateIndex);
		_nextIndex = index;
		if (_stateIndex == index) return;
		if (auto now = _nowState) now->Finish(*this);
		_isPrepared = skipPrepare;
		if (skipPrepare) {
			if (auto now = Enter()) now->Update(*this);
		}
	}
	void BackPreState(bool skipPrepare = false) override {
		if (_preIndexStack.empty()) return;
		TIndex index = _preIndexStack.back();
		_preIndexStack.pop_back();
		GotoState(index, skipPrepare);
	}
	void ResetStack() override { _preIndexStack.clear(); }

	virtual void Update() {
		if (_isPrepared) {
			UpdateManageState();
		} else if (auto now = Enter()) {
			now->Prepare(*this);
			now->Update(*this);
		}
	}
	virtual void LateUpdate() {
		if (auto now = _nowState; now && _isPrepared) now->LateUpdate(*this);
	}

	// Shuts the machine down, without finishing the current state.
	void Finish() final { _state.clear(); }

protected:
	virtual void UpdateManageState() {
		auto now = _nowState;
		if (_stateIndex == _nextIndex) {
			if (now) now->Update(*this);
		} else {
			if (now) now->Finish(*this);
			_isPrepared = false;
		}
	}

	std::unordered_map<TIndex, std::shared_ptr<TState>> _state;

private:
	std::shared_ptr<TState> Enter() {
		_isPrepared = true;
		_stateIndex = _nextIndex;
		auto found = _state.find(_nextIndex);
		_nowState = found == _state.end() ? nullptr : found->second;
		return _nowState;
	}

	std::shared_ptr<TState> _nowState; // shared, because a state may end the machine or be replaced in its own call
	std::vector<TIndex> _preIndexStack;
	TIndex _stateIndex{};
	TIndex _nextIndex{};
	bool _isPrepared = false;
};

} // namespace Tevrin::StateMachine
