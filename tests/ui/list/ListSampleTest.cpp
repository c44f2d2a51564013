#include "engine/canvas/Label.h"
#include "engine/world/Scene.h"
#include "game/ui/widget/UIButtonBase.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

// Somebody goes shopping, with a gamepad and then with a finger.
TEST(ListSampleTest, GoodsFindTheirWayIntoTheBasket) {
	PlayedGame player;
	Scene::Load("Assets/Scenes/samples/ListSample.lua").Forget();
	player.Seconds(0.5f);
	const Ref<SceneObject> basket = PlayedGame::Find("Bag").Find("Content");
	const auto last = [&] {
		const SceneObject& cell = basket->Child(basket->ChildCount() - 1);
		return cell.Name() + " " + cell.Find("Number")->Get<Label>()->GetText();
	};
	const int before = basket->ChildCount();

	player.Press(PadButton::RightShoulder); // other goods
	for (int i = 0; i < 3; i++) player.Press(PadButton::Down);
	player.Press(PadButton::A);
	player.Press(PadButton::Right);
	player.Press(PadButton::RightShoulder);
	player.Press(PadButton::A);
	EXPECT_EQ(basket->ChildCount(), before + 1);
	EXPECT_EQ(last(), "Tomato 12");

	player.Tap("Tab1");
	player.Seconds(0.5f);
	player.Drag({500, 500}, {500, 712}, 1.2f); // slowly: no flick
	player.Seconds(0.5f);
	player.Tap({500, 840}); // the third of them is the first in view
	player.Tap("Plus");
	player.Tap("Take");
	EXPECT_EQ(basket->ChildCount(), before + 2);
	EXPECT_EQ(last(), "Tomato 2");
}
