/*
 * The player's states here run a single clip at a speed taken from the tool or the skill level,
 * and End sets the animator's speed back to 1. Brushing and stroking choose the clip by the size
 * of the event manager's target. The animals' states drive both layers of the animator. Eating
 * takes one portion from the trough on entry and then goes by the game's clock, while sleeping
 * gives up the bed slot when it ends.
 */
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/farm/FarmUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/actionstate/ActionPatterns.h"
#include "masterdata/FarmActionParam.h"
#include "masterdata/FarmActionSequence.h"

// The player's care of an animal, and the animals' own eating and sleeping.

namespace chara {

namespace {

// The order matters: GetBodyType is cast to this type, and stroking uses the value as an index, so
// Middle, which is 1, gives "StrokeMiddleAnimal".
enum BodyType { Small, Middle, Big };

// Without a target, or with one that isn't an animal, this falls back to Small, so that the
// callers still get a valid clip.
BodyType BodyOfTarget() {
	const Ref<SceneObject> target = evet::EventManager::Instance()->Target();
	const AnimalContainer* animal = target ? AnimalContainer::Of(target->Get<CharacterBase>()) : nullptr;
	return animal ? BodyType(animal->GetBodyType()) : Small;
}

// One clip at the tool's speed, with the tool in the hand.
class ActionStateToolCare : public ActionStatePhased {
public:
	void Begin() override {
		SetAnimatorSpeed(hands::SpeedOf(_tool));
		Start(Trigger());
		hands::TakeTool(*_owner, _tool);
	}
	void OnUpdate(float) override { Advance(State::In, State::Finish); }
	void End() override {
		_owner->DetachItem(false);
		SetAnimatorSpeed(1);
	}

protected:
	explicit ActionStateToolCare(ITEMCATEGORY::Defs tool) : _tool(tool) {}
	// Begin asks for it on each entry, because the state is made once but the next animal may have
	// another size.
	virtual std::string_view Trigger() const = 0;

private:
	const ITEMCATEGORY::Defs _tool;
};

}

class ActionStateBrushing : public ActionStateToolCare {
public:
	ActionStateBrushing() : ActionStateToolCare(ITEMCATEGORY::Brush) {}
	std::string_view Trigger() const override {
		// Middle animals share the clip of the small ones; stroking has one for each size.
		return BodyOfTarget() == Big ? "BrushingBigAnimal" : "BrushingSmallAnimal";
	}
};
ACTION_STATE(Brushing)

class ActionStateMilk : public ActionStateToolCare {
public:
	ActionStateMilk() : ActionStateToolCare(ITEMCATEGORY::Milker) {}
	std::string_view Trigger() const override { return "Milk"; }
};
ACTION_STATE(Milk)

class ActionStateShear : public ActionStateToolCare {
public:
	ActionStateShear() : ActionStateToolCare(ITEMCATEGORY::Scissors) {}
	std::string_view Trigger() const override { return "Shear"; }
};
ACTION_STATE(Shear)

class ActionStateStrokeAnimal : public ActionStatePhased {
public:
	void Begin() override {
		constexpr std::string_view triggers[] = {"StrokeSmallAnimal", "StrokeMiddleAnimal", "StrokeBigAnimal"};
		// There is no tool to ask, so the speed comes from the level of the Stroke action.
		SetAnimatorSpeed(
			TableAccessor::FarmActionParam()->speed(farm::FarmUtil::GetFarmActionLv(FARMACTIONSEQUENCE::Stroke)));
		Start(triggers[BodyOfTarget()]);
	}
	void OnUpdate(float) override { Advance(State::In, State::Finish); }
	void End() override { SetAnimatorSpeed(1); }
};
ACTION_STATE(StrokeAnimal)

// Takes the feed at once, and chews for an hour of the game.
class ActionStateCattleEat : public ActionStateBase {
public:
	void Begin() override {
		Play("Eat");
		SetTrigger("Eat_F", UpperBodyLayer);
		_startTime = GameInfo::Instance()->GameTime();
		_owner->SetKinematic(true);
		const auto house = AnimalHouseManager::InstanceImpl();
		const farm::ReserveInfo* trough = house ? house->GetReserveInfo(_owner->Host()) : nullptr;
		// Outside a house, or with no trough or an empty one, the animal still plays its clip but
		// uses up no feed.
		if (!trough || trough->_slot->GetFoodNum() == 0) return;
		trough->_slot->Data().SetFoodCount(trough->_slot->GetFoodNum() - 1);
		AnimalContainer::Of(_owner)->AnimalData().EatFeed(false);
	}
	void End() override {
		FinishOnWait();
		SetTrigger("Finish_F", UpperBodyLayer);
		// BaseState is already the next state here. An animal that is being picked up stays
		// kinematic, or physics would act on it in the carrier's arms.
		if (BaseState() != ACTIONSTATEID::AnimalCarriedSt) _owner->SetKinematic(false);
	}
	bool IsFinished() const override { return GameInfo::Instance()->GameTime() - _startTime > 59; }

private:
	GameTime _startTime;
};
ACTION_STATE(CattleEat)

// Lasts until its tree wakes the animal.
class ActionStateCattleSleep : public ActionStateBase {
public:
	void Begin() override {
		const auto house = AnimalHouseManager::InstanceImpl();
		Play(house && house->SleepNoBlend() ? "SleepNoBlend" : "Sleep");
		SetTrigger("Sleep_F", UpperBodyLayer);
	}
	void End() override {
		if (AnimalContainer* animal = AnimalContainer::Of(_owner)) animal->ReleaseBedSlot();
		FinishOnWait();
		SetTrigger("Finish_F", UpperBodyLayer);
	}
	bool IsFinished() const override { return false; }
};
ACTION_STATE(CattleSleep)

}
