#pragma once

#include "game/event/lua/LuaModuleBase.h"

// Modules that only pass what scripts say on to a service of the game.
namespace Kestle::Lua {

// "Message": the values that go into the next texts.
class LuaMessageModule : public LuaModuleBase {
public:
	LuaModuleType ModuleType() const override { return LuaModuleType::Message; }
	void RegisterStaticAndType() override;
};

// "Sound": music, ambience and effects.
class LuaSoundModule : public LuaModuleBase {
public:
	LuaModuleType ModuleType() const override { return LuaModuleType::Sound; }
	void RegisterStaticAndType() override;
	void OnScriptBroken() override;

private:
	void SetLockBGM(bool isLock);

	bool _hasLockedBGM = false;
};

} // namespace Kestle::Lua
