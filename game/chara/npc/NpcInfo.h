#pragma once

#include "game/core/save/SavedState.h"

#include <array>
#include <string>

namespace npc {

// Stand-in: it saves version 0 and nothing else, which the real state will refuse.
class NpcInfo : public SavedState {
public:
	void Initialize() {}
	void OnDayFinished() {}

	enum NewState { NotFound, New };
	void ChangeAllNpcState(NewState state) {}

private:
	void Fields(SaveFields& fields) override { fields.Version(0, 0); }
};

}
