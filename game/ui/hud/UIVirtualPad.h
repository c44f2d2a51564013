#pragma once

#include "game/ui/UIUtil.h"

// The stick on the screen with which a finger leads the player.
// Stand-in: it has no picture and takes no touches.
class UIVirtualPad {
public:
	void SetActive(bool active, UIUtil::ControlFlag flag, bool force = false) {}
	void SetActiveRelative(bool isRelative) {}
	void SetSystemActive(bool active) {}
};
