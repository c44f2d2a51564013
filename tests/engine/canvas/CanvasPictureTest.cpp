/*
 * Draws real pictures and, except for the kit sample, measures their pixels. Each test needs an
 * engine with a picture; the measuring ones render a frame, capture it into a RenderTexture and
 * read its bytes back. Cameras have a 90 degree view, so at distance d they see 2 * d units from
 * edge to edge, which makes sizes in pixels easy to work out. FadingTest builds one nest of groups
 * whose colours tell which layer shows through.
 */
#include "engine/Engine.h"
#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "engine/world/Scene.h"

#include <gtest/gtest.h>

#include <array>
#include <filesystem>

// The pictures stay beside the tests, for people to look at.
TEST(CanvasPictureTest, TheKitIsDrawn) {
	for (auto [width, height] : {std::pair{1920, 1080}, {1280, 960}}) {
		// Each engine is gone before the next is made, at the end of its pass through the loop.
		Engine engine({.picture = true, .width = width, .height = height});
		Scene::Load("Assets/Scenes/samples/KitSample.lua").Forget();
		// Loading is a task that goes on over frames, so the scene gets some of them before its
		// picture is taken.
		for (int i = 0; i < 20; i++) engine.Frame(0.02f);
		std::filesystem::create_directories("pictures");
		EXPECT_TRUE(engine.SavePicture(Format("pictures/Kit{}x{}.png", width, height)));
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
	// 200 canvas units at a scale of 0.01 make a balloon 2 units wide.
	balloon->SetLocalScale({0.01f, 0.01f, 0.01f});
	Ref<Image> image = SceneObject::Create("Image", balloon)->Add<Image>();
	image->Rectangle().Fill();
	image->SetColor({1, 0, 0, 1});

	RenderTexture& seen = *new RenderTexture(100, 100);
	// At distance 2 the view is 4 units wide, so the balloon takes half of the 100 pixels; at 5 it
	// takes 2 of 10 units, 20 pixels.
	for (auto [distance, side] : {std::pair{2.0f, 50}, {5.0f, 20}}) {
		balloon->SetPosition({0, 0, distance});
		engine.Frame(0.02f);
		Picture::Capture(seen);
		std::vector<std::uint8_t> pixels;
		ASSERT_TRUE(seen.ReadPixels(pixels));
		int red = 0;
		for (std::size_t i = 0; i < pixels.size(); i += 4) red += pixels[i] > 200 && pixels[i + 1] < 50;
		// The allowance is about one pixel along each of the four edges.
		EXPECT_NEAR(red, side * side, side * 4) << distance;
	}
	Object::Delete(&seen);
}

// While a window opens, its panel doesn't show through its buttons: green over red.
class FadingTest : public testing::Test {
protected:
	static constexpr int size = 100;

	// Red lies at the bottom in the outer group. The inner group, above it, holds blue with green
	// on top, and all boxes fill the whole canvas. With full groups only green may be seen. The
	// reference size equals the picture's, so a canvas unit is one pixel.
	FadingTest() {
		Ref<Camera> camera = SceneObject::Create("Eye")->Add<Camera>();
		camera->clear = Camera::Clear::Color;
		camera->fieldOfView = 90;
		canvas->Add<Canvas>()->SetReferenceSize({size, size});
		outer = AddGroup(canvas, 0.5f);
		AddBox(&outer->Host(), Color(1, 0, 0, 1), 0);
		inner = AddGroup(&outer->Host(), 1);
		AddBox(&inner->Host(), Color(0, 0, 1, 1), 0);
		AddBox(&inner->Host(), Color(0, 1, 0, 1), 0);
	}
	// "seen" is a mere reference to an object made with new, so it is deleted here, while the
	// engine member still exists.
	~FadingTest() override { Object::Delete(&seen); }

	static Ref<CanvasGroup> AddGroup(Ref<SceneObject> parent, float alpha) {
		Ref<CanvasGroup> group = SceneObject::Create("Group", parent)->Add<CanvasGroup>();
		RectTransform::Of(group->Host()).Fill();
		group->SetAlpha(alpha);
		return group;
	}
	static void AddBox(Ref<SceneObject> parent, Color color, float left) {
		Ref<Image> image = SceneObject::Create("Box", parent)->Add<Image>();
		// A negative "left" stretches the box beyond its parent's left edge.
		image->Rectangle().Fill(left);
		image->SetColor(color);
	}

	using Tenths = std::array<int, 3>; // of red, green and blue

	// Runs a frame first, so that changes made just before the call are in the picture.
	Tenths At(int x, int y) {
		engine.Frame(0.02f);
		Picture::Capture(seen);
		std::vector<std::uint8_t> pixels;
		seen.ReadPixels(pixels);
		const std::uint8_t* pixel = &pixels[std::size_t(y * size + x) * 4];
		// Rounds to the nearest tenth, so small rounding errors in blending don't matter: 0.5 may
		// come as 127 or 128 and gives 5 either way.
		auto tenths = [](int byte) { return (byte * 10 + 127) / 255; };
		return {tenths(pixel[0]), tenths(pixel[1]), tenths(pixel[2])};
	}

	// Stands before the canvas and the texture, because members are made in this order and those
	// two need a running engine.
	Engine engine{{.picture = true, .width = size, .height = size}};
	Ref<SceneObject> canvas = SceneObject::Create("Canvas");
	Ref<CanvasGroup> outer, inner;
	RenderTexture& seen = *new RenderTexture(size, size);
};

TEST_F(FadingTest, AGroupFadesAsOnePicture) {
	// If each box faded by itself, red and blue would shine through the green.
	EXPECT_EQ(At(50, 50), (Tenths{0, 5, 0}));
	outer->SetAlpha(0.2f);
	EXPECT_EQ(At(50, 50), (Tenths{0, 2, 0}));
	inner->SetAlpha(0.5f);
	outer->SetAlpha(1);
	EXPECT_EQ(At(50, 50), (Tenths{5, 5, 0}));
	outer->SetAlpha(0.4f);
	// Green at a half over red gives 0.5 of each, and the outer group then takes 0.4 of both.
	EXPECT_EQ(At(50, 50), (Tenths{2, 2, 0}));
	inner->SetIgnoreOuterGroups(true);
	// The inner group now keeps its own 0.5 whatever the outer one does: green 0.5 over half of
	// red's 0.4.
	EXPECT_EQ(At(50, 50), (Tenths{2, 5, 0})) << "over the red one, which fades to 0.4";
	outer->SetAlpha(0);
	EXPECT_EQ(At(50, 50), (Tenths{0, 5, 0}));
}

TEST_F(FadingTest, ClipAreasAndCanvasesOfTheirOwnFadeToo) {
	Ref<SceneObject> clip = SceneObject::Create("Clip", &outer->Host());
	clip->Add<ClipArea>();
	RectTransform::Of(*clip).SetSize({50, 50});
	// Reaches far past the clip area, which spans 25 to 75; at x = 10 white would show if it
	// weren't cut off.
	AddBox(clip, Color(1, 1, 1, 1), -100);
	EXPECT_EQ(At(50, 50), (Tenths{5, 5, 5}));
	EXPECT_EQ(At(10, 50), (Tenths{0, 5, 0}));

	inner->Host().Add<Canvas>()->SetOverrideSorting(true);
	// Green, faded by the outer group to 0.5, covers half of the red that is itself at 0.5,
	// leaving 0.25, which rounds to 3.
	EXPECT_EQ(At(10, 50), (Tenths{3, 5, 0})) << "a picture of its own, over the red one";
}

TEST_F(FadingTest, ACanvasInTheWorldFadesWhereItStands) {
	canvas->Get<Canvas>()->SetSpace(Canvas::Space::World);
	RectTransform::Of(*canvas).SetSize({2, 2});
	canvas->SetLocalScale({1, 1, 1});
	// 2 units wide at distance 2 is half of the view, pixels 25 to 75, so 30 lies on the canvas
	// and 20 beside it.
	canvas->SetPosition({0, 0, 2});
	EXPECT_EQ(At(50, 50), (Tenths{0, 5, 0}));
	EXPECT_EQ(At(30, 50), (Tenths{0, 5, 0}));
	EXPECT_EQ(At(20, 50), (Tenths{0, 0, 0}));
}
