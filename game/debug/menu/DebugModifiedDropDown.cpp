/*
 * Shows the options of one drop-down in a fixed set of row labels and reports the chosen one to
 * it. Show has to come first, because the options are read through the owner, which Hide clears.
 * The scroll position and the selection are separate: keys move the selection and pull the view
 * after it, while the wheel and drags move only the view.
 */
#include "game/debug/menu/DebugModifiedDropDown.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/Touchscreen.h"
#include "engine/world/Publish.h"

#include <algorithm>

COMPONENT(DebugModifiedDropDown)
void DebugModifiedDropDown::Publish(Publisher& list) {
	list.Required("panel", &DebugModifiedDropDown::_panel);
	list.Required("cursor", &DebugModifiedDropDown::_cursor);
	list.Required("scrollBar", &DebugModifiedDropDown::_scrollBar);
	list.Required("handle", &DebugModifiedDropDown::_handle);
	list.Required("rows", &DebugModifiedDropDown::_rows);
	list.Optional("height", &DebugMenuItemBase::Height); // Of a row.
}

void DebugModifiedDropDown::Show(DebugMenuItemDropdown& owner) {
	_owner = &owner;
	Host().SetActive(true);
	PlaceBeside(owner);
	_scrollBar->Host().SetActive(Count() > ShownRows());
	// Puts the present option in the middle: index 20 with 10 rows starts at 15. Select and Scroll
	// then correct this near the ends.
	_top = float(owner.Index() - ShownRows() / 2);
	Select(owner.Index());
}

void DebugModifiedDropDown::Hide() {
	_owner = nullptr;
	Host().SetActive(false);
}

// The list hangs below its item, as far as the screen has room for it.
void DebugModifiedDropDown::PlaceBeside(const DebugMenuItemDropdown& owner) {
	const RectTransform& screen = RectTransform::Of(Host());
	const Rect item = RectTransform::Of(owner.Host()).ScreenArea();
	const Vector2 corner = screen.ToLocal({item.x, item.y});
	const Rect room = screen.Area();
	// The height has to be set first, as the placing below uses it. If the item's lower edge is at
	// 100 and the list is 250 high above a screen bottom of 0, its top goes to 250 and it covers
	// the item.
	_panel->SetHeight(Height * float(ShownRows()));
	_panel->SetAnchoredPosition(
		{Min(corner.x, room.x + room.width - _panel->Width()), Max(corner.y, room.y + _panel->Height())});
}

void DebugModifiedDropDown::Scroll(float rows) {
	_top = Clamp(_top + rows, 0.0f, float(Count() - ShownRows()));
	// The position keeps its fraction, so slow drags add up; only the rows shown are rounded.
	const int first = RoundToInt(_top);
	for (int row = 0; row < int(_rows.size()); row++) {
		_rows[row]->Host().SetActive(row < ShownRows());
		if (row < ShownRows()) _rows[row]->SetText(_owner->Options()[first + row]);
	}
	_cursor->Host().SetActive(_index >= first && _index < first + ShownRows());
	_cursor->SetAnchoredPosition({0, -Height * float(_index - first)});
	const float count = float(Count());
	// Anchors are shares counted from the bottom: options 10 to 19 of 40 give 0.5 to 0.75.
	_handle->SetAnchors({{0, 1 - float(first + ShownRows()) / count}, {1, 1 - float(first) / count}});
}

void DebugModifiedDropDown::Select(int index) {
	_index = index;
	// The smallest shift that shows the selection: with 10 rows from 0, index 12 moves the top to
	// 3.
	_top = Clamp(_top, float(index - ShownRows() + 1), float(index));
	Scroll(0);
}

void DebugModifiedDropDown::TurnPage(int pages) { Select(Clamp(_index + pages * ShownRows(), 0, Count() - 1)); }

void DebugModifiedDropDown::Pick(int index) {
	const Ref<DebugMenuItemDropdown> owner = _owner;
	// Hide clears the owner, hence the copy; the list is already closed when the owner hears of
	// the choice.
	Hide();
	owner->OnValueChanged(index);
}

bool DebugModifiedDropDown::OnInput(DebugDirection direction) {
	// The keys wrap around at both ends, whereas TurnPage stops there. Adding the count keeps the
	// remainder from going negative at index 0.
	if (direction == DebugDirection::Up) Select((_index + Count() - 1) % Count());
	if (direction == DebugDirection::Down) Select((_index + 1) % Count());
	return true;
}

bool DebugModifiedDropDown::OnCancel() {
	Hide();
	return true;
}

void DebugModifiedDropDown::OnDrag(SceneObject& part, const Finger& finger) {
	const Rect panel = _panel->ScreenArea();
	const float rowPixels = panel.height / float(ShownRows());
	// Once a finger has gone further than half a row it counts as dragging until the next touch
	// begins, even if it returns, so that OnTap picks nothing.
	_isDragged = (_isDragged && finger.phase != Finger::Phase::Began) ||
				 Distance(finger.position, finger.startPosition) > rowPixels / 2;
	if (part.IsBelow(_scrollBar->Host())) {
		const float share = 1 - (finger.position.y - panel.y) / panel.height;
		// Centres the view on the finger: a quarter down the bar, with 40 options and 10 rows, the
		// top becomes 10 - 5 = 5. Scroll takes a difference, so the present top is subtracted.
		Scroll(share * float(Count()) - float(ShownRows()) / 2 - _top);
	} else if (_isDragged) {
		Scroll(finger.movement.y / rowPixels);
	}
}

void DebugModifiedDropDown::OnTap(SceneObject& part) {
	if (_isDragged) return;
	const auto row = std::ranges::find(_rows, part.Get<Label>());
	if (row != _rows.end()) {
		// Rounded as in Scroll, so the pick matches the text on the row: a top of 4.6 shows option
		// 5 first, and the third row is option 7.
		Pick(RoundToInt(_top) + int(row - _rows.begin()));
	} else if (!part.IsBelow(_panel->Host())) {
		Hide();
	}
}
