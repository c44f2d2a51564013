#pragma once

#include "game/masterdata/Id.h"

#include <cstdint>
#include <iosfwd>
#include <string_view>

// Master data: the game's constants and catalogues, in 256 read-only
// tables. The build packs them from content/tables/ and writes a header for each,
// "masterdata/ItemParam.h", with its record (ITEMPARAM), its row keys (ITEMPARAM::Defs) and its
// accessor (ItemParam_accessor). TableAccessor hands out the loaded tables:
//
//	TableAccessor::ItemParam()->Item(ITEMPARAM::Seed_Ags_01).sell_money
//
// Nearly every source includes some tables, so this header does without the slower library ones.

// A record's field with a fixed number of elements. A bad index throws.
template <class T, int32_t N>
struct FieldArray {
	T elements[N];

	const T& operator[](int64_t index) const;
	static constexpr int32_t size() { return N; }
	const T* begin() const { return elements; }
	const T* end() const { return elements + N; }
};

// The first 48 bytes of a table file. Offsets count from the start of the file, those of the two
// names from the start of the text area.
struct table_header {
	uint32_t table_number;
	uint32_t table_recordsize;
	uint32_t textarea_start;
	uint32_t textarea_size;
	uint32_t tabledata_start;
	uint32_t tabledata_size;
	uint32_t reltable_start;
	uint32_t reltable_num;
	uint32_t keytable_start;
	uint32_t tablename;
	uint32_t groupname;
	uint16_t reference;
	uint16_t relocated;
};

// One loaded table: the bytes of its file, its header and its texts.
class AccessorBase {
public:
	AccessorBase();
	AccessorBase(const AccessorBase&) = delete;
	AccessorBase& operator=(const AccessorBase&) = delete;
	virtual ~AccessorBase();

	// Reads a whole file into rows. 0, or the negative result of the header check.
	virtual int32_t attach(std::string_view tableheader) = 0;

	// The number of rows; none when the file was refused.
	uint32_t GetSize() const { return _size; }
	int32_t GetTableSize() const { return int32_t(_table_header.table_recordsize); }
	int32_t GetTableDataOffset() const { return int32_t(_table_header.tabledata_start); }
	std::string_view GetClassName() const { return _className; }

	// The text at an offset of the file, or of the patch that is being applied. Empty for 0;
	// throws outside the file and where the bytes aren't UTF-8.
	std::string_view GetStringUTF8(int32_t offset) const;
	std::string_view GetStringUTF8_Retouch(int32_t offset) const;
	// Texts of other tools' files; no table of the game has any.
	std::string_view GetString(int32_t offset) const;
	std::u16string GetStringUTF16(int32_t offset) const;

	// Replaces single rows by those of an extension patch. `func` makes a record of the bytes at an
	// offset of the patch: func(patch, accessor, recordOffset, textOffset).
	template <class T, class Func>
	bool AttachExtendDatabase(std::string_view patch, T& accessor, Func func) {
		const Patch applied(*this, patch);
		for (int32_t i = 0; i < applied.size; i++) {
			const uint64_t entry = applied.Entry(i);
			accessor.attach_record(applied.RecordId(i), func(applied.bytes, accessor, entry, applied.textOffset));
		}
		return true;
	}

protected:
	// Checks and logs the header. -2 when an area lies beyond the end of the file.
	int32_t _attach_header(std::string_view tableheader, std::string_view className, int32_t record_size);
	// The number of rows that the header names. Throws when the file is too short for them.
	uint32_t CheckRows() const;
	std::string_view RawData() const { return _rawdata; }

	uint32_t _size = 0; // The rows that were read, which may be fewer than the header says.

private:
	// An extension patch while it is applied: texts are read from it until it goes.
	struct Patch {
		Patch(AccessorBase& accessor, std::string_view patch);
		~Patch() { accessor._retouchFlag = false; }
		uint64_t Entry(int32_t index) const;
		int32_t RecordId(int32_t index) const;

		AccessorBase& accessor;
		std::string_view bytes;
		int32_t size = 0;
		uint32_t tableOffset = 0;
		uint32_t stride = 0;
		uint32_t textOffset = 0;
	};

	struct Files; // the packed files, which texts point into
	Files* _files;
	std::string_view _rawdata;
	std::string_view _retouchData;
	uint32_t _retouchText = 0;
	bool _retouchFlag = false;

	table_header _table_header = {};
	std::string_view _tablename;
	std::string_view _groupname;
	std::string_view _className;
};

// Reads the fields of one row, in their order, and never beyond the file.
class RowReader {
public:
	RowReader(std::string_view file, uint64_t offset, const AccessorBase& texts)
		: _file(file), _offset(offset), _texts(texts) {}

	template <class... Fields>
	void operator()(Fields&... fields) {
		(Read(fields), ...);
	}
	// Skips the bytes that fill a run of one-byte fields to four.
	void Pad(int32_t bytes) { Take(bytes); }

private:
	void Read(int32_t& value);
	void Read(uint32_t& value);
	void Read(float& value);
	void Read(std::string_view& value);
	void Read(bool& value) { value = *Take(1) == 1; }
	void Read(uint8_t& value) { value = uint8_t(*Take(1)); }
	template <class T, int32_t N>
	void Read(FieldArray<T, N>& array) {
		for (T& element : array.elements) {
			Read(element);
		}
	}
	template <class T>
	void Read(T& value) {
		if constexpr (std::is_enum_v<T>) {
			int32_t key;
			Read(key);
			value = T(key);
		} else {
			value.AttachData(*this);
		}
	}
	const char* Take(uint32_t bytes);

	std::string_view _file;
	uint64_t _offset;
	const AccessorBase& _texts;
};

// Finds the row of a uid.
class UidRows {
public:
	UidRows() = default;
	UidRows(const UidRows&) = delete;
	UidRows& operator=(const UidRows&) = delete;
	~UidRows() { Reset(0); }

	// Forgets all uids and makes room for this many.
	void Reset(uint32_t count);
	// Throws for a uid that was added before.
	void Add(uint32_t uid, int32_t row);
	// The row, or -1.
	int32_t Find(uint32_t uid) const {
		for (uint32_t i = Place(uid);; i++) {
			const Slot& slot = _slots[i & _mask];
			if (slot.row < 0 || slot.uid == uid) return slot.row;
		}
	}

private:
	struct Slot {
		uint32_t uid = 0;
		int32_t row = -1;
	};
	static uint32_t Place(uint32_t uid) { return uint32_t(uid * 0x9E3779B97F4A7C15u >> 32); }

	Slot _none;
	Slot* _slots = &_none; // a power of two, at most half of them taken
	uint32_t _mask = 0;
};

[[noreturn]] void ThrowBadIndex(int64_t index, int64_t size);
[[noreturn]] void ThrowUnknownUid(uint32_t uid);
// For a lookup that may fail: says what went wrong on the console.
void LogBadKey(int64_t key, bool isUid, int64_t size);

template <class T, int32_t N>
const T& FieldArray<T, N>::operator[](int64_t index) const {
	if (uint64_t(index) >= uint64_t(N)) ThrowBadIndex(index, N);
	return elements[index];
}

// The rows of a table, one record each, in the order of the file.
template <class T>
class RecordAccessor : public AccessorBase {
public:
	~RecordAccessor() override { delete[] _table; }

	// The row by its number, in every kind of table. A bad index throws.
	const T& GetDataFromIndex(int64_t index) const {
		if (uint64_t(index) >= GetSize()) ThrowBadIndex(index, GetSize());
		return _table[index];
	}
	// All rows: for (const ITEMPARAM& item : *TableAccessor::ItemParam())
	const T* begin() const { return _table; }
	const T* end() const { return _table + GetSize(); }

	void attach_record(int64_t index, const T& param) { const_cast<T&>(GetDataFromIndex(index)) = param; }

protected:
	// Calls `added` after each row.
	template <class Added>
	int32_t AttachRows(std::string_view tableheader, Added added) {
		const int32_t result = _attach_header(tableheader, T::CLASS_NAME, T::RECORD_SIZE);
		if (result < 0) return result;
		const uint32_t size = CheckRows();
		T* table = new T[size]();
		delete[] _table;
		_table = table;
		_size = size;
		for (uint32_t i = 0; i < size; i++) {
			RowReader row(RawData(), uint32_t(GetTableDataOffset()) + uint64_t(i) * uint32_t(GetTableSize()), *this);
			_table[i].AttachData(row);
			added(_table[i], int32_t(i));
		}
		return 0;
	}

private:
	T* _table = nullptr;
};

// A table whose rows are known by their number.
template <class T>
class RowAccessor : public RecordAccessor<T> {
public:
	RowAccessor() = default;
	explicit RowAccessor(std::string_view tableheader) { attach(tableheader); }

	int32_t attach(std::string_view tableheader) override {
		return this->AttachRows(tableheader, [](const T&, int32_t) {});
	}

	// The row; for a bad number the first one, and a line on the console.
	const T& Item(Id<T> key) const {
		int32_t recordno = key;
		if (uint32_t(recordno) >= this->GetSize()) {
			LogBadKey(recordno, false, this->GetSize());
			recordno = 0;
		}
		return this->GetDataFromIndex(recordno);
	}
	bool HasRecord(Id<T> recordno) const { return uint32_t(recordno) < this->GetSize(); }

protected:
	using Key = Id<T>;
	const T& Get(int32_t recordno) const { return this->GetDataFromIndex(recordno); }
};

// A table whose rows are known by the number in their first field.
template <class T>
class UidAccessor : public RecordAccessor<T> {
public:
	UidAccessor() = default;
	explicit UidAccessor(std::string_view tableheader) { attach(tableheader); }

	int32_t attach(std::string_view tableheader) override {
		_uidtable.Reset(0);
		return this->AttachRows(tableheader, [this](const T& record, int32_t row) {
			if (row == 0) {
				_uidtable.Reset(this->GetSize());
			}
			_uidtable.Add(record.uid, row);
		});
	}

	// The row; for an unknown uid the first one, and a line on the console.
	const T& Item(Id<T> uid) const {
		int32_t row = _uidtable.Find(uid);
		if (row < 0) {
			LogBadKey(uid, true, this->GetSize());
			row = 0;
		}
		return this->GetDataFromIndex(row);
	}
	bool HasUIDRecord(Id<T> uid) const { return _uidtable.Find(uid) >= 0; }
	bool HasRecord(Id<T> uid) const { return HasUIDRecord(uid); }

	// All uids, in the order of the rows: for (ITEMPARAM::Defs uid : table->GetEnumerator())
	struct Uids {
		struct Iterator {
			const T* row;
			T::Defs operator*() const { return row->uid; }
			Iterator& operator++() {
				row++;
				return *this;
			}
			bool operator==(const Iterator&) const = default;
		};
		Iterator begin() const { return {first}; }
		Iterator end() const { return {first + size}; }
		const T* first;
		uint32_t size;
	};
	Uids GetEnumerator() const { return {this->GetSize() ? &this->GetDataFromIndex(0) : nullptr, this->GetSize()}; }

protected:
	using Key = Id<T>;
	const T& Get(uint32_t uid) const {
		const int32_t row = _uidtable.Find(uid);
		if (row < 0) ThrowUnknownUid(uid);
		return this->GetDataFromIndex(row);
	}

private:
	UidRows _uidtable;
};
