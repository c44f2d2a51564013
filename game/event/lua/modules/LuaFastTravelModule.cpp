/*
 * Lets scripts send the player to another place and find out which fast travel leads in or out of
 * the house, the barn and the mine. The lookups move nobody: they return an id, which the script
 * hands to Goto before polling IsFinished. The mine's entries forward to MineManager, which builds
 * the next area in a task. The only state is the position noted by MoveStartPos, so a script has
 * to read that before MoveEndPos.
 */
#include "game/event/lua/modules/LuaFastTravelModule.h"

#include "game/core/state/GameInfo.h"
#include "game/event/FastTravelNominator.h"
#include "game/event/lua/LuaBinding.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/GimmickUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineManager.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/MineParam.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/MyHomeLevel.h"
#include "masterdata/PartMapKeys.h"
#include "masterdata/SoundFile.h"

namespace Kestle::Lua {

namespace {

// Also the last index used in HomeExitPos, which therefore needs five entries, 0 to 4.
constexpr int32_t TOP_LEVEL = 4; // highest level of house and barn
constexpr SOUNDFILE::Defs DOOR_CLOSES = SOUNDFILE::SE_041;

PartMapManager& Maps() { return *PartMapManager::Instance(); }
MineManager& Mine() { return *MineManager::Instance(); }

void EnableMovingHomeFlag(Id<MOVINGHOMEPARAM> home) {
	// A flag of 0 in the table means that this home has none, and event flag 0 must not be set in
	// its place.
	if (const auto flag = TableAccessor::MovingHomeParam()->flag(home); flag != 0)
		GameInfo::Instance()->SetEventFlag(flag, true);
}

}

LUA_MODULE(LuaFastTravelModule)

void LuaFastTravelModule::RegisterStaticAndType() {
	using namespace gimmick::GimmickUtil;
	// GetFastTravelIDFromHome is this class's own function, while the GetIntoHome and GoHome ones
	// come from GimmickUtil. Some functions are registered twice because scripts know them by two
	// names, and IsFinished is both a call and a property.
	RegisterType("FastTravel", this)
		.Function("Goto", &LuaFastTravelModule::Goto)
		.Function("IsFinished", &LuaFastTravelModule::IsFinished)
		.Property("IsFinish", &LuaFastTravelModule::IsFinished)
		.Property("MoveStartPos", &LuaFastTravelModule::MoveStartPos)
		.Property("MoveEndPos", &LuaFastTravelModule::MoveEndPos)
		.Static("GetCurrentPartMap", [] { return Maps().CurrentPlayerPartMapId(); })
		.Static("GetFastTravelNominator",
				[](Ref<SceneObject> door) { return door ? door->Get<evet::FastTravelNominator>() : nullptr; })
		.Static("PlayCloseDoorSE", [] { SoundManager::Instance()->PlaySe(DOOR_CLOSES); })
		.Static("GoEndroll", [] { scene::SceneChanger::Instance()->GoEndroll(); })

		.Static("GetFastTravelIDFromHome", GetFastTravelIDFromHome)
		.Static("GetIntoHomeFastTravelIDFromHome", GetIntoHomeFastTravelIDFromHome)
		.Static("GetIntoHomeFastTravelIDFromHomeImpl", GetIntoHomeFastTravelIDFromHome)
		.Static("GetIntoHomeFastTravelIDFromAnimalHouseImpl", GetIntoHomeFastTravelIDFromAnimalHouse)
		.Static("GoHomeFastTravelIDFromBed", GoHomeFastTravelIDFromBed)
		.Static("SetOnBreakDownFastTravel", [] { Maps().SetBreakDown(); })
		.Static("EnableMovingHomeFlag", EnableMovingHomeFlag)

		.Static("GetMineFtID", [] { return FASTTRAVEL::EnterMine; })
		.Function("GetMineExitFtID", &LuaFastTravelModule::GetMineExitFtID)
		.Function("MineGoDown", &LuaFastTravelModule::MineGoDown)
		.Static("IsAreaCreated", [] { return Mine().IsCreatedArea(); })
		.Static("ApplyHoleEvent", [](Ref<SceneObject> hole) { return Mine().ApplyTrapHole(hole); })
		.Static("IsRegisteredCtrl", [] { return Mine().IsCtrlRegistered(); })
		.Static("SetEndHitAnim", [] { Mine().EndHitAnim(); });
	RegisterKeys<PARTMAP>("PartMapId");
}

// This only files the request; the travel itself goes on in PartMapManager after the call has
// returned.
void LuaFastTravelModule::Goto(FASTTRAVEL::Defs fastTravelId) { Maps().RequestFastTravel(fastTravelId); }
// Also true while no travel has been asked for, so it has a meaning only after Goto.
bool LuaFastTravelModule::IsFinished() const { return !Maps().IsRunning(); }

Vector3 LuaFastTravelModule::MoveStartPos() {
	// Reading this property changes the other one: with the player at (5, 0, 7) it gives (5, 0, 5)
	// and leaves (5, 0, 7) as MoveEndPos. Reading it again after the player has moved replaces
	// both.
	_moveEndPos = PlayerManager::Instance()->PlayerObject()->Position();
	return _moveEndPos + Vector3(0, 0, -2);
}

FASTTRAVEL::Defs LuaFastTravelModule::GetFastTravelIDFromHome(ExitType type) {
	const bool isBarn = type == ExitType::AnimalHouse;
	// House and barn grow separately, so the level has to be that of the building asked about.
	const int32_t level =
		gimmick::GimmickManager::CalcMyHomeLevel(isBarn ? MYHOMELEVEL::MyAnimalHouseLevel : MYHOMELEVEL::MyHomeLevel);
	// The row is that of the home the player lives in now. The clamp keeps the index within the
	// table: level 6 uses entry 4, and -1 uses entry 0.
	const auto& exits =
		TableAccessor::MovingHomeParam()->Item(PlayerInfo::MovingHomeId).HomeExitPos[std::clamp(level, 0, TOP_LEVEL)];
	return isBarn ? exits.animal_home : exits.my_home;
}

FASTTRAVEL::Defs LuaFastTravelModule::GetMineExitFtID() const {
	const int32_t mine = Mine().MineID();
	// Mine 0 is not looked up in MineParam; its exit is fixed here.
	return mine == 0 ? FASTTRAVEL::Ft_house_11 : TableAccessor::MineParam()->exitFastTravelId(mine);
}

// Returns as soon as the task has been started, and a script can ask IsAreaCreated whether the
// area is there.
void LuaFastTravelModule::MineGoDown(bool isHoleEvent) { Mine().StartCreateNextAreaTask(isHoleEvent); }

} // namespace Kestle::Lua
