/*
 * Loads a table file and its patches, and reads rows and texts out of their bytes. _attach_header
 * keeps a copy of the file and checks the header, CheckRows tests the row count, and a RowReader
 * then walks each row field by field. Texts are views into the kept copies and last no longer than
 * those. While a Patch lives, a flag in the accessor sends text lookups to it. UidRows is a hash
 * table from uid to row number.
 */
#include "game/masterdata/AccessorBase.h"

#include "engine/base/Log.h"

#include <cstring>
#include <deque>
#include <stdexcept>
#include <string>

namespace {

template <class... Values>
void Line(fmt::format_string<Values...> format, Values&&... values) {
	Log::Trace(fmt::vformat(format, fmt::make_format_args(values...)));
}

// The bytes from an offset up to the first NUL, at most `limit` of them. Throws beyond the end.
std::string_view TextAt(std::string_view bytes, uint64_t offset, uint64_t limit) {
	if (offset >= bytes.size() && limit > 0) ThrowBadIndex(int64_t(offset), int64_t(bytes.size()));
	const std::string_view rest = bytes.substr(offset, limit);
	const size_t end = rest.find('\0');
	// A missing NUL is accepted when the limit was reached, but not when the bytes ran out first:
	// at offset 6 of 10 bytes, a limit of 4 gives 4 bytes and a limit of 8 throws.
	if (end == std::string_view::npos && rest.size() < limit)
		ThrowBadIndex(int64_t(bytes.size()), int64_t(bytes.size()));
	return rest.substr(0, end);
}

std::string_view CheckUtf8(std::string_view text) {
	if (!Text::IsUtf8(text)) Fail("a table's text isn't UTF-8");
	return text;
}

} // namespace

void ThrowBadIndex(int64_t index, int64_t size) {
	throw std::out_of_range(Format("index {} is outside 0 to {}", index, size - 1));
}

void ThrowUnknownUid(uint32_t uid) { throw std::out_of_range(Format("no row has the uid {}", uid)); }

void LogBadKey(int64_t key, bool isUid, int64_t size) {
	if (isUid) {
		Line("no row has the uid {}", key);
	} else {
		Line("index {} is outside 0 to {}", key, size - 1);
	}
}

struct AccessorBase::Files {
	std::string file;
	// A deque, because adding a patch doesn't move the earlier ones, and rows hold views into
	// them.
	std::deque<std::string> patches;
};

AccessorBase::AccessorBase() : _files(new Files) {}

AccessorBase::~AccessorBase() { delete _files; }

int32_t AccessorBase::_attach_header(std::string_view tableheader, std::string_view className, int32_t record_size) {
	_table_header = {};
	_size = 0;
	// This ends the views into an earlier file. _size is 0 by now, so the old rows can't be
	// reached if the new file is refused.
	_files->file = tableheader;
	_rawdata = _files->file;
	_className = className;
	if (_rawdata.size() < sizeof(table_header)) ThrowBadIndex(sizeof(table_header), int64_t(_rawdata.size()));
	table_header& header = _table_header;
	memcpy(&header, _rawdata.data(), sizeof header);

	Line("table_number;   {}", header.table_number);
	Line("table_recordsize{}", header.table_recordsize);
	Line("textarea_start; {}", header.textarea_start);
	Line("textarea_size;  {}", header.textarea_size);
	Line("tabledata_start;{}", header.tabledata_start);
	Line("tabledata_size; {}", header.tabledata_size);
	Line("reltable_start; {}", header.reltable_start);
	Line("reltable_num;   {}", header.reltable_num);
	Line("keytable_start; {}", header.keytable_start);
	Line("tablename;      {}", header.tablename);
	Line("groupname;      {}", header.groupname);
	Line("reference;      {}", header.reference);
	Line("relocated;      {}", header.relocated);

	const struct {
		const char* name;
		uint32_t value;
	} areas[] = {{"textarea_start", header.textarea_start},   {"textarea_size", header.textarea_size},
				 {"tabledata_start", header.tabledata_start}, {"tabledata_size", header.tabledata_size},
				 {"reltable_start", header.reltable_start},   {"keytable_start", header.keytable_start}};
	for (const auto& area : areas) {
		if (area.value > _rawdata.size()) {
			Line("{} over.", area.name);
			return -2;
		}
	}

	// The names are read within the text area, which must lie in the file as a whole.
	const auto name = [&](uint32_t offset) {
		const uint64_t start = uint64_t(header.textarea_start) + offset;
		// Testing the offset first keeps the subtraction below from wrapping. An offset equal to
		// the area's size passes and gives an empty name.
		if (offset > header.textarea_size || uint64_t(header.textarea_start) + header.textarea_size > _rawdata.size())
			ThrowBadIndex(int64_t(start), int64_t(_rawdata.size()));
		return TextAt(_rawdata, start, header.textarea_size - offset);
	};
	_tablename = name(header.tablename);
	Line("_tablename:{}", _tablename);
	_groupname = name(header.groupname);
	Line("_groupname:{}", _groupname);

	if (record_size != 0 && header.table_number != uint32_t(record_size)) {
		Line("{}::attach(): Error: table size mismatch: {} {}", className, header.table_number, record_size);
	}
	header.reference++;
	Line("{}::attach(): attached successfully. reference={}", className, header.reference);
	return 0;
}

uint32_t AccessorBase::CheckRows() const {
	const uint32_t rows = _table_header.table_number;
	// For no rows, rows - 1 wraps, but the result is then not used. With the data at 48 and 3 rows
	// of 20 bytes, the last row starts at 88, so the file needs at least 89 bytes; RowReader
	// checks the rest of the row.
	const uint64_t lastRow = _table_header.tabledata_start + uint64_t(rows - 1) * _table_header.table_recordsize;
	// The second test limits the allocation when the record size is 0 and all rows start at the
	// same byte.
	if (rows > 0 && (lastRow >= _rawdata.size() || rows > _rawdata.size()))
		ThrowBadIndex(int64_t(lastRow), int64_t(_rawdata.size()));
	return rows;
}

std::string_view AccessorBase::GetStringUTF8(int32_t offset) const {
	if (_retouchFlag) return GetStringUTF8_Retouch(offset);
	if (offset == 0 || _rawdata.empty() || _table_header.textarea_size == 0) {
		return {};
	}
	return CheckUtf8(TextAt(_rawdata, uint32_t(offset), _table_header.textarea_size));
}

std::string_view AccessorBase::GetStringUTF8_Retouch(int32_t offset) const {
	const uint64_t start = uint64_t(_retouchText) + uint32_t(offset);
	// Unlike in the file, an offset past the end gives an empty text, and a text without a NUL
	// runs to the end of the patch.
	if (offset == 0 || start >= _retouchData.size()) {
		return {};
	}
	const std::string_view rest = _retouchData.substr(start);
	return CheckUtf8(rest.substr(0, rest.find('\0')));
}

std::string_view AccessorBase::GetString(int32_t offset) const {
	if (_rawdata.empty()) {
		return {};
	}
	// What the text area still holds from the offset on: with the area at 100 and 50 bytes long,
	// offset 120 leaves 30.
	const int64_t length = int64_t(_table_header.textarea_start) + _table_header.textarea_size - offset;
	if (offset < 0 || length < 0 || offset + length > int64_t(_rawdata.size())) {
		Line("ArgumentException;{} bytes at {} are outside the file", length, offset);
		return {};
	}
	const std::string_view text = TextAt(_rawdata, uint64_t(offset), uint64_t(length));
	Line("GetString:{}", text);
	return text;
}

std::u16string AccessorBase::GetStringUTF16(int32_t offset) const {
	if (offset == 0 || _rawdata.empty()) {
		return {};
	}
	const int64_t end = int64_t(_table_header.textarea_start) + _table_header.textarea_size;
	if (offset < 0 || offset > end || end > int64_t(_rawdata.size())) ThrowBadIndex(offset, end);
	std::u16string text;
	for (int64_t i = offset; i + 2 <= end; i += 2) {
		char16_t unit;
		memcpy(&unit, _rawdata.data() + i, 2);
		if (unit == 0) break;
		text.push_back(unit);
	}
	return text;
}

// A patch begins with 64 bytes of which two are of use here: where its records start (48) and where
// its texts do (56). The records begin with three numbers: a hash, their count, the bytes of each.
AccessorBase::Patch::Patch(AccessorBase& accessor, std::string_view patch) : accessor(accessor) {
	// The copy outlives the Patch, since the replaced rows keep pointing to its texts.
	bytes = accessor._files->patches.emplace_back(patch);
	uint32_t unused;
	RowReader(bytes, 48, accessor)(tableOffset, unused, textOffset, unused);
	RowReader(bytes, tableOffset, accessor)(unused, size, stride);
	accessor._retouchData = bytes;
	accessor._retouchText = textOffset;
	// Set last: when a read above throws, the destructor doesn't run and couldn't clear the flag.
	accessor._retouchFlag = true;
}

uint64_t AccessorBase::Patch::Entry(int32_t index) const {
	// After 12 bytes of numbers, each entry has a 4-byte id before its record. With the table at
	// 64 and a stride of 20, entry 2 has its id at 124 and its record at 128.
	return tableOffset + 12 + uint64_t(index) * (4 + uint64_t(stride)) + 4;
}

int32_t AccessorBase::Patch::RecordId(int32_t index) const {
	int32_t id;
	RowReader(bytes, Entry(index) - 4, accessor)(id);
	return id;
}

const char* RowReader::Take(uint32_t bytes) {
	if (_offset + bytes > _file.size()) ThrowBadIndex(int64_t(_offset + bytes) - 1, int64_t(_file.size()));
	const char* taken = _file.data() + _offset;
	_offset += bytes;
	return taken;
}

void RowReader::Read(int32_t& value) { memcpy(&value, Take(4), 4); }
void RowReader::Read(uint32_t& value) { memcpy(&value, Take(4), 4); }
void RowReader::Read(float& value) { memcpy(&value, Take(4), 4); }
void RowReader::Read(std::string_view& value) {
	int32_t offset;
	Read(offset);
	value = _texts.GetStringUTF8(offset);
}

void UidRows::Reset(uint32_t count) {
	if (_slots != &_none) {
		delete[] _slots;
	}
	_slots = &_none;
	_mask = 0;
	if (count > 0) {
		uint32_t size = 4;
		// At least half the slots stay free, so a search ends at an empty one: 5 uids get 16 slots
		// and a mask of 15.
		while (size < uint64_t(count) * 2) {
			size *= 2;
		}
		_slots = new Slot[size];
		_mask = size - 1;
	}
}

void UidRows::Add(uint32_t uid, int32_t row) {
	uint32_t i = Place(uid);
	// A taken slot leads on to the next, and the mask leads from the last to the first. Reset must
	// have made room for the uid, or the loop may find no free slot to stop at.
	for (; _slots[i & _mask].row >= 0; i++) {
		if (_slots[i & _mask].uid == uid) {
			Fail("two rows have the uid {}", uid);
		}
	}
	_slots[i & _mask] = {uid, row};
}
