#pragma once

#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"

#include <string>
#include <string_view>

// Simulates the player's devices, for tests and scripts. Its events take effect in the next frame, and what is
// pressed stays pressed until it is released.
class ScriptedInput {
public:
	static void Press(Key key);
	static void Release(Key key);
	static void Type(std::string_view text); // types into the open text field

	// Connects a gamepad and returns its id. One of the kind and name of a disconnected one counts as the same.
	static int AddPad(const std::string& kind = "XInput", const std::string& name = "Controller");
	static void RemovePad(int pad);
	static void Press(int pad, PadButton button);
	static void Release(int pad, PadButton button);
	static void Push(int pad, PadStick stick, Vector2 value);

	// Puts a finger down or moves it, and lifts it; pixels from the lower left corner.
	static void Touch(int finger, Vector2 position);
	static void Lift(int finger);
	// Turns the mouse wheel, as if two fingers around that point moved apart by so many pixels.
	static void Pinch(Vector2 center, float pixels);

	// Sets whether there are a mouse and a keyboard, as not on a phone.
	static void SetDesktop(bool desktop);
};
