#pragma once

#include "engine/world/Component.h"

class RectTransform;

// Keeps a part of a screen away from notches and round corners, by the same width on both sides.
class SafeAreaAdjuster : public Component {
public:
	bool AdjustRequest = false; // true: adjusts it again in the next frame

	void DetectSafeAreaAnchor();

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	Ref<RectTransform> _rectTransform; // default: the one on its own object
	bool _sidesOnly = false;           // true: only adjusts the width
};
