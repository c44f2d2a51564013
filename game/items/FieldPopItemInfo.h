#pragma once

#include "game/core/save/SavedState.h"

namespace item {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class FieldPopItemInfo : public SavedState {
public:
	void OnDayFinished() {}
	void Initialize() {}
	void OnLoadFinished() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
