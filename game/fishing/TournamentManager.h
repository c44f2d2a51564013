#pragma once

#include "game/core/SingletonBehaviour.h"
#include "masterdata/TournamentType.h"

namespace tournament {

// Runs the contests of the festivals.
class TournamentManager : public SingletonBehaviour<TournamentManager> {
public:
	TOURNAMENTTYPE::Defs TournamentType() const { return TOURNAMENTTYPE::None; } // there is no contest yet
	void GoTitle() {}                                                            // nothing to finish yet

	void SetUpdatePriority() override;
};

} // namespace tournament
