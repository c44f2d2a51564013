/*
 * Turns the rows of a shop's tables into ShopGood values, limits how many of each can be bought,
 * and carries out purchases and sales against the bag, money, stock and event flags. ListGoods
 * walks the categories, GoodOf converts each row, and the discount is written into that copy, so
 * the listed price is the one Pay takes. Buy, BuyAnimal and Sell check their limits again before
 * they change anything, and return silently if these aren't met.
 */
#include "game/items/shop/ShopGoods.h"

#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/items/FlagCondition.h"
#include "game/items/ItemInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/shop/ShopInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "masterdata/CRAFTTYPE.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CraftParam.h"
#include "masterdata/DomesticAnimalParam.h"
#include "masterdata/EventFlag.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/ShopAnimalListParam.h"
#include "masterdata/ShopGoodsItem.h"
#include "masterdata/ShopItemListParam.h"
#include "masterdata/ShopParam.h"
#include "masterdata/UIAssetPath.h"

#include <algorithm>
#include <optional>

namespace shop {

namespace {

using farm::AnimalHouseInfo;
using item::ItemInfo;
using item::Items;
using Category = ShopGood::Category;

GameInfo& Game() { return *GameInfo::Instance(); }

SHOPGOODSITEM::Defs RangeOf(Id<SHOPPARAM> shop, Category category) {
	const SHOPPARAM& row = TableAccessor::ShopParam()->Item(shop);
	// Indexed by the enum's value, so the order here must follow Category. All has no range of its
	// own and gives None.
	const SHOPGOODSITEM::Defs ranges[] = {SHOPGOODSITEM::None, row.shop_food,   row.shop_item,
										  row.shop_material,   row.shop_animal, row.shop_craft_material};
	return ranges[int(category)];
}

bool SuitsPlayer(const CRAFTPARAM& craft) {
	const int32_t player = Game().PlayerInfo().CharaType;
	// 0 suits everyone, 1 the male and 2 the female player. Any other value suits nobody.
	return craft.chara_type_only == 0 || (craft.chara_type_only == 1 && player == CHARACTERPARAM::Player_Male) ||
		   (craft.chara_type_only == 2 && player == CHARACTERPARAM::Player_Female);
}

// At its usual price; none for a row that is empty or not on offer yet.
std::optional<ShopGood> GoodOf(Category category, int32_t goodsId) {
	const auto offered = [&](const auto& row, ShopGood good) -> std::optional<ShopGood> {
		if (!(good.item || good.animal) || !item::AreFlagsMet(row.disp_flag_and, row.disp_flag_or)) return {};
		good.category = category;
		// Craft() finds the table row again through this id, so category and goodsId must stay
		// together.
		good.goodsId = goodsId;
		good.stockIdx = row.shop_item_stock;
		return good;
	};
	if (category == Category::Animal) {
		const SHOPANIMALLISTPARAM& row = TableAccessor::ShopAnimalListParam()->Item(goodsId);
		return offered(row, {.animal = row.animal, .price = row.price});
	}
	if (category == Category::Craft) {
		const CRAFTPARAM& row = TableAccessor::CraftParam()->Item(goodsId);
		return SuitsPlayer(row) ? offered(row, {.item = row.item_id, .price = row.price_gold}) : std::nullopt;
	}
	const SHOPITEMLISTPARAM& row = TableAccessor::ShopItemListParam()->Item(goodsId);
	return offered(row, {.item = row.item_id, .price = row.buy_price, .isRecipi = row.is_recipi != 0});
}

// Removes materials, those of the lowest quality first.
void TakeMaterials(const CRAFTPARAM& craft, int32_t num) {
	for (const auto& material : craft.request) {
		int32_t need = num * material.num;
		for (const item::ItemId grade : ItemInfo::GetAllQualityItem(material.item_id)) {
			// With 3 needed, 2 held of the first grade and 5 of the next, this takes 2, then 1.
			// After that need is 0 and the remaining grades are left alone.
			const int32_t taken = std::min(need, Items().GetHaveItem(grade));
			if (taken > 0) Items().RemoveItem(grade, taken);
			need -= taken;
		}
	}
}

void Build(const CRAFTPARAM& craft) {
	for (const int32_t flag : craft.create_flag_on) {
		if (flag) Game().SetEventFlag(flag, true);
	}
	// Flags are set for all types of craft, but only a storage upgrade goes on to change the
	// capacity, for all three groups together.
	if (craft.type != CRAFTTYPE::StorageLV) return;
	for (const auto group : {ITEMCATEGORYGROUP::Items, ITEMCATEGORYGROUP::Foods, ITEMCATEGORYGROUP::Materials}) {
		Items().ChangeCapacity(group, ItemInfo::Storage);
	}
}

void Pay(const ShopGood& good, int32_t num) {
	const CRAFTPARAM* craft = good.Craft();
	// A craft that is built can bring its own sound. Goods for the bag, and crafts whose se is 0,
	// play the money sound for the total.
	if (craft && craft->type != CRAFTTYPE::Item && craft->se) {
		SoundManager::Instance()->PlaySe(craft->se);
	} else {
		SoundManager::Instance()->PlayMoneySe(good.price * num);
	}
	Items().AddMoney(-good.price * num);
	if (good.stockIdx) Game().ShopInfo().DecreaseStockData(good.stockIdx, num);
}

}

std::string ShopGood::Name() const {
	if (animal)
		return item::Message(
			TableAccessor::DomesticAnimalParam()->name_msg(TableAccessor::CharacterParam()->param(animal)));
	if (!isRecipi) return item::NameOf(item);
	// The item's name must be in argument 0 before the recipe message is fetched.
	Msg::MessageManager::Instance()->SetArgMessage(item::NameOf(item), 0);
	return item::Message(MsgId::RECIPE_NAME);
}

UIASSETPATH::Defs ShopGood::Icon() const {
	if (animal) return TableAccessor::DomesticAnimalParam()->icon_path(TableAccessor::CharacterParam()->param(animal));
	return isRecipi ? UIASSETPATH::ITEM_ICON_LTK02_00 : TableAccessor::ItemParam()->iconpath(item);
}

const CRAFTPARAM* ShopGood::Craft() const {
	return category == Category::Craft ? &TableAccessor::CraftParam()->Item(goodsId) : nullptr;
}

// False for recipes, animals and crafts that are built, so Buy adds no item for them and GetMaxNum
// ignores the room in the bag.
bool ShopGood::GoesIntoBag() const { return item && !isRecipi && (!Craft() || Craft()->type == CRAFTTYPE::Item); }

// Unlimited goods report 99, the most one purchase allows, so callers can compare stock without a
// special case.
int32_t ShopGood::Stock() const { return stockIdx ? Game().ShopInfo().GetStockData(stockIdx) : BUY_MAX_VALUE; }

int32_t ShopGood::GetMaxNum() const {
	// Each step can only lower the number. With unlimited stock, 1000 money, a price of 300 and
	// ample room, 99 drops to 3; a material needed 2 at a time, with 5 held, brings it to 2.
	int32_t most = std::min(animal ? 1 : BUY_MAX_VALUE, Stock());
	// The check avoids dividing by zero; free goods aren't limited by money.
	if (price > 0) most = std::min(most, Items().GetMoney() / price);
	if (GoesIntoBag()) most = std::min(most, Items().GetRemainCapacityOfItem(item));
	if (!Craft()) return most;
	for (const auto& material : Craft()->request) {
		if (material.item_id && material.num > 0) {
			most = std::min(most, Items().GetHaveItem(material.item_id, ItemInfo::Itembag, true) / material.num);
		}
	}
	return most;
}

bool ShopGood::HasPlaceForAnimal() const {
	// Goods other than animals pass at once. GetMaxNum alone can give 1 for an animal whose house
	// is full, which is why IsBuyable asks both.
	return !animal || Game().AnimalHosueInfo().HasEmptySlot(AnimalHouseInfo::GetHouseType(animal),
															AnimalHouseInfo::GetCategory(animal));
}

// A recipe gives nothing: it is known because its stock line is used up.
void ShopGood::Buy(int32_t num) const {
	// This has to precede TakeMaterials: once materials are gone, GetMaxNum would count fewer and
	// could refuse the same purchase.
	if (num < 1 || num > GetMaxNum()) return;
	if (const CRAFTPARAM* craft = Craft()) {
		TakeMaterials(*craft, num);
		Build(*craft);
	}
	Pay(*this, num);
	int32_t overflow;
	if (GoesIntoBag()) Items().AddHaveItem(item, num, overflow);
}

void ShopGood::BuyAnimal(const std::string& name) const {
	// This covers the free slot as well as the money, so nothing is paid for an animal that has no
	// place.
	if (!IsBuyable()) return;
	Pay(*this, 1);
	if (AnimalHouseInfo::GetCategory(animal) == AnimalHouseInfo::Category::Pet) {
		// Read before either flag is set: the first pet sets Flag_149, and one bought when that is
		// already on sets Flag_150.
		const bool hasPet = Game().GetEventFlag(EVENTFLAG::Flag_149);
		Game().SetEventFlag(hasPet ? EVENTFLAG::Flag_150 : EVENTFLAG::Flag_149, true);
	} else {
		Game().SetEventFlag(EVENTFLAG::Flag_148, true);
	}
	Game().AnimalHosueInfo().AddAnimal(animal)->SetName(name);
}

int32_t SalePercent(Id<SHOPPARAM> shop) {
	const DateInfo today = Game().Date();
	for (const auto& sale : TableAccessor::ShopParam()->Item(shop).sale) {
		// _day counts from 0 and the table from 1, so a sale on day 5 matches when _day is 4. The
		// first match wins.
		if (sale.per > 0 && sale.month == today._month && sale.day == today._day + 1) return sale.per;
	}
	return 0;
}

bool Sells(Id<SHOPPARAM> shop, Category category) { return RangeOf(shop, category) != SHOPGOODSITEM::None; }

std::vector<ShopGood> ListGoods(Id<SHOPPARAM> shop) {
	const int32_t percent = SalePercent(shop);
	const float saleRate = float(100 - percent) / 100;
	std::vector<ShopGood> goods;
	for (const Category category :
		 {Category::Food, Category::Item, Category::Material, Category::Animal, Category::Craft}) {
		if (!Sells(shop, category)) continue;
		const SHOPGOODSITEM& range = TableAccessor::ShopGoodsItem()->Item(RangeOf(shop, category));
		// Both ends of the range belong to the shop.
		for (int32_t row = range.goods_list_s; row <= range.goods_list_e; row++) {
			std::optional<ShopGood> good = GoodOf(category, row);
			if (!good || good->Stock() < 1) continue;
			// The fraction is cut off: 99 at 10 percent off is 89.1 and becomes 89. Without a sale
			// the rate is 1 and the price stays.
			good->price = int32_t(float(good->price) * saleRate);
			good->isOnSale = percent > 0;
			goods.push_back(*good);
		}
	}
	return goods;
}

int32_t SellPrice(Id<ITEMPARAM> item) {
	const ITEMPARAM& row = TableAccessor::ItemParam()->Item(item);
	// Worked out anew on each call, as the bonus applies only while the item is in special demand.
	return row.sell_money + (Game().DeliveryBoxInfo().IsSpecialDemandItem(item) ? row.special_request_bonus : 0);
}

void Sell(Id<ITEMPARAM> item, int32_t slot, int32_t num) {
	const item::HaveItemData stack =
		Items().GetHaveItemDataByIndex(ItemInfo::GetCategoryGroupByItemID(item), slot, ItemInfo::Itembag);
	// The slot must still hold this item and at least num of it; otherwise nothing is sold.
	if (stack._id != item || num < 1 || num > stack._num) return;
	// With sell_money 50, a bonus of 10 in force and 3 sold, the total is 180.
	const int32_t total = num * SellPrice(item);
	SoundManager::Instance()->PlayMoneySe(total);
	Items().AddMoney(total);
	Game().ShopInfo().AddSellValue(total);
	Items().RemoveHaveItemWithIndex(item, slot, num);
	// A sale here also counts as a delivery of that many units.
	Game().DeliveryBoxInfo().AddDeliveryNum(item, num);
}

}
