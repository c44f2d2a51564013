/*
 * Fills the dialog with an item's texts and icon, takes the input and leads it through its states.
 * Open starts In; OnUpdate moves on to Wait when the animation and the fade are over; a tap starts
 * Out, and after that OnUpdate closes the dialog. Release undoes the input switch and the pause,
 * and the callback comes last.
 */
#include "game/ui/ItemGetDialog.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

using ActionSetId = InputSystemManager::ActionSetId;

COMPONENT(ItemGetDialog)
void ItemGetDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &ItemGetDialog::_BTweenGroup);
	dialog.Required("header", &ItemGetDialog::_header);
	dialog.Required("name", &ItemGetDialog::_name);
	dialog.Required("desc", &ItemGetDialog::_desc);
	dialog.Required("icon", &ItemGetDialog::_icon);
}

// The opening may pause the game, and the animations have to run on regardless, since OnUpdate
// waits for them.
void ItemGetDialog::OnCreate() { UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true); }

void ItemGetDialog::Open(uint32_t itemId, DialogClosed dialogClosed, bool, bool enableFade) {
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemId);
	const auto messages = Msg::MessageManager::Instance();
	_header->SetText(messages->GetMessage(MsgId::ITEM_FIRSTGET));
	_name->SetText(messages->GetMessage(int(item.name)));
	Msg::MessageUtil::SetItemDetailArg(itemId);
	_desc->SetText(messages->GetMessage(int(item.detail)));
	_icon->SetSprite(UIManager::Instance()->GetSprite(item.iconpath));
	_dialogClosed = std::move(dialogClosed);
	_enableFade = enableFade;

	// If the dialog is still open, this first restores the earlier action set, so that the next
	// lines don't remember the dialog's own UI set as the previous one. On a closed dialog it does
	// nothing.
	Release();
	const auto input = InputSystemManager::Instance();
	_actionSetId = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	input->SwitchCurrentActionMap(ActionSetId::UI);
	input->PlayerTouch().Ended().Subscribe({this, &ItemGetDialog::TouchEnded});
	ChangeState(DialogState::In);
}

void ItemGetDialog::ChangeState(DialogState state) {
	const auto screens = UIManager::Instance();
	switch (state) {
	case DialogState::In:
		if (_enableFade) {
			screens->UIPauseUtil()->Pause(UIPauseUtil::PauseType::Ingame, false, true);
			screens->CommonUIFade_In(CommonUIFade::OrderType::Default);
		}
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
		break;
	case DialogState::Wait:
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::WAIT);
		break;
	case DialogState::Out:
		if (_enableFade) screens->CommonUIFade_Out();
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
		break;
	case DialogState::Finish:
		break;
	}
	// Finish doesn't come through here in normal use: Release sets it directly.
	_state = state;
}

void ItemGetDialog::OnUpdate() {
	// Wait has no time limit; only a tap ends it.
	if (_state != DialogState::In && _state != DialogState::Out) return;
	// Both the tweens and the common fade must be over, so the slower one decides.
	if (_BTweenGroup->IsPlaying() || !UIManager::Instance()->CommonUIFade_IsFinishFade()) return;
	_state == DialogState::In ? ChangeState(DialogState::Wait) : Close();
}

void ItemGetDialog::TouchEnded(InputTouch& touch) {
	// Taps during the opening animation are ignored, and the subscription stays for a later one.
	if (_state != DialogState::Wait) return;
	touch.Ended().Unsubscribe({this, &ItemGetDialog::TouchEnded});
	UIUtil::PlaySeUISubmit();
	ChangeState(DialogState::Out);
}

// Gives back what the dialog has taken while it is open.
void ItemGetDialog::Release() {
	// Makes repeated calls harmless, such as OnDestroy after Close.
	if (_state == DialogState::Finish) return;
	_state = DialogState::Finish;
	// The managers may already be gone when the dialog is destroyed at the end of the game.
	if (const auto input = InputSystemManager::Instance()) {
		input->PlayerTouch().Ended().Unsubscribe({this, &ItemGetDialog::TouchEnded});
		// If UI was already active before, there is nothing to switch back.
		if (_actionSetId != ActionSetId::UI) input->SwitchCurrentActionMap(_actionSetId);
	}
	if (const auto screens = UIManager::Instance()) screens->UIPauseUtil()->UnPause();
}

void ItemGetDialog::OnDestroy() { Release(); }

void ItemGetDialog::Close() {
	// Before the callback, so that whatever it opens finds the previous input restored.
	Release();
	if (_dialogClosed) _dialogClosed(DialogButton::OK);
}
