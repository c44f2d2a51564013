/*
 * Plays the work with animals in the running game and checks both the world and the records behind
 * it. In the fixture, GiveTo, PickUp and LetOut prepare a deed and hand it to Tend or WorkAt,
 * which name a place for Work; that one tries until a condition holds and then lets things settle.
 * An animal's record lasts, while its body, NpcAnimal, may be missing, so the tests travel or wait
 * before they touch one. Tests of the Barn suite build games of their own, where they need another
 * hour, place, seed or a Farmer.
 */
#include "engine/world/World.h"
#include "game/barn/AnimalContainer.h"
#include "game/barn/AnimalHouseManager.h"
#include "game/barn/AnimalHouseManagerImpl.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/chara/ActionStateMachine.h"
#include "game/chara/npc/NpcCharacter.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerManager.h"
#include "game/ui/dialog/InputFieldDialog.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/EventList_Common_Talk.h"
#include "masterdata/FastTravelKeys.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/ExpectedLog.h"
#include "tests/ParameterNames.h"
#include "tests/PlayedGame.h"
#include "tests/barn/Keeper.h"
#include "tests/farm/Farmer.h"

#include <gtest/gtest.h>

using namespace keeper;
using Device = Playtester::Device;
using Kind = CHARACTERPARAM;
using State = chara::AnimalData::AnimalState;

namespace {

// Asked for anew at each call, so nothing holds on to a player across a journey or a load. There
// has to be one already.
chara::Player& ThePlayer() { return *PlayerManager::Instance()->Player(); }

// The parameter is the device, so each test of this suite runs once by touch and once by pad.
class BarnPlay : public testing::TestWithParam<Device> {
protected:
	// Conditions such as Count(...) == 1 are about the whole bag, which therefore starts empty.
	BarnPlay() {
		game.SetDevice(GetParam());
		EmptyBag();
	}

	// An event or a change of map may still be running after a deed, and input given meanwhile
	// could go astray. Both have to be over at the same moment, and a little time is added after
	// that.
	void Settle() {
		game.WaitUntil("the player is free", [] {
			return !evet::EventManager::Instance()->EventIsRunning() && !PartMapManager::Instance()->IsRunning();
		});
		game.Seconds(0.3f);
	}
	// The request only starts the journey. Objects of the new map may be looked for once Settle
	// has returned.
	void Travel(FASTTRAVEL::Defs to) {
		PartMapManager::Instance()->RequestFastTravel(to);
		Settle();
	}
	void PutDown() {
		if (GetParam() == Device::Touch)
			game.Tap("CommonButton");
		else
			game.Press(PadButton::B);
		game.WaitUntil("it is put down", [] { return !ThePlayer().IsCarrying(); });
	}
	// Uses something until the deed is done. An animal may have stepped aside at the first try, or another one in the
	// way.
	void Work(std::string_view deed, Delegate<Vector3()> place, Delegate<bool()> isDone) {
		// The condition is asked before each try, so a deed that is already done costs none. The
		// place is asked for again too, because an animal walks on between tries.
		for (int tries = 0; tries < 6 && !isDone(); tries++) {
			game.Use(place(), 1.1f);
			// A failed try may have ended with another animal in the arms, and it is put down to
			// free them for the next. When carrying is the deed itself, Within has returned true
			// and the animal is kept.
			if (!game.Within(8, isDone) && ThePlayer().IsCarrying()) PutDown();
		}
		game.Expect(deed, isDone());
		Settle();
	}
	// Aims a little above the animal's feet. The body is looked up at each try, so it must be
	// there for as long as the tries go on.
	void Tend(std::string_view deed, const farm::Animal& animal, Delegate<bool()> isDone) {
		Work(deed, [&] { return animal->NpcAnimal()->Host().Position() + Vector3::Up * 0.3f; }, isDone);
	}
	void WorkAt(std::string_view deed, std::string_view object, Delegate<bool()> isDone) {
		Work(deed, [&] { return game.Find(object).Position() + Vector3::Up * 0.2f; }, isDone);
	}

	// It counts as taken when none is left in the bag, so the bag must hold no others of the kind
	// beforehand.
	void GiveTo(const farm::Animal& animal, ITEMPARAM::Defs item) {
		Give(item);
		ThePlayer().HandItemCtrl().SetHandItem(item);
		game.Seconds(0.5f);
		Tend(animal->Name() + " takes it", animal, [=] { return Count(item) == 0; });
	}
	void PickUp(const farm::Animal& animal) {
		// An animal not yet stroked would answer the first use with a stroke. Doing that on the
		// record beforehand leaves carrying as the next deed.
		animal->DoAction(chara::AnimalAction::Stroke);
		Tend("it is carried", animal, [] { return ThePlayer().IsCarrying(); });
	}
	void LetOut(const farm::Animal& animal) {
		const int32_t tip = TableAccessor::TipsDialogParam()->showFlag(TIPSDIALOGPARAM::Tips_Anim_005);
		// Marks the tip as already shown, so that its dialog doesn't come between the player and
		// the bell.
		GameInfo::Instance()->SetEventFlag(tip, true);
		WorkAt("they are out", "GrazingBell", [&] { return bool(animal->NpcAnimal()); });
	}
	// An animal that stands over a pile would get the touch.
	Vector3 PileAwayFrom(const std::vector<farm::Animal>& animals) {
		// A spot with a pile is worth the distance to the animal nearest to it, and one without a
		// pile is worth 0. With animals 1 and 3 away a pile scores 1, with 2 and 2.5 it scores 2,
		// and the second is chosen.
		const auto room = [&](const SceneObject* spot) {
			float least = spot->ChildCount() > 0 ? INFINITY : 0;
			for (const farm::Animal& animal : animals)
				least = Min(least, Distance(spot->Position(), animal->NpcAnimal()->Host().Position()));
			return least;
		};
		return std::ranges::max(game.Find("Dirt").Children(), {}, room)->Position() + Vector3::Up * 0.2f;
	}
	void BlowTheFlute() {
		if (GetParam() == Device::Touch)
			game.Choose("Blow");
		else
			game.Press(PadButton::LeftTrigger);
	}
	// Counted from the room that holds the exit, at floor level, so a test needn't know where in
	// the world the room lies.
	Vector3 InRoom(float x, float z) { return game.Find("AnimalExit").Parent()->ToWorld({x, 0, z}); }

	// Before the door of the smallest barn.
	PlayedGame game{FieldStart::Parse("Ft_my_house_04,flag=324,8:00")};
};

}

INSTANTIATE_TEST_SUITE_P(, BarnPlay, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST_P(BarnPlay, TheMorningsWork) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow"), sheep = Keep(Kind::Sep_01, "Sheep"),
					   hen = Keep(Kind::Ckn_01, "Hen");
	// Enough for milk and an egg after the coming night. The sheep needs none, as it can be shorn
	// when it is new.
	for (const farm::Animal& animal : {cow, hen}) animal->Ex_SetHarvestPoint(100);
	// The night passes before the player enters, so the egg, the dirt and the milk are there on
	// arrival.
	Houses().OnDayFinished();
	for (const auto tool : {ITEMPARAM::Milker_01, ITEMPARAM::Scissors_01, ITEMPARAM::Brush_01, ITEMPARAM::Fork_01})
		Give(tool);
	Give(ITEMPARAM::Food_01, 3);
	Travel(FASTTRAVEL::Ft_my_room_04);

	Tend("the cow is milked", cow, [] { return Count(ITEMPARAM::Mk_01_01) == 1; });
	Tend("the cow is brushed", cow, [&] { return cow->Love() == 2; });
	// Shearing turns it into another kind. The body is waited for as well, because the search for
	// a pile measures its distance.
	Tend("the sheep is shorn", sheep, [&] { return sheep->CharaId() == Kind::Ser_01 && sheep->NpcAnimal(); });
	EXPECT_EQ(Count(ITEMPARAM::WL_01_01), 1);
	WorkAt("the egg is taken", "Nest1", [] { return Count(ITEMPARAM::Eg_01_01) == 1; });
	// The pile is chosen again at each try, since the animals may have moved closer to the last
	// one.
	Work(
		"a pile is cleared", [&] { return PileAwayFrom({cow, sheep, hen}); },
		[] { return Count(ITEMPARAM::RoomDirt_01) == 1; });
	WorkAt("a trough is filled", "Trough", [] { return Count(ITEMPARAM::Food_01) == 2; });
	game.WalkTo(game.Find("Bed2").Position());
	game.WaitUntil("somebody has come to eat", [] { return Trough(0).FoodCount() == 0; });
	// One portion was put out, so one of the three has eaten and two are still hungry.
	EXPECT_EQ(cow->Hungry() + sheep->Hungry() + hen->Hungry(), 2);
}

TEST_P(BarnPlay, CowsSleepInTheStrawWhetherOrNotSomebodySawThemLieDown) {
	for (const char* name : {"Hen", "Chick"}) Keep(Kind::Ckn_01, name); // which leave them the beds
	const std::vector<farm::Animal> cows{Keep(Kind::Cow_01, "Cow"), Keep(Kind::Cow_01, "Calf")};
	// Either bed will do for either cow, so this alone would be content with both in one bed. The
	// distance measured at the end rules that out.
	const auto lieInBeds = [&] {
		return std::ranges::all_of(cows, [&](const farm::Animal& cow) {
			const Vector3 place = cow->NpcAnimal()->Host().Position();
			return cow->NpcAnimal()->StateMachine()->BaseState() == ACTIONSTATEID::CattleSleep &&
				   Min(Distance(place, game.Find("Bed1").Position()), Distance(place, game.Find("Bed2").Position())) <
					   0.3f;
		});
	};
	Travel(FASTTRAVEL::Ft_my_room_04);
	// The evening comes while the player is in the barn, so the cows have to walk to their beds
	// and are given 30 seconds.
	EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(21, 0);
	game.WaitUntil("they lie in their beds", lieInBeds, 30);
	Travel(FASTTRAVEL::Ft_my_house_04);
	Travel(FASTTRAVEL::Ft_my_room_04);
	// Asked at once, without waiting: on the return they must be lying there already, in the right
	// places.
	EXPECT_TRUE(lieInBeds());
	const Vector3 apart = cows[0]->NpcAnimal()->Host().Position() - cows[1]->NpcAnimal()->Host().Position();
	EXPECT_GT(apart.Length(), 1);
}

TEST_P(BarnPlay, AHenIsStrokedCarriedAndPutDown) {
	const farm::Animal hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	Tend("it is stroked", hen, [&] { return hen->Love() == 2; });
	Tend("it is carried", hen, [] { return ThePlayer().IsCarrying(); });
	game.WalkTo(game.Find("Bed1").Position());
	// Height tells arms from floor: above 0.4 while carried, below 0.2 once put down.
	EXPECT_GT(hen->NpcAnimal()->Host().Position().y, 0.4f);
	PutDown();
	Settle();
	EXPECT_LT(hen->NpcAnimal()->Host().Position().y, 0.2f);
	// The stroke brought it to 2, and being carried adds one more.
	EXPECT_EQ(hen->Love(), 3);
}

// Its flank is as good as a wall.
TEST_P(BarnPlay, AnAnimalIsReachedRoundACowThatStandsAcrossTheWay) {
	if (GetParam() == Device::Pad) return; // it means whoever is near
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow"), hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	const auto stand = [&](const farm::Animal& animal, Vector3 place) {
		animal->NpcAnimal()->InEvent = true; // else it would wander off
		animal->NpcAnimal()->SetPos(place);
		animal->NpcAnimal()->SetRotate(Quaternion::Euler({0, 90, 0}));
	};
	// Player, cow and hen stand in one line, at -2, -3.5 and -5.5. The cow is turned by a quarter,
	// so that her side bars the way and the player has to walk round her.
	stand(cow, InRoom(0, -3.5f));
	stand(hen, InRoom(0, -5.5f));
	ThePlayer().SetPos(InRoom(0, -2));
	game.Seconds(0.5f);
	game.TapWorld(hen->NpcAnimal()->Host().Position() + Vector3::Up * 0.3f);
	EXPECT_TRUE(game.Within(4, [&] { return hen->Love() == 2; }));
}

TEST_P(BarnPlay, WhoCollapsesPutsTheHenDownFirst) {
	const farm::Animal hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	PickUp(hen);
	game.Seconds(1);
	// Comes before the hp go to 0, so that the collapse isn't ignored.
	GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown = false;
	GameInfo::Instance()->PlayerInfo().SetHp(0);
	game.WaitUntil("the player collapses", [] { return ThePlayer().CurrentState() == ACTIONSTATEID::BreakDown; });
	EXPECT_FALSE(ThePlayer().IsCarrying());
	EXPECT_LT(hen->NpcAnimal()->Host().Position().y, 0.2f);
	// The hen must lie clear of the player, and not just be on the floor beneath.
	EXPECT_GT(Distance(hen->NpcAnimal()->Host().Position(), game.Position()), 0.3f);
	const auto hasBag = [] { return PlayedGame::Shows("BagButton"); };
	// Confirms its way through whatever is told until the bag button is back. Within both waits a
	// second and asks, so no confirm is given once the button shows.
	for (int tries = 0; tries < 40 && !game.Within(1, hasBag); tries++) game.Confirm();
	EXPECT_TRUE(hasBag()) << "the day after";
}

TEST_P(BarnPlay, TheBellLetsThemOutAndCallsThemIn) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow");
	LetOut(cow);
	const double out = game.Now();
	game.WaitUntil(
		"it nibbles", [&] { return cow->NpcAnimal()->StateMachine()->BaseState() == ACTIONSTATEID::NodOne; }, 120);
	// Waits for the rest of 58 seconds since the bell, however long the nibbling took to begin. If
	// that was after 20 seconds, 38 remain; if it took longer than 58, Max keeps the wait at 0.
	game.Seconds(Max(float(out + 58 - game.Now()), 0.f));
	EXPECT_EQ(cow->Health(), 53) << "An hour of grazing";
	WorkAt("they are in", "GrazingBell", [&] { return !cow->NpcAnimal(); });
	EXPECT_EQ(cow->State(), State::InHouse);
}

TEST_P(BarnPlay, AHorseComesToTheFluteCarriesThePlayerToTheShopAndWaitsThere) {
	const farm::Animal horse = Keep(Kind::Hrs_01, "Horse");
	game.WalkTo({71, 2, 0});
	const auto heard = [] { return EnvironmentManager::Instance()->LocalAreaChecker().SoundArea(); };
	// Noted before mounting, to be compared from the saddle: riding mustn't change which area the
	// player hears.
	const LOCALAREAPARAM::Defs onFoot = heard();
	BlowTheFlute();
	game.WaitUntil("the player has mounted", [] { return ThePlayer().IsRiding(); });
	Settle();
	game.Seconds(3);
	EXPECT_EQ(heard(), onFoot);
	const Vector3 door{-34, 2, -10};
	// Rides in legs and ends 4 before the door, so that entering the shop is left to Work.
	for (const Vector3 place : {Vector3{10, 2, 0}, Vector3{-20, 2, 0}, door + Vector3{0, 0, 4}})
		game.WalkTo(place, 1.5f, 30);
	EXPECT_TRUE(ThePlayer().IsRiding());
	Work(
		"the player is in the shop", [&] { return door + Vector3::Up; },
		[] { return !PartMapManager::Instance()->IsFieldMap(); });
	EXPECT_FALSE(ThePlayer().IsRiding());

	Travel(FASTTRAVEL::Ft_house_06);
	// Back outside, the horse must have a body again, and near the door where it was left.
	ASSERT_TRUE(horse->NpcAnimal());
	EXPECT_TRUE(horse->NpcAnimal()->Host().IsActive());
	EXPECT_LT(Distance(horse->NpcAnimal()->Host().Position(), door), 7);
}

TEST_P(BarnPlay, AfterATalkFromTheSaddleThePlayerRidesOnAndGetsOff) {
	Keep(Kind::Hrs_01, "Horse");
	game.WalkTo({71, 2, 0});
	BlowTheFlute();
	game.WaitUntil("the player has mounted", [] { return ThePlayer().IsRiding(); });
	Settle();
	const auto everybody = World::FindAll<chara::NpcCharacter>();
	// The horse is an NpcCharacter too, so animals are passed over.
	const auto villager = std::ranges::find_if(everybody, [](const auto& chara) { return !chara->IsAnimal(); });
	ASSERT_NE(villager, everybody.end());
	// Starts the talk directly, so the villager needn't be within reach of the rider.
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST_COMMON_TALK::Talk, &(*villager)->Host());
	// Gives the event time to begin; asked too early, the loop would find nothing running and skip
	// the talk.
	game.Seconds(0.5f);
	for (int lines = 0; lines < 40 && evet::EventManager::Instance()->EventIsRunning(); lines++) {
		game.Confirm();
		game.Seconds(0.5f);
	}
	Settle();
	ASSERT_TRUE(ThePlayer().IsRiding());
	const Vector3 before = game.Position();
	// Being in the saddle isn't enough: the controls must work again after the talk, so half a
	// second's push has to move horse and rider.
	game.Push({-1, 0}, 0.5f);
	EXPECT_GT(Distance(before, game.Position()), 0.5f);
	if (GetParam() == Device::Touch)
		game.Choose("CommonButton");
	else
		game.Press(PadButton::B);
	game.WaitUntil("the player is on foot", [] { return !ThePlayer().IsRiding(); });
}

TEST_P(BarnPlay, AnExhaustedRiderGetsOffBeforeCollapsing) {
	Keep(Kind::Hrs_01, "Horse");
	game.WalkTo({71, 2, 0});
	if (GetParam() == Device::Touch)
		game.Choose("Blow");
	else
		game.Press(PadButton::LeftTrigger);
	game.WaitUntil("the player has mounted", [] { return ThePlayer().IsRiding(); });
	Settle();
	GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown = false;
	GameInfo::Instance()->PlayerInfo().SetHp(0);
	game.WaitUntil("the player collapses", [] { return ThePlayer().CurrentState() == ACTIONSTATEID::BreakDown; });
	EXPECT_FALSE(ThePlayer().IsRiding());
	// The day must have changed and the player must be standing ready; either alone could hold
	// while the collapse is still being told.
	const auto isUp = [] {
		return GameInfo::Instance()->Date()._day == 1 && ThePlayer().CurrentState() == ACTIONSTATEID::Wait;
	};
	for (int tries = 0; tries < 60 && !game.Within(1, isUp); tries++) game.Confirm();
	EXPECT_TRUE(isUp());
	// Leaves time for anything that might still carry the player off, then makes sure that they
	// are indoors.
	game.Seconds(10);
	EXPECT_FALSE(PartMapManager::Instance()->IsFieldMap());
}

TEST_P(BarnPlay, TheSickAreGivenFeedAndMedicineInTheirBeds) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow"), hen = Keep(Kind::Ckn_01, "Hen");
	// Health 0 and one night put both in their sickbeds before the player comes in.
	for (const farm::Animal& animal : {cow, hen}) animal->SetHealth(0);
	Houses().OnDayFinished();
	Travel(FASTTRAVEL::Ft_my_room_04);
	for (const farm::Animal& animal : {cow, hen}) {
		// Feed comes first and is checked by itself, so that the medicine can't be what stilled
		// the hunger.
		GiveTo(animal, ITEMPARAM::Food_01);
		EXPECT_FALSE(animal->Hungry());
		GiveTo(animal, ITEMPARAM::AnimalMedicine);
	}
	// The cure shows after a night, not when the medicine is taken.
	Houses().OnDayFinished();
	EXPECT_FALSE(cow->IsSick() || hen->IsSick());
	// The nest is still empty after that night: the hen has laid no egg.
	EXPECT_EQ(Barn().SmallBedArgs.front(), 0);
}

TEST_P(BarnPlay, ASleeperIsBrushedAndSleepsOn) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow");
	Give(ITEMPARAM::Brush_01);
	Give(ITEMPARAM::Fork_01); // for a pile that may lie in the way
	// Set before the journey, so the cow is already asleep on arrival and the check below needs no
	// wait.
	EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(21, 30);
	Travel(FASTTRAVEL::Ft_my_room_04);
	const auto sleeps = [&] { return cow->NpcAnimal()->StateMachine()->BaseState() == ACTIONSTATEID::CattleSleep; };
	ASSERT_TRUE(sleeps());
	Tend("it is brushed", cow, [&] { return cow->Love() == 2; });
	// Being brushed may interrupt the sleep, so it is given time to lie down again.
	game.WaitUntil("it sleeps again", sleeps);
}

TEST_P(BarnPlay, AnEggGoesIntoTheIncubatorAndACowGetsTheTonic) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow");
	Travel(FASTTRAVEL::Ft_my_room_04);
	Give(ITEMPARAM::Eg_01_02);
	game.Use(game.Find("EggPlace").Position() + Vector3::Up * 0.5f, 1.1f);
	// The choice opens some time after the use, and a tap or confirm before that would miss it.
	game.WaitUntil("an egg is asked for",
				   [] { return UIIngame::Instance()->SelectBar().CurrentState() == SelectBar::State::Selecting; });
	game.Seconds(0.3f);
	if (GetParam() == Device::Touch)
		game.Tap("Carousel/Shown/List/Frame");
	else
		game.Confirm();
	Settle();
	// The egg has to be in the incubator and gone from the bag, so it is neither lost nor doubled.
	EXPECT_EQ(Barn().EggInfos.front()._id, ITEMPARAM::Eg_01_02);
	EXPECT_EQ(Count(ITEMPARAM::Eg_01_02), 0);
	GiveTo(cow, ITEMPARAM::MiraclePotion);
	EXPECT_TRUE(cow->Potion());
}

TEST_P(BarnPlay, AHenIsNotCarriedOffTheFarmWhileACalledHorseWaits) {
	const farm::Animal hen = Keep(Kind::Ckn_01, "Hen"), horse = Keep(Kind::Hrs_01, "Horse");
	LetOut(hen);
	// Puts the horse straight into the state of one that was called and waits, without blowing the
	// flute.
	horse->SetState(State::RidingWait);
	PickUp(hen);
	game.SetDevice(Device::Pad);
	// Lets a walk end when an event steps in. The player is stopped at the edge of the farm, so
	// the farther goals may never be reached.
	game.IsInterrupted = [] { return evet::EventManager::Instance()->EventIsRunning(); };
	for (const float x : {78.f, 71.f, 36.f}) game.WalkTo({x, 2, 0}, 1);
	Settle();
	// Being stopped must leave nothing half done: the arms are free, the screen is lit, the
	// buttons are back, the hen is on her own side and the horse still stands there.
	EXPECT_FALSE(ThePlayer().IsCarrying() || AlwaysOnDisplayUIContainer::FadeManager().IsBlackout());
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
	ASSERT_TRUE(hen->NpcAnimal());
	EXPECT_GT(hen->NpcAnimal()->Host().Position().x, 75);
	EXPECT_TRUE(horse->NpcAnimal() && !AnimalHouseManager::Instance()->IsDithering());
}

TEST_P(BarnPlay, AHenInTheArmsStaysInTheBarnWhenThePlayerLeaves) {
	const farm::Animal hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	PickUp(hen);
	game.WalkTo(InRoom(0, -1.5f));
	game.SetDevice(Device::Pad);
	// It may take more than one push to get through the door. A is pressed only while no event
	// runs, so that it doesn't answer one that the push has started.
	for (int tries = 0; tries < 4 && !PartMapManager::Instance()->IsFieldMap(); tries++) {
		game.Push({0, -1}, 1);
		if (!evet::EventManager::Instance()->EventIsRunning()) game.Press(PadButton::A);
		Settle();
	}
	EXPECT_TRUE(PartMapManager::Instance()->IsFieldMap());
	EXPECT_FALSE(ThePlayer().IsCarrying());
	// The hen's body stays behind with the room, and must not come out in the player's arms.
	EXPECT_FALSE(hen->NpcAnimal());
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
}

TEST_P(BarnPlay, AHorseOnThePastureIsBrushedStrokedAndMounted) {
	const farm::Animal horse = Keep(Kind::Hrs_01, "Horse");
	Give(ITEMPARAM::Brush_01);
	LetOut(horse);
	// What the animal allows next shows that a deed is done: brushing opens the way to stroking,
	// and stroking to riding. So the three must come in this order.
	Tend("it is brushed", horse, [&] { return horse->IsEnableAction(chara::AnimalAction::Stroke); });
	Tend("it is stroked", horse, [&] { return horse->IsEnableAction(chara::AnimalAction::Ride); });
	Tend("it is mounted", horse, [] { return ThePlayer().IsRiding(); });
	const Vector3 place = game.Position();
	// Long enough for a horse left to itself to wander off.
	game.Seconds(15);
	EXPECT_LT(Distance(game.Position(), place), 0.3f) << "It doesn't stroll off with its rider.";
	if (GetParam() == Device::Touch)
		game.Tap("CommonButton");
	else
		game.Press(PadButton::B);
	game.WaitUntil("the player is on foot", [] { return !ThePlayer().IsRiding(); });
	Settle();
	// Getting off has to bring the field's buttons back.
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
}

TEST_P(BarnPlay, APetsBowlTakesNoFeed) {
	Keep(Kind::Dog_01, "Dog");
	Give(ITEMPARAM::Food_01, 3);
	Travel(FASTTRAVEL::Ft_my_room_01);
	// Used directly rather than through Work, which would need something to happen. Here nothing
	// may: after three seconds all three portions are still in the bag.
	game.Use(game.Find("Trough").Position() + Vector3::Up * 0.1f, 1.1f);
	game.Seconds(3);
	EXPECT_EQ(Count(ITEMPARAM::Food_01), 3);
}

TEST_P(BarnPlay, AFondDogFollowsWhoeverStrokesIt) {
	const farm::Animal dog = Keep(Kind::Dog_01, "Dog");
	// One stroke adds 2, so 20 becomes 22.
	dog->SetLove(20);
	Travel(FASTTRAVEL::Ft_my_room_01);
	Tend("it is stroked", dog, [&] { return dog->Love() == 22; });
	// Walks away from the dog, so that being close afterwards means that it came along.
	game.WalkTo(InRoom(2, -3), 1);
	game.Seconds(8);
	EXPECT_TRUE(dog->Container()->IsFollow);
	EXPECT_LT(Distance(dog->NpcAnimal()->Host().Position(), game.Position()), 1.6f);
}

TEST(Barn, ARiderWhomTheMorningOvertakesWakesUpOnFootAndTheHorseAtHome) {
	// The night comes in two ways: the clock runs past midnight, or the day is ended outright
	// during the ride.
	for (const bool isAtMidnight : {true, false}) {
		Farmer game("flag=324,23:00");
		// Without this the test's day wouldn't end by itself.
		IDebugRoot::Instance()->SetIsEnableDayFinish(true);
		const farm::Animal horse = Keep(Kind::Hrs_01, "Horse");
		game.Choose("Blow");
		game.WaitUntil("the player has mounted", [&] { return ThePlayer().IsRiding() && !game.IsWorking(); });
		if (!isAtMidnight) EnvironmentManager::Instance()->FinishToday();
		// Read after FinishToday, so the wait below relies on the date changing later, while the
		// night is being played.
		const int today = game.Game().Date()._day;
		const auto isBusy = [&] {
			return game.IsWorking() || EnvironmentManager::Instance()->IsRunningOnDayFinishTask();
		};
		// A new date alone isn't enough, as it changes at midnight. It must be 6 or later and
		// nothing may be running.
		const auto isUp = [&] {
			return game.Game().Date()._day != today && game.Game().Time()._hour >= 6 && !isBusy();
		};
		for (int tries = 0; tries < 500 && !game.Within(1, isUp); tries++) {
			// Confirms only while something runs; at other times it could set the player to using
			// whatever is near.
			if (isBusy()) game.Confirm();
		}
		game.Seconds(4);
		EXPECT_FALSE(ThePlayer().IsRiding());
		EXPECT_EQ(horse->State(), State::InHouse);
		EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
	}
}

TEST(Barn, AGrazingHorseHearsTheFluteAtTheHouseDoor) {
	for (const int32_t love : {0, 90}) { // one that loves the player comes in another way
		PlayedGame game(FieldStart::Parse("Ft_my_house_01,flag=324,8:00"));
		const farm::Animal horse = Keep(Kind::Hrs_01, "Horse");
		horse->SetLove(love);
		// Opens the pasture on the record, without the bell. The journey to the place where the
		// player already stands then brings the horse out.
		Barn().StartGrazing();
		PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_house_01);
		game.WaitUntil("the horse is out", [&] { return bool(horse->NpcAnimal()); });
		game.Seconds(3);
		// The horse must be far off, or its coming would prove little.
		ASSERT_GT(Distance(horse->NpcAnimal()->Host().Position(), game.Position()), 30);
		game.Choose("Blow");
		// At most 300 frames of a tenth of a second, so half a minute. Steps this long carry the
		// horse far in one frame.
		for (int frames = 0; frames < 300 && !ThePlayer().IsRiding(); frames++) game.Frames(1, 0.1f); // a slow machine
		EXPECT_TRUE(ThePlayer().IsRiding());
	}
}

TEST(Barn, AHorseCalledOntoASlopeComes) {
	PlayedGame game(FieldStart::Parse("flag=324,8:00,at=-66/14"));
	Keep(Kind::Hrs_01, "Horse");
	ThePlayer().SetRotate(Quaternion::Euler({0, 180, 0})); // It comes from behind, up the bank.
	game.Choose("Blow");
	game.WaitUntil("the player has mounted", [] { return ThePlayer().IsRiding(); });
}

TEST(Barn, ARiderWhoLeansOnTheEdgeOfTheWaterGetsOffOnLand) {
	PlayedGame game(FieldStart::Parse("flag=324,8:00,at=8/13.5"));
	Keep(Kind::Hrs_01, "Horse");
	game.Choose("Blow");
	game.WaitUntil("the player has mounted",
				   [] { return ThePlayer().IsRiding() && !evet::EventManager::Instance()->EventIsRunning(); });
	// Taken while the player is in the saddle, since it is the mount that is asked for. Moving it
	// takes the rider along to the brink.
	chara::NpcCharacter& mount = *ThePlayer().RideCtrl()->RidingAnimal();
	mount.SetPos({10, 2, 13.56f});
	mount.SetRotate(Quaternion::Euler({0, 197, 0})); // with the brook to the left
	game.Seconds(0.5f);
	game.Tap("CommonButton");
	game.WaitUntil("the player is on foot", [] { return !ThePlayer().IsRiding(); });
	game.Seconds(1);
	// There must be walkable ground within half a metre of where the player ends up, which
	// wouldn't be so out in the water.
	EXPECT_TRUE(Navigation::NearestPoint(game.Position(), 0.5f));
}

TEST(Barn, AMountRunsNoFasterAfterAJourney) {
	PlayedGame game(FieldStart::Parse("Ft_my_house_01,flag=324,8:00"));
	game.SetDevice(Device::Pad);
	Keep(Kind::Hrs_01, "Horse");
	game.Press(PadButton::LeftTrigger);
	game.WaitUntil("the player has mounted",
				   [] { return ThePlayer().IsRiding() && !evet::EventManager::Instance()->EventIsRunning(); });
	// Gives the distance covered in one second of pushing, straight after a journey. The second's
	// rest before it keeps the arrival out of the measure.
	const auto ride = [&] {
		PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_newgame);
		game.WaitUntil("they have arrived", [] { return !PartMapManager::Instance()->IsRunning(); });
		game.Seconds(1);
		const Vector3 start = game.Position();
		game.Push({-1, 0}, 1);
		return Distance(start, game.Position());
	};
	const float first = ride();
	// The lower bound shows that the mount really runs, the upper one that it isn't too fast.
	EXPECT_GT(first, 4);
	EXPECT_LT(first, 12);
}

TEST(Barn, AnAnimalOnThePastureStrollsAndStopsWhenNobodySeesIt) {
	PlayedGame game(FieldStart::Parse("Ft_my_house_04,flag=324,8:00"));
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow");
	Barn().StartGrazing();
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_house_04);
	// A body can be there before it is ready, and the checks below use its state machine.
	game.WaitUntil("the cow is out", [&] { return cow->NpcAnimal() && cow->NpcAnimal()->IsInitialized(); });
	const auto place = [&] { return cow->NpcAnimal()->Host().Position(); };
	const auto walks = [&] { return cow->NpcAnimal()->StateMachine()->BaseState() == ACTIONSTATEID::Move; };
	Vector3 start;
	game.WaitUntil(
		"it has walked two metres at a stretch",
		[&] {
			// The start moves along while the cow isn't walking, so stretches don't add up: 1.5
			// metres, a rest and 1 more metre count as 1, not as 2.5.
			if (!walks()) start = place();
			return Distance(start, place()) > 2;
		},
		300);
	// Takes the player far away. The cow gets three frames to notice before her place is noted,
	// and must then keep to it for ten seconds.
	ThePlayer().SetPos({30, 2.1f, 0});
	game.Frames(3);
	const Vector3 end = place();
	game.Seconds(10);
	EXPECT_LT(Distance(end, place()), 0.1f);
}

TEST(Barn, EverybodyInAFullBarnFindsSleep) {
	using Category = farm::AnimalHouseInfo::Category;
	// Another seed lets the animals wander differently, so four are tried in case one crowding
	// leaves somebody without a bed.
	for (unsigned seed = 1; seed < 5; seed++) {
		PlayedGame game(FieldStart::Parse("Ft_my_house_06,flag=324,flag=325,flag=326,20:00"), {.seed = seed});
		for (const auto& [kinds, category] :
			 {std::pair(std::vector{Kind::Cow_01, Kind::Hrs_01, Kind::Sep_01}, Category::AnimalL),
			  {{Kind::Ckn_01, Kind::Slk_01}, Category::AnimalS}}) {
			// Fills the barn to its last place, taking the kinds in turn: cow, horse, sheep, cow
			// and so on.
			for (std::size_t i = 0; Houses().HasEmptySlot(farm::HouseType::AnimalHouse, category); i++)
				Keep(kinds[i % kinds.size()], "Somebody");
		}
		PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_room_06);
		game.WaitUntil("the player is in the barn", [] { return !PartMapManager::Instance()->IsRunning(); });
		ThePlayer().SetPos({6, 0.1f, 299}); // out of everybody's way
		// Lets them spread out first, so that they set off for bed from all over the barn.
		game.Seconds(50);
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(21, 0);
		const auto awake = [] {
			return std::ranges::count_if(Houses().AllAnimals(), [](const farm::Animal& animal) {
				return animal->NpcAnimal()->StateMachine()->BaseState() != ACTIONSTATEID::CattleSleep;
			});
		};
		// The result isn't used: the count below fails in its place and says how many are still
		// awake.
		game.Within(90, [&] { return awake() == 0; });
		EXPECT_EQ(awake(), 0) << "of " << Houses().AllAnimals().size();
	}
}

TEST(Barn, GrazingAnimalsAreOnThePastureAfterALoadAndHomeAfterANight) {
	Farmer game("flag=324");
	Keep(Kind::Cow_01, "Cow");
	Barn().StartGrazing();
	game.SaveAndLoad();
	// Taken after the load, which reads the animals anew. A handle from Keep might be of the game
	// before.
	const farm::Animal cow = Houses().AllAnimals().at(0);
	EXPECT_TRUE(cow->NpcAnimal());
	game.Sleep();
	EXPECT_EQ(cow->State(), State::InHouse);
	EXPECT_FALSE(cow->NpcAnimal());
	// A night at home without feed costs health, though the animal had been out grazing.
	EXPECT_LT(cow->Health(), 40);
}

TEST_P(BarnPlay, AnimalsAnswerAfterADamagedGameOfAnOlderVersionWasRefused) {
	const farm::Animal hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	BinaryWriter saved;
	GameInfo::Instance()->WriteData(saved);
	Bytes older = saved.Take();
	// Changes the first byte alone, so that the rest no longer fits what the reader expects of
	// such a game.
	older[0] = 2; // which had no options among its parts
	BinaryReader reader(older);
	{
		// The complaint in the log belongs to this test, and the scope ends with the reading, so
		// later messages aren't covered.
		const ExpectedLog log({"a saved game can't be read"});
		EXPECT_FALSE(GameInfo::Instance()->ReadData(reader));
	}
	// Asks the houses for the record by its ID. So the hen that answers in the barn and the one in
	// the records must still be the same after the refusal.
	Tend("it is stroked", hen, [&] { return Houses().GetAnimalData(hen->ID())->Love() == 2; });
}

TEST_P(BarnPlay, TheBookRenamesAndReleases) {
	const farm::Animal cow = Keep(Kind::Cow_01, "Cow"), hen = Keep(Kind::Ckn_01, "Hen");
	Travel(FASTTRAVEL::Ft_my_room_04);
	game.Use(game.Find("AnimalBook").Position() + Vector3::Up * 0.6f, 1);
	game.Choose("Rename");
	// Typing has to wait until the question is on the screen.
	game.WaitFor("What shall it be called?");
	game.Seconds(0.5f);
	game.Type("Clover");
	game.Choose("OK");
	game.Choose("Yes");
	game.WaitUntil("it has its name", [&] { return cow->Name() == "Clover"; });
	game.Choose("Say goodbye");
	game.Choose("Yes");
	// The cow is first in the book, so it is she who goes, and the page must then turn to the hen.
	game.WaitUntil("the hen is left", [&] { return Houses().AllAnimals() == std::vector{hen}; });
	game.Seconds(0.5f);
	EXPECT_EQ(game.TextOf("Called"), "Hen");
	if (GetParam() == Device::Touch)
		game.Choose("Close");
	else
		game.Press(PadButton::B);
	Settle();
}

TEST(Barn, TheMorningTellsOfTheSickAndAsksForTheNameOfAChick) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,flag=324,23:58"));
	IDebugRoot::Instance()->SetIsEnableDayFinish(true); // as in an ordinary game
	// Low enough that the coming night leaves all three sick, so the message has to join three
	// names.
	for (const char* name : {"Clover", "Daisy", "Bell"}) Keep(Kind::Cow_01, name)->SetHealth(10);
	Houses().SetEggInfo(0, ITEMPARAM::Eg_01_01);
	// Brings the egg far enough along to hatch in the same night.
	Barn().EggInfos.front()._day = 2;
	bool hasHeardOfThem = false;
	const auto asksForAName = [] { return bool(World::Find<InputFieldDialog>()); };
	for (int turns = 0; turns < 60 && !asksForAName(); turns++) {
		game.Seconds(1.5f);
		// Looked for before each confirm, because the confirm may take the message away. Once
		// heard, it stays heard.
		hasHeardOfThem |= ScreenReader::Describe().find("Clover, Daisy and Bell won’t get up") != std::string::npos;
		// Not while the dialog is open: a confirm there could close it before a name is typed.
		if (!asksForAName()) game.Confirm();
	}
	EXPECT_TRUE(hasHeardOfThem);
	game.Seconds(1);
	game.Type("Pip");
	game.Choose("OK");
	// The chick is the newest, so it stands last in the list.
	game.WaitUntil("the chick has its name", [] { return Houses().AllAnimals().back()->Name() == "Pip"; });
	EXPECT_EQ(Houses().AllAnimals().back()->CharaId(), Kind::Cik_01);
}

TEST(Barn, LosesNoAnimalAndNoFeedWhenItIsEnlarged) {
	PlayedGame game(FieldStart::Parse("Ft_my_house_04,flag=324"));
	for (const auto kind : {Kind::Cow_01, Kind::Sep_01, Kind::Ckn_01, Kind::Slk_01}) Keep(kind, "Somebody");
	for (int i = 0; i < 4; i++) Trough(i).SetFoodCount(1);
	// The barn is enlarged after the animals and the feed are in, so both have to be carried over
	// into the bigger room.
	GameInfo::Instance()->SetEventFlag(325, true);
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_my_room_05);
	game.WaitUntil("the player is in the barn", [] { return !PartMapManager::Instance()->IsRunning(); });

	for (const farm::Animal& animal : Houses().AllAnimals()) EXPECT_TRUE(animal->NpcAnimal());
	int filled = 0;
	// A portion lies in its trough as a child object. Counting these in the room shows that the
	// feed is there to be seen, and not just on record.
	for (const auto& trough : game.Find("Troughs").GetAllBelow<farm::FoodSlot>()) filled += trough->Host().ChildCount();
	EXPECT_EQ(filled, 4);
}
