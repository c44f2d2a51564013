/*
 * Loads the kit's sample scene into a played game and works through its widgets in one long pass,
 * first with gamepad presses, then with taps. Each step starts from the selection and the dialogs
 * that the step before left behind, so the order of the presses matters. The waits in between give
 * dialogs and the loading screen game time to open and close.
 */
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/Scene.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/widget/UIButtonBase.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

// Somebody tries everything that screens are made of, with a gamepad and with a finger.
TEST(KitSampleTest, CanBeWalkedThrough) {
	PlayedGame player;
	Scene::Load("Assets/Scenes/samples/KitSample.lua").Forget();
	player.Seconds(0.5f);
	const auto isSelected = [](std::string_view name) {
		return PlayedGame::Find(name).Get<UIButtonBase>()->IsSelected();
	};
	const auto screens = UIManager::Instance();

	EXPECT_TRUE(isSelected("Ask"));
	player.Press(PadButton::A);
	player.Seconds(0.5f);
	EXPECT_TRUE(screens->IsShowingCommonDialog());
	player.Press(PadButton::A);
	player.Seconds(0.5f);
	EXPECT_FALSE(screens->IsShowingCommonDialog());

	player.Press(PadButton::Right);
	EXPECT_TRUE(isSelected("Tell"));
	for (int i = 0; i < 3; i++) player.Press(PadButton::Down);
	EXPECT_TRUE(isSelected("Disabled"));
	// A press on the disabled button must leave the screen usable: the shoulder press after it
	// still has to reach Tab2.
	player.Press(PadButton::A);
	player.Press(PadButton::RightShoulder);
	EXPECT_TRUE(isSelected("Tab2"));
	player.Tap("Tab4");
	EXPECT_TRUE(isSelected("Tab4"));
	player.Tap("Row2");
	EXPECT_TRUE(isSelected("Row2"));
	player.Tap("More");
	EXPECT_EQ(player.TextOf("Slider/Places/Handle"), "9");

	player.Tap("Tips");
	player.Seconds(0.5f);
	EXPECT_TRUE(screens->IsShowingTipsDialog());
	const Vector2 besideTheTip = PlayedGame::Find("Tell").Get<RectTransform>()->ScreenArea().Center();
	// The tap lands on the middle of Tell while the tips are open, and no common dialog may come
	// of it.
	player.Tap(besideTheTip);
	player.Seconds(0.2f);
	EXPECT_FALSE(screens->IsShowingCommonDialog());
	// Presses A as often as the dialog needs, so the test does not depend on that number.
	while (screens->IsShowingTipsDialog()) {
		player.Press(PadButton::A);
		player.Seconds(0.3f);
	}
	player.Tap("Travel");
	player.Seconds(2);
	EXPECT_TRUE(AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen());
	player.Tap("Tab4"); // nobody can see it yet
	EXPECT_FALSE(isSelected("Tab4"));
	player.Seconds(4);
	EXPECT_FALSE(AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen());
}
