/*
 * Runs the screenshot tool in a small scene by calling its method by name. It must write a picture
 * only while there is an active main camera, and must take it from that camera's place with a
 * second camera that stays disabled otherwise.
 */
#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/base/Files.h"
#include "engine/picture/Camera.h"
#include "engine/world/Callback.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <memory>

TEST(WebpUtilityTest, TakesAPictureOfWhatTheMainCameraSees) {
	std::string folder = TestFolder() + "webp-data/";
	// A picture left by an earlier run would fail the check that nothing has been written yet.
	std::filesystem::remove_all(folder);
	Engine engine({.dataFolder = folder, .seed = 1});
	std::unique_ptr<Template> scene(Template::Parse(R"(
		Object 'Main' { tag = 'MainCamera', position = {1, 2, 3}, active = false, Camera {} }
		Object 'Capture' { Camera { enabled = false } }
		Object 'Tool' { Canvas {}, WebpUtility { camera = 'Capture', rawImage = 'Picture', exportFileName = 'Farm' },
			Object 'Picture' { RawImage {} } })",
													"tool.lua"));
	scene->CopyInto(*Scene::Create("tool"));
	SceneObject& tool = *World::FindObject("Tool");

	CallByName(tool, "GetScreenShot");
	EXPECT_FALSE(Files::Exists("TipsImage/Farm.webp")); // nobody sees anything

	Scene::Find("tool")->Roots()[0]->SetActive(true);
	CallByName(tool, "GetScreenShot");
	auto file = Files::Read("TipsImage/Farm.webp");
	ASSERT_TRUE(file);
	// A WebP file is a RIFF container: four bytes of "RIFF", four of size, then this mark.
	EXPECT_EQ(std::string(file->begin() + 8, file->begin() + 12), "WEBP");
	EXPECT_EQ(World::FindObject("Capture")->Position(), Vector3(1, 2, 3));
	EXPECT_FALSE(World::FindObject("Capture")->Get<Camera>()->IsEnabled());
}
