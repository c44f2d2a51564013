/*
 * Lets Lua scripts drive the player's child: its sex and name, its phases of growth, feeding,
 * night crying and bed. The module keeps no state of its own here; calls go to ChildInfo and the
 * other records held by GameInfo. Phase changes that also change the bed go through MoveToBedOf,
 * which tells the furniture as well.
 */
#include "game/event/lua/modules/LuaChildModule.h"

#include "game/chara/family/BabyBed.h"
#include "game/chara/family/ChildContainer.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaBinding.h"
#include "game/items/ItemInfo.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/ElapsedDayFlag.h"

namespace Kestle::Lua {

namespace {

using Phase = chara::ChildInfo::ChildPhase;

GameInfo& Game() { return *GameInfo::Instance(); }
chara::ChildInfo& Info() { return Game().ChildInfo(); }

// The child moves into the cradle, or out of it into a bed.
void MoveToBedOf(Phase phase) {
	// The phase is set before the event goes out, so that whoever answers it and asks for the
	// phase finds the new one.
	Info().SetPhase(phase);
	Game().FurnitureInfo().InvokeBedChangeEvent();
}

}

LUA_MODULE(LuaChildModule)

LuaChildModule& LuaChildModule::Get() {
	// For C++ callers; LuaManager must exist and already hold this module.
	return *LuaManager::Instance()->GetLuaModule<LuaChildModule>(LuaModuleType::Child);
}

void LuaChildModule::RegisterStaticAndType() {
	// Of the phase setters, only SetChildBirthFlag and SetChildGrowedFlag raise the bed event; the
	// others change the phase alone. A new phase that needs another bed has to use MoveToBedOf
	// too. SetName copies the script's text into a string of its own before passing it on.
	RegisterType("Child", this)
		.Static("SetLoverFlag", [] { Game().SetElapsedDayFlag(ELAPSEDDAYFLAG::after_lover, 1); })
		.Static("SetProposeFlag", [] { Game().SetElapsedDayFlag(ELAPSEDDAYFLAG::after_propose, 1); })

		.Static("SetSex", [](bool isMale) { Info().SetSex(isMale); })
		.Static("GetSex", [] { return Info().Sex(); })
		.Static("SetName", [](std::string_view name) { Info().SetName(std::string(name)); })
		.Static("GetCharaParam", [] { return Info().CharaParam(); })

		.Static("GetPhase", [] { return Info().Phase(); })
		.Static("GotoNextPhase", [] { Info().GotoNextPhase(); })
		.Static("SetChildBirthFlag", [] { MoveToBedOf(Phase::DecideName); })
		.Static("SetChildHihiFlag", [] { Info().SetPhase(Phase::HiHi); })
		.Static("SetChildWalkFlag", [] { Info().SetPhase(Phase::Walk); })
		.Static("SetChildGrowedFlag", [] { MoveToBedOf(Phase::Grow); })
		.Static("SetChildEndFlag", [] { Info().SetPhase(Phase::End); })

		.Function("Eat", &LuaChildModule::Eat)
		.Function("Gara", &LuaChildModule::Gara)
		.Static("Garaed", [] { return Info().Garaed(); })
		.Static("GetHugged", [] { return Info().Hugged; })
		.Static("CheckNightCry", [] { return Info().CheckNightCry(); })
		.Static("AfterNightCry", [] { Info().AfterNightCry(); })
		.Static("AfterCancelCryPartnerNotice", [] { Info().AfterCancelCryPartnerNotice(); })
		.Static("AfterScold", [] {})
		.Static("AfterBackHome", [] {})
		.Static("OnPlayerSleep", [] { Info().OnPlayerSleep(); })
		.Static("SetChildHide", chara::ChildInfo::SetChildHide)
		.Function("SetBabyBed", &LuaChildModule::SetBabyBed)
		.Property("Bed", &LuaChildModule::Bed);
	RegisterStatic<Phase>("ChildPhase");
}

// Takes one baby food and ends the hunger without looking at the stock, so the script has to make
// sure beforehand that there is one.
void LuaChildModule::Eat() {
	Game().ItemInfo().RemoveItem(chara::ChildContainer::BABY_FOOD, 1);
	Info().CancelHungry();
}

void LuaChildModule::Gara() { Info().Gara(); }

} // namespace Kestle::Lua
