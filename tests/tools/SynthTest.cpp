/*
 * Plays short scores with the synth program and measures the sound that comes back. Play writes
 * the score and runs the program, after which File gives the raw output and Samples its decoded
 * left channel. Hertz then judges the pitch of a stretch, while other tests look at length, at
 * repetition and at refusals.
 */
#include "engine/sound/OggReader.h"
#include "tests/tools/PackerTest.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <cmath>

namespace {

// Plays a score with the program that the build uses.
class SynthTest : public PackerTest {
protected:
	// Returns what the program has to say.
	std::string Play(const std::string& score) {
		Write("score.lua", score);
		return Run("synth", "packed/out.ogg score.lua");
	}

	std::vector<char> File() const {
		const std::string file = Packed("out.ogg");
		return {file.begin(), file.end()};
	}

	// Left channel.
	std::vector<float> Samples() const {
		std::vector<char> file = File();
		OggReader reader(file);
		// Length counts samples for one channel, and the channels take turns: in stereo the left
		// one is at 0, 2, 4 and so on.
		std::vector<std::int16_t> both(reader.Length() * std::size_t(reader.Channels()));
		reader.Read(both.data(), reader.Length());
		std::vector<float> left(reader.Length());
		for (std::size_t i = 0; i < left.size(); i++) left[i] = both[i * std::size_t(reader.Channels())];
		return left;
	}
};

// Counts the places where the wave rises through zero, one for each wave. At 440 Hz, 0.3 seconds
// hold 132 of them; one more or less shifts the result by 3.3 Hz, which the tolerances allow for.
// It reads one sample past the stretch, so that must end before the sound does.
float Hertz(const std::vector<float>& samples, float from, float to) {
	int waves = 0;
	auto first = std::size_t(from * 44100), last = std::size_t(to * 44100);
	for (std::size_t i = first; i < last; i++) waves += samples[i] < 0 && samples[i + 1] >= 0;
	return float(waves) / (to - from);
}

const std::string organ = "local function Organ(hertz, seconds) return Sine(seconds, hertz):Fade(0.01, 0.01) end\n";

TEST_F(SynthTest, NotesSoundAtTheirTimeAndPitch) {
	// Two seconds a bar: a quarter A4, its octave held for a quarter more, an eighth of rest, an eighth E5.
	ASSERT_EQ(Play(organ + "Music { tempo = 120, { Organ, '| A4 A5 - [. E5] |', room = 0 } }"), "");
	std::vector<float> samples = Samples();
	EXPECT_EQ(samples.size(), 2 * 44100u);
	EXPECT_NEAR(Hertz(samples, 0.1f, 0.4f), 440, 5);
	EXPECT_NEAR(Hertz(samples, 0.6f, 1.4f), 880, 5);
	// The rest lasts from 1.5 to 1.75 seconds.
	EXPECT_LT(std::abs(samples[std::size_t(1.62f * 44100)]), 100);
	EXPECT_NEAR(Hertz(samples, 1.8f, 1.95f), 659, 10);
}

TEST_F(SynthTest, PatternsFollowTheHarmony) {
	ASSERT_EQ(Play(organ + "Music { tempo = 240, { Organ, Over('| Am | F/C |', '1 8 5 b', 'A3'), room = 0 } }"), "");
	std::vector<float> samples = Samples();
	// Over Am the pattern gives A3, A4, E4 and A3 again; over F/C it gives F4, F5, C5 and C4. So b
	// is the note after the slash, or the root where there is none. At tempo 240 each note lasts a
	// quarter of a second.
	const float expected[] = {220, 440, 329.6f, 220, 349.2f, 698.5f, 523.3f, 261.6f};
	for (int i = 0; i < 8; i++) {
		float start = float(i) * 0.25f;
		EXPECT_NEAR(Hertz(samples, start + 0.05f, start + 0.2f), expected[i], 8) << "note " << i;
	}
}

TEST_F(SynthTest, TheSameScoreGivesTheSameBytes) {
	const std::string rain =
		"Sound { loop = 1, Noise(1.5):Band(2000):Fade(0.5, 0.5) + Scatter(1, 50, Sine(0.02, 900)) }";
	ASSERT_EQ(Play(rain), "");
	std::vector<char> first = File();
	ASSERT_EQ(Play(rain), "");
	EXPECT_EQ(first, File());
	// The loop is one second long, although the noise in it lasts 1.5.
	EXPECT_EQ(Samples().size(), 44100u);
}

TEST_F(SynthTest, ABadScoreIsRefusedWithFileAndLine) {
	const std::pair<const char*, const char*> scores[] = {
		{"Music { { Organ, '| A4 H4 |' } }", "score.lua:2: no note: H4"},
		{"Music { { Organ, '| A4 [B4 |' } }", "score.lua:2: a [ without its ]"},
		{"Music { { Organ, '| A4 | B4 |' }, { Organ, '| A4 |' } }", "score.lua:2: part 2 has 1 bars, the first one 2"},
		{"Over('| Xm |', '1', 'A3')", "score.lua:2: no note: Xm"},
		{"Sound { level = 0, Noise(1) }", "score.lua:2: too loud for its peaks"},
		{"Sound { Noise(1) * 0 }", "score.lua:2: nothing sounds"},
		{"", "no Sound and no Music"},
	};
	for (const auto& [score, message] : scores) {
		EXPECT_THAT(Play(organ + score), testing::HasSubstr(message)) << score;
		// A file that was not written reads as empty too.
		EXPECT_TRUE(File().empty());
	}
}

}
