/*
 * Puts fingers on a small canvas and checks which elements hear of it, in what order, and what the
 * touch object itself announces. Element callbacks and the global events write into one shared
 * list, so a test can compare their order across both. Swipe plays a whole touch, one frame for
 * each place and one for the lift, and returns what was heard. Flicks go on after the lift, so
 * some tests run further frames and look at the list again.
 */
#include "game/services/input/InputTouch.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Template.h"
#include "engine/input/ScriptedInput.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/input/InputTouchTarget.h"

#include <gmock/gmock.h>

#include <memory>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A wide panel and, in front of it, a button on its left half. Fingers tap, drag and flick them.
class InputTouchTest : public testing::Test {
protected:
	InputTouchTest() {
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		Assets::LoadNow<SceneObject>("Prefab/Util/InputSystemManager")->Copy();
		// The touch object belongs to the manager; the fixture keeps a plain pointer to it.
		touch = &InputSystemManager::Instance()->PlayerTouch();
		const std::unique_ptr<Template> content(Template::Parse(R"(
			Object 'Canvas' {
				Canvas {},
				Object 'Panel' {
					RectTransform { anchors = 'BottomLeft', pivot = {0, 0}, size = {800, 400} },
					Image { touchable = true }, InputTouchTarget {},
				},
				Object 'Button' {
					RectTransform { anchors = 'BottomLeft', pivot = {0, 0}, size = {400, 400} },
					Image { touchable = true }, InputOnceFlickTarget {},
				},
			})",
																"panel.lua"));
		// A copy is needed because the template goes away at the end of this constructor.
		canvas = content->Roots()[0]->Copy();
		panel = Listen("Panel");
		button = Listen("Button");
		touch->Started().Subscribe([this](InputTouch&) { events.push_back("started"); });
		touch->Ended().Subscribe([this](InputTouch&) { events.push_back("ended"); });
		touch->StartedForbidden().Subscribe([this](InputTouch&) { events.push_back("forbidden"); });
		Frames(3);
	}

	Ref<InputTouchTarget> Listen(const std::string& name) {
		// The button carries an InputOnceFlickTarget, which is found here by its base type, so one
		// function serves both elements.
		const Ref<InputTouchTarget> target = canvas->Find(name)->Get<InputTouchTarget>();
		const auto note = [this, name](const char* event) {
			return [this, name, event](InputTouch&, InputTouchTarget&) { events.push_back(name + " " + event); };
		};
		target->OnPressCallback = note("press");
		target->OnReleaseCallback = note("release");
		target->OnExitCallback = note("exit");
		target->OnFlickCallback = [this, name](Vector2 flick) {
			events.push_back(name + " flick");
			flicks.push_back(flick);
		};
		return target;
	}

	void Frames(int count) {
		for (int i = 0; i < count; i++) engine.Frame(1.0f / 60);
	}
	// Puts the first finger down, leads it from place to place in a frame each, and lifts it.
	std::vector<std::string> Swipe(std::initializer_list<Vector2> places) {
		events.clear();
		for (Vector2 place : places) {
			ScriptedInput::Touch(0, place);
			Frames(1);
		}
		ScriptedInput::Lift(0);
		Frames(1);
		// Returns a copy. The list goes on growing in later frames until it is cleared, and flicks
		// isn't cleared here at all.
		return events;
	}

	Engine engine{{}};
	InputTouch* touch;
	Ref<SceneObject> canvas;
	Ref<InputTouchTarget> panel, button;
	std::vector<std::string> events;
	std::vector<Vector2> flicks;
};

}

TEST_F(InputTouchTest, OnlyTheFrontMostElementActs) {
	// Elements hear of a press before Started and of a release before Ended. At x = 100 the button
	// covers the panel, at x = 600 only the panel is there, and y = 900 is above both, which
	// leaves the global events.
	EXPECT_THAT(Swipe({{100, 100}}), ElementsAre("Button press", "started", "Button release", "ended"));
	EXPECT_THAT(Swipe({{600, 100}}), ElementsAre("Panel press", "started", "Panel release", "ended"));
	EXPECT_THAT(Swipe({{100, 900}}), ElementsAre("started", "ended"));

	panel->SetIgnoreLayerOrder(true);
	EXPECT_THAT(Swipe({{100, 100}}),
				ElementsAre("Button press", "Panel press", "started", "Button release", "Panel release", "ended"));
	button->SetActiveTouch(false);
	EXPECT_THAT(Swipe({{100, 100}}), ElementsAre("Panel press", "started", "Panel release", "ended"));
}

TEST_F(InputTouchTest, ATouchThatSlidesAwayReleasesNothing) {
	// The button ends at y = 400, so the step from 395 to 405 leaves it. Exit comes once, though
	// the finger stays outside for three frames, and it takes the place of the release.
	const auto slide = {Vector2{100, 390}, Vector2{100, 395}, Vector2{100, 405}, Vector2{100, 405}, Vector2{100, 405}};
	EXPECT_THAT(Swipe(slide), ElementsAre("Button press", "started", "Button exit", "ended"));
}

TEST_F(InputTouchTest, AFlickFadesAndEndsWithANewTouch) {
	panel->SetIgnoreLayerOrder(true);
	const auto swipe = {Vector2{100, 100}, Vector2{200, 100}, Vector2{300, 100}};
	EXPECT_THAT(Swipe(swipe),
				ElementsAre("Button press", "Panel press", "started", "ended", "Button flick", "Panel flick"));
	// The button's flick, since it is reported before the panel's.
	EXPECT_EQ(flicks[0], (Vector2{66.5f, 0}));
	events.clear();
	Frames(40);
	EXPECT_EQ(std::count(events.begin(), events.end(), "Button flick"), 0) << "it reports one flick a touch";
	// The panel reports its flick again in each frame while it fades: 31 times here, after the one
	// during the swipe. Then it gets an exit, as the end of the touch for this element.
	EXPECT_EQ(std::count(events.begin(), events.end(), "Panel flick"), 31);
	EXPECT_EQ(events.back(), "Panel exit");

	Swipe(swipe);
	// Three frames in, the flick is still running. The new touch first ends it for both elements,
	// even for the button that it doesn't hit, and then presses the panel. After that no flick may
	// be left over.
	Frames(3);
	const std::vector<std::string> next = Swipe({{600, 100}});
	EXPECT_THAT(std::vector(next.begin(), next.begin() + 3), ElementsAre("Button exit", "Panel exit", "Panel press"));
	events.clear();
	Frames(3);
	EXPECT_THAT(events, IsEmpty());
}

TEST_F(InputTouchTest, AMouseThatMovesWhileItClicksStillClicks) {
	// Steps of 40 a frame remain a click, while steps of 100 make a flick in the test before.
	// Without a flick callback on the button, the fast swipe counts as a click as well.
	EXPECT_THAT(Swipe({{100, 100}, {140, 100}, {180, 100}}),
				ElementsAre("Button press", "started", "Button release", "ended"));
	button->OnFlickCallback = nullptr;
	EXPECT_THAT(Swipe({{100, 100}, {200, 100}, {300, 100}}),
				ElementsAre("Button press", "started", "Button release", "ended"))
		<< "a flick would reach nobody: the panel is covered";
}

TEST_F(InputTouchTest, ElementsAreDraggedALittleAfterThePress) {
	int drags = 0;
	button->OnDragCallback = [&](InputTouch&, InputTouchTarget&) { drags++; };
	for (int touches = 0; touches < 2; touches++) {
		drags = 0;
		// The finger rests in one place, so the drag comes from time and not from movement: not
		// yet after two frames, but within nine. The second round checks that the wait starts
		// anew.
		ScriptedInput::Touch(0, {100, 100});
		Frames(2);
		EXPECT_EQ(drags, 0) << "also with the second touch";
		Frames(7);
		EXPECT_GT(drags, 0);
		ScriptedInput::Lift(0);
		Frames(1);
	}
}

TEST_F(InputTouchTest, ForbiddenTouchesAreOnlyAnnounced) {
	touch->SetForbidTouch(true);
	EXPECT_THAT(Swipe({{100, 100}, {200, 100}, {300, 100}}), ElementsAre("forbidden"));
	Frames(5);
	EXPECT_THAT(events, ElementsAre("forbidden"));
	touch->SetForbidTouch(false);

	events.clear();
	ScriptedInput::Touch(0, {100, 100});
	Frames(1);
	touch->SetForbidTouch(true); // while a finger is down: nothing stays pressed
	ScriptedInput::Lift(0);
	Frames(1);
	// The button gets an exit instead of a release, and Ended isn't announced for the broken
	// touch.
	EXPECT_THAT(events, ElementsAre("Button press", "started", "Button exit"));
	touch->SetForbidTouch(false);

	touch->SetActiveDevMode(true);
	EXPECT_THAT(Swipe({{100, 100}}), ElementsAre("ended"));
}

TEST_F(InputTouchTest, ALiftedFingerCanStillBeAsked) {
	Vector2 end, move;
	touch->Ended().Subscribe([&](InputTouch& ended) {
		// Within Ended the lifted finger still has its position, though it is no longer in
		// progress and there is no current index. One frame later GetPosition returns false and
		// sets the vector to zero.
		EXPECT_TRUE(ended.GetPosition(0, end));
		EXPECT_FALSE(ended.IsInProgressTouch(0));
		EXPECT_EQ(ended.GetCurrentIndex(), -1);
		move = ended.GetMoveDistanceRate(0);
	});
	Swipe({{960, 540}, {960 + 480, 540}});
	EXPECT_EQ(end, (Vector2{1440, 540}));
	// A rate and not a distance: 480 / 1920 = 0.25.
	EXPECT_EQ(move, (Vector2{0.25f, 0}));
	Frames(1);
	EXPECT_FALSE(touch->GetPosition(0, end));
	EXPECT_EQ(end, Vector2::Zero);
}

TEST_F(InputTouchTest, TwoMovingFingersPinchUntilAThirdComes) {
	std::vector<float> steps;
	touch->Pinched().Subscribe([&](InputTouch& pinched) { steps.push_back(pinched.GetPinchDelta()); });
	ScriptedInput::Touch(0, {500, 900});
	ScriptedInput::Touch(1, {600, 900});
	Frames(1);
	EXPECT_EQ(touch->GetPinchCenter(), (Vector2{550, 900}));
	for (int i = 1; i <= 2; i++) {
		ScriptedInput::Touch(0, {500 - 10.0f * i, 900});
		ScriptedInput::Touch(1, {600 + 10.0f * i, 900});
		if (i == 2) ScriptedInput::Touch(2, {100, 900});
		Frames(1);
	}
	// The first step is 0, as both fingers have just landed. Then their distance grows from 100 to
	// 120, which gives 20. In the last frame it would grow to 140, but the third finger ends the
	// pinch with a 0.
	EXPECT_THAT(steps, ElementsAre(0, 20, 0));
	EXPECT_FALSE(touch->IsPinching());
	Frames(2);
	EXPECT_EQ(steps.size(), 3u);
}
