#include "game/chara/npc/NpcFootStepController.h"

#include "engine/animation/AnimationEvent.h"
#include "engine/base/EnumNames.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterInputBase.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/farm/CropFieldController.h"
#include "game/field/PartMapManager.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/EffectFile.h"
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

void NpcFootStepController::Mark(Foot foot, const AnimationEvent& evt) { _contacts[foot] |= evt.weight >= 0.5f; }

void NpcFootStepController::OnLateUpdate() {
	for (int foot = 0; foot < FootCount; foot++) {
		if (!std::exchange(_contacts[foot], false) || !_feet[foot]) continue;
		const Vector3 at = _feet[foot]->Position();
		SoundManager::Instance()->PlaySe(FootStepSE[_npc->Input()->IsRunning][int(GetFootPlace(at))], at);
	}
}

NpcFootStepController::FootPlace NpcFootStepController::GetFootPlace(Vector3 foot) {
	const Vector3 origin = foot + Vector3::Up * 0.1f;
	if (SplashesAt(origin)) return _footPlace = FootPlace::Water;

	const auto ground = Physics::Raycast(origin, Vector3::Down, 1, Layers::Mask({"SoundCollision"}));
	if (ground && ParseEnumName(ground->collider->Host().Tag(), _footPlace)) return _footPlace;

	const auto field = _npc->RidedNPC ? _npc->RidedNPC->CropFieldController : nullptr;
	if (field && field->CheckPosIsInArea(origin, false)) return _footPlace = FootPlace::Soil;
	return PartMapManager::Instance()->IsFieldMap() ? FootPlace::Grass : _footPlace;
}

// Shallow water is found from the ground below it.
bool NpcFootStepController::SplashesAt(Vector3 origin) const {
	const auto ground = Physics::Raycast(origin, Vector3::Down, 1, Layers::Mask({"Stage", "SoundCollision"}));
	if (!ground) return false;
	const auto water = Physics::Raycast(ground->point, Vector3::Up, 0.5f, Layers::Mask({"Water"}), Physics::BackFaces);
	if (water) EffectManager::Instance()->PlayEffect(EFFECTFILE::EF_SPLASH_01, water->point, _npc->Host().Rotation());
	return water.has_value();
}

}
