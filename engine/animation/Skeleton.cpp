/*
 * Flattens a tree of bones into a list in which a parent comes before its children, and works out
 * how a limb must turn to bring its end to a given place. A Stance refers to its skeleton without
 * owning it, so the skeleton must outlive it. Reach reads the present turns and moves and then
 * writes three turns, so the trunk and the bone it is seen from must be posed first.
 */
#include "engine/animation/Skeleton.h"

#include "engine/animation/Limb.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"

#include <algorithm>

Skeleton::Skeleton(const ContentValue& content) {
	for (const ContentValue& bone : content.items) Add(bone, -1);
}

void Skeleton::Add(const ContentValue& bone, int parent) {
	if (!bone.IsCall("Bone")) bone.Fail("Bone expected");
	_bones.push_back({std::string(bone.Label()), parent, {}, {}});
	for (const ContentValue& field : bone.fields) {
		if (field.name == "at")
			_bones.back().at = content::ReadVector(field);
		else if (field.name == "bend")
			_bones.back().bend = content::ReadVector(field);
		else
			field.Fail("a bone has no '" + field.name + "'");
	}
	// Kept as an index, since the recursion grows the list and would leave a reference dangling.
	int index = int(_bones.size()) - 1;
	for (const ContentValue& child : bone.items) Add(child, index);
}

int Skeleton::Find(std::string_view name) const {
	auto bone = std::ranges::find(_bones, name, &Bone::name);
	return bone == _bones.end() ? -1 : int(bone - _bones.begin());
}

Stance::Stance(const Skeleton& skeleton)
	: turns(skeleton.Bones().size()), moves(skeleton.Bones().size()), _skeleton(skeleton) {}

Stance::Pose Stance::PoseOf(int bone) const {
	if (bone < 0) return {};
	const Skeleton::Bone& b = _skeleton.Bones()[bone];
	Pose parent = PoseOf(b.parent);
	return {parent.position + parent.rotation * (b.at + moves[bone]), parent.rotation * turns[bone]};
}

// The bone needs two bones above it; what stands above those may be the figure itself.
void Stance::Reach(int bone, Vector3 position, Quaternion turn, int seenFrom) {
	int lower = _skeleton.Bones()[bone].parent;
	int upper = _skeleton.Bones()[lower].parent;
	Vector3 lowerRest = _skeleton.Bones()[lower].at, boneRest = _skeleton.Bones()[bone].at;
	Vector3 bend = _skeleton.Bones()[upper].bend;

	Pose origin = PoseOf(seenFrom);
	Vector3 target = origin.position + origin.rotation * position;
	Pose trunk = PoseOf(_skeleton.Bones()[upper].parent);
	Vector3 shoulder = PoseOf(upper).position;

	Vector3 way = target - shoulder;
	Vector3 side = trunk.rotation * bend;
	// The joint is relative to the shoulder, as the way is, so way - joint runs along the lower
	// bone.
	Vector3 joint = Limb::Bend(way, lowerRest.Length(), boneRest.Length(), side);

	// The joint is a hinge: its axis is perpendicular to both bones.
	Vector3 axis = Cross(way, side), restingAxis = Cross(lowerRest, bend);
	auto turned = [&](Vector3 from, Vector3 to) {
		return Quaternion::LookRotation(to, axis) * Quaternion::LookRotation(from, restingAxis).Inverse();
	};
	Quaternion upperTurn = turned(lowerRest, joint), lowerTurn = turned(boneRest, way - joint);
	// The turns so far are in the figure's space; taking off the parent's gives what PoseOf
	// multiplies back on.
	turns[upper] = trunk.rotation.Inverse() * upperTurn;
	turns[lower] = upperTurn.Inverse() * lowerTurn;
	turns[bone] = lowerTurn.Inverse() * origin.rotation * turn;
}
