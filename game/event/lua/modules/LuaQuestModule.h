#pragma once

#include "game/event/lua/LuaModuleBase.h"

namespace Kestle::Lua {

// "Quest": starts and finishes requests.
// Stand-in: it has only what the story's first tasks need, and gives no rewards.
class LuaQuestModule : public LuaModuleBase {
public:
	LuaModuleType ModuleType() const override { return LuaModuleType::Quest; }
	void RegisterStaticAndType() override;
};

}
