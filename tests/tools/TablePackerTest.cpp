/*
 * Checks the packer that turns a schema and rows written in Lua into one binary file for each
 * table. Each test writes both into the folder, packs, and compares the bytes, the list of what
 * was read, or the complaint.
 */
#include "tests/tools/PackerTest.h"

#include <cstdio>

namespace fs = std::filesystem;
using testing::HasSubstr;

namespace {

class TablePacker : public PackerTest {
protected:
	std::string Pack() { return Run("tables", "pack schema rows packed"); }
};

// Sets a blank after every 4 bytes and a line break after every 16, so a text that ends on a group
// of four ends with a blank. Without the cast, bytes from 80 up could be printed as negative
// numbers with leading f's.
std::string Hex(const std::string& bytes) {
	std::string text;
	for (size_t i = 0; i < bytes.size(); i++) {
		char byte[8];
		snprintf(byte, sizeof byte, "%02x%s", uint8_t(bytes[i]), i % 16 == 15 ? "\n" : i % 4 == 3 ? " " : "");
		text += byte;
	}
	return text;
}

const char* const SEARCH = R"(
table SearchParam by row {
	struct Search {
		float range
		float angle_h
		float angle_v
	}
	struct LookAt {
		string ctrl_bone
		float angle_h
		float angle_v
		float angle_speed_h
		float angle_speed_v
	}
	keys None Player
}
)";

} // namespace

TEST_F(TablePacker, WritesHeaderTextsAndRows) {
	Write("schema/chara.schema", SEARCH);
	Write("rows/chara/SearchParam.lua", R"(
		Row 'Player' {
			Search = { range = 3, angle_h = 60, angle_v = 45 },
			LookAt = { ctrl_bone = 'Neck', angle_h = 70, angle_v = 30, angle_speed_h = 180, angle_speed_v = 90 },
		}
	)");
	EXPECT_EQ(Pack(), "");
	const std::string packed = Packed("SearchParam.bytes");
	// Two keys make two rows of 0x20 bytes, and None, which nobody wrote, is all zeros. The texts
	// start at 0x30 and the rows at 0x48. Neck lies at 0x42, and that is the number in Player's
	// ctrl_bone; the range 3 is the float 00004040.
	EXPECT_EQ(Hex(packed), "02000000 20000000 30000000 18000000\n"
						   "48000000 40000000 88000000 00000000\n"
						   "88000000 00000000 0c000000 00000000\n"
						   "53656172 63685061 72616d00 63686172\n"
						   "61004e65 636b0000 00000000 00000000\n"
						   "00000000 00000000 00000000 00000000\n"
						   "00000000 00000000 00004040 00007042\n"
						   "00003442 42000000 00008c42 0000f041\n"
						   "00003443 0000b442 ");

	// The packer must not even rewrite an unchanged file, since a new time would look like a
	// change to a build that goes by times.
	const fs::file_time_type before = fs::last_write_time(folder / "packed/SearchParam.bytes");
	EXPECT_EQ(Pack(), "");
	EXPECT_EQ(fs::last_write_time(folder / "packed/SearchParam.bytes"), before) << "the same rows leave the file alone";
}

TEST_F(TablePacker, TellsTheBuildWhatItHasRead) {
	Write("schema/chara.schema", SEARCH);
	Write("rows/chara/SearchParam.lua", "Row 'Player' { Search = { range = require 'shared/Ranges'.near } }");
	// The Include fails because people has no All, and pcall turns that into the range 3. The
	// folder must be listed all the same, as a file added there later would change the result.
	Write("rows/shared/Ranges.lua", "return { near = pcall(Include, 'people/All') and 1 or 3 }");
	Write("people/README.md", "Nobody yet.");
	EXPECT_EQ(Pack(), "");
	for (const char* read : {"people", "rows", "rows/shared", "rows/shared/Ranges.lua", "rows/chara/SearchParam.lua"})
		EXPECT_THAT(Packed("../packed.d"), HasSubstr("  " + (folder / read).string() + " \\\n"));
}

TEST_F(TablePacker, RefusesWhatReadersWouldStumbleOver) {
	// Season has only the values 0 and 5, so 2 is refused. A Crop that doesn't set its days is
	// accepted with 3, but an explicit 0 is not.
	Write("schema/farm.schema", R"(
enum Season {
	keys Spring Summer=5
}
table Crop by uid {
	uint uid
	int season -> Season
	int next -> Crop
	int days = 3 not 0
	byte stars[2]
	string name
	keys None Turnip=100 Corn
}
table Field by row, 3 rows {
	int crop -> Crop
}
)");
	const struct {
		const char* rows;
		const char* complaint;
	} cases[] = {
		{"Row 'Turnip' { season = 'Summer', next = 'Corn', stars = { 1, 255 }, name = 'Turnip' }", ""},
		{"\nRow 'Leek' {}", "Crop.lua:2: Crop has no key 'Leek'"},
		{"\n\nRow(1) { colour = 1 }", "Crop.lua:3: Crop has no field 'colour' to write"},
		{"Row(100) {}\nRow 'Turnip' {}", "Crop.lua:2: row 100 is written a second time; first at rows/farm/Crop.lua:1"},
		{"Row(1) { next = 7 }", "Crop.lua:1: Crop.next names 7, which Crop hasn't"},
		{"Row(1) { season = 2 }", "Crop.lua:1: Crop.season names 2, which Season hasn't"},
		{"Row(1) { season = 'Winter' }", "Crop.lua:1: Crop.season Season has no key 'Winter'"},
		{"Row(1) { season = Season.Winter }", "Crop.lua:1: Season has no key 'Winter'"},
		{"Row(1) { days = 0 }", "Crop.lua:1: days is 0"},
		{"Row(1) { days = 1.5 }", "Crop.lua:1: Crop.days wants a whole number"},
		{"Row(1) { days = 1 << 31 }", "Crop.lua:1: Crop.days wants a whole number"},
		{"Row(1) { stars = { 256 } }", "Crop.lua:1: Crop.stars wants a whole number from 0 to 255"},
		{"Row(1) { stars = { 1, 2, 3 } }", "Crop.lua:1: Crop.stars has only the places 1 to 2"},
		{"Row(1) { name = 5 }", "Crop.lua:1: Crop.name wants a text"},
	};
	// Each case replaces the last one's rows. The numbers sit right at the limits: 1 << 31 is one
	// more than an int holds, and 256 one more than a byte.
	for (const auto& [rows, complaint] : cases) {
		Write("rows/farm/Crop.lua", rows);
		EXPECT_THAT(Pack(), *complaint ? HasSubstr(complaint) : testing::Matcher<std::string>("")) << rows;
	}
	Write("rows/farm/Crop.lua", "");
	Write("rows/farm/Field.lua", "Row(3) {}");
	// Row 3 means rows 0 to 3, which makes four. The complaint points at the schema, where the
	// number is laid down.
	EXPECT_THAT(Pack(), HasSubstr("farm.schema:14: Field has 4 rows, not 3"));
	// A row this far out has to be refused at its line; the wording is left open.
	Write("rows/farm/Field.lua", "Row(100000000) {}");
	EXPECT_THAT(Pack(), HasSubstr("Field.lua:1: "));
	Write("rows/farm/Field.lua", "");
	Write("rows/farm/Feild.lua", "");
	EXPECT_THAT(Pack(), HasSubstr("Feild.lua: there is no such table"));
	// The misspelt file goes first, so that its complaint can't stand in for the next one.
	fs::remove(folder / "rows/farm/Feild.lua");
	// Field is declared in farm.schema, so its rows belong in the folder farm.
	Write("rows/village/Field.lua", "");
	EXPECT_THAT(Pack(), HasSubstr("village/Field.lua: its place is the folder farm"));
}
