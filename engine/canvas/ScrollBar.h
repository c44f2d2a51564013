#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

#include <optional>
#include <utility>

class RectTransform;

// Shows which part of a scrolling list is in view, by the length and position of its handle.
class ScrollBar : public Component {
public:
	enum class Direction { BottomToTop, TopToBottom, LeftToRight, RightToLeft };

	// The handle's length and position as shares of the track, 0 to 1. With the direction BottomToTop, 1 is the top.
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
	float ShareAt(Vector2 screenPoint) const; // the value at that point of the track

	Ref<RectTransform> _handle;
	Direction _direction = Direction::BottomToTop;
	float _size = 1;
	float _value = 1;
	float _grip = 0; // from the handle's start to the finger, as a share of the track
	std::optional<float> _wanted;
};
