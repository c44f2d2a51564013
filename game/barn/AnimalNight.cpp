/*
 * Carries one animal over to the next day. The day's care, dirt and hunger change its values
 * first; then come running away, sickness, pregnancy, growth and produce, in that order.
 * PassSickness and PassPregnancy return false when the animal has left, and the rest of its night
 * is skipped. Pets take a short path of their own.
 */
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/AnimalCategory.h"
#include "masterdata/AnimalStateChange.h"
#include "masterdata/DomesticAnimalParam.h"

// What a night does to an animal.

namespace chara {

namespace {

// The count starts at 1 on the night it falls sick, so an uncured animal dies nine nights later.
constexpr int32_t DAY_OF_DEATH = 10; // of a sickness
// Counted from 1 as well: the birth comes six nights after the night on which the potion worked.
constexpr int32_t DAY_OF_BIRTH = 7;  // of a pregnancy

farm::AnimalHouseInfo& Houses() { return GameInfo::Instance()->AnimalHosueInfo(); }

}

void AnimalData::OnDayFinished(bool hasDirt) {
	ForgetToday();
	if (IsPet()) return OnDayFinishedPet();
	// Sickness is judged by the health before tonight's changes, so a bad day can make the animal
	// sick on the next night at the earliest.
	const int32_t healthBefore = _health;
	ChangeStateValue(std::exchange(_doSomething, false) ? StatusChangeType::DoSomething : StatusChangeType::DoNothing);
	if (hasDirt) ChangeStateValue(StatusChangeType::Dirty);
	// Every animal but a pet wakes up hungry; the change applies only if it was still hungry from
	// the day before.
	if (std::exchange(_hungry, true)) ChangeStateValue(StatusChangeType::Hungry);

	if (_dataId != 0 && _love == 0) return Leave(Houses().RunName);
	if (!PassSickness(healthBefore) || !PassPregnancy()) return;
	_canHarvest = Param().product > 0 && _harvest >= Param().can_harvest_pt;
	GrowUp();
	Produce();
}

// Only its love changes.
void AnimalData::OnDayFinishedPet() {
	_hungry = false;
	_sick = 0;
	const auto care = std::exchange(_doSomething, false) ? StatusChangeType::DoSomething : StatusChangeType::DoNothing;
	SetLove(_love + TableAccessor::AnimalStateChange()->change_normal(Param().love_change, int(care)));
}

void AnimalData::ForgetToday() {
	_grazeTime = 0;
	_ridingTime = 0;
	_stroked = false;
	_touched = false;
	_eatFeed = false;
	_getItem = false;
	_rided = false;
}

bool AnimalData::PassSickness(int32_t healthBefore) {
	if (_sick == 0) {
		// A pregnant animal doesn't fall sick here; PassPregnancy makes up for it after the birth.
		if (_pregnant > 0 || healthBefore >= HEALTHY) return true;
		if (!FallSick()) return false;
		Houses().SickName.push_back(_name);
		StopProducing();
		return true;
	}
	// Medicine lifts the health just far enough for the next test to cure the animal. Health that
	// was regained by care cures it too.
	if (std::exchange(_medicine, false)) _health = std::max(_health, HEALTHY);
	if (_health >= HEALTHY) {
		_sick = 0;
		ReleaseBed();
	} else if (++_sick >= DAY_OF_DEATH) {
		Leave(Houses().DeadName);
		return false;
	}
	return true;
}

// One that stands for a particular character runs away instead.
bool AnimalData::FallSick() {
	if (_dataId != 0) {
		Leave(Houses().RunName);
		return false;
	}
	_sick = 1;
	_health = 0;
	return true;
}

bool AnimalData::PassPregnancy() {
	if (_pregnant == 0) {
		if (!std::exchange(_potion, false)) return true;
		_pregnant = 1;
		StopProducing();
	} else if (++_pregnant >= DAY_OF_BIRTH) {
		// The child is noted before the mother's health is looked at, so it is born even if she
		// falls sick or runs away.
		Houses().PreBirthInfo.push_back(Param().child);
		Houses().ParentName.push_back(_name);
		_pregnant = 0;
		// A mother that falls sick keeps her bed, as ReleaseBed isn't reached.
		if (_health < HEALTHY) return FallSick();
		ReleaseBed();
	}
	return true;
}

void AnimalData::StopProducing() {
	_harvest = 0;
	_pickItem = 0;
	if (_state == AnimalState::RidingWait) GotoHome();
}

void AnimalData::GrowUp() {
	if (Param().adult < 1 || _grow < Param().grow) return;
	_charaId = Param().adult;
	_grow = 0;
	Init();
	_canHarvest = true;
	Houses().Discover(_charaId);
}

// A shorn sheep's wool grows back, and a hen lays when a nest is free.
void AnimalData::Produce() {
	const CHARACTERPARAM::Defs other = Param().change_chara;
	// The shorn form has no product, so its points are measured against the threshold of the
	// woolly form that it turns into.
	if (other > 0 && Param().product < 1 && _harvest >= farm::AnimalParamOf(other).can_harvest_pt) {
		_charaId = other;
		Init();
		_canHarvest = true;
	}
	if (!_canHarvest || Param().category != ANIMALCATEGORY::Chicken) return;
	// Without a free nest the points are kept, so the hen can lay on a later night.
	if (!House().TryAddEgg(GetProduct(Param().product).item)) return;
	_canHarvest = false;
	_harvest = 0;
}

void AnimalData::Leave(std::vector<std::string>& names) {
	names.push_back(_name);
	DestroyCharacter();
	// ReleaseBed still reads this animal's fields afterwards, so it must not be deleted at this
	// point.
	Houses().AddRemoveList(*this);
	ReleaseBed();
}

void AnimalData::ReleaseBed() { House().ReleaseBedById(UseBigBed(), _id); }

}
