#pragma once

#include "engine/base/Object.h"

class SceneObject;

namespace bt {

// Tells whether the player, or anything else, is near an object and in front of it. A caller that stores the
// answer in IsNear gets half a metre of slack before the answer turns false again.
class PlayerRangeChecker {
public:
	static constexpr float THRESHOLD_ANGLE_DOT = 0.98f; // some 11.5 degrees to either side
	static constexpr float FAR_RANGE_OFFSET = 0.5f;

	void Initialize(Ref<SceneObject> owner, bool checkAngle);
	void Reset() { IsNear = false; }
	float NearRange() const { return _nearRange; } // horizontal, in metres
	void SetNearRange(float nearRange);
	void CheckAngle(bool flag) { _checkAngle = flag; }

	bool CheckIsNearTarget(Ref<SceneObject> target) const;
	bool CheckIsNearPlayer() const;
	// The same, and stores the result in IsNear.
	bool TrackPlayer() {
		IsNear = CheckIsNearPlayer();
		return IsNear;
	}
	bool IsInView(Ref<SceneObject> target) const;
	bool CheckPlayerIsInView() const;

	bool IsNear = false;

private:
	Ref<SceneObject> _owner;
	float _nearRange = 3;
	bool _checkAngle = true;
};

}
