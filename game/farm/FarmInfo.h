#pragma once

#include "game/core/save/SavedState.h"

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class FarmInfo : public SavedState {
public:
	void AddBadWeatherArea(int32_t area) {}
	void Initialize() {}
	void OnDayFinished() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};
