#pragma once

// The clocks of the frame. All of them stand still within a frame.
class Time {
public:
	// Seconds since the frame before, times the scale; within a fixed step, the step.
	static float Delta() { return _delta; }
	static float UnscaledDelta() { return _unscaledDelta; }

	static constexpr float FixedStep = 0.02f;

	// 0 stops fixed steps and everything that counts scaled time.
	static float Scale() { return _scale; }
	static void SetScale(float scale);

	// Seconds since the start of the game.
	static double Now() { return _now; }
	static double UnscaledNow() { return _unscaledNow; }

	static int FrameCount() { return _frameCount; }

private:
	friend class Engine;

	static void Reset();
	static void BeginFrame(float seconds);
	static bool BeginFixedStep(); // false when none is due
	static void EndFixedSteps();
	static float StepRatio(); // the time since the last fixed step, as a share of a step, 0 to 1

	static float _delta;
	static float _unscaledDelta;
	static float _scale;
	static double _now;
	static double _unscaledNow;
	static double _fixedNow;
	static float _frameDelta;
	static int _frameCount;
};
