/*
 * Plays ordinary moments of a day from start to end: giving a present, finding a door shut,
 * collapsing. Every test starts its own game from a line of words that sets place, day or hour,
 * acts through the player's controls or state, and waits for the event to pass before it checks
 * what is left in the bag, on the map or in the calendar.
 */
#include "game/chara/npc/NpcInfo.h"
#include "game/field/PartMapManager.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/NpcNoteParamKeys.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;

TEST(DailyRound, AVillagerTakesOnePresentADay) {
	constexpr auto EGG = ITEMPARAM::Eg_01_01;
	StoryPlayer game(Device::Touch, "Ft_room_06,10:00");
	const auto hearts = [&] { return game.Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Unq_06); };
	// Puts the egg into the hand anew each time, so that both offers are alike up to the
	// villager's reply.
	const auto offer = [&] {
		PlayerManager::Instance()->Player()->HandItemCtrl().SetHandItem(EGG);
		game.Seconds(1);
		game.Expect("it is in the hand", PlayerManager::Instance()->Player()->HandItem == EGG);
		game.Use("Dorrit", 2.2f);
		game.WaitFor("TalkWindow/Next");
		game.Listen();
	};
	const int eggs = game.Has(EGG);
	const float before = hearts();
	offer();
	const float after = hearts();
	EXPECT_GT(after, before);
	offer();
	EXPECT_EQ(hearts(), after);
	// Two offers but one egg less: the second was refused, and the egg stayed with the player.
	EXPECT_EQ(game.Has(EGG), eggs - 1);
}

TEST(DailyRound, APresentGoesBackIntoTheBagWhenItsTakerLeaves) {
	constexpr auto EGG = ITEMPARAM::Eg_01_01;
	// Each round needs a new game, as the villager is destroyed in it.
	for (const float seconds : {0.1f, 0.5f}) { // while they turn round, and while the player holds it out
		StoryPlayer game(Device::Pad, "Ft_testmode,day=2,9:00,at=-50/57");
		chara::Player& player = *PlayerManager::Instance()->Player();
		const int eggs = game.Has(EGG);
		player.HandItemCtrl().SetHandItem(EGG);
		game.Seconds(1);
		game.WalkTo(game.Find("Eskil").Position(), 1.2f);
		game.Press(PadButton::A);
		game.WaitUntil("it is offered", StoryPlayer::IsInEvent);
		game.Seconds(seconds);
		// The event loses its partner halfway and has to end by itself. Otherwise the wait below
		// would fail.
		game.Find("Eskil").Destroy();
		game.WaitUntil("the player is free", [] { return !StoryPlayer::IsInEvent(); });
		game.Seconds(2);
		// The egg must be neither lost nor left in the hand.
		EXPECT_EQ(game.Has(EGG), eggs);
		EXPECT_EQ(player.HandItem, ITEMPARAM::None);
		EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
	}
}

TEST(DailyRound, ShutDoorsSayWhy) {
	const struct {
		const char *start, *answer;
		Vector3 door;
	} cases[] = {
		{"Ft_house_06,23:00", "Somebody is snoring", {-34, 2, -10}},
		{"Ft_Front_Mine,10:00", "Closed for now", {-50, 7, -63}},
	};
	for (const auto& [start, answer, door] : cases) {
		StoryPlayer game(Device::Pad, start);
		game.WalkTo(door, 0.1f);
		game.WaitFor(answer);
		game.Listen();
		// Still on the field map, so the door gave its answer and let nobody in.
		EXPECT_TRUE(PartMapManager::Instance()->IsFieldMap());
	}
}

TEST(DailyRound, WhoCollapsesWakesUpAtHome) {
	StoryPlayer game(Device::Touch, "15:00");
	// While this is true a collapse is ignored, so it has to be cleared before the health drops to
	// 0.
	game.Game().PlayerInfo().DEBUG_IgnoreBreakDown = false;
	game.Game().PlayerInfo().SetHp(0);
	game.WaitUntil("the player falls", StoryPlayer::IsInEvent);
	game.Listen();
	EXPECT_EQ(game.Game().Date()._day, 1);
	EXPECT_GT(game.Game().PlayerInfo().Hp(), 0);
	game.LeaveRoom();
}

} // namespace
