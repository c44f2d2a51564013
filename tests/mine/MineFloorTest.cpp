/*
 * Checks how mine floors are built, apart from playing in them. The long test drives MineAreaMaker
 * by hand, one floor after another, and examines the cells as a graph: ExpectNoOverlap looks at
 * where they lie, ReachedFrom at which can be walked to. The other tests start a game and look at
 * openings, rocks and the deepest floor that the story allows. Cells belong to their elements, so
 * pointers to them are good as long as the element is.
 */
#include "engine/picture/MeshRenderer.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/mine/MineController.h"
#include "game/mine/MineInfo.h"
#include "game/mine/MineManager.h"
#include "game/mine/floor/MineAreaMaker.h"
#include "game/mine/floor/MineAssetMaker.h"
#include "game/mine/floor/MineCrashableObjects.h"
#include "game/mine/floor/MineElementController.h"
#include "game/mine/floor/MineElmConnecter.h"
#include "masterdata/ItemParam.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace {

using State = MineFloorCell::CellState;
using Event = MineFloorCell::CellEventType;
using Elements = MineAreaMaker::Elements;

// The distance between the centres of neighbouring cells. The maker gets it as its cell size, and
// the checks divide by it, so they have to agree.
constexpr float CELL = 1.5f;

// The state is asked first because a cell has an object to ask for its item when something stands
// on it. Plain rocks give Mtl_00_01 and don't count as veins, so a way may lead through them.
bool HasVein(const MineFloorCell& cell) {
	return cell.State == State::ThingsOn &&
		   cell.Owner->GetCanHitObject(cell.Index)->GetItemId() != ITEMPARAM::Mtl_00_01;
}

// With the weakest hammer, and never between two corners.
std::set<const MineFloorCell*> ReachedFrom(const MineFloorCell& start) {
	std::set<const MineFloorCell*> reached = {&start};
	for (std::vector<const MineFloorCell*> front = {&start}; !front.empty();) {
		// This refers to the cell and not to the entry in the list, so it stays valid after
		// pop_back.
		const MineFloorCell& cell = *front.back();
		front.pop_back();
		for (const MineFloorCell* next : cell.NextCells) {
			const bool isOpen = next->State != State::DisAble && !HasVein(*next);
			// The limit is 1.65: a straight neighbour is 1.5 away and passes, a diagonal one about
			// 2.12 and doesn't. The insert comes last and lets a cell into the list once, which
			// ends the search.
			if (isOpen && Distance(next->CenterPos, cell.CenterPos) < CELL * 1.1f && reached.insert(next).second)
				front.push_back(next);
		}
	}
	return reached;
}

// Cells of different elements lie side by side only in a passage: elsewhere there has to be room for the walls.
void ExpectNoOverlap(const Elements& elements) {
	std::map<std::pair<int, int>, const MineFloorCell*> places;
	for (const auto& element : elements) {
		for (const MineFloorCell& cell : element->Cells()) {
			// Centres become whole grid places, for example x = 2.25 becomes column 1. Two cells
			// at one place make emplace fail.
			const std::pair place{FloorToInt(cell.CenterPos.x / CELL), FloorToInt(cell.CenterPos.z / CELL)};
			ASSERT_TRUE(places.emplace(place, &cell).second);
		}
	}
	for (const auto& [place, cell] : places) {
		for (const std::pair<int, int> beside :
			 {std::pair{place.first + 1, place.second}, {place.first, place.second + 1}}) {
			// Looking right and down meets each pair of neighbours once. They must be linked
			// exactly once, as a missing link means two elements touching without a passage. The
			// check with contains also keeps the index operator from adding places to the map
			// during the loop.
			if (places.contains(beside)) ASSERT_EQ(std::ranges::count(cell->NextCells, places[beside]), 1);
		}
	}
}

TEST(MineFloorTest, InAThousandFloorsNothingOverlapsAndTheWayDownCanBeReached) {
	PlayedGame game(FieldStart::Parse("EnterMine,flag=342,flag=343,flag=344"));
	MineController& mine = *MineManager::Instance()->CurrentMineCtrl();
	const auto await = [&](auto task) {
		while (!task.IsDone()) game.Frames(1, 0.001f);
		return task;
	};
	const auto pieces = std::make_shared<MineAssetMaker>(mine.Host(), mine.Host(), CancellationToken());
	const auto maker = std::make_shared<MineAreaMaker>(Vector2{CELL, CELL}, pieces, CancellationToken());
	await(pieces->Init()).await_resume();

	std::set<std::size_t> sizes;
	// The assertions in ExpectNoOverlap leave that function and not this test, so the loop itself
	// stops after the first floor with a failure.
	for (int number = 0; number < 1000 && !HasFailure(); number++) {
		SCOPED_TRACE(number);
		// Spreads the thousand rounds evenly over floors 1 to 59: round 0 makes floor 1, round 500
		// floor 30 and round 999 floor 59.
		const int32_t floor = 1 + number * 59 / 1000;
		await(maker->UpdateCurrentFloorParam(floor, number == 0)).await_resume();
		const Elements elements = await(maker->CreateElements(mine)).Result();
		const auto start = await(maker->CreateObjectsAndGetStartInfo(floor, number % 4 == 3)).Result();
		maker->Clear();

		ExpectNoOverlap(elements);
		MineElementController& first = *elements.at(std::size_t(start.element));
		const auto reached = ReachedFrom(*first.GetCell(first.GetCursorCellIndex(start.position, false)));
		// The counts run over the reached cells and not over the whole floor, so a stair behind a
		// vein would count as missing.
		EXPECT_EQ(std::ranges::count(reached, Event::StairAppear, &MineFloorCell::EventType), 1);
		EXPECT_EQ(std::ranges::count(reached, Event::UpStair, &MineFloorCell::EventType), 1);
		int veins = 0;
		for (const auto& element : elements) veins += int(std::ranges::count_if(element->Cells(), HasVein));
		EXPECT_TRUE(veins >= 4 && veins <= 7) << veins;
		sizes.insert(reached.size());
		for (const auto& element : elements) element->Release();
	}
	// Many different sizes show that the floors really vary; a thousand copies of one good floor
	// would pass all the checks above.
	EXPECT_GT(sizes.size(), 100u);
	pieces->ReleaseAll();
}

TEST(MineFloorTest, OpeningsAreFramedTowardsAislesAndAPitTakesTheirBoards) {
	PlayedGame game(FieldStart::Parse("EnterMine"));
	MineController& mine = *MineManager::Instance()->CurrentMineCtrl();
	const MineFloorCell* doorway = nullptr;
	for (const auto& element : mine.Elements()) {
		for (const Ref<MineElmConnecter>& opening : element->Connecters()) {
			const Ref<SceneObject> sides = opening->Host().Find("Sides");
			if (!sides) continue; // the joint of an L
			const bool leadsIntoAisle = opening->Connected() && opening->ConnectTarget()->Owner().Type ==
																	MineElementController::ElementType::Aisle;
			// The frame at the sides shows where the opening is blocked or leads into an aisle,
			// and is hidden otherwise. The last doorway to an aisle is kept for the pit below.
			EXPECT_EQ(sides->IsActive(), opening->Blocked() || leadsIntoAisle);
			if (leadsIntoAisle) doorway = opening->ContainsCell().front();
		}
	}
	ASSERT_TRUE(doorway);
	const Ref<MeshRenderer> boards = doorway->IElmConnecter->Host().Find("Sill")->Get<MeshRenderer>();
	EXPECT_TRUE(boards->IsEnabled());
	doorway->Owner->ApplyHoleEvent(doorway->Index, mine.PitHoleEffect());
	EXPECT_FALSE(boards->IsEnabled());
}

TEST(MineFloorTest, ARockIsCopiedOntoAFreeCellOnly) {
	PlayedGame game(FieldStart::Parse("EnterMine"));
	MineElementController& element = *MineManager::Instance()->CurrentMineCtrl()->Elements().front();
	const auto cell = std::ranges::find(element.Cells(), State::Idle, &MineFloorCell::State);
	const MineCrashableObjects& rock = *World::FindAll<MineCrashableObjects>().front();
	EXPECT_TRUE(element.SetObjectByIndex(rock, cell->Index));
	EXPECT_EQ(cell->State, State::ThingsOn);
	EXPECT_TRUE(element.GetCanHitObject(cell->Index));
	// The first copy has taken the cell, so the same call is now refused.
	EXPECT_FALSE(element.SetObjectByIndex(rock, cell->Index));
}

TEST(MineFloorTest, TheStoryOpensTheSectionsFromTheTopDown) {
	PlayedGame game;
	const MINEPARAM& mine = TableAccessor::MineParam()->Item(MINEPARAM::Mine_01);
	EXPECT_EQ(MineInfo::GetMaxFloor(mine), 10);
	// The flags add up from round to round. 343 alone changes nothing while 342 is missing, and
	// once 342 is set both count and the limit jumps from 10 to 50.
	for (const auto [flag, deepest] : {std::pair{343, 10}, {342, 50}, {344, 60}}) {
		GameInfo::Instance()->SetEventFlag(flag, true);
		EXPECT_EQ(MineInfo::GetMaxFloor(mine), deepest);
	}
}

}
