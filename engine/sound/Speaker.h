#pragma once

#include "engine/sound/Voice.h"

#include <memory>

struct ALCdevice_struct;
struct ALCcontext_struct;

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

	ALCdevice_struct* _device;
	ALCcontext_struct* _context = nullptr;
};
