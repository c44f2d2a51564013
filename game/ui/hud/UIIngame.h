#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIPinchingSlider.h"
#include "game/ui/hud/UIVirtualPad.h"

// What lies over the field while the player walks about.
// Stand-in: only the masks that say who hides its parts are real.
class UIIngame : public SingletonBehaviour<UIIngame> {
public:
	// The buttons for bag and menu show while nobody hides them.
	void SetActiveFieldUIBtns(bool active, UIUtil::ControlFlag flag);
	bool IsActiveFieldBtns() const { return _disableFieldUIFlag == 0; }
	// Whether they can't be used now.
	void GrayoutFieldUIBtn(bool active);

	UIVirtualPad& VirtualPad() { return _virtualPad; }
	UIPinchingSlider& PinchingSlider() { return _pinchingSlider; }
	float ScreenScale() const { return Host().Scale().x; } // pixels a unit of the canvas
	void OnDayFinished() {}

	void SetUpdatePriority() override;

private:
	UIVirtualPad _virtualPad;
	UIPinchingSlider _pinchingSlider;
	int _disableFieldUIFlag = 0;
};
