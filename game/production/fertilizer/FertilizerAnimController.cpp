/*
 * Drives the fertiliser machine's animation, rumble and hammer by polling the stored order each
 * frame. The order alone decides the state: none means Wait, a completed one Finish, any other
 * Work. A change of state fires one animator trigger and ends the sound, and while at work the
 * player's distance switches the rumble on and off. The hammer follows the same order but asks
 * only whether there is one.
 */
#include "game/production/fertilizer/FertilizerAnimController.h"

#include "engine/animation/Animator.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/player/PlayerManager.h"
#include "game/production/HomeCraftInfo.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/SoundFileKeys.h"

namespace {

// There is none when somebody only looks at the scene.
const craft::HomeCraftInfo::CraftFertilizerData* Order() {
	if (!GameInfo::ExistsInstance()) return nullptr;
	const auto& order = GameInfo::Instance()->HomeCraftInfo().GetFertilizerData();
	return order.Exists() ? &order : nullptr;
}

}

namespace fertilizer {

void FertilizerSoundController::FadeinSe() {
	// Cuts off a sound that may still be fading out, before its handle is overwritten.
	StopSound();
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	_se = SoundManager::Instance()->FadeInSe(SOUNDFILE::SE_038, player, player->Position());
	_isPlaying = true;
}

void FertilizerSoundController::FadeoutSe() {
	// The flag is cleared first, so a second call does nothing, and a player who comes back during
	// the fade starts the sound anew.
	if (std::exchange(_isPlaying, false)) SoundManager::Instance()->FadeOutSe(_se);
}

void FertilizerSoundController::StopSound() {
	_se.Stop();
	_isPlaying = false;
}

COMPONENT(FertilizerAnimController)
void FertilizerAnimController::Publish(Publisher& machine) {
	machine.Required("animator", &FertilizerAnimController::_anim);
}

void FertilizerAnimController::OnUpdate() {
	const auto* order = Order();
	const State state = !order ? State::Wait : order->Completed ? State::Finish : State::Work;
	if (state != _state) ChangeState(state);
	if (_state == State::Work) FollowPlayer();
}

void FertilizerAnimController::ChangeState(State state) {
	constexpr std::string_view triggers[] = {"Wait", "Work", "Finish"};
	_state = state;
	_anim->SetTrigger(triggers[int(state)]);
	// On entering Work this leaves the flag false, so FollowPlayer starts the rumble in the same
	// frame if the player is near.
	if (state == State::Finish)
		_soundCtrl.FadeoutSe();
	else
		_soundCtrl.StopSound();
}

void FertilizerAnimController::FollowPlayer() {
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	// Squares are compared, which needs no root: 3 m along one axis and 4 m along another give 9 +
	// 16 = 25, still near. No player counts as far.
	const bool isNear = player && (player->Position() - Host().Position()).SqrLength() <= SE_VALID_SQ;
	if (isNear != _soundCtrl.IsPlaying()) {
		if (isNear)
			_soundCtrl.FadeinSe();
		else
			_soundCtrl.FadeoutSe();
	}
}

}

namespace craft {

COMPONENT(CraftHammerController)
void CraftHammerController::Publish(Publisher& hammer) { hammer.Required("animator", &CraftHammerController::_anim); }

void CraftHammerController::OnStart() {
	_pos = Host().LocalPosition();
	_rot = Host().LocalRotation();
}

void CraftHammerController::OnUpdate() {
	// A completed order still counts, so the hammer goes on until the order is gone.
	const bool crafting = Order() != nullptr;
	// Stores the new value and compares the old one, so the steps below run only on a change.
	if (std::exchange(_crafting, crafting) == crafting) return;
	_anim->SetBool("Craft", crafting);
	Host().SetLocalPosition(crafting ? Vector3::Zero : _pos);
	Host().SetLocalRotation(crafting ? Quaternion() : _rot);
}

}
