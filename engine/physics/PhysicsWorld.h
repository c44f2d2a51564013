#pragma once

// The engine's side of physics: keeps the bodies going.
class PhysicsWorld {
public:
	static void Open();
	static void Close();

	// Moves the bodies, then tells triggers and collisions who came and who went.
	static void Step(float seconds);

	// Once a frame, after its fixed steps: shows the bodies that ask for it between their last two
	// steps. The ratio says how far the frame is beyond the last step, 0 to 1.
	static void Show(float ratio);
};
