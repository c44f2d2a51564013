#include "engine/Engine.h"
#include "engine/world/Scene.h"

#include <gtest/gtest.h>

// Draws the sample screen in both shapes of screens; look at the pictures when you change how things are drawn.
TEST(CanvasPictureTest, TheSampleScreenIsDrawn) {
	for (auto [width, height] : {std::pair{1920, 1080}, {1280, 960}}) {
		Engine engine({.picture = true, .width = width, .height = height});
		Scene::Load("Assets/Scenes/CanvasSample.lua").Forget();
		for (int i = 0; i < 3; i++) engine.Frame(0.02f);
		EXPECT_TRUE(engine.SavePicture(testing::TempDir() + "CanvasSample" + std::to_string(width) + ".png"));
	}
}
