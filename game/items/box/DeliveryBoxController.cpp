#include "game/items/box/DeliveryBoxController.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/box/DeliveryBoxSelectNumUI.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/SwitchableQuestion.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"
#include "masterdata/SoundFile.h"

#include <algorithm>

using deliverybox::DeliveryBoxUtil;
using item::ItemInfo;
using item::Items;

namespace {

deliverybox::DeliveryBoxInfo& Box() { return GameInfo::Instance()->DeliveryBoxInfo(); }

int32_t RoomInBag(item::ItemId id) { return Items().GetRemainCapacityOfItem(id, ItemInfo::Itembag); }
int32_t RoomInBox(item::ItemId id) { return Box().GetRemainCapacityOfItem(id); }

int32_t GetMaxNum(const ItemTransferView::Stack& stack) {
	return std::min(stack.count, stack.isInBag ? RoomInBox(stack.id) : RoomInBag(stack.id));
}

}

COMPONENT(DeliveryBoxView)

std::span<const item::HaveItemData> DeliveryBoxView::GetItemData(item::CategoryGroup) {
	_slots.clear();
	for (const auto& slot : Box().Goods()) _slots.push_back({int32_t(_slots.size()), slot._id, slot._num});
	return _slots;
}

COMPONENT(DeliveryBoxController)
void DeliveryBoxController::Publish(Publisher& screen) {
	screen.Required("tweens", &DeliveryBoxController::_BTweenGroup);
	screen.Required("view", &DeliveryBoxController::_view);
	screen.Required("picker", &DeliveryBoxController::_numSelectUI);
	screen.Required("worth", &DeliveryBoxController::_moneyText);
	screen.Required("money", &DeliveryBoxController::_haveMoneyText);
}

void DeliveryBoxController::Initialize() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { ChangeState(State::ListSelect); };
	_window.Closed = {this, &DeliveryBoxController::Finish};
	_view->Initialize(SCROLLBUTTONLISTPARAM::DeliveryBoxItemList);
	_view->RoomInBag = RoomInBag;
	_view->RoomInOther = RoomInBox;
	_view->OnChosen = {this, &DeliveryBoxController::ChangePointedItem};
	_view->OnBack = [this] {
		_view->SetActive(false);
		_window.Out();
	};
	_numSelectUI->Initialize();
}

void DeliveryBoxController::Open() {
	const auto opening = _window.Begin();
	item::TakeField(_window.Hold(), UIPauseUtil::PauseType::OtherMenu);
	_window.Hold().FollowDevice([this](auto, auto) { _view->ChangeDeviceUI(); });
	_view->Open(0);
	ShowMoney(0);
	StartRoutine(Appear());
}

Task<> DeliveryBoxController::Appear() {
	Host().Get<CanvasGroup>()->SetAlpha(0);
	co_await item::WaitForBackdrop();
	SoundManager::Instance()->PlaySe(SOUNDFILE::SE_139);
	_window.In();
}

void DeliveryBoxController::OnUpdate() {
	if (_window.Update() && _window.Is(State::ListSelect)) _view->UserInputs();
}

void DeliveryBoxController::ChangeState(State state) {
	_window.Enter(state);
	_view->SetActive(state == State::ListSelect);
	item::ShowPrompts(_window.Hold(),
					  state == State::NumSelect ? OPERATEGUIDEGROUP::NumSelect : OPERATEGUIDEGROUP::ItemStorage);
}

void DeliveryBoxController::ChangePointedItem(const Stack& stack, bool wholeStack) {
	if (GetMaxNum(stack) < 1) return void(UIUtil::PlaySeUICancel());
	if (!stack.isInBag || !item::IsAskedFor(stack.id)) return MoveOrAskHowMany(stack, wholeStack);
	ChangeState(State::ConfirmationQuestItemDialog);
	item::AskUnlessSwitchedOff(COMMONDIALOGPARAM::Confirmation_IsQuestItem_To_Delivery,
							   OPTIONDIALOGTYPE::DeliveryOrHonestyBoxItemIsQuestRequest,
							   [this, stack, wholeStack](bool isYes) {
								   isYes ? MoveOrAskHowMany(stack, wholeStack) : ChangeState(State::ListSelect);
							   });
}

void DeliveryBoxController::MoveOrAskHowMany(const Stack& stack, bool wholeStack) {
	if (wholeStack) {
		UIUtil::PlaySeUICursorMove();
		return OnDecideImpl(stack, GetMaxNum(stack));
	}
	const int32_t price = DeliveryBoxUtil::GetUnitPrice(stack.id);
	ChangeState(State::NumSelect);
	_numSelectUI->OnNumChangedAction = [this, step = stack.isInBag ? price : -price](int32_t num) {
		ShowMoney(num * step);
	};
	_numSelectUI->Open(stack.id, GetMaxNum(stack), price, [this, stack](int32_t num) { OnDecideImpl(stack, num); });
}

// Goods that come back were counted when they were first got.
void DeliveryBoxController::OnDecideImpl(const Stack& stack, int32_t num) {
	if (num > 0 && stack.isInBag) {
		if (Items().RemoveHaveItemWithIndex(stack.id, stack.slot, num, ItemInfo::Itembag))
			Box().AddDeliveryBoxItemData({stack.id, num});
	} else if (num > 0) {
		int32_t overflow;
		Items().AddHaveItem(stack.id, num, overflow, ItemInfo::Itembag, false);
		Box().RemoveDeliveryBoxItemData(stack.slot, num - overflow);
	}
	Box().SortItem();
	_view->ReView();
	ShowMoney(0);
	ChangeState(State::ListSelect);
}

void DeliveryBoxController::ShowMoney(int32_t change) {
	_moneyText->SetText(item::MoneyText(DeliveryBoxUtil::GetDeliveryBoxMoney() + change));
	_haveMoneyText->SetText(item::MoneyText(Items().GetMoney()));
}

void DeliveryBoxController::Finish() {
	Box().UpdateDeliverTownId();
	Host().Destroy();
}
