#pragma once

#include "game/ui/UIUtil.h"

// The reasons for which a part of the HUD is hidden. Each caller owns one bit, so that nobody shows what somebody
// else still hides.
class HideMask {
public:
	// Clears or sets the caller's bit, and says whether the part shows now.
	bool Set(bool active, UIUtil::ControlFlag flag) {
		_reasons = active ? _reasons & ~flag : _reasons | flag;
		return Shows();
	}
	bool Shows() const { return _reasons == 0; }

private:
	int _reasons = 0;
};
