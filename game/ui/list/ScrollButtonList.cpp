/*
 * Runs a scrolling grid of buttons with one current button and a cursor that follows it.
 * Initialize reads the layout from a table row, and Add appends buttons at the places that
 * PositionOf computes. CalcScrollDestination turns the current index into a first line,
 * _scrollDesIdx, and a content position, _scrollDes, which OnUpdate approaches frame by frame.
 * _visibleRowMin holds the first line in view, so that rows can be counted from there. Whatever
 * changes the number of buttons or the size of the view has to call CalcScrollMax afterwards.
 */
#include "game/ui/list/ScrollButtonList.h"

#include "engine/base/Time.h"
#include "engine/canvas/Layout.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/input/InputActions.h"
#include "engine/world/SceneObject.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>
#include <cmath>

// Setting up.

void AnyScrollButtonList::Initialize(Ref<RectTransform> parent, Ref<SceneObject> cursor, int tableIdx) {
	// Comes before the new values are stored, as it clears the same fields. It also gives the
	// former cursor back to its parent while that is still known.
	Release();
	_parent = parent;
	if (const Ref<LayoutGroup> layout = _parent ? _parent->Host().Get<LayoutGroup>() : nullptr) {
		_scrollDesCorrect = layout->GetPadding().top - layout->GetPadding().bottom;
	}

	_tableIdx = tableIdx;
	const SCROLLBUTTONLISTPARAM& row = Param();
	_mode = row.is_horizontal ? Mode::Horizontal : Mode::Vertical;
	_firstPosition = {row.first_pos.x, row.first_pos.y, 0};
	_offsetPos = {row.offset_pos.x, row.offset_pos.y};
	_listWidth = row.list_width;
	_listHeight = row.list_height;
	_isSetButtonPos = row.is_set_pos != 0;
	_scrollDesMiddleOffset = row.des_middle_offset;
	_scrollDesMaxOffset = row.des_max_offset;
	_autoScroll = row.auto_scroll != 0;
	_playScrollAnimation = row.scroll_animation != 0;
	_navigationAction = UIUtil::GetAction(UIUtil::Actions_Navigation);

	if (!cursor) return;
	_scrollCursor = cursor;
	_cursorParent = cursor->Parent();
	_cursorBTween = cursor->Get<BTweenGroup>();
	if (!_cursorBTween) return;
	UIExtensions::PlayIgnoreTimeScale(*_cursorBTween, CommonTweenID::SELECT_CURSOR_WAIT);
	ShowCursor(false);
}

void AnyScrollButtonList::Release() {
	ShowCursor(false);
	ReturnCursor();
	_parent = nullptr;
	_scrollCursor = nullptr;
	_mode = Mode::Vertical;
	_tableIdx = 0;
	_firstPosition = Vector3::Zero;
	_offsetPos = Vector2::Zero;
	_listWidth = 0;
	_listHeight = 0;
	for (const Ref<UIButtonBase>& button : _buttonList) {
		if (button) button->ResetClickAction();
	}
	_buttonList.clear();
	_currentIdx = 0;
	_scrollX = 0;
	_scrollY = 0;
	_scrollDes = 0;
	_scrollDesIdx = 0;
	_isTapDragArea = false;
	_isDragging = false;
	_autoScroll = true;
	_playScrollAnimation = true;
	_cursorActive = true;
	CopyHoldInfo(Vector2::Zero, 0, 0);
}

void AnyScrollButtonList::SetDragArea(Ref<InputTouchTarget> target) {
	if (!target) return;
	// Setting the same area again must not join the callbacks a second time. It still measures the
	// area anew through UpdateHeightWidth below.
	if (target != _dragArea) {
		_dragArea = target;
		const InputTouchTarget::Callback end{this, &AnyScrollButtonList::OnDragAreaTapEnd};
		target->OnDragCallback = {this, &AnyScrollButtonList::OnDrag};
		InputTouchTarget::Join(target->OnPressCallback, {this, &AnyScrollButtonList::OnDragAreaTap});
		InputTouchTarget::Join(target->OnExitCallback, end);
		InputTouchTarget::Join(target->OnReleaseCallback, end);
		InputTouchTarget::Join(target->OnFlickCallback, {this, &AnyScrollButtonList::OnFlick});
		target->OnWheelCallback = {this, &AnyScrollButtonList::OnWheel};
		target->SetIgnoreLayerOrder(true);
	}
	UpdateHeightWidth();
}

void AnyScrollButtonList::UpdateHeightWidth() {
	// The measured area replaces the table's number of lines. Only whole lines count: 350 high
	// with a step of 100 gives 3. A step of 0 would divide by zero, so the table's number then
	// stays.
	if (_dragArea && Step() != 0) {
		const Vector2 size = RectTransform::Of(_dragArea->Host()).Size();
		if (_mode == Mode::Vertical) {
			_listHeight = int(size.y / std::abs(Step()));
		} else {
			_listWidth = int(size.x / std::abs(Step()));
		}
	}
	CalcScrollMax();
}

void AnyScrollButtonList::SetOverrideModeGetRow(GetRowState mode, int divisionIndex, int anotherOffset) {
	SetOverrideModeGetRow(mode, {&divisionIndex, 1}, {&anotherOffset, 1});
}

void AnyScrollButtonList::SetOverrideModeGetRow(GetRowState mode, std::span<const int> divisionIndexes,
												std::span<const int> anotherOffsets) {
	if (divisionIndexes.size() != anotherOffsets.size()) return;
	_getRowMode = mode;
	// Each entry holds a block's first index and its line offset. The given indexes are the last
	// of their blocks, hence the + 1: index 4 with offset 1 makes {0, 1}, {5, 1}. They must
	// ascend, as GetDivisionIndex stops at the first start beyond its button.
	_divisions = {{0, 1}};
	for (std::size_t i = 0; i < divisionIndexes.size(); i++) {
		_divisions.push_back({divisionIndexes[i] + 1, anotherOffsets[i]});
	}
	UpdateHeightWidth();
}

// The buttons.

void AnyScrollButtonList::Add(Ref<UIButtonBase> button, bool fixCursorPos) {
	const int idx = GetButtonListCount();
	if (_isSetButtonPos) button->Host().SetLocalPosition(PositionOf(idx));
	if (idx == 0 && fixCursorPos && _scrollCursor) {
		_scrollCursor->SetPosition(button->Host().Position());
		button->SetCursorParent(_scrollCursor);
	}
	button->SetInputIndex(idx);
	// By itself and not by its number, which goes stale when others are removed or the order is reversed.
	button->SetClickAction([list = Ref<AnyScrollButtonList>(this), button](int) {
		if (list) list->OnClickedButton(button);
	});
	button->SetActiveTouch(true);
	_buttonList.push_back(button);
	CalcScrollMax();
}

Ref<UIButtonBase> AnyScrollButtonList::At(int idx) const {
	return idx >= 0 && idx < GetButtonListCount() ? _buttonList[std::size_t(idx)] : nullptr;
}

void AnyScrollButtonList::RemoveButton(int idx, bool destroyItem) {
	if (idx < 0 || idx >= GetButtonListCount()) return;
	// The cursor may be a child of the button, and would be destroyed along with it.
	ReturnCursor();
	const Ref<UIButtonBase> button = At(idx);
	_buttonList.erase(_buttonList.begin() + idx);
	// Keeps the index valid when the last button goes: 4 becomes 3, and an empty list gives 0. The
	// remaining buttons stay where they are until ResetButtonPosition.
	_currentIdx = std::clamp(_currentIdx, 0, std::max(0, GetButtonListCount() - 1));
	CalcScrollMax();
	if (!button) return;
	if (destroyItem) {
		button->Host().Destroy();
	} else {
		button->ResetClickAction();
	}
}

void AnyScrollButtonList::RemoveButtonAll(bool destroyItem) {
	ReturnCursor();
	ShowCursor(false);
	for (const Ref<UIButtonBase>& button : _buttonList) {
		if (!button) continue;
		if (destroyItem) {
			button->Host().Destroy();
		} else {
			button->ResetClickAction();
		}
	}
	_buttonList.clear();
	_currentIdx = 0;
	_visibleRowMin = 0;
	CalcScrollMax();
}

void AnyScrollButtonList::ReverseButton() {
	std::reverse(_buttonList.begin(), _buttonList.end());
	ResetButtonPosition();
}

void AnyScrollButtonList::ResetButtonPosition() {
	for (int i = 0; i < GetButtonListCount(); i++) {
		if (const Ref<UIButtonBase> button = At(i)) button->Host().SetLocalPosition(PositionOf(i));
	}
}

Vector3 AnyScrollButtonList::PositionOf(int idx) const {
	int column = Line(idx), row = PlaceInLine(idx);
	if (_mode == Mode::Vertical) {
		int block;
		// Each block starts again at the left, so the column counts from the block's first button.
		// With 3 in a line and a block starting at 5, button 7 is in column 2.
		column = PlaceInLine(_getRowMode == GetRowState::Division ? idx - GetDivisionIndex(idx, block) : idx);
		row = GetRow(idx);
		if (row >= _visibleRowMinCorrect) row -= _visibleRowMinCorrect;
	}
	return _firstPosition + Vector3(_offsetPos.x * float(column), _offsetPos.y * float(row), 0);
}

const SCROLLBUTTONLISTPARAM& AnyScrollButtonList::Param() const {
	return TableAccessor::ScrollButtonListParam()->Item(_tableIdx);
}

// Lines.

int AnyScrollButtonList::Line(int idx) const { return ButtonsInLine() > 0 ? idx / ButtonsInLine() : 0; }

int AnyScrollButtonList::PlaceInLine(int idx) const { return ButtonsInLine() > 0 ? idx % ButtonsInLine() : idx; }

int AnyScrollButtonList::GetRow(int idx) const {
	if (_listWidth <= 0) return 0;
	if (_getRowMode == GetRowState::Normal || _divisions.size() < 2 || idx < _divisions[1].start)
		return idx / _listWidth;
	int block;
	int row = (idx - GetDivisionIndex(idx, block)) / _listWidth + _divisions[0].offset;
	for (int i = 0; i < block; i++) {
		const int count = DivisionEnd(i) - _divisions[std::size_t(i)].start;
		// Rounds up, since a block's last line may be only partly filled and the next block still
		// begins on a new one.
		row += (count + _listWidth - 1) / _listWidth + _divisions[std::size_t(i) + 1].offset;
	}
	return row;
}

int AnyScrollButtonList::GetDivisionIndex(int idx, int& listIndex) const {
	// Finds the last block that starts at or before idx. Its number goes out through listIndex,
	// and its first index is returned.
	listIndex = 0;
	for (std::size_t i = 1; i < _divisions.size() && _divisions[i].start <= idx; i++) listIndex = int(i);
	return _divisions.empty() ? 0 : _divisions[std::size_t(listIndex)].start;
}

int AnyScrollButtonList::DivisionEnd(int listIndex) const {
	const std::size_t next = std::size_t(listIndex) + 1;
	return next < _divisions.size() ? _divisions[next].start : GetButtonListCount();
}

int AnyScrollButtonList::LineCount() const {
	const int last = GetButtonListCount() - 1;
	// Taken from the last button's line and not from the count, so the empty lines between
	// divisions are included.
	return last < 0 ? 0 : 1 + (_mode == Mode::Vertical ? GetRow(last) : Line(last));
}

// How far the content moves to bring up the next line, with its sign. Rows that go down have a
// negative offset, so the content moves up; columns that go right make it move left.
float AnyScrollButtonList::Step() const { return _mode == Mode::Vertical ? -_offsetPos.y : -_offsetPos.x; }

// The current button.

void AnyScrollButtonList::SetCurrent(int idx) {
	const Ref<UIButtonBase> button = At(idx);
	if (!button) return;
	// Unselect comes before Select, so that choosing the current button again leaves it selected.
	// An index without a button changes nothing.
	if (const Ref<UIButtonBase> old = At(_currentIdx)) old->Unselect();
	button->Select();
	_currentIdx = idx;
}

// Counted from the first line in view, and SetCurrentRow adds that line back.
int AnyScrollButtonList::GetCurrentRow() const { return std::max(0, Line(_currentIdx)) - _visibleRowMin; }

void AnyScrollButtonList::SetCurrentRow(int row, bool fromLeftSide) {
	const int last = GetButtonListCount() - 1;
	const int line = std::min(_listHeight - 1, row) + _visibleRowMin;
	int idx = _listWidth * line + (fromLeftSide ? 0 : _listWidth - 1);
	if (idx > last) idx = fromLeftSide ? last - PlaceInLine(last) : last;
	SetCurrent(idx);
	ResetCursorPos();
}

void AnyScrollButtonList::SetTopScrollLine() { SetCurrent(PlaceInLine(_currentIdx)); }

void AnyScrollButtonList::SetBottomScrollLine() {
	const int last = GetButtonListCount() - 1;
	// Keeps the column if the last line reaches that far. With 4 in a line and 14 buttons, column
	// 3 isn't there, so the result is 12 + 1 = 13.
	SetCurrent(last - PlaceInLine(last) + std::min(PlaceInLine(last), PlaceInLine(_currentIdx)));
}

void AnyScrollButtonList::OnClickedButton(Ref<UIButtonBase> button) {
	const auto place = std::find(_buttonList.begin(), _buttonList.end(), button);
	// A press that turned into a drag must not choose the button under it.
	if (place == _buttonList.end() || IsDragging()) return;
	SetCurrent(int(place - _buttonList.begin()));
	_visibleRowMin = std::max(0, _scrollDesIdx); // the gamepad goes on from what is in view now
	OnChanged();
	// Looked up and selected again, because what OnChanged runs can alter the list or the button's
	// look before the decision is reported.
	if (const Ref<UIButtonBase> current = At(_currentIdx)) current->Select();
	OnDecided();
}

// The cursor.

void AnyScrollButtonList::ReturnCursor() {
	if (_scrollCursor && _cursorParent) _scrollCursor->SetParent(_cursorParent);
}

void AnyScrollButtonList::ShowCursor(bool show) {
	if (_scrollCursor) _scrollCursor->SetActive(show);
}

void AnyScrollButtonList::SetActiveCursor(bool active) {
	// Remembered because OnUpdate applies it in each frame. ShowCursor alone would last only until
	// then.
	_cursorActive = active;
	ShowCursor(active);
}

void AnyScrollButtonList::SetupCursolForGamepad() {
	if (!_scrollCursor) return;
	SetActiveCursor(InputSystemManager::Instance()->CurrentDevice() == InputSystemManager::Device::Gamepad);
}

void AnyScrollButtonList::ResetCursorPos() {
	const Ref<UIButtonBase> current = At(_currentIdx);
	if (!_scrollCursor || !current) return;
	// A button with a place for the cursor takes it as a child and returns true. For the others
	// the cursor jumps to the button at once, where OnUpdate would slide it.
	if (!current->SetCursorParent(_scrollCursor)) _scrollCursor->SetPosition(current->Host().Position());
}

void AnyScrollButtonList::SetActiveTouch(bool active) {
	for (const Ref<UIButtonBase>& button : _buttonList) {
		if (button) button->SetActiveTouch(active);
	}
	// The area takes touches only if there is something to scroll: a bar of size 1 means that all
	// lines are in view.
	if (_dragArea) _dragArea->SetActiveTouch(active && (!_scrollBar || _scrollBar->Size() < 1));
}

// Scrolling.

void AnyScrollButtonList::OnUpdate() {
	if (_buttonList.empty()) return;
	FollowScrollBar();
	// Held back while the drag area is touched, or it would pull the content away from the finger.
	if (_autoScroll && !_isTapDragArea) UpdateAutoScroll(_playScrollAnimation);
	const Ref<UIButtonBase> current = At(_currentIdx);
	if (!_scrollCursor || !current) return;
	ShowCursor(_cursorActive);
	if (current->SetCursorParent(_scrollCursor)) return;
	// A button without a place for it: the cursor slides there.
	_scrollCursor->SetPosition(Lerp(_scrollCursor->Position(), current->Host().Position(), 0.5f));
}

void AnyScrollButtonList::UpdateAutoScroll(bool animated) {
	float scroll = _scrollDes;
	const float rest = _scrollDes - GetPosScroll();
	if (animated && std::abs(rest) >= 0.001f) {
		const SCROLLBUTTONLISTPARAM& row = Param();
		// The distance shrinks by the factor scroll_rate in every scroll_sec, whatever the frame
		// rate. With 0.5 and 0.1 s, 100 becomes 50 after one frame of 0.1 s or two of 0.05 s.
		// Unscaled time keeps it moving while the game's time stands still. Below 0.001 it lands
		// exactly on the destination.
		scroll -= rest * std::pow(row.scroll_rate, Time::UnscaledDelta() / row.scroll_sec);
	}
	SetPosScroll(scroll);
	if (!_scrollBar) return;
	// Avoids dividing by zero when nothing can scroll.
	if (_scrollMax == 0) _scrollMax = 0.1f;
	// The bar's value runs from 1 at the start to 0 at the end. The sign of Step makes the ratio
	// positive in both modes: a step of -100, scroll -150 and maximum 300 give 0.5.
	_scrollBar->SetValue(1 - Clamp01(std::copysign(1.0f, Step()) * scroll / _scrollMax));
}

void AnyScrollButtonList::SetPosScroll(float scroll) {
	(_mode == Mode::Vertical ? _scrollY : _scrollX) = scroll;
	if (!_parent) return;
	SceneObject& content = _parent->Host();
	Vector3 position = content.LocalPosition();
	float& axis = _mode == Mode::Vertical ? position.y : position.x;
	if (axis == scroll) return;
	axis = scroll;
	content.SetLocalPosition(position);
}

void AnyScrollButtonList::CalcScrollMax() {
	const int lines = ScrollingLineCount();
	const int hidden = lines - LinesInView();
	// With 10 lines, 4 of them in view, a step of 100 and an offset of 20, this is 20 + 6 * 100 =
	// 620, and the bar's size below is 0.4. The size doesn't go under 0.05, so a long list keeps a
	// visible handle.
	_scrollMax = _scrollDesMaxOffset + std::abs(Step()) * float(std::max(0, hidden));
	if (!_scrollBar) return;
	const float size = hidden < 1 ? 1 : std::clamp(float(LinesInView()) / float(lines), 0.05f, 1.0f);
	_scrollBar->Host().SetActive(size < 1);
	if (_dragArea) _dragArea->SetActiveTouch(size < 1);
	_scrollBar->SetSize(size);
}

bool AnyScrollButtonList::IsScrollBarActive() const { return _scrollBar && _scrollBar->Host().IsActiveSelf(); }

void AnyScrollButtonList::ResetScrollPos() {
	_scrollX = 0;
	_scrollY = 0;
	_scrollDes = 0;
	_scrollOffSet = 0;
	_scrollDesIdx = 0;
	_visibleRowMin = 0;
	// Moves the content to 0 at once and the bar with it. The current button stays as it was.
	UpdateAutoScroll(false);
}

void AnyScrollButtonList::ScrollPosNoAnim() {
	if (_autoScroll) {
		CalcScrollDestination();
		UpdateAutoScroll(false);
	}
	ResetCursorPos();
}

void AnyScrollButtonList::ScrollPosAnimWithOffset(float offset) {
	CalcScrollDestination();
	// Added after the calculation, which would otherwise overwrite it. The content takes one step
	// now, and OnUpdate does the rest if auto scroll is on.
	_scrollDes += offset;
	UpdateAutoScroll(_playScrollAnimation);
}

void AnyScrollButtonList::FixScrollPos() {
	CalcScrollDestination();
	// Works even with auto scroll off, and leaves the bar's value alone, unlike UpdateAutoScroll.
	SetPosScroll(_scrollDes);
}

void AnyScrollButtonList::SetPosScrollByExternal(float scrollDes, int scrollDesIdx) {
	// The destination is set along with the position, or the next auto scroll would take the
	// content back to the old one.
	_scrollDes = scrollDes;
	_scrollDesIdx = _visibleRowMin = scrollDesIdx;
	SetPosScroll(scrollDes);
}

// Brings the current button into view, with as little movement as possible.
void AnyScrollButtonList::CalcScrollDestination() {
	const bool isVertical = _mode == Mode::Vertical;
	const float middleOffset = isVertical ? _scrollDesMiddleOffset : 0;
	const int current = std::max(0, (isVertical ? GetRow(_currentIdx) : Line(_currentIdx)) - _visibleRowMinCorrect);
	const int firstMax = std::max(0, ScrollingLineCount() - LinesInView());
	const int firstNeeded = std::max(0, current + 1 - LinesInView());
	const auto scrollTo = [&](int line, float offset) {
		_scrollDesIdx = line;
		_scrollDes = Step() * float(line) - offset;
	};
	if (firstMax < _scrollDesIdx) {
		scrollTo(firstMax, 0);
	} else if (_scrollDesIdx < firstNeeded) {
		scrollTo(firstNeeded, firstNeeded >= firstMax ? _scrollDesMaxOffset : middleOffset);
	} else if (current < _scrollDesIdx) {
		scrollTo(current, current > 0 ? middleOffset : 0);
	}
	_visibleRowMin = _scrollDesIdx;
}

Task<> AnyScrollButtonList::MakeLooks(Ref<AnyScrollButtonList> list, int aFrame, Delegate<void(int)> makeLook) {
	const int inLine = std::max(1, list->ButtonsInLine());
	const int pinned = list->_visibleRowMinCorrect * inLine;
	const int first = std::max(0, list->_scrollDesIdx) * inLine;
	// The pinned lines, those in view and one more are made without waiting, so that the visible
	// part isn't empty at first. After that at least one look follows in each frame.
	int atOnce = pinned + (list->LinesInView() + 1) * inLine;
	for (int i = 0; list && i < list->GetButtonListCount(); i++) {
		if (i >= atOnce) {
			co_await NextFrame();
			atOnce += std::max(1, aFrame);
			// The list can be destroyed during the wait, so it is checked before it is used again.
			if (!list) break;
		}
		// Read again, since buttons may have been removed meanwhile.
		const int count = list->GetButtonListCount();
		// Starts at the first line in view and wraps round to those above it. With 20 buttons,
		// none pinned and first = 8, i = 0 makes 8 and i = 12 makes 0. Past the pinned ones count
		// exceeds pinned, so the divisor isn't zero.
		if (i < count) makeLook(i < pinned ? i : pinned + (first + i - pinned) % (count - pinned));
	}
}
