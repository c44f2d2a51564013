/*
 * Drives the grid of maps with no real scenes behind it. The fixture is itself the loader that the
 * grid manager calls, and it writes down what it is asked for. Tests move the player or trigger a
 * check and then compare these lists. The sea beside the field is tested on a PartMapContext
 * alone.
 */
#include "game/field/PartMapContext.h"
#include "game/field/PartMapGridManager.h"

#include <gtest/gtest.h>

namespace {

using Numbers = std::vector<int>;

Numbers AsNumbers(const auto& keys) { return {keys.begin(), keys.end()}; }

// Four by four cells of 10 m. The map, the scene and the grass of cell (x, y) are all numbered 1xy; (3, 3) is empty.
class Grid : public testing::Test, public PartMapGridManager::Loader {
protected:
	Grid() {
		for (int cell = 0; cell < 15; cell++) {
			// Cell 6 becomes x = 1, y = 2 and number 112. The last, cell 14, is (3, 2), which
			// leaves (3, 3) without a row.
			const int x = cell / 4, y = cell % 4, number = 100 + 10 * x + y;
			rows.push_back({.uid = PARTMAP::Defs(number),
							.sceneID = SCENE::Defs(number),
							.gridAddressX = x,
							.gridAddressY = y,
							.grassDataSet = GRASSDATASET::Defs(number)});
		}
		const PARTMAPSETTINGS settings = {
			.SideGridCount = 4, .LoadRangeSteam = 1, .LoadAdditiveRange = 1, .GridSize = 10, .UpdateRange = 1};
		grid.Initialize(rows[0], settings, rows);
	}

	void RequestLoadPartMap(SCENE::Defs scene) override { requested.push_back(scene); }
	void RequestLoadMiddleDistantObjects(PARTMAP::Defs map) override { distant.push_back(map); }
	void SetGrassActive(std::span<const GRASSDATASET::Defs> sets, bool active) override {
		for (const int set : sets) (active ? grassOn : grassOff).push_back(set);
	}

	// Plays the end of the loads: it takes the address back out of the number, 112 giving {1, 2},
	// and lowers that cell's load flag. The list is cleared so that the next check records new
	// requests only.
	void LoadRequested() {
		grid.CheckLoadTrigger();
		for (const int scene : requested) grid.SetLoadFlag({scene / 10 % 10, scene % 10}, false);
		requested.clear();
	}

	std::vector<PARTMAP> rows;
	PartMapGridManager grid{*this};
	Numbers requested, distant, grassOn, grassOff;
};

}

TEST_F(Grid, AsksOnceForTheCellsAroundThePlayer) {
	grid.CheckLoadTrigger();
	grid.CheckLoadTrigger();
	EXPECT_EQ(requested, (Numbers{100, 101, 110, 111}));
	EXPECT_EQ(grassOn, requested);
	// Distant objects reach one cell further than the maps: LoadRangeSteam plus LoadAdditiveRange
	// makes 2.
	EXPECT_EQ(distant, (Numbers{100, 101, 102, 110, 111, 112, 120, 121, 122}));
	// The three by three cells around the player, column by column from x - 1. Those off the map
	// hold 0.
	EXPECT_EQ(AsNumbers(grid.ActiveUpdateScenesIDint()), (Numbers{0, 0, 0, 0, 100, 101, 0, 110, 111}));
	EXPECT_FALSE(grid.IsAllLoaded());
}

TEST_F(Grid, ThePlayerChangesCellsATenthBeyondTheEdge) {
	// A tenth of a 10 m cell is 1 m, so the change comes at 11 and not yet at 10.5.
	EXPECT_FALSE(grid.CheckPlayerBelongingIsChange({10.5f, 0, 5}));
	EXPECT_TRUE(grid.CheckPlayerBelongingIsChange({11, 0, 5}));
	EXPECT_EQ(grid.CurrentPlayerPartMapId(), 110);
	// Places off the map count to the nearest cell, here (0, 3).
	EXPECT_EQ(grid.CalculateBelongSceneId({-900, 0, 900}), 103);
}

TEST_F(Grid, LetsGoOfWhatIsLeftBehindAndDoesntWaitForAnEmptyCell) {
	LoadRequested();
	grid.CheckPlayerBelongingIsChange({25, 0, 25});
	EXPECT_EQ(AsNumbers(grid.GetWaitingUnloadScenes()), (Numbers{100, 101, 110}));
	EXPECT_EQ(grassOff, (Numbers{100, 101, 110}));
	// Reading the list empties it, so each scene is handed out for unloading once.
	EXPECT_TRUE(grid.GetWaitingUnloadScenes().empty());
	LoadRequested();
	EXPECT_TRUE(grid.IsAllLoaded());
}

TEST(PartMapContext, KnowsTheSeaBesideTheFieldsEdge) {
	const auto seaAt = [](int x, int y) {
		const PARTMAP row = {.gridAddressX = x, .gridAddressY = y};
		PartMapContext context;
		context._partMapData = &row;
		context.FieldSetting();
		return context.SeaAddress;
	};
	EXPECT_TRUE(seaAt(2, 3).empty());
	EXPECT_EQ(seaAt(5, 2), (std::vector<Vector2>{{6, 2}, {6, 3}, {6, 1}}));
	// At a corner both edges add their cells, so (-1, -1) is listed twice.
	EXPECT_EQ(seaAt(0, 0), (std::vector<Vector2>{{-1, 0}, {-1, 1}, {-1, -1}, {1, -1}, {0, -1}, {-1, -1}}));
}
