#include "game/mine/MineManager.h"

#include "engine/world/Publish.h"

COMPONENT(MineManager)

void MineManager::SetUpdatePriority() { InvalidAllUpdate(); }
