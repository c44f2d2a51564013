/*
 * Spreads the grazing animals over the pasture once the scene starts. OnStart registers the
 * controller with the GimmickManager and launches Load, a coroutine that shuffles the animals,
 * creates the character of each one in turn and stands it on a child of the current area's centre.
 * The area and the spot within it advance together, so the areas fill in their listed order.
 */
#include "game/barn/GrazingController.h"

#include "engine/base/Random.h"
#include "engine/world/Publish.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/chara/ai/AIBase.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/farm/FarmAreaExit.h"
#include "game/gimmick/GimmickManager.h"

COMPONENT(GrazingController)

void GrazingController::GrazingAreaParam::Publish(Publisher& fields) {
	fields.Required("center", &GrazingAreaParam::_centerPos);
	fields.Required("num", &GrazingAreaParam::_num);
}

void GrazingController::Publish(Publisher& fields) {
	fields.Required("exitPos", &GrazingController::_exitPos);
	fields.Required("farmAreaExit", &GrazingController::_farmAreaExit);
	fields.Required("areas", &GrazingController::_grazeArea);
}

void GrazingController::OnStart() {
	if (!gimmick::GimmickManager::ExistsInstance()) return;
	gimmick::GimmickManager::Instance()->ActiveGrazingController = this;
	Grazing();
}

// Once the last area is full, its spots are used again.
Task<> GrazingController::Load() {
	// The shuffle works on this local list and changes which animal gets which spot from one visit
	// to the next.
	std::vector<farm::Animal> animals = GameInfo::Instance()->AnimalHosueInfo().AllAnimals();
	Random::Shuffle(animals);
	std::size_t area = 0;
	int32_t placed = 0;
	for (const farm::Animal& animal : animals) {
		if (animal->State() != chara::AnimalData::AnimalState::Grazing) continue;
		if (animal->Container() && animal->Container()->IsLeftInField()) continue; // it is waiting for its rider
		const Ref<chara::NpcCharacter> character = co_await animal->CreateOrGetAnimal();
		// The controller can vanish during the wait. The new character then has no pasture to
		// stand in, so it is destroyed before any member is read.
		if (IsGone()) co_return animal->DestroyCharacter();
		if (!character) continue;
		SceneObject& center = *_grazeArea.at(area)._centerPos;
		const Vector3 spot = center.Child(placed).Position();
		if (character->DitherCtrl()) character->DitherCtrl()->Reset();
		character->Host().SetParent(&center);
		character->SetPos(spot);
		character->SetRotate(Quaternion::Euler({0, Random::Range(-180.0f, 180.0f), 0}));
		character->AI()->SetFirstPos(spot);
		gimmick::GimmickManager::SetupNavMeshAgent(character->Host(), animal->CharaId());
		// With two areas of 3 and 2, animals 1 to 3 take children 0 to 2 of the first, 4 and 5
		// take children 0 and 1 of the second, and the sixth starts at child 0 of the second
		// again.
		if (++placed < _grazeArea[area]._num) continue;
		placed = 0;
		area = std::min(area + 1, _grazeArea.size() - 1);
	}
}
