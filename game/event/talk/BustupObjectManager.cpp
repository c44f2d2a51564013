#include "game/event/talk/BustupObjectManager.h"

#include "engine/world/Publish.h"

COMPONENT(BustupObjectManager)

void BustupObjectManager::SetUpdatePriority() { InvalidAllUpdate(); }
