#pragma once

#include "engine/base/Math.h"

#include <string>
#include <string_view>
#include <vector>

struct ContentValue;

// How the parts of a figure hang together, so that a clip can say where a hand or foot goes and leave
// the limb to follow. Only clips that reach need one, while they are read.
//
//	Skeleton {
//		Bone 'Hips' { at = {0, 0.7, 0},
//			Bone 'UpperLeg.L' { at = {-0.1, 0, 0}, bend = {0, 0, 1},     -- where its knee goes
//				Bone 'LowerLeg.L' { at = {0, -0.32, 0}, Bone 'Foot.L' { at = {0, -0.3, 0} } } } }
//	}
class Skeleton {
public:
	explicit Skeleton(const ContentValue& content);

	struct Bone {
		std::string name;
		int parent; // before it in the list; -1: the figure itself
		Vector3 at;
		Vector3 bend;
	};
	const std::vector<Bone>& Bones() const { return _bones; }
	int Find(std::string_view name) const; // -1: none

private:
	void Add(const ContentValue& bone, int parent);

	std::vector<Bone> _bones;
};

// The bones of a skeleton at one moment of a clip.
class Stance {
public:
	explicit Stance(const Skeleton& skeleton);

	// Relative to how the bone rests.
	std::vector<Quaternion> turns;
	std::vector<Vector3> moves;

	// Brings a bone to a place and turn, both seen from another bone or, with -1, from the figure, by
	// turning the two bones above it.
	void Reach(int bone, Vector3 place, Quaternion turn, int seenFrom);

private:
	struct Pose {
		Vector3 position;
		Quaternion rotation;
	};
	Pose PoseOf(int bone) const;

	const Skeleton& _skeleton;
};
