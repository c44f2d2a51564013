#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/services/sound/AudioHandle.h"

#include <cstdint>

class AudioClip;
class AudioMixer;

// A channel: plays one sound of the table at a time, in the way that its row says, and fades it. Fades go
// on while the game stands still. A new sound ends the fades of the one before.
class AudioSourceCtrl : public Object {
public:
	// The parts of the mixer that sounds play through.
	enum class Group : int32_t { BGM, ENV, SE, Jingle, Max };

	// Adds a source to the object, which moves to where a sound is played.
	void Initialize(SceneObject& owner, const AudioMixer& mixer, Group group);
	void ChangeGroup(const AudioMixer& mixer, Group group);

	AudioHandle Play(int32_t soundFileId, Ref<AudioClip> clip, Ref<SceneObject> owner, Vector3 pos);
	AudioHandle FadeIn(int32_t soundFileId, Ref<AudioClip> clip, Ref<SceneObject> owner, Vector3 pos);
	// One that is just fading in first gets as loud as it should.
	Task<> FadeOut();
	void Stop();
	// Fades the same clip in again.
	void RestartBGM();

	bool IsPlaying() const; // also true during a fade
	bool IsFading() const { return _isFading; }
	// 0 as soon as it begins to fade out.
	int32_t SoundFileId() const { return _soundFileId; }
	float GetVolume() const { return 1; } // volume at the end of a fade-in
	void SetFadeTime(float time) { _audioFadeTime = time; }

private:
	friend class AudioHandle;

	// False when the channel went on to something else meanwhile.
	Task<bool> Fade(float volume);
	void FadeInImpl();
	// Ends the sound's running fades, and disconnects its handles.
	void EndStart();

	Ref<AudioSource> _audioSource;
	Ref<SceneObject> _ownerObject;
	float _audioFadeTime = 2;
	bool _isFading = false;
	Group _group = Group::SE;
	int32_t _soundFileId = 0;
	int _start = 0; // grows with each sound
};
