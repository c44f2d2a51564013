/*
 * Compares horizontal distance with a range that IsNear widens, and on request also tests whether
 * the target lies in front.
 */
#include "game/chara/ai/PlayerRangeChecker.h"

#include "engine/world/SceneObject.h"
#include "game/player/PlayerManager.h"

namespace bt {

void PlayerRangeChecker::Initialize(Ref<SceneObject> owner, bool checkAngle) {
	_owner = owner;
	_checkAngle = checkAngle;
	Reset();
}

void PlayerRangeChecker::SetNearRange(float nearRange) {
	_nearRange = nearRange;
	Reset();
}

bool PlayerRangeChecker::CheckIsNearTarget(Ref<SceneObject> target) const {
	if (!target || !_owner) return false;
	const float distance = (target->Position() - _owner->Position()).Flat().Length();
	// With a range of 3, an object at 3.2 m is near only if IsNear was already set, and is lost
	// beyond 3.5 m.
	const bool isInRange = IsNear ? distance <= _nearRange + FAR_RANGE_OFFSET : distance < _nearRange;
	return isInRange && (!_checkAngle || IsInView(target));
}

// Unlike the distance, this counts height, so a target close by but well above fails. It needs an
// owner.
bool PlayerRangeChecker::IsInView(Ref<SceneObject> target) const {
	return target &&
		   Dot((target->Position() - _owner->Position()).Normalized(), _owner->Forward()) > THRESHOLD_ANGLE_DOT;
}

bool PlayerRangeChecker::CheckIsNearPlayer() const {
	return CheckIsNearTarget(PlayerManager::Instance()->PlayerObject());
}

bool PlayerRangeChecker::CheckPlayerIsInView() const { return IsInView(PlayerManager::Instance()->PlayerObject()); }

}
