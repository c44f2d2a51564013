#pragma once

#include "engine/base/Object.h"
#include "masterdata/EventFlag.h"
#include "masterdata/TournamentType.h"

#include <vector>

namespace evet {

// Keeps everyday events from starting during a contest or a festival.
class EventConditionExChecker : public Object {
public:
	void Initialize();
	void RefreshFlag();
	void OnLoadFinished() { RefreshFlag(); }
	void OnFlagChange(int32_t flag);

	bool IsTournamentBusy() const; // during a contest or a festival
	// Whether an event whose row names this rule may start now.
	bool ExCheck(TOURNAMENTTYPE::Defs type) const;

private:
	std::vector<EVENTFLAG::Defs> FES_FLAGS; // each is set while its festival is on
	bool _inFest = false;
};

} // namespace evet
