#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"

#include <array>

// A finger on the screen. Places are in pixels from the lower left corner, times as Time::UnscaledNow.
struct Finger {
	enum class Phase : std::uint8_t { None, Began, Moved, Stationary, Ended };

	int index = 0;
	Phase phase = Phase::None;
	Vector2 position;
	Vector2 movement; // in this frame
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

	// None when no such finger touches. One that was lifted in this frame is still there, as Ended.
	static const Finger* Find(int index);

	// What a pinch is read from: the finger of that index, or, while the mouse wheel turns, one of
	// the two that would do the same. Those have no notices and touch nothing. Phase None: not there.
	static const Finger& PinchFinger(int index);
	static bool IsWheelTurning();

	// Raised before the update phase.
	static Notice<const Finger&>& DownNotice();
	static Notice<const Finger&>& UpNotice();
};
