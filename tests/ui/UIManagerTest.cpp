/*
 * Tests how the UI manager hands out pictures, atlases, templates and textures, and which screens
 * it shows in and out of play. Each test gets a fresh fixture, and asks for the same thing twice
 * where sharing or caching matters. Loading that takes time needs frames from the player before
 * its result can be checked. The last test is about stick directions and needs no screen.
 */
#include "game/ui/UIManager.h"

#include "engine/assets/Assets.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/SpriteAtlas.h"
#include "engine/picture/Texture.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"
#include "masterdata/UIAssetPath.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

namespace {

class UIManagerTest : public testing::Test {
protected:
	static std::string Key(int32_t id) { return std::string(TableAccessor::UIAssetPath()->name(id)); }

	// Has to stay above screens: members are built in this order, and the game must be there
	// before Instance() is asked.
	PlayedGame player;
	Ref<UIManager> screens = UIManager::Instance();
};

}

TEST_F(UIManagerTest, GivesPicturesAndTemplatesByTheirId) {
	// Ids of 0 and below give an empty result, whereas an id just past the table's end throws.
	EXPECT_FALSE(screens->GetSprite(0));
	EXPECT_FALSE(screens->GetTemplate(-1));
	EXPECT_ANY_THROW(screens->GetSprite(int32_t(TableAccessor::UIAssetPath()->GetSize())));

	const auto sun = screens->GetSprite(UIASSETPATH::Weather_Sunny);
	ASSERT_TRUE(sun);
	EXPECT_EQ(screens->GetSprite(UIASSETPATH::Weather_Sunny), sun);
	// The sprite is loaded by now, so the task must be done without a single frame in between.
	auto task = screens->GetSpriteAsync(UIASSETPATH::Weather_Sunny);
	ASSERT_TRUE(task.IsDone());
	EXPECT_EQ(task.Result(), sun);
}

TEST_F(UIManagerTest, ServesAtlasesByTheirTag) {
	std::vector<Ref<SpriteAtlas>> atlases;
	const auto keep = [&](Ref<SpriteAtlas> atlas) { atlases.push_back(atlas); };
	// Three requests but two answers: for an unknown tag the callback isn't called at all.
	for (const char* tag : {"ui_common_atlas", "ui_common_atlas", "ui_unknown_atlas"}) SpriteAtlas::Request(tag, keep);
	ASSERT_EQ(atlases.size(), 2u);
	EXPECT_EQ(atlases[0], atlases[1]);
	EXPECT_EQ(atlases[0]->Find("Heart"), Assets::LoadNow<Sprite>("Assets/ui/icons/Heart.png"));
	EXPECT_FALSE(atlases[0]->Find("Hart"));

	atlases.clear();
	// Both requests for the map atlas are made before it has loaded, and must still end with one
	// and the same atlas.
	for (const char* tag : {"ui_map_atlas", "ui_unknown_atlas", "ui_map_atlas"}) {
		UIManager::OnAtlasRequestedAsync(tag, keep).Forget();
	}
	EXPECT_TRUE(atlases.empty()) << "they are being loaded";
	player.Frames(3);
	ASSERT_EQ(atlases.size(), 2u);
	EXPECT_TRUE(atlases[0] && atlases[0] == atlases[1]);
}

TEST_F(UIManagerTest, AReleasedTemplateIsLoadedOnceMore) {
	const std::string key = Key(UIASSETPATH::TipsDialog);
	screens->LoadUI(true);
	player.Frames(60);
	ASSERT_TRUE(Assets::IsLoaded(key)) << "kept at hand";
	screens->ReleaseTemplate(UIASSETPATH::TipsDialog);
	EXPECT_FALSE(Assets::IsLoaded(key));
	const auto again = screens->GetTemplate(UIASSETPATH::TipsDialog);
	ASSERT_TRUE(again);
	EXPECT_EQ(screens->GetTemplate(UIASSETPATH::TipsDialog), again);
	// Two calls of GetTemplate are followed by a single release. If the second call had loaded the
	// asset again instead of using the kept one, it would still be loaded here.
	screens->ReleaseTemplate(UIASSETPATH::TipsDialog);
	EXPECT_FALSE(Assets::IsLoaded(key)) << "it was loaded more than once";
}

TEST_F(UIManagerTest, KeepsOneTextureAtATime) {
	const int32_t sun = UIASSETPATH::Weather_Sunny, rain = UIASSETPATH::Weather_Rain;
	const auto first = screens->GetTexture2D(sun);
	ASSERT_TRUE(first);
	EXPECT_EQ(screens->GetTexture2D(sun), first);
	const auto second = screens->GetTexture2D(rain);
	EXPECT_TRUE(second);
	// Nobody has assigned to first: a Ref turns false by itself when its object is gone, which
	// shows that loading the rain has released the sun.
	EXPECT_FALSE(first) << "it made room";
	screens->ReleaseCachedTexture2D();
	EXPECT_FALSE(second);
	EXPECT_FALSE(screens->GetTexture2D(0));
}

TEST_F(UIManagerTest, ScreensThatStayAreThereFromTheStart) {
	for (const auto& balloon : screens->QuestNorticeBalloons) ASSERT_TRUE(balloon);
	screens->GoTitle();
	EXPECT_TRUE(screens->QuestNorticeBalloons[23]->IsForceHide());
	EXPECT_FALSE(PlayedGame::Shows("Ingame"));
	screens->StartIngame();
	EXPECT_FALSE(screens->QuestNorticeBalloons[23]->IsForceHide());
	EXPECT_TRUE(PlayedGame::Shows("Ingame"));
	screens->HideAllCanvas();
	EXPECT_FALSE(PlayedGame::Shows("Ingame"));

	const SceneObject& root = screens->Host();
	// WorldMapUI must come directly after MainMenu among the root's children.
	EXPECT_EQ(root.Find("MainMenu")->SiblingIndex() + 1, root.Find("WorldMapUI")->SiblingIndex());
	EXPECT_EQ(screens->CreateRenderTexture(), screens->CreateRenderTexture());
	EXPECT_TRUE(screens->CreateStarRenderTexture()->HasDepth());
}

TEST_F(UIManagerTest, DirectionsCountWhenTheyArePressed) {
	bool up, down, left, right;
	// 0.9 upwards counts as up, while 0.4 to the side is too little for left or right.
	UIUtil::GetVeticalDirection({0.4f, 0.9f}, up, down);
	UIUtil::GetHorizontalDirection({0.4f, 0.9f}, left, right);
	EXPECT_TRUE(up && !down && !left && !right);
	// Set by hand, with no button pressed: GetNavigationDirection must overwrite what the caller's
	// variables held before, not just add to it.
	up = true;
	EXPECT_FALSE(UIUtil::GetNavigationDirection(up, down, left, right));
	EXPECT_FALSE(up);

	EXPECT_TRUE(UIUtil::CanOpenMenu());
}
