#pragma once

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "game/ui/tween/BTweenBase.h"

#include <array>
#include <cstdint>

// Follows a curve, which turns the share of the duration that has passed into a factor. It may swing
// beyond 0 and 1.
class BTweenBaseAnimationCurve : public BTweenBase {
public:
	::Curve Curve = ::Curve::Linear(0, 0, 1, 1); // without keys it is a straight line, too

	static void Publish(Publisher& fields);

protected:
	float GetNowFactor() const;
};

// The factor leads the value from one end to the other.
template <class T>
class BTweenBaseAnimationCurveOf : public BTweenBaseAnimationCurve {
public:
	T From{};
	T To{};

	virtual T Value() = 0;
	virtual void SetValue(T value) = 0;
	virtual T GetNowValue(float factor) const { return Blend(From, To, factor); }

	static void Publish(Publisher& fields);

protected:
	virtual T NowValue() const { return GetNowValue(GetNowFactor()); }
	void OnValueUpdate() override { SetValue(NowValue()); }

	static float Blend(float from, float to, float factor) { return (1 - factor) * from + factor * to; }
	static int32_t Blend(int32_t from, int32_t to, float factor) {
		return int32_t(Blend(float(from), float(to), factor));
	}
	static Vector3 Blend(Vector3 from, Vector3 to, float factor) { return (1 - factor) * from + factor * to; }
	static Color Blend(Color from, Color to, float factor) { return (1 - factor) * from + factor * to; }
};
using BTweenBaseAnimationCurveInt = BTweenBaseAnimationCurveOf<int32_t>;
using BTweenBaseAnimationCurveFloat = BTweenBaseAnimationCurveOf<float>;
using BTweenBaseAnimationCurveVector3 = BTweenBaseAnimationCurveOf<Vector3>;
using BTweenBaseAnimationCurveColor = BTweenBaseAnimationCurveOf<Color>;

// With separate axes, each axis has a curve of its own on top of the common one.
class BTweenBaseAnimationCurveSeparateAxesVector3 : public BTweenBaseAnimationCurveVector3 {
public:
	bool SeparateAxes = false;
	std::array<::Curve, 3> SeparateCurve{::Curve::Linear(0, 0, 1, 1), ::Curve::Linear(0, 0, 1, 1),
										 ::Curve::Linear(0, 0, 1, 1)};

	using BTweenBaseAnimationCurveVector3::GetNowValue;
	Vector3 GetNowValue(const std::array<float, 3>& factors) const;

	static void Publish(Publisher& fields);

protected:
	std::array<float, 3> GetNowFactors() const;
	Vector3 NowValue() const override;
};
