#pragma once

#include "engine/world/Component.h"

class RectTransform;

// Keeps a part of a screen away from notches and round corners, by the same width on both sides.
class SafeAreaAdjuster : public Component {
public:
	bool AdjustRequest = false; // fits it again in the next frame

	void DetectSafeAreaAnchor();

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& fields);

private:
	Ref<RectTransform> _rectTransform; // its own, unless another one is named
	bool _sidesOnly = false;           // keeps the whole height
};
