/*
 * Plays BTween components frame by frame in a small world and checks what they write, whom they
 * tell and when they stop. Objects come from a line of content, and frames of a quarter second
 * carry the tweens on after Play or a BTweenGroup has started them. BTweenNumber keeps the written
 * value in a plain float, so timing shows without a real target. Listener, finish hook and group
 * actions write to one shared list, which makes their order visible.
 */
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Light.h"
#include "engine/world/Publish.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/tween/BTweenUpdateManager.h"
#include "game/ui/tween/BTweens.h"
#include "tests/ExpectedLog.h"
#include "tests/ui/tween/TweenFixture.h"

#include <gmock/gmock.h>

#include <memory>

using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;

namespace {

// Global because listeners are made from content and have no way to the fixture. It outlives a
// test, so the fixture's constructor empties it.
std::vector<std::string> events;

// Hears what a tween tells of itself.
class Listener : public Component {
public:
	static void Publish(Publisher& listener) { listener.Operation("Hear", &Listener::Hear); }
	void Hear(const std::string& what) { events.push_back(what); }
};
COMPONENT(Listener)

// The plainest tween there is.
class BTweenNumber : public BTweenBaseAnimationCurveFloat {
public:
	// Lies outside the 10 to 20 that MakeNumber sets, so a missing write can't pass for a start
	// value.
	float number = -1;
	bool fails = false;

	float Value() override { return number; }
	void SetValue(float value) override {
		if (fails) Fail("broken");
		number = value;
	}
	static void Publish(Publisher& tween) { BTweenBaseAnimationCurveFloat::Publish(tween); }

protected:
	// Records whether the tween has stopped by the time it calls its hook. It must be neither
	// playing nor enabled then.
	void OnFinished() override { events.push_back(IsPlaying() || IsEnabled() ? "too early" : "hook"); }
};
COMPONENT(BTweenNumber)

class BTweenTest : public TweenFixture {
protected:
	BTweenTest() { events.clear(); }

	Ref<BTweenNumber> MakeNumber(std::string_view fields) {
		return Make(Format("Object 'Number' {{ Listener {{}}, BTweenNumber {{ from = 10, to = 20, {} }} }}", fields))
			->Get<BTweenNumber>();
	}
};

// Goes into Format as an argument and not as the pattern, so its braces stay single. The four
// lists send a fixed word, while the receiver at the end hears the object's name.
constexpr const char* hearAll = R"(
	onForwardFinished = { {'.', 'Hear', 'forward'} }, onReverseFinished = { {'.', 'Hear', 'reverse'} },
	onLoop = { {'.', 'Hear', 'loop'} }, onFinished = { {'.', 'Hear', 'finished'} },
	eventReceiver = '.', callWhenFinished = 'Hear')";

}

TEST_F(BTweenTest, PlaysOnceAndTellsInOrder) {
	Ref<BTweenNumber> tween = MakeNumber(Format("delay = 0.5, duration = 1, {}", hearAll));
	EXPECT_FALSE(tween->IsEnabled());
	tween->Play(true);
	EXPECT_EQ(tween->number, 10) << "the start shows at once";
	Frames(2);
	EXPECT_EQ(tween->number, 10) << "until the delay has passed";
	Frames(2);
	EXPECT_EQ(tween->number, 15);
	EXPECT_TRUE(tween->IsPlaying());
	EXPECT_THAT(events, IsEmpty());
	Frames(2);
	EXPECT_EQ(tween->number, 20);
	EXPECT_THAT(events, ElementsAre("forward", "hook", "finished", "Number"));
	EXPECT_THAT(*BTweenUpdateManager::List(), IsEmpty());

	events.clear();
	tween->Play(false);
	EXPECT_EQ(tween->number, 20);
	Frames(6);
	EXPECT_EQ(tween->number, 10);
	EXPECT_THAT(events, ElementsAre("reverse", "hook", "finished", "Number"));

	tween->Skip();
	EXPECT_EQ(events.size(), 4u) << "a tween that stands still isn't skipped";
	tween->Play(true);
	tween->Skip();
	EXPECT_EQ(tween->number, 20);
	EXPECT_FALSE(tween->IsPlaying());
}

TEST_F(BTweenTest, LoopsAndSwings) {
	Ref<BTweenNumber> loop = MakeNumber(Format("style = 'Loop', duration = 0.6, {}", hearAll));
	loop->Play(true);
	// Three frames are 0.75 seconds against a duration of 0.6. Carried into the next round, the
	// 0.15 left over would give 12.5.
	Frames(3);
	EXPECT_EQ(loop->number, 10) << "what went beyond the end is dropped";
	EXPECT_THAT(events, ElementsAre("forward", "loop"));
	// It shares the list with the swing below and would reach its end again within the next four
	// frames.
	loop->Pause();

	events.clear();
	Ref<BTweenNumber> swing = MakeNumber(Format("style = 'PingPong', duration = 0.5, {}", hearAll));
	swing->Play(true);
	Frames(2);
	EXPECT_EQ(swing->number, 20);
	Frames(1);
	EXPECT_EQ(swing->number, 15);
	Frames(1);
	EXPECT_EQ(swing->number, 10);
	EXPECT_THAT(events, ElementsAre("forward", "loop", "reverse"));
}

TEST_F(BTweenTest, KeepsMovingInAPausedGameWhenItIsToldTo) {
	Time::SetScale(0);
	Ref<BTweenNumber> screen = MakeNumber("duration = 0.5, ignoreTimeScale = true");
	Ref<BTweenNumber> world = MakeNumber("duration = 0.5");
	screen->Play(true);
	world->Play(true);
	Frames(1);
	EXPECT_EQ(screen->number, 15);
	EXPECT_FALSE(world->IsPlaying()) << "one whose time doesn't grow is over, so that nobody waits for it";
	EXPECT_EQ(world->number, 10);
}

TEST_F(BTweenTest, StopsWhereItIsAndGoesOn) {
	Ref<BTweenNumber> tween = MakeNumber("duration = 1");
	tween->Play(true);
	tween->Pause();
	EXPECT_TRUE(tween->IsPause());
	// The first of the four frames still moves it by a quarter, the other three leave it there.
	Frames(4);
	EXPECT_EQ(tween->number, 12.5f) << "it takes the step that was due";
	tween->Resume();
	Frames(1);
	EXPECT_EQ(tween->number, 15);
	// Turns around at 15 without starting over, so the way back takes the 0.5 seconds covered so
	// far.
	tween->Toggle();
	Frames(2);
	EXPECT_EQ(tween->number, 10);
	EXPECT_FALSE(tween->IsPlaying());
}

TEST_F(BTweenTest, AStopDuringTheStepsTakesEffectAfterThem) {
	Ref<BTweenNumber> before = MakeNumber("duration = 1");
	Ref<BTweenNumber> caller = MakeNumber("duration = 0.25");
	Ref<BTweenNumber> after = MakeNumber("duration = 1");
	// Called in the first frame, in the midst of the steps, as the caller lasts just 0.25 seconds.
	// With one tween played before it and one after it, the test shows that both get that step and
	// no further one.
	caller->OnFinishedEventList.SetEvent([=] {
		before->Pause();
		after->Pause();
	});
	for (const auto& tween : {before, caller, after}) tween->Play(true);
	Frames(3);
	EXPECT_EQ(before->number, 12.5f);
	EXPECT_EQ(after->number, 12.5f);
	EXPECT_THAT(*BTweenUpdateManager::List(), IsEmpty());
}

TEST_F(BTweenTest, OneThatFailsOrGoesAwayHoldsNobodyUp) {
	ExpectedLog log({"broken"});
	Ref<BTweenNumber> broken = MakeNumber("duration = 1");
	Ref<BTweenNumber> gone = MakeNumber("duration = 1");
	Ref<BTweenNumber> whole = MakeNumber("duration = 1");
	for (const auto& tween : {broken, gone, whole}) tween->Play(true);
	// Set only after Play, because Play writes the start value at once and would already run into
	// the failure.
	broken->fails = true;
	gone->Host().DestroyNow();
	Frames(1);
	EXPECT_FALSE(broken->IsPlaying());
	EXPECT_EQ(whole->number, 12.5f);
	EXPECT_THAT(*BTweenUpdateManager::List(), ElementsAre(whole));
}

TEST_F(BTweenTest, GroupsPlayWhatNamesThem) {
	Ref<SceneObject> window = Make(R"(
		Object 'Window' { BTweenGroup {},
			BTweenNumber { groups = {'In'}, duration = 0.5, to = 1 },
			BTweenNumber { groups = {'In', 'Loop'}, style = 'Loop', duration = 0.25, to = 2 },
			Object 'Title' { BTweenNumber { groups = {'Out'}, duration = 1, to = 3 } },
			Object 'Button' { BTweenGroup {}, BTweenNumber { groups = {'In'}, duration = 1, to = 4 } },
		})");
	BTweenGroup& group = *window->Get<BTweenGroup>();
	const auto numbers = window->GetAllBelow<BTweenNumber>();
	const auto playing = [&] {
		std::vector<float> now;
		for (const auto& tween : numbers) {
			if (tween->IsPlaying()) now.push_back(tween->To);
		}
		return now;
	};

	group.Play("Nothing");
	EXPECT_FALSE(group.IsPlaying());
	group.Play("In");
	EXPECT_THAT(playing(), ElementsAre(1, 2)) << "the button moves on its own";
	EXPECT_TRUE(group.IsPlaying("In"));
	Frames(2);
	EXPECT_FALSE(group.IsPlaying("In")) << "what loops doesn't count";
	EXPECT_TRUE(group.IsPlaying("In", false));
	EXPECT_TRUE(group.IsPlaying());

	group.PlayAndOthersPause("Out");
	EXPECT_THAT(playing(), ElementsAre(3));
	group.PlayAndOthersPause({"In", "Loop"});
	EXPECT_THAT(playing(), ElementsAre(1, 2));

	// The second action for 'In' takes the place of the first. The one for 'Loop' isn't called, as
	// its only tween loops and doesn't finish.
	group.SetOnFinishedAction("In", [] { events.push_back("first"); });
	group.SetOnFinishedAction("In", [] { events.push_back("in"); });
	group.SetOnFinishedAction("Loop", [] { events.push_back("never"); });
	events.clear();
	Frames(3);
	EXPECT_THAT(events, ElementsAre("hook", "in"));
}

TEST_F(BTweenTest, BlendsAsItsCurveSays) {
	struct Case {
		float factor;
		int value;
	};
	BTweenHeight height;
	height.To = 3;
	// Heights are cut down, not rounded: 3 * 0.3 is 0.9 and gives 0, 3 * 0.34 is 1.02 and gives 1.
	for (const Case& c : {Case{0, 0}, {0.3f, 0}, {0.34f, 1}, {0.67f, 2}, {1, 3}}) {
		EXPECT_EQ(height.GetNowValue(c.factor), c.value) << c.factor;
	}

	// Only x has a curve of its own, flat at 0, so it stays at its start while y and z get
	// halfway.
	Ref<BTweenScale> scale = Make("Object 'a' { BTweenScale { to = {1, 1, 1}, separateAxes = true, separateCurve = { { "
								  "{0, 0}, {1, 0} } } } }")
								 ->Get<BTweenScale>();
	scale->Play(true);
	Frames(2);
	EXPECT_EQ(scale->Value(), (Vector3{0, 0.5f, 0.5f}));

	BTweenRotation turn;
	// Blending the plain numbers from 350 to 10 passes through 180. The quaternion takes the short
	// way of 20 degrees, a quarter of which leads to 355.
	turn.From = {0, 350, 0};
	turn.To = {0, 10, 0};
	EXPECT_THAT(turn.GetNowValue(0.5f).y, FloatNear(180, 0.01f));
	turn.QuaternionLerp = true;
	EXPECT_THAT(turn.GetNowValue(0.25f).y, FloatNear(355, 0.01f));
}

TEST_F(BTweenTest, SwitchesAtItsPoints) {
	// The tween sits on the object it switches, so it has to run while that object is inactive.
	// Without points of its own it shows the object from 0.5 to 1 second.
	Ref<SceneObject> star = Make("Object 'Star' { active = false, BTweenActive { delay = 0.5, duration = 0.5 } }");
	Ref<BTweenActive> tween = star->Get<BTweenActive>();
	tween->Play(true);
	std::string shown;
	for (int i = 0; i < 4; i++) {
		Frames(1);
		shown += star->IsActiveSelf() ? "x" : "-";
	}
	EXPECT_EQ(shown, "-xx-");
}

TEST_F(BTweenTest, FindsWhatItMoves) {
	Ref<SceneObject> panel = Make("Object 'a' { RectTransform {}, CanvasGroup {}, Image {}, BTweenAlpha {} }");
	// With both an Image and a CanvasGroup at hand, the Image is the one that changes.
	panel->Get<BTweenAlpha>()->SetValue(0.25f);
	EXPECT_EQ(panel->Get<Image>()->Alpha(), 0.25f);
	EXPECT_EQ(panel->Get<CanvasGroup>()->Alpha(), 1);

	Ref<SceneObject> lamp = Make("Object 'a' { Light {}, BTweenColor {}, BTweenAlpha {} }");
	lamp->Get<BTweenColor>()->SetValue({0.004f, 0.004f, 0.001f, 1});
	EXPECT_FALSE(lamp->Get<Light>()->IsEnabled());
	lamp->Get<BTweenColor>()->SetValue({0.01f, 0.01f, 0.01f, 1});
	EXPECT_TRUE(lamp->Get<Light>()->IsEnabled());
	lamp->Get<BTweenAlpha>()->SetValue(0);
	EXPECT_EQ(lamp->Get<BTweenAlpha>()->Value(), 1) << "nothing there has an alpha";
}

TEST_F(BTweenTest, OffsetsLieOnTopOfOtherMovements) {
	for (bool reset : {true, false}) {
		Ref<SceneObject> box = Make(Format(R"(Object 'a' {{ RectTransform {{}},
			BTweenOffsetPosition {{ to = {{0, 10, 0}}, duration = 0.5, resetOnFinished = {} }} }})",
										   reset));
		Ref<BTweenOffsetPosition> jump = box->Get<BTweenOffsetPosition>();
		jump->Play(true);
		Frames(1);
		EXPECT_EQ(box->LocalPosition(), (Vector3{0, 5, 0}));
		// Stands for another movement, whose 7 must survive both plays. The tween adds to where
		// the object is: without a reset the first 10 stay and the second play makes them 20.
		box->SetLocalPosition(box->LocalPosition() + Vector3{7, 0, 0});
		Frames(1);
		jump->Play(true);
		Frames(2);
		EXPECT_EQ(box->LocalPosition(), (Vector3{7, reset ? 0.0f : 20.0f, 0}));
	}
}

TEST_F(BTweenTest, FollowsAnotherObject) {
	Ref<SceneObject> goal = SceneObject::Create("goal");
	goal->SetLocalPosition({10, 0, 0});
	Ref<BTweenTransform> way =
		Make("Object 'a' { BTweenTransform { duration = 1, parentWhenFinished = true } }")->Get<BTweenTransform>();
	way->To = goal;
	way->Play(true);
	Frames(1);
	EXPECT_EQ(way->Host().Position(), (Vector3{2.5f, 0, 0}));
	// The goal's place is read anew while the tween runs, so the end is 20 and not 10.
	goal->SetLocalPosition({20, 0, 0});
	Frames(3);
	EXPECT_EQ(way->Host().Position(), (Vector3{20, 0, 0}));
	EXPECT_EQ(way->Host().Parent(), goal);
}
