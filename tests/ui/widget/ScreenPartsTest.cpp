/*
 * Tests small parts of screens, each on its own: the cursor, the safe area, the text colours, the
 * button window and the loading of pictures for tips. The first three get by with a bare Engine,
 * and the cursor test steps it with frames of chosen length, so that the position after each can
 * be worked out. The window and the tips run in a whole PlayedGame.
 */
#include "engine/assets/Template.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Texture.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIColorUtil.h"
#include "game/ui/dialog/TipsImageLoadHolder.h"
#include "game/ui/dialog/Window.h"
#include "game/ui/widget/SafeAreaAdjuster.h"
#include "game/ui/widget/UICursor.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using Owner = UICursor::LockedType;

TEST(UICursorTest, GlidesForItsOwnerAndHidesOnlyForThem) {
	Engine engine{{}};
	auto cursor = SceneObject::Create("cursor")->Add<UICursor>();
	engine.Frame(0.02f);
	cursor->Show(Owner::CropField);
	// CropField took the cursor with Show, so this Hide from another owner is ignored. The lock
	// returns to None when CropField itself hides the cursor.
	cursor->Hide(Owner::Mine);
	EXPECT_TRUE(cursor->IsShow());

	cursor->Move({2, 0, 0});
	// Half the way takes 0.05 seconds, so the glide is over after about 0.1. The repeated Move
	// must not start it anew from x = 1, or the cursor would fall short of 2 after 0.06 seconds
	// more.
	engine.Frame(0.05f);
	EXPECT_NEAR(cursor->Host().Position().x, 1, 0.01f);
	cursor->Move({2, 0, 0}); // where it goes already
	engine.Frame(0.06f);
	EXPECT_EQ(cursor->Host().Position().x, 2);
	cursor->MoveImmediately({5, 0, 0});
	// MoveImmediately leaves the remembered goal at 2, so this Move counts as a repetition and the
	// cursor stays at 5.
	cursor->Move({2, 0, 0}); // its last goal
	engine.Frame(0.2f);
	EXPECT_EQ(cursor->Host().Position().x, 5);

	cursor->Hide(Owner::CropField);
	EXPECT_FALSE(cursor->IsShow());
	EXPECT_EQ(cursor->LockType(), Owner::None);
}

TEST(SafeAreaAdjusterTest, KeepsTheWiderMarginOnBothSides) {
	Engine engine{{.width = 2000, .height = 1000}};
	// The area leaves 100 pixels on the left and 40 on the right; the wider one counts for both
	// sides, and 100 / 2000 is 0.05. Upright it leaves 0 and 20, so both margins are 20 / 1000 =
	// 0.02.
	Canvas::SetSafeArea({100, 0, 1860, 980});
	auto canvas = SceneObject::Create("canvas");
	canvas->Add<Canvas>();
	auto area = SceneObject::Create("area", canvas)->Add<SafeAreaAdjuster>();
	const RectTransform& rect = RectTransform::Of(area->Host());
	EXPECT_EQ(rect.AnchorMin(), Vector2(0.05f, 0.02f));
	EXPECT_EQ(rect.AnchorMax(), Vector2(0.95f, 0.98f));
	Canvas::SetSafeArea({});
	// The frame after the request takes up the new area and clears the flag. An empty area means
	// no margins.
	area->AdjustRequest = true;
	engine.Frame(0.02f);
	EXPECT_EQ(rect.AnchorMin(), Vector2(0, 0));
	EXPECT_FALSE(area->AdjustRequest);
}

TEST(UIColorUtilTest, IsWhiteBeforeThereIsARoot) {
	Engine engine{{}};
	EXPECT_EQ(UIColorUtil::GetColor(UIColorUtil::TextColorType::MaxItemText), Color::White);
}

TEST(WindowTest, TheStickChoosesAButtonAllTheWayRound) {
	PlayedGame player;
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::Player);
	const std::unique_ptr<Template> content(Template::Parse(R"(
		local function Button(name) return Object(name) { Image {}, Object 'Text' { Label {} } } end
		Object 'Window' { Canvas {}, Window { context = 'Context', buttons = {'A', 'B', 'C'} },
			Object 'Context' { Label {} }, Button 'A', Button 'B', Button 'C' })",
															"test.lua"));
	auto window = content->Roots()[0]->Copy()->Get<Window>();
	window->Init("Which one?", "a", "EventA", "b", "EventB", "c", "EventC");
	player.Frames(2);
	EXPECT_EQ(PlayedGame::TextOf("C"), "c");
	// The choice begins at index 0, so a step to the left wraps to 2, the last of three, and a
	// step to the right wraps back to 0.
	player.Press(Key::A); // left
	EXPECT_EQ(window->SelectIndex(), 2);
	EXPECT_EQ(PlayedGame::Find("A").Get<Image>()->GetColor(), Color::White);
	EXPECT_NE(PlayedGame::Find("C").Get<Image>()->GetColor(), Color::White);
	player.Press(Key::D);
	EXPECT_EQ(window->SelectIndex(), 0);
	player.Press(Key::Enter);
	EXPECT_FALSE(window->Host().IsActive());
}

TEST(TipsImageLoadHolderTest, NobodyIsCalledForAPictureThatIsNoLongerWanted) {
	PlayedGame player;
	const auto tip = TIPSDIALOGPARAM::GoIngame_001;
	std::vector<bool> calls;
	auto make = [&] {
		return std::make_shared<TipsImageLoadHolder>(
			[&](Ref<Texture>, bool alreadyCompleted) { calls.push_back(alreadyCompleted); });
	};
	auto shown = make();
	shown->Load(tip, 0).Forget();
	player.Frames(3);
	// The picture is there already, so the callback comes at once with true, before another frame
	// has run.
	shown->Load(tip, 1).Forget(); // whatever page it names
	EXPECT_TRUE(shown->Completed());
	EXPECT_THAT(calls, ElementsAre(false, true));
	shown->Release();
	// Neither this load after a Release nor the one below that is released before its first frame
	// may add a call, so the count stays at two.
	shown->Load(tip, 0).Forget();

	auto unwanted = make();
	unwanted->Load(tip, 0).Forget();
	unwanted->Release();
	player.Frames(3);
	EXPECT_EQ(calls.size(), 2u);
}
