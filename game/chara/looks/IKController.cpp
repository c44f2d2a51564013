/*
 * Casts a ray down through each foot and moves the limb towards the ground it hits, by the weight
 * the animator gives.
 */
#include "game/chara/looks/IKController.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Limb.h"
#include "engine/physics/Physics.h"
#include "engine/world/SceneObject.h"

namespace chara {

void IKController::Initialize(Ref<SceneObject> owner) {
	_owner = owner;
	_animator = owner->Get<Animator>();
}

void IKController::OnAnimatorIK() {
	if (!UseIK || !_animator || !_owner) return;
	PlaceFoot("Foot.R", _animator->GetFloat("RightFootWeight"));
	PlaceFoot("Foot.L", _animator->GetFloat("LeftFootWeight"));
}

void IKController::PlaceFoot(std::string_view name, float weight) const {
	const Ref<SceneObject> foot = _owner->Find(name);
	if (!foot) return;
	// From 0.3 above the foot, a ray of length 1 reaches 0.7 below it on an upright figure.
	const auto hit = Physics::Raycast(foot->Position() + _rayPositionOffset, -_owner->Up(), _rayRange);
	if (!hit) return;
	const Quaternion level = Quaternion::FromToRotation(_owner->Up(), hit->normal) * _owner->Rotation();
	// Weight 0 keeps the animated pose; 1 puts the foot 0.1 above the hit.
	Limb::Reach(*foot, Lerp(foot->Position(), hit->point + _ikPosOffset, weight),
				Slerp(foot->Rotation(), level, _useIKRot ? weight : 0));
}

} // namespace chara
