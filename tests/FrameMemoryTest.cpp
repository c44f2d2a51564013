/*
 * Counts the calls of the global operator new and checks that running scenes, open menus and the
 * map make none in ordinary frames, or hardly any. Most tests first let the game run until its
 * buffers and late-made objects exist, then measure a stretch with AllocationsOf. Where something
 * occasional may allocate, they take the least of several stretches or allow a small number.
 */
#if !__has_feature(address_sanitizer) // it has an operator new of its own

#include "engine/Engine.h"
#include "engine/base/Owned.h"
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Light.h"
#include "engine/picture/Picture.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/farm/CropFieldController.h"
#include "game/items/ItemInfo.h"
#include "game/items/shop/ItemShopMenuController.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/items/ui/StorageController.h"
#include "game/ui/UIManager.h"
#include "game/ui/map/WorldMapManager.h"
#include "masterdata/ItemCategoryGroup.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MapIconNpc.h"
#include "masterdata/ShopParam.h"
#include "masterdata/UIAssetPath.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <climits>
#include <cstdlib>
#include <new>

// Counts calls, not bytes, and deleting doesn't lower it. Memory that is freed and taken again in
// each frame therefore shows up too.
static int allocations = 0;

// Replaces the operator for the whole test program. By default operator new[] ends up here as
// well, but direct calls of malloc and the forms for over-aligned types aren't counted.
void* operator new(std::size_t size) {
	allocations++;
	if (void* memory = std::malloc(size)) return memory;
	throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

// The function object is copied into the parameter before the counter is read, so only what
// happens inside the call is counted.
static int AllocationsOf(auto act) {
	const int before = allocations;
	act();
	return allocations - before;
}

// Players notice frames that take longer than others.
TEST(FrameMemoryTest, AnOrdinaryFrameAllocatesNothing) {
	for (const char* scene : {"Look", "Walk", "Kit"}) {
		Engine engine({.picture = true, .width = 320, .height = 180, .seed = 1});
		CurrentShadowQuality().resolution = 256; // soon drawn
		Scene::Load(std::string("Assets/Scenes/samples/") + scene + "Sample.lua").Forget();
		const auto run = [&](int frames) {
			for (int i = 0; i < frames; i++) engine.Frame(1 / 60.0f);
		};
		// Five seconds at 60 frames each to warm up, then as many again that have to be free of
		// allocations.
		run(300);
		EXPECT_EQ(AllocationsOf([&] { run(300); }), 0) << scene;

		// Some of the first frames that are drawn also prepare shaders, and so does the driver.
		const Owned<RenderTexture> seen(new RenderTexture(320, 180));
		int least = INT_MAX;
		for (int i = 0; i < 5; i++) {
			// One frame without allocations among the five is enough: counts of 12, 3, 0, 0 and 0
			// give 0.
			least = std::min(least, AllocationsOf([&] {
								 run(1);
								 Picture::Capture(*seen);
							 }));
		}
		EXPECT_EQ(least, 0) << scene;
	}
}

// The title, with all managers that live from the first scene to the last.
TEST(FrameMemoryTest, ManagersAllocateNothingInAFrame) {
	Engine engine({.seed = 1});
	Scene::Load("Assets/Scenes/Boot.lua").Forget();
	// Allows 3000 steps of 0.05 s, 150 seconds of game time, for the title to appear. The long
	// steps get there in fewer frames than the 1/60 s used afterwards.
	for (int i = 0; i < 3000 && !Scene::Find("Title_BackGround"); i++) engine.Frame(0.05f);
	for (int i = 0; i < 1000; i++) engine.Frame(1 / 60.0f); // until the smoke of the chimneys needs no more room
	ASSERT_TRUE(Scene::Find("Title"));
	EXPECT_EQ(AllocationsOf([&] {
				  for (int i = 0; i < 300; i++) engine.Frame(1 / 60.0f);
			  }),
			  0);
}

// The rows' meshes are made ahead of time. Only the canvas's own buffers grow, once, in the first drag.
static void ExpectScrollingAllocatesNothing(PlayedGame& game, const char* list, float x) {
	game.Seconds(4);
	const SceneObject& rows = game.Find(list);
	const auto scroll = [&] { game.Drag({x, 250}, {x, 850}, 0.6f); };
	EXPECT_LT(AllocationsOf(scroll), 40);
	for (int i = 0; i < 8; i++) scroll();
	// Nine drags have gone one way by now, the first included. Twelve go back, so that the
	// measured one has room to move again.
	for (int i = 0; i < 12; i++) game.Drag({x, 850}, {x, 250}, 0.6f);
	game.Seconds(1);
	const float before = rows.Position().y;
	EXPECT_LE(AllocationsOf(scroll), 2) << "only the finger's line in the debug log may";
	// Proves that the rows did move; a list that stood still would allocate nothing either.
	EXPECT_GT(rows.Position().y, before);
}

static void FillWithTurnips(item::InventoryType place) {
	item::ItemInfo& items = GameInfo::Instance()->ItemInfo();
	items.ChangeCapacity(ITEMCATEGORYGROUP::Foods, place);
	int32_t left;
	items.AddHaveItem(ITEMPARAM::CropLv1_Tnp_01, 99 * 72, left, place);
}

TEST(FrameMemoryTest, AFullStorageScrollsWithoutAllocating) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,flag=1107"));
	FillWithTurnips(item::ItemInfo::Storage);
	StorageController::Instance()->Open(0);
	ExpectScrollingAllocatesNothing(game, "Other/List/View/Content", 1450);
}

TEST(FrameMemoryTest, AFullBagScrollsWithoutAllocating) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,flag=1101,flag=1102,flag=1103"));
	FillWithTurnips(item::ItemInfo::Itembag);
	ItemBagMenuManager::Instance()->Open(ItemBagMenuManager::ItemBagType::Normal);
	ExpectScrollingAllocatesNothing(game, "Slots/List/View/Content", 800);
}

TEST(FrameMemoryTest, AShopScrollsWithoutAllocating) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	const auto screen = UIManager::Instance()->GetTemplate(UIASSETPATH::ShopSet)->Copy();
	screen->Get<shop::ItemShopMenuController>()->Initialize();
	screen->Get<shop::ItemShopMenuController>()->Open(SHOPPARAM::SHOP_ITEM, true);
	ExpectScrollingAllocatesNothing(game, "Buy/List/View/Content", 800);
}

TEST(FrameMemoryTest, PlantedFieldsAllocateNothingInAFrame) {
	PlayedGame game(FieldStart::Parse("Ft_my_house_01,at=52/7"));
	game.Seconds(2);
	const auto fields = World::FindAll<farm::CropFieldController>();
	// Without this check an empty list would pass, since the update below would have nothing to
	// do.
	ASSERT_EQ(fields.size(), 9u);
	// Calls the fields directly, so allocations in the rest of a frame don't count.
	const auto update = [&] {
		for (const auto& field : fields) field->ExternalUpdate(0.02f);
	};
	EXPECT_EQ(AllocationsOf(update), 0);
}
TEST(FrameMemoryTest, TheHudAtRestAllocatesNothing) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01"));
	game.Seconds(5);
	int least = INT_MAX; // The clock may write a new minute now and then.
	for (int i = 0; i < 5; i++) least = std::min(least, AllocationsOf([&] { game.Frames(20); }));
	EXPECT_EQ(least, 0);
}

// Only a frame in which an object is made or done away with does: a villager taking out a book.
TEST(FrameMemoryTest, AWalkAmongTheVillagersAllocatesNothingInOrdinaryFrames) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=4,15:00,at=-40/-3"));
	int allocating = 0;
	// The 900 frames below zero warm up; the 300 from zero on are judged.
	for (int frame = -900; frame < 300; frame++) {
		// The stick changes sides every 75 frames: from -900 to -826 the quotient is 0 and it
		// points right, for the next 75 it is 1 and it points left. The walk thus goes to and fro
		// instead of off to one side.
		ScriptedInput::Push(game.Pad(), PadStick::LeftStick, {(frame + 900) / 75 % 2 ? -1.0f : 1.0f, 0});
		// A frame adds 1 at most, however much it allocates. The call has to stand to the left of
		// the && because it also plays the frame, which the warm-up needs too.
		allocating += AllocationsOf([&] { game.Frames(1); }) > 0 && frame >= 0;
	}
	EXPECT_LT(allocating, 8);
}

TEST(FrameMemoryTest, TheSmallMapAllocatesNothingWhileIconsComeAndGo) {
	PlayedGame game(FieldStart::Parse("at=-40/-3,flag=351"));
	WorldMapManager& map = *WorldMapManager::Instance();
	int allocated = 0;
	for (const bool counts : {false, true}) { // An icon's components start when it first shows.
		for (float x = -80; x < 80; x += 4) {
			World::FindWithTag("Player")->SetPosition({x, 2, -3});
			// The first round multiplies by 0, so the work is done but not counted.
			allocated += counts * AllocationsOf([&] {
							 // The icon mirrors the player's x. They start 160 apart at x = -80,
							 // meet at 0 and part again, which brings the icon near and takes it
							 // away in each round.
							 map.UpdateIconPosition(MAPICONNPC::Unq_01_01, {-x, 2, 0});
							 map.ExternalLateUpdate(0.02f);
						 });
			game.Frames(1);
		}
	}
	EXPECT_EQ(allocated, 0);
}
#endif
