/*
 * Pushes SDL events and moves a virtual pad, then checks what the engine's devices make of them
 * after a frame. SetUp opens a window and the devices that read its events, and TearDown closes
 * them in the reverse order. Mouse fills in the events for the pointer; wheel and window events
 * are built in the tests. Where SDL can't offer a window or a virtual pad, the tests are skipped
 * instead of failing.
 */
#include "engine/input/SdlDevices.h"

#include "engine/Engine.h"
#include "engine/input/Gamepad.h"
#include "engine/input/InputSystem.h"
#include "engine/input/Keyboard.h"
#include "engine/input/Touchscreen.h"

#include <SDL.h>

#include <gtest/gtest.h>

namespace {

// Real events of the library, from a window that stands in memory and a pad made of nothing.
class SdlDevicesTest : public testing::Test {
protected:
	void SetUp() override {
		SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"); // the window in memory has no focus
		if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) GTEST_SKIP() << SDL_GetError();
		_window = SDL_CreateWindow("test", 0, 0, 800, 600, 0);
		if (!_window) GTEST_SKIP() << SDL_GetError();
		sdl_devices::Open();
	}
	// GoogleTest calls this even after SetUp has skipped, so the window may be null here.
	void TearDown() override {
		sdl_devices::Close();
		if (_window) SDL_DestroyWindow(_window);
		SDL_QuitSubSystem(SDL_INIT_VIDEO);
	}

	void Frame(float seconds = 1.0f / 60) { _engine.Frame(seconds); }
	Uint32 WindowId() const { return SDL_GetWindowID(_window); }
	// SDL_Event is a union, so the type decides which part may be filled. The y counts from the
	// top of the window, and the event waits in SDL's queue until the next Frame.
	void Mouse(Uint32 type, int x, int y) {
		SDL_Event event{};
		event.type = type;
		if (type == SDL_MOUSEMOTION) {
			event.motion.windowID = WindowId();
			event.motion.x = x;
			event.motion.y = y;
		} else {
			event.button.windowID = WindowId();
			event.button.button = SDL_BUTTON_LEFT;
			event.button.state = type == SDL_MOUSEBUTTONDOWN ? SDL_PRESSED : SDL_RELEASED;
			event.button.x = x;
			event.button.y = y;
		}
		SDL_PushEvent(&event);
	}

private:
	Engine _engine{{}};
	SDL_Window* _window = nullptr;
};

}

TEST_F(SdlDevicesTest, TheMouseIsAFingerAndCtrlMirrorsIt) {
	Mouse(SDL_MOUSEMOTION, 10, 10);
	Frame();
	EXPECT_EQ(Touchscreen::Find(0), nullptr);
	Mouse(SDL_MOUSEBUTTONDOWN, 100, 50);
	Frame();
	ASSERT_TRUE(Touchscreen::Find(0));
	// The engine counts y from the bottom: 600 - 50 = 550.
	EXPECT_EQ(Touchscreen::Find(0)->position, (Vector2{100, 550}));

	SDL_SetModState(KMOD_LCTRL);
	Mouse(SDL_MOUSEMOTION, 110, 50);
	Frame();
	ASSERT_TRUE(Touchscreen::Find(1));
	// The second finger mirrors the first at the middle of the window: 800 - 110 = 690 and 600 -
	// 550 = 50.
	EXPECT_EQ(Touchscreen::Find(1)->position, (Vector2{690, 50}));
	SDL_SetModState(KMOD_NONE);
	Mouse(SDL_MOUSEBUTTONUP, 110, 50);
	// One frame reports the fingers as lifted, the second removes them.
	Frame();
	Frame();
	EXPECT_FALSE(Touchscreen::Find(0) || Touchscreen::Find(1));
}

TEST_F(SdlDevicesTest, ATurnOfTheWheelIsSmoothAndTakesNoLongerOnASlowMachine) {
	for (const float frame : {1 / 60.0f, 0.1f}) {
		SDL_Event event{};
		event.type = SDL_MOUSEWHEEL;
		event.wheel.windowID = WindowId();
		event.wheel.preciseY = -1;
		SDL_PushEvent(&event);
		float seconds = 0, spread = 0;
		// The first Frame takes in the event, and its time isn't counted. The limit of one second
		// ends the loop if the wheel should never come to rest.
		for (Frame(frame); Touchscreen::IsWheelTurning() && seconds < 1; Frame(frame)) {
			seconds += frame;
			spread += Touchscreen::PinchFinger(0).movement.x - Touchscreen::PinchFinger(1).movement.x;
		}
		// At 60 frames a second the turn takes four frames, about 0.067 seconds. At 0.1 seconds a
		// frame, a single one has to do.
		EXPECT_NEAR(seconds, frame < 0.1f ? 0.067f : 0.1f, 0.001f);
		// The fingers' movements add up to the same spread at both speeds, so a slow machine zooms
		// just as far.
		EXPECT_NEAR(spread, -600 * Touchscreen::NotchSpread, 0.01f);
	}
}

TEST_F(SdlDevicesTest, PadsAreReadWithTheirStickAtRest) {
	const int device = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX,
												 SDL_CONTROLLER_BUTTON_MAX, 0);
	if (device < 0) GTEST_SKIP() << SDL_GetError();
	SDL_Joystick* pad = SDL_JoystickOpen(device);
	Frame();
	ASSERT_EQ(Gamepad::All().size(), 2u);
	// Keeping the Ref allows asking the pad after it has been detached and has left the list.
	const Ref<Gamepad> seen = Gamepad::All()[0];

	SDL_JoystickSetVirtualAxis(pad, SDL_CONTROLLER_AXIS_LEFTX, 3000);
	SDL_JoystickSetVirtualAxis(pad, SDL_CONTROLLER_AXIS_RIGHTY, -32768);
	SDL_JoystickSetVirtualButton(pad, SDL_CONTROLLER_BUTTON_X, 1);
	Frame();
	// 3000 of 32767 is about 9 percent, which a stick at rest may show, so it has to read as
	// exactly zero.
	EXPECT_EQ(seen->Value(PadStick::LeftStick), Vector2::Zero);
	// SDL counts upwards as negative, so the lowest value becomes Up, with a length of exactly 1.
	EXPECT_EQ(seen->Value(PadStick::RightStick), Vector2::Up);
	EXPECT_TRUE(seen->WasPressedThisFrame(PadButton::X));

	SDL_JoystickClose(pad);
	SDL_JoystickDetachVirtual(device);
	Frame();
	EXPECT_FALSE(seen->IsConnected());
	EXPECT_EQ(Gamepad::All().size(), 1u);
}

TEST_F(SdlDevicesTest, TheWindowTellsOfFocusAndQuit) {
	// Starts at -1, as the notice can only set 0 or 1; a notice that never came would show.
	int focus = -1;
	Engine::FocusNotice().Subscribe([&](bool gained) { focus = gained; });
	SDL_Event event{};
	event.type = SDL_WINDOWEVENT;
	event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
	SDL_PushEvent(&event);
	InputSystem::SetAsksBeforeClosing(true);
	// SDL_PushEvent copies the event, so the same variable can be changed and pushed again.
	event.window.event = SDL_WINDOWEVENT_CLOSE;
	SDL_PushEvent(&event);
	Frame();
	EXPECT_EQ(focus, 0);
	EXPECT_TRUE(InputSystem::IsClosing());
	EXPECT_FALSE(Engine::IsQuitting()) << "the game asks first";

	event = {};
	event.type = SDL_QUIT;
	SDL_PushEvent(&event);
	Frame();
	// SDL_QUIT ends the engine even though the game has asked to be consulted when the window
	// closes.
	EXPECT_TRUE(Engine::IsQuitting());
}
