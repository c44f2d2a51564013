/*
 * Draws the rows of the shop's buying and selling lists and the material lines of a craft. A
 * holder keeps its good and hands it to the row view attached to it, so Good must be set before
 * SetItem. Initialize writes the name, icon and price and ends with Refresh, which can be repeated
 * alone when the stock or the chance to buy changes.
 */
#include "game/items/shop/ShopListItem.h"

#include "engine/canvas/Image.h"
#include "engine/world/Publish.h"
#include "game/items/ItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIColorUtil.h"
#include "game/ui/UIManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/UIAssetPath.h"

namespace shop {

namespace {

void SetAlerting(MeshTextEx& text, bool isAlerting) {
	using enum UIColorUtil::TextColorType;
	text.SetColor(UIColorUtil::GetColor(isAlerting ? ShopSaleText : DefaultText));
}

}

COMPONENT(ShopListItem)
void ShopListItem::Publish(Publisher& row) {
	UIButtonBase::Publish(row);
	row.Required("name", &ShopListItem::_name);
	row.Required("price", &ShopListItem::_gold);
	row.Required("stock", &ShopListItem::_stockNum);
	row.Required("stockBase", &ShopListItem::_stockBase);
	row.Required("icon", &ShopListItem::_icon);
	row.Required("disabled", &ShopListItem::_disablePlate);
}

void ShopListItem::Initialize(const ShopGood& good) {
	_name->SetText(good.Name());
	_icon->SetSprite(UIManager::Instance()->GetSprite(good.Icon()));
	_gold->SetText(item::MoneyText(good.price));
	SetAlerting(*_gold, good.isOnSale);
	Refresh(good);
}

void ShopListItem::Refresh(const ShopGood& good) {
	// Index 0 stands for no limited line, so the counter is hidden.
	_stockBase->SetActive(good.stockIdx != 0);
	_stockNum->SetText(std::to_string(good.Stock()));
	_disablePlate->SetActive(!good.IsBuyable());
}

COMPONENT(ShopListItemHolder)

void ShopListItemHolder::SetItem(Ref<ShopListItem> item) {
	ItemHolderBase::SetItem(item);
	item->Initialize(Good);
	item->SetActiveTouch(IsTouchActive());
}

void ShopListItemHolder::Refresh() {
	// Without a view there is nothing to redraw: the next SetItem reads Good afresh.
	if (Item()) Item()->Refresh(Good);
}

COMPONENT(ShopSellItem)
void ShopSellItem::Publish(Publisher& item) {
	ItemBagListItem::Publish(item);
	item.Required("price", &ShopSellItem::_money);
	item.Required("priceUp", &ShopSellItem::_priceUpMark);
	item.Required("questMark", &ShopSellItem::_questMark);
}

void ShopSellItem::SetUp(item::ItemId id, int32_t haveCount) {
	ItemBagListItem::SetUp(id, haveCount);
	_money->SetText(item::MoneyText(SellPrice(id)));
	// Compared with the table's price: if that is 100, a price of 150 gets the mark and 100
	// doesn't.
	const bool isInDemand = SellPrice(id) > TableAccessor::ItemParam()->sell_money(id);
	_priceUpMark->Host().SetActive(isInDemand);
	if (isInDemand) _priceUpMark->Play(CommonTweenID::ON);
	item::ShowQuestPin(_questMark, id);
}

COMPONENT(ItemShopRequestItem)
void ItemShopRequestItem::Publish(Publisher& row) {
	row.Required("icon", &ItemShopRequestItem::_icon);
	row.Required("name", &ItemShopRequestItem::_name);
	row.Required("count", &ItemShopRequestItem::_num);
}

void ItemShopRequestItem::SetUp(item::ItemId itemId, int32_t baseNum, bool containLv) {
	_itemId = itemId;
	_baseNum = baseNum;
	Host().SetActive(itemId != item::NO_ITEM);
	item::ShowIcon(_icon, itemId);
	_name->SetText(item::NameOf(itemId));
	// Reads the item and the amount stored above, so it must come after them; the count starts at
	// one product.
	OnNumChanged(1, containLv);
}

// Counts the bag alone, not the storage at home. With 3 needed for each and 4 products chosen, the
// need is 12: holding 10 turns the text to the alert colour, holding 12 doesn't.
void ItemShopRequestItem::OnNumChanged(int32_t num, bool containLv) {
	const int32_t held = item::Items().GetHaveItem(_itemId, item::InventoryType::Itembag, containLv);
	_num->SetText(item::FractionText(held, num * _baseNum));
	SetAlerting(*_num, held < num * _baseNum);
}

}
