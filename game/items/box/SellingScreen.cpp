/*
 * Moves goods between the bag and a box. A choice in the view runs through ChangePointedItem,
 * MoveOrAskHowMany and OnDecideImpl, with a question and a picker in between where they are
 * needed, and ends in ListSelect again. The window's state decides whether the view takes input.
 * What the box has room for, what its goods are worth and how they are stored is left to the
 * subclass, whose Initialize must run before Open.
 */
#include "game/items/box/SellingScreen.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxSelectNumUI.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/SwitchableQuestion.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

using item::ItemInfo;
using item::Items;

static int32_t RoomInBag(item::ItemId id) { return Items().GetRemainCapacityOfItem(id, ItemInfo::Itembag); }

void SellingScreen::Publish(Publisher& screen) {
	screen.Required("tweens", &SellingScreen::_BTweenGroup);
	screen.Required("view", &SellingScreen::_view);
	screen.Required("picker", &SellingScreen::_numSelectUI);
	screen.Required("money", &SellingScreen::_haveMoneyText);
}

void SellingScreen::Initialize(ListLayout bag, ListLayout box) {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { ChangeState(State::ListSelect); };
	_window.Closed = [this] { Host().Destroy(); };
	_view->Initialize(bag, box);
	_view->RoomInBag = RoomInBag;
	_view->RoomInOther = [this](item::ItemId id) { return RoomInBox(id); };
	_view->OnChosen = {this, &SellingScreen::ChangePointedItem};
	_view->OnBack = [this] { OnBack(); };
	_numSelectUI->Initialize();
}

void SellingScreen::Open() {
	const auto opening = _window.Begin();
	item::TakeField(_window.Hold(), UIPauseUtil::PauseType::OtherMenu);
	_window.Hold().FollowDevice([this](auto, auto) { _view->ChangeDeviceUI(); });
	_view->Open(0);
	_haveMoneyText->SetText(item::MoneyText(Items().GetMoney()));
	ShowBox(0);
	StartRoutine(Appear());
}

Task<> SellingScreen::Appear() {
	Host().Get<CanvasGroup>()->SetAlpha(0);
	co_await item::WaitForBackdrop();
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_139);
	_window.In();
}

void SellingScreen::Leave() {
	_view->SetActive(false);
	_window.Out();
}

void SellingScreen::OnUpdate() {
	// Update comes first so that the window is kept going in each state, not just while the list
	// takes input.
	if (_window.Update() && _window.Is(State::ListSelect)) _view->UserInputs();
}

void SellingScreen::ChangeState(State state) {
	_window.Enter(state);
	item::ShowPrompts(_window.Hold(),
					  state == State::NumSelect ? OPERATEGUIDEGROUP::NumSelect : OPERATEGUIDEGROUP::ItemStorage);
	_view->SetActive(state == State::ListSelect);
}

int32_t SellingScreen::GetMaxNum(const Stack& stack) const {
	// With 30 in the bag and room for 12 in the box this gives 12; at 0 nothing can move.
	return std::min(stack.count, stack.isInBag ? RoomInBox(stack.id) : RoomInBag(stack.id));
}

void SellingScreen::ChangePointedItem(const Stack& stack, bool wholeStack) {
	if (GetMaxNum(stack) < 1) {
		UIUtil::PlaySeUICancel();
		return;
	}
	if (!stack.isInBag || !item::IsAskedFor(stack.id)) return MoveOrAskHowMany(stack, wholeStack);
	// Entered before asking: the answer sets the next state, and one that came at once would
	// otherwise be overwritten.
	ChangeState(State::Dialog);
	item::AskUnlessSwitchedOff(RequestWarning(), OPTIONDIALOGTYPE::DeliveryOrHonestyBoxItemIsQuestRequest,
							   [this, stack, wholeStack](bool isYes) {
								   if (isYes)
									   MoveOrAskHowMany(stack, wholeStack);
								   else
									   ChangeState(State::ListSelect);
							   });
}

void SellingScreen::MoveOrAskHowMany(const Stack& stack, bool wholeStack) {
	if (wholeStack) {
		UIUtil::PlaySeUICursorMove();
		return OnDecideImpl(stack, GetMaxNum(stack));
	}
	const int32_t price = UnitPrice(stack.id);
	ChangeState(State::NumSelect);
	// At a price of 120, picking 3 from the bag shows a change of 360, and picking 3 from the box
	// one of -360.
	_numSelectUI->OnNumChangedAction = [this, step = stack.isInBag ? price : -price](int32_t num) {
		ShowBox(num * step);
	};
	_numSelectUI->Open(stack.id, GetMaxNum(stack), price, [this, stack](int32_t num) { OnDecideImpl(stack, num); });
}

void SellingScreen::OnDecideImpl(const Stack& stack, int32_t num) {
	if (num > 0 && stack.isInBag) {
		// Goods go into the box only if the bag has given them up, so that none are doubled.
		if (Items().RemoveHaveItemWithIndex(stack.id, stack.slot, num, ItemInfo::Itembag)) Put(stack.id, num);
	} else if (num > 0) {
		// The bag is filled first and the box gives up only what has fitted: of 10 with room for
		// 7, 3 stay in the box.
		Take(stack.slot, ReturnToBag(stack.id, num));
	}
	_view->ReView();
	// Takes back the change that the picker has been showing.
	ShowBox(0);
	ChangeState(State::ListSelect);
}

// Goods that come back were counted for the records when they were first got.
int32_t SellingScreen::ReturnToBag(item::ItemId id, int32_t num) {
	int32_t overflow;
	Items().AddHaveItem(id, num, overflow, ItemInfo::Itembag, false);
	return num - overflow;
}
