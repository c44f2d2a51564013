#pragma once

#include "engine/base/Task.h"
#include "game/services/input/InputTouchTarget.h"

#include <vector>

class BTweenGroup;
class Canvas;
class Image;

// Darkens the screen behind a dialog and keeps touches from it.
class CommonUIFade : public InputTouchTarget {
public:
	enum class OrderType { Default, DuringFade }; // DuringFade: also above a screen that is fading

	void In(OrderType type);
	void Out();
	bool IsFinishFade() const;

	void OnCreate() override;
	static void Publish(Publisher& fade);

private:
	Task<> WaitFadeIn();

	Ref<Canvas> _canvas;
	Ref<BTweenGroup> _BTweenGroup;
	Ref<Image> _image;
	Ref<InputTouchTarget> _wall;
	std::vector<int> _sortingOrders; // indexed by OrderType
	bool _isIn = false;
};
