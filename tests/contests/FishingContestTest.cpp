#include "game/contests/fishing/FishingTournament.h"
#include "game/debug/play/ScreenReader.h"
#include "game/field/PartMapManager.h"
#include "game/ui/hud/UIIngame.h"
#include "tests/contests/Entrant.h"
#include "tests/fishing/Angler.h"

namespace {

using Phase = tournament::FishingTournament::State;

class FishingDay : public testing::TestWithParam<Playtester::Device> {
protected:
	static tournament::TournamentManager& Contests() { return *tournament::TournamentManager::Instance(); }
	static Phase CurrentPhase() { return Contests().FishingTournament()->CurrentState(); }

	// Gives how many of the mayor's lines were interim reports.
	int ReadOnUntil(std::string_view what, Delegate<bool()> holds, int limit = 60) {
		int reports = 0;
		for (int waited = 0; waited < limit && !game.Within(1, holds); waited++) {
			if (!game.IsWorking() || !game.Shows("TextBox")) continue;
			reports += ScreenReader::Describe().find("Interim report") != std::string::npos;
			game.Confirm();
		}
		game.Expect(what, holds());
		return reports;
	}

	Angler game{"day=7,10:05,at=-16/47,flag=1991", "Area1_FreshSpot001", GetParam()};
};

TEST_P(FishingDay, ACatchScoresAndNoonEndsTheOuting) {
	game.Use(game.Find("Fishing_Desk").Position() + Vector3::Up * 0.5f, 1.7f);
	ReadOnUntil("a class is offered", [] { return bool(ScreenReader::FindButton("Beginners")); });
	game.Seconds(0.5f);
	game.Choose("Beginners");
	ReadOnUntil("the contest is on", [] { return Contests().IsBusy() && CurrentPhase() == Phase::PlayNow; });

	game.LookAt("ContestSpot2");
	game.BeginOuting();
	ASSERT_EQ(game.Fish(Angler::Style::Careful), Angler::State::Success);
	game.ReadMessage();
	const tournament::Results standings = Contests().GetResult();
	const auto player =
		std::ranges::find(standings, CHARACTERPARAM::Player_Male, &tournament::TournamentResult::_charcterId);
	EXPECT_GT(player->_score, 0);

	// The rod stays out through the reports and to the end.
	const auto isOver = [] {
		return !Contests().IsBusy() && !Angler::IsWorking() && !PartMapManager::Instance()->IsRunning();
	};
	EXPECT_GE(ReadOnUntil("all is over", isOver, 400), 1);
	game.Seconds(1);
	EXPECT_EQ(game.Game().Time()._hour, 12);
	EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
	const Vector3 place = game.Position();
	game.SetDevice(Playtester::Device::Pad);
	game.Push({-1, 0}, 0.5f);
	EXPECT_GT(Distance(game.Position(), place), 0.5f);
}

BY_FINGER_AND_PAD(FishingDay);

}
