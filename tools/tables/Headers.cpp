/*
 * Turns the tables of a schema into C++ headers. WriteHeaders goes through them in order and picks
 * the text by kind: constants alone for Labels, otherwise a Header, and Keys as well unless the
 * table is a Struct. The helpers append to one string, in the order in which C++ must see the
 * names: declared keys, own keys, structs, the record, and last the getters that use it. TypeName
 * decides for all of them what type a field has, so records and getters agree.
 */
#include "tools/tables/Headers.h"

#include <set>

#include <fmt/format.h>

#include "tools/tables/Files.h"
#include "tools/tables/Schema.h"

namespace {
// The table whose key a field holds; empty for a plain value.
std::string KeyOf(const Table& table, const Field& field) {
	if (field.type != Type::Int && field.type != Type::Uint) return {};
	// The first field of a table by uid is the row's own key. It is recognised by its address, so
	// callers must pass the field inside the table and not a copy.
	return table.byUid && &field == &table.fields[0] ? table.name : field.target;
}

std::string TypeName(const Table& table, const Field& field) {
	// A field that holds a key gets the enumeration as its type instead of a plain integer, so
	// this comes before the switch.
	if (const std::string key = KeyOf(table, field); !key.empty()) return fmt::format("keys::{}::Defs", key);
	switch (field.type) {
	case Type::Int:
		return "int32_t";
	case Type::Uint:
		return "uint32_t";
	case Type::Float:
		return "float";
	case Type::String:
		return "std::string_view";
	case Type::Bool:
		return "bool";
	case Type::Byte:
		return "uint8_t";
	case Type::Struct:
		return table.Record() + "_" + Upper(field.name);
	}
	return {};
}

// What stands beside a field: its own words, and whose key it is.
std::string Comment(const Field& field) {
	std::string text = field.target.empty() ? "" : "-> " + field.target;
	if (!field.comment.empty()) {
		text += (text.empty() ? "" : ": ") + field.comment;
	}
	return text.empty() ? "" : "  // " + text;
}

// One line a field, and the function that reads them all.
void WriteFields(std::string& out, const Table& table, const std::vector<Field>& fields, int padding) {
	std::string names;
	for (const Field& field : fields) {
		const std::string type = TypeName(table, field);
		out += field.count ? fmt::format("\tFieldArray<{}, {}> {};{}\n", type, field.count, field.name, Comment(field))
						   : fmt::format("\t{} {};{}\n", type, field.name, Comment(field));
		names += (names.empty() ? "" : ", ") + field.name;
	}
	// The reader gets the fields in the order of their declaration, and the padding after the last
	// one. Names and declarations come from the same loop, so they can't drift apart.
	out += fmt::format("\n\ttemplate <class Reader>\n\tvoid AttachData(Reader& reader) {{\n\t\treader({});\n{}\t}}\n",
					   names, padding ? fmt::format("\t\treader.Pad({});\n", padding) : "");
}

void WriteStructs(std::string& out, const Table& table) {
	for (const Field& field : table.fields) {
		const std::string name = TypeName(table, field);
		// A struct whose shape has the very name it would get here is already declared by the
		// shape's header.
		if (field.type != Type::Struct || name == field.shape) {
			continue;
		}
		// A shape from elsewhere only needs a second name, under which the record and the getters
		// use it.
		if (!field.shape.empty()) {
			out += fmt::format("using {} = {};\n\n", name, field.shape);
			continue;
		}
		out += fmt::format("struct {} {{\n", name);
		WriteFields(out, table, field.members, 0);
		out += "};\n\n";
	}
}

void WriteKeys(std::string& out, const Table& table) {
	// The underlying type has to match the one that DeclareKeys writes, or the two declarations of
	// Defs would clash.
	out += fmt::format("namespace keys::{} {{\nenum Defs : int32_t {{\n", table.name);
	for (const Key& key : table.keys) {
		out += fmt::format("\t{} = {},\n", key.name, key.value);
	}
	out += "};\n}\n\n";
}

// The key types of other tables are only declared, so that a new key there rebuilds nobody here.
// RecordOf tells Id.h whose key a value is.
void DeclareKeys(std::string& out, const Table& table) {
	// As a set it names each table once, however many fields point to it, and in an order that
	// doesn't depend on theirs.
	std::set<std::pair<std::string, std::string>> tables;
	if (table.kind != Table::Kind::Struct) tables.emplace(table.name, table.Record());
	for (const Field& field : table.fields) {
		tables.emplace(field.target, field.targetRecord);
		for (const Field& member : field.members) tables.emplace(member.target, member.targetRecord);
	}
	for (const auto& [name, record] : tables) {
		// Fields without a target have put an empty name into the set.
		if (name.empty()) continue;
		out += fmt::format("struct {1};\nnamespace keys::{0} {{ enum Defs : int32_t; ::{1}* RecordOf(Defs); }}\n", name,
						   record);
	}
}

std::string LabelsHeader(const Table& table) {
	std::string out = fmt::format("#pragma once\n\n#include \"masterdata/MsgId.h\"\n\nstruct {} {{\n", table.name);
	for (const Key& key : table.keys) {
		// Doubled braces stand for one in fmt, so a key of value 5 ends in {5}.
		out += fmt::format("\tstatic constexpr MsgId::Defs {}{{{}}};\n", key.name, key.value);
	}
	return out + "};\n";
}

void WriteArrayConstants(std::string& out, const Table& table) {
	for (const Field& field : table.fields) {
		const std::string prefix = fmt::format("inline constexpr int32_t {}_{}", table.Record(), Upper(field.name));
		if (field.count) {
			out += fmt::format("{}_NUMBER = {};\n", prefix, field.count);
		}
		// Names for the places of a list, from 0: the second position gets 1.
		for (size_t i = 0; i < field.positions.size(); i++) {
			out += fmt::format("{}_{} = {};\n", prefix, field.positions[i], i);
		}
	}
}

void WriteGetters(std::string& out, const Table& table) {
	// Path is what follows Get(key). For a list called cost with a member gold, the getter is
	// cost_gold(Key key, int32_t idx) and returns Get(key).cost[idx].gold.
	const auto getter = [&](const Field& field, const std::string& name, const std::string& path, bool indexed) {
		out += fmt::format("\t{} {}(Key key{}) const {{ return Get(key).{}; }}\n", TypeName(table, field), name,
						   indexed ? ", int32_t idx" : "", path);
	};
	for (const Field& field : table.fields) {
		const std::string element = field.name + (field.count ? "[idx]" : "");
		// A struct as a whole has no getter; its members each get one below.
		if (field.type != Type::Struct) {
			getter(field, field.name, element, field.count > 0);
		}
		for (const Field& member : field.members) {
			getter(member, field.name + "_" + member.name, element + "." + member.name, field.count > 0);
		}
	}
}

std::string Header(const Table& table) {
	std::string out = fmt::format("// Made from {}.\n#pragma once\n\n", fs::path(table.file).filename().string());
	std::set<std::string> includes;
	for (const Field& field : table.fields) {
		// Several fields may share a shape, and the set includes its header once.
		if (!field.shape.empty()) {
			includes.insert(fmt::format("#include \"masterdata/{}.h\"\n", field.shape));
		}
	}
	out += table.kind == Table::Kind::Enum ? "#include <cstdint>\n\n" : "#include \"game/masterdata/AccessorBase.h\"\n";
	for (const std::string& include : includes) {
		out += include;
	}
	out += "\n";
	// The macro would replace the key of the same name, so it has to go before the keys are
	// written.
	if (table.values.contains("M_E")) out += "#undef M_E  // of <math.h>\n\n";
	DeclareKeys(out, table);
	if (table.kind != Table::Kind::Struct) WriteKeys(out, table);
	WriteStructs(out, table);
	for (const std::string& line : table.comment) {
		out += "// " + line + "\n";
	}
	out += fmt::format("struct {} {{\n", table.Record());
	// Using enum lets the keys be written as members of the record.
	if (table.kind != Table::Kind::Struct) {
		out += fmt::format("\tusing Defs = keys::{0}::Defs;\n\tusing enum keys::{0}::Defs;\n"
						   "\tstatic constexpr int32_t RECORD_SIZE = {1};\n",
						   table.name, table.expectedRows);
	}
	if (table.kind == Table::Kind::Table) {
		out += fmt::format("\tstatic constexpr std::string_view CLASS_NAME = \"{}_accessor\";\n\n", table.name);
	}
	if (table.kind != Table::Kind::Enum) {
		WriteFields(out, table, table.fields, table.PaddingBytes());
	}
	out += "};\n";
	WriteArrayConstants(out, table);
	if (table.kind == Table::Kind::Table) {
		// An accessor that is completed by hand derives from the getters.
		const char* base = table.byUid ? "UidAccessor" : "RowAccessor";
		out += fmt::format("\nclass {}_{} : public {}<{}> {{\npublic:\n\tusing {}::{};\n\n", table.name,
						   table.hasLookups ? "getters" : "accessor", base, table.Record(), base, base);
		WriteGetters(out, table);
		out += "};\n";
		// Stands after the class, since what derives from the getters needs them complete.
		if (table.hasLookups) {
			out += fmt::format("\n#include \"game/masterdata/{}Lookups.h\"\n", table.name);
		}
	}
	return out;
}

// The keys' names at run time: scripts and content name rows by them.
std::string Keys(const Table& table) {
	std::string out = fmt::format("#pragma once\n\n#include \"game/masterdata/TableKeys.h\"\n"
								  "#include \"masterdata/{}.h\"\n\n"
								  "template <>\ninline constexpr std::array<TableKey, {}> TABLE_KEYS<{}> = {{",
								  table.name, table.keys.size(), table.Record());
	for (const Key& key : table.keys) {
		// Only the first key goes without a comma before it, and it is told by its address.
		out += fmt::format("{}TableKey{{\"{}\", {}}}", &key == &table.keys[0] ? "\n\t" : ",\n\t", key.name, key.value);
	}
	// ReadField lies in the namespace of Defs, where a call with such a field finds it by its
	// argument.
	out += fmt::format("}};\n\n"
					   "namespace keys::{1} {{\n"
					   "inline void ReadField(const ContentValue& value, Defs& field, ContentReader&) {{\n"
					   "\tfield = Defs(ReadKey(value, TABLE_KEYS<::{0}>.data(), TABLE_KEYS<::{0}>.size()));\n}}\n}}\n",
					   table.Record(), table.name);
	return out;
}
} // namespace

void WriteHeaders(const Schema& schema, const fs::path& folder) {
	std::string all = "#pragma once\n\n";
	// One macro over many lines: each table adds a backslash, a line break and its entry, so the
	// last line ends without a backslash.
	std::string list = "#pragma once\n\n// Every table, in the order in which they load.\n#define EVERY_TABLE(TABLE)";
	for (const Table& table : schema.tables) {
		if (table.kind == Table::Kind::Labels) {
			WriteIfChanged(folder / (table.name + ".h"), LabelsHeader(table));
			continue;
		}
		WriteIfChanged(folder / (table.name + ".h"), Header(table));
		if (table.kind != Table::Kind::Struct) {
			WriteIfChanged(folder / (table.name + "Keys.h"), Keys(table));
		}
		// Structs and enumerations have no rows to load, so they stay out of both lists.
		if (table.kind == Table::Kind::Table) {
			all += fmt::format("#include \"masterdata/{}.h\"\n", table.name);
			list += fmt::format(" \\\n\tTABLE({})", table.name);
		}
	}
	WriteIfChanged(folder / "AllTables.h", all);
	WriteIfChanged(folder / "TableList.h", list + "\n");
}
