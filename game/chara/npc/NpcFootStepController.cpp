/*
 * Turns the foot contacts that clips mark into at most one sound per foot and frame. Mark only
 * raises a flag; OnLateUpdate takes the flags down and plays each sound at the foot's bone, chosen
 * by gait and ground. Initialize must come first, since it fetches the bones and sets _npc.
 */
#include "game/chara/npc/NpcFootStepController.h"

#include "engine/animation/AnimationEvent.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/looks/FootGround.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/SoundFile.h"

namespace chara {

namespace {
// Sounds for walking and for running, by FootPlace.
constexpr SOUNDFILE::Defs FootStepSE[2][4] = {
	{SOUNDFILE::SE_118, SOUNDFILE::SE_116, SOUNDFILE::SE_114, SOUNDFILE::SE_120},
	{SOUNDFILE::SE_119, SOUNDFILE::SE_117, SOUNDFILE::SE_115, SOUNDFILE::SE_121},
};
}

void NpcFootStepController::Initialize(Ref<NpcCharacter> npc) {
	_npc = npc;
	_feet = {npc->GetBone("L_Hand"), npc->GetBone("R_Hand"), npc->GetBone("L_Toe"), npc->GetBone("R_Toe")};
}

// Blended clips can mark the same foot: weights of 0.7 and then 0.3 leave one contact, as the
// second doesn't erase the first.
void NpcFootStepController::Mark(Foot foot, const AnimationEvent& evt) { _contacts[foot] |= evt.weight >= 0.5f; }

void NpcFootStepController::OnLateUpdate() {
	for (int foot = 0; foot < FootCount; foot++) {
		// The flag is cleared even if the bone is missing.
		if (!std::exchange(_contacts[foot], false) || !_feet[foot]) continue;
		const Vector3 at = _feet[foot]->Position();
		// Running on grass, for example, reads [1][1], which is SE_117.
		SoundManager::Instance()->PlaySe(FootStepSE[_npc->Input()->IsRunning][int(GetFootPlace(at))], at);
	}
}

NpcFootStepController::FootPlace NpcFootStepController::GetFootPlace(Vector3 foot) {
	const auto field = _npc->RidedNPC ? _npc->RidedNPC->CropFieldController : nullptr;
	return FootGround(foot, _npc->Host().Rotation(), field).Find(_footPlace);
}

}
