#pragma once

#include "game/ui/UIUtil.h"
#include "game/ui/list/CategoryButtonList.h"
#include "game/ui/list/ScrollButtonList.h"

// Lead the gamepad between a list and the cancel button to its right. TEnum names the places where a
// screen's cursor can be: the screen keeps the present one, and in each frame calls the inputs that
// belong to it.

template <class TEnum>
class ICategoryWithCancel_InputGamepadListener {
public:
	virtual void OnChangeSelect(TEnum cursorType) = 0;
	virtual void OnCancel(bool isSubmit) = 0; // isSubmit: the cancel button was pressed

protected:
	~ICategoryWithCancel_InputGamepadListener() = default;
};

template <class TButton, class TEnum>
class IScrollWithCancel_InputGamepadListener {
public:
	virtual void OnChangeSelect(TEnum cursorType) = 0;
	virtual void OnCancel(bool isSubmit) = 0;

protected:
	~IScrollWithCancel_InputGamepadListener() = default;
};

template <class List, class TEnum, class Listener>
class ListWithCancel {
public:
	void Initialize(List& list, TEnum enumList, TEnum enumCancel) {
		_list = &list;
		_enumList = enumList;
		_enumCancel = enumCancel;
	}
	void SetListener(Listener* listener) { _listener = listener; }
	void ChangeCursor(TEnum cursorType) { _listener->OnChangeSelect(cursorType); }

protected:
	void UserInputsOfList() {
		if (UIUtil::IsPressedCancelAction()) {
			_listener->OnCancel(false);
		} else {
			_list->UserInputs();
		}
	}
	void UserInputsOfButton() {
		if (UIUtil::IsPressedCancelAction()) {
			_listener->OnCancel(false);
		} else if (UIUtil::IsPressedSubmitAction()) {
			_listener->OnCancel(true);
		}
	}
	void MoveCursor(TEnum cursorType) {
		ChangeCursor(cursorType);
		UIUtil::PlaySeUICursorMove();
	}

	List* _list = nullptr;
	Listener* _listener = nullptr;
	TEnum _enumList{};
	TEnum _enumCancel{};
};

template <class TEnum>
class CategoryWithCancel_InputGamepad
	: public ListWithCancel<CategoryButtonList, TEnum, ICategoryWithCancel_InputGamepadListener<TEnum>> {
public:
	void UserInputs_CategoryList() {
		bool left, right;
		if (UIUtil::GetNavigationDirectionHorizontal(left, right) && right) {
			this->MoveCursor(this->_enumCancel);
		} else {
			this->UserInputsOfList();
		}
	}
	void UserInputs_Cancel() {
		bool left, right;
		if (UIUtil::GetNavigationDirectionHorizontal(left, right) && left) {
			this->MoveCursor(this->_enumList);
		} else {
			this->UserInputsOfButton();
		}
	}
};

// From the list, its listener moves the cursor to the cancel button: in OnExceedRightmost.
template <class TButton, class TEnum>
class ScrollWithCancel_InputGamepad
	: public ListWithCancel<ScrollButtonList<TButton>, TEnum, IScrollWithCancel_InputGamepadListener<TButton, TEnum>> {
public:
	void UserInputs_ScrollList() { this->UserInputsOfList(); }
	void UserInputs_Cancel() {
		bool left, right;
		if (UIUtil::GetNavigationDirectionHorizontal(left, right) && left) {
			this->_list->SetCurrentRow(this->_list->GetCurrentRow(), false);
			this->MoveCursor(this->_enumList);
		} else {
			this->UserInputsOfButton();
		}
	}
};
