/*
 * Tests which fish live in a spot without casting a line: the lists are filled by hand, the clock
 * is set, and the day's end is called directly. The spots belong to the GimmickManager of the
 * running game, so a PlayedGame comes first. The last test reads the tables alone and checks that
 * the fish are spread as the game needs.
 */
#include "game/fishing/FishingData.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/masterdata/TableAccessor.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <set>

namespace {

using Fishes = std::vector<FISHPARAM::Defs>;
constexpr auto SAUCER = FISHINGSPOT::Area1_FreshSpot001;
constexpr auto CRUCIAN = FISHPARAM::Fish_Cc_01, PIKE = FISHPARAM::Fish_Pn_02, TUNA = FISHPARAM::Fish_Tn_03;

fishing::FishingData& AllSpots() { return gimmick::GimmickManager::Instance()->FishingData(); }
void SetClock(int hour, int minute) { EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, minute); }

TEST(FishingDataTest, EscapedFishReturnFirstAndOneAtATime) {
	PlayedGame game(FieldStart::Parse("Ft_room_06,7:00"));
	fishing::FishingSpotData& spot = *AllSpots().GetFishingSpotData(SAUCER);
	std::vector<int> counts;
	spot.OnFishNumChanged.Subscribe([&](int count) { counts.push_back(count); });
	// Filling the list by hand raises no event, so the recorded counts begin with the first
	// removal.
	spot.FishIds = {CRUCIAN, PIKE, CRUCIAN, TUNA};

	spot.RemoveFish(CRUCIAN);
	// Of two equal fish only the first is taken out.
	EXPECT_EQ(spot.FishIds, (Fishes{PIKE, CRUCIAN, TUNA}));
	spot.FishRun(TUNA);
	spot.FishRun(PIKE);
	spot.SetPopTime();

	// The wait began at 7:00. By 9:50 it is not over, and at 15:00 it is.
	SetClock(9, 50);
	EXPECT_EQ(spot.OnTimeChange(), FISHPARAM::None);
	SetClock(15, 0);
	EXPECT_EQ(spot.OnTimeChange(), TUNA);
	EXPECT_EQ(spot.OnTimeChange(), FISHPARAM::None) << "the wait counts from the last return";

	spot.RepopFish();
	// The crucian that stayed and the returned tuna hold the first two places, so the pike that is
	// still away comes third, and the fourth place is filled up.
	EXPECT_EQ(spot.FishIds[2], PIKE);
	// Three after the removal, two and one after the escapes, two after the return, four when the
	// spot is filled.
	EXPECT_EQ(counts, (std::vector{3, 2, 1, 2, 4}));
}

TEST(FishingDataTest, TheNightsDrawWaitsForTheSaveAndAContestHasFishOfItsOwn) {
	PlayedGame game(FieldStart::Parse("Ft_room_06"));
	const auto spot = AllSpots().GetFishingSpotData(SAUCER);
	EXPECT_TRUE(spot->CanMap());
	spot->FishIds.clear();
	// Asked for with true, the same spot gives another population, which is full although the
	// usual one has just been emptied.
	EXPECT_TRUE(AllSpots().GetFishingSpotData(SAUCER, true)->IsCountFull());

	// While this flag is set, the day's end leaves the empty spot as it is. The next call without
	// it fills the spot.
	EnvironmentManager::Instance()->SetSleepSaveFlag(true);
	AllSpots().OnDayFinished();
	EXPECT_TRUE(spot->FishIds.empty());
	EnvironmentManager::Instance()->SetSleepSaveFlag(false);
	AllSpots().OnDayFinished();
	EXPECT_TRUE(spot->IsCountFull());
}

TEST(FishingDataTest, EveryFishLivesSomewhereAndEverySpotHasOneForTheFirstRod) {
	PlayedGame game;
	std::set<FISHPARAM::Defs> living;
	for (const FISHINGSPOT& spot : *TableAccessor::FishingSpot()) {
		if (spot.uid == FISHINGSPOT::None) continue;
		// The first fish is looked up in the next line, so a spot without one ends the test here.
		ASSERT_NE(spot.fish[0].fish, FISHPARAM::None) << spot.uid;
		EXPECT_FALSE(TableAccessor::FishParam()->Item(spot.fish[0].fish).big) << spot.uid;
		for (const auto& slot : spot.fish) {
			// A slot with no probability does not count as a home, and a fish with several homes
			// counts once.
			if (slot.probability > 0) living.insert(slot.fish);
		}
	}
	EXPECT_EQ(living.size(), 54u);
}

}
