#pragma once

#include "engine/sound/Voice.h"

#include <AL/alc.h>
#include <memory>

// Private to the sound folder: the sound card, which is opened when a source first plays.
class Speaker {
public:
	// None when there is no sound card, or all its voices are in use.
	static std::unique_ptr<Voice> MakeVoice();
	// False once the sound server has ended. It doesn't come back in this run.
	static bool IsConnected();
	static std::shared_ptr<const struct SpeakerBuffer> Decode(const AudioClip& clip);

private:
	Speaker();
	~Speaker();

	ALCdevice* _device;
	ALCcontext* _context = nullptr;
};
