/*
 * Makes the characters, dirt piles and eggs of the barn scene and sets them in their places. The
 * work runs in coroutines, and the world may change during a wait, so IsGone or the place itself
 * is checked again afterwards. OnDayFinished repeats the steps of Load after a night, without
 * waiting for them. Show leaves a filled place alone, which lets piles and eggs be loaded
 * repeatedly.
 */
#include "engine/base/Random.h"
#include "engine/navigation/NavMeshAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/world/SceneObject.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/BarnTouchObjects.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/event/EventController.h"
#include "game/event/Nominators.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemParam.h"

#include <algorithm>

// Puts what the saved house holds into its scene.

namespace farm {

using gimmick::GimmickManager;
using State = chara::AnimalData::AnimalState;

namespace {

constexpr Vector3 EGG_OFFSET{0, 0.5f, 0}; // above its incubator
constexpr float REACH = 1.5f;

}

Task<> AnimalHouseManagerImpl::Load() {
	if (_foodPlace && _foodPlaces.empty()) SetFoodPlace(_foodPlace);
	co_await LoadAnimal();
	if (!IsGone()) co_await All(LoadDirt(), LoadEgg(), LoadIncubator());
}

void AnimalHouseManagerImpl::OnDayFinished() {
	ReloadAnimal();
	All(LoadDirt(), LoadEgg(), LoadIncubator()).Forget();
}

void AnimalHouseManagerImpl::ReloadAnimal() {
	for (const auto& [id, animal] : HouseData().AnimalDatas) {
		// Those inside are made anew, so LoadAnimal can give them other places; animals outside
		// keep their characters.
		if (animal->State() == State::InHouse) animal->DestroyCharacter();
	}
	LoadAnimal().Forget();
}

Task<> AnimalHouseManagerImpl::LoadAnimal() {
	// The destructor lowers the count on each way out of the coroutine, early returns included.
	struct Loading {
		int& count;
		~Loading() { count--; }
	} loading{++_animalLoads};
	_emptyPosObj = _startPositions ? _startPositions->Children() : std::vector<SceneObject*>();
	// A copy, because the house may change while the loop waits for a character.
	std::vector<Animal> animals;
	for (const auto& [id, animal] : HouseData().AnimalDatas) animals.push_back(animal);
	// The sick have beds of their own, so the others choose after them.
	std::ranges::stable_partition(animals, [](const Animal& animal) { return animal->IsSickOrPregnant(); });
	for (const Animal& animal : animals) {
		if (animal->State() != State::InHouse) continue;
		const Ref<chara::NpcCharacter> character = co_await animal->CreateOrGetAnimal();
		// The character has arrived too late for this scene and must not stay behind.
		if (IsGone()) co_return animal->DestroyCharacter();
		if (!character) continue;
		character->Host().SetParent(&Host());
		// A sick or pregnant animal that finds no free bed is placed like the others.
		const bool liesInBed = animal->IsSickOrPregnant() && PutIntoSickbed(*animal, *character);
		if (!liesInBed) {
			const bool isAbed = animal->UseBigBed() && animal->IsSleeping();
			const Ref<SceneObject> bed = isAbed ? TryGetBedSlot(character->Host()) : nullptr;
			character->SetPos(bed ? bed->Position() : GetStartPotision());
			character->SetRotate(Quaternion::Euler({0, Random::Range(-180.0f, 180.0f), 0}));
		}
		GimmickManager::SetupNavMeshAgent(character->Host(), animal->CharaId());
		// An active agent could move the animal off its bed.
		if (liesInBed) character->Host().Get<NavMeshAgent>()->SetEnabled(false);
		if (!animal->IsSleeping()) continue;

		co_await Until([&] { return !character || character->IsInitialized(); });
		// The character can vanish during the wait, for instance through ReloadAnimal, which
		// starts a load of its own.
		if (!character) co_return;
		// No wait lies between these lines, so the flag holds for this one change of state.
		_sleepNoBlend = true;
		character->ChangeState(ACTIONSTATEID::CattleSleep);
		_sleepNoBlend = false;
	}
}

// False when no bed is free. A small animal lies in a nest, which takes the touches in its place.
bool AnimalHouseManagerImpl::PutIntoSickbed(chara::AnimalData& animal, chara::NpcCharacter& character) {
	const auto& beds = animal.UseBigBed() ? _beds : _smallBeds;
	// Only beds that exist in the scene are offered, so the index fits the list.
	const int32_t index = HouseData().GetBedIdxByID(animal.UseBigBed(), animal.ID(), int32_t(beds.size()));
	if (index < 0) return false;
	SceneObject& bed = *beds[std::size_t(index)];
	// Without gravity and as a kinematic body, the animal stays where the next lines put it.
	character.Rig()->SetGravity(false);
	character.SetKinematic(true);
	character.SetPos(animal.UseBigBed() ? bed.Position() : bed.Child(0).Position());
	character.SetRotate(bed.Rotation());
	if (animal.UseBigBed()) {
		_reservedBed[std::size_t(index)] = &character.Host();
		return true;
	}
	const Ref<Collider> body = character.Host().Get<Collider>();
	const Ref<evet::EventController> events = character.Host().Get<evet::EventController>();
	// The nest answers for the animal from here on: the body's collider is off, and Carry is no
	// longer among its events.
	body->SetEnabled(false);
	events->RemoveEvent(EVENTLIST::Carry);
	bed.Get<AnimalBed>()->SetEventOwner(events);
	bed.Get<AnimalBed>()->SetOwnCollider(body);
	return true;
}

// Each start position is given once per load; further animals land at random within x -4 to 4 and
// z 0 to 5.
Vector3 AnimalHouseManagerImpl::GetStartPotision() {
	if (_emptyPosObj.empty()) return {Random::Range(-4.0f, 4.0f), 0, Random::Range(0.0f, 5.0f)};
	const auto spot = _emptyPosObj.begin() + Random::Range(0, int(_emptyPosObj.size()));
	const Vector3 position = (*spot)->Position();
	_emptyPosObj.erase(spot);
	return position;
}

// None when the place shows something already, or has gone.
Task<Ref<SceneObject>> AnimalHouseManagerImpl::Show(int32_t model, Ref<SceneObject> place, Vector3 offset) {
	// Doomed children don't count, so a place can be filled again before they are really gone.
	const auto isFree = [&] { return place && std::ranges::all_of(place->Children(), &SceneObject::IsDoomed); };
	if (!isFree()) co_return nullptr;
	const Ref<SceneObject> shown = co_await GimmickManager::Instance()->CreateStageObj(model);
	if (!shown) co_return nullptr;
	// Another load may have filled the place during the wait; then this object is thrown away.
	if (!isFree()) {
		shown->Destroy();
		co_return nullptr;
	}
	shown->SetParent(place);
	shown->SetPosition(place->Position() + offset);
	co_return shown;
}

void AnimalHouseManagerImpl::ChooseDirtSpots() {
	std::vector<int32_t>& dirts = HouseData().Dirts;
	std::erase_if(dirts, [this](int32_t spot) { return spot >= _dirtPositions->ChildCount(); });
	std::vector<int32_t> clean;
	for (int32_t spot = 0; spot < _dirtPositions->ChildCount(); spot++) {
		if (!std::ranges::count(dirts, spot)) clean.push_back(spot);
	}
	Random::Shuffle(clean);
	// With a DirtNum of 3.7 and one spot in use, two more are drawn. Spots already chosen stay,
	// and the loop ends early when no clean one is left.
	for (; int(dirts.size()) < int(HouseData().DirtNum()) && !clean.empty(); clean.pop_back())
		dirts.push_back(clean.back());
}

Task<> AnimalHouseManagerImpl::LoadDirt() {
	if (!_dirtPositions) co_return;
	ChooseDirtSpots();
	for (const int32_t spot : std::vector(HouseData().Dirts)) {
		const Ref<SceneObject> pile = co_await Show(STAGEOBJECTMODEL::Ob_ntt_dt_01_01, &_dirtPositions->Child(spot));
		if (IsGone()) co_return;
		// A pile that was there before already has its events.
		if (!pile) continue;
		const Ref<evet::EventController> events = pile->Add<evet::EventController>();
		events->Cursor = CURSORPATTERN::Cursor_10;
		events->AddEvent(EVENTLIST::Clean, REACH, 0);
		pile->Add<SphereCollider>()->SetTrigger(true);
		pile->Add<evet::EventTouchObjectCommon>();
	}
}

Task<> AnimalHouseManagerImpl::LoadEgg() {
	for (std::size_t nest = 0; !IsGone() && nest < std::min(_smallBeds.size(), HouseData().SmallBedArgs.size());
		 nest++) {
		const int32_t held = HouseData().SmallBedArgs[nest];
		// Empty nests and those with an animal are passed over.
		if (!AnimalHouseData::IsEgg(held)) continue;
		const ITEMPARAM& item = TableAccessor::ItemParam()->Item(held);
		const Ref<SceneObject> egg = co_await Show(item.model, &_smallBeds[nest]->Child(0));
		if (!egg) continue;
		const Ref<evet::EventController> events = egg->Add<evet::EventController>();
		events->AddEvent(EVENTLIST::PickEgg, REACH, 0);
		// The nest hands its touches to the egg, as it does for an animal in PutIntoSickbed.
		_smallBeds[nest]->Get<AnimalBed>()->SetEventOwner(events);
		const Ref<evet::ItemParamNominator> label = egg->Add<evet::ItemParamNominator>();
		label->SetItemParamId(item.uid);
		label->SetItemNum(int32_t(nest)); // Whoever picks it up frees that nest.
	}
}

Task<> AnimalHouseManagerImpl::LoadIncubator() {
	for (std::size_t i = 0; !IsGone() && i < _incubators.size(); i++) {
		const ITEMPARAM::Defs egg = HouseData().EggInfos.at(i)._id;
		if (egg == ITEMPARAM::None) {
			// An egg that hatched in the night may still have its model here.
			_incubators[i]->DestroyChildren();
		} else {
			co_await Show(TableAccessor::ItemParam()->model(egg), _incubators[i], EGG_OFFSET);
		}
	}
}

}
