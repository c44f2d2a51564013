// Reads every script there is, without playing it.

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/script/Script.h"
#include "game/event/EventDataAccessor.h"
#include "game/event/lua/AssetAddressLuaScriptLoader.h"
#include "game/event/lua/LuaManager.h"
#include "game/services/message/MessageManager.h"
#include "tests/PlayedGame.h"

#include <filesystem>
#include <regex>

#include <gtest/gtest.h>

namespace {

namespace fs = std::filesystem;
using Loader = Kestle::AssetAddressLuaScriptLoader;

struct Source {
	std::string file, text;
};

std::vector<Source> AllScripts() {
	// The root is found from a script known to exist, as Modules/Play.lua lies two levels below
	// it. Paths relative to the root then serve as keys for the loader and as names in messages.
	const fs::path root = fs::path(Assets::PathOf(Loader::KeyOf("Modules/Play.lua"))).parent_path().parent_path();
	std::vector<Source> scripts;
	for (const auto& entry : fs::recursive_directory_iterator(root)) {
		if (entry.path().extension() != ".lua") continue;
		const std::string file = entry.path().lexically_relative(root).string();
		scripts.push_back({file, Assets::Text(Loader::KeyOf(file))});
	}
	return scripts;
}

// Expressions that mustn't be nil, for everything that a script names.
std::vector<std::string> NamedIn(const std::string& text) {
	// A member counts if its owner begins with a capital and follows neither a word character nor
	// a dot, so a longer chain yields its first two names and no more.
	static const std::regex comment("--[^\n]*"), quoted("'[^'\n]*'"), member(R"((^|[^\w.])([A-Z]\w+)\.(\w+))"),
		local(R"((?:local |function [\w.]+\()([\w, ]+))");
	// Each pair turns a direction into the Lua expression it depends on. For example, Feels 'Joy'
	// gives EmotionId.Joy_01 and EmotionId.Joy_01_FIELD, joined by Lua's own "and", so one missing
	// name is enough to fail.
	static const std::pair<std::regex, const char*> directions[] = {
		{std::regex(R"((?:\.Does\(? ?|does = )'(\w+)')"), "ActionStateId.$1"},
		{std::regex(R"((?:\.Feels\(? ?|feels = )'(\w+)')"), "EmotionId.$1_01 and EmotionId.$1_01_FIELD"},
		{std::regex(R"((?:\.Looks\(? ?|face = )'(\w+)')"), "FaceId.$1"},
		{std::regex(R"([A-Z]\w+\.(?!Asks)([A-Z]\w+) \{ ')"), "FaceId.$1"},
		{std::regex(R"(play\.(?:Task|TaskDone|HandIn)\(? ?'(\w+)')"), "QuestId.$1"},
		{std::regex(R"(play\.Give\(? ?'(\w+)')"), "ItemId.$1"},
		{std::regex(R"((?:play\.(?:Tip|NoteTips)\(? ?|tip = |note = )'(\w+)')"), "TipsDialogId.Tips_$1"},
		{std::regex(R"((?:play\.(?:Sound|Music)\(? ?|music = )'(\w+)')"), "require('Play').SoundOf('$1')"},
		{std::regex(R"(stages\.\w+\([\w, ]*'([a-z]\w*)')"), "require('Play').SoundOf('$1')"}, // props have a capital
		{std::regex(R"(play\.(\w+))"), "require('Play').$1"},
		{std::regex(R"(story\.(\w+))"), "require('Story').$1"},
	};
	const auto matches = [](const std::string& in, const std::regex& pattern) {
		// The iterators keep pointers to the text and the pattern, so both must outlive the loop;
		// don't pass a temporary string.
		return std::ranges::subrange(std::sregex_iterator(in.begin(), in.end(), pattern), std::sregex_iterator());
	};

	// The directions need the words inside quotes and search code. Members are sought in bare,
	// where emptied quotes keep a dot in dialogue from looking like one.
	const std::string code = std::regex_replace(text, comment, ""), bare = std::regex_replace(code, quoted, "''");
	std::string locals;
	for (const std::smatch& match : matches(bare, local)) locals += ", " + match.str(1) + ' ';
	std::vector<std::string> named;
	for (const std::smatch& match : matches(bare, member)) {
		// A name that is a local or a parameter anywhere in the file is skipped throughout it,
		// whatever its scope.
		const bool isLocal = std::regex_search(locals, std::regex("\\b" + match.str(2) + "\\b"));
		if (!isLocal && match[2] != "Target") named.push_back(match.format("$2.$3"));
	}
	for (const auto& [pattern, expression] : directions) {
		for (const std::smatch& match : matches(code, pattern)) named.push_back(match.format(expression));
	}
	return named;
}

TEST(Scripts, AllLoadAndNameOnlyWhatThereIs) {
	PlayedGame game(FieldStart{});
	Script& lua = Kestle::Lua::LuaManager::Instance()->Interpreter();
	const std::vector<Source> scripts = AllScripts();
	// Without this an empty folder would pass, as the loop would have nothing to check.
	ASSERT_GT(scripts.size(), 30u);
	for (const auto& [file, text] : scripts) {
		EXPECT_NO_THROW(lua.Load(text, file)) << file;
		for (const std::string& expression : NamedIn(text)) {
			// The parentheses matter for expressions with "and", because ~= binds more tightly.
			EXPECT_NO_THROW(lua.Run(Format("assert(({}) ~= nil)", expression), file)) << expression;
		}
	}
}

TEST(Scripts, EveryLineHasItsText) {
	PlayedGame game;
	Script& lua = Kestle::Lua::LuaManager::Instance()->Interpreter();
	// Both texts need a space within them, which keeps out pairs of labels such as 'UI_YES'.
	const std::regex line(R"(\{ *('[^'\n]* [^'\n]*'),\s*('[^'\n]* [^'\n]*') *[,}])");
	for (const auto& [file, text] : AllScripts()) {
		if (file.starts_with("Modules/") && !file.starts_with("Modules/Talk/")) continue;
		for (std::sregex_iterator match(text.begin(), text.end(), line), end; match != end; ++match) {
			// The captures include their quotes, so they go into the chunk as Lua strings just as
			// they were written.
			const auto label = lua.Load(match->format("return Message.GetLineLabel($1, $2)"), file).Call<std::string>();
			EXPECT_NE(Msg::MessageManager::Instance()->CastMsgId(label), 0) << file << ": " << match->str(1);
		}
	}
}

TEST(Scripts, ReachThePlayerTheFieldAndWhatStandsBesideThem) {
	PlayedGame game(FieldStart::Parse("at=52.5/5.5,flag=358"));
	game.Seconds(0.5f);
	Script& lua = Kestle::Lua::LuaManager::Instance()->Interpreter();
	lua.Set("field", Ref<SceneObject>(&PlayedGame::Find("CropField00_01/Field")));
	// An assert that fails in the script becomes an exception here. Turning towards x + 1 has to
	// give an angle of 90. Whether the touch queues an event is left open; the answer, the 128 and
	// HasNextEvent just have to agree.
	EXPECT_NO_THROW(lua.Run(R"(
		Player.LookAt({ x = Player.Position.x + 1, y = 0, z = Player.Position.z }, true)
		assert(math.abs(Player.EulerAngleY - 90) < 1 and Player.CurrentState == ActionStateId.Wait)
		Player.SelectedSeed = ItemId.Seed_Tnp_01
		assert(Player.SelectedSeed == ItemId.Seed_Tnp_01 and Player.CanEnterButtonEvent())
		Player.SelectedSeed = ItemId.None

		Crop.Setup(field)
		assert(Crop.CropField and Crop.ActionLevel == 0 and Crop.CheckActionArea())
		assert(Crop.GetActionFurrow().Pos.row == Crop.Pos.row and Crop.GetActionFurrow().Pos.col == Crop.Pos.col)
		Crop.PlayWater()
		Crop.ConfirmRemoveCompost()
		assert(Crop._isCloseDialog and Crop._selectYes)
		Crop.OnEndedCropAction()

		local ahead, held, distance = EventManager.GetSightableController({ x = 0, y = 0, z = 1 })
		assert(held and distance > 0)
		local isQueued, undone = EventManager.ExecuteTouchDownEvent(held, false)
		assert(isQueued == (undone == 128) and EventManager.HasNextEvent == isQueued)
		local isFound, place, isAnother = EventManager.OnFindGrassIgnoreHp()
		assert(not isFound and place.x == 0 and isAnother ~= nil)
		assert(Mine.ActionCount == 0 and Mine.CellInfo.cell == -1 and not Mine.MineCtrl)
	)",
							"test"));
}

TEST(Scripts, AWrapperHoldsTheTextOfOne) {
	PlayedGame game;
	Kestle::Lua::LuaDataWrapper sleep("Daily/Sleep.lua.txt"), none("Daily/Nothing.lua.txt");
	sleep.Load();
	none.Load();
	ASSERT_TRUE(sleep.Asset);
	EXPECT_NE(sleep.Asset->find("FinishToday"), std::string::npos);
	// A script that isn't there is no error: Load returns and leaves Asset empty.
	EXPECT_FALSE(none.Asset);
	sleep.Release();
	EXPECT_FALSE(sleep.Asset);
}

TEST(Scripts, EveryRowFindsItsScript) {
	PlayedGame game;
	for (const int32_t uid : evet::EventDataAccessor::GetEnumerator()) {
		const std::string path(evet::EventDataAccessor::macro_path(uid));
		// A row may go without a script. The paths in the table have no extension, so it is added
		// here.
		EXPECT_TRUE(path.empty() || Assets::Exists(Loader::KeyOf(path + ".lua"))) << uid << ": " << path;
	}
}

} // namespace
