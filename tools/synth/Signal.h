#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <vector>

constexpr int SampleRate = 44100;

// A sound in the making: samples of one channel, from -1 to 1 by the time it is written.
using Signal = std::vector<float>;

// A setting that may change while a sound lasts: a frequency that glides, a volume that swells.
// Asked with the sample's number.
using Control = std::function<float(std::size_t)>;

std::size_t SampleCount(float seconds);

// Sources
enum class Wave { Sine, Triangle, Saw, Square };
Signal Oscillate(Wave wave, float seconds, const Control& hertz, const Signal& phase = {}); // phase in turns
Signal Noise(float seconds, std::uint32_t seed);
// A string, plucked with a finger (0) to a plectrum (1); it rings to half its volume in the time given.
Signal Pluck(float seconds, float hertz, float brightness, float halfLife);
// Drops many small sounds at random: rain, leaves, embers. Rate is how many a second.
Signal Scatter(float seconds, float rate, const std::vector<Signal>& sounds, std::uint32_t seed);

// The same, faster and higher (above 1) or slower and lower.
Signal Respeed(const Signal& signal, float speed);

// Filters
enum class Pass { Low, High, Band };
void Filter(Signal& signal, Pass pass, const Control& hertz, float resonance);

// Volume over time
void Strike(Signal& signal, float attack, float halfLife);
void Shape(Signal& signal, const std::vector<float>& volumes); // spread evenly
void Fade(Signal& signal, float in, float out);                // two that overlap keep their power

// What a room answers, without the sound itself, as heard left and right.
struct Echo {
	Signal left, right;
};
Echo Reverberate(const Signal& signal, float seconds, float brightness);

// Perceived loudness of the loudest fifth of a second, in decibels, weighted as ITU-R BS.1770 does it.
float Loudness(const std::vector<Signal>& channels);
