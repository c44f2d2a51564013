#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"

#include <array>
#include <string>
#include <vector>

// The controls of a pad. A is the lower one of the four under the right thumb, B the right one, X the
// left one and Y the upper one, except on pads that have these letters elsewhere: there the letter counts.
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

enum class GamepadChange { Added, Lost, Found }; // Found: one that was lost is there again, with its old id

// A gamepad. The keyboard is one too: keys stand for its controls, as content lays them out.
// Its buttons can be read whatever actions are enabled.
class Gamepad : public Object {
public:
	// All that are connected, in the order of their coming; the keyboard is the last.
	static const std::vector<Ref<Gamepad>>& All();
	// The one used last, or else the first; none when nothing is connected.
	static Ref<Gamepad> Current();

	int Id() const { return _id; }
	// "DualShock", "DualSense", "Switch", "XInput", "Keyboard"; and what its maker calls it.
	const std::string& Kind() const { return _kind; }
	const std::string& Name() const { return _name; }
	bool IsKeyboard() const { return _kind == "Keyboard"; }
	bool IsConnected() const { return _connected; }
	std::string Describe() const override;

	bool IsPressed(PadButton button) const { return _now.IsPressed(button); }
	bool WasPressedThisFrame(PadButton button) const { return _now.IsPressed(button) && !_before.IsPressed(button); }
	bool WasReleasedThisFrame(PadButton button) const { return !_now.IsPressed(button) && _before.IsPressed(button); }
	float Value(PadButton button) const { return _now.buttons[int(button)]; } // 0 to 1
	Vector2 Value(PadStick stick) const { return _now.sticks[int(stick)]; }   // of a length up to 1; up is +y

	// Shakes it, where it can: with its heavy and its light motor, 0 to 1.
	void Rumble(float heavy, float light, float seconds);
	void StopRumble() { Rumble(0, 0, 0); }

	static Notice<Ref<Gamepad>, GamepadChange>& ChangeNotice();
	// Some control of some pad begins to be used. Comes before the update phase.
	static Notice<Ref<Gamepad>>& UseNotice();

private:
	friend class InputAction;
	friend class InputDevices;

	struct Controls {
		std::array<float, PadButtonCount> buttons{};
		std::array<Vector2, 2> sticks{};
		std::array<Vector2, 2> steps{}; // where a stick is made of keys: the directions that went down in this frame

		bool IsPressed(PadButton button) const { return buttons[int(button)] > 0.5f; }
	};

	Gamepad(int id, std::string kind, std::string name) : _id(id), _kind(std::move(kind)), _name(std::move(name)) {}

	int _id;
	std::string _kind;
	std::string _name;
	std::string _serial; // by which it is known again
	Controls _now;
	Controls _before; // in the frame before
	bool _connected = false;
	bool _known = false; // has been connected before
	bool _away = false;  // Disconnected, with no reconnection queued.
};
