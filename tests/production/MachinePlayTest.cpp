/*
 * Plays the stove, the fertiliser machine and the feed machine through their screens in a running
 * game, as a player would. A test puts goods in the bag, walks to a room, operates the machine and
 * then compares the screen and the bag with the state held in kitchen, mixer and feeder. Time
 * passes through a night's sleep followed by a save and a load, or through TimeElapsed. The
 * outcomes looked at are finished goods being collected, a cancel returning what had not been
 * begun, and a full bag, which refuses a cancel but lets finished goods fall to the floor.
 */
#include "engine/picture/Particles.h"
#include "game/barn/FoodPlace.h"
#include "game/items/DropIconItemInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/CookingInfo.h"
#include "game/production/FeedingInfo.h"
#include "game/production/HomeCraftInfo.h"
#include "game/production/MachineBalloon.h"
#include "game/production/cooking/CookStoveController.h"
#include "game/production/cooking/CookingController.h"
#include "game/production/feeding/FeedingAnimController.h"
#include "game/production/feeding/FeedingOrder.h"
#include "game/production/fertilizer/FertilizerChoice.h"
#include "masterdata/CookingParam.h"
#include "masterdata/EventFlag.h"
#include "masterdata/FeedingMachineParam.h"
#include "masterdata/FertilizerMachineParam.h"
#include "tests/FreshSaves.h"
#include "tests/items/Customer.h"

using enum PadButton;
using item::Items;

namespace {

constexpr auto LETTUCE = ITEMPARAM::CropLv1_Ltc_01, FINE_TURNIP = ITEMPARAM::CropLv3_Tnp_01;
constexpr auto SALAD = ITEMPARAM::DishLV1_01_01, FEED = ITEMPARAM::Food_01, HAY = ITEMPARAM::CropLv1_Tim_01;
constexpr auto MANURE = ITEMPARAM::RoomDirt_01, FERTILISER = ITEMPARAM::Fertilizer_01;

// FreshSaves stands before Customer because bases are constructed in that order: it is in place
// before the game starts and outlasts it.
class MachinePlay : FreshSaves, public Customer {
protected:
	MachinePlay() : Customer("flag=324,flag=61,10:00") {}

	// Waits for no screen, so it also serves a machine that hands over its goods at once. Open is
	// for touches that must bring a screen up.
	void Touch(const char* machine) {
		game.Use(game.Find(machine).Position() + Vector3::Up * 0.5f, 1.4f);
		game.Seconds(0.5f);
	}
	void Open(const char* machine, const char* shown) {
		Touch(machine);
		Appears(shown);
	}
	void Answer(const char* button) {
		game.Choose(button);
		game.Seconds(1.2f);
	}
	void Read(const char* notice) {
		Appears(notice);
		game.Confirm();
		game.Seconds(1.2f);
	}
	// Needs a screen whose B button leads straight back to the field. Where one screen lies over
	// another, the upper one has to be closed first.
	void Leave() {
		Operate({B}, {"Close"});
		ExpectTheFieldBack();
	}
	// The night comes before the save, so the work checked afterwards has been finished and has
	// also gone through a save.
	void SleepSaveAndLoad(FASTTRAVEL::Defs room) {
		game.Sleep();
		game.SaveAndLoad();
		GoTo(room);
	}
	// With other goods, until there is no room for that one.
	static void FillBagAgainst(item::ItemId unwanted) {
		// Room is measured again before each row, so filling stops at the first item that leaves
		// none. If the rows run out first, it ends quietly with room to spare. Rows of another
		// category group are passed over, as are those that count as the same item.
		for (const ITEMPARAM& row : *TableAccessor::ItemParam()) {
			if (Items().GetRemainCapacityOfItem(unwanted) == 0) return;
			if (row.category != 0 && !item::ItemInfo::IsSameItem(row.uid, unwanted) && row.uid != unwanted &&
				Items().GetCategoryGroupByItemID(row.uid) == Items().GetCategoryGroupByItemID(unwanted))
				Give(row.uid, 1);
		}
	}
	int OnTheFloor(item::ItemId item) {
		int count = 0;
		for (int32_t i = 0; i < item::DropIconItemInfo::DROP_LIMIT; i++) {
			const auto drop = game.Game().DropItemInfo().GetDropItemInfo(i);
			// One drop can hold several of an item, so the counts are added up and not the drops.
			if (drop.Active && drop.ID == item) count += drop.Count;
		}
		return count;
	}
	int FilledTroughs() {
		int filled = 0;
		for (const auto& slot : game.Find("Troughs").GetAllBelow<farm::FoodSlot>()) {
			// A particle system below a slot is an effect and not feed, so it is left out of the
			// count.
			for (SceneObject* shown : slot->Host().Children()) filled += !shown->Get<ParticleSystem>();
		}
		return filled;
	}

	// Taken once and still read after SaveAndLoad, so a load has to fill these same objects and
	// not put new ones in their place.
	cooking::CookingInfo& kitchen = game.Game().CookingInfo();
	craft::HomeCraftInfo& mixer = game.Game().HomeCraftInfo();
	feeding::FeedingInfo& feeder = game.Game().FeedingInfo();
};

}

// The tests below run for both ways of input. Operate therefore takes two scripts, the buttons for
// the pad and the names to tap, and both must lead to the same result.
BY_TOUCH_AND_PAD(MachinePlay);

TEST_P(MachinePlay, ADishCooksOvernight) {
	Give(LETTUCE, 5);
	Give(TURNIP, 1);
	int32_t overflow;
	Items().AddHaveItem(FINE_TURNIP, 4, overflow, item::InventoryType::Storage);
	GoTo(FASTTRAVEL::Ft_my_room_01);
	Open("Kitchen", "Space1");
	EXPECT_FALSE(game.Shows("Space2"));
	Operate({A}, {"Space1"});
	Appears("Turnip salad");
	EXPECT_FALSE(kitchen.GetNewFlag(COOKINGPARAM::cooking_1));
	Operate({Y, Right, A}, {"Slot2"});
	Appears("From storage");
	Operate({Down, A}, {"From storage"});
	Operate({Down, Right, Right}, {"Plus", "Plus"});
	// The number of dishes starts at one and Plus raises it twice, so three turnips are needed,
	// against the four in storage. The plain turnip in the bag doesn't count, since the slot now
	// takes the fine ones.
	EXPECT_EQ(game.TextOf("Slot2/Count"), "4/3");
	Operate({Down, A}, {"Decide"});
	Appears("Space1/Cooking");
	Leave();
	EXPECT_EQ(game.Has(LETTUCE), 2);
	EXPECT_EQ(Items().GetHaveItem(FINE_TURNIP, item::InventoryType::Storage), 1);
	EXPECT_TRUE(game.Find("Kitchen").Get<cooking::CookStoveController>()->IsSimmering());

	SleepSaveAndLoad(FASTTRAVEL::Ft_my_room_01);
	const auto stoves = game.Find("Kitchen").Get<cooking::CookStoveController>();
	const auto balloon = game.Find("CookingBalloon").Get<cooking::CookingBalloon>();
	// Wait means that finished dishes lie in the space. It turns to Hide once they have been
	// collected, as checked at the end.
	EXPECT_EQ(stoves->Stove(0)->State(), cooking::StoveState::Wait);
	EXPECT_FALSE(stoves->IsSimmering());
	EXPECT_TRUE(balloon->ShowsCheck());
	// With the pad the stove itself is used, by touch the bubble above it is tapped. Both have to
	// collect without opening the recipes.
	if (IsPad())
		Touch("Kitchen");
	else
		game.Tap("CookingBalloon/Pop/Bubble");
	// Three salads of the second level, because the stars of the fine turnips raised the dish.
	game.WaitUntil("the salads are in the bag", [] { return Items().GetHaveItem(ITEMPARAM::DishLV2_01_01) == 3; });
	ExpectTheFieldBack();
	EXPECT_EQ(stoves->Stove(0)->State(), cooking::StoveState::Hide);
	EXPECT_EQ(balloon->CurrentState(), cooking::CookingBalloon::State::Hide);
}

TEST_P(MachinePlay, TheFirstEscapeAfterAClickClosesTheRecipes) {
	Give(LETTUCE, 5);
	Give(TURNIP, 2);
	GoTo(FASTTRAVEL::Ft_my_room_01);
	Open("Kitchen", "Space1");
	Operate({A}, {"Space1"});
	Appears("Turnip salad");
	game.Press(Key::Enter);
	game.Seconds(0.5f);
	game.Tap("Plus");
	game.Seconds(0.5f);
	// Escape may close just the one layer: the recipes go, but the screen with the spaces has to
	// stay, since Leave still closes it.
	game.Press(Key::Escape);
	game.Seconds(1);
	EXPECT_FALSE(game.Shows("Plus"));
	Leave();
}

TEST_P(MachinePlay, AFullBagRefusesACancelAndLosesNoDish) {
	// Set before the room is entered. Without these flags the overnight test finds no second
	// space, with them there are four.
	game.Game().SetEventFlag(EVENTFLAG::Flag_321, true);
	game.Game().SetEventFlag(EVENTFLAG::Flag_322, true);
	game.Game().SetEventFlag(EVENTFLAG::Flag_323, true);
	// Three dishes of 600 minutes make 1800, so 1700 left means that the first has been cooking
	// for 100 minutes. A cancel loses that one and returns the turnips of the other two.
	for (const int32_t space : {0, 1, 3}) kitchen.SetCookingData({COOKINGPARAM::cooking_1, 0, 3, 600, 1700}, space);
	GoTo(FASTTRAVEL::Ft_my_room_03);
	Open("Kitchen", "Space4");
	// The selection starts on the first space, and Up wraps round to the last.
	Operate({Up, A}, {"Space4"});
	Answer("Yes");
	EXPECT_FALSE(cooking::CookingController::IsCookingSpace(3));
	EXPECT_EQ(game.Has(TURNIP), 2);

	// The returned turnips have to go before the bag is filled, as a stack of them could still
	// take more.
	Items().RemoveItem(TURNIP, 2);
	FillBagAgainst(TURNIP);
	Operate({Down, A}, {"Space1"});
	Read("Your bag has no room for what you would get back.");
	EXPECT_EQ(kitchen.GetCookingData(0)._cookingNum, 3);
	Leave();

	// 1700 less 1200 leaves 500 minutes, which is less than one dish. Spaces 0 and 1 thus have two
	// finished salads each, four in all, and one more still cooking.
	kitchen.TimeElapsed(1200);
	Touch("Kitchen");
	game.WaitUntil("the salads lie on the floor", [&] { return OnTheFloor(SALAD) == 4; });
	EXPECT_EQ(kitchen.GetCookingData(1)._cookingNum, 1);
}

TEST_P(MachinePlay, FertiliserIsMixedCancelledAndCollected) {
	Give(MANURE, 3);
	GoTo(FASTTRAVEL::Ft_my_room_01);
	const auto mix = [&] {
		Appears("Slot1");
		// The slot first asks for weeds, so deciding must start nothing until manure has been put
		// in their place.
		Operate({A, A, A, B}, {"Decide"}); // There are no weeds.
		EXPECT_FALSE(mixer.GetFertilizerData().Exists());
		Operate({Y, A}, {"Slot1"});
		Appears("Manure");
		Operate({A}, {"Manure"});
		Operate({Down, Right}, {"Plus"});
		Operate({Down, A}, {"Decide"});
		ExpectTheFieldBack();
		// One Plus makes two batches of three sacks, and a batch takes one manure.
		EXPECT_EQ(mixer.GetFertilizerData().Num, 6);
	};
	Touch("FertilizerMachine");
	mix();
	EXPECT_EQ(game.Has(MANURE), 1);
	Touch("FertilizerMachine");
	Answer("No");
	ExpectTheFieldBack();
	Touch("FertilizerMachine");
	Answer("Yes");
	// One was left in the bag and one comes back. The other belonged to the batch already running,
	// which a cancel loses. These two are just enough to mix again.
	EXPECT_EQ(game.Has(MANURE), 2);
	mix();

	SleepSaveAndLoad(FASTTRAVEL::Ft_my_room_01);
	EXPECT_TRUE(game.Find("FertilizerMachine").GetBelow<craft::CraftBalloon>()->ShowsCheck());
	FillBagAgainst(FERTILISER);
	Touch("FertilizerMachine");
	game.WaitUntil("the sacks lie on the floor", [&] { return OnTheFloor(FERTILISER) == 6; });
	EXPECT_FALSE(mixer.GetFertilizerData().Exists());
}

TEST_P(MachinePlay, FeedIsMadeCancelledAndCollected) {
	Give(HAY, 2);
	// Leaves room for four more feeds, as the store holds 40. The six made below will not all fit.
	feeder.SetFeedingEntrustData(36);
	GoTo(FASTTRAVEL::Ft_my_room_04);
	Open("FeedMachine", "Make feed");
	const auto make = [&] {
		Appears("Hay grass");
		Operate({Down, A, Right, Right}, {"Hay grass", "Plus", "Plus"});
		Operate({Start}, {"Start"});
		Operate({A}, {"OK"});
		Appears("PutInOut");
		EXPECT_EQ(game.Has(HAY), 0);
	};
	Operate({Down, A}, {"Make"});
	make();
	Operate({A}, {"Make"});
	Answer("Yes");
	// Both come back, unlike with fertiliser: feed cancelled straight away loses no batch.
	EXPECT_EQ(game.Has(HAY), 2);
	Operate({A}, {"Make"});
	make();
	Leave();

	SleepSaveAndLoad(FASTTRAVEL::Ft_my_room_04);
	// Two hays give six feeds. Four fill the store from 36 to 40, and the other two wait until the
	// machine is touched.
	EXPECT_EQ(feeder.GetFeedingEntrustData(), 40);
	Touch("FeedMachine");
	game.WaitUntil("the rest is in the bag", [&] { return game.Has(FEED) == 2; });
	ExpectTheFieldBack();

	Open("FeedMachine", "PutInOut");
	Operate({Down, Down, A}, {"PutInOut"});
	Appears("Feeder");
	// Takes four out, one and three times Plus, which leaves 36 in the machine and six in the bag.
	// The next step puts two back, giving 38 and four, so the sum stays 42.
	Operate({Right, Down, Right, Right, Right}, {"Feeder", "Plus", "Plus", "Plus"});
	Operate({Down, A}, {"Submit"});
	Answer("Yes");
	Operate({Left, Down, Right, Down, A}, {"Bag", "Plus", "Submit"});
	Answer("Yes");
	EXPECT_EQ(game.Has(FEED), 4);
	EXPECT_EQ(feeder.GetFeedingEntrustData(), 38);
	Operate({B}, {"Close"});
	Appears("PutInOut");
	Leave();
}

TEST_P(MachinePlay, AFullBagRefusesTheCancelOfFeedAndOfFertiliser) {
	Give(HAY, 2);
	Give(MANURE, 2);
	feeding::FeedingOrder feed;
	feed.SetBatches(FEEDINGMACHINEPARAM::Item_01, 2);
	feed.Start();
	craft::FertilizerChoice fertiliser(FERTILIZERMACHINEPARAM::Fertilizer_001);
	// The second option of the first slot is the manure, as the check below shows by finding none
	// left.
	fertiliser.Choose(0, 1);
	fertiliser.Start(fertiliser.GetMaxNum());
	ASSERT_EQ(game.Has(HAY) + game.Has(MANURE), 0);
	// Filled against both goods, because room for one says nothing about room for the other if
	// they belong to different groups.
	FillBagAgainst(HAY);
	FillBagAgainst(MANURE);

	// Without this flag the screen offers no refill, so Make is the first entry and a single A
	// reaches it.
	game.Game().SetEventFlag(EVENTFLAG::Flag_61, false);
	GoTo(FASTTRAVEL::Ft_my_room_04);
	Open("FeedMachine", "Make feed");
	EXPECT_FALSE(game.Shows("Refil"));
	Operate({A}, {"Make"});
	Read("Your bag has no room for what you would get back.");
	ExpectTheFieldBack();
	EXPECT_GT(feeder.GetFeedingCraftData()._feedingNum, 0);

	GoTo(FASTTRAVEL::Ft_my_room_01);
	Touch("FertilizerMachine");
	Answer("Yes");
	Read("Your bag has no room for what you would get back.");
	ExpectTheFieldBack();
	EXPECT_TRUE(mixer.GetFertilizerData().Exists());
}

TEST_P(MachinePlay, TheMachineFillsTheTroughsAgainAndAgain) {
	game.Game().SetEventFlag(EVENTFLAG::Flag_325, true);
	GoTo(FASTTRAVEL::Ft_my_room_05);
	for (const auto& slot : game.Find("Troughs").GetAllBelow<farm::FoodSlot>()) slot->Data().SetFoodCount(0);
	// The feed in the hopper is shown by stretching an object upwards. Even the two feeds of the
	// second round have to show as full.
	const auto isHopperFull = [&] { return game.Find("Filling").LocalScale().y > 0.5f; };
	EXPECT_FALSE(isHopperFull());
	Open("FeedMachine", "Refil");
	Operate({A}, {"Refil"});
	Read("There is no feed in the machine.");
	Leave();
	for (const int feeds : {8, 10}) { // The first time, more than there are shots.
		const int before = FilledTroughs();
		// The store gets just what is missing: eight feeds for empty troughs, then two to go from
		// eight to ten. It must be empty after both rounds.
		feeder.SetFeedingEntrustData(feeds - before);
		Open("FeedMachine", "Refil");
		EXPECT_TRUE(isHopperFull());
		Operate({A}, {"Refil"});
		game.Seconds(0.55f);
		game.WaitUntil("the feed has fallen", [&] { return FilledTroughs() == feeds; });
		EXPECT_EQ(feeder.GetFeedingEntrustData(), 0);
		EXPECT_FALSE(isHopperFull());
		ExpectTheFieldBack();
	}
}
