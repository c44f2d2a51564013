/*
 * Plays the tester's sample scene the way a person would, by taps and pad presses, and checks what
 * the scene's objects do in answer. Each test starts its own game and enters the scene through the
 * fixture.
 */
#include "game/debug/samples/TestBehaviours.h"

#include "engine/animation/Animator.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/World.h"
#include "game/field/grass/InstancedGrassManager.h"
#include "game/production/cooking/CookingController.h"
#include "masterdata/GrassDataSet.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

class TestBehavioursTest : public testing::Test {
protected:
	// Loading isn't awaited, so the button's appearance tells that the scene is there; the extra
	// half second lets it settle before input.
	void Enter() {
		Scene::Load("Assets/Scenes/samples/TesterSample.lua").Forget();
		game.WaitFor("FarGrassButton");
		game.Seconds(0.5f);
	}

	PlayedGame game;
};

}

TEST_F(TestBehavioursTest, TheMeadowComesAndAButtonSwitchesTheFarGrass) {
	const auto hasMeadow = [] {
		return grass::InstancedGrassManager::Instance()->IsActiveCellGroup(GRASSDATASET::Area_001);
	};
	EXPECT_FALSE(hasMeadow());
	Enter();
	EXPECT_TRUE(hasMeadow());

	const SceneObject& far = game.Find("Far");
	game.Tap("FarGrassButton");
	EXPECT_FALSE(far.IsActive());
	game.Tap("FarGrassButton");
	EXPECT_TRUE(far.IsActive());
}

TEST_F(TestBehavioursTest, AFaceTakesItsBodysMotionAlong) {
	Enter();
	const Ref<Animator> figure = game.Find("Figure").Get<Animator>();
	// Layer 0 is the body and layer 1 the face; one tap has to change both.
	const auto states = [&] { return figure->StateName(0) + " " + figure->StateName(1); };
	EXPECT_EQ(states(), "Walk Plain");
	game.Tap("Run_facial");
	game.Frames(2);
	EXPECT_EQ(states(), "Run Run_facial");
}

TEST_F(TestBehavioursTest, TheActionButtonOpensTheKitchenAgainAndAgain) {
	Enter();
	// The second round shows that closing leaves the scene able to open the menu again, and the
	// count of 1 that no earlier menu is left over.
	for (int time = 0; time < 2; time++) {
		game.Press(PadButton::A);
		game.WaitFor("CookSet/Spaces");
		game.Seconds(1);
		EXPECT_EQ(World::FindAll<cooking::CookingController>().size(), 1u);
		game.Press(PadButton::B);
		game.WaitUntil("the menu has gone", [] { return !World::Find<cooking::CookingController>(); });
		game.Seconds(0.5f);
	}
}
