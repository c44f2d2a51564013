/*
 * Moves feed between the bag and the machine's store in the direction given by _type, the side
 * that the feed comes from. Choosing a side redraws both sides and resets the number, whose limit
 * GetMaxNum derives from what the source holds and what the target can take. Submitting asks
 * first; a yes moves the feed and refreshes the view, and either answer ends the waiting that
 * began with the question.
 */
#include "game/production/feeding/FeedingMachineEntrust.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/production/FeedingInfo.h"
#include "game/production/ProductionUtil.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideGroup.h"

#include <algorithm>

namespace feeding {

namespace {

constexpr item::ItemId FEED = ITEMPARAM::Food_01;

FeedingInfo& Machine() { return GameInfo::Instance()->FeedingInfo(); }
int32_t InBag() { return item::Items().GetHaveItem(FEED); }
int32_t RoomInBag() { return item::Items().GetRemainCapacityOfItem(FEED); }
int32_t InStore() { return Machine().GetFeedingEntrustData(); }
// Never negative: with a capacity of 100 and 105 in the store, the room is 0, so the limit in
// GetMaxNum doesn't drop below zero either.
int32_t RoomInStore() { return std::max(FeedingInfo::GetCapacity() - InStore(), 0); }

}

COMPONENT(FeedingMachineEntrustItem)
void FeedingMachineEntrustItem::Publish(Publisher& side) {
	UIButtonBase::Publish(side);
	side.Required("icon", &FeedingMachineEntrustItem::_icon);
	side.Required("name", &FeedingMachineEntrustItem::_name);
	side.Required("count", &FeedingMachineEntrustItem::_num);
	side.Required("source", &FeedingMachineEntrustItem::_sourceFrame);
}

void FeedingMachineEntrustItem::SetUp(int32_t held, int32_t capacity, bool isSource) {
	item::ShowIcon(_icon, FEED);
	_name->SetText(item::NameOf(FEED));
	// The two arguments have to be set before UI_FRACTION is fetched below.
	Msg::MessageManager::Instance()->SetArgNum(held, 0);
	Msg::MessageManager::Instance()->SetArgNum(capacity, 1);
	_num->SetText(item::Message(MsgId::UI_FRACTION));
	_sourceFrame->SetActive(isSource);
}

COMPONENT(FeedingMachineEntrust)
void FeedingMachineEntrust::Publish(Publisher& window) {
	MachineWindow::Publish(window);
	window.Required("sides", &FeedingMachineEntrust::_entrustItem);
	window.Required("arrowLeft", &FeedingMachineEntrust::_arrowL);
	window.Required("arrowRight", &FeedingMachineEntrust::_arrowR);
	window.Required("arrowTweens", &FeedingMachineEntrust::_arrowTween);
	window.Required("number", &FeedingMachineEntrust::_numSelectUI);
	window.Required("submit", &FeedingMachineEntrust::_submitButton);
}

void FeedingMachineEntrust::Initialize() {
	MachineWindow::Initialize();
	// The type is captured by value, so each button keeps its own side after the loop has ended.
	for (const Type type : {Type::Bag, Type::Feeder})
		_entrustItem.at(int(type))->Init([this, type](int) { ChangeType(type); });
	_numSelectUI->Initialize(this);
	_submitButton->Init([this](int) { OnClickSubmit(); });
}

void FeedingMachineEntrust::Fill() {
	// Set before UpdateView, which derives the direction and the limits from it.
	_type = Type::Bag;
	_mode = Mode::SelectType;
	UpdateView();
	ShowPrompts(OPERATEGUIDEGROUP::Default);
}

void FeedingMachineEntrust::ChangeType(Type type) {
	// Choosing the current side again keeps the number, which UpdateView would reset.
	if (type == _type) return;
	MoveFocus(_type, type);
	UpdateView();
}

// Resets the number.
void FeedingMachineEntrust::UpdateView() {
	const bool deposits = _type == Type::Bag;
	// The bag's limit for feed is put together from what it holds and what still fits: 30 held
	// with room for 69 gives a capacity of 99.
	_entrustItem[int(Type::Bag)]->SetUp(InBag(), InBag() + RoomInBag(), deposits);
	_entrustItem[int(Type::Feeder)]->SetUp(InStore(), FeedingInfo::GetCapacity(), !deposits);
	_arrowR->SetActive(deposits);
	_arrowL->SetActive(!deposits);
	_arrowTween->PlayAndOthersPause(deposits ? "Select_R" : "Select_L");
	_submitButton->SetTextMsg(deposits ? MsgId::FEEDING_DEPOSIT : MsgId::FEEDING_TAKE);
	// The limit depends on the side and the current amounts, so an old number might no longer fit.
	// The call below disables the submit button without relying on the picker to report the reset.
	_numSelectUI->ResetCurrentNum();
	OnNumChanged(0);
}

// The smaller of what the source has and what the target can take. With 30 in the bag and room for
// 12 in the store, at most 12 can be deposited.
int FeedingMachineEntrust::GetMaxNum() {
	return _type == Type::Bag ? std::min(InBag(), RoomInStore()) : std::min(InStore(), RoomInBag());
}

void FeedingMachineEntrust::OnNumChanged(int num) { item::SetEnabled(*_submitButton, num > 0); }

void FeedingMachineEntrust::UserInputs() {
	const auto step = production::PadStep::Read();
	const bool submits = UIUtil::IsPressedSubmitAction();
	if (UIUtil::IsPressedCancelAction() || (submits && _mode == Mode::Back)) return Cancel();
	if (submits && _mode == Mode::Submit) return OnClickSubmit();
	// The modes are stepped by number, so the order in the enum is the order on the screen. The
	// checks for Back here and Submit below keep the result inside the enum.
	if (step.up && _mode != Mode::Back) return MoveFocus(_mode, Mode(int(_mode) - 1));
	// On the side and on the number, submit moves on like down: from SelectType it leads to
	// SelectNum, and from there to Submit.
	if ((step.down || submits) && _mode != Mode::Submit) return MoveFocus(_mode, Mode(int(_mode) + 1));
	if (_mode == Mode::SelectType && (step.left || step.right)) ChangeType(step.left ? Type::Bag : Type::Feeder);
	// Up and down have already returned above, so in this mode they change the focus and not the
	// number.
	if (_mode == Mode::SelectNum) _numSelectUI->UserInputs();
}

void FeedingMachineEntrust::ShowCursors() {
	const auto isAt = [this](Mode mode) { return HasPad() && _mode == mode; };
	item::PointAt(*_closeButton, isAt(Mode::Back));
	// Of the two sides only the chosen one can get the cursor, as the mode alone doesn't tell them
	// apart.
	for (const Type type : {Type::Bag, Type::Feeder})
		item::PointAt(*_entrustItem[int(type)], isAt(Mode::SelectType) && type == _type);
	_numSelectUI->SetActiveCursor(isAt(Mode::SelectNum));
	item::PointAt(*_submitButton, isAt(Mode::Submit));
}

void FeedingMachineEntrust::SetActiveTouch(bool active) {
	MachineWindow::SetActiveTouch(active);
	for (const auto& side : _entrustItem) side->SetActiveTouch(active);
	_numSelectUI->SetActiveTouch(active);
	_submitButton->SetActiveTouch(active);
}

void FeedingMachineEntrust::OnClickSubmit() {
	// The pad can reach the submit mode with the number still at zero, so the disabled look of the
	// button is not enough.
	if (_numSelectUI->CurrentNum() < 1) return;
	UIUtil::PlaySeUISubmit();
	SetWaiting(true);
	// Fills in the feed and the amount for the question, so it comes before the dialog is opened.
	production::SetAmountArgs(FEED, _numSelectUI->CurrentNum());
	UIManager::Instance()->OpenCommonDialog(_type == Type::Bag ? COMMONDIALOGPARAM::Feeding_Entrust_Deposit
															   : COMMONDIALOGPARAM::Feeding_Entrust_Take,
											{this, &FeedingMachineEntrust::OnAnswered});
}

void FeedingMachineEntrust::OnAnswered(DialogButton button) {
	if (button == DialogButton::Yes) {
		// The limit is applied once more at the moment of the move, with the amounts as they are
		// now.
		MoveFeed(std::min(_numSelectUI->CurrentNum(), GetMaxNum()));
		_mode = Mode::SelectType;
		// Runs after the move, so both sides show the new amounts and the number starts again from
		// zero. After another answer the number and the mode stay as they were.
		UpdateView();
	}
	SetWaiting(false);
}

// Takes num as it comes; keeping it within GetMaxNum is up to the caller.
void FeedingMachineEntrust::MoveFeed(int32_t num) const {
	if (_type == Type::Bag) {
		item::Items().RemoveItem(FEED, num);
		Machine().AddFeedingEntrustData(num);
	} else {
		production::HandOut(FEED, num, false);
		Machine().RemoveFeedingEntrustData(num);
	}
}

}
