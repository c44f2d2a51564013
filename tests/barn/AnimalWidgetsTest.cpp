// Widgets for animals that no screen of the game has yet, on screens of their own.
#include "engine/canvas/Image.h"
#include "game/barn/notes/AnimalNoteOperateWindow.h"
#include "game/barn/ui/UILoveBar.h"
#include "game/debug/play/ScreenReader.h"
#include "game/services/input/InputSystemManager.h"
#include "tests/ui/list/ListScreen.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using ui::AnimalNoteOperateWindow;

// Five hearts share 100 points. 55 fills two with 40 and leaves 15, enough for a half, while 9 is
// too little even for that.
TEST(AnimalWidgets, LoveFillsAHeartEveryTwentyPoints) {
	const ListScreen game(R"(
		local hearts, names = {}, {}
		for i = 1, 5 do
			names[i] = 'Heart' .. i
			hearts[i] = Object(names[i]) {
				RectTransform {},
				UILove { heart = 'Love', full = 'Assets/ui/icons/Heart.png', half = 'Assets/ui/icons/HeartRecovery.png' },
				Object 'Love' { RectTransform {}, Image { sprite = 'Assets/ui/icons/Heart.png' } },
			}
		end
		Object 'Screen' { Canvas {}, UILoveBar { hearts = names }, hearts }
	)");
	// The bar sits on the screen object, the parent of the hearts.
	const Ref<UILoveBar> bar = game.Find("Heart1")->Parent()->Get<UILoveBar>();
	const auto states = [&](int love) {
		bar->UpdateLove(love);
		std::vector<LoveState> seen;
		// The states are listed in the order of the hearts, so the first one belongs to Heart1.
		for (const auto& heart : bar->Host().GetAllBelow<UILove>()) seen.push_back(heart->State());
		return seen;
	};
	using enum LoveState;
	EXPECT_THAT(states(9), ElementsAre(Empty, Empty, Empty, Empty, Empty));
	// Still the state left by 9 points: an empty heart hides its inner picture.
	EXPECT_FALSE(game.Find("Heart1")->Find("Love")->IsActive());
	EXPECT_THAT(states(55), ElementsAre(Full, Full, Half, Empty, Empty));
	EXPECT_THAT(states(100), ElementsAre(Full, Full, Full, Full, Full));
}

TEST(AnimalWidgets, TheWindowOfDeedsFollowsItsTargetUntilOneIsChosen) {
	ListScreen game(R"(
		local kit = Include 'ui/Kit'
		local function Row(operation)
			local function Layer(name) return Object(name) { kit.Fill(), CanvasGroup {}, kit.Text(name .. 'Text', kit.Fill(), '') } end
			return Object(operation) {
				kit.At('Center', 0, 0, 300, 96), Image { touchable = true },
				ItemBagOperateListItem {
					operation = operation, bright = 'Bright', plain = 'Plain', brightText = 'BrightText', plainText = 'PlainText',
				},
				Layer 'Bright', Layer 'Plain',
			}
		end
		Object 'Screen' {
			kit.Screen(100),
			AnimalNoteOperateWindow { window = 'Window', cursor = 'Cursor', content = 'Rows', rows = { 'Eat', 'HoldHand' } },
			Object 'Target' { kit.At('Center', 0, 0, 10, 10) },
			Object 'Window' {
				kit.At('Center', 0, 0, 300, 240), active = false,
				Object 'Rows' { kit.At('Top', 0, 0, 300, 10), Row 'Eat', Row 'HoldHand', kit.Cursor() },
			},
		}
	)");
	// The cursor is moved and the choice made by key, so the UI set is switched on before the
	// window opens.
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	const Ref<SceneObject> target = game.Find("Target"), place = game.Find("Window");
	const auto window = target->Parent()->Get<AnimalNoteOperateWindow>();
	window->Open(target);
	// Straight after Open the cursor is still hidden; a few frames later it must be there.
	EXPECT_FALSE(game.Find("Cursor")->IsActive());
	// Moved after opening, so that equal positions below mean the window follows, and wasn't just
	// placed once.
	target->SetPosition(target->Position() + Vector3(50, 80, 0));
	game.Frames(3);
	EXPECT_TRUE(game.Find("Cursor")->IsActive());
	EXPECT_EQ(place->Position(), target->Position());
	EXPECT_TRUE(ScreenReader::FindVisible("Hold"));
	// One step from Eat, the first row, to HoldHand.
	game.Press(directions::Down);
	game.Submit();
	// The window is idle and hidden after the choice, yet Current still tells what was chosen, so
	// it can be read once the window has closed.
	EXPECT_EQ(window->CurrentState(), AnimalNoteOperateWindow::State::Idle);
	EXPECT_EQ(window->Current(), AnimalNoteOperateWindow::Operate::HoldHand);
	EXPECT_FALSE(place->IsActive());
}
