/*
 * Draws a picture that is white on the left and black on the right, blurs it in place and reads
 * one row to see that the edge became a gradient.
 */
#include "game/core/render/Blur.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/picture/Texture.h"
#include "engine/world/SceneObject.h"

#include <gtest/gtest.h>

#include <memory>

TEST(BlurTest, MakesAnEdgeSoft) {
	Engine engine({.picture = true, .width = 64, .height = 64, .seed = 1});
	std::unique_ptr<Template> tool(
		Template::Parse("Object 'Tool' { Blur { material = 'Assets/materials/Blur.lua' } }", "tool.lua"));
	RenderTexture picture(64, 540); // as high as the softness is meant for
	picture.Fill(Color::Black);
	std::vector<std::uint8_t> pixels(32 * 540 * 4, 255);
	picture.SetPixels(0, 0, 32, 540, pixels);

	tool->Roots()[0]->Get<Blur>()->RenderImage(picture, picture);
	ASSERT_TRUE(picture.ReadPixels(pixels));
	// Reads the red byte in row 32: x = 2 is pixel 32 * 64 + 2 = 2050, at byte 8200.
	auto red = [&](int x) { return int(pixels[std::size_t(32 * 64 + x) * 4]); };
	EXPECT_GT(red(2), 250);
	// White ends at column 31, so the middle of the gradient, half of 255, lies about here.
	EXPECT_NEAR(red(31), 128, 30);
	EXPECT_LT(red(61), 5);
}
