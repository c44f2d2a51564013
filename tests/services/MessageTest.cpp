/*
 * Checks how message texts are looked up, filled with values, translated and typed out. The
 * fixture runs on a saved world, sets up fonts, key names and elapsed days, and names the player
 * Bob. Tests put values into numbered slots and then ask for a text by label or number, which
 * fills in what the slots hold at that moment. The last tests go below the manager: they hand raw
 * bytes to the group file parser and to the reader that splits a text into characters and codes.
 */
#include "game/services/message/MessageManager.h"

#include "engine/base/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Font.h"
#include "game/chara/CharacterUtil.h"
#include "game/core/state/SystemDataInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/GroupId.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageGroup.h"
#include "game/services/message/MessageReader.h"
#include "game/services/message/TextController.h"
#include "game/services/message/TextDefaultMessage.h"
#include "game/services/message/UIStaticTextSetUpEntity.h"
#include "tests/core/SavedWorld.h"

#include "masterdata/CharacterParam.h"
#include "masterdata/ElapsedDayFlag.h"
#include "masterdata/EventFlag.h"
#include "masterdata/MsgId.h"

#include <gmock/gmock.h>

using namespace Msg;
using testing::ElementsAre;

namespace {

class MessageTest : public SavedWorld {
protected:
	MessageTest() {
		messages->InitializeFont();
		messages->InitializeKeyAction();
		messages->InitializeQuestElapsed();
		game->PlayerInfo().PlayerName = "Bob";
	}

	// The stored system language and the manager's are changed together, so that both agree
	// whichever of them is asked.
	void Speak(SystemLanguage language) {
		SystemDataInfo::Instance()->SetLanguage(language);
		messages->ChangeLanguage(language);
	}
	std::string Say(std::string_view label) const { return messages->GetMessage(label); }

	Ref<MessageManager> messages = MessageManager::Instance();
};

} // namespace

TEST_F(MessageTest, ASentenceReadsRightInBothLanguages) {
	messages->SetArgNum(2, 0);
	messages->SetArgMoney(1234567, 0);
	EXPECT_EQ(Say("TEST_SENTENCE"),
			  "<color=#D9622BFF><size=40>Bob</size></color>, here are 2 turnips for 1,234,567 G.");
	Speak(SystemLanguage::German);
	// Only the number is set again. The money from before the switch is kept as a value and not as
	// text, so it now appears with German separators.
	messages->SetArgNum(1, 0);
	EXPECT_EQ(Say("TEST_SENTENCE"), "<color=#D9622BFF><size=40>Bob</size></color>, hier sind 1 Rübe für 1.234.567 G.");
}

TEST_F(MessageTest, CodesBecomeWhatTheyStandFor) {
	messages->SetArgMessage("hat", 1);
	// One number slot feeds both "22" and "22nd". The time is in minutes: 545 = 9 * 60 + 5, so
	// 9:05.
	messages->SetArgNum(22, 1);
	messages->SetArgTime(545, 1);
	messages->SetArgAMPM(13, 1);
	for (int i = 1; i <= 5; i++) messages->SetArgFeature(i, std::to_string(i), 0);
	EXPECT_EQ(Say("TEST_SLOTS"), "hat|22|22nd|9:05|1 p.m.|1|2|3|4|5");
	EXPECT_EQ(Say("TEST_CONTAINS"), "[Yes{his own son]");
	EXPECT_EQ(Say("TEST_LINES"), "one\n2");
	EXPECT_EQ(Say("TEST_KEY"), "<color=#C56C31FF>Enter</color>");
	// The character type is read when the text is asked for, so the change shows without setting
	// anything up again.
	game->PlayerInfo().CharaType = CHARACTERPARAM::Player_Female;
	EXPECT_EQ(Say("TEST_GENDER"), "her own son");
}

TEST_F(MessageTest, PartnersAreTheMarriedOneOrWhoeverThePlayerDates) {
	EXPECT_THAT(Say("TEST_NAMES"), testing::HasSubstr("|InValid:NoPartner|"));
	game->SetEventFlag(728, true);
	game->SetEventFlag(718, true);
	EXPECT_EQ(CharacterUtil::GetPartnerID(), CHARACTERPARAM::Ana_01_01);
	// The flags that made Ana_01_01 the partner stay set; the marriage takes precedence over them.
	game->PlayerInfo().ParentType = CHARACTERPARAM::Hrt_01_01;
	game->SetEventFlag(52, true);
	EXPECT_EQ(CharacterUtil::GetPartnerID(), CHARACTERPARAM::Hrt_01_01);
}

TEST_F(MessageTest, ValuesAreWrittenAsTheLanguageDoes) {
	const struct {
		MsgLanguage language;
		int money;
		const char* text;
	} amounts[] = {
		{MsgLanguage::English, -1000, "-1,000"}, {MsgLanguage::English, 999, "999"},
		{MsgLanguage::Italian, 9999, "9999"},    {MsgLanguage::Italian, 10000, "10.000"},
		{MsgLanguage::French, 1000, "1 000"},    {MsgLanguage::German, 1000000, "1.000.000"},
	};
	for (int id = EnumFirst<GroupId>; id <= EnumLast<GroupId>; id++) messages->UnloadGroup(id); // no Italian texts
	for (const auto& [language, money, text] : amounts) {
		messages->SetLanguage(int(language));
		messages->SetArgMoney(money, 3);
		EXPECT_EQ(messages->GetArgMoney(3), text);
	}

	std::string days;
	// 11, 12 and 13 take "th" in spite of their last digit, while 21, 22 and 23 follow it.
	for (int day : {0, 1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 31, 32}) days += MessageManager::GetDayToString(day) + " ";
	EXPECT_EQ(days, "0th 1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 31st 32th ");

	messages->SetArgNum(100, 0);
	// The limit belongs to the slot and outlasts a new number. A value above it is cut to the
	// limit with a plus, 100 to "99+", while 99 itself stays plain. ResetArgNumMax lifts it.
	messages->SetArgNumMax(99, 0);
	EXPECT_EQ(messages->GetArgNumToString(0), "99+");
	messages->SetArgNum(99, 0);
	EXPECT_EQ(messages->GetArgNumToString(0), "99");
	messages->ResetArgNumMax(0);
	messages->SetArgNum(100, 0);
	EXPECT_EQ(messages->GetArgNumToString(0), "100");
}

TEST_F(MessageTest, HoursHaveTheirWordAndLeaveTheNumbersAlone) {
	const auto hours = [&] {
		std::vector<std::string> texts;
		for (int hour : {0, 11, 12, 13, 24}) {
			messages->SetArgAMPM(hour, 0);
			texts.push_back(messages->GetArgAMPMToString(0));
		}
		return texts;
	};
	// Same slot number as the hours use. The 7 must survive them, since each kind of value has
	// slots of its own.
	messages->SetArgNum(7, 0);
	EXPECT_THAT(hours(), ElementsAre("12 a.m.", "11 a.m.", "12 p.m.", "1 p.m.", "0 p.m."));
	Speak(SystemLanguage::German);
	EXPECT_THAT(hours(), ElementsAre("0 Uhr", "11 Uhr", "12 Uhr", "13 Uhr", "24 Uhr"));
	EXPECT_EQ(messages->GetArgNum(0), 7);
}

TEST_F(MessageTest, SlotsThatDontExistAreEmpty) {
	// One slot below the range and two above it. Setting them must be ignored, and reading them
	// gives an empty text or 0.
	for (int slot : {-1, 16, 65535}) {
		messages->SetArgMessage("lost", slot);
		messages->SetArgNum(1, slot);
		messages->SetArgTime(1, slot);
		messages->SetArgMoney(1, slot);
		messages->SetArgAMPM(1, slot);
		messages->SetArgFeature(1, "lost", slot);
		// Here the slot is good and the number of the feature is the bad one.
		messages->SetArgFeature(slot, "lost", 0);
		EXPECT_EQ(messages->GetArgMessage(slot) + messages->GetArgAMPMToString(slot) + messages->GetKeyAction(slot),
				  "");
		EXPECT_EQ(messages->GetArgNum(slot), 0);
		EXPECT_EQ(messages->GetArgItemFeatures(slot, 0), "");
	}
}

TEST_F(MessageTest, TellsHowLongUntilADay) {
	const auto say = [&](int target, int counted) {
		// Puts a record of its own into the master data table, which is otherwise read-only, so
		// that the test controls the target day and the flag that counts.
		const_cast<ElapsedDayFlag_accessor&>(*TableAccessor::ElapsedDayFlag())
			.attach_record(1, {ELAPSEDDAYFLAG::after_ch01_pro01, EVENTFLAG::Defs(900), target});
		game->SetEventFlag(900, counted);
		return Say("TEST_DAY");
	};
	// The days left are target minus counter: 5 - 2 = 3, and 5 - 4 = 1 becomes "tomorrow". A
	// counter that still stands at 0 is taken as 1, so a target of 2 is tomorrow too.
	EXPECT_EQ(say(5, 2), "The shop opens in 3 days.");
	EXPECT_EQ(say(5, 4), "The shop opens tomorrow.");
	EXPECT_EQ(say(2, 0), "The shop opens tomorrow.");
	EXPECT_EQ(say(1, 0), "The shop opens in 0 days.");
	EXPECT_EQ(say(5, 5), "The shop opens .");
}

TEST_F(MessageTest, TextsStayShort) {
	EXPECT_EQ(Say("TEST_ITSELF"), "aaaa"); // it contains itself
	std::string umlauts;
	// Each "ü" takes two bytes, so this makes 600. The cut at 510 bytes leaves 255 letters.
	for (int i = 0; i < 300; i++) umlauts += "ü";
	messages->SetArgMessage(umlauts, 1);
	const std::string text = Say("TEST_SLOTS");
	EXPECT_EQ(text, umlauts.substr(0, 510)); // whole letters, and nothing behind the cut
}

TEST_F(MessageTest, KnowsTextsByLabelAndNumber) {
	EXPECT_EQ(messages->CastMsgId("UI_TIME_AM"), MsgId::UI_TIME_AM);
	EXPECT_EQ(messages->CastMsgLabel(MsgId::UI_TIME_AM), "UI_TIME_AM");
	// 0 stands for no message in both directions: an unknown label gives 0, and 0 gives an empty
	// label.
	EXPECT_EQ(messages->CastMsgId("NOBODY"), 0);
	EXPECT_EQ(messages->CastMsgLabel(0), "");
	Bytes raw;
	EXPECT_TRUE(messages->GetRawMessage(MsgId::UI_YES, raw));
	EXPECT_EQ(raw.size(), 512u);
	for (int id : {0, -1, 12609}) {
		EXPECT_EQ(messages->GetMessage(id), "");
		EXPECT_FALSE(messages->GetRawMessage(id, raw));
	}
}

TEST_F(MessageTest, ANewLanguageReachesWhatIsOnTheScreen) {
	Ref<SceneObject> screen = SceneObject::Create("Screen");
	screen->Add<Canvas>();
	Ref<MeshTextEx> text = SceneObject::Create("Text", screen)->Add<MeshTextEx>();
	text->SetMaterial(messages->GetFontMaterial(2));
	Ref<TextDefaultMessage> message = text->Host().Add<TextDefaultMessage>();
	message->OverrideLabel(MsgId::UI_YES);
	// The new language must reach inactive objects as well.
	text->Host().SetActive(false);

	messages->LoadGroup(int(GroupId::achievement)); // whoever holds it keeps its texts
	bool heard = false;
	messages->LanguageChanged.Subscribe([&] { heard = true; });
	Speak(SystemLanguage::German);
	EXPECT_TRUE(heard);
	EXPECT_EQ(text->GetText(), "Ja");
	// Asked for again after the switch: the text must have the material that number 2 means now.
	EXPECT_EQ(text->Material(), messages->GetFontMaterial(2));
	EXPECT_EQ(messages->GetMessage(MsgId::ACHIEVE_NAME_01), "One careful owner");
	EXPECT_FALSE(messages->GetFontMaterial(99));

	// An unknown language is ignored, and German stays.
	messages->SetLanguage(-1);
	EXPECT_EQ(messages->GetLanguage(), int(MsgLanguage::German));
	message->OverrideLabel(0); // no label: the text stays
	message->SetupText();
	EXPECT_EQ(text->GetText(), "Ja");
}

TEST_F(MessageTest, TypesLetterByLetter) {
	TextController typing;
	const auto type = [&](std::string_view label) {
		std::vector<std::string> shown;
		typing.SetupMessage(messages->CastMsgId(label));
		// The limit of 20 keeps a text that never finishes from hanging the test.
		while (typing.DisplayState() == TextController::State::Start && shown.size() < 20) {
			engine.Frame(1);
			typing.Update();
			shown.push_back(typing.OutputMessage());
		}
		return shown;
	};
	const std::string hi = "H<color=#FF0000FF>i</color>";
	// Each update shows one letter, even after a frame of a full second. Mark-up appears together
	// with its letter and is closed at once. The text is complete one update before the state
	// leaves Start, hence the repeated last entry.
	EXPECT_THAT(type("TEST_TYPING"),
				ElementsAre("H", hi, hi + " ", hi + " B", hi + " Bo", hi + " Bob", hi + " Bob!", hi + " Bob!"));

	// "Hi Bob!" has seven characters; mark-up doesn't count.
	EXPECT_EQ(typing.VisibleCharacters(), 7);
	const std::string key = "<color=#C56C31FF>"; // what is put in has mark-up of its own
	const auto closed = [&](const char* letters) { return key + letters + "</color>"; };
	EXPECT_THAT(type("TEST_KEY"), ElementsAre(closed("E"), closed("En"), closed("Ent"), closed("Ente"), closed("Enter"),
											  closed("Enter")));

	messages->SetArgNum(12, 0);
	messages->SetArgMoney(5, 0);
	typing.SetupMessage(messages->CastMsgId("TEST_SENTENCE"));
	typing.DisplayAll();
	EXPECT_EQ(typing.VisibleCharacters(), int(std::string_view("Bob, here are 12 turnips for 5 G.").size()));

	typing.SetupMessage(messages->CastMsgId("TEST_TYPING"));
	typing.Pause();
	engine.Frame(1);
	typing.Update();
	EXPECT_EQ(typing.OutputMessage(), "");
	// Shows the whole text in spite of the pause.
	typing.DisplayAll();
	EXPECT_EQ(typing.OutputMessage(), Say("TEST_TYPING"));
	EXPECT_EQ(typing.DisplayState(), TextController::State::Finish);
	typing.SetupMessage(0);
	EXPECT_EQ(typing.DisplayState(), TextController::State::Finish);
}

TEST_F(MessageTest, EveryTextCanBeRead) {
	for (SystemLanguage language : {SystemLanguage::English, SystemLanguage::German}) {
		Speak(language);
		// Goes on beyond 20000 until 100 labels are found, so an empty table can't pass unnoticed.
		// Numbers without a label are skipped.
		for (int id = 1, found = 0; found < 100 || id < 20000; id++) {
			const std::string_view label = messages->CastMsgLabel(id);
			if (label.empty()) continue;
			found++;
			EXPECT_TRUE(Text::IsUtf8(messages->GetMessage(id))) << label;
		}
	}
}

namespace {

// A message file with these entries.
Bytes GroupFile(std::initializer_list<std::pair<int, int>> nodes, uint32_t count) {
	// The header takes ten numbers, 40 bytes, with the count as the sixth. Each entry adds 8
	// bytes, and a single letter of text follows. The count is passed separately so that a file
	// can claim more entries than it has.
	BinaryWriter writer;
	for (int i = 0; i < 5; i++) writer.WriteUInt32(0);
	writer.WriteUInt32(count);
	for (int i = 0; i < 4; i++) writer.WriteUInt32(0);
	for (const auto& [id, offset] : nodes) {
		writer.WriteInt32(id);
		writer.WriteInt32(offset);
	}
	writer.WriteByte('x');
	return writer.Take();
}

} // namespace

TEST(MessageGroupTest, RefusesBrokenFiles) {
	// Two entries put the letter at 40 + 2 * 8 = 56. Offset 57 is the end of the file and still
	// allowed, as an empty text. The ids needn't be sorted.
	const MessageGroup group(GroupFile({{9, 56}, {7, 57}}, 2));
	EXPECT_TRUE(group.CheckMsgId(7));
	EXPECT_EQ(group.GetMessageOffset(9), 56);
	EXPECT_EQ(group.TextFrom(9).size(), 1u);
	EXPECT_EQ(group.GetMessageOffset(8), 0);

	// 0x20000001 entries of 8 bytes come to 8 in 32 bits, just the one entry that is there. The
	// size has to be worked out in wider numbers to notice.
	EXPECT_ANY_THROW(MessageGroup(GroupFile({{9, 48}}, 0x20000001)));
	// With one entry the file has 49 bytes, so 58 is past its end. The cases below have a negative
	// offset, the same id twice, and too few bytes for the header.
	EXPECT_ANY_THROW(MessageGroup(GroupFile({{9, 58}}, 1)));
	EXPECT_ANY_THROW(MessageGroup(GroupFile({{9, -1}}, 1)));
	EXPECT_ANY_THROW(MessageGroup(GroupFile({{9, 56}, {9, 56}}, 2)));
	EXPECT_ANY_THROW(MessageGroup(Bytes(30)));
}

TEST(MessageReaderTest, ReadsCodesThatItDoesntKnowAndFilesThatEndAnywhere) {
	const Bytes text = {'A', 0x0D, 0xFF, 0x40, 1, 2, 0xC3, 0xBC, 0xFF, 16, 3,  0,
						0,   0,    'a',  0,    0, 0, 'b',  0,    'C',  0,  'D'};
	const auto read = [&](std::size_t length) {
		MessageReader reader(std::span(text).first(length));
		std::string characters;
		for (MessageReader::Unit unit = reader.Next(); unit != MessageReader::Unit::End; unit = reader.Next()) {
			characters += unit == MessageReader::Unit::Character ? std::string(reader.Character()) : std::string("#");
		}
		return characters;
	};
	EXPECT_EQ(read(text.size()), "A\n#ü#C");
	// Cuts the text at each length, also in the middle of a letter or a code. The full result has
	// 7 bytes, "ü" counting as two, and no shorter input may give more.
	for (std::size_t length = 0; length < text.size(); length++) EXPECT_LE(read(length).size(), 7u);
	// The third unit is a code cut off after three of its four bytes; it ends the text instead of
	// being reported.
	EXPECT_EQ(read(5), "A\n");
}
