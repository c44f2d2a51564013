#pragma once

#include "game/event/EventUndone.h"

namespace keys::StoneParam {
enum Defs : int32_t;
}

// Whatever the hammer breaks: a rock, a stone on a field, a vein in the mine.
class IStone {
public:
	virtual keys::StoneParam::Defs GetStoneParam() const = 0;
	// Whether the player can strike it now; `undone` says why not.
	virtual bool IsEnableCrush(evet::EventUndone& undone) const = 0;
	bool IsEnableCrush() const {
		evet::EventUndone undone{};
		return IsEnableCrush(undone);
	}

protected:
	~IStone() = default;
};
