#include "game/player/PlayerManager.h"

#include "engine/world/Publish.h"

COMPONENT(PlayerManager)

void PlayerManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}
