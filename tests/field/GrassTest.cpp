/*
 * Checks how grass is numbered, placed, cut, regrown, saved and drawn. Most tests start a
 * PlayedGame first and then reach the state of the tufts through GameInfo. The number of a tuft
 * ties the parts together: the manager finds one near a place or under a click, and the same
 * number indexes the list of positions. A cut made through the manager then shows in the grass
 * counters, the player's weeds and the painter's counts. The cut range, the lone renderers and the
 * grid are tested without a game.
 */
#include "engine/animation/Path.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/Template.h"
#include "engine/base/Binary.h"
#include "engine/base/Owned.h"
#include "engine/land/Land.h"
#include "engine/picture/Camera.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassCutActionController.h"
#include "game/field/grass/GrassInfo.h"
#include "game/field/grass/GrassRenderers.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/items/ItemInfo.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "masterdata/ItemParam.h"
#include "masterdata/ToolActionRangeParam.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

using namespace grass;

namespace {

GrassInfo& Grass() { return GameInfo::Instance()->GrassInfo(); }
int32_t Weeds() { return GameInfo::Instance()->ItemInfo().GetHaveItem(ITEMPARAM::Weed); }

constexpr GRASSDATASET::Defs paddock = GRASSDATASET::Area_001_QuestTarget_01;

// The corners of all their ways, and the places where they stay.
std::vector<Vector3> WhereVillagersWalk() {
	// Reads the tracks that are in the world at the time of the call, so a game with the village
	// loaded must already run.
	std::vector<Vector3> places;
	for (const Ref<PathTrack>& track : World::FindAll<PathTrack>()) {
		for (int i = 0; i < track->PointCount(); i++) places.push_back(track->PointAt(i));
	}
	return places;
}

// Places all over the village: half on the meadows, half on the ways of its people.
std::vector<Vector3> Walks() {
	// The box, count and seed are written into the text, so nothing here varies the lawn places
	// from one run to the next.
	const ContentValue wish =
		ContentFile::Parse("Lawn { box = {-84, -64, 94, 36}, count = 100, seed = 11 }", "test")[0];
	std::vector<Vector3> places = Land::Of("Assets/village/Land.lua").Scatter(wish);
	const std::vector<Vector3> people = WhereVillagersWalk();
	// Spreads 100 picks evenly over the list, whatever its length. With 250 points, i = 1 takes
	// point 2 and i = 99 takes point 247; with fewer than 100, points repeat.
	for (std::size_t i = 0; i < 100; i++) places.push_back(people[i * people.size() / 100]);
	return places;
}

}

// A save holds a number for each tuft and no count. If this fails, the saves of players no longer fit.
TEST(GrassTest, TheTuftsKeepTheirNumberAndOrder) {
	PlayedGame game;
	// The sum depends on the order, because it is multiplied by 31 before each tuft is added: two
	// tufts that trade places change it. Positions count in hundredths, so x = 1.5, z = 2 adds 150
	// * 7 + 200 = 1250. Height is left out, and overflow simply wraps in the unsigned type.
	uint32_t sum = 0;
	for (Vector3 place : Grass().AllInstancedGrassPosition())
		sum = sum * 31 + uint32_t(RoundToInt(place.x * 100) * 7 + RoundToInt(place.z * 100));
	EXPECT_EQ(Grass().AllInstancedGrassPosition().size(), 430u);
	EXPECT_EQ(sum, 3508101918u);
}

// What stands near a road or a villager would offer itself to the key, and steal the clicks that are meant for walking.
TEST(GrassTest, TallGrassKeepsOffTheRoadsAndFromWherePeopleWalkAndStand) {
	PlayedGame game(FieldStart::Parse("Ft_newgame"));
	constexpr float reach = GrassCutActionController::NEAR_GRASS * 1.8f; // to the far corners of what a key mows
	const std::vector<Vector3> people = WhereVillagersWalk();
	const Land& land = Land::Of("Assets/village/Land.lua");
	for (Vector3 tuft : Grass().AllInstancedGrassPosition()) {
		const Land::Spot spot = land.SpotAt({tuft.x, tuft.z});
		// The smaller of the two values decides, so a tuft has to keep its distance from paths and
		// from cobbles alike.
		EXPECT_GT(Min(spot.path, spot.cobbles), reach) << "a road at " << tuft.x << ", " << tuft.z;
		for (Vector3 place : people)
			EXPECT_GT((place - tuft).Flat().Length(), reach) << "somebody by " << tuft.x << ", " << tuft.z;
	}
}

TEST(GrassTest, OfTwoHundredClicksForWalkingAtMostFiveMow) {
	PlayedGame game(FieldStart::Parse("Ft_newgame"));
	item::ItemInfo::AddItemToBagImpl(ITEMPARAM::Sickle_01, 1);
	int clicks = 0, mown = 0;
	for (Vector3 place : Walks()) {
		PlayerManager::Instance()->Player()->Warp(place, {});
		game.Frames(30);
		clicks++;
		// Scatters the clicks without chance: x stays within 300 to 1619 and y within 200 to 879.
		// The first click is (679, 367). As 379 and 1320 share no factor, no x comes twice in 200
		// clicks.
		const Vector2 click = {float(300 + clicks * 379 % 1320), float(200 + clicks * 167 % 680)};
		Vector3 goal;
		mown += evet::EventManager::Instance()->OnPreGrassApproachIgnoreHp(click, goal);
	}
	EXPECT_LE(mown, 5);
}

TEST(GrassTest, CutGrassStandsWithinThreeDaysUnlessARequestKeepsItShort) {
	PlayedGame game;
	// The paddock is held short while both its own flag and flag 70 are set. Its flag is looked up
	// in the dictionary, so the test doesn't depend on the number.
	const int32_t flag = Grass().GrassCellGroupDictionary().Find(paddock)->FlagID;
	GameInfo::Instance()->SetEventFlag(70, true);
	GameInfo::Instance()->SetEventFlag(flag, true);
	// Passing false leaves all tufts of the meadow cut, which is the starting point for the days
	// counted below.
	for (GRASSDATASET::Defs meadow : {paddock, GRASSDATASET::Area_001}) Grass().ResetCutFlags(meadow, false);
	std::vector<int32_t> stillCut;
	for (int day = 0; day < 3; day++) {
		Grass().OnDayFinished();
		stillCut.push_back(Grass().GetCutGrassCount(GRASSDATASET::Area_001));
	}
	const int32_t tufts = Grass().GetGrassCount(GRASSDATASET::Area_001);
	// Tufts take one, two or three days to stand again, in about equal shares. Of 300 cut tufts,
	// some 200 would still be cut after the first day, 100 after the second and none after the
	// third. The shares aren't exact, hence the margin of 60.
	EXPECT_NEAR(stillCut[0], tufts * 2 / 3, 60);
	EXPECT_NEAR(stillCut[1], tufts / 3, 60);
	EXPECT_EQ(stillCut[2], 0);
	EXPECT_EQ(Grass().GetCutGrassCount(paddock), 15);

	// Clearing flag 70 alone is enough to let the paddock grow; its own flag stays set. Three more
	// days cover the slowest tuft.
	GameInfo::Instance()->SetEventFlag(70, false);
	for (int day = 0; day < 3; day++) Grass().OnDayFinished();
	EXPECT_EQ(Grass().GetCutGrassCount(paddock), 0);
}

TEST(GrassTest, CutsAreSavedInTwoBytesATuftAndANewGameLetsAllStand) {
	PlayedGame game;
	Grass().ResetCutFlags(paddock, false);
	// A copy, taken before Initialize wipes the cuts, so that the state read back can be compared
	// with it.
	const std::vector<uint32_t> cuts = Grass().AllInstancedGrassCutFrags();
	BinaryWriter writer;
	Grass().WriteData(writer);
	std::vector<uint8_t> image(writer.Data().begin(), writer.Data().end());
	// Four bytes of head come before the tufts: 430 entries make 4 + 860 = 864 bytes.
	EXPECT_EQ(image.size(), 4 + cuts.size() * 2);
	Grass().Initialize();
	EXPECT_EQ(Grass().GetCutGrassCount(paddock), 0);

	// Each call makes a new reader, so reading starts again at the first byte and sees the changes
	// made to the image in between.
	auto read = [&] {
		BinaryReader reader(image);
		return Grass().ReadData(reader);
	};
	EXPECT_TRUE(read());
	EXPECT_EQ(Grass().AllInstancedGrassCutFrags(), cuts);
	// Byte 4 is the first one after the head, so it belongs to the first tuft.
	image[4] = 9;
	EXPECT_ANY_THROW(read()) << "no tuft takes nine days";
	// The head is judged before the tufts: the bad 9 is still in the image, yet the answer is now
	// false and no exception.
	image[0] = 2;
	EXPECT_FALSE(read());
}

TEST(GrassTest, ARangeTurnsWithItsAngleAndHoldsItsEdges) {
	// The range reaches 1 to each side in x and 2 in z from its middle. A turn of 90 degrees swaps
	// the two, so (1.5, 0) moves from outside to inside.
	const CutRange straight({}, {1, 2}, 0), turned({}, {1, 2}, 90);
	EXPECT_TRUE(straight.Contains({1, 2}));
	EXPECT_FALSE(straight.Contains({1.5f, 0}));
	EXPECT_TRUE(turned.Contains({1.5f, 0}));
	EXPECT_FALSE(turned.Contains({0, 1.5f}));
}

TEST(GrassTest, ATuftIsPickedAndCutForAWeedInTheFieldButNotFromARoom) {
	PlayedGame game(FieldStart::Parse("at=-18/28"));
	game.Seconds(1);
	InstancedGrassManager& manager = *InstancedGrassManager::Instance();
	const int standing = manager.Painter().ShownCount(GrassPainter::Standing);
	int32_t tuft = 0, touched = 0;
	// Asserted, because the number it writes to tuft is used as an index right after.
	ASSERT_TRUE(manager.CheckCutGrassIndex(Playtester::Position(), {2, 2}, 0, tuft));
	const Vector3 place = Grass().AllInstancedGrassPosition()[tuft];
	const Vector3 seen = CameraManager::Instance()->MainCamera()->WorldToScreen(place);
	// Clicks on the spot of the screen where the tuft is seen. A neighbour may be picked instead,
	// so the check asks for a tuft within 1.8 and not for the same number.
	ASSERT_TRUE(manager.CanTouchApproachGrassCut({seen.x, seen.y}, touched));
	EXPECT_LT(Distance(Grass().AllInstancedGrassPosition()[touched], place), 1.8f);

	const int32_t weeds = Weeds();
	manager.CutGrass(tuft);
	game.Frames(2);
	EXPECT_EQ(Weeds(), weeds + 1);
	EXPECT_EQ(manager.Painter().ShownCount(GrassPainter::Standing), standing - 1);
	EXPECT_EQ(manager.Painter().ShownCount(GrassPainter::Cut), 1);
	const Bounds patch = {{-18, 2, 28}, {3, 1, 3}};
	// The paddock has 15 tufts and one is already cut. Cut tufts don't count, so both the check
	// and the cut give 14.
	EXPECT_EQ(manager.CheckCutGrassCount(patch, {3, 3}, 0), 14);
	EXPECT_EQ(manager.CutGrass(patch, {3, 3}, 0), 14);
	EXPECT_EQ(Grass().GetCutGrassCount(paddock), Grass().GetGrassCount(paddock));

	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_room_06);
	game.WaitUntil("the player is in the shop", [] { return !PartMapManager::Instance()->IsRunning(); });
	EXPECT_FALSE(manager.IsActiveCellGroup(paddock));
	EXPECT_EQ(manager.Painter().ShownCount(GrassPainter::Cut), 0);
	// The same point of the screen found a tuft before; now the paddock's group isn't active and
	// nothing may be picked.
	EXPECT_FALSE(manager.CanTouchApproachGrassCut({seen.x, seen.y}, touched));
}

TEST(GrassTest, AChargedSickleMowsAllAroundThePlayer) {
	PlayedGame game(FieldStart::Parse("at=-18/28"));
	game.Seconds(1);
	InstancedGrassManager& manager = *InstancedGrassManager::Instance();
	int32_t tuft = 0;
	ASSERT_TRUE(manager.CheckCutGrassIndex(Playtester::Position(), {2, 2}, 0, tuft));
	const Vector3 place = Grass().AllInstancedGrassPosition()[tuft];
	EXPECT_TRUE(manager.CheckCanGrassCut(place));
	// Height matters too: a place 2 above the tuft is out of reach.
	EXPECT_FALSE(manager.CheckCanGrassCut(place + Vector3::Up * 2));
	EXPECT_GT(manager.CutGrass(place, Vector3::Forward, TOOLACTIONRANGEPARAM::Grass_Cut_Lv6), 1);
	EXPECT_FALSE(manager.CheckCanGrassCut(place));
}

TEST(GrassTest, LoneRenderersDrawByDistanceAndCutAroundAPlace) {
	Engine engine({});
	const Owned<Template> scene(Template::Parse(R"(
		local function Fields(fields)
			fields.data, fields.colors = 'Assets/GrassData/Area_001_QuestTarget_01.asset', 'Assets/GrassData/ColorSet/InstancedGrassColorSet.asset'
			fields.mesh, fields.material = 'Assets/GrassData/Tuft.lua', 'Assets/materials/Meadow.lua'
			return fields
		end
		local tuft = 'Assets/GrassData/Tuft.lua'
		Object 'Meadow' {
			InstancedGrassRenderer(Fields { cutMesh = tuft, farMesh = tuft, farCutMesh = tuft }), InstancedFarGrassRenderer(Fields {}),
			Object 'Eye' { tag = 'MainCamera', position = {-18, 12, 28}, rotation = {90, 0, 0}, Camera {} },
		})",
												"test.lua"));
	const Ref<SceneObject> meadow = scene->Roots()[0]->Copy();
	const Ref<InstancedGrassRenderer> near = meadow->Get<InstancedGrassRenderer>();
	const Ref<InstancedFarGrassRenderer> far = meadow->Get<InstancedFarGrassRenderer>();
	// Draws a frame first, so that the counts show the last change. They are standing, cut and far
	// cut of the near renderer, then standing of the far one.
	auto shown = [&] {
		engine.Frame(0.02f);
		return std::array{
			near->Painter().ShownCount(GrassPainter::Standing), near->Painter().ShownCount(GrassPainter::Cut),
			near->Painter().ShownCount(GrassPainter::FarCut), far->Painter().ShownCount(GrassPainter::Standing)};
	};
	EXPECT_EQ(shown(), (std::array{15, 0, 0, 0}));
	near->CutGrass({-18, 2, 28});
	EXPECT_EQ(shown(), (std::array{0, 15, 0, 0}));
	// From a height of 50 the near renderer shows its cut tufts as far ones. The far renderer
	// still draws all 15 standing, as the cut was made on the near one alone.
	meadow->Find("Eye")->SetPosition({-18, 50, 28});
	EXPECT_EQ(shown(), (std::array{0, 0, 15, 15}));
	// Switching the renderer off and on makes it forget its cuts, so its 15 far cut tufts vanish
	// from the counts.
	near->SetEnabled(false);
	near->SetEnabled(true);
	EXPECT_EQ(shown(), (std::array{0, 0, 0, 15})) << "it stands again";

	const std::vector<GrassArea> bands = near->ColorIndexArray();
	EXPECT_EQ(bands[3], GrassArea::Center);
	EXPECT_EQ(bands[6], GrassArea::Spring);
	EXPECT_EQ(bands[9], GrassArea::Autumn);
}

TEST(GrassTest, APlaceOnTheFarFaceBelongsToTheLastCell) {
	// The places span x from 0 to 20, which makes two cells of 10. Dividing 20 by 10 would point
	// to a third, so that place goes to the second. The order lists place 1 for the first cell,
	// then 0 and 2, and the second cell starts at position 1.
	const GrassGrid grid({{20, 0, 0}, {0, 0, 0}, {11, 0, 0}}, 10);
	ASSERT_EQ(grid.cells.size(), 2u);
	EXPECT_EQ(grid.order, (std::vector{1, 0, 2}));
	EXPECT_EQ(grid.cells[1].StartIndex, 1);
}
