/*
 * Plays pads, keys, fingers and typed text through ScriptedInput and checks what the game's
 * actions and the devices report. Scripted events wait until a frame is run, so the tests
 * alternate between queueing input, calling Frame and asking. The fixture loads the real
 * Controls.lua into a PlayerInput, whose current map decides which actions listen. The last test
 * needs no engine and only parses faulty controls.
 */
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/input/InputSystem.h"
#include "engine/input/PlayerInput.h"
#include "engine/input/ScriptedInput.h"
#include "engine/input/TextEntry.h"
#include "engine/input/Touchscreen.h"

#include <gmock/gmock.h>

#include <memory>
#include <stdexcept>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// The game's own controls, with devices played by the test.
class InputTest : public testing::Test {
protected:
	InputTest() {
		const std::unique_ptr<Template> content(
			Template::Parse("Object 'Input' { PlayerInput { actions = 'Assets/input/Controls.lua' } }", "input.lua"));
		input = content->Roots()[0]->Copy()->Get<PlayerInput>();
	}

	void Frame() { engine.Frame(1.0f / 60); }
	// Both names must exist in Controls.lua, since the results of Find are used unchecked.
	InputAction& Action(const char* map, const char* name) { return *input->Actions()->Find(map)->Find(name); }

	// Declared before the input, so that the engine is there first and goes last.
	Engine engine{{}};
	Ref<PlayerInput> input;
};

}

TEST_F(InputTest, APressIsFreshForOneFrameAndNeverTooShort) {
	const InputAction& submit = Action("UI", "Submit");
	input->SwitchCurrentMap("UI");
	const int pad = ScriptedInput::AddPad();
	ScriptedInput::Press(pad, PadButton::A);
	ScriptedInput::Release(pad, PadButton::A); // together with the press, and yet seen a frame later
	EXPECT_FALSE(submit.IsPressed());

	Frame();
	EXPECT_TRUE(submit.IsPressed() && submit.WasPressedThisFrame() && submit.WasPerformedThisFrame());
	// The release was held back for this frame, so that the press lasted a whole one and code that
	// asks once per frame couldn't miss it.
	Frame();
	EXPECT_FALSE(submit.IsPressed() || submit.WasPressedThisFrame() || submit.IsInProgress());
	EXPECT_TRUE(submit.WasReleasedThisFrame());
	Frame();
	EXPECT_FALSE(submit.WasReleasedThisFrame());
}

TEST_F(InputTest, OnlyTheCurrentMapListens) {
	const InputAction& talk = Action("Player", "East");
	const InputAction& submit = Action("UI", "Submit");
	const InputAction& move = Action("Player", "Move");
	const int pad = ScriptedInput::AddPad();
	ScriptedInput::Press(pad, PadButton::A);
	ScriptedInput::Push(pad, PadStick::LeftStick, {0, 1});
	Frame();
	EXPECT_TRUE(talk.WasPressedThisFrame());
	EXPECT_EQ(move.Value(), (Vector2{0, 1}));

	input->SwitchCurrentMap("UI");
	// No frame has run since the switch: the old map lets go of its actions at once.
	EXPECT_FALSE(talk.IsPressed() || talk.WasPressedThisFrame() || move.IsInProgress());
	Frame();
	// The pad's A is both East in the one map and Submit in the other, and the stick both moves
	// and navigates. Without this rule the press that opens a menu would also choose something in
	// it.
	EXPECT_FALSE(submit.IsPressed() || Action("UI", "Navigate").WasPressedThisFrame()) << "held since before";
	EXPECT_TRUE(Gamepad::Current()->IsPressed(PadButton::A));

	ScriptedInput::Release(pad, PadButton::A);
	ScriptedInput::Press(pad, PadButton::A);
	// Release and press were queued together. The first frame brings the release and the second
	// the new press, which now counts for this map.
	Frame();
	Frame();
	EXPECT_TRUE(submit.WasPressedThisFrame());

	input->SwitchCurrentMap("Player");
	EXPECT_EQ(move.Value(), (Vector2{0, 1})) << "a held stick goes on at once";
	EXPECT_THROW(input->SwitchCurrentMap("Cellar"), std::invalid_argument);
}

TEST_F(InputTest, DirectionsCountFromHalfOfTheirWay) {
	input->SwitchCurrentMap("UI");
	const InputAction& navigate = Action("UI", "Navigate");
	const int pad = ScriptedInput::AddPad();
	// Exactly half of the way is movement but no press yet; the press needs more than 0.5.
	ScriptedInput::Push(pad, PadStick::LeftStick, {0.5f, 0});
	Frame();
	EXPECT_TRUE(navigate.IsInProgress());
	EXPECT_FALSE(navigate.IsPressed());
	ScriptedInput::Push(pad, PadStick::LeftStick, {0.51f, 0});
	Frame();
	EXPECT_TRUE(navigate.WasPressedThisFrame());
}

TEST_F(InputTest, KeysCanDoWhatAPadCan) {
	// Walking and running.
	ScriptedInput::Press(Key::W);
	ScriptedInput::Press(Key::D);
	Frame();
	// Two keys give about (0.71, 0.71) and not (1, 1), so that walking diagonally isn't faster.
	EXPECT_EQ(Action("Player", "Move").Value(), (Vector2{1, 1}.Normalized()));
	ScriptedInput::Press(Key::LeftShift);
	Frame();
	// At full speed the squared length is 1. Below 0.5 means that Shift shortens the vector to
	// less than about 0.71.
	EXPECT_LT(Action("Player", "Move").Value().SqrLength(), 0.5f);

	// In a menu each new arrow is a step, also while another is still held.
	input->SwitchCurrentMap("UI");
	const InputAction& navigate = Action("UI", "Navigate");
	// The walking keys have to go first, or they could count as directions in the menu as well.
	for (Key key : {Key::W, Key::D, Key::LeftShift}) ScriptedInput::Release(key);
	ScriptedInput::Press(Key::Up);
	Frame();
	EXPECT_EQ(navigate.Value(), Vector2::Up);
	ScriptedInput::Press(Key::Right);
	Frame();
	EXPECT_TRUE(navigate.WasPressedThisFrame());
	// The newest arrow wins outright: the value is Right alone, no mixture with the Up that is
	// still held.
	EXPECT_EQ(navigate.Value(), Vector2::Right);
	Frame();
	EXPECT_FALSE(navigate.WasPressedThisFrame());

	// Every button of a pad has a key.
	for (int button = 0; button < PadButtonCount; button++) {
		EXPECT_FALSE(input->Actions()->Keyboard().buttons[std::size_t(button)].empty()) << button;
	}
}

TEST_F(InputTest, SubmitAndCancelCanBeSwapped) {
	input->SwitchCurrentMap("UI");
	InputAction& submit = Action("UI", "Submit");
	ASSERT_EQ(submit.BindingPath(0), "*/{Submit}");
	submit.OverrideBinding(0, "*/{Cancel}");
	// The path that is asked for stays the original one. An override changes what the action
	// listens to, and RemoveBindingOverrides can return to it.
	EXPECT_EQ(submit.BindingPath(0), "*/{Submit}");

	const int pad = ScriptedInput::AddPad();
	ScriptedInput::Press(pad, PadButton::A);
	Frame();
	EXPECT_FALSE(submit.IsPressed());
	ScriptedInput::Press(pad, PadButton::B);
	Frame();
	EXPECT_TRUE(submit.IsPressed());
	submit.RemoveBindingOverrides();
	ScriptedInput::Release(pad, PadButton::B);
	Frame();
	// A has been held since the first step. It counts again once its binding is back, while B is
	// up and no longer matters.
	EXPECT_TRUE(submit.IsPressed());
	EXPECT_THROW(submit.OverrideBinding(0, "<Gamepad>/Trunk"), std::invalid_argument);
}

TEST_F(InputTest, PadsComeAndGoAndAreKnownAgain) {
	std::vector<std::pair<int, GamepadChange>> changes;
	std::vector<std::string> used;
	Gamepad::ChangeNotice().Subscribe(
		[&](Ref<Gamepad> pad, GamepadChange change) { changes.emplace_back(pad->Id(), change); });
	Gamepad::UseNotice().Subscribe([&](Ref<Gamepad> pad) { used.push_back(pad->Kind()); });
	// The keyboard is listed as a pad too, so there is a current one even when nothing is plugged
	// in.
	EXPECT_TRUE(Gamepad::Current()->IsKeyboard());

	const int first = ScriptedInput::AddPad("DualSense", "Wireless Controller");
	const int second = ScriptedInput::AddPad("XInput", "Controller");
	ScriptedInput::Press(second, PadButton::LeftTrigger);
	Frame();
	// Two pads and the keyboard, which stays last in the list behind pads that came later.
	EXPECT_EQ(Gamepad::All().size(), 3u);
	EXPECT_TRUE(Gamepad::All().back()->IsKeyboard());
	EXPECT_EQ(Gamepad::Current()->Name(), "Controller");

	ScriptedInput::RemovePad(second);
	Frame();
	// When the pad in use is lost, another one takes its place without any input from it. That
	// doesn't count as use, so the list of uses below has no DualSense.
	EXPECT_EQ(Gamepad::Current()->Kind(), "DualSense");
	ScriptedInput::Press(Key::Escape);
	// The same kind and name bring back the old number, and the change is reported as Found
	// instead of Added. Whoever remembers a pad by its number can go on with it.
	EXPECT_EQ(ScriptedInput::AddPad("XInput", "Controller"), second);
	Frame();
	using enum GamepadChange;
	EXPECT_THAT(changes, ElementsAre(std::pair(first, Added), std::pair(second, Added), std::pair(second, Lost),
									 std::pair(second, Found)));
	EXPECT_THAT(used, ElementsAre("XInput", "Keyboard"));
	EXPECT_FALSE(Gamepad::All()[1]->IsPressed(PadButton::LeftTrigger)) << "nothing stays held on a lost pad";
}

TEST_F(InputTest, FingersTellWhereTheyBeganAndWhereTheyLeft) {
	std::vector<std::string> events;
	Touchscreen::DownNotice().Subscribe(
		[&](const Finger& finger) { events.push_back("down " + std::to_string(finger.index)); });
	Touchscreen::UpNotice().Subscribe([&](const Finger& finger) {
		// During the notice the finger can still be looked up, and it is the very same object, but
		// its touch is already over.
		EXPECT_EQ(Touchscreen::Find(finger.index), &finger);
		EXPECT_FALSE(finger.IsInProgress());
		events.push_back("up " + std::to_string(finger.index) + " at " + std::to_string(int(finger.position.x)));
	});

	ScriptedInput::Touch(0, {100, 50});
	ScriptedInput::Touch(1, {10, 10});
	ScriptedInput::Lift(1); // a tap within a frame
	Frame();
	// The tap of finger 1 began and ended before this frame. Its end is kept for the next one, so
	// that the finger is down for a frame like a short button press.
	EXPECT_THAT(events, ElementsAre("down 0", "down 1"));
	ScriptedInput::Touch(0, {110, 50});
	ScriptedInput::Touch(0, {130, 50});
	Frame();
	const Finger& finger = *Touchscreen::Find(0);
	EXPECT_EQ(finger.phase, Finger::Phase::Moved);
	// Moves within one frame add up: from 100 over 110 to 130 makes 30. The start position stays
	// where the finger came down.
	EXPECT_EQ(finger.movement, (Vector2{30, 0}));
	EXPECT_EQ(finger.startPosition, (Vector2{100, 50}));
	Frame();
	// The reference from above still follows the finger, as it is updated in place from frame to
	// frame.
	EXPECT_EQ(finger.phase, Finger::Phase::Stationary);
	ScriptedInput::Lift(0);
	Frame();
	EXPECT_THAT(events, ElementsAre("down 0", "down 1", "up 1 at 10", "up 0 at 130"));
	Frame();
	// The lifted finger stays for the frame that reports it and is gone in the next.
	EXPECT_EQ(Touchscreen::Find(0), nullptr);
}

TEST_F(InputTest, TheWheelPinchesWithoutTouching) {
	bool touched = false;
	Touchscreen::DownNotice().Subscribe([&](const Finger&) { touched = true; });
	ScriptedInput::Pinch({500, 400}, -30);
	Frame();
	const Finger& a = Touchscreen::PinchFinger(0);
	const Finger& b = Touchscreen::PinchFinger(1);
	EXPECT_EQ((a.position + b.position) / 2, (Vector2{500, 400}));
	// Taking back each finger's movement gives the distance before the pinch. The difference to
	// the distance now has to be the -30 that was asked for.
	const float before = Distance(a.position - a.movement, b.position - b.movement);
	EXPECT_FLOAT_EQ(Distance(a.position, b.position) - before, -30);
	EXPECT_EQ(Touchscreen::PinchFinger(2).phase, Finger::Phase::None);
	// A pinch lasts a single frame unless more of it arrives.
	Frame();
	EXPECT_EQ(Touchscreen::PinchFinger(0).phase, Finger::Phase::None);
	EXPECT_FALSE(touched);
}

TEST_F(InputTest, WhatIsTypedIsNoAction) {
	input->SwitchCurrentMap("UI");
	TextEntry::Open({});
	// Of these keys only Enter and Left edit text, so only they may appear among the edits. W and
	// Space come in as typed text instead.
	for (Key key : {Key::W, Key::Space, Key::Enter, Key::LeftShift, Key::Left}) ScriptedInput::Press(key);
	ScriptedInput::Type("w ä");
	Frame();
	std::string edits;
	for (const TextEntry::Edit& edit : TextEntry::Edits()) {
		// An edit carries either text or a key. Keys are written as their number in brackets, with
		// a mark when Shift was held.
		edits += edit.text.empty() ? (edit.shift ? "<shift " : "<") + std::to_string(int(edit.key)) + ">" : edit.text;
	}
	EXPECT_EQ(edits, "<" + std::to_string(int(Key::Enter)) + "><shift " + std::to_string(int(Key::Left)) + ">w ä");

	// The Enter that ends the entry mustn't press the button below it.
	TextEntry::Close();
	Frame();
	EXPECT_FALSE(Action("UI", "Submit").IsPressed() || Action("UI", "Navigate").IsInProgress());
	EXPECT_FALSE(Keyboard::IsPressed(Key::Enter));
	// The held Enter counts as up already, so the new press shows after one frame.
	ScriptedInput::Release(Key::Enter);
	ScriptedInput::Press(Key::Enter);
	Frame();
	EXPECT_TRUE(Action("UI", "Submit").WasPressedThisFrame());
}

TEST(InputActionsTest, MistakesInControlsAreNamed) {
	const std::pair<const char*, const char*> mistakes[] = {
		{"Map 'A' { Button 'Go' { '<Gamepad>/Trunk' } }", "c.lua:1: no such control: '<Gamepad>/Trunk'"},
		{"Map 'A' { Button 'Go' {},\n Button 'Go' {} }", "c.lua:2: a second action 'Go'"},
		{"Map 'A' { Lever 'Go' {} }", "'Button', 'Stick' or 'Steps' expected"},
		{"Keyboard { A = { 'Any' } }", "no such key: 'Any'"},
		{"Keyboard { LeftStick = { up = 'W' } }", "a stick needs a key for 'down'"},
	};
	for (const auto& [text, message] : mistakes) {
		try {
			// Getting here means that the mistake went unnoticed. The parsed actions are deleted
			// all the same, so that a failing case leaves nothing behind.
			Object::Delete(InputActions::Parse(text, "c.lua"));
			ADD_FAILURE() << text;
		} catch (const std::exception& error) {
			EXPECT_THAT(error.what(), HasSubstr(message));
		}
	}
}
