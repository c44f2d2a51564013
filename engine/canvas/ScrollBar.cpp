/*
 * Turns a size and value into the handle's anchors, and a finger's point back into a wanted value.
 */
#include "engine/canvas/ScrollBar.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"

COMPONENT(ScrollBar)
void ScrollBar::Publish(Publisher& bar) {
	bar.Required("handle", &ScrollBar::_handle);
	bar.Optional("direction", &ScrollBar::_direction);
	bar.Optional("size", &ScrollBar::_size);
	bar.Optional("value", &ScrollBar::_value);
}

void ScrollBar::SetSize(float size) {
	_size = Clamp01(size);
	Show();
}

void ScrollBar::SetValue(float value) {
	_value = Clamp01(value);
	Show();
}

float ScrollBar::ShareAt(Vector2 point) const {
	const Rect bar = RectTransform::Of(Host()).ScreenArea();
	const float share = IsUpright() ? (point.y - bar.y) / bar.height : (point.x - bar.x) / bar.width;
	return IsReversed() ? 1 - share : share;
}

void ScrollBar::Grab(Vector2 screenPoint) {
	_grip = ShareAt(screenPoint) - _value * (1 - _size);
	// Off the handle, the grip becomes its middle, so the handle's centre goes to the finger as
	// far as the track allows.
	if (_grip < 0 || _grip > _size) _grip = _size / 2;
	DragTo(screenPoint);
}

void ScrollBar::DragTo(Vector2 screenPoint) {
	// A handle that fills the track has nowhere to go, and 1 - _size would divide by zero.
	if (_size < 1) _wanted = Clamp01((ShareAt(screenPoint) - _grip) / (1 - _size));
}

void ScrollBar::Show() {
	if (!_handle) return;
	// Size 0.25 and value 1 give 0.75 to 1, or 0 to 0.25 when reversed.
	float begin = (IsReversed() ? 1 - _value : _value) * (1 - _size), end = begin + _size;
	Anchors anchors = IsUpright() ? Anchors{{0, begin}, {1, end}} : Anchors{{begin, 0}, {end, 1}};
	_handle->SetAnchors(anchors);
	_handle->SetOffsets({0, 0}, {0, 0});
}
