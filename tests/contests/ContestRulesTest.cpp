/*
 * Checks how contests rank points, what their records keep through a save, how long judging themes
 * stay announced, and one mine contest from start to finish. The ranking needs no game, while the
 * other tests start a PlayedGame before they touch records or managers.
 */
#include "engine/input/ScriptedInput.h"
#include "game/contests/mine/MineTournament.h"
#include "masterdata/EvaluationTournamentTheme.h"
#include "tests/contests/Entrant.h"

using namespace tournament;

namespace {

// The first and third entries, 120 and 120.9, tie only once cut to whole points. Ranks come back
// in the order of the list.
std::vector<int> Ranks(Ties ties) {
	Results results = {{{}, 120}, {{}, 80}, {{}, 120.9f}, {{}, 200}};
	RankByPoints(results, ties);
	std::vector<int> ranks;
	for (const TournamentResult& result : results) ranks.push_back(result._ranking);
	return ranks;
}

}

TEST(ContestRanks, TiesOfWholePointsGoByTheList) {
	EXPECT_EQ(Ranks(Ties::EarlierWins), (std::vector{2, 4, 3, 1}));
	EXPECT_EQ(Ranks(Ties::LaterWins), (std::vector{3, 4, 2, 1}));
}

TEST(ContestRecords, KeepWinsThroughLossesAndSaves) {
	PlayedGame game;
	TournamentInfo records, loaded;
	records.Initialize();
	records.UpdateClearFlag(TOURNAMENTTYPE::Fishing, true, 1);
	// A later loss must neither take the flag back nor add to the wins.
	records.UpdateClearFlag(TOURNAMENTTYPE::Fishing, false, 1);
	records.UpdateClearFlag(TOURNAMENTTYPE::Mine, true, 0);

	BinaryWriter writer;
	records.WriteData(writer);
	// A different size means that the saved layout has changed.
	EXPECT_EQ(writer.Data().size(), 30u);
	BinaryReader reader(writer.Data());
	ASSERT_TRUE(loaded.ReadData(reader));
	EXPECT_TRUE(loaded.GetClearFlag(TOURNAMENTTYPE::Fishing, 1));
	EXPECT_FALSE(loaded.GetClearFlag(TOURNAMENTTYPE::Mine, 0));
	// One win at fishing and one in the mine, though the latter sets no clear flag.
	EXPECT_EQ(loaded.GetTotalWinNum(), 2);
	EXPECT_EQ(loaded.EvaluationTheme(), records.EvaluationTheme());
}

TEST(ContestRecords, AnnouncedThemesLastUntilTheJudgingHasPassed) {
	for (const int day : {14, 15}) {
		PlayedGame game(FieldStart::Parse(Format("Ft_room_06,day={}", day)));
		TournamentInfo& records = GameInfo::Instance()->TournamentInfo();
		records.SetEvaluationTheme({});
		records.OnDayFinished();
		EXPECT_EQ(records.EvaluationTheme()[1], 0);
		// Once announced, the themes outlast the close of day 14, while that of day 15 ends the
		// announcement and draws new ones.
		records.SetEvaluationThemeEnable(true);
		records.OnDayFinished();
		EXPECT_EQ(records.GetEvaluationThemeEnable(), day == 14);
		EXPECT_EQ(records.EvaluationTheme()[1] == 0, day == 14);
	}
}

// Nothing in the game starts it, so the test gives it its turns, and stands in for the mine.
TEST(MineContest, ScoresFindsWithABonusAndCountsTheWin) {
	using State = MineTournament::State;
	PlayedGame game(FieldStart::Parse("Ft_Front_Mine"));
	const auto mine = TournamentManager::Instance()->MineTournament();
	const auto runUntil = [&](State state) {
		game.WaitUntil("the contest moves on", [&] {
			// The update sits inside the condition, so each check is also a turn.
			mine->OnTournamentUpdate();
			return mine->CurrentState() == state;
		});
	};
	mine->Host().SetActive(true);
	mine->StartTournament(0);
	runUntil(State::PlayerReady);
	mine->OnGetItem(ITEMPARAM::Mtl_00_02, 50); // too early
	mine->GoNextState();
	runUntil(State::PreReady);
	mine->GoNextState();
	runUntil(State::PlayNow);

	mine->OnGetItem(ITEMPARAM::Mtl_00_01, 9);
	mine->OnGetItem(ITEMPARAM::Weed, 5);
	EXPECT_EQ(mine->GetBonus(), 1);
	mine->OnGetItem(ITEMPARAM::Mtl_00_02, 16);
	// The 50 pieces from before the start must not count here.
	EXPECT_EQ(PlayedGame::TextOf("ScorePlate/Score"), "137");
	mine->OpenRetiredDialog();
	game.Choose("Yes");
	runUntil(State::PlayEnd);
	game.Seconds(1);
	EXPECT_EQ(PlayedGame::TextOf("Formula"), "137 × 1.5=");
	// 137 times 1.5 is 205.5, and the half is dropped.
	EXPECT_EQ(mine->GetResult().front()._score, 205);

	ScriptedInput::Press(game.Pad(), PadButton::A);
	runUntil(State::Wait);
	EXPECT_EQ(GameInfo::Instance()->TournamentInfo().GetTotalWinNum(), 1);
	EXPECT_EQ(GameInfo::Instance()->Time()._hour, 18);
}
