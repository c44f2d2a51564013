/*
 * Computes sounds as plain vectors of samples: the sources return a new Signal, filters and volume
 * curves rewrite one in place, and the room and the loudness only read theirs. Seconds become
 * samples through SampleCount, and hertz divided by SampleRate is the share of a turn that passes
 * per sample. Pluck and Scatter draw on Noise, and Strike and Reverberate end with a Fade. Filter
 * memories and delay lines live inside one call, so a Signal has to be handled whole: cut in
 * pieces, it would start from silence at each cut.
 */
#include "Signal.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace {

constexpr float Pi = std::numbers::pi_v<float>;

// Rounds off the jump of a saw or square wave, which would whistle otherwise.
float Smoothing(float phase, float step) {
	// Only the samples within one step of the jump are bent. At phase 0 this gives -1, so a saw
	// there becomes 2 * 0 - 1 + 1 = 0, the middle of its jump. A step of 0 enters neither branch,
	// so nothing divides by it.
	if (phase < step) {
		float t = phase / step;
		return t + t - t * t - 1;
	}
	if (phase > 1 - step) {
		float t = (phase - 1) / step;
		return t * t + t + t + 1;
	}
	return 0;
}

float WaveAt(Wave wave, float phase, float step) {
	switch (wave) {
	case Wave::Sine:
		return std::sin(2 * Pi * phase);
	case Wave::Triangle:
		return 1 - 4 * std::abs(phase - 0.5f);
	case Wave::Saw:
		return 2 * phase - 1 - Smoothing(phase, step);
	case Wave::Square: {
		// The square also jumps at half a turn. Shifted by 0.5, that jump lies at phase 0, where
		// Smoothing expects it.
		float half = phase < 0.5f ? phase + 0.5f : phase - 0.5f;
		return (phase < 0.5f ? 1.f : -1.f) + Smoothing(phase, step) - Smoothing(half, step);
	}
	}
	return 0;
}

// A filter of two poles, as the standard for loudness writes them down.
struct Biquad {
	double b0, b1, b2, a1, a2;
	double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

	double operator()(double x) {
		double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
		x2 = x1;
		x1 = x;
		y2 = y1;
		y1 = y;
		return y;
	}
};

// The head: treble sounds louder.
Biquad HeadFilter() {
	double k = std::tan(std::numbers::pi * 1681.974450955533 / SampleRate), q = 0.7071752369554196;
	double vh = std::pow(10.0, 3.999843853973347 / 20), vb = std::pow(vh, 0.4996667741545416);
	double a0 = 1 + k / q + k * k;
	return {(vh + vb * k / q + k * k) / a0, 2 * (k * k - vh) / a0, (vh - vb * k / q + k * k) / a0, 2 * (k * k - 1) / a0,
			(1 - k / q + k * k) / a0};
}

// The ear: deep bass hardly counts.
Biquad EarFilter() {
	double k = std::tan(std::numbers::pi * 38.13547087602444 / SampleRate), q = 0.5003270373238773;
	double a0 = 1 + k / q + k * k;
	return {1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0};
}

// One of the paths on which sound comes back from the walls.
class DelayLine {
public:
	explicit DelayLine(std::size_t length) : _samples(length) {}

	// Gives the oldest sample, written one length ago, so it has to be called before the Write of
	// the same step.
	float Read() const { return _samples[_place]; }
	void Write(float sample) {
		_samples[_place] = sample;
		_place = _place + 1 == _samples.size() ? 0 : _place + 1;
	}

	// Smears a click into a short burst.
	float Diffuse(float sample) {
		float delayed = Read();
		// A click of 1 comes out as 0.6 at once, 0.64 one length later, then -0.384 and so on,
		// while every frequency keeps its volume.
		float in = sample - 0.6f * delayed;
		Write(in);
		return delayed + 0.6f * in;
	}

private:
	std::vector<float> _samples;
	std::size_t _place = 0;
};

}

std::size_t SampleCount(float seconds) { return std::size_t(std::lround(std::max(seconds, 0.f) * SampleRate)); }

Signal Oscillate(Wave wave, float seconds, const Control& hertz, const Signal& phase) {
	Signal signal(SampleCount(seconds));
	double turn = 0;
	for (std::size_t i = 0; i < signal.size(); i++) {
		float step = hertz(i) / SampleRate;
		float at = float(turn) + (i < phase.size() ? phase[i] : 0);
		signal[i] = WaveAt(wave, at - std::floor(at), step);
		// Adding up steps, instead of multiplying the time by the frequency, keeps the wave
		// unbroken while hertz glides.
		turn += step;
		turn -= std::floor(turn);
	}
	return signal;
}

Signal Noise(float seconds, std::uint32_t seed) {
	Signal signal(SampleCount(seconds));
	// Without the + 1, seed 0 would give state 0, which the shifts below can't leave.
	std::uint32_t state = seed * 2654435761u + 1;
	for (float& sample : signal) {
		state ^= state << 13;
		state ^= state >> 17;
		state ^= state << 5;
		sample = float(std::int32_t(state)) / 2147483648.f;
	}
	return signal;
}

Signal Pluck(float seconds, float hertz, float brightness, float halfLife) {
	// The string is a loop as long as one period. Each round loses treble and a little volume.
	float period = SampleRate / hertz;
	float loss = 0.5f - 0.45f * brightness; // share of the neighbouring sample, and so a delay
	// At 441 Hz and brightness 1 the period is 100 and loss 0.05, so length is 99 and rest 0.95.
	// The 0.1 keeps rest from reaching 0, where tuning would be 1 and its filter would never die
	// away.
	auto length = std::size_t(period - loss - 0.1f);
	float rest = period - loss - float(length);
	float tuning = (1 - rest) / (1 + rest);
	// The loop goes round hertz times a second, so after halfLife * hertz rounds these factors
	// multiply to one half.
	float keep = std::pow(0.5f, 1 / (halfLife * hertz));

	// Plucked at a fifth of its length: overtones with a node there stay silent.
	Signal finger = Noise(float(length) / SampleRate, 7);
	finger.resize(length);
	Filter(finger, Pass::Low, [=](std::size_t) { return hertz * (3 + 20 * brightness); }, 0.7f);
	Signal string(length);
	for (std::size_t i = 0; i < length; i++) string[i] = finger[i] - finger[(i + length - length / 5) % length];
	// The loop hardly weakens a constant offset, so the mean is taken out before it starts.
	float mean = 0;
	for (float sample : string) mean += sample / float(length);

	DelayLine loop(length);
	for (float sample : string) loop.Write(sample - mean);
	Signal signal(SampleCount(seconds));
	float before = 0, tuned = 0, damped = 0;
	for (float& sample : signal) {
		float current = loop.Read();
		float softer = keep * ((1 - loss) * current + loss * before);
		before = current;
		tuned = tuning * (softer - tuned) + damped; // all frequencies pass, delayed by the period's fraction
		// The line above still needs the previous value, so this one comes after it.
		damped = softer;
		loop.Write(tuned);
		sample = tuned;
	}
	return signal;
}

Signal Scatter(float seconds, float rate, const std::vector<Signal>& sounds, std::uint32_t seed) {
	Signal result(SampleCount(seconds));
	// Four random numbers for each sound that drops: 2 seconds at a rate of 50 take 400.
	Signal chances = Noise(4 * seconds * rate / SampleRate, seed);
	for (std::size_t i = 0; i + 4 <= chances.size(); i += 4) {
		const auto chance = [&](std::size_t k) { return 0.5f + 0.5f * chances[i + k]; };
		// A chance can round up to exactly 1, hence the limit to the last sound.
		const Signal& sound = sounds[std::min(std::size_t(chance(0) * float(sounds.size())), sounds.size() - 1)];
		auto start = std::size_t(chance(1) * float(result.size()));
		float volume = 0.2f + 0.8f * chance(2) * chance(3);
		if (result.size() < start + sound.size()) result.resize(start + sound.size());
		for (std::size_t k = 0; k < sound.size(); k++) result[start + k] += sound[k] * volume;
	}
	return result;
}

Signal Respeed(const Signal& signal, float speed) {
	Signal result(std::size_t(float(signal.size()) / speed));
	for (std::size_t i = 0; i < result.size(); i++) {
		double at = double(i) * speed;
		auto before = std::size_t(at);
		float after = before + 1 < signal.size() ? signal[before + 1] : 0;
		result[i] = signal[before] + (after - signal[before]) * float(at - double(before));
	}
	return result;
}

void Filter(Signal& signal, Pass pass, const Control& hertz, float resonance) {
	float last = -1, a1 = 0, a2 = 0, a3 = 0, k = 1 / resonance, s1 = 0, s2 = 0;
	for (std::size_t i = 0; i < signal.size(); i++) {
		// The tangent below grows without bound towards half of SampleRate, so the frequency stops
		// short of it.
		float frequency = std::clamp(hertz(i), 5.f, SampleRate * 0.45f);
		if (frequency != last) {
			float g = std::tan(Pi * frequency / SampleRate);
			a1 = 1 / (1 + g * (g + k));
			a2 = g * a1;
			a3 = g * a2;
			last = frequency;
		}
		float in = signal[i], v3 = in - s2;
		float band = a1 * s1 + a2 * v3, low = s2 + a2 * s1 + a3 * v3;
		s1 = 2 * band - s1;
		s2 = 2 * low - s2;
		// The three outputs add up to the input; k brings the band's peak to a volume of 1.
		signal[i] = pass == Pass::Low ? low : pass == Pass::Band ? k * band : in - k * band - low;
	}
}

void Strike(Signal& signal, float attack, float halfLife) {
	std::size_t rise = std::max<std::size_t>(SampleCount(attack), 1);
	float fall = std::pow(0.5f, 1 / (std::max(halfLife, 1e-4f) * SampleRate)), volume = 1;
	for (std::size_t i = 0; i < signal.size(); i++) {
		if (i < rise) {
			signal[i] *= 0.5f - 0.5f * std::cos(Pi * float(i) / float(rise));
		} else {
			signal[i] *= volume;
			volume *= fall;
		}
	}
	Fade(signal, 0, 0.004f);
}

void Shape(Signal& signal, const std::vector<float>& volumes) {
	if (volumes.empty() || signal.empty()) return;
	for (std::size_t i = 0; i < signal.size(); i++) {
		// With three volumes and 1000 samples, sample 500 lies at 0.5 * 2 = 1, exactly on the
		// second.
		float at = float(i) / float(signal.size()) * float(volumes.size() - 1);
		auto before = std::size_t(at);
		float after = volumes[std::min(before + 1, volumes.size() - 1)];
		signal[i] *= volumes[before] + (after - volumes[before]) * (at - float(before));
	}
}

void Fade(Signal& signal, float in, float out) {
	std::size_t rise = std::min(SampleCount(in), signal.size()), fall = std::min(SampleCount(out), signal.size());
	for (std::size_t i = 0; i < rise; i++) signal[i] *= std::sin(Pi / 2 * float(i) / float(rise));
	for (std::size_t i = 0; i < fall; i++) signal[signal.size() - 1 - i] *= std::sin(Pi / 2 * float(i) / float(fall));
}

Echo Reverberate(const Signal& signal, float seconds, float brightness) {
	// Eight paths of unrelated length feed each other, each a little duller and softer every time.
	constexpr std::array<std::size_t, 8> lengths = {1187, 1399, 1601, 1823, 2081, 2281, 2503, 2789};
	std::vector<DelayLine> paths(lengths.begin(), lengths.end());
	std::array<DelayLine, 3> entrance = {DelayLine(149), DelayLine(337), DelayLine(521)};
	std::array<float, 8> keep, dull{};
	// A path goes round seconds * SampleRate / length times, and these factors then multiply to a
	// thousandth, which is 60 decibels down.
	for (std::size_t p = 0; p < 8; p++) keep[p] = std::pow(10.f, -3 * float(lengths[p]) / (seconds * SampleRate));

	Echo echo{Signal(signal.size() + SampleCount(seconds)), {}};
	echo.right.resize(echo.left.size());
	for (std::size_t i = 0; i < echo.left.size(); i++) {
		float in = i < signal.size() ? signal[i] : 0;
		for (DelayLine& line : entrance) in = line.Diffuse(in);
		std::array<float, 8> back;
		float sum = 0;
		for (std::size_t p = 0; p < 8; p++) {
			dull[p] += (0.2f + 0.75f * brightness) * (paths[p].Read() - dull[p]);
			back[p] = dull[p] * keep[p];
			sum += back[p];
		}
		// Needs the sum of all eight, hence a second loop. Taking off a quarter of it mixes the
		// paths without adding or losing energy, so that keep and dull alone decide how the echo
		// dies.
		for (std::size_t p = 0; p < 8; p++) paths[p].Write(in + back[p] - sum / 4);
		echo.left[i] = (back[0] - back[2] + back[4] - back[6]) * 0.5f;
		echo.right[i] = (back[1] - back[3] + back[5] - back[7]) * 0.5f;
	}
	Fade(echo.left, 0, seconds * 0.3f);
	Fade(echo.right, 0, seconds * 0.3f);
	return echo;
}

float Loudness(const std::vector<Signal>& channels) {
	constexpr std::size_t hop = SampleRate / 20;
	std::vector<double> power;
	for (const Signal& channel : channels) {
		Biquad head = HeadFilter(), ear = EarFilter();
		power.resize(std::max(power.size(), channel.size() / hop + 1));
		for (std::size_t i = 0; i < channel.size(); i++) {
			double sample = ear(head(channel[i]));
			power[i / hop] += sample * sample;
		}
	}
	// Keeps the logarithm finite: silence gives about -120.7.
	double loudest = 1e-12;
	for (std::size_t i = 0; i < power.size(); i++) {
		double moment = 0;
		// Four hops make a fifth of a second. Windows at the end have fewer but are still divided
		// by four, as if silence followed.
		for (std::size_t j = i; j < std::min(i + 4, power.size()); j++) moment += power[j];
		loudest = std::max(loudest, moment / (4 * hop));
	}
	return float(-0.691 + 10 * std::log10(loudest));
}
