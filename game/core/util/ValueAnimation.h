#pragma once

#include "engine/base/EnumNames.h"
#include "engine/base/Math.h"
#include "engine/base/Notice.h"

// Animates a number or a vector from one value to another. The owner passes the time of
// each update and applies the result:
//
//	_fade.Start(0, 1, 0.5f, alpha, Easing::EaseOutQuad);
//	…
//	if (_fade.Update(dt, alpha)) panel->SetAlpha(alpha);
namespace util::anim {

enum class ValueAnimMode : int {
	ModeLinear = 0,
	ModeUp1 = 1,
	ModeDown1 = 2,
	ModeUpDown1 = 3,
	ModeUp2 = 4,
	ModeDown2 = 5,
	ModeUpDown2 = 6,
	ModeUp3 = 7,
	ModeDown3 = 8,
	ModeUpLinearDown1 = 9
};

// The direction and the curve of an ease. EaseInOutBounce has no curve of its own and is linear.
enum class Easing : int {
	Linear = 0,
	ForFlagIn = 1,
	ForFlagOut = 2,
	ForFlagInOut = 4,
	ForFlagSine = 8,
	ForFlagCubic = 16,
	ForFlagQuint = 32,
	ForFlagCirc = 64,
	ForFlagQuad = 128,
	ForFlagQuart = 256,
	ForFlagExpo = 512,
	ForFlagBounce = 1024,
	EaseInSine = 9,
	EaseOutSine = 10,
	EaseInOutSine = 12,
	EaseInCubic = 17,
	EaseOutCubic = 18,
	EaseInOutCubic = 20,
	EaseInQuint = 33,
	EaseOutQuint = 34,
	EaseInOutQuint = 36,
	EaseInCirc = 65,
	EaseOutCirc = 66,
	EaseInOutCirc = 68,
	EaseInQuad = 129,
	EaseOutQuad = 130,
	EaseInOutQuad = 132,
	EaseInQuart = 257,
	EaseOutQuart = 258,
	EaseInOutQuart = 260,
	EaseInExpo = 513,
	EaseOutExpo = 514,
	EaseInOutExpo = 516,
	EaseInBounce = 1025,
	EaseOutBounce = 1026,
	EaseInOutBounce = 1028
};

// The kinds that scripts and menus choose from; the values are those of Easing.
enum class EasingForSelect : int {
	Linear = 0,
	EaseInSine = 9,
	EaseOutSine = 10,
	EaseInOutSine = 12,
	EaseInCubic = 17,
	EaseOutCubic = 18,
	EaseInOutCubic = 20,
	EaseInQuint = 33,
	EaseOutQuint = 34,
	EaseInOutQuint = 36,
	EaseInCirc = 65,
	EaseOutCirc = 66,
	EaseInOutCirc = 68,
	EaseInQuad = 129,
	EaseOutQuad = 130,
	EaseInOutQuad = 132,
	EaseInQuart = 257,
	EaseOutQuart = 258,
	EaseInOutQuart = 260,
	EaseInExpo = 513,
	EaseOutExpo = 514,
	EaseInOutExpo = 516,
	EaseInBounce = 1025,
	EaseOutBounce = 1026,
	EaseInOutBounce = 1028
};

// The eased progress at a time from 0 to 1.
float CurveOf(ValueAnimMode mode, float time);
float CurveOf(Easing easing, float time); // EaseInSine goes from -1 to 0

template <class T>
class IQVValueAnim {
public:
	virtual ~IQVValueAnim() = default;

	virtual void Stop() = 0;
	// Restarts the same animation.
	virtual void Reset() = 0;
	virtual bool IsActive() const = 0;
	// True while it plays, also in the update that reaches the target.
	virtual bool Update(float dt, T& dest) = 0;
};

// The base for both families of curves; Curve is ValueAnimMode or Easing.
template <class T, class Curve>
class ValueAnimation : public IQVValueAnim<T> {
public:
	// For a duration of 0, sets `dest` to the target and returns false; an animation that is playing goes on.
	bool Start(T from, T to, float time, T& dest, Curve curve, Delegate<void()> callback = nullptr);
	bool Update(float dt, T& dest) override;
	void Stop() override { _active = false; }
	void Reset() override {
		_active = true;
		_currentTime = 0;
	}
	bool IsActive() const override { return _active; }

	// Raised at the end, when the animation can be started again. Start replaces all listeners.
	Notice<>& Callback() { return _callback; }

	float CurrentTime() const { return _currentTime; }
	T From() const { return _from; }
	T To() const { return _to; }

private:
	T _from{};
	T _to{};
	T _sub{}; // difference between target and start, for eased curves
	float _totalTime = 0;
	float _currentTime = 0;
	Curve _curve{};
	bool _active = false;
	Notice<> _callback;
};

template <class T>
using QVValueAnim = ValueAnimation<T, ValueAnimMode>;
using QVValueAnimFloat = QVValueAnim<float>;
using QVValueAnimVector2 = QVValueAnim<Vector2>;
using QVValueAnimVector3 = QVValueAnim<Vector3>;

template <class T>
using QVValueEasingCs = ValueAnimation<T, Easing>;
using QVValueEasingFloat = QVValueEasingCs<float>;
using QVValueEasingVector3 = QVValueEasingCs<Vector3>;

} // namespace util::anim

template <>
inline constexpr int EnumLast<util::anim::EasingForSelect> = int(util::anim::EasingForSelect::EaseInOutBounce);
