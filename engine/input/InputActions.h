#pragma once

#include "engine/base/Math.h"
#include "engine/base/Object.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"

#include <array>
#include <string>
#include <string_view>
#include <vector>

struct ContentValue;

// The keys that stand for a gamepad's controls.
struct KeyboardLayout {
	std::array<std::vector<Key>, PadButtonCount> buttons;
	std::array<std::array<Key, 4>, 2> sticks{}; // by stick: its up, down, left and right key
	Key gentle = Key::None;                     // while it is held, sticks are deflected only in part, for walking
};

// Something that the player can do, such as "Submit", whatever control it is bound to.
// It reads as idle while its map is disabled.
class InputAction : public Object {
public:
	enum class Kind : std::uint8_t {
		Button,
		Stick, // a direction
		Steps  // a direction for menus: each new direction is a press of its own, at most one a frame
	};

	const std::string& Name() const { return _name; }
	std::string Describe() const override;

	// A direction counts as pressed when it is deflected by more than half. A control that was held already when
	// the map was enabled gives no new press, and a button has to be released before it counts at all.
	bool IsPressed() const { return _now.pressed; }
	bool WasPressedThisFrame() const { return Uses(_now.begins); }
	bool WasReleasedThisFrame() const { return _now.ends; }
	// The value isn't zero.
	bool IsInProgress() const { return _now.inProgress; }
	// The action took effect in this frame: a button was pressed or a direction changed.
	bool WasPerformedThisFrame() const { return Uses(_now.performed); }
	Vector2 Value() const { return _now.value; } // a button's is in x, 0 to 1

	// The controls that it listens to: '<Gamepad>/A', '<Gamepad>/LeftStick', '<Gamepad>/Dpad',
	// '<Keyboard>/Escape'; or by purpose, '*/{Submit}' and '*/{Cancel}', which are a pad's A and B.
	int BindingCount() const { return int(_bindings.size()); }
	const std::string& BindingPath(int index) const; // as in content, without overrides
	// Gamepads use another control. The keyboard's keys stay.
	void OverrideBinding(int index, std::string_view path);
	void RemoveBindingOverrides();

private:
	friend class InputActionMap;
	friend class InputActions;

	enum class Device : std::uint8_t { PadButton, PadStick, Dpad, Key };
	struct Control {
		Device device;
		std::uint8_t index;
	};
	struct Binding {
		std::string path;
		Control control;
		Control used; // the override, or else `control`
	};
	struct State {
		Vector2 value;
		bool pressed = false;
		bool begins = false;
		bool ends = false;
		bool inProgress = false;
		bool performed = false;
	};

	InputAction(Kind kind, std::string name) : _kind(kind), _name(std::move(name)) {}
	static Control ParsePath(std::string_view path);
	Vector2 Read(Vector2& step) const;
	static bool Uses(bool begins); // whoever sees an action begin has a use for the key that was pressed
	void Enable();
	void Update();

	Kind _kind;
	std::string _name;
	std::vector<Binding> _bindings;
	State _now;
	bool _stale = false; // the control has been held since before the map was enabled
};

// A group of actions that is enabled or disabled as a whole, such as those for menus.
class InputActionMap : public Object {
public:
	const std::string& Name() const { return _name; }
	// None when there is no such action.
	Ref<InputAction> Find(std::string_view name) const;
	const std::vector<InputAction*>& Actions() const { return _actions; }

	bool IsEnabled() const { return _enabled; }
	void Enable();
	void Disable();

private:
	friend class InputActions;
	friend class InputDevices;

	explicit InputActionMap(std::string name) : _name(std::move(name)) {}
	~InputActionMap() override;
	void Update();

	std::string _name;
	std::vector<InputAction*> _actions;
	bool _enabled = false;
};

// All maps of a game, and the keys that stand for a pad's controls: an asset.
//
//	Map 'UI' {
//		Steps 'Navigate' { '<Gamepad>/Dpad', '<Gamepad>/LeftStick' },
//		Button 'Submit' { '*/{Submit}' },
//	}
//	Keyboard {
//		LeftStick = { up = 'W', down = 'S', left = 'A', right = 'D' },
//		A = { 'Space' },
//		gentle = 'LeftShift',
//	}
class InputActions : public Object {
public:
	static InputActions* Parse(std::string_view text, const std::string& name);
	static InputActions* Load(const std::string& path); // none when the file holds something else
	~InputActions() override;

	Ref<InputActionMap> Find(std::string_view name) const;
	const std::vector<InputActionMap*>& Maps() const { return _maps; }
	const KeyboardLayout& Keyboard() const { return _keyboard; }

private:
	InputActions() = default;
	explicit InputActions(const std::vector<ContentValue>& content);

	std::vector<InputActionMap*> _maps;
	KeyboardLayout _keyboard;
};
