#pragma once

#include "engine/world/Component.h"

class RectTransform;

// Shows which part of something long is in view: the handle is as long as the part, and
// stands where it lies.
class ScrollBar : public Component {
public:
	enum class Direction { BottomToTop, TopToBottom, LeftToRight, RightToLeft };

	// Shares of the whole, 0 to 1. With the direction BottomToTop, the value 1 is the top.
	float Size() const { return _size; }
	void SetSize(float size);
	float Value() const { return _value; }
	void SetValue(float value);

	void OnCreate() override { Show(); }
	static void Publish(Publisher& fields);

private:
	void Show();

	Ref<RectTransform> _handle;
	Direction _direction = Direction::BottomToTop;
	float _size = 1;
	float _value = 1;
};
