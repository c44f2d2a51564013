#pragma once

#include "game/event/lua/LuaModuleBase.h"

namespace furniture {
class BabyBed;
}

namespace Kestle::Lua {

// "Child": courtship's day counters, and the player's child from the first news of it until it has grown.
class LuaChildModule : public LuaModuleBase {
public:
	static LuaChildModule& Get();

	void Eat();  // feeds the child one baby food from the bag
	void Gara(); // plays with the child and the rattle

	Ref<furniture::BabyBed> Bed() const { return _bed; }
	void SetBabyBed(Ref<furniture::BabyBed> bed) { _bed = bed; }

	LuaModuleType ModuleType() const override { return LuaModuleType::Child; }
	void RegisterStaticAndType() override;

private:
	Ref<furniture::BabyBed> _bed;
};

} // namespace Kestle::Lua
