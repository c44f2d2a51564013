/*
 * Gives the first of the manager's three updates normal priority and marks the others invalid.
 */
#include "game/core/AchievementManager.h"

#include "engine/world/Publish.h"

COMPONENT(AchievementManager)

void AchievementManager::Initialize() {} // there are no achievements yet

void AchievementManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}
