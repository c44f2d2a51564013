/*
 * Plays the fishing contest from the bell in the morning until noon, with a win, a loss, an early
 * stop, a refusal and a flight to the title. The fixture hands an Angler to Entrant as its game,
 * so the walking and talking of the one and the fishing of the other act on the same object. Enter
 * brings a test to the moment the contest is on. From there it either fishes by FishUntilNoon,
 * which reacts to the spot's state, or makes its casts one by one.
 */
#include "engine/world/World.h"
#include "game/contests/fishing/FishingTournament.h"
#include "game/debug/play/ScreenReader.h"
#include "tests/contests/Entrant.h"
#include "tests/fishing/Angler.h"

namespace {

using Phase = tournament::FishingTournament::State;
using State = Angler::State;

constexpr int LEVELS_WON = 621; // the event flag

class FishingDay : public Entrant {
protected:
	FishingDay()
		: Entrant(std::make_shared<Angler>("day=7,10:05,at=-16/47,flag=1991", "Area1_FreshSpot001", GetParam())) {}

	static Phase CurrentPhase() { return Contests().FishingTournament()->CurrentState(); }
	// TimeUpWait counts as on, so FishUntilNoon keeps serving whatever is still open in that
	// phase.
	static bool IsOn() { return CurrentPhase() == Phase::PlayNow || CurrentPhase() == Phase::TimeUpWait; }
	static int Score() { return int(Contests().GetResult().front()._score); }

	void Enter(const char* level) {
		Ring("Fishing_Desk");
		Answer(level);
		// Awaited on its own, so that the picture falls into the countdown.
		ReadOnUntil("the countdown runs", [] { return CurrentPhase() == Phase::Ready; });
		game.Seconds(1.7f);
		Snap("countdown");
		game.WaitUntil("the contest is on", IsOn);
	}

	// Does whatever the moment asks for, from flag to flag, until the time is up.
	void FishUntilNoon() {
		int flag = 2;
		angler.LookAt("ContestSpot2");
		while (IsOn()) {
			const State state = angler.Spot().State();
			// Comes before the states, because a report or an open text has to be read before
			// fishing goes on.
			if (Angler::IsWorking() || !angler.Spot().TextEnd()) {
				game.Seconds(1);
				game.Confirm();
			} else if (state == State::Wait && angler.Shadows() == 0) {
				// Without a fish in sight it moves on to the next flag: from 2 to 3, then 1, then
				// 2 again.
				angler.LookAt(Format("ContestSpot{}", flag = flag % 3 + 1));
			} else if (state == State::Wait) {
				game.WalkTo(angler.Spot().EventPos(), 0.4f);
				// Asked after the walk, as the clock runs on while walking.
				if (IsQuiet()) angler.BeginOuting();
			} else if (state == State::SelectBait && IsQuiet()) {
				angler.ChooseBait();
				if (IsPad())
					game.Confirm();
				else
					game.TapWorld(angler.Spot().Host().Position());
			} else if (state == State::SelectPos) {
				if (IsPad())
					game.Confirm();
				else
					game.TapWorld(angler.Spot().Host().Position());
			} else if (state == State::Hit) {
				angler.Strike();
				angler.Fight(Angler::Style::Careful);
			}
			// Passes a frame even when no branch applies. Without it the loop could spin on a
			// state that never changes.
			game.Frames(1);
		}
		game.Seconds(0.8f);
		Snap("time-up");
	}

	// No report and no whistle is due in the next minutes.
	static bool IsQuiet() {
		const int now = GameInfo::Instance()->Time() - TimeInfo();
		// For 11:00, which is minute 660, this holds from 658 to 660, and 661 is quiet again.
		const auto isSoon = [=](int due) { return now > due - 3 && now <= due; };
		return IsOn() && !Angler::IsWorking() && !isSoon(11 * 60) && !isSoon(11 * 60 + 35) && !isSoon(12 * 60);
	}

	// Holds only because the constructor passes an Angler. With another kind of game the cast
	// would be undefined.
	Angler& angler = static_cast<Angler&>(game);
};

TEST_P(FishingDay, ABusyAnglerWins) {
	Angler::TakeRod(3);
	Enter("Beginners");
	FishUntilNoon();
	ReadOnUntil("the winner is named", [] { return ScreenReader::Describe().find("Robin") != std::string::npos; });
	ExpectTheDayBack(12);
	EXPECT_TRUE(Records().GetClearFlag(TOURNAMENTTYPE::Fishing, 0));
	EXPECT_EQ(GameInfo::Instance()->GetEventFlag(LEVELS_WON), 1);
	EXPECT_EQ(keeper::Count(ITEMPARAM::Bait_04), 25);
}

TEST_P(FishingDay, OneCatchLosesAndNoonEndsTheOuting) {
	Enter("Beginners");
	angler.LookAt("ContestSpot2");
	angler.BeginOuting();
	bool isLanded = false; // Now and then a fish escapes even a careful hand.
	// Up to four casts, and the message of each is read before the next one begins.
	for (int cast = 0; cast < 4 && !isLanded; cast++) {
		isLanded = angler.Fish(Angler::Style::Careful) == State::Success;
		angler.ReadMessage();
	}
	ASSERT_TRUE(isLanded);
	Snap("catch");
	EXPECT_TRUE(World::FindObject("Rival1")->Find("Line")) << "Eskil fishes, too.";
	EXPECT_GT(Score(), 0);
	// The plate shows whole points, so the expected text is made from the cut score.
	EXPECT_EQ(PlayedGame::TextOf("ScorePlate/Score"), Format("{}", Score()));

	// The rod stays out through the reports and to the end.
	ReadOnUntil(
		"the mayor reports", [] { return ScreenReader::Describe().find("Interim report") != std::string::npos; }, 200);
	ReadOnUntil("the time is up", [] { return !IsOn(); }, 200);
	ExpectTheDayBack(12);
	EXPECT_EQ(Records().GetTotalWinNum(), 0);
	EXPECT_EQ(keeper::Count(ITEMPARAM::Bait_01), 10);
}

TEST_P(FishingDay, AReportLeavesTheWayBackFromTheCast) {
	Enter("Beginners");
	angler.LookAt("ContestSpot2");
	angler.BeginOuting();
	angler.ChooseBait();
	// Nothing is cast after the bait is chosen, so the report finds the angler still picking a
	// place.
	game.WaitUntil("the mayor reports", Angler::IsWorking, 120);
	ReadOnUntil("the report is over", [] { return !Angler::IsWorking(); });
	ASSERT_EQ(angler.Spot().State(), State::SelectPos);
	if (IsPad())
		game.Press(PadButton::B);
	else
		game.Choose("CommonButton");
	angler.Await(State::SelectBait);
}

TEST_P(FishingDay, TheBellEndsItEarlyWithACeremony) {
	Enter("Beginners");
	Ring("Fishing_Desk");
	Answer("Fish on");
	ReadOnUntil("the talk is over", [] { return !Angler::IsWorking(); });
	// Asking at the desk must not end the contest by itself.
	EXPECT_TRUE(IsOn());
	Ring("Fishing_Desk");
	Answer("Stop now");
	// Stopping early still moves the clock to noon.
	ExpectTheDayBack(12);
	EXPECT_EQ(Records().GetTotalWinNum(), 0);
	EXPECT_EQ(keeper::Count(ITEMPARAM::Bait_01), 10);

	Ring("Fishing_Desk"); // There is no second try.
	ExpectTheDayBack(12);
}

TEST_P(FishingDay, OneMayDecline) {
	Ring("Fishing_Desk");
	Answer("Not this time");
	ExpectTheDayBack(10);
}

TEST_P(FishingDay, TheTitleLeavesNothingBehind) {
	Enter("Beginners");
	angler.LookAt("ContestSpot2");
	// Leaves in the middle of an outing, so there is something to clear away.
	angler.BeginOuting();
	GoToTheTitle();
	EXPECT_FALSE(PlayedGame::Shows("FishingGrounds"));
}

// Runs each test of the suite twice, by finger and by pad.
BY_FINGER_AND_PAD(FishingDay);

}
