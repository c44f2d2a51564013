#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "game/ui/list/ScrollButtonListBase.h"
#include "game/ui/widget/UIButtonBase.h"

#include <span>
#include <vector>

class BTweenGroup;
class InputAction;
class ScrollBar;
struct SCROLLBUTTONLISTPARAM;

template <class T>
class ScrollButtonList;

template <class T>
class IScrollButtonListListener {
public:
	virtual void Decided(ScrollButtonList<T>& list) = 0; // a button was chosen with Submit or a tap
	virtual void Changed(ScrollButtonList<T>& list) = 0;
	// The gamepad would leave the line sideways; lines count from the first in view.
	virtual void OnExceedLeftmost(ScrollButtonList<T>& list, int currentRow) {}
	virtual void OnExceedRightmost(ScrollButtonList<T>& list, int currentRow) {}
	// The cursor would move past an end of the list. Return true to wrap round.
	virtual bool OnExceedBottomMost(ScrollButtonList<T>& list) { return true; }
	virtual bool OnExceedTopmost(ScrollButtonList<T>& list) { return true; }

protected:
	~IScrollButtonListListener() = default;
};

// What a ScrollButtonList does whatever its buttons are.
class AnyScrollButtonList : public Object, public ScrollButtonListBase {
public:
	// Division: the list has blocks, each beginning on a line of its own with room for a heading above.
	enum class GetRowState { Normal, Division };

	bool EnableLeftRightHold = false; // a held direction reports the ends of lines again and again

	// Setting up: in this order, then the buttons.
	void Initialize(Ref<RectTransform> parent, Ref<SceneObject> cursor, int tableIdx) override;
	void SetDragArea(Ref<InputTouchTarget> target); // its size says how many lines are in view
	void SetScrollBar(Ref<ScrollBar> bar) { _scrollBar = bar; }
	void SetOverrideModeGetRow(GetRowState mode, int divisionIndex, int anotherOffset);
	// The last button of each block but the last one, and the lines left free behind it.
	void SetOverrideModeGetRow(GetRowState mode, std::span<const int> divisionIndexes,
							   std::span<const int> anotherOffsets);
	// So many lines at the top don't scroll, and stand in a parent of their own. Say so once they are there.
	void SetVisibleRowMinCorrect(int lines) { _visibleRowMinCorrect = lines; }
	int VisibleRowMinCorrect() const { return _visibleRowMinCorrect; }
	void UpdateHeightWidth();
	void Release() override;

	void RemoveButton(int idx, bool destroyItem) override;
	void RemoveButtonAll(bool destroyItem) override;
	void ReverseButton() override;
	void ResetButtonPosition() override;

	// The current button. Setting it neither calls the listener nor scrolls.
	void SetCurrent(int idx) override;
	int GetCurrentIdx() const override { return _currentIdx; }
	int GetButtonListCount() const override { return int(_buttonList.size()); }
	// By the line in view, at its left or right end: for a cursor that comes from beside the list.
	void SetCurrentRow(int row, bool fromLeftSide);
	int GetCurrentRow() const;
	void SetTopScrollLine(); // to the first or last line, in the same place across
	void SetBottomScrollLine();
	int GetNonScrollDirectIdx() const { return PlaceInLine(_currentIdx); }
	int GetLastLineNonScrollDirectMax() const { return PlaceInLine(GetButtonListCount() - 1); }
	bool GetCurrentIdxIsRightLimit() const { return _listWidth > 0 && _currentIdx % _listWidth + 1 == _listWidth; }
	int GetRow(int idx) const;
	int ListHeight() const { return _listHeight; }

	// Scrolling: to the start; to the current button, at once or gently.
	void ResetScrollPos() override;
	void ScrollPosNoAnim() override;
	void ScrollPosAnimWithOffset(float offset) override;
	void FixScrollPos();
	// A list that is built anew keeps its place with these.
	float GetCurrentScrollDes() const { return _scrollDes; }
	int GetCurrentScrollDesIdx() const { return _scrollDesIdx; }
	void SetPosScrollByExternal(float scrollDes, int scrollDesIdx);
	int GetScrollDesIdx() const override { return _scrollDesIdx; }
	float GetPosScroll() const { return _mode == Mode::Vertical ? _scrollY : _scrollX; }
	void SetPosScroll(float scroll);
	void CalcScrollMax();
	bool IsScrollBarActive() const;

	void SetActiveCursor(bool active);
	void SetupCursolForGamepad();
	void ResetCursorPos();
	void SetActiveTouch(bool active);

	// Rows of a long list get their looks little by little: at once those in view, then a few a frame. For a
	// routine of the list's screen, which stops it before it builds the list anew.
	static Task<> MakeLooks(Ref<AnyScrollButtonList> list, int aFrame, Delegate<void(int)> makeLook);

	void OnUpdate() override;
	// Call this each frame in which the list has the gamepad's focus.
	void UserInputs() override;
	void SetCurrentForScroll(int idx);

	// The direction that the gamepad holds. A list that takes over from another goes on with its pace.
	Vector2 HoldVector() const { return _holdVector; }
	float HoldTime() const { return _holdTime; }
	int HoldTimeIdx() const { return _holdTimeIdx; }
	void CopyHoldInfo(Vector2 holdVector, float holdTime, int holdTimeIdx);

protected:
	void Add(Ref<UIButtonBase> button, bool fixCursorPos);
	Ref<UIButtonBase> At(int idx) const; // none for an index out of range

	// Call the listener.
	virtual void OnDecided() = 0;
	virtual void OnChanged() = 0;
	virtual void OnLeftmost(int currentRow) = 0;
	virtual void OnRightmost(int currentRow) = 0;
	virtual bool OnBottomMost() = 0;
	virtual bool OnTopmost() = 0;

	std::vector<Ref<UIButtonBase>> _buttonList;

private:
	struct Division {
		int start;  // index of its first button
		int offset; // free lines before it, and one more for all that follow the first
	};

	const SCROLLBUTTONLISTPARAM& Param() const;

	// A line goes across the direction of scrolling.
	int ButtonsInLine() const { return _mode == Mode::Vertical ? _listWidth : _listHeight; }
	int LinesInView() const { return _mode == Mode::Vertical ? _listHeight : _listWidth; }
	int Line(int idx) const;
	int PlaceInLine(int idx) const;
	int LineCount() const;
	int ScrollingLineCount() const { return LineCount() - _visibleRowMinCorrect; }
	float Step() const; // of the scroll position, from one line to the next
	int GetDivisionIndex(int idx, int& listIndex) const;
	int DivisionEnd(int listIndex) const;
	int LastInPlace(int place, int start, int end) const;
	Vector3 PositionOf(int idx) const;

	void OnClickedButton(Ref<UIButtonBase> button);
	void ReturnCursor();
	void ShowCursor(bool show);

	void UpdateAutoScroll(bool animated);
	void CalcScrollDestination();

	void OnDragAreaTap(InputTouch& touch, InputTouchTarget& target);
	void OnDragAreaTapEnd(InputTouch& touch, InputTouchTarget& target);
	void OnDrag(InputTouch& touch, InputTouchTarget& target);
	void OnFlick(Vector2 flickVector);
	void OnWheel(float notches);
	void FollowScrollBar();
	void RestAtLine(int line);
	float CanvasScale() const;
	void Scroll(Vector2 direction, Vector2 distance, bool isFlick);
	void EndDragFlick();
	bool IsDragging() const;

	void OnNormalInput(Vector2 input, bool isPressed);
	void OnDivisionInput(Vector2 input, bool isPressed);
	void MoveAcross(Vector2 input, bool isPressed, int place, bool isLast);
	void MoveTo(int idx, Vector2 input);
	int InputLoop_FindEnableButton(int candidate, Vector2 input) const;

	Ref<InputTouchTarget> _dragArea;
	int _currentIdx = 0;
	Ref<RectTransform> _parent; // the moving parent of the buttons
	Ref<SceneObject> _scrollCursor;
	Ref<SceneObject> _cursorParent; // the cursor's parent when there is no button
	Ref<BTweenGroup> _cursorBTween;
	Ref<ScrollBar> _scrollBar;

	// Settings from the table.
	Mode _mode = Mode::Vertical;
	int _tableIdx = 0;
	Vector3 _firstPosition;
	Vector2 _offsetPos;
	int _listWidth = 0;
	int _listHeight = 0;
	bool _isSetButtonPos = false;
	float _scrollDesMiddleOffset = 0;
	float _scrollDesMaxOffset = 0;
	bool _autoScroll = true;
	bool _playScrollAnimation = true;

	float _scrollX = 0;
	float _scrollY = 0;
	float _scrollMax = 0;
	float _scrollOffSet = 0; // the target's position when the touch began
	int _scrollDesIdx = 0;   // the line that will be the first in view
	float _scrollDes = 0;
	float _scrollDesCorrect = 0; // correction for the padding of the parent's layout
	bool _cursorActive = true;
	Vector2 _flickVector;
	float _wheelNotches = 0; // notches of the mouse wheel that haven't scrolled a line yet
	int _visibleRowMin = 0;  // the first line in view, as the gamepad sees it
	int _visibleRowMinCorrect = 0;
	bool _isTapDragArea = false;
	bool _isDragging = false;
	int _dragEndFrame = -1; // a release at the end of a drag is no click

	GetRowState _getRowMode = GetRowState::Normal;
	std::vector<Division> _divisions;

	Ref<InputAction> _navigationAction;
	Vector2 _holdVector;
	float _holdTime = 0;
	int _holdTimeIdx = 0;
};

// Buttons in lines that scroll: goods, letters, recipes. One is current. The gamepad, with a held
// direction too, and fingers move through it. Its screen makes the buttons, updates the list in every
// frame, and passes the gamepad's input while the list has the focus. Its layout is a row of
// ScrollButtonListParam.
//
//	_list.Initialize(_content, _cursor, SCROLLBUTTONLISTPARAM::Mailbox);
//	_list.SetListener(this);
//	_list.SetDragArea(_dragArea);
//	_list.SetScrollBar(_scrollBar);
//	for (…) _list.AddButton(letter, false);
//	_list.SetCurrent(0);
//	_list.ScrollPosNoAnim();
template <class T>
class ScrollButtonList : public AnyScrollButtonList {
public:
	using Listener = IScrollButtonListListener<T>;
	void SetListener(Listener* listener) { _listener = listener; }
	void Release() override {
		_listener = nullptr;
		AnyScrollButtonList::Release();
	}

	// fixCursorPos: the cursor stands on the first one at once.
	void AddButton(Ref<T> button, bool fixCursorPos) { Add(button, fixCursorPos); }
	Ref<T> GetButton(int idx) const { return static_cast<T*>(At(idx).Get()); }
	Ref<T> GetCurrent() const { return GetButton(GetCurrentIdx()); }

protected:
	void OnDecided() override {
		if (_listener) _listener->Decided(*this);
	}
	void OnChanged() override {
		if (_listener) _listener->Changed(*this);
	}
	void OnLeftmost(int currentRow) override {
		if (_listener) _listener->OnExceedLeftmost(*this, currentRow);
	}
	void OnRightmost(int currentRow) override {
		if (_listener) _listener->OnExceedRightmost(*this, currentRow);
	}
	bool OnBottomMost() override { return _listener && _listener->OnExceedBottomMost(*this); }
	bool OnTopmost() override { return _listener && _listener->OnExceedTopmost(*this); }

private:
	Listener* _listener = nullptr;
};
