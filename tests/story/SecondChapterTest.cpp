#include "engine/world/World.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/ItemInfo.h"
#include "masterdata/CharacterParamKeys.h"
#include "masterdata/QuestParamKeys.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

namespace {

using Request = QUESTPARAM;
using Person = CHARACTERPARAM;

constexpr int ROPE_BRIDGE = 359, SECOND_CHAPTER = 202;

// Finding everybody takes a player days, so each is brought here instead.
void TalkTo(StoryPlayer& game, Person::Defs person) {
	auto coming =
		gimmick::GimmickManager::Instance()->CreateNpc(person, game.Position() + Vector3(0, 0, -1.3f), Quaternion());
	game.WaitUntil("they have come", [&] { return coming.IsDone(); });
	const Ref<SceneObject> villager = coming.await_resume();
	game.Seconds(0.5f);
	game.TapWorld(villager->Position() + Vector3::Up * 0.6f);
	game.WaitUntil("they are talking", StoryPlayer::IsInEvent, 5);
	if (game.Within(3, [&] { return game.Shows("HandOver"); })) {
		game.Seconds(1);
		game.Snapshot();
		game.Go("HandOver");
		game.Go("Yes");
	}
	game.Listen();
	villager->Destroy();
}

void FellThreeTrees(StoryPlayer& game) {
	game.Walk({54, 2, -20}, 2);
	for (const Ref<Tree>& tree : World::FindAll<Tree>()) {
		if (Distance(tree->Host().Position(), Vector3(54, 2, -24)) > 8) continue;
		for (int blows = 0; blows < 30 && !tree->IsStump() && game.Task() == Request::Que_Ch02_01; blows++) {
			game.Use(tree->Host().Position() + Vector3::Up * 0.6f);
			game.Within(4, StoryPlayer::IsInEvent);
			game.Listen();
		}
	}
}

TEST(SecondChapter, IsPlayedFromTheLastLineToTheInkwell) {
	StoryPlayer game(Playtester::Device::Touch, "story,flag=408,flag=321,flag=215,flag=201,flag=13");
	game.Listen();
	ASSERT_EQ(game.Task(), Request::Que_Ch02_01);
	FellThreeTrees(game);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_05);

	game.Walk({47, 2, 0});
	TalkTo(game, Person::ChildhoodFriend_Female);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_02);
	for (const auto person :
		 {Person::Sro_01_01, Person::Ana_01_01, Person::Ygo_01_01, Person::Brd_01_01, Person::Hrt_01_01,
		  Person::Unq_03_01, Person::Unq_04_01, Person::Unq_05_01, Person::Unq_06_01, Person::Unq_07_01,
		  Person::Unq_08_01, Person::Unq_09_01, Person::Unq_10_01, Person::Unq_11_01, Person::Unq_12_01}) {
		TalkTo(game, person);
	}
	TalkTo(game, Person::ChildhoodFriend_Female);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_06);
	EXPECT_EQ(game.Has(ITEMPARAM::FishingRod_01), 1);

	TalkTo(game, Person::Unq_05_01);
	ASSERT_EQ(game.Task(), Request::Que_Ch02_03);
	int32_t overflow = 0;
	game.Game().ItemInfo().AddHaveItem(ITEMPARAM::Mtl_02_00, 10, overflow);
	const int wood = game.Has(ITEMPARAM::Mtl_02_00);
	TalkTo(game, Person::Unq_05_01);
	ASSERT_TRUE(game.Game().GetEventFlag(ROPE_BRIDGE));
	EXPECT_EQ(game.Has(ITEMPARAM::Mtl_02_00), wood - 10);

	game.Walk({-8, 7, -52}, 1);
	game.Walk({24, 7, -52}, 1);
	EXPECT_TRUE(game.Game().GetEventFlag(SECOND_CHAPTER));
	EXPECT_EQ(game.Task(), Request::None);
}

} // namespace
