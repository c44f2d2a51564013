#pragma once

#include "engine/base/Binary.h"
#include "engine/base/EnumNames.h"
#include "engine/base/OrderedMap.h"

#include <climits>
#include <source_location>
#include <stdexcept>
#include <type_traits>

struct Vector3;

// Writes the fields of a saved state to a file, or reads them; SavedState shows how. Reading an invalid value
// throws, which rejects the file. So does writing one, which leaves the old file as it is.
class SaveFields {
public:
	using Where = std::source_location;

	struct UnknownVersion : std::runtime_error {
		using runtime_error::runtime_error;
	};
	// While one exists, values aren't checked: for restoring what the game wrote itself a moment ago.
	struct Trust {
		Trust() { _trust++; }
		Trust(const Trust&) = delete;
		~Trust() { _trust--; }
	};

	explicit SaveFields(BinaryReader& reader) : _reader(&reader) {}
	explicit SaveFields(BinaryWriter& writer) : _writer(&writer) {}

	bool IsReading() const { return _reader != nullptr; }

	// Writes the newest version number, or reads one from `oldest` to `newest`. Returns it.
	int32_t Version(int32_t newest, int32_t oldest = 1);

	// An integer or enumeration, stored in four bytes.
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

	// The number of elements that follow, which is `count` when writing. Fails above `most`, or above the remaining
	// bytes.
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

	// Checks a rule for several fields. `value` is shown in the error message.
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
