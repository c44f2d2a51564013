#pragma once

#include "game/event/lua/LuaModuleBase.h"

namespace Kestle::Lua {

// "CameraCS": places and moves the camera for a scene.
class LuaCameraModule : public LuaModuleBase {
public:
	void MoveSetup();
	void MoveUnSetup();
	void OnScriptBroken() override;

	LuaModuleType ModuleType() const override { return LuaModuleType::Camera; }
	void RegisterStaticAndType() override;
};

} // namespace Kestle::Lua
