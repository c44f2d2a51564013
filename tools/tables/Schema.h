#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

// The layout of all tables, as content/tables/schema/ describes it. content/tables/README.md
// explains its lines.

enum class Type { Int, Uint, Float, String, Bool, Byte, Struct };

struct Field {
	std::string name;
	Type type = Type::Int;
	int count = 0;             // elements of an array, 0 for a single value
	std::string target;        // the table whose key this is
	std::string initial;       // what a row holds that doesn't name the field
	std::vector<Field> members;
	std::string comment;

	int Bytes() const;
};

struct Key {
	std::string name;
	int64_t value;
};

struct Table {
	std::string name;
	std::string file;
	int line = 0;
	bool hasRows = true;  // false for a list of names that other tables' fields hold
	bool byUid = false;
	int expectedRows = 0;
	std::vector<Field> fields;
	std::vector<Key> keys;
	std::map<std::string, int64_t, std::less<>> values;  // the keys by name
	std::vector<std::string> comment;

	std::string Record() const;  // ITEMPARAM
	int PaddingBytes() const;    // that fill the one-byte fields at the end to four
	int RowBytes() const;
};

struct Schema {
	std::vector<Table> tables;  // in the order in which the game loads them
	std::map<std::string, size_t, std::less<>> byName;

	const Table* Find(std::string_view name) const;
};

// Throws with file and line.
Schema ReadSchema(const std::filesystem::path& folder);

std::string Upper(std::string_view text);
