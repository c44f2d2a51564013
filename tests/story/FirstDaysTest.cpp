/*
 * Plays the opening of the game through its controls, from making a character to selling the first
 * harvest. PlayTheFirstDay leads the story from task to task and asserts each one; callers wrap it
 * in ASSERT_NO_FATAL_FAILURE, because a fatal failure inside a helper leaves just that helper.
 * FirstDays does this on both devices, then loads the save in a second game and farms on. The
 * remaining tests start inside the story: one compares the flags after the first day, the other
 * takes the steps in a wrong order and expects the same tasks in the end.
 */
#include "game/debug/play/ScreenReader.h"
#include "game/items/ItemInfo.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/FreshSaves.h"
#include "tests/ParameterNames.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;
using Request = QUESTPARAM;

constexpr auto TURNIP = ITEMPARAM::CropLv1_Tnp_01, SEED = ITEMPARAM::Seed_Tnp_01;
constexpr Vector3 SQUARE{-36, 2, -2}, STORE{-34, 2, -10}, HIGH_STREET{-20, 2, 1}, YARD{47, 2, 0};
constexpr int FIRST_CHAPTER = 201;

int Money() { return StoryPlayer::Game().ItemInfo().GetMoney(); }

// Works columns 2 to 7, the six tiles of the row, with whatever the current task calls for:
// pulling, watering or harvesting.
void WorkTheRow(StoryPlayer& game, int row = 6) {
	for (int column = 2; column < 8; column++) game.Work({row, column});
}

void MakeACharacter(StoryPlayer& game) {
	game.Go("NewGame");
	game.Seconds(1);
	if (game.Shows("Gamepad")) { // It asks what to play with.
		game.Press(PadButton::Right);
		game.Seconds(1);
		game.Go("Next");
	}
	for (const char* button : {"Female", "Next", "Next", "Next", "Next", "OK", "Yes"}) game.Go(button);
	game.WaitUntil("the first scene begins", StoryPlayer::IsInEvent, 60);
}

void PlayTheFirstDay(StoryPlayer& game) {
	game.Listen();
	ASSERT_EQ(game.Task(), Request::Que_Ch01_01);
	game.WaitFor("Pull six turnips");
	WorkTheRow(game);
	ASSERT_EQ(game.Task(), Request::Que_Ch01_02);
	for (int column = 2; column < 8; column++) {
		// One go may not finish a tile, so it is worked again until its state reads Planted.
		while (game.Field().GetFurrowInfo(farm::TilePos{6, column})->FurrowInfo().FurrowState != FurrowState::Planted)
			game.Work({6, column});
	}
	ASSERT_EQ(game.Task(), Request::Que_Ch01_06);
	game.FillCan();
	WorkTheRow(game);
	ASSERT_EQ(game.Task(), Request::Que_Ch01_03);
	// Six turnips were pulled and five go into the box. The sixth is handed over on the square,
	// which is why none is left there.
	game.Ship(5);
	ASSERT_EQ(game.Task(), Request::Que_Ch01_04);
	game.Walk(SQUARE);
	ASSERT_EQ(game.Task(), Request::Que_Ch01_05);
	EXPECT_EQ(game.Has(TURNIP), 0) << "the mayor has it";
	game.Walk(YARD);
	ASSERT_EQ(game.Task(), Request::Que_Ch01_07);
}

void BuySeed(StoryPlayer& game) {
	// Taken before the purchase, as the loop below knows by the money alone whether it has gone
	// through.
	const int seeds = game.Has(SEED), money = Money();
	game.Walk(HIGH_STREET, 1);
	game.Walk(STORE + Vector3(0, 0, 2));
	game.WaitUntil("the store opens", [&] { return game.Game().Time()._hour >= 9; }, 300);
	game.Enter(STORE);
	game.Use("Dorrit", 2.2f);
	game.ListenUntil("Turnip seeds");
	game.Seconds(1);
	game.Snapshot();
	// Stops as soon as the money changes, so that one bag is bought and no second. By touch the
	// first choice is Buy, and Yes once the dialog is up; the pad confirms both.
	for (int tries = 0; tries < 6 && Money() == money; tries++) {
		if (game.GetDevice() == Device::Touch)
			game.Choose(game.Shows("CommonDialog") ? "Yes" : "Buy");
		else
			game.Confirm();
		game.Seconds(1);
	}
	EXPECT_EQ(game.Has(SEED), seeds + 1);
	EXPECT_LT(Money(), money);
	for (int tries = 0; tries < 4 && game.IsInEvent(); tries++) game.Back();
	game.LeaveRoom();
	game.Walk(HIGH_STREET, 1);
}

// Rain does it too.
void Water(StoryPlayer& game) {
	for (int column = 2; column < 8; column++) {
		// Wet tiles are left out, which saves water and lets the same call serve after rain.
		if (game.Field().GetFurrowInfo(farm::TilePos{6, column})->FurrowInfo().IsWet()) continue;
		// Checked before each tile, since the can may run dry in the middle of the row.
		if (game.Game().PlayerInfo().WateringNum == 0) game.FillCan();
		game.Work({6, column});
	}
}

class FirstDays : public testing::TestWithParam<Device> {
	// Lives as long as the whole test, so the second game still finds what the first one saved.
	const FreshSaves _saves;
};

TEST_P(FirstDays, FromTheFirstLogoToTheFirstHarvestsPay) {
	{
		// The inner scope ends this game before the next is built. What the second one knows must
		// therefore come from the save.
		StoryPlayer game(GetParam());
		MakeACharacter(game);
		ASSERT_NO_FATAL_FAILURE(PlayTheFirstDay(game));
		const int money = Money();
		// This night writes the save that is loaded from Slot1 below.
		game.Sleep(true);
		EXPECT_GT(Money(), money);
		EXPECT_FALSE(ScreenReader::FindVisible("Mix")) << "a press too many would open the machine";
		EXPECT_TRUE(game.Game().GetEventFlag(FIRST_CHAPTER));
	}

	StoryPlayer game(GetParam());
	game.Go("Continue");
	game.Go("Slot1");
	game.Go("Yes");
	game.WaitUntil("the game goes on", StoryPlayer::IsInEvent);
	game.Listen();
	// Days count from zero: the first is 0, so 1 is the morning after the saved night. Two more
	// nights make it 3, when the watered turnips must be ripe.
	ASSERT_EQ(game.Game().Date()._day, 1);
	game.LeaveRoom();
	ASSERT_EQ(game.Task(), Request::Que_Ch02_01);
	Water(game);
	BuySeed(game);
	game.Sleep(false);
	game.LeaveRoom();
	Water(game);
	game.Sleep(false);
	game.LeaveRoom();

	ASSERT_EQ(game.Game().Date()._day, 3);
	WorkTheRow(game);
	ASSERT_EQ(game.Has(TURNIP), 6);
	game.Ship(6);
	const int money = Money();
	game.Sleep(false);
	EXPECT_GT(Money(), money);
}

INSTANTIATE_TEST_SUITE_P(, FirstDays, testing::Values(Device::Touch, Device::Pad), BY_NAME);

class FirstChapter : public testing::TestWithParam<bool> {};

TEST_P(FirstChapter, IsPlayedFromTheGateToTheBed) {
	StoryPlayer game(Device::Pad, "story");
	game.Skips = GetParam();
	ASSERT_NO_FATAL_FAILURE(PlayTheFirstDay(game));
	game.Sleep(false);
	// The same flags are expected whether the scenes were watched or skipped.
	EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(1));
	for (const int held : {12, 13}) EXPECT_FALSE(game.Game().GetEventFlag(held)) << "the clock runs, and work tires";
}

INSTANTIATE_TEST_SUITE_P(Story, FirstChapter, testing::Bool(),
						 [](const auto& skips) { return skips.param ? "Skipped" : "Watched"; });

TEST(FirstDay, DoingThingsInTheWrongOrderDoesntEndTheStory) {
	StoryPlayer game(Device::Pad, "story");
	game.Skips = true;
	const auto talkToToni = [&] {
		game.Walk({42, 2, 0}); // the gate, from where he can be seen
		game.Approach("Toni");
		game.Listen();
	};
	game.Listen();
	game.Walk(SQUARE);
	game.Enter({54, 2, -5});
	game.Approach("PlayerBed", 1.4f);
	game.Listen();
	ASSERT_EQ(game.Game().Date()._day, 0) << "the bed refuses";
	game.LeaveRoom();
	talkToToni();
	ASSERT_EQ(game.Task(), Request::Que_Ch01_01);

	// Water first, then all six turnips into the box, and the seed is lost over and over.
	game.FillCan();
	WorkTheRow(game);
	game.Ship(6);
	// The check at the top of the second and third rounds proves that the talk before it brought
	// new seed.
	for (int times = 0; times < 3; times++) {
		ASSERT_GT(game.Has(SEED), 0);
		game.Game().ItemInfo().RemoveItem(SEED, game.Has(SEED));
		talkToToni();
	}
	ASSERT_EQ(game.Task(), Request::Que_Ch01_04);
	game.Walk(SQUARE);
	ASSERT_EQ(game.Task(), Request::Que_Ch01_05);

	// Staying up, and away from home.
	game.WaitUntil("the night is over", StoryPlayer::IsInEvent, 900);
	game.Listen();
	// The day closes without a bed, yet the chapter's flag must be set as after an ordinary night.
	EXPECT_TRUE(game.Game().GetEventFlag(FIRST_CHAPTER));
	game.LeaveRoom();
	EXPECT_EQ(game.Task(), Request::Que_Ch02_01);
}

} // namespace
