#include "game/field/PartMapManager.h"

#include "engine/world/Publish.h"
#include "game/services/scene/SceneChanger.h"

COMPONENT(PartMapManager)

void PartMapManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::High, UpdatePriority::InValid, UpdatePriority::InValid);
}

void PartMapManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

bool PartMapManager::IsRunning() const { return false; }

void PartMapManager::InitPlayerScene() { scene::SceneChanger::Instance()->InitPlayerScene(false).Forget(); }
