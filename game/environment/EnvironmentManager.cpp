#include "game/environment/EnvironmentManager.h"

#include "engine/world/Publish.h"

COMPONENT(EnvironmentManager)

void EnvironmentManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::Normal);
}

void EnvironmentManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }
