/*
 * Asks whether to save into or load from one slot, showing the game in it and a warning of what
 * would be lost. Open() fills in the texts and starts the window, UpdateDialog() passes gamepad
 * input on while the window allows it, and clicks and presses meet in Answer(). The answer is kept
 * in _isCancel and reaches the caller only when the window has closed.
 */
#include "game/ui/title/options/OptionSaveSlotDialog.h"

#include "engine/world/Publish.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "game/ui/title/options/SaveSlotButton.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/MsgId.h"
#include "masterdata/OptionText.h"

namespace {

std::string WhatIsLost(bool isSave, int slot) {
	// Loading from the title loses no running game, so there is no warning.
	if (!isSave) return OptionMenuManager::Instance()->IsTitleLoad() ? "" : UIUtil::Message(MsgId::LOAD_WARNING);
	// Tested first, so this warning wins even when the slot's game can be shown.
	if (SaveDataManager::Instance()->IsSlotOfAnotherCopy(slot))
		return UIUtil::Message(OptionText::SAVE_OF_ANOTHER_COPY);
	// The question shows the game that it is about, unless nobody could read it.
	const bool isShown = SystemDataInfo::Instance()->IsExistSaveData(slot);
	return isShown ? "" : UIUtil::Message(OptionText::SAVE_OF_UNKNOWN_GAME);
}

}

COMPONENT(OptionSaveSlotDialog)
void OptionSaveSlotDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &OptionSaveSlotDialog::_BTweenGroup);
	dialog.Required("slot", &OptionSaveSlotDialog::_saveSlot);
	dialog.Required("question", &OptionSaveSlotDialog::_messageText);
	dialog.Required("warning", &OptionSaveSlotDialog::_worningText);
	dialog.Required("yes", &OptionSaveSlotDialog::_saveLoadButton);
	dialog.Required("no", &OptionSaveSlotDialog::_cancelButton);
}

void OptionSaveSlotDialog::Initialize() {
	_window.Initialize(Host(), _BTweenGroup, {.in = "Popup_In", .out = "Popup_Out"});
	_saveLoadButton->Init([this](int) { Answer(DialogButton::Yes); });
	_cancelButton->Init([this](int) { Answer(DialogButton::No); });
	_window.Reset();
}

void OptionSaveSlotDialog::Open(bool isSave, int idx, DialogClosed dialogClosed) {
	const auto opening = _window.Begin();
	_saveSlot->Initialize(idx);
	// Of a game that the list can't show, it would say that nothing is here.
	_saveSlot->Host().SetActive(SystemDataInfo::Instance()->IsExistSaveData(idx));
	_messageText->SetText(UIUtil::Message(isSave ? MsgId::SAVE_QUESTION : MsgId::LOAD_QUESTION));
	_worningText->SetText(WhatIsLost(isSave, idx));
	_saveLoadButton->SetTextMsg(isSave ? MsgId::MENU_SAVE : MsgId::MENU_LOAD);
	_cancelButton->SetTextMsg(MsgId::UI_CANCEL);
	// Starts on the cancel button, so a hasty press of submit changes nothing.
	_isCancel = true;
	ShowCursor();

	// Reads _isCancel at the time of closing, not now, so Answer() has to set it before it calls
	// Out().
	_window.Closed = [this, closed = std::move(dialogClosed)] {
		closed(_isCancel ? DialogButton::No : DialogButton::Yes);
	};
	_window.Hold().FollowDevice([this](auto, auto) { ShowCursor(); });
	_window.In();
}

void OptionSaveSlotDialog::UpdateDialog() {
	if (_window.Update()) UserInputs();
}

void OptionSaveSlotDialog::UserInputs() {
	bool left, right;
	if (UIUtil::IsPressedCancelAction()) {
		Answer(DialogButton::No);
	} else if (UIUtil::IsPressedSubmitAction()) {
		Answer(_isCancel ? DialogButton::No : DialogButton::Yes);
	} else if (UIUtil::GetNavigationDirectionHorizontal(left, right) && (_isCancel ? left : right)) {
		// Yes is on the left and No on the right, and only a press towards the other button gets
		// here. From No that is left, so right is false and Yes becomes selected.
		_isCancel = right;
		ShowCursor();
		UIUtil::PlaySeUICursorMove();
	}
}

void OptionSaveSlotDialog::Answer(DialogButton button) {
	// Clicks come straight from the buttons, without the check in UpdateDialog(), so the window is
	// asked again here.
	if (!_window.IsOpen()) return;
	_isCancel = button != DialogButton::Yes;
	(_isCancel ? _cancelButton : _saveLoadButton)->OnConfirmed();
	if (_isCancel)
		UIUtil::PlaySeUICancel();
	else
		UIUtil::PlaySeUISubmit();
	_window.Out();
}

// Without a gamepad neither button is marked, but _isCancel is kept, and the cursor returns to the
// same button.
void OptionSaveSlotDialog::ShowCursor() {
	_saveLoadButton->SetSelected(UIUtil::IsOnGamepad() && !_isCancel);
	_cancelButton->SetSelected(UIUtil::IsOnGamepad() && _isCancel);
}
