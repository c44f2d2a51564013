/*
 * Plays and fades one sound at a time on a single AudioSource. The counter _start identifies the
 * current sound: EndStart raises it, and fades and handles that remember the old number then leave
 * the channel alone. _isFading makes fades of the same sound take turns.
 */
#include "game/services/sound/AudioSourceCtrl.h"

#include "engine/base/Time.h"
#include "engine/sound/AudioSource.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/SoundFile.h"

void AudioSourceCtrl::Initialize(SceneObject& owner, const AudioMixer& mixer, Group group) {
	_ownerObject = &owner;
	_audioSource = owner.Add<AudioSource>();
	ChangeGroup(mixer, group);
}

void AudioSourceCtrl::ChangeGroup(const AudioMixer& mixer, Group group) {
	_group = group;
	_audioSource->SetOutput(mixer.FindGroup(EnumName(group)));
}

AudioHandle AudioSourceCtrl::Play(int32_t soundFileId, Ref<AudioClip> clip, Ref<SceneObject> owner, Vector3 pos) {
	if (soundFileId != SOUNDFILE::NONE) {
		const SOUNDFILE& row = TableAccessor::SoundFile()->Item(soundFileId);
		// Must come before the new sound is set up, or a fade of the old one would go on changing
		// its volume.
		EndStart();
		_soundFileId = soundFileId;
		_audioSource->SetClip(clip);
		_audioSource->Play();
		// Undoes the level at which an earlier fade left the source.
		_audioSource->SetVolume(1);
		_audioSource->SetLoop(row.is_loop != 0);
		_audioSource->SetSpatialBlend(row.spatial_blend);
		_audioSource->SetDopplerLevel(row.doppler_level);
		_audioSource->SetSpread(row.spread);
		_audioSource->SetRolloffMode(AudioSource::Rolloff(row.volume_rolloff));
		_audioSource->SetMinDistance(row.min_distance);
		_audioSource->SetMaxDistance(row.max_distance);
		_ownerObject->SetPosition(pos);
	}
	return AudioHandle(this, _audioSource, owner);
}

AudioHandle AudioSourceCtrl::FadeIn(int32_t soundFileId, Ref<AudioClip> clip, Ref<SceneObject> owner, Vector3 pos) {
	const AudioHandle handle = Play(soundFileId, clip, owner, pos);
	FadeInImpl();
	return handle;
}

void AudioSourceCtrl::FadeInImpl() {
	// Silent at once, because Fade waits at least a frame before it touches the volume.
	_audioSource->SetVolume(0);
	Fade(GetVolume()).Forget();
}

Task<> AudioSourceCtrl::FadeOut() {
	_soundFileId = SOUNDFILE::NONE;
	// Stops only after a complete fade. If another sound has taken over, stopping would cut that
	// one off.
	if (co_await Fade(0)) Stop();
}

Task<bool> AudioSourceCtrl::Fade(float volume) {
	const int start = _start;
	const auto isOver = [&] { return start != _start || !_audioSource; };
	// Lets a running fade of the same sound finish first, and checks after each frame whether the
	// sound is still the same.
	do {
		co_await NextFrame();
		if (isOver()) co_return false;
	} while (_isFading);

	_isFading = true;
	const float before = _audioSource->Volume();
	// From 1 to 0 in 2 seconds, the volume is 0.75 after half a second. With a fade time of 0 the
	// loop is skipped and the target is set directly.
	for (float elapsed = Time::UnscaledDelta(); elapsed < _audioFadeTime; elapsed += Time::UnscaledDelta()) {
		_audioSource->SetVolume(Lerp(before, volume, elapsed / _audioFadeTime));
		co_await NextFrame();
		// Leaves _isFading alone: EndStart has already cleared it, and by now it may belong to the
		// next sound's fade.
		if (isOver()) co_return false;
	}
	_audioSource->SetVolume(volume);
	_isFading = false;
	co_return true;
}

void AudioSourceCtrl::Stop() {
	EndStart();
	_audioSource->SetClip(nullptr);
}

void AudioSourceCtrl::EndStart() {
	_start++;
	_isFading = false;
}

// Doesn't raise the start number, so handles to this sound stay connected.
void AudioSourceCtrl::RestartBGM() {
	_audioSource->Play();
	FadeInImpl();
}

bool AudioSourceCtrl::IsPlaying() const { return _isFading || _audioSource->IsPlaying(); }
