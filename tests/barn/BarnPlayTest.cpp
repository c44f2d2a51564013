#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/dialog/InputFieldDialog.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/PlayedGame.h"
#include "tests/barn/Keeper.h"

#include <gtest/gtest.h>

using namespace keeper;
using Device = Playtester::Device;
using Kind = CHARACTERPARAM;
using State = chara::AnimalData::AnimalState;

namespace {

chara::Player& ThePlayer() { return *PlayerManager::Instance()->Player(); }

class BarnPlay : public testing::TestWithParam<Device> {
protected:
	BarnPlay() {
		game.SetDevice(GetParam());
		EmptyBag();
	}

	void Settle() {
		game.WaitUntil("the player is free", [] {
			return !evet::EventManager::Instance()->EventIsRunning() && !PartMapManager::Instance()->IsRunning();
		});
		game.Seconds(0.3f);
	}
	void Travel(FASTTRAVEL::Defs to) {
		PartMapManager::Instance()->RequestFastTravel(to);
		Settle();
	}
	// Uses something until the deed is done. An animal may have stepped aside at the first try.
	void Work(std::string_view deed, Delegate<Vector3()> place, Delegate<bool()> isDone) {
		for (int tries = 0; tries < 3 && !isDone(); tries++) {
			game.Use(place(), 1.1f);
			game.Within(8, isDone);
		}
		game.Expect(deed, isDone());
		Settle();
	}
	void Tend(std::string_view deed, const farm::Animal& animal, Delegate<bool()> isDone) {
		Work(deed, [&] { return animal->NpcAnimal()->Host().Position() + Vector3::Up * 0.3f; }, isDone);
	}
	void WorkAt(std::string_view deed, std::string_view object, Delegate<bool()> isDone) {
		Work(deed, [&] { return game.Find(object).Position() + Vector3::Up * 0.2f; }, isDone);
	}

	// Before the door of the smallest barn.
	PlayedGame game{FieldStart::Parse("Ft_my_house_04,flag=324,8:00")};
};

}

INSTANTIATE_TEST_SUITE_P(, BarnPlay, testing::Values(Device::Touch, Device::Pad),
						 [](const auto& test) { return test.param == Device::Touch ? "ByTouch" : "ByPad"; });

TEST_P(BarnPlay, TheMorningsWork) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow"), sheep = Keep(Kind::Sep_01, "Sheep"),
					   hen = Keep(Kind::Ckn_01, "Hen");
	for (const farm::Animal& animal : {cow, hen}) animal->Ex_SetHarvestPoint(100);
	Houses().OnDayFinished();
	for (const auto tool : {ITEMPARAM::Milker_01, ITEMPARAM::Scissors_01, ITEMPARAM::Brush_01, ITEMPARAM::Fork_01})
		Give(tool);
	Give(ITEMPARAM::Food_01, 3);
	Travel(FASTTRAVEL::Ft_my_room_04);

	Tend("the cow is milked", cow, [] { return Count(ITEMPARAM::Mk_01_01) == 1; });
	Tend("the cow is brushed", cow, [&] { return cow->Love() == 2; });
	Tend("the sheep is shorn", sheep, [&] { return sheep->CharaId() == Kind::Ser_01 && sheep->NpcAnimal(); });
	EXPECT_EQ(Count(ITEMPARAM::WL_01_01), 1);
	WorkAt("the egg is taken", "Nest1", [] { return Count(ITEMPARAM::Eg_01_01) == 1; });
	WorkAt("a pile is cleared", "Ob_ntt_dt_01_01", [] { return Count(ITEMPARAM::RoomDirt_01) == 1; });
	WorkAt("a trough is filled", "Trough", [] { return Count(ITEMPARAM::Food_01) == 2; });
	game.WalkTo(game.Find("Bed2").Position());
	game.WaitUntil("somebody has come to eat", [] { return Trough(0).FoodCount() == 0; });
	EXPECT_EQ(cow->Hungry() + sheep->Hungry() + hen->Hungry(), 2);
}

TEST_P(BarnPlay, AHenIsStrokedCarriedAndPutDown) {
	const farm::Animal hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	Tend("it is stroked", hen, [&] { return hen->Love() == 2; });
	Tend("it is carried", hen, [] { return ThePlayer().IsCarrying(); });
	game.WalkTo(game.Find("Bed1").Position());
	EXPECT_GT(hen->NpcAnimal()->Host().Position().y, 0.4f);
	GetParam() == Device::Touch ? game.Tap("CommonButton") : game.Press(PadButton::B);
	game.WaitUntil("it is put down", [] { return !ThePlayer().IsCarrying(); });
	Settle();
	EXPECT_LT(hen->NpcAnimal()->Host().Position().y, 0.2f);
	EXPECT_EQ(hen->Love(), 3);
}

TEST_P(BarnPlay, TheBellLetsThemOutAndCallsThemIn) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow");
	GameInfo::Instance()->SetEventFlag(TableAccessor::TipsDialogParam()->showFlag(TIPSDIALOGPARAM::Tips_Anim_005),
									   true);
	WorkAt("they are out", "GrazingBell", [&] { return bool(cow->NpcAnimal()); });
	game.Seconds(55);
	EXPECT_EQ(cow->Health(), 53) << "An hour of grazing";
	WorkAt("they are in", "GrazingBell", [&] { return !cow->NpcAnimal(); });
	EXPECT_EQ(cow->State(), State::InHouse);
}

TEST_P(BarnPlay, AHorseComesToTheFluteCarriesThePlayerToTheShopAndWaitsThere) {
	const farm::Animal horse = Keep(Kind::Hrs_01, "Horse");
	game.WalkTo({71, 2, 0});
	GetParam() == Device::Touch ? game.Choose("Blow") : game.Press(PadButton::LeftTrigger);
	game.WaitUntil("the player has mounted", [] { return ThePlayer().IsRiding(); });
	Settle();
	const Vector3 door{-34, 2, -10};
	for (const Vector3 place : {Vector3{10, 2, 0}, Vector3{-20, 2, 0}, door + Vector3{0, 0, 4}})
		game.WalkTo(place, 1.5f, 30);
	EXPECT_TRUE(ThePlayer().IsRiding());
	Work(
		"the player is in the shop", [&] { return door + Vector3::Up; },
		[] { return !PartMapManager::Instance()->IsFieldMap(); });
	EXPECT_FALSE(ThePlayer().IsRiding());

	Travel(FASTTRAVEL::Ft_house_06);
	ASSERT_TRUE(horse->NpcAnimal());
	EXPECT_TRUE(horse->NpcAnimal()->Host().IsActive());
	EXPECT_LT(Distance(horse->NpcAnimal()->Host().Position(), door), 7);
}

TEST_P(BarnPlay, AnExhaustedRiderGetsOffBeforeCollapsing) {
	Keep(Kind::Hrs_01, "Horse");
	game.WalkTo({71, 2, 0});
	GetParam() == Device::Touch ? game.Choose("Blow") : game.Press(PadButton::LeftTrigger);
	game.WaitUntil("the player has mounted", [] { return ThePlayer().IsRiding(); });
	Settle();
	GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown = false;
	GameInfo::Instance()->PlayerInfo().SetHp(0);
	game.WaitUntil("the player collapses", [] { return ThePlayer().CurrentState() == ACTIONSTATEID::BreakDown; });
	EXPECT_FALSE(ThePlayer().IsRiding());
	const auto isUp = [] {
		return GameInfo::Instance()->Date()._day == 1 && ThePlayer().CurrentState() == ACTIONSTATEID::Wait;
	};
	for (int tries = 0; tries < 60 && !game.Within(1, isUp); tries++) game.Confirm();
	EXPECT_TRUE(isUp());
	game.Seconds(10);
	EXPECT_FALSE(PartMapManager::Instance()->IsFieldMap());
}

TEST_P(BarnPlay, TheBookRenamesAndReleases) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow"), hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	game.Use(game.Find("AnimalBook").Position() + Vector3::Up * 0.6f, 1);
	game.Choose("Rename");
	game.WaitFor("What shall it be called?");
	game.Seconds(0.5f);
	game.Type("Clover");
	game.Choose("OK");
	game.Choose("Yes");
	game.WaitUntil("it has its name", [&] { return cow->Name() == "Clover"; });
	game.Choose("Say goodbye");
	game.Choose("Yes");
	game.WaitUntil("the hen is left", [&] { return Houses().AllAnimals() == std::vector{hen}; });
	game.Seconds(0.5f);
	EXPECT_EQ(game.TextOf("Called"), "Hen");
	GetParam() == Device::Touch ? game.Choose("Close") : game.Press(PadButton::B);
	Settle();
}

TEST(Barn, TheMorningTellsOfTheSickAndAsksForTheNameOfAChick) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,flag=324,23:58"));
	DebugRoot::Instance()->SetIsEnableDayFinish(true); // as in an ordinary game
	Keep(Kind::Cow_01, "Clover")->SetHealth(10);
	Houses().SetEggInfo(0, ITEMPARAM::Eg_01_01);
	Barn().EggInfos.front()._day = 2;
	bool hasHeardOfClover = false;
	const auto asksForAName = [] { return bool(World::Find<InputFieldDialog>()); };
	for (int turns = 0; turns < 60 && !asksForAName(); turns++) {
		game.Seconds(1.5f);
		hasHeardOfClover |= ScreenReader::Describe().find("Clover won’t get up") != std::string::npos;
		if (!asksForAName()) game.Confirm();
	}
	EXPECT_TRUE(hasHeardOfClover);
	game.Seconds(1);
	game.Type("Pip");
	game.Choose("OK");
	game.WaitUntil("the chick has its name", [] { return Houses().AllAnimals().back()->Name() == "Pip"; });
	EXPECT_EQ(Houses().AllAnimals().back()->CharaId(), Kind::Cik_01);
}

TEST(Barn, LosesNoAnimalAndNoFeedWhenItIsEnlarged) {
	PlayedGame game(FieldStart::Parse("Ft_my_house_04,flag=324"));
	for (const auto kind : {Kind::Cow_01, Kind::Sep_01, Kind::Ckn_01, Kind::Slk_01}) Keep(kind, "Somebody");
	for (int i = 0; i < 4; i++) Trough(i).SetFoodCount(1);
	GameInfo::Instance()->SetEventFlag(325, true);
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_room_05);
	game.WaitUntil("the player is in the barn", [] { return !PartMapManager::Instance()->IsRunning(); });

	for (const farm::Animal& animal : Houses().AllAnimals()) EXPECT_TRUE(animal->NpcAnimal());
	int filled = 0;
	for (const auto& trough : game.Find("Troughs").GetAllBelow<farm::FoodSlot>()) filled += trough->Host().ChildCount();
	EXPECT_EQ(filled, 4);
}
