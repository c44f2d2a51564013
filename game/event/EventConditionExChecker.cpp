/*
 * Decides by a rule from the tournament table whether something may go on during contests and
 * festivals. _inFest remembers whether a festival's flag is set; OnFlagChange and a reinitialized
 * game refresh it, and ExCheck reads it beside the tournament manager's state. Initialize collects
 * the flags that the other methods search, so it has to come first and only once.
 */
#include "game/event/EventConditionExChecker.h"

#include "game/barn/AnimalHouseInfo.h"
#include "game/contests/TournamentManager.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"

#include <algorithm>

namespace evet {

namespace {

enum Rule : int32_t { OrdinaryDaysOnly, AlsoInContests, AlsoInFestivals };

bool IsOn(int32_t flag) { return GameInfo::Instance()->GetEventFlag(EVENTFLAG::Defs(flag)); }

}

void EventConditionExChecker::Initialize() {
	_inFest = false;
	for (const auto festival : {TOURNAMENTTYPE::Fes_01Flow, TOURNAMENTTYPE::Fes_02Frwk, TOURNAMENTTYPE::Fes_03Fair,
								TOURNAMENTTYPE::Fes_04Snow}) {
		for (const int32_t flag : TableAccessor::TournamentType()->Item(festival).include_type) {
			if (flag != 0) FES_FLAGS.push_back(EVENTFLAG::Defs(flag));
		}
	}
	GameInfo::Instance()->OnFlagChange.Subscribe({this, &EventConditionExChecker::OnFlagChange});
	GameInfo::Instance()->OnReInitialized.Subscribe({this, &EventConditionExChecker::RefreshFlag});
}

void EventConditionExChecker::RefreshFlag() { _inFest = std::ranges::any_of(FES_FLAGS, IsOn); }

void EventConditionExChecker::OnFlagChange(int32_t flag) {
	if (std::ranges::find(FES_FLAGS, flag) == FES_FLAGS.end()) return;
	// Compared with the state afterwards, so the animals are sent home when the busy time begins,
	// not at a further flag during it.
	const bool wasBusy = IsTournamentBusy();
	RefreshFlag();
	if (IsTournamentBusy() && !wasBusy) GameInfo::Instance()->AnimalHosueInfo().AllRideAnimalGoBackHome();
}

bool EventConditionExChecker::IsTournamentBusy() const {
	return _inFest || tournament::TournamentManager::Instance()->IsBusy();
}

bool EventConditionExChecker::ExCheck(TOURNAMENTTYPE::Defs type) const {
	const TOURNAMENTTYPE& rule = TableAccessor::TournamentType()->Item(type);
	const auto contests = tournament::TournamentManager::Instance();
	const auto includes = [&](auto test) {
		// Values below 1 are empty places and never reach the test.
		return std::ranges::any_of(rule.include_type, [&](int32_t value) { return value >= 1 && test(value); });
	};
	switch (rule.type) {
	case OrdinaryDaysOnly:
		return !IsTournamentBusy();
	case AlsoInContests:
		// A festival rules this out even if the running contest is listed.
		return !_inFest &&
			   (!contests->IsBusy() || includes([&](int32_t contest) { return contest == contests->Type(); }));
	case AlsoInFestivals:
		// Here the list is read as event flags, not as contest types.
		return !contests->IsBusy() && (!_inFest || includes(IsOn));
	default:
		return false;
	}
}

} // namespace evet
