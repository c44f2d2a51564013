/*
 * Moves a value from a start to a target along a curve. Start stores the path, Update adds up the
 * time, turns it into a ratio of the duration and has CurveOf bend that ratio before it is applied
 * to the distance. The last step bypasses the curve and sets the target itself, so curves that end
 * only near 1 still arrive exactly.
 */
#include "game/core/util/ValueAnimation.h"

#include <cmath>
#include <type_traits>

namespace util::anim {

namespace {

// Four parabolas that meet at height 1, each later one dipping less. For t = 0.5 the second
// applies: 7.5625 * 0.04545² + 0.75 = 0.7656.
float Bounce(float t) {
	if (t < 0.36363637f) return 7.5625f * t * t;
	const auto hop = [t](float middle, float height) { return 7.5625f * (t - middle) * (t - middle) + height; };
	if (t < 0.72727275f) return hop(0.54545456f, 0.75f);
	if (t < 0.90909094f) return hop(0.8181818f, 0.9375f);
	return hop(0.95454544f, 0.984375f);
}

} // namespace

// clang-format off: tables of curves
float CurveOf(ValueAnimMode mode, float t) {
	float back = t - 1;     // from the end
	// Runs from -1 to 0 while t goes from 0.5 to 1. ModeUpDown1 at 0.75: late = -0.5, so 0.5 * (1
	// - 0.25) + 0.5 = 0.875.
	float late = 2 * t - 2; // from the end, for the second half
	switch (mode) {
	case ValueAnimMode::ModeLinear: return t;
	case ValueAnimMode::ModeUp1: return t * t;
	case ValueAnimMode::ModeDown1: return 1 - back * back;
	case ValueAnimMode::ModeUpDown1: return t < 0.5f ? 2 * t * t : 0.5f * (1 - late * late) + 0.5f;
	case ValueAnimMode::ModeUp2: return t * t * t;
	case ValueAnimMode::ModeDown2: return back * back * back + 1;
	case ValueAnimMode::ModeUpDown2: return t < 0.5f ? 4 * t * t * t : 0.5f * (late * late * late + 1) + 0.5f;
	case ValueAnimMode::ModeUp3: return t * t * t * t;
	case ValueAnimMode::ModeDown3: return 1 - back * back * back * back;
	// The straight part meets the parabolas closely: about 0.09 at t = 0.15 and 0.91 at t = 0.85.
	case ValueAnimMode::ModeUpLinearDown1: return t <= 0.15f ? 4 * t * t : t < 0.85f ? 1.173f * t - 0.086f : 1 - 4 * back * back;
	}
	return 1;
}

float CurveOf(Easing easing, float t) {
	float back = t - 1; // from the end
	float u = 2 * t;    // progress in the first half
	float late = u - 2; // from the end, for the second half
	bool first = u < 1;
	switch (easing) {
	case Easing::EaseInSine: return -std::cos(t * (Pi / 2));
	case Easing::EaseOutSine: return std::sin(t * (Pi / 2));
	case Easing::EaseInOutSine: return -0.5f * (std::cos(Pi * t) - 1);
	case Easing::EaseInCubic: return t * t * t;
	case Easing::EaseOutCubic: return back * back * back + 1;
	case Easing::EaseInOutCubic: return first ? 0.5f * u * u * u : 0.5f * (late * late * late + 2);
	case Easing::EaseInQuint: return t * t * t * t * t;
	case Easing::EaseOutQuint: return back * back * back * back * back + 1;
	case Easing::EaseInOutQuint: return first ? 0.5f * u * u * u * u * u : 0.5f * (late * late * late * late * late + 2);
	// The roots need t within 1; Update ends the animation before passing on a larger ratio.
	case Easing::EaseInCirc: return -(std::sqrt(1 - t * t) - 1);
	case Easing::EaseOutCirc: return std::sqrt(1 - back * back);
	case Easing::EaseInOutCirc: return first ? -0.5f * (std::sqrt(1 - u * u) - 1) : 0.5f * (std::sqrt(1 - late * late) + 1);
	case Easing::EaseInQuad: return t * t;
	case Easing::EaseOutQuad: return -t * (t - 2);
	case Easing::EaseInOutQuad: return first ? 0.5f * u * u : -0.5f * ((u - 1) * (u - 3) - 1);
	case Easing::EaseInQuart: return t * t * t * t;
	case Easing::EaseOutQuart: return -(back * back * back * back - 1);
	case Easing::EaseInOutQuart: return first ? 0.5f * u * u * u * u : -0.5f * (late * late * late * late - 2);
	// Starts at 2^-10, about 0.001, rather than 0; EaseOutExpo likewise ends at about 0.999.
	case Easing::EaseInExpo: return std::pow(2.0f, 10 * back);
	case Easing::EaseOutExpo: return 1 - std::pow(2.0f, -10 * t);
	case Easing::EaseInOutExpo: return first ? 0.5f * std::pow(2.0f, 10 * (u - 1)) : 0.5f * (2 - std::pow(2.0f, -10 * (u - 1)));
	case Easing::EaseInBounce: return 1 - Bounce(1 - t);
	case Easing::EaseOutBounce: return Bounce(t);
	default: return t;
	}
}
// clang-format on

template <class T, class Curve>
bool ValueAnimation<T, Curve>::Start(T from, T to, float time, T& dest, Curve curve, Delegate<void()> callback) {
	// Set before the check for 0, because an idle Update writes `_to`. That start neither calls
	// the callback nor replaces the listeners.
	_to = to;
	if (time == 0) {
		dest = to;
		return false;
	}
	_from = from;
	_sub = to - from;
	_totalTime = time;
	_currentTime = 0;
	_curve = curve;
	_active = true;
	_callback.Clear();
	_callback.Subscribe(std::move(callback));
	dest = from;
	return true;
}

template <class T, class Curve>
bool ValueAnimation<T, Curve>::Update(float dt, T& dest) {
	// An idle animation still writes the target, so after Stop the value jumps there although the
	// result is false.
	if (!_active) {
		dest = _to;
		return false;
	}
	_currentTime += dt;
	float ratio = _currentTime / _totalTime;
	if (ratio >= 1) {
		dest = _to;
		// Cleared before the callback, or a Start made by a listener would be switched off again.
		_active = false;
		_callback();
		return true;
	}
	float covered = CurveOf(_curve, ratio);
	if constexpr (std::is_same_v<Curve, Easing>) {
		dest = _from + _sub * covered;
		// Lifts the curve from -1..0 to 0..1. From 2 to 6 at half time: 2 + 4 * -0.707 = -0.83,
		// plus 4 gives 3.17.
		if (_curve == Easing::EaseInSine) dest = dest + _sub;
	} else {
		dest = (_to - _from) * covered + _from; // a start without a duration may have moved the target
	}
	return true;
}

// The templates are defined in this source file, so other files can link only the combinations
// listed here.
template class ValueAnimation<float, ValueAnimMode>;
template class ValueAnimation<Vector2, ValueAnimMode>;
template class ValueAnimation<Vector3, ValueAnimMode>;
template class ValueAnimation<float, Easing>;
template class ValueAnimation<Vector3, Easing>;

} // namespace util::anim
