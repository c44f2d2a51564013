#pragma once

#include "game/core/SingletonBehaviour.h"
#include "game/ui/hud/UIVirtualPad.h"

// What lies over the field while the player walks about.
class UIIngame : public SingletonBehaviour<UIIngame> {
public:
	// Whether the buttons for menu and bag can't be used now.
	void GrayoutFieldUIBtn(bool active);
	UIVirtualPad& VirtualPad() { return _virtualPad; }

private:
	UIVirtualPad _virtualPad;
};
