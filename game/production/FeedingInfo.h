#pragma once

#include "game/core/save/SavedState.h"

namespace feeding {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class FeedingInfo : public SavedState {
public:
	int32_t GetFeedingEntrustData() const { return 0; } // the feed in the machine's store
	void SetFeedingEntrustData(int32_t count) {}
	int32_t OverCraftNum() const { return 0; }
	void ResetOverCraftNum() {}

	void TimeElapsed(float minutes) {}
	void Initialize() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
