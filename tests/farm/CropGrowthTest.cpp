/*
 * Checks how crops, soil, weeds and fences change overnight, by the farm's records and without
 * moving the player. The tests write tiles straight into the first field, let nights pass and read
 * the same records again. A night runs the farm's own step and then the crop updater's, under the
 * two weathers that the fixture has put into the forecast. A tile keeps its record through sowing,
 * withering and loading, so a reference taken early shows the later state.
 */
#include "game/farm/CropInfoUpdater.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/WeatherForecast.h"
#include "game/farm/FarmInfo.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CompostParam.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/CropParam.h"
#include "masterdata/FarmItemParam.h"
#include "masterdata/FertilizerParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ObstacleParam.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

using farm::TilePos;

// The first field, cleared, on a sunny day of spring.
class CropGrowth : public testing::Test {
protected:
	CropGrowth() {
		for (const auto& tile : field.FurrowInfoes) tile->Clear();
		SetWeather(WEATHERID::Sunny, WEATHERID::Sunny);
	}

	// Nights() doesn't set the weather itself, so a storm takes two calls: one with the storm
	// coming, and one with it past.
	static void SetWeather(WEATHERID::Defs past, WEATHERID::Defs coming) {
		GameInfo::Instance()->Forecast().PreWeather._weather[0] = past;
		GameInfo::Instance()->Forecast().Weather[0]._weather[0] = coming;
	}
	FurrowInfo& At(TilePos pos) { return field.Tile(field.IndexOf(pos)); }
	FurrowInfo& Sow(TilePos pos, CROPPARAM::Defs crop, int quality = 150) {
		At(pos).SetCrop(crop);
		At(pos).FurrowState = FurrowState::Planted;
		At(pos).CropInfo.QualityPoint = quality;
		return At(pos);
	}
	// Fills rows of eight from {1, 1} on: piece 10 stands at {2, 3}, and 16 pieces fill rows 1 and
	// 2.
	void Fence(int pieces) {
		for (int i = 0; i < pieces; i++) At({1 + i / 8, 1 + i % 8}).SetFarmItem({FARMITEMPARAM::Mtl_02_09});
	}
	// Watering is repeated before each night, so that every one of them finds the crops wet.
	void Nights(int count, bool watered = false) {
		while (count-- > 0) {
			for (const auto& tile : field.FurrowInfoes) {
				if (watered && tile->IsCrop()) tile->TryWatering();
			}
			farm.OnDayFinished();
			CropInfoUpdater().OnDayFinished();
		}
	}
	static bool IsRipe(const FurrowInfo& tile) {
		return tile.IsCrop() && CropInfoUpdater::IsMaxGrowPhase(tile.CropInfo.CropId, tile.CropInfo.CurrentGrowPhase);
	}
	// A withered crop is no crop any longer but a weed of this one kind, so IsRipe() is false for
	// it.
	static bool IsWithered(const FurrowInfo& tile) {
		return tile.IsWeed() && tile.ObstacleInfo.ObstacleId == OBSTACLEPARAM::Grass_02;
	}
	Bytes Image() const {
		BinaryWriter writer;
		farm.WriteData(writer);
		return writer.Take();
	}

	PlayedGame game;
	FarmInfo& farm = GameInfo::Instance()->FarmInfo();
	// This must stay below farm, which its initialiser reads.
	CropFieldInfo& field = *farm.GetCropFieldInfo(CROPFIELDPARAM::CropField00_01);
};

TEST_F(CropGrowth, EveryCropIsRipeOnItsDayWhenWateredInSeason) {
	for (const auto uid : TableAccessor::CropParam()->GetEnumerator()) {
		if (!uid) continue;
		const CROPPARAM& crop = TableAccessor::CropParam()->Item(uid);
		// The search has no other end, so each crop in the table needs a season whose value isn't
		// negative.
		int season = 0;
		while (crop.SeasonQp[season].spring < 0) season++;
		GameInfo::Instance()->SetDate(season, 0);
		const FurrowInfo& tile = Sow({1, 1}, crop.uid);
		Nights(crop.grow_day[0] - 1, true);
		EXPECT_FALSE(IsRipe(tile)) << uid;
		Nights(1, true);
		EXPECT_TRUE(IsRipe(tile)) << uid;
	}
}

TEST_F(CropGrowth, ADryCropAilsAndWithersAndARipeOneKeepsFiveNights) {
	const FurrowInfo& dry = Sow({1, 1}, CROPPARAM::Tnp_01);
	Nights(2);
	EXPECT_EQ(dry.CropInfo.GetState(), CropInfo::State::Bad);
	Nights(1);
	EXPECT_TRUE(IsWithered(dry));

	// This is the same record as dry, sown anew over the weed.
	const FurrowInfo& kept = Sow({1, 1}, CROPPARAM::Tnp_01);
	Nights(3, true);
	// Three watered nights bring 134 each: 150 + 402 = 552. The turnip is ripe by then, and
	// withers in the fifth dry night that follows.
	EXPECT_EQ(kept.CropInfo.QualityPoint, 150 + 3 * 134);
	Nights(4);
	EXPECT_TRUE(IsRipe(kept));
	Nights(1);
	EXPECT_TRUE(IsWithered(kept));
}

TEST_F(CropGrowth, TheCropsThatTheFarmStartsWithStayRipe) {
	FarmInfo fresh;
	fresh.Initialize();
	const auto& tiles = fresh.GetCropFieldInfo(field.Id)->FurrowInfoes;
	const auto first = std::ranges::find_if(tiles, [](const auto& tile) { return IsRipe(*tile); });
	ASSERT_NE(first, tiles.end());
	FurrowInfo& turnip = Sow({1, 1}, (*first)->CropInfo.CropId);
	// Nights() works on the game's farm and not on the fresh one, so the whole crop, with its age
	// and quality, is copied over.
	turnip.CropInfo = (*first)->CropInfo;
	Nights(1);
	EXPECT_TRUE(IsRipe(turnip));
}

TEST_F(CropGrowth, RainAndSprinklersWaterAndTilledGroundFallsBack) {
	At({1, 1}).SetFarmItem({FARMITEMPARAM::SP_01_02, {}, true});
	// Read as row * 10 + column, these are the sprinkler's own tile and its neighbours inside the
	// outline. So {2, 2} is in reach, and {3, 3} has to wait for rain.
	EXPECT_EQ(farm.GetSprinklerArea(field.Id), (std::vector{11, 12, 21, 22}));
	const FurrowInfo &near = Sow({2, 2}, CROPPARAM::Crt_01), &far = Sow({3, 3}, CROPPARAM::Crt_01);
	At({5, 5}).FurrowState = FurrowState::Plowed;
	Nights(2);
	EXPECT_TRUE(near.IsWet());
	EXPECT_FALSE(far.IsWet());
	EXPECT_FALSE(At({1, 1}).FarmItemInfo.TodayPlace);
	EXPECT_EQ(At({5, 5}).FurrowState, FurrowState::Plowed);
	SetWeather(WEATHERID::Sunny, WEATHERID::Rainy);
	Nights(1);
	EXPECT_TRUE(far.IsWet());
	EXPECT_EQ(At({5, 5}).FurrowState, FurrowState::None);
}

TEST_F(CropGrowth, AGiantNeedsEightBareNeighboursAndWithersAsOne) {
	// Only {3, 3} has room for three by three tiles, from {2, 2} to {4, 4}. The others lie far
	// enough away not to disturb it, and each fails for its own reason.
	for (const TilePos pos : {TilePos{3, 3}, {1, 7}, {5, 6}, {5, 7}}) {
		CropInfo& crop = Sow(pos, CROPPARAM::Pto_01, 1000).CropInfo;
		crop.Days = 5;
		crop.CurrentGrowPhase = 2;
	}
	Nights(1, true);
	EXPECT_EQ(At({3, 3}).CropInfo.Gigant, CropInfo::GigantState::Enable);
	EXPECT_EQ(At({2, 4}).LeftDown, field.IndexOf({2, 2}));
	EXPECT_TRUE(At({1, 7}).IsSingle()) << "it would cover the outline";
	EXPECT_TRUE(At({5, 6}).IsSingle() && At({5, 7}).IsSingle()) << "each would cover the other";
	Nights(5);
	EXPECT_TRUE(IsWithered(At({3, 3})));
	EXPECT_FALSE(At({4, 4}).IsCrop());
}

TEST_F(CropGrowth, AMixDrawsACropTowardsItsFormAndRunsOut) {
	FurrowInfo& tile = Sow({1, 1}, CROPPARAM::Ros_01);
	for (int sack = 0; sack < 2; sack++) {
		tile.CropInfo.FertilizerId = FERTILIZERPARAM::Fertilizer_09;
		tile.FurrowState = FurrowState::Fertilized;
		Nights(6, true);
		// The tile falls back to Planted once the mix is used up, so the second sack has to set
		// both the mix and the state again.
		EXPECT_EQ(tile.FurrowState, FurrowState::Planted);
	}
	EXPECT_EQ(tile.CropInfo.TransformIdx, 4) << "crimson";
}

TEST_F(CropGrowth, AStormCostsAFencedFieldLessAndItsRewardIsPaidOnce) {
	const auto lossInStorm = [&] {
		const FurrowInfo& tile = Sow({6, 1}, CROPPARAM::Crt_01, 500);
		SetWeather(WEATHERID::Sunny, WEATHERID::BadWeather);
		Nights(1);
		SetWeather(WEATHERID::BadWeather, WEATHERID::Sunny);
		Nights(1, true);
		// Without a storm, two nights would add 67 each and end at 634. The loss is what is
		// missing from that: an end at 574 makes 60.
		return 500 + 2 * 67 - tile.CropInfo.QualityPoint;
	};
	EXPECT_EQ(lossInStorm(), 60);
	EXPECT_EQ(farm.GetProtectLevel(), 1);
	EXPECT_TRUE(farm.Rewards().empty());

	Fence(16);
	EXPECT_EQ(lossInStorm(), 30);
	EXPECT_EQ(farm.GetProtectLevel(), 2);
	// Asking twice shows that the question doesn't use up the level. Fetching the reward does, and
	// a second fetch adds nothing.
	EXPECT_EQ(farm.GetProtectLevel(), 2);
	farm.GetRewardItem();
	EXPECT_EQ(farm.GetProtectLevel(), 0);
	farm.GetRewardItem();
	EXPECT_EQ(GameInfo::Instance()->ItemInfo().GetHaveItem(ITEMPARAM::Seed_Ltc_01), 1);
}

TEST_F(CropGrowth, SoilRecoversOnlyWithoutCropsAndFasterUnderCompost) {
	field.EarthPoint = 0;
	field.CompostId = COMPOSTPARAM::Compost_01;
	At({2, 2}).FurrowState = FurrowState::Composted;
	Sow({1, 1}, CROPPARAM::Crt_01);
	Nights(1, true);
	EXPECT_EQ(field.EarthPoint, 0);
	At({1, 1}).Clear();
	Nights(3);
	// Two nights count 96 under compost, and the third only 48, as the compost is used up: 240 in
	// all.
	EXPECT_EQ(field.EarthPoint, 96 + 96 + 48);
	EXPECT_EQ(At({2, 2}).FurrowState, FurrowState::None);
}

TEST_F(CropGrowth, WeedsStopAtAFifthOfAnOpenFieldAndAClosedOneRests) {
	Nights(100);
	EXPECT_EQ(field.GetObstacleCount(), 9);
	EXPECT_EQ(farm.GetObstacleCount(CROPFIELDPARAM::CropField01_01), 0);
}

TEST_F(CropGrowth, ASavedFarmComesBackIntoTheSameRecordsAndADamagedOneIsRefused) {
	Fence(3);
	const FurrowInfo& tile = Sow({4, 4}, CROPPARAM::Crt_01);
	Nights(3, true);
	const Bytes saved = Image();
	Nights(9);
	BinaryReader reader(saved);
	ASSERT_TRUE(farm.ReadData(reader));
	EXPECT_EQ(Image(), saved);
	EXPECT_EQ(tile.CropInfo.Days, 3);

	// These are byte offsets into the saved image, and must follow any change of its layout. For a
	// tile of index 44, the crop's id lies at 16 + 44 * 80 + 16 = 3552.
	constexpr std::size_t HEAD = 4 * 4, TILE = 20 * 4, CROP_ID = 4 * 4, PHASE = 5 * 4;
	for (const std::size_t place : {CROP_ID, PHASE}) {
		Bytes damaged = saved;
		damaged[HEAD + std::size_t(field.IndexOf({4, 4})) * TILE + place] = 0x7F;
		BinaryReader damagedReader(damaged);
		EXPECT_ANY_THROW(farm.ReadData(damagedReader));
	}
}

}
