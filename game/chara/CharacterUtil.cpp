#include "game/chara/CharacterUtil.h"

#include "game/core/state/GameInfo.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/EventFlag.h"

uint32_t CharacterUtil::GetPartnerID() {
	const GameInfo& game = *GameInfo::Instance();
	const PlayerInfo& player = game.PlayerInfo();
	if (game.GetEventFlag(EVENTFLAG::Flag_52)) return uint32_t(player.ParentType);
	const struct {
		int32_t dating; // an event flag
		uint32_t partner;
	} friends[] = {
		{EVENTFLAG::Flag_708, uint32_t(player.GetChildhoodCharacterParamID())},
		{EVENTFLAG::Flag_718, CHARACTERPARAM::Ana_01_01},
		{EVENTFLAG::Flag_728, CHARACTERPARAM::Ygo_01_01},
		{EVENTFLAG::Flag_738, CHARACTERPARAM::Sro_01_01},
		{EVENTFLAG::Flag_748, CHARACTERPARAM::Brd_01_01},
		{EVENTFLAG::Flag_758, CHARACTERPARAM::Hrt_01_01},
		{EVENTFLAG::Flag_768, CHARACTERPARAM::Mrk_01_01},
	};
	for (const auto& [dating, partner] : friends) {
		if (game.GetEventFlag(dating)) return partner;
	}
	return CHARACTERPARAM::None;
}
