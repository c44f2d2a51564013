/*
 * Plays a scrolling button list with stick, buttons and finger, and reads back the chosen index,
 * the content's offset and the listener's events. The fixture hides one of its two views and hands
 * the other to the list. After that the list lives through screen.turn, which calls OnUpdate and
 * then UserInputs, so input has no effect until frames are played. Two tests put a driver of their
 * own into turn instead. Events pile up until TakeEvents empties them.
 */
#include "game/ui/list/ScrollButtonListWithCategory.h"

#include "engine/canvas/Graphic.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/list/ListWithCancel.h"
#include "masterdata/ScrollButtonListParam.h"
#include "tests/Patched.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

#include <cmath>

using namespace directions;
using testing::ElementsAre;

namespace {

// Rows of 106 and cells of 150 by 160 in views of 636 and 480, six and three lines.
constexpr const char* screenContent = R"(
	local function View(name, height, button, width)
		return Object(name) {
			RectTransform { anchors = 'Top', pivot = {0.5, 1}, position = {0, -100}, size = {700, height} },
			Image { touchable = true }, InputTouchTarget {}, ClipArea {},
			Object 'Content' { RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {700, height} },
				Object(button) { active = false, RectTransform { size = {width, 90} }, Image { touchable = true }, UIButtonBase {} },
				Object 'Cursor' { RectTransform {} } },
			Object 'Bar' { RectTransform {}, ScrollBar { handle = 'Handle' }, Object 'Handle' { RectTransform {} } },
		}
	end
	Object 'Screen' { Canvas {}, View('Rows', 636, 'Row', 640), View('Cells', 480, 'Cell', 140) }
)";

using List = ScrollButtonList<UIButtonBase>;

class ScrollButtonListTest : public testing::Test, public List::Listener {
protected:
	// The list gets its content, drag area and bar before its buttons. A count of 0 leaves it
	// empty, for tests that must set something before the first AddButton or that bring their own
	// driver.
	void Fill(const char* view, const char* button, int table, int count) {
		// Both views stand at the same place and take touches, so only the one under test may be
		// active.
		screen.Find(view == std::string("Rows") ? "Cells" : "Rows")->SetActive(false);
		area = screen.Find(view);
		content = area->Find("Content");
		list.Initialize(content->Get<RectTransform>(), area->Find("Cursor"), table);
		list.SetListener(this);
		list.SetDragArea(area->Get<InputTouchTarget>());
		list.SetScrollBar(area->Find("Bar")->Get<ScrollBar>());
		buttons = screen.Copies(button, count);
		for (const Ref<UIButtonBase>& one : buttons) list.AddButton(one, false);
		list.SetCurrent(0);
		screen.turn = [this] {
			list.OnUpdate();
			list.UserInputs();
		};
		screen.Frames(2);
	}
	void FillRows(int count) { Fill("Rows", "Row", SCROLLBUTTONLISTPARAM::QuestMenu, count); }
	void FillCells(int count) { Fill("Cells", "Cell", SCROLLBUTTONLISTPARAM::NpcNote, count); }

	// The index is read during the call, so an event also shows that the list had already moved
	// when it told its listener.
	void Decided(List&) override { events.push_back("decided " + std::to_string(list.GetCurrentIdx())); }
	void Changed(List&) override { events.push_back("changed " + std::to_string(list.GetCurrentIdx())); }
	void OnExceedLeftmost(List&, int row) override { events.push_back("left " + std::to_string(row)); }
	void OnExceedRightmost(List&, int row) override { events.push_back("right " + std::to_string(row)); }
	// The answer decides whether a step beyond the last or first line goes round to the other end.
	bool OnExceedBottomMost(List&) override { return wraps; }
	bool OnExceedTopmost(List&) override { return wraps; }

	// Whether the current button lies in the view, when the list has come to rest.
	bool ShowsCurrent() {
		// A step may still be scrolling the content; before it rests, the button's place says
		// nothing.
		screen.Seconds(1);
		const Vector2 place = list.GetCurrent()->Host().Get<RectTransform>()->ScreenArea().Center();
		return area->Get<RectTransform>()->Contains(place);
	}
	std::vector<std::string> TakeEvents() { return std::exchange(events, {}); }

	// Four cells a line and three lines, whatever the game's screens ask for.
	static SCROLLBUTTONLISTPARAM Grid(SCROLLBUTTONLISTPARAM row) {
		row.list_width = 4;
		row.list_height = 3;
		// Four cells 150 apart have their centres at -225, -75, 75 and 225, even about the middle.
		// The first line's centre lies 80 down, half of a line's 160.
		row.first_pos = {-225, -80};
		row.offset_pos = {150, -160};
		// Three lines of 160, the height of the Cells view.
		row.bar_max_size = 480;
		return row;
	}

	ListScreen screen{screenContent};
	const SCROLLBUTTONLISTPARAM& cells = TableAccessor::ScrollButtonListParam()->Item(SCROLLBUTTONLISTPARAM::NpcNote);
	// Built from cells and so declared after it. The list comes later still, and is therefore
	// destroyed before the buttons and the screen it refers to.
	Patched<SCROLLBUTTONLISTPARAM> grid{cells, Grid(cells)};
	Ref<SceneObject> area, content;
	std::vector<Ref<UIButtonBase>> buttons;
	List list;
	std::vector<std::string> events;
	bool wraps = true;
};

}

TEST_F(ScrollButtonListTest, AGamepadWalksThroughAGridAndRoundItsEnds) {
	FillCells(10); // 4 a line
	// The lines hold 0 to 3, 4 to 7 and 8 to 9. Sideways a step stops at the end of its line. Down
	// from 7 finds no fourth cell in the last line and goes round to 3, and up from 3 passes over
	// that gap to 7.
	struct {
		int from;
		Vector2 direction;
		int to;
	} const steps[] = {
		{0, Right, 1}, {3, Right, 3}, {4, Left, 4}, {9, Right, 9}, {5, Down, 9}, {7, Down, 3}, {3, Up, 7}, {1, Up, 9},
	};
	for (const auto& step : steps) {
		list.SetCurrent(step.from);
		screen.Press(step.direction);
		EXPECT_EQ(list.GetCurrentIdx(), step.to) << "from " << step.from;
		EXPECT_TRUE(ShowsCurrent());
	}
	// The last step left the list at 9, in the last line, where it must now stay.
	wraps = false;
	screen.Press(Down);
	EXPECT_EQ(list.GetCurrentIdx(), 9);
	TakeEvents();
	list.SetCurrent(4);
	screen.Hold(Left, 1);
	EXPECT_THAT(TakeEvents(), ElementsAre("left 1")) << "once, also while it is held";
	screen.Submit();
	EXPECT_THAT(TakeEvents(), ElementsAre("decided 4"));
}

TEST_F(ScrollButtonListTest, AHeldDirectionGoesFasterAndStopsAtTheEnd) {
	FillRows(12);
	// The first step comes at once and the next between 0.3 and 0.5 s. Holding for 5 s would be
	// enough to go round the twelve rows, yet it stops at 11 although wraps is true; only a fresh
	// press goes on to 0.
	const auto stepsIn = [this](float seconds) {
		list.SetCurrent(0);
		screen.Hold(Down, seconds);
		return list.GetCurrentIdx();
	};
	EXPECT_EQ(stepsIn(0.3f), 1);
	EXPECT_EQ(stepsIn(0.5f), 2);
	EXPECT_EQ(stepsIn(0.7f), 3);
	EXPECT_EQ(stepsIn(5), 11);
	EXPECT_TRUE(ShowsCurrent());
	screen.Press(Down);
	EXPECT_EQ(list.GetCurrentIdx(), 0);
	EXPECT_TRUE(ShowsCurrent());
}

TEST_F(ScrollButtonListTest, DisabledButtonsArePassedOver) {
	FillCells(10);
	const auto walk = [this](int from, Vector2 direction, std::vector<int> disabled) {
		// All ten are set anew, since the walks share the buttons and the last one's disabled
		// cells would remain.
		for (int i = 0; i < 10; i++) {
			const bool isOff = std::find(disabled.begin(), disabled.end(), i) != disabled.end();
			if (isOff)
				buttons[std::size_t(i)]->Disable();
			else
				buttons[std::size_t(i)]->Enable();
		}
		list.SetCurrent(from);
		screen.Press(direction);
		return list.GetCurrentIdx();
	};
	EXPECT_EQ(walk(0, Right, {1, 2}), 3);
	// The rest of the line is off, and a step to the right doesn't go on into the next line.
	EXPECT_EQ(walk(0, Right, {1, 2, 3}), 0);
	// Cell 6 lies straight below 2. With it off, 5 is taken before 7, though both are one column
	// away.
	EXPECT_EQ(walk(2, Down, {6}), 5) << "beside it first";
	EXPECT_EQ(walk(2, Down, {4, 5, 6}), 7);
	// With the whole middle line off, the step goes on to the line beyond. Going down it lands on
	// that line's first cell, 8, and going up from 9 on the last one, 3, not on 1 in its own
	// column.
	EXPECT_EQ(walk(2, Down, {4, 5, 6, 7}), 8);
	EXPECT_EQ(walk(9, Up, {4, 5, 6, 7}), 3);
	// No other button is enabled, so the search must end where it began.
	EXPECT_EQ(walk(5, Down, {0, 1, 2, 3, 4, 6, 7, 8, 9}), 5);
}

TEST_F(ScrollButtonListTest, BlocksBeginOnLinesOfTheirOwn) {
	FillCells(0);
	// Set while the list is empty, so that the buttons below are placed under this mode from the
	// start.
	list.SetOverrideModeGetRow(List::GetRowState::Division, 5, 1);
	buttons = screen.Copies("Cell", 10);
	for (const Ref<UIButtonBase>& one : buttons) list.AddButton(one, false);
	// Cells 0 to 3 are on row 0, 4 and 5 on row 1, and 6 to 9 on row 4. Cell 6 starts in the first
	// column again.
	EXPECT_EQ(list.GetRow(5), 1);
	EXPECT_EQ(list.GetRow(6), 4); // behind a free line of its own and one for its heading
	EXPECT_FLOAT_EQ(buttons[6]->Host().LocalPosition().x, buttons[0]->Host().LocalPosition().x);

	const auto walk = [this](int from, Vector2 direction) {
		list.SetCurrent(from);
		screen.Press(direction);
		EXPECT_TRUE(ShowsCurrent()) << from;
		return list.GetCurrentIdx();
	};
	// The column is kept across the gap: 5 and 7 are both second in their lines, 2 and 8 both
	// third.
	EXPECT_EQ(walk(5, Down), 7);
	EXPECT_EQ(walk(2, Down), 8) << "nothing of its own block lies below";
	EXPECT_EQ(walk(8, Up), 2);
	EXPECT_EQ(walk(7, Up), 5);
	EXPECT_EQ(walk(8, Down), 2) << "round the end";
	// Cell 6 is next by index but belongs to the other block, so the line ends at 5.
	EXPECT_EQ(walk(5, Right), 5);
}

TEST_F(ScrollButtonListTest, AFingerScrollsAndTaps) {
	FillRows(20);
	screen.Tap(buttons[2]->Host());
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 2", "decided 2"));
	const Vector2 first = buttons[0]->Host().Get<RectTransform>()->ScreenArea().Center();
	// Named by its class because ListScreen's own Drag hides the one that takes a duration.
	screen.PlayedGame::Drag(first, first + Vector2(30, 30), 0.06f);
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 0", "decided 0")) << "a click of a mouse that still moves";

	// Pulls 4.3 lines out of the way: the list comes to rest at the fourth, and nothing was clicked.
	const Vector2 place = buttons[5]->Host().Get<RectTransform>()->ScreenArea().Center();
	screen.Drag(place, place + Vector2(0, 106 * 4.3f));
	screen.Seconds(1);
	EXPECT_FLOAT_EQ(content->LocalPosition().y, 106 * 4);
	EXPECT_THAT(TakeEvents(), ElementsAre());
	screen.Tap(buttons[8]->Host());
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 8", "decided 8"));

	// The gamepad goes on from there.
	screen.Press(Down);
	EXPECT_EQ(list.GetCurrentIdx(), 9);
	EXPECT_TRUE(ShowsCurrent());

	// Beyond the start it gives way a little, and springs back.
	for (int i = 0; i < 2; i++) screen.Drag({960, 950}, {960, 450});
	// Two pulls of 500 are more than the 424 scrolled so far, so the content passes its start. It
	// gives way by less than 53, half a row.
	EXPECT_LT(content->LocalPosition().y, 0);
	EXPECT_GT(content->LocalPosition().y, -53);
	screen.Seconds(1);
	EXPECT_FLOAT_EQ(content->LocalPosition().y, 0);
}

TEST_F(ScrollButtonListTest, AFlickRunsOnAndEndsAtALine) {
	FillRows(100);
	screen.Flick({960, 500}, {960, 900});
	const float flicked = content->LocalPosition().y / 106;
	// The finger itself covers 400, less than four rows of 106; the rest is the run after it has
	// left.
	EXPECT_GT(flicked, 5);
	// A quotient equal to its rounded self means that the offset is a whole number of rows.
	EXPECT_FLOAT_EQ(flicked, std::round(flicked));
	EXPECT_THAT(TakeEvents(), ElementsAre());
	screen.Flick({960, 500}, {960, 950});
	EXPECT_GT(content->LocalPosition().y / 106, flicked + 5) << "from where it was";
}

TEST_F(ScrollButtonListTest, AFingerReachesAPartlyFilledLastLine) {
	FillCells(13); // three lines in view, the fourth with one button
	EXPECT_TRUE(list.IsScrollBarActive());
	screen.Drag({960, 500}, {960, 900});
	screen.Seconds(1);
	// Thirteen cells need four lines, rounded up from 3.25, and three are in view. That leaves one
	// line of 160 to scroll, however far the finger pulls.
	EXPECT_FLOAT_EQ(content->LocalPosition().y, 160);
	screen.Tap(buttons[12]->Host());
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 12", "decided 12"));
}

TEST_F(ScrollButtonListTest, ShortListsNeitherScrollNorStopTouches) {
	// Twelve cells are exactly the three lines in view, so there is nothing to scroll; the
	// thirteenth in the test above brings the bar.
	FillCells(12);
	EXPECT_FALSE(list.IsScrollBarActive());
	EXPECT_FALSE(area->Get<InputTouchTarget>()->TouchTarget()->IsTouchable());
}

TEST_F(ScrollButtonListTest, ATapFindsItsButtonAfterOthersHaveLeft) {
	FillRows(5);
	// Buttons 1 to 4 remain, and reversed they stand as 4, 3, 2, 1. The tap must therefore give
	// index 0, not the 4 or 3 that the button had before.
	list.RemoveButton(0, true);
	list.ReverseButton();
	screen.Frames(2);
	screen.Tap(buttons[4]->Host());
	EXPECT_EQ(list.GetCurrent(), buttons[4]);
	EXPECT_EQ(list.GetCurrentIdx(), 0);

	// The button outlives its removal here, so a tap can still hit it, and an empty list must
	// ignore both that and the stick.
	list.RemoveButtonAll(false);
	screen.Tap(buttons[4]->Host());
	EXPECT_EQ(list.GetButtonListCount(), 0);
	screen.Press(Down);
}

TEST_F(ScrollButtonListTest, AListThatIsBuiltAnewKeepsItsPlace) {
	FillRows(20);
	list.SetCurrent(12);
	list.ScrollPosNoAnim();
	// Six rows are in view. With 12 at the bottom the first is 7, so seven rows are scrolled away.
	EXPECT_FLOAT_EQ(content->LocalPosition().y, 106 * 7);
	// Both values are read before the buttons go, and given back only once the new ones and the
	// current index are in place.
	const float scroll = list.GetCurrentScrollDes();
	const int line = list.GetCurrentScrollDesIdx();
	list.RemoveButtonAll(true);
	for (const Ref<UIButtonBase>& one : screen.Copies("Row", 18)) list.AddButton(one, false);
	list.SetCurrent(12);
	list.SetPosScrollByExternal(scroll, line);
	screen.Frames(3);
	EXPECT_FLOAT_EQ(content->LocalPosition().y, 106 * 7);
	// Counted from the first row in view: 12 - 7.
	EXPECT_EQ(list.GetCurrentRow(), 5);
}

TEST_F(ScrollButtonListTest, LooksComeFirstWhereThePlayerLooks) {
	FillRows(20);
	list.SetCurrent(12);
	list.ScrollPosNoAnim();
	std::vector<int> made;
	Task<> looks = List::MakeLooks(&list, 5, [&](int i) { made.push_back(i); });
	// The six rows in view and the one after them are made within the call, before a frame passes.
	EXPECT_THAT(made, ElementsAre(7, 8, 9, 10, 11, 12, 13));
	screen.Frames(2);
	// Five more in each frame: 7 + 2 * 5. The last three follow, and the rows before the view come
	// at the end, so 6 is the very last.
	EXPECT_EQ(made.size(), 17u);
	screen.Frames(2);
	EXPECT_TRUE(looks.IsDone());
	EXPECT_EQ(made.size(), 20u);
	EXPECT_EQ(made.back(), 6);
}

TEST_F(ScrollButtonListTest, ACancelButtonStandsToItsRight) {
	enum class Place { Cells, Back };
	struct Menu : IScrollWithCancel_InputGamepadListener<UIButtonBase, Place> {
		void OnChangeSelect(Place to) override { place = to; }
		void OnCancel(bool isSubmit) override { answer = isSubmit ? "button" : "key"; }
		// The driver's other half has the gamepad first, so the first Submit goes to the cancel
		// button.
		Place place = Place::Back;
		std::string answer;
	} menu;
	FillCells(10);
	ScrollWithCancel_InputGamepad<UIButtonBase, Place> driver;
	driver.Initialize(list, Place::Cells, Place::Back);
	driver.SetListener(&menu);
	// Just one half hears the gamepad in a frame, chosen by the place last reported to the menu.
	// The function refers to locals, so no frame may be played after the test's body.
	screen.turn = [&] {
		if (menu.place == Place::Cells)
			driver.UserInputs_ScrollList();
		else
			driver.UserInputs_Cancel();
	};

	list.SetCurrent(5);
	screen.Submit();
	EXPECT_EQ(menu.answer, "button");
	screen.Press(Left);
	EXPECT_EQ(menu.place, Place::Cells);
	EXPECT_EQ(list.GetCurrentIdx(), 7) << "the nearest in that line";
	screen.Press(Up);
	EXPECT_EQ(list.GetCurrentIdx(), 3);
	screen.Press(PadButton::B);
	EXPECT_EQ(menu.answer, "key");
}

TEST_F(ScrollButtonListTest, TabsAndRowsShareTheGamepad) {
	FillCells(0);
	ScrollButtonListWithCategory<UIButtonBase, UIButtonBase> both;
	both.Initialize(CategoryButtonList::Mode::Horizontal, CategoryButtonList::ChangeType::Shoulder, nullptr,
					content->Get<RectTransform>(), SCROLLBUTTONLISTPARAM::NpcNote, area->Find("Cursor"));
	both.SetScrollButtonListListener(this);
	// The numbers at the end are the starting choices: the shoulder button moves the tabs from 1
	// to 2, the stick the cells from 2 to 3.
	both.AddCategoryButtons(screen.Copies("Cell", 3), 1);
	both.AddScrollButtons(screen.Copies("Cell", 6), 2);
	screen.turn = [&] {
		both.OnUpdate();
		both.UserInputs();
	};
	screen.Press(PadButton::RightShoulder);
	screen.Press(Right);
	EXPECT_EQ(both.GetCurrentCategoryIdx(), 2);
	EXPECT_EQ(both.GetCurrentScrollIdx(), 3);
	// Kept past the release to show that the button itself is gone, not just its place in the
	// list.
	const Ref<UIButtonBase> row = both.GetCurrentScrollButton();
	both.Release(true);
	screen.Frames(2);
	EXPECT_FALSE(row);
}

// Columns of two, three of them in view.
TEST_F(ScrollButtonListTest, AListMayScrollSideways) {
	// The table is shared by the whole program, so the row is put back at the end. Nothing in
	// between may leave the test early, which is why there are EXPECTs and no ASSERTs.
	auto& row = const_cast<SCROLLBUTTONLISTPARAM&>(
		TableAccessor::ScrollButtonListParam()->Item(SCROLLBUTTONLISTPARAM::CookIngredient));
	const SCROLLBUTTONLISTPARAM before = row;
	row.is_horizontal = 1;
	row.list_height = 2;
	row.offset_pos = {220, -200};
	row.first_pos = {-220, -100};
	Fill("Cells", "Cell", SCROLLBUTTONLISTPARAM::CookIngredient, 9);

	const auto walk = [this](int from, Vector2 direction) {
		list.SetCurrent(from);
		screen.Press(direction);
		EXPECT_TRUE(ShowsCurrent()) << from;
		return list.GetCurrentIdx();
	};
	// The columns are 0-1, 2-3, 4-5, 6-7 and 8, so down is the next index and right is two
	// further.
	EXPECT_EQ(walk(0, Down), 1);
	EXPECT_EQ(walk(1, Right), 3);
	// Beside 6 is 8, alone in the fifth column. With three in view, two columns of 220 are
	// scrolled away.
	EXPECT_EQ(walk(6, Right), 8);
	EXPECT_NEAR(content->LocalPosition().x, -220 * 2, 0.01f);
	EXPECT_EQ(walk(2, Left), 0);

	// A pull of 400 is 1.8 columns, and the list comes to rest at the nearest, the second.
	screen.Drag({1200, 700}, {800, 700});
	screen.Seconds(1);
	EXPECT_NEAR(content->LocalPosition().x, -220 * 2, 0.01f);
	screen.Tap(buttons[8]->Host());
	EXPECT_EQ(list.GetCurrentIdx(), 8);
	row = before;
}
