#pragma once

#include "game/core/save/SavedState.h"

namespace craft {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class HomeCraftInfo : public SavedState {
public:
	// What a machine is working on.
	struct CraftData {
		int32_t CraftParam() const { return 0; }
		int32_t FinishedNum() const { return 0; }
		bool CanReceive() const { return false; }
		bool Completed() const { return false; }
		void ItemReceived(int32_t num) {}
	};

	CraftData& FertilizerData() { return _fertilizer; }
	void ResetFertilizer() {}

	void TimeElapsed(float minutes) {}
	void Initialize() {}

private:
	CraftData _fertilizer;

	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
