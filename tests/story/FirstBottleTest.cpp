/*
 * Fills the village's happiness by playing days and checks when a full value turns into a level.
 * The first test repeats one scripted day until the value meets the current limit, then goes to
 * the Inkwell, where the level rises and the value returns to zero. The second adds points
 * directly and looks for them after a night with a save.
 */
#include "engine/script/Script.h"
#include "game/event/lua/LuaManager.h"
#include "game/items/box/DeliveryBoxInfo.h"
#include "game/items/quest/QuestInfo.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/HappinessParam.h"
#include "tests/FreshSaves.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

namespace {

using Person = CHARACTERPARAM;

constexpr auto VILLAGE = HAPPINESSPARAM::HappinessDefault;

quest::QuestInfo& Village() { return StoryPlayer::Game().QuestInfo(); }

// Five talks, a villager's request, five turnips in the shipping box, and bed.
void SpendAnOrdinaryDay(StoryPlayer& game) {
	game.Jump({47, 2, 0});
	for (const auto person :
		 {Person::Ygo_01_01, Person::Brd_01_01, Person::Hrt_01_01, Person::Ana_01_01, Person::Sro_01_01})
		game.TalkTo(person);
	Kestle::Lua::LuaManager::Instance()->Interpreter().Run("Quest.FinishQuest(QuestId.Que_Season01_wil, true)",
														   "a day");
	game.Game().DeliveryBoxInfo().AddDeliveryBoxItemData({ITEMPARAM::CropLv1_Tnp_01, 5});
	game.Game().DeliveryBoxInfo().UpdateDeliverTownId();
	game.NextMorning();
}

void VisitTheInkwell(StoryPlayer& game) {
	game.Jump({16, 7.2f, -52});
	game.WalkTo({24, 7, -52}, 1);
	game.Listen();
}

TEST(FirstBottle, FillsWithinAWeekAndIsCorkedAtTheInkwell) {
	StoryPlayer game(Playtester::Device::Pad, chapters::Before(3) + ",flag=231,flag=232,flag=233");
	Village().ChangeAllQuestOrder(false);
	// Puts the story at the task that waits for the bottle; once it is full the task must move on
	// to Que_Ch03_10 by itself.
	Village().SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch03_09, true);
	SpendAnOrdinaryDay(game);
	VisitTheInkwell(game);
	// The visit alone must not raise the level while the value is short of the limit.
	ASSERT_EQ(Village().GetHappinessLevel(VILLAGE), 0) << "not full yet";

	const auto isFull = [] { return Village().GetHappinessValue(VILLAGE) == Village().GetCurrentLimitHappiness(); };
	// One day is already spent, so counting starts at 2 and at most six more follow, seven in all.
	for (int day = 2; day <= 7 && !isFull(); day++) SpendAnOrdinaryDay(game);
	ASSERT_TRUE(isFull());
	EXPECT_EQ(game.Task(), QUESTPARAM::Que_Ch03_10) << "the task says where to go";
	VisitTheInkwell(game);
	EXPECT_EQ(game.Task(), QUESTPARAM::Que_Ch04_06);
	EXPECT_EQ(Village().GetHappinessLevel(VILLAGE), 1);
	EXPECT_EQ(Village().GetHappinessValue(VILLAGE), 0);
}

TEST(FirstBottle, IsFilledAfterANightWithASave) {
	const FreshSaves saves;
	StoryPlayer game(Playtester::Device::Touch, "Ft_my_room_01,flag=310");
	Village().AddHappinessValue(VILLAGE, 10, false);
	game.Sleep(true);
	// Exactly ten: the night may neither lose points nor add any.
	EXPECT_EQ(Village().GetHappinessValue(VILLAGE), 10);
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
}

}
