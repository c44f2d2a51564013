#pragma once

#include "game/core/save/SavedState.h"

namespace farm {

struct AnimalHouseData {
	bool IsGrazing = false;
};

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class AnimalHouseInfo : public SavedState {
public:
	bool IsExistData(int32_t characterId) const { return false; } // that animal lives in one of the barns

	void Initialize() {}
	void OnDayFinished() {}
	void OnDisplayInfo() const {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
