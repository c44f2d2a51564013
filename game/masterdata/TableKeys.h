#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <string_view>

// The names of a table's row keys at run time, for scripts and content that name a row.
// Include "masterdata/SoundFileKeys.h", then: FindKey<SOUNDFILE>("SE_070", 0). Included in a component's
// .cpp, it lets templates fill the component's SOUNDFILE::Defs fields: soundId = 'SE_070'

struct TableKey {
	std::string_view name;
	int64_t value;
};

struct ContentValue;
class ContentReader;

// An array of TableKey for each record, in the order of its Defs.
template <class Record>
inline constexpr int TABLE_KEYS = 0;

template <class Record>
int64_t FindKey(std::string_view name, int64_t otherwise) {
	for (const TableKey& key : TABLE_KEYS<Record>) {
		if (key.name == name) {
			return key.value;
		}
	}
	return otherwise;
}

// Empty for a value that no key has.
template <class Record>
std::string_view KeyName(int64_t value) {
	for (const TableKey& key : TABLE_KEYS<Record>) {
		if (key.value == value) {
			return key.name;
		}
	}
	return {};
}

// The value that content gives, by its name or as a number. An unknown name fails.
int64_t ReadKey(const ContentValue& value, const TableKey* keys, std::size_t count);
