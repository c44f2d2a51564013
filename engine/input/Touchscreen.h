#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"

#include <array>

// A finger on the screen. Positions are in pixels from the lower left corner, times as of Time::UnscaledNow.
struct Finger {
	enum class Phase : std::uint8_t { None, Began, Moved, Stationary, Ended };

	int index = 0;
	Phase phase = Phase::None;
	Vector2 position;
	Vector2 movement; // pixels in this frame
	Vector2 startPosition;
	double startTime = 0;

	bool IsInProgress() const { return phase != Phase::None && phase != Phase::Ended; }
};

// The fingers on the screen. With a mouse, its pressed button is finger 0; while Ctrl is held,
// finger 1 mirrors it at the centre of the screen.
class Touchscreen {
public:
	static constexpr int FingerCount = 10;
	// A notch of the mouse wheel spreads two fingers by this share of the screen's height.
	static constexpr float NotchSpread = 0.1f;

	// The finger of that index; none when it doesn't touch. In the frame in which it is lifted, its phase is Ended.
	static const Finger* Find(int index);

	// Fingers 0 and 1 for reading a pinch. While the mouse wheel turns, these are two simulated fingers that make
	// the same pinch, but touch nothing and raise no notices. Phase None: there is no such finger.
	static const Finger& PinchFinger(int index);
	static bool IsWheelTurning();

	// Raised before the update phase.
	static Notice<const Finger&>& DownNotice();
	static Notice<const Finger&>& UpNotice();
};
