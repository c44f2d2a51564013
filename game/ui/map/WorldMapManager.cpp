#include "game/ui/map/WorldMapManager.h"

#include "engine/world/Publish.h"
#include "game/ui/map/WorldMapPage.h"

COMPONENT(WorldMapManager)

void WorldMapManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::OpenMenu); }

Task<> WorldMapManager::Initialize() { co_return; }

void WorldMapManager::Open(int sign) {
	WorldMapPage::Instance()->Initialize();
	WorldMapPage::Instance()->Open(sign);
}

void WorldMapManager::Close(int sign) { WorldMapPage::Instance()->Close(sign); }
bool WorldMapManager::IsClosed() const { return WorldMapPage::Instance()->IsClosed(); }
bool WorldMapManager::IsBusy() const { return WorldMapPage::Instance()->IsBusy(); }
