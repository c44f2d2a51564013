/*
 * Plays the second chapter by touch, from its first scene to the Inkwell, once watched and once
 * skipped. The story goes through felling trees, meeting the villagers and paying for a bridge,
 * and the task is asserted after each step, so a failure shows where it stopped. At the end the
 * flags, the tools and the next chapter's task are compared.
 */
#include "engine/world/World.h"
#include "game/gimmick/tree/Tree.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Person = CHARACTERPARAM;

constexpr int ROPE_BRIDGE = 359;

void FellThreeTrees(StoryPlayer& game) {
	game.Walk({54, 2, -20}, 2);
	for (const Ref<Tree>& tree : World::FindAll<Tree>()) {
		// Trees farther than 8 from this spot are left standing.
		if (Distance(tree->Host().Position(), Vector3(54, 2, -24)) > 8) continue;
		// The task is asked before each blow, so the felling stops once enough trees are down,
		// even if more stand near.
		for (int blows = 0; blows < 30 && !tree->IsStump() && game.Task() == Request::Que_Ch02_01; blows++) {
			game.Use(tree->Host().Position() + Vector3::Up * 0.6f);
			game.Within(4, StoryPlayer::IsInEvent);
			game.Listen();
		}
	}
}

class SecondChapter : public testing::TestWithParam<bool> {};

TEST_P(SecondChapter, IsPlayedFromTheLastLineToTheInkwell) {
	StoryPlayer game(Playtester::Device::Touch, chapters::Before(2) + ",flag=13");
	game.Skips = GetParam();
	game.Listen();
	ASSERT_EQ(game.Task(), Request::Que_Ch02_01);
	game.WaitUntil("Eventide waits in the field, as he said", [] { return bool(World::FindObject("Eventide")); }, 3);
	FellThreeTrees(game);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_05);

	game.Walk({47, 2, 0});
	game.TalkTo(Person::ChildhoodFriend_Female);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_02);
	// Fifteen villagers have to be met before the task changes; it is checked after the last of
	// them.
	for (const auto person :
		 {Person::Sro_01_01, Person::Ana_01_01, Person::Ygo_01_01, Person::Brd_01_01, Person::Hrt_01_01,
		  Person::Unq_03_01, Person::Unq_04_01, Person::Unq_05_01, Person::Unq_06_01, Person::Unq_07_01,
		  Person::Unq_08_01, Person::Unq_09_01, Person::Unq_10_01, Person::Unq_11_01, Person::Unq_12_01}) {
		game.TalkTo(person);
	}
	ASSERT_EQ(game.Task(), Request::Que_Ch02_07);
	game.TalkTo(Person::ChildhoodFriend_Female);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_06);
	EXPECT_EQ(game.Has(ITEMPARAM::FishingRod_01), 1);

	game.TalkTo(Person::Unq_05_01);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_03);
	game.Give(ITEMPARAM::Mtl_02_00, 10);
	// Counted after the gift, so wood the player already had is included: with 4 owned it is 14,
	// and 4 must remain.
	const int wood = game.Has(ITEMPARAM::Mtl_02_00);
	game.TalkTo(Person::Unq_05_01);
	ASSERT_TRUE(game.Game().GetEventFlag(ROPE_BRIDGE));
	EXPECT_EQ(game.Has(ITEMPARAM::Mtl_02_00), wood - 10);

	// Walked in two legs, not jumped, so the way to the Inkwell must be open on foot.
	game.Walk({-8, 7, -52}, 1);
	game.Walk({24, 7, -52}, 1);
	EXPECT_EQ(chapters::FlagsNow(), chapters::FlagsAfter(2));
	for (const auto tool : {ITEMPARAM::Axe_01, ITEMPARAM::Sickle_01}) EXPECT_EQ(game.Has(tool), 1);
	EXPECT_EQ(game.Task(), Request::Que_Ch03_06);
}

INSTANTIATE_TEST_SUITE_P(Story, SecondChapter, testing::Bool(),
						 [](const auto& skips) { return skips.param ? "Skipped" : "Watched"; });

} // namespace
