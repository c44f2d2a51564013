#include "game/items/ui/StorageController.h"

#include "engine/world/Publish.h"

COMPONENT(StorageController)

void StorageController::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void StorageController::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }
