/*
 * Tests the dialogs that ask or tell the player something: the common one, the name entry, the
 * item, the pop-up message and the tips. Ask opens a common dialog and lets half a second pass,
 * then a test taps or presses, lets time pass again and looks at what the callbacks have put into
 * answers and ticks. Expected lists are compared whole, so an answer given twice fails as well as
 * a missing one. The last tests go through the tips' tables and their saved state.
 */
#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Time.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/ScriptedInput.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/dialog/CommonDialog.h"
#include "game/ui/dialog/ItemGetDialog.h"
#include "game/ui/dialog/TipsInfo.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/ItemParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestParam.h"
#include "masterdata/TipsImageParam.h"
#include "masterdata/UIAssetPath.h"
#include "tests/PlayedGame.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using ActionSetId = InputSystemManager::ActionSetId;

namespace {

// Has to be longer than the dialog's text part has room for, as the scrolling test expects a bar
// with it and none with "Go home?".
constexpr const char* longText =
	"One of the hens has laid an egg in your left boot. You could put it back, or wear the "
	"other pair today, or make an omelette and tell nobody. Whatever you choose, she will "
	"watch you with her head on one side, as hens do, and in the evening there will be "
	"another egg in the other boot. Marta says that it is a sign of affection, and that "
	"her own boots have been empty since the spring.";

class DialogTest : public testing::Test {
protected:
	// Opens a dialog whose default button fits its type: OK for OK and Quest, Yes for the others.
	// A gamepad's A answers with that button until the cursor is moved.
	void Ask(DialogType type, bool enableCancel = true, const std::string& text = "Go home?", int questId = 0,
			 bool checkBox = false) {
		UIManager::Instance()->OpenCommonDialog({.text = text,
												 .type = type,
												 .defaultButton = type == DialogType::OK || type == DialogType::Quest
																	  ? DialogButton::OK
																	  : DialogButton::Yes,
												 .closed = [this](DialogButton button) { answers.push_back(button); },
												 .enableCancel = enableCancel,
												 .questId = questId,
												 .showCheckBox = checkBox,
												 .checkBoxTapped = [this](bool ticked) { ticks.push_back(ticked); }});
		player.Seconds(0.5f);
	}
	bool IsOpen() { return UIManager::Instance()->IsShowingCommonDialog(); }
	static bool ClockRuns() { return EnvironmentManager::Instance()->IsActiveTimeSchedule(); }

	PlayedGame player;
	std::vector<DialogButton> answers;
	std::vector<bool> ticks;
};

}

TEST_F(DialogTest, AFingerAnswers) {
	InputSystemManager::Instance()->SwitchCurrentActionMap(ActionSetId::Player);
	struct Case {
		const char* where;
		DialogButton answer;
	};
	for (const Case& c : {Case{"Yes", DialogButton::Yes}, {"No", DialogButton::No}, {"Cancel", DialogButton::Cancel}}) {
		SCOPED_TRACE(c.where);
		answers.clear();
		Ask(DialogType::YesNo);
		EXPECT_TRUE(IsOpen());
		EXPECT_FALSE(ClockRuns());
		// A dialog with a choice must ignore a tap outside its buttons, unlike one of type OK.
		player.Tap({960, 900}); // beside it
		player.Seconds(0.3f);
		EXPECT_THAT(answers, IsEmpty());
		player.Tap(c.where);
		player.Seconds(0.5f);
		EXPECT_THAT(answers, ElementsAre(c.answer));
		EXPECT_FALSE(IsOpen());
		EXPECT_TRUE(ClockRuns());
		// The dialog has to give back the action set that was current before it opened.
		EXPECT_EQ(InputSystemManager::Instance()->GetTopPriorityActionSetId(), ActionSetId::Player);
	}
}

TEST_F(DialogTest, AGamepadAnswers) {
	struct Case {
		DialogType type;
		bool enableCancel;
		std::vector<PadButton> presses;
		std::vector<DialogButton> answers;
	};
	const auto [a, b, right, left] = std::array{PadButton::A, PadButton::B, PadButton::Right, PadButton::Left};
	// The cursor starts on the default button. Right and left lead from Yes to No and back, so A
	// then gives Yes. Where enableCancel is false, B must add no answer, and the one entry comes
	// from the A at the end: No after a step to the right, but OK in a dialog that has no second
	// button.
	for (const Case& c : {Case{DialogType::YesNo, true, {a}, {DialogButton::Yes}},
						  {DialogType::YesNo, true, {right, a}, {DialogButton::No}},
						  {DialogType::Sleep, true, {right, left, a}, {DialogButton::Yes}},
						  {DialogType::YesNo, true, {b}, {DialogButton::Cancel}},
						  {DialogType::YesNo, false, {b, right, a}, {DialogButton::No}},
						  {DialogType::OK, false, {b, right, a}, {DialogButton::OK}}}) {
		answers.clear();
		Ask(c.type, c.enableCancel);
		for (PadButton button : c.presses) player.Press(button);
		player.Seconds(0.5f);
		EXPECT_EQ(answers, c.answers);
	}
}

TEST_F(DialogTest, OneThatOnlyTellsClosesOnATapAnywhere) {
	Ask(DialogType::OK);
	EXPECT_FALSE(player.Shows("Yes"));
	player.Tap({300, 200});
	player.Seconds(0.5f);
	EXPECT_THAT(answers, ElementsAre(DialogButton::OK));
}

TEST_F(DialogTest, TheAnswerMayOpenTheNextQuestion) {
	// The second dialog is opened from within the first one's closed callback. What the first
	// still does to finish must neither close the new one nor start the clock again.
	UIManager::Instance()->OpenCommonDialog(
		{.text = "First", .type = DialogType::OK, .defaultButton = DialogButton::OK, .closed = [](DialogButton) {
			 UIManager::Instance()->OpenCommonDialog({.text = "Second", .type = DialogType::YesNo});
		 }});
	player.Seconds(0.5f);
	player.Press(PadButton::A);
	player.Seconds(1);
	EXPECT_TRUE(IsOpen());
	EXPECT_EQ(player.TextOf("Message"), "Second");
	EXPECT_FALSE(ClockRuns());
}

TEST_F(DialogTest, OneThatTakesAnothersPlaceLeavesNoDarknessBehind) {
	Ask(DialogType::YesNo);
	// The first dialog is still unanswered and has darkened the screen, while the second is opened
	// without a fade. Closing the second must clear the darkness all the same.
	UIManager::Instance()->OpenCommonDialog({.text = "It rains.",
											 .type = DialogType::OK,
											 .defaultButton = DialogButton::OK,
											 .enableCancel = false,
											 .enableFade = false});
	player.Seconds(0.5f);
	player.Tap({300, 200});
	player.Seconds(0.5f);
	EXPECT_EQ(player.Find("CommonUIFade/Dark").Get<Image>()->Alpha(), 0);
}

TEST_F(DialogTest, TicksItsBox) {
	Ask(DialogType::YesNo, true, "Go home?", 0, true);
	// The finger ticks the box. Up then brings the cursor to it and A takes the tick away, hence
	// true and false. Down leads back to the buttons, where A answers.
	player.Tap("Check");
	player.Press(PadButton::Up);
	player.Press(PadButton::A);
	EXPECT_THAT(ticks, ElementsAre(true, false));
	player.Press(PadButton::Down);
	player.Press(PadButton::A);
	player.Seconds(0.5f);
	EXPECT_THAT(answers, ElementsAre(DialogButton::Yes));
}

TEST_F(DialogTest, ScrollsWhatIsTooLong) {
	Ask(DialogType::YesNo);
	EXPECT_FALSE(player.Shows("Bar"));
	// This Yes stays in answers, which is why two of them are expected further down.
	player.Press(PadButton::A);
	player.Seconds(0.5f);

	Ask(DialogType::YesNo, true, longText);
	EXPECT_TRUE(player.Shows("Bar"));
	SceneObject& text = player.Find("Moving");
	Vector2 middle = player.Find("TextPart").Get<RectTransform>()->ScreenArea().Center();
	EXPECT_EQ(text.LocalPosition().y, 0);
	// A drag of 15 is too short to count and leaves the text at 0, while one of 80 moves it by
	// about 80.
	player.Drag(middle, middle + Vector2{0, 15});
	EXPECT_EQ(text.LocalPosition().y, 0) << "a finger is never quite still";
	player.Drag(middle, middle + Vector2{0, 80});
	player.Seconds(0.5f);
	EXPECT_NEAR(text.LocalPosition().y, 80, 1);
	player.Press(PadButton::Up);
	player.Seconds(0.5f);
	EXPECT_LT(text.LocalPosition().y, 79) << "a gamepad goes on from where the finger has left it";
	// Less than 79 is left to scroll back, so 300 pulls the text well past its start. The second
	// that follows gives it time to return to 0.
	player.Drag(middle, middle - Vector2{0, 300});
	player.Seconds(1);
	EXPECT_NEAR(text.LocalPosition().y, 0, 0.01f) << "pulled beyond its end, it springs back";
	player.Tap("Yes");
	player.Seconds(0.5f);
	EXPECT_THAT(answers, ElementsAre(DialogButton::Yes, DialogButton::Yes));

	Ask(DialogType::OK, true, longText);
	// Measured again, because this is another dialog and its text part need not lie where the last
	// one did.
	middle = player.Find("TextPart").Get<RectTransform>()->ScreenArea().Center();
	player.Drag(middle, middle + Vector2{0, 80});
	player.Seconds(0.5f);
	EXPECT_TRUE(IsOpen()) << "a tap closes it, not a drag";
	player.Tap(middle);
	player.Seconds(0.5f);
	EXPECT_FALSE(IsOpen());
}

TEST_F(DialogTest, AnOfferedRequestTakesTheOldOnesPlaceOnlyWithAYes) {
	// Looks for the first two requests of the same type as number 1, leaving out 0. They have to
	// share a type because the test reads the accepted request by type, and the second is to push
	// out the first.
	std::vector<int> requests; // two of a kind
	const auto table = TableAccessor::QuestParam();
	for (uint32_t uid : table->GetEnumerator()) {
		if (uid != 0 && table->quest_type(uid) == table->quest_type(1)) requests.push_back(int(uid));
		if (requests.size() == 2) break;
	}
	ASSERT_EQ(requests.size(), 2u);
	const int type = table->quest_type(uint32_t(requests[0]));
	quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();

	Ask(DialogType::Quest, true, "Help?", requests[0]);
	// X accepts the offer. No request of this type is taken yet, so the dialog closes at once with
	// OK.
	player.Press(PadButton::X);
	player.Seconds(0.5f);
	EXPECT_EQ(quests.GetTodoQuestId(type), requests[0]);
	// Now the place is taken, and X leads to a further question instead of closing. B keeps the
	// old request and A puts the new one in its place.
	for (const auto& [answer, expected] :
		 {std::pair(PadButton::B, requests[0]), std::pair(PadButton::A, requests[1])}) {
		Ask(DialogType::Quest, true, "Help?", requests[1]);
		player.Press(PadButton::X);
		player.Seconds(1);
		ASSERT_TRUE(IsOpen());
		player.Press(answer);
		player.Seconds(0.5f);
		EXPECT_EQ(quests.GetTodoQuestId(type), expected);
	}
	// One answer for each Ask: the OK from the first offer, then what was said to the further
	// question, not the X before it.
	EXPECT_THAT(answers, ElementsAre(DialogButton::OK, DialogButton::Cancel, DialogButton::Yes));
}

TEST_F(DialogTest, AsksForAName) {
	// Holds the name for an OK and "-" for any other button. It lives as long as the test, so the
	// callback can still write to it after ask has returned.
	std::vector<std::string> names;
	const auto ask = [&](const std::string& proposal) {
		UIManager::Instance()->OpenInputFieldDialog(
			proposal,
			[&](DialogButton button, const std::string& name) {
				names.push_back(button == DialogButton::OK ? name : "-");
			},
			true, true, MsgId::UI_OK);
		player.Seconds(0.5f);
	};
	// Enter only ends the typing. The dialog stays open, so several texts can be tried in it one
	// after another.
	const auto type = [&](std::string_view text) {
		player.Tap("Tap");
		ScriptedInput::Type(text);
		player.Frames(2);
		player.Press(Key::Enter);
		player.Frames(5);
	};

	ask("Dellby");
	// The tag is dropped and the end cut off. Nine characters are left, with ü counted as one
	// though it takes two bytes, and with the blank at the end.
	type("Mühle<b> am Bachlauf");
	EXPECT_EQ(player.TextOf("Letters"), "Mühle am ");
	// Plain blanks, the wide ideographic one, and a no-break with a zero-width space all count as
	// empty. The field then goes back to the proposal, not to the name typed before.
	for (const char* blanks : {"   ", "\u3000", "\u00A0\u200B"}) {
		type(blanks);
		EXPECT_EQ(player.TextOf("Letters"), "Dellby") << "blanks are no name";
	}
	player.Tap("Tap");
	// No Enter this time: the tap on OK must take over the text still being typed, and the blanks
	// around it must go.
	ScriptedInput::Type(" Rosehill ");
	player.Frames(2);
	player.Tap("OK"); // right from the text
	player.Seconds(0.5f);

	ask("");
	// With neither a proposal nor a typed name, OK must not call back. B still cancels, which adds
	// the "-".
	player.Press(PadButton::Down);
	player.Press(PadButton::A);
	player.Seconds(0.5f);
	EXPECT_THAT(names, ElementsAre("Rosehill")) << "no name yet";
	player.Press(PadButton::B);
	player.Seconds(0.5f);
	EXPECT_THAT(names, ElementsAre("Rosehill", "-"));
}

TEST_F(DialogTest, ShowsWhatThePlayerHasGot) {
	Ref<ItemGetDialog> dialog =
		Assets::LoadNow<SceneObject>("Assets/ui/screens/ItemGetDialog.lua")->Copy()->Get<ItemGetDialog>();
	dialog->Open(ITEMPARAM::Seed_Ags_01, [this](DialogButton button) { answers.push_back(button); }, false, true);
	player.Seconds(0.5f);
	// The dialog stops the game's time, yet it has to take the tap below and close while the scale
	// is 0.
	EXPECT_EQ(Time::Scale(), 0);
	player.Tap({300, 300});
	player.Seconds(0.5f);
	EXPECT_THAT(answers, ElementsAre(DialogButton::OK));
	EXPECT_EQ(Time::Scale(), 1);
}

TEST_F(DialogTest, AMessagePopsUpAndGoes) {
	int closed = 0;
	const auto screens = UIManager::Instance();
	EXPECT_TRUE(screens->IsClosedPopUpWindow());
	screens->OpenPopUpWindow(MsgId::UI_YES, 1, 500, [&] { closed++; });
	player.Seconds(0.5f);
	EXPECT_TRUE(player.Shows("PopUpWindow"));
	// The three seconds at scale 0 must not count towards the message's time. It is open for half
	// a second before them and goes within the second and a half after them.
	Time::SetScale(0);
	player.Seconds(3);
	EXPECT_FALSE(screens->IsClosedPopUpWindow()) << "it can still be read after a pause";
	Time::SetScale(1);
	player.Seconds(1.5f);
	EXPECT_TRUE(screens->IsClosedPopUpWindow());
	EXPECT_EQ(closed, 1);
}

TEST_F(DialogTest, TipsAreReadPageByPage) {
	const auto table = TableAccessor::TipsDialogParam();
	// Counts the pages that have a text, as a page with message 0 is empty.
	const auto pagesOf = [&](uint32_t tip) {
		int pages = 0;
		for (const auto& page : table->Item(tip).param) pages += page.mes_id != 0;
		return pages;
	};
	// Goes up from this tip to the first with two pages or more, stopping at None, so the test
	// doesn't depend on which tip that is.
	auto tip = TIPSDIALOGPARAM::Tips_Crop_001; // names no keys, which change with the device
	while (pagesOf(tip) < 2 && tip < TIPSDIALOGPARAM::None) tip = TIPSDIALOGPARAM::Defs(tip + 1);
	ASSERT_GE(pagesOf(tip), 2) << "no tip has two pages";

	int closed = 0;
	TipsInfo& tips = GameInfo::Instance()->TipsInfo();
	EXPECT_EQ(tips.GetNewState(tip), TipsInfo::TipsNewState::NotFound);
	UIManager::Instance()->OpenTipsDialog(tip, [&](DialogButton) { closed++; });
	player.Seconds(0.4f);
	EXPECT_EQ(tips.GetNewState(tip), TipsInfo::TipsNewState::New);
	// Close isn't offered yet, since the tip has a further page. It is tapped only after the last
	// page has been reached.
	EXPECT_FALSE(player.Shows("Close"));
	const std::string first = player.TextOf("Context");
	// Both inputs come 0.4 seconds after opening and must be ignored. After another 0.7 seconds
	// the same arrow turns the page.
	player.Press(PadButton::A);
	player.Tap("ArrowR");
	EXPECT_EQ(player.TextOf("Context"), first) << "these were meant for what came before the card";
	player.Seconds(0.7f);
	player.Tap("ArrowR");
	EXPECT_NE(player.TextOf("Context"), first);
	player.Press(PadButton::B);
	EXPECT_EQ(player.TextOf("Context"), first);
	// B has led back to the first page, so a tip of two pages needs one press to reach its last,
	// and one of three needs two.
	for (int page = 1; page < pagesOf(tip); page++) player.Press(PadButton::A);
	EXPECT_NE(player.TextOf("Context"), first);
	player.Tap("Close");
	player.Seconds(0.6f);
	EXPECT_EQ(closed, 1);
	EXPECT_FALSE(UIManager::Instance()->IsShowingTipsDialog());
}

TEST_F(DialogTest, EveryTipHasAPicture) {
	for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) {
		if (tip.uid == TIPSDIALOGPARAM::None) continue;
		// The first page must have a picture. Later ones may have 0, which means none and is
		// skipped below.
		ASSERT_GT(tip.param[0].sprite_path, 0) << tip.uid;
		for (const TIPSDIALOGPARAM_PARAM& page : tip.param) {
			if (page.sprite_path == 0) continue;
			// The page holds no path itself: its number leads to a row of TipsImageParam, that row
			// to an id in UIAssetPath, and the id to the file's name.
			const int32_t path = TableAccessor::TipsImageParam()->sprite_path_android(page.sprite_path);
			const auto file = TableAccessor::UIAssetPath()->name(path);
			EXPECT_TRUE(Assets::Exists(file)) << tip.uid << ' ' << file;
		}
	}
}

TEST_F(DialogTest, EveryTipFitsOnItsCard) {
	UIManager::Instance()->OpenTipsDialog(TIPSDIALOGPARAM::Tips_Crop_001);
	// A single open card serves as the measure. Its text is replaced directly for each page and
	// language, which is quicker than opening every tip.
	MeshTextEx& text = *PlayedGame::Find("TipsDialog/Window/Context").Get<MeshTextEx>();
	const Vector2 room = RectTransform::Of(text.Host()).Size();
	for (const auto language : {SystemLanguage::English, SystemLanguage::German}) {
		Msg::MessageManager::Instance()->ChangeLanguage(language);
		for (const TIPSDIALOGPARAM& tip : *TableAccessor::TipsDialogParam()) {
			for (const TIPSDIALOGPARAM_PARAM& page : tip.param) {
				if (page.mes_id == 0) continue;
				text.SetText(UIUtil::Message(page.mes_id));
				// The height is asked for at the card's own width, as lines break differently at
				// another one.
				EXPECT_LE(text.PreferredHeight(room.x), room.y) << text.GetText();
			}
		}
	}
}

TEST_F(DialogTest, TipsAreSavedWithTheGame) {
	// An object of its own, so that the running game's tips play no part.
	TipsInfo tips;
	tips.Initialize();
	EXPECT_EQ(tips.GetNewState(TIPSDIALOGPARAM::Tips_Load_001), TipsInfo::TipsNewState::Found);
	tips.SetNewState(TIPSDIALOGPARAM::Tips_Crop_001, TipsInfo::TipsNewState::New);
	BinaryWriter writer;
	tips.WriteData(writer);
	// Fixes the size of the saved data, so a change to what WriteData writes is noticed here.
	EXPECT_EQ(writer.Data().size(), 1204u);

	TipsInfo read;
	BinaryReader reader(writer.Data());
	EXPECT_TRUE(read.ReadData(reader));
	EXPECT_EQ(read.GetNewState(TIPSDIALOGPARAM::Tips_Crop_001), TipsInfo::TipsNewState::New);
	const std::uint8_t newer[] = {3, 0, 0, 0};
	BinaryReader unknown(newer);
	// Data that ReadData doesn't know must be reported by false and not by an exception.
	EXPECT_FALSE(read.ReadData(unknown));

	// The choice is random, so it is made 50 times. The tip passed in must not come back, and what
	// does is either the one marked as New or one from 90 upwards.
	for (int i = 0; i < 50; i++) {
		const auto tip = read.GetRandomFoundTips(TIPSDIALOGPARAM::Tips_Load_002);
		EXPECT_TRUE(tip == TIPSDIALOGPARAM::Tips_Crop_001 || (tip >= 90 && tip != TIPSDIALOGPARAM::Tips_Load_002))
			<< tip;
		EXPECT_GE(TipsInfo::GetRandomGoTitleTips(-1), TIPSDIALOGPARAM::GoIngame_001);
	}
	// Without Initialize no tip has been found, so there is none to choose from and None is
	// returned.
	EXPECT_EQ(TipsInfo().GetRandomFoundTips(-1), TIPSDIALOGPARAM::None);
}
