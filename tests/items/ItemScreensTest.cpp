/*
 * Works the bag, fridge, delivery box and shop screens as a player would, then compares items and
 * money with what was there before. Each case begins with ten turnips and the fixed purse, so the
 * results are plain sums. Operate() takes a pad way and a touch way to the same end, and Close()
 * leaves the screen and checks that the field is back. The overnight cases go on through
 * FinishToday() and its result windows.
 */
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/shop/ShopGoods.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ShopParam.h"
#include "tests/items/Customer.h"
#include "tests/ui/Captions.h"

namespace {

using item::ItemInfo;
using item::Items;
using enum PadButton;

// Each screen is opened from its thing in the world, and leaves the game as it found it.
class ItemScreens : public Customer {
protected:
	ItemScreens() { Give(TURNIP, 10); }

	void Close() {
		// The pad may have to step back several times before the screen closes. Looking before
		// each press keeps a spare B from reaching the field, and the limit of four leaves a stuck
		// screen to the check below.
		for (int i = 0; i < 4 && ScreenReader::FindVisible("Sheet/Close"); i++) Operate({B}, {"Sheet/Close"});
		ExpectTheFieldBack();
	}

	// Ends with the shop screen open. The talk is confirmed only until the answer can be seen,
	// then that answer is chosen.
	void AskAtTheCounter(const char* answer) {
		GoTo(FASTTRAVEL::Ft_room_06);
		game.Use("Counter", 1.5f);
		TalkUntil(answer);
		game.Choose(answer);
		Appears("Decide");
	}
};

TEST_P(ItemScreens, EatingFromTheBagGivesStrength) {
	// Starts low so that the turnip's whole recovery shows in the sum.
	game.Game().PlayerInfo().SetHp(10);
	Operate({X}, {"BagButton"});
	Appears("Eat");
	Operate({A, A, A}, {"Eat"});
	EXPECT_EQ(Items().GetHaveItem(TURNIP), 9);
	EXPECT_EQ(game.Game().PlayerInfo().Hp(), 10 + ItemInfo::GetRecoveryValue(TURNIP));
	Close();
}

TEST_P(ItemScreens, AStackIsMovedAndSortedBack) {
	const auto slot = [](int32_t index) {
		return Items().GetHaveItemDataByIndex(ITEMCATEGORYGROUP::Foods, index, ItemInfo::Itembag)._num;
	};
	Operate({X}, {"BagButton"});
	Appears("Eat");
	// Slots are named from 1 and indexed from 0: the stack goes from Slot1 to Slot3, that is from
	// index 0 to 2. Sorting closes the gap again.
	Operate({LeftShoulder, A, A, Right, Right, A}, {"Sheet/Move", "Slot1", "Slot3"});
	EXPECT_EQ(std::pair(slot(0), slot(2)), std::pair(0, 10));
	Operate({Y}, {"Tabs/Sort"});
	EXPECT_EQ(std::pair(slot(0), slot(2)), std::pair(10, 0));
	Close();
}

// A script asks for a crop or a flower: who looks through both groups finds each as they left it.
TEST_P(ItemScreens, EachGroupOfferedKeepsItsPlace) {
	Give(ITEMPARAM::CropLv1_Crt_01, 1);
	Give(ITEMPARAM::CropLv1_Tlp_01, 1);
	const auto bag = ItemBagMenuManager::Instance();
	bag->Open(ItemBagMenuManager::ItemBagType::Change);
	Appears("Slot2");
	const auto slots = PlayedGame::Find("ItemBag").Find("Slots")->Get<ItemBagView>();
	Operate({Right}, {"Slot2"});
	EXPECT_EQ(slots->CurrentIndex(), 1);
	// Foods was left at index 1. Materials is entered for the first time and begins at 0; going
	// back must give 1 again and not carry the 0 over.
	game.Tap("Materials");
	game.Seconds(0.5f);
	EXPECT_EQ(slots->CurrentIndex(), 0);
	game.Tap("Foods");
	game.Seconds(0.5f);
	EXPECT_EQ(slots->CurrentIndex(), 1);
}

TEST_P(ItemScreens, TheFridgeTakesPartOfAStack) {
	GoTo(FASTTRAVEL::Ft_my_room_01);
	game.Use("Refrigerator");
	Appears("Other");
	// The number begins at 0 here, so two steps up put in 2 and leave 8 in the bag.
	Operate({A, A, Right, Right, A, A}, {"Bag/List/View/Content/Slot1", "Plus", "Plus", "OK"});
	EXPECT_EQ(Items().GetHaveItem(TURNIP), 8);
	EXPECT_EQ(Items().GetHaveItem(TURNIP, ItemInfo::Storage), 2);
	Close();
}

TEST_P(ItemScreens, WhatIsShippedIsPaidForOvernight) {
	Use("Deliverybox");
	Appears("Other");
	Operate({A, X}, {"Look/Filled/All"});
	const int32_t worth = 10 * deliverybox::DeliveryBoxUtil::GetUnitPrice(TURNIP);
	// The sum is shown while the screen is open, before the goods are paid for: ten times the unit
	// price.
	EXPECT_EQ(game.TextOf("Worth/Sum"), item::MoneyText(worth));
	Close();

	GoTo(FASTTRAVEL::Ft_my_room_01);
	EnvironmentManager::Instance()->FinishToday();
	Appears("Earned");
	Operate({A}, {"OK"});
	game.WaitUntil("the result has gone", [&] { return !game.Shows("Earned"); });
	EXPECT_EQ(Items().GetMoney(), PURSE + worth);
}

TEST_P(ItemScreens, TheMorningTellsOfANewSpeciality) {
	// Put straight into the box, as the shipping screen isn't the point here. The worth is read
	// before the night, while the goods are still in it.
	game.Game().DeliveryBoxInfo().AddDeliveryBoxItemData({ITEMPARAM::CropLv4_Tnp_01, 21});
	const int32_t worth = deliverybox::DeliveryBoxUtil::GetDeliveryBoxMoney();
	GoTo(FASTTRAVEL::Ft_my_room_01);
	EnvironmentManager::Instance()->FinishToday();
	Appears("Earned");
	Operate({A}, {"OK"});
	Appears("Plate/Icon");
	Operate({A}, {"OK"});
	TalkToTheEnd();
	// Asked of the first-level turnip although the fourth level was shipped, so the speciality
	// holds for the crop across its levels.
	EXPECT_TRUE(Items().GetItemIsSpecialty(TURNIP));
	EXPECT_TRUE(Items().SpecialtyUpdatedItems().empty()) << "it is told once";
	// On top of the goods' worth come 3 * 55 = 165.
	EXPECT_EQ(Items().GetMoney(), PURSE + worth + 3 * 55);
}

TEST_P(ItemScreens, BuyingTakesCoinsAndGivesGoods) {
	const shop::ShopGood first = shop::ListGoods(SHOPPARAM::SHOP_ITEM).at(0);
	AskAtTheCounter("Buy");
	// The number begins at 1 here, so one step up buys 2.
	Operate({A, A, Right, A, A}, {"Plus", "Decide"});
	EXPECT_EQ(Items().GetHaveItem(first.item), 2);
	EXPECT_EQ(Items().GetMoney(), PURSE - 2 * first.price);
	Close();
}

TEST_P(ItemScreens, SellingTakesGoodsAndGivesCoins) {
	AskAtTheCounter("Sell");
	// The number is left at its first value, so a single turnip is sold.
	Operate({A, A, A, A}, {"Decide"});
	EXPECT_EQ(Items().GetHaveItem(TURNIP), 9);
	EXPECT_EQ(Items().GetMoney(), PURSE + shop::SellPrice(TURNIP));
	Close();
}

// Keys have led into the goods, then the mouse has clicked on something: Escape doesn't go back to the tabs first.
TEST_P(ItemScreens, TheFirstEscapeAfterAClickCloses) {
	if (IsPad()) return;
	// Follows the prompt through the steps: Enter leads into the goods and turns "Close" into
	// "Back", the click turns it back into "Close", and a single Escape must then shut the screen.
	// Talking to the end also brings the field back, which the next screen needs to be opened
	// from.
	const auto closes = [&](const char* clicked) {
		EXPECT_TRUE(IsPrompted("Close"));
		game.Press(Key::Enter);
		game.Seconds(0.5f);
		EXPECT_TRUE(IsPrompted("Back"));
		game.Tap(clicked);
		game.Seconds(0.5f);
		EXPECT_TRUE(IsPrompted("Close"));
		game.Press(Key::Escape);
		game.Seconds(1);
		EXPECT_FALSE(game.Shows("Sheet/Close")) << clicked;
		TalkToTheEnd();
	};
	Use("Deliverybox");
	Appears("Other");
	closes("Worth/Sum");
	AskAtTheCounter("Buy");
	closes("Plus");
	AskAtTheCounter("Sell");
	closes("Decide");
}

BY_TOUCH_AND_PAD(ItemScreens);

}
