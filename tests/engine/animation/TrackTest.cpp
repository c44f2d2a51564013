/*
 * Plays a small show frame by frame and compares what its clips and signals did. NotingTrack and
 * Stage write into the shared list "played", and SequenceTest::Play empties it before running one
 * frame, so each check sees that frame alone. Because both kinds of entry share one list, the
 * checks also fix the order between them: signals come before clips. Time adds up from frame to
 * frame within a test, so the steps depend on those before them.
 */
#include "engine/animation/Track.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/base/Text.h"
#include "engine/world/Publish.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> played;

class NotingTrack : public Track {
public:
	void OnClipStart(const TrackClip& clip) override { played.push_back("start " + clip.name); }
	void OnClipFrame(const TrackClip& clip) override { played.push_back(clip.name); }
	static void Publish(Publisher& track) { Track::Publish(track); }
};
COMPONENT(NotingTrack)

class Stage : public Component {
public:
	void Light() { played.push_back("light"); }
	void Halt() { Host().Get<Sequence>()->Pause(); }
	static void Publish(Publisher& stage) {
		stage.Operation("Light", &Stage::Light);
		stage.Operation("Halt", &Stage::Halt);
	}
};
COMPONENT(Stage)

class SequenceTest : public testing::Test {
protected:
	// The fields are pasted into the Sequence's table. The three clips leave gaps, 1 to 1.6 and
	// 1.7 to 2, in which nothing may play.
	Ref<Sequence> Make(const std::string& fields) {
		played.clear();
		std::unique_ptr<Template> file(Template::Parse(
			"Object 'Show' { Stage {}, Sequence { " + fields +
				" }, Object 'Line' { NotingTrack { clips = { { name = 'in', start = 0, length = 1 }, "
				"{ name = 'blink', start = 1.6, length = 0.1 }, { name = 'out', start = 2, length = 1 } } } } }",
			"show.lua"));
		return file->Roots()[0]->Copy()->Get<Sequence>();
	}
	std::vector<std::string> Play(float seconds) {
		played.clear();
		engine.Frame(seconds);
		return played;
	}
	Engine engine{{}};
};

TEST_F(SequenceTest, ClipsAndSignalsComeAtTheirTimes) {
	// The signals are listed out of order on purpose: the one at 0 must still come first.
	Ref<Sequence> sequence =
		Make("signals = { { time = 2.5, call = { 'Show', 'Light' } }, { time = 0, call = { 'Show', 'Light' } } }");
	EXPECT_FLOAT_EQ(sequence->Length(), 3);
	int finished = 0;
	sequence->FinishedNotice().Subscribe([&] { finished++; });
	EXPECT_THAT(Play(0.5f), IsEmpty());
	sequence->Play();
	EXPECT_THAT(Play(0.5f), ElementsAre("light", "start in", "in"));
	EXPECT_THAT(Play(0.25f), ElementsAre("in"));
	EXPECT_THAT(Play(0.75f), IsEmpty());
	// The frame goes from 1.5 to 1.9 and so leaps over the whole clip from 1.6 to 1.7.
	EXPECT_THAT(Play(0.4f), ElementsAre("start blink", "blink")) << "short as it is, it isn't jumped over";
	EXPECT_THAT(Play(0.6f), ElementsAre("light", "start out", "out"));
	EXPECT_FALSE(sequence->IsFinished());
	// This would lead to 3.5, but the time stops at the length, 3, where the last clip ends.
	Play(1);
	EXPECT_TRUE(sequence->IsFinished());
	EXPECT_FALSE(sequence->IsPlaying());
	EXPECT_FLOAT_EQ(sequence->Time(), 3);
	EXPECT_EQ(finished, 1);
	// Playing again after the end begins at 0, so the signal there is given once more.
	sequence->Play();
	EXPECT_THAT(Play(0.5f), ElementsAre("light", "start in", "in"));
}

TEST_F(SequenceTest, PausingAndSeekingStartClipsAnew) {
	Ref<Sequence> sequence = Make("playsAtStart = true, signals = { { time = 0.5, call = { 'Show', 'Halt' } } }");
	EXPECT_THAT(Play(0.25f), ElementsAre("start in", "in"));
	// The signal at 0.5 comes before the clips of its frame, so "in" isn't played even though it
	// lasts until 1.
	EXPECT_THAT(Play(0.5f), IsEmpty()) << "halted by its signal";
	EXPECT_THAT(Play(0.5f), IsEmpty());
	sequence->Play();
	// Going on starts the clip anew, but the signal that halted the show doesn't fire a second
	// time.
	EXPECT_THAT(Play(0.1f), ElementsAre("start in", "in"));
	sequence->SetTime(2.2f);
	EXPECT_THAT(Play(0.1f), ElementsAre("start out", "out"));
	sequence->Stop();
	EXPECT_EQ(sequence->Time(), 0);
}

}
