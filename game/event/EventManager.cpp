#include "game/event/EventManager.h"

#include "engine/world/Publish.h"

namespace evet {

COMPONENT(EventManager)

void EventManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::High, UpdatePriority::InValid, UpdatePriority::High);
}

void EventManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void EventManager::InitActionArea() {}

} // namespace evet
