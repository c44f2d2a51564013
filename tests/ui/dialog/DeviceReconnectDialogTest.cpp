/*
 * Tests the dialog that comes up when the gamepad is lost during play. The fixture goes into the
 * game and presses a button on the pad, then each test unplugs it and waits for the question.
 * While the dialog asks, time, the day's schedule and the back key are held, and ExpectPlay checks
 * that an answer lets go of them all. The chosen input type is read from the options, where the
 * answer leaves it.
 */
#include "game/ui/dialog/DeviceReconnectDialog.h"

#include "engine/base/Time.h"
#include "engine/input/ScriptedInput.h"
#include "engine/world/World.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/widget/UIButtons.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

using ActionSetId = InputSystemManager::ActionSetId;
using Option = InputSystemManager::InputOptionType;

namespace {

class DeviceReconnectDialogTest : public testing::Test {
protected:
	DeviceReconnectDialogTest() {
		scene::SceneChanger::Instance()->GoIngame();
		player.Frames(5);
		input->SwitchCurrentActionMap(ActionSetId::Player);
		player.Press(PadButton::A);
	}
	// The time scale outlives the fixture, and the last test ends with it at 0, which would stop
	// the next test's game.
	~DeviceReconnectDialogTest() override { Time::SetScale(1); }

	static bool IsAsking() { return bool(World::Find<DeviceReconnectDialog>()); }
	static Option Chosen() { return Option(GameInfo::Instance()->OptionInfo().Data()._inputType); }
	static bool CanTakePad() { return PlayedGame::Find("WithPad").Get<CommonUIButton>()->IsEnabled(); }
	// Waits half a second for the dialog to close, then checks that all it had held is free and
	// that the Player action set is on top again.
	void ExpectPlay() {
		player.Seconds(0.5f);
		EXPECT_FALSE(IsAsking());
		EXPECT_EQ(Time::Scale(), 1);
		EXPECT_TRUE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
		EXPECT_FALSE(UIManager::Instance()->IsLockBackKeyController());
		EXPECT_TRUE(input->EnabledInputActionSet());
		EXPECT_EQ(input->GetTopPriorityActionSetId(), ActionSetId::Player);
	}

	PlayedGame player;
	Ref<InputSystemManager> input = InputSystemManager::Instance();
};

}

TEST_F(DeviceReconnectDialogTest, StopsTheGameUntilThereIsAPadAgain) {
	player.UnplugPad();
	player.Seconds(0.6f);
	ASSERT_TRUE(IsAsking());
	EXPECT_EQ(Time::Scale(), 0);
	EXPECT_FALSE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
	EXPECT_TRUE(UIManager::Instance()->IsLockBackKeyController());
	EXPECT_FALSE(CanTakePad());
	// The button is disabled without a pad, so this tap must change nothing.
	player.Tap("WithPad");
	player.Seconds(0.5f);
	ASSERT_TRUE(IsAsking());

	player.PlugInPad();
	EXPECT_TRUE(CanTakePad());
	// B is no answer here. FollowsSwappedButtons is the counterpart, where A does nothing and B
	// answers.
	player.Press(PadButton::B);
	player.Seconds(0.5f);
	ASSERT_TRUE(IsAsking());
	player.Press(PadButton::A);
	ExpectPlay();
	EXPECT_EQ(Chosen(), Option::Pad);
}

TEST_F(DeviceReconnectDialogTest, AnyPadAnswers) {
	player.UnplugPad();
	player.Seconds(0.6f);
	ASSERT_TRUE(IsAsking());
	player.PlugInPad();
	const int second = ScriptedInput::AddPad();
	player.Frames(3);
	// Goes to ScriptedInput directly, because player.Press would use the player's own pad and not
	// the second one.
	ScriptedInput::Press(second, PadButton::A);
	ExpectPlay();
}

TEST_F(DeviceReconnectDialogTest, AFingerOrAKeyGoesOnWithoutIt) {
	// Both rounds play in one game, so the pad is plugged in and used again at the end of each, to
	// be there for the next loss.
	for (bool byKey : {false, true}) {
		player.UnplugPad();
		player.Seconds(0.6f);
		ASSERT_TRUE(IsAsking());
		if (byKey) {
			player.Press(Key::Enter);
		} else {
			player.Tap("Without");
		}
		ExpectPlay();
		EXPECT_EQ(Chosen(), Option::Touch);
		player.PlugInPad();
		player.Press(PadButton::A);
	}
}

TEST_F(DeviceReconnectDialogTest, WaitsBehindADarkScreen) {
	// The screen stays dark after the fade's 0.1 seconds, so the 0.6 seconds that suffice
	// elsewhere must bring no dialog until it is light again.
	AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(0.1f, FadeType::Out).Forget();
	player.UnplugPad();
	player.Seconds(0.6f);
	EXPECT_FALSE(IsAsking());
	AlwaysOnDisplayUIContainer::FadeManager().PlayBlackFadeSimple(0.1f, FadeType::In).Forget();
	player.Seconds(0.6f);
	EXPECT_TRUE(IsAsking());
}

TEST_F(DeviceReconnectDialogTest, FollowsSwappedButtons) {
	input->SetInputOptionType(Option::SubmitReversedPad);
	player.UnplugPad();
	player.Seconds(0.6f);
	player.PlugInPad();
	player.Press(PadButton::A);
	player.Seconds(0.5f);
	ASSERT_TRUE(IsAsking());
	player.Press(PadButton::B);
	ExpectPlay();
	// Answering with a pad keeps the swapped layout and doesn't set it back to Pad.
	EXPECT_EQ(Chosen(), Option::SubmitReversedPad);
}

TEST_F(DeviceReconnectDialogTest, WaitsForTheLoadingScreenAndLeavesAPausedGamePaused) {
	auto pause = UIManager::Instance()->UIPauseUtil();
	// The game is paused before the pad is lost. Closing the dialog may therefore undo only its
	// own hold, and ExpectPlay, which wants a scale of 1, can't be used here.
	pause->Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	loading.Open().Forget();
	player.UnplugPad();
	player.Seconds(1);
	EXPECT_FALSE(PlayedGame::Shows("DeviceReconnectDialog"));
	loading.Close().Forget();
	player.Seconds(1);
	EXPECT_TRUE(PlayedGame::Shows("DeviceReconnectDialog"));
	player.Press(Key::Enter);
	player.Seconds(0.5f);
	EXPECT_FALSE(IsAsking());
	EXPECT_TRUE(pause->IsPause());
	EXPECT_EQ(Time::Scale(), 0);
}
