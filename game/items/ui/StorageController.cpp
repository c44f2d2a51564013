/*
 * Runs the screen that moves item stacks between the bag and the storage. Open starts the window,
 * whose Opened callback enters the List state; from there a choice in the view goes to OnDecide,
 * at once or by way of the number picker. OnDecide moves the items and returns to the list, or
 * shows a dialog when some didn't fit. The way out leads from the view's OnBack through the
 * window's closing to Close, after which IsClose is true again.
 */
#include "game/items/ui/StorageController.h"

#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxSelectNumUI.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ScrollButtonListParam.h"

#include <algorithm>

using item::ItemInfo;
using item::Items;

namespace {

item::InventoryType Source(const ItemTransferView::Stack& stack) {
	return stack.isInBag ? ItemInfo::Itembag : ItemInfo::Storage;
}
item::InventoryType Target(const ItemTransferView::Stack& stack) {
	return stack.isInBag ? ItemInfo::Storage : ItemInfo::Itembag;
}

}

COMPONENT(StorageController)
void StorageController::Publish(Publisher& screen) {
	screen.Required("root", &StorageController::_objectRoot);
	screen.Required("tweens", &StorageController::_BTweenGroup);
	screen.Required("view", &StorageController::_view);
	screen.Required("picker", &StorageController::_numSelectUI);
}

void StorageController::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void StorageController::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Event); }

void StorageController::OnCreate() {
	SingletonBehaviour::OnCreate();
	_window.Initialize(*_objectRoot, _BTweenGroup);
	_window.Opened = [this] { ChangeState(State::List); };
	_window.Closed = {this, &StorageController::Close};
	_view->Initialize(SCROLLBUTTONLISTPARAM::StorageItemList, SCROLLBUTTONLISTPARAM::StorageItemList);
	_view->OnChosen = {this, &StorageController::ChangePointedItem};
	_view->OnBack = {this, &StorageController::OnBackButton};
	_numSelectUI->Initialize();
}

void StorageController::Open(int category) {
	if (_isOpen) return;
	const auto opening = _window.Begin();
	item::TakeField(_window.Hold(), UIPauseUtil::PauseType::ItemStrage);
	_window.Hold().FollowDevice([this](auto, auto) { _view->ChangeDeviceUI(); });
	_view->Open(category);
	// Set before the routine starts, so IsClose is false even while the window still waits to
	// appear.
	_isOpen = true;
	StartRoutine(Appear());
}

Task<> StorageController::Appear() {
	_objectRoot->Get<CanvasGroup>()->SetAlpha(0);
	co_await item::WaitForBackdrop();
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void StorageController::ExternalUpdate(float) {
	// Update stands first so that it runs in each state; the view gets input only in the list.
	if (_window.Update() && _window.Is(State::List)) _view->UserInputs();
}

void StorageController::ChangeState(State state) {
	_window.Enter(state);
	item::ShowPrompts(_window.Hold(),
					  state == State::NumSelect ? OPERATEGUIDEGROUP::NumSelect : OPERATEGUIDEGROUP::ItemStorage);
	_view->SetActive(state == State::List);
}

void StorageController::ChangePointedItem(const Stack& stack, bool wholeStack) {
	// A whole stack skips the check for room, since OnDecide copes with what doesn't fit.
	if (wholeStack) {
		UIUtil::PlaySeUICursorMove();
		return OnDecide(stack, stack.count);
	}
	const int32_t room = Items().GetRemainCapacityOfItem(stack.id, Target(stack));
	if (room < 1) return TellIsFull(stack);
	ChangeState(State::NumSelect);
	// The smaller number is the limit: 20 in the stack with room for 5 offers 5. The callback
	// holds its own copy of the stack, as the reference may be gone when the player answers.
	_numSelectUI->Open(stack.id, std::min(stack.count, room), TableAccessor::ItemParam()->deliver_money(stack.id),
					   [this, stack](int32_t num) { OnDecide(stack, num); });
}

// What doesn't fit stays where it is.
void StorageController::OnDecide(const Stack& stack, int32_t num) {
	int32_t overflow;
	// Adding comes first because it tells how many found no room: of 10 with an overflow of 3, 7
	// leave the source. The removal must come before the sort, which can move the storage's slots
	// and make stack.slot stale.
	Items().AddHaveItem(stack.id, num, overflow, Target(stack), false);
	if (num > overflow) Items().RemoveHaveItemWithIndex(stack.id, stack.slot, num - overflow, Source(stack));
	Items().SortInventoryByCategoryGroup(_view->CurrentGroup(), ItemInfo::Storage, true);
	_view->ReView();
	if (overflow > 0)
		TellIsFull(stack);
	else
		ChangeState(State::List);
}

void StorageController::TellIsFull(const Stack& stack) {
	ChangeState(State::Dialog);
	UIManager::Instance()->OpenCommonDialog(
		{.text = UIUtil::Message(stack.isInBag ? MsgId::STORAGE_STORAGE_MAX : MsgId::STORAGE_ITEMBAG_MAX),
		 .type = DialogType::OK,
		 .defaultButton = DialogButton::OK,
		 .closed = [this](DialogButton) { ChangeState(State::List); }});
}

void StorageController::OnBackButton() {
	// Switched off at once, so it can't be used while the window goes out.
	_view->SetActive(false);
	_window.Out();
}

void StorageController::Close() {
	_isOpen = false;
	_view->Close();
}
