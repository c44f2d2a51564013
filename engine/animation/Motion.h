#pragma once

#include "engine/base/Math.h"

#include <string>
#include <vector>

class Skeleton;
struct ContentValue;

// The keyframes of a clip, sampled at a fixed rate, so that reading a pose takes the same short time at any
// moment. In each list of values, a sample's come one after another, one for each part.
struct Motion {
	struct Number {
		std::string part;
		std::string name;
		bool operator==(const Number&) const = default;
	};

	// Reads the At calls of a clip. Only a clip with a `reach` needs a skeleton.
	Motion(const ContentValue& clip, float length, bool loop, const Skeleton* skeleton);

	int last = 0; // index of the last sample, which in a loop equals the first

	std::vector<std::string> turned, moved, scaled; // names of the animated parts
	std::vector<Number> numbers;
	std::vector<Quaternion> turns; // relative to the rest pose, of the parts in `turned`
	std::vector<Vector3> moves;    // metres from the rest pose, of those in `moved`
	std::vector<Vector3> scales;   // factors on the rest pose, of those in `scaled`
	std::vector<float> values;     // of the entries in `numbers`
};

// The time in a call's label, in seconds: 0.4 for At(0.4). Fails when it lies outside of the clip.
float TimeOf(const ContentValue& call, float length);
