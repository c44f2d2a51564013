/*
 * Plays the game through taps, drags, sticks and keys and checks where the player ends up, in
 * which state, and which event runs. A test starts a session at a chosen place, feeds in input,
 * lets game time pass and reads the outcome from the game's singletons. The helpers at the top
 * tell when the player is under control again, click through whatever holds them and carry out a
 * whole talk. Outdoors x falls toward the right of the screen and z grows toward its lower edge,
 * which explains the signs in the expectations.
 */
#include "engine/input/ScriptedInput.h"
#include "engine/physics/Physics.h"
#include "engine/picture/Camera.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"
#include "game/chara/npc/NpcInfo.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/field/grass/GrassInfo.h"
#include "game/gimmick/tree/Tree.h"
#include "game/player/HpCostController.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/PlayerInputController.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIVirtualPad.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/EventList.h"
#include "tests/ParameterNames.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <map>
#include <random>

namespace {

using Device = Playtester::Device;

// Looked up at each call rather than kept, since some tests make the game load the player again.
chara::Player& ThePlayer() { return *PlayerManager::Instance()->Player(); }
PlayerInfo& Profile() { return GameInfo::Instance()->PlayerInfo(); }
bool IsEventRunning() { return evet::EventManager::Instance()->EventIsRunning(); }
// Rooms share one coordinate space with the village but lie far off in z: the bed is near z 295,
// while the outdoor places used here stay below 60.
bool IsIndoors() { return Playtester::Position().z > 200; }
float DistanceTo(Vector3 place) { return (place - Playtester::Position()).Flat().Length(); }

// The end of an event alone is not enough: a change of map, the work at the end of a day or a
// black screen can still keep the player from acting. The tests wait for all of them to be over
// before they steer again.
bool IsFree() {
	return !IsEventRunning() && !PartMapManager::Instance()->IsRunning() &&
		   !EnvironmentManager::Instance()->IsRunningOnDayFinishTask() &&
		   !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout() && ThePlayer().IsWaitingOrMoving();
}

// Confirms only when a wait of up to one second has not set the player free, so nothing is pressed
// if they are free already. After 40 tries it gives up. The assertion leaves just this helper; the
// calling test records the failure and goes on.
void SitThrough(PlayedGame& game) {
	for (int tries = 0; tries < 40 && !game.Within(1, IsFree); tries++) game.Confirm();
	ASSERT_TRUE(IsFree());
}

// Waiting for the event to begin matters, because SitThrough would otherwise find the player still
// free and return before the talk. The flag at the end shows that it was this villager who was
// spoken to.
void TalkTo(PlayedGame& game, std::string_view name, NPCNOTEPARAM::Defs villager) {
	game.Use(name);
	game.WaitUntil("the talk begins", IsEventRunning);
	SitThrough(game);
	EXPECT_TRUE(GameInfo::Instance()->NpcInfo().GetTalked(villager)) << name;
}

class WalkingByDevice : public testing::TestWithParam<Device> {};

}

TEST_P(WalkingByDevice, FromTheBedToTheJettyAndTheTops) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,day=2,9:00,at=1/295.6"));
	game.SetDevice(GetParam());
	game.WalkTo({0, 0, 298.5f});
	// By touch the door is used by name, while the other devices push toward the lower edge of the
	// screen and so walk through it.
	if (GetParam() == Device::Touch)
		game.Use("Door");
	else
		game.Push({0, -1}, 0.6f);
	// Being outside is not enough, as the picture may still be black; the next walk needs a player
	// who can be steered.
	game.WaitUntil("the player is outside", [] { return !IsIndoors() && IsFree(); });

	game.WalkTo({54, 2, 0}); // by the road, since a tap beside the mailbox may open it
	game.WalkTo({-50, 0.6f, 58});
	TalkTo(game, "Eskil", NPCNOTEPARAM::Unq_11);
	game.WalkTo({-23.4f, 7, -52});
	if (GetParam() != Device::Touch) game.WalkTo({-23.4f, 7, -53.2f}, 0.3f); // before her bench
	TalkTo(game, "Winnie", NPCNOTEPARAM::Unq_12);
	EXPECT_NEAR(game.Position().y, 7, 0.3f);
}

INSTANTIATE_TEST_SUITE_P(Walking, WalkingByDevice, testing::Values(Device::Touch, Device::Pad, Device::Keyboard),
						 BY_NAME);

TEST(Walking, TheFigureAnswersAtOnceAndRunsAtItsPace) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-33/-2"));
	game.Seconds(0.5f);
	const Vector3 start = game.Position();
	ScriptedInput::Push(game.Pad(), PadStick::LeftStick, {1, 0});
	game.Frames(1);
	EXPECT_EQ(ThePlayer().CurrentState(), ACTIONSTATEID::Move);
	// The first second is left out of the measurement, so that the start doesn't lower the pace.
	// The stick stays pushed, and the next second should cover about 4.5 metres.
	game.Seconds(1);
	const Vector3 underWay = game.Position();
	game.Seconds(1);
	EXPECT_NEAR(underWay.x - game.Position().x, 4.5f, 0.2f); // right on the screen is east
	EXPECT_NEAR(game.Position().z, start.z, 0.2f);
}

TEST(Walking, ATapOnAFarTreeWalksThereAndUsesIt) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,at=54/-17"));
	game.Seconds(1);
	const auto trees = World::FindAll<Tree>();
	const Vector3 tree =
		(*std::ranges::min_element(trees, {}, [](auto& one) { return DistanceTo(one->Host().Position()); }))
			->Host()
			.Position();
	// A tree within reach would prove nothing about walking, so the nearest one has to be more
	// than 4 away at first and less than 2 at the end.
	ASSERT_GT(DistanceTo(tree), 4);
	game.TapWorld(tree + Vector3::Up * 0.5f);
	game.WaitUntil("the axe is out", IsEventRunning, 5);
	EXPECT_LT(DistanceTo(tree), 2);
}

TEST(Walking, AClickOnAHouseLeadsBeforeItUnlessOneLooksThroughIt) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,18:00,at=55/1"));
	const Vector3 door{54, game.Position().y, -5};
	// Both places are offsets from the door. The pause after moving the player gives the camera
	// time to follow, since the tap is aimed at a point in the world and depends on the view.
	const auto clickFrom = [&](Vector3 stand, Vector3 place) {
		ThePlayer().SetPos(door + stand);
		game.Seconds(1.5f);
		game.TapWorld(door + place);
		game.Seconds(3);
	};
	const Vector3 road{1, 0, 6}, behind{0, 0, -5.5f};
	const std::map<std::string, Vector3> parts{
		{"a window", {1.55f, 1.4f, 0}}, {"the gable", {-1.2f, 3, 0}}, {"the roof", {1.8f, 3.2f, -2}}};
	// A click on the roof at x 1.8, z -2 should lead to about x 1.8 in front of the wall, between
	// 0.2 and 2 from it: the sideways offset is kept and the depth is not.
	for (const auto& [part, place] : parts) {
		clickFrom(road, place);
		const Vector3 stand = game.Position() - door;
		EXPECT_NEAR(stand.x, place.x, 0.8f) << part;
		EXPECT_GT(stand.z, 0.2f) << part;
		EXPECT_LT(stand.z, 2) << part;
	}
	// With the player behind the house the click is meant for the ground there, 1.2 to the side,
	// and must not lead round to the front.
	clickFrom(behind, behind + Vector3(1.2f, 0, 0));
	EXPECT_LT(Distance(game.Position(), door + behind + Vector3(1.2f, 0, 0)), 0.4f) << "seen through the house";

	// This comes last because it takes the player indoors, away from the house that the other
	// clicks need.
	clickFrom(road, {0.2f, 3.1f, 0.4f});
	EXPECT_TRUE(IsIndoors()) << "the mark over the door";
}

TEST(Walking, ClicksFromWindowToWindowDontLeadThroughTheDoorBetween) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,at=-13/21"));
	const Vector3 door{-15, game.Position().y, 18};
	// Going from 1.9 on one side of the door to 1.9 on the other crosses the doorway, once in each
	// direction.
	for (const float side : {1.9f, -1.9f, 1.9f}) {
		game.TapWorld(door + Vector3(side, 1.4f, 0));
		game.Seconds(3);
		ASSERT_FALSE(IsIndoors());
		EXPECT_NEAR(game.Position().x, door.x + side, 0.5f);
	}
}

TEST(Walking, ATapArrivesWithoutCirclingAtTenFramesASecond) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-38/-3"));
	game.Seconds(0.5f);
	for (const Vector3 step :
		 {Vector3(4, 0, 0), Vector3(-0.9f, 0, 0), Vector3(0, 0, -3), Vector3(0.7f, 0, 0.7f), Vector3(-5, 0, 2)}) {
		const Vector3 goal = game.Position() + step;
		game.TapWorld(goal);
		float walked = 0;
		// 25 frames of 0.1 seconds give 2.5 seconds. At about 4.5 metres a second one frame covers
		// 0.45, half of the shortest step, so a player who overshoots could turn back again and
		// again.
		for (int frame = 0; frame < 25; frame++) {
			const Vector3 before = game.Position();
			game.Frames(1, 0.1f);
			walked += DistanceTo(before);
		}
		EXPECT_EQ(ThePlayer().CurrentState(), ACTIONSTATEID::Wait);
		EXPECT_LT(DistanceTo(goal), 0.5f) << step.x;
		// The path is summed frame by frame, so circling shows up here even if the player ends at
		// the goal. A step of 0.9 allows 1.6 in all.
		EXPECT_LT(walked, step.Length() + 0.7f) << step.x;
	}
}

TEST(Walking, AFingerThatStaysDownLeadsThePlayer) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-36/-3"));
	game.Seconds(0.5f);
	// The finger stays to the right of the player, who therefore has to cover more than 4 metres
	// from x -36, and to stop once it is lifted.
	game.Drag({1200, 480}, {1500, 480}, 2);
	game.Seconds(0.5f);
	EXPECT_LT(game.Position().x, -40);
	EXPECT_EQ(ThePlayer().CurrentState(), ACTIONSTATEID::Wait);
}

TEST(Walking, AMouseThatStillMovesClicksOnTheGround) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-36/-3"));
	game.Seconds(0.5f);
	const Vector3 start = game.Position();
	game.Drag({1400, 480}, {1470, 480}, 0.06f);
	game.Seconds(3);
	// Following the pointer for just 0.06 seconds would cover about 0.3 metres, so more than 2
	// means that the short drag was taken as a click.
	EXPECT_GT(DistanceTo(start), 2);
}

TEST(Walking, TheFirstKeyAfterTheMouseActsAtOnce) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,9:00"));
	game.Use("Refrigerator");
	game.WaitFor("Sheet/Close");
	game.Seconds(1);
	game.Tap("Sheet/Close");
	game.WaitUntil("the fridge is closed", IsFree);
	game.Seconds(0.5f);
	// Makes sure that the pad is not the current device yet, so that Enter has to act and not
	// merely change the device.
	EXPECT_NE(InputSystemManager::Instance()->CurrentDevice(), InputSystemManager::Device::Gamepad);
	game.Press(Key::Enter);
	EXPECT_TRUE(game.Within(2, IsEventRunning));
}

TEST(Walking, WhoeverStandsBesideThePlayerCanBeAddressed) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=2,9:00,at=-50/57"));
	game.SetDevice(Device::Pad);
	game.Seconds(0.5f);
	SceneObject& eskil = game.Find("Eskil");
	const SceneObject& player = ThePlayer().Host();
	for (const Vector3 way : {player.Forward() * -0.1f, player.Forward() * -0.6f, player.Right() * 0.6f}) {
		// Three metres behind is out of reach. Finding nobody there first shows that the match
		// below belongs to the new position and isn't left from the round before.
		eskil.SetPosition(game.Position() + player.Forward() * -3);
		game.Seconds(0.2f);
		ASSERT_EQ(ThePlayer().PlayerInput().GetFoundEventObject(), nullptr);
		eskil.SetPosition(game.Position() + way);
		game.Seconds(0.2f);
		EXPECT_EQ(ThePlayer().PlayerInput().GetFoundEventObject(), &eskil);
	}
	game.Press(PadButton::A);
	EXPECT_TRUE(game.Within(2, IsEventRunning));
}

TEST(Walking, GrassAheadComesBeforeWhoeverStandsBesideThePlayer) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,day=2,9:00,at=-50/57"));
	game.SetDevice(Device::Pad);
	const SceneObject& player = ThePlayer().Host();
	// The player stands 0.7 short of the grass, facing it, with Eskil 0.6 behind, a distance at
	// which the test above finds him. The check before the button is pressed makes sure he is
	// still that near, so there are two things to choose from.
	ThePlayer().SetPos(GameInfo::Instance()->GrassInfo().AllInstancedGrassPosition()[240] - player.Forward() * 0.7f);
	game.Find("Eskil").SetPosition(game.Position() - player.Forward() * 0.6f);
	game.Seconds(2.5f); // until the camera shows that grass
	EXPECT_LT(DistanceTo(game.Find("Eskil").Position()), 0.7f);
	game.Press(PadButton::A);
	EXPECT_TRUE(game.Within(2, IsEventRunning));
	EXPECT_EQ(evet::EventManager::Instance()->RunningEvent(), EVENTLIST::GrassCut);
}

TEST(Walking, WhatThePlayerFacesComesBeforeWhoeverStandsWhereTheyStand) {
	PlayedGame game(FieldStart::Parse("Ft_room_06,10:00,day=2"));
	game.SetDevice(Device::Pad);
	game.Seconds(0.5f);
	const auto stand = [&](std::string_view name, float ahead) {
		game.Find(name).SetPosition(game.Position() + ThePlayer().Host().Forward() * ahead);
	};
	stand("Caspar", 1);
	// Dorrit is ten times nearer than Caspar but slightly behind, so choosing by distance alone
	// would find her.
	stand("Dorrit", -0.1f);
	game.Seconds(0.5f);
	EXPECT_EQ(ThePlayer().PlayerInput().GetFoundEventObject(), &game.Find("Caspar"));
}

TEST(Walking, ThePadOnTheScreenLeadsThePlayer) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-36/-3"));
	UIVirtualPad& pad = UIIngame::Instance()->VirtualPad();
	// With track moving off and the virtual pad on, the drag should count by its own direction and
	// not by where it lies on the screen.
	ThePlayer().PlayerInput().SetActiveTrackMove(false);
	pad.SetActiveRelative(true);
	pad.SetSystemActive(true);
	game.Seconds(0.5f);
	game.Drag({300, 400}, {700, 400}, 2); // left of the player, and yet to the right
	game.Seconds(0.5f);
	EXPECT_LT(game.Position().x, -40);
	EXPECT_EQ(ThePlayer().CurrentState(), ACTIONSTATEID::Wait);
}

TEST(Walking, ThePlayerWalksOnInThePictureAfterEveryChangeOfClothes) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-30/-3"));
	game.SetDevice(Device::Pad);
	PlayerManager& players = *PlayerManager::Instance();
	// Waits for the new figure before steering it. The viewport check, with 0.5 as the middle of
	// the picture, shows that the camera follows this figure and not the one before.
	const auto metresASecond = [&] {
		game.WaitUntil("the player is dressed",
					   [&] { return !players.IsPlayerLoading() && ThePlayer().IsInitialized(); });
		const Vector3 start = game.Position();
		game.Push({1, 0}, 1);
		game.Seconds(1);
		EXPECT_NEAR(Camera::Main()->WorldToViewport(game.Position()).x, 0.5f, 0.05f);
		return DistanceTo(start);
	};
	const int32_t outfit = PlayerInfo::Variation_02;
	Profile().FashionType = outfit;

	players.EnterWedding();
	EXPECT_GT(metresASecond(), 4);
	// Read after the walk, which has already waited for the loading to end.
	EXPECT_EQ(Profile().FashionType, PlayerInfo::Marriage);
	players.ExitWedding();
	EXPECT_GT(metresASecond(), 4);
	EXPECT_EQ(Profile().FashionType, outfit);

	players.EnterHotSpring();
	game.Seconds(1);
	players.EnterHotSpringPostProcess();
	Profile().SetHp(200);
	game.Seconds(12);
	EXPECT_GT(Profile().Hp(), 200);
	EXPECT_FALSE(ThePlayer().CanEnterButtonEvent());
	// The task is not awaited, so the test has to poll IsBathing until the player has left the
	// bath.
	players.CheckHotSpring().Forget();
	game.WaitUntil("the bath is over", [&] { return !players.IsBathing(); });
	EXPECT_EQ(Profile().FashionType, outfit);
	EXPECT_FALSE(ThePlayer().PlayerInput().IsLimitedMove);
}

TEST(Walking, AnEventThatEndsWhileThereIsNoPlayerDoesNotHoldTheNextOne) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,at=54/-17"));
	evet::EventManager::Instance()->AddNextEvent(EVENTLIST::GrassCut, PlayerManager::Instance()->PlayerObject());
	game.WaitUntil("the event runs", IsEventRunning);
	ASSERT_TRUE(PlayerManager::Instance()->IsRunningEvent());
	// The new player is requested and the event stopped with no frame in between, so the event
	// ends while the player is being replaced. The running flag must still be cleared, or the next
	// event would be held up.
	PlayerManager::Instance()->CreatePlayerAtEvent(nullptr).Forget();
	evet::EventManager::Instance()->StopEvent();
	game.Seconds(1);
	EXPECT_FALSE(PlayerManager::Instance()->IsRunningEvent());
}

TEST(Walking, TheSeamOfTheJettysRampHoldsNobodyUp) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,Rainy,at=-50/48"));
	game.SetDevice(Device::Pad);
	for (int centimetres = 0; centimetres < 10; centimetres++) {
		// The starts run from z 49.88 to 49.97 in steps of one centimetre, so that the seam is met
		// at different points of a stride. Half a second at full pace is about 2 metres, and
		// little more than 1 is needed.
		ThePlayer().SetPos({-49.5f, 1, 49.88f + float(centimetres) / 100});
		game.Push({0, -1}, 0.5f);
		EXPECT_GT(game.Position().z, 51) << centimetres;
	}
}

TEST(Stamina, WorkLeavesTheLastPointAndRunningTakesIt) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,at=-38/-3"));
	Profile().DEBUG_IgnoreBreakDown = false;
	// Four points allow the work and three do not, as with a cost of 3 that must leave one point
	// over.
	Profile().SetHp(4);
	EXPECT_TRUE(ThePlayer().HpCostCtrl().CanApplyHpCost(PLAYERHPCOST::CutTree));
	Profile().SetHp(3);
	EXPECT_FALSE(ThePlayer().HpCostCtrl().CanApplyHpCost(PLAYERHPCOST::CutTree));

	int nights = 0;
	EnvironmentManager::Instance()->RegisterFinishedOneDayCallback([&] { nights++; });
	game.SetDevice(Device::Pad);
	// Starts with the 3 points left above. Turning round every 1.5 seconds keeps the player in the
	// same place, and 40 laps bound the loop at a minute if the points don't run out.
	for (int lap = 0; lap < 40 && Profile().Hp() > 0; lap++) game.Push({lap % 2 ? 1.0f : -1.0f, 0}, 1.5f);
	game.WaitUntil("the player collapses", IsEventRunning, 2);
	SitThrough(game);
	game.Seconds(12);
	// Exactly one night: the collapse must end the day, and must not end it twice.
	EXPECT_EQ(nights, 1);
	EXPECT_TRUE(IsIndoors());
	EXPECT_GT(Profile().Hp(), 0);
}

TEST(Walking, TenMinutesOfRandomInputLeaveThePlayerOnTheGroundAndInThePicture) {
	PlayedGame game(FieldStart::Parse("Ft_testmode,6:00"));
	game.SetDevice(Device::Pad);
	// The fixed seed repeats the same sequence of choices with the same standard library, so a
	// failure can be played again.
	std::mt19937 dice(17);
	const auto between = [&](float low, float high) { return std::uniform_real_distribution(low, high)(dice); };
	const auto isSteered = [] {
		return IsFree() &&
			   InputSystemManager::Instance()->GetTopPriorityActionSetId() == InputSystemManager::ActionSetId::Player;
	};
	// Tries four directions, measuring from the one start. Losing control also counts as moving,
	// since walking into a door or an event means that the player wasn't stuck.
	const auto canMove = [&] {
		const Vector3 start = game.Position();
		for (const Vector2 way : {Vector2(0, -1), Vector2(1, 0), Vector2(0, 1), Vector2(-1, 0)}) {
			game.Push(way, 0.4f);
			if (!isSteered() || DistanceTo(start) > 0.4f) return true;
		}
		return false;
	};
	// Fifty seconds from each of these, so that all of the village gets its share.
	for (const Vector3 start :
		 {Vector3(54, 2, 0), Vector3(71, 2, -2), Vector3(30, 2, 14), Vector3(12, 2, 0), Vector3(-18, 2, 0),
		  Vector3(-44, 2, -4), Vector3(-62, 2, 21), Vector3(-50, 0.6f, 56), Vector3(-10, 0.6f, 46), Vector3(-7, 2, -26),
		  Vector3(-22, 7, -52), Vector3(-50, 7, -54)}) {
		ThePlayer().SetPos(start + Vector3::Up * 0.3f);
		CameraManager::Instance()->ResetCameraPosAngle(false);
		game.Seconds(1);
		// Twelve starts with fifty deeds of about a second each make up the ten minutes.
		for (int deed = 0; deed < 50; deed++) {
			const float choice = between(0, 1);
			// About three in ten deeds are taps, one in ten presses A before it walks, and the
			// rest only walk.
			if (choice < 0.3f) game.Tap({between(100, 1500), between(200, 900)});
			if (choice > 0.9f) game.Press(PadButton::A);
			if (choice < 0.3f)
				game.Seconds(1);
			else
				game.Push({between(-1, 1), between(-1, 1)}, 1);
			// Most things are left by B, but tips and talks have to be read to their end.
			for (int tries = 0; tries < 60 && !game.Within(0.5f, isSteered); tries++) {
				const bool isReading =
					UIManager::Instance()->IsShowingTipsDialog() || ScreenReader::FindVisible("Next");
				game.Press(isReading ? PadButton::A : PadButton::B);
			}

			const Vector3 at = game.Position();
			SCOPED_TRACE(Format("at {}, {}, {}", at.x, at.y, at.z));
			ASSERT_TRUE(isSteered()) << ScreenReader::Describe();
			// The sphere starts one metre above the feet and sinks 2.5, so a player in the air or
			// below the stage fails here.
			ASSERT_TRUE(Physics::SphereCast(at + Vector3::Up, 0.3f, Vector3::Down, 2.5f, Layers::Mask({"Stage"})));
			const Vector3 seen = Camera::Main()->WorldToViewport(at + Vector3::Up * 0.7f);
			ASSERT_TRUE(seen.x > 0 && seen.x < 1 && seen.y > 0 && seen.y < 1);
			if (deed % 10 == 9) ASSERT_TRUE(canMove());
		}
		SitThrough(game);
		// A deed may have led into a room, so the player is brought back to the village before the
		// next start is set. Travel is requested only once they are free, and then waited for.
		PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::Ft_testmode);
		SitThrough(game);
	}
}

TEST(Stamina, GrowsToTenHeartsAndANewGameForgetsEverything) {
	PlayedGame game(FieldStart::Parse("story"));
	const int32_t atFirst = Profile().MaxHp();
	EXPECT_GT(atFirst, 0);
	Profile().OpenAllHpFlag();
	Profile().WeddingDay = 5;
	EXPECT_EQ(Profile().MaxHp(), 1000);
	scene::SceneChanger::Instance()->GoTitle();
	game.WaitUntil("the title shows", [] { return bool(Scene::Find("Title")); });
	game.Seconds(3);
	GameInfo::Instance()->Initialize(); // as the title does
	scene::SceneChanger::Instance()->StartNewGame(false, nullptr);
	// No time passes after StartNewGame, so the old values have to be gone as soon as it returns.
	EXPECT_EQ(Profile().MaxHp(), atFirst);
	EXPECT_NE(Profile().WeddingDay, 5);
}
