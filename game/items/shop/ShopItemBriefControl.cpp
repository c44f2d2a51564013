/*
 * Drives the panel beside a shop's list: it shows the good pointed at, lets the player choose a
 * number and reports the deal through OnClickDecide. The two derived panels fill in the goods and
 * the holdings, then call Offer, which sets the price and the range of the number. Pad input
 * doesn't change the state directly: the wish goes out through OnChangeGamepadState, and _padState
 * follows when ChangeGamepadState is called.
 */
#include "game/items/shop/ShopItemBriefControl.h"

#include "engine/world/Publish.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/items/ItemInfo.h"
#include "game/items/shop/ShopListItem.h"
#include "game/items/ui/ItemBagItemDetail.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIUtil.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CraftParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/OperateGuideButtonParam.h"

namespace shop {

namespace {

// Only a count above the limit becomes the limit with a plus; a count equal to it is exact and
// shows as it is.
std::string CountText(item::ItemId id, item::InventoryType type) {
	const int32_t count = item::Items().GetHaveItem(id, type);
	return count > item::ItemInfo::ITEM_HAVE_MAX_NUM ? Format("{}+", item::ItemInfo::ITEM_HAVE_MAX_NUM)
													 : std::to_string(count);
}

}

void ShopItemBriefControl::Publish(Publisher& panel) {
	panel.Required("goods", &ShopItemBriefControl::_goodsView);
	panel.Required("number", &ShopItemBriefControl::_numberSelect);
	panel.Optional("unitPrice", &ShopItemBriefControl::_basePriceText);
	panel.Required("cost", &ShopItemBriefControl::_goldText);
	panel.Required("decide", &ShopItemBriefControl::_decideButton);
	panel.Required("more", &ShopItemBriefControl::_detailButton);
	panel.Required("holdings", &ShopItemBriefControl::_holdings);
	panel.Required("inBag", &ShopItemBriefControl::_itemBagCount);
	panel.Required("atHome", &ShopItemBriefControl::_storageCount);
}

void ShopItemBriefControl::Initialize() {
	_goodsView->Init();
	_numberSelect->Initialize(this, 0);
	// The delegate is read at the click, so the owner may set OnClickDecide after this call.
	_decideButton->Init([this](int) { OnClickDecide(); });
	_detailButton->Init([this](int) { OnClickDetail(); });
}

void ShopItemBriefControl::Release() { _goodsView->ResetView(); }

void ShopItemBriefControl::Offer(int32_t unitPrice, int32_t max) {
	_priceBase = unitPrice;
	_max = max;
	// With nothing to offer the range is 0 to 0, so no unit can be chosen.
	const int32_t min = max > 0 ? 1 : 0;
	_numberSelect->SetMin(min);
	_numberSelect->SetSliderMinMax(min, max);
	_numberSelect->ResetCurrentNum();
	item::SetText(_basePriceText, item::MoneyText(unitPrice));
	// A hidden selector means a single thing, whose price shows even when it can't be had. At 300
	// each and a max of 0, the cost is 300 with the selector hidden and 0 with it shown.
	OnNumChanged(_numberSelect->Host().IsActiveSelf() ? min : 1);
	item::SetEnabled(*_decideButton, max > 0);
	_goodsView->HideDetail();
}

void ShopItemBriefControl::ShowHoldings(item::ItemId item) {
	_holdings->SetActive(item != item::NO_ITEM);
	_detailButton->SetSceneObjActive(item != item::NO_ITEM);
	_itemBagCount->SetText(CountText(item, item::InventoryType::Itembag));
	_storageCount->SetText(CountText(item, item::InventoryType::Storage));
}

void ShopItemBriefControl::OnNumChanged(int num) { _goldText->SetText(item::MoneyText(num * _priceBase)); }

void ShopItemBriefControl::OnClickDetail() {
	// The X button comes here as well, and ShowHoldings hides the button when there is no item to
	// detail.
	if (!_detailButton->Host().IsActiveSelf()) return;
	// Asked before the toggle, which changes the answer.
	if (_goodsView->IsShowDetail()) UIUtil::PlaySeUICancel();
	_goodsView->ToggleDetail();
}

bool ShopItemBriefControl::UserInputs() {
	_goodsView->UserInputs();
	if (UIUtil::IsPressedXAction()) OnClickDetail();
	// From here on the pad must be on the number or the button; in other states the caller gets
	// false and can use the input itself.
	if (_padState != GamepadState::NumSelect && _padState != GamepadState::Decide) return false;
	bool up, down;
	UIUtil::GetNavigationDirectionVertical(up, down);
	if (UIUtil::IsPressedCancelAction()) {
		UIUtil::PlaySeUICancel();
		OnChangeGamepadState(GamepadState::ItemList);
	} else if (_padState == GamepadState::NumSelect) {
		if (down || UIUtil::IsPressedSubmitAction())
			MoveCursor(GamepadState::Decide);
		else
			_numberSelect->UserInputs();
	} else if (up && _numberSelect->Host().IsActiveSelf()) {
		MoveCursor(GamepadState::NumSelect);
	} else if (UIUtil::IsPressedSubmitAction() && _decideButton->IsEnabled()) {
		_decideButton->OnConfirmed();
		OnClickDecide();
	}
	return true;
}

void ShopItemBriefControl::MoveCursor(GamepadState state) {
	UIUtil::PlaySeUICursorMove();
	OnChangeGamepadState(state);
}

void ShopItemBriefControl::ChangeGamepadState(GamepadState state) {
	_padState = state;
	// The state is kept without a gamepad too, but the cursors show only with one.
	_numberSelect->SetActiveCursor(UIUtil::IsOnGamepad() && state == GamepadState::NumSelect);
	item::PointAt(*_decideButton, UIUtil::IsOnGamepad() && state == GamepadState::Decide);
	item::ShowPadButton(*_detailButton, OPERATEGUIDEBUTTONPARAM::X);
}

void ShopItemBriefControl::SetActiveTouch(bool active) {
	_numberSelect->SetActiveTouch(active);
	_decideButton->SetActiveTouch(active);
	_detailButton->SetActiveTouch(active);
}

COMPONENT(ShopBuyBriefControl)
void ShopBuyBriefControl::Publish(Publisher& panel) {
	ShopItemBriefControl::Publish(panel);
	panel.Required("materials", &ShopBuyBriefControl::_materialItems);
	panel.Required("places", &ShopBuyBriefControl::_possessionTxt);
	panel.Required("decideText", &ShopBuyBriefControl::_decideBtnTxt);
}

void ShopBuyBriefControl::UpdateItemDetail(const ShopGood* shown) {
	// Null becomes an empty good, and the max of 0 below then disables the button.
	const ShopGood good = shown ? *shown : ShopGood{};
	if (good.animal) {
		ShowAnimal(good);
	} else if (good.isRecipi) {
		_goodsView->ViewRecipe(good.item);
	} else {
		_goodsView->ViewItemDetail(good.item);
	}
	const CRAFTPARAM* craft = good.Craft();
	// The layout sets the number of rows, so a craft's request list must be at least that long.
	// Without a craft each row gets no item, which hides it.
	for (int32_t i = 0; i < int32_t(_materialItems.size()); i++) {
		_materialItems[i]->SetUp(craft ? craft->request[i].item_id : item::NO_ITEM, craft ? craft->request[i].num : 0,
								 true);
	}
	ShowHoldings(good.GoesIntoBag() ? good.item : item::NO_ITEM);
	_possessionTxt->Host().Parent()->SetActive(good.animal != 0);
	_decideBtnTxt->SetText(item::Message(craft ? MsgId::EQUIP_CRAFT : MsgId::SHOP_BUY));
	// Must come before Offer, which looks at whether the selector is active to choose the cost it
	// shows.
	_numberSelect->Host().SetActive(good.GoesIntoBag());
	Offer(good.price, shown ? good.GetMaxNum() : 0);
}

void ShopBuyBriefControl::ShowAnimal(const ShopGood& good) {
	using farm::AnimalHouseInfo;
	// The animal is given as a character, whose param is its row in the animal table.
	const DOMESTICANIMALPARAM& kind =
		TableAccessor::DomesticAnimalParam()->Item(TableAccessor::CharacterParam()->param(good.animal));
	_goodsView->ViewOther(good.Name(), item::Message(kind.desc_msg), kind.model_viewer);
	const AnimalHouseInfo& houses = GameInfo::Instance()->AnimalHosueInfo();
	const auto size = AnimalHouseInfo::GetCategory(good.animal);
	_possessionTxt->SetText(item::FractionText(houses.GetSlotCount(AnimalHouseInfo::GetHouseType(good.animal), size),
											   houses.GetMaxSlot(size)));
}

COMPONENT(ShopSellDetail)

void ShopSellDetail::UpdateItemDetail(item::ItemId item, int32_t count) {
	_goodsView->ViewItemDetail(item);
	ShowHoldings(item);
	// The count handed in is the most that can be sold, so 0 disables the button.
	Offer(SellPrice(item), count);
}

}
