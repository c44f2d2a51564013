#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "masterdata/TournamentType.h"

namespace tournament {

// Runs the contests of the festivals.
// Stand-in: there are none.
class TournamentManager : public SingletonBehaviour<TournamentManager> {
public:
	TOURNAMENTTYPE::Defs TournamentType() const { return TOURNAMENTTYPE::None; }
	bool IsHideHP() const { return false; }
	void GoTitle() {}

	void SetUpdatePriority() override;
};

} // namespace tournament
