#pragma once

#include "engine/sound/AudioClip.h"
#include "engine/sound/AudioMixer.h"
#include "engine/world/Component.h"

#include <memory>

// Plays a clip from where its object stands. It goes on while the time scale is 0,
// and falls silent when it is disabled or hidden.
class AudioSource : public Component {
public:
	// How a placed sound gets softer between the minimum and the maximum distance.
	enum class Rolloff {
		Logarithmic, // halved with each doubling, and no more beyond the maximum
		Linear,      // silent at the maximum
		Custom,      // the same, but gently at both ends
	};

	AudioSource();
	~AudioSource() override;
	static void Publish(Publisher& source);

	// Starts the clip from its beginning, or where it was paused. What is set later in the
	// same frame counts from the first moment on.
	void Play();
	void Pause();
	void Stop();
	// From Play until the clip has ended; not while it is paused.
	bool IsPlaying() const { return _state == State::Waiting || _state == State::Sounding; }

	// The place within the clip, in seconds.
	float Time() const;
	void SetTime(float seconds);

	// Another clip stops the one that plays.
	Ref<AudioClip> Clip() const { return _clip; }
	void SetClip(Ref<AudioClip> clip);
	// None plays at full volume.
	Ref<AudioMixerGroup> Output() const { return _output; }
	void SetOutput(Ref<AudioMixerGroup> group) { _output = group; }

	bool Loop() const { return _loop; }
	void SetLoop(bool loop) { _loop = loop; }
	float Volume() const { return _volume; }
	void SetVolume(float volume); // 0 to 1
	float Pitch() const { return _pitch; }
	void SetPitch(float pitch) { _pitch = pitch; } // 2 is an octave higher, and twice as fast
	bool PlayOnAwake() const { return _playOnAwake; }
	void SetPlayOnAwake(bool play) { _playOnAwake = play; } // whenever it is enabled

	// 0 sounds the same everywhere, 1 comes from the object's place.
	float SpatialBlend() const { return _spatialBlend; }
	void SetSpatialBlend(float blend);
	Rolloff RolloffMode() const { return _rolloffMode; }
	void SetRolloffMode(Rolloff mode) { _rolloffMode = mode; }
	float MinDistance() const { return _minDistance; }
	void SetMinDistance(float distance) { _minDistance = distance; }
	float MaxDistance() const { return _maxDistance; }
	void SetMaxDistance(float distance) { _maxDistance = distance; }
	float Spread() const { return _spread; }
	void SetSpread(float degrees) { _spread = degrees; } // 0 is a point, 360 all around
	float DopplerLevel() const { return _dopplerLevel; }
	void SetDopplerLevel(float level) { _dopplerLevel = level; }

	void OnEnable() override;
	void OnLateUpdate() override;
	void OnDisable() override;

private:
	enum class State { Stopped, Paused, Waiting, Sounding }; // Waiting: for the end of the frame

	struct Sounding Hear();
	float GainAt(float distance) const;

	State _state = State::Stopped;
	std::unique_ptr<class Voice> _voice; // since the first start
	float _startTime = 0;
	float _distance = -1; // to the listener in the frame before, for the doppler effect

	Ref<AudioClip> _clip;
	Ref<AudioMixerGroup> _output;
	bool _loop = false;
	float _volume = 1;
	float _pitch = 1;
	bool _playOnAwake = true;
	float _spatialBlend = 0;
	Rolloff _rolloffMode = Rolloff::Logarithmic;
	float _minDistance = 1;
	float _maxDistance = 500;
	float _spread = 0;
	float _dopplerLevel = 1;
};
