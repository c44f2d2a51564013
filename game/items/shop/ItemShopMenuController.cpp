/*
 * Runs a shop's screen from the opening tween to its own destruction, and hands the work in
 * between to either the buying or the selling menu. Open fills in the title, money and sale, picks
 * the menu and starts the window; the window's Opened and Closed callbacks then switch touch on
 * and tear everything down. Each frame OnUpdate decides whether cancel closes the screen or the
 * menu gets the input. _menu is set only in Open, so nothing that reaches through it may run
 * earlier.
 */
#include "game/items/shop/ItemShopMenuController.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideGroup.h"
#include "masterdata/ShopParam.h"

namespace shop {

// The state is stored first because ChangeDeviceUI picks the cursors from it.
void ItemShopMenu::ChangeGamepadState(GamepadState state) {
	_padState = state;
	ChangeDeviceUI();
}

COMPONENT(ItemShopMenuController)
void ItemShopMenuController::Publish(Publisher& screen) {
	screen.Required("tweens", &ItemShopMenuController::_BTweenGroup);
	screen.Required("money", &ItemShopMenuController::_haveMoney);
	screen.Required("buy", &ItemShopMenuController::_buyMenu);
	screen.Required("sell", &ItemShopMenuController::_sellMenu);
	screen.Required("icon", &ItemShopMenuController::_titleIcon);
	screen.Required("title", &ItemShopMenuController::_titleText);
	screen.Required("sale", &ItemShopMenuController::_saleObj);
	screen.Required("saleText", &ItemShopMenuController::_saleText);
	screen.Required("back", &ItemShopMenuController::_backButton);
}

void ItemShopMenuController::Initialize() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { SetActiveTouch(true); };
	// The menu is closed before the host goes, while its widgets still exist.
	_window.Closed = [this] {
		_menu->Close();
		Host().Destroy();
	};
	_backButton->Init([this](int) {
		UIUtil::PlaySeUICancel();
		Close();
	});
}

void ItemShopMenuController::Open(Id<SHOPPARAM> itemShopId, bool isBuy) {
	const auto opening = _window.Begin();
	_window.Hold().TakeInput();
	_window.Hold().StopClock(TimeLockId::UI);
	item::HideFieldUI(_window.Hold());
	SetTitle(itemShopId);
	SetMoney();
	SetSale(isBuy ? SalePercent(itemShopId) : 0);
	// From here on _menu must be valid: the touch switch and the device callback below both use
	// it.
	_menu = isBuy ? _buyMenu : _sellMenu;
	_menu->Host().SetActive(true);
	_menu->Open(*this, itemShopId);
	// Touch stays off during the opening tween; the Opened callback turns it on.
	SetActiveTouch(false);
	_window.Hold().FollowDevice([this](auto, auto) { _menu->ChangeDeviceUI(); });
	UIUtil::PlaySeUIWindowOpen();
	_window.In();
}

void ItemShopMenuController::Close() {
	SetActiveTouch(false);
	_window.Out();
}

void ItemShopMenuController::OnUpdate() {
	// Starting, Dialog and Finishing all stop here, so neither cancel nor the menu's own input
	// acts in those states.
	if (!_window.Update() || !_window.Is(State::Decided)) return;
	// A cancel that leads back inside the menu falls through to UserInputs. Otherwise it goes
	// through the back button, so pad and touch share the one callback that closes the screen.
	if (UIUtil::IsPressedCancelAction() && !UIUtil::CancelLeadsBack(_menu->IsInside())) {
		_backButton->OnConfirmed();
		_backButton->InvokeOnClick();
	} else {
		_menu->UserInputs();
	}
}

void ItemShopMenuController::SetTitle(Id<SHOPPARAM> shop) {
	const SHOPPARAM& row = TableAccessor::ShopParam()->Item(shop);
	_titleIcon->SetSprite(UIManager::Instance()->GetSprite(row.shop_icon));
	// A row with icon 0 hides the image and keeps the title text.
	_titleIcon->SetEnabled(row.shop_icon != 0);
	_titleText->SetText(item::Message(row.title));
}

void ItemShopMenuController::SetMoney() { _haveMoney->SetText(item::MoneyText(item::Items().GetMoney())); }

void ItemShopMenuController::SetSale(int32_t percent) {
	_saleObj->SetActive(percent > 0);
	// The percentage has to be set as argument 0 before the message is fetched. Selling passes 0,
	// which hides the sale sign.
	Msg::MessageManager::Instance()->SetArgNum(percent, 0);
	_saleText->SetText(item::Message(MsgId::SHOP_SALE));
}

void ItemShopMenuController::ShowPrompts(bool canDeal) {
	item::ShowPrompts(_window.Hold(), canDeal ? OPERATEGUIDEGROUP::Default : OPERATEGUIDEGROUP::MainMenu_Close_Only);
}

void ItemShopMenuController::SetUnderDialog(bool isUnder) {
	// The window state stops input read in OnUpdate, and the touch switch stops taps. Both are
	// needed, and both are undone by the same call with false.
	_window.Enter(isUnder ? State::Dialog : State::Decided);
	SetActiveTouch(!isUnder);
}

void ItemShopMenuController::SetActiveTouch(bool active) {
	_backButton->SetActiveTouch(active);
	_menu->SetActiveTouch(active);
}

}
