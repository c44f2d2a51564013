/*
 * Plays a window that asks how many items of each of four qualities to use, once cancelled and
 * once decided. The derived window works on a copy of the caller's choice and writes each reported
 * number into it under the current quality. The caller's own numbers have to stay untouched until
 * Decide.
 */
#include "game/items/ui/UISelectNumWithQualityBase.h"

#include "engine/world/Publish.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

using namespace directions;
using testing::ElementsAre;

namespace {

// As screens derive it: it says for whom it asks, and writes the number down.
class TradeWindow : public UISelectNumWithQualityBase<ItemSelectNumSetData> {
public:
	// Keeps the address of the caller's choice, which therefore has to outlive the window's use of
	// it. The copy is filled first because the rows and the first quality are set up after it, and
	// the opening state comes last.
	void Open(ItemSelectNumSetData& choice) {
		_requireData = &choice;
		choice.CopyTo(_workSpaceData);
		for (int i = 0; i < 4; i++) SetItemNum(i);
		_scrollButtonList.SetCurrent(0);
		OnChangeQuality(0);
		ChangeState(State::Opening);
	}
	void OnNumChanged(int num) override {
		// Stored before the base class hears of it, so that whatever it refreshes finds the new
		// number.
		_workSpaceData.UseItemNum[std::size_t(GetCurrentQualityIndex())] = num;
		SelectNumWithQualityWindow::OnNumChanged(num);
	}
	bool UserInputsBase() override {
		_scrollButtonList.UserInputs();
		return false;
	}
	static void Publish(Publisher& window) { SelectNumWithQualityWindow::Publish(window); }
};
COMPONENT(TradeWindow)

constexpr const char* screenContent = R"(
	local kit = Include 'ui/Kit'
	local rows, pares = {}, {}
	for i = 1, 4 do
		pares[i] = { item = 'Row' .. i, disabled = 'None' .. i }
		rows[i] = { kit.Row('Row' .. i, kit.At('Top', 0, -106 * i, 600, 94), 'Egg', '', { Button = ItemBagListItem }),
			Object('None' .. i) { kit.At('Top', 0, -106 * i, 600, 94) } }
	end
	Object 'Screen' { Canvas {}, Object 'Window' { kit.At('Center', 0, 0, 800, 800),
		TradeWindow { tweens = '.', qualities = pares, picker = 'HowMany', decide = 'Decide', cancel = 'Cancel', cursor = 'Hand' },
		BTweenGroup {}, CanvasGroup {}, kit.InAndOut(), rows, kit.Cursor 'Hand',
		kit.Picker('HowMany', kit.At('Bottom', 0, 200, 600, 100)),
		kit.Button('Decide', kit.At('Bottom', -200, 60, 300, 100)), kit.Button('Cancel', kit.At('Bottom', 200, 60, 300, 100)) } }
)";

}

TEST(SelectNumWithQualityTest, OnlyDecideGivesTheChoiceBack) {
	ListScreen screen(screenContent);
	const Ref<TradeWindow> window = screen.Find("Window")->Get<TradeWindow>();
	window->Initialize();
	screen.turn = [&] { window->ExternalUpdate(); };
	ItemSelectNumSetData choice;
	choice.ItemIds.assign(4, ITEMPARAM::CropLv1_Crt_01);
	choice.HaveItemNum = {5, 2, 0, 1};
	choice.UseItemNum.assign(4, 0);

	// Both rounds make the same inputs. Cancel goes first, so a number that leaked from it would
	// show in the zeros expected during the second round.
	for (const char* button : {"Cancel", "Decide"}) {
		window->Open(choice);
		screen.Seconds(1);
		screen.Tap("Plus");
		screen.Press(Right);
		// The second quality has a stock of 2, so the third tap adds nothing.
		for (int i = 0; i < 3; i++) screen.Tap("Plus"); // there are two
		EXPECT_THAT(choice.UseItemNum, ElementsAre(0, 0, 0, 0));
		screen.Tap(button);
		// Closing takes time: the window is still open right after the tap and closed a second
		// later.
		EXPECT_FALSE(window->IsClose());
		screen.Seconds(1);
		EXPECT_TRUE(window->IsClose());
	}
	EXPECT_THAT(choice.UseItemNum, ElementsAre(1, 2, 0, 0));
	EXPECT_EQ(choice.GetTotalUse(), 3);
	EXPECT_EQ(choice.GetTotalQualityPoint(), 2);
}
