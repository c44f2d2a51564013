/*
 * Plays the honesty box from the filling in the morning to the pay at night, and checks its hours,
 * capacity, themes and displayed wares. Stall removes chance from the sales, so that takings and
 * counts can be worked out beforehand. Goods get in either through the screen with Operate() or
 * directly with Decide(), and OnShow() counts the models standing for them. The Stall cases run by
 * touch and by pad, the StallRules cases by pad alone.
 */
#include "game/environment/EnvironmentManager.h"
#include "game/items/box/HonestyBoxEntity.h"
#include "game/items/box/HonestyBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/HappinessParam.h"
#include "masterdata/HonestyBoxTheme.h"
#include "masterdata/ItemFeatureParam.h"
#include "tests/Patched.h"
#include "tests/items/Customer.h"

#include <algorithm>

namespace {

using item::Items;
using enum PadButton;

constexpr auto CARROT = ITEMPARAM::CropLv1_Crt_01, TULIP = ITEMPARAM::CropLv1_Tlp_01;
// The arrows that move a whole stack.
constexpr auto FIRST_IN_BAG = "Bag/List/View/Content/Slot1/Look/Filled/All";
constexpr auto FIRST_ON_STALL = "Other/List/View/Content/Slot1/Look/Filled/All";

HonestyBoxInfo& Box() { return GameInfo::Instance()->HonestyBoxInfo(); }
// A theme that no crop fits.
HONESTYBOXTHEME::Defs Shells() {
	// Starts behind row 0 and has no end of its own, so the table must hold a shellfish theme.
	int row = 1;
	while (TableAccessor::HonestyBoxTheme()->use_param(HONESTYBOXTHEME::Defs(row), 0) != ITEMFEATUREPARAM::Shellfish)
		row++;
	return HONESTYBOXTHEME::Defs(row);
}
const ITEMPARAM& RowOf(Id<ITEMPARAM> item) { return TableAccessor::ItemParam()->Item(item); }

// Looks up the buckets on each call, as loading a game makes them anew.
int OnShow() {
	int count = 0;
	for (const auto& bucket : PlayedGame::Find("HonestyWares").GetAllBelow<HonestyBoxBucket>())
		count += bucket->ShownCount();
	return count;
}

// On a morning on which turnips are sure to sell, and carrots sure not to.
class Stall : public Customer {
protected:
	// Flag 353 opens the box to the player: without it, using the box starts a talk instead of the
	// screen.
	Stall() : Customer("10:00,flag=310,flag=353") { Box().SetTheme({Shells()}); }

	void OpenScreen() {
		Use("Honestybox");
		Appears("PutOut");
	}
	// Fills the box past the bag, so the goods needn't be owned, then confirms them as the screen
	// would.
	void Decide(std::initializer_list<std::pair<item::ItemId, int>> goods) {
		for (const auto& [item, num] : goods) Box().AddHonestyBoxData(item, num);
		Box().DecideProductsItems();
	}
	void PassHours(int hours) {
		for (int i = 0; i < hours; i++) {
			// Goes hour by hour with frames between, so that the game meets each change of hour
			// rather than one jump.
			EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(game.Game().Time()._hour + 1, 0);
			game.Frames(2);
		}
	}

	// 0 and 100 are the two ends of the unsold rate. The theme fits neither crop, so no request
	// overrules them.
	const Patched<int32_t> turnipsSell{RowOf(TURNIP).unsold_rate, 0}, carrotsDont{RowOf(CARROT).unsold_rate, 100};
};

TEST_P(Stall, GoodsPutOutInTheMorningArePaidForAtNight) {
	Give(TURNIP, 70);
	Give(CARROT, 40);
	OpenScreen();
	Operate({A, X, Right, X}, {FIRST_IN_BAG, "Slot2/Look/Filled/All"});
	// Only the pad has to move to the button; a finger taps it straight away.
	Operate({Right, Down, Down}, {});
	Operate({A}, {"PutOut"});
	game.Choose("Yes");
	ExpectTheFieldBack();
	EXPECT_EQ(game.Has(TURNIP) + game.Has(CARROT), 0);
	// Five models stand for all 110 goods, so a model is not a single item.
	EXPECT_EQ(OnShow(), 5);

	game.Use("Honestybox");
	Appears("Your goods are out already. Let’s see who comes by.");
	game.Confirm();
	ExpectTheFieldBack();
	game.SaveAndLoad();
	// The wares' models take a moment to load after the game is back.
	game.Seconds(1);
	EXPECT_EQ(OnShow(), 5);

	EnvironmentManager::Instance()->FinishToday();
	Appears("DayResultHonestyBox");
	// Each of the 70 turnips pays its price and bonus; the 40 unsold carrots still bring 1 each.
	const int32_t takings = 70 * (RowOf(TURNIP).deliver_money + RowOf(TURNIP).bonus) + 40;
	EXPECT_EQ(Items().GetMoney(), PURSE + takings);
	EXPECT_EQ(game.TextOf("Earned/Sum"), item::MoneyWithUnit(takings));
	EXPECT_TRUE(game.Shows("Sold") && game.Shows("Unsold"));
	EXPECT_EQ(game.Game().QuestInfo().GetHappinessValue(HAPPINESSPARAM::HappinessDefault), 4);
	game.Choose("OK");
	// The goods are kept until the result has been seen, so the box is only looked at after that.
	game.WaitUntil("the result is dropped", [] { return !Box().IsWaitingShowResult(); });
	EXPECT_FALSE(Box().HasProducts());
	EXPECT_EQ(OnShow(), 0);
}

TEST_P(Stall, WhatIsNotConfirmedComesBack) {
	Give(TURNIP, 5);
	OpenScreen();
	Operate({Start, A, Right, Right, Left}, {"PutOut"}); // An empty stall is neither confirmed nor entered.
	Operate({X}, {FIRST_IN_BAG});
	EXPECT_EQ(game.Has(TURNIP), 0);
	Operate({Right, Right, X}, {FIRST_ON_STALL});
	EXPECT_EQ(game.Has(TURNIP), 5);
	Operate({Left, X, Start}, {FIRST_IN_BAG, "PutOut"});
	game.Choose("No");
	game.Seconds(1);
	// "No" leaves the goods on the stall. They return to the bag only when the screen is closed.
	EXPECT_EQ(game.Has(TURNIP), 0);
	Operate({B, B}, {"Sheet/Close"});
	ExpectTheFieldBack();
	EXPECT_EQ(game.Has(TURNIP), 5);
	EXPECT_FALSE(Box().HasProducts());
	EXPECT_TRUE(Box().GetHonestyBoxData()[0].IsEmpty());
}

BY_TOUCH_AND_PAD(Stall);

using StallRules = Stall;

TEST_P(StallRules, ItIsClosedInTheAfternoonAndBeforeTheStoryGivesIt) {
	// Five hours from 10:00 make 15:00, so the box is already shut at 3 p.m. itself.
	PassHours(5);
	Use("Honestybox");
	Appears("The honesty box can be filled from 6 a.m. to 3 p.m.");
	game.Confirm();
	ExpectTheFieldBack();
	game.Game().SetEventFlag(353, false);
	game.Use("Honestybox");
	Appears("TalkWindow");
	TalkToTheEnd();
}

TEST_P(StallRules, ItTakesThreeKindsAndAStackOfEach) {
	// The turnips come twice: 60 + 60 is cut to 99, which leaves no room. The tulips have 99 - 60
	// = 39 left. The last crop would be a fourth kind and gets no place at all.
	for (const auto item : {TULIP, TURNIP, TURNIP, CARROT, ITEMPARAM::CropLv2_Tnp_01})
		Box().AddHonestyBoxData(item, 60);
	EXPECT_EQ(Box().GetRemainCapacityOfItem(TURNIP), 0);
	EXPECT_EQ(Box().GetRemainCapacityOfItem(TULIP), 39);
	EXPECT_EQ(Box().GetRemainCapacityOfItem(ITEMPARAM::CropLv2_Tnp_01), 0);
	EXPECT_TRUE(std::ranges::is_sorted(Box().GetHonestyBoxData(), {}, &HonestyBoxInfo::HonestyBoxData::ItemID));
}

TEST_P(StallRules, WhatSellsDwindlesWhileNobodyLooks) {
	game.WalkTo({38, 2, 0});
	Decide({{TURNIP, 66}, {CARROT, 33}}); // Three turnips go in the fourteen hours: one every four.
	game.Seconds(1);
	PassHours(12);
	// The player is too far away for the models to be brought up to date, so all five still stand
	// although turnips have sold.
	EXPECT_EQ(OnShow(), 5);
	game.WalkTo({66, 2, 0});
	EXPECT_LE(OnShow(), 3) << "the first turn may fall on the carrots";
	PassHours(1);
	GoTo(FASTTRAVEL::Ft_my_room_01);
	// The box is told of four more hours directly while the player is indoors. With the turnips
	// gone, only the carrots' two models are left on the return.
	for (int hour = 0; hour < 4; hour++) Box().OnHourChange();
	GoTo(FASTTRAVEL::Ft_honesty_01);
	EXPECT_EQ(OnShow(), 2) << "a count of 0 shows nothing, and the carrots stay";
}

TEST_P(StallRules, AModelThatLoadsTooLateIsNotShown) {
	Decide({{TULIP, 99}});
	// Makes sure the model is still loading; otherwise the reset below would not come before it.
	ASSERT_EQ(OnShow(), 0);
	Box().ResetData();
	game.Seconds(1);
	EXPECT_EQ(OnShow(), 0);
}

TEST_P(StallRules, EveryThemeHasWordsAndGoodsThatFitIt) {
	const auto& items = *TableAccessor::ItemParam();
	// Row 0 is left out. A theme must fit something, but not nearly everything, and the row number
	// tells which one failed.
	for (int row = 1; row < int(TableAccessor::HonestyBoxTheme()->GetSize()); row++) {
		const HonestyBoxInfo::ThemeData theme{HONESTYBOXTHEME::Defs(row)};
		const auto fitting =
			std::ranges::count_if(items, [&](const ITEMPARAM& item) { return theme.IsThemeItem(item.uid); });
		EXPECT_GT(fitting, 0) << row;
		EXPECT_LT(fitting, 400) << row;
		EXPECT_GT(theme.CalcThemeString().size(), 2u) << row;
	}
}

TEST_P(StallRules, WhatFitsTheThemeSellsInAnyGrade) {
	const auto& theme = TableAccessor::HonestyBoxTheme()->Item(Shells());
	// The theme asks for the third level of carrot and the first is put out. It must count as
	// requested, and both sell in spite of the unsold rate of 100.
	const Patched carrots(theme.item_id, ITEMPARAM::CropLv3_Crt_01);
	Decide({{CARROT, 2}});
	EXPECT_TRUE(Box().GetHonestyBoxData()[0].IsRequest);
	EXPECT_EQ(Box().GetHonestyBoxData()[0].SellCount, 2);
}

// The alias gives the same fixture a second suite name, so these cases can be run with the pad
// only.
INSTANTIATE_TEST_SUITE_P(, StallRules, testing::Values(Playtester::Device::Pad), BY_NAME);

}
