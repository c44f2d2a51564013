/*
 * Keeps one current channel per controller and moves on to the next when the track changes, so the
 * old track can finish its fade undisturbed. Both ways to start a track go through MakeRoomFor,
 * which also notes music in GameInfo.
 */
#include "game/services/sound/BGMController.h"

#include "engine/sound/AudioClip.h"
#include "game/core/state/GameInfo.h"

BGMController::BGMController() {
	for (auto& ctrl : _ctrl) ctrl.reset(new AudioSourceCtrl);
}

void BGMController::Initialize(SceneObject& owner, const AudioMixer& mixer, Group group) {
	_group = group;
	for (const auto& ctrl : _ctrl) ctrl->Initialize(owner, mixer, group);
}

AudioHandle BGMController::PlayBGM(int32_t soundFileId, Ref<AudioClip> clip) {
	if (!MakeRoomFor(soundFileId, false)) return {};
	return _ctrl[_curSlot]->Play(soundFileId, clip, nullptr, Vector3::Zero);
}

AudioHandle BGMController::FadeInBGM(int32_t soundFileId, Ref<AudioClip> clip) {
	if (!MakeRoomFor(soundFileId, true)) return {};
	return _ctrl[_curSlot]->FadeIn(soundFileId, clip, nullptr, Vector3::Zero);
}

// The request is noted even when the track is refused, since SoundManager::RestartBGM reads
// CurrentBGM. Ambience must not overwrite it.
bool BGMController::MakeRoomFor(int32_t soundFileId, bool fade) {
	if (_group == Group::BGM) GameInfo::Instance()->CurrentBGM = soundFileId;
	AudioSourceCtrl& current = *_ctrl[_curSlot];
	if (!current.IsPlaying()) return true;
	if (current.SoundFileId() == soundFileId) return false;
	if (fade) {
		current.FadeOut().Forget();
	} else {
		current.Stop();
	}
	// Three changes lead from channel 0 over 1 and 2 back to 0, which gives a fading track time to
	// end.
	_curSlot = (_curSlot + 1) % UNIT_NUM;
	return true;
}

void BGMController::RestartBGM() {
	if (!_ctrl[_curSlot]->IsPlaying()) _ctrl[_curSlot]->RestartBGM();
}
