#pragma once

#include "engine/world/Component.h"
#include "game/ui/dialog/UIWindow.h"

class BTweenGroup;
class CanvasGroup;
class CommonUIButton;
class UIButtonBase;

// A page of character creation. All pages share the screen's close button, and lead the gamepad's cursor between
// their lists, their button for deciding below those, and the close button at the upper right.
class CharaMakePage : public Component {
public:
	enum class State { Initialize, Starting, Selecting, Finishing, Finished };
	enum class CursorType { CategoryList, ScrollList, Decide, Cancel };

	void Open();
	void UpdatePage(); // called by the screen in each frame
	bool IsFinished() const { return _window.IsClosed(); }
	bool IsCanceled() const { return _isCanceled; }

	static void Publish(Publisher& page);

protected:
	// The page's animations are named after it: "Look_In", "Look_Out".
	void SetUp(Ref<UIButtonBase> closeButton, const AnyUIWindow::Style& style);
	bool IsSelecting() const { return _window.IsOpen(); }

	virtual void OnStarting() = 0;
	virtual void UpdateLists() {}
	// The gamepad, while its cursor is in one of the page's lists.
	virtual void UserInputsOfList() = 0;
	// The cursor comes back from one of the two buttons.
	virtual void LeaveButton(CursorType button) { ChangeCursor(CursorType::ScrollList); }
	virtual void ShowListCursors(bool isPad) = 0;
	virtual void OnCancel() { CancelTask(); } // the gamepad's cancel button was pressed
	virtual bool CanReachCloseButton() const { return true; }

	virtual void Submit();
	virtual void CancelTask();
	void Finish(bool isCanceled);

	CursorType CurrentCursor() const { return _cursorType; }
	void ChangeCursor(CursorType next); // plays a sound
	void PutCursor(CursorType next);

	UIWindow<State, State::Starting, State::Selecting, State::Finishing, State::Finished> _window;
	Ref<CommonUIButton> _decideButton; // optional

private:
	void OnOpened();
	void UserInputs();
	void ChangeDeviceUI();

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<UIButtonBase> _closeButton;
	CursorType _cursorType = CursorType::CategoryList;
	bool _isCanceled = false;
};
