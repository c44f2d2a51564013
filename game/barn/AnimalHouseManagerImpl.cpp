/*
 * Runs one house in its scene: it registers with AnimalHouseManager when created, loads its
 * contents on start, and in ExternalUpdate matches hungry animals with troughs. What lasts is in
 * the saved HouseData; this object holds only scene objects and reservations. Entries are paired
 * by index, _reservedBed with _beds and _foodPlaces with the saved FoodPlaceInfos, so their orders
 * must not change separately.
 */
#include "game/barn/AnimalHouseManagerImpl.h"

#include "engine/world/Publish.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/event/EventManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/FeedingInfo.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ToolParam.h"

#include <algorithm>

namespace farm {

COMPONENT(AnimalHouseManagerImpl)
void AnimalHouseManagerImpl::Publish(Publisher& fields) {
	fields.Optional("houseType", &AnimalHouseManagerImpl::_houseType);
	fields.Optional("foodPlace", &AnimalHouseManagerImpl::_foodPlace);
	fields.Optional("beds", &AnimalHouseManagerImpl::_beds);
	fields.Optional("smallBeds", &AnimalHouseManagerImpl::_smallBeds);
	fields.Optional("incubators", &AnimalHouseManagerImpl::_incubators);
	// Required, unlike the others, since AnimalExitPos uses it without a check.
	fields.Required("animalExitPos", &AnimalHouseManagerImpl::_animalExitPos);
	fields.Optional("startPositions", &AnimalHouseManagerImpl::_startPositions);
	fields.Optional("dirtPositions", &AnimalHouseManagerImpl::_dirtPositions);
}

void AnimalHouseManagerImpl::OnCreate() {
	// Registering has to come before OnStart, which loads only if this object is the registered
	// one.
	if (AnimalHouseManager::ExistsInstance()) AnimalHouseManager::Instance()->RegisterImpl(this);
}

void AnimalHouseManagerImpl::OnStart() {
	// One entry for each bed, all null at first; null means that the bed is free.
	_reservedBed.resize(_beds.size());
	// If another house object has registered since, this one loads nothing, so the animals aren't
	// made twice.
	if (AnimalHouseManager::InstanceImpl() == this) Load().Forget();
}

AnimalHouseData& AnimalHouseManagerImpl::HouseData() const {
	return GameInfo::Instance()->AnimalHosueInfo().House(_houseType);
}

Vector3 AnimalHouseManagerImpl::AnimalExitPos() const { return _animalExitPos->Position(); }

void AnimalHouseManagerImpl::SetAnimalAIEnable(bool isEnabled) {
	for (const auto& [id, animal] : HouseData().AnimalDatas) {
		if (animal->NpcAnimal()) animal->NpcAnimal()->AI()->IsActive = isEnabled;
	}
}

void AnimalHouseManagerImpl::ResetPosAnimal() {
	for (const auto& [id, animal] : HouseData().AnimalDatas) {
		if (animal->NpcAnimal()) animal->NpcAnimal()->AI()->ResetPos();
	}
}

void AnimalHouseManagerImpl::CleanDirty(SceneObject& dirty) {
	HouseData().CreateDirt(-1);
	// The saved list names a dirt spot by its index among its siblings, and that is the index of
	// the dirt's parent. It must be read before the dirt is destroyed.
	if (dirty.Parent()) std::erase(HouseData().Dirts, dirty.Parent()->SiblingIndex());
	dirty.Destroy();
	const auto fork = GameInfo::Instance()->ItemInfo().GetToolParamId(ITEMCATEGORY::Fork);
	// The tool row of the player's fork decides how many pieces of dirt go into the bag.
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::RoomDirt_01, TableAccessor::ToolParam()->multiple(fork), false);
}

Task<> AnimalHouseManagerImpl::PutEgg(Ref<SceneObject> incubator, ITEMPARAM::Defs egg) {
	// An incubator that isn't in the list is treated as the first one, index 0.
	const auto place = std::ranges::find(_incubators, incubator);
	// The bag and the saved house are both changed before the first wait, so they agree while the
	// model is still loading.
	GameInfo::Instance()->ItemInfo().RemoveItem(egg, 1);
	GameInfo::Instance()->AnimalHosueInfo().SetEggInfo(
		place == _incubators.end() ? 0 : int32_t(place - _incubators.begin()), egg);
	co_await LoadIncubator();
}

Ref<SceneObject> AnimalHouseManagerImpl::TryGetBedSlot(SceneObject& animal) {
	// An animal that already has a bed gets the same one again; otherwise it takes the first free
	// one. With the entries A, null, B, a call for A gives bed 0, one for C gives bed 1, and a
	// later one for D gives null.
	auto sleeper = std::ranges::find(_reservedBed, Ref<SceneObject>(&animal));
	if (sleeper == _reservedBed.end())
		sleeper = std::ranges::find_if(_reservedBed, [](const auto& other) { return !other; });
	if (sleeper == _reservedBed.end()) return nullptr;
	*sleeper = &animal;
	return _beds[std::size_t(sleeper - _reservedBed.begin())];
}

bool AnimalHouseManagerImpl::IsExistBed(SceneObject& animal) const {
	// A bed that the animal holds itself counts as well, so the answer agrees with what
	// TryGetBedSlot would give.
	return std::ranges::any_of(_reservedBed, [&](const auto& sleeper) { return !sleeper || sleeper == &animal; });
}

void AnimalHouseManagerImpl::ReleaseBedSlot(SceneObject& animal) {
	// Nothing happens if the animal holds no bed.
	std::ranges::replace(_reservedBed, Ref<SceneObject>(&animal), Ref<SceneObject>());
}

Vector3 AnimalHouseManagerImpl::PlaceBesideBeds(Vector3 place) const {
	constexpr float room = 1.2f; // metres from the middle of a bed, for a cow that lies in it
	for (const Ref<SceneObject>& bed : _beds) {
		// A place too near to a bed is pushed straight out from its middle: one that lies 0.5
		// metres to the east ends up 1.2 metres to the east. The first bed that is too near
		// decides.
		const Vector3 way = (place - bed->Position()).Flat();
		if (way.Length() < room) return bed->Position() + way.Normalized() * room;
	}
	return place;
}

void AnimalHouseManagerImpl::SetFoodPlace(Ref<SceneObject> place) {
	_foodPlace = place;
	// A null place empties the list, so no trough is handed out until another place is set.
	_foodPlaces = place ? place->GetAllBelow<FoodPlace>() : std::vector<Ref<FoodPlace>>();
	// Each trough is tied to the saved one of the same index. The scene must not have more troughs
	// than the house has records, or at() throws.
	for (std::size_t i = 0; i < _foodPlaces.size(); i++) _foodPlaces[i]->Init(HouseData().FoodPlaceInfos.at(i));
}

bool AnimalHouseManagerImpl::HasEmptyFoodSlot() const {
	return std::ranges::any_of(_foodPlaces, [](const Ref<FoodPlace>& trough) {
		return std::ranges::any_of(trough->FoodSlots,
								   [](const Ref<FoodSlot>& slot) { return slot->GetFoodNum() == 0; });
	});
}

std::vector<Ref<FoodSlot>> AnimalHouseManagerImpl::FillupFood() {
	feeding::FeedingInfo& machine = GameInfo::Instance()->FeedingInfo();
	int32_t store = machine.GetFeedingEntrustData();
	std::vector<Ref<FoodSlot>> filled;
	for (const Ref<FoodPlace>& trough : _foodPlaces) {
		for (const Ref<FoodSlot>& slot : trough->FoodSlots) {
			// Each empty slot takes one portion until the store runs out. With a store of 2 and
			// three empty slots, the first two are filled and 0 goes back to the machine.
			if (store == 0 || slot->Data().IsFull()) continue;
			slot->Data().AddFood(1);
			// AddFood sends no notice, so the new feed stays invisible until FeedFall is run on
			// the returned slot.
			filled.push_back(slot);
			store--;
		}
	}
	machine.SetFeedingEntrustData(store);
	return filled;
}

const ReserveInfo* AnimalHouseManagerImpl::GetReserveInfo(const SceneObject& animal) const {
	const auto found =
		std::ranges::find(_foodReserve, &animal, [](const ReserveInfo& info) { return info._animal.Get(); });
	// Points into _foodReserve, so it is valid only until a reservation is added or erased.
	return found == _foodReserve.end() ? nullptr : &*found;
}

void AnimalHouseManagerImpl::ExternalUpdate() {
	// Reservations whose animal or slot has gone are dropped first; otherwise their troughs would
	// stay taken for the others.
	std::erase_if(_foodReserve, [](const ReserveInfo& info) { return !info._animal || !info._slot; });
	const auto events = evet::EventManager::Instance();
	for (const auto& [id, animal] : HouseData().AnimalDatas) {
		// An animal on the running event's hide list is hidden on every update, and its
		// reservation is left as it is.
		if (events->EventIsRunning() && std::ranges::count(events->HideInEvent, animal->CharaId())) {
			animal->HideCharaInEvent();
		} else if (animal->NpcAnimal()) {
			UpdateReservation(*animal);
		}
	}
}

// An animal keeps its trough until it has finished eating.
void AnimalHouseManagerImpl::UpdateReservation(const chara::AnimalData& animal) {
	SceneObject& object = animal.NpcAnimal()->Host();
	if (animal.Hungry()) {
		// A reservation is made once and then kept, even if a nearer trough is filled later. Sick
		// and pregnant animals don't get a new one.
		if (!GetReserveInfo(object) && !animal.IsSickOrPregnant()) ReserveNearestTrough(object);
	} else if (animal.NpcAnimal()->StateMachine()->BaseState() != ACTIONSTATEID::CattleEat) {
		std::erase_if(_foodReserve, [&](const ReserveInfo& info) { return info._animal == &object; });
	}
}

void AnimalHouseManagerImpl::ReserveNearestTrough(SceneObject& animal) {
	ReserveInfo nearest;
	float best = INFINITY;
	for (const Ref<FoodPlace>& trough : _foodPlaces) {
		const int slot = trough ? trough->IsExistFood() : -1;
		// A trough serves one animal at a time, however many slots it has, so one reservation
		// rules it out for the others.
		if (slot < 0 || std::ranges::count(_foodReserve, trough, &ReserveInfo::_place)) continue;
		// Squared distances are enough here, since they are only compared with each other.
		const float distance = (trough->Host().Position() - animal.Position()).SqrLength();
		const FoodPlace::Dir side = trough->GetAccessibleDir(animal.Position());
		// A trough without an open side can't be used. Of two at the same distance the later one
		// wins, because only a greater distance is turned away.
		if (distance > best || side == FoodPlace::Dir::None) continue;
		best = distance;
		nearest = {trough, trough->FoodSlots[std::size_t(slot)], &animal, side};
	}
	// If no trough was suitable, nothing is stored, and a hungry animal tries again on the next
	// update.
	if (nearest._place) _foodReserve.push_back(nearest);
}

}
