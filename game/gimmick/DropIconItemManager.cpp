/*
 * Registers the component and names a valid priority for only the first of three.
 */
#include "game/gimmick/DropIconItemManager.h"

#include "engine/world/Publish.h"

COMPONENT(DropIconItemManager)

void DropIconItemManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void DropIconItemManager::Initialize() {}
