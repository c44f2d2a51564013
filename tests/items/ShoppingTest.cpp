/*
 * Buys from the craftsman, the animal shop and the inn as a player would, then checks what the
 * purchases did to purse, bag, home and barn. Enter takes down the shop's goods and resets the
 * row, Buy steers to a good by its place in that list, and Leave closes the shop, after which the
 * shopkeeper may still have something to say. Spending is measured against a fixed starting
 * wealth, so nothing else may earn or cost money in between. A last test goes through the item
 * table for missing icons.
 */
#include "engine/assets/Assets.h"
#include "game/barn/AnimalData.h"
#include "game/barn/AnimalHouseInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/farm/FarmUtil.h"
#include "game/field/PartMapManager.h"
#include "game/items/shop/ShopGoods.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/FarmActionParamKeys.h"
#include "masterdata/FarmActionSequence.h"
#include "masterdata/FastTravel.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/MovingHomeParam.h"
#include "masterdata/ShopParam.h"
#include "masterdata/UIAssetPath.h"
#include "tests/items/Customer.h"

#include <algorithm>

namespace {

using item::ItemInfo;
using item::Items;
using enum PadButton;

// A rich customer with the first house and barn, on the 16th of summer, when the animal shop has its sale.
class Shopping : public Customer {
protected:
	static constexpr int32_t WEALTH = 100'000;

	explicit Shopping(const std::string& day = "Summer,day=16")
		: Customer(day + ",12:00,flag=321,flag=324,flag=232,flag=242,flag=252") {
		// The customer starts with PURSE, so this brings the purse to exactly WEALTH, from which
		// Spent counts.
		Items().AddMoney(WEALTH - PURSE);
	}

	void Enter(FASTTRAVEL::Defs room, SHOPPARAM::Defs shop) {
		GoTo(room);
		game.Use("Counter", 1.5f);
		TalkUntil("Buy");
		game.Choose("Buy");
		Appears("Decide");
		// In a shop with tabs the pad's hand starts on them, and A leads into the list. Touch has
		// nothing to do here.
		if (ScreenReader::FindVisible("Tab1")) Operate({A}, {});
		// This isn't read again after a purchase, so a recipe that has been sold can still be
		// looked up by name.
		_goods = shop::ListGoods(shop);
		_row = 0;
	}

	// Goes down the list to the goods of that name, and presses the button.
	void Buy(const std::string& name) {
		const auto found = std::ranges::find(_goods, name, &shop::ShopGood::Name);
		ASSERT_NE(found, _goods.end()) << name;
		// The hand only moves down from the last purchase, so with the pad goods have to be bought
		// in the order of the list.
		for (; IsPad() && _row < found - _goods.begin(); _row++) game.Press(Down);
		// A row at 260 or lower isn't taken as ready to touch even if it's visible, and the list
		// is dragged on, 30 times at most.
		const auto isInView = [&] {
			const auto row = ScreenReader::FindVisible(name);
			return row && row->Position().y > 260;
		};
		for (int drags = 0; !IsPad() && drags < 30 && !isInView(); drags++) {
			game.Drag({800, 400}, {800, 700}, 0.8f);
			game.Seconds(0.5f);
		}
		Operate({A}, {name.c_str()});
		// Goods for the bag take one more press with the pad before Decide.
		if (found->GoesIntoBag()) Operate({A}, {});
		Operate({A}, {"Decide"});
	}

	void Leave() {
		for (int i = 0; i < 3 && ScreenReader::FindVisible("Decide"); i++) Operate({B}, {"Sheet/Close"});
	}

	// Through the door of a building on the farm.
	int32_t PlaceBehind(FASTTRAVEL::Defs doorstep) {
		GoTo(doorstep);
		const auto place = [] { return PartMapManager::Instance()->CurrentPlayerPartMapId(); };
		const int32_t outside = place();
		game.Push({0, 1}, 1);
		// A new map alone isn't enough: the player must also have stopped working before the next
		// step.
		game.WaitUntil("the player is inside", [&] { return place() != outside && !Farmer::IsWorking(); });
		return place();
	}

	static int32_t Spent() { return WEALTH - Items().GetMoney(); }
	static int32_t Places(ITEMCATEGORYGROUP::Defs group, item::InventoryType where) {
		return Items().GetCategoryGroupInventoryData(group, where).Capacity();
	}

private:
	std::vector<shop::ShopGood> _goods;
	int _row = 0;
};

TEST_P(Shopping, TheCraftsmanKeepsTheOldToolAndShowsTheLargerBag) {
	Give(ITEMPARAM::Mtl_01_02, 4);
	Enter(FASTTRAVEL::Ft_room_07, SHOPPARAM::SHOP_CRAFT);
	for (const char* name : {"Copper hoe", "Roomy bag", "More shelves"}) Buy(name);
	Leave();
	// This has to be seen first. Otherwise the next wait could be over before the bag had opened
	// at all.
	game.WaitUntil("the bag shows its new places", [] { return !ItemBagMenuManager::Instance()->IsClosed(); });
	game.WaitUntil("it closes by itself", [] { return !Farmer::IsWorking(); });
	ExpectTheFieldBack();

	game.SaveAndLoad();
	EXPECT_EQ(Spent(), 500 + 1000 + 2000);
	EXPECT_EQ(std::pair(game.Has(ITEMPARAM::Hoe_01), game.Has(ITEMPARAM::Hoe_02)), std::pair(0, 1));
	EXPECT_EQ(game.Has(ITEMPARAM::Mtl_01_02), 1);
	EXPECT_EQ(farm::FarmUtil::GetFarmActionLv(FARMACTIONSEQUENCE::Harvest), FARMACTIONPARAM::Harvest_02);
	EXPECT_EQ(Places(ITEMCATEGORYGROUP::Foods, ItemInfo::Itembag), 18);
	EXPECT_EQ(Places(ITEMCATEGORYGROUP::Materials, ItemInfo::Storage), 48);
	const auto isSold = [](const char* name) {
		return std::ranges::count(shop::ListGoods(SHOPPARAM::SHOP_CRAFT), name, &shop::ShopGood::Name) > 0;
	};
	EXPECT_TRUE(isSold("Iron hoe") && isSold("Big bag") && !isSold("Roomy bag"));
}

TEST_P(Shopping, HouseAndBarnAreEnlargedBeforeThePlayerIsHome) {
	// Together the house and the barn take just these amounts, as nothing of either may be left
	// below.
	Give(ITEMPARAM::Mtl_02_01, 50);
	Give(ITEMPARAM::Mtl_01_01, 20);
	Enter(FASTTRAVEL::Ft_room_07, SHOPPARAM::SHOP_CRAFT);
	for (const char* name : {"House with a parlour", "Bigger barn"}) Buy(name);
	Leave();
	TalkUntil("Gregor"); // he has a word for each
	TalkToTheEnd();
	EXPECT_EQ(Spent(), 50'000);
	EXPECT_EQ(game.Has(ITEMPARAM::Mtl_02_01) + game.Has(ITEMPARAM::Mtl_01_01), 0);

	const auto& doorsteps = TableAccessor::MovingHomeParam()->Item(PlayerInfo::MovingHomeId).HomeExitPos[2];
	const auto placeOf = [](FASTTRAVEL::Defs room) { return TableAccessor::FastTravel()->Item(room).partmapID; };
	EXPECT_EQ(PlaceBehind(doorsteps.my_home), placeOf(FASTTRAVEL::Ft_my_room_02));
	EXPECT_EQ(PlaceBehind(doorsteps.animal_home), placeOf(FASTTRAVEL::Ft_my_room_05));
}

TEST_P(Shopping, HensAreNamedAndCheaperAtTheSaleUntilTheBarnIsFull) {
	Enter(FASTTRAVEL::Ft_room_08, SHOPPARAM::SHOP_ANIMAL);
	EXPECT_NE(game.TextOf("Sale/Words").find("20"), std::string::npos);
	for (const char* name : {"Pip", "Pop"}) {
		Buy("White hen");
		Appears("InputFieldDialog");
		game.Type(name);
		game.Choose("OK");
		game.Seconds(1);
	}
	// Two hens fill this barn. The third is refused before a name is asked for, and costs nothing:
	// 2 * 800 is what the visit comes to.
	Buy("White hen");
	EXPECT_FALSE(game.Shows("InputFieldDialog"));
	Appears("Your barn is full");
	game.Confirm();
	game.Seconds(1);
	Leave();
	TalkUntil("Bruna"); // who says how to keep them
	TalkToTheEnd();
	ExpectTheFieldBack();
	EXPECT_EQ(Spent(), 2 * 800);
	const auto hens = game.Game().AnimalHosueInfo().AllAnimals();
	ASSERT_EQ(hens.size(), 2u);
	EXPECT_EQ(hens[1]->Name(), "Pop");
}

// The 16th is the cook's day off.
class ShoppingAtTheInn : public Shopping {
protected:
	ShoppingAtTheInn() : Shopping("day=3") {}
};

TEST_P(ShoppingAtTheInn, ARecipeIsSoldOnce) {
	const auto recipes = [] {
		auto goods = shop::ListGoods(SHOPPARAM::SHOP_COOKING);
		std::erase_if(goods, [](const shop::ShopGood& good) { return !good.isRecipi; });
		return goods;
	};
	const std::vector before = recipes();
	Enter(FASTTRAVEL::Ft_room_05, SHOPPARAM::SHOP_COOKING);
	// The second attempt has to do nothing. The price is paid once, and the recipe is gone from
	// the shop's list afterwards.
	for (int times = 0; times < 2; times++) Buy(before.at(0).Name());
	Leave();
	ExpectTheFieldBack();
	EXPECT_EQ(Spent(), before[0].price);
	EXPECT_EQ(game.Has(before[0].item), 0);
	EXPECT_EQ(recipes().size(), before.size() - 1);
}

BY_TOUCH_AND_PAD(Shopping);
BY_TOUCH_AND_PAD(ShoppingAtTheInn);

TEST(ShoppingTest, EveryGoodHasItsIcon) {
	PlayedGame game;
	for (const ITEMPARAM& row : *TableAccessor::ItemParam()) {
		// A row without a name is passed over, so it may lack an icon.
		if (!row.name) continue;
		EXPECT_TRUE(Assets::Exists(TableAccessor::UIAssetPath()->name(row.iconpath))) << item::NameOf(row.uid);
	}
}

}
