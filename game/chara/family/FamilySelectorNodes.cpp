// What each member of the family is doing at home. A selector has a port for each of its states, and never ends.

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/family/ChildContainer.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/family/FamilyManagerRoom.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/gimmick/gate/CharacterGate.h"
#include "masterdata/ActionStateIdKeys.h"

namespace bt {

namespace {

using chara::FamilyManager;
using chara::FamilyManagerRoom;

const chara::ChildInfo& Info() { return GameInfo::Instance()->ChildInfo(); }

// Ticks the port of the present state, lets the subclass pick the next state from its result, and
// on a change calls Enter and drops the old port. DecideNextState runs again while a state lasts,
// but Enter runs only on a change or when a subclass calls it, so work to be done once belongs
// there.
class FamilySelectorNode : public UniqueSelectorNode {
protected:
	// The state that follows, given how the port of the present one has done.
	virtual int DecideNextState(Status status) = 0;
	virtual void Enter(int state) { _curState = state; }

	Status OnUpdate() override {
		// The old state is kept in a local, since Enter overwrites _curState before AbortChild
		// needs to know which port to drop.
		const int ticked = _curState, next = DecideNextState(UpdateChild(ticked));
		if (next != ticked) {
			Enter(next);
			AbortChild(ticked);
		}
		return Status::Running;
	}

	// The cast is to a reference, so it throws std::bad_cast when the container is of another
	// kind.
	chara::ChildContainer& Needs() const { return dynamic_cast<chara::ChildContainer&>(*_npc->Container()); }
	ACTIONSTATEID::Defs Action() const { return _npc->StateMachine()->BaseState(); }

	void EnableEvents(bool enable) const {
		if (const auto events = _owner->Get<evet::EventController>()) events->IsEnableEvent = enable;
	}

	int _curState = 0;
};

class BabySelectorNode : public FamilySelectorNode {
	enum AiState { Default, Sleeping, Hungry, Crying };

	int DecideNextState(Status) override {
		// Crying wins over hunger and hunger over sleep: when IsHungry and Sleep both hold, the
		// baby is Hungry. The result of the port plays no part.
		return Info().IsCring() ? Crying : Info().IsHungry() ? Hungry : Info().Sleep() ? Sleeping : Default;
	}

	void Enter(int state) override {
		_curState = state;
		Needs().StopEffect();
		if (state == Sleeping) Needs().Sleep();
		if (state == Hungry) Needs().Hungry();
		if (state == Crying) Needs().Cry();
		_npc->ChangeState(state == Sleeping ? ACTIONSTATEID::SleepingChild
						  : state == Crying ? ACTIONSTATEID::ChildCry
											: ACTIONSTATEID::Wait);
	}
};
BT_NODE(BabySelectorNode)

// The toddler. Its ports Sleepy and WakeUp succeed when it lies in the cradle, and when it stands again.
class ChildSelectorNode : public FamilySelectorNode {
public:
	static void Publish(Publisher& fields) {
		UniqueSelectorNode::Publish(fields);
		fields.Optional("reWakeUpTime", &ChildSelectorNode::_reWakeUpTime);
	}

	void OnDisplayInfo() override {
		// Indexed by _curState, so the names must keep the order of AiState.
		constexpr const char* names[] = {"DefaultOnBed",  "DefaultOnFloor", "FallDown", "Cry",   "HungryOnBed",
										 "HungryOnFloor", "Hugged",         "Sleepy",   "WakeUp"};
		IDebugRoot::Instance()->DebugInfoDisplay().AddTextL(Format("Child AiState     : {0}\nChild ActionState : {1}\n",
																   names[_curState], KeyName<ACTIONSTATEID>(Action())));
	}

private:
	enum AiState { DefaultOnBed, DefaultOnFloor, FallDown, Cry, HungryOnBed, HungryOnFloor, Hugged, Sleepy, WakeUp };

	static AiState AtEase() { return Info().InBed ? DefaultOnBed : DefaultOnFloor; }

	// Entering, rather than just setting the state, also applies its pose, effect and event
	// switch.
	void OnStart() override { Enter(Info().IsCring() ? Cry : AtEase()); }

	Status OnUpdate() override {
		// While AiStop is set, a state with a node in its port is frozen: the node isn't ticked
		// and no new state is chosen.
		if (Info().AiStop && Child(_curState)) return Status::Running;
		// Falling asleep in the cradle is no change of state, so the base class wouldn't call
		// Enter. Entering DefaultOnBed again replaces Wait by SleepingChild, after which this test
		// no longer holds.
		const bool dozesOff = _curState == DefaultOnBed && Info().Sleep() && Action() == ACTIONSTATEID::Wait;
		if (dozesOff) Enter(DefaultOnBed);
		return FamilySelectorNode::OnUpdate();
	}

	int DecideNextState(Status status) override {
		const chara::ChildInfo& child = Info();
		const bool cries = child.IsCring(), isHungry = child.IsHungry(), isHeld = child.Hugged;
		const bool falls =
			child.Phase() == chara::ChildInfo::ChildPhase::Walk && child.FallDownToday() && child.CanFallDown();
		// The port is ticked before this runs, so a node such as ChildFallDownNode has already set
		// ChildFall on the first tick of FallDown. Otherwise the state would end at once.
		const bool isDown = Action() == ACTIONSTATEID::ChildFall || Action() == ACTIONSTATEID::ChildCry;
		switch (AiState(_curState)) {
		case DefaultOnBed:
			// WantsOut stands last because it counts the timer down: time passes only while
			// nothing else claims the toddler.
			return cries ? Cry : isHungry ? HungryOnBed : isHeld ? Hugged : WantsOut() ? WakeUp : DefaultOnBed;
		case DefaultOnFloor:
			if (cries || isHeld) return cries ? Cry : Hugged;
			return falls ? FallDown : isHungry ? HungryOnFloor : !child.InBed && child.Sleep() ? Sleepy : AtEase();
		case FallDown:
			return cries ? Cry : isHeld ? Hugged : isDown ? FallDown : DefaultOnFloor;
		case Cry:
			return cries ? Cry : isHeld ? Hugged : AtEase();
		case HungryOnBed:
			return !isHungry ? DefaultOnBed : isHeld ? Hugged : HungryOnBed;
		case HungryOnFloor:
			return !isHungry ? DefaultOnFloor : isHeld ? Hugged : falls ? FallDown : HungryOnFloor;
		case Hugged:
			// Refilled on each tick of the hug, so the count in WantsOut starts from the full time
			// once the toddler is put down.
			_wakeUpTimer = _reWakeUpTime;
			return isHeld ? Hugged : AtEase();
		case Sleepy:
			// Sleepy and WakeUp heed nothing but success, so that crying or a hug doesn't break
			// off a fade midway.
			return status == Status::Success ? DefaultOnBed : Sleepy;
		case WakeUp:
			return status == Status::Success ? DefaultOnFloor : WakeUp;
		}
		return _curState;
	}

	bool WantsOut() {
		// The timer goes on falling below 0 at night, so a toddler who slept long enough gets up
		// on the first tick that is neither night nor within an event.
		_wakeUpTimer -= Time::Delta();
		const bool isNight = Info().Sleep() || Info().IsBedtime(GameInfo::Instance()->Time());
		return _wakeUpTimer <= 0 && !isNight && !evet::EventManager::Instance()->EventIsRunning();
	}

	void Enter(int state) override {
		_curState = state;
		Needs().StopEffect();
		EnableEvents(state != WakeUp);
		// In these states the node in the port sets the action; the code below would put the
		// toddler into Wait first.
		if (state == FallDown || state == Sleepy || state == WakeUp) return;

		const bool sleeps = state == DefaultOnBed && Info().Sleep();
		if (sleeps) Needs().Sleep();
		if (state == Cry) Needs().Cry();
		if (state == HungryOnBed || state == HungryOnFloor) Needs().Hungry();
		_npc->ChangeState(sleeps            ? ACTIONSTATEID::SleepingChild
						  : state == Cry    ? ACTIONSTATEID::ChildCry
						  : state == Hugged ? ACTIONSTATEID::ChildHugged
											: ACTIONSTATEID::Wait);
		if (!Info().InBed) return;
		_npc->SetOnItsFeet(false);
		FamilyManagerRoom::RotateChildByBabyBed(*_owner, state == Cry);
	}

	float _reWakeUpTime = 5; // seconds for which it stays in the cradle when it is put there awake
	float _wakeUpTimer = 0;
};
BT_NODE(ChildSelectorNode)

// The grown child, who goes to bed and gets up by the schedule of its gate. Nobody can wake a sleeper to talk.
class ChildSelectorNode2 : public FamilySelectorNode {
protected:
	enum AiState { Default, Sleepy, Sleeping, WakeUp, ToCare, Care }; // the last two are for the spouse

	virtual Ref<SceneObject> Bed(const FamilyManagerRoom& room) const { return room.ChildBedPos(); }

	// Without a room or a gate there is no schedule to ask, and only SleepOnBed counts.
	bool IsSleepTime() const {
		const auto room = FamilyManager::InstanceRoom();
		return GameInfo::Instance()->SleepOnBed || (room && _gate && room->IsSleepTime(_gate->GetScheduleID()));
	}

	// Outside Default, events are switched off on each tick until WakeUp succeeds. Sleepy with
	// Success gives isUp false and leads to Sleeping; WakeUp with Success gives isUp true and
	// leads to Default.
	int DecideNextState(Status status) override {
		if (_curState == Default) return IsSleepTime() ? Sleepy : Default;
		const bool isUp = _curState == WakeUp && status == Status::Success;
		EnableEvents(isUp);
		if (_curState == Sleeping) return IsSleepTime() ? Sleeping : WakeUp;
		return isUp ? Default : status == Status::Success ? Sleeping : _curState;
	}

private:
	void OnInitialize() override {
		_gate = _owner->Parent() ? _owner->Parent()->Get<gimmick::CharacterGate>() : nullptr;
	}

	void OnStart() override {
		if (!IsSleepTime()) return;
		// Starting within sleep time skips the walk to bed. The state is set before the bed is
		// looked for, so without one they still count as sleeping.
		_curState = Sleeping;
		const auto room = FamilyManager::InstanceRoom();
		const Ref<SceneObject> bed = room ? Bed(*room) : nullptr;
		if (!bed) return;
		_npc->DitherCtrl()->Reset();
		_npc->ChangeState(ACTIONSTATEID::Sleeping);
		_npc->SetPos(bed->Position());
		_npc->SetRotate(bed->Rotation());
	}

	Ref<gimmick::CharacterGate> _gate;
};
BT_NODE(ChildSelectorNode2)

// The spouse keeps the same hours, and shakes the rattle for a crying child that the player doesn't hold.
class PartnerSelectorNode : public ChildSelectorNode2 {
	Ref<SceneObject> Bed(const FamilyManagerRoom& room) const override { return room.PartnerBedPos(); }

	// Crying comes before sleep only in Default and ToCare. A spouse who is going to bed, asleep
	// or getting up is left to the base class, which doesn't look at the child.
	int DecideNextState(Status status) override {
		const bool isHeld = Info().Hugged, isCalm = !Info().IsCring() || Info().IsLastModel();
		switch (_curState) {
		case Default:
			return isHeld ? Default : !isCalm ? ToCare : IsSleepTime() ? Sleepy : Default;
		case ToCare:
			if (status == Status::Success) return Play();
			return isHeld ? Default : !isCalm ? ToCare : IsSleepTime() ? Sleepy : Default;
		case Care:
			// A shake is played to its end before anything else is decided. Play gives Care again,
			// so repeating it neither calls Enter nor drops the port.
			return Action() == ACTIONSTATEID::Gara ? Care : isHeld || isCalm ? Default : Play();
		default:
			return ChildSelectorNode2::DecideNextState(status);
		}
	}

	AiState Play() {
		_npc->ChangeState(ACTIONSTATEID::Gara);
		return Care;
	}
};
BT_NODE(PartnerSelectorNode)

}

}
