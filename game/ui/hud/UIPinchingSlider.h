#pragma once

#include "game/ui/UIUtil.h"

// Shows how near the camera is while the player pinches. It has no picture yet.
class UIPinchingSlider {
public:
	void SetActive(bool active, UIUtil::ControlFlag flag) {}
};
