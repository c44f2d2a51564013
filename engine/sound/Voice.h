#pragma once

#include "engine/base/Math.h"

#include <memory>

class AudioClip;

// How the listener hears a source in this frame.
struct Sounding {
	float gain = 1;
	float pitch = 1;
	bool loop = false;
	Vector3 direction; // from the listener to the source, unit length
	float width = 1;   // 0: from one point; 1: from all around
};

// Private to the sound folder: a playback channel of the sound card, for one source and one clip at a time.
class Voice {
public:
	// A voice of the sound card, or else a silent one that only counts the time.
	static std::unique_ptr<Voice> Make();
	virtual ~Voice() = default;

	virtual void Start(const AudioClip& clip, float time, const Sounding& sounding) = 0;
	// Call it once a frame after Start; false when the clip has ended.
	virtual bool Continue(float seconds, const Sounding& sounding) = 0;
	virtual void Stop() = 0;
	// Whether its sound card has gone: another voice has to go on.
	virtual bool IsCutOff() const { return false; }
	// The position within the clip, in seconds.
	virtual float Time() const = 0;
};
