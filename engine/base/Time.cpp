/*
 * Advances the scaled, unscaled and fixed clocks. A frame needs BeginFrame first, then
 * BeginFixedStep until it returns false, then EndFixedSteps, which gives _delta its frame value
 * back.
 */
#include "engine/base/Time.h"

float Time::_delta = 0;
float Time::_unscaledDelta = 0;
float Time::_scale = 1;
double Time::_now = 0;
double Time::_unscaledNow = 0;
double Time::_fixedNow = 0;
float Time::_frameDelta = 0;
int Time::_frameCount = 0;

void Time::SetScale(float scale) { _scale = scale > 0 ? scale : 0; }

void Time::Reset() {
	_delta = _unscaledDelta = _frameDelta = 0;
	_scale = 1;
	_now = _unscaledNow = _fixedNow = 0;
	_frameCount = 0;
}

void Time::BeginFrame(float seconds) {
	_frameCount++;
	_unscaledDelta = seconds;
	_unscaledNow += seconds;
	_frameDelta = _delta = seconds * _scale;
	_now += _frameDelta;
}

bool Time::BeginFixedStep() {
	// For rounding errors in the sum of steps: a step may come slightly early, but not a frame late.
	constexpr double tolerance = 1e-6;
	// If the first frame lasts 0.05, steps end at 0.02 and 0.04; 0.06 is too late, and StepRatio
	// then gives 0.5.
	if (_scale == 0 || _fixedNow + FixedStep > _now + tolerance) return false;
	_fixedNow += FixedStep;
	_delta = FixedStep;
	return true;
}

void Time::EndFixedSteps() { _delta = _frameDelta; }

float Time::StepRatio() {
	// Slightly negative after a step that came early.
	double ratio = (_now - _fixedNow) / FixedStep;
	return ratio < 0 ? 0 : ratio > 1 ? 1 : float(ratio);
}
