/*
 * Fills a window with one request's title, days and goods, and turns a tap or a pad press into a
 * yes or no. Initialize must run before Open, since it hands the window its animation and two
 * callbacks: one moves to Idle once the window is open, the other passes _selectedButton to the
 * caller once it is closed. Input counts only in Idle. ChangeState brings the buttons and the
 * cursor in line with a new state.
 */
#include "game/items/quest/CommonQuestDialog.h"

#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/quest/QuestViews.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/SwitchableQuestion.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/QuestParam.h"

namespace ui {

COMPONENT(CommonQuestDialog)
void CommonQuestDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &CommonQuestDialog::_rootAnim);
	dialog.Required("ok", &CommonQuestDialog::_okButton);
	dialog.Required("no", &CommonQuestDialog::_noButton);
	dialog.Required("goods", &CommonQuestDialog::_goods);
	dialog.Required("title", &CommonQuestDialog::_questName);
	dialog.Required("days", &CommonQuestDialog::_days);
}

void CommonQuestDialog::Initialize(DialogClosed onClose) {
	_window.Initialize(Host(), _rootAnim);
	_window.Opened = [this] { ChangeState(State::Idle); };
	_window.Closed = [this, onClose] { onClose(_selectedButton); };
	_okButton->Init([this](int) { OnClickOK(); });
	_noButton->Init([this](int) { OnClickCancel(); });
	ChangeState(State::Starting);
}

void CommonQuestDialog::Open(Id<QUESTPARAM> questId) {
	const auto opening = _window.Begin();
	_questId = questId.Key();
	_questName->SetText(quest::TitleOf(questId));
	_days->Show(questId);
	_goods->Show(questId);
	_window.Hold().TakeInput();
	_window.Hold().FollowDevice([this](auto, auto) { ShowCursor(); });
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void CommonQuestDialog::OnUpdate() {
	if (!_window.Update() || !_window.Is(State::Idle)) return;
	bool left, right;
	UIUtil::GetNavigationDirectionHorizontal(left, right);
	if (UIUtil::IsPressedSubmitAction()) {
		UIButtonBase& button = _isOnCancel ? *_noButton : *_okButton;
		button.OnConfirmed();
		button.InvokeOnClick();
	} else if (_isOnCancel ? left : right) {
		// OK lies to the left of No, so only the direction that leads to the other button moves
		// the cursor.
		_isOnCancel = !_isOnCancel;
		UIUtil::PlaySeUICursorMove();
		ShowCursor();
	}
}

void CommonQuestDialog::OnClickOK() {
	_selectedButton = DialogButton::Yes;
	UIUtil::PlaySeUISubmit();
	ChangeState(State::Closing);
}

void CommonQuestDialog::OnClickCancel() {
	// Dialog is entered before the question is put, so the buttons are off while it waits, and the
	// state set by OnEndDialog comes last.
	ChangeState(State::Dialog);
	item::AskUnlessSwitchedOff(COMMONDIALOGPARAM::Confirmation_CommonQuestCancel,
							   OPTIONDIALOGTYPE::CommonQuestCancelDialog, {this, &CommonQuestDialog::OnEndDialog});
}

// Only a confirmed decline rejects the request; otherwise the offer returns to Idle.
// _selectedButton needs no change here, as it is No until OnClickOK sets it.
void CommonQuestDialog::OnEndDialog(bool declines) {
	if (!declines) return ChangeState(State::Idle);
	GameInfo::Instance()->QuestInfo().RejectQuest(_questId);
	UIUtil::PlaySeUICancel();
	ChangeState(State::Closing);
}

void CommonQuestDialog::ChangeState(State state) {
	if (state == State::Closing)
		_window.Out();
	else
		_window.Enter(state);
	for (const auto& button : {_okButton, _noButton}) button->SetActiveTouch(state == State::Idle);
	ShowCursor();
}

void CommonQuestDialog::ShowCursor() {
	const bool isPad = UIUtil::IsOnGamepad() && _window.Is(State::Idle);
	item::PointAt(*_okButton, isPad && !_isOnCancel);
	item::PointAt(*_noButton, isPad && _isOnCancel);
}

} // namespace ui
