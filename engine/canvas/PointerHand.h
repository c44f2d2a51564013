#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

// Over an object with this component, the mouse's pointer is the system's hand. The object needs a touchable graphic.
class PointerHand : public Component {
public:
	// Whether the pointer at this place, in pixels, is a hand.
	static bool IsAt(Vector2 screenPoint);

private:
	friend class Engine;
	static void ShowOnScreen();
};
