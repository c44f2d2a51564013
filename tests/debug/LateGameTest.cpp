/*
 * Builds the late game and checks that it is far along and full, then that its animals outlast a
 * night and a load.
 */
#include "game/barn/AnimalHouseInfo.h"
#include "game/ui/menu/encyclopedia/EncyclopediaUtil.h"
#include "masterdata/ItemCategoryGroup.h"
#include "tests/FreshSaves.h"
#include "tests/farm/Farmer.h"
#include "tests/story/Chapters.h"

#include <gtest/gtest.h>

// Benchmarks and trials rely on it being a game that a player could have.
TEST(LateGame, IsFullAndLivesThroughANightAndALoad) {
	FreshSaves saves;
	Farmer game("late");
	EXPECT_FALSE(game.IsWorking());
	// This needs both ranges sorted; later flags may be present too.
	EXPECT_TRUE(std::ranges::includes(chapters::FlagsNow(), chapters::FlagsAfter(10)));
	// No room for even one more dish means full.
	for (const auto place : {item::ItemInfo::Itembag, item::ItemInfo::Storage})
		EXPECT_EQ(game.Game().ItemInfo().GetRemainCapacityOfItem(ITEMPARAM::DishLV1_22_01, place), 0);

	game.Sleep();
	game.SaveAndLoad();
	EXPECT_EQ(game.Game().AnimalHosueInfo().AllAnimals().size(), 8u + 8u + 5u);
}
