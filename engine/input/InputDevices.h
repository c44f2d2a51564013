#pragma once

#include "engine/input/Gamepad.h"
#include "engine/input/InputActions.h"
#include "engine/input/InputSystem.h"
#include "engine/input/Keyboard.h"
#include "engine/input/TextEntry.h"
#include "engine/input/Touchscreen.h"

#include <bitset>
#include <string>
#include <vector>

// An input event from a device or a script.
struct InputEvent {
	enum class Type : std::uint8_t {
		KeyDown,
		KeyAgain, // repeats while the key is held
		KeyUp,
		Text,
		Composition,
		PadComes,
		PadGoes,
		PadButton,
		PadStick,
		FingerOn, // touches the screen, or moves on it
		FingerOff,
		Pinch,
		Desktop
	};

	Type type;
	int device = 0;     // a gamepad's id or a finger's index
	int control = 0;    // a Key, PadButton or PadStick
	float amount = 0;   // of a button: its pressure, 0 to 1; of a pinch: pixels by which the fingers spread
	Vector2 value = {}; // a stick's deflection, or the screen position
	std::string text = {};
};

// The state of all devices. It only changes in Update, which applies the events that were sent since the last
// Update. An event that would change a control for the second time in a frame waits for the next frame, and
// so do all events after it.
class InputDevices {
public:
	static InputDevices& Get();

	void Reset();
	void Send(InputEvent event) { _events.push_back(std::move(event)); }
	void Update();

	// Returns the id for a gamepad that is being connected: its old one if it was connected before, else a new one.
	int RegisterPad(const std::string& kind, const std::string& name, const std::string& serial);

	void SetKeyboardLayout(const KeyboardLayout& layout) { _layout = layout; }
	void AddMap(InputActionMap& map) { _enabledMaps.push_back(&map); }
	void RemoveMap(InputActionMap& map) { std::erase(_enabledMaps, &map); }

	bool isDesktop = true;

	std::vector<Gamepad*> knownPads; // also disconnected ones; the keyboard is the first
	Gamepad& KeyboardPad() const { return *knownPads.front(); }
	std::vector<Ref<Gamepad>> pads;
	Ref<Gamepad> currentPad;
	Notice<Ref<Gamepad>, GamepadChange> padChanged;
	Notice<Ref<Gamepad>> padUsed;

	std::bitset<256> keys;
	std::bitset<256> keysBefore;
	std::bitset<256> usedKeys; // those whose latest press somebody has asked for
	bool isPressUsed = false;  // somebody has seen an action begin in this frame

	std::array<Finger, Touchscreen::FingerCount> fingers;
	std::array<Finger, 2> wheelFingers;
	Notice<const Finger&> fingerDown;
	Notice<const Finger&> fingerUp;
	bool asksBeforeClosing = false; // the window
	InputSystem::Closing closing{};

	bool textOpen = false;
	int framesAwaitingText = 0;
	std::vector<TextEntry::Edit> edits;
	std::string composition;

private:
	void BeginFrame();
	bool Apply(const InputEvent& event); // false: it has to wait for the next frame
	bool ApplyKey(const InputEvent& event);
	bool ApplyPad(const InputEvent& event);
	bool ApplyFinger(const InputEvent& event);
	void AddEdit(Key key);
	void ListPads();
	void PressKeyboardPad();
	void ShowWheel(Vector2 center, float pixels);
	void RaiseNotices();

	std::vector<InputEvent> _events;
	std::vector<InputActionMap*> _enabledMaps;
	KeyboardLayout _layout;
	std::bitset<256> _typed;   // keys that were pressed while a text field was open
	bool _ignoresText = false; // the text comes from a key that was pressed before the field was open
	std::vector<std::pair<Ref<Gamepad>, GamepadChange>> _padChanges;
	std::vector<int> _fingerChanges;
};
