#pragma once

#include "game/core/save/SavedState.h"

namespace tournament {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class TournamentInfo : public SavedState {
public:
	int32_t RidingAnimalId = -1; // The mount chosen for the race.

	void Initialize() {}
	void OnDayFinished() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
