#include "game/ui/menu/happiness/HappinessViewManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(HappinessViewManager)

void HappinessViewManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void HappinessViewManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace ui
