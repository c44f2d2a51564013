/*
 * Lets the player change one input setting with a cursor. The page's hooks are passed on to that
 * setting's item: it is reset each time the page starts, and its choice is applied on submit.
 */
#include "game/ui/title/creation/TitleGamepadOption.h"

#include "engine/world/Publish.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/options/OptionSettingItems.h"
#include "game/ui/widget/UIButtonBase.h"

COMPONENT(TitleGamepadOption)
void TitleGamepadOption::Publish(Publisher& page) {
	CharaMakePage::Publish(page);
	page.Required("input", &TitleGamepadOption::_inputSettings);
}

void TitleGamepadOption::Initialize(Ref<UIButtonBase> closeButton) {
	_inputSettings->Setup();
	SetUp(closeButton, {});
}

void TitleGamepadOption::OnStarting() {
	_inputSettings->Reset();
	InputSystemManager::Instance()->GoTitle();
	PutCursor(CursorType::ScrollList);
}

void TitleGamepadOption::UserInputsOfList() {
	bool up, down, left, right;
	UIUtil::GetNavigationDirection(up, down, left, right);
	if (up || down || UIUtil::IsPressedSubmitAction()) {
		// Submit on the list only moves the cursor to the decide button, as down does. Up wins and
		// goes to cancel.
		ChangeCursor(up ? CursorType::Cancel : CursorType::Decide);
	} else if (left || right) {
		_inputSettings->OnChangeNumImpl(left ? -1 : 1);
	}
}

void TitleGamepadOption::ShowListCursors(bool isPad) {
	_inputSettings->ButtonBase()->SetSelected(isPad && CurrentCursor() == CursorType::ScrollList);
}

void TitleGamepadOption::Submit() {
	// The choice is applied before the base class handles the submit.
	_inputSettings->Reflect();
	CharaMakePage::Submit();
}
