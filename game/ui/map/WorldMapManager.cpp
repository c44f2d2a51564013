#include "game/ui/map/WorldMapManager.h"

#include "engine/world/Publish.h"

COMPONENT(WorldMapManager)

void WorldMapManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::OpenMenu); }

Task<> WorldMapManager::Initialize() { co_return; }
