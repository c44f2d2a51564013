// The nodes that trees are put together with: sequences, choices, repeats and waits.

#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/Timer.h"

#include <numeric>

namespace bt {

namespace {

// Runs one child at a time, and moves on to the next at the next tick.
class OrderedNode : public MultiNode {
public:
	bool IsEnableAbort() const override { return CanAbortChild(_curIdx); }

protected:
	void OnStart() override { _curIdx = 0; }
	Status GoOn(Status afterTheLast) { return ++_curIdx < ChildCount() ? Status::Running : afterTheLast; }

	int _curIdx = 0;
};

// All children in turn, until one fails.
class SequencerNode : public OrderedNode {
	Status OnUpdate() override {
		const Status status = UpdateChild(_curIdx);
		return status == Status::Success ? GoOn(Status::Success) : status;
	}
};
BT_NODE(SequencerNode)

// All children in turn, however they end.
class ForceSequencerNode : public OrderedNode {
	Status OnUpdate() override {
		if (ChildCount() == 0) return Status::Failure;
		return UpdateChild(_curIdx) == Status::Running ? Status::Running : GoOn(Status::Success);
	}
};
BT_NODE(ForceSequencerNode)

// The first child that doesn't fail. With `interrupt`, an earlier one that begins to run takes over.
class SelectorNode : public OrderedNode {
public:
	static void Publish(Publisher& fields) {
		OrderedNode::Publish(fields);
		fields.Optional("interrupt", &SelectorNode::Interrupt);
	}

private:
	Status OnUpdate() override {
		if (Interrupt && IsInterrupted()) return Status::Running;
		const Status status = UpdateChild(_curIdx);
		return status == Status::Failure ? GoOn(Status::Failure) : status;
	}

	bool IsInterrupted() {
		for (int earlier = 0; earlier < _curIdx; earlier++) {
			const Status status = UpdateChild(earlier);
			if (status == Status::Failure) AbortChild(earlier);
			if (status != Status::Running) continue;
			AbortChild(std::exchange(_curIdx, earlier));
			return true;
		}
		return false;
	}

	bool Interrupt = false;
};
BT_NODE(SelectorNode)

// Runs one child, chosen at random by weight.
class RandomSelectorNode : public OrderedNode {
public:
	static void Publish(Publisher& fields) {
		OrderedNode::Publish(fields);
		fields.Required("weights", &RandomSelectorNode::Weights);
	}

private:
	void OnStart() override {
		const int count = Min(int(Weights.size()), ChildCount());
		const int sum = std::accumulate(Weights.begin(), Weights.begin() + count, 0);
		_curIdx = -1;
		if (sum <= 0) return;
		for (int roll = Random::Range(0, sum); roll >= 0; roll -= Weights[_curIdx]) _curIdx++;
	}
	Status OnUpdate() override { return UpdateChild(_curIdx); }

	std::vector<int> Weights;
};
BT_NODE(RandomSelectorNode)

// One child, drawn by percentages. The first gets one percent more than it is given, and the last what is left.
class RandomSelecter : public OrderedNode {
public:
	static void Publish(Publisher& fields) {
		OrderedNode::Publish(fields);
		fields.Required("probability", &RandomSelecter::_probability);
	}

private:
	void OnStart() override {
		const float roll = float(Random::Range(0, 100));
		float sum = 0;
		for (_curIdx = 0; _curIdx < ChildCount() - 1; _curIdx++) {
			if (_curIdx < int(_probability.size())) sum += _probability[_curIdx];
			if (sum >= roll) break;
		}
	}
	Status OnUpdate() override { return UpdateChild(_curIdx); }

	std::vector<float> _probability;
};
BT_NODE(RandomSelecter)

// Its child, until that has succeeded so many times.
class RepeaterNode : public SingleNode {
public:
	static void Publish(Publisher& fields) {
		SingleNode::Publish(fields);
		fields.Required("loopNum", &RepeaterNode::_loopNum);
	}

private:
	void OnStart() override { _curLoopNum = 0; }
	Status OnUpdate() override {
		if (Child(0) && _loopNum == 0) return Status::Success;
		const Status status = UpdateChild(0);
		return status == Status::Success && ++_curLoopNum < _loopNum ? Status::Running : status;
	}

	int _loopNum = 0, _curLoopNum = 0;
};
BT_NODE(RepeaterNode)

// Lets `time` seconds pass, give or take `variant` percent.
class WaitNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Optional("time", &WaitNode::_time);
		fields.Optional("variant", &WaitNode::_variant);
	}

private:
	void OnStart() override { _timer.Start(_time, _variant); }
	Status OnUpdate() override { return _timer.Update() ? Status::Success : Status::Running; }

	float _time = 1, _variant = 0;
	Timer _timer;
};
BT_NODE(WaitNode)

// Runs its child until the seconds since its start meet the condition, and then succeeds.
class TimerNode : public FloatValueConditionNode {
public:
	static void Publish(Publisher& fields) {
		FloatValueConditionNode::Publish(fields);
		fields.Optional("variant", &TimerNode::_variant);
	}

private:
	void OnStart() override { _elapsedTime = Timer::Spread(Value, _variant); }
	Status OnGetValue(float& value) override {
		value = _elapsedTime;
		return Status::Running;
	}
	Status OnUpdate() override {
		_elapsedTime += Time::Delta();
		bool isOver = false;
		if (!Child(0) || OnCheckCondition(isOver) == Status::Failure || !isOver || Negate) return UpdateChild(0);
		AbortChild(0);
		return Status::Success;
	}

	float _variant = 0;
	float _elapsedTime = 0;
};
BT_NODE(TimerNode)

// A remark in a tree. It succeeds and writes nothing.
class LogNode : public ActionNode {
public:
	static void Publish(Publisher& fields) {
		ActionNode::Publish(fields);
		fields.Optional("text", &LogNode::_text);
	}

private:
	std::string _text;
};
BT_NODE(LogNode)

}

}
