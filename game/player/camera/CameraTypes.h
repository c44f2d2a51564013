#pragma once

#include "game/core/util/ValueAnimation.h"

#include <variant>

namespace cam {

using util::anim::Easing;
using util::anim::ValueAnimMode;

// The kind of camera movement. Free selects the play camera, and is stored as OverrHead; Photo selects
// nothing.
enum class CameraMode : int { None, Free, Fixed, Photo, OverrHead, RidingTournament };

// Flags that choose the play camera's model.
enum class CameraModelType : int {
	None = 0,
	Field = 1,
	Room = 2,
	HotSpring = 4,
	Crop = 8,
	Fishing = 16,
	Tournament = 32,
	Mine = 64
};
constexpr CameraModelType operator|(CameraModelType a, CameraModelType b) { return CameraModelType(int(a) | int(b)); }

// A shake moves the camera along its up, right or forward axis, or swings its pitch, yaw or roll.
enum class CameraShakeAnimationType : int {
	ShakePosVirtical,
	ShakePosHorizontal,
	ShakePosForward,
	ShakeAngVirtical,
	ShakeAngHorizontal,
	ShakeAngForward
};

// The curve of a camera animation, from either family.
using Timing = std::variant<ValueAnimMode, Easing>;

// A zoom level that keeps the present one.
inline constexpr float KeepZoom = -999;

// An animated value of a camera, with a curve from either family. It plays one animation at a time.
template <class T>
class Channel {
public:
	// With a duration of 0, nothing plays, and Update returns the target.
	void Start(T from, T to, float seconds, Timing timing) {
		Stop();
		_isEased = std::holds_alternative<Easing>(timing);
		T first;
		if (_isEased) {
			_eased.Start(from, to, seconds, first, std::get<Easing>(timing));
		} else {
			_plain.Start(from, to, seconds, first, std::get<ValueAnimMode>(timing));
		}
	}
	void Stop() {
		_plain.Stop();
		_eased.Stop();
	}
	bool IsActive() const { return _plain.IsActive() || _eased.IsActive(); }
	// True while it plays, also in the update that reaches the target.
	bool Update(float dt, T& value) { return _isEased ? _eased.Update(dt, value) : _plain.Update(dt, value); }

private:
	util::anim::QVValueAnim<T> _plain;
	util::anim::QVValueEasingCs<T> _eased;
	bool _isEased = false;
};

}
