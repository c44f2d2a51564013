/*
 * Rides the race on a lent horse or the player's own and checks places, prizes, the clock and what
 * is left afterwards. The talk at the desk leads to GoToTheStart, which waits out the countdown,
 * and Ride then spurs the horse until the race is over and returns the player's place. How much
 * stamina Ride holds back decides between winning and losing. Other tests step in by hand, by
 * giving up, forcing the time to run out or taking the course away.
 */
#include "engine/animation/Animator.h"
#include "game/barn/ride/RideController.h"
#include "game/chara/CharacterBase.h"
#include "game/contests/riding/RidingTournament.h"
#include "game/contests/riding/RidingTournamentStamina.h"
#include "game/core/platform/AchievementManager.h"
#include "game/debug/play/ScreenReader.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/RidingTournamentParam.h"
#include "tests/ExpectedLog.h"
#include "tests/FreshSaves.h"
#include "tests/Patched.h"
#include "tests/contests/Entrant.h"

using tournament::RidingTournament;

namespace {

class RaceDay : public Entrant {
protected:
	RaceDay() : Entrant("day=21,10:30,at=-9/21,flag=1993") {}

	static RidingTournament& Race() { return *Contests().RidingTournament(); }

	void StartOnTheLentHorse() {
		Ring("Race_Desk");
		Answer("Beginners");
		Answer("Gladly");
		GoToTheStart();
	}

	void GoToTheStart() {
		ReadOnUntil("the countdown runs", [] { return Race().CurrentState() == RidingTournament::State::Ready; });
		game.Seconds(1.5f);
		Snap("countdown");
		game.WaitUntil("the race is on", [] { return Race().IsPlaying(); });
		game.Seconds(0.5f);
		for (const tournament::RidingContainer& rider : Race().Riders())
			EXPECT_EQ(rider.Chara->Host().Get<Animator>()->GetFloat("BlendTime"), 1); // leans into the gallop
	}

	// Spurs the horse whenever it has more than that share of its stamina. Gives the player's place.
	int Ride(float reserve) {
		// At 0.2 seconds a turn, 300 turns bound the ride to about a minute, so a race that never
		// ends fails in the wait below instead of hanging.
		for (int turn = 0; turn < 300 && Race().IsPlaying(); turn++) {
			// The player is the first of the riders. With a reserve of 0.8 the horse recovers
			// between spurs, while 0 spurs it until it is spent.
			if (Race().Riders().front().Stamina->CurrentRate() > reserve) {
				if (IsPad())
					game.Press(PadButton::A);
				else
					game.Tap(Vector2{960, 300});
			}
			game.Seconds(0.2f);
			// Takes pictures at turns 20, 65, 110 and so on.
			if (turn % 45 == 20) Snap("race");
		}
		game.WaitFor("RaceResult");
		game.Seconds(1);
		Snap("results");
		// Fetched while the table is still open, before OK lets the contest go on.
		const tournament::Results results = Contests().GetResult();
		EXPECT_EQ(results.size(), 4u);
		if (IsPad())
			game.Press(PadButton::A);
		else
			game.Tap("OK");
		// The player has to be among the results, as the found entry is read at once.
		return std::ranges::find(results, CHARACTERPARAM::Player_Male, &tournament::TournamentResult::_charcterId)
			->_ranking;
	}

	void AskToGiveUp() {
		if (IsPad())
			game.Press(PadButton::B);
		else
			game.Tap("GiveUp");
	}
};

}

TEST_P(RaceDay, ACarefulRiderWinsOnTheLentHorse) {
	StartOnTheLentHorse();
	EXPECT_FALSE(PlayedGame::Shows("CommonButton"));
	EXPECT_EQ(Ride(0.8f), 1);
	ReadOnUntil("the winner is named", [] {
		// The table of results may name Robin as well, so it has to be gone before the name
		// counts.
		return ScreenReader::Describe().find("Robin") != std::string::npos && !PlayedGame::Shows("RaceResult");
	});
	ExpectTheDayBack(16);
	EXPECT_TRUE(Records().GetClearFlag(TOURNAMENTTYPE::Riding, 0));
	EXPECT_EQ(keeper::Count(ITEMPARAM::Food_01), 50);
}

TEST_P(RaceDay, AWindedHorseLoses) {
	const FreshSaves saves;
	StartOnTheLentHorse();
	// Unlocked during the race, their banners have to wait until it is over.
	for (const int32_t id : {0, 2, 3}) AchievementManager::Unlock(id);
	EXPECT_FALSE(game.Within(2, [] { return PlayedGame::Shows("Achievement/Banner"); })) << "it would hide the course";
	EXPECT_GT(Ride(0), 1);
	ExpectTheDayBack(16);
	EXPECT_EQ(Records().GetTotalWinNum(), 0);
	game.WaitFor("Off the boil"); // the last of the three
}

TEST_P(RaceDay, ADevotedHorseWinsTheHigherClassesAndGoesHome) {
	const farm::Animal horse = keeper::Keep(CHARACTERPARAM::Hrs_03, "Thunder");
	horse->SetLove(100);
	// Opens the classes up to Champions, where the value 1 in the next test is enough for Old
	// hands.
	GameInfo::Instance()->SetEventFlag(622, 2);
	Ring("Race_Desk");
	// The pad run takes the third class and the finger run the second, so that together they cover
	// both.
	Answer(IsPad() ? "Champions" : "Old hands");
	Answer("Thunder");
	Answer("Yes");
	GoToTheStart();
	EXPECT_EQ(Ride(0.8f), 1);
	ExpectTheDayBack(16);
	EXPECT_TRUE(Records().GetClearFlag(TOURNAMENTTYPE::Riding, IsPad() ? 2 : 1));
	EXPECT_EQ(horse->State(), chara::AnimalData::AnimalState::InHouse);
}

TEST_P(RaceDay, TheHigherClassesWarnOfTheLentHorse) {
	GameInfo::Instance()->SetEventFlag(622, 1);
	Ring("Race_Desk");
	Answer("Old hands");
	ReadOnUntilSaid("Old Biscuit loves his stable");
	Answer("Not this time");
	ExpectTheDayBack(10);
}

TEST_P(RaceDay, TheClockStandsWhileOneThinksOfGivingUp) {
	StartOnTheLentHorse();
	game.Seconds(2);
	const float stamina = Race().Riders().front().Stamina->CurrentRate();
	AskToGiveUp();
	// The tap or button that asks to give up must not spur the horse too, which would cost
	// stamina. It may have recovered a little, hence no exact match.
	EXPECT_GE(Race().Riders().front().Stamina->CurrentRate(), stamina) << "this is no spur";
	const float time = Race().TimeCount();
	game.Seconds(2);
	// Compared exactly, as the clock must not move at all while the question is open.
	EXPECT_EQ(Race().TimeCount(), time);
	game.Choose("No");
	game.Seconds(2);
	EXPECT_GT(Race().TimeCount(), time);
	AskToGiveUp();
	game.Choose("Yes");
	ExpectTheDayBack(10);
	EXPECT_EQ(keeper::Count(ITEMPARAM::Food_01), 0);
}

TEST_P(RaceDay, WhenTimeIsUpTheResultsAreReadAndTheRivalsDismount) {
	StartOnTheLentHorse();
	// Forces the end instead of waiting for the time to run out.
	Race().ChangeState(RidingTournament::State::PlayTimeUp);
	game.WaitFor("Time’s up!");
	Snap("time up");
	game.WaitFor("RaceResult");
	const Task<> dismount = Race().NpcUnRideAction();
	game.WaitUntil("the rivals stand on their feet", [&] { return dismount.IsDone(); });
	for (const tournament::RidingContainer& rider : Race().Riders()) {
		// Only the player stays in the saddle, and the rivals' animals are let go.
		EXPECT_EQ(rider.Chara->RideCtrl()->IsRiding(), rider.Chara->IsPlayer());
		EXPECT_EQ(bool(rider.RideAnimal), rider.Chara->IsPlayer());
	}
}

TEST_P(RaceDay, OneMayDecline) {
	Ring("Race_Desk");
	Answer("Not this time");
	ExpectTheDayBack(10);
}

TEST_P(RaceDay, TheTitleLeavesNothingBehind) {
	StartOnTheLentHorse();
	game.Seconds(2);
	GoToTheTitle();
	EXPECT_TRUE(Race().Riders().empty());
}

TEST_P(RaceDay, WithoutACourseThePlayerIsBroughtHome) {
	// Both guards have to be in place before the start, which then finds no course at the new
	// place and logs the error.
	const Patched lost(TableAccessor::RidingTournamentParam()->Item(0).start_fast_travel, FASTTRAVEL::Ft_Area_001_02);
	const ExpectedLog error({"no course"});
	// Started directly, without the desk and its talk.
	Contests().StartRidingTournament(0);
	ExpectTheDayBack(10);
}

BY_FINGER_AND_PAD(RaceDay);

TEST(RaceTime, IsCutToHundredths) {
	EXPECT_EQ(RidingTournament::GetTimeToString(83.456f), "1:23:45");
	// Rounding would turn this into 1:00:00, so the digits are cut.
	EXPECT_EQ(RidingTournament::GetTimeToString(59.999f), "0:59:99");
	// Minutes are not padded, but may take two digits.
	EXPECT_EQ(RidingTournament::GetTimeToString(600), "10:00:00");
}
