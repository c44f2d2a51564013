#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/Template.h"
#include "engine/base/Log.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <memory>
#include <sstream>

namespace fs = std::filesystem;

// A list of recipes, or a file that can't do without its arguments: RecipesTest makes those by their keys.
static bool IsRecipe(const fs::path& file) {
	std::ostringstream text;
	text << std::ifstream(file).rdbuf();
	return file.filename() == "Recipes.lua" || text.str().find("= ...\n") != std::string::npos;
}

// Not a list, nor functions or pieces for other files.
static bool IsTemplate(const fs::path& file) {
	const std::vector<ContentValue> calls = ContentFile::Read(file.string());
	return !calls.empty() && file.filename() != "Icons.lua" && file.filename() != "Talk.lua";
}

static void ExpectKnownLabels(const ContentValue& value, const std::string& labels) {
	if (value.IsCall("TextDefaultMessage")) {
		const std::string& label = value.Find("message")->Text();
		EXPECT_NE(labels.find('\n' + label + ' '), labels.npos) << *value.file << ": there is no text " << label;
	}
	for (const ContentValue& item : value.items) ExpectKnownLabels(item, labels);
}

// Every template and scene there is, with all that they refer to. A mistake names its file and line.
TEST(ContentTest, AllTemplatesAndScenesCanBeRead) {
	Engine engine({.seed = 1});
	const LogRecorder log;
	const std::string labels = '\n' + Assets::Text("Assets/Intermediates/message/MsgId.txt");
	const auto expectTexts = [&](const fs::path& file) {
		for (const ContentValue& call : ContentFile::Read(file.string())) ExpectKnownLabels(call, labels);
	};
	fs::path content = fs::path(Assets::PathOf("Assets/layers.lua")).parent_path();
	for (const auto& file : fs::recursive_directory_iterator(content / "Scenes")) {
		if (file.is_directory() || file.path().filename() == "Recipes.lua") continue;
		EXPECT_NO_THROW(std::unique_ptr<Template>(Template::Read(file.path().string()))) << file.path();
		expectTexts(file);
	}

	int count = 0;
	for (const char* folder : {"Prefab", "models", "effects", "ui"}) {
		std::error_code missing;
		for (const auto& file : fs::recursive_directory_iterator(content / folder, missing)) {
			if (file.path().extension() != ".lua" || IsRecipe(file.path())) continue;
			if (!IsTemplate(file.path())) continue;
			EXPECT_TRUE(Assets::LoadNow<Object>("Assets/" + fs::relative(file.path(), content).string()))
				<< file.path();
			expectTexts(file);
			count++;
		}
	}
	EXPECT_GT(count, 30);
	EXPECT_EQ(log.Text(), "") << "a missing model is only warned of";
}
