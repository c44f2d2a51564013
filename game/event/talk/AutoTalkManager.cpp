#include "game/event/talk/AutoTalkManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(AutoTalkManager)

void AutoTalkManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::InValid, UpdatePriority::InValid, UpdatePriority::Normal);
}

} // namespace ui
