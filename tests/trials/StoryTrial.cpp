/*
 * Plays the story as one long game, a method of WholeStory to each chapter, and checks step by
 * step that the right request comes next. The chapter methods are lists of errands; the private
 * helpers below them carry out the errands, set the hour and wait for shops to open, and Next does
 * the checking. All chapters share one Settler, and later ones rely on the tools, houses and money
 * left by earlier ones, so they run in order. The test at the end picks the chapters from the
 * environment and can copy the save folder in before the first and out after each.
 */
#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "engine/world/World.h"
#include "game/barn/FoodSlotInfo.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/FreshSaves.h"
#include "tests/barn/Keeper.h"
#include "tests/story/Chapters.h"
#include "tests/trials/Settler.h"
#include "tests/trials/Trial.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Item = ITEMPARAM;
using Shop = SHOPPARAM;
using enum PadButton;

constexpr auto LOG = Item::Mtl_02_00, EGG = Item::Eg_01_01;
constexpr auto COPPER = Item::Mtl_00_02, IRON = Item::Mtl_00_03, SILVER = Item::Mtl_00_04, GOLD = Item::Mtl_00_05;
constexpr Vector3 COPSE{54, 2, -24};

// One game from the second chapter to the nights after the last, in which nothing is put into the bag.
class WholeStory {
public:
	// Begins before chapter two whichever chapter comes first; for a later one the test calls
	// Reload once this has been built.
	Settler game{chapters::Before(2)};

	void TheLastLine() {
		game.Listen();
		Next(Request::Que_Ch02_01);
		game.FellTrees(COPSE, 24);
		Next(Request::Que_Ch02_05);
		Visit("Toni", Request::Que_Ch02_02);
		CallOn({"Ivo", "Trudy", "Caspar", "Hedda", "Nils", "Osbert", "Maud", "Gregor", "Dorrit", "Ulf", "Felix",
				"Rosalba", "Bruna", "Eskil", "Winnie"});
		Visit("Toni", Request::Que_Ch02_06);
		Visit("Gregor", Request::Que_Ch02_03);
		game.Visit("Gregor");
		for (const char* field : {"CropField01_01", "CropField01_02"}) Till(field);
		game.GoOut();
		game.Jump({0, 7.2f, -52});
		game.Walk({24, 7, -52}, 1);
		Next(Request::Que_Ch03_06);
	}

	void TheHen() {
		Morning(Request::Que_Ch03_01, WEATHERID::Rainy);
		game.FellTrees(COPSE, 15);
		game.BreakRocks(10);
		Visit("Bruna", Request::Que_Ch03_07);
		Visit("Bruna", Request::Que_Ch03_02);
		CollectEggs(4);
		Visit("Bruna", Request::Que_Ch03_08);
		game.MowPatch({-18, 2, 28}); // before anybody has asked
		Visit("Ivo", Request::Que_Ch03_09);
		Till("CropField02_01");
		game.Jump({38, 2.2f, 0});
		Open("Honestybox", "PutOut");
		for (const char* animal : {"Meadow sheep", "Bay horse", "Ginger farm dog"})
			Buy("Bruna", Shop::SHOP_ANIMAL, animal);
		Cork(Request::Que_Ch04_06);
	}

	void Soup() {
		Morning(Request::Que_Ch04_07);
		game.Approach("Newspaper", 1);
		game.Listen();
		// The house may be offered only after Rosalba's request, so the same question is asked
		// again below, when Que_Ch04_08 is the task.
		EXPECT_FALSE(game.IsSold(Shop::SHOP_CRAFT, "House with a parlour"));
		Visit("Rosalba", Request::Que_Ch04_02);
		game.Gather(Item::Mr_01_01);
		CookAnOmelette();
		Visit("Rosalba", Request::Que_Ch04_08);
		EXPECT_TRUE(game.IsSold(Shop::SHOP_CRAFT, "House with a parlour"));
		Visit("Caspar", Request::Que_Ch04_03);
		game.BreakRocks(20);
		Visit("Caspar", Request::Que_Ch04_09);
		for (const char* field : {"CropField03_01", "CropField03_02"}) Till(field);
		Cork(Request::Que_Ch05_06);
	}

	void Lukewarm() {
		Morning(Request::Que_Ch05_01);
		// A rock takes several blows. The reference turns empty once the rock is gone, so it is
		// tested before each blow, and twenty blows are the most that one rock gets.
		for (const Ref<Stone>& rock : World::FindAll<Stone>()) {
			if (!rock || Distance(rock->Host().Position(), Vector3(-50, 7, -59)) > 4) continue;
			for (int blows = 0; blows < 20 && rock; blows++) game.Strike(rock->Host().Position());
		}
		Next(Request::Que_Ch05_07);
		Visit("Ulf", Request::Que_Ch05_02);
		game.Mine(1, COPPER, 5);
		Visit("Ulf", Request::Que_Ch05_08);
		Enlarge({"House with a parlour", "Bigger barn"}, "Plank", 50, 100, 20);
		Visit("Winnie", Request::Que_Ch05_09);
		Bathe();
		Cork(Request::Que_Ch06_06);
	}

	void TheJetty() {
		Morning(Request::Que_Ch06_01);
		game.Fish("Area2_SeaSpot003", Item::FishLv1_Sd_01, 3);
		Visit("Eskil", Request::Que_Ch06_07);
		Visit("Nils", Request::Que_Ch06_02);
		Visit("Toni", Request::Que_Ch06_08);
		Morning(Request::Que_Ch06_03, WEATHERID::BadWeather);
		game.FellTrees(COPSE, 20);
		Visit("Hedda", Request::Que_Ch06_09);
		game.Visit("Paloma");
		Cork(Request::Que_Ch07_06);
	}

	void Bananas() {
		Morning(Request::Que_Ch07_01);
		game.MowPatch({-56, 2, -30});
		Next(Request::Que_Ch07_07);
		PickFruit();
		Visit("Maud", Request::Que_Ch07_02);
		// This ends indoors at the machine, so the player has to go out again before looking for
		// the heap.
		MakeCompost();
		game.GoOut();
		game.StandBefore(game.Find("CompostHeap").Position(), 2.5f);
		Open("CompostHeap", "Which field needs compost?");
		Visit("Maud", Request::Que_Ch07_08);
		Visit("Osbert", Request::Que_Ch07_03);
		BuyFromKofi("Wool", 3);
		Visit("Osbert", Request::Que_Ch07_09);
		for (const char* field : {"CropField04_01", "CropField04_02"}) Till(field);
		Cork(Request::Que_Ch08_06);
	}

	void Himself() {
		Morning(Request::Que_Ch08_01);
		// The order of metals matters here and in the next two chapters: the copper hammer comes
		// before the iron at floor 6, the iron one before the silver at 11, the silver one before
		// the gold at 26.
		Forge(1, COPPER, "Copper");
		game.Mine(6, IRON, 5);
		Visit("Ulf", Request::Que_Ch08_07);
		Visit("Ulf", Request::Que_Ch08_02);
		Forge(6, IRON, "Iron");
		game.Mine(11, SILVER, 3);
		game.SetClock(11);
		game.Visit("Ulf");
		game.GoOut();
		game.Jump({-40, 7.2f, -52});
		game.Walk({-50, 7, -55}, 1);
		Next(Request::Que_Ch08_09);
		Enlarge({"Family house", "Grand barn"}, "Beam", 70, 350, 70);
		Cork(Request::Que_Ch09_06);
	}

	void TheSeventh() {
		Morning(Request::Que_Ch09_01);
		game.Jump({-58, 7.2f, -52});
		game.Walk({-66, 7, -52}, 1);
		// FellTrees takes the total in the bag, not the number to add, so a fixed number could
		// already be met by logs carried here. With 30 logs in the bag the goal is 37. The rounds
		// stop as soon as the task changes.
		for (int trees = 0; trees < 9 && game.Task() == Request::Que_Ch09_01; trees++)
			game.FellTrees({-75, 7, -60}, game.Has(LOG) + 7);
		Next(Request::Que_Ch09_07);
		Till("CropField05_01");
		Visit("Otto", Request::Que_Ch09_08);
		game.Jump({-50, 0.8f, 46});
		game.Walk({-50, 1, 56}, 1);
		Next(Request::Que_Ch09_03);
		Forge(11, SILVER, "Silver");
		game.Mine(26, GOLD, 1);
		Visit("Paloma", Request::Que_Ch09_09);
		Cork(Request::Que_Ch10_06);
	}

	void PaidInFull() {
		Morning(Request::Que_Ch10_01);
		CallOn({"Toni",  "Caspar", "Hedda",  "Ivo",    "Trudy",  "Nils", "Paloma",  "Pell",
				"Midge", "Osbert", "Maud",   "Gregor", "Dorrit", "Ulf",  "Felix",   "Rosalba",
				"Bruna", "Eskil",  "Winnie", "Tick",   "Cross",  "Blot", "Eventide"});
		Visit("Eventide", Request::Que_Ch10_07);
		Visit("Pell", Request::Que_Ch10_02);
		Buy("Rosalba", Shop::SHOP_COOKING, "Egg", 10);
		Buy("Rosalba", Shop::SHOP_COOKING, "Milk", 5);
		Visit("Pell", Request::Que_Ch10_08);
		for (int night = 0; night < 3; night++) game.Night();
		game.Jump({-26, 2.2f, -1});
		game.SetClock(18, 30);
		game.Walk({-43, 2, -2}, 2);
		game.Approach("GuestEventide");
		// The guest is first put off and then spoken to again, so that the story is also played
		// past the answer that delays it.
		game.Go("In a moment.");
		game.Listen();
		game.Use("GuestEventide");
		game.Listen();
		game.SitThroughTheRoll();
		game.LeaveRoom();
		Next(Request::None);
		Forge(26, GOLD, "Gold");
		game.Mine(51, Item::Mtl_00_14, 1);
		// Whatever begins within nine seconds of half past nine is heard out before the player
		// sleeps.
		for (int night = 0; night < 14; night++) {
			game.SetClock(21, 30);
			game.Seconds(9);
			game.Listen();
			game.Night();
		}
	}

	// Hedda’s hearts are given, and the weeks between the wedding and a child that crawls.
	void AFullHouse() {
		const auto isSold = [&](const char* building) { return game.IsSold(Shop::SHOP_CRAFT, building); };
		// In a full run Lukewarm and Himself have bought these houses already, so each is bought
		// only if the shop still offers it. The second question is asked after the first purchase
		// and sees what that has changed.
		if (isSold("House with a parlour")) Enlarge({"House with a parlour"}, "Plank", 20, 40, 10);
		if (isSold("Family house")) Enlarge({"Family house", "Grand barn"}, "Beam", 70, 350, 70);
		for (const char* animal : {"Bay horse", "Ginger farm dog"}) Buy("Bruna", Shop::SHOP_ANIMAL, animal);

		constexpr int GOING_OUT = 748, ENGAGED = 749;
		// Every round adds 10 to the favorability before the talk, at most 90 in nine rounds. The
		// loop ends with the engagement, and the check below makes sure that going out came on the
		// way.
		for (int talks = 0; talks < 9 && !game.Game().GetEventFlag(ENGAGED); talks++) {
			game.Game().NpcInfo().AddFavorability(NPCNOTEPARAM::Brd_01, 10);
			game.SetClock(11);
			game.Visit("Hedda");
		}
		EXPECT_TRUE(game.Game().GetEventFlag(GOING_OUT));
		for (int night = 0; night < 2; night++) NightOnTheFarm();
		game.GoHome();
		game.Sleep(false);
		game.Travel(FASTTRAVEL::Ft_my_house_03); // which brings the wedding
		game.SitThroughTheRoll();

		using enum ELAPSEDDAYFLAG::Defs;
		// Each count is set to 14 days instead of playing two weeks, and the night that follows
		// lets the game act on it. The order has to stay, because each stage starts from the one
		// before.
		for (const auto counter : {after_wedding, after_pregnancy, after_birth}) {
			game.Game().SetElapsedDayFlag(counter, 14);
			NightOnTheFarm();
		}
		EXPECT_EQ(int(game.Game().ChildInfo().Phase()), int(chara::ChildInfo::ChildPhase::HiHi));
		game.SaveAndLoad();
	}

private:
	// The fields are watered, and the troughs full.
	void NightOnTheFarm() {
		// The troughs are filled by hand before the night; the rain ordered for the next day sees
		// to the fields.
		for (farm::FoodPlaceInfo& trough : keeper::Barn().FoodPlaceInfos) {
			for (farm::FoodSlotInfo& slot : trough.FoodSlotInfos)
				slot.SetFoodCount(farm::FoodSlotInfo::FULL_FOOD_COUNT);
		}
		game.Night(WEATHERID::Rainy);
	}

	// What comes next is on the screen, also after a load.
	void Next(Request::Defs request) {
		// Loading first means that the task compared below is the one that came back from the
		// save, not one that lives only in memory.
		game.SaveAndLoad();
		game.Expect(Format("the task is {}, not {}", int(request), int(game.Task())), game.Task() == request);
		// After the last request there is no title to look for.
		if (request == Request::None) return;
		const std::string title = UIUtil::Message(TableAccessor::QuestParam()->Item(request).title);
		// A missing title is recorded as a failure, but the story plays on.
		EXPECT_TRUE(game.Within(5, [&] { return bool(ScreenReader::FindVisible(title)); })) << title;
	}

	void Morning(Request::Defs next, WEATHERID::Defs weather = WEATHERID::Sunny) {
		game.Night(weather);
		Next(next);
	}

	void Visit(std::string_view person, Request::Defs next) {
		// A fixed hour makes the person's whereabouts the same however late the errand before it
		// ended.
		game.SetClock(11);
		game.Visit(person);
		Next(next);
	}

	void CallOn(std::initializer_list<const char*> people) {
		for (const char* person : people) {
			// Set anew for each person, or a long round of talks would run into the night.
			game.SetClock(12);
			game.Visit(person);
		}
	}

	// Waits out the keeper's day off.
	void Buy(std::string_view keeper, Id<SHOPPARAM> shop, std::string_view goods, int times = 1) {
		// Days count from 0 and the remainder by 7 is the weekday. On day 14 the remainder is 0,
		// so Gregor is off, and one night brings day 15, when he sells. Keepers not named here get
		// 4.
		const int dayOff = keeper == "Gregor" ? 0 : keeper == "Rosalba" ? 1 : keeper == "Dorrit" ? 3 : 4;
		if (game.Game().Date()._day % 7 == dayOff) game.Night();
		game.SetClock(12);
		game.Buy(keeper, shop, goods, times);
	}

	// Kofi is there on weekdays 2 and 5 only. The longest wait is three nights, from weekday 6
	// through 0 and 1 to 2.
	void BuyFromKofi(std::string_view goods, int times) {
		while (!std::set{2, 5}.contains(game.Game().Date()._day % 7)) game.Night();
		game.SetClock(11);
		game.Buy("Kofi", Shop::SHOP_PEDDLLER, goods, times);
	}

	// The number of logs is for all the timber together: 50 planks come with 100 logs, 70 beams
	// with 350. Stones are counted from the bricks, so 20 bricks take 60. Raw goods are bought
	// first, then timber and bricks, and the buildings that use them last.
	void Enlarge(std::initializer_list<const char*> buildings, std::string_view timber, int pieces, int logs,
				 int bricks) {
		BuyFromKofi("Log", logs);
		BuyFromKofi("Stone", 3 * bricks);
		Buy("Gregor", Shop::SHOP_CRAFT, timber, pieces);
		Buy("Gregor", Shop::SHOP_CRAFT, "Brick", bricks);
		for (const char* building : buildings) Buy("Gregor", Shop::SHOP_CRAFT, building);
	}

	void Till(std::string_view name) {
		game.GoOut();
		farm::CropFieldController& field = *game.Find(Format("{}/Field", name)).Get<farm::CropFieldController>();
		const auto isTilled = [](const auto& tile) { return tile->FurrowState != FurrowState::None; };
		game.Jump(field.Host().Position() + Vector3(0, 0.2f, -5.5f));
		// Tries up to six tiles, {3, 2} to {3, 7}, and stops at the first furrow anywhere in the
		// field. A field that is already tilled is left as it is.
		for (int column = 2; column < 8 && std::ranges::none_of(field.Info().FurrowInfoes, isTilled); column++) {
			game.Walk(field.TileCenter({3, column}), 0.4f);
			game.Confirm();
			game.Listen();
		}
		EXPECT_TRUE(std::ranges::any_of(field.Info().FurrowInfoes, isTilled)) << name;
	}

	void PickFruit() {
		for (const Ref<Tree>& tree : World::FindAll<Tree>()) {
			// Passes over trees elsewhere and those still in phase 0. The first that remains is
			// struck once, and that blow has to bring fruit into the bag.
			if (Distance(tree->Host().Position(), Vector3(-68, 2, -31)) > 4 || tree->GetPhaseF() == 0) continue;
			const auto fruit = tree->ItemParam();
			game.Strike(tree->Host().Position());
			EXPECT_GT(game.Has(fruit), 0);
			return;
		}
		ADD_FAILURE() << "no tree in the orchard bears fruit";
	}

	// The player arrives by the lantern.
	void Cork(Request::Defs next) {
		game.FillBottle();
		game.Night();
		game.Travel(FASTTRAVEL::Ft_Area_001_04);
		// The scene may need a moment after the arrival, and Listen could otherwise find nothing
		// to hear. The result is not looked at, because Next fails if the scene never came.
		game.Within(2, StoryPlayer::IsInEvent);
		game.Listen();
		Next(next);
	}

	void Open(std::string_view thing, std::string_view shown) {
		game.Use(game.Find(thing).Position() + Vector3::Up * 0.5f, 1.7f);
		game.ListenUntil(shown);
		game.Seconds(1);
		// Windows can lie on top of one another, so Back is pressed until the event is over, three
		// times at most.
		for (int tries = 0; tries < 3 && game.IsInEvent(); tries++) game.Back();
	}

	void Operate(std::initializer_list<PadButton> buttons) {
		for (const PadButton button : buttons) {
			game.Press(button);
			// Gives the menu time to answer before the next button.
			game.Seconds(0.7f);
		}
	}

	void CollectEggs(int eggs) {
		game.TendHens();
		for (int nights = 0; game.Has(EGG) < eggs; nights++) {
			// For 4 eggs the bound is 9, so nine nights may pass, one more than a hen that lays
			// every other day needs.
			game.Expect("the hen lays every other day", nights < 2 * eggs + 1);
			game.Night();
			game.TendHens();
		}
	}

	void UseMachine(std::string_view machine) {
		game.GoHome();
		game.Use(game.Find(machine).Position() + Vector3::Up * 0.5f, 1.4f);
		game.Seconds(2);
	}

	// Needs the machine's window to be open already, as UseMachine leaves it. The product is ready
	// after a night, so the machine is used a second time to take it out.
	void Make(std::string_view machine, std::string_view product) {
		game.Choose(product);
		game.Seconds(1);
		game.Choose("Decide");
		game.Seconds(2);
		for (int tries = 0; tries < 3 && game.IsInEvent(); tries++) game.Back();
		game.Night();
		UseMachine(machine);
		game.Listen();
	}

	void CookAnOmelette() {
		UseMachine("Kitchen");
		Operate({A});
		// Only rows on the screen can be found, so the list is moved down until the dish shows, 40
		// rows at most.
		for (int rows = 0; rows < 40 && !ScreenReader::FindButton("Mushroom omelette"); rows++) Operate({Down});
		Make("Kitchen", "Mushroom omelette");
	}

	void MakeCompost() {
		Buy("Dorrit", Shop::SHOP_ITEM, "Recipe: Light compost");
		game.MowWeeds(20);
		game.Travel(FASTTRAVEL::Ft_my_room_05);
		for (const SceneObject* spot : game.Find("Dirt").Children()) {
			// A spot with no children has nothing left to clear and is not struck.
			for (int tries = 0; tries < 3 && spot->ChildCount() > 0; tries++) game.Strike(spot->Position());
		}
		UseMachine("FertilizerMachine");
		Make("FertilizerMachine", "Light compost");
	}

	void Bathe() {
		game.Travel(FASTTRAVEL::Ft_hotspring_01);
		// The first round walks in and the second walks back out, and both have to be confirmed.
		for (const bool goesIn : {true, false}) {
			game.Push({0, goesIn ? 1.0f : -1.0f}, 2);
			game.Go("Yes");
			game.Listen();
			EXPECT_EQ(PlayerManager::Instance()->IsBathing(), goesIn);
		}
	}

	// The hammer of that metal, which the next one's veins need.
	void Forge(int floor, Item::Defs ore, const std::string& metal) {
		// Nine ore are for the three bars, and the bars for the hammer, so the three steps can't
		// change places.
		game.Mine(floor, ore, 9);
		Buy("Gregor", Shop::SHOP_CRAFT, metal + " bar", 3);
		Buy("Gregor", Shop::SHOP_CRAFT, metal + " hammer");
	}
};

// DELLBY_SAVES names a folder that keeps the game before each chapter, so that DELLBY_FIRST can begin with one.
TEST(DISABLED_Trial, TheWholeStory) {
	// Declared before the story, so that it is still there when the story is destroyed.
	const FreshSaves saves;
	// The entry for a chapter is at its number less 2, from TheLastLine for 2 to AFullHouse for
	// 11.
	constexpr void (WholeStory::* CHAPTERS[])() = {
		&WholeStory::TheLastLine, &WholeStory::TheHen,    &WholeStory::Soup,    &WholeStory::Lukewarm,
		&WholeStory::TheJetty,    &WholeStory::Bananas,   &WholeStory::Himself, &WholeStory::TheSeventh,
		&WholeStory::PaidInFull,  &WholeStory::AFullHouse};
	const char* kept = std::getenv("DELLBY_SAVES");
	// The usual values give 2 to 11. A first of 5 and a count of 2 give 5 and 6; a first of 9
	// alone gives 18, which the loop cuts to 11.
	const int first = trial::Setting("DELLBY_FIRST", 2), last = first + trial::Setting("DELLBY_COUNT", 10) - 1;
	const auto copy = [](const std::string& from, const std::string& to) {
		using enum std::filesystem::copy_options;
		std::filesystem::copy(from, to, recursive | overwrite_existing);
	};
	const std::string folder = std::filesystem::path(Files::DataFolder()).parent_path();
	// Has to be in place before Reload reads it.
	if (kept && first > 2) copy(Format("{}/{}", kept, first), folder);

	WholeStory story;
	story.game.Skips = trial::Setting("DELLBY_SKIPS", 0);
	story.game.Listen();
	if (first > 2) story.game.Reload();
	for (int chapter = first; chapter <= Min(last, 11); chapter++) {
		(story.*CHAPTERS[chapter - 2])();
		std::printf("Chapter %d ends on day %d.\n", chapter, story.game.Game().Date()._day + 1);
		std::fflush(stdout);
		// AFullHouse counts as 11 but belongs to no chapter of its own, so the flags of chapter 10
		// are checked once more.
		for (const int flag : chapters::FlagsAfter(Min(chapter, 10)))
			EXPECT_TRUE(story.game.Game().GetEventFlag(flag)) << flag;
		// Named after the chapter that can start from it: the end of 4 is kept as 5.
		if (kept) copy(folder, Format("{}/{}", kept, chapter + 1));
	}
}

}
