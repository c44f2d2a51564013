#include "game/ui/menu/happiness/HappinessViewManager.h"

#include "engine/world/Publish.h"
#include "game/core/update/ISingletonBehaviourUpdate.h"

namespace ui {

COMPONENT(HappinessViewManager)

void HappinessViewManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace ui
