#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"

#include <array>
#include <string>
#include <vector>

// The controls of a pad. Of the four buttons under the right thumb, A is the lower one, B the right one, X the
// left one and Y the upper one, except on pads whose labels say otherwise: there the label counts.
enum class PadButton : std::uint8_t {
	A,
	B,
	X,
	Y,
	LeftShoulder,
	RightShoulder,
	LeftTrigger,
	RightTrigger,
	Select,
	Start,
	LeftStickPress,
	RightStickPress,
	Up,
	Down,
	Left,
	Right,
};
inline constexpr int PadButtonCount = 16;
enum class PadStick : std::uint8_t { LeftStick, RightStick };

enum class GamepadChange { Added, Lost, Found }; // Found: a lost pad is connected again, and keeps its id

// A gamepad. The keyboard is one too: keys stand for its controls, as content lays them out.
// Its buttons can be read whatever actions are enabled.
class Gamepad : public Object {
public:
	// All connected gamepads, in the order of connection; the keyboard is the last.
	static const std::vector<Ref<Gamepad>>& All();
	// The gamepad used last, or else the first; none when nothing is connected.
	static Ref<Gamepad> Current();

	int Id() const { return _id; }
	// "DualShock", "DualSense", "Switch", "XInput" or "Keyboard". Name is the device's own.
	const std::string& Kind() const { return _kind; }
	const std::string& Name() const { return _name; }
	bool IsKeyboard() const { return _kind == "Keyboard"; }
	bool IsConnected() const { return _connected; }
	std::string Describe() const override;

	bool IsPressed(PadButton button) const { return _now.IsPressed(button); }
	bool WasPressedThisFrame(PadButton button) const { return _now.IsPressed(button) && !_before.IsPressed(button); }
	bool WasReleasedThisFrame(PadButton button) const { return !_now.IsPressed(button) && _before.IsPressed(button); }
	float Value(PadButton button) const { return _now.buttons[int(button)]; } // 0 to 1
	Vector2 Value(PadStick stick) const { return _now.sticks[int(stick)]; }   // length up to 1; up is +y

	// Runs its low-frequency and high-frequency motor, if it has them, at a strength of 0 to 1.
	void Rumble(float heavy, float light, float seconds);

	static Notice<Ref<Gamepad>, GamepadChange>& ChangeNotice();
	// Raised when a control of any gamepad begins to be used, before the update phase.
	static Notice<Ref<Gamepad>>& UseNotice();

private:
	friend class InputAction;
	friend class InputDevices;

	struct Controls {
		std::array<float, PadButtonCount> buttons{};
		std::array<Vector2, 2> sticks{};
		std::array<Vector2, 2> steps{}; // of a stick made of keys: the directions whose keys went down in this frame

		bool IsPressed(PadButton button) const { return buttons[int(button)] > 0.5f; }
	};

	Gamepad(int id, std::string kind, std::string name) : _id(id), _kind(std::move(kind)), _name(std::move(name)) {}

	int _id;
	std::string _kind;
	std::string _name;
	std::string _serial; // identifies the device when it is connected again
	Controls _now;
	Controls _before; // the controls in the frame before
	bool _connected = false;
	bool _known = false; // has been connected before
	bool _away = false;  // Disconnected, with no reconnection queued.
};
