/*
 * Gives the pages of character creation their shared opening, input and closing. SetUp must run
 * once before Open; the screen then calls UpdatePage each frame until IsFinished, and reads
 * IsCanceled to learn the outcome. Derived pages fill in their content in OnStarting and handle
 * the cursor inside their lists, while this class handles the two buttons.
 */
#include "game/ui/title/creation/CharaMakePage.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "game/ui/widget/UIButtons.h"

void CharaMakePage::Publish(Publisher& page) {
	page.Required("tweens", &CharaMakePage::_BTweenGroup);
	page.Required("canvasGroup", &CharaMakePage::_canvasGroup);
	page.Optional("decide", &CharaMakePage::_decideButton);
}

void CharaMakePage::SetUp(Ref<UIButtonBase> closeButton, const AnyUIWindow::Style& style) {
	_closeButton = closeButton;
	if (_decideButton) _decideButton->Init([this](int) { Submit(); });
	_window.Initialize(Host(), _BTweenGroup, style);
	_window.Opened = {this, &CharaMakePage::OnOpened};
	_window.Reset();
	Host().SetActive(false);
}

void CharaMakePage::Open() {
	const auto opening = _window.Begin();
	_isCanceled = false;
	// Touch stays off during the opening animation; OnOpened allows it again.
	_canvasGroup->SetTouchable(false);
	OnStarting();
	ChangeDeviceUI();
	_window.In();
}

void CharaMakePage::OnOpened() {
	_canvasGroup->SetTouchable(true);
	// Set at each opening, because the button is shared and the manager clears its action at every
	// change of step.
	_closeButton->SetClickAction([this](int) {
		if (IsSelecting()) CancelTask();
	});
	_window.Hold().FollowDevice([this](auto, auto) { ChangeDeviceUI(); });
	ChangeDeviceUI();
}

void CharaMakePage::UpdatePage() {
	// A common dialog on top takes the input, but the lists go on updating beneath it.
	if (_window.Update() && !UIManager::Instance()->IsShowingCommonDialog()) UserInputs();
	UpdateLists();
}

void CharaMakePage::UserInputs() {
	bool up, down, left, right;
	UIUtil::GetNavigationDirection(up, down, left, right);
	// Cancel is checked first and works from any cursor position. Otherwise up leaves the decide
	// button, and left or down leaves the close button.
	const bool isOnDecide = _cursorType == CursorType::Decide;
	if (UIUtil::IsPressedCancelAction()) {
		OnCancel();
	} else if (!isOnDecide && _cursorType != CursorType::Cancel) {
		UserInputsOfList();
	} else if (UIUtil::IsPressedSubmitAction()) {
		if (isOnDecide)
			_decideButton->OnConfirmed();
		else
			_closeButton->OnConfirmed();
		if (isOnDecide)
			Submit();
		else
			CancelTask();
	} else if (isOnDecide ? up : left || down) {
		LeaveButton(_cursorType);
	} else if (isOnDecide && right && CanReachCloseButton()) {
		ChangeCursor(CursorType::Cancel);
	}
}

void CharaMakePage::Submit() {
	UIUtil::PlaySeUISubmit();
	Finish(false);
}

void CharaMakePage::CancelTask() {
	UIUtil::PlaySeUICancel();
	Finish(true);
}

void CharaMakePage::Finish(bool isCanceled) {
	// Stored before the window closes, since the screen reads it as soon as IsFinished is true.
	_isCanceled = isCanceled;
	_canvasGroup->SetTouchable(false);
	_closeButton->Unselect();
	_window.Out();
}

void CharaMakePage::ChangeCursor(CursorType next) {
	UIUtil::PlaySeUICursorMove();
	PutCursor(next);
}

void CharaMakePage::PutCursor(CursorType next) {
	_cursorType = next;
	ChangeDeviceUI();
}

void CharaMakePage::ChangeDeviceUI() {
	// Without a gamepad nothing is selected, but _cursorType is kept, so the cursor reappears in
	// its old place when the gamepad is used again.
	const bool isPad = UIUtil::IsOnGamepad();
	if (_decideButton) _decideButton->SetSelected(isPad && _cursorType == CursorType::Decide);
	_closeButton->SetSelected(isPad && _cursorType == CursorType::Cancel);
	ShowListCursors(isPad);
}
