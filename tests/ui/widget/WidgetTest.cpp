/*
 * Puts single widgets on an otherwise empty screen and works them with scripted keys and touches.
 * Show turns a piece of Lua into a screen and hands back the component under test. PutDown and
 * Lift split a tap in two, so that a test can act while the finger is down. Tests of clicks
 * compare the whole list, so a click too many fails as surely as a missing one.
 */
#include "engine/assets/Template.h"
#include "engine/base/Text.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "game/ui/widget/CommonSlider.h"
#include "game/ui/widget/InOutController.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtons.h"
#include "game/ui/widget/UICancelPanel.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

#include <memory>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A screen built with the kit, and a finger.
class WidgetTest : public testing::Test {
protected:
	template <class T>
	Ref<T> Show(std::string_view widget) {
		// The doubled braces come out as single ones in the Lua text, and the widget goes where
		// the {} stands. The template is gone when Show returns; the copy made from it stays.
		const std::unique_ptr<Template> content(Template::Parse(
			Format("local kit = Include 'ui/Kit'\nObject 'Screen' {{ kit.Screen(100), {} }}", widget), "test.lua"));
		Ref<SceneObject> screen = content->Roots()[0]->Copy();
		// Lets the new screen start and be laid out before a test asks where things are.
		player.Frames(2);
		return screen->GetBelow<T>();
	}
	void PutDown(std::string_view name) {
		ScriptedInput::Touch(0, PlayedGame::Find(name).Get<RectTransform>()->ScreenArea().Center());
		player.Frames(1);
	}
	void Lift() {
		ScriptedInput::Lift(0);
		player.Frames(2);
	}

	PlayedGame player;
	std::vector<int> clicks;
};

}

TEST_F(WidgetTest, AKeyCapShowsWhileSomebodyPlaysWithKeys) {
	const auto cap =
		Show<OperateGuideIcon>("kit.KeyCap('Cap', kit.At('Center', 0, 0, 60, 60), 'Submit', 'GUIDE_CHOOSE')");
	const Ref<SceneObject> button = cap->Host().Find("Button");
	player.Press(Key::Enter);
	player.Seconds(0.2f);
	EXPECT_TRUE(button->IsActiveSelf());
	// The tap lands far from the cap in the middle: what hides the button is the change of device,
	// not a hit.
	player.Tap(Vector2{100, 100});
	player.Seconds(0.2f);
	EXPECT_FALSE(button->IsActiveSelf());
}

TEST_F(WidgetTest, AButtonClicksOnceForEachPress) {
	Ref<CommonUIButton> button = Show<CommonUIButton>("kit.Button('Buy', kit.At('Center', 0, 0, 300, 100), 'Buy')");
	// The action is handed this number, so a 7 in the list stands for one click of this button.
	button->SetInputIndex(7);
	button->Init([this](int index) { clicks.push_back(index); });
	player.Tap("Buy");
	EXPECT_THAT(clicks, ElementsAre(7));

	PutDown("Buy"); // slides off
	// The same finger moves away from the button before it lifts, so the press ends without a
	// click.
	ScriptedInput::Touch(0, {100, 100});
	player.Frames(1);
	Lift();
	EXPECT_THAT(clicks, ElementsAre(7));

	button->Disable();
	player.Tap("Buy");
	EXPECT_THAT(clicks, ElementsAre(7));
	button->Enable();
	PutDown("Buy");
	button->Disable(); // after the press
	Lift();
	EXPECT_THAT(clicks, ElementsAre(7)) << "its icon takes the touch now";
}

TEST_F(WidgetTest, AClickThatClicksAgainRunsOnce) {
	Ref<CommonUIButton> button = Show<CommonUIButton>("kit.Button('Buy', kit.At('Center', 0, 0, 300, 100), 'Buy')");
	button->Init([&](int) {
		clicks.push_back(1);
		// A call from inside the running action is ignored; otherwise it would call itself without
		// end. Each call from outside therefore adds a single 1.
		button->InvokeOnClick();
		button->ResetClickAction();
	});
	button->InvokeOnClick();
	button->InvokeOnClick();
	EXPECT_THAT(clicks, ElementsAre(1, 1)) << "the action stays unless it sets another";
	// The first call runs the outer action, which adds nothing and only puts the inner one in its
	// place. The second call runs that one, so two calls add a single 2.
	button->SetClickAction([&](int) { button->SetClickAction([&](int) { clicks.push_back(2); }); });
	button->InvokeOnClick();
	button->InvokeOnClick();
	EXPECT_THAT(clicks, ElementsAre(1, 1, 2));
}

TEST_F(WidgetTest, SelectionHasItsLook) {
	Ref<CommonUIButton> button = Show<CommonUIButton>("kit.Button('Buy', kit.At('Center', 0, 0, 300, 100), 'Buy')");
	button->Init();
	button->Disable();
	// A disabled button can still be selected. It has a state of its own for that, with the same
	// glow and cursor.
	button->SelectSetCursor();
	EXPECT_EQ(button->CurrentState(), UIButtonBase::State::DisableSelect);
	EXPECT_TRUE(PlayedGame::Shows("Glow") && PlayedGame::Shows("Cursor"));
	button->Enable();
	button->Unselect();
	EXPECT_EQ(button->CurrentState(), UIButtonBase::State::Unselect);
	EXPECT_FALSE(PlayedGame::Shows("Glow") || PlayedGame::Shows("Cursor"));
}

TEST_F(WidgetTest, ASwitchIsTurnedBeforeAnybodyHears) {
	Ref<UIButtonToggle> toggle =
		Show<UIButtonToggle>(R"(Object 'Switch' { kit.At('Center', 0, 0, 100, 100), BTweenGroup {},
		Image { touchable = true }, UIButtonToggle { toggleObject = 'Mark' }, Object 'Mark' { active = false } })");
	// Active is read inside the action, so the list tells which came first: 1, 0 if the switch
	// turns before the call, and 0, 1 if it turned after.
	toggle->Init([&](int) { clicks.push_back(toggle->Active); });
	player.Tap("Switch");
	EXPECT_TRUE(PlayedGame::Shows("Mark"));
	player.Tap("Switch");
	EXPECT_THAT(clicks, ElementsAre(1, 0));
}

TEST_F(WidgetTest, ASliderFollowsTheFingerInSteps) {
	struct Listener : ISliderListener {
		// Writes the number straight back into the slider that reports it, so setting a value here
		// must not lead to an endless round of calls.
		void OnNumChanged(int num) override { slider->SetValueInt(num); }
		Ref<CommonSlider> slider;
	} listener;
	Ref<CommonSlider> slider = Show<CommonSlider>("kit.Slider('Slider', kit.At('Center', 0, 0, 484, 100))");
	listener.slider = slider;
	slider->Initialize(&listener);
	slider->SetMinMax(0, 10); // 400 pixels of way: 40 a step
	EXPECT_EQ(slider->ValueInt(), 0);
	const auto drag = [&](float way) {
		player.Frames(1); // the finger meets what the screen shows
		const Vector2 from = PlayedGame::Find("Handle").Get<RectTransform>()->ScreenArea().Center();
		player.Drag(from, from + Vector2{way, 0});
		return slider->ValueInt();
	};
	// 115 pixels are 2.9 steps of 40, which round to 3. The 900 pixels after that go far beyond
	// the end and stop at 10.
	EXPECT_EQ(drag(115), 3);
	EXPECT_EQ(PlayedGame::TextOf("Handle"), "3");
	EXPECT_EQ(drag(900), 10);
	slider->SetValueInt(0);
	// The value now moves in fives, and a five that is not reached does not count: 150 pixels are
	// 3.75 steps and give 0, while 210 are 5.25 and give 5.
	slider->SetRaiseRate(5);
	EXPECT_EQ(drag(150), 0);
	EXPECT_EQ(drag(210), 5);
}

TEST_F(WidgetTest, ATapAnywhereGoesOn) {
	Ref<UICancelPanel> panel = Show<UICancelPanel>("Object 'Skip' { kit.Fill(), Image {}, UICancelPanel {} }");
	panel->SetActive(true);
	// While locked, the panel ignores the tap and does not remember it; the same tap counts once
	// the lock is off.
	panel->IsLock = true;
	player.Tap({300, 300});
	EXPECT_FALSE(panel->IsCanceled());
	panel->IsLock = false;
	player.Tap({300, 300});
	EXPECT_TRUE(panel->IsCanceled());
}

TEST_F(WidgetTest, APanelComesStaysAndGoes) {
	Ref<InOutController> panel =
		Show<InOutController>(R"(Object 'Letter' { kit.At('Center', 0, 0, 500, 500), BTweenGroup {}, CanvasGroup {},
		kit.InAndOut(), InOutController { tweens = '.', canvasGroup = '.', ignoreTimeScale = true } })");
	EXPECT_FALSE(PlayedGame::Shows("Letter"));
	panel->In();
	// The state changes with the call itself, before a frame has run. Half a second is enough for
	// either movement to end, after which In becomes Wait and the way out ends in Hide.
	EXPECT_EQ(panel->CurrentState(), InOutController::State::In);
	player.Seconds(0.5f);
	EXPECT_EQ(panel->CurrentState(), InOutController::State::Wait);
	panel->Out();
	player.Seconds(0.5f);
	EXPECT_EQ(panel->CurrentState(), InOutController::State::Hide);
}
