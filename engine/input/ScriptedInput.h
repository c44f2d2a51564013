#pragma once

#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"

#include <string>
#include <string_view>

// Plays the player, for tests and scripts: sends what devices would send. It is seen from the next
// frame on. What is pressed stays so until it is released.
class ScriptedInput {
public:
	static void Press(Key key);
	static void Release(Key key);
	static void Type(std::string_view text); // into an open text field

	// A pad that is plugged in, by its id. One with the kind and name of a lost one is that one.
	static int AddPad(const std::string& kind = "XInput", const std::string& name = "Controller");
	static void RemovePad(int pad);
	static void Press(int pad, PadButton button);
	static void Release(int pad, PadButton button);
	static void Push(int pad, PadStick stick, Vector2 value);

	// Puts a finger down or moves it, and lifts it; pixels from the lower left corner.
	static void Touch(int finger, Vector2 position);
	static void Lift(int finger);
	// A turn of the mouse wheel: fingers there would move apart by so many pixels.
	static void Pinch(Vector2 center, float pixels);

	// Without a mouse and a keyboard, as on a phone; or with them again.
	static void SetDesktop(bool desktop);
};
