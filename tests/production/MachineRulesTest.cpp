/*
 * Checks the reckoning of the machines without operating their screens. Orders are set up in the
 * infos or through the choice classes, Pass moves the time on, and the controllers then collect or
 * cancel into the bag, where the results are counted. Tables of minutes settle what is finished,
 * returned or lost at a given moment. Other tests look at which ingredients and recipes may be
 * used, at the bytes of the saves and at the fountain. The last one mixes the deeds at random and
 * keeps account of the goods.
 */
#include "game/items/shop/ShopInfo.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/masterdata/TableAccessor.h"
#include "game/production/FountainInfo.h"
#include "game/production/cooking/CookingController.h"
#include "game/production/cooking/RecipeChoice.h"
#include "game/production/feeding/FeedingAnimController.h"
#include "game/production/feeding/FeedingMachineController.h"
#include "game/production/feeding/FeedingOrder.h"
#include "game/production/fertilizer/FertilizerChoice.h"
#include "game/production/fertilizer/FertilizerController.h"
#include "masterdata/CookingParam.h"
#include "masterdata/FeedingMachineParam.h"
#include "masterdata/FertilizerMachineParam.h"
#include "tests/Patched.h"
#include "tests/items/Customer.h"

#include <random>

using cooking::CookingController;
using cooking::RecipeChoice;
using craft::FertilizerChoice;
using feeding::FeedingMachineController;
using item::FertilizerController;
using item::Items;

namespace {

constexpr auto LETTUCE = ITEMPARAM::CropLv1_Ltc_01, TURNIP = ITEMPARAM::CropLv1_Tnp_01;
constexpr auto SALAD = ITEMPARAM::DishLV1_01_01, HAY = ITEMPARAM::CropLv1_Tim_01, WEED = ITEMPARAM::Weed;
constexpr auto SALAD_RECIPE = COOKINGPARAM::cooking_1;

Bytes BytesOf(const SavedState& state) {
	BinaryWriter writer;
	state.WriteData(writer);
	return writer.Take();
}

// A first number that isn't known gives false, while impossible values inside a known layout
// throw, so callers have to expect both.
bool Read(SavedState& state, const Bytes& bytes) {
	BinaryReader reader(bytes);
	return state.ReadData(reader);
}

class MachineRules : public testing::Test {
protected:
	// The member game has been constructed by the time this runs, so whatever the started game put
	// in the bag is gone before a test counts.
	MachineRules() { Customer::EmptyTheBag(); }

	static void Give(item::ItemId item, int32_t count, item::InventoryType to = item::InventoryType::Itembag) {
		int32_t overflow;
		// A failed assertion leaves only this function. The test goes on with too few goods and
		// will fail again further down.
		ASSERT_TRUE(Items().AddHaveItem(item, count, overflow, to));
	}
	// Hands the minutes straight to the three infos, so that no frames have to run and fractions,
	// negative values and NAN can be tried too.
	void Pass(float minutes) {
		kitchen.TimeElapsed(minutes);
		mixer.TimeElapsed(minutes);
		feeder.TimeElapsed(minutes);
	}

	// Has to stay above the references, which are taken from it when the members are initialised
	// in this order.
	Farmer game{"flag=324"};
	cooking::CookingInfo& kitchen = game.Game().CookingInfo();
	craft::HomeCraftInfo& mixer = game.Game().HomeCraftInfo();
	feeding::FeedingInfo& feeder = game.Game().FeedingInfo();
};

}

TEST_F(MachineRules, DishesAreDoneOneByOneAndACancelReturnsThoseNotBegun) {
	const struct {
		float minutes;
		// At 130 minutes two dishes of 60 are done and the third is ten minutes in, so of four
		// turnips one comes back. At exactly 60 the second dish hasn't begun and three come back.
		// Negative time and NAN change nothing.
		int dishes, turnips;
	} cases[] = {{0, 0, 4},  {-5, 0, 4},  {NAN, 0, 4}, {20, 0, 3}, {59.5f, 0, 3},
				 {60, 1, 3}, {130, 2, 1}, {239, 3, 0}, {999, 4, 0}};
	for (const auto& test : cases) {
		Customer::EmptyTheBag();
		// Four dishes of 60 minutes with all 240 left, so nothing has begun yet. The two stars of
		// the second ingredient decide which kind of turnip is returned.
		kitchen.SetCookingData({SALAD_RECIPE, 0, 4, 60, 240, {}, {0, 2, 0}}, 2);
		Pass(test.minutes);
		EXPECT_EQ(CookingController::ObtainCookedFood(2), test.dishes > 0) << test.minutes;
		// What has been collected must not be handed out a second time.
		EXPECT_FALSE(CookingController::ObtainCookedFood(2));
		CookingController::CancelCookingWithObtainItem(2);
		EXPECT_EQ(game.Has(SALAD), test.dishes) << test.minutes;
		EXPECT_EQ(Items().GetHaveItem(ITEMPARAM::CropLv3_Tnp_01), test.turnips) << test.minutes;
		// The cancel gives the goods back but leaves the space taken, so a caller has to reset it.
		// Collecting the last dish does free it.
		EXPECT_EQ(CookingController::IsCookingSpace(2), test.dishes < 4);
	}
}

TEST_F(MachineRules, StarsAndPracticeMakeTheDish) {
	Give(LETTUCE, 7);
	EXPECT_FALSE(RecipeChoice::IsCookable(SALAD_RECIPE));
	Give(ITEMPARAM::CropLv3_Tnp_01, 5, item::InventoryType::Storage);
	EXPECT_TRUE(RecipeChoice::IsCookable(SALAD_RECIPE));
	// Cookable means that some choice of ingredients will do, storage included. The default asks
	// for a plain turnip, and there is none.
	EXPECT_FALSE(RecipeChoice::CanStartDefault(SALAD_RECIPE));

	RecipeChoice choice(SALAD_RECIPE);
	choice.ChangeIngredientItem(1, choice.Options(1).at(0));
	// The smaller of seven lettuces and five turnips.
	EXPECT_EQ(choice.GetMaxNum(), 5);
	EXPECT_EQ(choice.Dish(), ITEMPARAM::DishLV2_01_01); // Two stars are exactly the first threshold.
	EXPECT_EQ(choice.MinutesEach(), 60);
	choice.Start(0, 5);
	EXPECT_EQ(game.Has(LETTUCE), 2);
	EXPECT_TRUE(choice.Options(1).empty());
	Pass(300);
	CookingController::ObtainCookedFood(0);
	// The five salads collected count as practice and shorten the next ones from 60 minutes to 54.
	EXPECT_EQ(RecipeChoice(SALAD_RECIPE).MinutesEach(), 54);
}

TEST_F(MachineRules, TwoSlotsShareOneStock) {
	// Makes lettuce the second ingredient as well, so that both slots draw on the same goods.
	const Patched twice(TableAccessor::CookingParam()->Item(SALAD_RECIPE).ingredients_2[0].item, LETTUCE);
	Give(LETTUCE, 1);
	// One lettuce would satisfy either slot by itself, but it can't be used twice.
	EXPECT_FALSE(RecipeChoice::IsCookable(SALAD_RECIPE));
	Give(ITEMPARAM::CropLv2_Ltc_01, 1);
	EXPECT_TRUE(RecipeChoice::IsCookable(SALAD_RECIPE));
	// Two kinds of lettuce fill the two slots once, though not by default, as that takes the plain
	// kind for both.
	EXPECT_FALSE(RecipeChoice::CanStartDefault(SALAD_RECIPE));
	Give(LETTUCE, 6);
	// Seven plain lettuces at two a dish make three, with one left over.
	EXPECT_EQ(RecipeChoice(SALAD_RECIPE).GetMaxNum(), 3);
}

TEST_F(MachineRules, EveryRecipeCanBeLearntAndTakesItsTime) {
	for (int32_t row = 1; row < COOKINGPARAM::RECORD_SIZE; row++) {
		const auto recipe = cooking::Recipe(row);
		// A recipe without a flag is known from the start. For the others, taking one from the
		// shop's stock stands for buying the recipe.
		if (const auto stock = TableAccessor::CookingParam()->recipi_buy_flag(recipe)) {
			EXPECT_FALSE(RecipeChoice::IsHaveRecipi(recipe)) << row;
			game.Game().ShopInfo().DecreaseStockData(stock, 1);
		}
		EXPECT_TRUE(RecipeChoice::IsHaveRecipi(recipe)) << row;
		EXPECT_GT(RecipeChoice(recipe).MinutesEach(), 0) << row;
		// The dish's item row must point back to its recipe.
		EXPECT_EQ(TableAccessor::ItemParam()->param(RecipeChoice(recipe).Dish()), row);
	}
	for (int32_t row = 1; row < FERTILIZERMACHINEPARAM::RECORD_SIZE; row++) {
		// The first fertiliser is known without being bought, the rest are not.
		EXPECT_EQ(FertilizerChoice::IsKnown(craft::Recipe(row)), row == 1);
		game.Game().ShopInfo().DecreaseStockData(TableAccessor::FertilizerMachineParam()->recipi_buy_flag(row), 1);
		EXPECT_TRUE(FertilizerChoice::IsKnown(craft::Recipe(row))) << row;
		EXPECT_EQ(FertilizerChoice(craft::Recipe(row)).CreateNum(), 3) << row;
	}
}

TEST_F(MachineRules, FertiliserNeedsEveryInputAndComesInWholeBatches) {
	using enum FertilizerChoice::CraftableState;
	// Made once and asked again as the bag fills, so GetMaxNum has to look at the goods of the
	// moment.
	const FertilizerChoice compost(FERTILIZERMACHINEPARAM::Compost_001);
	Give(ITEMPARAM::RoomDirt_01, 9);
	Give(WEED, 9);
	// Nine weeds are one short of a batch, but manure can take their place: the recipe works after
	// a change of ingredient.
	EXPECT_EQ(FertilizerChoice::StateOf(FERTILIZERMACHINEPARAM::Fertilizer_001), ChangeEnable);
	Give(WEED, 10);
	EXPECT_EQ(FertilizerChoice::StateOf(FERTILIZERMACHINEPARAM::Compost_001), Disable);
	EXPECT_EQ(compost.GetMaxNum(), 0);
	Give(WEED, 40);
	EXPECT_EQ(FertilizerChoice::StateOf(FERTILIZERMACHINEPARAM::Compost_001), Enable);
	// Counted in products, so this is two whole batches of three.
	EXPECT_EQ(compost.GetMaxNum(), 6);
}

TEST_F(MachineRules, CancelledFertiliserReturnsAllBatchesButTheRunningOne) {
	const struct {
		float minutes;
		int products, weeds;
	} cases[] = {{0, 0, 20}, {150, 2, 20}, {180, 3, 10}, {420, 7, 0}, {9999, 9, 0}};
	for (const auto& test : cases) {
		Customer::EmptyTheBag();
		Give(WEED, 30);
		FertilizerChoice(FERTILIZERMACHINEPARAM::Fertilizer_001).Start(9);
		Pass(test.minutes);
		FertilizerController::CancelCraft();
		EXPECT_EQ(game.Has(ITEMPARAM::Fertilizer_01), test.products) << test.minutes;
		EXPECT_EQ(game.Has(WEED), test.weeds) << test.minutes;
	}
}

TEST_F(MachineRules, FeedBeyondTheStoreWaitsApart) {
	std::vector<float> rates;
	feeder.SetFeedingEntrustData(38);
	// The handler writes to a local vector, which is why it is cleared before the test ends: the
	// feeder lives longer than the vector.
	feeder.OnEntrastRateChange.Subscribe([&](float rate) { rates.push_back(rate); });
	Give(WEED, 3);
	Give(HAY, 40);
	feeding::FeedingOrder order;
	order.SetBatches(FEEDINGMACHINEPARAM::Weed, 2);
	// Forty hays are at hand, so it isn't the stock but a ceiling on the order that gives 32.
	EXPECT_EQ(order.GetMaxNum(FEEDINGMACHINEPARAM::Item_01), 32);
	order.SetBatches(FEEDINGMACHINEPARAM::Item_01, 2);
	order.Start();

	Pass(19);
	// Two weeds give one feed each and two hays three each. After 19 minutes none of the eight is
	// done.
	EXPECT_EQ(feeder.GetFeedingCraftData()._feedingNum, 8);
	Pass(1); // The second weed is under way.
	EXPECT_EQ(feeder.GetMaterialNum(FEEDINGMACHINEPARAM::Weed), 0);
	EXPECT_EQ(feeder.GetMaterialNum(FEEDINGMACHINEPARAM::Item_01), 2);
	Pass(60);
	// A batch leaves the materials when it begins. Weeds take until minute 40, so at minute 80 the
	// first hay is being worked and one is left.
	EXPECT_EQ(feeder.GetMaterialNum(FEEDINGMACHINEPARAM::Item_01), 1);
	Pass(999);
	EXPECT_EQ(feeder.GetFeedingEntrustData(), 40);
	// Of eight feeds two fill the store from 38 to 40 and six wait apart. Those six don't change
	// the rate, so it was told just twice.
	EXPECT_EQ(feeder.OverCraftNum(), 6);
	EXPECT_EQ(rates, (std::vector{39 / 40.0f, 1.0f}));
	feeder.OnEntrastRateChange.Clear();

	using feeding::FeedingAnimController;
	// The gauge shows empty and full for exactly those two cases. A single feed already lights
	// something, and 39 of 40, which is 0.975, is shown as 0.99.
	EXPECT_EQ(FeedingAnimController::GaugeRate(0), 0);
	EXPECT_EQ(FeedingAnimController::GaugeRate(1 / 40.0f), FeedingAnimController::LAMP_GAP);
	EXPECT_EQ(FeedingAnimController::GaugeRate(39 / 40.0f), 0.99f);
	EXPECT_EQ(FeedingAnimController::GaugeRate(1), 1);
}

TEST_F(MachineRules, SavesHaveTheirLayoutAndAreChecked) {
	kitchen.SetCookingData({SALAD_RECIPE, 1, 4, 60, 100.25f, {}, {1, 2, 0}}, 3);
	feeder.SetMaterialNum(5, 7);
	const Bytes cooked = BytesOf(kitchen), mixed = BytesOf(mixer), fed = BytesOf(feeder);
	EXPECT_EQ(cooked.size(), 380u);
	EXPECT_EQ(mixed.size(), 116u);
	EXPECT_EQ(fed.size(), 44u);
	// A space takes 44 bytes after the leading four, so space 3 begins at 4 + 132 = 136, and its
	// minutes per dish, changed below, lie twelve bytes further on.
	EXPECT_EQ(cooked[36 + 44 * 3], 2); // the second ingredient's stars

	cooking::CookingInfo loaded;
	ASSERT_TRUE(Read(loaded, cooked));
	EXPECT_EQ(loaded.GetCookingData(3), kitchen.GetCookingData(3));
	Bytes damaged = cooked;
	damaged[16 + 44 * 3] = 0; // A dish that takes no time.
	EXPECT_ANY_THROW(Read(loaded, damaged));
	// The bad time is still there, but the first number is looked at before it, so this is a
	// refusal and not an exception.
	damaged[0] = 2;
	EXPECT_FALSE(Read(loaded, damaged));

	// Four bytes shorter than the 44 written now. The store is read from byte 32, and as material
	// 5 isn't in it, the seven set above stay.
	Bytes older(40);
	older[0] = 1;
	older[32] = 9;
	ASSERT_TRUE(Read(feeder, older));
	EXPECT_EQ(feeder.GetFeedingEntrustData(), 9);
	EXPECT_EQ(feeder.GetMaterialNum(5), 7);
}

TEST_F(MachineRules, AFountainTakesItsNightsAndReadsItsFirstSaves) {
	constexpr auto SEED = ITEMPARAM::Seed_Tnp_01;
	fountain::FountainInfo fountain;
	fountain.SetCropToSeedData({SEED, 2});
	fountain.OnDayFinished();
	EXPECT_FALSE(fountain.GetIncreaseSeedData().isElapsedDay) << "no seed lies in it";
	fountain.SetIncreaseSeedData({SEED});
	// The earlier night had already brought the time from two to one. Two more would pass zero,
	// and it has to stop there.
	for (int night = 0; night < 2; night++) fountain.OnDayFinished();
	EXPECT_EQ(fountain.GetCropToSeedData().time, 0);

	const Bytes saved = BytesOf(fountain);
	// Clears the fountain, so that what is checked next can only come from the bytes.
	fountain.Initialize();
	ASSERT_TRUE(Read(fountain, saved));
	EXPECT_EQ(fountain.GetCropToSeedData().seedId, SEED);
	EXPECT_TRUE(fountain.GetIncreaseSeedData().isElapsedDay);

	BinaryWriter first;
	first.WriteInt32(1);
	first.WriteInt32(SEED);
	// The first layout has a fraction where nights are kept now, and 0.5 comes back as three
	// nights.
	first.WriteFloat(0.5f);
	first.WriteInt32(ITEMPARAM::None);
	first.WriteBool(false);
	ASSERT_TRUE(Read(fountain, first.Take()));
	EXPECT_EQ(fountain.GetCropToSeedData().time, 3);
}

// Whatever went in is in the bag, in a machine or made into something; a cancel may lose one batch of its machine.
TEST_F(MachineRules, NoOrderOfDeedsDoublesOrLosesAnything) {
	constexpr int STOCK = 90;
	for (const auto item : {LETTUCE, TURNIP, HAY, WEED}) Give(item, STOCK);
	// Puts the goods of a machine into one unit, its product. A hay counts as three feeds and ten
	// weeds as three fertilisers. Passing time may not change the sums, so finished dishes and
	// sacks have to stay in _cookingNum and Num until they are collected.
	const auto counts = [&] {
		const int feed = feeder.GetFeedingEntrustData() + feeder.OverCraftNum();
		const int mixed = mixer.GetFertilizerData().Num + game.Has(ITEMPARAM::Fertilizer_01);
		return std::array{game.Has(TURNIP) + game.Has(SALAD) + kitchen.GetCookingData(0)._cookingNum,
						  game.Has(HAY) * 3 + feed + feeder.GetFeedingCraftData()._feedingNum,
						  game.Has(WEED) / 10 * 3 + mixed};
	};
	// A fixed seed, so a failure comes back at the same deed.
	std::mt19937 chance(7);
	// Gives one to three, or fewer if there isn't enough: with two possible it is one or two.
	// Small orders leave stock for many more deeds.
	const auto upTo = [&](int most) { return most > 0 ? 1 + int(chance() % unsigned(std::min(most, 3))) : 0; };
	for (int deeds = 0; deeds < 600; deeds++) {
		const std::array before = counts();
		std::array mayLose{0, 0, 0};
		const RecipeChoice salad(SALAD_RECIPE);
		const FertilizerChoice fertiliser(FERTILIZERMACHINEPARAM::Fertilizer_001);
		// Five to seven let time pass, and so do zero and two when their machine is idle and can't
		// be started.
		const auto deed = chance() % 8;
		if (deed == 0 && CookingController::IsCookingSpace(0)) {
			CookingController::ObtainCookedFood(0);
			CookingController::CancelCookingWithObtainItem(0);
			kitchen.ResetCookingData(0);
			mayLose[0] = 1;
		} else if (deed == 0 && salad.CanStartCooking()) {
			salad.Start(0, upTo(salad.GetMaxNum()));
		} else if (deed == 1 && feeder.GetFeedingCraftData()._feedingNum > 0) {
			FeedingMachineController::CancelCraft();
			mayLose[1] = 3;
		} else if (deed == 1) {
			feeding::FeedingOrder order;
			order.SetBatches(FEEDINGMACHINEPARAM::Item_01, upTo(order.GetMaxNum(FEEDINGMACHINEPARAM::Item_01)));
			order.Start();
		} else if (deed == 2 && mixer.GetFertilizerData().Exists()) {
			FertilizerController::CancelCraft();
			mayLose[2] = 3;
		} else if (deed == 2 && fertiliser.GetMaxNum() > 0) {
			// GetMaxNum counts products, so it is divided into batches first and an order is a
			// multiple of three.
			fertiliser.Start(3 * upTo(fertiliser.GetMaxNum() / 3));
		} else if (deed == 3) {
			CookingController::ObtainCookedFood(0);
			FertilizerController::Receive();
		} else if (deed == 4) {
			// Reads the machines back into themselves in the middle of their work, which must
			// change none of the sums.
			for (SavedState* state : std::array<SavedState*, 3>{&kitchen, &mixer, &feeder})
				ASSERT_TRUE(Read(*state, BytesOf(*state)));
		} else {
			Pass(float(chance() % 70));
		}
		for (int machine = 0; machine < 3; machine++) {
			// A sum that rises means goods were doubled. One that falls by more than the deed may
			// lose means some vanished.
			ASSERT_LE(counts()[machine], before[machine]) << "deed " << deed << ", machine " << machine;
			ASSERT_GE(counts()[machine], before[machine] - mayLose[machine])
				<< "deed " << deed << ", machine " << machine;
		}
	}
}
