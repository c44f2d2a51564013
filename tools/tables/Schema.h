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
	int count = 0;                      // elements of an array, 0 for a single value
	std::vector<std::string> positions; // the names of an array's elements, where they have any
	std::string target;                 // the table whose key this is
	std::string targetRecord;           // and its record
	std::string initial;                // what a row holds that doesn't name the field
	bool isDivisor = false;             // mustn't be 0, because readers divide by it
	std::string shape;                  // the shared struct that this is one of
	std::vector<Field> members;
	std::string comment;

	int ElementBytes() const;
	int Bytes() const { return ElementBytes() * (count ? count : 1); }
	bool IsSingleByte() const { return (type == Type::Bool || type == Type::Byte) && count == 0; }
};

struct Key {
	std::string name;
	int64_t value;
};

struct Table {
	// An Enum only names values that fields of tables hold; a Struct is shared by several tables; Labels
	// are the texts that the code of one subject names.
	enum class Kind { Table, Enum, Struct, Labels };

	std::string name;
	Kind kind = Kind::Table;
	std::string file;
	int line = 0;
	std::vector<std::string> comment;

	bool byUid = false;
	int expectedRows = 0;
	bool hasLookups = false;    // its accessor is completed by hand
	bool hasOthers = false;     // an Enum: there are values without a name here
	std::string like;           // the table that it is laid out as, but for
	std::vector<Field> resized; // arrays of another length
	std::vector<Field> fields;
	std::vector<Key> keys;
	std::map<std::string, int64_t, std::less<>> values; // the keys by name

	std::string Record() const; // ITEMPARAM
	int PaddingBytes() const;   // that fill the one-byte fields at the end to four
	int RowBytes() const;
	std::string Where() const { return file + ":" + std::to_string(line); }
};

struct Schema {
	std::vector<Table> tables; // in the order in which the game loads them
	std::map<std::string, size_t, std::less<>> byName;

	const Table* Find(std::string_view name) const;
};

// Throws with file and line.
Schema ReadSchema(const std::filesystem::path& folder);

// The texts that code names, with their numbers: those of MsgId and of every list of labels.
std::vector<Key> FixedLabels(const Schema& schema);

// Adds the labels of all texts to those that the schema numbers itself. A line each: "UI_YES 11253".
void ReadLabels(Schema& schema, const std::filesystem::path& list);

std::string Upper(std::string_view text);
