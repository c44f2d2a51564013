#include "game/contests/TournamentManager.h"

#include "engine/world/Publish.h"
#include "game/core/update/ISingletonBehaviourUpdate.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIHpBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UITime.h"

#include <utility>

namespace tournament {

COMPONENT(TournamentManager)

void TournamentManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

// Stand-in: with no contest and no festival, every row allows.
bool TournamentManager::CheckConditionTournamentType(Id<TOURNAMENTTYPE>) const { return true; }

void TournamentManager::HideIngame_HP() {
	UIIngame::Instance()->HpBar().SetActive(false, UIUtil::Tournament);
	_isHideHP = true;
}

void TournamentManager::HideIngame_Date() {
	UIIngame::Instance()->Time().SetActive(false);
	_isHideDate = true;
}

void TournamentManager::HideIngame_Log() {
	UIIngame::Instance()->LogContainer().SetActive(false);
	_isHideLog = true;
}

void TournamentManager::HideIngame_All() {
	HideIngame_HP();
	HideIngame_Date();
	HideIngame_Map();
	HideIngame_Log();
}

void TournamentManager::DispIngame() {
	if (std::exchange(_isHideHP, false)) UIIngame::Instance()->HpBar().SetActive(true, UIUtil::Tournament);
	if (std::exchange(_isHideDate, false)) UIIngame::Instance()->Time().SetActive(true);
	if (std::exchange(_isHideLog, false)) UIIngame::Instance()->LogContainer().SetActive(true);
	_isHideMap = false;
}

} // namespace tournament
