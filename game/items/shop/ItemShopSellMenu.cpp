/*
 * Lets the player pick a bag slot, choose a number and sell it, moving between three pad states:
 * Category for the tabs, ItemList for the slots and NumSelect for the number. The tabs, the bag
 * view and the detail panel report back through callbacks, which change the state and end in
 * ChangeDeviceUI, where all cursors are set. A confirmed number passes through OnSubmitSellItem,
 * which may ask first, to DecideImpl, which sells and refreshes the view.
 */
#include "game/items/shop/ItemShopSellMenu.h"

#include "engine/world/Publish.h"
#include "game/items/ui/ItemBagTabs.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/items/ui/SwitchableQuestion.h"
#include "masterdata/ScrollButtonListParam.h"

namespace shop {

COMPONENT(ItemShopSellMenu)
void ItemShopSellMenu::Publish(Publisher& menu) {
	menu.Required("tabs", &ItemShopSellMenu::_tabs);
	menu.Required("view", &ItemShopSellMenu::_bagView);
	menu.Required("panel", &ItemShopSellMenu::_detail);
}

void ItemShopSellMenu::Open(ItemShopMenuController& frame, Id<SHOPPARAM>) {
	_frame = &frame;
	_detail->Initialize();
	_detail->OnClickDecide = {this, &ItemShopSellMenu::OnSubmitSellItem};
	_detail->OnChangeGamepadState = [this](GamepadState state) { ChangeGamepadState(state); };
	_bagView->Initialize(*this, SCROLLBUTTONLISTPARAM::ShopSellList);
	_tabs->Initialize();
	_tabs->OnChanged = {this, &ItemShopSellMenu::ViewCurrentGroup};
	_tabs->OnDecidedByPad = [this] { ChangeGamepadState(GamepadState::ItemList); };
	_tabs->Reset();
	// This comes last because it reads the tabs, fills the view and reaches _frame and _detail
	// through UpdateDetail, so all four must be ready.
	ViewCurrentGroup();
}

void ItemShopSellMenu::Close() {
	_bagView->Close();
	_detail->Release();
}

void ItemShopSellMenu::ViewCurrentGroup() {
	_bagView->ViewByCategoryGroup(_tabs->CurrentGroup());
	// Set directly, without ChangeGamepadState, since UpdateDetail needs the new state for the
	// prompts and calls ChangeDeviceUI itself.
	_padState = GamepadState::Category;
	UpdateDetail();
}

void ItemShopSellMenu::UpdateDetail() {
	const ItemBagListItemHolder& slot = *_bagView->CurrentItem();
	_detail->UpdateItemDetail(slot.ItemID(), slot.HaveCount());
	// On the tabs the full prompts are shown even if the current slot is empty; in the list an
	// empty slot leaves only the closing prompt.
	_frame->ShowPrompts(!slot.IsEmpty() || _padState == GamepadState::Category);
	ChangeDeviceUI();
}

void ItemShopSellMenu::UserInputs() {
	// The detail panel has first claim, and input that it takes doesn't also move the tabs or the
	// list.
	if (_detail->UserInputs()) return;
	if (_padState == GamepadState::Category) {
		if (_tabs->UserInputs(_frame->BackButton(), _isOnBack)) ChangeDeviceUI();
	} else if (UIUtil::IsPressedCancelAction()) {
		UIUtil::PlaySeUICancel();
		ChangeGamepadState(GamepadState::Category);
	} else {
		_bagView->UserInput();
	}
}

void ItemShopSellMenu::SetActiveTouch(bool active) {
	_tabs->SetActiveTouch(active);
	_bagView->SetActiveTap(active);
	_detail->SetActiveTouch(active);
}

void ItemShopSellMenu::ChangeDeviceUI() {
	// Leaving the gamepad forgets the back button, so the pad starts on the tabs again when it
	// returns.
	if (!UIUtil::IsOnGamepad()) _isOnBack = false;
	const bool isInColumn = UIUtil::IsOnGamepad() && _padState == GamepadState::Category;
	_tabs->ShowCursor(isInColumn && !_isOnBack);
	item::PointAt(_frame->BackButton(), isInColumn && _isOnBack);
	// Without a gamepad the bag cursor always shows. With one it shows in ItemList alone, so at
	// most one of tabs, back button and bag is marked.
	_bagView->SetActiveCursor(!UIUtil::IsOnGamepad() || _padState == GamepadState::ItemList);
	_detail->ChangeGamepadState(_padState);
	UIUtil::NameCancel(IsInside());
}

void ItemShopSellMenu::OnChangePointedItem(ItemBagView&, ItemBagListItemHolder&) {
	UIUtil::PlaySeUICursorMove();
	_padState = GamepadState::ItemList;
	UpdateDetail();
}

void ItemShopSellMenu::OnDecidedPointedItem(ItemBagView&, ItemBagListItemHolder& item) {
	if (item.IsEmpty()) {
		UIUtil::PlaySeUICancel();
		return;
	}
	UIUtil::PlaySeUISubmit();
	ChangeGamepadState(GamepadState::NumSelect);
}

void ItemShopSellMenu::OnSubmitSellItem() {
	if (!item::IsAskedFor(_bagView->CurrentItem()->ItemID())) return DecideImpl();
	_frame->SetUnderDialog(true);
	item::AskUnlessSwitchedOff(COMMONDIALOGPARAM::Confirmation_IsQuestItem_To_Shop,
							   OPTIONDIALOGTYPE::SellToShopItemIsQuestRequest, [this](bool isYes) {
								   // Either answer lifts the dialog state, and it is lifted before
								   // selling; only yes goes on to DecideImpl.
								   _frame->SetUnderDialog(false);
								   if (isYes) DecideImpl();
							   });
}

void ItemShopSellMenu::DecideImpl() {
	const ItemBagListItemHolder& slot = *_bagView->CurrentItem();
	Sell(slot.ItemID(), slot.BagIdx(), _detail->GetSelectNum());
	_frame->SetMoney();
	_tabs->Refresh();
	_bagView->ReViewWithKeepIdx(_tabs->CurrentGroup());
	// The current item is fetched again because the view has been rebuilt. Selling 2 of 5 leaves
	// the state as it was, ready for more; if the slot is now empty there is nothing to count, so
	// control returns to the list.
	if (_bagView->CurrentItem()->IsEmpty()) _padState = GamepadState::ItemList;
	UpdateDetail();
}

}
