/*
 * Lists the letters in the player's mailbox and leads through reading one. Each row carries its
 * letter's table id, and CurrentLetter looks the letter up from the selected row. Decided opens it
 * in the MailboxMailBody; EndReading closes it and starts a chain that ends back in the list:
 * GiveItems, GiveQuest, RemoveMail, with the steps that don't apply left out. The chain goes on in
 * dialog callbacks and looks the letter up anew, so the selection must stay as it is until
 * RemoveMail. The mailbox itself belongs to the QuestInfo.
 */
#include "game/items/box/MailboxController.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/quest/QuestGoods.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIPortrait.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MailboxBodyParam.h"
#include "masterdata/MailboxParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/ShopParam.h"

#include <algorithm>

namespace {

quest::QuestInfo& Post() { return GameInfo::Instance()->QuestInfo(); }
Msg::MessageManager& Messages() { return *Msg::MessageManager::Instance(); }

// Fills the shared message arguments and builds the text from them at once, so one paragraph must
// be finished before the next begins. A sale's day and per replace number arguments 0 and 1, which
// is why they are set after the loop. If the letter names a shop, shopSaleIdx must be a valid
// index.
std::string TextOf(const MAILBOXBODYPARAM& paragraph, const MAILBOXPARAM& letter, int32_t shopSaleIdx) {
	for (int i = 0; i < std::ssize(paragraph.msg_arg); i++) {
		Messages().SetArgMessage(item::Message(paragraph.msg_arg[i]), i);
		Messages().SetArgNum(paragraph.num_arg[i], i);
		Messages().SetArgTime(paragraph.time_arg[i], i);
	}
	if (letter.shop_param >= 0 && paragraph.is_shop_day > 0) {
		const auto& sale = TableAccessor::ShopParam()->Item(letter.shop_param).sale[shopSaleIdx];
		Messages().SetArgNum(sale.day, 0);
		Messages().SetArgNum(sale.per, 1);
	}
	return item::Message(paragraph.body);
}

}

COMPONENT(MailboxLetterItem)
void MailboxLetterItem::Publish(Publisher& row) {
	UIButtonBase::Publish(row);
	row.Required("title", &MailboxLetterItem::_title);
	row.Required("sender", &MailboxLetterItem::_senderIcon);
	row.Required("enclosure", &MailboxLetterItem::_itemIcon);
}

void MailboxLetterItem::Initialize(Id<MAILBOXPARAM> tableId) {
	const MAILBOXPARAM& letter = TableAccessor::MailboxParam()->Item(tableId);
	Init();
	// The id leads back from the row to the letter, both in CurrentLetter and in RemoveMail.
	SetId(tableId);
	_title->SetText(item::Message(letter.title));
	_senderIcon->ShowIcon(letter.sender_icon);
	_itemIcon->SetActive(letter.item[0] != item::NO_ITEM);
}

COMPONENT(MailboxMailBody)
void MailboxMailBody::Publish(Publisher& sheet) {
	sheet.Required("title", &MailboxMailBody::_title);
	sheet.Required("body", &MailboxMailBody::_body);
	sheet.Required("sender", &MailboxMailBody::_name);
}

void MailboxMailBody::OpenMail(const MAILBOXPARAM& letter, int32_t shopSaleIdx) {
	std::string text;
	for (const auto paragraph : letter.body) {
		// Entries below 1 are unused places and leave no blank line.
		if (paragraph < 1) continue;
		if (!text.empty()) text += '\n';
		text += TextOf(TableAccessor::MailboxBodyParam()->Item(paragraph), letter, shopSaleIdx);
	}
	_title->SetText(item::Message(letter.title));
	_body->SetText(text);
	_name->SetText(item::Message(letter.sender_name));
	Host().SetActive(true);
}

void MailboxMailBody::Close() { Host().SetActive(false); }

COMPONENT(MailboxController)
void MailboxController::Publish(Publisher& screen) {
	screen.Required("tweens", &MailboxController::_BTweenGroup);
	screen.Required("dragArea", &MailboxController::_dragArea);
	screen.Required("bar", &MailboxController::_scrollBar);
	screen.Required("content", &MailboxController::_scrollButtonParent);
	screen.Required("cursor", &MailboxController::_cursor);
	screen.Required("row", &MailboxController::_scrollItem);
	screen.Required("count", &MailboxController::_mailNum);
	screen.Required("letter", &MailboxController::_mailBody);
	screen.Required("letterTouch", &MailboxController::_mailBodyTouch);
	screen.Required("done", &MailboxController::_doneButton);
	screen.Required("back", &MailboxController::_backButton);
}

// The screen

void MailboxController::Initialize() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { ChangeState(State::MailList); };
	_window.Closed = [this] { Host().Destroy(); };
	_scrollButtonList.Initialize(_scrollButtonParent, _cursor, SCROLLBUTTONLISTPARAM::Mailbox);
	_scrollButtonList.SetListener(this);
	_scrollButtonList.SetDragArea(_dragArea);
	_scrollButtonList.SetScrollBar(_scrollBar);
	_mailBodyTouch->OnReleaseCallback = [this](InputTouch&, InputTouchTarget&) { EndReading(); };
	_doneButton->Init([this](int) { EndReading(); });
	_backButton->Init([this](int) { OnTouchBack(); });
}

void MailboxController::Open() {
	if (Post().GetMailbox().empty()) {
		Host().SetActive(false);
		// No window is opened for an empty mailbox. The screen stays hidden until the message is
		// answered, and the Ref lets the callback notice if the screen has been destroyed by then.
		return UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Mailbox_No_Mail,
													   [screen = Ref(&Host())](DialogButton) {
														   if (screen) screen->Destroy();
													   });
	}
	const auto opening = _window.Begin();
	item::TakeField(_window.Hold(), UIPauseUtil::PauseType::OtherMenu);
	_window.Hold().FollowDevice([this](auto, auto) { ChangeDeviceUI(); });
	item::ShowPrompts(_window.Hold(), OPERATEGUIDEGROUP::Default);
	AddButtonList();
	ChangeDeviceUI();
	StartRoutine(Appear());
}

void MailboxController::AddButtonList() {
	for (const int32_t letter : Post().GetMailbox()) {
		const auto row = _scrollItem->Host().Copy(&_scrollButtonParent->Host())->Get<MailboxLetterItem>();
		row->Initialize(letter);
		_scrollButtonList.AddButton(row, true);
	}
	// Open has already turned an empty mailbox away, so there is a first row to select.
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.ResetScrollPos();
	_mailNum->SetText(std::to_string(Post().GetMailbox().size()));
}

Task<> MailboxController::Appear() {
	// Stays transparent during the wait, so that nothing shows before the backdrop is there.
	Host().Get<CanvasGroup>()->SetAlpha(0);
	co_await item::WaitForBackdrop();
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void MailboxController::ChangeState(State state) {
	_window.Enter(state);
	// With no letters left there is no row to point at, so the cursor goes to the back button.
	if (state == State::MailList) _isOnBack = Post().GetMailbox().empty();
	ChangeDeviceUI();
}

// Sets touch, cursor and highlights anew from the state, the device and _isOnBack, so it must be
// called whenever one of them changes. On a gamepad at most one of the list, the back button and
// the done button is marked; during the dialogs none is.
void MailboxController::ChangeDeviceUI() {
	const bool isChoosing = _window.Is(State::MailList), isPad = UIUtil::IsOnGamepad();
	_scrollButtonList.SetActiveTouch(isChoosing);
	_scrollButtonList.SetActiveCursor(isChoosing && isPad && !_isOnBack);
	_scrollButtonList.ResetCursorPos();
	item::PointAt(*_backButton, isChoosing && isPad && _isOnBack);
	item::PointAt(*_doneButton, _window.Is(State::ReadMail) && isPad);
	MainMenuManager::Instance()->NameCancelInGuide(_window.Is(State::ReadMail));
}

void MailboxController::OnUpdate() {
	if (!_window.Update()) return;
	if (_window.Is(State::MailList)) {
		UserInputs_MailList();
	} else if (UIUtil::IsPressedSubmitAction() || UIUtil::IsPressedCancelAction()) {
		// May also be reached in the dialog states, where EndReading returns at once.
		EndReading();
	}
	_scrollButtonList.OnUpdate();
}

void MailboxController::UserInputs_MailList() {
	if (UIUtil::IsPressedCancelAction() || (_isOnBack && UIUtil::IsPressedSubmitAction())) return OnTouchBack();
	bool left, right;
	// Right leads from the list to the back button and left returns. The opposite direction goes
	// to the list's own input, or does nothing on the button.
	if (UIUtil::GetNavigationDirectionHorizontal(left, right) && (_isOnBack ? left : right)) {
		if (Post().GetMailbox().empty()) return;
		UIUtil::PlaySeUICursorMove();
		_isOnBack = !_isOnBack;
		ChangeDeviceUI();
	} else if (!_isOnBack) {
		_scrollButtonList.UserInputs();
	}
}

void MailboxController::OnTouchBack() {
	// While a letter is open, going back counts as having read it.
	if (!_window.Is(State::MailList)) return EndReading();
	UIUtil::PlaySeUICancel();
	_window.Out();
	ChangeDeviceUI();
}

void MailboxController::Changed(ScrollButtonList<MailboxLetterItem>&) { UIUtil::PlaySeUICursorMove(); }

// A letter

const MAILBOXPARAM& MailboxController::CurrentLetter() const {
	return TableAccessor::MailboxParam()->Item(_scrollButtonList.GetCurrent()->GetId());
}

void MailboxController::Decided(ScrollButtonList<MailboxLetterItem>&) {
	_mailBody->OpenMail(CurrentLetter(), GetShopSaleIdx(CurrentLetter()));
	ChangeState(State::ReadMail);
}

// A sale's day counts from 1, and the hours before six still belong to the day before.
int32_t MailboxController::GetShopSaleIdx(const MAILBOXPARAM& letter) {
	constexpr int32_t DAYS_IN_YEAR = SEASONS * DAYS_IN_SEASON, LAST_HOUR_OF_NIGHT = 5;
	if (letter.shop_param < 0) return -1;
	const GameInfo& game = *GameInfo::Instance();
	// With _day at 9, 14:00 counts as day 10 and 3:00 still as day 9.
	const int32_t today =
		game.Date()._month * DAYS_IN_SEASON + game.Date()._day + (game.Time()._hour > LAST_HOUR_OF_NIGHT);
	// Days from today to the sale, around the turn of the year: today's gives 0, yesterday's
	// DAYS_IN_YEAR - 1. Adding the year keeps the remainder from going negative. Entries without a
	// positive per rank last with INT_MAX; if that holds for them all, the index is 0.
	const auto daysUntil = [today](const auto& sale) {
		return sale.per > 0 ? (sale.month * DAYS_IN_SEASON + sale.day - today + DAYS_IN_YEAR) % DAYS_IN_YEAR : INT_MAX;
	};
	const auto& sales = TableAccessor::ShopParam()->Item(letter.shop_param).sale;
	return int32_t(std::ranges::min_element(sales, {}, daysUntil) - std::begin(sales));
}

void MailboxController::EndReading() {
	if (!_window.Is(State::ReadMail)) return;
	const MAILBOXPARAM& letter = CurrentLetter();
	if (letter.shop_param >= 0) GameInfo::Instance()->ShopInfo().SetSaleFlag(letter.shop_param, GetShopSaleIdx(letter));
	UIUtil::PlaySeUICancel();
	_mailBody->Close();
	if (letter.item[0] != item::NO_ITEM)
		GiveItems();
	else
		GiveQuest();
}

void MailboxController::GiveItems() {
	const MAILBOXPARAM& letter = CurrentLetter();
	// Leaving ReadMail first keeps a further press or touch from giving the items again, since
	// EndReading acts in that state only.
	ChangeState(State::ItemDialog);
	const int count = letter.item[1] != item::NO_ITEM ? 2 : 1;
	for (int i = 0; i < count; i++)
		item::ItemInfo::AddItemToBagImpl(letter.item[i], letter.item_num[i], false, true, false);
	for (int i = 0; i < count; i++) {
		// Number argument 0 can serve both items, since item::Message returns finished text at
		// once. The first item takes message arguments 0 and 1 for its name and count, the second
		// 2 and 3.
		Messages().SetArgNum(letter.item_num[i], 0);
		Messages().SetArgMessage(item::NameOf(letter.item[i]), 2 * i);
		Messages().SetArgMessage(item::Message(MsgId::UI_MULTIPLY), 2 * i + 1);
	}
	const auto dialog = count == 2 ? COMMONDIALOGPARAM::Mailbox_Get_Item_2 : COMMONDIALOGPARAM::Mailbox_Get_Item_1;
	UIManager::Instance()->OpenCommonDialog(dialog, [this](DialogButton) { GiveQuest(); });
}

void MailboxController::GiveQuest() {
	const auto request = CurrentLetter().quest;
	// A negative quest means none, and the letter goes without a further dialog.
	if (int32_t(request) < 0) return RemoveMail();
	ChangeState(State::QuestDialog);
	Post().SetQuestOrder(quest::QuestOrder::Received_New, request, true);
	Messages().SetArgMessage(quest::TitleOf(request), 0);
	UIManager::Instance()->OpenCommonDialog(
		COMMONDIALOGPARAM::Quest_Register, [this](DialogButton) { RemoveMail(); }, request);
}

void MailboxController::RemoveMail() {
	// The cursor keeps its place, where the next letter moves up. After the last of three, place 2
	// becomes min(2, 1) = 1; after the only letter it becomes -1, and ChangeState moves the cursor
	// to the back button. The id must be read before RemoveButton takes the row away.
	const int place = _scrollButtonList.GetCurrentIdx();
	Post().RemoveMailbox(_scrollButtonList.GetCurrent()->GetId());
	_scrollButtonList.RemoveButton(place, true);
	_scrollButtonList.SetCurrent(std::min(place, _scrollButtonList.GetButtonListCount() - 1));
	_mailNum->SetText(std::to_string(Post().GetMailbox().size()));
	ChangeState(State::MailList);
}
