/*
 * Plays the menu's map, the small map and the mine's dowsing panel through scripted input, and
 * checks what is on the screen and where the player ends up. Most tests start a game from a short
 * description of place, time and flags, let some time pass for the interface to settle, and then
 * read icons and positions. Places are compared by turning pixels into world positions, so the
 * checks hold at any zoom or scroll. Tests of MapByDevice run once by touch and once with a pad.
 * The last test needs no game and checks how the list of searches is saved.
 */
#include "engine/canvas/Canvas.h"
#include "game/event/EventManager.h"
#include "game/fishing/FishingData.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/gimmick/schedule/CharaScheduleData.h"
#include "game/gimmick/schedule/HouseController.h"
#include "game/items/quest/QuestInfo.h"
#include "game/mine/MineController.h"
#include "game/mine/MineManager.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/map/DowsingMapController.h"
#include "game/ui/map/WorldMapInfo.h"
#include "game/ui/map/icons/PlaceIcons.h"
#include "game/ui/map/icons/SearchIcons.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/HouseParam.h"
#include "masterdata/MapIconFastTravel.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestType.h"
#include "masterdata/ScheduleInfo.h"
#include "tests/ParameterNames.h"
#include "tests/ui/Captions.h"
#include "tests/ui/map/MapReader.h"

#include <gmock/gmock.h>

namespace {

using Device = Playtester::Device;
using State = WorldMapManagerState;

// The event flag that makes the lanterns usable. Start strings with flag=351 set the same one from
// the beginning.
constexpr int32_t FAST_TRAVEL = 351;
// Serves both as the place to pick on the map and as the spot where the traveller must arrive.
constexpr Vector3 BEACH_LANTERN{-30, 0, 46};

WorldMapManager& Map() { return MapReader::Map(); }
// Heights are left out, because the goals in these tests are written with height 0 wherever the
// ground may be.
float Apart(Vector3 a, Vector3 b) { return Distance(a.Flat(), b.Flat()); }
// The arrow's picture points along its own up axis, so that axis gives the direction seen on the
// screen.
Vector2 Heading(const SceneObject& arrow) { return {arrow.Up().x, arrow.Up().y}; }

// The bodies are shared, and branch on ByTouch only where a finger and a pad need different input.
class MapByDevice : public testing::TestWithParam<Device> {};
INSTANTIATE_TEST_SUITE_P(Devices, MapByDevice, testing::Values(Device::Touch, Device::Pad), BY_NAME);

TEST_P(MapByDevice, ThePlayerMarksAPlaceAndWalksThere) {
	MapReader game("at=-44/3", GetParam());
	game.OpenMap();
	const auto walk = [&] {
		if (game.ByTouch())
			game.Tap("WalkThere");
		else
			game.Press(PadButton::X);
	};

	game.Pick({-71, 0, 11}); // in a pond
	game.Seconds(0.5f);
	EXPECT_TRUE(game.Find("Marker").Find("NoEntry")->IsActive());
	walk();
	// A walk that is accepted ends with the menu closed, as the end of this test shows. The menu
	// still being open means that the pond was refused.
	EXPECT_TRUE(MainMenuManager::Instance()->IsOpenMainMenu());

	const Vector3 goal{-61, 0, -21};
	game.Pick(goal);
	EXPECT_TRUE(game.Find("Marker").Find("Goal")->IsActive());
	walk();
	// The walk takes real game time, so the wait is longer than usual. Arriving within 1.5 units
	// is enough.
	game.WaitUntil("the player has walked there", [&] { return Apart(game.Position(), goal) < 1.5f; }, 30);
	EXPECT_EQ(Map().CurrentState(), State::MiniMap);
}

// Benches, chairs and the hot spring are no ground to walk on.
TEST(WorldMapTest, ThePlayerWalksUpToWhoeverSitsAndFacesThem) {
	// Each start puts one villager on a known seat at that hour. The seat is where the map is
	// picked, and also where the distance is measured from.
	for (const auto& [start, name, seat] : {std::tuple{"day=2,at=-44/3,12:00", "Rosalba", Vector3{-52.6f, 0, -4.6f}},
											{"day=2,at=-44/3,13:30", "Felix", {-57, 0, -7.4f}},
											{"day=2,at=-32/-49,9:30,flag=251", "Winnie", {-23.4f, 0, -54.4f}}}) {
		MapReader game(start, Device::Pad);
		// Gives the villagers time to take their places before the map is opened.
		game.Seconds(3);
		game.OpenMap();
		game.Pick(seat);
		// Makes sure that the person was chosen and not the ground beside them, or the walk would
		// prove nothing.
		ASSERT_EQ(game.TextOf("IconName"), name);
		game.Press(PadButton::X);
		// The player can't stand on the seat itself, so 1.6 units leaves room for a place next to
		// it.
		EXPECT_TRUE(game.Within(20, [&] { return Apart(game.Position(), seat) < 1.6f; })) << name;
		game.Seconds(1);
		// The button starts a talk only if the player has turned towards the person, so a running
		// event stands for the facing as well.
		game.Press(PadButton::A);
		EXPECT_TRUE(game.Within(3, [] { return evet::EventManager::Instance()->EventIsRunning(); })) << name;
	}
}

TEST_P(MapByDevice, ALanternTravelsOnceFastTravelIsOpen) {
	MapReader game("at=-44/3", GetParam());
	game.OpenMap();
	game.Pick(BEACH_LANTERN);
	game.Seconds(1);
	// Before the flag is set there is no lantern to choose, and picking its place must not start a
	// travel.
	EXPECT_FALSE(game.Icon(MAPICONFASTTRAVEL::FT_ICON_Beach).Host().IsActive());
	ASSERT_FALSE(PartMapManager::Instance()->IsRunning());

	// The map stays open meanwhile, so the lantern has to become usable without a new opening.
	game.SetFlag(FAST_TRAVEL);
	game.Pick(BEACH_LANTERN);
	game.WaitForArrival();
	EXPECT_LT(Apart(game.Position(), BEACH_LANTERN), 1);
	EXPECT_EQ(Map().CurrentState(), State::MiniMap);
	ASSERT_TRUE(game.Shows("Minimap"));
	// The player stands at the lantern now, so on the small map its icon must be almost in the
	// middle.
	EXPECT_LT(Distance(game.OnScreen(game.Icon(MAPICONFASTTRAVEL::FT_ICON_Beach)), game.OnScreen(game.Find("Minimap"))),
			  9);

	game.OpenMap();
	// A second travel from the place just reached shows that the first one left the map in working
	// order.
	game.Pick({54, 0, -3.5f});
	game.WaitForArrival();
	EXPECT_LT(Apart(game.Position(), {54, 0, -3.5f}), 1);
}

TEST(WorldMapTest, PeopleAreOnTheMapOfAGameThatBeginsIndoors) {
	// The game lives inside the lambda and ends with it, so the two counts come from separate
	// games.
	const auto faces = [](std::string_view start) {
		MapReader game(start);
		game.Seconds(3);
		return std::ranges::count_if(Map().IconDic(), [](const auto& icon) {
			const auto villager = Cast<WorldMapNpcIcon>(icon.second);
			return villager && villager->IsActive();
		});
	};
	const auto outdoors = faces("late,9:25");
	// Without this lower bound, two empty maps would agree with each other and pass.
	EXPECT_GT(outdoors, 15);
	// The hour is the same and only the starting place differs, so starting in a room may change
	// the count by one at most.
	EXPECT_NEAR(faces("late,Ft_my_room_03,9:25"), outdoors, 1);
}

TEST(WorldMapTest, ADragCarriesTheMapAndIsNoTap) {
	MapReader game("at=-30/0,flag=351");
	game.OpenMap();
	// The drag starts right on a usable lantern. If it were taken for a tap, the travel would
	// begin and the check below would notice.
	const Vector2 from = game.OnScreen(game.Icon(MAPICONFASTTRAVEL::FT_ICON_Square)), to = from + Vector2{150, -80};
	const Vector3 held = game.WorldAt(from);
	game.SlowDrag(from, to);
	// The place that was under the finger at the start must be under it at the end, so the map
	// moves by exactly as much as the finger.
	EXPECT_LT(Apart(game.WorldAt(to), held), 0.1f);
	EXPECT_FALSE(PartMapManager::Instance()->IsRunning());
	EXPECT_FALSE(game.Shows("Goal"));
}

TEST(WorldMapTest, AMouseThatStillMovesMarksAPlace) {
	// One pointer slips 25 pixels in a quarter of a second, and the other 60 pixels within 0.06
	// seconds. Both must still count as a click.
	for (const auto& [to, seconds] : {std::pair(Vector2{920, 535}, 0.25f), std::pair(Vector2{960, 520}, 0.06f)}) {
		MapReader game("at=-30/0,flag=351");
		game.OpenMap();
		game.Drag({900, 520}, to, seconds);
		game.Seconds(0.3f);
		// Either marker will do, since the test is about the click being accepted and not about
		// the ground at that place.
		EXPECT_TRUE(game.Shows("Goal") || game.Shows("NoEntry")) << seconds;
	}
}

TEST_P(MapByDevice, AHouseIsChosenAnywhereOnItsDrawing) {
	MapReader game("at=-44/3", GetParam());
	game.OpenMap();
	// Three points on the walls of one house, away from each other, to show that the whole drawing
	// reacts and not just the sign.
	for (const Vector3& wall : {Vector3{-57.3f, 0, -10.5f}, Vector3{-50.7f, 0, -10.5f}, Vector3{-54, 0, -15.6f}}) {
		// Picks open ground first, so that a name shown afterwards belongs to this wall and not to
		// the previous one.
		game.Pick({-44, 0, 3});
		game.Pick(wall);
		game.Seconds(0.5f); // else the next click would be the second of two
		EXPECT_TRUE(game.Shows("IconName")) << wall.x << ", " << wall.z;
	}
	game.Pick({-44, 0, 3});
	Map().SetScaleLevel(MapScaleLevel::World); // It has no signs.
	game.Seconds(0.5f);
	game.Pick({-54, 0, -15.6f});
	if (game.ByTouch())
		game.Tap("WalkThere");
	else
		game.Press(PadButton::X);
	// The pick was at the back, at z -15.6, but the walk must end in front, at z -8.5. So the
	// house was chosen and not the point.
	game.WaitUntil("the player stands at the inn", [&] { return Apart(game.Position(), {-54, 0, -8.5f}) < 1.5f; }, 30);
}

TEST(WorldMapTest, AClickOnTheDisabledButtonChoosesNoPlaceBelowIt) {
	MapReader game("at=0/3");
	game.OpenMap();
	// Nothing has been marked yet, so there is nowhere to walk and the button is disabled. It
	// still has to swallow the taps that land on it.
	for (int click = 0; click < 2; click++) game.Tap("WalkThere");
	game.Frames(3);
	EXPECT_FALSE(game.Shows("Goal") || game.Shows("NoEntry"));
	EXPECT_TRUE(MainMenuManager::Instance()->IsOpenMainMenu());
}

TEST(WorldMapTest, EveryWayOfZoomingKeepsItsPoint) {
	MapReader game("at=0/0");
	game.OpenMap();
	// Lies away from the middle of the page. A zoom around the middle would shift this point and
	// be noticed.
	const Vector2 point{1200, 640};
	const Vector3 held = game.WorldAt(point);

	float before = Map().CurrentScaleRate();
	ScriptedInput::Pinch(point, 108); // a notch of the wheel
	game.Seconds(0.5f);
	EXPECT_GT(Map().CurrentScaleRate(), before + 0.1f);
	EXPECT_LT(Apart(game.WorldAt(point), held), 0.1f);

	// Two fingers move apart around the point, from 40 to 380 pixels on either side, which is
	// enough to reach the closest scale.
	for (float spread = 40; spread < 400; spread += 20) {
		ScriptedInput::Touch(0, point - Vector2::Right * spread);
		ScriptedInput::Touch(1, point + Vector2::Right * spread);
		game.Frames(1);
	}
	for (const int finger : {0, 1}) ScriptedInput::Lift(finger);
	game.Seconds(0.5f);
	EXPECT_EQ(Map().CurrentScaleLevel(), MapScaleLevel::Detail);
	EXPECT_LT(Apart(game.WorldAt(point), held), 0.1f);
	// Neither finger may count as a tap when it lifts.
	EXPECT_FALSE(game.Shows("Goal"));
	game.Show("detail");

	// Brings the cursor to the player. The stick then zooms out around the cursor, so afterwards
	// the player's place must still be under it.
	game.Press(PadButton::Y);
	game.Seconds(1);
	ScriptedInput::Push(game.Pad(), PadStick::RightStick, {0, -1});
	game.Seconds(2);
	ScriptedInput::Push(game.Pad(), PadStick::RightStick, {});
	game.Seconds(0.5f);
	EXPECT_EQ(Map().CurrentScaleLevel(), MapScaleLevel::World);
	EXPECT_FALSE(Map().IsPinching());
	EXPECT_LT(Apart(game.WorldAt(game.OnScreen(game.Find("MapCursor"))), game.Position()), 0.1f);
	game.Show("world");

	// A double tap goes all the way in, and brings its place to the middle.
	const Vector2 meadow = game.PixelOf({30, 0, 5});
	// The pixel was worked out once, before the first tap, so both taps hit the same spot even if
	// the map starts to move.
	for (int tap = 0; tap < 2; tap++) game.Tap(meadow);
	game.Seconds(1);
	EXPECT_EQ(Map().CurrentScaleLevel(), MapScaleLevel::Detail);
	EXPECT_LT(Apart(game.WorldAt(game.OnScreen(game.Find("PageWindow"))), {30, 0, 5}), 0.5f);
}

TEST(WorldMapTest, AChosenIconRestsDuringAPinchAndKeepsItsNameBehindAnotherPage) {
	MapReader game("at=-44/3");
	game.OpenMap();
	game.Tap(game.OnScreen(game.Icon(MAPICONFACILLITY::DocRoom)));
	// The frame around the icon and the caption with its name belong together, so they are checked
	// as a pair.
	const auto isMarked = [&] { return game.Shows("Selection") && game.Shows("IconName"); };
	EXPECT_TRUE(isMarked());
	for (float spread = 40; spread < 100; spread += 20) {
		// Finger 0 gets the factor -1 and finger 1 the factor 1. With a spread of 40 they touch at
		// 920 and 1000.
		for (const int finger : {0, 1}) ScriptedInput::Touch(finger, {960 + spread * float(finger * 2 - 1), 540});
		game.Frames(1);
	}
	// The choice is only hidden while the fingers are down. It must come back by itself once they
	// lift, without another tap.
	EXPECT_FALSE(game.Shows("Selection") || game.Shows("IconName"));
	for (const int finger : {0, 1}) ScriptedInput::Lift(finger);
	game.Frames(3);
	EXPECT_TRUE(isMarked());

	game.Tap("AssetsTab");
	game.Choose("Close"); // the page's tip
	game.Seconds(1);
	// The map rests while another page is in front, but it must not forget what was chosen.
	EXPECT_EQ(Map().CurrentState(), State::Idling);
	game.Tap("MapTab");
	game.WaitUntil("the map is open again", [] { return Map().CurrentState() == State::WorldMapCursor; });
	game.Frames(2);
	EXPECT_TRUE(isMarked());
	EXPECT_EQ(game.TextOf("IconName"), "Otto’s wagon");
}

TEST(WorldMapTest, TheArrowGoesAndPointsAsThePlayerDoesOnTheScreen) {
	for (const bool inMine : {false, true}) {
		MapReader game(inMine ? "EnterMine,flag=1771" : "at=-36/0", Device::Pad);
		game.Seconds(2);
		ASSERT_EQ(game.Shows("Minimap"), !inMine);
		ASSERT_EQ(game.Shows("DowsingMap"), inMine);
		// What moves on the panel is the ground, not the player's arrow, so its shift tells where
		// the player went.
		const SceneObject& ground = game.Find(inMine ? "Finds" : "MapImage");
		for (const Vector2 way : {Vector2::Up, Vector2::Right}) {
			const Vector2 before = game.OnScreen(ground);
			game.Push(way, 0.4f);
			// The ground slides against the walk, so the old position minus the new one gives the
			// direction of the player.
			EXPECT_LT(Angle(before - game.OnScreen(ground), way), 25);
			EXPECT_LT(Angle(Heading(game.Find(inMine ? "Digger" : "PlayerIcon/Look/Arrow")), way), 15);
		}
		// Hiding must take away both panels, and showing must bring back only the one that fits
		// the place.
		UIIngame::Instance()->HideFieldUI();
		EXPECT_FALSE(game.Shows("Minimap") || game.Shows("DowsingMap"));
		UIIngame::Instance()->ShowFieldUI();
		EXPECT_TRUE(game.Shows(inMine ? "DowsingMap" : "Minimap"));
	}
}

TEST(WorldMapTest, IconsLieOverWhatTheyStandFor) {
	MapReader game("at=-44/3,12:30,flag=324");
	game.Seconds(1);
	game.OpenMap();
	// Turns an icon's pixel back into a world position, so that icons can be compared with the
	// things in the scene.
	const auto under = [&](const WorldMapIconBase& icon) { return game.WorldAt(game.OnScreen(icon)); };
	EXPECT_LT(Apart(under(Map().PlayerIcon()), game.Position()), 0.1f);

	for (const auto& [name, icon] :
		 std::initializer_list<std::pair<const char*, int32_t>>{{"VillageHall", MAPICONFACILLITY::VillageHall},
																{"GeneralShop", MAPICONFACILLITY::SeedShop},
																{"FishermanRoom", MAPICONFACILLITY::FishermanRoom},
																{"DocRoom", MAPICONFACILLITY::DocRoom},
																{"HotSpring", MAPICONFACILLITY::HotSpring},
																{"HonestyStall", MAPICONFACILLITY::HonestyBox},
																{"Mine_01", MAPICONMINE::Mine_01}}) {
		const Ref<SceneObject> thing = World::FindObject("Scenery")->Find(name);
		ASSERT_TRUE(thing) << name;
		// A sign doesn't have to sit on the origin of its building, so the tolerance is wider than
		// for the player.
		EXPECT_LT(Apart(under(game.Icon(icon)), thing->Position()), 5.5f) << name;
	}
	// Of the two ranch icons only the present level may show, and the festival's icon stays away
	// on an ordinary day.
	EXPECT_TRUE(game.Icon(MAPICONFACILLITY::PCRanch).IsActive());
	EXPECT_FALSE(game.Icon(MAPICONFACILLITY::PCRanch_Lv2).IsActive());
	EXPECT_FALSE(game.Icon(MAPICONFACILLITY::SpringFestival).IsActive());

	int indoors = 0, outdoors = 0;
	for (const SCHEDULEINFO& row : *TableAccessor::ScheduleInfo()) {
		const auto* day = gimmick::GimmickManager::Instance()->CharaSchedule().GetScheduleData(row.uid);
		// Passes over rows without a schedule for today, and villagers whose icon is missing or
		// switched off.
		if (!day || !Map().IconDic().contains(day->MapIconId()) || !game.Icon(day->MapIconId()).IsActive()) continue;
		const WorldMapIconBase& villager = game.Icon(day->MapIconId());
		if (day->CurHouseId() != HOUSEPARAM::None) {
			// Somebody indoors is drawn at the icon of the house, with up to 3.5 units to spare.
			// Somebody outdoors is compared with the actual figure instead, within one unit.
			EXPECT_LT(Apart(under(villager), under(game.Icon(TableAccessor::HouseParam()->iconId(day->CurHouseId())))),
					  3.5f);
			indoors++;
		} else if (const Ref<SceneObject> figure = World::FindObject(villager.GetBreif());
				   figure && figure->Position().z < 99) {
			EXPECT_LT(Apart(under(villager), figure->Position()), 1) << villager.GetBreif();
			outdoors++;
		}
	}
	// The loop skips many rows, so these counts make sure that both cases were really tested.
	EXPECT_GE(indoors, 3);
	EXPECT_GE(outdoors, 1);
}

TEST_P(MapByDevice, IndoorsItShowsWhereThePlayerIsAndOffersNoWalk) {
	MapReader game("Ft_room_06,flag=351", GetParam());
	EXPECT_FALSE(game.Shows("Minimap"));
	game.OpenMap();
	// The room isn't part of the map, so the player's icon takes the exact position of the shop.
	EXPECT_EQ(Map().PlayerIcon().ScaledPosition(), game.Icon(MAPICONFACILLITY::SeedShop).ScaledPosition());
	const Vector2 doctor = game.Icon(MAPICONFACILLITY::DocRoom).ScaledPosition();
	// A scaled position divided by the current scale gives map coordinates, which can then be
	// turned into a world position for Pick.
	game.Pick(Map().ConvertPositionCsToWs(doctor / Map().CurrentScaleRate()));
	EXPECT_EQ(game.TextOf("IconName"), "Otto’s wagon");
	EXPECT_FALSE(game.Shows("WalkThere"));
	// The list must match completely, so a prompt to walk would make it fail.
	EXPECT_THAT(Captions(), testing::UnorderedElementsAre("Move", "Zoom", "Where am I?", "Close"));

	// Travel by lantern works from indoors too. Once the player is outside, the same map must
	// offer the walk again.
	game.Pick(BEACH_LANTERN);
	game.WaitForArrival();
	game.OpenMap();
	EXPECT_TRUE(game.Shows("WalkThere"));
	EXPECT_TRUE(IsPrompted("Walk there"));
}

TEST(WorldMapTest, AFishingSpotGoesAndComesWithItsFish) {
	MapReader game("at=28/-5");
	game.OpenMap();
	std::vector<WorldMapFishingSpotIcon*> spots;
	for (const auto& [id, icon] : Map().IconDic()) {
		auto* spot = dynamic_cast<WorldMapFishingSpotIcon*>(icon.Get());
		if (spot && spot->Host().IsActive()) spots.push_back(spot);
	}
	ASSERT_EQ(spots.size(), 11u); // Those of other seasons don't show.
	// A reference to the live data of the spot, so taking its fish away is what the icon has to
	// react to. It goes with the last fish and returns when they do, without waiting for a frame.
	fishing::FishingSpotData& water = *spots[0]->SpotData().Spot;
	while (!water.FishIds.empty()) water.RemoveFish(water.FishIds[0]);
	EXPECT_FALSE(spots[0]->Host().IsActive());
	water.RepopFish();
	EXPECT_TRUE(spots[0]->Host().IsActive());
}

TEST(WorldMapTest, ATaskOutOfViewWaitsAtTheEdgeAndLeadsThere) {
	MapReader game("at=-60/0");
	quest::QuestInfo& requests = GameInfo::Instance()->QuestInfo();
	requests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch01_02, true); // on the first field
	game.Seconds(0.5f);
	const SceneObject& balloon = game.Find("MainTasks").Child(0);
	const Vector2 fromMiddle = game.OnScreen(balloon) - game.OnScreen(game.Find("Minimap"));
	EXPECT_NEAR(fromMiddle.Length(), WorldMapIconBase::PRIORITY_VIEW_RADIUS, 1);
	// The task lies at x 52 and the player at x -60, and larger x is further left on the screen.
	// The 8 units sideways turn the direction by only about 4 degrees, well within 10.
	EXPECT_LT(Angle(fromMiddle, -Vector2::Right), 10);
	EXPECT_LT(Angle(Heading(*balloon.Find("Turn")), -Vector2::Right), 10);
	game.Show("task_small");

	game.OpenMap();
	game.Show("task_edge");
	// On the large map, tapping the mark at the edge scrolls to the task, after which the balloon
	// lies exactly over its place.
	game.Tap(game.OnScreen(balloon));
	game.Seconds(1);
	EXPECT_LT(Apart(game.WorldAt(game.OnScreen(balloon)), {52, 0, 8}), 0.1f);
	game.Show("task");
	requests.ResetTodoQuest(QUESTTYPE::Main);
	EXPECT_FALSE(balloon.IsActive());
}

TEST_P(MapByDevice, DowsingShowsWhatTheFloorHidesForAWhile) {
	MapReader game("EnterMine,flag=1771", GetParam());
	game.Seconds(2);
	// Counts the markers that are almost fully opaque. They exist all the time and only their
	// opacity tells whether they are revealed.
	const auto lit = [&] {
		return std::ranges::count_if(game.Find("Finds").Children(),
									 [](SceneObject* marker) { return marker->Get<CanvasGroup>()->Alpha() > 0.9f; });
	};
	const int markers = game.Find("Finds").ChildCount();
	// With no markers at all, the comparisons below would hold without showing anything.
	ASSERT_GT(markers, 0);
	EXPECT_EQ(lit(), 0);
	if (game.ByTouch())
		game.Tap("DowsingMap");
	else
		game.Press(PadButton::B);
	game.Seconds(1);
	EXPECT_EQ(lit(), markers);
	game.Show("dowsing");
	// One second has already passed since the start, so waiting the full time goes safely beyond
	// the end.
	game.Seconds(DowsingMapController::DOWSING_TIME);
	EXPECT_EQ(lit(), 0);

	// The menu takes the panel away, and gives it back dark.
	if (game.ByTouch())
		game.Tap("DowsingMap");
	else
		game.Press(PadButton::B);
	// Short enough that the markers are still being shown when the menu opens over them.
	game.Seconds(0.2f);
	game.OpenMap();
	EXPECT_FALSE(game.Shows("DowsingMap"));
	// The mine has no place of its own on the map, so the player's icon takes the position of the
	// mine's entrance.
	EXPECT_EQ(Map().PlayerIcon().ScaledPosition(), game.Icon(MAPICONMINE::Mine_01).ScaledPosition());
	if (game.ByTouch())
		game.Tap("CloseMenu");
	else
		game.Press(PadButton::B);
	game.Seconds(1);
	EXPECT_EQ(lit(), 0);
}

TEST_P(MapByDevice, ATravelOutOfTheMineBringsTheSmallMapBack) {
	MapReader game("EnterMine,flag=1771,flag=351", GetParam());
	game.Seconds(2);
	game.OpenMap();
	game.Pick({-44, 0, 0});
	game.WaitForArrival();
	game.Seconds(0.5f);
	EXPECT_LT(Apart(game.Position(), {-44, 0, 0}), 1);
	// Both panels are checked, as the travel has to swap them and not merely add one.
	EXPECT_TRUE(game.Shows("Minimap"));
	EXPECT_FALSE(game.Shows("DowsingMap"));
}

TEST(WorldMapInfoTest, AnEmptySlotIsOneWordAndSearchesKeepTheirOrder) {
	using Info = WorldMapInfo;
	const auto written = [](Info& info) {
		BinaryWriter writer;
		info.WriteData(writer);
		return writer.Take();
	};
	Info info, loaded;
	// Sixteen empty slots of 4 bytes make 64, which leaves 20 bytes for the rest.
	EXPECT_EQ(written(info).size(), 84u);
	// One more entry than there are slots. The ids fall from 17 to 1, so a list that came back
	// sorted would be noticed.
	for (uint32_t id = 17; id > 0; id--)
		info.SearchElementIdList.push_back({id, Info::ItemOrAnimal::Item, Info::Category::fish});
	const Bytes bytes = written(info);
	// A used slot takes 12 bytes, so 16 of them and the other 20 bytes make 212. The seventeenth
	// entry isn't written.
	EXPECT_EQ(bytes.size(), 212u);

	BinaryReader reader(bytes);
	ASSERT_TRUE(loaded.ReadData(reader));
	// Drops id 1, the last one added, because that is the entry for which there was no slot.
	info.SearchElementIdList.pop_back();
	EXPECT_EQ(loaded.SearchElementIdList, info.SearchElementIdList);
	EXPECT_TRUE(loaded.ContainsId(5, Info::ItemOrAnimal::Item));
	// The same number can stand for an item or an animal, so the kind has to match as well as the
	// id.
	EXPECT_FALSE(loaded.ContainsId(5, Info::ItemOrAnimal::Animal));
}

}
