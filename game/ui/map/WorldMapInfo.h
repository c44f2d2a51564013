#pragma once

#include "game/core/save/SavedState.h"

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class WorldMapInfo : public SavedState {
public:
	void Initialize() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};
