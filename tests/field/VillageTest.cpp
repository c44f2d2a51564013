/*
 * Tests the village in three ways: physics casts feel out its ground, paths are sought on its
 * navigation mesh, and a played game travels through it. Most places come from the fast travel and
 * house tables, so a new row there is tested without a new line here. Each test makes its
 * PlayedGame first, as the tables, the world and the managers are used through the running game.
 * Travelling goes through Travel() and AwaitArrival(), so that positions, music and counts are
 * read after the change of map is over.
 */
#include "engine/assets/Assets.h"
#include "engine/navigation/NavMeshData.h"
#include "engine/navigation/NavMeshObstacle.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Physics.h"
#include "engine/picture/shapes/ColorSlots.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/HouseParam.h"
#include "masterdata/PartMap.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <map>

namespace {

Vector3 PlaceOf(const FASTTRAVEL& row) { return {row.position[0], row.position[1], row.position[2]}; }

// A row that lies exactly on the origin counts as having no place and is left out.
std::vector<FASTTRAVEL> PointsOfTheVillage() {
	std::vector<FASTTRAVEL> points;
	for (const FASTTRAVEL& row : *TableAccessor::FastTravel()) {
		if (row.partmapID == PARTMAP::Area_001 && PlaceOf(row) != Vector3::Zero) points.push_back(row);
	}
	return points;
}

// Once the tune of the place before has faded, this place's own is still playing.
void AwaitMusic(PlayedGame& game) {
	game.Seconds(2.5f);
	// One source is enough, but it must be heard: a source at volume zero, or one that plays into
	// another output, does not count.
	EXPECT_TRUE(std::ranges::any_of(World::FindAll<AudioSource>(), [](const Ref<AudioSource>& source) {
		return source->IsPlaying() && source->Volume() > 0 && source->Output()->Name() == "BGM";
	})) << "no music plays";
}

// All places that a slim walker gets to from the farm gate, half a metre apart, with the height of each.
class Reach {
public:
	// Floods outward from the farm gate. The vector serves as a stack, so the newest cell is tried
	// first. The start at x 40, z 0 is cell 80, 0, and its height is given by hand, because Step()
	// measures from the height of the cell that it leaves.
	Reach() {
		std::vector<Cell> open = {CellOf({40, 2, 0})};
		_heights[open[0]] = 2;
		while (!open.empty()) {
			const auto [x, z] = open.back();
			open.pop_back();
			for (const Cell& next : {Cell{x + 1, z}, {x - 1, z}, {x, z + 1}, {x, z - 1}}) {
				// A cell is noted by Step() itself when it can be entered, so it is pushed once at
				// most and the search comes to an end. A cell that was refused from one side may
				// still be entered from another.
				if (!_heights.contains(next) && Step({x, z}, next)) open.push_back(next);
			}
		}
	}

	// The height of the place plays no part: 27, 7, -52 is looked up as cell 54, -104.
	bool Holds(Vector3 place) const { return _heights.contains(CellOf(place)); }
	// One line for each step that was refused because of water or a drop. It stays empty if there
	// was none, and can name a cell twice if it was tried from two sides.
	std::string dangers;

private:
	using Cell = std::pair<int, int>;
	// In metres. The sphere's lower edge passes 0.58 above the ground (0.8 - 0.22), so anything
	// lower does not count as a wall.
	static constexpr float STRIDE = 0.5f, RADIUS = 0.22f, HIP = 0.8f, DEEPEST_STEP = 0.75f;

	static Cell CellOf(Vector3 place) { return {RoundToInt(place.x / STRIDE), RoundToInt(place.z / STRIDE)}; }

	// Tries one step between neighbouring cells and notes the height of the new one if it
	// succeeds. Walls are asked about before the ground, so water or a drop behind a fence is no
	// danger.
	bool Step(Cell from, Cell to) {
		static const uint32_t walls = Layers::Mask({"Stage", "StageObject", "RoadClosed"});
		static const uint32_t floors = Layers::Mask({"Stage", "Water"});
		const float height = _heights[from];
		auto hip = [&](Cell cell) {
			return Vector3{float(cell.first) * STRIDE, height + HIP, float(cell.second) * STRIDE};
		};
		// Both ends are at the height of the cell that is left, so the cast is level and exactly
		// one stride long.
		if (Physics::SphereCast(hip(from), RADIUS, hip(to) - hip(from), STRIDE, walls)) return false;
		// The ray starts at hip height and is 1.55 long. From ground at 2 it runs from 2.8 down to
		// 1.25, and whatever lies deeper counts as a fall.
		const std::optional<Hit> ground = Physics::Raycast(hip(to), Vector3::Down, HIP + DEEPEST_STEP, floors);
		// Water is among the floors so that the ray stops at its surface and does not report the
		// bed below as ground.
		if (!ground || ground->object->Layer() == Layers::Number("Water")) {
			dangers += Format("{} at {}, {}\n", ground ? "water" : "a fall", hip(to).x, hip(to).z);
			return false;
		}
		_heights[to] = ground->point.y;
		return true;
	}

	// Serves both as the heights to step from and as the list of cells already reached.
	std::map<Cell, float> _heights;
};

void OpenAllGates() {
	for (const Ref<NavMeshObstacle>& gate : World::FindAll<NavMeshObstacle>()) gate->Host().SetActive(false);
}

void AwaitArrival(PlayedGame& game, PARTMAP::Defs map) {
	const Ref<PartMapManager> maps = PartMapManager::Instance();
	// For a journey within one map the id is right from the start, so it is the second condition
	// that makes this wait.
	game.WaitUntil("the player has arrived",
				   [&] { return maps->CurrentPlayerPartMapId() == map && !maps->IsRunning(); });
	game.Seconds(0.5f);
}

void Travel(PlayedGame& game, FASTTRAVEL::Defs point) {
	PartMapManager::Instance()->RequestFastTravel(point);
	AwaitArrival(game, TableAccessor::FastTravel()->partmapID(point));
}

}

TEST(VillageTest, NobodyLeavesTheWorldOrFallsAndGatesKeepTheirPlacesShut) {
	PlayedGame game;
	// The casts in Reach meet only what is in the world, so the scenery has to be there before the
	// first of them.
	Assets::LoadNow<SceneObject>("Assets/village/Scenery.lua")->Copy();
	const Vector3 inkwell = {27, 7, -52}, orchard = {-70, 2, -24}, pinewood = {-70, 7, -52};
	const Reach atFirst;
	for (Vector3 shut : {inkwell, orchard, pinewood}) EXPECT_FALSE(atFirst.Holds(shut)) << shut.x << ", " << shut.z;

	OpenAllGates();
	// A Reach is worked out once, in its constructor, so opened gates show only in a new one.
	const Reach atLast;
	EXPECT_EQ(atLast.dangers, "");
	for (Vector3 place : {inkwell, orchard, pinewood, Vector3{-50, 1, 61}, Vector3{18, 0, 44}, Vector3{88, 2, -16}})
		EXPECT_TRUE(atLast.Holds(place)) << place.x << ", " << place.z;
	for (const FASTTRAVEL& point : PointsOfTheVillage()) EXPECT_TRUE(atLast.Holds(PlaceOf(point))) << point.debug_name;
}

TEST(VillageTest, APathLeadsFromTheFarmToEveryDoorAndTravelPoint) {
	PlayedGame game;
	Navigation::Add(*Assets::LoadNow<NavMeshData>("Assets/navigation/Area_001.lua"));
	NavMeshPath path;
	for (const FASTTRAVEL& point : PointsOfTheVillage()) {
		Navigation::FindPath({54, 2, 0}, PlaceOf(point), path);
		EXPECT_EQ(path.status, NavMeshPath::Status::Complete) << point.debug_name;
	}
	// Whoever leans on these walls is as near to the ground behind them.
	for (const Vector3 leaning : {Vector3{-30.23f, 2, -10.27f}, {8.69f, 0.72f, 37.29f}, {8.58f, 0.59f, 39.57f}}) {
		Navigation::FindPath(leaning, {54, 2, 0}, path);
		EXPECT_EQ(path.status, NavMeshPath::Status::Complete) << leaning.x;
	}
	Navigation::FindPath({78.7f, 2, -20}, {82, 2, -19}, path);
	// Two corners are just the start and the end: the way is straight, with no detour round a
	// fence.
	EXPECT_EQ(path.corners.size(), 2u) << "The pasture's fence comes with the barn.";
}

TEST(VillageTest, EveryDoorLeadsInAndOutAgainAndNothingStaysBehind) {
	PlayedGame game(FieldStart::Parse("flag=355"));
	game.SetDevice(Playtester::Device::Pad);
	// Scenes and navigation meshes are what a visited room could leave loaded. The count is taken
	// before the first door and must be the same after each return.
	auto census = [] { return std::pair(Scene::Loaded().size(), PartMapManager::Instance()->NavMeshes().Count()); };
	const auto before = census();
	for (const HOUSEPARAM& house : *TableAccessor::HouseParam()) {
		if (house.uid == HOUSEPARAM::None) continue;
		SCOPED_TRACE(TableAccessor::FastTravel()->debug_name(house.fastTravel));
		// The player's house and barn are entered at each of their levels.
		if (house.uid <= HOUSEPARAM::PCRoom_Lv3) {
			// Each level has its own flag, counted from the first level's uid: PCRoom_Lv1 sets
			// 321, and a uid two higher sets 323. This needs the uids of the levels to follow one
			// another. The flags stay set for the rest of the test.
			GameInfo::Instance()->SetEventFlag(321 + house.uid - HOUSEPARAM::PCRoom_Lv1, true);
		} else if (house.uid <= HOUSEPARAM::PCRanch_Lv3) {
			GameInfo::Instance()->SetEventFlag(324 + house.uid - HOUSEPARAM::PCRanch_Lv1, true);
		}
		Travel(game, house.fastTravel);
		// Travel puts the player before the door. The way out must end near this place, not merely
		// somewhere in the village.
		const Vector3 doorstep = Playtester::Position();
		game.Push({0, 1}, 0.8f);
		AwaitArrival(game, house.partmap_id);
		EXPECT_NEAR(Playtester::Position().y, 0, 0.1f);
		AwaitMusic(game);
		game.Push({0, -1}, 0.8f);
		AwaitArrival(game, PARTMAP::Area_001);
		EXPECT_LT(Distance(Playtester::Position(), doorstep), 1.5f);
		EXPECT_EQ(census(), before);
	}
}

TEST(VillageTest, ASecondRoundOfAllRoomsLeavesNoMoreObjectsThanTheFirst) {
	PlayedGame game(FieldStart::Parse("flag=12")); // the clock stands, so the same people are about
	// Enters each house's map through the first travel point that leads there, then counts the
	// components by the path of their object. Hidden ones are counted too, since leftovers may
	// well be switched off.
	const auto round = [&] {
		for (const HOUSEPARAM& house : *TableAccessor::HouseParam()) {
			for (const FASTTRAVEL& point : *TableAccessor::FastTravel()) {
				if (house.uid == HOUSEPARAM::None || point.partmapID != house.partmap_id) continue;
				Travel(game, point.uid);
				break;
			}
		}
		// Both rounds end in the same place and wait equally long, so that their counts can be
		// compared.
		Travel(game, FASTTRAVEL::Ft_testmode);
		game.Seconds(5);
		std::map<std::string, int> census;
		for (const Ref<Component>& component : World::FindAll<Component>(World::Search::Hidden))
			census[component->Host().Path()]++;
		return census;
	};
	std::map<std::string, int> first = round();
	// A path that the first round did not have reads as zero here, so a new object fails as well.
	// Going from two to three fails, while going from three to two is allowed.
	for (const auto& [path, count] : round()) EXPECT_LE(count, first[path]) << path;
}

TEST(VillageTest, EveryTravelPointPutsThePlayerOnItsGround) {
	PlayedGame game(FieldStart{});
	for (const FASTTRAVEL& point : PointsOfTheVillage()) {
		if (point.uid >= FASTTRAVEL::Ft_Ch01_01 && point.uid != FASTTRAVEL::Ft_Front_Mine) continue; // the story's own
		Travel(game, point.uid);
		EXPECT_LT(Distance(Playtester::Position(), PlaceOf(point)), 0.3f) << point.debug_name;
		AwaitMusic(game);
	}
}

TEST(VillageTest, WhoArrivesOnTheJettyStaysOnIt) {
	PlayedGame game(FieldStart::Parse("at=-50/56"));
	game.Seconds(1);
	EXPECT_NEAR(Playtester::Position().y, 1, 0.01f);
}

TEST(VillageTest, WinterHidesTheFlowers) {
	PlayedGame game(FieldStart::Parse("Winter"));
	game.Frames(2);
	// The flowers are judged by the alpha of their colour slot; no object is looked for.
	EXPECT_EQ(ColorSlots::Get("petal").light.a, 0);
}
