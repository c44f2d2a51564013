#pragma once

#include "game/core/SingletonBehaviour.h"

namespace tournament {

// Runs the contests of the festivals.
class TournamentManager : public SingletonBehaviour<TournamentManager> {
public:
	void GoTitle() {} // nothing to finish yet

	void SetUpdatePriority() override;
};

} // namespace tournament
