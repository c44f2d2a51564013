/*
 * Starts the game at a given chapter, brings the player into a situation that the story might trip
 * over, and checks that the story goes on. Begin builds the game from the flags of the chapters
 * before it and has to come first, since the other helpers work on the game it creates. Most tests
 * end in ExpectToGoOnWith, which looks at the next to-do and at whether the player can move again.
 * The flags passed to Begin tell how far the chapter has got: 231 is the first beat of chapter 3,
 * 242 the second of chapter 4.
 */
#include "engine/world/World.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/gimmick/stone/Stone.h"
#include "game/items/DropIconItemInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EventList_Chapter03.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "masterdata/SoundFile.h"
#include "tests/FreshSaves.h"
#include "tests/barn/Keeper.h"
#include "tests/story/Chapters.h"
#include "tests/trials/Settler.h"
#include "tests/trials/Trial.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Kind = CHARACTERPARAM;

bool IsRiding() { return PlayerManager::Instance()->Player()->IsRiding(); }

// The story goes on, whatever else the player is in the middle of.
class AwkwardMoments : public testing::Test {
protected:
	// The extra words are appended to those of Before, so they have to begin with a comma. The
	// reference points into the fixture and holds until the next Begin or the end of the test.
	Settler& Begin(int chapter, const std::string& more = "") {
		_game.emplace(chapters::Before(chapter) + more);
		_game->Skips = true;
		chapters::Prepare(*_game, chapter);
		// Prepare has just handed out the chapter's first to-do as new. If the flag of the first
		// beat is set, that to-do has to be finished by hand: for chapter 4 that is flag 241 and
		// to-do 406.
		if (_game->Game().GetEventFlag(201 + 10 * chapter)) { // Its morning is behind.
			_game->Game().QuestInfo().SetQuestOrder(quest::QuestOrder::Finished, Request::Defs(100 * chapter + 6),
													true);
		}
		return *_game;
	}

	// Needs a game from Begin, and the player where the horse is to come. The left trigger calls
	// it, and Listen sits through whatever is said on mounting.
	void Mount() {
		keeper::Keep(Kind::Hrs_01, "Horse");
		_game->Seconds(1);
		_game->Press(PadButton::LeftTrigger);
		_game->WaitUntil("the player has mounted", IsRiding);
		_game->Listen();
	}

	// The to-do alone would not show a player who is stuck, so control, buttons and actual steps
	// are checked too.
	void ExpectToGoOnWith(Request::Defs next) {
		EXPECT_EQ(_game->Task(), next);
		_game->WaitUntil("the player is free", trial::IsPlayerFree, 5);
		EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns()) << "the buttons for bag and menu are back";
		const Vector3 place = _game->Position();
		// One side may be blocked by a wall or a table, so the other way is tried if the first
		// push got the player less than half a metre.
		for (const float way : {1, -1}) {
			if (Distance(_game->Position(), place) < 0.5f) _game->Push({way, 0}, 0.6f);
		}
		EXPECT_GT(Distance(_game->Position(), place), 0.5f);
	}

private:
	// Empty until Begin, because the words the game starts with differ from test to test.
	std::optional<Settler> _game;
};

TEST_F(AwkwardMoments, AMorningComesAfterACollapse) {
	Settler& game = Begin(3);
	game.Game().PlayerInfo().SetHp(0);
	game.WaitUntil("the player collapses", StoryPlayer::IsInEvent);
	game.Listen();
	game.LeaveRoom();
	ExpectToGoOnWith(Request::Que_Ch03_01);
}

TEST_F(AwkwardMoments, ARiderBringsTheBottle) {
	// Three of the chapter's four beats are behind. Filling the bottle and riding to this spot
	// ends the chapter, so the next to-do belongs to chapter five.
	Settler& game = Begin(4, ",flag=241,flag=242,flag=243");
	game.FillBottle();
	game.Jump({-4, 7.2f, -52});
	Mount();
	game.Walk({24, 7, -52}, 1.5f);
	ExpectToGoOnWith(Request::Que_Ch05_06);
}

TEST_F(AwkwardMoments, ARiderIsTakenIntoTheInnForATalk) {
	Settler& game = Begin(4, ",flag=241,day=2"); // Rosalba's day off
	game.SetClock(12);
	game.Jump({-46, 2.2f, 0});
	Mount();
	game.Approach("Rosalba", 2);
	game.Listen();
	ExpectToGoOnWith(Request::Que_Ch04_02);
	game.LeaveRoom();
	// The talk took the player indoors without the horse. It must still answer the call once the
	// player is outside again.
	game.Press(PadButton::LeftTrigger);
	game.WaitUntil("the horse still comes", IsRiding);
}

TEST_F(AwkwardMoments, ARiderReachesTheJetty) {
	Settler& game = Begin(9, ",flag=291,flag=292");
	game.Jump({-50, 0.8f, 44});
	Mount();
	game.Walk({-50, 1, 55}, 1.5f);
	ExpectToGoOnWith(Request::Que_Ch09_03);
}

TEST_F(AwkwardMoments, BrunasHenFindsHerPlaceTaken) {
	Settler& game = Begin(3, ",flag=231,flag=324");
	// These two are there before Bruna's own hen, which has to be taken in as the third.
	for (const char* name : {"Pip", "Pop"}) keeper::Keep(Kind::Ckn_01, name);
	game.Visit("Bruna");
	for (int night = 0; night < 3; night++) {
		game.TendHens();
		game.Night();
	}
	EXPECT_EQ(keeper::Houses().AllAnimals().size(), 3u) << "they make room";
	const FreshSaves saves;
	game.SaveAndLoad();
	ExpectToGoOnWith(Request::Que_Ch03_02);
}

TEST_F(AwkwardMoments, TheWeddingAndANewChapterFallOnOneMorning) {
	Settler& game = Begin(8, ",flag=322,flag=323,flag=741,flag=742,flag=743,flag=748,flag=781");
	// 207 marks the end of chapter seven. Begin(8) has set it, and without it chapter eight can't
	// start during the nights that lead up to the wedding.
	game.Game().SetEventFlag(207, false); // The chapter is held back until that morning.
	game.Game().NpcInfo().SetFavorability(NPCNOTEPARAM::Brd_01, 8);
	// Stops at the talk that brings the engagement, and after three at the latest. The assertion
	// ends the test there, as the rest depends on it.
	for (int talks = 0; talks < 3 && !game.Game().GetEventFlag(749); talks++) game.Visit("Hedda");
	ASSERT_TRUE(game.Game().GetEventFlag(749)) << "they are engaged";
	for (int night = 0; night < 2; night++) game.Night();
	ASSERT_FALSE(game.Game().GetEventFlag(52));
	// Given back just before the last night, so that the chapter and the wedding fall on the same
	// morning. The check above makes sure that the wedding hasn't come earlier.
	game.Game().SetEventFlag(207, true);
	game.GoHome();
	game.Sleep(false);
	game.WalkTo({0, 0, 300.2f}, 0.1f);
	game.Listen();
	game.WaitFor("Endroll");
	game.Seconds(1);
	game.Confirm();
	// The player starts near z = 300. If the push were obeyed during the night, these three
	// seconds would carry them towards the door, below 290.
	game.Push({0, -1}, 3); // towards the door, while the night passes
	EXPECT_GT(game.Position().z, 290) << "nobody walks in their sleep";
	game.Listen();
	EXPECT_TRUE(game.Game().GetEventFlag(52));
	EXPECT_EQ(game.Task(), Request::Que_Ch08_01) << "Ulf has come first";
	game.LeaveRoom();
	ExpectToGoOnWith(Request::Que_Ch08_01);
}

TEST_F(AwkwardMoments, ASceneThatLeadsOutOfAHouseKeepsItsTune) {
	constexpr auto duchessTakesTheAir = EVENTLIST_CHAPTER03::ch03_91uws03ori;
	Settler& game = Begin(3, ",flag=231,flag=232,flag=324,flag=541");
	// With skipping off the scene halts at its first line, and the tune can be read while it is
	// still going on.
	game.Skips = false;
	game.Travel(FASTTRAVEL::Ft_room_05);
	evet::EventManager::Instance()->AddNextEvent(duchessTakesTheAir, nullptr);
	game.WaitFor("TalkWindow/Next");
	EXPECT_EQ(game.Game().CurrentBGM, SOUNDFILE::BGM_013);
}

TEST_F(AwkwardMoments, NobodyAtTheInnListensIn) {
	// Counts characters from the uid Mb_adl_M_01_01 upwards whose object is active, so diners who
	// are merely hidden count as gone.
	const auto diners = [] {
		return std::ranges::count_if(World::FindAll<chara::NpcCharacter>(), [](const auto& one) {
			return one->Host().IsActive() && one->Param().uid >= Kind::Mb_adl_M_01_01;
		});
	};
	Settler& game = Begin(4, ",flag=241");
	game.Skips = false;
	game.SetClock(13);
	game.Travel(FASTTRAVEL::Ft_room_05);
	game.WaitUntil("they are at lunch", [=] { return diners() > 1; });
	game.Meet("Rosalba");
	game.WaitFor("TalkWindow/Next");
	EXPECT_EQ(diners(), 0);
	game.Listen();
	game.WaitUntil("they are at lunch again", [=] { return diners() > 1; });
}

TEST_F(AwkwardMoments, ASpouseTakesTheGoods) {
	Settler& game = Begin(9, ",flag=291,flag=292,flag=322,flag=323,flag=52,flag=768,flag=769");
	game.Game().PlayerInfo().ParentType = Kind::Mrk_01_01;
	game.Jump({-50, 0.8f, 46});
	game.Walk({-50, 1, 56}, 1);
	game.Give(ITEMPARAM::Mtl_00_05, 1);
	game.Night();
	game.SetClock(12);
	game.Visit("Paloma");
	ExpectToGoOnWith(Request::Que_Ch09_09);
}

TEST_F(AwkwardMoments, AGuestOfHatDayHasTimeAfterwards) {
	// Day 24 at eleven o'clock falls into the hours of HatDay. Walking to its middle joins it and
	// sets flag 371, and walking back leaves it before Ulf is visited.
	Settler& game = Begin(5, ",flag=251,flag=341,day=24");
	game.SetClock(11);
	game.Jump({30, 2.2f, 2});
	game.Walk({30, 2, 16}, 2);
	ASSERT_TRUE(game.Game().GetEventFlag(371));
	game.Walk({30, 2, 2}, 1);
	game.Visit("Ulf");
	ExpectToGoOnWith(Request::Que_Ch05_02);
}

TEST_F(AwkwardMoments, TheMayorHasTimeOnTheDayOfHerJudging) {
	Settler& game = Begin(10, ",flag=301,day=14");
	game.SetClock(13);
	game.Visit("Pell");
	ExpectToGoOnWith(Request::Que_Ch10_02);
}

TEST_F(AwkwardMoments, WhoeverWontWaitForTheNightIsAskedAgain) {
	Settler& game = Begin(8, ",flag=281,flag=282");
	// Skipping is off so that the question stays on screen and "Come back later" can be chosen.
	game.Skips = false;
	game.Jump({-40, 7.2f, -52});
	game.WalkTo({-50, 7, -55}, 1);
	game.Go("Come back later");
	game.Listen();
	// While the player stays on the spot, the question must not come up again and again. It takes
	// a step away and back, as below, to be asked anew.
	EXPECT_FALSE(game.Within(30, StoryPlayer::IsInEvent));
	game.Skips = true;
	game.Walk({-40, 7, -52}, 1);
	game.Walk({-50, 7, -55}, 1);
	ExpectToGoOnWith(Request::Que_Ch08_09);
}

TEST_F(AwkwardMoments, AGiftThatTheBagCannotHoldLiesAtThePlayersFeet) {
	Settler& game = Begin(3, ",flag=231,flag=324");
	// Gives exactly as many weeds as still fit, which leaves no room for Bruna's gift.
	game.Give(ITEMPARAM::Weed, game.Game().ItemInfo().GetRemainCapacityOfItem(ITEMPARAM::Weed));
	game.Visit("Bruna");
	game.Seconds(2);
	const auto drop = game.Game().DropItemInfo().GetDropItemInfo(0);
	EXPECT_TRUE(drop.Active && drop.ID == ITEMPARAM::Food_01 && Distance(drop.Position, game.Position()) < 3);
	ExpectToGoOnWith(Request::Que_Ch03_02);
}

TEST_F(AwkwardMoments, TheRockfallIsBrokenBeforeWinnieAsks) {
	Settler& game = Begin(5);
	// A blow can destroy a stone, after which its Ref turns false. That is why the Ref is tested
	// before each use, both here and between the blows, of which each rock gets eight at most.
	for (const Ref<Stone>& rock : World::FindAll<Stone>()) {
		if (!rock || Distance(rock->Host().Position(), Vector3(-50, 7, -59)) > 4) continue;
		for (int blows = 0; blows < 8 && rock; blows++) game.Strike(rock->Host().Position());
	}
	game.Night();
	ExpectToGoOnWith(Request::Que_Ch05_07);
}

TEST_F(AwkwardMoments, EachContestTakesEntriesOnceItIsOpen) {
	// Each round begins with a night and ends by moving the date on by six, so the desks are
	// visited on days 7, 14 and 21.
	Settler& game = Begin(7, ",day=6");
	keeper::Keep(Kind::Hrs_01, "Horse");
	for (const char* desk : {"Fishing_Desk", "Judging_Desk", "Race_Desk"}) {
		game.Night();
		game.SetClock(10, 10);
		game.Travel(FASTTRAVEL::Ft_Area_001_01);
		game.StandBefore(game.Find(desk).Position(), 3);
		game.Approach(desk, 1.7f);
		// The number of lines before the question differs, so it confirms up to nine of them and
		// gives the answers three seconds to appear each time. WaitFor then settles whether they
		// came.
		for (int lines = 0;
			 lines < 9 && !game.Within(3, [] { return bool(ScreenReader::FindVisible("Answer1")); }); lines++)
			game.Confirm();
		game.WaitFor("Answer1", 1);
		game.Seconds(1);
		// Turns the offer down, so that the player is free for the next desk.
		game.Back();
		game.Listen();
		game.Game().SetDate(game.Game().Date()._month, game.Game().Date()._day + 6);
	}
}

}
