/*
 * Holds the controllers of all kinds of contest and passes updates and requests on to the current
 * one. A start sets _current first and _tournamentType last, so during the controller's own start
 * the calls that test _current already reach it, while those that test IsBusy don't. An end clears
 * both, tells the map manager and brings back the hidden parts of the HUD.
 */
#include "game/contests/TournamentManager.h"

#include "engine/world/Publish.h"
#include "game/contests/fishing/FishingTournament.h"
#include "game/contests/judging/EvaluationTournament.h"
#include "game/contests/mine/MineTournament.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/event/EventConditionExChecker.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/LogContainer.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UITime.h"
#include "game/ui/hud/hearts/UIHpBar.h"

#include <utility>

namespace tournament {

COMPONENT(TournamentManager)
void TournamentManager::Publish(Publisher& manager) {
	// The list has to follow the order of TournamentType, because Controller() uses the enum's
	// value as the index. A list that is too short makes at() throw.
	manager.Required("controllers", &TournamentManager::_controllers);
}

void TournamentManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	for (const auto& controller : _controllers) controller->Initialize();
}

void TournamentManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void TournamentManager::ExternalUpdate(float) {
	if (_current) _current->OnTournamentUpdate();
}

// The manager isn't busy until the controller's own start is over.
void TournamentManager::StartTournament(TournamentType kind, int tournamentId) {
	_current = Controller(kind);
	PartMapManager::Instance()->OnTournament(true);
	_current->Host().SetActive(true);
	_current->StartTournament(tournamentId);
	// Places become rows by an offset: Mine, at place 6, gives Riding + 6. Both enums must
	// therefore keep the same order.
	_tournamentType = TOURNAMENTTYPE::Defs(TOURNAMENTTYPE::Riding + int(kind));
}

void TournamentManager::FinishTournament() {
	// _current is emptied before the object is switched off, while the local reference still holds
	// the controller. Without a running contest only this step is skipped, and the rest is still
	// done.
	if (const auto ended = std::exchange(_current, nullptr)) ended->Host().SetActive(false);
	_tournamentType = TOURNAMENTTYPE::None;
	PartMapManager::Instance()->OnTournament(false);
	DispIngame();
}

void TournamentManager::GoTitle() {
	if (!_current) return;
	// The controller gives back what it took while it is still the current one; only then does the
	// manager let go of it.
	_current->GoTitle();
	FinishTournament();
}

bool TournamentManager::IsPlayNow() const { return IsBusy() && _current->IsPlayNow(); }

bool TournamentManager::CheckConditionTournamentType(Id<TOURNAMENTTYPE> type) const {
	return evet::EventManager::Instance()->ExChecker().ExCheck(type.Key());
}

Ref<RidingTournament> TournamentManager::RidingTournament() const {
	// Inside this class the bare name means the member function, so the type needs its namespace.
	return Cast<tournament::RidingTournament>(Controller(TournamentType::Riding));
}

Ref<FishingTournament> TournamentManager::FishingTournament() const {
	return Cast<tournament::FishingTournament>(Controller(TournamentType::Fishing));
}

Ref<EvaluationTournament> TournamentManager::EvaluationTournament() const {
	return Cast<tournament::EvaluationTournament>(Controller(TournamentType::Evaluation));
}

Ref<MineTournament> TournamentManager::MineTournament() const {
	return Cast<tournament::MineTournament>(Controller(TournamentType::Mine));
}

std::vector<int> TournamentManager::GetEveluationScorePoint() const { return EvaluationTournament()->GetPlayerScore(); }

void TournamentManager::StopMineClock(bool isStop) {
	if (IsBusy()) MineTournament()->SetTimeStop(isStop);
}

// FinishTournament empties _current, so the results must be read before it. Afterwards this list
// is empty.
Results TournamentManager::GetResult() const { return _current ? _current->GetResult() : Results(); }

void TournamentManager::OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) {
	if (IsBusy()) _current->OnGetItem(itemId, numOrParam);
}

void TournamentManager::Retired() {
	if (_current) _current->Retired();
}

void TournamentManager::OpenRetiredDialog() {
	if (_current) _current->OpenRetiredDialog();
}

void TournamentManager::OpenForceRetiredDialog() {
	if (_current) _current->OpenForceRetiredDialog();
}

void TournamentManager::OnDisplayInfo() const {
	if (_current) _current->OnDisplayInfo();
}

void TournamentManager::HideIngame_HP() {
	// DispIngame has to show the bar with the same Tournament key under which it is hidden here.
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
	// Each exchange clears its flag and shows the part only if this manager had hidden it. A
	// second call thus changes nothing, and a part hidden by something else is left as it is. The
	// map has only its flag to clear, since no object was switched off for it.
	if (std::exchange(_isHideHP, false)) UIIngame::Instance()->HpBar().SetActive(true, UIUtil::Tournament);
	if (std::exchange(_isHideDate, false)) UIIngame::Instance()->Time().SetActive(true);
	if (std::exchange(_isHideLog, false)) UIIngame::Instance()->LogContainer().SetActive(true);
	_isHideMap = false;
}

} // namespace tournament
