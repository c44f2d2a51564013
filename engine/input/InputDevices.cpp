/*
 * Turns queued input events into a state that holds still for a whole frame. Update drives it:
 * BeginFrame keeps the old state for comparison, events are applied until one has to wait, the
 * keyboard's pad is derived from the keys, enabled maps are updated and listeners are told. Each
 * step reads what the earlier ones have left, so the order matters. A press is a difference
 * between now and before, so a press and a release within one frame would hide each other; the
 * Apply methods return false to prevent that.
 */
#include "engine/input/InputDevices.h"

#include "engine/base/Time.h"
#include "engine/input/SdlDevices.h"

#include <algorithm>

namespace {

// Deflection of a stick made of keys while the gentle key is held: the player then walks instead of running.
constexpr float gentleReach = 0.6f;

// Opposite keys cancel out, and a diagonal is no longer than a straight push: up and right give
// (1, 1), normalized to about (0.71, 0.71).
Vector2 Direction(bool up, bool down, bool left, bool right) {
	return Vector2{float(right) - float(left), float(up) - float(down)}.Normalized();
}

// Function keys aren't taken by an open text field.
bool IsFunctionKey(Key key) { return key >= Key::F1 && key <= Key::F12; }

bool Writes(Key key) {
	return (key >= Key::A && key <= Key::Digit0) || (key >= Key::Minus && key <= Key::Slash) || key == Key::Backspace;
}

bool EditsText(Key key) {
	switch (key) {
	case Key::Enter:
	case Key::Escape:
	case Key::Backspace:
	case Key::Tab:
	case Key::Home:
	case Key::Delete:
	case Key::End:
	case Key::Right:
	case Key::Left:
	case Key::Down:
	case Key::Up:
		return true;
	default:
		return false;
	}
}

}

InputDevices& InputDevices::Get() {
	static InputDevices& devices = *new InputDevices;
	if (devices.knownPads.empty()) devices.Reset();
	return devices;
}

// Enabled maps are carried over, while queued events, the keyboard layout and the pads' ids start
// afresh. The layout has to be set again after a reset.
void InputDevices::Reset() {
	std::vector<InputActionMap*> maps = std::move(_enabledMaps);
	for (Gamepad* pad : knownPads) Object::Delete(pad);
	*this = InputDevices();
	_enabledMaps = std::move(maps);
	knownPads = {new Gamepad(0, "Keyboard", "Keyboard")};
	KeyboardPad()._connected = true;
	ListPads();
}

void InputDevices::Update() {
	BeginFrame();
	std::size_t count = 0;
	while (count < _events.size() && Apply(_events[count])) count++;
	// When a key's down and up are sent together, the down is applied, while the up stays at the
	// front of the queue until the next Update.
	_events.erase(_events.begin(), _events.begin() + std::ptrdiff_t(count));
	PressKeyboardPad();
	for (InputActionMap* map : _enabledMaps) map->Update();
	RaiseNotices();
}

void InputDevices::BeginFrame() {
	// These are the presses of the frame that just ended, so this has to come before keysBefore is
	// overwritten. They join usedKeys if an action's begin was seen in that frame, and are taken
	// out of it otherwise.
	const std::bitset<256> pressed = keys & ~keysBefore;
	usedKeys = std::exchange(isPressUsed, false) ? usedKeys | pressed : usedKeys & ~pressed;
	keysBefore = keys;
	for (Ref<Gamepad> pad : pads) pad->_before = pad->_now;
	for (Finger& finger : fingers) {
		finger.phase = finger.IsInProgress() ? Finger::Phase::Stationary : Finger::Phase::None;
		finger.movement = {};
	}
	wheelFingers = {};
	// TextEntry::AwaitTyping sets this to 2, so a call in every frame keeps text input going.
	// After a frame without a call the count falls from 1 to 0 here, and text input closes unless
	// a field has opened meanwhile.
	if (framesAwaitingText > 0 && --framesAwaitingText == 0 && !textOpen) sdl_devices::CloseText();
	edits.clear();
}

bool InputDevices::Apply(const InputEvent& event) {
	switch (event.type) {
	case InputEvent::Type::KeyDown:
	case InputEvent::Type::KeyAgain:
	case InputEvent::Type::KeyUp:
		return ApplyKey(event);
	case InputEvent::Type::PadComes:
	case InputEvent::Type::PadGoes:
	case InputEvent::Type::PadButton:
	case InputEvent::Type::PadStick:
		return ApplyPad(event);
	case InputEvent::Type::FingerOn:
	case InputEvent::Type::FingerOff:
		return ApplyFinger(event);
	case InputEvent::Type::Pinch:
		ShowWheel(event.value, event.amount);
		break;
	case InputEvent::Type::Text:
		if (textOpen ? !_ignoresText : framesAwaitingText > 0 && !_ignoresText && event.text != " ")
			edits.push_back({.text = event.text});
		break;
	case InputEvent::Type::Composition:
		composition = event.text;
		break;
	case InputEvent::Type::Desktop:
		isDesktop = event.control != 0;
		KeyboardPad()._connected = isDesktop;
		ListPads();
		break;
	}
	return true;
}

bool InputDevices::ApplyKey(const InputEvent& event) {
	const std::size_t key = std::size_t(event.control);
	if (key >= keys.size()) return true;
	switch (event.type) {
	case InputEvent::Type::KeyDown:
		// Such a press goes to the text and not into `keys`, so neither actions nor the keyboard's
		// pad react to it.
		if ((textOpen && !IsFunctionKey(Key(key))) || (framesAwaitingText > 0 && Writes(Key(key)))) {
			_typed.set(key);
			_ignoresText = false;
			AddEdit(Key(key));
			return true;
		}
		// The key was released in this frame already. Pressing it again now would make it look
		// held throughout.
		if (keysBefore[key] && !keys[key]) return false;
		keys.set(key);
		return true;
	case InputEvent::Type::KeyAgain:
		// A key that repeats without being in _typed was pressed before its presses went to the
		// text. What it writes is ignored until a typed key goes down or repeats.
		_ignoresText = !_typed[key];
		if (textOpen && _typed[key]) AddEdit(Key(key));
		return true;
	default:
		if (keys[key] && !keysBefore[key]) return false;
		keys.reset(key);
		_typed.reset(key);
		return true;
	}
}

void InputDevices::AddEdit(Key key) {
	if (key == Key::PadEnter) key = Key::Enter;
	// A modifier that has been held since before the field opened is in `keys` rather than in
	// _typed.
	const auto isDown = [&](Key either, Key other) {
		return _typed[std::size_t(either)] || _typed[std::size_t(other)] || keys[std::size_t(either)] ||
			   keys[std::size_t(other)];
	};
	const bool ctrl = isDown(Key::LeftCtrl, Key::RightCtrl);
	if (!EditsText(key) && !(ctrl && key >= Key::A && key <= Key::Z)) return;
	edits.push_back({.key = key, .shift = isDown(Key::LeftShift, Key::RightShift), .ctrl = ctrl});
}

// An id is an index into knownPads, which is why a lost pad keeps its place there. _away is set
// when PadGoes is applied and cleared here, so two equal pads that connect together get different
// ids.
int InputDevices::RegisterPad(const std::string& kind, const std::string& name, const std::string& serial) {
	for (Gamepad* pad : knownPads) {
		if (pad->_away && pad->_kind == kind && pad->_name == name && pad->_serial == serial) {
			pad->_away = false;
			return pad->_id;
		}
	}
	knownPads.push_back(new Gamepad(int(knownPads.size()), kind, name));
	knownPads.back()->_serial = serial;
	return knownPads.back()->_id;
}

// Lists the pads by id, but the keyboard's last, so that Gamepad::Current falls back to a real pad
// first.
void InputDevices::ListPads() {
	pads.clear();
	for (std::size_t i = 1; i < knownPads.size(); i++) {
		if (knownPads[i]->_connected) pads.push_back(knownPads[i]);
	}
	if (KeyboardPad()._connected) pads.push_back(&KeyboardPad());
}

bool InputDevices::ApplyPad(const InputEvent& event) {
	// Id 0 is the keyboard's pad, whose state comes from PressKeyboardPad instead of pad events.
	if (event.device <= 0 || event.device >= int(knownPads.size())) return true;
	Gamepad& pad = *knownPads[std::size_t(event.device)];
	switch (event.type) {
	case InputEvent::Type::PadComes:
		pad._connected = true;
		ListPads();
		_padChanges.emplace_back(&pad, std::exchange(pad._known, true) ? GamepadChange::Found : GamepadChange::Added);
		return true;
	case InputEvent::Type::PadGoes:
		if (!pad._connected) return true;
		pad._connected = false;
		pad._away = true;
		// Both are cleared, so that the loss doesn't look like a release of the buttons that were
		// held.
		pad._now = pad._before = {};
		ListPads();
		_padChanges.emplace_back(&pad, GamepadChange::Lost);
		return true;
	case InputEvent::Type::PadButton: {
		const auto button = PadButton(event.control);
		const bool presses = event.amount > 0.5f;
		const bool changed = pad._now.IsPressed(button) != pad._before.IsPressed(button);
		// Pressure may vary within a frame; just a second change between pressed and released
		// waits. After a released button goes to 0.9, a change to 0.7 is applied at once, but one
		// to 0 is held back.
		if (changed && presses != pad._now.IsPressed(button)) return false;
		pad._now.buttons[std::size_t(button)] = event.amount;
		return true;
	}
	default:
		pad._now.sticks[std::size_t(event.control)] = ClampLength(event.value, 1);
		return true;
	}
}

void InputDevices::PressKeyboardPad() {
	Gamepad& pad = KeyboardPad();
	const auto isDown = [&](Key key) { return keys[std::size_t(key)]; };
	const auto goesDown = [&](Key key) { return keys[std::size_t(key)] && !keysBefore[std::size_t(key)]; };
	for (std::size_t i = 0; i < pad._now.buttons.size(); i++) {
		pad._now.buttons[i] = std::any_of(_layout.buttons[i].begin(), _layout.buttons[i].end(), isDown) ? 1.0f : 0.0f;
	}
	for (std::size_t i = 0; i < pad._now.sticks.size(); i++) {
		const auto& [up, down, left, right] = _layout.sticks[i];
		pad._now.sticks[i] = Direction(isDown(up), isDown(down), isDown(left), isDown(right)) *
							 (isDown(_layout.gentle) ? gentleReach : 1.0f);
		// Takes just the keys that went down in this frame: pressing right while up is held gives
		// a step of (1, 0), not a diagonal.
		pad._now.steps[i] = Direction(goesDown(up), goesDown(down), goesDown(left), goesDown(right));
	}
}

bool InputDevices::ApplyFinger(const InputEvent& event) {
	if (event.device < 0 || event.device >= int(fingers.size())) return true;
	Finger& finger = fingers[std::size_t(event.device)];
	if (event.type == InputEvent::Type::FingerOff) {
		// The touch began in this frame. Lifting it has to wait, or nobody would see the finger
		// down.
		if (finger.phase == Finger::Phase::Began) return false;
		if (!finger.IsInProgress()) return true;
		finger.phase = Finger::Phase::Ended;
		_fingerChanges.push_back(event.device);
	} else if (finger.phase == Finger::Phase::Ended) {
		return false;
	} else if (finger.phase == Finger::Phase::None) {
		finger = {.index = event.device,
				  .phase = Finger::Phase::Began,
				  .position = event.value,
				  .startPosition = event.value,
				  .startTime = Time::UnscaledNow()};
		_fingerChanges.push_back(event.device);
	} else if (finger.position != event.value) {
		finger.movement += event.value - finger.position;
		finger.position = event.value;
		// A finger that has just touched down stays Began, even if it moves in the same frame.
		if (finger.phase == Finger::Phase::Stationary) finger.phase = Finger::Phase::Moved;
	}
	return true;
}

// Places two simulated fingers on either side of `center`, so far apart that they can't cross.
void InputDevices::ShowWheel(Vector2 center, float pixels) {
	// With pixels = -60, the fingers start 160 from the center and each moves 30 inward, to 130,
	// so the gap shrinks by 60.
	const float reach = 100 + std::abs(pixels);
	for (int i = 0; i < 2; i++) {
		const Vector2 side{i == 0 ? 1.0f : -1.0f, 0};
		Finger& finger = wheelFingers[std::size_t(i)];
		finger.index = i;
		finger.phase = Finger::Phase::Moved;
		finger.movement += side * (pixels / 2);
		finger.position = center + side * reach + finger.movement;
		finger.startPosition = center + side * reach;
		finger.startTime = Time::UnscaledNow();
	}
}

void InputDevices::RaiseNotices() {
	for (std::size_t i = 0; i < _padChanges.size(); i++) padChanged(_padChanges[i].first, _padChanges[i].second);
	_padChanges.clear();

	for (std::size_t i = 0; i < pads.size(); i++) {
		const Gamepad& pad = *pads[i];
		bool used = false;
		if (pad.IsKeyboard()) {
			for (std::size_t key = 0; key < std::size_t(Key::LeftCtrl); key++) used |= keys[key] && !keysBefore[key];
			for (const TextEntry::Edit& edit : edits) used |= edit.key == Key::Enter || edit.key == Key::Escape;
		} else {
			for (int button = 0; button < PadButtonCount; button++) used |= pad.WasPressedThisFrame(PadButton(button));
			for (std::size_t stick = 0; stick < pad._now.sticks.size(); stick++) {
				used |= pad._now.sticks[stick].Length() > 0.5f && pad._before.sticks[stick].Length() <= 0.5f;
			}
		}
		if (!used) continue;
		// When several pads are used in one frame, the last of them in the list ends up as the
		// current one.
		currentPad = pads[i];
		padUsed(currentPad);
	}

	for (std::size_t i = 0; i < _fingerChanges.size(); i++) {
		// ApplyFinger lets a finger go down or up just once a frame, so its phase is enough to
		// tell which notice is due.
		const Finger& finger = fingers[std::size_t(_fingerChanges[i])];
		(finger.phase == Finger::Phase::Ended ? fingerUp : fingerDown)(finger);
	}
	_fingerChanges.clear();
}
