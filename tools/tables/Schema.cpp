#include "tools/tables/Schema.h"

#include <algorithm>
#include <cctype>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {
// Reads one file of the folder, line by line.
class SchemaFile {
public:
	SchemaFile(const fs::path& path, std::vector<Table>& tables) : _path(path), _tables(tables), _in(path) {}

	void Read() {
		std::vector<std::string> comment;
		while (Next()) {
			if (_words.empty()) {
				if (_comment.empty()) {
					comment.clear();
				} else {
					comment.push_back(_comment);
				}
				continue;
			}
			Table table;
			table.file = _path.string();
			table.line = _line;
			table.comment = std::move(comment);
			comment.clear();
			ReadHead(table);
			ReadBody(table);
			_tables.push_back(std::move(table));
		}
	}

private:
	[[noreturn]] void Fail(const std::string& what) const {
		throw std::runtime_error(_path.string() + ":" + std::to_string(_line) + ": " + what);
	}

	// The next line's words, and what follows its '#'.
	bool Next() {
		std::string line;
		if (!std::getline(_in, line)) {
			return false;
		}
		_line++;
		_comment.clear();
		if (const size_t hash = line.find('#'); hash != std::string::npos) {
			_comment = line.substr(std::min(line.find_first_not_of(" #", hash), line.size()));
			line.resize(hash);
		}
		std::istringstream words(line);
		_words.clear();
		for (std::string word; words >> word;) {
			_words.push_back(word);
		}
		return true;
	}

	int Number(const std::string& word) const {
		if (word.empty() || !std::all_of(word.begin(), word.end(), ::isdigit)) {
			Fail("a number is wanted, not '" + word + "'");
		}
		return std::stoi(word);
	}

	// table SoundFile by uid, 185 rows {        enum WEATHERID {
	void ReadHead(Table& table) {
		if (_words.size() < 3 || _words.back() != "{" || (_words[0] != "table" && _words[0] != "enum")) {
			Fail("'table Name by row {' or 'enum NAME {' is wanted");
		}
		table.name = _words[1];
		table.hasRows = _words[0] == "table";
		if (!table.hasRows) {
			return;
		}
		std::string& key = _words.size() > 3 ? _words[3] : _words[1];
		if (key.ends_with(',')) {
			key.pop_back();
		}
		if (_words[2] != "by" || (key != "uid" && key != "row")) {
			Fail("'by row' or 'by uid' is wanted");
		}
		table.byUid = key == "uid";
		if (_words.size() > 5) {
			table.expectedRows = Number(_words[4]);
		}
	}

	void ReadBody(Table& table) {
		std::vector<std::vector<Field>*> open = {&table.fields};
		bool keys = !table.hasRows;
		int64_t next = 0;
		while (Next()) {
			if (_words.empty()) {
				continue;
			}
			if (_words[0] == "}") {
				if (open.size() == 1) {
					CheckOneByteFields(table);
					return;
				}
				open.pop_back();
			} else if (keys) {
				for (const std::string& word : _words) {
					ReadKey(table, word, next);
				}
			} else if (_words[0] == "keys") {
				keys = true;
				for (size_t i = 1; i < _words.size(); i++) {
					ReadKey(table, _words[i], next);
				}
			} else {
				open.back()->push_back(ReadField());
				if (open.back()->back().type == Type::Struct) {
					open.push_back(&open.back()->back().members);
				}
			}
		}
		Fail("'}' is missing");
	}

	// int item[3] -> ItemParam = -1        struct Shadow[2] {
	Field ReadField() {
		static const std::map<std::string, Type> types = {
			{"int", Type::Int},       {"uint", Type::Uint}, {"float", Type::Float},  {"string", Type::String},
			{"bool", Type::Bool}, {"byte", Type::Byte}, {"struct", Type::Struct}};
		const auto type = types.find(_words[0]);
		if (type == types.end() || _words.size() < 2) {
			Fail("unknown type '" + _words[0] + "'");
		}
		Field field;
		field.type = type->second;
		field.name = _words[1];
		field.comment = _comment;
		if (const size_t bracket = field.name.find('['); bracket != std::string::npos) {
			field.count = Number(field.name.substr(bracket + 1, field.name.size() - bracket - 2));
			field.name.resize(bracket);
		}
		for (size_t i = 2; i < _words.size(); i += 2) {
			if (_words[i] == "->" && i + 1 < _words.size()) {
				field.target = _words[i + 1];
			} else if (_words[i] == "=" && i + 1 < _words.size()) {
				field.initial = _words[i + 1];
			} else if (_words[i] != "{" || field.type != Type::Struct) {
				Fail("'" + _words[i] + "' isn't understood");
			}
		}
		return field;
	}

	// Name, Name=5, and as in a shell Name_{01..12} or {Axe,Hoe}_{1..5}
	void ReadKey(Table& table, std::string word, int64_t& next) {
		if (const size_t equals = word.find('='); equals != std::string::npos) {
			next = Number(word.substr(equals + 1));
			word.resize(equals);
		}
		const size_t open = word.find('{');
		if (open == std::string::npos) {
			if (!table.values.emplace(word, next).second) {
				Fail("'" + word + "' is there twice");
			}
			table.keys.push_back({word, next++});
			return;
		}
		const size_t close = word.find('}', open);
		if (close == std::string::npos) {
			Fail("'}' is missing in '" + word + "'");
		}
		const std::string list = word.substr(open + 1, close - open - 1);
		const auto add = [&](const std::string& part) {
			ReadKey(table, word.substr(0, open) + part + word.substr(close + 1), next);
		};
		if (const size_t dots = list.find(".."); dots != std::string::npos) {
			const int last = Number(list.substr(dots + 2));
			for (int i = Number(list.substr(0, dots)); i <= last; i++) {
				std::string digits = std::to_string(i);
				digits.insert(0, dots - std::min(dots, digits.size()), '0');
				add(digits);
			}
		} else {
			std::istringstream parts(list);
			for (std::string part; std::getline(parts, part, ',');) {
				add(part);
			}
		}
	}

	void CheckOneByteFields(const Table& table) const {
		bool byteSeen = false;
		for (const Field& field : table.fields) {
			const bool isByte = (field.type == Type::Bool || field.type == Type::Byte) && field.count == 0;
			if (byteSeen && !isByte) {
				Fail("one-byte fields of " + table.name + " stand before '" + field.name + "', not at the end");
			}
			byteSeen |= isByte;
		}
		if (table.byUid && (table.fields.empty() || table.fields[0].name != "uid")) {
			Fail("the first field of " + table.name + " must be its uid");
		}
	}

	fs::path _path;
	std::vector<Table>& _tables;
	std::ifstream _in;
	int _line = 0;
	std::vector<std::string> _words;
	std::string _comment;
};

void CheckTargets(const Schema& schema, const Table& table, const std::vector<Field>& fields) {
	for (const Field& field : fields) {
		if (!field.target.empty() && !schema.Find(field.target)) {
			throw std::runtime_error(table.file + ":" + std::to_string(table.line) + ": " + table.name + "." +
									 field.name + " is a key of '" + field.target + "', which isn't there");
		}
		CheckTargets(schema, table, field.members);
	}
}
} // namespace

std::string Upper(std::string_view text) {
	std::string upper(text);
	std::transform(upper.begin(), upper.end(), upper.begin(), ::toupper);
	return upper;
}

int Field::Bytes() const {
	int bytes = type == Type::Bool || type == Type::Byte ? 1 : 4;
	if (type == Type::Struct) {
		bytes = 0;
		for (const Field& member : members) {
			bytes += member.Bytes();
		}
	}
	return bytes * (count ? count : 1);
}

std::string Table::Record() const { return Upper(name); }

int Table::PaddingBytes() const {
	int bytes = 0;
	for (const Field& field : fields) {
		bytes += (field.type == Type::Bool || field.type == Type::Byte) && field.count == 0;
	}
	return (4 - bytes % 4) % 4;
}

int Table::RowBytes() const {
	int bytes = PaddingBytes();
	for (const Field& field : fields) {
		bytes += field.Bytes();
	}
	return bytes;
}

const Table* Schema::Find(std::string_view name) const {
	const auto found = byName.find(name);
	return found == byName.end() ? nullptr : &tables[found->second];
}

Schema ReadSchema(const fs::path& folder) {
	std::vector<fs::path> files;
	for (const fs::directory_entry& entry : fs::directory_iterator(folder)) {
		if (entry.path().extension() == ".schema") {
			files.push_back(entry.path());
		}
	}
	std::sort(files.begin(), files.end());
	Schema schema;
	for (const fs::path& file : files) {
		SchemaFile(file, schema.tables).Read();
	}
	std::sort(schema.tables.begin(), schema.tables.end(),
			  [](const Table& a, const Table& b) { return a.name + "_accessor" < b.name + "_accessor"; });
	for (size_t i = 0; i < schema.tables.size(); i++) {
		const Table& table = schema.tables[i];
		if (!schema.byName.emplace(table.name, i).second) {
			throw std::runtime_error(table.file + ":" + std::to_string(table.line) + ": a second " + table.name);
		}
	}
	for (const Table& table : schema.tables) {
		CheckTargets(schema, table, table.fields);
	}
	return schema;
}
