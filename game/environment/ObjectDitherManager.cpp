/*
 * Sets how the manager is updated: by event, with a normal priority in the middle slot only.
 */
#include "game/environment/ObjectDitherManager.h"

#include "engine/world/Publish.h"

COMPONENT(ObjectDitherManager)

void ObjectDitherManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::Normal, UpdatePriority::InValid);
}

void ObjectDitherManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }
