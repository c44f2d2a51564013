/*
 * Builds small table files in memory and reads them back through three generated accessors, to pin
 * down how rows, texts and flags are looked up and what broken bytes lead to. TableFile lays out
 * header, texts and rows, and Sounds fills it for the sound table that most tests here use. A test
 * hands the result of Bytes to an accessor, by constructor or attach, and compares what comes
 * back. The cases with broken input change header or body before the bytes are taken.
 */
#include "game/masterdata/AccessorBase.h"

#include <cstring>
#include <stdexcept>
#include <string>
#include <vector>

#include <gmock/gmock.h>

#include "masterdata/EventList.h"
#include "masterdata/PlatformParam.h"
#include "masterdata/SoundFile.h"

using namespace std::string_literals;

namespace {

using Row = std::vector<uint32_t>;

// A table file put together by hand: texts, then rows of 4-byte values.
struct TableFile {
	// The texts are followed at once by the rows, so every offset after them moves with their
	// length. A row may be shorter than the stride, and the rest of it stays zero, but it must not
	// be longer, as the last one would be copied past the end of the body.
	TableFile(const std::string& texts, uint32_t stride, const std::vector<Row>& rows) {
		const uint32_t start = uint32_t(sizeof header + texts.size());
		const uint32_t size = uint32_t(rows.size()) * stride;
		const uint32_t end = start + size;
		header = {uint32_t(rows.size()), stride, 48, uint32_t(texts.size()), start, size, end, 0, end, 0, 0, 0, 0};
		body = texts + std::string(size, '\0');
		for (size_t i = 0; i < rows.size(); i++) {
			memcpy(&body[texts.size() + i * stride], rows[i].data(), rows[i].size() * 4);
		}
	}

	std::string Bytes() const { return std::string(reinterpret_cast<const char*>(&header), sizeof header) + body; }

	table_header header;
	std::string body;
};

// "Rain" lies at 52. The rows are longer than what is read of them.
TableFile Sounds(const std::vector<uint32_t>& uids) {
	std::vector<Row> rows;
	for (uint32_t uid : uids) {
		// Text offsets count from the start of the file: the texts are said to begin at 48 and
		// "Rain" is four bytes into them, hence 52. An offset of 0 reads as an empty text.
		rows.push_back({uid, uid == 3 ? 52u : 0u, uid * 10});
	}
	return TableFile("SFX\0Rain\0\0\0\0"s, 48, rows);
}

} // namespace

TEST(AccessorBase, FindsRowsByUidInTheOrderOfTheFile) {
	const SoundFile_accessor sounds(Sounds({5, 3, 9}).Bytes());
	std::vector<uint32_t> uids;
	for (uint32_t uid : sounds.GetEnumerator()) {
		uids.push_back(uid);
	}
	EXPECT_THAT(uids, testing::ElementsAre(5, 3, 9));
	EXPECT_EQ(sounds.Item(9).type, 90);
	EXPECT_EQ(sounds.file_name(3), "Rain");
	EXPECT_EQ(sounds.file_name(5), "");
	EXPECT_FALSE(sounds.HasUIDRecord(4));
	// Item and the getters of single fields differ for an unknown uid: Item gives the first row, a
	// getter throws. With no rows at all there is nothing to fall back to, so Item throws too.
	EXPECT_EQ(sounds.Item(4).uid, 5u) << "an unknown uid falls back to the first row";
	EXPECT_THROW(sounds.type(4), std::out_of_range);

	EXPECT_THROW(SoundFile_accessor(Sounds({5, 3, 5}).Bytes()), std::runtime_error) << "two rows have one uid";
	const SoundFile_accessor empty(Sounds({}).Bytes());
	EXPECT_EQ(empty.begin(), empty.end());
	EXPECT_THROW(empty.Item(0), std::out_of_range);
}

TEST(AccessorBase, FindsRowsByNumberAndElementsByPlace) {
	const PlatformParam_accessor platforms(
		TableFile("P\0\0\0"s, 24, {{1, 2, 3, 4, 5, 6}, {7, 8, 9, 10, 11, 12}}).Bytes());
	// This table has no uids, so a row is found by its number. Each row holds two elements of
	// three values: row 1 is 7 to 12, its element 1 is 10, 11, 12, and the second value of that is
	// 11.
	EXPECT_EQ(platforms.Shadow_Split1(1, 1), 11);
	EXPECT_EQ(platforms.Item(2).Shadow[0].ShadowResolution, 1);
	EXPECT_EQ(platforms.Item(-1).Shadow[0].ShadowResolution, 1);
	EXPECT_THROW(platforms.Shadow_Split1(2, 0), std::out_of_range);
	EXPECT_THROW(platforms.Shadow_Split1(1, 2), std::out_of_range);
}

TEST(AccessorBase, TakesOnlyTheByte1ForTrue) {
	Row events[3] = {Row(41), Row(41), Row(41)};
	for (uint32_t i = 0; i < 3; i++) {
		events[i][0] = i;
		// The flag is the first byte of the last value, which on a little-endian machine is i: 0,
		// 1 and 2 for the three rows. The bytes above it are filled to show that they don't count.
		events[i][40] = 0xABCDEF00 + i;
	}
	const EventList_accessor list(TableFile("E\0\0\0"s, 164, {events[0], events[1], events[2]}).Bytes());
	EXPECT_FALSE(list.can_skip(0));
	EXPECT_TRUE(list.can_skip(1));
	EXPECT_FALSE(list.can_skip(2));
}

// A header may name anything: what lies outside the file is refused or an error, never read.
TEST(AccessorBase, ReadsNothingOutsideTheFile) {
	enum Result { Accepted, Refused, Error };
	const struct {
		const char* name;
		void (*change)(TableFile& file);
		Result result;
	} cases[] = {
		{"as it is", [](TableFile&) {}, Accepted},
		{"key table behind the end", [](TableFile& file) { file.header.keytable_start++; }, Refused},
		{"texts behind the end", [](TableFile& file) { file.header.textarea_start = 1u << 31; }, Refused},
		{"texts over the end", [](TableFile& file) { file.header.textarea_size = 150; }, Error},
		{"name outside the texts", [](TableFile& file) { file.header.tablename = 17; }, Error},
		{"more rows than bytes", [](TableFile& file) { file.header.table_number = 0xFFFFFFFF; }, Error},
		{"rows of no bytes", [](TableFile& file) { file.header = {1u << 30, 0, 48, 16, 64, 0, 0, 0, 0}; }, Error},
		{"last row cut off", [](TableFile& file) { file.header.tabledata_start += 40; }, Error},
		{"text behind the end", [](TableFile& file) { file.body[16] = char(200); }, Error},
		{"text that isn't UTF-8", [](TableFile& file) { file.body[5] = char(0xFF); }, Error},
	};
	// Each case starts from a fresh file and a fresh accessor. Refused means that attach returns
	// -2 and leaves no rows, Error that it throws.
	for (const auto& [name, change, result] : cases) {
		SCOPED_TRACE(name);
		TableFile file = Sounds({3, 5});
		change(file);
		SoundFile_accessor sounds;
		if (result == Error) {
			EXPECT_ANY_THROW(sounds.attach(file.Bytes()));
		} else {
			EXPECT_EQ(sounds.attach(file.Bytes()), result == Refused ? -2 : 0);
			EXPECT_EQ(sounds.GetSize(), result == Refused ? 0u : 2u);
		}
	}
	SoundFile_accessor sounds;
	EXPECT_THROW(sounds.attach("short"), std::out_of_range);
}

TEST(AccessorBase, PatchReplacesSingleRows) {
	SoundFile_accessor sounds(Sounds({5, 3}).Bytes());
	std::string patch(64, '\0');
	// The records begin at 64: 12 bytes of head, 4 for the row number and 44 for the record
	// itself, which puts the texts at 124. Unlike in a table file, a text offset counts from the
	// start of the patch's texts, so 1 is "Hail".
	const uint32_t block = 64, texts = 64 + 12 + 4 + 44;
	memcpy(&patch[48], &block, 4);
	memcpy(&patch[56], &texts, 4);
	const uint32_t records[] = {0, 1, 44, 1, 3, 1, 2}; // one of 44 bytes: row 1 with uid 3, the text at 1, type 2
	patch.append(reinterpret_cast<const char*>(records), sizeof records);
	patch.resize(texts);
	patch += "\0Hail"s;
	const auto read = [](std::string_view bytes, const SoundFile_accessor& accessor, uint64_t offset, uint32_t) {
		SOUNDFILE record;
		RowReader row(bytes, offset, accessor);
		record.AttachData(row);
		return record;
	};
	EXPECT_TRUE(sounds.AttachExtendDatabase(patch, sounds, read));
	EXPECT_EQ(sounds.file_name(3), "Hail");
	EXPECT_EQ(sounds.type(3), 2);
	EXPECT_EQ(sounds.type(5), 50);

	// The record lies from 80 to 124, so this cut goes through the middle of it and reading fails
	// halfway. Even then the accessor has to go back to its own texts, or later lookups would read
	// from the patch.
	patch.resize(90);
	EXPECT_ANY_THROW(sounds.AttachExtendDatabase(patch, sounds, read));
	EXPECT_EQ(sounds.GetStringUTF8(52), "Rain") << "texts come from the table again";
}
