#pragma once

#include <cstdint>

enum class Key : std::uint8_t;

// Collects the player's input. Devices and scripts send events, which are applied at the start of each
// frame, so that the input never changes within a frame. A press and a release that arrive in the same
// frame are spread over two, so that no press is missed.
class InputSystem {
public:
	// Whether there are a mouse and a keyboard, as not on a phone.
	static bool IsDesktop();
	// Whether the key's latest press has triggered an action that the game has asked for. Known from the next frame on.
	static bool IsUsed(Key key);
	static void UsePresses(); // for whoever reads keys instead of actions: this frame's presses have done their job

	// The player closes the window. That quits, or only the second time where the game asks first.
	static void CloseWindow();
	static void SetAsksBeforeClosing(bool asks);
	// The player waits for that question, or reads it.
	static bool IsClosing();
	static void SetClosing(bool closing);

private:
	friend class Engine;

	static void Open(); // after the window, if there is one
	static void Update();
	static void Close();
};
