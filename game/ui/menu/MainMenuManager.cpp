#include "game/ui/menu/MainMenuManager.h"

#include "engine/world/Publish.h"

COMPONENT(MainMenuManager)

void MainMenuManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

bool MainMenuManager::IsOpenMainMenu() const { return false; } // there is no menu yet
