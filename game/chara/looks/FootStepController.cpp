/*
 * Turns the step events of animation clips into sounds at the toes. The event handlers only set a
 * flag for each foot; OnLateUpdate then finds the ground, plays the sound and clears the flag.
 * Both feet share _footPlace, which FootGround falls back on where the ground has no name.
 */
#include "game/chara/looks/FootStepController.h"

#include "engine/animation/AnimationEvent.h"
#include "engine/world/SceneObject.h"
#include "game/chara/CharacterBase.h"
#include "game/chara/looks/FootGround.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/SoundFile.h"

namespace chara {

namespace {

// The sounds of the left and the right foot, by FootPlace.
constexpr SOUNDFILE::Defs LeftSE[] = {SOUNDFILE::SE_099, SOUNDFILE::SE_101, SOUNDFILE::SE_103, SOUNDFILE::SE_105,
									  SOUNDFILE::SE_107, SOUNDFILE::SE_109, SOUNDFILE::SE_111, SOUNDFILE::SE_113};
// Both tables must keep the order of FootPlace: Snow is 3, which gives SE_105 on the left and
// SE_104 on the right.
constexpr SOUNDFILE::Defs RightSE[] = {SOUNDFILE::SE_098, SOUNDFILE::SE_100, SOUNDFILE::SE_102, SOUNDFILE::SE_104,
									   SOUNDFILE::SE_106, SOUNDFILE::SE_108, SOUNDFILE::SE_110, SOUNDFILE::SE_112};

constexpr float audibleWeight = 0.5f;

}

void FootStepController::Initialize(Ref<CharacterBase> player) {
	_player = player;
	_leftToe = player->GetBone("LeftToe");
	_rightToe = player->GetBone("RightToe");
}

// When clips are blended, several may report the same step. The flag gathers them into one sound,
// and a faint clip cannot clear it.
void FootStepController::LeftFootStepSE(const AnimationEvent& evt) { _leftContact |= evt.weight >= audibleWeight; }
void FootStepController::RightFootStepSE(const AnimationEvent& evt) { _rightContact |= evt.weight >= audibleWeight; }

void FootStepController::OnLateUpdate() {
	const auto step = [this](bool& contact, Ref<SceneObject> toe, const SOUNDFILE::Defs* sounds) {
		if (!contact || !toe) return;
		contact = false;
		SoundManager::Instance()->PlaySe(sounds[int(GetFootPlace(*toe))], toe->Position());
	};
	step(_leftContact, _leftToe, LeftSE);
	step(_rightContact, _rightToe, RightSE);
}

FootStepController::FootPlace FootStepController::GetFootPlace(const SceneObject& toe) {
	return FootGround(toe.Position(), _player->Host().Rotation(), _player->CropFieldController).Find(_footPlace);
}

} // namespace chara
