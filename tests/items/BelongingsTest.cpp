/*
 * Checks the rules of bag, shop, delivery box and happiness on the game's data, without opening a
 * screen. Each case has its own game, with the bag emptied and the purse set by
 * Customer::EmptyTheBag(). Nights and saves are played through that game, as several results only
 * show after them.
 */
#include "game/items/DropIconItemInfo.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/shop/ShopGoods.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ShopParam.h"
#include "tests/items/Customer.h"

#include <algorithm>

namespace {

using item::ItemInfo;
using item::Items;

constexpr auto TURNIP = Customer::TURNIP;

class BelongingsTest : public testing::Test {
protected:
	// The game member is made before this body runs, though it is declared last, so there is a bag
	// to empty.
	BelongingsTest() { Customer::EmptyTheBag(); }

	// Gives the sizes of the filled Foods stacks in slot order. Empty slots are left out, so a gap
	// between stacks doesn't show.
	static std::vector<int32_t> Stacks() {
		std::vector<int32_t> stacks;
		for (const auto& stack :
			 Items().GetCategoryGroupInventoryData(ITEMCATEGORYGROUP::Foods, ItemInfo::Itembag).HaveItemList()) {
			if (!stack.IsEmpty()) stacks.push_back(stack._num);
		}
		return stacks;
	}

	// Lists the goods anew on each call, because buying changes what is offered and how many. The
	// good is copied out of the local list; nothing is returned if the shop doesn't have it.
	static std::optional<shop::ShopGood> Offer(SHOPPARAM::Defs shop, item::ItemId item) {
		const std::vector<shop::ShopGood> goods = shop::ListGoods(shop);
		const auto found = std::ranges::find(goods, item, &shop::ShopGood::item);
		return found == goods.end() ? std::nullopt : std::optional(*found);
	}

	Farmer game{"10:00"};
};

TEST_F(BelongingsTest, StacksFillFromTheFrontAndEmptyFromTheSmallest) {
	Customer::Give(TURNIP, 250);
	EXPECT_EQ(Stacks(), (std::vector{99, 99, 52}));
	// The 52 go first, then 8 of a stack of 99, which leaves 99 + 91 = 190 in two stacks.
	EXPECT_TRUE(Items().RemoveItem(TURNIP, 60));
	EXPECT_EQ(Items().GetHaveItem(TURNIP), 190);
	EXPECT_EQ(Stacks().size(), 2u);
	// Asking for more than the 190 held succeeds and takes them all; only with none left does it
	// fail.
	EXPECT_TRUE(Items().RemoveItem(TURNIP, 500));
	EXPECT_FALSE(Items().RemoveItem(TURNIP, 1));
}

TEST_F(BelongingsTest, WhatDoesNotFitFallsAtThePlayersFeet) {
	const int32_t room = Items().GetRemainCapacityOfItem(TURNIP);
	// The return value counts what went into the bag. The 21 beyond the room lie on the ground as
	// one entry.
	EXPECT_EQ(ItemInfo::AddItemToBagImpl(TURNIP, room + 21), room);
	const auto dropped = game.Game().DropItemInfo().GetDropItemInfo(0);
	EXPECT_EQ(std::pair(dropped.ID, dropped.Count), std::pair(TURNIP, 21));
}

TEST_F(BelongingsTest, TheCraftsmanTakesMaterialsAndSellsAnEnlargementOnce) {
	constexpr auto PLANK = ITEMPARAM::Mtl_02_01, LOG = ITEMPARAM::Mtl_02_00, SHELVES = ITEMPARAM::CraftItem_00_08;
	Items().AddMoney(10'000);
	// Money alone isn't enough: without logs not one plank can be bought. Three planks then use 6
	// of the 7 logs, two for each.
	EXPECT_EQ(Offer(SHOPPARAM::SHOP_CRAFT, PLANK)->GetMaxNum(), 0);
	Customer::Give(LOG, 7);
	Offer(SHOPPARAM::SHOP_CRAFT, PLANK)->Buy(3);
	EXPECT_EQ(std::pair(Items().GetHaveItem(PLANK), Items().GetHaveItem(LOG)), std::pair(3, 1));

	const int32_t places = Items().GetCapacity(ITEMCATEGORYGROUP::Materials, ItemInfo::Storage);
	Offer(SHOPPARAM::SHOP_CRAFT, SHELVES).value().Buy(1);
	// Loading shows that the enlargement is saved. It doubles the places, is no longer offered and
	// never lies in the bag as an item.
	game.SaveAndLoad();
	EXPECT_EQ(Items().GetCapacity(ITEMCATEGORYGROUP::Materials, ItemInfo::Storage), 2 * places);
	EXPECT_FALSE(Offer(SHOPPARAM::SHOP_CRAFT, SHELVES));
	EXPECT_EQ(Items().GetHaveItem(SHELVES), 0);
}

TEST_F(BelongingsTest, GoodsInDemandAreStillPaidForOnTheWeeksLastNight) {
	deliverybox::DeliveryBoxInfo& box = game.Game().DeliveryBoxInfo();
	while (game.Game().Date().DayOfWeek() != 6) game.Sleep();
	// Read before the sleep, which turns the next demand into the current one. The four goods must
	// still earn the bonus of the old demand.
	const auto next = box.NextSpecialDemandItem();
	const item::ItemId wanted = ItemInfo::GetQualityItemImpl(box.SpecialDemandItem()[0], 0);
	const ITEMPARAM& row = TableAccessor::ItemParam()->Item(wanted);
	box.AddDeliveryBoxItemData({wanted, 4});
	game.Sleep();
	EXPECT_EQ(Items().GetMoney(), Customer::PURSE + 4 * (row.deliver_money + row.special_request_bonus));
	EXPECT_EQ(box.SpecialDemandItem(), next);
}

TEST_F(BelongingsTest, ADaysHappinessHasALimitAndCountsOvernight) {
	constexpr auto VILLAGE = HAPPINESSPARAM::HappinessDefault;
	quest::QuestInfo& quests = game.Game().QuestInfo();
	game.Game().SetEventFlag(310, true);
	// 1000 is more than a day may bring. Nothing counts at once; the amount waits, through the
	// save as well, and the night adds only a fifth of the current limit.
	quests.AddHappinessValue(VILLAGE, 1000, false);
	EXPECT_EQ(quests.GetHappinessValue(VILLAGE), 0);
	game.SaveAndLoad();
	game.Sleep();
	EXPECT_FLOAT_EQ(game.Game().QuestInfo().GetHappinessValue(VILLAGE), 0.2f * quests.GetCurrentLimitHappiness());
}

}
