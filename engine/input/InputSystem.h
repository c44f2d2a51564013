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

	// How far the player's wish to close the window has come: the game's question may have to wait.
	enum class Closing : std::uint8_t { No, Wanted, Asked };

	// The player closes the window. That quits; where the game asks first, only once the question has been read.
	static void CloseWindow();
	static void SetAsksBeforeClosing(bool asks);
	static bool IsClosing();
	static void SetClosing(Closing closing);

private:
	friend class Engine;

	static void Open(); // after the window, if there is one
	static void Update();
	static void Close();
};
