/*
 * Plays the game through its debug menu with clicks, keys, a pad and touches, and then checks the
 * state of the game itself. Developer carries the play: it opens a page from the main window,
 * finds an entry by its label and works it according to its kind. UseEveryPage does this for
 * nearly the whole menu and lets the game calm down after each entry of a page. The game's
 * managers are global instances, so each step of a test sees what the steps before it have
 * changed.
 */
#include "engine/base/Files.h"
#include "engine/base/Time.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "engine/input/TextEntry.h"
#include "engine/input/Touchscreen.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Pipeline.h"
#include "engine/world/World.h"
#include "game/chara/family/ChildInfo.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/debug/DebugCameraControl.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/DebugRootLogControl.h"
#include "game/debug/DebugSaveCreater.h"
#include "game/debug/DebugSceneManager.h"
#include "game/debug/menu/DebugMenuRoot.h"
#include "game/debug/menu/DebugMenuWindow.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/debug/play/ScreenReader.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/EventManager.h"
#include "game/farm/CropFieldInfo.h"
#include "game/farm/FarmInfo.h"
#include "game/farm/FurrowInfo.h"
#include "game/field/PartMapManager.h"
#include "game/items/ItemInfo.h"
#include "game/mine/MineManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"
#include "game/player/camera/CameraManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "game/ui/title/TitleUI.h"
#include "masterdata/CropFieldParam.h"
#include "masterdata/DebugCropFieldChangeKeys.h"
#include "masterdata/ItemCategory.h"
#include "masterdata/ItemParam.h"
#include "masterdata/PartMap.h"
#include "tests/ExpectedLog.h"
#include "tests/FreshSaves.h"
#include "tests/PlayedGame.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

GameInfo& Game() { return *GameInfo::Instance(); }
DebugMenuRoot& Menu() { return DebugRoot::Instance()->MenuRoot(); }
bool IsEventRunning() { return evet::EventManager::Instance()->EventIsRunning(); }

Vector2 MiddleOf(SceneObject& object) { return RectTransform::Of(object).ScreenArea().Center(); }

DebugMenuItemBase& Entry(const DebugMenuWindow& window, std::string_view label) {
	// The whole label has to match, and among entries with the same label the first is taken.
	const auto found = std::ranges::find_if(window.Items(), [&](auto item) { return item->LabelText() == label; });
	if (found == window.Items().end()) Fail("the page '{}' has no entry '{}'", window.Title(), label);
	return **found;
}

// A developer, with a mouse and a keyboard.
class Developer : public PlayedGame {
public:
	explicit Developer(std::string_view field) : PlayedGame(FieldStart::Parse(field)) { Frames(5); }
	Developer() : PlayedGame(From::FirstLogo) {
		// SetDeveloper is called before the title is awaited. Without it the title has no TestMode
		// button and F1 opens nothing, as APlayerNeverMeetsIt shows.
		Frames(2);
		DebugRoot::Instance()->SetDeveloper(); // As --debug does.
		WaitUntil("the title is there", debug::IsAtTitle, 40);
	}

	void Click(SceneObject& part) { Tap(MiddleOf(part)); }
	void Click(std::string_view label) { Click(Entry(Menu().SubWindow(), label).Host()); }

	void Open(std::string_view page) {
		// F1 also closes an open menu, so it is pressed only when the menu does not have control.
		if (!Menu().IsActiveControl()) Press(Key::F1);
		Click(Entry(Menu().MainWindow(), page).Host());
	}

	void Enter(std::string_view label, std::string_view text) {
		// The click puts the cursor into the field, and Enter hands the text to the entry. Text
		// without Enter has no effect, which the last test relies on.
		Click(*Entry(Menu().SubWindow(), label).Host().Find("Value"));
		Type(text);
		Press(Key::Enter);
	}

	// Chooses an option of a drop-down by the keys, and presses its button.
	void Submit(std::string_view label, std::string_view option) {
		auto& item = dynamic_cast<DebugMenuItemDropdown&>(Entry(Menu().SubWindow(), label));
		const int index = int(std::ranges::find(item.Options(), option) - item.Options().begin());
		Click(*item.Host().Find("Choice"));
		// The loop counts the presses itself and does not ask the list: from option 2 to option 5
		// it presses Down three times. This holds as long as one press moves the choice by one.
		for (int at = item.Index(); at != index; at += at < index ? 1 : -1) Press(at < index ? Key::Down : Key::Up);
		Press(Key::Enter);
		// Some drop-downs show no button, and for those the Enter above has to be enough.
		if (item.Host().Find("Submit")->IsActive()) Click(*item.Host().Find("Submit"));
	}

	void AwaitArrival() {
		// The travel needs a few frames to begin. Without them the wait could be met at once by
		// the place that is being left.
		Frames(5);
		WaitUntil("the player has arrived",
				  [] { return debug::IsInPlay() && !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen(); });
	}

	void UseEveryPage() {
		Press(Key::F1);
		const auto label = [](const auto& item) { return item->LabelText(); };
		// The names are gathered before the first page is used, and each entry is looked up again
		// by its name, so no pointer to an item has to survive what an earlier page did.
		for (const std::string& page : debug::NamesOf(Menu().MainWindow().Items(), label)) {
			if (page == "Endroll" || page == "SceneChange" || page == "閉じる") continue; // These leave the scene.
			SCOPED_TRACE(page);
			if (dynamic_cast<DebugMenuItemToggle*>(&Entry(Menu().MainWindow(), page)))
				UseEntry(Entry(Menu().MainWindow(), page));
			else
				UsePage(page);
		}
	}

	void UsePage(const std::string& page) {
		Open(page);
		// Size and items are read anew in each round, because an entry may close the page or build
		// it again. The index carries the position over, so a rebuilt page has to keep its order.
		for (std::size_t i = 0; i < Menu().SubWindow().Items().size(); i++) {
			// The last entry of a page closes it. The method ends there, since no page is left to
			// go on with.
			const bool isBack = i + 1 == Menu().SubWindow().Items().size();
			const std::string label = Menu().SubWindow().Items()[i]->LabelText();
			Log::Info("using {} : {}", page, label); // This tells where an error comes from.
			UseEntry(*Menu().SubWindow().Items()[i]);
			if (isBack) return Expect("the page is closed", !Menu().SubWindow().IsShown());
			Settle(label);
			// An entry that left the page closed must not end the walk: the page is opened again
			// and the loop goes on with the next index.
			if (!Menu().SubWindow().IsShown()) Open(page);
		}
	}

private:
	void UseEntry(DebugMenuItemBase& item) {
		const Ref<SceneObject> host = &item.Host();
		if (auto* toggle = dynamic_cast<DebugMenuItemToggle*>(&item)) {
			const bool wasOn = toggle->IsOn();
			Click(*host);
			EXPECT_NE(toggle->IsOn(), wasOn) << item.LabelText();
			// The second click puts the toggle back as it was, unless the first one has hidden it.
			if (host->IsActive()) Click(*host);
		} else if (dynamic_cast<DebugMenuItemDropdown*>(&item)) {
			Click(*host->Find("Choice"));
			// One step down picks the option after the current one, so the choice changes unless
			// the list ends there.
			Press(Key::Down);
			Press(Key::Enter);
			if (host->Find("Submit")->IsActive()) Click(*host->Find("Submit"));
		} else if (dynamic_cast<DebugMenuItemSlider*>(&item)) {
			Click(*host->Find("Way"));
		} else if (dynamic_cast<DebugMenuItemInputVector3*>(&item)) {
			Click(*host->Find("Submit"));
		} else if (dynamic_cast<DebugMenuItemInput*>(&item)) {
			Click(*host->Find("Value"));
			// Nothing is typed, so this tries how the entry takes Enter on an untouched field.
			Press(Key::Enter);
		} else {
			// An entry that matches none of the kinds above is used as a plain button.
			Click(*host);
		}
	}

	// Sits through what an entry has begun: a travel, a window, an event.
	void Settle(const std::string& label) {
		if (DebugRoot::Instance()->LogView().Host().Find("Errors")->IsActive()) {
			for (int click = 0; click < 2; click++) Click(Find("CloseErrors"));
		}
		// Calm means that no event runs, no OK waits to be pressed, and the game is in play or at
		// the title. A travel is neither of the two and so counts as unrest.
		const auto isCalm = [] {
			return !IsEventRunning() && !Shows("OK") && (debug::IsInPlay() || debug::IsAtTitle());
		};
		Frames(3);
		// Most of the cheap cases end here: the menu is still open, so the next entry can be used
		// right away.
		if (Menu().IsActiveControl() && isCalm()) return;
		// The keys below are meant for the game, and an open menu would take them for itself.
		if (Menu().IsActiveControl()) Press(Key::F1);
		// One quiet moment is not enough to end the loop, because a travel may be followed by an
		// event. The limit of 100 tries turns an endless wait into a failure that names the entry.
		for (int tries = 0; Within(3, [&] { return !isCalm(); }); tries++) {
			Expect("the game goes on after " + label, tries < 100);
			Seconds(0.5f);
			if (ScreenReader::FindButton("OK")) {
				Tap("OK");
			} else if (!isCalm()) {
				// Enter would step on through the test of models without end, and Escape leads out
				// of it.
				Press(label == "TestModel" ? Key::Escape : Key::Enter);
			}
		}
	}
};

class DebugMenuTest : public testing::Test {
	// As a member of the fixture this is built before the Developer of a test and destroyed after
	// it.
	FreshSaves _saves;
};

}

TEST_F(DebugMenuTest, TheWindowsStepAsideAndComeBack) {
	Developer developer;
	developer.Open("Player");
	const Vector2 main = MiddleOf(Menu().MainWindow().Host()), sub = MiddleOf(Menu().SubWindow().Host());
	Menu().TempSlide({40, 0});
	// This slide has no x of its own, so the main window can still be off to the right only if the
	// slides add up. ResetSlide then has to undo both.
	Menu().TempSlide({0, -30});
	EXPECT_GT(MiddleOf(Menu().MainWindow().Host()).x, main.x);
	EXPECT_LT(MiddleOf(Menu().SubWindow().Host()).y, sub.y);
	Menu().ResetSlide();
	EXPECT_LT((MiddleOf(Menu().MainWindow().Host()) - main).Length(), 0.01f);
	EXPECT_LT((MiddleOf(Menu().SubWindow().Host()) - sub).Length(), 0.01f);
}

TEST_F(DebugMenuTest, APlayerNeverMeetsIt) {
	// A plain PlayedGame skips SetDeveloper and so plays as an ordinary player.
	PlayedGame game(PlayedGame::From::FirstLogo);
	game.WaitUntil("the title is there", debug::IsAtTitle, 40);
	game.Press(Key::F1);
	EXPECT_FALSE(Menu().IsOpen());
	EXPECT_FALSE(ScreenReader::FindVisible("TestMode"));
}

TEST_F(DebugMenuTest, EveryEntryCanBeUsedInTheFieldAndLeavesAGameThatLoads) {
	Developer developer("open");
	ExpectedLog log({"Test Crash", "TestObjectRenderer"});
	developer.UseEveryPage();
	// UseEveryPage leaves this page out because it changes the scene, so it is used on its own
	// afterwards.
	developer.UsePage("SceneChange");

	developer.Open("SaveData");
	// Saving and loading after the whole walk shows that nothing the entries did leaves a state
	// that cannot be loaded.
	developer.Click("DebugData Save");
	developer.Click("DebugData Load");
	developer.Seconds(2);
	developer.AwaitArrival();
	EXPECT_FALSE(SaveDataManager::Instance()->HasFailed());

	// A camera path leaves the camera fixed, and the camera's page has other entries then.
	developer.Open("CameraAnimation");
	developer.Submit("ValueAnimMode", "ModeUp1");
	developer.UsePage("CameraSettings");
	EXPECT_EQ(CameraManager::Instance()->CameraMode(), cam::CameraMode::OverrHead);

	developer.Open("Endroll");
	developer.WaitUntil("the ending rolls",
						[] { return DebugSceneManager::Instance()->GetCurrentSceneName() == "Endroll"; });
}

TEST_F(DebugMenuTest, EveryEntryCanBeUsedAtTheTitle) {
	Developer developer;
	EXPECT_TRUE(ScreenReader::FindVisible("TestMode"));
	ExpectedLog log({"Test Crash", "TestObjectRenderer"});
	developer.UseEveryPage();
	EXPECT_TRUE(debug::IsAtTitle());
	developer.UsePage("SceneChange");
	EXPECT_TRUE(debug::IsInPlay());
}

TEST_F(DebugMenuTest, ThePressThatClosesItIsNotTheTitles) {
	Developer developer;
	// Both sticks have to go down together to open the menu, so the presses are queued directly
	// and the frames pass only after the loop.
	for (const PadButton stick : {PadButton::LeftStickPress, PadButton::RightStickPress})
		ScriptedInput::Press(developer.Pad(), stick);
	developer.Frames(3);
	ASSERT_TRUE(Menu().IsOpen());
	developer.Press(PadButton::Right);
	developer.Press(PadButton::Right);
	// The button stays down for a while after it has closed the menu. The title must not take the
	// rest of that press as its own and start a game.
	developer.Hold(PadButton::A, 0.2f);
	EXPECT_FALSE(Menu().IsOpen());
	EXPECT_TRUE(debug::IsAtTitle());
}

TEST_F(DebugMenuTest, ChosenWeatherSeasonAndSpeedComeBack) {
	Developer developer("open");
	// The choice ends on the SaveData page, so that the click that follows each call finds its
	// entry there.
	const auto choose = [&](std::string_view weather, std::string_view season, std::string_view speed) {
		developer.Open("Environment");
		developer.Submit("Weather", weather);
		developer.Submit("Season", season);
		developer.Open("Player");
		developer.Enter("RunSpeed", speed);
		developer.Open("SaveData");
	};
	choose("Snow_01", "Winter", "9");
	developer.Click("SaveDebugParam");
	// The second set differs from the saved one in all three values, so the checks pass only if
	// the load brings the first set back.
	choose("Rainy_01", "Summer", "2");
	developer.Click("LoadDebugParam");

	chara::DebugCharacterParam tuning;
	// The call fills the parameter with the player's current values, and so serves here to read
	// the speed.
	debug::Player()->SetupDebugParam(tuning);
	EXPECT_EQ(tuning._dbgRunSpeed, 9);
	EXPECT_EQ(EnvironmentManager::Instance()->Weather().CurrentWeatherParam(), WEATHERPARAM::Snow_01);
	EXPECT_EQ(EnvironmentManager::Instance()->Season().Season(), SeasonController::Winter);
}

TEST_F(DebugMenuTest, ChangingTheClockDoesNotEndTheDay) {
	Developer developer("open,15:00");
	developer.Open("Environment");
	developer.Enter("TimeOfDay", "2400");
	// An hour of 24 is refused as a whole, and the clock stays where the game began.
	EXPECT_EQ(Game().Time()._hour, 15);
	developer.Enter("SetHour", "7");
	developer.Click("ResetToday");
	// The wait gives an end of the day the time to show itself, if the change of the clock had set
	// one off.
	developer.Seconds(3);
	EXPECT_FALSE(IsEventRunning());
	EXPECT_EQ(Game().Date()._day, 0);
	EXPECT_EQ(Game().Time()._hour, 6);
}

TEST_F(DebugMenuTest, EveryEntryOfTheMineCanBeUsedThere) {
	Developer developer("open");
	developer.Open("Mine");
	developer.Click("鉱山に移動する");
	EXPECT_FALSE(Menu().IsOpen());
	developer.AwaitArrival();
	developer.Open("Mine");
	developer.Enter("階層選択", "7.9");
	developer.Seconds(3);
	// The fraction is cut off and not rounded, so 7.9 leads to floor 7.
	EXPECT_EQ(MineManager::Instance()->CurrentFloor(), 7);
	developer.UsePage("Mine");
}

TEST_F(DebugMenuTest, ADebugSaveLoadsAgainInTheFieldAndAtTheTitle) {
	Developer developer("open,Summer,day=9,at=-44/3");
	const Vector3 place = developer.Position();
	developer.Open("Item");
	developer.Enter("Money", "5000");
	developer.Open("SaveData");
	developer.Enter("DebugSave index", "12");
	developer.Click("DebugData Save");
	EXPECT_TRUE(Files::Exists("debug/debugsave12"));
	// The search for a free name begins at 0, which is still free although 12 is taken.
	EXPECT_EQ(DebugSaveCreater::GetNonexistentName("debug"), "debugsave0");

	const auto load = [&] {
		// The added money makes the running game differ from the saved one, so the 5000 below can
		// come only from the file.
		Game().ItemInfo().AddMoney(77);
		developer.Open("SaveData");
		developer.Enter("DebugSave index", "12");
		developer.Click("DebugData Load");
		developer.Seconds(2);
		developer.AwaitArrival();
		EXPECT_EQ(Game().ItemInfo().Money(), 5000);
		// Months and days count from 0 here: Summer is 1 and the ninth day is 8.
		EXPECT_EQ(Game().Date(), (DateInfo{1, 8}));
		EXPECT_LT(Distance(developer.Position(), place), 0.5f);
	};
	load();
	developer.Open("SceneChange");
	developer.Submit("シーン一覧", "Title");
	developer.WaitUntil("the title is there", debug::IsAtTitle);
	load();
	EXPECT_FALSE(TitleUI::Instance);
}

TEST_F(DebugMenuTest, ADamagedDebugSaveLeavesTheGameAsItWas) {
	Developer developer("open");
	// No index is entered below, so the page loads number 0, which is this file. The load has to
	// fail, and the player has to be back in play afterwards.
	Files::Write("debug/debugsave0", Bytes(64, 0xEE));
	const LogRecorder refusal;
	developer.Open("SaveData");
	developer.Click("DebugData Load");
	developer.Seconds(2);
	EXPECT_TRUE(SaveDataManager::Instance()->HasFailed());
	developer.AwaitArrival();
}

TEST_F(DebugMenuTest, TheTitlePagePutsTheSummaryBackHoweverItIsLeft) {
	Developer developer;
	const auto houseLevel = [] { return SystemDataInfo::Instance()->GetSaveSlotData(0)._houseLv; };
	// The page is left once for another page and once for itself, and both ways have to restore
	// the summary.
	for (const std::string_view next : {"Player", "Title"}) {
		developer.Open("Title");
		developer.Enter(Menu().SubWindow().Items()[3]->LabelText(), "2");
		developer.Click(*Entry(Menu().SubWindow(), "タイトル用Placement").Host().Find("Choice"));
		// The new page finds a 2 in the summary and must not take it for the value to restore,
		// which is 0.
		developer.Press(Key::Enter); // This builds the page anew.
		EXPECT_EQ(houseLevel(), 2);
		developer.Open(next);
		EXPECT_EQ(houseLevel(), 0);
	}

	// The title page's work of each frame would close a page in play.
	developer.Open("SceneChange");
	developer.Submit("シーン一覧", "Restaurant");
	developer.AwaitArrival();
	EXPECT_EQ(DebugSceneManager::Instance()->GetCurrentSceneName(), "Restaurant");
	developer.Open("Sound");
	developer.Frames(3);
	EXPECT_TRUE(Menu().SubWindow().IsShown());
}

TEST_F(DebugMenuTest, ADateOutsideTheCalendarChangesNothing) {
	Developer developer("open,Autumn,day=5");
	developer.Open("Family");
	developer.Submit("家族の状態", "名前決め（赤ちゃん誕生）");
	const chara::ChildInfo& child = Game().ChildInfo();
	// The last two digits are the day and those before them the month: 129 is month 1, day 29.
	// Each of these inputs has to leave month and day as they were, not only the part that is out
	// of range.
	for (const std::string_view date : {"428", "1203", "129", "-3", "soon"}) {
		developer.Enter("誕生日(月2桁日2桁)", date);
		EXPECT_EQ(std::pair(child.BirthMonth, child.BirthDay), std::pair(3, 28)) << date;
	}
	developer.UsePage("Family");

	developer.Open("Environment");
	// Months run from 0 to 3, so 4 is refused and Autumn, 2, stays, while the day that follows is
	// accepted.
	developer.Enter("Month", "4");
	developer.Enter("Day", "27");
	EXPECT_EQ(Game().Date(), (DateInfo{2, 27}));
}

TEST_F(DebugMenuTest, ThePadReachesEverythingAndTheGameHearsNothingOfIt) {
	Developer developer("open");
	const Vector3 place = developer.Position();
	const auto press = [&](PadButton button, int times = 1) {
		while (times-- > 0) developer.Press(button);
	};
	const auto selected = [](const DebugMenuWindow& window) { return window.SelectedItem()->LabelText(); };
	// The counts of presses below follow the order of the entries in both windows, so moving an
	// entry changes them. The checks in between show where such a path first goes astray.
	developer.Press(Key::F1);
	press(PadButton::Up);
	EXPECT_EQ(selected(Menu().MainWindow()), "ViewActiveTouchArea");
	press(PadButton::Right);
	EXPECT_EQ(selected(Menu().MainWindow()), "Grass");
	press(PadButton::Down, 2);
	press(PadButton::A);
	EXPECT_EQ(Menu().SubWindow().Title(), "Tool");

	// A slider takes left and right once it is chosen.
	const int32_t level = Game().ItemInfo().GetToolLv(ITEMCATEGORY::Hoe);
	press(PadButton::A);
	// Five steps are enough to reach the lower end, where the hoe is gone. Two steps up from there
	// give the second hoe.
	press(PadButton::Left, 5);
	// The player had a hoe before, so its absence is the work of the slider.
	EXPECT_NE(level, 0);
	EXPECT_EQ(Game().ItemInfo().GetToolItemId(ITEMCATEGORY::Hoe), ITEMPARAM::None);
	press(PadButton::Right, 2);
	EXPECT_EQ(Game().ItemInfo().GetToolItemId(ITEMCATEGORY::Hoe), ITEMPARAM::Hoe_02);
	press(PadButton::B);

	// Left leads to the main window, and a number is counted up without a keyboard.
	press(PadButton::Left, 2);
	press(PadButton::Down, 4);
	press(PadButton::A);
	press(PadButton::Down, 2);
	ASSERT_EQ(selected(Menu().SubWindow()), "FlagOn");
	// The flag is cleared first, so that finding it set later proves that the pad did it.
	Game().SetEventFlag(702, false);
	press(PadButton::A);
	// Seven steps of 100 and two of 1 make 702.
	press(PadButton::Right, 7);
	press(PadButton::Up, 2);
	press(PadButton::A);
	EXPECT_TRUE(Game().GetEventFlag(702));

	// The stick, the tap and Escape all belong to the menu while it is open: the player must not
	// walk, and the Escape that closes the menu must not also open a dialog of the game.
	developer.Push({0, -1}, 1);
	developer.Tap(Vector2(1700, 200));
	developer.Press(Key::Escape);
	developer.Press(Key::Escape);
	developer.Seconds(1);
	EXPECT_FALSE(Menu().IsOpen());
	EXPECT_FALSE(UIManager::Instance()->IsShowingCommonDialog());
	EXPECT_LT(Distance(developer.Position(), place), 0.05f);

	developer.Press(Key::F1);
	// With EzActive on, the same push of the stick reaches the player while the menu is there.
	developer.Click(developer.Find("EzActive"));
	developer.Push({0, -1}, 1);
	EXPECT_GT(Distance(developer.Position(), place), 1);
}

TEST_F(DebugMenuTest, TheFreeCameraFliesFromTheMainCamerasPose) {
	Developer developer("open");
	const Ref<Camera> main = CameraManager::Instance()->MainCamera();
	const SceneObject& free = DebugRoot::Instance()->FreeCamera().Host();
	developer.Open("FreeCamera");
	developer.Click("DebugCamera");
	EXPECT_FALSE(main->IsEnabled());
	EXPECT_LT(Distance(free.Position(), main->Host().Position()), 0.01f);

	developer.Hold(PadButton::RightTrigger, 0.5f);
	// The main camera has not moved, so its pose still marks the start of the flight: half a
	// second covers about 5 units along its view.
	EXPECT_LT(Distance(free.Position(), main->Host().Position() + main->Host().Forward() * 5), 0.5f);
	developer.Hold(PadButton::RightShoulder, 0.5f);
	// The right-hand axis of a level camera has no height, so a y other than 0 means that the
	// camera has rolled.
	EXPECT_GT(std::abs(free.Right().y), 0.1f);
	developer.Press(PadButton::RightStickPress);
	EXPECT_NEAR(free.Right().y, 0, 0.001f);
	developer.Click(developer.Find("CopyPosition"));
	EXPECT_EQ(TextEntry::Clipboard(), Format("{},{},{}", free.Position().x, free.Position().y, free.Position().z));

	developer.Press(Key::F1); // This parks it.
	const Vector3 parked = free.Position();
	developer.Hold(PadButton::RightTrigger, 0.2f);
	EXPECT_EQ(free.Position(), parked);
	developer.UsePage("FreeCamera");
	developer.Open("FreeCamera");
	// Using every entry of the page may leave the free camera on or off, and a click without
	// asking could switch it on again.
	if (DebugRoot::Instance()->IsActiveDebugCamera()) developer.Click("DebugCamera");
	EXPECT_TRUE(main->IsEnabled());
}

TEST_F(DebugMenuTest, TheTestOfModelsStepsThroughFacesAndLeadsBackOut) {
	Developer developer("open");
	developer.SetDevice(Playtester::Device::Keyboard);
	developer.Open("Testers");
	developer.Click("TestModel");
	developer.Choose("Next");
	developer.Seconds(1);
	developer.Press(Key::Enter);
	developer.Choose("Face");
	// Each face is awaited by its name before Enter steps on, so a skipped face fails the test.
	for (const std::string_view face : {"Ignore", "Normal", "Serious"}) {
		developer.WaitFor(face);
		developer.Seconds(0.2f);
		developer.Press(Key::Enter);
	}
	// The first Escape leads only one level back, so the event still runs before the second one
	// and ends with it.
	for (int step = 0; step < 2; step++) {
		EXPECT_TRUE(IsEventRunning());
		developer.Press(Key::Escape);
		developer.Seconds(1);
	}
	EXPECT_FALSE(IsEventRunning());
}

TEST_F(DebugMenuTest, TheTitlesTestModeLeadsIntoAGameWithTheMenu) {
	Developer developer;
	developer.Seconds(2);
	developer.SetDevice(Playtester::Device::Touch);
	developer.UnplugPad();
	for (const char* button : {"TestMode", "Female", "Next", "Next", "Next", "Next", "OK", "Yes"}) {
		developer.Seconds(1);
		developer.Choose(button);
	}
	developer.AwaitArrival();
	developer.Seconds(3);
	EXPECT_FALSE(IsEventRunning()) << "a test game has no opening scene";
	EXPECT_EQ(Game().PlayerInfo().CharaType, CHARACTERPARAM::Player_Female);
	EXPECT_NE(Game().ItemInfo().GetToolItemId(ITEMCATEGORY::Hoe), ITEMPARAM::None);
	// A test game switches the end of the day off. The return to the title below has to undo this
	// and the other settings, or they would pass into the next game.
	EXPECT_FALSE(DebugRoot::Instance()->IsEnableDayFinish());

	const Vector3 place = developer.Position();
	developer.SetDevice(Playtester::Device::Keyboard);
	developer.Push({0, -1}, 1);
	EXPECT_GT(Distance(developer.Position(), place), 1);

	// Four fingers that are down together open the menu without a keyboard or a pad.
	for (int finger = 0; finger < 4; finger++) ScriptedInput::Touch(finger, {1500 + 80 * float(finger), 500});
	developer.Frames(3);
	EXPECT_TRUE(Menu().IsOpen());

	EXPECT_TRUE(TitleUI::TestMode());
	scene::SceneChanger::Instance()->GoTitle();
	developer.WaitUntil("the title is back", debug::IsAtTitle, 40);
	EXPECT_FALSE(TitleUI::TestMode());
	EXPECT_FALSE(Game().PlayerInfo().DEBUG_IgnoreBreakDown);
	EXPECT_TRUE(DebugRoot::Instance()->IsEnableDayFinish());
}

TEST_F(DebugMenuTest, AListFollowsTheWheelADragAndItsBar) {
	Developer developer("open");
	developer.Open("EventFlag");
	auto& flags = dynamic_cast<DebugMenuItemDropdown&>(Entry(Menu().SubWindow(), "EventFlag : Count : Name"));
	developer.Click(*flags.Host().Find("Choice"));
	// The text of a row begins with the number of its flag, and std::stoi stops after those
	// digits.
	const auto topFlag = [&] { return std::stoi(developer.TextOf("DebugList/Panel/Row1")); };
	const auto row = [&](int number) { return MiddleOf(developer.Find(Format("DebugList/Panel/Row{}", number))); };
	ASSERT_EQ(topFlag(), 1);

	// The pinch stands for two notches of the wheel, and each moves the list by three rows: from 1
	// to 7.
	ScriptedInput::Pinch(row(5), -2 * Touchscreen::NotchSpread * 1080);
	developer.Seconds(0.5f);
	EXPECT_EQ(topFlag(), 7);

	developer.Drag(row(15), row(5));
	developer.Frames(2);
	// The drag covers ten rows, from 15 to 5, so the list goes from 7 to about 17.
	EXPECT_NEAR(topFlag(), 17, 1);
	EXPECT_EQ(flags.Index(), 0) << "a drag picks nothing";

	const Rect bar = RectTransform::Of(developer.Find("DebugList/Panel/Bar")).ScreenArea();
	// The tap lands at the lower end of the bar and brings the end of the list into view. Row 20
	// then shows the entry with index 99.
	developer.Tap(Vector2(bar.Center().x, bar.y + 2));
	developer.Tap(row(20));
	EXPECT_EQ(flags.Index(), 99);
}

TEST_F(DebugMenuTest, TheFamilysScenesKnowTheChosenPartner) {
	Developer developer("open");
	developer.Open("Family");
	developer.Submit("Partner", "Brd_01_01");
	developer.Open("Event");
	developer.Enter("RunEvent", "20100");
	// Enter leads from one line of the talk to the next until the name of the partner chosen above
	// appears. The limit keeps a scene that never shows it from running on.
	for (int presses = 0; !ScreenReader::FindVisible("Hedda"); presses++) {
		developer.Expect("the spouse speaks", presses < 60);
		developer.Press(Key::Enter);
		developer.Seconds(0.5f);
	}
}

TEST_F(DebugMenuTest, EntriesChangeTheFieldAndTheLayers) {
	Developer developer("open");
	CropFieldInfo& field = *Game().FarmInfo().GetCropFieldInfo(CROPFIELDPARAM::CropField00_01);
	developer.Open("Field");
	// Watered comes first because it also plants crops; Plowed then has something to remove.
	for (const auto state : {FurrowState::Watered, FurrowState::Plowed}) {
		developer.Submit("ChangeCropField", EnumName(state));
		developer.Seconds(1);
		int tiles = 0;
		for (int32_t index = 0; index < field.TileCount(); index++) {
			// The array of tiles also holds some outside the outline of the field, about which the
			// test says nothing.
			if (!field.IsInsideOutline(field.PosOf(index))) continue;
			tiles++;
			EXPECT_EQ(field.Tile(index).FurrowState, state);
			EXPECT_EQ(field.Tile(index).IsCrop(), state == FurrowState::Watered);
			EXPECT_EQ(field.Tile(index).CropInfo.QualityPoint > 0, state == FurrowState::Watered);
		}
		EXPECT_GT(tiles, 0);
	}

	developer.Open("Crop");
	const auto& presets = TABLE_KEYS<DEBUGCROPFIELDCHANGE>;
	for (std::size_t preset = 1; preset < presets.size(); preset++) {
		// The field is cleared before each preset, so the tiles counted below come from this
		// preset and not from the one before.
		for (const auto& tile : field.FurrowInfoes) tile->Clear();
		developer.Submit("Crop Overwrite", presets[preset].name);
		developer.Seconds(1);
		EXPECT_GT(std::ranges::count_if(field.FurrowInfoes, [](const auto& tile) { return !tile->IsBare(); }), 15)
			<< presets[preset].name;
	}

	developer.Open("Rendering");
	developer.Submit("RenderingType", "Pipeline_Transparent");
	developer.Click(Layers::Name(0));
	// The click takes out the lowest bit, that of layer 0, and only in the mask chosen above. The
	// next click puts it back.
	EXPECT_EQ(Pipeline::Current().transparentLayers, ~1u);
	EXPECT_EQ(Pipeline::Current().opaqueLayers, ~0u);
	developer.Click(Layers::Name(0));
	developer.Submit("RenderingType", "Camera");

	developer.Open("DebugInfo");
	for (const int level : {Pipeline::Low, Pipeline::Full}) {
		developer.Submit("QualityLv", Format("{}", level));
		EXPECT_EQ(Pipeline::Current().qualityLevel, level);
	}
}

TEST_F(DebugMenuTest, TheWorldTourBringsThePlayerBack) {
	Developer developer("open");
	const Vector3 home = developer.Position();
	developer.Open("Player");
	developer.Click("WorldTour");
	developer.Frames(40);
	EXPECT_LT(Distance(developer.Position(), {-892.5f, 80, -997.5f}), 0.1f);
	// The same entry starts the tour and ends it, and the end has to bring the player home.
	developer.Click("WorldTour");
	developer.Seconds(1);
	EXPECT_LT(Distance(developer.Position(), home), 0.2f);
}

TEST_F(DebugMenuTest, ASheepComesIntoTheBarnAtOnceAndAnAreaIsReachedByItsNumber) {
	Developer developer("Ft_my_room_04,flag=324"); // In the barn, which is built.
	developer.Seconds(1);
	const auto figures = [] { return World::FindAll<chara::CharacterBase>().size(); };
	const std::size_t before = figures();
	developer.Open("Field");
	developer.Click("AddSheep");
	developer.Seconds(2);
	// The count rises while the player stays in the barn, so the sheep does not need a new visit
	// to appear.
	EXPECT_EQ(figures(), before + 1);

	developer.Open("FastTravel");
	developer.Enter("Area", "42");
	// There is no travel to area 42: the player is still in play in the same moment, without a
	// wait.
	EXPECT_TRUE(debug::IsInPlay());
	developer.Enter("Area", "1");
	developer.AwaitArrival();
	developer.Seconds(2);
	EXPECT_EQ(PartMapManager::Instance()->CurrentPlayerPartMapId(), PARTMAP::Area_001);
	EXPECT_GT(developer.Position().y, -1) << "on the ground";
}

TEST_F(DebugMenuTest, WhatIsBeingTypedIsDroppedWhenTheMenuOrTheRunEnds) {
	Developer developer("open");
	// Enter is left out on purpose, so the number is still being typed when the function returns.
	const auto typeFlag = [&] {
		developer.Open("Event");
		developer.Click(*Entry(Menu().SubWindow(), "FlagOn").Host().Find("Value"));
		developer.Type("702");
	};
	typeFlag();
	developer.Press(Key::F1);
	EXPECT_FALSE(Menu().IsOpen());
	// In the pad test the same entry sets this flag once it is confirmed. Closing the menu must
	// not count as that.
	EXPECT_FALSE(Game().GetEventFlag(702));
	typeFlag(); // An entry that acted while the managers go would log an error.
}
