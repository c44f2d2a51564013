/*
 * Runs the engine with pictures switched on. One test saves the sample screen to files, once for
 * each shape of screen, and checks only that saving works. The other measures a canvas in the
 * world by counting its red pixels in a captured picture.
 */
#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "engine/world/Scene.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

// Draws the sample screen in both shapes of screens; look at the pictures when you change how things are drawn.
TEST(CanvasPictureTest, TheSampleScreenIsDrawn) {
	for (auto [width, height] : {std::pair{1920, 1080}, {1280, 960}}) {
		Engine engine({.picture = true, .width = width, .height = height});
		Scene::Load("Assets/Scenes/CanvasSample.lua").Forget();
		for (int i = 0; i < 3; i++) engine.Frame(0.02f);
		EXPECT_TRUE(engine.SavePicture(TestFolder() + "CanvasSample" + std::to_string(width) + ".png"));
	}
}

// A balloon over somebody's head: seen from where the camera stands, and smaller from afar.
TEST(CanvasPictureTest, ACanvasCanStandInTheWorld) {
	Engine engine({.picture = true, .width = 100, .height = 100});
	Ref<Camera> camera = SceneObject::Create("Eye")->Add<Camera>();
	camera->clear = Camera::Clear::Color;
	camera->fieldOfView = 90;

	Ref<SceneObject> balloon = SceneObject::Create("Balloon");
	balloon->Add<Canvas>()->SetSpace(Canvas::Space::World);
	RectTransform::Of(*balloon).SetSize({200, 200});
	balloon->SetLocalScale({0.01f, 0.01f, 0.01f});
	Ref<Image> image = SceneObject::Create("Image", balloon)->Add<Image>();
	image->Rectangle().Fill();
	image->SetColor({1, 0, 0, 1});

	RenderTexture& seen = *new RenderTexture(100, 100);
	// The balloon is 200 * 0.01 = 2 units wide, and a view of 90 degrees shows twice the distance.
	// From 2 units away it fills 2 of 4 units, 50 of the 100 pixels; from 5 it fills 2 of 10,
	// which is 20.
	for (auto [distance, side] : {std::pair{2.0f, 50}, {5.0f, 20}}) {
		balloon->SetPosition({0, 0, distance});
		engine.Frame(0.02f);
		Picture::Capture(seen);
		std::vector<std::uint8_t> pixels;
		ASSERT_TRUE(seen.ReadPixels(pixels));
		int red = 0;
		for (std::size_t i = 0; i < pixels.size(); i += 4) red += pixels[i] > 200 && pixels[i + 1] < 50;
		// The leeway is one pixel along each of the four edges: 2500 give or take 200 when near,
		// 400 give or take 80 when far.
		EXPECT_NEAR(red, side * side, side * 4) << distance;
	}
	Object::Delete(&seen);
}
