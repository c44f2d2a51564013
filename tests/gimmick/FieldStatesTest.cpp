/*
 * Tests the saved states of trees, rocks, drops and finds without playing: entries are written
 * directly and nights pass by calling the day's end. SaveAndLoad() sends a state through its
 * binary image and back, and the tests then go on with the loaded one. So they show not only that
 * the values return, but that the counting of days and places carries on from them.
 */
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/StageObjectUpdaters.h"
#include "game/items/DropIconItemInfo.h"
#include "game/items/forage/FieldPopItemInfo.h"
#include "masterdata/FieldPopItemColonyParam.h"
#include "masterdata/FieldPopItemParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/StoneGroupParam.h"
#include "masterdata/TreeGroupParam.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

class FieldStates : public testing::Test {
protected:
	// Saves a state, starts it anew, and loads it. Returns the size of its image.
	static std::size_t SaveAndLoad(auto& state) {
		BinaryWriter writer;
		state.WriteData(writer);
		// Wipes the state, so that whatever is found afterwards must come from the image.
		state.Initialize();
		BinaryReader reader(writer.Data());
		EXPECT_TRUE(state.ReadData(reader));
		// Reading has to use up exactly what was written, or the two sides disagree about the
		// format.
		EXPECT_EQ(reader.Position(), reader.Size());
		return reader.Size();
	}

	PlayedGame played;
	// Members are made in the order in which they stand, so the game must stay above this line.
	GameInfo& game = *GameInfo::Instance();
};

TEST_F(FieldStates, AStumpIsATreeAfterAWeekAndARockIsBackAfterFiveNights) {
	constexpr auto TREES = TREEGROUPPARAM::Area_001_Tree_Group_01;
	constexpr auto ROCKS = STONEGROUPPARAM::Area_001_Stone_Group_01;
	stage::StageObjectInfo& state = game.StageObjInfo();
	*state.GetTreeInfo(TREES, 2) = {.RemainDay = 7, .Hp = 12, .CurrentPhase = 3, .IsStump = true};
	*state.GetStoneInfo(ROCKS, 1) = {.RemainDay = 5};
	// An index beyond the group's trees gives nothing, not an empty entry.
	EXPECT_FALSE(state.GetTreeInfo(TREES, 6));
	SaveAndLoad(state);
	for (int night = 1; night <= 7; night++) {
		TreeInfoUpdater().OnDayFinished();
		StoneInfoUpdater().OnDayFinished();
		// The tree still counts as broken after the sixth night and is back after the seventh. The
		// rock, with five days to go, has its 8 Hp again after the fifth.
		EXPECT_EQ(state.CountBreakNum(TREES), night < 7 ? 1 : 0) << night;
		EXPECT_EQ(state.GetStoneInfo(ROCKS, 1)->Hp, night < 5 ? 0 : 8) << night;
	}
	EXPECT_EQ(state.GetTreeInfo(TREES, 2)->CurrentPhase, 2);
}

TEST_F(FieldStates, AFullListOfDropsReplacesItsOldestAlsoAfterALoad) {
	item::DropIconItemInfo& drops = game.DropItemInfo();
	// The list has a hundred places and starts over when it is full: the drop with i = 407 takes
	// place 7, which held the one with i = 307.
	for (int i = 0; i < 450; i++) EXPECT_EQ(drops.AddActiveData(ITEMPARAM::Weed, 1 + i, {0.1f, 2, 3}), i % 100);
	// The size is fixed here, so a change of the saved format does not go unnoticed.
	EXPECT_EQ(SaveAndLoad(drops), 4108);
	EXPECT_EQ(drops.GetDropItemInfo(7).Position.x, 0.1f);
	// The last drop before the save had i = 449 and took place 49. The next one takes 50, so the
	// position in the round is saved as well.
	EXPECT_EQ(drops.AddActiveData(ITEMPARAM::Weed, 1, {}), 50);
	EXPECT_EQ(drops.AddActiveData(ITEMPARAM::Weed, 1, {}), 51);
}

TEST_F(FieldStates, APickedFindStaysAwayAcrossASaveComesBackAndFollowsTheSeason) {
	item::FieldPopItemInfo& finds = game.FieldItemInfo();
	finds.OnLoadFinished();
	finds.GetItemColony(FIELDPOPITEMCOLONYPARAM::Area_001_Mr_01)->Picked(0);
	SaveAndLoad(finds);
	finds.OnLoadFinished();
	// Fetched only now, so that it belongs to the loaded state.
	const auto colony = finds.GetItemColony(FIELDPOPITEMCOLONYPARAM::Area_001_Mr_01);
	finds.OnDayFinished();
	// One night is too short. The find is back by the fifth.
	EXPECT_TRUE(colony->ValidIndexList.empty());
	for (int night = 2; night <= 5; night++) finds.OnDayFinished();
	ASSERT_EQ(colony->ValidIndexList.size(), 1);
	EXPECT_LT(Distance(colony->ItemPopPosition[0], {92, 2, -34}), 1.2f);

	colony->Picked(0);
	// Setting the date does not change the season by itself; CheckSeasonChange() does that further
	// down.
	game.SetDate(1, 0);
	finds.OnDayFinished();
	EXPECT_NE(colony->PopItemParam().item_id, ITEMPARAM::Mr_05_01) << "before the day's end has changed the season";
	EnvironmentManager::Instance()->Season().CheckSeasonChange();
	finds.OnDayFinished();
	EXPECT_EQ(colony->ValidIndexList.size(), 1);
	EXPECT_EQ(colony->PopItemParam().item_id, ITEMPARAM::Mr_05_01);
}

}
