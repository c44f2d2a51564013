#pragma once

#include "game/core/save/SavedState.h"

namespace feeding {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class FeedingInfo : public SavedState {
public:
	void TimeElapsed(float minutes) {}
	void Initialize() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
