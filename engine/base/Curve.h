#pragma once

#include <initializer_list>
#include <vector>

struct Keyframe {
	float time = 0, value = 0;
	float inTangent = 0, outTangent = 0; // slopes; an infinite one holds the value until the next key
};

// A cubic curve through keyframes with tangents. Before the first key and after the last it is constant.
class Curve {
public:
	Curve() = default;
	Curve(std::initializer_list<Keyframe> keys);
	explicit Curve(std::vector<Keyframe> keys);

	// Straight from one point to the other.
	static Curve Linear(float fromTime, float fromValue, float toTime, float toValue);
	// An ease-in, ease-out curve.
	static Curve EaseInOut(float fromTime, float fromValue, float toTime, float toValue);

	// 0 without keys.
	float Evaluate(float time) const;

	const std::vector<Keyframe>& Keys() const { return _keys; }
	bool IsEmpty() const { return _keys.empty(); }

private:
	std::vector<Keyframe> _keys; // sorted by time
};
