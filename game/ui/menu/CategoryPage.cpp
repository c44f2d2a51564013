/*
 * Routes a page's input by where the cursor stands: in the category column, in the list or on the
 * menu's close button. UserInputs looks at Cancel first, then at the directions that move the
 * cursor, and passes the rest to the column or the list. Cursor moves end in ChangeDeviceUI, which
 * draws the highlights from _padState.
 */
#include "game/ui/menu/CategoryPage.h"

#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"

void AnyCategoryPage::UserInputs() {
	const bool cancels = UIUtil::IsPressedCancelAction();
	if (cancels && UIUtil::CancelLeadsBack(IsInside())) return LeaveList();
	// Beside a column, Right belongs to the list, so the close button is reached only from the
	// categories.
	if (!cancels && IsInside()) return ListInputs();

	const bool isOnBack = _padState == GamepadState::Back;
	if (cancels || (isOnBack && UIUtil::IsPressedSubmitAction())) {
		return MainMenuManager::Instance()->OnPadSelectBackButton();
	}
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	if (isOnBack ? left : right) return MoveCursorTo(isOnBack ? FirstState() : GamepadState::Back);
	// Deciding a category leads into the list, which must not see the same press.
	if (_padState == GamepadState::Category)
		_categoryButtonList.UserInputs();
	else if (_padState == GamepadState::List)
		ListInputs();
}

void AnyCategoryPage::MoveCursorTo(GamepadState state) {
	UIUtil::PlaySeUICursorMove();
	ChangeGamepadState(state);
}

void AnyCategoryPage::ChangeGamepadState(GamepadState state) {
	_padState = state;
	ChangeDeviceUI(InputSystemManager::Instance()->CurrentDevice());
}

void AnyCategoryPage::ChangeDeviceUI(Device device) {
	// Only a pad has a cursor to rest on the close button, so another device sends it back.
	if (device != Device::Gamepad && _padState == GamepadState::Back) _padState = FirstState();
	MainMenuManager::Instance()->SetSelectCloseButton(device == Device::Gamepad && _padState == GamepadState::Back);
	_categoryButtonList.SetActivePadCursor(_padState == GamepadState::Category);
	UIUtil::NameCancel(IsInside());
}
