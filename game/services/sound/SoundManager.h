#pragma once

#include "game/core/update/SingletonBehaviour.h"
#include "game/masterdata/Id.h"
#include "game/services/LabelledAssets.h"
#include "game/services/sound/BGMController.h"

#include <array>
#include <initializer_list>
#include <map>
#include <string>
#include <string_view>
#include <vector>

// Plays every sound of the game by its id, a SOUNDFILE: effects and jingles on a hundred channels, one
// track of music, and one of ambience. Music and fades go on while the game stands still.
//
//	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_039, door->Position());
class SoundManager : public SingletonBehaviour<SoundManager> {
public:
	using Group = AudioSourceCtrl::Group;

	// Loads in the background; ready when IsInitialized says so.
	void Initialize(bool isAsync);
	bool IsInitialized() const { return _isInitialized; }

	// Effects and jingles. A sound stays where it has started; the owner is remembered in the handle.
	// The handle is empty when there is no such clip, or no free channel.
	AudioHandle PlaySe(Id<SOUNDFILE> soundFileId);
	AudioHandle PlaySe(Id<SOUNDFILE> soundFileId, Vector3 pos);
	AudioHandle PlaySe(Id<SOUNDFILE> soundFileId, Ref<SceneObject> owner);
	AudioHandle PlaySe(Id<SOUNDFILE> soundFileId, Vector3 pos, Ref<SceneObject> owner);
	AudioHandle FadeInSe(Id<SOUNDFILE> soundFileId, Vector3 pos);
	AudioHandle FadeInSe(Id<SOUNDFILE> soundFileId, Ref<SceneObject> owner, Vector3 pos);
	AudioHandle PlayMoneySe(int32_t money); // a larger amount has a longer sound
	void StopSe(AudioHandle& handle) { handle.Stop(); }
	void FadeOutSe(AudioHandle& handle) { handle.FadeOut().Forget(); }

	// Music. The handle is empty when that track is playing already.
	AudioHandle PlayBGM(Id<SOUNDFILE> soundFileId) { return Start(&BGMController::PlayBGM, soundFileId, _bgmCtrl); }
	AudioHandle FadeInBGM(Id<SOUNDFILE> soundFileId) { return Start(&BGMController::FadeInBGM, soundFileId, _bgmCtrl); }
	void StopBGM() { _bgmCtrl.StopBGM(); }
	void FadeOutBGM() { _bgmCtrl.FadeOutBGM(); }
	AudioHandle RestartBGM(); // restarts the track that was requested last

	// Ambience.
	AudioHandle PlayEnvBGM(Id<SOUNDFILE> soundFileId) {
		return Start(&BGMController::PlayBGM, soundFileId, _envBgmCtrl);
	}
	AudioHandle FadeInEnvBGM(Id<SOUNDFILE> soundFileId) {
		return Start(&BGMController::FadeInBGM, soundFileId, _envBgmCtrl);
	}
	void StopEnvBGM() { _envBgmCtrl.StopBGM(); }
	void FadeOutEnvBGM() { _envBgmCtrl.FadeOutBGM(); }

	void RequestFastTravel();
	void OnLoadFinished(); // a saved game was loaded from the options
	void GoTitle() { StopEnvBGM(); }

	// Follow the volumes that the player has set.
	void UpdateVolumeBGM();
	void UpdateVolumeSE();
	void UpdateVolumeENV();
	void UpdateAllVolume();
	// For a scene of the story: 0 sets music and ambience, 1 effects and jingles, from 0 to 1.
	void SetAudioMixerVolume(int32_t type, float value);
	void RevertAudioMixerVolume() { UpdateAllVolume(); }
	void ChangeVolumeMusic();                                   // only the music contest's own sounds are heard
	using Snapshot = std::map<std::string, float, std::less<>>; // decibels by the mixer's parameters
	Task<> TransitionToSnapshots(Snapshot from, Snapshot to, float time);

	static float ToDecibel(float linear, float dbMin);
	static float FromDecibel(float decibel);

	void OnStart() override;
	void SetUpdatePriority() override { InvalidAllUpdate(); }
	static void Publish(Publisher& fields);

private:
	using StartSound = AudioHandle (AudioSourceCtrl::*)(int32_t, Ref<AudioClip>, Ref<SceneObject>, Vector3);
	using StartTrack = AudioHandle (BGMController::*)(int32_t, Ref<AudioClip>);

	Task<> InitializeFromAssetBundleAsync();
	Ref<AudioClip> GetAudioClip(Id<SOUNDFILE> soundFileId) const;
	Ref<AudioSourceCtrl> GetAudioSource() const; // finds a free channel
	AudioHandle StartSe(StartSound start, Id<SOUNDFILE> soundFileId, Vector3 pos, Ref<SceneObject> owner);
	AudioHandle Start(StartTrack start, Id<SOUNDFILE> soundFileId, BGMController& ctrl);

	// Keeps the volumes as the player has set them while a jingle begins and ends.
	Task<> ChangeJingleSnapshots(Ref<AudioSourceCtrl> source, float time);
	void SetVolume(std::initializer_list<std::string_view> parameters, float linear);

	std::array<LabelledAssets<AudioClip>, std::size_t(Group::Max)> _archives;
	std::vector<Owned<AudioSourceCtrl>> _audioSourcePool;
	BGMController _bgmCtrl;
	BGMController _envBgmCtrl;
	Ref<AudioMixer> _audioMixer;
	bool _isInitialized = false;
};
