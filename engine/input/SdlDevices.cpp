/*
 * Turns SDL's events into the engine's InputEvents and sends them to InputDevices. Poll drains
 * SDL's queue into Handle, which sorts the events by type and leaves windows, mouse, fingers and
 * gamepads to helpers. These share one State: the open gamepads, who holds which finger index, and
 * how much of a wheel turn is still to be sent. Screen converts positions from SDL's units below
 * the top left corner to pixels above the lower left one. Open must come before Poll, which
 * otherwise returns at once; Close gives back the SDL objects and resets the State.
 */
#include "engine/input/SdlDevices.h"

#include "engine/Engine.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/input/InputDevices.h"
#include "engine/input/InputSystem.h"
#include "engine/picture/Picture.h"

#include <SDL.h>

#include <algorithm>
#include <utility>
#include <vector>

namespace {

// The dead zone of a stick, and the deflection that counts as full; both of 0 to 1.
constexpr float deadZone = 0.15f;
constexpr float fullDeflection = 0.95f;
// Seconds over which a notch of the mouse wheel is spread.
constexpr float notchTime = 0.065f;

struct Pad {
	// A counted reference that this entry owns, given back by ClosePad or Close.
	SDL_GameController* controller;
	// The number by which SDL's removal, axis and button events name the gamepad.
	SDL_JoystickID instance;
	int id; // Gamepad::Id
};

// Close resets this by assigning a fresh State, so each default here must also be right for a
// closed system.
struct State {
	bool open = false;
	std::vector<Pad> pads;
	// By finger index, what acts as that finger: the mouse, its mirror image, or a finger on a touchscreen.
	static constexpr SDL_FingerID none = 0, mouse = -1, mirror = -2;
	// Value-initialized to zeros, which is State::none, so every index starts out free.
	std::array<SDL_FingerID, Touchscreen::FingerCount> fingers{};
	Vector2 mousePosition;
	SDL_Cursor* hand = nullptr; // made when it is first shown
	bool isHandShown = false;
	float notch = 0;  // pixels per notch of the mouse wheel
	float spread = 0; // pixels of the pinch that haven't been sent yet
	bool paused = false;
	std::string clipboard; // stands in for the system's clipboard offscreen
};
State state;

using Type = InputEvent::Type;

void Send(InputEvent event) { InputDevices::Get().Send(std::move(event)); }

// Converts between SDL's window units and pixels. On a high-density display, a window 800 units
// wide may have 1600 pixels, which makes the scale 2. For an unknown window id the defaults stay,
// so that nothing divides by zero.
struct Screen {
	int width = 1, height = 1; // the window's size in SDL's units
	float scale = 1;           // pixels per unit

	explicit Screen(Uint32 windowId) {
		SDL_Window* window = SDL_GetWindowFromID(windowId);
		if (!window) return;
		int pixels = 1;
		SDL_GetWindowSize(window, &width, &height);
		SDL_GetWindowSizeInPixels(window, &pixels, nullptr);
		scale = float(pixels) / float(std::max(width, 1));
	}
	Vector2 Size() const { return {float(width) * scale, float(height) * scale}; }
	// SDL counts y downwards, so it is flipped before scaling: at scale 2 in a window 600 units
	// high, (100, 50) becomes (200, 1100).
	Vector2 Point(float x, float y) const { return Vector2{x, float(height) - y} * scale; }
};

int IndexOf(SDL_FingerID id) {
	const auto found = std::find(state.fingers.begin(), state.fingers.end(), id);
	return found == state.fingers.end() ? -1 : int(found - state.fingers.begin());
}

// Serves both for landing and for moving: an id that already holds an index keeps it, a new one
// takes the lowest free index. Both cases send FingerOn.
void PutFinger(SDL_FingerID id, Vector2 position) {
	int index = IndexOf(id);
	if (index < 0) index = IndexOf(State::none);
	if (index < 0) return; // all indices are in use
	state.fingers[std::size_t(index)] = id;
	Send({.type = Type::FingerOn, .device = index, .value = position});
}

// Frees the index for the next finger to land, while the others keep theirs. An id without an
// index is ignored, so callers may lift what isn't down.
void LiftFinger(SDL_FingerID id) {
	const int index = IndexOf(id);
	if (index < 0) return;
	state.fingers[std::size_t(index)] = State::none;
	Send({.type = Type::FingerOff, .device = index});
}

// The position is stored even while no button is pressed, because MousePosition and the pinch of
// the wheel use it. The mouse acts as a finger only after PressMouse has given it an index.
void MoveMouse(const Screen& screen, Vector2 position) {
	state.mousePosition = position;
	if (IndexOf(State::mouse) < 0) return;
	PutFinger(State::mouse, position);
	// Ctrl is looked up at each movement, so the second finger comes and goes while the button is
	// held. It lies opposite the mouse: in a window of 800 by 600 pixels, a mouse at (100, 50)
	// puts it at (700, 550).
	if (SDL_GetModState() & KMOD_CTRL) {
		PutFinger(State::mirror, screen.Size() - position);
	} else {
		LiftFinger(State::mirror);
	}
}

void LiftMouse() {
	LiftFinger(State::mouse);
	LiftFinger(State::mirror);
}

const char* KindOf(SDL_GameController* controller) {
	switch (SDL_GameControllerGetType(controller)) {
	case SDL_CONTROLLER_TYPE_PS3:
	case SDL_CONTROLLER_TYPE_PS4:
		return "DualShock";
	case SDL_CONTROLLER_TYPE_PS5:
		return "DualSense";
	case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_PRO:
	case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_LEFT:
	case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_RIGHT:
	case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_PAIR:
		return "Switch";
	default:
		return "XInput";
	}
}

// Takes SDL's device index, which is what the event of a new gamepad carries. The later events
// carry the instance id instead, so that is what the list is searched by.
void OpenPad(int device) {
	SDL_GameController* controller = SDL_GameControllerOpen(device);
	if (!controller) {
		Log::Warning("a gamepad can't be opened: {}", SDL_GetError());
		return;
	}
	const SDL_JoystickID instance = SDL_JoystickInstanceID(SDL_GameControllerGetJoystick(controller));
	if (std::any_of(state.pads.begin(), state.pads.end(), [&](const Pad& pad) { return pad.instance == instance; })) {
		SDL_GameControllerClose(controller); // SDL counts references: the gamepad stays open
		return;
	}
	// SDL returns null for a name or serial number it doesn't know, and a std::string can't be
	// made from null.
	const auto orEmpty = [](const char* text) { return std::string(text ? text : ""); };
	const int id = InputDevices::Get().RegisterPad(KindOf(controller), orEmpty(SDL_GameControllerName(controller)),
												   orEmpty(SDL_GameControllerGetSerial(controller)));
	state.pads.push_back({controller, instance, id});
	Send({.type = Type::PadComes, .device = id});
}

// Takes an instance id, not a device index. One that isn't in the list changes nothing.
void ClosePad(SDL_JoystickID instance) {
	std::erase_if(state.pads, [&](const Pad& pad) {
		if (pad.instance != instance) return false;
		SDL_GameControllerClose(pad.controller);
		Send({.type = Type::PadGoes, .device = pad.id});
		return true;
	});
}

// The pointer goes into the vector, so it holds only until a gamepad is added or removed.
const Pad* FindPad(SDL_JoystickID instance) {
	for (const Pad& pad : state.pads) {
		if (pad.instance == instance) return &pad;
	}
	return nullptr;
}

// Rescales the deflection between the dead zone and full deflection to 0 to 1.
Vector2 StickValue(SDL_GameController* controller, SDL_GameControllerAxis x, SDL_GameControllerAxis y) {
	// An axis goes from -32768 to 32767. SDL's y grows downwards, so the negative divisor makes up
	// positive.
	const Vector2 raw{float(SDL_GameControllerGetAxis(controller, x)) / 32767.0f,
					  float(SDL_GameControllerGetAxis(controller, y)) / -32767.0f};
	// The dead zone applies to the length and not to each axis, so the direction is kept and
	// slight diagonals don't snap to an axis. A length of 0.55 gives (0.55 - 0.15) / (0.95 - 0.15)
	// = 0.5.
	return raw.Normalized() * InverseLerp(deadZone, fullDeflection, raw.Length());
}

void MoveAxis(const SDL_ControllerAxisEvent& axis) {
	const Pad* pad = FindPad(axis.which);
	if (!pad) return;
	// An event reports one axis, but the dead zone needs both, so the pair is read anew from the
	// controller.
	const auto sendStick = [&](PadStick stick, SDL_GameControllerAxis x, SDL_GameControllerAxis y) {
		Send({.type = Type::PadStick,
			  .device = pad->id,
			  .control = int(stick),
			  .value = StickValue(pad->controller, x, y)});
	};
	// A trigger is sent as a button with an amount. Its first 5 percent count as released; a raw
	// value of 17203, about 0.525, gives (0.525 - 0.05) / 0.95 = 0.5.
	const auto sendTrigger = [&](PadButton button) {
		Send({.type = Type::PadButton,
			  .device = pad->id,
			  .control = int(button),
			  .amount = InverseLerp(0.05f, 1, float(axis.value) / 32767.0f)});
	};
	switch (axis.axis) {
	case SDL_CONTROLLER_AXIS_LEFTX:
	case SDL_CONTROLLER_AXIS_LEFTY:
		sendStick(PadStick::LeftStick, SDL_CONTROLLER_AXIS_LEFTX, SDL_CONTROLLER_AXIS_LEFTY);
		break;
	case SDL_CONTROLLER_AXIS_RIGHTX:
	case SDL_CONTROLLER_AXIS_RIGHTY:
		sendStick(PadStick::RightStick, SDL_CONTROLLER_AXIS_RIGHTX, SDL_CONTROLLER_AXIS_RIGHTY);
		break;
	case SDL_CONTROLLER_AXIS_TRIGGERLEFT:
		sendTrigger(PadButton::LeftTrigger);
		break;
	case SDL_CONTROLLER_AXIS_TRIGGERRIGHT:
		sendTrigger(PadButton::RightTrigger);
		break;
	}
}

void PressButton(const SDL_ControllerButtonEvent& event) {
	constexpr std::pair<int, PadButton> buttons[] = {
		{SDL_CONTROLLER_BUTTON_A, PadButton::A},
		{SDL_CONTROLLER_BUTTON_B, PadButton::B},
		{SDL_CONTROLLER_BUTTON_X, PadButton::X},
		{SDL_CONTROLLER_BUTTON_Y, PadButton::Y},
		{SDL_CONTROLLER_BUTTON_LEFTSHOULDER, PadButton::LeftShoulder},
		{SDL_CONTROLLER_BUTTON_RIGHTSHOULDER, PadButton::RightShoulder},
		{SDL_CONTROLLER_BUTTON_BACK, PadButton::Select},
		{SDL_CONTROLLER_BUTTON_START, PadButton::Start},
		{SDL_CONTROLLER_BUTTON_LEFTSTICK, PadButton::LeftStickPress},
		{SDL_CONTROLLER_BUTTON_RIGHTSTICK, PadButton::RightStickPress},
		{SDL_CONTROLLER_BUTTON_DPAD_UP, PadButton::Up},
		{SDL_CONTROLLER_BUTTON_DPAD_DOWN, PadButton::Down},
		{SDL_CONTROLLER_BUTTON_DPAD_LEFT, PadButton::Left},
		{SDL_CONTROLLER_BUTTON_DPAD_RIGHT, PadButton::Right},
	};
	const Pad* pad = FindPad(event.which);
	if (!pad) return;
	// Buttons that aren't in the table send nothing.
	for (const auto& [button, ours] : buttons) {
		if (button != event.button) continue;
		Send({.type = Type::PadButton, .device = pad->id, .control = int(ours), .amount = event.state ? 1.0f : 0.0f});
	}
}

void PressMouse(const SDL_MouseButtonEvent& button) {
	if (button.button != SDL_BUTTON_LEFT) return;
	const Screen screen(button.windowID);
	const Vector2 position = screen.Point(float(button.x), float(button.y));
	// The order matters: MoveMouse skips a mouse that has no index, so a press must claim one
	// first. On release, the final position is sent before the fingers are lifted.
	if (button.state == SDL_PRESSED) PutFinger(State::mouse, position);
	MoveMouse(screen, position);
	if (button.state == SDL_RELEASED) LiftMouse();
}

// Raises the notice only on a change, since minimizing a window and going to the background may
// both report the same pause.
void Pause(bool paused) {
	if (std::exchange(state.paused, paused) != paused) Engine::PauseNotice()(paused);
}

void ChangeWindow(const SDL_WindowEvent& window) {
	switch (window.event) {
	case SDL_WINDOWEVENT_FOCUS_GAINED:
		Engine::FocusNotice()(true);
		break;
	case SDL_WINDOWEVENT_FOCUS_LOST:
		// The button may be released over another window, and the finger would then stay down.
		LiftMouse(); // SDL itself releases keys and buttons
		Engine::FocusNotice()(false);
		break;
	case SDL_WINDOWEVENT_MINIMIZED:
		Pause(true);
		break;
	case SDL_WINDOWEVENT_RESTORED:
		Pause(false);
		break;
	case SDL_WINDOWEVENT_CLOSE:
		InputSystem::CloseWindow();
		break;
	}
}

// F11 and Alt+Enter toggle full screen, and aren't passed to the game.
bool TogglesFullScreen(const SDL_KeyboardEvent& key) {
	const bool isAltEnter = key.keysym.scancode == SDL_SCANCODE_RETURN && key.keysym.mod & KMOD_ALT;
	if (key.state != SDL_PRESSED || (key.keysym.scancode != SDL_SCANCODE_F11 && !isAltEnter)) return false;
	// Repeats are swallowed as well but don't toggle, or holding the key would flip the mode back
	// and forth.
	if (!key.repeat) Picture::SetFullScreen(!Picture::IsFullScreen());
	return true;
}

void Handle(const SDL_Event& event) {
	switch (event.type) {
	case SDL_QUIT: // a signal
		Engine::Quit();
		break;
	case SDL_APP_DIDENTERBACKGROUND:
		Pause(true);
		break;
	case SDL_APP_WILLENTERFOREGROUND:
		Pause(false);
		break;
	case SDL_WINDOWEVENT:
		ChangeWindow(event.window);
		break;

	case SDL_KEYDOWN:
	case SDL_KEYUP: {
		if (TogglesFullScreen(event.key)) break;
		const Type type = event.type == SDL_KEYUP ? Type::KeyUp : event.key.repeat ? Type::KeyAgain : Type::KeyDown;
		// Scancodes are passed on as they are, so the values of Key must match SDL's. Android's
		// back button arrives as AC_BACK and acts as Escape.
		const int key =
			event.key.keysym.scancode == SDL_SCANCODE_AC_BACK ? int(Key::Escape) : event.key.keysym.scancode;
		Send({.type = type, .control = key});
		break;
	}
	case SDL_TEXTINPUT:
		Send({.type = Type::Text, .text = event.text.text});
		break;
	case SDL_TEXTEDITING:
		Send({.type = Type::Composition, .text = event.edit.text});
		break;

	case SDL_MOUSEMOTION: {
		const Screen screen(event.motion.windowID);
		MoveMouse(screen, screen.Point(float(event.motion.x), float(event.motion.y)));
		break;
	}
	case SDL_MOUSEBUTTONDOWN:
	case SDL_MOUSEBUTTONUP:
		PressMouse(event.button);
		break;
	case SDL_MOUSEWHEEL:
		// In a window 1000 pixels high, a notch is 0.1 * 1000 = 100 pixels. Turns add up until
		// Poll sends them, opposite ones cancel out, and preciseY lets a touchpad add fractions of
		// a notch.
		state.notch = Touchscreen::NotchSpread * Screen(event.wheel.windowID).Size().y;
		state.spread += event.wheel.preciseY * state.notch;
		break;

	case SDL_FINGERDOWN:
	case SDL_FINGERMOTION:
	case SDL_FINGERUP: {
		const Vector2 size = Screen(event.tfinger.windowID).Size();
		const SDL_FingerID id = event.tfinger.fingerId + 1; // State::none is 0
		// A movement counts only for a finger that has an index. One that landed while all were in
		// use mustn't take an index halfway through its gesture.
		if (event.type == SDL_FINGERDOWN || IndexOf(id) >= 0) {
			// SDL gives a touch as shares of the window from 0 to 1, with y downwards. This also
			// runs when the finger is lifted, so its last position is sent before FingerOff.
			PutFinger(id, Scale(size, {event.tfinger.x, 1 - event.tfinger.y}));
		}
		if (event.type == SDL_FINGERUP) LiftFinger(id);
		break;
	}

	case SDL_CONTROLLERDEVICEADDED:
		OpenPad(event.cdevice.which);
		break;
	case SDL_CONTROLLERDEVICEREMOVED:
		ClosePad(event.cdevice.which);
		break;
	case SDL_CONTROLLERAXISMOTION:
		MoveAxis(event.caxis);
		break;
	case SDL_CONTROLLERBUTTONDOWN:
	case SDL_CONTROLLERBUTTONUP:
		PressButton(event.cbutton);
		break;
	}
}

}

void sdl_devices::Open() {
	// Both touches and the mouse are handled above, so SDL mustn't simulate one by the other.
	SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
	SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
	SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
	SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"); // the game may have a question first
	// A failure here costs only the gamepads; the rest goes on.
	if (SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER) != 0) Log::Warning("there are no gamepads: {}", SDL_GetError());
	// On desktops SDL starts with text input switched on. Text events should come only between
	// OpenText and CloseText.
	SDL_StopTextInput();
	state.open = true;
	// A system with a screen keyboard is taken for one without mouse and keyboard, such as a
	// phone.
	if (SDL_HasScreenKeyboardSupport()) Send({.type = Type::Desktop, .control = false});
}

void sdl_devices::Close() {
	if (!state.open) return;
	// The controllers have to be closed while their subsystem still runs. No PadGoes is sent for
	// them.
	for (const Pad& pad : state.pads) SDL_GameControllerClose(pad.controller);
	if (state.hand) SDL_FreeCursor(state.hand);
	SDL_QuitSubSystem(SDL_INIT_GAMECONTROLLER);
	state = {};
}

void sdl_devices::Poll() {
	if (!state.open) return;
	for (SDL_Event event; SDL_PollEvent(&event);) Handle(event);

	if (state.spread != 0) {
		// One notch of 100 pixels moves at 100 / 0.065, about 1540 pixels a second, and so ends
		// after 0.065 seconds. A larger remainder moves faster in proportion, so quick turning
		// doesn't lag behind. The notch as a lower bound keeps the speed up near the end, so that
		// the remainder reaches exactly 0.
		const float speed = std::max(state.notch, std::abs(state.spread)) / notchTime;
		const float step = MoveTowards(0, state.spread, speed * Time::UnscaledDelta());
		state.spread -= step;
		Send({.type = Type::Pinch, .amount = step, .value = state.mousePosition});
	}
}

void sdl_devices::Rumble(int id, float heavy, float light, float seconds) {
	// Clamped first, because a float outside the range of Uint16 has no defined conversion. The
	// same goes for negative seconds below.
	const auto strength = [](float share) { return Uint16(Clamp01(share) * 65535.0f); };
	for (const Pad& pad : state.pads) {
		if (pad.id != id) continue;
		SDL_GameControllerRumble(pad.controller, strength(heavy), strength(light),
								 Uint32(std::max(seconds, 0.0f) * 1000));
	}
}

std::optional<Vector2> sdl_devices::MousePosition() {
	// SDL has no mouse focus while the pointer is outside the window; the stored position would
	// then be out of date.
	return state.open && SDL_GetMouseFocus() ? std::optional(state.mousePosition) : std::nullopt;
}

void sdl_devices::ShowHand(bool isHand) {
	// Repeated calls with the same value end here, so this may be called every frame.
	if (std::exchange(state.isHandShown, isHand) == isHand) return;
	if (!state.hand) state.hand = SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND);
	// If the hand couldn't be made, the default pointer stays.
	SDL_SetCursor(isHand && state.hand ? state.hand : SDL_GetDefaultCursor());
}

void sdl_devices::OpenText(Rect field) {
	if (!state.open) return;
	SDL_Window* window = SDL_GetKeyboardFocus();
	const Screen screen(window ? SDL_GetWindowID(window) : 0);
	// Back from pixels above the lower edge to units below the upper one, so the field's top
	// becomes y. With scale 2 and a window 500 units high, a field at y 100 with height 40 gives
	// 500 - 140 / 2 = 430 and height 20.
	const SDL_Rect area{int(field.x / screen.scale), int(float(screen.height) - field.Max().y / screen.scale),
						int(field.width / screen.scale), int(field.height / screen.scale)};
	SDL_SetTextInputRect(&area);
	SDL_StartTextInput();
}

void sdl_devices::CloseText() {
	if (state.open) SDL_StopTextInput();
}

bool sdl_devices::HasScreenKeyboard() { return state.open && SDL_HasScreenKeyboardSupport(); }

bool sdl_devices::IsScreenKeyboardShown() { return state.open && SDL_IsScreenKeyboardShown(SDL_GetKeyboardFocus()); }

std::string sdl_devices::Clipboard() {
	if (!state.open) return state.clipboard;
	char* text = SDL_GetClipboardText();
	std::string copy = text ? text : "";
	// SDL hands over the ownership of the text, so it is copied and then freed with SDL's own
	// function.
	SDL_free(text);
	return copy;
}

void sdl_devices::SetClipboard(const std::string& text) {
	if (state.open) {
		SDL_SetClipboardText(text.c_str());
	} else {
		state.clipboard = text;
	}
}
