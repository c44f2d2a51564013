/*
 * Puts a tab list on a small scripted screen and works it by pad, tap and flick. The fixture is
 * the list's listener as well and writes down what it hears, so tests can compare events, index
 * and selection. Filling the list also hands it the screen's turn, in which it first updates and
 * then reads input. From there on pressing and waiting on the screen is what drives it.
 */
#include "game/ui/list/CategoryButtonList.h"

#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "game/ui/list/ListWithCancel.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

using namespace directions;
using testing::ElementsAre;

namespace {

using Mode = CategoryButtonList::Mode;
using ChangeType = CategoryButtonList::ChangeType;
using DecideType = CategoryButtonList::DecideType;

// The tab is an inactive template from which the tests make their copies. The cursor's tween of
// 0.2 seconds sets the times in the sliding test.
constexpr const char* screenContent = R"(
	Object 'Screen' { Canvas {},
		Object 'Flicks' { RectTransform { anchors = 'Stretch', size = {0, 0} }, Image { touchable = true }, InputOnceFlickTarget {} },
		Object 'Tabs' { RectTransform { anchors = 'Top', position = {0, -60}, size = {1000, 100} }, HorizontalLayout { spacing = 10 },
			Object 'Tab' { active = false, RectTransform { size = {150, 90} }, Image { touchable = true }, UIButtonBase {} } },
		Object 'Cursor' { active = false, RectTransform { size = {150, 10} },
			BTweenGroup {}, BTweenTransform { groups = {'On'}, duration = 0.2 } },
	}
)";

class CategoryButtonListTest : public testing::Test, public ICategoryButtonListListener {
protected:
	// The buttons have to be in the list before index 0 can be made current. The second at the end
	// lets layout and cursor come to rest, as tests compare positions right afterwards.
	void Fill(ChangeType change, DecideType decide, int count = 5) {
		tabs.Initialize(Mode::Horizontal, change, decide, screen.Find("Cursor"));
		tabs.SetListener(this);
		buttons = screen.Copies("Tab", count);
		for (const Ref<UIButtonBase>& one : buttons) tabs.Add(one);
		tabs.SetCurrentIdx(0, true, true);
		screen.turn = [this] {
			tabs.OnUpdate();
			tabs.UserInputs();
		};
		screen.Seconds(1);
	}
	void Decided(CategoryButtonList& list) override {
		events.push_back("decided " + std::to_string(list.GetCurrentIdx()));
	}
	void Changed(CategoryButtonList& list) override {
		events.push_back("changed " + std::to_string(list.GetCurrentIdx()));
	}
	// Asked when a step leads past the last tab: true goes on at the first, false stays.
	bool OnExceedBottomMost(CategoryButtonList&) override { return wraps; }
	// Hands over the events and leaves the list empty, so the next check sees only what is new.
	std::vector<std::string> TakeEvents() { return std::exchange(events, {}); }

	float PlaceOf(Ref<SceneObject> object) { return object->Position().x; }

	ListScreen screen{screenContent};
	CategoryButtonList tabs;
	std::vector<Ref<UIButtonBase>> buttons;
	std::vector<std::string> events;
	bool wraps = true;
};

}

TEST_F(CategoryButtonListTest, MovingIsChoosing) {
	Fill(ChangeType::DPad, DecideType::Navigation);
	screen.Hold(Right, 1); // without repeats
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 1"));
	EXPECT_TRUE(buttons[1]->IsSelected() && !buttons[0]->IsSelected());
	// Coming from tab 1, the first step reaches 0 and the second wraps round to the last of five,
	// which is 4.
	screen.Press(Left, 2);
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 0", "changed 4"));
	wraps = false;
	screen.Press(Right);
	EXPECT_THAT(TakeEvents(), ElementsAre());
}

TEST_F(CategoryButtonListTest, TheCursorSlidesFromTabToTab) {
	Fill(ChangeType::DPad, DecideType::Navigation);
	const Ref<SceneObject> cursor = screen.Find("Cursor");
	EXPECT_FLOAT_EQ(PlaceOf(cursor), PlaceOf(&buttons[0]->Host()));
	for (const int tab : {1, 2}) {
		screen.Tap(buttons[std::size_t(tab)]->Host());
		// Right after the tap the cursor is still between the two tabs. The 0.3 seconds below are
		// longer than its tween, so then it must have arrived.
		EXPECT_GT(PlaceOf(cursor), PlaceOf(&buttons[std::size_t(tab) - 1]->Host()));
		EXPECT_LT(PlaceOf(cursor), PlaceOf(&buttons[std::size_t(tab)]->Host()));
		screen.Seconds(0.3f);
		EXPECT_FLOAT_EQ(PlaceOf(cursor), PlaceOf(&buttons[std::size_t(tab)]->Host()));
	}
}

TEST_F(CategoryButtonListTest, TapsCountOnceUnlessAskedFor) {
	Fill(ChangeType::DPad, DecideType::DecideButton);
	screen.Tap(buttons[3]->Host());
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 3", "decided 3"));
	screen.Tap(buttons[3]->Host());
	EXPECT_THAT(TakeEvents(), ElementsAre());
	tabs.SetActiveEnableSameIdx(true);
	screen.Tap(buttons[3]->Host());
	EXPECT_THAT(TakeEvents(), ElementsAre("changed 3", "decided 3"));
}

TEST_F(CategoryButtonListTest, ShouldersPassOverATabThatIsClosed) {
	Fill(ChangeType::Shoulder, DecideType::Navigation);
	// Tab 2 is closed, so the shoulder leads from 1 to 3 and back to 1. Two more steps to the left
	// go to 0 and round to 4.
	tabs._skipIndex = 2;
	tabs.SetCurrentIdx(1, true, false);
	screen.Press(PadButton::RightShoulder);
	EXPECT_EQ(tabs.GetCurrentIdx(), 3);
	screen.Press(PadButton::LeftShoulder);
	EXPECT_EQ(tabs.GetCurrentIdx(), 1);
	screen.Press(PadButton::LeftShoulder);
	screen.Press(PadButton::LeftShoulder);
	EXPECT_EQ(tabs.GetCurrentIdx(), 4);
}

TEST_F(CategoryButtonListTest, AProposalIsNoChoiceYet) {
	Fill(ChangeType::DPad, DecideType::DecideButton);
	// In this mode the index follows the pad while the old button stays selected. Only Submit
	// moves the selection, so index and selection may differ until then.
	tabs.SetAnimationMode(CategoryButtonList::BTweenAnimation::Manual);
	screen.Press(Right, 2);
	EXPECT_EQ(tabs.GetCurrentIdx(), 2);
	EXPECT_TRUE(buttons[0]->IsSelected());
	screen.Press(Left, 2); // back to where it was
	EXPECT_EQ(tabs.GetCurrentIdx(), 0);
	screen.Press(Right);
	// Throws away the event of the step itself, so that only the decision is left to check.
	TakeEvents();
	screen.Submit();
	EXPECT_THAT(TakeEvents(), ElementsAre("decided 1"));
	EXPECT_TRUE(buttons[1]->IsSelected());
}

TEST_F(CategoryButtonListTest, FlicksPassOverHiddenTabs) {
	Fill(ChangeType::DPad, DecideType::Navigation);
	tabs.SetFlickTarget(screen.Find("Flicks")->Get<InputOnceFlickTarget>());
	// A hidden tab keeps its index, so the flick to the left leads from 0 to 2 and not to 1.
	buttons[1]->Host().SetActive(false);
	screen.Flick({1200, 400}, {900, 400});
	EXPECT_EQ(tabs.GetCurrentIdx(), 2);
	screen.Flick({900, 400}, {1200, 400});
	EXPECT_EQ(tabs.GetCurrentIdx(), 0);
}

namespace {
enum class Place { Tabs, Back };
}

TEST_F(CategoryButtonListTest, ACancelButtonStandsToItsRight) {
	struct Menu : ICategoryWithCancel_InputGamepadListener<Place> {
		void OnChangeSelect(Place to) override { place = to; }
		void OnCancel(bool isSubmit) override { answer = isSubmit ? "button" : "key"; }
		Place place = Place::Tabs;
		std::string answer;
	} menu;
	Fill(ChangeType::Shoulder, DecideType::Navigation);
	CategoryWithCancel_InputGamepad<Place> driver;
	driver.Initialize(tabs, Place::Tabs, Place::Back);
	driver.SetListener(&menu);
	// Replaces the turn that Fill has set, so it has to come after Fill. Otherwise the list would
	// read the input by itself and the driver would have no say. Which half is asked depends on
	// the place last reported to the menu.
	screen.turn = [&] {
		if (menu.place == Place::Tabs)
			driver.UserInputs_CategoryList();
		else
			driver.UserInputs_Cancel();
	};

	screen.Press(Right);
	EXPECT_EQ(menu.place, Place::Back);
	screen.Submit();
	EXPECT_EQ(menu.answer, "button");
	screen.Press(Left);
	EXPECT_EQ(menu.place, Place::Tabs);
	screen.Press(PadButton::RightShoulder);
	EXPECT_EQ(tabs.GetCurrentIdx(), 1);
	screen.Press(PadButton::B);
	EXPECT_EQ(menu.answer, "key");
}
