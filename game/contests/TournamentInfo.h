#pragma once

#include "game/core/save/SavedState.h"
#include "masterdata/TournamentType.h"

#include <array>

namespace tournament {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class TournamentInfo : public SavedState {
public:
	int32_t RidingAnimalId = -1; // The mount chosen for the race.
	bool IsRidingCancel = false; // The player has chosen none.

	void Initialize() {}
	void OnDayFinished() {}
	bool GetEvaluationThemeEnable() const { return false; }
	std::array<int32_t, 0> EvaluationTheme() const { return {}; } // rows of EvaluationTournamentTheme
	bool GetClearFlag(TOURNAMENTTYPE::Defs type, int level) const { return false; }

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
