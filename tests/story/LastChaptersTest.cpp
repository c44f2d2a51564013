/*
 * Plays chapters eight to ten, and a rare kind of weather that comes after them. Begin starts the
 * game with the flags of the chapters before, prepares the chapter and sleeps into its first
 * morning. Each chapter's test then moves the task on by talking, giving and walking, and compares
 * the story flags with the expected set at the end. The mine's deepest floor is a second sign of
 * progress: it goes from 10 to 25 and 50 in chapter eight, and stands at 60 after chapter ten.
 * TheRefund needs no fixture and starts a new game for each of its two days.
 */
#include "engine/world/World.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/gimmick/tree/Tree.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineInfo.h"
#include "game/player/PlayerInfo.h"
#include "game/ui/title/EndrollController.h"
#include "masterdata/AreaType.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/EndrollParamKeys.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/MineParam.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Person = CHARACTERPARAM;
using Item = ITEMPARAM;
using Device = Playtester::Device;

constexpr auto PELL = Person::Unq_01_01, ULF = Person::Unq_07_01, EVENTIDE = Person::God_01_01;
constexpr int LADLE_NIGHT = 375, PLAIN_ENDING = 370, SAW_THE_REFUND = 468;

// Asked anew at each call, so the limit can be compared before and after a scene.
int32_t DeepestFloor() { return MineInfo::GetMaxFloor(TableAccessor::MineParam()->Item(MINEPARAM::Mine_01)); }
void SetClock(int hour, int minute = 0) { EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, minute); }

// Each chapter is watched by touch, and skipped with the pad.
class LastChapters : public testing::TestWithParam<bool> {
protected:
	// The reference points into the fixture and holds until the test ends. A second call would
	// replace the game behind it.
	StoryPlayer& Begin(int chapter) {
		const bool skips = GetParam();
		_game.emplace(skips ? Device::Pad : Device::Touch, chapters::Before(chapter));
		_game->Skips = skips;
		chapters::Prepare(*_game, chapter);
		// The night comes last, so that the morning finds the chapter already prepared.
		_game->NextMorning();
		return *_game;
	}

private:
	// Optional because the device and the starting flags are known only when Begin runs.
	std::optional<StoryPlayer> _game;
};

TEST_P(LastChapters, Himself) {
	StoryPlayer& game = Begin(8);
	ASSERT_EQ(game.Task(), Request::Que_Ch08_01);
	EXPECT_EQ(DeepestFloor(), 10);
	game.Jump({47, 2.2f, 0});
	game.Give(Item::Mtl_00_03, 5);
	game.TalkTo(ULF);
	EXPECT_EQ(DeepestFloor(), 25);

	game.TalkTo(ULF);
	ASSERT_EQ(game.Task(), Request::Que_Ch08_02);
	game.Give(Item::Mtl_00_04, 3);
	game.Jump({-40, 7.2f, -52});
	game.TalkTo(ULF);
	ASSERT_EQ(game.Task(), Request::Que_Ch08_08);
	game.Walk({-50, 7, -55}, 1);
	// Nothing here sets the clock, so the late hour must come from the scene itself.
	EXPECT_GE(game.Game().Time()._hour, 21) << "the player has waited for the night";
	EXPECT_EQ(DeepestFloor(), 50);

	game.BringFullBottle();
	EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(8));
	EXPECT_EQ(game.Task(), Request::Que_Ch09_06);
}

void FellFivePines(StoryPlayer& game) {
	game.Jump({-58, 7.2f, -52});
	game.Walk({-66, 7, -52}, 1);
	for (const Ref<Tree>& tree : World::FindAll<Tree>()) {
		const Vector3 place = tree->Host().Position();
		// Keeps the trees with x up to -62 and z up to -40: one at -66, -52 is felled, one at -58,
		// -52 is left standing.
		if (place.x > -62 || place.z > -40) continue;
		// Ends when the tree is a stump, when the task has moved on, or after 30 blows, so a tree
		// that won't fall can't hold up the test.
		for (int blows = 0; blows < 30 && !tree->IsStump() && game.Task() == Request::Que_Ch09_01; blows++) {
			// Refilled before each blow, so that tiredness doesn't end the work early.
			game.Game().PlayerInfo().SetHp(game.Game().PlayerInfo().MaxHp());
			game.Use(place + Vector3::Up * 0.6f);
			game.Within(4, StoryPlayer::IsInEvent);
			// A scene may begin after a blow and has to be heard out before the next one.
			game.Listen();
		}
	}
}

TEST_P(LastChapters, TheSeventh) {
	StoryPlayer& game = Begin(9);
	ASSERT_EQ(game.Task(), Request::Que_Ch09_01);
	FellFivePines(game);
	ASSERT_EQ(game.Task(), Request::Que_Ch09_07);

	game.Jump({-62, 2.2f, 0});
	game.TalkTo(Person::Dcj_01_01);
	ASSERT_EQ(game.Task(), Request::Que_Ch09_08);
	game.Jump({-50, 0.8f, 46});
	game.Walk({-50, 1, 56}, 1);
	ASSERT_EQ(game.Task(), Request::Que_Ch09_03);
	game.Give(Item::Mtl_00_05, 1);
	game.TalkTo(Person::Mrk_01_01);

	game.BringFullBottle();
	EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(9));
	game.Jump({80, 2.2f, 24.5f});
	game.Walk({80, 2, 30}, 0.8f); // where the last brambles stood
	game.Snapshot();
}

void InviteEverybody(StoryPlayer& game) {
	game.Jump({47, 2.2f, 0});
	// PELL and ULF are numbers 01 and 07 of the Unq row, so all twelve of it are asked.
	for (const auto person : {Person::ChildhoodFriend_Female,
							  Person::Ygo_01_01,
							  Person::Brd_01_01,
							  Person::Sro_01_01,
							  Person::Ana_01_01,
							  Person::Hrt_01_01,
							  Person::Mrk_01_01,
							  PELL,
							  Person::Unq_02_01,
							  Person::Unq_03_01,
							  Person::Unq_04_01,
							  Person::Unq_05_01,
							  Person::Unq_06_01,
							  ULF,
							  Person::Unq_08_01,
							  Person::Unq_09_01,
							  Person::Unq_10_01,
							  Person::Unq_11_01,
							  Person::Unq_12_01,
							  Person::Ch_Aut_01_01,
							  Person::Ch_Est_01_01,
							  Person::Ch_Vel_01_01,
							  EVENTIDE}) {
		game.TalkTo(person);
	}
}

void ComeToTheSquareInTheEvening(StoryPlayer& game) {
	game.Jump({-26, 2.2f, -1});
	// Set after the jump and before the walk, so the player is near the square when evening comes
	// and enters it on foot.
	SetClock(18, 30);
	game.Seconds(2);
	game.Listen();
	game.Walk({-43, 2, -2}, 2);
}

TEST_P(LastChapters, PaidInFull) {
	StoryPlayer& game = Begin(10);
	ASSERT_EQ(game.Task(), Request::Que_Ch10_01);
	InviteEverybody(game);
	game.TalkTo(EVENTIDE);
	game.TalkTo(PELL);
	ASSERT_EQ(game.Task(), Request::Que_Ch10_02);
	game.Give(Item::Eg_01_01, 10);
	game.Give(Item::Mk_01_01, 5);
	game.LeaveRoom();
	game.Jump({47, 2.2f, 0});
	game.TalkTo(PELL);
	ASSERT_EQ(game.Task(), Request::Que_Ch10_08);

	// Whoever watches comes on the day, and whoever skips a day late, having gone home from it once.
	while (game.Game().Date()._day + 1 < game.Game().HarvestFestivalDay + GetParam()) {
		ComeToTheSquareInTheEvening(game);
		// Say the festival day is 7. Whoever watches leaves the loop at _day 6, and the flag is
		// unset on each evening in here. For whoever skips, true adds 1 to the limit, so _day 6 is
		// played here too and must set the flag; the loop then ends at _day 7.
		EXPECT_EQ(game.Game().GetEventFlag(LADLE_NIGHT), game.Game().Date()._day + 1 == game.Game().HarvestFestivalDay);
		game.Walk({-26, 2, -1}, 1);
		game.NextMorning();
	}
	ComeToTheSquareInTheEvening(game);
	ASSERT_TRUE(game.Game().GetEventFlag(LADLE_NIGHT));
	game.Snapshot();
	game.Approach("GuestEventide");
	game.Listen();

	game.WaitFor("Endroll");
	EXPECT_EQ(game.Find("Endroll").Get<EndrollController>()->Variant(), ENDROLLPARAM::Endroll);
	game.Seconds(1);
	// The pad skips the credits with a button, and touch by choosing what is on the screen.
	if (GetParam())
		game.Press(PadButton::A);
	else
		game.Choose("Skip");
	game.SitThroughTheNight();
	EXPECT_FALSE(game.Game().GetEventFlag(PLAIN_ENDING));
	game.LeaveRoom();
	EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(10));
	EXPECT_EQ(DeepestFloor(), 60);
	EXPECT_EQ(game.Task(), Request::None);
}

INSTANTIATE_TEST_SUITE_P(Story, LastChapters, testing::Bool(),
						 [](const auto& skips) { return skips.param ? "Skipped" : "Watched"; });

TEST(TheRefund, FallsOnTheEighthAndTheTwentySecond) {
	for (const int day : {8, 22}) {
		// For 8 the game starts at day 6. The first morning is 7 and must still have other
		// weather, the second is 8. For 22 it goes 20, 21, 22.
		StoryPlayer game(Device::Touch, chapters::Before(11) + ",day=" + std::to_string(day - 2));
		const auto weather = [&] { return game.Game().GetWeather(AREATYPE::Default, 0); };
		game.NextMorning();
		EXPECT_NE(weather(), WEATHERID::Starbloom);
		game.NextMorning();
		ASSERT_EQ(weather(), WEATHERID::Starbloom);
		game.Snapshot();
		// The running clock has to bring on the scene from here, within the wait below.
		SetClock(18, 50);
		game.WaitUntil("it is shown to the player", StoryPlayer::IsInEvent, 140);
		game.Listen();
		EXPECT_TRUE(EnvironmentUtil::IsStarbloomTime());
		EXPECT_TRUE(game.Game().GetEventFlag(SAW_THE_REFUND));
		game.Seconds(3);
		game.Snapshot();
	}
}

} // namespace
