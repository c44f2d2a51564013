/*
 * Tests how asset keys are answered from a content folder, above all by recipes, where one Lua
 * file makes a whole family of assets from parts of the key. The fixture writes a small folder and
 * starts an engine on it, so the expected names and sizes can be read off the Lua lines in
 * WriteContent. The last test uses the regular content instead and logs which keys of the packed
 * tables have no answer.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Swatch.h"
#include "engine/world/SceneObject.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <set>

namespace fs = std::filesystem;

namespace {

// A content folder of its own, with a family of things and a family of pictures.
std::string WriteContent() {
	const fs::path folder = TestFolder() + "recipes";
	// A recipe's file is handed the name and then what the parentheses caught: Root_01 runs
	// Family.lua with 'Root_01' and '01'. Root_02 also has a file of its own, to show which of the
	// two wins, and 09 makes nothing on purpose.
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
		// A stream creates no folders, so they have to be there first. The temporary stream closes
		// at the end of its statement, so the text is written before an engine reads it.
		fs::create_directories((folder / name).parent_path());
		std::ofstream(folder / name) << text;
	}
	return folder.string();
}

class RecipesTest : public testing::Test {
protected:
	static std::string NameOf(const char* key) { return Assets::LoadNow<SceneObject>(key)->Name(); }

	// WriteContent runs while the options are put together, so the folder is complete before the
	// engine starts.
	Engine engine{{.contentFolder = WriteContent()}};
};

// Every asset key that stands in a row of the packed tables.
std::set<std::string> KeysOfTables() {
	std::set<std::string> keys;
	// Scene.bytes only serves to find the folder in which the tables lie.
	const fs::path tables = fs::path(Assets::PathOf("Assets/Intermediates/dbdata/Scene.bytes")).parent_path();
	for (const auto& file : fs::directory_iterator(tables)) {
		std::ifstream bytes(file.path(), std::ios::binary);
		// Cuts the binary file at its zero bytes and keeps the pieces that look like a path with
		// an ending. The set drops keys that stand in several rows.
		for (std::string text; std::getline(bytes, text, '\0');) {
			if (text.starts_with("Assets/") && fs::path(text).has_extension()) keys.insert(text);
		}
	}
	return keys;
}

}

TEST_F(RecipesTest, OneFileAnswersAFamilyOfKeysUnlessAKeyHasItsOwn) {
	EXPECT_EQ(NameOf("Assets/models/roots/Root_01.prefab"), "Root_01/01");
	EXPECT_EQ(NameOf("Assets/models/roots/Root_03.prefab"), "Root_03/03");
	EXPECT_EQ(NameOf("Assets/models/roots/Root_02.prefab"), "ByHand");
	// The pattern has to fit the whole name, and here a b is left over after the digits.
	EXPECT_FALSE(Assets::Exists("Assets/models/roots/Root_01b.prefab"));
}

TEST_F(RecipesTest, ACopyHandsItsArgumentsToTheFile) {
	const Ref<SceneObject> fence = Assets::LoadNow<SceneObject>("Assets/models/Fence.lua");
	// The apostrophe has to survive the way from Fence.lua into the argument of Rail.lua.
	EXPECT_EQ(fence->Name(), "Ann's");
	EXPECT_EQ(fence->LocalPosition(), (Vector3{1, 2.5f, 3}));
}

TEST_F(RecipesTest, RecipesMakeSpritesAndSwatches) {
	// The recipe catches 24 and writes it into the drawing as its width; the height of 8 is fixed.
	EXPECT_EQ(Assets::LoadNow<Sprite>("Assets/pictures/Square_24.png")->Size(), (Vector2{24, 8}));
	const Ref<Texture> red = Assets::LoadNow<Texture>("Assets/pictures/Red.png");
	EXPECT_EQ(dynamic_cast<Swatch&>(*red).Main().light, (Color{1, 0, 0, 1}));
}

TEST_F(RecipesTest, AMissingModelIsACrateAndIsLoggedOnce) {
	LogRecorder log;
	EXPECT_EQ(NameOf("Assets/models/Nothing.prefab"), "Crate");
	EXPECT_EQ(NameOf("Assets/models/Nothing.prefab"), "Crate");
	EXPECT_EQ(NameOf("Assets/models/roots/Root_09.prefab"), "Crate") << "its recipe makes nothing";
	// Three loads give two lines: Nothing is logged the first time and not the second, and Root_09
	// adds the other.
	EXPECT_EQ(std::ranges::count(log.Text(), '\n'), 2) << log.Text();
	EXPECT_THAT(log.Text(), testing::HasSubstr("Nothing.prefab"));
}

// Lists, folder by folder, what is still to be made. A model that is answered has to load.
TEST(TableKeysTest, ListsTheKeysThatNothingAnswers) {
	Engine engine({.seed = 1});
	std::map<std::string, std::vector<std::string>> unanswered;
	const std::set<std::string> keys = KeysOfTables();
	// Without any keys the loop below would have nothing to check and the test would still pass.
	ASSERT_GT(keys.size(), 1000u);
	for (const std::string& key : keys) {
		bool isAnswered = Assets::Exists(key);
		if (isAnswered && key.starts_with("Assets/models/")) {
			const Ref<SceneObject> model = Assets::LoadNow<SceneObject>(key);
			// Exists alone is not enough, since a recipe can match a key and then make nothing.
			// Such a key loads as the crate, so a model that is the crate counts as unanswered.
			isAnswered = model && model != Assets::LoadNow<SceneObject>("Assets/models/Crate.lua");
			Assets::Release(model);
		}
		if (!isAnswered) unanswered[fs::path(key).parent_path().string()].push_back(fs::path(key).stem().string());
	}
	// Unanswered keys are only logged; they do not fail the test.
	for (const auto& [folder, names] : unanswered) {
		std::string line = Format("{} unanswered in {}:", names.size(), folder);
		for (const std::string& name : names) line += " " + name;
		Log::Print(line);
	}
	Log::Flush();
}
