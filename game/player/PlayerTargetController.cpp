/*
 * Each update clears the gaze target and sets it anew only while the player waits or moves. With a
 * CropFieldController the target is its selected furrow object, otherwise a bone of an NPC found
 * by FindCharacter. Initialize supplies the player, the neck bone and the ray's layers; without a
 * neck there is never a target.
 */
#include "game/player/PlayerTargetController.h"

#include "engine/physics/Physics.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/farm/CropFieldController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "masterdata/SearchParam.h"

namespace chara {

void PlayerTargetController::Initialize(Ref<SceneObject> owner) {
	using namespace util::SceneObjectUtil;
	_owner = owner;
	_player = owner->Get<Player>();
	const std::string_view bone = ReadSight().LookAt.ctrl_bone;
	// With no bone named, _neck stays none and Update stops before it needs the layer mask.
	if (bone.empty()) return;
	_neck = FindChild(owner, bone);
	_targetLayerMask = Layers::Mask({CHARACTER_LAYER_NAME, ANIMAL_LAYER_NAME, COOCKLE_LAYER_NAME});
}

void PlayerTargetController::Update() {
	_target = nullptr;
	if (!_neck || !_player->IsWaitingOrMoving()) return;
	_target = _player->CropFieldController ? _player->CropFieldController->SelectedFurrowObject() : FindCharacter();
}

Ref<SceneObject> PlayerTargetController::FindCharacter() const {
	Ref<SceneObject> best;
	int bestPriority = 0;
	float bestDistance = INFINITY;
	for (const auto& other : gimmick::GimmickManager::Instance()->GetNpcList()) {
		if (!other || !other->Host().IsActive()) continue;
		const int priority = other->Param().target_priority;
		const Vector3 offset = other->Host().Position() - _owner->Position();
		if (priority < bestPriority || offset.SqrLength() > bestDistance || !IsInSight(offset)) continue;
		// The ray starts at the neck but runs parallel to the line between the two positions.
		if (!Physics::Raycast(_neck->Position(), offset, _range, _targetLayerMask)) continue;
		const Ref<SceneObject> head = other->GetBone(TARGET_PARTS_NAME);
		if (!head) continue;
		best = head;
		bestPriority = priority;
		bestDistance = offset.SqrLength();
	}
	return best;
}

}
