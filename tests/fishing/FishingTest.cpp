/*
 * Plays whole outings and looks at what they leave behind in the bag, the player's strength, the
 * shadows in the water and the state of the game. Angler gives the input, Stock() decides which
 * fish can bite, and SetClock() jumps to the hour that a test needs. Some tests run once for touch
 * and once for pad, and one runs for several states in which the player may collapse. After a
 * fight the message has to be read before the bag is checked or another bait is chosen.
 */
#include "engine/animation/Animator.h"
#include "engine/base/EnumNames.h"
#include "engine/input/ScriptedInput.h"
#include "engine/land/Land.h"
#include "engine/world/World.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/fishing/FishingData.h"
#include "game/fishing/UIRodGauge.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/ParameterNames.h"
#include "tests/fishing/Angler.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;
using State = Angler::State;
using enum Angler::Style;

constexpr const char* AT_THE_SAUCER = "at=28/-6,9:00";
constexpr const char* SAUCER = "Area1_FreshSpot001";

fishing::FishingSpotData& Population(Angler& game) {
	return *gimmick::GimmickManager::Instance()->FishingData().GetFishingSpotData(game.Spot().FishingSpot());
}

// Puts four fish of a kind in place of those that are there.
void Stock(Angler& game, FISHPARAM::Defs fish) {
	// The spot makes its shadows anew from these ids at its day's end, so the list must be filled
	// before that call.
	Population(game).FishIds.assign(4, fish);
	game.Spot().OnDayFinished().Forget();
	// The call above is not waited for, and the old shadows may be four as well. Without these
	// frames the count could be met before the exchange has begun.
	game.Frames(2);
	game.WaitUntil("the new fish are there", [&] { return game.Shadows() == 4; });
}

void SetClock(int hour, int minute) { EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, minute); }
ACTIONSTATEID::Defs PlayerState() { return PlayerManager::Instance()->Player()->CurrentState(); }

class FishingByDevice : public testing::TestWithParam<Device> {};
INSTANTIATE_TEST_SUITE_P(, FishingByDevice, testing::Values(Device::Touch, Device::Pad), BY_NAME);

// A fight costs 8 strength whether it is won or lost, and the fish leaves the spot either way:
// after one catch and one loss the cost is 16 and two of the four shadows are left.
TEST_P(FishingByDevice, OneFishIsLandedAndAnotherLost) {
	Angler game(AT_THE_SAUCER, SAUCER, GetParam());
	Stock(game, FISHPARAM::Fish_Cc_01);
	game.BeginOuting();
	const int strength = game.Strength();

	ASSERT_EQ(game.Fish(Careful), State::Success);
	game.ReadMessage();
	EXPECT_EQ(game.Has(ITEMPARAM::FishLv1_Cc_01), 1);
	EXPECT_EQ(game.Strength(), strength - 8);

	ASSERT_EQ(game.Fish(Careless), State::Failure);
	game.ReadMessage();
	EXPECT_EQ(game.Has(ITEMPARAM::FishLv1_Cc_01), 1);
	EXPECT_EQ(game.Strength(), strength - 16);
	EXPECT_EQ(game.Shadows(), 2);

	game.EndOuting();
	game.ExpectAllGivenBack();
	game.WalkTo({28, 2, -3});

	// Five hours on, one fish is back and not both, so three shadows are expected.
	SetClock(14, 0);
	game.WaitUntil("a fish has come back", [&] { return game.Shadows() == 3; });
}

TEST(FishingTest, TheTiersRodLandsItInCarefulHandsOnly) {
	Angler game(AT_THE_SAUCER, SAUCER, Device::Pad);
	// The index is the tier less one, and the rod of the same number should suit the fish.
	const FISHPARAM::Defs byTier[] = {FISHPARAM::Fish_Dr_01, FISHPARAM::Fish_Dr_02, FISHPARAM::Fish_Pn_01,
									  FISHPARAM::Fish_Pn_02, FISHPARAM::Fish_Pn_03};
	for (int tier = 1; tier <= 5; tier++) {
		SCOPED_TRACE(tier);
		const auto fish = [&](int rod, Angler::Style style) {
			Angler::TakeRod(rod);
			// The tries of all five tiers add up, so the player starts each one with full
			// strength.
			game.Game().PlayerInfo().SetHp(game.Game().PlayerInfo().MaxHp());
			game.BeginOuting();
			const State outcome = game.Fish(style);
			game.ReadMessage();
			game.EndOuting();
			return outcome;
		};
		// At most three fish leave the spot in one tier, so a stock of four lasts until the next.
		Stock(game, byTier[tier - 1]);
		EXPECT_EQ(fish(tier, Careful), State::Success);
		// The gauge still shows the end of the last fight, so it is read before the careless one.
		// The bounds keep the fight from being trivial or nearly lost.
		EXPECT_GT(UIIngame::Instance()->RodGauge().Remaining(), 0.2f);
		EXPECT_LT(UIIngame::Instance()->RodGauge().Remaining(), 0.7f);
		EXPECT_EQ(fish(tier, Careless), State::Failure);
		if (tier >= 4) EXPECT_EQ(fish(1, Careful), State::Failure);
	}
}

TEST(FishingTest, AMissedBiteCostsTheBaitAndAnEmptyCastNothing) {
	Angler game(AT_THE_SAUCER, SAUCER, Device::Pad);
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Bait_04, 2);
	Stock(game, FISHPARAM::Fish_Cc_01);
	const int strength = game.Strength();
	game.BeginOuting();
	game.Seconds(1);
	// One step to the right moves the cursor to the bait that was put into the bag.
	game.Press(PadButton::Right);
	game.ChooseBait();
	ASSERT_EQ(game.Spot().SelectedBait(), ITEMPARAM::Bait_04);
	game.Cast();
	EXPECT_FALSE(game.Within(25, [&] { return game.Spot().State() != State::WaitHit; })) << "small fish fear a spinner";
	// Calls the line back in without a bite. The bait is kept, and both pieces are still there
	// afterwards.
	game.Confirm();
	game.EndOuting();
	EXPECT_EQ(game.Has(ITEMPARAM::Bait_04), 2);

	Stock(game, FISHPARAM::Fish_Pn_01);
	game.BeginOuting();
	game.Seconds(1);
	game.Press(PadButton::Right);
	game.ChooseBait();
	game.Cast();
	// Nobody strikes, so the bite passes. That costs one piece of bait but no strength, and the
	// fish stays in the spot.
	game.Await(State::MissHit, 60);
	game.ReadMessage();
	EXPECT_EQ(game.Has(ITEMPARAM::Bait_04), 1);
	EXPECT_EQ(game.Strength(), strength);
	EXPECT_EQ(game.Shadows(), 4);
}

TEST(FishingTest, OnlyTheAimingFingerCastsAndOnlyIntoTheSpot) {
	Angler game(AT_THE_SAUCER, SAUCER, Device::Touch);
	game.BeginOuting();
	game.ChooseBait();
	// While the player is aiming, this button leads back to the choice of bait, so the bait has to
	// be chosen again.
	game.Tap("CommonButton");
	game.Await(State::SelectBait);
	game.ChooseBait();

	const Vector3 middle = game.Spot().Host().Position();
	// Four metres to the right of the middle is outside the spot. The bait must land on the rim,
	// two metres out, and not under the finger.
	const Vector3 seen = CameraManager::Instance()->MainCamera()->WorldToScreen(middle + Vector3::Right * 4);
	ScriptedInput::Touch(0, {seen.x, seen.y});
	game.Frames(5);
	// A second finger comes and goes while the first still aims. Lifting it must not cast; lifting
	// the first one does.
	ScriptedInput::Touch(1, {1300, 800});
	game.Frames(5);
	ScriptedInput::Lift(1);
	game.Frames(5);
	EXPECT_EQ(game.Spot().State(), State::SelectPos);
	ScriptedInput::Lift(0);
	game.Await(State::WaitHit);
	EXPECT_LT(Distance(game.Spot().BaitPos(), middle + Vector3::Right * 2), 0.2f);
}

TEST(FishingTest, TheFirstOutingShowsTheTip) {
	Angler game(AT_THE_SAUCER, SAUCER, Device::Pad);
	// Angler's constructor marks the tip as seen, so this has to come after it.
	game.Game().SetEventFlag(TableAccessor::TipsDialogParam()->Item(TIPSDIALOGPARAM::Tips_Home_023).showFlag, 0);
	game.BeginOuting();
	ASSERT_EQ(game.Spot().State(), State::Tips);
	// The number of pages is left open: it confirms until the state changes, six times at most.
	for (int page = 0; page < 6 && !game.Within(1, [&] { return game.Spot().State() != State::Tips; }); page++)
		game.Confirm();
	game.ChooseBait();
	game.Cast();
}

// The parameter is the state in which the strength runs out.
class Collapsing : public testing::TestWithParam<State> {};
INSTANTIATE_TEST_SUITE_P(Fishing, Collapsing, testing::Values(State::SelectPos, State::WaitHit, State::Fighting),
						 BY_NAME);

TEST_P(Collapsing, LosesTheCastAndGivesEverythingBack) {
	Angler game(AT_THE_SAUCER, SAUCER, Device::Pad);
	Stock(game, FISHPARAM::Fish_Cc_01);
	game.BeginOuting();
	// One fish is landed first, so that the count of one further down shows both that an earlier
	// catch is kept and that the lost cast gives nothing.
	ASSERT_EQ(game.Fish(Careful), State::Success);
	game.ReadMessage();
	game.ChooseBait();
	// Relies on the order of the states. SelectPos takes neither step, WaitHit only casts, and
	// Fighting casts and strikes.
	if (GetParam() >= State::WaitHit) game.Cast();
	if (GetParam() >= State::Fighting) game.Strike();

	const int today = game.Game().Date()._day;
	game.Game().PlayerInfo().SetHp(0);
	game.WaitUntil("the player collapses", [&] {
		// Checked at every look, since the state could come and go before the player lies down.
		EXPECT_NE(game.Spot().State(), State::SuccessLp);
		return PlayerState() == ACTIONSTATEID::BreakDown;
	});
	EXPECT_FALSE(game.Spot().IsFishing());
	EXPECT_FALSE(EnvironmentManager::Instance()->IsBlockingDayFinish);
	EXPECT_EQ(game.Has(ITEMPARAM::FishLv1_Cc_01), 1);

	const auto isUp = [&] {
		// All three are needed: a new day, no event still running, and a player who stands idle.
		return game.Game().Date()._day != today && !evet::EventManager::Instance()->EventIsRunning() &&
			   PlayerState() == ACTIONSTATEID::Wait;
	};
	for (int tries = 0; tries < 60 && !game.Within(1, isUp); tries++) game.Confirm();
	game.Seconds(3);
	game.ExpectAllGivenBack();
}

TEST(FishingTest, TheDaysEndPullsTheLineIn) {
	Angler game("at=28/-6,day=28,9:00", SAUCER, Device::Pad);
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Bait_05, 1);
	Stock(game, FISHPARAM::Fish_Cc_01);
	game.BeginOuting();
	game.Seconds(1);
	game.Press(PadButton::Right);
	game.ChooseBait();
	game.Cast();
	// The clock is set shortly before midnight and runs on for four seconds before it is set to
	// 5:58. The line must then come in without any input.
	SetClock(23, 58);
	game.Seconds(4);
	SetClock(5, 58);
	game.Await(State::CancelCasting);
	game.Await(State::Wait);
	for (int tries = 0; tries < 60 && !game.Within(1, [&] { return game.Game().Date()._month == 1; }); tries++)
		game.Confirm();
	EXPECT_EQ(game.Game().Date()._month, 1);
}

// From its bank, each spot of the village can be reached and fished, and all of it is water.
class EverySpot : public testing::TestWithParam<Device> {};
INSTANTIATE_TEST_SUITE_P(Fishing, EverySpot, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST_P(EverySpot, GivesAFish) {
	// The two rounds differ in season as well as in device, so the spots of winter are fished too.
	const bool inWinter = GetParam() == Device::Pad;
	Angler game(inWinter ? "Winter,open,7:00" : "open,7:00", inWinter ? "Area1_FreshSpot001_4" : SAUCER, GetParam());
	Angler::TakeRod(5);
	const Land& land = Land::Of("Assets/village/Land.lua");
	int places = 0;
	for (const auto& spot : World::FindObject("FishingSpots")->GetAllBelow<fishing::FishingController>()) {
		// The spots of other seasons are in the scene as well, but switched off.
		if (!spot->Host().IsActive()) continue;
		places++;
		SCOPED_TRACE(spot->Host().Name());
		const Vector3 middle = spot->Host().Position();
		for (int yaw = 0; yaw < 360; yaw += 30) {
			// Walks round the edge of the fishes' range in twelve steps of 30 degrees. At each of
			// them the land must lie below the surface, and the water must be level with the spot.
			const Vector3 rim =
				middle + Quaternion::Euler(0, float(yaw), 0) * Vector3::Forward * spot->FishMoveRadius();
			EXPECT_LT(land.HeightAt({rim.x, rim.z}), middle.y - 0.03f) << yaw;
			EXPECT_NEAR(land.SpotAt({rim.x, rim.z}).waterLevel, middle.y, 0.05f) << yaw;
		}
		game.LookAt(spot->Host().Name());
		// Hour and strength are set back for each spot, so that neither runs out over the many
		// outings.
		SetClock(7, 0);
		game.Game().PlayerInfo().SetHp(game.Game().PlayerInfo().MaxHp());
		// Sets the player down 1.5 metres behind the bank, seen from the water, and a little above
		// the ground. With the middle at z 0 and the bank at z -4, that is z -5.5.
		PlayerManager::Instance()->Player()->SetPos(
			spot->EventPos() + (spot->EventPos() - middle).Flat().Normalized() * 1.5f + Vector3::Up * 0.5f);
		CameraManager::Instance()->ResetCameraPosAngle(false);
		game.Seconds(1);
		game.BeginOuting();
		EXPECT_EQ(game.Fish(Careful), State::Success);
		game.ReadMessage();
		game.EndOuting();
	}
	// Also keeps the test from passing when the loop has found no spots.
	EXPECT_EQ(places, 11);
}

TEST(FishingTest, ANewSeasonBringsItsOwnSpots) {
	Angler game("at=28/-6,day=28,9:00", SAUCER, Device::Pad);
	game.Sleep();
	game.LookAt("Area1_FreshSpot001_2");
	EXPECT_TRUE(game.Spot().Host().IsActive());
	// The old spot is still there but switched off, so it is looked up through its parent.
	EXPECT_FALSE(World::FindObject("FishingSpots")->Find(SAUCER)->IsActive());
}

TEST_P(FishingByDevice, TheMinesLakeHasFishOfItsOwn) {
	Angler game("at=28/-6,flag=341", SAUCER, GetParam());
	Angler::TakeRod(2);
	// The area that is made next depends on this, so it has to be set before the mine is entered.
	MineManager::Instance()->SetMineParam(MINEPARAM::Mine_01, 4);
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::EnterMine);
	game.WaitUntil("the travel is over", [] { return !PartMapManager::Instance()->IsRunning(); });
	MineManager::Instance()->CurrentMineCtrl()->CreateNextMineArea(false, false).Forget();
	game.WaitUntil("the lake is there", [] { return bool(World::FindObject("Spot1")); });
	game.Seconds(3);
	game.LookAt("Spot1");
	game.BeginOuting();
	ASSERT_EQ(game.Fish(Careful), State::Success);
	game.ReadMessage();
	game.EndOuting();
	// Either kind may bite, but there must be exactly one fish.
	EXPECT_EQ(game.Has(ITEMPARAM::FishLv1_Aw_01) + game.Has(ITEMPARAM::FishLv1_Aw_02), 1);
}

TEST(FishingTest, EskilStandsOnTheJettyWithHisRod) {
	PlayedGame game(FieldStart::Parse("at=-50/58,10:00"));
	game.WaitUntil(
		"his line is out", [] { return World::FindObject("Eskil") && World::FindObject("Eskil")->Find("Line"); }, 60);
	game.Seconds(3);
	EXPECT_EQ(World::FindObject("Eskil")->Get<Animator>()->StateName(), "FishingWait");
}

}
