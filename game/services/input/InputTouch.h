#pragma once

#include "engine/base/Math.h"
#include "engine/base/Notice.h"
#include "engine/canvas/HitTest.h"

#include <array>
#include <vector>

class InputTouchTarget;
struct Finger;

// How the game reads touches: where the fingers are and how they move, what lies under them, and
// notices of when they come, go and pinch. It also presses, drags, releases and flicks the elements
// of the canvas that take touches. The current touch is the finger that went down last.
//
// Positions and distances are pixels of the screen, times are seconds.
class InputTouch {
public:
	void Initialize();
	void Terminate();
	void Update();
	void LateUpdate();

	using Callback = Notice<InputTouch&>;
	Callback& Started() { return _started; }
	Callback& Ended() { return _ended; }
	// In each frame of a pinch, and once more when it has ended.
	Callback& Pinched() { return _pinched; }
	// A finger went down while touches are forbidden. No other notice is raised for it.
	Callback& StartedForbidden() { return _startedForbidden; }

	bool ForbidTouch() const { return _forbidTouch; }
	void SetForbidTouch(bool forbid);
	// New fingers are ignored while developers have their tools open.
	void SetActiveDevMode(bool active) { _isActiveDevMode = active; }

	int GetCurrentIndex() const; // -1 without a touch
	// False, and zero, when that finger isn't there. One that is just being lifted still is.
	bool GetPosition(int index, Vector2& position) const;
	bool GetCurrentPosition(Vector2& position) const { return GetPosition(GetCurrentIndex(), position); }
	bool IsInProgressTouch(int index) const;
	double GetTouchElapsedTime(int index) const;

	// From where the touch began; as a rate, in shares of the screen's width and height.
	Vector2 GetMoveDistance(int index) const;
	Vector2 GetCurrentMoveDistance() const { return GetMoveDistance(GetCurrentIndex()); }
	Vector2 GetMoveDistanceRate(int index) const;
	// Movement since the previous frame.
	Vector2 GetDeltaMove(int index) const;
	Vector2 GetCurrentDeltaMove() const { return GetDeltaMove(GetCurrentIndex()); }

	bool IsPinching() const { return _isPinching; }
	// How far the fingers have spread in this frame; as a rate, in shares of the screen's height.
	float GetPinchDelta() const { return _pinchDelta; }
	float GetPinchDeltaRate() const;
	Vector2 GetPinchCenter() const { return _pinchCenter; } // centre of the two fingers when the pinch began

	// The current touch began on an element that takes touches.
	bool TapStartTouchTargettUI() const { return _tapStartTouchTargetUI; }
	// What lies under a finger: elements of the canvas, the front-most first, then colliders of the
	// world. The list stays as it is when the finger isn't there.
	void SelectedObjects(int index, std::vector<HitTest::Result>& hits) const;
	HitTest::Result SelectedObject(int index) const; // the first of them, or one without an object
	HitTest::Result SelectedCurrentObject();

private:
	using Targets = std::vector<Ref<InputTouchTarget>>;

	// The latest way of a finger, and the flick that it ended with.
	struct TouchHistory {
		struct Place {
			Vector2 position;
			double time = 0;
		};
		std::array<Place, 64> places{}; // one a frame, the latest first
		bool isFlick = false;
		float lerp = 1; // remaining strength
		float flickValue = 0;
		Vector2 lastFlickVector;

		void Record(Vector2 position);
		bool CheckFlick(const Finger& finger);
	};

	void OnFingerDown(const Finger& finger);
	void OnFingerUp(const Finger& finger);
	void FindTargets(Targets& targets);
	bool AnswersFlicks() const;
	void ReleaseTargets();
	void DragTargets();
	void UpdateFlick();
	void ReleaseFlick();
	bool ScrollByWheel();
	void UpdatePinch();

	Callback _started, _ended, _pinched, _startedForbidden;
	bool _forbidTouch = false;
	bool _isActiveDevMode = false;
	bool _tapStartTouchTargetUI = false;
	int _currentIndex = -1;
	float _dragDelay = 0;
	HitTest::Result _cachedHit; // hit of the current touch, valid for one frame

	Targets _touchTargets; // pressed by the first finger, the front-most first
	Targets _releaseTargets;
	Targets _flickTargets;
	std::array<TouchHistory, 5> _histories; // indexed by finger

	bool _isPinching = false;
	float _pinchDelta = 0;
	Vector2 _pinchCenter;

	mutable std::vector<HitTest::Result> _hits;
};
