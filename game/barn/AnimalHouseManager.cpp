#include "game/barn/AnimalHouseManager.h"

#include "engine/world/Publish.h"

COMPONENT(AnimalHouseManager)

void AnimalHouseManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void AnimalHouseManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }
