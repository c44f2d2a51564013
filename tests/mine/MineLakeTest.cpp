/*
 * Plays one visit to the lake on floor 5 of the mine, by touch and by pad: travel there, land a
 * fish, then take the stair down. The Angler does the fishing and the walking, and what it took
 * for the outing must be given back before the way goes on.
 */
#include "game/field/PartMapManager.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "tests/ParameterNames.h"
#include "tests/fishing/Angler.h"

#include <gtest/gtest.h>

namespace {

class MineLakeTest : public testing::TestWithParam<Playtester::Device> {};

TEST_P(MineLakeTest, AFishIsLandedAtTheBottomOfASectionAndThePlayerGoesOn) {
	Angler game("at=28/-6,9:00", "Area1_FreshSpot001", GetParam());
	PartMapManager::Instance()->RequestFastTravel(FASTTRAVEL::EnterMine);
	game.WaitUntil("the travel is over", [] { return !PartMapManager::Instance()->IsRunning(); });
	const Task<> jump = MineManager::Instance()->CurrentMineCtrl()->SetFloorNum(5);
	game.WaitUntil("the floor is made", [&] { return jump.IsDone(); });
	game.LookAt("Spot1");
	Angler::TakeRod(5);

	game.BeginOuting();
	if (const char* folder = std::getenv("DELLBY_PICTURES")) game.Picture(std::string(folder) + "/lake.png");
	ASSERT_EQ(game.Fish(Angler::Style::Careful), Angler::State::Success);
	game.ReadMessage();
	game.EndOuting();
	game.ExpectAllGivenBack();

	const Vector3 shaft = game.Find("DownStair").Position();
	game.WalkTo(shaft + Vector3{0, 0, -1.5f});
	const Playtester::Device device = game.GetDevice();
	// The push needs a stick, so the touch player borrows the pad for it. From 1.5 in front of the
	// shaft, a second of walking towards it has to end at its rim.
	game.SetDevice(Playtester::Device::Pad);
	game.Push({0, -1}, 1); // nobody walks over it
	EXPECT_GT(Distance(game.Position(), shaft), 0.65f);
	game.SetDevice(device);

	game.Use("DownStair");
	game.Choose("Yes");
	game.WaitUntil("the next floor is made", [] { return MineManager::Instance()->CurrentFloor() == 6; });
	game.Seconds(5);
	EXPECT_TRUE(MineManager::Instance()->CanDigHere());
}

INSTANTIATE_TEST_SUITE_P(ByDevice, MineLakeTest, testing::Values(Playtester::Device::Touch, Playtester::Device::Pad),
						 BY_NAME);

}
