/*
 * Joins a list of category tabs and a scrolling list of rows, with a cursor object for each and an
 * optional bar beside the rows. Initialize comes first, then the buttons are added, and from then
 * on the owner has to call OnUpdate and UserInputs. Nothing here refills the rows when the tab
 * changes: whoever listens to the tabs does that, through RemoveButtonAll and AddScrollButtons.
 * Setting an index by code also puts the matching cursor on the chosen button.
 */
#pragma once

#include "engine/world/SceneObject.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonBar.h"
#include "game/ui/list/ScrollButtonList.h"

#include <memory>

class IScrollButtonListWithCategoryListener {
public:
	virtual void Changed(bool isScroll) = 0;

protected:
	// Protected and not virtual, so a listener can't be deleted through this interface: to hold
	// one is not to own it.
	~IScrollButtonListWithCategoryListener() = default;
};

// Tabs and the rows of the current one, filled and updated together. U is the class of the tabs.
template <class T, class U>
class ScrollButtonListWithCategory {
public:
	enum class Input { Category, Scroll, Both };

	void Initialize(CategoryButtonList::Mode categoryMode, CategoryButtonList::ChangeType categoryType,
					Ref<SceneObject> categoryCursor, Ref<RectTransform> scrollParent, int scrollButtonIdx,
					Ref<SceneObject> scrollCursor, Ref<RectTransform> scrollBarRect = nullptr,
					Ref<RectTransform> scrollBarParent = nullptr, Ref<CategoryStickGuide> stickGuide = nullptr,
					Input inputType = Input::Category) {
		// Drops what an earlier use left, so that the same object can be set up again. On the
		// first use the cursors are still null, which Show passes over.
		Release(false);
		_categoryButtonList.Initialize(categoryMode, categoryType, CategoryButtonList::DecideType::Navigation,
									   categoryCursor, stickGuide);
		_categoryCursor = categoryCursor;
		Show(_categoryCursor, true);
		_scrollButtonList.Initialize(scrollParent, scrollCursor, scrollButtonIdx);
		_scrollCursor = scrollCursor;
		// The rows' cursor starts hidden, as the tabs have the focus first. This class doesn't
		// show it later by itself.
		Show(_scrollCursor, false);
		// Without both rects there is no bar. The pointer then stays null after Release, and
		// OnUpdate leaves it out.
		if (scrollBarRect && scrollBarParent) {
			_scrollButtonBar = std::make_unique<ScrollButtonBar>();
			_scrollButtonBar->Initialize(scrollBarRect, scrollBarParent, _scrollButtonList, scrollButtonIdx);
		}
		_inputType = inputType;
	}
	void Release(bool isDestroyScrollButtons) {
		// The rows go while their list is still set up, before its own Release.
		if (isDestroyScrollButtons) _scrollButtonList.RemoveButtonAll(true);
		_scrollButtonList.Release();
		_categoryButtonList.Release();
		_scrollButtonBar.reset();
		Show(_categoryCursor, false);
		Show(_scrollCursor, false);
		_inputType = Input::Category;
	}

	void SetListener(IScrollButtonListWithCategoryListener* listener) { _listener = listener; }
	void SetCategoryButtonListListener(ICategoryButtonListListener* listener) {
		_categoryButtonList.SetListener(listener);
	}
	void SetScrollButtonListListener(IScrollButtonListListener<T>* listener) {
		_scrollButtonList.SetListener(listener);
	}
	void SetScrollButtonListDragArea(Ref<InputTouchTarget> target) { _scrollButtonList.SetDragArea(target); }
	void SetScrollButtonListScrollbar(Ref<ScrollBar> bar) { _scrollButtonList.SetScrollBar(bar); }

	void AddCategoryButton(Ref<U> button) { _categoryButtonList.Add(button); }
	// Adds to the tabs that are there already. The index is set last, when the button that it
	// names has been added.
	void AddCategoryButtons(const std::vector<Ref<U>>& categoryButtons, int setIdx) {
		for (const Ref<U>& button : categoryButtons) AddCategoryButton(button);
		SetCurrentCategoryIdx(setIdx);
	}
	void AddScrollButton(Ref<T> button) { _scrollButtonList.AddButton(button, true); }
	void AddScrollButtons(const std::vector<Ref<T>>& scrollButtons, int setIdx) {
		for (const Ref<T>& button : scrollButtons) AddScrollButton(button);
		SetCurrentScrollIdx(setIdx);
	}
	// Empties the rows and keeps the tabs. The scroll position is reset too, or the next tab's
	// rows would appear scrolled as far as the last ones were.
	void RemoveButtonAll() {
		_scrollButtonList.RemoveButtonAll(true);
		_scrollButtonList.ResetScrollPos();
	}

	// The list hands back the base class. The unchecked cast holds because tabs come in through
	// AddCategoryButton, which takes a U; null stays null.
	Ref<U> GetCurrentCategoryButton() const { return static_cast<U*>(_categoryButtonList.GetCurrent().Get()); }
	int GetCurrentCategoryIdx() const { return _categoryButtonList.GetCurrentIdx(); }
	void SetCurrentCategoryIdx(int idx) {
		_categoryButtonList.SetCurrentIdx(idx, false, false);
		Jump(_categoryCursor, _categoryButtonList.GetCurrent());
	}
	Ref<T> GetCurrentScrollButton() const { return _scrollButtonList.GetCurrent(); }
	Ref<T> GetScrollButton(int idx) const { return _scrollButtonList.GetButton(idx); }
	int GetCurrentScrollIdx() const { return _scrollButtonList.GetCurrentIdx(); }
	int GetScrollButtonListCount() const { return _scrollButtonList.GetButtonListCount(); }
	void SetCurrentScrollIdx(int idx) {
		_scrollButtonList.SetCurrent(idx);
		Jump(_scrollCursor, _scrollButtonList.GetCurrent());
	}

	void SetActiveTouch(bool active) {
		_categoryButtonList.SetActiveTouch(active);
		_scrollButtonList.SetActiveTouch(active);
	}
	void OnUpdate() {
		_categoryButtonList.OnUpdate();
		_scrollButtonList.OnUpdate();
		if (_scrollButtonBar) _scrollButtonBar->OnUpdate();
	}
	// Both lists read the input, so one frame may move the tabs and the rows.
	void UserInputs() {
		_scrollButtonList.UserInputs();
		_categoryButtonList.UserInputs();
	}

private:
	static void Show(Ref<SceneObject> cursor, bool show) {
		if (cursor) cursor->SetActive(show);
	}
	// With no cursor or no current button, as in an empty list, the cursor stays where it was.
	static void Jump(Ref<SceneObject> cursor, Ref<UIButtonBase> button) {
		if (cursor && button) cursor->SetPosition(button->Host().Position());
	}

	IScrollButtonListWithCategoryListener* _listener = nullptr; // the owner's listener
	CategoryButtonList _categoryButtonList;
	Ref<SceneObject> _categoryCursor;
	ScrollButtonList<T> _scrollButtonList;
	std::unique_ptr<ScrollButtonBar> _scrollButtonBar;
	Ref<SceneObject> _scrollCursor;
	Input _inputType = Input::Category; // the input that the owner has requested
};
