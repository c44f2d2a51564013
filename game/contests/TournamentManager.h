#pragma once

#include "game/contests/TournamentResult.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"
#include "masterdata/TournamentType.h"

#include <vector>

struct ITEMPARAM;

namespace tournament {

class EvaluationTournament;
class FishingTournament;
class MineTournament;
class RidingTournament;
class TournamentControllerBase;

// Runs the contests, one at a time, and hides parts of the HUD for them. A script starts one and ends without
// waiting; the contest's controller does the rest.
class TournamentManager : public SingletonBehaviour<TournamentManager> {
public:
	// A controller's place in the list, which is one less than its row of TOURNAMENTTYPE.
	enum class TournamentType {
		Riding,
		Fishing,
		Evaluation,
		StarbloomFes,
		PickItem,
		Music,
		Mine,
		HairCutting,
		ComeHere
	};

	// The ids are rows of each contest's own table.
	void StartRidingTournament(int tournamentId) { StartTournament(TournamentType::Riding, tournamentId); }
	void StartFishingTournament(int tournamentId) { StartTournament(TournamentType::Fishing, tournamentId); }
	void StartEvaluationTournament(int tournamentId) { StartTournament(TournamentType::Evaluation, tournamentId); }
	void FinishTournament();
	void GoTitle();

	TOURNAMENTTYPE::Defs Type() const { return _tournamentType; }
	bool IsBusy() const { return _tournamentType != TOURNAMENTTYPE::None; }
	bool IsPlayNow() const;
	bool IsRidingTournamentPlaying() const { return Type() == TOURNAMENTTYPE::Riding && IsPlayNow(); }
	// Whether the running contest or festival allows what has this row as its condition.
	bool CheckConditionTournamentType(Id<TOURNAMENTTYPE> type) const;

	// The controllers, also while their contests aren't running.
	Ref<tournament::RidingTournament> RidingTournament() const;
	Ref<tournament::FishingTournament> FishingTournament() const;
	Ref<tournament::EvaluationTournament> EvaluationTournament() const;
	Ref<tournament::MineTournament> MineTournament() const;
	std::vector<int> GetEveluationScorePoint() const;
	void StopMineClock(bool isStop);

	// These go to the running contest, and do nothing without one.
	Results GetResult() const;
	void OnGetItem(Id<ITEMPARAM> itemId, int numOrParam);
	void Retired();
	void OpenRetiredDialog();
	void OpenForceRetiredDialog();
	void OnDisplayInfo() const;

	// While a part of the HUD is hidden, what it shows stands still: strength, the clock, the marker on the map.
	void HideIngame_HP();
	void HideIngame_Date();
	void HideIngame_Map() { _isHideMap = true; }
	void HideIngame_Log();
	void HideIngame_All();
	void DispIngame();
	bool IsHideHP() const { return _isHideHP; }
	bool IsHideDate() const { return _isHideDate; }
	bool IsHideMap() const { return _isHideMap; }
	bool IsHideLog() const { return _isHideLog; }

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;
	static void Publish(Publisher& manager);

private:
	void StartTournament(TournamentType kind, int tournamentId);
	Ref<TournamentControllerBase> Controller(TournamentType kind) const { return _controllers.at(std::size_t(kind)); }

	std::vector<Ref<TournamentControllerBase>> _controllers;
	Ref<TournamentControllerBase> _current;
	TOURNAMENTTYPE::Defs _tournamentType = TOURNAMENTTYPE::None;
	bool _isHideHP = false;
	bool _isHideDate = false;
	bool _isHideMap = false;
	bool _isHideLog = false;
};

} // namespace tournament
