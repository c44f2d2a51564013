/*
 * Evaluates a cubic Hermite curve: the keys are sorted once on construction, so that Evaluate can
 * find the two around a time by binary search.
 */
#include "engine/base/Curve.h"

#include <algorithm>
#include <cmath>

Curve::Curve(std::initializer_list<Keyframe> keys) : Curve(std::vector(keys)) {}

Curve::Curve(std::vector<Keyframe> keys) : _keys(std::move(keys)) {
	// Stable, so keys with the same time keep their given order, and the later one counts from
	// that time on.
	std::ranges::stable_sort(_keys, {}, &Keyframe::time);
}

Curve Curve::Linear(float fromTime, float fromValue, float toTime, float toValue) {
	const float rise = toTime == fromTime ? 0.0f : (toValue - fromValue) / (toTime - fromTime);
	return {{fromTime, fromValue, rise, rise}, {toTime, toValue, rise, rise}};
}

Curve Curve::EaseInOut(float fromTime, float fromValue, float toTime, float toValue) {
	return {{fromTime, fromValue}, {toTime, toValue}};
}

float Curve::Evaluate(float time) const {
	if (_keys.empty()) return 0.0f;
	// The first key after the time, so a.time <= time < b.time below and the span is never 0.
	const auto next = std::ranges::upper_bound(_keys, time, {}, &Keyframe::time);
	if (next == _keys.begin()) return next->value;
	const Keyframe& a = next[-1];
	if (next == _keys.end()) return a.value;
	const Keyframe& b = *next;
	if (std::isinf(a.outTangent) || std::isinf(b.inTangent)) return a.value;

	// Tangents are slopes per unit of time, so they are scaled by the span. With flat tangents
	// from (0, 0) to (1, 10), t = 0.25 gives 0.0625 * 2.5 * 10 = 1.5625.
	const float span = b.time - a.time;
	const float t = (time - a.time) / span, rest = 1.0f - t;
	return rest * rest * ((1.0f + 2.0f * t) * a.value + t * span * a.outTangent) +
		   t * t * ((3.0f - 2.0f * t) * b.value - rest * span * b.inTangent);
}
