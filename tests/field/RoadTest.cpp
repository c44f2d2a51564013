/*
 * Plays long stretches of the game as a player would, with pushes, menu choices and confirmations.
 * The helpers wait for a state of the game to come, and each leaves it ready for the next step.
 * Both tests save in the first slot and load it again, each in a data folder of its own, and then
 * compare date, place or weather with what was saved.
 */
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "tests/PlayedGame.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

namespace {

PartMapManager& Maps() { return *PartMapManager::Instance(); }

// The map's number alone doesn't mean that the player can act. Loading must also have ended, no
// event may run and the screen must not be black.
bool IsFreeIn(PARTMAP::Defs map) {
	return Maps().CurrentPlayerPartMapId() == map && Maps().State() == PartMapManager::ManagerState::EnableUpdate &&
		   !evet::EventManager::Instance()->EventIsRunning() && !AlwaysOnDisplayUIContainer::FadeManager().IsBlackout();
}

// Every house is entered northward and left southward, which on the screen is up and down.
void WalkThroughDoor(PlayedGame& game, Vector2 direction, PARTMAP::Defs into) {
	// Pushes for at most 20 * 0.1 = 2 seconds and stops once the door's event runs, so the player
	// must already stand close to the door.
	for (int steps = 0; steps < 20 && !evet::EventManager::Instance()->EventIsRunning(); steps++)
		game.Push(direction, 0.1f);
	game.WaitUntil("the player is through the door", [=] { return IsFreeIn(into); });
}

// The first dialog may take dueWithin seconds to appear. After each one the next is due within
// 0.1, so a row of dialogs is read to its end without a long wait. If none comes, it just returns.
void ReadTips(PlayedGame& game, float dueWithin = 2) {
	while (game.Within(dueWithin, [] { return UIManager::Instance()->IsShowingTipsDialog(); })) {
		game.Seconds(1);
		game.Press(PadButton::A);
		game.Seconds(1);
		dueWithin = 0.1f;
	}
}

void OpenOptions(PlayedGame& game) {
	game.Choose("MenuButton");
	ReadTips(game);
	game.Choose("OptionTab");
	ReadTips(game);
}

void SaveInFirstSlot(PlayedGame& game) {
	game.Choose("Slot1");
	game.WaitFor("Your game is saved.");
	game.Seconds(1);
	game.Confirm();
	game.Seconds(1);
}

void LoadFirstSlot(PlayedGame& game, PARTMAP::Defs arrival) {
	game.Choose("Slot1");
	game.Choose("Yes");
	if (arrival == PARTMAP::PCRoom_Lv1) ReadTips(game, 20); // the morning's lesson
	game.WaitUntil("the saved game goes on", [=] { return IsFreeIn(arrival); });
}

}

TEST(Road, FromTheFarmGateToBedAndOnAfterANewStart) {
	// Both games get the same options: the second finds in the folder what the first has saved.
	const Engine::Options options = {.dataFolder = TestFolder() + "RoadToBed", .seed = 1};
	const auto expectFirstMorningOfAutumn = [] {
		// Seasons and days count from 0, so {2, 0} is the first day of autumn, which follows the
		// 28th of summer.
		EXPECT_EQ(GameInfo::Instance()->Date(), (DateInfo{2, 0}));
		EXPECT_EQ(GameInfo::Instance()->Time()._hour, 6);
		EXPECT_EQ(EnvironmentManager::Instance()->Season().Season(), SeasonController::Autumn);
		EXPECT_TRUE(EnvironmentManager::Instance()->IsActiveTimeSchedule());
		EXPECT_FALSE(GameInfo::Instance()->SleepOnBed);
	};
	{
		// The block ends this game before the next one starts, so what the second knows of the
		// night comes from the save.
		PlayedGame game(FieldStart::Parse("Summer,day=28,20:00"), options);
		game.SetDevice(Playtester::Device::Pad);
		game.WalkTo({54, 2, -3.5f}, 0.3f);
		WalkThroughDoor(game, Vector2::Up, PARTMAP::PCRoom_Lv1);
		game.Use("PlayerBed");
		game.Choose("Save first");
		SaveInFirstSlot(game);
		game.Choose("CloseOptions");
		ReadTips(game, 20);    // of the bottle
		game.WaitFor("Day28"); // the calendar of the new season
		game.Seconds(3);
		game.Confirm();
		ReadTips(game, 20); // the morning's lesson
		game.WaitUntil("the player is up", [] { return IsFreeIn(PARTMAP::PCRoom_Lv1); });
		expectFirstMorningOfAutumn();
	}
	PlayedGame game(PlayedGame::From::FirstLogo, options);
	game.SetDevice(Playtester::Device::Pad);
	game.WaitFor("Continue", 40);
	game.Choose("Continue");
	// The slot was saved at the bed in the evening, yet loading it leads to the morning after.
	LoadFirstSlot(game, PARTMAP::PCRoom_Lv1);
	expectFirstMorningOfAutumn();

	// The room's travel point is where the push to the door starts.
	game.WalkTo(PartMapManager::FastTravelTarget(TableAccessor::FastTravel()->Item(FASTTRAVEL::Ft_my_room_01)).Position,
				0.3f);
	WalkThroughDoor(game, -Vector2::Up, PARTMAP::Area_001);
}

TEST(Road, AGameSavedOutsideGoesOnAtItsPlaceHourAndWeather) {
	PlayedGame game(FieldStart::Parse("at=-44/3,Winter,Snow,21:17,flag=12"),
					{.dataFolder = TestFolder() + "RoadOutside", .seed = 1});
	const Vector3 place = Playtester::Position();
	OpenOptions(game);
	game.Choose("Save");
	SaveInFirstSlot(game);
	game.Choose("CloseMenu");

	// The game goes on elsewhere, and is left for the saved one.
	Maps().RequestFastTravel(FASTTRAVEL::Ft_my_room_01);
	game.WaitUntil("the player is at home", [] { return IsFreeIn(PARTMAP::PCRoom_Lv1); });
	// Moves the clock as well as the place, so that the hour checked below has to come from the
	// save.
	EnvironmentManager::Instance()->AdvanceCurrentTime(1, 0);
	OpenOptions(game);
	game.Choose("Load");
	LoadFirstSlot(game, PARTMAP::Area_001);
	EXPECT_LT(Distance(Playtester::Position(), place), 0.1f);
	EXPECT_EQ(GameInfo::Instance()->Time(), TimeInfo(21, 17));
	EXPECT_EQ(EnvironmentManager::Instance()->Season().Season(), SeasonController::Winter);
	EXPECT_EQ(EnvironmentManager::Instance()->Weather().CurrentWeather(), WEATHERID::Snow);
}
