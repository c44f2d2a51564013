#pragma once

#include "engine/world/Component.h"

namespace Kestle::Lua {

enum class LuaModuleType : int32_t {
	BustUp,
	FieldCharacter,
	FastTravel,
	UIWindow,
	Message,
	Fade,
	Quest,
	Environment,
	Crop,
	SelectBar,
	GameInfo,
	FieldAction,
	Sound,
	FieldItem,
	AnimalHouse,
	ObjectUtil,
	MineAction,
	Child,
	Tournament,
	Camera,
};
inline constexpr int LUA_MODULES = int(LuaModuleType::Camera) + 1;

// A service through which events command one part of the game. Executors call it as the plain class that it is,
// and scripts under the name that it publishes. No operation blocks: what takes time has a query to wait for.
// LuaBinding.h shows how a module joins.
class LuaModuleBase : public Component {
public:
	// Called once, when all managers exist.
	virtual void Init() {}
	virtual LuaModuleType ModuleType() const = 0;
	// Once, when the host is made: publishes the module to scripts.
	virtual void RegisterStaticAndType() = 0;
	// Called when a script has ended.
	virtual void OnEndEvents() {}
	// A script has failed or was stopped in its middle: gives back what it may have left open.
	virtual void OnScriptBroken() {}
};

class LuaModuleRegistration {
public:
	explicit LuaModuleRegistration(const ComponentType& type);
};

} // namespace Kestle::Lua

#define LUA_MODULE(Class) static const ::Kestle::Lua::LuaModuleRegistration luaModule{ComponentType::Of<Class>()};
