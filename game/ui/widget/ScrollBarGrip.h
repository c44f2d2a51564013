#pragma once

#include "game/services/input/InputTouchTarget.h"

// Lets a finger or the mouse drag the scroll bar of its object.
class ScrollBarGrip : public InputTouchTarget {
public:
	void OnPress(InputTouch& touch, bool isMostFrontLayer) override;
	void OnDrag(InputTouch& touch, bool isMostFrontLayer) override;
};
