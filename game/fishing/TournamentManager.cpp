/*
 * Registers the component and gives it a valid priority in only the first of three update slots.
 */
#include "game/fishing/TournamentManager.h"

#include "engine/world/Publish.h"

namespace tournament {

COMPONENT(TournamentManager)

void TournamentManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

} // namespace tournament
