#pragma once

#include "game/core/update/SingletonBehaviour.h"

namespace Kestle::Lua {

// Runs the scripts in which events are written.
// Stand-in: there are none.
class LuaManager : public SingletonBehaviour<LuaManager> {
public:
	void SetUpdatePriority() override;
	void SetUpdateType() override;
};

} // namespace Kestle::Lua
