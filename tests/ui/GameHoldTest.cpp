/*
 * Checks that a window gives back what it has taken from the game, such as input, time and the
 * dimmed screen, however it ends: destroyed half open, failing while it opens, closed out of
 * order, or still open when the game shuts down. Some tests use real dialogs, others a bare
 * GameHold on an empty object. The fixture starts with the player's action set, and ExpectPlay
 * checks that this set, the running time and a clear screen have returned.
 */
#include "game/ui/GameHold.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/input/ScriptedInput.h"
#include "game/environment/EnvironmentManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/BackKeyController.h"
#include "game/ui/UIManager.h"
#include "game/ui/dialog/DeviceReconnectDialog.h"
#include "game/ui/dialog/ItemGetDialog.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "tests/ExpectedLog.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <functional>
#include <stdexcept>

using ActionSetId = InputSystemManager::ActionSetId;

namespace {

class GameHoldTest : public testing::Test {
protected:
	GameHoldTest() { input->SwitchCurrentActionMap(ActionSetId::Player); }
	~GameHoldTest() override { Time::SetScale(1); }

	ActionSetId Actions() { return input->GetTopPriorityActionSetId(); }
	void ExpectPlay() {
		// Half a second lets the fades run out, since the alphas below must be exactly 0.
		player.Seconds(0.5f);
		EXPECT_EQ(Actions(), ActionSetId::Player);
		EXPECT_TRUE(input->EnabledInputActionSet());
		EXPECT_FALSE(input->PlayerTouch().ForbidTouch());
		EXPECT_EQ(Time::Scale(), 1);
		EXPECT_TRUE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
		EXPECT_EQ(PlayedGame::Find("CommonUIFade/Dark").Get<Image>()->Alpha(), 0);
		EXPECT_EQ(PlayedGame::Find("Fade").Get<CanvasGroup>()->Alpha(), 0);
		EXPECT_FALSE(PlayedGame::Shows("Wall")) << "touches don't reach the game";
	}
	static Ref<GameHold> MakeWindow() { return SceneObject::Create("window")->Add<GameHold>(); }

	PlayedGame player;
	Ref<InputSystemManager> input = InputSystemManager::Instance();
	Ref<UIManager> screens = UIManager::Instance();
};

}

TEST_F(GameHoldTest, AWindowThatIsDestroyedLeavesNothingBehind) {
	// Looks from Tips_Com_001 onwards for a tip that uses the half fade, so that the tip window
	// has this to give back as well.
	auto tip = TIPSDIALOGPARAM::Tips_Com_001;
	while (!TableAccessor::TipsDialogParam()->useHalfFade(tip) && tip < TIPSDIALOGPARAM::None) {
		tip = TIPSDIALOGPARAM::Defs(tip + 1);
	}
	// Declared outside the table because the item's open stores the dialog here and its destroy
	// needs it again.
	Ref<ItemGetDialog> item;
	const struct {
		const char* name;
		std::function<void()> open, destroy;
	} windows[] = {
		{"question", [&] { screens->OpenCommonDialog({.text = "Go home?"}); }, [&] { screens->HideCommonDialog(); }},
		{"name", [&] { screens->OpenInputFieldDialog("Dellby", nullptr, true, true, MsgId::UI_OK); },
		 [&] { screens->HideInputFieldDialog(); }},
		{"tip", [&] { screens->OpenTipsDialog(tip, nullptr); }, [&] { screens->HideTipsDialog(); }},
		{"item",
		 [&] {
			 item = Assets::LoadNow<SceneObject>("Assets/ui/screens/ItemGetDialog.lua")->Copy()->Get<ItemGetDialog>();
			 item->Open(ITEMPARAM::Seed_Ags_01, nullptr, false, true);
		 },
		 [&] { item->Host().Destroy(); }},
	};
	for (const auto& window : windows) {
		for (int frames : {0, 3, 30}) { // as it opens, comes in, and waits for the player
			SCOPED_TRACE(std::string(window.name) + " after " + std::to_string(frames));
			window.open();
			player.Frames(frames);
			// With 0 frames no time has passed since the opening, so the input must be taken
			// within the call itself.
			EXPECT_EQ(Actions(), ActionSetId::UI);
			window.destroy();
			ExpectPlay();
		}
	}
}

TEST_F(GameHoldTest, TheQuestionForAPadLeavesNothingBehindEither) {
	for (int frames : {0, 30}) {
		SCOPED_TRACE(frames);
		const auto dialog = Assets::LoadNow<SceneObject>("Assets/ui/screens/DeviceReconnectDialog.lua")->Copy();
		dialog->Get<DeviceReconnectDialog>()->Open();
		player.Frames(frames);
		EXPECT_EQ(Time::Scale(), 0);
		dialog->Destroy();
		ExpectPlay();
	}
}

TEST_F(GameHoldTest, AWindowThatFailsWhileItOpensIsGone) {
	const auto ask = [&](int32_t picture) { screens->OpenCommonDialog({.text = "Go home?", .picture = picture}); };
	ask(0);
	player.Seconds(0.5f);
	// A question is already on show when the second one fails on a picture number that doesn't
	// exist. The failure must clear the first one's hold too, and a later question must open and
	// close as usual.
	EXPECT_ANY_THROW(ask(1 << 30));
	EXPECT_FALSE(screens->IsShowingCommonDialog());
	ExpectPlay();
	ask(0);
	player.Seconds(0.5f);
	player.Press(PadButton::A);
	ExpectPlay();

	const auto hold = MakeWindow();
	const auto open = [&] {
		// The guard's destructor runs as the exception leaves the lambda. By then the window has
		// taken input, pause, clock and dimming, and all four must go back and the window be
		// switched off.
		const GameHold::Opening opening(*hold);
		hold->TakeInput();
		hold->Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
		hold->StopClock(TimeLockId::UI);
		hold->Dim();
		throw std::runtime_error("no text");
	};
	EXPECT_THROW(open(), std::runtime_error);
	EXPECT_FALSE(hold->Host().IsActive());
	ExpectPlay();
}

TEST_F(GameHoldTest, AQuestionThatIsNeverAnsweredDoesNotPauseTheGameForGood) {
	BackKeyController back;
	ScriptedInput::Press(Key::Escape);
	// The press and the release are each followed by a frame and an update, so that the controller
	// sees both.
	player.Frames(1);
	back.OnUpdate();
	ScriptedInput::Release(Key::Escape);
	player.Frames(1);
	back.OnUpdate();
	EXPECT_EQ(Time::Scale(), 0);
	// The notice takes the place of the back key's question, which thus closes without an answer.
	// The controller has to notice this in its next update, or the time would stay at 0.
	screens->OpenCommonDialog({.text = "It rains.", .type = DialogType::OK, .defaultButton = DialogButton::OK});
	player.Seconds(0.5f);
	player.Press(PadButton::A);
	player.Seconds(0.5f);
	back.OnUpdate();
	EXPECT_EQ(Time::Scale(), 0) << "it asks again";
	player.Seconds(1.2f);
	player.Press(PadButton::A);
	ExpectPlay();
}

TEST_F(GameHoldTest, WindowsMayCloseInAnyOrder) {
	const auto lower = MakeWindow(), upper = MakeWindow();
	lower->TakeInput(ActionSetId::UI);
	upper->TakeInput(ActionSetId::AppQuit);
	// The lower window closes first, and the upper one must keep its AppQuit. When the upper one
	// follows, the result is Player: going back to the UI set it found on opening would revive the
	// input of a window that is gone.
	lower->GiveBack();
	EXPECT_EQ(Actions(), ActionSetId::AppQuit);
	upper->GiveBack();
	EXPECT_EQ(Actions(), ActionSetId::Player);

	upper->TakeInput();
	input->SwitchCurrentActionMap(ActionSetId::Event);
	upper->GiveBack();
	EXPECT_EQ(Actions(), ActionSetId::Event) << "a story has begun meanwhile";
}

TEST_F(GameHoldTest, AFailureKeepsNothingElseFromGoingBack) {
	ExpectedLog log({"stuck"});
	const auto hold = MakeWindow();
	// This way back throws. GiveBack must log the error once and still return the input.
	hold->Take(GameHold::Device, [] { throw std::runtime_error("stuck"); });
	hold->TakeInput();
	hold->GiveBack();
	EXPECT_EQ(Actions(), ActionSetId::Player);
	EXPECT_EQ(log.ErrorCount(), 1);
}

TEST(GameHoldQuitTest, TheGameMayEndWithAWindowOpen) {
	// Outside the block on purpose: the recorder outlives the game and so also catches what is
	// logged while the game shuts down with its windows open.
	LogRecorder log;
	{
		PlayedGame player;
		const auto screens = UIManager::Instance();
		screens->OpenCommonDialog({.text = "Go home?"});
		screens->OpenInputFieldDialog("Dellby", nullptr, true, true, MsgId::UI_OK);
		screens->OpenTipsDialog(TIPSDIALOGPARAM::Tips_Com_001, nullptr);
		const auto alone = SceneObject::Create("window")->Add<GameHold>();
		alone->TakeInput();
		alone->Pause(UIPauseUtil::PauseType::OtherMenu, true, false);
		alone->StopClock(TimeLockId::UI);
		alone->Dim();
		player.Seconds(0.5f);
	}
	// There is no fixture here to set the time going again after the pause that was left open.
	Time::SetScale(1);
	EXPECT_EQ(log.Text(), "");
}
