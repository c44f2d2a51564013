// What the map shows only at times: tasks, requests, visitors, festivals and the child.

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "game/chara/family/ChildInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/field/stage/StageObjectInfo.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/items/quest/QuestInfo.h"
#include "game/ui/map/WorldMapTodoBalloon.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/MapIconFacillityKeys.h"
#include "masterdata/QuestParam.h"
#include "masterdata/QuestTodoParam.h"
#include "masterdata/TreeGroupParamKeys.h"
#include "tests/ui/map/MapReader.h"

#include <gtest/gtest.h>

namespace {

WorldMapManager& Map() { return MapReader::Map(); }
// Height is left out, as the map shows none.
float Apart(Vector3 a, Vector3 b) { return Distance(a.Flat(), b.Flat()); }
// The conversion expects places at scale 1, so the current scale is divided out first: an icon
// drawn at 200, 100 on a map at scale 2 is converted from 100, 50.
Vector3 PlaceOf(const WorldMapIconBase& icon) {
	return Map().ConvertPositionCsToWs(icon.ScaledPosition() / Map().CurrentScaleRate());
}

// The places of the world at which the balloons of one kind of request are seen.
std::vector<Vector3> Marks(std::string_view kind) {
	const float scale = Map().CurrentScaleRate();
	std::vector<Vector3> places;
	for (const SceneObject* balloon : MapReader::Find(kind).Children()) {
		// Balloons stay among the children when they aren't in use; an active Mark tells which
		// ones count.
		if (balloon->Find("Mark")->IsActive())
			places.push_back(
				Map().ConvertPositionCsToWs(balloon->Get<WorldMapTodoBalloon>()->GetTodoPos(scale) / scale));
	}
	return places;
}

// A row that names neither somebody with a face on the map nor a place would be marked at the world's origin.
TEST(MapMarksTest, EveryStepOfTheStoryIsMarkedSomewhere) {
	MapReader game("late,at=-44/3");
	game.Seconds(1);
	quest::QuestInfo& requests = GameInfo::Instance()->QuestInfo();
	int steps = 0;
	for (const QUESTPARAM& row : *TableAccessor::QuestParam()) {
		// Takes the rows by the order of their ids, from the first of chapter 1 to the last of
		// chapter 10, and leaves out those without a next task, which have nothing to mark.
		if (row.uid < QUESTPARAM::Que_Ch01_01 || row.uid > QUESTPARAM::Que_Ch10_10 || !row.todo_next_info) continue;
		requests.SetTodoQuestId(QUESTTYPE::Main, row.uid);
		// The balloons follow the request in the frames after the change; read at once, they could
		// still be those of the row before.
		game.Frames(2);
		const std::vector<Vector3> marks = Marks("MainTasks");
		EXPECT_FALSE(marks.empty()) << row.uid;
		for (const Vector3 mark : marks) EXPECT_GT(mark.Length(), 0.01f) << row.uid;
		steps++;
	}
	// Were the filter above to let nothing through, the loop would check nothing and pass.
	EXPECT_GT(steps, 50);
}

TEST(MapMarksTest, ThePinesAreCountedAndMarkedWhereSomeStillStand) {
	MapReader game("at=-70/-55,12:30,flag=357");
	GameInfo& state = *GameInfo::Instance();
	// Drops all other requests, so that the marks and the count below belong to this one alone.
	state.QuestInfo().ChangeAllQuestOrder(false);
	state.QuestInfo().SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Ch09_01, true);
	game.Frames(2);
	const std::vector<Vector3> groves = Marks("MainTasks");
	// Must stop here on failure, since groves[1] is read below.
	ASSERT_EQ(groves.size(), 2u);
	EXPECT_EQ(game.TextOf("Task/Progress"), "0/5");

	constexpr auto NEARER = TREEGROUPPARAM::Area_003_Tree_Group_01_ForestArea_Switch_01;
	// Three of the five pines, all in one grove. That grove has none left and loses its mark,
	// while the count goes to 3.
	for (const int pine : {0, 1, 2}) state.StageObjInfo().GetTreeInfo(NEARER, pine)->IsStump = true;
	// The stumps were written straight into the state, so the request has to be told to count
	// again.
	state.QuestInfo().UpdateQuestStep(true); // as when an event ends
	game.Frames(2);
	const std::vector<Vector3> left = Marks("MainTasks");
	ASSERT_EQ(left.size(), 1u);
	// The grove that was emptied came first in the list, so the second one is what remains.
	EXPECT_LT(Apart(left[0], groves[1]), 0.1f);
	EXPECT_EQ(game.TextOf("Task/Progress"), "3/5");

	// A step with nothing to count must hide the progress, not keep the old 3/5.
	state.QuestInfo().SetTodoQuestId(QUESTPARAM::Que_Ch09_07);
	game.Frames(2);
	EXPECT_FALSE(game.Shows("Task/Progress"));
}

// Some marks stand on a thing that bars the way, and people are often at home.
TEST(MapMarksTest, AClickOnTheMarkOfAnyStepFindsAWayThere) {
	MapReader game("late,at=-44/3,12:30");
	game.Seconds(1);
	game.OpenMap();
	const SceneObject& marks = game.Find("MainTasks");
	const auto& walk = *game.Find("WalkThere").Get<UIButtonBase>();
	int steps = 0;
	for (const QUESTPARAM& row : *TableAccessor::QuestParam()) {
		if (row.uid < QUESTPARAM::Que_Ch01_01 || row.uid > QUESTPARAM::Que_Ch10_10 || !row.todo_next_info) continue;
		GameInfo::Instance()->QuestInfo().SetTodoQuestId(QUESTTYPE::Main, row.uid);
		const std::vector<Vector3> places = Marks("MainTasks");
		// With several marks the first child needn't be the one at places[0], and the tap below is
		// aimed at that child.
		if (places.size() != 1) continue;
		// Brings the mark to the middle, so that the tap meets its pin and neither the edge nor a
		// button. The half second lets the map settle.
		Map().SetMapPosition(Map().ConvertPosition(places[0]));
		game.Seconds(0.5f);
		game.Tap(game.OnScreen(*marks.Child(0).Find("Pin")));
		EXPECT_TRUE(walk.IsEnabled()) << row.uid << " at " << places[0].x << ", " << places[0].z;
		steps++;
	}
	// Lower than in the test of all steps, because those with more than one mark are skipped here.
	EXPECT_GT(steps, 30);
}

// Out of view it waits at the edge, clear of the buttons. Its click also chooses it in place of an earlier goal.
TEST(MapMarksTest, AMarkAtTheEdgeIsUnderNoButtonAndLeadsTheWalk) {
	MapReader game("at=-20/0,12:30");
	GameInfo::Instance()->QuestInfo().SetTodoQuestId(QUESTPARAM::Que_Unique06);
	game.Seconds(1);
	game.OpenMap();
	Map().SetScaleLevel(MapScaleLevel::Detail);
	const auto& mark = *game.Find("UniqueTasks").Child(0).Get<WorldMapTodoBalloon>();
	const Rect button = RectTransform::Of(game.Find("WalkThere")).ScreenArea();
	const auto lookAway = [&](float across) {
		// The view is moved up by 500 and to the left by across, which leaves the mark beyond the
		// lower edge. Going from 900 to 300 makes it wait at different points along the border.
		Map().SetMapPosition(mark.GetTodoPos(Map().CurrentScaleRate()) + Vector2{-across, 500});
		game.Seconds(0.5f);
		// An ASSERT in a lambda leaves only the lambda; the loop goes on with the next distance.
		ASSERT_TRUE(mark.IsOffScreen());
	};
	for (const float across : {900, 700, 600, 300}) {
		lookAway(across);
		EXPECT_FALSE(button.Overlaps(RectTransform::Of(*mark.Host().Find("Disc")).ScreenArea())) << across;
		game.Show(Format("edge{}", across));
	}
	// Sets a goal elsewhere first, so that the mark's click has one to replace.
	game.Tap({600, 700});
	game.Tap(game.OnScreen(mark.Host()));
	game.Seconds(1);
	// The click has also brought the map to the mark, which therefore no longer waits at the edge.
	EXPECT_FALSE(mark.IsOffScreen());
	EXPECT_EQ(game.TextOf("IconName"), mark.TodoIcon()->GetBreif());
	game.Show("edge_chosen");
}

TEST(MapMarksTest, MarksComeBackHoweverAZoomEnds) {
	MapReader game("at=-44/3,12:30", MapReader::Device::Pad);
	GameInfo::Instance()->QuestInfo().SetTodoQuestId(QUESTTYPE::Main, QUESTPARAM::Que_Ch02_02);
	game.OpenMap();
	const CanvasGroup& mark = *game.Find("MainTasks").Child(0).Get<CanvasGroup>();
	// Each zoom must end with the mark fully back, not part of the way through its fade, and with
	// the map no longer taking itself to be pinched.
	const auto expectMarks = [&](std::string_view after) {
		game.Seconds(1);
		game.Show("zoom");
		EXPECT_EQ(mark.Alpha(), 1) << after;
		EXPECT_FALSE(Map().IsPinching()) << after;
	};

	// The stick is held, not tapped, so the zoom is still going on when the mark is found hidden.
	ScriptedInput::Push(game.Pad(), PadStick::RightStick, {0, -1});
	game.Seconds(0.3f);
	EXPECT_EQ(mark.Alpha(), 0);
	// The click falls into the zoom, and the stick is released only afterwards; that order is the
	// case under test.
	game.Tap({960, 540});
	ScriptedInput::Push(game.Pad(), PadStick::RightStick, {});
	expectMarks("the stick, with a click before it is let go");

	// The finger goes down on the button a frame before the wheel turns and is lifted a frame
	// after, so the two overlap.
	ScriptedInput::Touch(0, game.OnScreen(game.Find("ToMe")));
	game.Frames(1);
	ScriptedInput::Pinch({960, 540}, -108); // a notch of the wheel
	game.Frames(1);
	ScriptedInput::Lift(0);
	expectMarks("the wheel, with the map on its way to the player");
}

TEST(MapMarksTest, ARequestsBalloonStaysOnItsVillager) {
	MapReader game("at=-30/0,12:30");
	GameInfo::Instance()->QuestInfo().SetTodoQuestId(QUESTPARAM::Que_Unique06);
	// Goes from the request to its next task, and from the character named there to the icon, so
	// the test holds no villager's id of its own.
	const QUESTTODOPARAM& todo =
		TableAccessor::QuestTodoParam()->Item(TableAccessor::QuestParam()->todo_next_info(QUESTPARAM::Que_Unique06));
	const WorldMapIconBase& villager = game.Icon(TableAccessor::MapIconNpc()->uid_from_charcter_id(todo.character_ID));
	game.Seconds(1);
	game.Show("request_small");
	game.OpenMap();
	// The first child is used from here on, and stands for the request only if there is a single
	// mark.
	ASSERT_EQ(Marks("UniqueTasks").size(), 1u);
	game.Tap(game.OnScreen(game.Find("UniqueTasks").Child(0)));
	game.Seconds(1);
	// Measured in pixels on the screen: straight above the villager within 1, and between 45 and
	// 85 higher.
	const Vector2 above = game.OnScreen(game.Find("UniqueTasks").Child(0)) - game.OnScreen(villager);
	EXPECT_NEAR(above.x, 0, 1);
	EXPECT_NEAR(above.y, 65, 20);
	game.Tap(game.OnScreen(*game.Find("UniqueTasks").Child(0).Find("Pin")));
	EXPECT_EQ(game.TextOf("IconName"), villager.GetBreif());
	game.Show("request");
}

TEST(MapMarksTest, WhoeverOffersARequestIsMarkedUntilItIsTaken) {
	MapReader game("at=-34/0,flag=202");
	quest::QuestInfo& requests = GameInfo::Instance()->QuestInfo();
	// Without this a request already taken would no longer be on offer.
	requests.ChangeAllQuestOrder(false);
	const WorldMapIconBase& dorrit = game.Icon(MAPICONNPC::Unq_06_01);
	game.OpenMap();
	game.Show("offers");
	EXPECT_TRUE(dorrit.Host().Find("Request")->IsActive());
	EXPECT_FALSE(game.Icon(MAPICONNPC::Unq_11_01).IsQuest()) << "Eskil asks for nothing so early";
	game.Tap("CloseMenu");
	game.Seconds(1);

	// Repeats what follows a load while the map is closed; the offer must outlast it.
	WorldMapManager::Instance()->OnLoadFinished();
	EXPECT_TRUE(dorrit.IsQuest());
	requests.SetQuestOrder(quest::QuestOrder::Received_New, QUESTPARAM::Que_Common_Ch03_11_Pen, true);
	game.OpenMap();
	EXPECT_FALSE(dorrit.IsQuest());
}

TEST(MapMarksTest, AVisitorIsOnTheMapDuringTheirHoursOnly) {
	MapReader game("at=54/0,day=3,8:00"); // a Tuesday, far from the bus stop
	const WorldMapIconBase& kofi = game.Icon(MAPICONNPC::Unq_13_01);
	// One hour before the visit, one during it and one after it, so both the coming and the going
	// are checked.
	for (const auto& [hour, isThere] : {std::pair{8, false}, {10, true}, {18, false}}) {
		EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(hour, 0);
		// The clock is set by a jump, and the icon needs some frames to follow.
		game.Seconds(1);
		EXPECT_EQ(kofi.IsActive(), isThere) << hour;
		if (isThere) EXPECT_LT(Apart(PlaceOf(kofi), {-74.2f, 0, -3.7f}), 1);
	}
}

TEST(MapMarksTest, AFestivalsSignLeadsOntoItsGround) {
	for (const auto& [start, sign] : {std::pair{"Spring,12:00,at=40/2", MAPICONFACILLITY::SpringFestival},
									  {"Summer,20:00,at=-30/36", MAPICONFACILLITY::SummerFestival},
									  {"Autumn,12:00,at=-24/0", MAPICONFACILLITY::AutumnFestival},
									  {"Winter,18:00,at=-44/12", MAPICONFACILLITY::WinterFestival}}) {
		// A new game for each festival, so that no flag or hour is carried over from the one
		// before.
		MapReader game(Format("{},day=24,flag=201,flag=351,flag=631", start));
		game.OpenMap();
		ASSERT_TRUE(game.Icon(sign).IsActive()) << start;
		// Picks the sign by its place in the world, so the walk's goal is the spot that the sign
		// stands for.
		game.Pick(PlaceOf(game.Icon(sign)));
		game.Seconds(0.3f);
		game.Show(Format("festival{}", int(sign)));
		game.Tap("WalkThere");
		EXPECT_TRUE(game.Within(15, [] { return GameInfo::Instance()->GetEventFlag(630); })) << start;

		// Each guest's everyday self stays indoors meanwhile, and mustn't call their face back home.
		const auto guests = [&] {
			return std::ranges::count_if(Map().IconDic(), [&](const auto& icon) {
				// The cast gives null for icons of other kinds, which are passed over. Counted are
				// the active villagers less than 18 from the sign.
				const auto villager = Cast<WorldMapNpcIcon>(icon.second);
				return villager && villager->IsActive() && Apart(PlaceOf(*villager), PlaceOf(game.Icon(sign))) < 18;
			});
		};
		game.Seconds(1);
		// Looks at four frames in a row, since a face called home and back by turns could be right
		// in a single one.
		for (int frame = 0; frame < 4; frame++) {
			EXPECT_GT(guests(), 10) << start;
			game.Frames(1);
		}
	}
}

TEST(MapMarksTest, TheChildIsShownAtHomeUntilItGoesOutToPlay) {
	MapReader game("late,at=54/4,7:00");
	game.Seconds(1);
	game.OpenMap();
	const WorldMapIconBase& child = game.Icon(MAPICONNPC::Kid_01);
	// Measured anew on each call, as the child's icon moves.
	const auto fromHome = [&] { return Apart(PlaceOf(child), PlaceOf(game.Icon(MAPICONFACILLITY::PCRoom))); };
	game.Show("child");
	ASSERT_TRUE(child.IsActive());
	EXPECT_LT(fromHome(), 3.5f);
	game.Tap("CloseMenu");

	GameInfo::Instance()->ChildInfo().SetPhase(chara::ChildInfo::ChildPhase::Grow);
	EnvironmentManager::Instance()->TimeSchedule().SetCurrentTime(10, 0);
	// Asked for last, so that the new schedule starts from the phase and the hour just set.
	gimmick::GimmickManager::Instance()->CharaSchedule().RequestResetSchedule();
	// The child has to walk out first, so this waits for the distance and not for a fixed time.
	// More than 5 lies well clear of the 3.5 allowed at home.
	game.WaitUntil("the child is out of doors", [&] { return child.IsActive() && fromHome() > 5; });
	game.OpenMap();
	game.Show("child_out");
}

}
