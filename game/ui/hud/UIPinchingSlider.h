#pragma once

#include "game/ui/UIUtil.h"

// Shows how near the camera is while the player pinches.
// Stand-in: it has no picture.
class UIPinchingSlider {
public:
	void SetActive(bool active, UIUtil::ControlFlag flag) {}
};
