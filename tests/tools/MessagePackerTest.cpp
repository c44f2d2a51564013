/*
 * Checks the packer that turns message texts written in Lua into a list of ids and one binary file
 * for each group and language. The fixture writes a small palette, a schema and one text; the
 * tests then write ui.lua, pack, and look at the bytes or at the complaint.
 */
#include "tests/tools/PackerTest.h"

using testing::HasSubstr;

namespace {

class MessagePacker : public PackerTest {
protected:
	MessagePacker() {
		Write("content/style/Palette.lua", "return { Accent = '#E58B4A' }");
		Write("content/tables/schema/messages.schema", R"(
enum MsgId with others {
	HELLO=500
}
enum MsgKeyActionParam {
	Abtn
}
enum ElapsedDayFlag {
	opening=7
}
)");
		// The schema fixes HELLO, so it needs a text in every run that is meant to pack.
		Write("content/messages/test.lua", "Text 'HELLO' { 'Hello', 'Hallo' }");
	}

	std::string Pack() { return Run("messages", "content packed"); }
};

} // namespace

TEST_F(MessagePacker, WritesAFileForEachGroupAndLanguage) {
	Write("content/messages/ui.lua",
		  "Text 'A' { '{color Accent}a{color_end}\\n{plural 2 egg|eggs}', 'b' }\nText 'B' 'b'");
	EXPECT_EQ(Pack(), "");
	EXPECT_EQ(Packed("MsgId.txt"), "A 13000\nB 13001\nHELLO 500\n");

	// The length is given because the text contains zeros. The literal is split before the a,
	// which would otherwise be read as a part of \xE5. The colour #E58B4A stands there backwards,
	// as 4A 8B E5.
	const std::string text("\xFF\x01\xFF\x4A\x8B\xE5"
						   "a\xFF\x02\r\xFF\x10\2\0\0\0 egg\0\0\0 eggs\0\0b\0",
						   32);
	const std::string packed = Packed("ui_en.bytes");
	EXPECT_EQ(packed.substr(56), text);
	EXPECT_EQ(packed.substr(18, 8), std::string("\x69\0\2\0\0\0\2\1", 8)); // group 105, two texts, English, UTF-8
	// Each entry is an id and the place of its text: 0x32C8 is 13000 at 0x38, or 56, where the
	// texts begin. The first text takes 30 bytes, so 13001 is at 0x56, or 86.
	EXPECT_EQ(packed.substr(40, 16), std::string("\xC8\x32\0\0\x38\0\0\0\xC9\x32\0\0\x56\0\0\0", 16));
	EXPECT_EQ(Packed("dear_07_mrk_gr.bytes").size(), 40u); // nothing written yet

	// Without the old output, the second run has to produce the same bytes anew.
	std::filesystem::remove_all(folder / "packed");
	EXPECT_EQ(Pack(), "");
	EXPECT_EQ(Packed("ui_en.bytes"), packed);
}

TEST_F(MessagePacker, RefusesWhatPlayersWouldStumbleOver) {
	const struct {
		const char* texts;
		const char* complaint;
	} cases[] = {
		{"Text 'A' { '{{{key_action Abtn}{quest_elapsed opening}{gender_pl he|she}{arg_table HELLO}', 'a' }", ""},
		{"\nText 'A' 'a'\nText 'A' 'b'", "ui.lua:3: A is written a second time; first at content/messages/ui.lua:2"},
		{"Text 'HELLO' 'a'", "HELLO is written a second time"},
		{"Text 'A' { 'a' }", "ui.lua:1: A wants a text in English and one in German"},
		{"Text 'A' { 'a', '' }", "ui.lua:1: A lacks a text"},
		{"\nText 'A' '{name}'", "ui.lua:2: A: {name} isn't a code"},
		{"Text 'A' { 'a', '{p_name' }", "ui.lua:1: A: a brace isn't closed"},
		{"Text 'A' '{p_name 1}'", "{p_name 1} takes nothing"},
		{"Text 'A' '{arg_num}'", "{arg_num} wants a number, not ''"},
		{"Text 'A' '{arg_num 8x}'", "{arg_num 8x} wants a number, not '8x'"},
		{"Text 'A' '{color Pink}'", "{color Pink} names no colour"},
		{"Text 'A' '{plural 0 egg}'", "wants two texts with a | between them"},
		{"Text 'A' '{key_action Button}'", "names no row of MsgKeyActionParam"},
		{"Text 'A' '{arg_table B}'", "ui.lua:1: A: {arg_table B} names no message"},
		{"Text 'A' (('a'):rep(512))", "it takes 512 bytes, and 511 is the most"},
		{"Text 'A' '\\xFF'", "isn't UTF-8"},
	};
	for (const auto& [texts, complaint] : cases) {
		Write("content/messages/ui.lua", texts);
		// An empty complaint means that the texts must pack. The matcher's type is spelled out
		// because both sides of the ?: need a common one.
		EXPECT_THAT(Pack(), *complaint ? HasSubstr(complaint) : testing::Matcher<std::string>("")) << texts;
	}
	Write("content/messages/ui.lua", "");
	Write("content/messages/menu.lua", "");
	EXPECT_THAT(Pack(), HasSubstr("menu.lua: there is no such group"));
	// Otherwise its complaint would still be there when the missing text is looked for.
	std::filesystem::remove(folder / "content/messages/menu.lua");
	Write("content/messages/test.lua", "");
	EXPECT_THAT(Pack(), HasSubstr("HELLO has no text"));
}
