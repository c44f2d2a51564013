/*
 * Checks how a recipe lets one Lua file answer a whole family of asset keys, and how a Copy passes
 * arguments to the file it names. WriteContent lays out a small content folder, the fixture starts
 * an engine on it, and the tests then ask Assets for keys, several of which have no file of their
 * own. A model that can't be made comes back as the crate from models/Crate.lua, with a line in
 * the log.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/shapes/Swatch.h"
#include "engine/world/SceneObject.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

namespace {

// A content folder of its own, with a family of things and a family of pictures.
std::string WriteContent() {
	const fs::path folder = TestFolder() + "recipes";
	const std::pair<const char*, const char*> files[] = {
		{"models/Crate.lua", "Object 'Crate' {}"},
		{"models/roots/Recipes.lua", "Recipe 'Root_(%d+)' 'models/roots/Family'"},
		{"models/roots/Family.lua",
		 "local name, phase = ...\nif phase ~= '09' then Object(name .. '/' .. phase) {} end"},
		{"models/roots/Root_02.lua", "Object 'ByHand' {}"},
		{"models/Rail.lua", "local with = ...\nObject(with.name) { position = with.at }"},
		{"models/Fence.lua", "Copy 'Assets/models/Rail.lua' { with = { name = \"Ann's\", at = {1, 2.5, 3} } }"},
		{"pictures/Recipes.lua", "Recipe 'Square_(%d+)' 'pictures/Square'; Recipe 'Red' 'pictures/Plain'"},
		{"pictures/Square.lua", "local _, size = ...\nSvg(('<svg width=\"%d\" height=\"8\"/>'):format(size))"},
		{"pictures/Plain.lua", "Swatch { '#FF0000' }"},
	};
	for (const auto& [name, text] : files) {
		// An ofstream doesn't create folders, so the parents must be there first.
		fs::create_directories((folder / name).parent_path());
		std::ofstream(folder / name) << text;
	}
	return folder.string();
}

class RecipesTest : public testing::Test {
protected:
	static std::string NameOf(const char* key) { return Assets::LoadNow<SceneObject>(key)->Name(); }

	// WriteContent runs before the engine is built, so the files are on disk when it starts.
	Engine engine{{.contentFolder = WriteContent()}};
};

}

// The digits caught by the pattern reach Family.lua as its second argument, so Root_01 gives phase
// 01 and the name Root_01/01. Root_01b has a letter left over after the digits and matches
// nothing.
TEST_F(RecipesTest, OneFileAnswersAFamilyOfKeysUnlessAKeyHasItsOwn) {
	EXPECT_EQ(NameOf("Assets/models/roots/Root_01.prefab"), "Root_01/01");
	EXPECT_EQ(NameOf("Assets/models/roots/Root_03.prefab"), "Root_03/03");
	EXPECT_EQ(NameOf("Assets/models/roots/Root_02.prefab"), "ByHand");
	EXPECT_FALSE(Assets::Exists("Assets/models/roots/Root_01b.prefab"));
}

TEST_F(RecipesTest, ACopyHandsItsArgumentsToTheFile) {
	const Ref<SceneObject> fence = Assets::LoadNow<SceneObject>("Assets/models/Fence.lua");
	EXPECT_EQ(fence->Name(), "Ann's");
	EXPECT_EQ(fence->LocalPosition(), (Vector3{1, 2.5f, 3}));
}

TEST_F(RecipesTest, RecipesMakeSpritesAndSwatches) {
	EXPECT_EQ(Assets::LoadNow<Sprite>("Assets/pictures/Square_24.png")->Size(), (Vector2{24, 8}));
	const Ref<Texture> red = Assets::LoadNow<Texture>("Assets/pictures/Red.png");
	EXPECT_EQ(dynamic_cast<Swatch&>(*red).Main().light, (Color{1, 0, 0, 1}));
}

TEST_F(RecipesTest, AMissingModelIsACrateAndIsLoggedOnce) {
	LogRecorder log;
	EXPECT_EQ(NameOf("Assets/models/Nothing.prefab"), "Crate");
	EXPECT_EQ(NameOf("Assets/models/Nothing.prefab"), "Crate");
	EXPECT_EQ(NameOf("Assets/models/roots/Root_09.prefab"), "Crate") << "its recipe makes nothing";
	// Nothing.prefab is asked for twice but logged once, and Root_09 adds the second line.
	EXPECT_EQ(std::ranges::count(log.Text(), '\n'), 2) << log.Text();
	EXPECT_THAT(log.Text(), testing::HasSubstr("Nothing.prefab"));
}
