/*
 * Checks what hides the world and stops its time: pauses with their still picture, fades, the
 * wipe, and the loading screen with its tips and clock. The tests call the managers directly, step
 * the game by frames or seconds, and compare the managers' flags with the objects on show and with
 * whether there is a main camera. These covers overlap, so several tests put one over another and
 * check which state is left when one of them ends. The time scale is shared by all of them, and
 * screens must go on moving while it is 0.
 */
#include "engine/animation/Animator.h"
#include "engine/assets/ContentValue.h"
#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Picture.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/Texture.h"
#include "game/core/state/GameInfo.h"
#include "game/event/talk/BustUpFade.h"
#include "game/mine/MineManager.h"
#include "game/player/PlayerManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

using PauseType = UIPauseUtil::PauseType;
using LoadingType = ILoadingScreen::LoadingType;
using ActionSetId = InputSystemManager::ActionSetId;

namespace {

// A village with a camera, a player before it, and the screens that cover it.
class FlowTest : public testing::Test {
protected:
	FlowTest() { GoTo(SCENE::Title_BackGround); }
	// Some tests end with the time scale still at 0, and it is static state that doesn't belong to
	// the fixture.
	~FlowTest() override { Time::SetScale(1); }

	void GoTo(SCENE::Defs scene) {
		// The loading task isn't awaited; the four frames that follow give it the time to finish.
		scene::SceneChanger::Instance()->LoadSceneSingleAsync(scene).Forget();
		player.Frames(4);
	}
	static float Cover() { return PlayedGame::Find("Fade").Get<CanvasGroup>()->Alpha(); }
	static bool IsWorldDrawn() { return bool(Camera::Main()); }

	// Members are initialised in the order of their declaration, so the game must stand before the
	// managers below are asked for.
	PlayedGame player;
	Ref<UIPauseUtil> pause = UIManager::Instance()->UIPauseUtil();
	IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
	ILoadingScreen& loading = AlwaysOnDisplayUIContainer::LoadingScreen();
	IWipeManager& wipe = AlwaysOnDisplayUIContainer::WipeManager();
};

}

TEST_F(FlowTest, AMenuStopsTheGameAndShowsItsPicture) {
	UIManager::Instance()->StartIngame();
	// For each kind of pause: the sorting order its canvas must take, and whether its picture is
	// coloured.
	struct {
		PauseType type;
		int order;
		bool tinted;
	} const menus[] = {{PauseType::BustUp, 190, false},    {PauseType::Ingame, 190, false},
					   {PauseType::ItemStrage, 390, true}, {PauseType::MainMenu, 380, true},
					   {PauseType::Option, 380, false},    {PauseType::OptionTitle, 500, true},
					   {PauseType::OtherMenu, 390, true}};
	for (const auto& menu : menus) {
		SCOPED_TRACE(int(menu.type));
		pause->Pause(menu.type, true, true);
		EXPECT_TRUE(pause->IsPause());
		EXPECT_EQ(Time::Scale(), 0);
		EXPECT_FALSE(pause->FadeImageShowed()) << "the picture comes when this frame has been drawn";
		player.Frames(2);
		EXPECT_TRUE(pause->FadeImageShowed());
		EXPECT_FALSE(IsWorldDrawn());
		EXPECT_FALSE(UIIngame::Instance()->IsActiveFieldBtns());
		EXPECT_EQ(pause->Host().Get<Canvas>()->SortingOrder(), menu.order);
		const Color tint = pause->Host().Get<Image>()->GetColor();
		// The alpha is set to 1 before the comparison, so a translucent white still counts as
		// untinted.
		EXPECT_EQ(tint.WithAlpha(1) != Color::White, menu.tinted);

		pause->UnPause();
		// No frame passes after UnPause: the flags, the time, the camera and the field buttons
		// must all be back at once.
		EXPECT_FALSE(pause->IsPause() || pause->IsInvoking() || pause->FadeImageShowed());
		EXPECT_EQ(Time::Scale(), 1);
		EXPECT_TRUE(IsWorldDrawn());
		EXPECT_TRUE(UIIngame::Instance()->IsActiveFieldBtns());
	}
}

TEST_F(FlowTest, AMenusPictureIsNotStretchedWithTheWindow) {
	pause->Pause(PauseType::MainMenu, true, true);
	player.Frames(2);
	Picture::Resize(900, 900); // the player resizes the window
	player.Frames(1);
	const Sprite& picture = *pause->Host().Get<Image>()->GetSprite();
	// The window is square now, so the sprite must be a square as high as the whole picture. Of a
	// picture of 1600 by 900 it would show 900 by 900 instead of squeezing the full width into the
	// window.
	EXPECT_EQ(picture.Size(), Vector2::One * float(picture.Picture()->Height()));
}

TEST_F(FlowTest, TheWorldIsDrawnUntilItsPictureShowsHoweverSlowTheFrames) {
	pause->Pause(PauseType::MainMenu, true, false);
	pause->Fade->FadeOut(0.1f, util::anim::Easing::Linear);
	// One frame of 0.2 s is longer than the whole fade of 0.1 s, so the fade can run out before
	// there is a picture. The camera must stay until the picture can take its place, and both
	// change in the second frame.
	player.Frames(1, 0.2f);
	EXPECT_TRUE(IsWorldDrawn() && !pause->FadeImageShowed()) << "else the view would be black";
	player.Frames(1, 0.2f);
	EXPECT_TRUE(!IsWorldDrawn() && pause->FadeImageShowed());
}

TEST_F(FlowTest, TheFirstToGoOnEndsEveryPause) {
	pause->Pause(PauseType::OtherMenu, true, true);
	pause->Pause(PauseType::MainMenu, true, true);
	// Pauses aren't counted: one UnPause ends both. The five frames give a picture that was asked
	// for earlier the chance to turn up wrongly.
	pause->UnPause();
	player.Frames(5);
	EXPECT_FALSE(pause->IsPause());
	EXPECT_FALSE(pause->FadeImageShowed()) << "a picture that was still to come";
	EXPECT_TRUE(IsWorldDrawn());
	EXPECT_EQ(Time::Scale(), 1);
}

TEST_F(FlowTest, APauseWaitsForThePlayersMotionUntilItIsNoLongerWanted) {
	// The trigger leads from any state to 'Lie' with a fade of 0.4 s, and that transition is what
	// the pause has to wait for. The check after 0.2 s falls within the fade, and another 0.4 s
	// carries the game past its end.
	AnimatorGraph graph(ContentFile::Parse(R"(
		Triggers { 'Fall' }
		Clip 'lie' { length = 2 }
		Layer 'Body' { State 'Stand' {}, State 'Lie' { clip = 'lie' }, Any { To 'Lie' { when = 'Fall', fade = 0.4 } } })",
										   "graph"));
	auto animator = SceneObject::Create("farmer")->Add<Animator>();
	animator->SetGraph(&graph);
	PlayerManager::Instance()->RegisterPlayer(&animator->Host());
	player.Frames(2);
	// In the first round the pause is called off while it still waits. Its task must finish all
	// the same, without stopping the game afterwards.
	for (bool isWanted : {false, true}) {
		animator->Play("Stand");
		animator->SetTrigger("Fall");
		player.Frames(2);
		ASSERT_TRUE(animator->IsInTransitionFromAny());
		auto pausing = pause->PauseAsync(PauseType::OtherMenu, false, true);
		player.Seconds(0.2f);
		EXPECT_TRUE(pause->IsInvoking());
		EXPECT_FALSE(pause->IsPause());
		if (!isWanted) pause->UnPause();
		player.Seconds(0.4f);
		EXPECT_TRUE(pausing.IsDone());
		EXPECT_EQ(pause->IsPause(), isWanted);
		EXPECT_EQ(Time::Scale(), isWanted ? 0 : 1);
		pause->UnPause();
	}
	// The animator was handed the address of the local graph, so its object is destroyed at once,
	// before the graph goes out of scope.
	animator->Host().DestroyNow();
}

TEST_F(FlowTest, ATalkStopsTheWorldButNotTheTime) {
	// Unlike Pause, PauseCommon leaves the time scale at 1 and the camera on, though it counts as
	// a pause and shows its picture.
	pause->PauseCommon(PauseType::BustUp, true, false);
	player.Frames(2);
	EXPECT_TRUE(pause->IsPause());
	EXPECT_TRUE(pause->FadeImageShowed());
	EXPECT_TRUE(IsWorldDrawn());
	EXPECT_EQ(Time::Scale(), 1);
	pause->UnPauseCommon();
	EXPECT_FALSE(pause->IsPause());
}

TEST_F(FlowTest, FadesCoverTheScreenWhileTheGameStandsStill) {
	Time::SetScale(0);
	// The column half is the cover after 0.24 s, about the middle of a fade of 0.5 s, and end is
	// the cover after 0.54 s. HalfOut goes only up to 0.5, so its middle is 0.25. A fade of no
	// length is finished at once and has its end value at both times. The rows run in order, each
	// In after the Out whose cover it takes away.
	struct {
		FadeType type;
		float duration, half, end;
		bool shows;
	} const fades[] = {{FadeType::Out, 0.5f, 0.5f, 1, true},
					   {FadeType::In, 0.5f, 0.5f, 0, false},
					   {FadeType::HalfOut, 0.5f, 0.25f, 0.5f, true},
					   {FadeType::HalfIn, 0.5f, 0.25f, 0, false},
					   {FadeType::Out, 0, 1, 1, true},
					   {FadeType::In, 0, 0, 0, false}};
	for (const auto& one : fades) {
		SCOPED_TRACE(int(one.type));
		auto task = fade.PlayWhiteFadeSimple(one.duration, one.type);
		EXPECT_EQ(fade.IsFinish(), one.duration == 0);
		player.Seconds(0.24f);
		EXPECT_NEAR(Cover(), one.half, 0.04f);
		player.Seconds(0.3f);
		EXPECT_TRUE(task.IsDone());
		EXPECT_TRUE(fade.IsFinish());
		EXPECT_EQ(Cover(), one.end);
		EXPECT_EQ(fade.IsBlackout(), one.end > 0);
		EXPECT_EQ(fade.Transform().Child(0).IsActive(), one.shows);
	}
	fade.PlayFadeSimple(0, FadeType::Out, Color(1, 0, 0)).Forget();
	EXPECT_EQ(fade.Transform().GetBelow<Image>()->GetColor(), Color(1, 0, 0));
}

TEST_F(FlowTest, ALaterFadeTakesTheScreenOver) {
	fade.PlayBlackFadeSimple(0, FadeType::Out).Forget();
	auto in = fade.PlayBlackFadeSimple(0.4f, FadeType::In);
	player.Seconds(0.2f);
	// The first fade is halfway through its 0.4 s here. After another 0.24 s it would have been
	// over, while the new one still has 0.06 s to go, so a finished state at that point would come
	// from the wrong fade. The replaced task must still complete, or whoever awaits it would hang.
	fade.PlayBlackFadeSimple(0.3f, FadeType::Out).Forget();
	player.Seconds(0.24f);
	EXPECT_TRUE(in.IsDone());
	EXPECT_FALSE(fade.IsFinish());
	player.Seconds(0.1f);
	EXPECT_TRUE(fade.IsFinish());
	EXPECT_EQ(Cover(), 1);
	EXPECT_TRUE(fade.Transform().Child(0).IsActive());
}

TEST_F(FlowTest, AWipeCoversAndUncoversWhileTheGameStandsStill) {
	Time::SetScale(0);
	auto in = wipe.PlayWipeIn();
	EXPECT_TRUE(wipe.IsPlaying());
	player.Seconds(1);
	EXPECT_TRUE(in.IsDone());
	EXPECT_TRUE(wipe.EnableWipe());
	auto out = wipe.PlayWipeOut();
	EXPECT_FALSE(out.IsDone());
	player.Seconds(1);
	EXPECT_TRUE(out.IsDone());
	EXPECT_FALSE(wipe.EnableWipe());

	const SceneObject& hedge = PlayedGame::Find("Wipe/Front");
	// SyncWipe puts the wipe straight into its covered or open state without playing it.
	wipe.SyncWipe(true);
	EXPECT_TRUE(wipe.EnableWipe());
	EXPECT_FALSE(wipe.IsPlaying());
	EXPECT_EQ(hedge.LocalPosition().x, 0) << "it stands over the screen";
	wipe.SyncWipe(false);
	EXPECT_FALSE(wipe.EnableWipe());
}

// From an open menu to another place and back to the game.
TEST_F(FlowTest, PlacesChangeBehindTheLoadingScreenWhileTheGameIsPaused) {
	auto input = InputSystemManager::Instance();
	input->SwitchCurrentActionMap(ActionSetId::Player);
	pause->Pause(PauseType::OtherMenu, true, false);
	player.Frames(3);
	fade.PlayBlackFadeSimple(0.2f, FadeType::Out).Forget();
	player.Seconds(0.3f);

	loading.SetTipsId(TIPSDIALOGPARAM::GoIngame_002);
	auto opening = loading.Open();
	EXPECT_TRUE(loading.IsOpen());
	EXPECT_TRUE(loading.Open().IsDone()) << "it is open already";
	player.Seconds(0.5f);
	EXPECT_TRUE(opening.IsDone());
	EXPECT_TRUE(PlayedGame::Shows("Tip"));
	EXPECT_FALSE(IsWorldDrawn());
	// The change is accepted while the loading screen holds the input, but it takes effect only
	// once the screen has closed, as the check after the closing shows.
	input->SwitchCurrentActionMap(ActionSetId::Event);
	EXPECT_EQ(input->GetTopPriorityActionSetId(), ActionSetId::UI) << "nobody else takes the input";

	GoTo(SCENE::PlayerScene);
	EXPECT_TRUE(Scene::Find("PlayerScene"));
	EXPECT_FALSE(Scene::Find("Title_BackGround"));

	auto closing = loading.Close();
	player.Seconds(0.2f);
	EXPECT_FALSE(closing.IsDone());
	player.Seconds(0.3f);
	EXPECT_TRUE(closing.IsDone());
	// Closing also clears the black fade that was put up before the loading screen opened.
	EXPECT_FALSE(loading.IsOpen() || fade.IsBlackout() || PlayedGame::Shows("General"));
	EXPECT_TRUE(IsWorldDrawn());
	EXPECT_EQ(input->GetTopPriorityActionSetId(), ActionSetId::Event);
	EXPECT_EQ(Time::Scale(), 0) << "the menu is still open";
	pause->UnPause();
	EXPECT_EQ(Time::Scale(), 1);
}

TEST_F(FlowTest, EachLoadingScreenSettlesTheNextTip) {
	TipsInfo& tips = GameInfo::Instance()->TipsInfo();
	tips.Initialize();
	auto open = [&] {
		loading.Open().Forget();
		player.Seconds(0.5f);
		const std::string title = PlayedGame::Shows("Tip") ? PlayedGame::TextOf("Tip/Card/Sign") : "";
		loading.SetLoadingType(LoadingType::Title);
		EXPECT_TRUE(loading.Close().IsDone()) << "for the title, at once";
		player.Seconds(0.5f);
		return title;
	};
	// A loading screen shows the tip that the one before it has settled, so the first one after
	// Initialize has none to show.
	EXPECT_EQ(open(), "");
	const std::string first = open();
	EXPECT_NE(first, "");
	const std::string second = open();
	EXPECT_NE(second, "") << "some tips are known from the start";
	EXPECT_NE(second, first);
}

TEST_F(FlowTest, TheWayIntoTheMineTakesItsTime) {
	// The start plus the way gives what the clock must show in the end. 14:45 and 3:30 make 18:15,
	// shown as 06:15 PM on the same day; 22:00 and 3:00 make 01:00 AM of the next day. Midnight
	// reads 12:00 AM and belongs to the new day.
	struct {
		TimeInfo start, way;
		const char *date, *time, *half;
	} const ways[] = {{{14, 45}, {3, 30}, "5th", "06:15", "PM"},
					  {{22, 0}, {3, 0}, "6th", "01:00", "AM"},
					  {{22, 0}, {2, 0}, "6th", "12:00", "AM"},
					  {{23, 0}, {2, 0}, "6th", "01:00", "AM"},
					  {{9, 0}, {0, 0}, "5th", "09:00", "AM"}};
	GameInfo& game = *GameInfo::Instance();
	for (const auto& way : ways) {
		SCOPED_TRACE(way.time);
		// Days count from 0 here, so day 4 is shown as the 5th.
		game.SetDate(1, 4);
		game.SetTime(way.start._hour, way.start._minute);
		MineManager::Instance()->OnEnterExitElapseHour = way.way._hour;
		MineManager::Instance()->OnEnterExitElapseMinute = way.way._minute;
		loading.SetLoadingType(LoadingType::Mine);
		loading.Open().Forget();
		player.Seconds(0.5f);
		EXPECT_EQ(PlayedGame::TextOf("WayClock/Date"), "5th");
		// A clock that read the date anew would start from the 6th now. The first row still
		// expects the 5th, so the clock must reckon from the date at its opening.
		game.SetDate(1, 5); // the game's own clock may be there before this one
		auto closing = loading.Close();
		// The clock must have arrived after 1.7 s and still be on show, so that the player can
		// read it before the screen goes.
		player.Seconds(1.7f);
		EXPECT_EQ(PlayedGame::TextOf("WayClock/Date"), way.date);
		EXPECT_EQ(PlayedGame::TextOf("WayClock/Time"), way.time);
		EXPECT_EQ(PlayedGame::TextOf("WayClock/Half"), way.half);
		EXPECT_TRUE(PlayedGame::Shows("WayClock"));
		player.Seconds(0.9f);
		EXPECT_TRUE(closing.IsDone());
	}
}
