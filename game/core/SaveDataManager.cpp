/*
 * Makes the save manager a component that takes no updates.
 */
#include "game/core/SaveDataManager.h"

#include "engine/world/Publish.h"

COMPONENT(SaveDataManager)

void SaveDataManager::LoadSystemFile() {} // nothing is saved yet

void SaveDataManager::SetUpdatePriority() { InvalidAllUpdate(); }
