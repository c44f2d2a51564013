/*
 * Picks a part of the player as the target, or nothing, afresh on every update; a sight row
 * without a control bone turns the search off.
 */
#include "game/chara/npc/NpcTargetController.h"

#include "engine/world/SceneObject.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "masterdata/SearchParam.h"

namespace chara {

void NpcTargetController::Initialize(Ref<SceneObject> owner) {
	_owner = owner;
	_isEnable = !ReadSight().LookAt.ctrl_bone.empty();
}

void NpcTargetController::Update() {
	_target = nullptr;
	const Ref<Player> player = PlayerManager::Instance()->Player();
	if (!_isEnable || !player) return;
	const Vector3 offset = player->Position() - _owner->Position();
	// Compares squares: at 3 metres 9 still passes, at 2 metres 4 doesn't.
	if (offset.SqrLength() >= LookMinRangeSq && IsInSight(offset)) _target = player->GetBone(TARGET_PARTS_NAME);
}

}
