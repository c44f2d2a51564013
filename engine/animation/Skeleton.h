#pragma once

#include "engine/base/Math.h"

#include <string>
#include <string_view>
#include <vector>

struct ContentValue;

// The bones of a figure, for clips that give the position of a hand or foot (`reach`) and leave its limb to
// inverse kinematics. It is needed only while such a clip is read.
//
//	Skeleton {
//		Bone 'Hips' { at = {0, 0.7, 0},
//			Bone 'UpperLeg.L' { at = {-0.1, 0, 0}, bend = {0, 0, 1},     -- the direction of its knee
//				Bone 'LowerLeg.L' { at = {0, -0.32, 0}, Bone 'Foot.L' { at = {0, -0.3, 0} } } } }
//	}
class Skeleton {
public:
	explicit Skeleton(const ContentValue& content);

	struct Bone {
		std::string name;
		int parent; // index, lower than this bone's; -1: the figure itself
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

	// By bone, relative to its rest pose.
	std::vector<Quaternion> turns;
	std::vector<Vector3> moves;

	// Brings a bone to a position and rotation by rotating the two bones above it. Both are relative to the
	// bone `seenFrom`, or with -1 to the figure.
	void Reach(int bone, Vector3 position, Quaternion turn, int seenFrom);

private:
	struct Pose {
		Vector3 position;
		Quaternion rotation;
	};
	Pose PoseOf(int bone) const;

	const Skeleton& _skeleton;
};
