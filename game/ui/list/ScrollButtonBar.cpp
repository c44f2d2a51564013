/*
 * Sizes and places a scroll bar's handle from the number of buttons and the first line in view.
 * Initialize copies the layout from the table and keeps a plain pointer to the list, which must
 * outlive the bar's updates.
 */
#include "game/ui/list/ScrollButtonBar.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/ScrollButtonListParam.h"

void ScrollButtonBar::Initialize(Ref<RectTransform> rectTransform, Ref<RectTransform> barParent,
								 const ScrollButtonListBase& list, int tableIdx) {
	_rectTransform = rectTransform;
	_barParent = barParent;
	_list = &list;
	const auto table = TableAccessor::ScrollButtonListParam();
	_listWidth = table->list_width(tableIdx);
	_listHeight = table->list_height(tableIdx);
	_barMaxSize = float(table->bar_max_size(tableIdx));
	_mode = table->is_horizontal(tableIdx) != 0 ? ScrollButtonListBase::Mode::Horizontal
												: ScrollButtonListBase::Mode::Vertical;
}

void ScrollButtonBar::OnUpdate() {
	const int last = _list->GetButtonListCount() - 1;
	// With 4 by 3 places, 12 buttons give last = 11 and hide the bar; a 13th shows it.
	const bool scrolls = last >= _listWidth * _listHeight;
	_barParent->Host().SetActive(scrolls);
	if (!scrolls) return;

	SceneObject& bar = _rectTransform->Host();
	const Vector3 position = bar.LocalPosition();
	const float firstLine = float(_list->GetScrollDesIdx());
	if (_mode == ScrollButtonListBase::Mode::Vertical) {
		// For 20 buttons, 4 in a line, there are 19 / 4 + 1 = 5 lines. A bar of 100 has 20 for
		// each, so 3 visible lines make it 60 high. The pivot puts the position at its top edge,
		// which starts at 50 and drops by 20 a line.
		const float line = _barMaxSize / float(last / _listWidth + 1);
		_rectTransform->SetHeight(line * float(_listHeight));
		_rectTransform->SetPivot({0.5f, 1});
		bar.SetLocalPosition({position.x, _barMaxSize / 2 - line * firstLine, position.z});
	} else {
		// Here a line is a column of _listHeight buttons, and the position is the left edge.
		const float line = _barMaxSize / float(last / _listHeight + 1);
		_rectTransform->SetWidth(line * float(_listWidth));
		_rectTransform->SetPivot({0, 0.5f});
		bar.SetLocalPosition({line * firstLine - _barMaxSize / 2, position.y, position.z});
	}
}
