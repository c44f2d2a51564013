// The ways out of a running game: the back key, and the window's close button.
#include "engine/base/Text.h"
#include "engine/input/InputSystem.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/HandItemController.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/title/EndrollController.h"
#include "masterdata/EventList.h"
#include "masterdata/ItemParam.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"
#include "tests/fishing/Angler.h"
#include "tests/story/StoryPlayer.h"

#include <gtest/gtest.h>

namespace {

// Judged by which action set has the input, not by what is drawn, so a question that another
// dialog has displaced doesn't count as asked.
bool IsAsked() {
	return InputSystemManager::Instance()->GetTopPriorityActionSetId() == InputSystemManager::ActionSetId::AppQuit;
}

class LeavingTest : public testing::Test {
protected:
	// This only queues the event; it begins in a later frame, so callers have to let time pass.
	static void ReadThePaper() {
		evet::EventManager::Instance()->AddNextEvent(EVENTLIST::WeatherForecast,
													 PlayerManager::Instance()->PlayerObject());
	}
	// The condition itself does the work: as long as an event or a tip is on show it presses A,
	// waits 0.3 s and returns false to be called again.
	void ReadOn() {
		game.WaitUntil("all is read", [this] {
			if (!StoryPlayer::IsInEvent() && !UIManager::Instance()->IsShowingTipsDialog()) return true;
			game.Press(PadButton::A);
			game.Seconds(0.3f);
			return false;
		});
	}
	void PressEscape() { game.Hold(Key::Escape, 0.08f); }
	// Tests that the player has control again by really walking. The two distances are added up
	// because a walk left and back right may end where it began, and because a wall may block one
	// of the two directions.
	void ExpectPlay() {
		EXPECT_FALSE(Engine::IsQuitting());
		EXPECT_FALSE(IsAsked());
		const Vector3 before = game.Position();
		game.Push({-1, 0}, 0.5f);
		const Vector3 turningPoint = game.Position();
		game.Push({1, 0}, 0.5f);
		EXPECT_GT(Distance(before, turningPoint) + Distance(turningPoint, game.Position()), 0.01f);
	}

	PlayedGame game{FieldStart::Parse("Ft_my_house_01,10:00")};
};

}

TEST_F(LeavingTest, ASecondEscapeStaysHoweverQuickly) {
	// The pause runs from 0.02 s, hardly more than a frame, to a full second. The question must be
	// up after the shortest one too, and the second Escape must close it each time.
	for (const float pause : {0.02f, 0.1f, 0.3f, 1.0f}) {
		SCOPED_TRACE(pause);
		PressEscape();
		game.Seconds(pause);
		EXPECT_TRUE(IsAsked());
		PressEscape();
		game.Seconds(0.1f);
		game.Hold(Key::A, 0.3f); // walks on
		// If the question were still there, Enter could answer it; here it must do nothing that
		// ends the game.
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
	// An Escape with something in hand is used up by putting it away. Only the one after the loop,
	// with the hands empty, may bring the question.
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

TEST_F(LeavingTest, ClosingTheWindowTwiceLeavesOnceTheQuestionHasBeenRead) {
	InputSystem::CloseWindow();
	game.Frames(2);
	EXPECT_TRUE(IsAsked());
	InputSystem::CloseWindow(); // as the second half of a double click
	EXPECT_FALSE(Engine::IsQuitting());
	// By now the question has been up long enough to be read, so another click on the close button
	// counts as a yes.
	game.Seconds(1.2f);
	InputSystem::CloseWindow();
	EXPECT_TRUE(Engine::IsQuitting());
}

TEST_F(LeavingTest, ClosingTheWindowAsksAtOnceOverAWindowThatWaits) {
	// Sets the flags of all tips, which decides whether the menu brings up a tip when it opens.
	// The loop marks them as seen for every window, and the row for the tip in the menu takes that
	// back just before it opens.
	const auto seeTips = [](bool seen) {
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam())
			GameInfo::Instance()->SetEventFlag(tip.showFlag, seen);
	};
	const auto openMenu = [] { MainMenuManager::Instance()->OpenFarmPad(); };
	const struct {
		const char* name;
		Delegate<void()> open;
		// How long the window takes to come in; the question must then appear within two frames.
		float opening; // seconds
		// The button that closes the window, or null for the paper, which ends when it has been
		// read to its end.
		const char* close;
	} windows[] = {
		{"menu", openMenu, 1.5f, "CloseMenu"},
		{"bag", [] { ItemBagMenuManager::Instance()->Open(ItemBagMenuManager::ItemBagType::Normal); }, 1.5f, "Close"},
		{"tip in the menu",
		 [=] {
			 seeTips(false);
			 openMenu();
		 },
		 1.5f, "CloseMenu"},
		{"paper", ReadThePaper, 6, nullptr},
	};
	for (const auto device : {Playtester::Device::Touch, Playtester::Device::Pad, Playtester::Device::Keyboard}) {
		for (const auto& window : windows) {
			SCOPED_TRACE(Format("{} with device {}", window.name, int(device)));
			seeTips(true);
			game.SetDevice(device);
			window.open();
			game.Seconds(window.opening);
			std::string before;
			// The description is taken anew in the second round, so the comparison after the loop
			// uses a screen whose prompts have already settled on the answering device.
			for (int time = 0; time < 2; time++) { // The first answer may bring the prompts of another device.
				before = ScreenReader::Describe();
				InputSystem::CloseWindow();
				game.Frames(2);
				ASSERT_TRUE(IsAsked());
				EXPECT_FALSE(ScreenReader::FindVisible("Prompts")) << "they aren't the question's";
				game.Choose("No");
				game.Seconds(1);
				ASSERT_FALSE(IsAsked());
			}
			EXPECT_EQ(ScreenReader::Describe(), before);
			ReadOn();
			if (window.close) game.Tap(window.close);
			game.Seconds(1);
			ExpectPlay();
		}
	}
}

// The line is still being typed when the player closes the window, and they press on to finish it.
TEST_F(LeavingTest, AQuestionThatHadToWaitTakesNoAnswerAtOnce) {
	for (const bool byClick : {false, true}) {
		SCOPED_TRACE(byClick);
		ReadThePaper();
		// After 0.3 s the first line is still being typed, so the question is held back until
		// Space has completed it.
		game.Seconds(0.3f);
		InputSystem::CloseWindow();
		game.Frames(2);
		EXPECT_FALSE(IsAsked());
		game.Press(Key::Space);
		game.Within(1, IsAsked);
		// Half a second after the question has appeared, a click or a key press is still taken as
		// meant for the talk. The question must ignore both and stay open.
		game.Seconds(0.5f);
		if (byClick)
			game.Tap("Yes");
		else
			game.Press(Key::Space);
		game.Seconds(0.6f);
		EXPECT_FALSE(Engine::IsQuitting());
		EXPECT_TRUE(IsAsked());
		game.Choose("No");
		ReadOn();
		game.Seconds(1);
		ExpectPlay();
	}
}

TEST_F(LeavingTest, TheQuestionComesAgainAfterANoticeThatTakesItsPlace) {
	InputSystem::CloseWindow();
	game.Seconds(1.5f);
	// The notice displaces the question without answering it, so the wish to leave still stands
	// and the question must return by itself.
	UIManager::Instance()->OpenCommonDialog(
		{.text = "It rains.", .type = DialogType::OK, .defaultButton = DialogButton::OK});
	game.Seconds(0.5f);
	EXPECT_FALSE(IsAsked());
	game.Press(PadButton::A);
	game.WaitUntil("it asks again", IsAsked, 2);
	// A question that has just come up takes no answer yet, so B is pressed only after 1.2 s.
	game.Seconds(1.2f);
	game.Press(PadButton::B);
	game.Seconds(0.5f);
	ExpectPlay();
}

TEST(LeavingTheEndingTest, ClosingTheWindowAsksDuringTheRollWhichThenGoesOn) {
	StoryPlayer game(Playtester::Device::Touch, "Ft_house_06,flag=321,flag=322,flag=749");
	scene::SceneChanger::Instance()->GoEndroll();
	game.Frames(1);
	// The window is closed while the ending is still being loaded. The request must be kept until
	// the roll is there and can be asked over.
	InputSystem::CloseWindow();
	game.WaitFor("Endroll");
	game.WaitUntil("it asks", IsAsked, 3);
	game.Seconds(1);
	game.PlugInPad();
	for (const auto device : {Playtester::Device::Touch, Playtester::Device::Pad, Playtester::Device::Keyboard}) {
		SCOPED_TRACE(int(device));
		game.SetDevice(device);
		game.Choose("No");
		game.Seconds(1);
		const EndrollController& roll = *PlayedGame::Find("Endroll").Get<EndrollController>();
		EXPECT_EQ(roll.CurrentState(), EndrollController::State::Endroll);
		// The height of the names is compared over 7 s, which shows that the roll moves on after
		// the answer and not merely that its state is right.
		const float before = PlayedGame::Find("Names").LocalPosition().y;
		game.Seconds(7);
		EXPECT_GT(PlayedGame::Find("Names").LocalPosition().y, before);
		// Asks again so that the next device finds a question to answer; the one left over after
		// the last device is answered with Escape below.
		InputSystem::CloseWindow();
		game.Frames(2);
		EXPECT_TRUE(IsAsked());
	}
	game.Press(Key::Escape);
	game.Seconds(1);
	game.SetDevice(Playtester::Device::Touch);
	game.Choose("Skip");
	game.SitThroughTheNight();
	EXPECT_FALSE(IsAsked());
	EXPECT_FALSE(Engine::IsQuitting());
}

TEST(LeavingTheSofaTest, ClosingTheWindowAsksOverTheAnswersOfATalk) {
	StoryPlayer game(Playtester::Device::Pad, "Ft_my_room_03,10:00");
	game.Use("Sofa", 1.3f);
	game.WaitFor("Get up again.");
	game.Seconds(1);
	const std::string before = ScreenReader::Describe();
	InputSystem::CloseWindow();
	game.Frames(2);
	EXPECT_TRUE(IsAsked());
	// Both the question and the talk beneath it could take B. Only the question may, so the
	// answers of the talk must look just as before, and A must still choose one of them.
	game.Press(PadButton::B);
	game.Seconds(1);
	EXPECT_EQ(ScreenReader::Describe(), before) << "B has answered only one of the two questions";
	game.Press(PadButton::A);
	game.Listen();
}

TEST(LeavingTheMineTest, TheDowsingKeyOnlyDowses) {
	PlayedGame game(FieldStart::Parse("EnterMine"));
	game.Seconds(2);
	for (int press = 0; press < 2; press++) { // the second during the search
		// In the mine Escape is also the key for dowsing, so it must not bring the question, even
		// when a search is already under way.
		game.Hold(Key::Escape, 0.1f);
		game.Seconds(1);
		EXPECT_FALSE(IsAsked());
	}
}

TEST(LeavingTheWaterTest, AnEscapeThatComesBeforeTheBaitsDoesntAsk) {
	Angler game("at=28/-6,9:00", "Area1_FreshSpot001", Playtester::Device::Keyboard);
	game.BeginOuting();
	// The key comes while the outing has only just begun. It belongs to the fishing even then, and
	// asks again only when the outing is over.
	game.Hold(Key::Escape, 0.06f);
	game.Seconds(0.5f);
	EXPECT_FALSE(IsAsked());
	game.EndOuting();
	game.Hold(Key::Escape, 0.06f);
	game.Seconds(0.5f);
	EXPECT_TRUE(IsAsked());
}

TEST(LeavingTheTitleTest, AnEscapeThatClosesAWindowDoesntAsk) {
	// Declared before the game, so it is destroyed after it and covers the game's whole life.
	const FreshSaves saves;
	PlayedGame game(PlayedGame::From::FirstLogo);
	game.WaitFor("NewGame", 60);
	game.Seconds(2);
	for (const char* window : {"Support", "Settings"}) {
		SCOPED_TRACE(window);
		game.Choose(window);
		game.Seconds(1);
		// The key stays down for 1.2 s, well past the closing of the window, and the rest of the
		// same press must not go on to ask.
		game.Hold(Key::Escape, 1.2f);
		game.Seconds(1);
		EXPECT_FALSE(IsAsked());
	}
	game.Hold(Key::Escape, 0.1f);
	game.Seconds(1);
	EXPECT_TRUE(IsAsked());
	// Nothing has been played yet at the title, so the question leaves out its warning.
	EXPECT_FALSE(ScreenReader::FindVisible("will be lost"));
	InputSystem::CloseWindow();
	EXPECT_TRUE(Engine::IsQuitting()) << "there is nothing to lose";
}
