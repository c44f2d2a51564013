// The ways out of a running game: the back key, and the window's close button.
#include "engine/input/InputSystem.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "masterdata/ItemParam.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"
#include "tests/fishing/Angler.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

namespace {

bool IsAsked() {
	return InputSystemManager::Instance()->GetTopPriorityActionSetId() == InputSystemManager::ActionSetId::AppQuit;
}

class LeavingTest : public testing::Test {
protected:
	void PressEscape() { game.Hold(Key::Escape, 0.08f); }
	void ExpectPlay() {
		EXPECT_FALSE(Engine::IsQuitting());
		EXPECT_FALSE(IsAsked());
		const Vector3 before = game.Position();
		game.Push({-1, 0}, 0.5f);
		game.Push({1, 0}, 0.5f);
		EXPECT_GT(Distance(before, game.Position()), 0.01f);
	}

	PlayedGame game{FieldStart::Parse("Ft_my_house_01,10:00")};
};

}

TEST_F(LeavingTest, ASecondEscapeStaysHoweverQuickly) {
	for (const float pause : {0.02f, 0.1f, 0.3f, 1.0f}) {
		SCOPED_TRACE(pause);
		PressEscape();
		game.Seconds(pause);
		EXPECT_TRUE(IsAsked());
		PressEscape();
		game.Seconds(0.1f);
		game.Hold(Key::A, 0.3f); // walks on
		game.Press(Key::Enter);
		game.Seconds(1);
		ExpectPlay();
	}
	PressEscape();
	game.WaitFor("will be lost");
	game.Choose("Yes");
	game.Seconds(1);
	EXPECT_TRUE(Engine::IsQuitting());
}

TEST_F(LeavingTest, AnEscapeThatPutsSomethingAwayDoesNothingElse) {
	const auto player = PlayerManager::Instance()->Player();
	for (const auto item : {ITEMPARAM::SP_01_01, ITEMPARAM::Herbicide}) {
		player->HandItemCtrl().SetHandItem(item);
		game.Seconds(1.5f);
		ASSERT_TRUE(player->HandItemCtrl().IsKeeping());
		PressEscape();
		game.Seconds(1);
		EXPECT_FALSE(IsAsked());
		EXPECT_FALSE(player->HandItemCtrl().IsKeeping());
	}
	PressEscape();
	game.Seconds(1);
	EXPECT_TRUE(IsAsked());
}

TEST_F(LeavingTest, ClosingTheWindowAsksOnceNothingIsInTheWay) {
	InputSystem::CloseWindow();
	game.Choose("No");
	game.Seconds(1);
	ExpectPlay();

	for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam())
		GameInfo::Instance()->SetEventFlag(tip.showFlag, true);
	game.Choose("MenuButton");
	game.Seconds(1);
	InputSystem::CloseWindow();
	game.Seconds(1);
	InputSystem::CloseWindow(); // nothing has happened, so everybody presses again
	EXPECT_FALSE(IsAsked());
	game.Choose("CloseMenu");
	game.WaitUntil("it asks", IsAsked, 3);
	InputSystem::CloseWindow(); // as the second half of a double click
	EXPECT_FALSE(Engine::IsQuitting());
	game.Seconds(1.2f);
	InputSystem::CloseWindow();
	EXPECT_TRUE(Engine::IsQuitting());
}

TEST(LeavingTheEndingTest, ClosingTheWindowAsksOnTheMorningAfterTheRoll) {
	StoryPlayer game(Playtester::Device::Touch, "Ft_house_06,flag=321,flag=322,flag=749");
	scene::SceneChanger::Instance()->GoEndroll();
	game.Frames(1);
	InputSystem::CloseWindow();
	game.WaitFor("Endroll");
	game.Seconds(1);
	EXPECT_FALSE(IsAsked());
	game.Choose("Skip");
	game.SitThroughTheNight();
	game.WaitUntil("it asks", IsAsked, 3);
	EXPECT_FALSE(Engine::IsQuitting());
}

TEST(LeavingTheMineTest, TheDowsingKeyOnlyDowses) {
	PlayedGame game(FieldStart::Parse("EnterMine"));
	game.Seconds(2);
	for (int press = 0; press < 2; press++) { // the second during the search
		game.Hold(Key::Escape, 0.1f);
		game.Seconds(1);
		EXPECT_FALSE(IsAsked());
	}
}

TEST(LeavingTheWaterTest, AnEscapeThatComesBeforeTheBaitsDoesntAsk) {
	Angler game("at=28/-6,9:00", "Area1_FreshSpot001", Playtester::Device::Keyboard);
	game.BeginOuting();
	game.Hold(Key::Escape, 0.06f);
	game.Seconds(0.5f);
	EXPECT_FALSE(IsAsked());
	game.EndOuting();
	game.Hold(Key::Escape, 0.06f);
	game.Seconds(0.5f);
	EXPECT_TRUE(IsAsked());
}

TEST(LeavingTheTitleTest, AnEscapeThatClosesAWindowDoesntAsk) {
	const FreshSaves saves;
	PlayedGame game(PlayedGame::From::FirstLogo);
	game.WaitFor("NewGame", 60);
	game.Seconds(2);
	for (const char* window : {"Support", "Settings"}) {
		SCOPED_TRACE(window);
		game.Choose(window);
		game.Seconds(1);
		game.Hold(Key::Escape, 1.2f);
		game.Seconds(1);
		EXPECT_FALSE(IsAsked());
	}
	game.Hold(Key::Escape, 0.1f);
	game.Seconds(1);
	EXPECT_TRUE(IsAsked());
	EXPECT_FALSE(ScreenReader::FindVisible("will be lost"));
	InputSystem::CloseWindow();
	EXPECT_TRUE(Engine::IsQuitting()) << "there is nothing to lose";
}
