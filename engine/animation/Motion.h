#pragma once

#include "engine/base/Math.h"

#include <string>
#include <vector>

class Skeleton;
struct ContentValue;

// What the keyframes of a clip come to: samples at an even pace, so that reading them takes the same short
// time at any moment. Of each sample, the values of all parts lie side by side.
struct Motion {
	struct Number {
		std::string part;
		std::string name;
		bool operator==(const Number&) const = default;
	};

	// Reads the At calls of a clip. Only one in which parts reach for a place needs a skeleton.
	Motion(const ContentValue& clip, float length, bool loop, const Skeleton* skeleton);

	int last = 0; // sample; of a loop, it is the same as the first

	std::vector<std::string> turned, moved, scaled; // names of parts
	std::vector<Number> numbers;
	std::vector<Quaternion> turns; // from how the part rests
	std::vector<Vector3> moves;    // likewise
	std::vector<Vector3> scales;   // times how the part rests
	std::vector<float> values;     // of the numbers
};

// The moment that a call names, as At(0.4) does; fails when it lies outside of the clip.
float TimeOf(const ContentValue& call, float length);
