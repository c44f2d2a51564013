#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/Id.h"

struct MINEPARAM;

// Asks at which floor a mine is to be entered.
// Stand-in: it has no screen yet.
class MineSelectFloorIUI : public Component {
public:
	enum class State { Initialize, Starting, Selecting, Finishing, Finished };

	void Init() {}
	void Open(Id<MINEPARAM> mineParam) {}
	void Release() {}
	State CurrentState() const { return State::Initialize; }
	bool Selected() const { return false; }
};
