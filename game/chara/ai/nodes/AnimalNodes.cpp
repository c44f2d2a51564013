/*
 * Registers the behaviour tree nodes of farm animals: tests on the animal and its house, a
 * selector that picks a branch every tick, and actions for sleeping and for walking to bed, trough
 * and door. The animal is reached through AnimalContainer::Of(_npc), the barn through
 * AnimalHouseManager::InstanceImpl(); without that manager the selector takes the animal to be
 * outdoors. Sleeping, going to bed and going to eat also change the body's mass, excluded layers
 * or event registration, which has to be undone in both OnEnd and Abort.
 */
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/ai/NodeRegistration.h"
#include "game/chara/ai/nodes/MoveNodeBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventController.h"
#include "game/event/EventManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/FastTravel.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/MyHomeLevel.h"

// What farm animals and pets do all day.

namespace bt {

using chara::AnimalContainer;
using chara::AnimalData;
using chara::NpcCharacter;

namespace {

farm::AnimalHouseData& HouseOf(const AnimalData& animal) {
	return GameInfo::Instance()->AnimalHosueInfo().House(animal.HouseType());
}
// Hens and the like sleep beside the beds.
bool UsesBed(const AnimalData& animal) { return animal.UseBigBed() || animal.IsPet(); }
bool IsIn(const NpcCharacter& animal, ACTIONSTATEID::Defs state) { return animal.StateMachine()->BaseState() == state; }

// A condition that fails for anybody but an animal.
class AnimalCondition : public ConditionNode {
protected:
	virtual bool Holds(AnimalContainer& animal) = 0;
	// Somebody without a container gives Failure as well as isOk = false, so the caller can tell a
	// wrong user from a test that didn't hold.
	Status OnCheckCondition(bool& isOk) override {
		AnimalContainer* animal = AnimalContainer::Of(_npc);
		isOk = animal && Holds(*animal);
		return animal ? Status::Success : Status::Failure;
	}
};

#define ANIMAL_CONDITION(Name, test)                                                                                   \
	class Name : public AnimalCondition {                                                                              \
		bool Holds(AnimalContainer& animal) override { return test; }                                                  \
	};                                                                                                                 \
	BT_NODE(Name)

}

ANIMAL_CONDITION(CheckAnimalExistFeedNode, HouseOf(animal.AnimalData()).GetMaxFoodSlot() != nullptr)
ANIMAL_CONDITION(CheckAnimalFollow, animal.IsFollow)
ANIMAL_CONDITION(CheckAnimalGrazingNode, HouseOf(animal.AnimalData()).IsGrazing)
ANIMAL_CONDITION(CheckAnimalHungryNode, animal.AnimalData().Hungry())
ANIMAL_CONDITION(CheckAnimalInRanchNode, AnimalHouseManager::ExistsInstanceImpl())
ANIMAL_CONDITION(CheckAnimalSleeping, IsIn(*_npc, ACTIONSTATEID::CattleSleep))
ANIMAL_CONDITION(CheckRidedAnimalNode, animal.AnimalData().State() == AnimalData::AnimalState::RidingWait)

class CheckAnimalEnableSleep : public AnimalCondition {
	bool Holds(AnimalContainer& animal) override {
		const auto house = AnimalHouseManager::InstanceImpl();
		return house && !IsIn(*_npc, ACTIONSTATEID::CattleSleep) &&
			   (house->IsExistBed(*_owner) || !UsesBed(animal.AnimalData()));
	}
};
BT_NODE(CheckAnimalEnableSleep)

class CheckAnimalLoveNode : public IntValueConditionNode {
	Status OnGetValue(int& value) override {
		const AnimalContainer* animal = AnimalContainer::Of(_npc);
		if (animal) value = animal->AnimalData().Love();
		return animal ? Status::Success : Status::Failure;
	}
};
BT_NODE(CheckAnimalLoveNode)

// Chooses in every tick what the animal should be doing, and aborts what it has been doing when that changes.
class AnimalSelectorNode : public UniqueSelectorNode {
	// The values serve as child indexes, so they must match the order of the children in the tree:
	// Follow_Player is child 0 and OutRanch child 8. Taking out InRanch_SickOrPregnant would shift
	// InRanch_Other and OutRanch.
	enum AiState {
		Follow_Player,
		InRanch_StartGraze,
		InRanch_Night,
		InRanch_Awake,
		InRanch_Hungry,
		InRanch_CancelEat,
		InRanch_SickOrPregnant, // never chosen: such an animal sleeps all day
		InRanch_Other,
		OutRanch,
		Max
	};

	void OnStart() override { _curState = Decide(); }
	// The current child has its tick first, and a new choice runs from the next tick on. On a
	// change the exchange stores the new index and yields the old one to abort, while the old
	// child's status is still what is returned.
	Status OnUpdate() override {
		const Status status = UpdateChild(_curState);
		if (const AiState next = Decide(); next != _curState) AbortChild(std::exchange(_curState, next));
		return status;
	}
	// The first case that fits wins, so the order is the priority: an animal in the barn that is
	// both sleeping and hungry gets InRanch_Night.
	AiState Decide() const {
		const AnimalContainer* role = AnimalContainer::Of(_npc);
		if (!role) return Max;
		const AnimalData& animal = role->AnimalData();
		const auto house = AnimalHouseManager::InstanceImpl();
		if (!house) return role->IsFollow ? Follow_Player : OutRanch;
		if (animal.IsSleeping()) return InRanch_Night;
		// The data no longer say sleep, but the body is still in its sleeping state: this stays
		// the choice until CattleSleep is left.
		if (IsIn(*_npc, ACTIONSTATEID::CattleSleep)) return InRanch_Awake;
		const bool isEating = IsIn(*_npc, ACTIONSTATEID::CattleEat);
		// Without a reserved trough hunger is passed over. Once CattleEat begins this no longer
		// fits, even if Hungry() is still true, and the cases below decide.
		if (animal.Hungry() && !isEating && house->GetReserveInfo(*_owner)) return InRanch_Hungry;
		if (HouseOf(animal).IsGrazing && animal.State() == AnimalData::AnimalState::Grazing) {
			return isEating ? InRanch_CancelEat : InRanch_StartGraze;
		}
		return role->IsFollow ? Follow_Player : InRanch_Other;
	}

	AiState _curState = Max;
};
BT_NODE(AnimalSelectorNode)

// Keeps the animal asleep, and heavy, so that nobody pushes it about.
class AnimalSleep : public ActionNode {
public:
	// Only an active node has a mass to put back. Without the check, an abort before the first
	// start would set the mass to the initial 1.
	void Abort() override {
		if (_isActive) OnEnd();
		ActionNode::Abort();
	}

private:
	static constexpr float MASS_RATE = 10;

	// A mass of 40 becomes 400 until OnEnd writes the cached 40 back. A second start without OnEnd
	// in between would cache 400 and lose the true value.
	void OnStart() override {
		_cacheMass = _npc->Rig()->Mass();
		_npc->Rig()->SetMass(_cacheMass * MASS_RATE);
	}
	// Waits for the running action to end before it changes the state. It returns Running every
	// time, so the sleep doesn't end by itself.
	Status OnUpdate() override {
		if (_npc->IsActionEnd() && !IsIn(*_npc, ACTIONSTATEID::CattleSleep))
			_npc->ChangeState(ACTIONSTATEID::CattleSleep);
		return Status::Running;
	}
	void OnEnd() override { _npc->Rig()->SetMass(_cacheMass); }

	float _cacheMass = 1;
};
BT_NODE(AnimalSleep)

// In a full barn the way to bed may lead over others, who are asleep already.
class AnimalGoToBedNode : public MoveNodeBase {
public:
	void Abort() override {
		SetPassing(false);
		MoveNodeBase::Abort();
	}

private:
	void OnStart() override {
		SetPassing(true);
		AnimalContainer* animal = AnimalContainer::Of(_npc);
		const auto house = AnimalHouseManager::InstanceImpl();
		if (!animal || !house) return;
		const Ref<SceneObject> bed = UsesBed(animal->AnimalData()) ? animal->TryGetBedSlot() : nullptr;
		_goal = bed ? bed->Position() : house->PlaceBesideBeds(_owner->Position());
		_moveCtrl.Distance = 0.2f; // metres: it lies in the straw, not before it
		MoveNodeBase::OnStart();
	}
	Status OnUpdate() override {
		const Status status = MoveNodeBase::OnUpdate();
		if (status == Status::Success && AnimalContainer::Of(_npc)->BedSlot())
			_npc->Input()->SetAction(chara::ActionSet::South);
		return status;
	}
	void OnEnd() override { SetPassing(false); }

	// Replaces the whole mask, and 0 excludes nothing, so clearing it twice does no harm and Abort
	// needs no check for an active node.
	void SetPassing(bool passes) {
		const Ref<CapsuleCollider> body = _owner->Get<CapsuleCollider>();
		if (body) body->SetExcludedLayers(passes ? Layers::Mask({"Animal"}) : 0);
	}
};
BT_NODE(AnimalGoToBedNode)

// Walks to the animal's trough and turns to it. For the last steps it can't be touched.
class AnimalGoToEatNode : public MoveNodeBase {
public:
	void Abort() override {
		OnEnd();
		MoveNodeBase::Abort();
	}

private:
	enum class State { SearchFood, Move, BirdDown, MoveNear, Rotate };

	void OnStart() override {
		_curState = State::SearchFood;
		_moveCtrl.Distance = 0.3f;
		_goal = _owner->Position();
		MoveNodeBase::OnStart();
	}
	Status OnUpdate() override {
		switch (_curState) {
		case State::SearchFood:
			if (FindTrough()) _curState = State::Move;
			break;
		case State::Move:
			if (const Status status = MoveNodeBase::OnUpdate(); status != Status::Success) return status;
			SetTouchable(false);
			if (IsIn(*_npc, ACTIONSTATEID::BirdMove)) _npc->CancelAction();
			_curState = State::BirdDown;
			[[fallthrough]];
		// An animal in BirdMove stays here until the cancelled action has ended; any other passes
		// through in the same tick. WalkTo then covers the rest of the way that Distance left.
		case State::BirdDown:
			if (IsIn(*_npc, ACTIONSTATEID::BirdMove)) break;
			_npc->WalkTo(_goal);
			_curState = State::MoveNear;
			break;
		case State::MoveNear:
			if (!_npc->IsMoveEnd()) break;
			// _forwardDir leads away from the trough, so subtracting it gives a point on the
			// trough's side. With the trough at x = 0, direction 1 and distance 2, the animal
			// stands at 2 and turns to 1.
			_npc->TurnTo(_goal - _forwardDir);
			_curState = State::Rotate;
			break;
		case State::Rotate:
			if (_npc->IsMoveEnd()) return Status::Success;
		}
		return Status::Running;
	}
	void OnEnd() override { SetTouchable(true); }

	bool FindTrough() {
		const auto house = AnimalHouseManager::InstanceImpl();
		const farm::ReserveInfo* trough = house ? house->GetReserveInfo(*_owner) : nullptr;
		if (!trough) return false;
		_forwardDir = trough->_place->GetDirection(trough->_dir);
		_goal = trough->_slot->Host().Position() +
				_forwardDir * farm::AnimalParamOf(_npc->_characterParam).distance_food_place;
		_goal.y = _owner->Position().y;
		_moveCtrl.SetGoal(_goal);
		return true;
	}
	// _unRegiste holds the opposite of isTouchable, so an old value that differs from the argument
	// means that nothing changes. From false, SetTouchable(true) returns at once, while
	// SetTouchable(false) stores true and unregisters, and a repeat of it returns early.
	void SetTouchable(bool isTouchable) {
		if (std::exchange(_unRegiste, !isTouchable) != isTouchable) return;
		const Ref<evet::EventController> controller = _owner->Get<evet::EventController>();
		const auto events = evet::EventManager::Instance();
		if (isTouchable)
			events->RegisteEvent(controller);
		else
			events->UnRegisteEvent(controller);
	}

	State _curState = State::SearchFood;
	Vector3 _forwardDir; // from the trough to the side on which it eats
	bool _unRegiste = false;
};
BT_NODE(AnimalGoToEatNode)

// To the barn's door, from inside or from outside.
class AnimalGoToExitNode : public MoveNodeBase {
	void OnStart() override {
		if (const auto house = AnimalHouseManager::InstanceImpl()) {
			_goal = house->AnimalExitPos();
		} else {
			// Outdoors the level of the animal house selects the exit's id, and the FastTravel row
			// of that id gives the position.
			const int32_t level = gimmick::GimmickManager::CalcMyHomeLevel(MYHOMELEVEL::MyAnimalHouseLevel);
			const auto door =
				TableAccessor::MovingHomeParam()->HomeExitPos_animal_home(MOVINGHOMEPARAM::Place_01, level);
			const auto& position = TableAccessor::FastTravel()->Item(door).position;
			_goal = {position[0], position[1], position[2]};
		}
		MoveNodeBase::OnStart();
	}
};
BT_NODE(AnimalGoToExitNode)

class AnimalCallNode : public ActionNode {
	Status OnUpdate() override {
		if (AnimalContainer* animal = AnimalContainer::Of(_npc)) animal->PlaySound();
		return Status::Success;
	}
};
BT_NODE(AnimalCallNode)

class AnimalQuitFollowNode : public ActionNode {
	// The selector's Decide reads this flag, so it leaves Follow_Player at its next choice.
	Status OnUpdate() override {
		if (AnimalContainer* animal = AnimalContainer::Of(_npc)) animal->IsFollow = false;
		return Status::Success;
	}
};
BT_NODE(AnimalQuitFollowNode)

}
