/*
 * Drives one voice through the states of playback. Play only marks the source as waiting;
 * OnLateUpdate then starts the voice, passes it fresh values from Hear in each later frame, and
 * stops the source when the voice reports the end. While the source is sounding, its position
 * comes from the voice; otherwise it is _startTime, which carries a pause or a jump over to the
 * next start.
 */
#include "engine/sound/AudioSource.h"

#include "engine/base/Time.h"
#include "engine/sound/AudioListener.h"
#include "engine/sound/Voice.h"
#include "engine/world/Publish.h"

#include <algorithm>
#include <cmath>

COMPONENT(AudioSource)

AudioSource::AudioSource() = default;
AudioSource::~AudioSource() = default;

void AudioSource::Publish(Publisher& source) {
	source.Optional("clip", &AudioSource::_clip);
	source.Optional("loop", &AudioSource::_loop);
	source.Optional("volume", &AudioSource::_volume);
	source.Optional("pitch", &AudioSource::_pitch);
	source.Optional("playOnAwake", &AudioSource::_playOnAwake);
	source.Optional("spatialBlend", &AudioSource::_spatialBlend);
	source.Optional("rolloffMode", &AudioSource::_rolloffMode);
	source.Optional("minDistance", &AudioSource::_minDistance);
	source.Optional("maxDistance", &AudioSource::_maxDistance);
	source.Optional("spread", &AudioSource::_spread);
	source.Optional("dopplerLevel", &AudioSource::_dopplerLevel);
	source.Operation("Play", &AudioSource::Play);
	source.Operation("Stop", &AudioSource::Stop);
}

void AudioSource::Play() {
	if (!_clip || !IsActiveAndEnabled()) return;
	// Stop resets _startTime, so a playing source restarts at 0. A paused one doesn't count as
	// playing, skips this and resumes where it was.
	if (IsPlaying()) Stop();
	_state = State::Waiting;
}

void AudioSource::Pause() {
	if (!IsPlaying()) return;
	// Read before the state changes, because Time asks the voice only while the source is
	// sounding.
	_startTime = Time();
	if (_state == State::Sounding) _voice->Stop();
	_state = State::Paused;
}

void AudioSource::Stop() {
	if (_state == State::Sounding) _voice->Stop();
	_state = State::Stopped;
	_startTime = 0;
}

float AudioSource::Time() const { return _state == State::Sounding ? _voice->Time() : _startTime; }

void AudioSource::SetTime(float seconds) {
	if (_state == State::Sounding) {
		_voice->Stop();
		_state = State::Waiting;
	}
	_startTime = std::max(seconds, 0.f);
}

void AudioSource::SetClip(Ref<AudioClip> clip) {
	if (clip == _clip) return;
	Stop();
	_clip = clip;
}

void AudioSource::SetVolume(float volume) { _volume = std::clamp(volume, 0.f, 1.f); }

void AudioSource::SetSpatialBlend(float blend) { _spatialBlend = std::clamp(blend, 0.f, 1.f); }

void AudioSource::OnEnable() {
	if (_playOnAwake) Play();
}

void AudioSource::OnDisable() { Stop(); }

void AudioSource::OnLateUpdate() {
	if (!IsPlaying()) return;
	if (!_clip) return Stop();
	if (_state == State::Sounding && _voice->IsCutOff()) {
		// This returns the state to waiting, so the next block continues at the same position with
		// a new voice.
		SetTime(_voice->Time());
		_voice = nullptr;
	}
	if (_state == State::Waiting) {
		if (!_voice) _voice = Voice::Make();
		// With the distance unknown, the first frame has no Doppler effect.
		_distance = -1;
		_voice->Start(*_clip, _startTime, Hear());
		_state = State::Sounding;
	} else if (!_voice->Continue(::Time::UnscaledDelta(), Hear())) {
		Stop();
	}
}

Sounding AudioSource::Hear() {
	Sounding sounding;
	sounding.gain = _volume * (_output ? _output->Gain() : 1);
	sounding.pitch = _pitch;
	sounding.loop = _loop;
	if (_spatialBlend <= 0) return sounding;

	Vector3 way = Host().Position();
	if (Ref<AudioListener> listener = AudioListener::Current()) {
		way = listener->Host().Rotation().Inverse() * (way - listener->Host().Position());
	}
	float distance = way.Length();
	// A blend of 0.5 and a distance gain of 0.2 give the factor 0.6.
	sounding.gain *= 1 + (GainAt(distance) - 1) * _spatialBlend;
	sounding.direction = way.Normalized();
	sounding.width = std::max(_spread / 360, 1 - _spatialBlend);

	// The Doppler effect, in metres a second. Changes faster than `leap` are teleports, and have none.
	constexpr float soundSpeed = 343, leap = 100;
	if (_distance >= 0 && ::Time::UnscaledDelta() > 0) {
		float speed = (distance - _distance) / ::Time::UnscaledDelta();
		// Moving away at 34.3 metres a second, with level and blend at 1, divides the pitch by
		// 1.1; an approach has a negative speed and raises it.
		if (std::abs(speed) < leap) sounding.pitch /= 1 + _dopplerLevel * _spatialBlend * speed / soundSpeed;
	}
	_distance = distance;
	return sounding;
}

float AudioSource::GainAt(float distance) const {
	// Both bounds are above 0 and in order. If they are equal, the linear and custom modes return
	// before dividing by their difference.
	float nearest = std::max(_minDistance, 0.01f), farthest = std::max(_maxDistance, nearest);
	if (distance <= nearest) return 1;
	if (_rolloffMode == Rolloff::Logarithmic) return nearest / std::min(distance, farthest);
	if (distance >= farthest) return 0;
	float left = (farthest - distance) / (farthest - nearest);
	// The ease turns 0.25 into about 0.16, and leaves 0, 0.5 and 1 as they are.
	return _rolloffMode == Rolloff::Linear ? left : left * left * (3 - 2 * left);
}
