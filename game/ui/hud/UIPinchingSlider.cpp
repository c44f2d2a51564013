/*
 * Fades the zoom gauge in and out through four states. Open and Close start a fade with a delay,
 * and ExternalUpdate counts first the delay and then the fade down in unscaled time, so a slowed
 * or stopped game doesn't hold it up.
 */
#include "game/ui/hud/UIPinchingSlider.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"

#include <utility>

COMPONENT(UIPinchingSlider)
void UIPinchingSlider::Publish(Publisher& gauge) {
	gauge.Required("slider", &UIPinchingSlider::_slider);
	gauge.Required("canvasGroup", &UIPinchingSlider::_canvasGroup);
	gauge.Optional("fadeTime", &UIPinchingSlider::_animationTime);
}

// The scroll bar runs the other way round: a zoom of 0.25 puts it at 0.75.
void UIPinchingSlider::SetValue(float value) { _slider->SetValue(1 - value); }

void UIPinchingSlider::Open(float delay) {
	if (_state == State::Showing || _state == State::Showed) return;
	_tempDelay.reset();
	// While the delay of a close still runs, the gauge is fully visible, so dropping the close is
	// enough. A fade from 0 would make it blink.
	if (_state == State::Finishing && _delay > 0) {
		_state = State::Showed;
	} else {
		StartFade(State::Showing, 0, 1, delay);
	}
}

void UIPinchingSlider::Close(float delay) {
	// A close during the fade-in is kept for later and not lost; in the two closing states the
	// call does nothing.
	if (_state == State::Showing) _tempDelay = delay;
	if (_state == State::Showed) StartFade(State::Finishing, 1, 0, delay);
}

void UIPinchingSlider::StartFade(State state, float from, float to, float delay) {
	float alpha;
	_animAlpha.Start(from, to, _animationTime, alpha, util::anim::ValueAnimMode::ModeUp1);
	_delay = delay;
	_state = state;
}

void UIPinchingSlider::SetOffset(Vector3 offset) {
	_defaultPos = Host().Position();
	Host().SetPosition(_defaultPos + offset);
}

void UIPinchingSlider::ExternalUpdate() {
	if (_state == State::Showed || _state == State::Finished || !Host().IsActive()) return;
	_delay = Max(0.0f, _delay - Time::UnscaledDelta());
	if (_delay > 0) return;

	float alpha;
	if (_animAlpha.Update(Time::UnscaledDelta(), alpha)) return _canvasGroup->SetAlpha(alpha);
	_state = _state == State::Showing ? State::Showed : State::Finished;
	// Has to follow the change to Showed, as Close starts a fade only from there. The exchange
	// empties the value, so the close is carried out once.
	if (const auto delay = std::exchange(_tempDelay, std::nullopt)) Close(*delay);
}
