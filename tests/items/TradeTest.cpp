/*
 * Checks the economy from two sides. A Trader makes thousands of random moves between shop, bag,
 * storage and delivery box while keeping its own books, and after each move the game's goods and
 * money must agree with them, across saves as well. The Prices tests make no moves; they work out
 * from the tables what things cost at their cheapest, and hold crops, crafts, dishes and wishes
 * against that or against their deliver_money.
 */
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/shop/ShopGoods.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CommonQuestParam.h"
#include "masterdata/CookingParam.h"
#include "masterdata/CraftParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ShopItemListParam.h"
#include "masterdata/ShopParam.h"
#include "tests/items/Customer.h"

#include <map>
#include <random>

namespace {

using item::ItemId;
using item::ItemInfo;
using item::Items;

constexpr item::CategoryGroup GROUPS[] = {ITEMCATEGORYGROUP::Items, ITEMCATEGORYGROUP::Foods,
										  ITEMCATEGORYGROUP::Materials};

deliverybox::DeliveryBoxInfo& Box() { return GameInfo::Instance()->DeliveryBoxInfo(); }

// Of each item, in the bag, the storage and the box together.
std::map<ItemId, int32_t> Belongings() {
	std::map<ItemId, int32_t> all;
	for (const auto group : GROUPS) {
		for (const auto place : {ItemInfo::Itembag, ItemInfo::Storage}) {
			for (const auto& stack : Items().GetCategoryGroupInventoryData(group, place).HaveItemList())
				all[stack._id] += stack._num;
		}
	}
	for (const auto& stack : Box().Goods()) all[stack._id] += stack._num;
	return all;
}

// Makes moves at random, and keeps its own books of what the player should own.
class Trader {
public:
	// The books open with what is there when the Trader is made, so money or goods given to the
	// player must come before.
	std::map<ItemId, int32_t> goods = Belongings();
	int32_t money = Items().GetMoney();

	void Move() {
		const auto group = GROUPS[Below(3)];
		const auto place = Below(2) ? ItemInfo::Itembag : ItemInfo::Storage;
		const int32_t slot = Below(Items().GetCapacity(group, place)), other = Below(Items().GetCapacity(group, place));
		const item::HaveItemData stack = Items().GetHaveItemDataByIndex(group, slot, place);
		const int32_t count = stack.IsEmpty() ? 0 : 1 + Below(stack._num);
		switch (Below(7)) {
		case 0:
			return Buy();
		case 1:
			if (place == ItemInfo::Itembag && count && Below(4) == 0) Sell(stack._id, slot, count);
			return;
		case 2:
			return Store(stack._id, slot, count, place);
		case 3:
			if (place == ItemInfo::Itembag && count) Ship(stack._id, slot, count);
			return;
		case 4:
			return TakeBack();
		case 5:
			// A stack put onto another joins it if it can, or else the two change places. The
			// totals stay the same, so the books aren't touched.
			if (!Items().TryMergeItemData(group, slot, other, place)) Items().SwitchItemData(group, slot, other, place);
			return;
		default:
			Items().SortInventoryByCategoryGroup(group, place, Below(2));
			Box().SortItem();
		}
	}

private:
	int32_t Below(std::size_t end) { return int32_t(_chance() % end); }

	void Buy() {
		const shop::ShopGood& good = _offers[Below(_offers.size())];
		if (!good.GoesIntoBag() || good.Craft()) return;
		const int32_t count = 1 + Below(99);
		// This must be asked before buying, which changes the answer. Buy is called even when the
		// count is too high, and then nothing may change.
		const bool isPossible = count <= good.GetMaxNum();
		good.Buy(count);
		if (!isPossible) return;
		goods[good.item] += count;
		money -= count * good.price;
	}

	void Sell(ItemId id, int32_t slot, int32_t count) {
		shop::Sell(id, slot, count);
		goods[id] -= count;
		money += count * shop::SellPrice(id);
	}

	void Store(ItemId id, int32_t slot, int32_t count, item::InventoryType from) {
		if (count == 0) return;
		int32_t left;
		Items().AddHaveItem(id, count, left, from == ItemInfo::Itembag ? ItemInfo::Storage : ItemInfo::Itembag, false);
		// What found no room is in left. If 10 are moved and 4 don't fit, only 6 are taken from
		// the old place. The books stay as they are, since Belongings counts both places.
		if (count > left) Items().RemoveHaveItemWithIndex(id, slot, count - left, from);
	}

	void Ship(ItemId id, int32_t slot, int32_t count) {
		count = std::min(count, Box().GetRemainCapacityOfItem(id));
		// The box gets them only once the bag has let them go, or the goods would be doubled.
		if (count > 0 && Items().RemoveHaveItemWithIndex(id, slot, count)) Box().AddDeliveryBoxItemData({id, count});
	}

	void TakeBack() {
		const int32_t slot = Below(Box().Goods().size());
		const auto stack = Box().GetDeliveryBoxItemData(slot);
		if (stack._num == 0) return;
		int32_t left;
		Items().AddHaveItem(stack._id, stack._num, left, ItemInfo::Itembag, false);
		Box().RemoveDeliveryBoxItemData(slot, stack._num - left);
	}

	// The fixed seed repeats the same moves on each run, so the number of a failing move can be
	// found again.
	std::mt19937 _chance{7};
	std::vector<shop::ShopGood> _offers = shop::ListGoods(SHOPPARAM::SHOP_ITEM);
};

TEST(TradeTest, NothingAppearsOrVanishes) {
	Farmer game("10:00");
	Items().AddMoney(50'000'000);
	Trader trader;
	const auto owned = [](std::map<ItemId, int32_t> goods) {
		// An item that was sold out stays in the books with 0 but is missing from Belongings, and
		// the maps would differ.
		std::erase_if(goods, [](const auto& entry) { return entry.second == 0; });
		return goods;
	};
	for (int move = 1; move <= 6000; move++) {
		trader.Move();
		// Loading after moves 2000, 4000 and 6000 comes before the comparison, so the save has to
		// keep everything too.
		if (move % 2000 == 0) game.SaveAndLoad();
		ASSERT_EQ(owned(Belongings()), owned(trader.goods)) << move;
		ASSERT_EQ(Items().GetMoney(), trader.money) << move;
	}
	EXPECT_GT(owned(trader.goods).size(), 10u);
}

// The rules that prices keep to.
class Prices : public testing::Test {
protected:
	// An item that no shop sells costs NOT_SOLD, which lets anything made from it pass the checks
	// on cost.
	static constexpr float SALE = 0.8f, NOT_SOLD = 1e9f;

	Prices() {
		for (const SHOPITEMLISTPARAM& offer : *TableAccessor::ShopItemListParam()) {
			// The right side is evaluated before the entry is made, so the first offer for an item
			// is compared with NOT_SOLD and not with a new entry's 0.
			if (offer.buy_price > 0 && !offer.is_recipi) // The testers' shops give things away.
				cheapest[offer.item_id] = std::min(Cost(offer.item_id), SALE * float(offer.buy_price));
		}
	}

	float Cost(ItemId id) const { return cheapest.contains(id) ? cheapest.at(id) : NOT_SOLD; }
	static const ITEMPARAM& Row(ItemId id) { return TableAccessor::ItemParam()->Item(id); }
	// Only the larger of the two bonuses counts, not their sum.
	static float Best(ItemId id) {
		return float(Row(id).deliver_money + std::max(Row(id).bonus, Row(id).special_request_bonus));
	}

	PlayedGame game;
	std::map<ItemId, float> cheapest;
};

// On middling soil, about every other one has a star.
TEST_F(Prices, EachPlainCropClearsElevenToSixteenADay) {
	int crops = 0;
	for (const auto& [seed, cost] : cheapest) {
		if (Row(seed).category != ITEMCATEGORY::Seed) continue;
		const ItemId plain = ItemInfo::GetCropItemIdFromSeed(seed);
		const int32_t worth = (Row(plain).deliver_money + Row(ItemInfo::GetGoodQualityItem(plain)).deliver_money) / 2;
		const CROPPARAM& crop = TableAccessor::CropParam()->Item(Row(seed).param);
		if (worth == 0) continue; // hay
		// A crop with continue_num 0 still gives one harvest. With 3 harvests, 4 days to the first
		// and 2 between the later ones, it takes 4 + 2 * 2 = 8 days.
		const int32_t harvests = std::max(crop.continue_num, 1),
					  days = crop.grow_day[0] + (harvests - 1) * crop.continue_day;
		// Dividing by SALE brings back the full price: 100 was noted as 80, and 80 / 0.8 is 100
		// again.
		const float aDay = (float(harvests * worth) - cost / SALE) / float(days);
		EXPECT_TRUE(aDay >= 10.5f && aDay < 16.5f) << item::NameOf(seed) << ": " << aDay;
		crops++;
	}
	EXPECT_GT(crops, 30);
}

TEST_F(Prices, NothingBoughtAtASaleReturnsItsPrice) {
	for (const auto& [id, cost] : cheapest) EXPECT_LT(Best(id), cost) << item::NameOf(id);
	for (const CRAFTPARAM& craft : *TableAccessor::CraftParam()) {
		float cost = SALE * float(craft.price_gold);
		for (const auto& material : craft.request)
			cost += material.item_id ? Cost(material.item_id) * float(material.num) : 0;
		if (craft.item_id) EXPECT_LT(Best(craft.item_id), cost) << item::NameOf(craft.item_id);
	}
}

TEST_F(Prices, ADishIsWorthLittleMoreThanItsIngredientsAndLessThanTheyCost) {
	int dishes = 0;
	for (const COOKINGPARAM& recipe : *TableAccessor::CookingParam()) {
		const ItemId dish = recipe.cooking[0].item;
		float worth = 0, cost = 0;
		for (const ItemId ingredient :
			 {recipe.ingredients_1[0].item, recipe.ingredients_2[0].item, recipe.ingredients_3[0].item}) {
			worth += float(Row(ingredient).deliver_money);
			cost += ingredient ? Cost(ingredient) : 0;
		}
		if (!dish) continue;
		EXPECT_LE(float(Row(dish).deliver_money), 1.5f * worth) << item::NameOf(dish);
		EXPECT_LT(Best(dish), cost) << item::NameOf(dish);
		dishes++;
	}
	// Without a count, a loop that skipped its rows would pass with nothing checked.
	EXPECT_GT(dishes, 100);
}

TEST_F(Prices, AWishIsForPlainGoodsAndPaysAtLeastHalfAgain) {
	for (const COMMONQUESTPARAM& wish : *TableAccessor::CommonQuestParam()) {
		if (!wish.Request[0].item) continue;
		const ITEMPARAM& good = Row(wish.Request[0].item);
		const int32_t worth = good.deliver_money * wish.Request[0].num;
		EXPECT_EQ(good.quality, 0) << item::NameOf(wish.Request[0].item);
		// The 1 either way allows for rounding. Goods worth 35 may pay from 52 to 71, since 52.5 -
		// 1 is 51.5 and 70 + 1 is 71.
		EXPECT_GE(wish.Reword[0].num, 1.5 * worth - 1) << item::NameOf(wish.Request[0].item);
		EXPECT_LE(wish.Reword[0].num, 2 * worth + 1) << item::NameOf(wish.Request[0].item);
	}
}

}
