/*
 * Plays the start of the program, from the logos of the boot scene to the title or, with the title
 * skipped, straight into a game. Time moves only by the frames that the tests ask for, so the
 * length of each state can be measured and a logo's opacity read at a known moment. Input is
 * scripted and needs frames of its own to be seen. Sounds and effects load over many frames, which
 * is why the waits are loops with a limit.
 */
#include "game/core/boot/BootSceneController.h"
#include "game/core/boot/RuntimeInitializer.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/platform/AccountManager.h"
#include "game/core/update/SingletonUpdateRoot.h"
#include "game/services/effect/EffectManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"

#include "engine/Engine.h"
#include "engine/assets/Template.h"
#include "engine/canvas/Canvas.h"
#include "engine/input/ScriptedInput.h"
#include "engine/picture/Camera.h"
#include "engine/sound/AudioSource.h"

#include <gtest/gtest.h>

#include <memory>

using State = BootSceneController::State;

namespace {

class BootTest : public testing::Test {
protected:
	BootTest() {
		Scene::Load("Assets/Scenes/Boot.lua").Forget();
		while (!boot) {
			// The scene arrives over some frames; they last zero seconds so that the first logo
			// hasn't begun to fade when a test starts.
			engine.Frame(0);
			boot = World::Find<BootSceneController>();
		}
		engine.Frame(0);
	}

	// Plays until the state changes; gives the seconds that it took.
	float SecondsToNextState() {
		constexpr float step = 0.05f;
		State before = boot->CurrentState();
		for (int frames = 1; frames < 1000; frames++) {
			engine.Frame(step);
			// The end of the boot object counts as a change too, since the last state leads out of
			// its scene.
			if (!boot || boot->CurrentState() != before) return float(frames) * step;
		}
		ADD_FAILURE() << "the boot stands still";
		return 0;
	}
	float Alpha(const char* logo) { return World::FindObject(logo)->Get<CanvasGroup>()->Alpha(); }
	void Play(float seconds) {
		for (; seconds > 0; seconds -= 0.05f) engine.Frame(0.05f);
	}
	void PressEnter() {
		// Press and release each get a frame, so the key is seen going down and coming up; zero
		// seconds keep the logo's time unchanged.
		ScriptedInput::Press(Key::Enter);
		engine.Frame(0);
		ScriptedInput::Release(Key::Enter);
		engine.Frame(0);
	}
	void ExpectTitle() {
		// The reference turns empty when the boot scene goes, which ends the wait; the limit is
		// 1000 frames, or 50 seconds.
		for (int frames = 0; boot && frames < 1000; frames++) engine.Frame(0.05f); // sounds and effects are loading
		Play(1);
		EXPECT_TRUE(Scene::Find("Title"));
		EXPECT_TRUE(Scene::Find("Title_BackGround"));
		EXPECT_FALSE(Scene::Find("Boot"));
		EXPECT_EQ(scene::SceneChanger::Instance()->CurSceneType(), scene::SceneChanger::SceneType::Title);
		EXPECT_FALSE(AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen());
		EXPECT_FALSE(AlwaysOnDisplayUIContainer::FadeManager().IsBlackout());
		EXPECT_TRUE(Camera::Main()) << "nobody sees the village";
	}

	Engine engine{{.seed = 1}};
	Ref<BootSceneController> boot;
};

} // namespace

TEST_F(BootTest, LogosPlayInTheirTimeAndLeadToTheTitle) {
	EXPECT_TRUE(RuntimeInitializer::IsInitialized());
	EXPECT_TRUE(boot->Host().Get<AudioSource>()->IsPlaying());
	struct {
		State state;
		float seconds;
		float publisher, developer; // when it ends
	} logos[] = {{State::PublishIn, 2, 1, 0}, {State::Publish, 5, 1, 0}, {State::PublishOut, 2, 0, 0},
				 {State::DevelopIn, 5, 0, 1}, {State::Develop, 1, 0, 1}, {State::DevelopOut, 3, 0, 0},
				 {State::Fading, 0.2f, 0, 0}};
	for (const auto& logo : logos) {
		EXPECT_EQ(boot->CurrentState(), logo.state);
		// The tolerance covers two steps of 0.05 seconds, as a change can be noticed only at the
		// end of a frame.
		EXPECT_NEAR(SecondsToNextState(), logo.seconds, 0.101f) << int(logo.state);
		// The state has just changed here, so the opacity is the one with which the listed state
		// ended: PublishIn ends at 1 and PublishOut at 0.
		EXPECT_NEAR(Alpha("Publisher"), logo.publisher, 0.05f) << int(logo.state);
		EXPECT_NEAR(Alpha("Developer"), logo.developer, 0.05f) << int(logo.state);
	}
	ExpectTitle();
}

TEST_F(BootTest, AKeyOrATouchSkipsALogoAndKeepsItsTime) {
	Play(0.5f);
	PressEnter();
	EXPECT_EQ(boot->CurrentState(), State::DevelopIn);
	// The half second already played goes over to the second logo: 0.5 of its 5 seconds of fading
	// in gives 0.1. Had the skip begun a new count, this would be 0.
	EXPECT_NEAR(Alpha("Developer"), 0.1f, 0.011f);

	// The finger goes down and up in separate frames, as the key does, and this time the skip
	// leaves the developer's logo for the final fade.
	ScriptedInput::Touch(0, {300, 200});
	engine.Frame(0.02f);
	ScriptedInput::Lift(0);
	engine.Frame(0.02f);
	EXPECT_EQ(boot->CurrentState(), State::Fading);
	PressEnter(); // means nothing now
	EXPECT_EQ(boot->CurrentState(), State::Fading);
	ExpectTitle();
}

TEST(RuntimeInitializerTest, AStartWithoutTheBootSceneLoadsEverythingItself) {
	Engine engine({.seed = 1});
	RuntimeInitializer::InitializeSingletonUtil();
	RuntimeInitializer::InitializeInputSystem();
	// The first two steps don't count as initialized; InitializeApplication completes the start.
	EXPECT_FALSE(RuntimeInitializer::IsInitialized());
	RuntimeInitializer::InitializeApplication(false);
	EXPECT_TRUE(RuntimeInitializer::IsInitialized());
	// Sounds need frames to load, even though the start already counts as initialized; the wait
	// ends after at most 1000 frames.
	for (int i = 0; i < 1000 && !SoundManager::Instance()->IsInitialized(); i++) engine.Frame(0.01f);
	EXPECT_TRUE(SoundManager::Instance()->IsInitialized());
	EXPECT_TRUE(EffectManager::Instance()->IsInitialized());
}

// Developers go straight into a game in which everything is open.
TEST(BootToTestModeTest, TheTitleSkipStartsATestGame) {
	Engine engine({.seed = 1});
	// Both logo groups point to the same object, which is enough because the logos aren't looked
	// at here.
	std::unique_ptr<Template> boot(Template::Parse(R"(
		Object 'Boot' { Canvas {}, BootSceneController { publishGroup = 'A', developGroup = 'A', isTieleSkip = true },
			Object 'A' { CanvasGroup {} } })",
												   "boot.lua"));
	boot->CopyInto(*Scene::Create("boot"));
	engine.Frame(0);
	auto isInGame = [] {
		// The changer may not exist yet in the first frames, so it is checked before it is asked.
		auto changer = scene::SceneChanger::Instance();
		return changer && changer->CurSceneType() == scene::SceneChanger::SceneType::Ingame;
	};
	for (int i = 0; i < 2000 && !isInGame(); i++) engine.Frame(0.05f); // until the sounds are there
	EXPECT_TRUE(isInGame());
	// The direct way into the game must still leave the account signed in, and it keeps days from
	// finishing.
	EXPECT_TRUE(account::AccountManager::Instance()->IsSuccess());
	EXPECT_FALSE(IDebugRoot::Instance()->IsEnableDayFinish());
}
