#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"
#include "engine/world/SceneObject.h"
#include "game/core/util/ValueAnimation.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/HideMask.h"

#include <optional>

class CanvasGroup;
class ScrollBar;

// Shows where the zoom lies between its limits while the player pinches. It takes no input.
class UIPinchingSlider : public Component {
public:
	enum class State { Showing, Showed, Finishing, Finished };

	// The handle stands at the top for the least value.
	void SetValue(float cur, float min, float max) { SetValue((cur - min) / (max - min)); }
	void SetValue(float value); // 0 to 1

	// `delay` is the time before the fade, in seconds.
	void Open(float delay);
	void Close(float delay);
	bool IsShowing() const { return _state != State::Finished; }

	void SetActive(bool active, UIUtil::ControlFlag flag) { Host().SetActive(_disableFlag.Set(active, flag)); }
	void SetOffset(Vector3 offset);
	void ResetOffset() { Host().SetPosition(_defaultPos); }

	void ExternalUpdate();
	static void Publish(Publisher& gauge);

private:
	void StartFade(State state, float from, float to, float delay);

	Ref<ScrollBar> _slider;
	Ref<CanvasGroup> _canvasGroup;
	float _animationTime = 0.1f;

	State _state = State::Finished;
	util::anim::QVValueAnimFloat _animAlpha;
	float _delay = 0;
	std::optional<float> _tempDelay; // The delay of a close that was asked for while the gauge faded in.
	HideMask _disableFlag;
	Vector3 _defaultPos;
};
