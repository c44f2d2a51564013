#include "tools/tables/Headers.h"

#include <fmt/format.h>

#include "tools/tables/Files.h"
#include "tools/tables/Schema.h"

namespace {
std::string TypeName(const Table& table, const Field& field) {
	switch (field.type) {
	case Type::Int: return "int32_t";
	case Type::Uint: return "uint32_t";
	case Type::Float: return "float";
	case Type::String: return "std::string_view";
	case Type::Bool: return "bool";
	case Type::Byte: return "uint8_t";
	case Type::Struct: return table.Record() + "_" + Upper(field.name);
	}
	return {};
}

// One line a field, the lengths of arrays, and the function that reads them all.
void WriteFields(std::string& out, const Table& table, const std::vector<Field>& fields, int padding) {
	std::string names;
	for (const Field& field : fields) {
		const std::string type = TypeName(table, field);
		const std::string comment = field.comment.empty() ? "" : "  // " + field.comment;
		out += field.count ? fmt::format("\tFieldArray<{}, {}> {};{}\n", type, field.count, field.name, comment)
						   : fmt::format("\t{} {};{}\n", type, field.name, comment);
		names += (names.empty() ? "" : ", ") + field.name;
	}
	out += fmt::format("\n\ttemplate <class Row>\n\tvoid AttachData(Row& row) {{\n\t\trow({});\n{}\t}}\n", names,
					   padding ? fmt::format("\t\trow.Pad({});\n", padding) : "");
}

void WriteGetters(std::string& out, const Table& table) {
	const auto getter = [&](const Field& field, const std::string& name, const std::string& path, bool indexed) {
		out += fmt::format("\t{} {}(Key key{}) const {{ return Get(key).{}; }}\n", TypeName(table, field), name,
						   indexed ? ", int32_t idx" : "", path);
	};
	for (const Field& field : table.fields) {
		const std::string element = field.name + (field.count ? "[idx]" : "");
		if (field.type != Type::Struct) {
			getter(field, field.name, element, field.count > 0);
		}
		for (const Field& member : field.members) {
			getter(member, field.name + "_" + member.name, element + "." + member.name, field.count > 0);
		}
	}
}

std::string Header(const Table& table) {
	const std::string record = table.Record();
	std::string out = fmt::format("// Made from {}.\n#pragma once\n\n", fs::path(table.file).filename().string());
	out += table.hasRows ? "#include \"game/masterdata/AccessorBase.h\"\n\n" : "#include <cstdint>\n\n";
	for (const Field& field : table.fields) {
		if (field.type == Type::Struct) {
			out += fmt::format("struct {} {{\n", TypeName(table, field));
			WriteFields(out, table, field.members, 0);
			out += "};\n\n";
		}
	}
	for (const std::string& line : table.comment) {
		out += "// " + line + "\n";
	}
	out += fmt::format("struct {} {{\n\tenum Defs : {} {{\n", record, table.byUid ? "uint32_t" : "int32_t");
	for (const Key& key : table.keys) {
		out += fmt::format("\t\t{} = {},\n", key.name, key.value);
	}
	out += fmt::format("\t}};\n\tstatic constexpr int32_t RECORD_SIZE = {};\n", table.expectedRows);
	if (table.hasRows) {
		out += fmt::format("\tstatic constexpr std::string_view CLASS_NAME = \"{}_accessor\";\n\n", table.name);
		WriteFields(out, table, table.fields, table.PaddingBytes());
	}
	out += "};\n";
	for (const Field& field : table.fields) {
		if (field.count) {
			out += fmt::format("inline constexpr int32_t {}_{}_NUMBER = {};\n", record, Upper(field.name), field.count);
		}
	}
	if (table.hasRows) {
		const char* base = table.byUid ? "UidAccessor" : "RowAccessor";
		out += fmt::format("\nclass {}_accessor : public {}<{}> {{\npublic:\n\tusing {}::{};\n\n", table.name, base,
						   record, base, base);
		WriteGetters(out, table);
		out += "};\n";
	}
	return out;
}

// The keys' names at run time: scripts and content name rows by them.
std::string Keys(const Table& table) {
	std::string out = fmt::format("#pragma once\n\n#include \"game/masterdata/TableKeys.h\"\n#include \"masterdata/{}.h\"\n\n"
								  "template <>\ninline constexpr std::array<TableKey, {}> TABLE_KEYS<{}> = {{",
								  table.name, table.keys.size(), table.Record());
	for (const Key& key : table.keys) {
		out += fmt::format("{}TableKey{{\"{}\", {}}}", &key == &table.keys[0] ? "\n\t" : ",\n\t", key.name, key.value);
	}
	return out + "};\n";
}
} // namespace

void WriteHeaders(const Schema& schema, const fs::path& folder) {
	std::string all = "#pragma once\n\n";
	std::string list = "// Every table, in the order in which they load.\n#define EVERY_TABLE(TABLE)";
	for (const Table& table : schema.tables) {
		WriteIfChanged(folder / (table.name + ".h"), Header(table));
		WriteIfChanged(folder / (table.name + "Keys.h"), Keys(table));
		if (table.hasRows) {
			all += fmt::format("#include \"masterdata/{}.h\"\n", table.name);
			list += fmt::format(" \\\n\tTABLE({})", table.name);
		}
	}
	WriteIfChanged(folder / "AllTables.h", all);
	WriteIfChanged(folder / "TableList.h", "#pragma once\n\n" + list + "\n");
}
