/*
 * Drives windows and widgets with the mouse, the keyboard and a pad, and checks what the player
 * would see or what a dialog reports. The fixture is itself a PlayedGame, so each test has a game
 * of its own and calls Tap, Press or Seconds directly. A test opens a sample scene or a dialog,
 * lets it come in, sends input and then reads the widgets or the value its callback has stored.
 */
#include "tests/PlayedGame.h"

#include "engine/canvas/PointerHand.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/canvas/TextField.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/ui/UIManager.h"
#include "game/ui/widget/CommonSlider.h"
#include "masterdata/MsgId.h"
#include "masterdata/TipsDialogParam.h"

#include <gtest/gtest.h>

namespace {

struct DesktopTest : testing::Test, PlayedGame {
	void Enter(const char* scene) {
		Scene::Load(scene).Forget();
		Seconds(1.5f);
	}
	static Rect AreaOf(const Component& component) { return RectTransform::Of(component.Host()).ScreenArea(); }
};

}

TEST_F(DesktopTest, TheWheelAndTheBarScrollAList) {
	Enter("Assets/Scenes/samples/ListSample.lua");
	const Ref<ScrollBar> bar = World::Find<ScrollBar>();
	const Rect track = AreaOf(*bar);
	ASSERT_EQ(bar->Value(), 1);
	// The wheel turns 300 to the left of the bar's centre, away from the bar, so the bar has to
	// follow the list.
	ScriptedInput::Pinch(track.Center() - Vector2(300, 0), -108);
	Seconds(1);
	EXPECT_LT(bar->Value(), 1);

	// The drag ends 50 beyond the track, so the bar must stop at 0 however far the wheel has
	// brought it already.
	Drag({track.Center().x, track.Max().y - 5}, {track.Center().x, track.y - 50});
	Seconds(1);
	EXPECT_NEAR(bar->Value(), 0, 0.01f);
}

TEST_F(DesktopTest, AClickOnASlidersTrackBringsTheHandleThere) {
	Enter("Assets/Scenes/samples/KitSample.lua");
	const Ref<CommonSlider> slider = World::Find<CommonSlider>();
	const Rect track = AreaOf(*slider);
	// Both ends are tried, so a handle that already stood at one of them can't pass the test
	// without moving.
	for (const float x : {track.Max().x - 45, track.x + 45}) {
		Tap({x, track.Center().y});
		EXPECT_NEAR(RectTransform::Of(*slider->Host().Find("Handle")).ScreenArea().Center().x, x, 30);
	}
}

TEST_F(DesktopTest, ThePointerIsAHandOverWhatCanBeClicked) {
	UIManager::Instance()->OpenTipsDialog(TIPSDIALOGPARAM::Tips_Com_001, nullptr);
	Seconds(2);
	const Rect card = RectTransform::Of(Find("TipsDialog/Window")).ScreenArea();
	EXPECT_TRUE(PointerHand::IsAt(card.Center()));
	EXPECT_FALSE(PointerHand::IsAt(card.Min() - Vector2(20, 20)));
	const Vector2 anywhere = card.Min() + Vector2(150, 200);
	Tap(anywhere);
	EXPECT_TRUE(Shows("ArrowL")) << "the first click turns the page";
	Tap(anywhere);
	Seconds(1);
	EXPECT_FALSE(Shows("TipsDialog")) << "and the last one closes the card";
}

// The game ends with the test, and must log no error as it does.
TEST_F(DesktopTest, TheGameCanBeClosedWhileANameIsEdited) {
	UIManager::Instance()->OpenInputFieldDialog("Ada", nullptr, true, true, MsgId::UI_INPUT_NAME);
	Seconds(1);
	Type("m");
}

TEST_F(DesktopTest, TypingBeginsToEditAName) {
	std::string name;
	UIManager::Instance()->OpenInputFieldDialog(
		"Ada", [&](DialogButton, const std::string& text) { name = text; }, true, true, MsgId::UI_INPUT_NAME);
	Seconds(1);
	// The key is down while its character arrives, as on a real keyboard, so the edit must take
	// the letter without the dialog being cancelled.
	ScriptedInput::Press(Key::C); // the keyboard's cancel button, anywhere else
	Type("c");
	ScriptedInput::Release(Key::C);
	Type("y\U00013000"); // no font has hieroglyphs
	// The first Enter only ends the edit; the second presses the button. The result holds neither
	// "Ada", which the typing replaces, nor the character without a glyph.
	for (int presses = 0; presses < 2; presses++) {
		Press(Key::Enter);
		Seconds(0.5f);
	}
	Seconds(1);
	EXPECT_EQ(name, "cy");
}

TEST_F(DesktopTest, TheEnterThatEndsAnEditShowsWhatTheNextOneWillPress) {
	UIManager::Instance()->OpenInputFieldDialog("Ada", nullptr, true, true, MsgId::UI_INPUT_NAME);
	Seconds(1);
	Tap("Tap"); // the field
	Type("Cy");
	Seconds(0.5f);
	EXPECT_FALSE(Shows("OK/Glow"));
	Press(Key::Enter);
	Seconds(0.5f);
	EXPECT_TRUE(Shows("OK/Glow"));
}

TEST_F(DesktopTest, APadBeginsAnEditAndEndsIt) {
	std::string name;
	UIManager::Instance()->OpenInputFieldDialog(
		"Ada", [&](DialogButton, const std::string& text) { name = text; }, true, true, MsgId::UI_INPUT_NAME);
	Seconds(1);
	// Up moves the cursor to the field and A begins the edit there.
	Press(PadButton::Up);
	Press(PadButton::A);
	Seconds(0.5f);
	EXPECT_TRUE(TextField::Selected());
	Type("Cy");
	for (int presses = 0; presses < 2; presses++) {
		// Checked before both presses: after the first A the edit is over but the dialog must not
		// have answered yet.
		EXPECT_EQ(name, "");
		Press(PadButton::A);
		Seconds(1);
	}
	EXPECT_EQ(name, "Cy");
}

TEST_F(DesktopTest, APadEndsTheEditThatAClickHasBegun) {
	// An optional tells a dialog that hasn't answered from one that has answered with an empty
	// text. B must end the edit without answering, and A then confirms the unchanged name.
	std::optional<std::string> name;
	UIManager::Instance()->OpenInputFieldDialog(
		"Ada", [&](DialogButton, const std::string& text) { name = text; }, false, true, MsgId::UI_INPUT_NAME);
	Seconds(1);
	Tap("Tap"); // the field
	Seconds(0.5f);
	Press(PadButton::B);
	Seconds(0.5f);
	EXPECT_FALSE(name);
	Press(PadButton::A);
	Seconds(1);
	EXPECT_EQ(name, "Ada");
}

TEST_F(DesktopTest, ThePlaytesterChoosesAButtonByItsTextWithEveryDevice) {
	for (const Device device : {Device::Touch, Device::Pad, Device::Keyboard}) {
		SetDevice(device);
		// The callback writes to this local by reference, so the loop waits for the answer before
		// the variable goes out of scope.
		std::optional<DialogButton> answer;
		UIManager::Instance()->OpenCommonDialog(
			{.text = "Go home?", .closed = [&](DialogButton button) { answer = button; }});
		if (device != Device::Touch) Push({0, 1}, 0.1f); // The cursor shows once the device is used.
		Choose("No");
		WaitUntil("it is answered", [&] { return answer.has_value(); });
		EXPECT_EQ(answer, DialogButton::No);
	}
	// The dialog must be gone, so a wait of one second for its text has to fail.
	EXPECT_THROW(WaitFor("Go home?", 1), std::runtime_error);
}
