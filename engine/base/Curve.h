#pragma once

#include <initializer_list>
#include <vector>

struct Keyframe {
	float time = 0, value = 0;
	float inTangent = 0, outTangent = 0; // rise per unit of time; an infinite one holds the value until the next key
};

// A line through keys, bent by their tangents. Before the first key and after the last it stays level.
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
	std::vector<Keyframe> _keys; // by time
};
