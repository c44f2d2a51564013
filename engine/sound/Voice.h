#pragma once

#include "engine/base/Math.h"

#include <memory>

class AudioClip;

// How a clip sounds in this frame to the one who listens.
struct Sounding {
	float gain = 1;
	float pitch = 1;
	bool loop = false;
	Vector3 direction; // from the listener, of length 1
	float width = 1;   // from a point (0) to all around (1)
};

// Private to the sound folder: the device's side of a source. It plays one clip at a time.
class Voice {
public:
	// A voice of the sound card, or a silent one that only keeps the time.
	static std::unique_ptr<Voice> Make();
	virtual ~Voice() = default;

	virtual void Start(const AudioClip& clip, float time, const Sounding& sounding) = 0;
	// Once a frame after the start; false when the clip has ended.
	virtual bool Continue(float seconds, const Sounding& sounding) = 0;
	virtual void Stop() = 0;
	// The place within the clip.
	virtual float Time() const = 0;
};
