/*
 * Links the rest of the game to the house object of the current scene: calls are passed on to the
 * registered AnimalHouseManagerImpl and do nothing while there is none. EndGrazing closes the
 * grazing in the saved houses first and then starts a fade for the animals that don't stay. Each
 * running fade counts itself in _fades, which IsDithering reads, and ends by destroying the
 * character it began with.
 */
#include "game/barn/AnimalHouseManager.h"

#include "engine/base/Random.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/GameParameter.h"

COMPONENT(AnimalHouseManager)

namespace {

float Parameter(GAMEPARAMETER::Defs row) { return TableAccessor::GameParameter()->float_param(row); }

}

void AnimalHouseManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void AnimalHouseManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

Ref<farm::AnimalHouseManagerImpl> AnimalHouseManager::InstanceImpl() {
	return ExistsInstance() ? Instance()->_impl : nullptr;
}
bool AnimalHouseManager::ExistsInstanceImpl() { return bool(InstanceImpl()); }
bool AnimalHouseManager::IsLoading() const { return _impl && _impl->LoadingAnimal(); }

void AnimalHouseManager::SetFoodPlace(Ref<SceneObject> place) {
	if (_impl) _impl->SetFoodPlace(place);
}

const farm::AnimalHouseData* AnimalHouseManager::HouseOf(chara::NpcCharacter& animal) {
	const chara::AnimalContainer* role = chara::AnimalContainer::Of(&animal);
	return role ? &GameInfo::Instance()->AnimalHosueInfo().House(role->AnimalData().HouseType()) : nullptr;
}

Ref<SceneObject> AnimalHouseManager::LastRideAnimalObject() {
	const farm::Animal mount = GameInfo::Instance()->AnimalHosueInfo().GetLastRideAnimal();
	return mount && mount->NpcAnimal() ? &mount->NpcAnimal()->Host() : nullptr;
}

void AnimalHouseManager::ExternalUpdate(float) {
	if (_impl) _impl->ExternalUpdate();
}

void AnimalHouseManager::EndGrazing() {
	const auto game = GameInfo::Instance();
	for (farm::AnimalHouseData& house : game->AnimalHosueInfo().AnimalHouseDatas) house.EndGrazing(game->Time());
	// Forget lets the fades run on by themselves, so EndGrazing returns before the animals are
	// gone.
	StartDither(Parameter(GAMEPARAMETER::WaitDitherTime), Parameter(GAMEPARAMETER::WaitTimeVariance)).Forget();
}

Task<> AnimalHouseManager::StartDither(float wait, float variance) {
	using State = chara::AnimalData::AnimalState;
	std::vector<Task<>> fades;
	for (const farm::Animal& animal : GameInfo::Instance()->AnimalHosueInfo().AllAnimals()) {
		const bool stays =
			animal->State() == State::RidingWait || animal->State() == State::Riding || animal->IsSickOrPregnant();
		// The variance is a share of the wait: with a wait of 2 and a variance of 0.25, an animal
		// starts to fade after 1.5 to 2.5 seconds. An animal without a container is skipped.
		if (animal->Container() && !stays)
			fades.push_back(Fade(animal, wait + Random::Range(-variance, variance) * wait));
	}
	co_await All(std::move(fades));
}

// The night may give the animal a new character meanwhile, which must stay.
Task<> AnimalHouseManager::Fade(farm::Animal animal, float wait) {
	// The destructor lowers the count on every way out of the coroutine, so IsDithering can't stay
	// true after a fade has ended.
	struct Fading {
		int& count;
		~Fading() { count--; }
	} fading{++_fades};
	// Remembered before the wait, so that a character made in the meantime can be told from this
	// one. It is tested again after each wait because it may be gone by then.
	const Ref<chara::NpcCharacter> character = animal->NpcAnimal();
	co_await Seconds(wait);
	if (character) co_await chara::AnimalContainer::Of(character)->StartDither(Parameter(GAMEPARAMETER::DitherTime));
	if (character && animal->NpcAnimal() == character) animal->DestroyCharacter();
}
