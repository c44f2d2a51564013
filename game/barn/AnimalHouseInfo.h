#pragma once

#include "game/core/save/SavedState.h"

namespace farm {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class AnimalHouseInfo : public SavedState {
public:
	void Initialize() {}
	void OnDayFinished() {}
	void OnDisplayInfo() const {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
