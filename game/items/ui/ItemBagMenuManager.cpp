#include "game/items/ui/ItemBagMenuManager.h"

#include "engine/world/Publish.h"

COMPONENT(ItemBagMenuManager)

void ItemBagMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void ItemBagMenuManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event | ValidUpdateType::OpenMenu); }
