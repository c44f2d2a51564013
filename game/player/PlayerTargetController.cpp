#include "game/player/PlayerTargetController.h"

#include "engine/physics/Physics.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/util/SceneObjectUtil.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "masterdata/SearchParam.h"

namespace chara {

void PlayerTargetController::Initialize(Ref<SceneObject> owner) {
	using namespace util::SceneObjectUtil;
	_owner = owner;
	_player = owner->Get<Player>();
	const std::string_view bone = ReadSight().LookAt.ctrl_bone;
	if (bone.empty()) return;
	_neck = FindChild(owner, bone);
	_targetLayerMask = Layers::Mask({CHARACTER_LAYER_NAME, ANIMAL_LAYER_NAME, COOCKLE_LAYER_NAME});
}

// Stand-in: does nothing.
void PlayerTargetController::Update() {}

// Stand-in: does nothing.
Ref<SceneObject> PlayerTargetController::FindCharacter() const { return {}; }

}
