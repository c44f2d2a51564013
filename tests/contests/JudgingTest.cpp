/*
 * Enters crops, a mushroom and animals for judging and checks the scores, ranks, prizes and the
 * ways to back out. A test first sets the cleared classes, the themes and the player's belongings,
 * then rings, picks a class and hands in one entry per theme, in the order of the themes. Items go
 * through the bag, whereas animals are chosen by name like an answer. The last tests ask about
 * themes without entering a contest: whether the player owns enough for them, and whether each row
 * of the theme table can be used.
 */
#include "engine/canvas/Canvas.h"
#include "game/contests/judging/EvaluationTournament.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/ui/UIUtil.h"
#include "masterdata/EVALUATIONTOURNAMENTTYPE.h"
#include "masterdata/EvaluationTournamentTheme.h"
#include "tests/contests/Entrant.h"

using tournament::EvaluationTournament;

namespace {

// Rows of the themes.
constexpr auto CROP = EVALUATIONTOURNAMENTTHEME::Defs(0), HEN = EVALUATIONTOURNAMENTTHEME::Defs(7),
			   COW_OR_SHEEP = EVALUATIONTOURNAMENTTHEME::Defs(8), MUSHROOM = EVALUATIONTOURNAMENTTHEME::Defs(19);

class JudgingDay : public Entrant {
protected:
	JudgingDay() : Entrant("day=14,10:30,at=-46/-4,flag=1992") {}

	static EvaluationTournament& Judging() { return *Contests().EvaluationTournament(); }

	static bool IsRolling() {
		// The order matters, as Verdict is looked up only once Ones shows.
		return PlayedGame::Shows("Ones") && PlayedGame::Find("Verdict").Get<CanvasGroup>()->Alpha() > 0;
	}

	void OpenTheBag() {
		ReadOnUntil("the bag is open", [] { return !ItemBagMenuManager::Instance()->IsClosed(); }, 20);
		game.Seconds(1);
		Snap("bag");
	}

	void HandInTheFirstItem() {
		// By pad, one press may not be enough to hand the item in. The number of entries tells
		// whether it was, so that a needless second press doesn't reach whatever comes next.
		const int entries = Judging().GetEvaluationListCount();
		OpenTheBag();
		if (!IsPad()) return game.Tap("Submit");
		game.Press(PadButton::A);
		game.Seconds(0.5f);
		if (Judging().GetEvaluationListCount() == entries) game.Press(PadButton::A);
	}
};

}

TEST_P(JudgingDay, AFineCropAndALovedHenWinTheSecondClass) {
	// The second class opens once the first has been won.
	Records().UpdateClearFlag(TOURNAMENTTYPE::Evaluation, true, 0);
	// The second class asks for the first two themes only, so two scores are expected below.
	Records().SetEvaluationTheme({CROP, HEN, HEN});
	keeper::Give(ITEMPARAM::CropLv4_Wtm_01);
	const farm::Animal hen = keeper::Keep(CHARACTERPARAM::Ckn_01, "Agatha");
	hen->SetHealth(75);
	hen->SetLove(51);

	Ring("Judging_Desk");
	Answer("Old hands");
	HandInTheFirstItem();
	Answer("Agatha");
	Answer("Yes");
	ReadOnUntil("the scores roll", IsRolling);
	game.Seconds(4.5f);
	Snap("scores");
	ExpectTheDayBack(16);

	// The 62 fits health and love each halved and cut, 37 plus 25, where the mean of 75 and 51
	// would be 63.
	EXPECT_EQ(Judging().GetPlayerScore(), (std::vector{100, 62}));
	EXPECT_TRUE(Records().GetClearFlag(TOURNAMENTTYPE::Evaluation, 1));
	EXPECT_EQ(keeper::Count(Judging().PlayerPrise()), Judging().PlayerPriseNum());
	// Handing in a crop doesn't use it up.
	EXPECT_EQ(keeper::Count(ITEMPARAM::CropLv4_Wtm_01), 1);
}

TEST_P(JudgingDay, AChampionShowsThreeThingsAndOneHasNoStars) {
	for (const int level : {0, 1}) Records().UpdateClearFlag(TOURNAMENTTYPE::Evaluation, true, level);
	Records().SetEvaluationTheme({CROP, MUSHROOM, COW_OR_SHEEP});
	keeper::Give(ITEMPARAM::CropLv4_Wtm_01);
	keeper::Give(ITEMPARAM::Mr_03_01); // 80 G, where the dearest has 90
	const farm::Animal cow = keeper::Keep(CHARACTERPARAM::Cow_01, "Clover");
	cow->SetHealth(100);
	cow->SetLove(80);

	Ring("Judging_Desk");
	Answer("Champions");
	HandInTheFirstItem();
	// The first item's bag must be gone, or the next OpenTheBag would take it for the second one.
	ReadOnUntil("the bag is closed", [] { return ItemBagMenuManager::Instance()->IsClosed(); });
	HandInTheFirstItem();
	Answer("Clover");
	Answer("Yes");
	ReadOnUntil("the scores roll", IsRolling);
	// Longer than the 4.5 seconds for two scores, as a third one rolls here.
	game.Seconds(6.5f);
	Snap("scores");
	ExpectTheDayBack(16);
	// The mushroom gets 80 of 90, which is 88.9 percent, cut to 88. The cow's 100 and 80 give 90.
	EXPECT_EQ(Judging().GetPlayerScore(), (std::vector{100, 88, 90}));
	EXPECT_TRUE(Records().GetClearFlag(TOURNAMENTTYPE::Evaluation, 2));
}

TEST_P(JudgingDay, NothingAnswersTwoThemes) {
	Records().UpdateClearFlag(TOURNAMENTTYPE::Evaluation, true, 0);
	Records().SetEvaluationTheme({CROP, CROP, HEN});
	for (const auto crop : {ITEMPARAM::CropLv4_Wtm_01, ITEMPARAM::CropLv1_Tnp_01}) keeper::Give(crop);
	Ring("Judging_Desk");
	Answer("Old hands");
	HandInTheFirstItem();
	ReadOnUntil("the bag is closed", [] { return ItemBagMenuManager::Instance()->IsClosed(); });
	HandInTheFirstItem();
	EXPECT_EQ(Judging().GetEvaluationListCount(), 2);
	// The item handed in first must not be offered again for the second theme, though both ask for
	// a crop.
	EXPECT_NE(Judging().GetSubmitList(0), Judging().GetSubmitList(1));
}

TEST_P(JudgingDay, APlainTurnipComesLast) {
	keeper::Give(ITEMPARAM::CropLv1_Tnp_01);
	Ring("Judging_Desk");
	Answer("Beginners");
	HandInTheFirstItem();
	// Makes sure that the contest really began, since the day would also look undisturbed before
	// it.
	ReadOnUntilStarted();
	ExpectTheDayBack(16);
	EXPECT_EQ(Judging().GetPlayerRank(), 4);
	EXPECT_EQ(Records().GetTotalWinNum(), 0);
	// Even the last place earns something.
	EXPECT_GT(keeper::Count(ITEMPARAM::Fertilizer_01), 0);
}

TEST_P(JudgingDay, NothingStartsWithoutAnEntry) {
	Ring("Judging_Desk");
	Answer("Beginners"); // with an empty bag
	ExpectTheDayBack(10);
	// The themes stay announced, so the player may come back with an entry, as happens next.
	EXPECT_TRUE(Records().GetEvaluationThemeEnable());

	keeper::Give(ITEMPARAM::CropLv1_Tnp_01);
	Ring("Judging_Desk");
	Answer("Beginners");
	OpenTheBag();
	if (IsPad())
		game.Press(PadButton::B);
	else
		game.Tap("Close");
	ExpectTheDayBack(10);
	// Closing the bag counts as backing out, so nothing has been scored.
	EXPECT_TRUE(Judging().GetPlayerScore().empty());
}

TEST_P(JudgingDay, WithOnlyASickHenOneBacksOut) {
	Records().UpdateClearFlag(TOURNAMENTTYPE::Evaluation, true, 0);
	Records().SetEvaluationTheme({CROP, HEN, HEN});
	keeper::Give(ITEMPARAM::CropLv1_Tnp_01);
	keeper::Keep(CHARACTERPARAM::Ckn_01, "Agatha")->SetHealth(0);
	// Closes a day, so that the hen without health is ill by the time of the visit.
	keeper::Houses().OnDayFinished();
	Ring("Judging_Desk");
	Answer("Old hands");
	HandInTheFirstItem();
	ReadOnUntilSaid("The ill and the expectant are excused");
	// She can still be picked, but that must not enter her, and the list stays open to be closed.
	Answer("Agatha");
	game.Seconds(0.5f);
	if (IsPad())
		game.Press(PadButton::B);
	else
		game.Tap("Close");
	ExpectTheDayBack(10);
	EXPECT_TRUE(Judging().GetPlayerScore().empty());
}

TEST_P(JudgingDay, OneMayDecline) {
	Ring("Judging_Desk");
	Answer("Not this time");
	ExpectTheDayBack(10);
}

TEST_P(JudgingDay, TheTitleLeavesNothingBehind) {
	keeper::Give(ITEMPARAM::CropLv1_Tnp_01);
	Ring("Judging_Desk");
	Answer("Beginners");
	HandInTheFirstItem();
	// Leaves while the scores are still moving, when the contest has the most to clear away.
	ReadOnUntil("the scores roll", IsRolling);
	GoToTheTitle();
}

TEST_P(JudgingDay, NothingServesForTwoThemes) {
	Records().SetEvaluationTheme({CROP, CROP, HEN});
	keeper::Give(ITEMPARAM::CropLv2_Tnp_01);
	EXPECT_TRUE(EvaluationTournament::IsExistEvaluation(0));
	EXPECT_FALSE(EvaluationTournament::IsExistEvaluation(1));
	// A second turnip of the same kind is enough: the theme needs another piece, not another sort.
	keeper::Give(ITEMPARAM::CropLv2_Tnp_01);
	EXPECT_TRUE(EvaluationTournament::IsExistEvaluation(1));

	Records().SetEvaluationTheme({CROP, HEN, HEN});
	keeper::Keep(CHARACTERPARAM::Ckn_01, "Agatha");
	// Index 2 is the second theme for a hen, so one hen is too few even though she fits it.
	EXPECT_FALSE(EvaluationTournament::IsExistEvaluation(2));
	keeper::Keep(CHARACTERPARAM::Ckn_01, "Berta");
	EXPECT_TRUE(EvaluationTournament::IsExistEvaluation(2));
}

BY_FINGER_AND_PAD(JudgingDay);

// The bag shows the page of a theme's first item and no other.
TEST(JudgingThemes, EachCanBeDrawnAndHandedIn) {
	using item::ItemInfo;
	const PlayedGame game;
	for (const EVALUATIONTOURNAMENTTHEME& theme : *TableAccessor::EvaluationTournamentTheme()) {
		SCOPED_TRACE(UIUtil::Message(theme.name));
		// A theme with no level above zero could never be drawn.
		EXPECT_GT(std::ranges::max(theme.level), 0);
		// The later types are not checked against the bag.
		if (theme.type > EVALUATIONTOURNAMENTTYPE::Cooking) continue;
		for (const int32_t item : theme.item) {
			// Zero marks an unused place in the row.
			if (item == 0) continue;
			EXPECT_EQ(ItemInfo::GetCategoryGroupByItemID(item), ItemInfo::GetCategoryGroupByItemID(theme.item[0]));
			// Themes have to list the normal quality of an item, which is the one that maps to
			// itself.
			EXPECT_EQ(ItemInfo::GetNormalQualityItem(item), item);
		}
	}
}
