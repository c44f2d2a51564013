#pragma once

// Moves all animators on by a frame and raises the events of their clips. The engine
// calls it once a frame, after the update phase.
class AnimationSystem {
public:
	static void Update();
};
