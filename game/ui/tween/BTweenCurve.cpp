/*
 * Turns the time of a tween into the value to show. The share of the duration that has passed goes
 * through the common curve and, with separate axes, through one more curve per axis; the result
 * blends From into To.
 */
#include "game/ui/tween/BTweenCurve.h"

#include "engine/world/Publish.h"

void BTweenBaseAnimationCurve::Publish(Publisher& tween) {
	BTweenBase::Publish(tween);
	tween.Optional("curve", &BTweenBaseAnimationCurve::Curve);
}

// With a delay of 0.5 and a duration of 2, time 1.5 gives (1.5 - 0.5) / 2 = 0.5. During the delay
// the share is 0; a duration of 0 jumps to 1 right after it, without a division.
float BTweenBaseAnimationCurve::GetNowFactor() const {
	const float time = _time - Delay;
	const float share = time <= 0 ? 0 : Duration > 0 ? Clamp01(time / Duration) : 1;
	return Curve.IsEmpty() ? share : Curve.Evaluate(share);
}

template <class T>
void BTweenBaseAnimationCurveOf<T>::Publish(Publisher& tween) {
	BTweenBaseAnimationCurve::Publish(tween);
	tween.Optional("from", &BTweenBaseAnimationCurveOf::From);
	tween.Optional("to", &BTweenBaseAnimationCurveOf::To);
}
// Publish of the template is defined here, so a further value type needs its own line to link.
template class BTweenBaseAnimationCurveOf<int32_t>;
template class BTweenBaseAnimationCurveOf<float>;
template class BTweenBaseAnimationCurveOf<Vector3>;
template class BTweenBaseAnimationCurveOf<Color>;

void BTweenBaseAnimationCurveSeparateAxesVector3::Publish(Publisher& tween) {
	BTweenBaseAnimationCurveVector3::Publish(tween);
	tween.Optional("separateAxes", &BTweenBaseAnimationCurveSeparateAxesVector3::SeparateAxes);
	tween.Optional("separateCurve", &BTweenBaseAnimationCurveSeparateAxesVector3::SeparateCurve);
}

// The axis curves take the common factor, not the share of time. An axis without keys keeps that
// factor.
std::array<float, 3> BTweenBaseAnimationCurveSeparateAxesVector3::GetNowFactors() const {
	const float factor = GetNowFactor();
	std::array<float, 3> factors;
	for (std::size_t axis = 0; axis < factors.size(); axis++) {
		const ::Curve& curve = SeparateCurve[axis];
		factors[axis] = curve.IsEmpty() ? factor : curve.Evaluate(factor);
	}
	return factors;
}

Vector3 BTweenBaseAnimationCurveSeparateAxesVector3::GetNowValue(const std::array<float, 3>& factors) const {
	return {Blend(From.x, To.x, factors[0]), Blend(From.y, To.y, factors[1]), Blend(From.z, To.z, factors[2])};
}

Vector3 BTweenBaseAnimationCurveSeparateAxesVector3::NowValue() const {
	return SeparateAxes ? GetNowValue(GetNowFactors()) : GetNowValue(GetNowFactor());
}
