#pragma once

#include "engine/base/Owned.h"
#include "game/services/sound/AudioSourceCtrl.h"

#include <array>

// Plays one track at a time, music or ambience. A new track fades in on the next of three channels
// while the old one fades out on its own.
class BGMController {
public:
	using Group = AudioSourceCtrl::Group;
	static constexpr int UNIT_NUM = 3;

	BGMController();
	void Initialize(SceneObject& owner, const AudioMixer& mixer, Group group);

	// Nothing happens, and the handle is empty, when that track is playing already.
	AudioHandle PlayBGM(int32_t soundFileId, Ref<AudioClip> clip);
	AudioHandle FadeInBGM(int32_t soundFileId, Ref<AudioClip> clip);
	void StopBGM() { _ctrl[_curSlot]->Stop(); }
	void FadeOutBGM() { _ctrl[_curSlot]->FadeOut().Forget(); }
	void RestartBGM();

private:
	// False when the track is playing already; else the current channel is free for it.
	bool MakeRoomFor(int32_t soundFileId, bool fade);

	std::array<Owned<AudioSourceCtrl>, UNIT_NUM> _ctrl;
	int _curSlot = 0;
	Group _group = Group::BGM;
};
