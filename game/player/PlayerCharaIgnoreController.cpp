/*
 * Lets the player pass through characters by excluding their layer from the capsule, and puts the
 * capsule's former mask back afterwards. The end is only reserved at first: Update carries it out
 * once no other character overlaps the capsule, since physics would push overlapping bodies apart.
 */
#include "game/player/PlayerCharaIgnoreController.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "game/core/util/SceneObjectUtil.h"

#include <algorithm>

namespace chara {

void PlayerCharaIgnoreController::Initialize(Ref<SceneObject> obj) {
	_ignoreLayerMask = Layers::Mask({util::SceneObjectUtil::CHARACTER_LAYER_NAME});
	_collider = obj->Get<CapsuleCollider>();
}

void PlayerCharaIgnoreController::StartIgnoreChara() {
	if (_isIgnoring) return;
	_isReservedEnd = false;
	SetIgnore(true);
}

void PlayerCharaIgnoreController::SetIgnore(bool active) {
	if (active == _isIgnoring || !_collider) return;
	_isIgnoring = active;
	// Saved only on a real change; a repeated call would otherwise store the ignoring mask as the
	// former one.
	if (active) _tmpMask = _collider->ExcludedLayers();
	_collider->SetExcludedLayers(active ? _ignoreLayerMask : _tmpMask);
}

void PlayerCharaIgnoreController::Update() {
	if (!_isReservedEnd || OverlapsSomebody()) return;
	_isReservedEnd = false;
	SetIgnore(false);
}

bool PlayerCharaIgnoreController::OverlapsSomebody() {
	const Vector3 centre = _collider->Host().Position() + _collider->Center();
	const Vector3 half = Vector3::Up * (_collider->Height() / 2);
	Physics::OverlapCapsule(_overlaps, centre - half, centre + half, _collider->Radius(), _ignoreLayerMask);
	return std::ranges::any_of(_overlaps, [&](Ref<Collider> other) { return other != _collider; });
}

}
