/*
 * Tests the base layer's data tools: the binary format, UTF-8 texts, the ordered map, dates, files
 * and the log. The binary tests pin down exact bytes, so a change to the format shows here even if
 * reader and writer still agree with each other. The file tests run in a folder of their own,
 * which FilesTest sets as the data folder and afterwards deletes. The others need no fixture.
 */
#include "engine/base/Binary.h"
#include "engine/base/DateTime.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/OrderedMap.h"
#include "tests/TestFolder.h"

#include <filesystem>
#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

Bytes BytesOf(std::string_view text) { return {text.begin(), text.end()}; }

std::vector<int> KeysOf(const OrderedMap<int, std::string>& map) {
	std::vector<int> keys;
	for (const auto& [key, value] : map) keys.push_back(key);
	return keys;
}

// _before takes the old data folder before the constructor's body replaces it, and the destructor
// puts it back, so that later tests in the same process aren't left with a deleted folder.
class FilesTest : public testing::Test {
protected:
	FilesTest() : _before(Files::DataFolder()) { Files::SetDataFolder(_folder); }
	~FilesTest() override {
		std::filesystem::remove_all(_folder);
		Files::SetDataFolder(_before);
	}

	const std::string _before, _folder = TestFolder() + "dellby-files";
};

} // namespace

TEST(Binary, WritesLittleEndianAndReadsItBack) {
	BinaryWriter writer;
	writer.WriteInt32(-2);
	writer.WriteUInt16(0x1234);
	writer.WriteFloat(1.5f);
	writer.WriteBool(true);
	writer.WriteString("Grüße");
	// Numbers have their lowest byte first: -2 is FE FF FF FF and 1.5f, 0x3FC00000, ends in C0 3F.
	// The text's length, 7, counts bytes and not its 5 characters.
	EXPECT_THAT(writer.Data(), ElementsAre(0xFE, 0xFF, 0xFF, 0xFF, 0x34, 0x12, 0, 0, 0xC0, 0x3F, 1, 7, 'G', 'r', 0xC3,
										   0xBC, 0xC3, 0x9F, 'e'));
	// 300 is more than one byte can hold, so this also tests a longer length field.
	writer.WriteString(std::string(300, 'x'));

	const Bytes data = writer.Take();
	BinaryReader reader(data);
	EXPECT_EQ(reader.ReadInt32(), -2);
	EXPECT_EQ(reader.ReadUInt16(), 0x1234);
	EXPECT_EQ(reader.ReadFloat(), 1.5f);
	EXPECT_TRUE(reader.ReadBool());
	EXPECT_EQ(reader.ReadString(), "Grüße");
	EXPECT_EQ(reader.ReadString().size(), 300u);
	EXPECT_EQ(reader.Position(), data.size());
	EXPECT_ANY_THROW(reader.ReadByte());
}

TEST(Binary, RefusesBrokenTexts) {
	// The first says 5 bytes but has 3. Its "a" is written \141 because a hex escape would swallow
	// the letters a, b and c as further digits. Others have a fitting length but bytes that aren't
	// valid UTF-8.
	for (const std::string_view broken : {"\x05\141bc", "\xFF\xFF\xFF\xFF\xFF\x01", "\x02\xC0\x80", "\x03\xED\xA0\x80",
										  "\x01\xFF", "\x02\xE2\x82", "\x04\xF5\x80\x80\x80", "\xFF\xFF\xFF\xFF\x0F"}) {
		const Bytes data = BytesOf(broken);
		EXPECT_ANY_THROW(BinaryReader(data).ReadString());
	}
	EXPECT_ANY_THROW(BinaryWriter().WriteString("\xE2\x82"));
}

TEST(Text, WalksCharacters) {
	const std::string text = "aé€😀\xFFz";
	std::u32string characters;
	// Next moves "at" itself, by one to four bytes here. A broken byte gives U+FFFD and is passed
	// alone, so the z after it is kept.
	for (std::size_t at = 0; at < text.size();) characters += Text::Next(text, at);
	EXPECT_EQ(characters, U"aé€😀\uFFFDz");
	EXPECT_EQ(Text::CountCharacters(text), 6u);
	std::string again;
	for (const char32_t c : U"aé€😀") {
		// A walk over a literal also meets its closing zero, which must not be appended.
		if (c) Text::Append(again, c);
	}
	EXPECT_EQ(again, "aé€😀");
	EXPECT_THAT(Text::Split("a,,b", ','), ElementsAre("a", "", "b"));
	EXPECT_EQ(Text::Replace("a-b-c", "-", "+"), "a+b+c");
	EXPECT_EQ(Text::Trim("\t x y \n"), "x y");
}

TEST(OrderedMap, IsWalkedInTheOrderOfItsKeysComing) {
	OrderedMap<int, std::string> map{{30, "c"}, {10, "a"}, {20, "b"}};
	std::string& first = map[30];
	// Setting a key that is there keeps its place, while 20, removed and added again, moves to the
	// end.
	map.Set(10, "A");
	EXPECT_TRUE(map.Remove(20));
	EXPECT_FALSE(map.Remove(20));
	map.GetOrAdd(5) = "new";
	map.Add(20, "again");
	EXPECT_THAT(KeysOf(map), ElementsAre(30, 10, 5, 20));
	EXPECT_EQ(map[10], "A");
	// Values stay where they are in memory while other keys come and go, so a reference may be
	// held across such changes.
	EXPECT_EQ(&first, map.Find(30));
	EXPECT_ANY_THROW(map[99]);
	EXPECT_ANY_THROW(map.Add(5, "twice"));

	OrderedMap<int, std::string> copy = map;
	map.Clear();
	copy[30] = "own";
	EXPECT_THAT(KeysOf(copy), ElementsAre(30, 10, 5, 20));
	EXPECT_TRUE(map.IsEmpty());
}

TEST(DateTime, OrdersAndChecks) {
	const DateTime now = DateTime::Now();
	EXPECT_TRUE(now.IsValid());
	EXPECT_LT(DateTime(), now);
	// The extra parentheses keep the macro from splitting its arguments at the commas inside the
	// braces.
	EXPECT_LT((DateTime{2024, 2, 29, 23}), (DateTime{2024, 3, 1}));
	EXPECT_TRUE((DateTime{2024, 2, 29}.IsValid()));
	EXPECT_FALSE((DateTime{2023, 2, 29}.IsValid()));
	EXPECT_EQ((DateTime{2031, 4, 9, 16, 5, 30}.ToString()), "2031/04/09 16:05:30");
}

TEST_F(FilesTest, ReplacesFilesAsAWhole) {
	EXPECT_EQ(Files::Read("debug/a"), std::nullopt);
	Files::Write("debug/a", BytesOf("old and long"));
	Files::Write("debug/a", BytesOf("new"));
	Files::Write("debug/b", {});
	EXPECT_EQ(Files::Read("debug/a"), BytesOf("new"));
	// Only the two names may be listed: replacing a file leaves no helper file behind.
	EXPECT_THAT(Files::List("debug"), ElementsAre("a", "b"));
	EXPECT_TRUE(Files::Remove("debug/a"));
	EXPECT_FALSE(Files::Remove("debug/a"));
	EXPECT_FALSE(Files::Exists("debug/a"));
}

TEST_F(FilesTest, KeepsTheOldFileWhenWritingFails) {
	Files::Write("a", BytesOf("old"));
	// A folder of this name gets in the way of Write, which then throws before the old file is
	// touched. The Write above must come first, as create_directory makes one level and needs
	// _folder to exist.
	std::filesystem::create_directory(_folder + "/a.new");
	EXPECT_ANY_THROW(Files::Write("a", BytesOf("new")));
	EXPECT_EQ(Files::Read("a"), BytesOf("old"));
}

TEST_F(FilesTest, NeverLeavesTheDataFolder) {
	// Climbing out directly, climbing out by way of an inner folder, and an absolute path are
	// refused alike, for reading as for writing.
	for (const char* name : {"../a", "debug/../../a", "/tmp/a"}) {
		EXPECT_ANY_THROW(Files::Write(name, {}));
		EXPECT_ANY_THROW(Files::Read(name));
	}
}

TEST(Log, RecordersHearInPlaceOfTheConsole) {
	const int before = Log::ErrorCount();
	LogRecorder recorder;
	Log::Warning("{} doors", 3);
	Log::Error("no door {}", 4);
	EXPECT_EQ(recorder.Text(), "Warning: 3 doors\nError: no door 4\n");
	EXPECT_EQ(recorder.ErrorCount(), 1);
	// Read while the recorder still lives: the error went to its count and not to the log's own.
	EXPECT_EQ(Log::ErrorCount(), before);
}
