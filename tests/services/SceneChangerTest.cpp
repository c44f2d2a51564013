/*
 * Loads, unloads and switches scenes through the scene changer in a played game, then compares the
 * names of the scenes that are left. The first test works with single tasks: Finish runs frames
 * until a task is done, and Loaded gives the names to compare. The second goes by the high-level
 * calls, to the title, into a new game and back, where frames or seconds are played out before the
 * scenes are checked.
 */
#include "game/services/scene/SceneChanger.h"

#include "engine/picture/Camera.h"
#include "game/core/state/GameInfo.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/EventFlag.h"
#include "masterdata/MenuOpenState.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

using scene::SceneChanger;
using scene::SceneCue;
using testing::ElementsAre;

namespace {

class SceneChangerTest : public testing::Test {
protected:
	SceneChangerTest() { SoundManager::Instance()->Initialize(true); } // the title silences it

	// Keeps the order of Scene::Loaded(), and ElementsAre compares the order too, so a scene that
	// is loaded twice or in the wrong place fails a test.
	static std::vector<std::string> Loaded() {
		std::vector<std::string> names;
		for (const auto& scene : Scene::Loaded()) names.push_back(scene->Name());
		return names;
	}
	// Gives the task at most 20 frames, and none if it is done already. A task that hangs is
	// reported, and the test goes on.
	void Finish(Task<> task) {
		for (int i = 0; i < 20 && !task.IsDone(); i++) player.Frames(1);
		EXPECT_TRUE(task.IsDone());
	}

	PlayedGame player;
	Ref<SceneChanger> changer = SceneChanger::Instance();
};

}

TEST_F(SceneChangerTest, LoadsEachSceneOnceAndLeavesOnlyItsOwn) {
	const SceneCue hills = SCENE::BackgroundArea;
	EXPECT_TRUE(hills == "BackgroundArea");
	EXPECT_TRUE(hills == SceneCue(SCENE::BackgroundArea));
	EXPECT_FALSE(hills == SceneCue(SCENE::Endroll));

	Finish(changer->LoadSceneSingleAsync(SCENE::PlayerScene));
	Finish(changer->LoadSceneAdditiveAsync(hills));
	// The scene is there already, so this task must be done without a single frame, and the list
	// below must hold the name once.
	EXPECT_TRUE(changer->LoadSceneAdditiveAsync(hills).IsDone());
	EXPECT_THAT(Loaded(), ElementsAre("PlayerScene", "BackgroundArea"));
	Finish(changer->UnLoadSceneAsync(hills));
	EXPECT_THAT(Loaded(), ElementsAre("PlayerScene"));

	// Loaded once more so that the single load after it has an additive scene to clear away.
	Finish(changer->LoadSceneAdditiveAsync(hills));
	Finish(changer->LoadSceneSingleAsync(SCENE::Endroll));
	EXPECT_THAT(Loaded(), ElementsAre("Endroll"));
	// Made without the changer, under a name it has loaded before. Unloading has to go by the
	// scene that it loaded itself, not by the name, or this one would vanish too.
	Scene::Create("BackgroundArea");
	Finish(changer->UnLoadSceneAsync(hills)); // the one that it knew is gone
	EXPECT_THAT(Loaded(), ElementsAre("Endroll", "BackgroundArea"));
}

TEST_F(SceneChangerTest, GoesFromTheTitleIntoPlayAndBack) {
	auto game = GameInfo::Instance();
	// The scene type and the loading screen change within the call; the scenes themselves are
	// checked after one and a half seconds.
	changer->GoTitle();
	EXPECT_EQ(changer->CurSceneType(), SceneChanger::SceneType::Title);
	EXPECT_TRUE(AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen());
	player.Seconds(1.5f);
	EXPECT_THAT(Loaded(), ElementsAre("Title", "Title_BackGround"));
	EXPECT_FALSE(AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) << "the title lifts it";

	int loaded = 0;
	changer->StartNewGame(false, [&](Ref<Scene>, Scene::Mode) { loaded++; });
	EXPECT_EQ(changer->CurSceneType(), SceneChanger::SceneType::Ingame);
	EXPECT_TRUE(game->GetEventFlag(EVENTFLAG::Flag_81) && game->GetEventFlag(EVENTFLAG::Flag_100));
	player.Frames(10);
	EXPECT_EQ(loaded, 1);
	EXPECT_EQ(Scene::Active()->Name(), "PlayerScene");

	// Set to the opposite first, so that ALL_OPEN at the end proves that the way back to the title
	// has reset it.
	game->SetMenuOpenState(MENUOPENSTATE::ALL_Close);
	changer->GoTitle();
	player.Seconds(1.5f);
	EXPECT_EQ(game->MenuOpenState(), MENUOPENSTATE::ALL_OPEN);
	EXPECT_TRUE(Camera::Main());
}
