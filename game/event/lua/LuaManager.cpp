#include "game/event/lua/LuaManager.h"

#include "engine/world/Publish.h"

namespace Kestle::Lua {

COMPONENT(LuaManager)

void LuaManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void LuaManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

} // namespace Kestle::Lua
