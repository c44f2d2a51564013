#pragma once

#include "game/core/save/SavedState.h"

namespace cooking {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class CookingInfo : public SavedState {
public:
	void TimeElapsed(float minutes) {}
	void Initialize() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
