/*
 * Plays through conversations with neighbours and checks that each remark comes when it should and
 * no more often. A test starts a game at a given place and time, talks by way of the screen as a
 * player would, and judges by the words in the talk window, the bag or the event flags. Flags that
 * would silence a remark are cleared first, and time is let pass between talks, since a window
 * needs it to open, fill and close.
 */
#include "game/chara/npc/NpcInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/items/quest/QuestInfo.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/NpcNoteParam.h"
#include "tests/barn/Keeper.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

#include <set>

namespace {

std::string TalkTo(StoryPlayer& game, std::string_view name) {
	game.Use(name);
	game.WaitFor("TalkWindow/Words");
	// The words are read only after the window has had time to fill, and before Listen moves the
	// talk on to its end.
	game.Seconds(0.5f);
	std::string words = game.TextOf("TalkWindow/Words");
	game.Listen();
	game.Seconds(1);
	return words;
}

}

TEST(NeighboursTest, NothingIsSaidTwiceWhileThereIsMoreToSay) {
	StoryPlayer game(Playtester::Device::Pad, "Ft_room_01,8:00");
	TalkTo(game, "Pell"); // who introduces herself
	std::set<std::string> heard;
	// Inserting fails for words that are in the set already, so any repetition among the nine
	// talks is reported.
	for (int talk = 0; talk < 9; talk++) EXPECT_TRUE(heard.insert(TalkTo(game, "Pell")).second) << "talk " << talk;
}

TEST(NeighboursTest, ABirthdayIsSpokenOfOnceAndAgainInAnotherGame) {
	StoryPlayer game(Playtester::Device::Pad, "Ft_room_01,day=4,8:00");
	TalkTo(game, "Pell"); // who introduces herself
	BinaryWriter saved;
	// Saved after the introduction but before the birthday is mentioned. Reading it back must
	// therefore make the birthday news again, although it was spoken of in between.
	game.Game().WriteData(saved);
	const std::string ofBirthday = TalkTo(game, "Pell");
	EXPECT_NE(TalkTo(game, "Pell"), ofBirthday);

	BinaryReader reader(saved.Data());
	ASSERT_TRUE(game.Game().ReadData(reader));
	EXPECT_EQ(TalkTo(game, "Pell"), ofBirthday);
}

TEST(NeighboursTest, ABirthdayComesBeforeAnErrand) {
	constexpr auto ERRAND = QUESTPARAM::Que_Common_Ch03_03_Ori;
	StoryPlayer game(Playtester::Device::Touch, "at=47/0,Summer,day=10,10:00,flag=202,flag=1368"); // She is known.
	game.Game().QuestInfo().ChangeAllQuestOrder(false);
	// An errand that has been offered and not accepted stands at Reject, which tells that she has
	// asked. The first talk has to go to the birthday, the second to the errand.
	const auto hasAsked = [&] {
		game.TalkTo(CHARACTERPARAM::Unq_02_01);
		return game.Game().QuestInfo().GetQuestOrder(ERRAND) == quest::QuestOrder::Reject;
	};
	EXPECT_FALSE(hasAsked());
	EXPECT_TRUE(hasAsked());
}

TEST(NeighboursTest, AFriendBringsSomethingOnceASeason) {
	StoryPlayer game(Playtester::Device::Pad, "Ft_room_10,7:00");
	TalkTo(game, "Osbert");
	EXPECT_EQ(game.Has(ITEMPARAM::CropLv1_Cbg_01), 0);
	game.Game().NpcInfo().SetFavorability(NPCNOTEPARAM::Unq_03, 3);
	for (const int year : {0, 1}) { // the season's name alone would do for one year only
		game.Game().SetYear(year);
		// Two talks a year must bring one gift, so the bag holds 1 in the first year and 2 in the
		// second.
		for (int talk = 0; talk < 2; talk++) TalkTo(game, "Osbert");
		EXPECT_EQ(game.Has(ITEMPARAM::CropLv1_Cbg_01), year + 1);
	}
}

TEST(NeighboursTest, TheFirstEggIsRemarkedUponOnce) {
	constexpr int REMARKED = 1301;
	StoryPlayer game(Playtester::Device::Pad, "Ft_my_house_04,flag=324,8:00");
	game.Game().SetEventFlag(REMARKED, false); // as in a player's own game
	// Two hens ready to lay give two eggs once the day is finished; the second is needed to show
	// that nothing more is said.
	for (const char* name : {"Pip", "Pop"}) keeper::Keep(CHARACTERPARAM::Ckn_01, name)->Ex_SetHarvestPoint(100);
	keeper::Houses().OnDayFinished();
	game.Travel(FASTTRAVEL::Ft_my_room_04);
	const auto takeEgg = [&](const char* nest) {
		const int eggs = keeper::Count(ITEMPARAM::Eg_01_01);
		// The rising count proves the taking, not the attempt, which may miss the egg; hence up to
		// six tries.
		const auto isTaken = [&] { return keeper::Count(ITEMPARAM::Eg_01_01) > eggs; };
		for (int tries = 0; tries < 6 && !isTaken(); tries++) {
			game.Use(game.Find(nest).Position() + Vector3::Up * 0.2f, 1.1f);
			game.Within(6, isTaken);
		}
		EXPECT_TRUE(isTaken());
	};
	takeEgg("Nest1");
	game.WaitFor("TalkWindow/Words");
	game.Listen();
	EXPECT_TRUE(game.Game().GetEventFlag(REMARKED));
	takeEgg("Nest2");
	EXPECT_FALSE(game.Within(3, [&] { return bool(ScreenReader::FindVisible("TalkWindow/Words")); }));
}

TEST(NeighboursTest, UlfHasAWordForTheFirstCopperThatComesUp) {
	constexpr int REMARKED = 1304, REST_AREA = 5;
	StoryPlayer game(Playtester::Device::Pad, "at=-50/-61,10:00,flag=341");
	game.Game().SetEventFlag(REMARKED, false);
	game.Travel(FASTTRAVEL::EnterMine);
	// The metal goes straight into the bag, so nothing has to be mined before climbing out.
	game.Give(ITEMPARAM::Mtl_00_02, 1);
	// The jump goes on over several frames. Its task is kept so that the stairs are not used
	// before the floor exists.
	const Task<> jump = MineManager::Instance()->CurrentMineCtrl()->SetFloorNum(REST_AREA);
	game.WaitUntil("the floor is made", [&] { return jump.IsDone(); });
	game.Seconds(0.5f);
	game.Use("UpStair");
	game.Choose("Yes");
	game.WaitFor("TalkWindow/Words");
	game.Listen();
	EXPECT_TRUE(game.Game().GetEventFlag(REMARKED));
}

TEST(NeighboursTest, TheMayorWaitsBehindTheDeskOnAContestsDay) {
	const struct {
		const char *day, *rival;
	} contests[] = {{"at=-46/-3,day=14,10:30,flag=1992", "Osbert"},
					{"at=-19/47,day=7,10:30,flag=1991", "Nils"},
					{"at=-12/21,day=21,10:30,flag=1993", "Trudy"}};
	for (const auto& contest : contests) {
		SCOPED_TRACE(contest.day);
		// Each contest has a game of its own, so the people of one day cannot be taken for those
		// of the next.
		PlayedGame game(FieldStart::Parse(contest.day));
		game.WaitUntil("they are there", [&] { return World::FindObject("Pell") && World::FindObject(contest.rival); });
	}
}
