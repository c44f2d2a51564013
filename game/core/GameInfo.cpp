/*
 * Gives the first of three updates normal priority and admits every update type.
 */
#include "game/core/GameInfo.h"

#include "engine/world/Publish.h"

COMPONENT(GameInfo)

void GameInfo::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void GameInfo::SetUpdateType() { SetValidUpdateType(ValidUpdateType::All); }
