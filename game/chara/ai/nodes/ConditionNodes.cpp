// The nodes that run their child only while something holds in the world.

#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/CheckDistanceNodeImpl.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/weather/WeatherController.h"
#include "game/items/quest/QuestInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "masterdata/ActionStateIdKeys.h"
#include "masterdata/EventFlagKeys.h"
#include "masterdata/HappinessParamKeys.h"
#include "masterdata/WEATHERIDKeys.h"

namespace bt {

namespace {

// A condition whose test can't go wrong.
class PlainCondition : public ConditionNode {
	virtual bool Holds() = 0;
	// Success here means only that the test could be made; its result is in isOk. It is final, so
	// derived nodes supply their test through Holds.
	Status OnCheckCondition(bool& isOk) final {
		isOk = Holds();
		return Status::Success;
	}
};

class CheckFlagNode : public PlainCondition {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("flag", &CheckFlagNode::Flag);
	}

private:
	bool Holds() override { return GameInfo::Instance()->GetEventFlag(Flag); }

	EVENTFLAG::Defs Flag{};
};
BT_NODE(CheckFlagNode)

// From the first date to the second, both included. Seasons and days count from 0.
class CheckDateNode : public PlainCondition {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("month1", &CheckDateNode::Month1);
		fields.Required("day1", &CheckDateNode::Day1);
		fields.Required("month2", &CheckDateNode::Month2);
		fields.Required("day2", &CheckDateNode::Day2);
	}

private:
	// Both ends count: from month 0, day 27 to month 1, day 2 holds on either of those days. If
	// the second date comes before the first, no day fits both comparisons, so a range over the
	// turn of the year has to be split in two.
	bool Holds() override {
		const DateInfo today = GameInfo::Instance()->Date();
		return today >= DateInfo{Month1, Day1} && today <= DateInfo{Month2, Day2};
	}

	int Month1 = 0, Day1 = 0, Month2 = 0, Day2 = 0;
};
BT_NODE(CheckDateNode)

// From one time to just before another, written as 930 for 9:30. A window past midnight never holds.
class TimeCheckNode : public PlainCondition {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("from", &TimeCheckNode::_from);
		fields.Required("to", &TimeCheckNode::_to);
	}

private:
	// With 930 and 1700 it holds at 9:30 and at 16:59 but not at 17:00, so a window that starts at
	// 1700 follows on without overlap. From 2200 to 200 no time can meet both comparisons.
	bool Holds() override {
		const TimeInfo now = GameInfo::Instance()->Time();
		return now >= TimeInfo(_from) && now < TimeInfo(_to);
	}

	int _from = 0, _to = 0;
};
BT_NODE(TimeCheckNode)

class CheckWeatherNode : public PlainCondition {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("weather", &CheckWeatherNode::Wheather);
	}

private:
	// Asks for the current weather at every check, and only the exact id fits.
	bool Holds() override { return EnvironmentManager::Instance()->Weather().CurrentWeather() == Wheather; }

	WEATHERID::Defs Wheather{};
};
BT_NODE(CheckWeatherNode)

class CheckStarbloomNode : public PlainCondition {
	bool Holds() override { return EnvironmentUtil::IsStarbloomTime(); }
};
BT_NODE(CheckStarbloomNode)

class CheckDistanceNode : public PlainCondition {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("distance", &CheckDistanceNode::_impl);
	}

private:
	// The range and the target's name are read here, so the published fields must have been filled
	// in before.
	void OnInitialize() override { _impl.Initialize(_owner); }
	bool Holds() override { return _impl.Check(); }

	CheckDistanceNodeImpl _impl;
};
BT_NODE(CheckDistanceNode)

class CheckCurrentActionStateNode : public ConditionNode {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Required("state", &CheckCurrentActionStateNode::ActionState);
	}

private:
	// Without an _npc there is no state to compare, so this reports Failure, which a
	// PlainCondition can't do.
	Status OnCheckCondition(bool& isOk) override {
		if (!_npc) return Status::Failure;
		isOk = _npc->StateMachine()->BaseState() == ActionState;
		return Status::Success;
	}

	ACTIONSTATEID::Defs ActionState{};
};
BT_NODE(CheckCurrentActionStateNode)

// Compares a village's level of happiness.
class CheckCultureLevelNode : public IntValueConditionNode {
public:
	static void Publish(Publisher& fields) {
		IntValueConditionNode::Publish(fields);
		fields.Required("village", &CheckCultureLevelNode::Village);
	}

private:
	// Supplies only the level; the comparison is left to the base class.
	Status OnGetValue(int& value) override {
		value = GameInfo::Instance()->QuestInfo().GetHappinessLevel(Village);
		return Status::Success;
	}

	HAPPINESSPARAM::Defs Village{};
};
BT_NODE(CheckCultureLevelNode)

// While the player stands or walks without running. With `lock`, having held once is enough until it starts anew.
class CheckSneakingNode : public PlainCondition {
public:
	static void Publish(Publisher& fields) {
		ConditionNode::Publish(fields);
		fields.Optional("lock", &CheckSneakingNode::_enableLock);
	}

private:
	// The lock lasts for one run: after a new start the condition has to hold again.
	void OnStart() override { _isLock = false; }
	// Dashing or running rules it out first, then only Wait and Move pass, so any other action
	// state fails, as does a missing player.
	bool Holds() override {
		const Ref<chara::Player> player = PlayerManager::Instance()->Player();
		if (!player || player->IsDash || player->IsRunning) return false;
		return player->CurrentState() == ACTIONSTATEID::Wait || player->CurrentState() == ACTIONSTATEID::Move;
	}
	// This takes the place of the base's update, so Negate has to be applied here. With the lock,
	// a first tick that holds sets _isLock, and in the second the child is still updated though
	// the player has begun to run. The lock takes the negated result, so together with Negate it
	// closes once the player is not sneaking.
	Status OnUpdate() override {
		const bool holds = Holds() != Negate;
		_isLock |= holds && _enableLock;
		return holds || _isLock ? UpdateChild(0) : Status::Failure;
	}

	bool _enableLock = false, _isLock = false;
};
BT_NODE(CheckSneakingNode)

}

}
