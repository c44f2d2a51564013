/*
 * Plays a scripted session and checks where the main camera ends up, by comparing its position
 * with the player's or with one noted earlier. The fixture starts the session and lets it settle;
 * a test then feeds in input or gives orders through the event camera controller, lets game time
 * pass and measures again. Tests that give such orders switch to the Fixed mode first. One test
 * leaves the main camera alone and drives a follow camera of its own by hand.
 */
#include "engine/picture/Camera.h"
#include "engine/animation/Path.h"
#include "engine/input/ScriptedInput.h"
#include "engine/script/Script.h"
#include "engine/world/World.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/talk/BustUpFade.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/player/camera/FreeCameraBehavior.h"
#include "game/player/camera/IEventCameraController.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "masterdata/CameraPathSettings.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

namespace {

using cam::CameraMode;
using cam::Easing;

Vector3 Eye() { return CameraManager::Instance()->MainCameraTransform().Position(); }
float Distance() { return (Eye() - Playtester::Position()).Length(); }
cam::IEventCameraController& Director() { return CameraManager::Instance()->EventCameraController(); }

class CameraTest : public testing::Test {
protected:
	CameraTest() { game.Seconds(1); }
	void AwaitRest() {
		// A frame runs before the first look at IsAnimating, so that an order given just before
		// has a chance to start.
		game.Frames(1);
		game.WaitUntil("the camera rests", [] { return !Director().IsAnimating(); }, 5);
	}

	PlayedGame game{FieldStart::Parse("Ft_testmode,Rainy,at=-38/-3")};
};

}

TEST_F(CameraTest, FollowsFromTheSouthAndNeverTurns) {
	const Vector3 offset = Eye() - game.Position();
	EXPECT_NEAR(offset.x, 0, 0.01f);
	EXPECT_GT(offset.z, 3);
	game.SetDevice(Playtester::Device::Pad);
	ScriptedInput::Push(game.Pad(), PadStick::RightStick, {1, 0});
	game.Push({1, 0}, 1);
	game.Seconds(2);
	EXPECT_LT((Eye() - game.Position() - offset).Length(), 0.1f);
}

TEST_F(CameraTest, ZoomsByWheelPinchAndStickWithinItsLimits) {
	// Feeds in one kind of input for two seconds, then releases both fingers and the stick,
	// whichever was in use, so that the next gesture doesn't start on top of this one. The
	// distance is read once the zoom has settled.
	const auto after = [&](auto eachFrame) {
		for (const double begin = game.Now(); game.Now() < begin + 2;) {
			eachFrame(float(game.Now() - begin));
			game.Frames(1);
		}
		ScriptedInput::Lift(0);
		ScriptedInput::Lift(1);
		ScriptedInput::Push(game.Pad(), PadStick::RightStick, {});
		game.Seconds(1.5f);
		return Distance();
	};
	const float usual = Distance();
	const Vector3 stood = game.Position();
	const float nearest = after([](float) { ScriptedInput::Pinch({960, 540}, 40); });
	const float farthest = after([](float seconds) {
		// The fingers start 1200 apart and close in by 550 a second, so they end about 100 apart,
		// at 910 and 1010, without crossing.
		ScriptedInput::Touch(0, {360 + 275 * seconds, 540});
		ScriptedInput::Touch(1, {1560 - 275 * seconds, 540});
	});
	EXPECT_LT(nearest, usual - 1);
	EXPECT_GT(farthest, usual + 1);
	EXPECT_NEAR(after([&](float) { ScriptedInput::Push(game.Pad(), PadStick::RightStick, {0, 1}); }), nearest, 0.2f);
	EXPECT_LT((game.Position() - stood).Length(), 0.1f);
}

TEST_F(CameraTest, ASceneTakesItAwayAndGivesItBack) {
	const Vector3 before = Eye(), there = {-30, 9, 10};
	Director().SwitchCameraMode(CameraMode::Fixed);
	Director().AnimPositionRotate(there, {20, 200, 0}, 1, Easing::EaseInOutSine);
	game.Seconds(0.5f);
	// EaseInOutSine is at one half at half time, so the eye should be about midway.
	EXPECT_LT((Eye() - Lerp(before, there, 0.5f)).Length(), 0.8f);
	AwaitRest();
	EXPECT_LT((Eye() - there).Length(), 0.01f);

	Director().MoveCameraLastFreeCameraPos(0.5f, Easing::EaseOutQuad);
	AwaitRest();
	EXPECT_LT((Eye() - before).Length(), 0.05f);
	// The eye is already home while the mode is still Fixed, so handing control back must not make
	// it jump.
	Director().BackFreeCamera();
	game.Frames(5);
	EXPECT_EQ(CameraManager::Instance()->CameraMode(), CameraMode::OverrHead);
	EXPECT_LT((Eye() - before).Length(), 0.05f);
}

TEST_F(CameraTest, ASecondTrackEndsTheFirst) {
	const std::size_t tracks = World::FindAll<PathTrack>().size();
	Director().SwitchCameraMode(CameraMode::Fixed);
	Director().StartTrackPath(CAMERAPATHSETTINGS::main_01_03_test, 10, Easing::Linear);
	game.Seconds(0.5f);
	// The first track has 9.5 of its 10 seconds left here. After 1.2 more seconds the second has
	// run its one second, so the eye stands at its end unless the first still pulls at it.
	Director().StartTrackPath(CAMERAPATHSETTINGS::main01_032_CameraTrackPath, 1, Easing::Linear);
	game.Seconds(1.2f);
	EXPECT_LT((Eye() - Vector3(-56, 7, 2)).Length(), 0.1f);
	// A track of no duration is over within a few frames, and then no PathTrack of the replaced
	// ones may be left.
	Director().StartTrackPath(CAMERAPATHSETTINGS::main_01_03_test, 0, Easing::Linear);
	game.Frames(3);
	EXPECT_EQ(World::FindAll<PathTrack>().size(), tracks);
}

TEST_F(CameraTest, OrbitsToThePlayersFaceAndShakesAboutItsRest) {
	const SceneObject& player = *PlayerManager::Instance()->PlayerObject();
	Director().SwitchCameraMode(CameraMode::Fixed);
	Director().AttachPlayer();
	for (const float yaw : {180.0f, 90.0f, 0.0f}) {
		Director().AnimMoveAroundTargetWithToDistance({yaw, 20, 0}, 0.5f, Easing::Linear, {}, false, 4);
		AwaitRest();
		const Vector3 offset = Eye() - player.Position();
		// Yaw counts from the player's back, so 180 is before the face. DeltaAngle makes -180 and
		// 180 equal.
		EXPECT_NEAR(DeltaAngle(yaw, SignedAngle(-player.Forward(), offset.Flat(), Vector3::Up)), 0, 1) << yaw;
		// At distance 4 and pitch 20 the level part is about 3.76 and the rise about 1.37.
		EXPECT_NEAR(offset.Flat().Length(), 4 * std::cos(20 * DegreesToRadians), 0.05f) << yaw;
		EXPECT_GT(offset.y, 1.3f) << yaw;
	}

	const Vector3 rest = Eye();
	Director().PlayCameraShakeAnimation(cam::CameraShakeAnimationType::ShakePosHorizontal, 0.3f, 1, 1);
	game.Seconds(0.25f);
	EXPECT_NEAR((Eye() - rest).Length(), 0.3f, 0.02f);
	game.Seconds(1);
	EXPECT_LT((Eye() - rest).Length(), 0.001f);
}

TEST_F(CameraTest, ScenesShakeItAtAnyFrameRate) {
	Director().SwitchCameraMode(CameraMode::Fixed);
	const Vector3 rest = Eye();
	for (const int rate : {30, 60, 144}) {
		float farthest = 0;
		Kestle::Lua::LuaManager::Instance()->Interpreter().Run("require('Camera').Shakes()", "test");
		// A quarter second is 7, 15 or 36 frames. The largest offset counts, since a single frame
		// may fall near the rest.
		for (int frame = 0; frame < rate / 4; frame++) {
			game.Frames(1, 1 / float(rate));
			farthest = Max(farthest, (Eye() - rest).Length());
		}
		EXPECT_GT(farthest, 0.06f) << rate;
	}
}

TEST_F(CameraTest, APlainFollowCameraOrbitsByStickAndSwingsBehindAndAbove) {
	struct Lens : cam::FreeCameraBehavior {
		using FreeCameraBehavior::_zoomValue;
		using FreeCameraBehavior::FreeCameraBehavior;
	};
	SceneObject& player = *PlayerManager::Instance()->PlayerObject();
	const Ref<SceneObject> eye = SceneObject::Create("Eye");
	Lens lens(*eye);
	lens.AttachFollowTarget(&player);
	cam::CameraModel& model = lens.FieldCameraModel();
	const auto side = [&] { return (eye->Position() - player.Position()).Flat().Normalized(); };
	const auto glide = [&] {
		// One pass runs even if IsAnimating is still false, so that a swing only just set up can
		// begin.
		for (int frame = 0; frame == 0 || lens.IsAnimating(); frame++) {
			lens.LookAtLateFixedUpdate();
			lens.ExternalUpdate(0.05f);
		}
	};

	model.YawMax = 30;
	lens.RotateYawPitch({-0.5f, 1}); // from 180 degrees
	EXPECT_FLOAT_EQ(lens.CurrentYaw(), 30);
	EXPECT_FLOAT_EQ(lens.CurrentPitch(), model.PitchMax);
	lens.RotateYawPitch({0.1f, -0.1f});
	// The step of 0.11 times PitchSpeed is taken from the clamped pitch, not from where the first
	// input would have led.
	EXPECT_FLOAT_EQ(lens.CurrentPitch(), model.PitchMax - 0.11f * model.PitchSpeed);

	model.Distance = 8;
	lens.UpdateZoomRate();
	EXPECT_FLOAT_EQ(lens._zoomValue, 13.0f / 8);
	lens.ResetCameraAnimationSetting();
	glide();
	// Two level unit vectors cancel out only when opposed, so the eye is straight behind the
	// player.
	EXPECT_LT((side() + player.Forward()).Length(), 0.01f);
	EXPECT_FLOAT_EQ(lens.CurrentPitch(), model.IniPitchAngle);
	EXPECT_FLOAT_EQ(lens.CurrentDistance(), 8);
	lens.TopCameraAnimationSetting();
	glide();
	EXPECT_LT((side() + player.Forward()).Length(), 0.01f);
	EXPECT_FLOAT_EQ(lens.CurrentPitch(), model.PitchMax);
}

TEST_F(CameraTest, ACrossFadeLeavesNoPictureOverTheGame) {
	const BustUpFade& fade = *UIManager::Instance()->UIPauseUtil()->Fade;
	Director().SwitchCameraMode(CameraMode::Fixed);
	Director().SetCrossFadeReady(0.5f, Easing::Linear);
	game.Frames(2);
	Director().SetPosition({-30, 9, 10});
	game.Seconds(0.2f);
	EXPECT_FALSE(fade.FadeEnd());
	game.Seconds(0.5f);
	EXPECT_TRUE(fade.FadeEnd());
	EXPECT_TRUE(CameraManager::Instance()->MainCamera()->IsEnabled());
}
