/*
 * Tests the debug tools inside a started game that draws at 192 by 108: the readout of the game's
 * state, the frame measurements, the boxes over touchable areas, and the settings that are saved
 * and loaded. The tests flip a switch on the debug root or a related singleton, let the game play
 * for a moment where the tool works frame by frame, and then read labels, images or game values.
 */
#include "game/debug/DebugRoot.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Texture.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugGameParam.h"
#include "game/debug/DebugViewActiveTouchArea.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputTouchTarget.h"
#include "tests/services/StartedGame.h"

namespace {

class DebugRootTest : public StartedGame {
protected:
	DebugRootTest() : StartedGame({.picture = true, .width = 192, .height = 108, .seed = 1}) {}

	// Base classes are constructed before members, so the game has started by the time the
	// instance is fetched and dereferenced.
	DebugRoot& root = *DebugRoot::Instance();
};

}

TEST_F(DebugRootTest, TheStateOfTheGameShowsOnlyToWhoAsksForIt) {
	const Ref<Label> left = root.Host().Find("Left")->Get<Label>();
	Play(0.1f);
	EXPECT_FALSE(left->IsEnabled());
	EXPECT_EQ(left->GetText(), "");

	root.SetIsDispInfo(true);
	Play(0.2f);
	EXPECT_TRUE(left->IsEnabled());
	EXPECT_EQ(left->GetText(), "HP / MaxHP : 300 / 300\nWater :0\nIs Locked Loading Fade : False\n");

	// No frame is played after this, so switching off has to hide the label at once.
	root.SetIsDispInfo(false);
	EXPECT_FALSE(left->IsEnabled());
}

TEST_F(DebugRootTest, FramesAreMeasuredFromStartToStop) {
	SceneObject::Create("Eye")->Add<Camera>();
	root.StartMeasureFps();
	root.StartMeasureGpuFt();
	const Owned<RenderTexture> seen(new RenderTexture(192, 108));
	// Something must be drawn for the GPU time to exceed 0, hence the camera and the captures. The
	// expected rate of 10 is 1 / 0.1, from steps of 0.1 s.
	for (int i = 0; i < 3; i++) {
		Play(0.1f);
		Picture::Capture(*seen);
	}
	Play(0.1f);
	EXPECT_NEAR(root.StopMeasureFps(), 10, 0.01f);
	EXPECT_GT(root.StopMeasureGpuFt(), 0);
	EXPECT_FALSE(root.IsMeasureFps() || root.IsMeasureGpuFt());
}

TEST_F(DebugRootTest, ABoxLiesOverWhatTakesTouches) {
	const Ref<SceneObject> screen = SceneObject::Create("Screen");
	screen->Add<Canvas>();
	const Ref<Image> button = SceneObject::Create("Button", screen)->Add<Image>();
	button->Rectangle().SetSize({300, 100});
	button->Rectangle().SetAnchoredPosition({200, 50});
	button->SetTouchable(true);
	// The order is left, bottom, right, top. Positive values shrink the area and negative ones
	// extend it: the width is 300 - 10 - 30 = 260 and the height 100 - 20 + 40 = 120. The centre
	// moves by (10 - 30) / 2 = -10 and (20 + 40) / 2 = 30, from (200, 50) to (190, 80).
	button->SetTouchPadding({10, 20, 30, -40});
	const Ref<InputTouchTarget> target = button->Host().Add<InputTouchTarget>();

	const auto view = DebugViewActiveTouchArea::Instance();
	// Looks the box up anew at each call, as boxes come and go between frames. An inactive one
	// counts as none.
	const auto box = [&]() -> Ref<Image> { // the first is the one that all are copied from
		const SceneObject& canvas = view->Host();
		return canvas.ChildCount() > 1 && canvas.Child(1).IsActive() ? canvas.Child(1).Get<Image>() : nullptr;
	};
	Play(0.1f);
	EXPECT_FALSE(box());

	view->ViewTouchArea();
	Play(0.1f);
	ASSERT_TRUE(box());
	EXPECT_EQ(box()->Rectangle().Size(), Vector2(260, 120));
	EXPECT_EQ(box()->Rectangle().AnchoredPosition(), Vector2(190, 80));
	EXPECT_EQ(box()->GetColor(), Color(1, 0, 0, 0.3f));
	EXPECT_EQ(box()->Host().GetBelow<Label>()->GetText(), "Button (Screen/Button)");

	target->SetIgnoreLayerOrder(true);
	Play(0.1f);
	EXPECT_EQ(box()->GetColor(), Color(0, 0, 1, 0.3f));

	const Ref<CanvasGroup> group = screen->Add<CanvasGroup>();
	group->SetTouchable(false);
	Play(0.1f);
	EXPECT_FALSE(box());
	group->SetTouchable(true);
	Play(0.1f);
	EXPECT_TRUE(box());

	target->SetActiveTouch(false);
	Play(0.1f);
	EXPECT_FALSE(box());
}

TEST_F(DebugRootTest, ADevelopersSettingsComeBack) {
	GameInfo& game = *GameInfo::Instance();
	game.SetTime(9, 30);
	DebugGameParam::LoadDebugParam(); // nothing was chosen yet
	EXPECT_EQ(game.Time(), TimeInfo(9, 30));

	game.PlayerInfo().DEBUG_IgnoreBreakDown = true;
	root.SetIsDispInfo(false);
	root.DebugGameParam()->SetHour(14);
	DebugGameParam::SaveDebugParam();
	// Both values are turned round after saving, so the checks below can only pass if loading
	// brings the saved ones back. The saved hour also replaces 9:30 by 14:00.
	game.PlayerInfo().DEBUG_IgnoreBreakDown = false;
	root.SetIsDispInfo(true);

	DebugGameParam::LoadDebugParam();
	EXPECT_TRUE(game.PlayerInfo().DEBUG_IgnoreBreakDown);
	EXPECT_FALSE(root.IsDispInfo());
	EXPECT_EQ(game.Time(), TimeInfo(14, 0));
}
