/*
 * Turns a folder of .schema files into a list of tables whose fields know their sizes and whose
 * keys have numbers. Each file is first parsed on its own, so a name may be used before the file
 * that declares it is read. Then the list is sorted and indexed by name, and only after that are
 * the names inside it resolved, because every lookup goes through the index. Row sizes are worked
 * out on demand from the linked fields, and labels from a separate list can be added to the
 * finished schema.
 */
#include "tools/tables/Schema.h"

#include <algorithm>
#include <cctype>
#include <fstream>
#include <sstream>
#include <stdexcept>

#include "engine/base/SourceFiles.h"

namespace fs = std::filesystem;

namespace {
// An empty text gives no parts at all, and a separator at the very end adds no empty one: "a,b,"
// gives two parts, but "a,,b" three.
std::vector<std::string> Split(const std::string& text, char separator) {
	std::vector<std::string> parts;
	std::istringstream stream(text);
	for (std::string part; std::getline(stream, part, separator);) {
		parts.push_back(part);
	}
	return parts;
}

// A list of labels numbers them from a place that follows from its name, so that no list moves another's.
int64_t FirstLabelNumber(std::string_view name) {
	uint32_t hash = 0;
	// The hash wraps at 32 bits, and uint8_t keeps it the same whether char is signed or not. "AB"
	// gives 65 * 31 + 66 = 2081, so its labels start at 3'081'000. Starts are multiples of 1000,
	// which leaves a list 1000 numbers before the next possible start.
	for (char letter : name) hash = hash * 31 + uint8_t(letter);
	return 1'000'000 + int64_t(hash % 100'003) * 1000;
}

// Reads one file of the folder, line by line.
class SchemaFile {
public:
	SchemaFile(const fs::path& path, std::vector<Table>& tables)
		: _path(path), _tables(tables), _in(SourceFiles::Read(path)) {}

	// Comment lines pile up until a head takes them over. A blank line, or a '#' with nothing
	// behind it, drops them, so that only the block directly above a head becomes its comment.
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
		// The comment is cut off before the line is split, so a '{' in it can't pass for the last
		// word. If only spaces and '#' follow, the search finds nothing and min turns that into an
		// empty comment.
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

	static bool IsNumber(const std::string& word) {
		const size_t digits = word.starts_with('-') ? 1 : 0;
		return word.size() > digits && std::all_of(word.begin() + digits, word.end(), ::isdigit);
	}
	int Number(const std::string& word) const {
		if (!IsNumber(word)) Fail("a number is wanted, not '" + word + "'");
		return std::stoi(word);
	}

	// table EventList_Chapter06 by uid, 69 rows with lookups like EventList, change_flag[6] {
	void ReadHead(Table& table) {
		static const std::map<std::string, Table::Kind> kinds = {{"table", Table::Kind::Table},
																 {"enum", Table::Kind::Enum},
																 {"struct", Table::Kind::Struct},
																 {"labels", Table::Kind::Labels}};
		const auto kind = kinds.find(_words[0]);
		if (_words.size() < 3 || _words.back() != "{" || kind == kinds.end()) {
			Fail("'table Name by row {', 'enum NAME {' or 'struct NAME {' is wanted");
		}
		table.kind = kind->second;
		table.name = _words[1];
		bool hasKey = table.kind != Table::Kind::Table;
		// Stops before the closing '{', and every two-word phrase skips its second word. In the
		// example above, "by uid," sets the key, "69 rows" the count and "like EventList," the
		// model; change_flag[6] fits no phrase and, coming after "like", is taken as a resized
		// array.
		for (size_t i = 2; i + 1 < _words.size(); i++) {
			std::string word = _words[i];
			const std::string next = _words[i + 1].substr(0, _words[i + 1].find(','));
			if (word == "by" && (next == "uid" || next == "row")) {
				table.byUid = next == "uid";
				hasKey = true;
				i++;
			} else if (next == "rows") {
				table.expectedRows = Number(word);
				i++;
			} else if (word == "with" && (next == "lookups" || next == "others")) {
				(next == "lookups" ? table.hasLookups : table.hasOthers) = true;
				i++;
			} else if (word == "like") {
				table.like = next;
				i++;
			} else if (!table.like.empty()) {
				ReadName(table.resized.emplace_back(), word.substr(0, word.find(',')));
			} else {
				Fail("'" + word + "' isn't understood");
			}
		}
		if (!hasKey) {
			Fail("'by row' or 'by uid' is wanted");
		}
	}

	void ReadBody(Table& table) {
		// A stack of the field lists that are still open, the innermost last. The pointers stay
		// valid because an outer list doesn't grow while a struct inside it is open, and the table
		// itself is moved only after its body is read.
		std::vector<std::vector<Field>*> open = {&table.fields};
		bool keys = table.kind == Table::Kind::Enum || table.kind == Table::Kind::Labels;
		int64_t next = table.kind == Table::Kind::Labels ? FirstLabelNumber(table.name) : 0;
		while (Next()) {
			if (_words.empty()) {
				continue;
			}
			if (_words[0] == "}") {
				if (open.size() == 1) {
					return;
				}
				open.pop_back();
			} else if (keys || _words[0] == "keys") {
				// On the line that says "keys" the first word is skipped; on the lines after it,
				// and throughout an enum or a list of labels, every word is a key.
				for (size_t i = keys ? 0 : 1; i < _words.size(); i++) {
					ReadKey(table, _words[i], next);
				}
				keys = true;
			} else {
				open.back()->push_back(ReadField());
				if (_words.back() == "{") {
					open.push_back(&open.back()->back().members);
				}
			}
		}
		Fail("'}' is missing");
	}

	// item, item[3], room_num[MIN,MAX]
	void ReadName(Field& field, const std::string& word) const {
		const size_t bracket = word.find('[');
		field.name = word.substr(0, bracket);
		if (bracket != std::string::npos) {
			// Takes what lies between the brackets: "item[3]" gives "3" and a count of 3,
			// "room_num[MIN,MAX]" gives two positions and so a count of 2. Without brackets the
			// count stays 0, a single value.
			const std::string count = word.substr(bracket + 1, word.size() - bracket - 2);
			if (isdigit(uint8_t(count[0]))) {
				field.count = Number(count);
			} else {
				field.positions = Split(count, ',');
				field.count = int(field.positions.size());
			}
		}
	}

	// int item[3] -> ItemParam = -1        struct Shadow[2] {        EVENTLIST_CONDITION condition[5]
	Field ReadField() {
		static const std::map<std::string, Type> types = {
			{"int", Type::Int},       {"uint", Type::Uint}, {"message", Type::Uint}, {"float", Type::Float},
			{"string", Type::String}, {"bool", Type::Bool}, {"byte", Type::Byte},    {"struct", Type::Struct}};
		if (_words.size() < 2) {
			Fail("a type and a name are wanted");
		}
		Field field;
		field.comment = _comment;
		ReadName(field, _words[1]);
		if (const auto type = types.find(_words[0]); type != types.end()) {
			field.type = type->second;
			field.target = _words[0] == "message" ? "MsgId" : "";
		} else {
			// Any other word is taken for the name of a shared struct. Whether there is one can be
			// checked only once all files are read, which LinkField does.
			field.type = Type::Struct;
			field.shape = _words[0];
		}
		// Options come in pairs, and a '{' that opens a struct stands alone at the end. A later
		// "->" replaces the target that "message" has set.
		for (size_t i = 2; i < _words.size(); i += 2) {
			if (_words[i] == "->" && i + 1 < _words.size()) {
				field.target = _words[i + 1];
			} else if (_words[i] == "=" && i + 1 < _words.size()) {
				field.initial = _words[i + 1];
			} else if (_words[i] == "not" && i + 1 < _words.size() && _words[i + 1] == "0") {
				field.isDivisor = true;
			} else if (_words[i] != "{" || _words[0] != "struct") {
				Fail("'" + _words[i] + "' isn't understood");
			}
		}
		return field;
	}

	// Name, Name=5, Name=100+10 for steps of ten, and as in a shell {Axe,Hoe}_{01..04,06}. Numbers in the
	// last braces count: one that is left out leaves out its value.
	void ReadKey(Table& table, std::string word, int64_t& next) {
		int step = 1;
		if (const size_t equals = word.find('='); equals != std::string::npos) {
			const std::vector<std::string> numbers = Split(word.substr(equals + 1), '+');
			next = Number(numbers[0]);
			if (numbers.size() > 1) step = Number(numbers[1]);
			word.resize(equals);
		}
		ExpandKey(table, word, next, step);
		// ExpandKey leaves next a whole step further on. After Name=100+10 it would be 110, but
		// the key that follows gets 101.
		if (step > 1) next = table.keys.back().value + 1;
	}

	// Expands the first pair of braces and calls itself for the rest, until a plain name is left
	// to be numbered. A name may occur only once in a table, while two names may share a value.
	void ExpandKey(Table& table, const std::string& word, int64_t& next, int step) {
		const size_t open = word.find('{');
		if (open == std::string::npos) {
			if (!table.values.emplace(word, next).second) Fail("'" + word + "' is there twice");
			table.keys.push_back({word, next});
			next += step;
			return;
		}
		const size_t close = word.find('}', open);
		if (close == std::string::npos) Fail("'}' is missing in '" + word + "'");
		const std::vector<std::string> parts = ReadList(word.substr(open + 1, close - open - 1));
		// Only the last braces count, and only if all their parts are numbers; otherwise values
		// just run on.
		const bool counts =
			word.find('{', close) == std::string::npos && std::all_of(parts.begin(), parts.end(), IsNumber);
		const int64_t first = next;
		for (const std::string& part : parts) {
			// The first part takes the next free value and the others keep their distance from it.
			// From 0, {Axe,Hoe}_{01..04,06} gives Axe_01 = 0 to Axe_04 = 3 and Axe_06 = 5, then
			// Hoe_01 = 6.
			if (counts) next = first + int64_t(Number(part) - Number(parts[0])) * step;
			ExpandKey(table, word.substr(0, open) + part + word.substr(close + 1), next, step);
		}
	}

	// 01..04,06
	std::vector<std::string> ReadList(const std::string& text) const {
		std::vector<std::string> list;
		for (const std::string& part : Split(text, ',')) {
			const size_t dots = part.find("..");
			if (dots == std::string::npos) {
				list.push_back(part);
				continue;
			}
			const int last = Number(part.substr(dots + 2));
			for (int i = Number(part.substr(0, dots)); i <= last; i++) {
				std::string digits = std::to_string(i);
				// The position of the dots is the width of the first number, so 08..10 gives 08,
				// 09, 10. The min keeps the unsigned difference from wrapping when a number is
				// wider, as 10 is in 8..10.
				digits.insert(0, dots - std::min(dots, digits.size()), '0');
				list.push_back(digits);
			}
		}
		return list;
	}

	fs::path _path;
	std::vector<Table>& _tables;
	std::istringstream _in;
	int _line = 0;
	std::vector<std::string> _words;
	std::string _comment;
};

// Takes over what tables share, and checks that what they name is there.
class SchemaLinker {
public:
	explicit SchemaLinker(Schema& schema) : _schema(schema) {}

	void Link() {
		// All fields are copied before any is linked, so that each copy gets its targets and
		// members from the second loop.
		for (Table& table : _schema.tables) {
			TakeFields(table);
		}
		for (Table& table : _schema.tables) {
			for (Field& field : table.fields) {
				LinkField(table, field);
			}
			Check(table);
		}
	}

private:
	[[noreturn]] void Fail(const Table& table, const std::string& what) const {
		throw std::runtime_error(table.Where() + ": " + table.name + " " + what);
	}

	void TakeFields(Table& table) const {
		if (table.like.empty()) {
			return;
		}
		const Table* like = _schema.Find(table.like);
		if (!like) {
			Fail(table, "is like '" + table.like + "', which isn't there");
		}
		// Replaces the fields of the table's own body, but leaves its keys alone.
		table.fields = like->fields;
		for (const Field& resized : table.resized) {
			const auto field = std::find_if(table.fields.begin(), table.fields.end(),
											[&](const Field& field) { return field.name == resized.name; });
			if (field == table.fields.end()) {
				Fail(table, "has no field '" + resized.name + "'");
			}
			field->count = resized.count;
		}
	}

	void LinkField(const Table& table, Field& field) const {
		if (!field.shape.empty()) {
			const Table* shape = _schema.Find(field.shape);
			if (!shape || shape->kind != Table::Kind::Struct) {
				Fail(table, "has a field of the unknown type '" + field.shape + "'");
			}
			// Each field gets its own copy of the struct's members, so that its size can be summed
			// without the schema. The loop below links that copy, including structs within it.
			field.members = shape->fields;
		}
		if (!field.target.empty() && !_schema.Find(field.target)) {
			Fail(table, "has a field '" + field.name + "' for keys of '" + field.target + "', which isn't there");
		}
		if (!field.target.empty()) field.targetRecord = _schema.Find(field.target)->Record();
		for (Field& member : field.members) {
			LinkField(table, member);
		}
	}

	// One-byte fields must form the tail of a row, because RowBytes pads just once for all of
	// them. An array of bytes doesn't count as one of them and so can't follow one.
	void Check(const Table& table) const {
		bool byteSeen = false;
		for (const Field& field : table.fields) {
			if (byteSeen && !field.IsSingleByte()) {
				Fail(table, "has one-byte fields before '" + field.name + "': they go to the end");
			}
			byteSeen |= field.IsSingleByte();
		}
		if (table.byUid && (table.fields.empty() || table.fields[0].name != "uid")) {
			Fail(table, "must begin with its uid");
		}
	}

	Schema& _schema;
};
} // namespace

std::string Upper(std::string_view text) {
	std::string upper(text);
	std::transform(upper.begin(), upper.end(), upper.begin(), ::toupper);
	return upper;
}

// Everything but a bool or a byte takes four bytes, a string too. A field of a shared struct has
// no members, and so no size, until it is linked.
int Field::ElementBytes() const {
	if (type != Type::Struct) {
		return type == Type::Bool || type == Type::Byte ? 1 : 4;
	}
	int bytes = 0;
	for (const Field& member : members) {
		bytes += member.Bytes();
	}
	return bytes;
}

std::string Table::Record() const { return kind == Kind::Table ? Upper(name) : name; }

int Table::PaddingBytes() const {
	const auto bytes =
		std::count_if(fields.begin(), fields.end(), [](const Field& field) { return field.IsSingleByte(); });
	// Five one-byte fields need 3 more bytes; the outer remainder turns the 4 that none or four of
	// them would give into 0.
	return int((4 - bytes % 4) % 4);
}

int Table::RowBytes() const {
	int bytes = PaddingBytes();
	for (const Field& field : fields) {
		bytes += field.Bytes();
	}
	return bytes;
}

// Gives null for an unknown name. The pointer holds only as long as the list of tables isn't
// changed.
const Table* Schema::Find(std::string_view name) const {
	const auto found = byName.find(name);
	return found == byName.end() ? nullptr : &tables[found->second];
}

Schema ReadSchema(const fs::path& folder) {
	Schema schema;
	for (const fs::path& file : SourceFiles::Below(folder, ".schema")) {
		SchemaFile(file, schema.tables).Read();
	}
	// The suffix matters where one name begins another: '_' sorts after capitals and digits but
	// before small letters, so EventList comes before Event, but Item before Items.
	std::sort(schema.tables.begin(), schema.tables.end(),
			  [](const Table& a, const Table& b) { return a.name + "_accessor" < b.name + "_accessor"; });
	// The index stores positions, so it can be built only after the sort. Tables, enums, structs
	// and labels share one set of names.
	for (size_t i = 0; i < schema.tables.size(); i++) {
		const Table& table = schema.tables[i];
		if (!schema.byName.emplace(table.name, i).second) {
			throw std::runtime_error(table.Where() + ": a second " + table.name);
		}
	}
	SchemaLinker(schema).Link();
	return schema;
}

// Goes by the keys as they are now: after ReadLabels, those of MsgId include the labels from the
// list.
std::vector<Key> FixedLabels(const Schema& schema) {
	std::vector<Key> labels;
	for (const Table& table : schema.tables) {
		if (table.kind != Table::Kind::Labels && table.name != "MsgId") continue;
		labels.insert(labels.end(), table.keys.begin(), table.keys.end());
	}
	return labels;
}

void ReadLabels(Schema& schema, const fs::path& list) {
	std::ifstream lines(list);
	const auto texts = schema.byName.find("MsgId");
	if (!lines || texts == schema.byName.end()) throw std::runtime_error("no list of texts: " + list.string());
	Table& table = schema.tables[texts->second];
	for (Key text; lines >> text.name >> text.value;) {
		// A name that the schema has already numbered keeps its number, and the one in the list is
		// ignored.
		if (table.values.emplace(text.name, text.value).second) table.keys.push_back(text);
	}
	table.hasOthers = false;
}
