/*
 * Leaves only the last of the three update priorities valid and sets the update type to Event; the
 * grass methods themselves do nothing.
 */
#include "game/field/InstancedGrassManager.h"

#include "engine/world/Publish.h"

namespace grass {

COMPONENT(InstancedGrassManager)

void InstancedGrassManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::InValid, UpdatePriority::Normal);
}

void InstancedGrassManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace grass
