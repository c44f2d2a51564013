/*
 * Plays effects in a started game and checks where they appear, when they are used again and which
 * requests are refused. The manager gives out particle effects in the world, on characters or on
 * screens, and reuses those that have ended. Effects on screens go through a camera of their own,
 * which has to be switched on first and has to follow the window's size. One fixture starts the
 * game from altered content to see what a broken effect leaves behind.
 */
#include "game/services/effect/EffectManager.h"

#include "engine/assets/Assets.h"
#include "engine/canvas/Canvas.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Picture.h"
#include "engine/world/Scene.h"
#include "game/chara/CharacterBase.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/EffectFile.h"
#include "tests/TestFolder.h"
#include "tests/services/StartedGame.h"

#include <filesystem>
#include <fstream>

namespace {

class EffectManagerTest : public StartedGame {
protected:
	using StartedGame::StartedGame;

	Ref<EffectManager> effects = EffectManager::Instance();
};

// The game's content, but for one effect, which has no particles.
class EmptyEffectTest : public EffectManagerTest {
protected:
	// The content is made while the arguments are worked out, so it is complete before the game
	// starts and loads it.
	EmptyEffectTest() : EffectManagerTest({.contentFolder = MakeContent(), .seed = 1}) {}

	static std::string MakeContent() {
		namespace fs = std::filesystem;
		const fs::path content = fs::path(TestFolder()) / "emptyEffect";
		fs::create_directories(content / "effects/tool");
		std::ofstream(content / "effects/tool/EF_PLOUGH_01.lua") << "Object 'EF_PLOUGH_01' {}";
		// The real content lies beside the test program. Its entries are linked and not copied,
		// except for the effects, which need a folder of their own to hold the changed one.
		// Creating a link throws if the name is taken, so the folder has to be new.
		for (const auto& entry : fs::directory_iterator(fs::read_symlink("/proc/self/exe").parent_path() / "content")) {
			if (entry.path().filename() != "effects")
				fs::create_symlink(entry.path(), content / entry.path().filename());
		}
		for (const char* shared : {"effects/pictures", "effects/Looks.lua"})
			fs::create_symlink(fs::read_symlink(content / "sounds").parent_path() / shared, content / shared);
		return content;
	}
};

} // namespace

TEST_F(EffectManagerTest, EveryTemplateBelongsToAnEffectAndPlays) {
	std::size_t templates = 0, playing = 0;
	for (const char* label : {"effect_action", "effect_cmn", "effect_emo", "effect_env", "effect_event", "effect_obj",
							  "effect_stage", "effect_tool"}) {
		// A label without templates would make the final sum meaningless, so it is reported by
		// name.
		const std::size_t count = Assets::KeysOf(label).size();
		EXPECT_GT(count, 0u) << label;
		templates += count;
	}
	for (const EFFECTFILE& row : *TableAccessor::EffectFile()) {
		auto effect = row.is_ui_effect ? effects->PlayUIEffect(int32_t(row.uid), {}, true)
									   : effects->PlayEffect(int32_t(row.uid));
		if (effect) EXPECT_TRUE(effect->IsPlaying()) << row.file_name;
		// A falling stone has no particles, and plays as an object.
		if (effect || effects->PlayObjectEffect(int32_t(row.uid), &effects->Host())) playing++;
	}
	// Equal sums mean that no template lacks a row that plays it.
	EXPECT_EQ(playing, templates);
}

TEST_F(EffectManagerTest, AnEffectThatHasEndedIsUsedAgain) {
	const auto first = effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01, Vector3{1, 0, 0});
	const auto second = effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01, Vector3{2, 0, 0});
	// The first is still playing, so the second request needs an effect of its own.
	EXPECT_NE(first, second);
	Play(3);
	EXPECT_FALSE(first->IsAlive());
	EXPECT_EQ(effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01, Vector3{3, 0, 0}), first);
	Play(0.1f);
	ASSERT_GT(first->Count(), 0);
	for (const auto& crumb : first->Alive()) EXPECT_NEAR(crumb.position.x, 3, 0.5f); // none where it was before
	Play(3);

	// One that is hidden isn't free, and one that is gone is forgotten.
	Ref<SceneObject> basket = SceneObject::Create("Basket");
	EXPECT_EQ(effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01, basket, true), first);
	basket->SetActive(false);
	// The first went quiet because its basket was hidden and not because it ended, so the other
	// one is taken.
	EXPECT_EQ(effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01, basket, true), second);
	basket->DestroyNow();
	// The effects were below the basket and went with it. The next request has to pass over them
	// and make a new one.
	EXPECT_FALSE(first);
	EXPECT_TRUE(effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01));

	EXPECT_FALSE(effects->PlayEffect(EFFECTFILE::NONE));
	// A screen effect asked for in the world is refused, and so is the reverse below.
	EXPECT_FALSE(effects->PlayEffect(EFFECTFILE::EF_STARUP_UI_01));
	EXPECT_FALSE(effects->PlayUIEffect(EFFECTFILE::EF_PLOUGH_01, {}, true));
}

TEST_F(EffectManagerTest, AnEffectOnSomeoneStandsOnItsBoneOrElseOnThem) {
	Ref<SceneObject> ghost = SceneObject::Create("Ghost"); // without a head
	ghost->SetLocalScale(Vector3::One * 2);
	const auto love = effects->PlayEffect(EFFECTFILE::EF_EMT_HEART_01, ghost->Add<chara::CharacterBase>());
	EXPECT_TRUE(love->Host().IsBelow(*ghost));
	// The effect takes on the size of whoever it stands on.
	EXPECT_EQ(love->Host().LocalScale(), Vector3::One * 2);

	Ref<SceneObject> farmer = Assets::LoadNow<SceneObject>("Assets/models/Farmer.lua")->Copy();
	const auto above = effects->PlayEffect(EFFECTFILE::EF_EMT_HEART_01, farmer->Add<chara::CharacterBase>());
	EXPECT_TRUE(above->Host().IsBelow(*farmer->Find("Head")));
}

TEST_F(EffectManagerTest, EffectsOnScreensPlaySoFarFromTheMiddle) {
	effects->SetViewSettingsUIEffect(true);
	const auto camera = effects->Host().GetBelow<Camera>();
	// Plays an effect and gives its place as the camera sees it, in pixels and with the distance
	// from the camera as z.
	auto placeOf = [&](Vector3 place) {
		return camera->WorldToScreen(
			effects->PlayUIEffect(EFFECTFILE::EF_STARUP_UI_01, place, false)->Host().Position());
	};
	const Vector2 middle = Canvas::ScreenSize() * 0.5f;
	// The depth asked for makes no difference: both effects lie in the middle at distance one.
	for (float depth : {0.f, 50.f}) EXPECT_NEAR(Distance(placeOf({0, 0, depth}), {middle.x, middle.y, 1}), 0, 0.1f);
	EXPECT_GT(placeOf({300, 0, 0}).x, middle.x + 100);
	effects->SetViewSettingsUIEffect(false);
	EXPECT_FALSE(camera->IsActiveAndEnabled());

	// Resized while the view is off, so switching it on has to take up the new size.
	Picture::Resize(1280, 960); // the player resizes the window
	effects->SetViewSettingsUIEffect(true);
	EXPECT_NEAR(Distance(placeOf({}), {640, 480, 1}), 0, 0.1f);
	const auto star = effects->PlayUIEffect(EFFECTFILE::EF_STARUP_UI_01, {480, 0, 0}, false);
	// This time the view is on and the effect already placed. It has to move with the window after
	// one frame, without being played again.
	Picture::Resize(600, 800);
	engine.Frame(0.1f);
	// 480 is a quarter of a layout 1920 wide. A quarter of 600 is 150, and from the middle at 300
	// that gives 450.
	EXPECT_NEAR(Distance(camera->WorldToScreen(star->Host().Position()), {450, 400, 1}), 0, 0.1f)
		<< "a quarter to the right";
}

TEST_F(EmptyEffectTest, LeavesNothingBehind) {
	// Counting the roots of the scene shows whether the object made for the failed effect was
	// cleared away again.
	const std::size_t before = Scene::Active()->Roots().size();
	EXPECT_FALSE(effects->PlayEffect(EFFECTFILE::EF_PLOUGH_01));
	EXPECT_EQ(Scene::Active()->Roots().size(), before);
}
