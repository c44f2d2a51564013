#pragma once

#include "engine/animation/AnimatorRules.h"
#include "engine/base/Math.h"

#include <vector>

// How all parts that a graph moves stand at a moment, seen from how they rest.
struct Pose {
	std::vector<Quaternion> turns; // w is never below 0, so that blends take the way through the rest
	std::vector<Vector3> moves, scales;
	std::vector<float> numbers;

	void Reset(const AnimatorRules& rules);
	// Lets a clip take its share in the pose, as it is at that part of it, 0 to 1.
	void Add(const AnimatorRules::Clip& clip, float position, float weight);
	// Blends towards another pose; a share of 1 gives the other.
	void Mix(const Pose& other, float weight);

	// Places in a pose.
	struct Places {
		std::vector<std::uint16_t> turns, moves, scales, numbers;
	};
	void Mix(const Pose& other, float weight, const Places& places);
};
