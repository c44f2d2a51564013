/*
 * Checks that furniture in the player's houses can be reached and used, and that beds and sofas
 * behave. The House tests run once by touch and once by pad, and share a helper that uses each
 * piece and backs out again. The Bed and Spouse tests set up their own games, since they need a
 * smaller house or a certain hour. They still borrow Household's static IsIdle to tell when the
 * player is free.
 */
#include "game/chara/ActionStateMachine.h"
#include "game/chara/family/FamilyManager.h"
#include "game/chara/family/FamilyManagerRoom.h"
#include "game/debug/play/ScreenReader.h"
#include "game/production/CookingInfo.h"
#include "masterdata/CookingParam.h"
#include "masterdata/EventList.h"
#include "tests/ParameterNames.h"
#include "tests/chara/family/Household.h"

namespace {

using Device = Playtester::Device;

// GoogleTest makes a new fixture for each test, so each starts a fresh game at 9:00. The game
// member is built before the constructor's body runs, so the device can be set there.
class House : public testing::TestWithParam<Device> {
protected:
	House() { game.SetDevice(GetParam()); }

	// Walks up to each piece in turn, sees its event begin, and backs out of it. A tip has to be read.
	void UseEverything() {
		struct Piece {
			const char* name;
			EVENTLIST::Defs event;
		};
		constexpr Piece PIECES[] = {{"Kitchen", EVENTLIST::Cooking},
									{"PlayerBed", EVENTLIST::Sleep},
									{"Refrigerator", EVENTLIST::Refrigerator},
									{"Dresser", EVENTLIST::DressUp},
									{"FertilizerMachine", EVENTLIST::FertilizerMachine},
									{"Shelf", EVENTLIST::Storage},
									{"Sofa", EVENTLIST::RestSofa}};
		for (const auto& [name, event] : PIECES) {
			game.Use(game.Find(name).Position() + Vector3::Up * 0.5f, 1.3f);
			// The event must be the one listed, so a neighbouring piece that answers instead fails
			// here.
			game.WaitUntil(name, [=] { return Household::Events().RunningEvent() == event; });
			// Each round first gives the game a second to become idle, so no button is pressed
			// once the screen has closed. The player must be free before the next piece, or its
			// use would go to a screen that is still open.
			for (int presses = 0; presses < 12 && !game.Within(1, Household::IsIdle); presses++)
				game.Press(game.Shows("TipsDialog") ? PadButton::A : PadButton::B);
			game.Expect("the player is free", Household::IsIdle());
		}
	}

	Household game{"Ft_my_house_03,9:00"};
};

INSTANTIATE_TEST_SUITE_P(By, House, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST_P(House, EverythingInTheSecondCanBeReached) {
	// Household sets this flag for the largest house, so it is taken back before travelling to the
	// second one.
	game.Game().SetEventFlag(323, false);
	game.Travel(FASTTRAVEL::Ft_my_room_02);
	UseEverything();
}

TEST_P(House, EverythingInTheThirdCanBeReachedWithAllItsBeds) {
	// StartFamily ends in Ft_my_room_03 with the family at home, so no further travel is needed.
	game.StartFamily(Household::Phase::Grow);
	UseEverything();
}

TEST_P(House, TheClockMovesOnWithTheSofaAndTheStoveDoesnt) {
	game.Travel(FASTTRAVEL::Ft_my_room_03);
	game.SetClock(13);
	// The sofa moves the clock from 13 to 17, which is 240 minutes. A finish minute that followed
	// the clock would be far outside the 2 allowed below.
	game.Game().CookingInfo().SetCookingData({COOKINGPARAM::cooking_1, 0, 1, 600, 600}, 0);
	game.Use("Sofa", 1.3f);
	game.WaitFor("Stay till evening.");
	EXPECT_FALSE(ScreenReader::FindVisible("Stay till noon."));
	EXPECT_EQ(PlayerManager::Instance()->Player()->StateMachine()->BaseState(), ACTIONSTATEID::SitSofa);
	game.Choose("Stay till evening.");
	game.WaitUntil("the player is up", Household::IsIdle);
	EXPECT_EQ(game.Game().Time()._hour, 17);
	EXPECT_NEAR(game.Game().CookingInfo().GetCookingData(0)._finishMinute, 600, 2);

	const Vector3 before = game.Position();
	// Walking away shows that the controls are back, and a height near 0 that the player isn't
	// left at the level of the seat.
	game.Push({1, 0}, 0.5f);
	EXPECT_GT(Distance(game.Position(), before), 0.5f);
	EXPECT_NEAR(game.Position().y, 0, 0.05f);
}

TEST(Bed, IsOfferedToWhoeverLooksPastItsMiddle) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_01,20:30"));
	game.SetDevice(Device::Pad);
	const Vector3 bed = game.Find("PlayerBed").Position();
	// Where the player stands beside the middle of the bed, and the way of the stick.
	constexpr std::pair<Vector3, Vector2> APPROACHES[] = {
		{{0.6f, 0, 1.6f}, {-0.7f, 0.7f}}, {{-0.1f, 0, 1.6f}, {0.7f, 0.7f}}, {{-1.1f, 0, 0.9f}, {-1, 0}}};
	for (const auto& [place, way] : APPROACHES) {
		game.WalkTo(bed + place, 0.15f);
		// So short a push turns the player towards the bed with hardly a step, and the place
		// tested stays the one walked to.
		game.Push(way, 0.12f);
		EXPECT_TRUE(game.Within(0.5f, [] { return bool(ScreenReader::FindVisible("Sleep")); })) << place.x;
	}

	game.Press(PadButton::A);
	game.WaitFor("Save first");
	game.Choose("Yes");
	for (int presses = 0; presses < 30 && !game.Within(1, Household::IsIdle); presses++) game.Confirm();
	EXPECT_LT(Distance(game.Position(), game.Find("PlayerBed").Child(0).Position()), 0.1f); // not in the bed
}

TEST(Bed, LeavesTheSofaAtItsFootToWhoeverLooksAtThat) {
	PlayedGame game(FieldStart::Parse("Ft_my_room_02,20:30"));
	game.SetDevice(Device::Pad);
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	// Placed and turned directly, as the test depends on the exact spot. From one unit left of and
	// one behind the sofa, a turn of 45 degrees faces it along the diagonal.
	player->SetPos(game.Find("Sofa").Position() + Vector3{-1, 0, -1});
	player->SetRotate(Quaternion::Euler(0, 45, 0));
	EXPECT_TRUE(game.Within(0.5f, [] { return bool(ScreenReader::FindVisible("Sit down")); }));
}

TEST(Spouse, WithoutABedTheyLieDownWhereTheyAre) {
	Household game("Ft_my_house_03,21:50");
	game.StartFamily(Household::Phase::DecideName);
	game.WaitUntil("the spouse is home", [] { return bool(World::FindObject("Spouse")); });
	// The bed has to go before bedtime and at once, so that the spouse can't already be on the way
	// to it.
	game.Find("InPartnerBed").DestroyNow();
	const chara::CharacterBase& spouse = *game.Find("Spouse").Get<chara::CharacterBase>();
	game.WaitUntil("they sleep", [&] { return spouse.StateMachine()->BaseState() == ACTIONSTATEID::Sleeping; });
	// Taken only once they sleep, so the way there doesn't count, but sliding or walking on
	// afterwards does.
	const Vector3 before = spouse.Host().Position();
	game.Seconds(4);
	EXPECT_LT(Distance(spouse.Host().Position(), before), 0.1f);
}

}
