#include "game/ui/dialog/ItemGetDialog.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/services/message/MessageUtil.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIExtensions.h"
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
	_hold = Host().Add<GameHold>();
	UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true);
}

void ItemGetDialog::Open(uint32_t itemId, DialogClosed dialogClosed, bool, bool enableFade) {
	const GameHold::Opening opening(*_hold);
	_state = DialogState::Finish;
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemId);
	const auto messages = Msg::MessageManager::Instance();
	_header->SetText(messages->GetMessage(MsgId::ITEM_FIRSTGET));
	_name->SetText(messages->GetMessage(int(item.name)));
	Msg::MessageUtil::SetItemDetailArg(itemId);
	_desc->SetText(messages->GetMessage(int(item.detail)));
	_icon->SetSprite(UIManager::Instance()->GetSprite(item.iconpath));
	_dialogClosed = std::move(dialogClosed);

	_hold->TakeInput();
	_hold->Take(GameHold::Other, [this] {
		if (!InputSystemManager::ExistsInstance()) return;
		InputSystemManager::Instance()->PlayerTouch().Ended().Unsubscribe({this, &ItemGetDialog::TouchEnded});
	});
	InputSystemManager::Instance()->PlayerTouch().Ended().Subscribe({this, &ItemGetDialog::TouchEnded});
	if (enableFade) {
		_hold->Pause(UIPauseUtil::PauseType::Ingame, false, true);
		_hold->Dim();
	}
	ChangeState(DialogState::In);
}

void ItemGetDialog::ChangeState(DialogState state) {
	switch (state) {
	case DialogState::In:
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
		break;
	case DialogState::Wait:
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::WAIT);
		break;
	case DialogState::Out:
		_hold->GiveBack(GameHold::Light);
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
		break;
	case DialogState::Finish:
		break;
	}
	_state = state;
}

void ItemGetDialog::OnUpdate() {
	if (_state != DialogState::In && _state != DialogState::Out) return;
	if (_BTweenGroup->IsPlaying() || !UIManager::Instance()->CommonUIFade_IsFinishFade()) return;
	_state == DialogState::In ? ChangeState(DialogState::Wait) : Close();
}

void ItemGetDialog::TouchEnded(InputTouch&) {
	if (_state != DialogState::Wait) return;
	_hold->GiveBack(GameHold::Other);
	UIUtil::PlaySeUISubmit();
	ChangeState(DialogState::Out);
}

void ItemGetDialog::Close() {
	_state = DialogState::Finish;
	_hold->GiveBack();
	UIManager::Instance()->UIPauseUtil()->UnPause(); // also when somebody else has paused
	Host().SetActive(false);
	if (_dialogClosed) _dialogClosed(DialogButton::OK);
}
