/*
 * Drives the input manager with scripted pads, keys and touches and checks which action map,
 * prompt device and reconnect question come of them. The fixture brings up the update root and the
 * manager prefab, records device changes and counts questions; scripted input is followed by an
 * engine frame before its effect is checked. Pads and phone mode are set up before Start where the
 * manager has to find them in place. Smaller tests cover pad recognition, stick repeat, the
 * virtual keyboard and the saved input option.
 */
#include "game/services/input/InputSystemManager.h"

#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/input/InputActions.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Scene.h"
#include "game/core/state/OptionInfo.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/services/input/StickInputListener.h"
#include "game/services/input/VirtualKeyboard.h"
#include "game/ui/UIUtil.h"
#include "tests/core/SavedWorld.h"

#include <gmock/gmock.h>

#include <stdexcept>

using testing::ElementsAre;
using enum InputSystemManager::ActionSetId;
using Device = InputSystemManager::Device;
using GamepadType = InputSystemManager::GamepadType;
using Option = InputSystemManager::InputOptionType;
using Priority = InputSystemManager::SwitchLockPriority;

namespace {

class InputSystemManagerTest : public testing::Test {
protected:
	// Called by the tests themselves and not by the constructor, so that pads can be plugged in,
	// or desktop mode left, before the manager exists. UI is the starting map, and two frames pass
	// before a test goes on.
	void Start() {
		SceneObject::Create("root")->Add<Kestle::SingletonUpdateRoot>()->Init();
		Assets::LoadNow<SceneObject>("Prefab/Util/InputSystemManager")->Copy();
		input = InputSystemManager::Instance();
		input->SwitchCurrentActionMap(UI);
		input->OnChangedControlDevice().Subscribe(
			[this](Device device, GamepadType type) { devices.emplace_back(device, type); });
		// Counts a question even when it answers null because mayAsk is off. That tells a manager
		// that keeps asking from one that has got its dialog.
		input->SetReconnectDialog([this](SceneObject& parent) {
			questions++;
			return mayAsk ? SceneObject::Create("dialog", &parent) : nullptr;
		});
		Frames(2);
	}
	void Frames(int count) {
		for (int i = 0; i < count; i++) engine.Frame(1.0f / 60);
	}
	std::string Map() const { return input->PlayerActionMap()->Name(); }

	// Declared before the Refs, so it is built before them and destroyed after them. It also
	// exists by the time the PhoneInputTest constructor runs its frame.
	Engine engine{{}};
	Ref<InputSystemManager> input;
	std::vector<std::pair<Device, GamepadType>> devices;
	int questions = 0;
	bool mayAsk = true;
};

class PhoneInputTest : public InputSystemManagerTest {
protected:
	PhoneInputTest() {
		ScriptedInput::SetDesktop(false);
		Frames(1);
	}
};

}

TEST_F(InputSystemManagerTest, HigherLocksCoverLowerOnes) {
	Start();
	// Event is locked in with Tournament, so the plain request for Player on the next line doesn't
	// show yet. It isn't lost: Player is what the map falls back to once the locks are gone.
	input->SwitchCurrentActionMap(Event, true, Priority::Tournament);
	input->SwitchCurrentActionMap(Player);
	EXPECT_EQ(Map(), "Event");
	input->SwitchCurrentActionMap(UI, true, Priority::DeviceReconnect);
	input->SwitchCurrentActionMap(None, false, Priority::Tournament);
	EXPECT_EQ(Map(), "UI") << "not the current lock: nothing changes";
	input->SwitchCurrentActionMap(None, false, Priority::DeviceReconnect);
	EXPECT_EQ(Map(), "Player");
	EXPECT_EQ(input->GetTopPriorityActionSetId(), Player);

	// Debug mode lays its own map over the chosen one and gives Player back when it ends.
	// GetActionMap throws for Debug, and Max is refused as a lock priority.
	input->SetDebugMode(true);
	EXPECT_EQ(Map(), "Debug");
	input->SetDebugMode(false);
	EXPECT_EQ(Map(), "Player");
	EXPECT_THROW(input->GetActionMap(Debug), std::out_of_range);
	EXPECT_THROW(input->SwitchCurrentActionMap(UI, true, Priority::Max), std::out_of_range);
}

TEST_F(InputSystemManagerTest, ADisabledSetStaysSoThroughASwitch) {
	Start();
	// The disabled state belongs to the manager and not to one map: Player, switched to
	// afterwards, comes up disabled too.
	input->DeactivateInputActionSet();
	input->SwitchCurrentActionMap(Player);
	EXPECT_FALSE(input->PlayerActionMap()->IsEnabled());
	input->ActivateInputActionSet();
	EXPECT_TRUE(input->PlayerActionMap()->IsEnabled());
}

TEST_F(InputSystemManagerTest, SubmitAndCancelSwapOnPadsButNotOnTheKeyboard) {
	Start();
	const Ref<InputAction> submit = input->GetActionMap(UI)->Find("Submit");
	const Ref<InputAction> cancel = input->GetActionMap(UI)->Find("Cancel");
	const int pad = ScriptedInput::AddPad();
	input->SetInputOptionType(Option::SubmitReversedPad);
	input->ReverseSubmitCancelButton(true);
	// A stays down for the rest of the test. That is why the key loop checks submit alone: cancel
	// is still held by the pad.
	ScriptedInput::Press(pad, PadButton::A);
	Frames(1);
	EXPECT_TRUE(cancel->IsPressed() && !submit->IsPressed());
	for (Key key : {Key::Enter, Key::Space}) {
		ScriptedInput::Press(key);
		Frames(1);
		EXPECT_TRUE(submit->IsPressed());
		ScriptedInput::Release(key);
		Frames(1);
	}

	for (Option other : {Option::Pad, Option::Touch}) {
		// Goes back to the reversed option first, so that each of the two others has a swap to
		// undo. The held A then counts as submit after one frame, without a new press.
		input->SetInputOptionType(Option::SubmitReversedPad);
		input->SetInputOptionType(other);
		Frames(1);
		EXPECT_TRUE(submit->IsPressed() && !cancel->IsPressed());
	}
}

// Whatever the option says.
TEST_F(InputSystemManagerTest, OnADesktopTheLastInputDecidesThePrompts) {
	Start();
	input->SwitchCurrentActionMap(Player);
	EXPECT_EQ(input->CurrentDevice(), Device::Gamepad);
	EXPECT_EQ(input->CurrentGamepadType(), GamepadType::None);
	const int pad = ScriptedInput::AddPad("DualSense", "Wireless Controller");
	for (Option option : {Option::Touch, Option::Pad}) {
		input->SetInputOptionType(option);
		devices.clear();
		ScriptedInput::Touch(0, {10, 10});
		Frames(1);
		// Lifted before the pad button goes down, so each frame brings one new kind of input. The
		// keyboard shows up as Gamepad with type None, which is also the state each round starts
		// from; the first touch is therefore a change in both rounds.
		ScriptedInput::Lift(0);
		ScriptedInput::Press(pad, PadButton::Start);
		Frames(1);
		ScriptedInput::Release(pad, PadButton::Start);
		ScriptedInput::Press(Key::W);
		Frames(1);
		ScriptedInput::Release(Key::W);
		Frames(1);
		EXPECT_THAT(devices, ElementsAre(std::pair(Device::Touch, GamepadType::None),
										 std::pair(Device::Gamepad, GamepadType::DualSense),
										 std::pair(Device::Gamepad, GamepadType::None)));
	}
}

TEST_F(InputSystemManagerTest, TheLastRealPadIsMissedOnceTheScreenIsFree) {
	std::vector<bool> hasAny;
	const int pad = ScriptedInput::AddPad();
	const int other = ScriptedInput::AddPad("Switch", "Pro Controller");
	Frames(1);
	Start();
	// Subscribed after Start, so the list holds later changes only. Taking away one of two pads is
	// no change, because a pad is still there; the second removal reports false.
	input->OnChangedHasAnyGamePad().Subscribe([&](bool has) { hasAny.push_back(has); });
	ScriptedInput::Press(pad, PadButton::A);
	Frames(1);
	ScriptedInput::RemovePad(other);
	Frames(1);
	EXPECT_THAT(hasAny, ElementsAre());

	input->ChangeDisconnectShowFlag(true, UIUtil::Event);
	ScriptedInput::RemovePad(pad);
	Frames(3);
	EXPECT_THAT(hasAny, ElementsAre(false));
	EXPECT_EQ(questions, 0) << "an event runs";

	mayAsk = false;
	// With EventWindow in place of Event the asking begins. The callback still answers null, so
	// the manager asks again in each frame: two frames, two questions. Once mayAsk is on, the next
	// frame's question yields a dialog and the two frames after it add none.
	input->ChangeDisconnectShowFlag(true, UIUtil::EventWindow);
	Frames(2);
	EXPECT_EQ(questions, 2) << "the screen is covered";
	mayAsk = true;
	Frames(3);
	EXPECT_EQ(questions, 3) << "one dialog";

	// Answered with the mouse: it isn't asked again.
	input->OnCloseReconnectDialog(Device::Touch);
	Frames(2);
	EXPECT_EQ(questions, 3);
	EXPECT_EQ(input->CurrentDevice(), Device::Touch);
	EXPECT_TRUE(input->EnabledInputActionSet());
}

TEST_F(InputSystemManagerTest, WhoLeavesThePadAtTheTitleIsntAskedInPlay) {
	const int pad = ScriptedInput::AddPad();
	Frames(1);
	Start();
	// The title scene has to exist before the pad is removed, since a loss noticed there is
	// forgiven for good. The frames after the unload would show a question that was merely put
	// off.
	const Ref<Scene> title = Scene::Create("Title");
	ScriptedInput::Press(pad, PadButton::A);
	Frames(1);
	ScriptedInput::RemovePad(pad);
	Frames(2);
	title->Unload().Forget();
	Frames(3);
	EXPECT_EQ(questions, 0);
}

TEST_F(PhoneInputTest, TheOptionChoosesBetweenTouchAndPad) {
	Start();
	EXPECT_EQ(input->CurrentDevice(), Device::Touch);
	int touches = 0, forbidden = 0;
	input->PlayerTouch().Started().Subscribe([&](InputTouch&) { touches++; });
	input->PlayerTouch().StartedForbidden().Subscribe([&](InputTouch&) { forbidden++; });

	// A saved pad option without a pad: it is missed at once.
	input->SetInputOptionType(Option::Pad);
	// With the pad option a touch reaches StartedForbidden instead of Started. The missing pad is
	// asked for once in these two frames, because the first question gets its dialog.
	ScriptedInput::Touch(0, {10, 10});
	Frames(1);
	ScriptedInput::Lift(0);
	Frames(1);
	EXPECT_EQ(touches, 0);
	EXPECT_EQ(forbidden, 1);
	EXPECT_EQ(questions, 1);

	const int pad = ScriptedInput::AddPad("XInput", "Controller");
	Frames(1);
	input->OnCloseReconnectDialog(Device::Gamepad);
	// The sole device change since Start: choosing the pad option without a pad announced nothing,
	// and closing the dialog did.
	EXPECT_THAT(devices, ElementsAre(std::pair(Device::Gamepad, GamepadType::XInput)));
	Frames(2);
	EXPECT_EQ(questions, 1);

	input->SetInputOptionType(Option::Touch);
	ScriptedInput::Press(pad, PadButton::A);
	Frames(1);
	EXPECT_FALSE(input->PlayerActionMap()->Find("Submit")->IsPressed());
	EXPECT_EQ(input->CurrentDevice(), Device::Touch);

	// At the title everything may be used, and the device in use follows.
	input->GoTitle();
	Scene::Create("Title");
	ScriptedInput::Release(pad, PadButton::A);
	ScriptedInput::Press(pad, PadButton::A);
	Frames(2);
	EXPECT_EQ(input->CurrentDevice(), Device::Gamepad);
	ScriptedInput::Touch(0, {10, 10});
	Frames(1);
	EXPECT_EQ(input->CurrentDevice(), Device::Touch);
}

TEST(InputUtilTest, PadsAreToldApartByNameFirst) {
	// The second argument decides if it is telling, so Switch wins over DualShock4. "Wireless
	// Controller" says nothing, and the first argument is used. That one must match as a whole:
	// "MyDualSense" falls through to XInput.
	EXPECT_EQ(InputUtil::RecognizeDeviceType("DualShock4", "Nintendo Switch Pro Controller"), GamepadType::Switch);
	EXPECT_EQ(InputUtil::RecognizeDeviceType("DualSense", "Wireless Controller"), GamepadType::DualSense);
	EXPECT_EQ(InputUtil::RecognizeDeviceType("DualShock4", ""), GamepadType::DualShock);
	EXPECT_EQ(InputUtil::RecognizeDeviceType("MyDualSense", ""), GamepadType::XInput);
}

TEST_F(InputSystemManagerTest, AHeldStickStepsOnceAndThenRepeats) {
	Start();
	input->SwitchCurrentActionMap(Player);
	const int pad = ScriptedInput::AddPad();
	StickInputListener listener;
	// Pushed out before StartListen, so the listener must first see the stick at rest. The three
	// frames of the first listen call give no step.
	ScriptedInput::Push(pad, PadStick::LeftStick, {0.9f, 0});
	Frames(1);
	listener.StartListen(input->PlayerActionMap()->Find("Move"));

	std::string steps;
	const auto listen = [&](Vector2 stick, int frames) {
		ScriptedInput::Push(pad, PadStick::LeftStick, stick);
		for (int i = 0; i < frames; i++) {
			engine.Frame(0.045f);
			listener.Update();
			const char letters[] = "-UDLR";
			// HoldDir serves as an index, so the letters follow the order of the Direction values.
			// A capital means that OnceDir reports the step too, a small letter that HoldDir alone
			// does, and a dash that there is no step in this frame.
			const char letter = letters[int(listener.HoldDir())];
			steps += listener.OnceDir() == listener.HoldDir() ? letter : char(letter + 'a' - 'A');
		}
		steps += ' ';
	};
	listen({0.9f, 0}, 3); // out since before
	listen({0, 0}, 2);
	// Steps after the first are due at 0.4, 0.5 and 0.6 s. With frames of 0.045 s that is 9 frames
	// on (0.405), 12 (0.54) and 14 (0.63), hence the uneven gaps in "R--------r--r-r".
	listen({0.9f, 0}, 15); // at once, after more than 0.4 s, and then each 0.1 s
	listen({0, -0.9f}, 2); // turned
	listen({0, 0}, 2);
	EXPECT_EQ(steps, "--- -- R--------r--r-r d- -- ");
	// On an exact diagonal the vertical direction wins.
	EXPECT_EQ(StickInputListener::GetDirection({0.5f, 0.5f}), input::Direction::Up);
	EXPECT_EQ(StickInputListener::GetDirection({-0.5f, -0.5f}), input::Direction::Down);
}

TEST(VirtualKeyboardTest, AnswersEveryoneWithNothing) {
	VirtualKeyboardUitl::Initialize();
	std::vector<std::string> answers;
	VirtualKeyboardUitl::ShowKeyboard(VirtualKeyboardUitl::Mode::Alphabet);
	// Kept in a variable because RemoveCallback needs it again. The unnamed one below stays
	// registered and gives the third answer.
	const VirtualKeyboardUitl::VKeyboardCallBack callback = [&](const std::string& text) { answers.push_back(text); };
	VirtualKeyboardUitl::AddCallback(callback);
	VirtualKeyboardUitl::AddCallback([&](const std::string& text) { answers.push_back(text); });
	VirtualKeyboardUitl::ShowKeyboard(VirtualKeyboardUitl::Mode::Language);
	EXPECT_THAT(answers, ElementsAre("", ""));
	VirtualKeyboardUitl::RemoveCallback(callback);
	VirtualKeyboardUitl::ShowKeyboard(VirtualKeyboardUitl::Mode::Language);
	EXPECT_EQ(answers.size(), 3u);
	VirtualKeyboardUitl::Initialize();
}

namespace {

class SavedInputTest : public SavedWorld {};

}

TEST_F(SavedInputTest, TheAnswerForALostPadIsKeptInTheOptions) {
	Assets::LoadNow<SceneObject>("Prefab/Util/InputSystemManager")->Copy();
	const Ref<InputSystemManager> input = InputSystemManager::Instance();
	// The whole record is compared later, so a change to any field but _inputType would fail the
	// test.
	const OptionInfo::OptionData before = game->OptionInfo().Data();
	input->ReverseSubmitCancelButton(true);
	// Gamepad is stored as SubmitReversedPad and not as Pad, because the buttons are reversed at
	// this moment.
	input->OnCloseReconnectDialog(Device::Gamepad);
	OptionInfo::OptionData expected = before;
	expected._inputType = int32_t(Option::SubmitReversedPad);
	EXPECT_EQ(game->OptionInfo().Data(), expected);

	// A saved game with another choice is loaded.
	expected._inputType = int32_t(Option::Pad);
	game->OptionInfo().SetData(expected);
	input->ReflectOptionData();
	EXPECT_FALSE(input->IsReversedSubmit());
}
