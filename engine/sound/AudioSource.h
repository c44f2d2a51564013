#pragma once

#include "engine/sound/AudioClip.h"
#include "engine/sound/AudioMixer.h"
#include "engine/world/Component.h"

#include <memory>

// Plays a clip at its object's position. It ignores the time scale, and stops when it is
// disabled or hidden.
class AudioSource : public Component {
public:
	// How the volume of a 3D sound falls between the minimum and the maximum distance.
	enum class Rolloff {
		Logarithmic, // halved with each doubling of the distance, constant beyond the maximum
		Linear,      // falls to 0 at the maximum
		Custom,      // also to 0, with an ease at both ends
	};

	AudioSource();
	~AudioSource() override;
	static void Publish(Publisher& source);

	// Starts the clip at its beginning, or continues it after a pause. It is heard from the end of the frame on,
	// so settings that follow in the same frame apply from the start.
	void Play();
	void Pause();
	void Stop();
	// True from Play until the clip's end, but not while it is paused.
	bool IsPlaying() const { return _state == State::Waiting || _state == State::Sounding; }

	// The position within the clip, in seconds.
	float Time() const;
	void SetTime(float seconds);

	// Setting another clip stops the present one.
	Ref<AudioClip> Clip() const { return _clip; }
	void SetClip(Ref<AudioClip> clip);
	// The mixer group; with none, only the source's volume counts.
	Ref<AudioMixerGroup> Output() const { return _output; }
	void SetOutput(Ref<AudioMixerGroup> group) { _output = group; }

	bool Loop() const { return _loop; }
	void SetLoop(bool loop) { _loop = loop; }
	float Volume() const { return _volume; }
	void SetVolume(float volume); // 0 to 1
	float Pitch() const { return _pitch; }
	void SetPitch(float pitch) { _pitch = pitch; }          // 2 is an octave higher, and twice as fast
	void SetPlayOnAwake(bool play) { _playOnAwake = play; } // plays when it is enabled

	// 0: a 2D sound, equal everywhere; 1: a 3D sound from the object's position.
	float SpatialBlend() const { return _spatialBlend; }
	void SetSpatialBlend(float blend);
	void SetRolloffMode(Rolloff mode) { _rolloffMode = mode; }
	void SetMinDistance(float distance) { _minDistance = distance; }
	void SetMaxDistance(float distance) { _maxDistance = distance; }
	float Spread() const { return _spread; }
	void SetSpread(float degrees) { _spread = degrees; } // 0: from one point; 360: from all around
	void SetDopplerLevel(float level) { _dopplerLevel = level; }

	void OnEnable() override;
	void OnLateUpdate() override;
	void OnDisable() override;

private:
	enum class State { Stopped, Paused, Waiting, Sounding }; // Waiting: it starts at the end of the frame

	struct Sounding Hear();
	float GainAt(float distance) const;

	State _state = State::Stopped;
	std::unique_ptr<class Voice> _voice; // made by the first Play
	float _startTime = 0;
	float _distance = -1; // metres to the listener in the frame before, for the Doppler effect; negative: unknown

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
