/*
 * Brings up a child in the running game and checks how it is fed, comforted, carried and put to
 * bed, how the spouse shares in this, and what nights, journeys, a save and a new game leave
 * behind. A test opens a Household at a place and hour, commonly sets the family's phase, and then
 * acts through the player's controls or queues an event directly. Child() holds the child's state,
 * while its figure in the room is looked up by name, and the tests check one against the other.
 * Figures must be present before ActionOf or Distance is asked about them.
 */
#include "engine/animation/Animator.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/family/ChildContainer.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/family/FamilyManagerRoom.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/ItemInfo.h"
#include "game/production/HomeCraftInfo.h"
#include "game/production/MachineBalloon.h"
#include "masterdata/EventList.h"
#include "masterdata/FertilizerMachineParam.h"
#include "masterdata/NpcNoteParamKeys.h"
#include "tests/chara/family/Household.h"

namespace {

using Phase = Household::Phase;
using Device = Playtester::Device;
constexpr ITEMPARAM::Defs PORRIDGE = chara::ChildContainer::BABY_FOOD;

chara::ChildInfo& Child() { return Household::Child(); }
ACTIONSTATEID::Defs ActionOf(const char* name) {
	return Household::Find(name).Get<chara::CharacterBase>()->StateMachine()->BaseState();
}
float Distance(const char* name, const char* other) {
	return (Household::Find(name).Position() - Household::Find(other).Position()).Length();
}

// Goes to the child, in the cradle or on the floor, and does what offers itself.
void Tend(Household& game) {
	game.Use(Child().InBed ? "BabyBed" : "Child", 1.05f);
	// The start is awaited first, because the household is still idle just after the button is
	// pressed and the second wait would end at once.
	game.WaitUntil("the player sees to the child", [] { return Household::Events().EventIsRunning(); });
	game.WaitUntil("that is done", Household::IsIdle);
}

class ChildCare : public testing::TestWithParam<std::tuple<Phase, Device>> {};

// Two phases by two devices make four runs, with names such as DecideNameByTouch.
INSTANTIATE_TEST_SUITE_P(Of, ChildCare,
						 testing::Combine(testing::Values(Phase::DecideName, Phase::Walk),
										  testing::Values(Device::Touch, Device::Pad)),
						 [](const auto& test) {
							 return Format("{}By{}", EnumName(std::get<Phase>(test.param)),
										   EnumName(std::get<Device>(test.param)));
						 });

TEST_P(ChildCare, ItIsPlayedWithFedAndComforted) {
	Household game("Ft_my_house_03,11:00");
	game.SetDevice(std::get<Device>(GetParam()));
	game.StartFamily(std::get<Phase>(GetParam()));

	Tend(game);
	EXPECT_FLOAT_EQ(game.Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Child), chara::ChildInfo::LoveGara);

	game.Give(PORRIDGE, 2);
	Child().DebugForceHungry();
	game.Seconds(0.5f);
	Tend(game);
	EXPECT_FALSE(Child().IsHungry());
	// Two portions were given, and one meal must use up exactly one.
	EXPECT_EQ(game.Game().ItemInfo().GetHaveItem(PORRIDGE), 1);
	// After the meal a baby must lie in its cradle again and an older child must be out of it; the
	// one comparison covers both phases.
	EXPECT_EQ(Child().InBed, Child().IsBaby());

	Child().DebugForceCry();
	game.Seconds(0.5f);
	EXPECT_EQ(ActionOf("Child"), ACTIONSTATEID::ChildCry);
	Tend(game);
	ASSERT_TRUE(Child().Hugged);
	// Being picked up doesn't end the crying at once. It still cries in the player's arms, and the
	// wait below sees it calm down.
	EXPECT_TRUE(Child().IsCring());
	game.WaitUntil("it is comforted", [] { return !Child().IsCring(); });

	game.WalkTo({0, 0, 298.5f});
	// Pushes on at the wall of the room with the child in arms. The room must still exist
	// afterwards, or the player has been let out with it.
	game.Push({0, -1}, 1.5f);
	game.SitThrough();
	ASSERT_TRUE(chara::FamilyManager::ExistsInstanceRoom()) << "the door has let the child out";

	game.Use("BabyBed", 1.05f);
	game.WaitUntil("it is put down", [] { return !Child().Hugged && Household::IsIdle(); });
	// The ways part here: a baby stays where it was laid, while an older child must leave the
	// cradle and reach the floor by itself.
	if (Child().IsBaby()) {
		EXPECT_LT(Distance("Child", "InCradle"), 0.05f);
	} else {
		game.WaitUntil("it is on the floor again",
					   [] { return !Child().InBed && Child().Child->Host().Position().y < 0.1f; });
	}
}

TEST(Child, ItsParentsLearnAtOnceWhatItNeeds) {
	constexpr int32_t BIRTH = 20101;
	Household game("Ft_my_house_03,8:00");
	// Gives the machine work before the scene, so that there is a balloon for the scene to hide.
	game.Game().HomeCraftInfo().SetFertilizerData({FERTILIZERMACHINEPARAM::Fertilizer_001, 1, 600, 1});
	game.StartFamily(Phase::DecideSex);
	const auto balloon = game.Find("FertilizerMachine").GetBelow<craft::CraftBalloon>();
	const auto isOverhead = [&] { return balloon->CurrentState() != craft::CraftBalloon::State::Hide; };
	game.WaitUntil("the machine has its balloon", isOverhead);

	game.Events().AddNextEvent(BIRTH, nullptr);
	game.WaitFor("TalkWindow/Next");
	EXPECT_FALSE(isOverhead()) << "it hangs over the scene";
	const auto isExplained = [] { return bool(ScreenReader::FindVisible("A little one")); };
	// Up to 60 rounds of half a second. The scene asks for input on its way, and that dialog wants
	// OK where the talk wants a confirmation.
	for (int i = 0; i < 60 && !game.Within(0.5f, isExplained); i++) {
		if (Household::Shows("InputFieldDialog"))
			game.Choose("OK");
		else
			game.Confirm();
	}
	EXPECT_TRUE(isExplained());
	game.SitThrough();
	game.WaitUntil("the balloon is back", isOverhead);
}

TEST(Child, TheSpouseComfortsItAndEverybodyGoesToBed) {
	Household game("Ft_my_house_03,19:35");
	game.StartFamily(Phase::Walk);
	game.WaitUntil("the spouse is home", [] { return bool(World::FindObject("Spouse")); });

	Child().DebugSetFallDownTime(0);
	Child().DebugForceFallDown();
	game.WaitUntil("it falls", [] { return ActionOf("Child") == ACTIONSTATEID::ChildFall; });
	// The spouse must come without the player's help; nothing in this test tends to the child.
	game.WaitUntil("the spouse plays with it", [] { return ActionOf("Spouse") == ACTIONSTATEID::Gara; });
	game.WaitUntil("it is comforted", [] { return !Child().IsCring(); });

	game.SetClock(22);
	// Time for both to walk to their beds, since the clock was set forward while they were up.
	game.Seconds(8);
	EXPECT_EQ(ActionOf("Child"), ACTIONSTATEID::SleepingChild);
	EXPECT_LT(Distance("Child", "InCradle"), 0.05f);
	EXPECT_EQ(ActionOf("Spouse"), ACTIONSTATEID::Sleeping);
	EXPECT_LT(Distance("Spouse", "InPartnerBed"), 0.05f);

	game.Sleep();
	game.Seconds(6);
	EXPECT_NE(ActionOf("Spouse"), ACTIONSTATEID::Sleeping);
	game.SetClock(7, 5);
	game.WaitUntil("the child is up", [] { return !Child().InBed; });
}

TEST(Child, WhoComesHomeLateFindsEverybodyInBed) {
	Household game("Ft_my_house_03,22:30");
	game.StartFamily(Phase::Grow);
	// Three seconds are enough because nobody should have to walk: at this hour they must start
	// out in bed. A grown child has a bed of its own instead of the cradle.
	game.Seconds(3);
	EXPECT_LT(Distance("Spouse", "InPartnerBed"), 0.05f);
	EXPECT_LT(Distance("Child", "InChildBed"), 0.05f);
}

TEST(Child, ADayThatEndsElsewhereBringsThePlayerHomeToIt) {
	// The player is in a shop's room when the day ends, so waking in the home room can't come from
	// having been there.
	Household game("late,Ft_room_06");
	game.Sleep();
	EXPECT_EQ(PartMapManager::Instance()->CurrentPlayerPartMapId(), PARTMAP::PCRoom_Lv3);
	EXPECT_TRUE(game.Shows("Child"));
}

TEST(Child, TheSpouseLeavesForWorkAndComesHome) {
	Household game("Ft_my_house_03,7:50");
	game.StartFamily(Phase::DecideName);
	game.Travel(FASTTRAVEL::Ft_my_house_03);
	game.WalkTo({57, 2, -1});
	// Out of doors she is the villager Hedda, at home the figure named Spouse. FindObject is asked
	// first because Find gives a reference and can't report that she is absent.
	game.WaitUntil(
		"she is on her way", [] { return World::FindObject("Hedda") && Household::Find("Hedda").Position().x < 41; },
		60);

	game.SetClock(17, 58);
	// The clock has jumped over most of the day, so the schedules are asked to start afresh from
	// the new time.
	gimmick::GimmickManager::Instance()->CharaSchedule().RequestResetSchedule();
	game.Seconds(5);
	game.WaitUntil(
		"she comes up the road",
		[] { return World::FindObject("Hedda") && Household::Find("Hedda").Position().x > 50; }, 90);
	game.WaitUntil("she has gone in", [] { return !World::FindObject("Hedda"); });
	game.Travel(FASTTRAVEL::Ft_my_room_03);
	game.WaitUntil("she is at home", [] { return bool(World::FindObject("Spouse")); });
}

TEST(Child, ABabyThatFallsAsleepOverItsCryingLiesStill) {
	Household game("Ft_my_house_03,11:00");
	game.StartFamily(Phase::DecideName);
	const SceneObject& baby = game.Find("Child");
	const Animator& animator = *baby.Get<Animator>();
	// Copied before the first change of state, as the pose that sleep must bring back.
	const std::string atRest = animator.StateName();
	for (const auto [state, isStill] :
		 {std::pair{ACTIONSTATEID::ChildCry, false}, {ACTIONSTATEID::SleepingChild, true}}) {
		baby.Get<chara::CharacterBase>()->ChangeState(state);
		game.Seconds(1);
		ASSERT_EQ(ActionOf("Child"), state);
		EXPECT_EQ(animator.StateName() == atRest, isStill) << animator.StateName();
	}
}

TEST(Child, ANeedThatIsNotMetCostsTheNightButDoesNotCarryOver) {
	Household game("Ft_my_house_03,11:00");
	game.StartFamily(Phase::DecideName);
	game.Game().NpcInfo().SetFavorability(NPCNOTEPARAM::Child, 1);
	Child().DebugForceHungry();
	game.Sleep();
	EXPECT_FALSE(Child().IsHungry());
	// One night with the need unmet takes 0.1 of the heart set above, 1 to 0.9.
	EXPECT_FLOAT_EQ(game.Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Child), 0.9f);
	// The player has slept badly as well: with a maximum of 100 at most 50 would be left.
	EXPECT_LE(game.Game().PlayerInfo().Hp(), game.Game().PlayerInfo().MaxHp() / 2);

	game.SetClock(17, 30);
	game.Seconds(2);
	// The old hunger was gone in the morning, so this is a new one that comes with the hour, and
	// it brings crying along.
	EXPECT_TRUE(Child().IsHungry());
	EXPECT_TRUE(Child().IsCring());
}

TEST(Child, OneThatIsHeldAtTheDaysEndWakesInItsCradle) {
	Household game("Ft_my_house_03,19:00");
	game.StartFamily(Phase::HiHi);
	game.Events().AddNextEvent(EVENTLIST::Cuddle, &game.Find("Child"));
	// Hugged may be set while the event still runs; both are awaited so that the night doesn't
	// begin in the middle of it.
	game.WaitUntil("it is held", [] { return Child().Hugged && Household::IsIdle(); });

	game.Sleep();
	// The game began on day 0, so this makes sure that a night has passed before the state of the
	// morning is judged.
	ASSERT_EQ(game.Game().Date()._day, 1);
	EXPECT_FALSE(PlayerManager::Instance()->Player()->IsCarrying());
	EXPECT_LT(Distance("Child", "InCradle"), 0.05f);
	EXPECT_TRUE(game.Shows("BagButton"));
}

TEST(Child, OneThatIsHeldOnAJourneyStaysAtHome) {
	Household game("Ft_my_house_03,12:00");
	game.StartFamily(Phase::HiHi);
	game.Events().AddNextEvent(EVENTLIST::Cuddle, &game.Find("Child"));
	game.WaitUntil("it is held", [] { return Child().Hugged && Household::IsIdle(); });

	game.Travel(FASTTRAVEL::Ft_room_06);
	// The journey must free the player's arms, and the bag button must be back; the child itself
	// is looked for at home afterwards.
	EXPECT_FALSE(PlayerManager::Instance()->Player()->IsCarrying());
	EXPECT_TRUE(game.Shows("BagButton"));
	game.Travel(FASTTRAVEL::Ft_my_room_03);
	EXPECT_TRUE(game.Shows("Child"));
}

TEST(Child, TheFamilyGetsUpAfterANightWithASave) {
	Household game("Ft_my_house_03,20:30");
	game.StartFamily(Phase::HiHi);
	game.Use("PlayerBed", 1.4f);
	game.WaitFor("CommonDialog");
	game.Choose("Save first");
	game.Choose("Slot3");
	game.Seconds(5);
	game.Choose("CloseOptions");
	// The night goes on by itself once the options are closed, and this sees it through to the
	// morning.
	game.SitThrough();
	ASSERT_EQ(game.Game().Date()._day, 1);
	game.Seconds(6);
	EXPECT_NE(ActionOf("Spouse"), ACTIONSTATEID::Sleeping);
	EXPECT_EQ(ActionOf("Child"), ACTIONSTATEID::SleepingChild);
}

TEST(Child, ABabyTakesNoPresents) {
	Household game("Ft_my_house_03,11:00");
	game.StartFamily(Phase::DecideName);
	game.Give(ITEMPARAM::Seed_Tnp_01, 1);
	// Counted after the gift to the bag instead of taken as 1, so that seeds already owned don't
	// matter.
	const int32_t seeds = game.Game().ItemInfo().GetHaveItem(ITEMPARAM::Seed_Tnp_01);
	PlayerManager::Instance()->Player()->HandItem = ITEMPARAM::Seed_Tnp_01;
	game.Events().AddNextEvent(EVENTLIST::GiveChildItem, &game.Find("Child"));
	game.WaitFor("Your little one has no use for that yet.");
	game.SitThrough();
	EXPECT_EQ(game.Game().ItemInfo().GetHaveItem(ITEMPARAM::Seed_Tnp_01), seeds);
}

TEST(Child, ANewGameHasNone) {
	Household game("Ft_my_house_03,11:00");
	game.StartFamily(Phase::HiHi);
	game.Game().Initialize();
	game.SetClock(12);
	// Leaves time for hunger, crying or a figure of the old family to turn up in the new game.
	game.Seconds(3);
	EXPECT_FALSE(Child().IsHungry() || Child().IsCring() || Child().Child);

	// Twelve steps forward must come to rest at End and not run past it.
	for (int i = 0; i < 12; i++) Child().GotoNextPhase();
	EXPECT_EQ(Child().Phase(), Phase::End);
}

TEST(Child, PhasesInQuickSuccessionLeaveOneChild) {
	Household game("Ft_my_room_03,11:00");
	// No frame passes between the three, so a figure made for an earlier phase would still be
	// there beside the last one.
	for (const Phase phase : {Phase::DecideName, Phase::HiHi, Phase::Walk}) Child().SetPhase(phase);
	game.Seconds(2);
	const auto children = chara::FamilyManager::InstanceRoom()->Host().GetAllBelow<chara::NpcCharacter>();
	ASSERT_EQ(children.size(), 1u);
	EXPECT_EQ(children[0]->_characterParam, CHARACTERPARAM::Kid_M_02_01);
}

TEST(Child, OnceGrownItTakesOnePresentADay) {
	Household game("Ft_my_house_03,6:30");
	game.StartFamily(Phase::Grow);
	game.WaitUntil("the child is home", [] { return bool(World::FindObject("Child")); });
	game.Give(PORRIDGE, 3);
	const auto hearts = [&] { return game.Game().NpcInfo().GetFavorability(NPCNOTEPARAM::Child); };
	const float before = hearts();

	// Two rounds on one day: the first present is taken, 3 to 2, and the second is answered
	// differently and leaves the 2 untouched.
	for (const int32_t answer : {EVENTLIST::GetGiftNormal, EVENTLIST::GetGiftTwice}) {
		game.Seconds(2);
		PlayerManager::Instance()->Player()->HandItem = PORRIDGE;
		game.Events().AddNextEvent(EVENTLIST::GiveChildItem, &game.Find("Child"));
		// Waits for the answer that follows the giving, since that event is what tells a present
		// accepted from one too many.
		game.WaitUntil("it answers", [=] { return Household::Events().RunningEvent() == answer; });
		game.SitThrough();
		EXPECT_EQ(game.Game().ItemInfo().GetHaveItem(PORRIDGE), 2);
	}
	EXPECT_GT(hearts(), before) << "its page shows them";
}

}
