#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <optional>
#include <utility>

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

	// A finger drags the handle, or jumps it to a point of the track. The bar only records the requested
	// value; the scrolling list takes it, and sets the value.
	void Grab(Vector2 screenPoint);
	void DragTo(Vector2 screenPoint);
	std::optional<float> TakeWantedValue() { return std::exchange(_wanted, std::nullopt); }

	void OnCreate() override { Show(); }
	static void Publish(Publisher& fields);

private:
	void Show();
	bool IsUpright() const { return _direction == Direction::BottomToTop || _direction == Direction::TopToBottom; }
	bool IsReversed() const { return _direction == Direction::TopToBottom || _direction == Direction::RightToLeft; }
	float ShareAt(Vector2 screenPoint) const; // of the way from the value 0 to 1

	Ref<RectTransform> _handle;
	Direction _direction = Direction::BottomToTop;
	float _size = 1;
	float _value = 1;
	float _grip = 0; // from the handle's beginning to the finger, as a share of the bar
	std::optional<float> _wanted;
};
