// The nodes that choose among their ports by flags and by distance. None of them ever ends.

#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/CheckDistanceNodeImpl.h"
#include "game/chara/ai/nodes/Timer.h"
#include "game/core/state/GameInfo.h"
#include "masterdata/EventFlagKeys.h"

namespace bt {

namespace {

constexpr float REFRESH_TIME = 5; // seconds between two looks at the flags

using Flags = std::vector<EVENTFLAG::Defs>;

// The place of the last flag that is set, or the one after the list.
int LastSet(const Flags& flags) {
	for (int i = int(flags.size()); i-- > 0;) {
		if (GameInfo::Instance()->GetEventFlag(flags[i])) return i;
	}
	return int(flags.size());
}

// Ports: one for each flag, then one for none.
class FlagSelectorNode : public UniqueSelectorNode {
public:
	static void Publish(Publisher& fields) {
		UniqueSelectorNode::Publish(fields);
		fields.Required("flags", &FlagSelectorNode::_eventFlags);
	}

private:
	void OnStart() override {
		_currentIdx = LastSet(_eventFlags);
		_timer.Start(REFRESH_TIME, 0);
	}
	Status OnUpdate() override {
		const int before = _currentIdx;
		if (_timer.Update()) OnStart();
		if (_currentIdx != before) AbortChild(before);
		UpdateChild(_currentIdx);
		return Status::Running;
	}

	Flags _eventFlags;
	int _currentIdx = 0;
	Timer _timer;
};
BT_NODE(FlagSelectorNode)

// Ports: near, far. With `waitNear` or `waitFar`, that state lasts while its child runs.
class DistanceSelectorNode : public UniqueSelectorNode {
public:
	static void Publish(Publisher& fields) {
		UniqueSelectorNode::Publish(fields);
		fields.Required("distance", &DistanceSelectorNode::_impl);
		fields.Optional("waitNear", &DistanceSelectorNode::_waitNear);
		fields.Optional("waitFar", &DistanceSelectorNode::_waitFar);
	}

protected:
	enum State { Near, Far };

	virtual int ChoosePort(bool hasStateChanged) { return _curState; }

	void OnInitialize() override {
		_impl.Initialize(_owner);
		_curIdx = ChoosePort(true);
	}
	Status OnUpdate() override {
		const State before = _curState;
		const bool waits = UpdateChild(_curIdx) == Status::Running && (_curState == Near ? _waitNear : _waitFar);
		if (!waits) _curState = _impl.Check() ? Near : Far;
		const int port = ChoosePort(_curState != before);
		if (port != _curIdx) AbortChild(std::exchange(_curIdx, port));
		return Status::Running;
	}

	State _curState = Far;
	int _curIdx = Far;

private:
	CheckDistanceNodeImpl _impl;
	bool _waitNear = false, _waitFar = false;
};
BT_NODE(DistanceSelectorNode)

// Ports: one for each near flag, one for none of those, one for each far flag, one for none of those.
class DistanceFlagSelectorNode : public DistanceSelectorNode {
public:
	static void Publish(Publisher& fields) {
		DistanceSelectorNode::Publish(fields);
		fields.Optional("flagsNear", &DistanceFlagSelectorNode::_eventFlagsNear);
		fields.Optional("flagsFar", &DistanceFlagSelectorNode::_eventFlagsFar);
	}

private:
	int ChoosePort(bool hasStateChanged) override {
		if (!_timer.Update() && !hasStateChanged) return _curIdx;
		_timer.Start(REFRESH_TIME, 0);
		return _curState == Near ? LastSet(_eventFlagsNear) : int(_eventFlagsNear.size()) + 1 + LastSet(_eventFlagsFar);
	}

	Flags _eventFlagsNear, _eventFlagsFar;
	Timer _timer;
};
BT_NODE(DistanceFlagSelectorNode)

}

}
