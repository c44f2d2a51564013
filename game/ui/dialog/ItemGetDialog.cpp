/*
 * Fills the window with an item's name, description and icon and closes it at a tap or a submit
 * press. Both lead to TouchEnded, which gives back the touch subscription and sends the window
 * out; OnClosed then answers OK.
 */
#include "game/ui/dialog/ItemGetDialog.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"

COMPONENT(ItemGetDialog)
void ItemGetDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &ItemGetDialog::_BTweenGroup);
	dialog.Required("header", &ItemGetDialog::_header);
	dialog.Required("name", &ItemGetDialog::_name);
	dialog.Required("desc", &ItemGetDialog::_desc);
	dialog.Required("icon", &ItemGetDialog::_icon);
}

void ItemGetDialog::OnCreate() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Closed = {this, &ItemGetDialog::OnClosed};
}

void ItemGetDialog::Open(uint32_t itemId, DialogClosed dialogClosed, bool, bool enableFade) {
	const auto opening = _window.Begin();
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemId);
	const auto messages = Msg::MessageManager::Instance();
	_header->SetText(messages->GetMessage(MsgId::ITEM_FIRSTGET));
	_name->SetText(messages->GetMessage(int(item.name)));
	// Set before the detail message is fetched, so that the fetch can use it.
	Msg::MessageUtil::SetItemDetailArg(itemId);
	_desc->SetText(messages->GetMessage(int(item.detail)));
	_icon->SetSprite(UIManager::Instance()->GetSprite(item.iconpath));
	_dialogClosed = std::move(dialogClosed);

	_window.Hold().TakeInput();
	// Says how to undo the subscription made next. The check is for a hold given back while the
	// game is being closed, when the manager may be gone.
	_window.Hold().Take(GameHold::Other, [this] {
		if (!InputSystemManager::ExistsInstance()) return;
		InputSystemManager::Instance()->PlayerTouch().Ended().Unsubscribe({this, &ItemGetDialog::TouchEnded});
	});
	InputSystemManager::Instance()->PlayerTouch().Ended().Subscribe({this, &ItemGetDialog::TouchEnded});
	if (enableFade) {
		// Without the fade, the dialog doesn't ask for a pause either.
		_window.Hold().Pause(UIPauseUtil::PauseType::Ingame, false, true);
		_window.Hold().Dim();
	}
	_window.In();
}

void ItemGetDialog::OnUpdate() {
	if (_window.Update() && UIUtil::IsPressedSubmitAction()) TouchEnded(InputSystemManager::Instance()->PlayerTouch());
}

void ItemGetDialog::TouchEnded(InputTouch&) {
	// Touches that end while the window isn't open do nothing, so a second tap can't close it
	// again.
	if (!_window.IsOpen()) return;
	_window.Hold().GiveBack(GameHold::Other);
	UIUtil::PlaySeUISubmit();
	_window.Out();
}

void ItemGetDialog::OnClosed() {
	UIManager::Instance()->UIPauseUtil()->UnPause(); // also ends pauses by other callers
	if (_dialogClosed) _dialogClosed(DialogButton::OK);
}
