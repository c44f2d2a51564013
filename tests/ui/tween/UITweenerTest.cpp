/*
 * Pins down how the older UITweener kinds step, ease, loop and tell, and how UITweenGroup starts
 * and stops them together. Most timing tests lead a camera's angle from 0 to 100, so that it reads
 * as a percentage. A tweener is switched on while it plays and switches itself off at its end,
 * which is why the tests ask IsEnabled. Unlike the BTween kinds it takes a step within the call to
 * play, and the frame counts below include that step.
 */
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/Particles.h"
#include "engine/sound/AudioSource.h"
#include "game/ui/tween/legacy/Tweeners.h"
#include "game/ui/tween/legacy/UITweenGroup.h"
#include "tests/ExpectedLog.h"
#include "tests/ui/tween/TweenFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class UITweenerTest : public TweenFixture {
protected:
	// The step taken within a play goes by the length of the latest frame, so one frame of 0.25
	// seconds has to come first.
	UITweenerTest() { Frames(1); }

	// One that leads a camera's angle from 0 to 100, and notes each event with the angle at that moment.
	Ref<TweenFOV> MakeZoom(std::string_view fields) {
		const Ref<TweenFOV> zoom =
			Make(Format("Object 'Eye' {{ Camera {{}}, TweenFOV {{ enabled = false, from = 0, to = 100, {} }} }}",
						fields))
				->Get<TweenFOV>();
		// Reads the value when the event comes. It still shows the step before, because the events
		// are told ahead of the write.
		const auto note = [this, zoom](const char* event) {
			return [this, zoom, event] { events.push_back(Format("{} {}", event, zoom->value())); };
		};
		zoom->OnForwardFinished.AddEvent(note("forward"));
		zoom->OnReverseFinished.AddEvent(note("reverse"));
		zoom->OnLoop.AddEvent(note("loop"));
		zoom->OnFinished.AddEvent(note("finished"));
		return zoom;
	}

	std::vector<std::string> events;
};

TEST_F(UITweenerTest, StepsAtOnceAndTellsBeforeItWrites) {
	const Ref<TweenFOV> zoom = MakeZoom("delay = 0.5, duration = 1");
	zoom->PlayForward();
	EXPECT_EQ(zoom->value(), 0);
	Frames(1);
	// Three steps of 0.25 make 0.75 seconds. The delay takes 0.5 of them, and the rest is a
	// quarter of the way.
	EXPECT_EQ(zoom->value(), 25) << "a step for the play, one for its start, one for the frame";
	Frames(3);
	EXPECT_THAT(events, ElementsAre("forward 75", "finished 75"));
	EXPECT_EQ(zoom->value(), 100);
	EXPECT_FALSE(zoom->IsEnabled());
	zoom->Toggle();
	EXPECT_EQ(zoom->value(), 75);
}

TEST_F(UITweenerTest, LoopsWrapAndPingPongsTurn) {
	const Ref<TweenFOV> loop = MakeZoom("style = 'Loop'");
	loop->PlayForward();
	loop->Skip();
	EXPECT_THAT(events, ElementsAre("forward 25", "loop 25"));
	EXPECT_EQ(loop->value(), 0);
	// Would otherwise go on looping and add its events to the list that the next part checks.
	loop->SetEnabled(false);

	events.clear();
	MakeZoom("style = 'PingPong'")->PlayForward();
	Frames(6);
	// The far end is reached in the second frame and the start again in the sixth. Here the turn
	// tells no "loop".
	EXPECT_THAT(events, ElementsAre("forward 75", "reverse 25"));
}

TEST_F(UITweenerTest, EasesByItsMethod) {
	const struct {
		const char* fields;
		float share, angle;
	} cases[] = {{"method = 'EaseIn'", 0.5f, 29.29f},    {"method = 'EaseIn', steeperCurves = true", 0.5f, 8.58f},
				 {"method = 'EaseOut'", 0.5f, 70.71f},   {"method = 'EaseOut', steeperCurves = true", 0.5f, 91.42f},
				 {"method = 'EaseInOut'", 0.25f, 9.08f}, {"method = 'EaseInOut', steeperCurves = true", 0.25f, 1.65f},
				 {"method = 'BounceIn'", 0.545454f, 75}, {"method = 'BounceOut'", 0.454546f, 25},
				 {"curve = { {0, 0}, {1, 2} }", 1, 200}};
	// The steeper EaseIn is the square of the plain one: 0.2929 * 0.2929 is 0.0858. The last case
	// shows that a curve may lead past the end value.
	for (const auto& [fields, share, angle] : cases) {
		const Ref<TweenFOV> zoom = MakeZoom(fields);
		zoom->Sample(share, false);
		EXPECT_NEAR(zoom->value(), angle, 0.01f) << fields;
	}
}

TEST_F(UITweenerTest, EachKindMovesItsValue) {
	using Read = float (*)(SceneObject&);
	// Each case boils down to one number so that a single loop can check them. Width and height
	// round halves to the even number: 11.5 and 12.5 both give 12. The alpha stops at its end
	// value although the curve says 3, while the position goes past it: x is 2 * 3 and y is 4 *
	// 0.5, packed as 62.
	const struct {
		const char* content;
		Read read;
		float halfway;
	} cases[] = {
		{"Image {}, TweenAlpha { from = 0 }", [](SceneObject& o) { return o.Get<Image>()->Alpha(); }, 0.5f},
		{"Image {}, TweenAlpha { from = 0, to = 0.5, curve = { {0, 3}, {1, 3} } }",
		 [](SceneObject& o) { return o.Get<Image>()->Alpha(); }, 0.5f},
		{"CanvasGroup {}, TweenCanvasGroupAlpha { to = 0 }",
		 [](SceneObject& o) { return o.Get<CanvasGroup>()->Alpha(); }, 0.5f},
		{"Light {}, TweenColor { from = '#000000', to = '#010101' }",
		 [](SceneObject& o) { return float(o.Get<Light>()->IsEnabled()); }, 0},
		{"Image {}, TweenFill { to = 0 }", [](SceneObject& o) { return o.Get<Image>()->FillAmount(); }, 0.5f},
		{"TweenFill {}", [](SceneObject& o) { return o.Get<TweenFill>()->value(); }, 0},
		{"Camera {}, TweenOrthoSize { to = 5 }", [](SceneObject& o) { return o.Get<Camera>()->orthographicSize; }, 3},
		{"RectTransform {}, TweenWidth { from = 10, to = 13 }",
		 [](SceneObject& o) { return o.Get<RectTransform>()->Width(); }, 12},
		{"RectTransform {}, TweenHeight { from = 11, to = 14 }",
		 [](SceneObject& o) { return o.Get<RectTransform>()->Height(); }, 12},
		{"TweenPosition { to = {2, 4, 0}, separateAxes = true, separateCurve = { { {0, 3}, {1, 3} } } }",
		 [](SceneObject& o) { return o.Position().x * 10 + o.Position().y; }, 62},
		{"TweenScale { to = {3, 3, 3} }", [](SceneObject& o) { return o.LocalScale().z; }, 2},
		{"TweenRotation { to = {0, 270, 0} }", [](SceneObject& o) { return o.EulerAngles().y; }, 135},
		{"TweenRotation { to = {0, 270, 0}, quaternionLerp = true }", [](SceneObject& o) { return o.EulerAngles().y; },
		 315},
		{"TweenTransform { to = 'Goal' }, Object 'Goal' { position = {8, 0, 0} }",
		 [](SceneObject& o) { return o.Position().x; }, 4},
		{"AudioSource {}, TweenVolume { from = 0, to = 0.01 }",
		 [](SceneObject& o) { return float(o.Get<AudioSource>()->IsEnabled()); }, 0},
	};
	for (const auto& [content, read, halfway] : cases) {
		const Ref<SceneObject> object = Make(Format("Object 'Thing' {{ {} }}", content));
		object->Get<UITweenerAnimationCurve>()->Sample(0.5f, false);
		EXPECT_NEAR(read(*object), halfway, 0.01f) << content;
	}

	const ExpectedLog log({"TweenVolume needs an AudioSource to work with"});
	const Ref<UITweener> mute = Make("Object 'Mute' { TweenVolume {} }")->Get<UITweener>();
	mute->PlayForward();
	// Without an AudioSource it logs the message and switches itself off instead of running on.
	EXPECT_FALSE(mute->IsEnabled());
}

TEST_F(UITweenerTest, AFinishedMoveJoinsItsGoalAndTellsItsReceiver) {
	const Ref<SceneObject> stage = Make(R"(Object 'Stage' { Object 'Goal' { position = {8, 0, 0} },
		Object 'Next' { TweenScale { enabled = false, to = {3, 3, 3} } },
		Object 'Thing' { TweenTransform { enabled = false, to = 'Goal', parentWhenFinished = true,
			eventReceiver = 'Next', callWhenFinished = 'PlayForward' } } })");
	const Ref<SceneObject> thing = stage->Find("Thing"), goal = stage->Find("Goal");
	thing->Get<UITweener>()->PlayForward();
	Frames(1);
	EXPECT_FALSE(thing->IsBelow(*goal));
	// One of these frames ends the move, and the others give 'Next', which that end has started,
	// the time for its own tween.
	Frames(8);
	EXPECT_TRUE(thing->IsBelow(*goal));
	EXPECT_EQ(thing->Position().x, 8);
	EXPECT_EQ(stage->Find("Next")->LocalScale().x, 3);
}

TEST_F(UITweenerTest, TriggersSwitchAnObjectAndPutItBack) {
	const Ref<SceneObject> object = Make(R"(Object 'Timer' { Object 'Lamp' { active = false },
		TweenActive { enabled = false, target = 'Lamp', delay = 0.6, duration = 1.4,
			triggers = { { time = 0, active = true }, { time = 1, active = false } } } })");
	const auto watch = [&](bool forward) {
		std::string seen;
		object->Get<UITweener>()->Play(forward);
		// Notes the lamp before each frame until the tweener has switched itself off.
		for (; object->Get<UITweener>()->IsEnabled(); Frames(1)) seen += object->Child(0).IsActiveSelf() ? '#' : '.';
		return seen;
	};
	EXPECT_EQ(watch(true), ".####.");
	// The delay lies at the front of the timeline, so on the way back it comes last. The lamp goes
	// off again there, which gives the two dots at the end.
	EXPECT_EQ(watch(false), ".####..");
}

TEST_F(UITweenerTest, AGroupActsOnAllThatItHasStarted) {
	const Ref<SceneObject> window = Make(R"(Object 'Window' {
		UITweenGroup { containers = { { groupID = 'In', tweeners = { 'Short', 'Long' } }, { groupID = 'Out', tweeners = { 'Other' } } } },
		Object 'Short' { TweenScale { duration = 2 } },
		Object 'Long' { TweenScale { duration = 4, tweenGroup = 'Slow' } },
		Object 'Other' { TweenScale { duration = 9 } } })");
	const Ref<UITweenGroup> group = window->Get<UITweenGroup>();
	const auto running = [&] {
		std::string names;
		for (const auto& tweener : window->GetAllBelow<UITweener>()) {
			if (tweener->IsEnabled()) names += tweener->Host().Name();
		}
		return names;
	};
	// The group holds its tweeners still until it plays them, although the content doesn't switch
	// them off.
	EXPECT_EQ(running(), "");
	group->Play("In");
	group->Play("Nothing");
	EXPECT_EQ(running(), "ShortLong");
	// The question goes by the tweener's own tweenGroup, not by the groupID it was played with.
	EXPECT_TRUE(group->IsPlaying("Slow") && !group->IsPlaying("In"));

	group->SetOnFinishedAction("In", [&] { events.push_back(running()); });
	group->Play("Out");
	group->Pause();
	EXPECT_FALSE(group->IsPlaying());
	window->Find("Other")->SetActive(false);
	group->Resume();
	// Three seconds are enough for 'Short' with its 2 but not for 'Long' with its 4. 'Other' sits
	// on an inactive object and isn't resumed.
	Frames(12);
	EXPECT_EQ(running(), "Long");
	group->Skip();
	// Two tweeners belong to 'In', yet the action comes once, after the last of them has ended.
	EXPECT_THAT(events, ElementsAre(""));
}

TEST_F(UITweenerTest, ParticlesShowWhileTheyPlayAndBeginAnewInALoop) {
	const Ref<SceneObject> sparks = Make(R"(Object 'Sparks' { TweenParticle { style = 'Loop', duration = 2 },
		ParticleSystem { playOnAwake = false, rate = 8, life = 9 },
		Object 'Shown' { ParticleSystem { maximum = 50 }, UIParticleSystem { maxParticles = 20 } } })");
	const Ref<TweenParticle> tweener = sparks->Get<TweenParticle>();
	const Ref<ParticleSystem> system = sparks->Get<ParticleSystem>();
	EXPECT_FALSE(sparks->Child(0).IsActiveSelf());

	tweener->Reverse(); // one that never played points backward
	tweener->Play(true);
	Frames(6);
	EXPECT_TRUE(tweener->IsPlayInternal() && sparks->Child(0).IsActiveSelf());
	EXPECT_EQ(sparks->Child(0).Get<ParticleSystem>()->maximum, 20);
	// At 8 a second, 1.5 seconds bring about 12 particles.
	EXPECT_GE(system->Count(), 10);
	Frames(1);
	// With a life of 9 seconds none has died of age, so the drop comes from the new round. One
	// frame adds at most 8 * 0.25, which is 2.
	EXPECT_LE(system->Count(), 2);

	tweener->OnPause();
	EXPECT_FALSE(tweener->IsPlayInternal() || sparks->Child(0).IsActiveSelf());
}

TEST_F(UITweenerTest, ARectangleMovesByWholeUnits) {
	const Ref<SceneObject> object = Make("Object 'Thing' { position = {1, 1, 7} }");
	TweenerUtility::MoveRect(*object, 2.5f, -2.5f);
	// Halves go up, also below zero: 3.5 becomes 4 and -1.5 becomes -1. The depth of 7 is kept.
	EXPECT_EQ(object->LocalPosition(), Vector3(4, -1, 7));
}

} // namespace
