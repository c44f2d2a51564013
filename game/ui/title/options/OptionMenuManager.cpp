#include "game/ui/title/options/OptionMenuManager.h"

#include "engine/world/Publish.h"

COMPONENT(OptionMenuManager)

void OptionMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void OptionMenuManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }
