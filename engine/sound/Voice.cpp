#include "engine/sound/Voice.h"

#include "engine/Engine.h"
#include "engine/sound/AudioClip.h"
#include "engine/sound/Speaker.h"

#include <cmath>

// A voice without a sound card: it is silent, but clips last as long as they do with one.
class SilentVoice : public Voice {
public:
	void Start(const AudioClip& clip, float time, const Sounding&) override {
		_length = clip.Length();
		_time = time;
	}

	bool Continue(float seconds, const Sounding& sounding) override {
		_time += seconds * sounding.pitch;
		if (sounding.loop && _length > 0) _time = std::fmod(_time, _length);
		return _time < _length;
	}

	void Stop() override {}
	float Time() const override { return _time; }

private:
	float _length = 0;
	float _time = 0;
};

std::unique_ptr<Voice> Voice::Make() {
	std::unique_ptr<Voice> voice = Engine::IsOffscreen() ? nullptr : Speaker::MakeVoice();
	return voice ? std::move(voice) : std::make_unique<SilentVoice>();
}
