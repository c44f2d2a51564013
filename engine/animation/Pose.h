#pragma once

#include "engine/animation/AnimatorRules.h"
#include "engine/base/Math.h"

#include <vector>

// The pose of all parts that a graph animates, relative to their rest pose.
struct Pose {
	std::vector<Quaternion> turns; // w is never negative, so that blends go through the rest pose
	std::vector<Vector3> moves, scales;
	std::vector<float> numbers;

	void Reset(const AnimatorRules& rules);
	// Adds a clip's pose at that normalized time, 0 to 1, with that blend weight.
	void Add(const AnimatorRules::Clip& clip, float position, float weight);
	// Blends towards another pose; weight 1 gives the other.
	void Mix(const Pose& other, float weight);

	// Indices of some of a pose's values.
	struct Indices {
		std::vector<std::uint16_t> turns, moves, scales, numbers;
	};
	void Mix(const Pose& other, float weight, const Indices& indices);
};
