// Nothing that a player can get to is missing: no model, picture, effect or text.

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/canvas/Canvas.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/Particles.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/widget/InOutController.h"
#include "masterdata/EffectFile.h"
#include "tests/PlayedGame.h"
#include "tests/content/RowsInUse.h"
#include "tests/services/StartedGame.h"

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>

namespace fs = std::filesystem;

namespace {

class CompletenessTest : public StartedGame {};

// A recipe answers to a key even where it makes nothing, so a model has to be loaded.
bool IsThere(const std::string& key) {
	// Other assets only have to exist. A model that can't be made comes out as the very object of
	// the crate, so the two are compared by identity, which means that the crate's own key counts
	// as missing too.
	if (!Assets::Exists(key) || !key.starts_with("Assets/models/")) return Assets::Exists(key);
	const Ref<SceneObject> model = Assets::LoadNow<SceneObject>(key);
	const bool isMade = model && model != Assets::LoadNow<SceneObject>("Assets/models/Crate.lua");
	Assets::Release(model);
	return isMade;
}

// Looks at three moments, since a short burst may be over by the last and a slow effect not yet
// begun at the first. One particle with a material, some size and some opacity is enough.
bool ShowsParticles(SceneObject& effect) {
	for (const Ref<ParticleSystem>& system : effect.GetAllBelow<ParticleSystem>()) {
		for (const float seconds : {0.15f, 0.4f, 1.0f}) {
			system->Simulate(seconds, false);
			for (const ParticleSystem::Particle& particle : system->Alive()) {
				const auto [size, color] = system->AppearanceOf(particle);
				if (system->GetMaterial() && size > 0.005f && color.a > 0.1f) return true;
			}
		}
	}
	return false;
}

// Names, keys, noises and a few words are the same in both languages.
bool MayBeAlike(std::string_view label, const std::string& text) {
	static const std::regex markup("<[^>]*>"), word("[A-Za-z]{3,}"),
		shared("Mm+|Mbrr|Ooo+h|Bonus|Dellby|Details|Gamepad|Name|orange|Selfie|Sofa|Winter|Sparrow|Spade");
	if (label.find("NAME") != label.npos || label.starts_with("KEY_")) return true;
	const std::string plain = std::regex_replace(text, markup, "");
	return std::all_of(std::sregex_iterator(plain.begin(), plain.end(), word), std::sregex_iterator(),
					   [](const std::smatch& match) { return std::regex_match(match.str(), shared); });
}

} // namespace

TEST_F(CompletenessTest, EveryAssetThatARowInUseNamesIsThere) {
	const RowsInUse rows;
	std::map<std::string, RowsInUse::Row> keys;
	for (const RowsInUse::Value& value : rows.Values()) {
		// Only paths with a file extension are whole keys. The map checks each key once, and keeps
		// the last row that names it for the message.
		if (value.text.starts_with("Assets/") && fs::path(value.text).has_extension()) keys[value.text] = value.row;
	}
	// Without this, a failure to read any rows would let the loop below pass with nothing checked.
	ASSERT_GT(keys.size(), 3000u);
	for (const auto& [key, row] : keys) EXPECT_TRUE(IsThere(key)) << row.first << ' ' << row.second << ": " << key;
}

TEST_F(CompletenessTest, NoIconIsThePictureOfACrate) {
	std::set<std::string> models;
	for (const ContentValue& icon : ContentFile::Read(Assets::PathOf("Assets/ui/Icons.lua"))) {
		// Icons without a model of their own are left out, and a model shared by several is loaded
		// only once.
		if (const ContentValue* model = icon.Find("model")) models.insert(model->Text());
	}
	ASSERT_GT(models.size(), 500u);
	for (const std::string& key : models) EXPECT_TRUE(IsThere(key)) << key;
}

TEST_F(CompletenessTest, EveryEffectInUseCanBeSeen) {
	const RowsInUse rows;
	const Ref<EffectManager> effects = EffectManager::Instance();
	int count = 0;
	for (const EFFECTFILE& row : *TableAccessor::EffectFile()) {
		if (row.uid == EFFECTFILE::NONE || !rows.IsNamed({"EffectFile", std::string(row.file_name)})) continue;
		const Ref<ParticleSystem> onScreen = effects->PlayUIEffect(row.uid, {}, false);
		// Effects that aren't played on screen give nothing back from the first call, and are then
		// played in the world below the manager's own object.
		const Ref<SceneObject> effect =
			onScreen ? Ref(&onScreen->Host()) : effects->PlayObjectEffect(row.uid, &effects->Host());
		// Some effects consist of a mesh and have no particles, so a mesh anywhere below counts as
		// visible.
		EXPECT_TRUE(effect && (ShowsParticles(*effect) || effect->GetBelow<MeshRenderer>())) << row.file_name;
		count++;
	}
	EXPECT_GT(count, 100);
}

TEST_F(CompletenessTest, ARowThatIsNamedHasWhatIsShownOfIt) {
	// For each table, the fields whose content reaches the player. Other fields may be blank in
	// any row.
	const std::map<std::string, std::set<std::string>> shown = {
		{"DomesticAnimalParam", {"name_msg", "desc_msg", "icon_path", "sound"}},
		{"ItemParam", {"name", "name_plural", "detail", "iconpath", "model"}},
		{"MailboxBodyParam", {"body"}},
		{"NpcNoteParam", {"name_msg", "icon_path"}},
		{"QuestParam", {"title", "desc"}},
		{"ShopParam", {"title", "shop_icon"}},
		{"TipsDialogParam", {"title_mes_id"}},
	};
	const RowsInUse rows;
	for (const auto& [row, field, target, text] : rows.Values()) {
		const auto fields = shown.find(row.first);
		if (fields == shown.end() || !fields->second.contains(field) || row.second == "None") continue;
		// These three words mean that a field is blank. That is allowed as long as no row in use
		// names this one, so an unused item may go without a model.
		if (text == "0" || text == "None" || text == "NONE")
			EXPECT_FALSE(rows.IsNamed(row)) << row.first << ' ' << row.second << " has no " << field;
	}
}

TEST_F(CompletenessTest, TheScreensThatScenesSlideInShowThemselves) {
	for (const char* key : {"Assets/ui/screens/PrologueTitle.lua", "Assets/ui/screens/PrologueLetterPaper.lua"}) {
		// Works on a copy, so that sliding it in doesn't change the loaded asset that others
		// share.
		const Ref<SceneObject> screen = Assets::LoadNow<SceneObject>(key)->Copy();
		screen->Get<InOutController>()->In();
		Play(1);
		EXPECT_TRUE(screen->IsActiveSelf()) << key;
		EXPECT_EQ(screen->GetBelow<CanvasGroup>()->Alpha(), 1) << key;
	}
}

TEST(TextsTest, NoneIsALabelAndNoneIsLeftInEnglish) {
	PlayedGame game;
	const Ref<Msg::MessageManager> messages = Msg::MessageManager::Instance();
	// Switches both the stored setting and the messages to the language, then collects the texts
	// by label, so that the two languages can be compared whatever their ids.
	const auto readAll = [&](SystemLanguage language) {
		SystemDataInfo::Instance()->SetLanguage(language);
		messages->ChangeLanguage(language);
		std::map<std::string, std::string> texts;
		for (int id = 1; id < 30000; id++) {
			const std::string label(messages->CastMsgLabel(id));
			if (!label.empty() && !label.starts_with("TEST_")) texts[label] = messages->GetMessage(id);
		}
		return texts;
	};
	const auto english = readAll(SystemLanguage::English), german = readAll(SystemLanguage::German);
	ASSERT_GT(english.size(), 5000u);
	for (const auto& [label, text] : english) {
		// Labels are written with underscores, so one in either text points to a label shown in
		// place of its message. A label that is absent in German makes at() throw, which fails the
		// test.
		EXPECT_EQ((text + german.at(label)).find('_'), std::string::npos) << label << ": " << text;
		// Names of people are the same in both languages: a text "Toni" is let through if there is
		// a label "NAME_Toni".
		const bool isSomebody = english.contains("NAME_" + text);
		if (text == german.at(label) && !isSomebody) EXPECT_TRUE(MayBeAlike(label, text)) << label << ": " << text;
	}
}

TEST_F(CompletenessTest, NoCodeIsMarkedAsUnfinished) {
	// Resolves links first, then goes up from the asset folder to the one that holds the code
	// folders. Tests aren't among the folders searched, so the pattern below doesn't find itself.
	const fs::path root = fs::canonical(Assets::PathOf("Assets/layers.lua")).parent_path().parent_path();
	const std::regex mark("// (TODO|FIXME|Stand.in:)");
	for (const char* folder : {"app", "engine", "game"}) {
		for (const auto& file : fs::recursive_directory_iterator(root / folder)) {
			std::ifstream code(file.path());
			// Directories turn up in the walk as well, and are passed over by the condition before
			// a line is read from them.
			for (std::string line; file.is_regular_file() && std::getline(code, line);) {
				if (line.find("//") != line.npos) EXPECT_FALSE(std::regex_search(line, mark)) << file.path() << line;
			}
		}
	}
}
