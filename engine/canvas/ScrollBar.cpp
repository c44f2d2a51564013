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

void ScrollBar::Show() {
	if (!_handle) return;
	bool upright = _direction == Direction::BottomToTop || _direction == Direction::TopToBottom;
	bool reversed = _direction == Direction::TopToBottom || _direction == Direction::RightToLeft;
	float begin = (reversed ? 1 - _value : _value) * (1 - _size), end = begin + _size;
	Anchors anchors = upright ? Anchors{{0, begin}, {1, end}} : Anchors{{begin, 0}, {end, 1}};
	_handle->SetAnchors(anchors);
	_handle->SetOffsets({0, 0}, {0, 0});
}
