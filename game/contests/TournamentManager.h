#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"
#include "masterdata/TournamentType.h"

#include <vector>

namespace tournament {

// One entrant's place in a contest.
struct TournamentResult {
	int _charcterId = 0;
	float _score = 0; // Seconds in a race, and points otherwise.
	int _ranking = 0; // 1 for the winner; 0 while unranked.
};

// Runs the contests of the festivals, one at a time, and hides parts of the HUD for them.
// Stand-in: there are no contests, so none ever runs.
class TournamentManager : public SingletonBehaviour<TournamentManager> {
public:
	// The ids are rows of each contest's own table.
	void StartRidingTournament(int tournamentId) {}
	void StartFishingTournament(int tournamentId) {}
	void StartEvaluationTournament(int tournamentId) {}
	void FinishTournament() { DispIngame(); }
	void GoTitle() {}

	TOURNAMENTTYPE::Defs TournamentType() const { return TOURNAMENTTYPE::None; }
	bool IsBusy() const { return TournamentType() != TOURNAMENTTYPE::None; }
	bool IsRidingTournamentPlaying() const { return false; }
	bool IsPlayNow() const { return false; }

	// What the camera follows in a race: the course's camera point, and the first rider.
	struct RaceView {
		Ref<SceneObject> CameraPos, firstRider;
		bool isGoal = false;
	};
	RaceView RidingCameraView() const { return {}; }
	// Whether the running contest or festival allows what has this row as its condition.
	bool CheckConditionTournamentType(Id<TOURNAMENTTYPE> type) const;

	// For the running contest.
	std::vector<TournamentResult> GetResult() const { return {}; }
	std::vector<int> GetEveluationScorePoint() const { return {}; }
	void OnGetItem(Id<ITEMPARAM> itemId, int numOrParam) {}
	void StopMineClock(bool isStop) {}
	void Retired() {}
	void OpenRetiredDialog() {}
	void OpenForceRetiredDialog() {}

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

	void SetUpdatePriority() override;

private:
	bool _isHideHP = false;
	bool _isHideDate = false;
	bool _isHideMap = false;
	bool _isHideLog = false;
};

} // namespace tournament
