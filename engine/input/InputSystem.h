#pragma once

// Brings in what the player does. Devices and scripts send events; each frame begins with
// taking them in, so that nothing changes within a frame. A press and its release that arrive
// together are seen in two frames: no press is too short.
class InputSystem {
public:
	// A mouse and a keyboard are there. On a phone they aren't.
	static bool IsDesktop();

private:
	friend class Engine;

	static void Open(); // after the window, if there is one
	static void Update();
	static void Close();
};
