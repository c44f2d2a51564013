/*
 * Answers questions about characters from the master tables, the player's progress and a
 * villager's current action. The functions keep no state of their own, so an answer holds only for
 * the moment of the call: a change of outfit alters the player's model address, and an event flag
 * alters the partner. Making a model is passed on whole to the GimmickManager.
 */
#include "game/chara/CharacterUtil.h"

#include "game/chara/ActionStateMachine.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/state/GameInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/CharacterAsset.h"
#include "masterdata/CustomizeModelPath.h"
#include "masterdata/EventFlag.h"

#include <algorithm>

Task<Ref<SceneObject>> CharacterUtil::CreateCharacter(CHARACTERPARAM::Defs param, CancellationToken token,
													  AssetLoadPriority priority, Vector3 position,
													  Quaternion quaternion) {
	return gimmick::GimmickManager::Instance()->CreateCharacter(param, token, priority, position, quaternion);
}

std::string CharacterUtil::GetTemplatePath(Id<CHARACTERPARAM> param) {
	const CHARACTERPARAM& row = TableAccessor::CharacterParam()->Item(param.Key());
	if (param != CHARACTERPARAM::Player_Male && param != CHARACTERPARAM::Player_Female) {
		return std::string(TableAccessor::CharacterAsset()->template_name(row.character_asset));
	}
	// The player's row names no fixed model here: its customize entry and the outfit worn now give
	// a body type, and that gives the address.
	const int32_t outfit = chara::CharaCustomizeController::GetPlayerFashionIndex();
	const auto model = TableAccessor::CharacterCustomize()->Body_type(row.customize, outfit);
	return std::string(TableAccessor::CustomizeModelPath()->template_name(model));
}

CHARACTERPARAM::Defs CharacterUtil::GetPartnerID() {
	const GameInfo& game = *GameInfo::Instance();
	const PlayerInfo& player = game.PlayerInfo();
	// Marriage is asked first, so dating flags that are still set no longer matter.
	if (game.GetEventFlag(EVENTFLAG::Flag_52)) return CHARACTERPARAM::Defs(player.ParentType);
	const struct {
		int32_t dating; // an event flag
		CHARACTERPARAM::Defs partner;
	} friends[] = {
		{EVENTFLAG::Flag_708, CHARACTERPARAM::Defs(player.GetChildhoodCharacterParamID())},
		{EVENTFLAG::Flag_718, CHARACTERPARAM::Ana_01_01},
		{EVENTFLAG::Flag_728, CHARACTERPARAM::Ygo_01_01},
		{EVENTFLAG::Flag_738, CHARACTERPARAM::Sro_01_01},
		{EVENTFLAG::Flag_748, CHARACTERPARAM::Brd_01_01},
		{EVENTFLAG::Flag_758, CHARACTERPARAM::Hrt_01_01},
		{EVENTFLAG::Flag_768, CHARACTERPARAM::Mrk_01_01},
	};
	// The first flag that is set decides. With Flag_718 and Flag_738 both set, the answer is
	// Ana_01_01.
	for (const auto& [dating, partner] : friends) {
		if (game.GetEventFlag(dating)) return partner;
	}
	return CHARACTERPARAM::None;
}

bool CharacterUtil::IsSitDown(ACTIONSTATEID::Defs action) {
	using enum ACTIONSTATEID::Defs;
	// A new sitting state has to be added here, or IsEnableReceiveItemAction will let a villager
	// reach out from the seat.
	constexpr ACTIONSTATEID::Defs seated[] = {SitSofa,   SitChair,  SitEat,    SitEatWait, SitTalk,
											  Newspaper, AnaSitEat, MrkSitEat, BrdSitEat};
	return std::ranges::count(seated, action) > 0;
}

bool CharacterUtil::IsEnableReceiveItemAction(const chara::NpcCharacter& npc) {
	constexpr int32_t mothCategory = 3;
	if (npc._characterParam == CHARACTERPARAM::God_01_01 || npc.Param().category == mothCategory) return false;
	// Looks at the base layer alone, so what the upper body does has no influence. A villager who
	// gets this far must have a state machine.
	return !IsSitDown(npc.StateMachine()->BaseState());
}
