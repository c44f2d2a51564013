#pragma once

#include "engine/base/Binary.h"
#include "engine/base/EnumNames.h"
#include "engine/base/OrderedMap.h"

#include <climits>
#include <source_location>
#include <stdexcept>
#include <type_traits>

struct Vector3;

// Carries the fields of a saved state into a file or out of it; SavedState shows how. A value that its
// field may not have refuses the file when it is read. When it is written, it is logged as an error,
// because the game would refuse its own file.
class SaveFields {
public:
	using Where = std::source_location;

	struct UnknownVersion : std::runtime_error {
		using runtime_error::runtime_error;
	};
	// While one exists, values are not checked: the game is taking back what it wrote a moment ago.
	struct Trust {
		Trust() { _trust++; }
		Trust(const Trust&) = delete;
		~Trust() { _trust--; }
	};

	explicit SaveFields(BinaryReader& reader) : _reader(&reader) {}
	explicit SaveFields(BinaryWriter& writer) : _writer(&writer) {}

	bool IsReading() const { return _reader != nullptr; }

	// Writes the newest version, or reads any from `oldest` to it. Returns the version of what follows.
	int32_t Version(int32_t newest, int32_t oldest = 1);

	// Four bytes, for any integer or enumeration.
	template <class T>
	void Int(T& value, int32_t min = INT_MIN, int32_t max = INT_MAX, Where where = Where::current()) {
		static_assert(std::is_integral_v<T> || std::is_enum_v<T>);
		const int32_t number = Carry(int32_t(value));
		Require(number >= min && number <= max, number, where);
		if (IsReading()) value = T(number);
	}
	// A member of an enumeration whose names are known (EnumNames.h).
	template <class E>
	void Enum(E& value, Where where = Where::current()) {
		Int(value);
		Require(!EnumName(value).empty(), int32_t(value), where);
	}
	// The key of a row of that table, or `none`.
	template <class Key, class Table>
	void Row(Key& key, const Table& table, int32_t none = 0, Where where = Where::current()) {
		Int(key);
		Require(int32_t(key) == none || table->HasRecord(int32_t(key)), int32_t(key), where);
	}
	void Float(float& value, Where where = Where::current());    // finite
	void Vector(Vector3& value, Where where = Where::current()); // x, y, z, all finite
	void Bool(bool& value);
	void Byte(uint8_t& value);
	void Short(uint16_t& value);
	void Text(std::string& value);

	// The number of elements that follow: `count` when writing. Never more than `most`, or than bytes are left.
	int32_t Count(std::size_t count, int32_t most = INT_MAX, Where where = Where::current());

	// A count, then each element by `each(element)`. Reading replaces what the list held.
	template <class Container, class Each>
	void List(Container& list, Each each, int32_t most = INT_MAX, Where where = Where::current()) {
		const int32_t count = Count(list.size(), most, where);
		if (!IsReading()) {
			for (auto& element : list) each(element);
			return;
		}
		list.clear();
		for (int32_t i = 0; i < count; i++) each(list.emplace_back());
	}
	// A count, then each entry by `each(key, value)`. No key may come twice. Reading replaces what the map held.
	template <class Key, class Value, class Each>
	void Map(OrderedMap<Key, Value>& map, Each each, int32_t most = INT_MAX, Where where = Where::current()) {
		const int32_t count = Count(std::size_t(map.Count()), most, where);
		if (!IsReading()) {
			for (auto& [key, value] : map) each(const_cast<Key&>(key), value);
			return;
		}
		map.Clear();
		for (int32_t i = 0; i < count; i++) {
			Key key{};
			Value value{};
			each(key, value);
			map.Add(key, std::move(value));
		}
	}

	// For a rule that concerns several fields. `value` is shown in the complaint.
	void Require(bool holds, int64_t value = 0, Where where = Where::current()) const {
		if (!holds) Refuse(value, where);
	}

private:
	int32_t Carry(int32_t value);
	void Refuse(int64_t value, Where where) const;

	static inline int _trust = 0;
	BinaryReader* _reader = nullptr;
	BinaryWriter* _writer = nullptr;
};
