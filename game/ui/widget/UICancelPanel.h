#pragma once

#include "game/services/input/InputTouchTarget.h"

// Covers the screen and takes a tap anywhere as a wish to go on: past an animation, a talk, a choice.
class UICancelPanel : public InputTouchTarget {
public:
	bool IsLock = false; // true: ignores taps

	void SetActive(bool active); // true: waits for a tap
	bool IsCanceled() const { return _isCanceled; }

	void OnCreate() override;
	void OnRelease(InputTouch& touch, bool isMostFrontLayer) override;
	static void Publish(Publisher& panel);

private:
	bool _isCanceled = false;
};
