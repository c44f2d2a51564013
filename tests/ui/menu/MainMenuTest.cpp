/*
 * Plays the menu as a player would, by touch, mouse, keys and pad, and with it the bed, the
 * calendar at the day's end and the storage at home. The fixture starts each test in a new game;
 * Go chooses buttons by name, Press sends pad buttons, and both let a second pass after each.
 * Tests set a state through GameInfo, work the screens and then read texts, selections or save
 * files. Where play should resume, ExpectThatPlayGoesOn checks it.
 */
#include "engine/base/Text.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/Gamepad.h"
#include "game/core/save/SaveDataManager.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/debug/play/FieldStart.h"
#include "game/debug/play/Playtester.h"
#include "game/debug/play/ScreenReader.h"
#include "game/event/EventManager.h"
#include "game/items/ItemInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/TipsInfo.h"
#include "game/ui/menu/calendar/CalenderDayItem.h"
#include "game/ui/menu/calendar/OnDayFinishCalenderControll.h"
#include "game/ui/title/home/FurnitureInfo.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/ItemParam.h"
#include "masterdata/TipsDialogParam.h"
#include "tests/ExpectedLog.h"
#include "tests/FreshSaves.h"
#include "tests/ui/Captions.h"

#include <gtest/gtest.h>

namespace {

using Device = Playtester::Device;

// A game at home, in which the tips of the menu have been read.
class MainMenuTest : public testing::Test {
protected:
	MainMenuTest() {
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) State().SetEventFlag(tip.showFlag, true);
	}
	static GameInfo& State() { return *GameInfo::Instance(); }
	static const OptionInfo::OptionData& Options() { return State().OptionInfo().Data(); }
	void Go(std::initializer_list<const char*> buttons) {
		for (const char* button : buttons) {
			game.Choose(button);
			game.Seconds(1);
		}
	}
	void Press(std::initializer_list<PadButton> buttons) {
		for (const PadButton button : buttons) {
			game.Press(button);
			game.Seconds(1);
		}
	}
	// Checks two things that a menu may fail to give back: the farmer must be able to walk, and
	// the clock must leave the minute it stood at.
	void ExpectThatPlayGoesOn() {
		const int minute = State().Time()._minute;
		game.WalkTo(game.Position() + Vector3(1.5f, 0, 0));
		game.WaitUntil("the clock runs", [&] { return State().Time()._minute != minute; });
	}

	FreshSaves saves;
	// The 28th is the last day of its season, which the test with the bed relies on.
	PlayedGame game{FieldStart::Parse("Ft_my_room_01,day=28,flag=310")};
};

}

TEST_F(MainMenuTest, ThePadGoesRoundAllTabsWhileTheClockStands) {
	game.SetDevice(Device::Pad);
	Press({PadButton::Start});
	// Taken with the menu already open. The nine presses that follow take about a second each, and
	// the minute must still be the same.
	const int minute = State().Time()._minute;
	// Start opens the map, so the list begins with its neighbour and ends when the ninth press
	// comes round to the map again.
	for (const char* tab :
		 {"Quest", "Calender", "NpcNote", "Encyclopedia", "Assets", "Tips", "Option", "Happiness", "Map"}) {
		Press({PadButton::RightShoulder});
		EXPECT_TRUE(game.Find(Format("{}Tab", tab)).Get<UIButtonBase>()->IsSelected()) << tab;
	}
	EXPECT_EQ(State().Time()._minute, minute);
	Press({PadButton::B});
	ExpectThatPlayGoesOn();
}

TEST_F(MainMenuTest, AnEmptyCategoryOfTipsCanBeLeftByTouch) {
	// This is the only tip that the list gets. It belongs to the third category, so the fourth has
	// nothing to show.
	State().TipsInfo().SetNewState(TIPSDIALOGPARAM::Tips_Crop_001, TipsInfo::TipsNewState::New);
	Go({"MenuButton", "TipsTab", "Category4"});
	EXPECT_TRUE(game.Shows("Nothing"));
	Go({"Category3"});
	EXPECT_FALSE(game.Shows("Nothing"));
	game.WaitFor(UIUtil::Message(TableAccessor::TipsDialogParam()->title_mes_id(TIPSDIALOGPARAM::Tips_Crop_001)));
}

TEST_F(MainMenuTest, KeysGoOnWhereTheMouseHasClicked) {
	State().TipsInfo().ChangeAllTipsState(TipsInfo::TipsNewState::Found);
	Go({"MenuButton", "TipsTab"});
	const auto press = [&](Key key) {
		game.Press(key);
		game.Seconds(0.5f);
	};
	press(Key::Right); // The hand is on the cross now.
	Go({"The time of day"});
	// Down must go on from the row just clicked, not from the one where the keys left the hand.
	// The text waited for is that of the row below.
	press(Key::Down);
	game.WaitFor(UIUtil::Message(TableAccessor::TipsDialogParam()->param_mes_id(TIPSDIALOGPARAM::Tips_Com_004, 0)));
	EXPECT_TRUE(game.Find("TipsTab").Get<UIButtonBase>()->IsSelected());
	Go({"A chat"});
	// The next buttons start from the field, so this one Escape has to close the whole menu,
	// although a row was clicked before.
	press(Key::Escape);
	Go({"MenuButton", "OptionTab", "Settings"});
	press(Key::Escape);

	int32_t overflow = 0;
	State().ItemInfo().AddHaveItem(ITEMPARAM::CropLv1_Tnp_01, 2, overflow);
	Go({"BagButton"});
	press(Key::Right);
	// The click moves the hand from where the cross had put it, and Enter must then act on this
	// slot.
	Go({"Slot1"});
	press(Key::Enter);
	EXPECT_TRUE(game.Shows("Eat")) << "the cross has taken the press";
	Go({"Slot1", "Items"});
	press(Key::Down);
	EXPECT_TRUE(game.Find("Materials").Get<UIButtonBase>()->IsSelected());
	Go({"Foods", "Slot1"});
	press(Key::Escape);
	ExpectThatPlayGoesOn();
}

// Enter goes into a page and Escape comes out of it, and the prompt has to follow. Tapping the tab
// is a second way out, after which a single Escape closes the menu.
TEST_F(MainMenuTest, ThePromptsSayWhetherEscapeLeadsBackOrCloses) {
	State().TipsInfo().ChangeAllTipsState(TipsInfo::TipsNewState::Found);
	const auto press = [&](Key key) {
		game.Press(key);
		game.Seconds(0.5f);
	};
	for (const char* tab : {"CalenderTab", "EncyclopediaTab", "TipsTab", "OptionTab"}) {
		SCOPED_TRACE(tab);
		Go({"MenuButton", tab});
		EXPECT_TRUE(IsPrompted("Close"));
		press(Key::Enter);
		EXPECT_TRUE(IsPrompted("Back"));
		press(Key::Escape);
		EXPECT_TRUE(IsPrompted("Close"));
		press(Key::Enter);
		game.Tap(tab);
		game.Seconds(0.5f);
		EXPECT_TRUE(IsPrompted("Close"));
		press(Key::Escape);
		EXPECT_FALSE(game.Shows(tab));
	}
}

TEST_F(MainMenuTest, TheRecordsSayWhatTheRightStickDoes) {
	Go({"MenuButton", "AssetsTab"});
	EXPECT_TRUE(IsPrompted("Turn"));
	Go({"CropRecords"});
	EXPECT_TRUE(IsPrompted("Scroll"));
	Go({"TournamentRecords"});
	// The whole list is compared, so that neither "Turn" nor "Scroll" may be left over from the
	// other pages.
	EXPECT_EQ(Captions(), std::vector<std::string>{"Close"});
}

TEST_F(MainMenuTest, TheCalendarTellsOfBirthdaysByTouchAndByPad) {
	// Months count from 0, so 1 is summer, while the day is taken as written: 10 is the 10th.
	State().PlayerInfo().BirthMonth = 1;
	State().PlayerInfo().BirthDay = 10;
	Go({"MenuButton", "CalenderTab", "Day4"});
	game.WaitFor("Mayor Pell’s birthday");
	Go({"CloseMenu"});
	game.SetDevice(Device::Pad);
	Press({PadButton::Start, PadButton::RightShoulder, PadButton::RightShoulder});
	Go({"SUMMER", "Day10"});
	EXPECT_EQ(game.TextOf("DayDetail/Window/Sign/Title"), "Summer 10th");
	game.WaitFor("Your birthday");
}

TEST_F(MainMenuTest, SettingsAreKeptOrThrownAwayAsThePlayerAnswers) {
	// A copy, not a reference, so it keeps the old values while the page changes the options.
	const auto before = Options();
	Go({"MenuButton", "OptionTab", "Category3", "Music/Controls/Less", "CloseMenu", "Yes"});
	game.Seconds(2);
	EXPECT_EQ(Options(), before);
	ExpectThatPlayGoesOn();

	// Every speed must come back at the step at which it was left.
	Go({"MenuButton", "OptionTab", "Category3"});
	// Zoom starts at 5, and each round raises it by one and keeps it. Going to another category
	// and back makes the slider show the stored value, so a step lost in converting it would be
	// seen here.
	for (int step = 6; step <= 10; step++) {
		Go({"Zoom/Controls/Picker/More", "Keep"});
		game.Seconds(3);
		Go({"Category4", "Category3"});
		EXPECT_EQ(game.TextOf("Zoom/Controls/Picker/Slider"), std::to_string(step));
	}
}

TEST_F(MainMenuTest, AClickOnTheTrackSetsASpeed) {
	Go({"MenuButton", "OptionTab", "Category3"});
	const Rect track = RectTransform::Of(game.Find("Zoom/Controls/Picker/Slider")).ScreenArea();
	// A point 60 pixels short of the right end must give a value in the upper part of the range,
	// beyond the 10 that the test asks for.
	game.Tap({track.Max().x - 60, track.Center().y});
	game.Seconds(0.5f);
	EXPECT_GT(std::stoi(game.TextOf("Zoom/Controls/Picker/Slider")), 10);
}

TEST_F(MainMenuTest, ThePadChangesAVolumeAndTheLanguage) {
	using enum PadButton;
	const int32_t music = Options()._bgmVolume;
	// Two tabs to the left of the map lie the options. Two Downs reach the third category, A
	// enters it, three more reach the music, and Left lowers it by one.
	Press({Start, LeftShoulder, LeftShoulder, Down, Down, A, Down, Down, Down, Left});
	// The change is in force at once, before the player has decided to keep it. That is why
	// leaving without keeping it must put the old volume back.
	EXPECT_EQ(Options()._bgmVolume, music - 1);
	Press({B});
	game.SetDevice(Device::Pad);
	Go({"Yes"}); // The change is thrown away.
	EXPECT_EQ(Options()._bgmVolume, music);
	Press({A, Left, Start}); // This one is kept.
	game.Seconds(3);
	Press({B});
	EXPECT_EQ(Options()._bgmVolume, music - 1);
	// One category further down is the language. The German word shows that the page was written
	// anew.
	Press({Down, A, Right, A});
	game.WaitFor("Einstellungen");
}

TEST_F(MainMenuTest, TheDayWaitsForWhoeverLeavesAsTheMenuCloses) {
	// The window loses the focus at four moments while the menu closes: at once and up to 0.2
	// seconds later. Closing lets the clock run again, and it must not do so while the player is
	// away.
	for (const float moment : {0.0f, 0.05f, 0.1f, 0.2f}) {
		SCOPED_TRACE(moment);
		Go({"MenuButton"});
		game.Choose("CloseMenu");
		game.Seconds(moment);
		Engine::FocusNotice()(false);
		// A copy of the time, compared after five seconds without focus.
		const TimeInfo left = State().Time();
		game.Seconds(5);
		EXPECT_EQ(State().Time(), left);
		Engine::FocusNotice()(true);
		game.Seconds(1);
	}
	ExpectThatPlayGoesOn();
}

TEST_F(MainMenuTest, ALoadBringsBackTheSavedMoment) {
	Go({"MenuButton", "OptionTab", "Slot1"});
	game.WaitFor("Your game is saved");
	const Vector3 place = game.Position();
	game.Press(Key::Escape);
	game.Seconds(1);
	// Walks 1.5 away from the saved place, and the date is changed next. Without both, a load that
	// did nothing would pass.
	ExpectThatPlayGoesOn();
	State().SetDate(2, 3);

	Go({"MenuButton", "OptionTab", "Category2", "Slot1", "Yes"});
	game.Seconds(6);
	// The allowed 0.1 is far less than the way walked since the save.
	EXPECT_LT((game.Position() - place).Length(), 0.1f);
	EXPECT_EQ(game.TextOf("DayClock/Date"), "28th");
	ExpectThatPlayGoesOn();
}

TEST_F(MainMenuTest, ASlotLooksSelectedOnlyWhereTheHandWouldSave) {
	using enum PadButton;
	const auto isSelected = [&](const char* slot) { return game.Find(slot).Get<UIButtonBase>()->IsSelected(); };
	// Slots count from 0 here and from 1 on the screen: isSaved(1) asks about Slot2.
	const auto isSaved = [](int slot) { return SystemDataInfo::Instance()->IsExistSaveData(slot); };
	Press({Start, LeftShoulder, LeftShoulder});
	EXPECT_FALSE(isSelected("Slot1"));
	Press({Right});
	// The hand has left the list for the button that closes the menu, so no slot may look as if A
	// would save there.
	const SceneObject& hand = *game.Find("CloseMenu").Find("Cursor");
	EXPECT_TRUE(hand.IsActive());
	EXPECT_FALSE(isSelected("Slot1"));
	// This A only goes into the list. It saves nothing, which the last line of the test confirms
	// for the first slot.
	Press({Left, A});
	EXPECT_FALSE(hand.IsActive());
	EXPECT_TRUE(isSelected("Slot1"));

	Go({"Slot2"});
	game.WaitUntil("the click has saved", [&] { return isSaved(1); });
	game.Seconds(3);
	// The mouse has saved here, but the hand of the pad is still on the first slot. Down then
	// takes it to the second.
	EXPECT_FALSE(isSelected("Slot2"));
	Press({Down});
	EXPECT_TRUE(isSelected("Slot2"));
	Press({Down, A});
	game.WaitUntil("the pad has saved", [&] { return isSaved(2); });
	EXPECT_FALSE(isSaved(0));
}

TEST_F(MainMenuTest, AGameOfAnotherRunningCopyIsntOverwrittenUnasked) {
	Go({"MenuButton", "OptionTab"});
	const std::string other = "of the other copy";
	const Bytes saved(other.begin(), other.end());
	// Written past the game, so its own list of saves knows nothing of the file. It belongs to
	// Slot2, as files count from 0.
	Files::WriteAt(Files::DataFolder() + "SaveData1", saved);
	Go({"Slot2"});
	game.WaitFor("has saved here");
	Go({"No"});
	game.Seconds(3);
	// After No the file must be the same byte for byte.
	EXPECT_EQ(Files::ReadAt(Files::DataFolder() + "SaveData1"), saved);
	EXPECT_FALSE(SystemDataInfo::Instance()->IsExistSaveData());
}

// As the title finds them when their list is lost, too.
TEST_F(MainMenuTest, AGameThatTheListCantShowIsntOverwrittenUnasked) {
	const std::string damaged = "no game";
	Files::WriteAt(Files::DataFolder() + "SaveData1", Bytes(damaged.begin(), damaged.end()));
	// Makes the list anew from what is on the disk. The damaged file can't be shown in it, yet the
	// slot must not pass for an empty one.
	SaveDataManager::Instance()->LoadSystemFile();
	game.WaitUntil("the list is made", [] { return !SaveDataManager::Instance()->IsSavingOrLoading(); });
	Go({"MenuButton", "OptionTab", "Slot2"});
	game.WaitFor("Another game was saved here");
	EXPECT_FALSE(game.Shows("SlotDialog/Card/Chosen")) << "an empty slot above the warning";
	Go({"Yes"});
	game.WaitFor("Your game is saved");
	EXPECT_TRUE(SystemDataInfo::Instance()->IsExistSaveData(1));
	game.Seconds(3);
	Go({"Slot2"});
	// The slot now holds a game that the list knows, so the usual question with its card replaces
	// the warning.
	EXPECT_FALSE(ScreenReader::FindVisible("was saved here"));
	EXPECT_TRUE(game.Shows("SlotDialog/Card/Chosen"));
	EXPECT_TRUE(IsPrompted("Back"));
	Go({"No", "Slot3"});
	game.WaitFor("Your game is saved"); // unasked, for there is nothing to lose
}

TEST_F(MainMenuTest, ASaveThatFailsSaysSoAndLeavesTheSlotEmpty) {
	Go({"MenuButton", "OptionTab"});
	// A folder with something in it stands where the file should go, so the save can't be written.
	std::filesystem::create_directories(Files::DataFolder() + "SaveData1/in the way");
	const ExpectedLog log({"SaveData1"});
	Go({"Slot2"});
	game.WaitFor("could not be saved");
	game.Seconds(1);
	EXPECT_FALSE(SystemDataInfo::Instance()->IsExistSaveData());
	game.Tap("could not be saved");
	game.Seconds(1);
	// A failed save must not block the next one, which goes to another slot.
	Go({"Slot1"});
	game.WaitUntil("the next save succeeds", [] { return SystemDataInfo::Instance()->IsExistSaveData(); });
}

TEST_F(MainMenuTest, ASaveThatCantBeReadSaysSoAndPlayGoesOn) {
	Go({"MenuButton", "OptionTab", "Slot1"});
	game.Seconds(3);
	// Cuts the file down to 64 bytes, so it exists but no longer holds a whole game.
	std::filesystem::resize_file(Files::DataFolder() + "SaveData0", 64);
	// Differs from the saved 28th. Days count from 0 here, so 3 is shown as the 4th, and the
	// failed load must leave that date alone.
	State().SetDate(2, 3);
	const ExpectedLog log({"slot 0 can't be loaded"});
	Go({"Category2", "Slot1", "Yes"});
	game.WaitFor("can’t be read");
	game.Seconds(1);
	game.Tap("can’t be read");
	game.Seconds(1);
	Go({"CloseMenu"});
	EXPECT_EQ(game.TextOf("DayClock/Date"), "4th");
	ExpectThatPlayGoesOn();
}

TEST_F(MainMenuTest, TheBedSavesAndTheCalendarTurnsIntoTheNextSeason) {
	game.Use("PlayerBed", 1.8f);
	Go({"Save first"});
	// Choose is used without the wait of Go, so that the presses of B come right after the choice,
	// while the save is under way.
	game.Choose("Slot3");
	for (int i = 0; i < 10; i++) game.Press(PadButton::B); // It is too late to take it back.
	game.Seconds(5);
	game.Choose("CloseOptions");
	game.WaitFor("OnDayFinishCalender", 30);
	game.WaitUntil("summer comes", [&] {
		// The second of the calendar's categories is summer. It is selected when the page turns
		// from the 28th to the new season.
		return game.Find("OnDayFinishCalender").GetAllBelow<ui::CalenderCategoryItem>()[1]->IsSelected();
	});
	game.WaitFor("MenuButton", 30);
	game.Seconds(3);
	EXPECT_EQ(game.TextOf("DayClock/Date"), "1st");
	Go({"MenuButton", "OptionTab"});
	game.WaitFor("Summer 1st");
}

TEST_F(MainMenuTest, ThePageOfTheDayCanBePutAwayAtOnce) {
	// Opens the page without ending a day, and Forget lets the task run on without anyone waiting
	// for it.
	UIManager::Instance()->OpenOnDayFinishCalender().Forget();
	game.WaitFor("OnDayFinishCalender");
	game.Seconds(0.3f);
	InputSystemManager::Instance()->SwitchCurrentActionMap(InputSystemManager::ActionSetId::UI);
	// No end of a day is running here to ask the calendar for input, so the test does it on each
	// frame. The input must have been switched to the UI before.
	game.OnFrame = [calendar = game.Find("OnDayFinishCalender").Get<ui::OnDayFinishCalenderControll>()](double) {
		calendar->UserInputs();
	};
	EXPECT_FALSE(UIManager::Instance()->OnDayFinishCalenderIsClosed());
	game.Press(PadButton::A);
	game.Seconds(0.6f);
	EXPECT_TRUE(UIManager::Instance()->OnDayFinishCalenderIsClosed());
}

TEST_F(MainMenuTest, ShelfAndRefrigeratorOpenAlsoWhenTheyHaveBeenExchanged) {
	// Gives the two pieces other types than they had. That the first shelf is no longer shown
	// proves the exchange, and both must still open under their old names.
	State().FurnitureInfo().SetType(FurnitureInfo::Piece::Shelving, 3);
	State().FurnitureInfo().SetType(FurnitureInfo::Piece::Refrigerator, 1);
	game.Frames(3);
	EXPECT_FALSE(game.Shows("Shelving_01_01_Lv1"));
	for (const char* piece : {"Shelf", "Refrigerator"}) {
		game.Use(piece, 1.4f);
		game.WaitUntil("the storage opens", [] { return evet::EventManager::Instance()->EventIsRunning(); });
		game.Seconds(2);
		game.Press(Key::Escape);
		game.Seconds(2);
	}
	ExpectThatPlayGoesOn();
}
