#pragma once

#include "engine/base/Math.h"
#include "game/core/save/SavedState.h"

namespace grass {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class GrassInfo : public SavedState {
public:
	static Vector3 GetGrassSize() { return Vector3::One; }

	void Initialize() {}
	void OnDayFinished() {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
