/*
 * Mixes the parts of a piece into two channels. Perform gives each part a Musician, who adds its
 * notes to the shared hall and a quieter share of them to one common room signal. The room gets
 * its echo once, after everyone has played, and is then added to the hall. Chance starts from the
 * part's place in the list, so moving a part changes its small variations.
 */
#include "Performance.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <tuple>

namespace {

void MixInto(Signal& bus, const Signal& signal, std::size_t start, float gain) {
	if (bus.size() < start + signal.size()) bus.resize(start + signal.size());
	for (std::size_t i = 0; i < signal.size(); i++) bus[start + i] += signal[i] * gain;
}

// Everyone leans on the first beat, and plays softer between the beats.
float Loudness(const Note& note, int beats) {
	// With four beats, a start of 2.5 is beat 2 and gives 0.7, while 2.125 is beat 0.5 and gives
	// 0.6. The margins absorb rounding in the shares of a bar.
	double beat = (note.start - std::floor(note.start)) * beats;
	float loudness = beat < 0.01 ? 0.8f : std::abs(beat - std::round(beat)) < 0.01 ? 0.7f : 0.6f;
	return note.accent ? loudness + 0.2f : loudness;
}

class Musician {
public:
	Musician(const Part& part, std::uint32_t number) : _part(part), _chance(number * 747796405u + 1) {}

	void Play(std::vector<Signal>& hall, Signal& room, float barSeconds, int beats) {
		// The angle runs from 0 on the left to a quarter circle on the right. In the middle both
		// sides get about 0.71, so the power stays the same wherever the part stands.
		float volume = std::pow(10.f, _part.volume / 20), angle = (_part.pan + 1) * std::numbers::pi_v<float> / 4;
		float left = std::cos(angle) * volume, right = std::sin(angle) * volume;
		for (const Note& note : _part.notes.notes) {
			// Between 0 and 8 milliseconds late but not early, so that a note at 0 can't start
			// before the signal.
			float start = float(note.start) * barSeconds + 0.004f * (1 + Chance());
			// Whole milliseconds let notes of the same length share one entry in _sounds despite
			// rounding errors.
			float seconds = std::round(float(note.length) * barSeconds * 1000) / 1000;
			for (std::size_t k = 0; k < note.keys.size(); k++) {
				const std::vector<Signal>& sound = Sound(note.keys[k], seconds, Loudness(note, beats));
				std::size_t place = SampleCount(start + float(k) * _part.strum);
				float touch = 1 + 0.08f * Chance();
				// With a sound of one channel, front and back are the same signal.
				MixInto(hall[0], sound.front(), place, left * touch);
				MixInto(hall[1], sound.back(), place, right * touch);
				MixInto(room, sound.front(), place, volume * touch * _part.room);
			}
		}
	}

private:
	const std::vector<Signal>& Sound(int key, float seconds, float loudness) {
		// An instrument is asked only once for the same key, length and loudness. The references
		// given out stay valid, since a map doesn't move its entries.
		auto [place, isNew] = _sounds.try_emplace({key, seconds, loudness});
		if (isNew) {
			float hertz = key ? 440 * std::exp2(float(key - 69) / 12) : 0;
			place->second = _part.instrument(hertz, seconds, loudness);
		}
		return place->second;
	}

	// From -1 to 1, the same in every build.
	float Chance() {
		_chance = _chance * 1664525u + 1013904223u;
		return float(std::int32_t(_chance)) / 2147483648.f;
	}

	const Part& _part;
	std::uint32_t _chance;
	std::map<std::tuple<int, float, float>, std::vector<Signal>> _sounds;
};

}

std::vector<Signal> Perform(const std::vector<Part>& parts, float tempo, int beats) {
	std::vector<Signal> hall(2);
	Signal room;
	float barSeconds = float(beats) * 60 / tempo;
	for (std::size_t i = 0; i < parts.size(); i++) {
		Musician(parts[i], std::uint32_t(i + 1)).Play(hall, room, barSeconds, beats);
	}
	Echo echo = Reverberate(room, 1.8f, 0.5f);
	MixInto(hall[0], echo.left, 0, 1);
	MixInto(hall[1], echo.right, 0, 1);
	std::size_t length = std::max(hall[0].size(), hall[1].size());
	for (Signal& channel : hall) channel.resize(length);
	return hall;
}

// The length must not be 0. A long tail goes round more than once: with a length of 4, sample 9
// lands on 1. A signal that is too short is filled up with silence.
void CloseLoop(Signal& signal, std::size_t length) {
	for (std::size_t i = length; i < signal.size(); i++) signal[i % length] += signal[i];
	signal.resize(length);
}
