/*
 * Plays the gathering of wood, stone, fruit, finds and grass, by touch and by pad, and checks the
 * bag, the player's strength and what is left in the field. Farmer does the walking and working,
 * while Nearest() and Above() give it a thing and a point to aim at. Things may vanish during the
 * work, so what is needed from them is read beforehand, and a Ref that has become empty shows that
 * its object is gone. Later tests cover regrowth over the nights, whether places can be reached,
 * drops that do not fit into the bag, and the models themselves.
 */
#include "engine/assets/Assets.h"
#include "engine/navigation/Navigation.h"
#include "engine/world/World.h"
#include "game/environment/scenery/AmbientMotion.h"
#include "game/event/EventManager.h"
#include "game/field/grass/GrassInfo.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/drop/DropIconItemManager.h"
#include "game/gimmick/stone/Stone.h"
#include "game/gimmick/tree/Tree.h"
#include "game/items/DropIconItemInfo.h"
#include "game/items/forage/FieldItemEntity.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/player/camera/CameraManager.h"
#include "masterdata/StageObjectModel.h"
#include "masterdata/StoneGroupParamKeys.h"
#include "masterdata/TreeGroupParamKeys.h"
#include "tests/ParameterNames.h"
#include "tests/farm/Farmer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <numeric>
#include <regex>

namespace {

using Device = Playtester::Device;

template <class T>
Ref<T> Nearest(Vector3 place = Playtester::Position()) {
	const auto all = World::FindAll<T>();
	// The minimum of an empty range is undefined, so the test has to stop here.
	if (all.empty()) Fail("there is none");
	return std::ranges::min(all, {}, [&](const Ref<T>& one) { return Distance(one->Host().Position(), place); });
}

Vector3 Above(const Component& thing, float height) { return thing.Host().Position() + Vector3::Up * height; }
int Drops() { return Farmer::Game().DropItemInfo().ActiveCount(); }

class Gathering : public testing::TestWithParam<Device> {};

TEST_P(Gathering, AFelledTreeGivesWoodAndIsBackAfterAWeek) {
	Farmer game("9:00,at=57.8/-13");
	game.SetDevice(GetParam());
	const int wood = Farmer::Has(ITEMPARAM::Mtl_02_00), strength = Farmer::Strength();
	// A place is kept and not the tree itself. Nearest() finds the tree there again after a load,
	// when the old object may be gone.
	const Vector3 trunk = Above(*Nearest<Tree>({57.8f, 2, -22}), 0.4f);
	for (int tries = 0; tries < 6 && !Nearest<Tree>(trunk)->IsStump(); tries++) game.Work(trunk);
	ASSERT_TRUE(Nearest<Tree>(trunk)->IsStump());
	// Eight pieces come from the trunk alone, as the stump still stands.
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Mtl_02_00), wood + 8);
	EXPECT_LT(Farmer::Strength(), strength);

	// The regrowth is followed in the touch round only.
	if (GetParam() != Device::Touch) return;
	game.SaveAndLoad();
	for (int night = 1; night <= 7; night++) {
		// Looked at before each night, so the stump must last through six of them and be a tree
		// after the seventh.
		ASSERT_TRUE(Nearest<Tree>(trunk)->IsStump()) << night;
		game.Sleep();
	}
	EXPECT_FALSE(Nearest<Tree>(trunk)->IsStump());
	EXPECT_TRUE(Nearest<Tree>(trunk)->Host().Find("all_LOD0")->IsActive());
}

TEST_P(Gathering, ATouchDuringASwingBringsAnotherUntilTheStumpIsOut) {
	Farmer game("9:00,at=57.8/-18");
	game.SetDevice(GetParam());
	const Ref<Tree> tree = Nearest<Tree>();
	const Vector3 trunk = Above(*tree, 0.2f);
	const int wood = Farmer::Has(ITEMPARAM::Mtl_02_00);
	game.Use(trunk);
	game.WaitUntil("the work begins", Farmer::IsWorking);
	const auto swingAgain = [&] {
		if (GetParam() == Device::Touch)
			game.TapWorld(trunk);
		else
			game.Confirm();
		game.Seconds(0.2f);
	};
	// The assertion comes before each touch: if touches during a swing were lost, the work would
	// end between two of them.
	for (int touches = 0; touches < 60 && !tree->IsStump(); touches++) {
		ASSERT_TRUE(Farmer::IsWorking());
		swingAgain();
	}
	ASSERT_TRUE(tree->IsStump());
	// The Ref becomes empty when the stump is taken away, and that ends the loop.
	for (int touches = 0; touches < 100 && tree; touches++) swingAgain();
	EXPECT_FALSE(tree);
	for (int tries = 0; tries < 5 && !game.Within(2, [] { return !Farmer::IsWorking(); }); tries++) game.Confirm();
	EXPECT_FALSE(Farmer::IsWorking());
	// Eight from the trunk and two from the stump.
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Mtl_02_00), wood + 10);
}

TEST(Felling, BeginsWithAClickOnACrownUnlessThePlayerIsSeenThroughIt) {
	Farmer game("9:00,at=57.8/-18");
	const Ref<Tree> tree = Nearest<Tree>();
	// Puts the player on one side of the tree, clicks, and tells whether the tree becomes the
	// target within two seconds.
	const auto clickFrom = [&](Vector3 side, Vector3 place) {
		PlayerManager::Instance()->Player()->SetPos(tree->Host().Position() + side);
		game.Seconds(1.5f);
		game.TapWorld(place);
		return game.Within(2, [&] { return evet::EventManager::Instance()->Target() == &tree->Host(); });
	};
	// Both lie on the same side of the tree, the second a metre further out, so the click is meant
	// for the ground beyond the player.
	const Vector3 behind{0, 0, -1.5f}, beyond{0.4f, 0, -2.5f};
	EXPECT_FALSE(clickFrom(behind, tree->Host().Position() + beyond));
	// The click must not merely miss the tree; it has to lead the player to the place.
	EXPECT_LT(Distance(game.Position(), tree->Host().Position() + beyond), 0.4f);
	EXPECT_TRUE(clickFrom(behind, Above(*tree, 0.4f))) << "the trunk";
	game.FinishWork();
	EXPECT_FALSE(clickFrom(behind, tree->Host().Position() + beyond)) << "when the player has had enough";
	// Now the player stands on the other side, so a click on the crown means the tree.
	EXPECT_TRUE(clickFrom({0.5f, 0, 2.5f}, Above(*tree, 2.5f))) << "the crown";
}

TEST(Felling, GoesOnWithQuickClicksOnACrownThatFadesOnTheWayThere) {
	Farmer game("9:00,at=53.5/-32.7");
	const Ref<Tree> tree = Nearest<Tree>();
	const Vector3 crown = Above(*tree, 2.4f);
	// The clicks come faster than a swing ends and stay on one point, although the crown does not
	// stay as visible as it was at the first click.
	for (int clicks = 0; clicks < 60 && !tree->IsStump(); clicks++) {
		game.TapWorld(crown);
		game.Seconds(0.3f);
	}
	EXPECT_TRUE(tree->IsStump());
}

TEST_P(Gathering, ABrokenRockGivesStoneAndIsGone) {
	Farmer game("9:00,at=70/-17");
	game.SetDevice(GetParam());
	const Ref<Stone> rock = Nearest<Stone>();
	// Read before the work, because the rock is destroyed by it.
	const auto item = rock->ItemParam();
	const int stones = Farmer::Has(item);
	for (int tries = 0; tries < 8 && rock; tries++) game.Work(Above(*rock, 0.3f), 1.4f);
	EXPECT_FALSE(rock);
	EXPECT_GT(Farmer::Has(item), stones);
	EXPECT_EQ(Farmer::Game().StageObjInfo().CountBreakNum(STONEGROUPPARAM::Area_001_Stone_Group_01), 1);
}

TEST_P(Gathering, RipeFruitIsPicked) {
	Farmer game("9:00,Autumn,at=-66/-24,flag=356");
	game.SetDevice(GetParam());
	for (int index = 0; index < 3; index++) {
		// Makes the fruit ripe by hand. Which of the three trees is nearest then makes no
		// difference.
		Farmer::Game().StageObjInfo().GetTreeInfo(TREEGROUPPARAM::Area_002_Tree_Group_03, index)->CurrentPhaseF = 3;
	}
	const Ref<Tree> tree = Nearest<Tree>();
	const auto fruit = tree->ItemParam();
	game.Work(Above(*tree, 0.4f));
	EXPECT_GT(Farmer::Has(fruit), 0);
	// Picking sets the growth back to its start but leaves the tree standing.
	EXPECT_EQ(tree->GetPhaseF(), 0);
	EXPECT_FALSE(tree->IsStump());
}

TEST(Orchard, FruitIsOutOfSightAtOnceAndTakenApartAFewAFrame) {
	Farmer game("9:00,Autumn,at=-66/-24,flag=356");
	// The search decides what is counted: Active leaves out what is switched off, while Hidden
	// includes it.
	const auto count = [](World::Search search) { return int(World::FindAll<FruitWindAnimation>(search).size()); };
	game.Seconds(1);
	int left = count(World::Search::Hidden);
	// With three taken apart in a frame, ten or more need at least four frames, so the loop below
	// has something to measure.
	ASSERT_GT(left, 9);
	for (const Ref<Tree>& tree : World::FindAll<Tree>()) tree->HarvestFruits();
	EXPECT_EQ(count(World::Search::Active), 0);
	while (left > 0) {
		game.Frames(1);
		// Keeps the old count while the new one takes its place. From 10 to 7 is allowed, from 10
		// to 6 is not.
		const int before = std::exchange(left, count(World::Search::Hidden));
		ASSERT_LE(before - left, 3);
	}
}

TEST_P(Gathering, AFindIsPickedUp) {
	Farmer game("9:00,at=-24/45");
	game.SetDevice(GetParam());
	const Ref<item::FieldItemEntity> find = Nearest<item::FieldItemEntity>();
	const auto item = find->ItemParamId();
	game.Work(Above(*find, 0.1f), 0.9f);
	EXPECT_EQ(Farmer::Has(item), 1);
	EXPECT_FALSE(find);
}

// Of the tall grass, which can be mown.
Vector3 NearestTuft() {
	const Vector3 player = Farmer::Position();
	return *std::ranges::min_element(Farmer::Game().GrassInfo().AllInstancedGrassPosition(), {},
									 [player](Vector3 tuft) { return Distance(tuft, player); });
}

TEST_P(Gathering, MownGrassFliesIntoTheBag) {
	Farmer game("9:00,at=50/-15");
	game.SetDevice(GetParam());
	const int strength = Farmer::Strength();
	game.Work(NearestTuft());
	// The grass is still in the air when the work is over, so the bag is given some time.
	game.WaitUntil("the grass is in the bag", [] { return Farmer::Has(ITEMPARAM::Weed) > 0; }, 5);
	EXPECT_LT(Farmer::Strength(), strength);
}

INSTANTIATE_TEST_SUITE_P(, Gathering, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST(Regrowth, ARockIsGoneAfterALoadAndBackWithinAWeek) {
	Farmer game("9:00,at=70/-19");
	const auto rocks = [] { return PlayedGame::Find("Area_001_Stone_Group_01").GetAllBelow<Stone>().size(); };
	const Ref<Stone> rock = Nearest<Stone>();
	for (int tries = 0; tries < 8 && rock; tries++) game.Work(Above(*rock, 0.3f));
	game.SaveAndLoad();
	ASSERT_EQ(rocks(), 2u);
	// Stops at the first night that brings the rock back, so any time up to a week will do.
	for (int night = 0; night < 7 && rocks() < 3; night++) game.Sleep();
	EXPECT_EQ(rocks(), 3u);
}

TEST(Regrowth, FruitFindsAndGrassStayAwayAcrossASaveAndAreBackWithinAWeek) {
	Farmer game("9:00,at=-66/45");
	const Vector3 palm = Above(*Nearest<Tree>(), 0.4f);
	// Looks the tree up at each call, so it also works after the load.
	const auto fruits = [&] { return Nearest<Tree>(palm)->Host().Find("FruitsAttach1")->ChildCount(); };
	const auto finds = [] { return World::FindAll<item::FieldItemEntity>().size(); };
	const auto cutTufts = [] { return Farmer::Game().GrassInfo().GetCutGrassCount(GRASSDATASET::Area_001); };
	const std::size_t allFinds = finds();
	ASSERT_EQ(fruits(), 1);
	game.Work(palm);
	game.Work(Above(*Nearest<item::FieldItemEntity>(), 0.1f));
	// The grass is mown in another part of the field, and the camera has to follow the jump before
	// the player can aim there.
	PlayerManager::Instance()->Player()->SetPos({68, 2, -14});
	CameraManager::Instance()->ResetCameraPosAngle(false);
	game.Seconds(0.5f);
	game.Work(NearestTuft());
	ASSERT_EQ(cutTufts(), 1);

	game.SaveAndLoad();
	EXPECT_EQ(fruits(), 0);
	// Exactly one is gone: the picked find stays away and the others have come through the save.
	EXPECT_EQ(finds(), allFinds - 1);
	EXPECT_EQ(cutTufts(), 1);
	for (int night = 0; night < 5; night++) game.Sleep();
	EXPECT_EQ(fruits(), 1);
	EXPECT_EQ(finds(), allFinds);
	EXPECT_EQ(cutTufts(), 0);
}

// A thing may have a wall or water on some sides, so it is enough if one of the four points around
// it can be reached. There must be at least one thing, or the test would pass without having
// checked anything.
template <class T>
void ExpectAllWithinReach(float reach) {
	chara::PlayerNavMove& walker = PlayerManager::Instance()->Player()->NavMove();
	ASSERT_FALSE(World::FindAll<T>().empty());
	for (const Ref<T>& thing : World::FindAll<T>()) {
		const Vector3 place = thing->Host().Position();
		const Vector3 sides[] = {Vector3::Forward, Vector3::Back, Vector3::Left, Vector3::Right};
		EXPECT_TRUE(std::ranges::any_of(sides, [&](Vector3 side) { return walker.IsReachable(place + side * reach); }))
			<< thing->Host().Path() << " at " << place.x << ", " << place.z;
	}
}

TEST(GatheringPlaces, CanAllBeWalkedToOnceTheGatesAreOpen) {
	Farmer game("9:00,flag=354,flag=356,flag=357,flag=359");
	ExpectAllWithinReach<Tree>(1.25f);
	ExpectAllWithinReach<Stone>(1.3f);
	ExpectAllWithinReach<item::FieldItemEntity>(0.7f);
}

TEST(Drops, WhatTheBagCannotHoldLiesThereUntilThereIsRoomOrTheDayEnds) {
	Farmer game("9:00,at=57.8/-18");
	item::ItemInfo& items = Farmer::Game().ItemInfo();
	int overflow = 0;
	// Fills the bag to the last piece of wood, so that whatever the tree gives has to stay on the
	// ground.
	items.AddHaveItem(ITEMPARAM::Mtl_02_00, items.GetRemainCapacityOfItem(ITEMPARAM::Mtl_02_00), overflow);
	const int wood = Farmer::Has(ITEMPARAM::Mtl_02_00);
	const Vector3 trunk = Above(*Nearest<Tree>(), 0.4f);
	game.Work(trunk);
	game.Work(trunk);
	game.Seconds(2);
	ASSERT_EQ(Drops(), 2);

	// Makes room for exactly one of the two drops.
	items.RemoveItem(ITEMPARAM::Mtl_02_00, 1);
	// Goes away first, so that the player comes to the drop anew.
	game.WalkTo(game.Position() + Vector3::Forward * 4);
	game.WalkTo(Farmer::Game().DropItemInfo().GetDropItemInfo(0).Position, 0.7f);
	game.WaitUntil("one is picked up", [] { return Drops() == 1; }, 3);
	// The bag is as full as before, so the other piece must still lie there until the night takes
	// it.
	EXPECT_EQ(Farmer::Has(ITEMPARAM::Mtl_02_00), wood);
	game.Sleep();
	EXPECT_EQ(Drops(), 0);
}

TEST(Drops, LandBesideATreeAndNotInIt) {
	Farmer game("9:00,at=57.8/-18");
	constexpr float REACH = 0.77f; // metres from which the player picks a drop up
	const Vector3 besideTree = Nearest<Tree>()->Host().Position() + Vector3::Back * 1.4f;
	int lost = 0;
	// The list of drops has a hundred places, so with 99 drops none is replaced and the drop just
	// made is at index i.
	for (int i = 0; i < 99; i++) {
		DropIconItemManager::Instance()->DropItem(ITEMPARAM::Weed, 1, besideTree, 1, 2.5f, false, 2.5f, false);
		// A drop is lost if there is no walkable ground within the player's reach of it.
		lost += !Navigation::NearestPoint(Farmer::Game().DropItemInfo().GetDropItemInfo(i).Position, REACH);
	}
	EXPECT_EQ(lost, 0);
}

TEST(Drops, EveryStackArrivesThoughMorePiecesFlyThanThereAreIcons) {
	Farmer game("9:00,at=54/0");
	const auto stacks = {ITEMPARAM::Mtl_02_00, ITEMPARAM::Mtl_00_01, ITEMPARAM::Weed};
	const auto held = [&] { return std::transform_reduce(stacks.begin(), stacks.end(), 0, std::plus(), Farmer::Has); };
	const int before = held();
	// Three stacks of 50 make 150 pieces, more than the hundred places in the list of drops.
	// Still, none may be lost.
	for (const auto item : stacks)
		DropIconItemManager::Instance()->DropItemSplitAndAnimate(item, 50, game.Position(), -1, 1, 2.5f);
	game.WaitUntil("all have arrived", [] { return Drops() == 0; }, 3);
	EXPECT_EQ(held(), before + 150);
}

TEST(FieldModels, AllThatGrowsOrLiesInTheFieldCanBeMade) {
	PlayedGame game;
	// Picks the keys of field objects out of the whole table. Everything under crops/ matches,
	// while under trees/ it takes names that start with Frt, or three characters followed by
	// _01_01 to _01_03.
	const std::regex ofField("/(crops/|trees/(Frt|..._01_0[1-3])|nature/Ob_(pic|stn_st|stn_gs)|items/"
							 "(SP_|FC_0[1-6]_01|Item_Seed|Item_[A-Z][a-z]{2}_0.[.]))");
	for (const STAGEOBJECTMODEL& model : *TableAccessor::StageObjectModel()) {
		const std::string key(model.template_name);
		// Loading has to give a model of its own; an object by the name of Crate counts as a
		// failure.
		if (std::regex_search(key, ofField)) EXPECT_NE(Assets::LoadNow<SceneObject>(key)->Name(), "Crate") << key;
	}
}

} // namespace
