#pragma once

#include "engine/base/Math.h"
#include "game/event/lua/LuaModuleBase.h"

namespace chara {
class CharacterBase;
}

namespace Kestle::Lua {

// "FieldAction": the player's work on trees, stones and grass.
// Stand-in: it isn't among the modules.
class LuaFieldActionModule : public LuaModuleBase {
public:
	void ReadyAfterGetGift(Vector3 pos, Ref<chara::CharacterBase> targetNpc) {}
};

}
