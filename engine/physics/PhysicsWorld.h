#pragma once

// The engine's calls into physics.
class PhysicsWorld {
public:
	static void Open();
	static void Close();

	// Moves the bodies by one fixed step, then calls the trigger and collision callbacks.
	static void Step(float seconds);

	// Call it once a frame, after the fixed steps: places the objects of interpolated bodies between their last
	// two steps. The ratio is the time since the last step as a share of a step, 0 to 1.
	static void Show(float ratio);
};
