#pragma once

// The stick on the screen with which a finger leads the player.
class UIVirtualPad {
public:
	void SetActiveRelative(bool isRelative) {}
	void SetSystemActive(bool active) {}
};
