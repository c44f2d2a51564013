/*
 * Drives a number picker with a cost on a scripted screen: taps, pad presses, held directions and
 * drags go in, and the shown texts, the current number and the reports to the listener are
 * checked. The fixture is itself that listener, so it records what the picker reports and answers
 * when the picker asks for the maximum. Each test has to begin with Open, which sets the maximum
 * before the picker is initialized.
 */
#include "game/ui/picker/NumSelectUI.h"

#include "engine/canvas/RectTransform.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/widget/UIButtonBase.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

#include <algorithm>

using namespace directions;
using testing::ElementsAre;

namespace {

constexpr const char* screenContent = R"(
	local function Text(name) return Object(name) { RectTransform {}, MeshTextEx {} } end
	local function Button(name, x)
		return Object(name) { RectTransform { position = {x, 0}, size = {80, 80} }, Image { touchable = true }, UIButtonBase {} }
	end
	Object 'Screen' { Canvas {},
		Object 'Picker' { RectTransform { size = {800, 100} },
			NumSelectUIWithCost { count = 'Count', minus = 'Minus', plus = 'Plus', slider = 'Slider', cost = 'Cost' },
			Text 'Count', Text 'Cost', Button('Minus', -300), Button('Plus', 300),
			Object 'Slider' { RectTransform { size = {440, 40} }, CommonSlider { handle = 'Handle' },
				Object 'Background' { RectTransform { anchors = 'Stretch', size = {0, 0} } },
				Object 'Handle' { RectTransform { size = {40, 40} }, Image { touchable = true }, InputTouchTarget {} } },
		},
	}
)";

class NumSelectUITest : public testing::Test, public INumSelectListener {
protected:
	NumSelectUITest() {
		picker = screen.Find("Picker")->Get<NumSelectUIWithCost>();
		picker->SetCost(30);
		for (const char* name : {"Minus", "Plus"}) screen.Find(name)->Get<UIButtonBase>()->Init();
		// The picker doesn't poll by itself here; without this hook no press or hold would reach
		// it.
		screen.turn = [this] { picker->UserInputs(); };
	}
	void Open(int min, int maximum) {
		max = maximum;
		picker->Initialize(this, min);
		picker->SetActive(true);
		screen.Frames(2);
	}

	void OnNumChanged(int num) override { reports.push_back(num); }
	int GetMaxNum() override { return max; }
	// Empties the list as it reads it, so each check sees just the reports since the one before.
	std::vector<int> TakeReports() { return std::exchange(reports, {}); }
	std::string TextOf(const char* name) { return screen.Find(name)->Get<MeshTextEx>()->GetText(); }
	void Tap(const char* name) { screen.Tap(*screen.Find(name)); }

	ListScreen screen{screenContent};
	Ref<NumSelectUIWithCost> picker;
	int max = 0;
	std::vector<int> reports;
};

}

TEST_F(NumSelectUITest, ButtonsStepAndStopAtTheEnds) {
	Open(1, 3);
	EXPECT_EQ(TextOf("Count"), "1");
	EXPECT_EQ(TextOf("Cost"), "0");
	Tap("Minus");
	EXPECT_THAT(TakeReports(), ElementsAre());
	// From 1 with a maximum of 3, the first two taps count and the last two report nothing.
	for (int i = 0; i < 4; i++) Tap("Plus");
	EXPECT_THAT(TakeReports(), ElementsAre(2, 3));
	EXPECT_EQ(TextOf("Cost"), "90");
	EXPECT_FALSE(screen.Find("Plus")->Get<UIButtonBase>()->IsEnabled());
	Tap("Minus");
	EXPECT_THAT(TakeReports(), ElementsAre(2));
}

TEST_F(NumSelectUITest, TheNumberNeverLeavesItsRange) {
	Open(0, 50);
	// A number set by code is cut to the range like any other, 70 to 50, but isn't reported. The
	// cost follows it: 50 times 30 is 1,500.
	picker->SetCurrentNum(70);
	EXPECT_EQ(picker->CurrentNum(), 50);
	EXPECT_EQ(TextOf("Cost"), "1,500");
	EXPECT_THAT(TakeReports(), ElementsAre()) << "its owner knows";
	// 45 + 7 would be 52, so the step is shortened to end on 50 instead of being refused.
	picker->SetRaiseNum(7);
	picker->SetCurrentNum(45);
	screen.Press(Right); // a whole step doesn't fit any more
	EXPECT_THAT(TakeReports(), ElementsAre(50));
	picker->SetRaiseNum(1);
	picker->SetCurrentNum(45);
	screen.Press(PadButton::RightShoulder);
	EXPECT_THAT(TakeReports(), ElementsAre(50));
	picker->SetCurrentNum(7);
	screen.Press(PadButton::LeftShoulder);
	EXPECT_THAT(TakeReports(), ElementsAre(0));

	// The new maximum lies below the new minimum. The minimum wins, so 5 becomes 1 and not 0.
	max = 0; // nothing there
	picker->SetMin(1);
	picker->SetCurrentNum(5);
	EXPECT_EQ(picker->CurrentNum(), 1);
}

TEST_F(NumSelectUITest, AHeldDirectionCountsFasterAndFaster) {
	Open(0, 99);
	const auto steps = [this](float seconds) {
		picker->SetCurrentNum(0);
		screen.Hold(Right, seconds);
		return picker->CurrentNum();
	};
	EXPECT_EQ(steps(0.1f), 1);
	const int slow = steps(1);
	EXPECT_THAT(slow, testing::AllOf(testing::Ge(4), testing::Le(6)));
	// At an even pace three seconds would give about three times the count of one second; more
	// than that shows the speeding up.
	EXPECT_GT(steps(3), 3 * slow);
	EXPECT_EQ(steps(15), 99);
	screen.Hold(Up, 1);
	EXPECT_EQ(picker->CurrentNum(), 99);
}

TEST_F(NumSelectUITest, TheHandleLeadsTheNumber) {
	Open(0, 10); // the handle has 400 pixels of way
	const Vector2 handle = screen.Find("Handle")->Get<RectTransform>()->ScreenArea().Center();
	// 400 pixels for 10 numbers make 40 each, so 125 pixels are 3.125 and give 3.
	screen.Drag(handle, handle + Vector2(125, 0));
	EXPECT_EQ(picker->CurrentNum(), 3);
	EXPECT_EQ(reports.back(), 3);
	// Number 3 sits at 3 * 40 = 120 pixels, which is where the handle is picked up again. The drag
	// ends far beyond the track and stops at 10.
	screen.Drag(handle + Vector2(120, 0), handle + Vector2(900, 0));
	EXPECT_EQ(picker->CurrentNum(), 10);
}
