/*
 * Runs the Lua files that hold the rows and packs every table into a file of bytes, with a text
 * index beside them. PackTables makes one TablePacker for each table, lets it read its files, and
 * only then fills gaps and checks references, since a row may name one that is read later. In a
 * packer, a call of Row in Lua leads through NameRow and ReadRow to ReadFields, which writes
 * values straight into the row's bytes. Texts are kept there as places in a list until Pack turns
 * them into offsets.
 */
#include "tools/tables/Packer.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <limits>
#include <map>
#include <memory>
#include <set>
#include <unordered_map>

#include <fmt/format.h>
#include <lauxlib.h>
#include <lua.h>
#include <lualib.h>

#include "tools/tables/Files.h"
#include "tools/tables/Schema.h"

namespace {
// The texts of a file, each once, at offsets from the file's start.
class TextArea {
public:
	static constexpr uint32_t START = 48;

	// The offset is that of the end so far, and emplace drops it if the text is known. If the
	// first text is "ab", it gets 48 and the next new one 51, after the closing zero.
	uint32_t Add(const std::string& text) {
		const auto [known, isNew] = _offsets.emplace(text, uint32_t(START + _bytes.size()));
		if (isNew) _bytes.append(text).push_back('\0');
		return known->second;
	}
	// Fills up to a multiple of four, so that the rows start on one. The outer remainder turns 4
	// into 0 when nothing is missing.
	std::string Finish() const { return _bytes + std::string((4 - _bytes.size() % 4) % 4, '\0'); }

private:
	std::string _bytes;
	std::unordered_map<std::string, uint32_t> _offsets;
};

struct PackedRow {
	std::string bytes;
	std::string where; // file and line; empty for a row that isn't written
};

// A field that names a row of another table, to be looked up once all tables are read.
struct Reference {
	std::string where;
	const Table* target;
	int64_t key;
};

class TablePacker {
public:
	TablePacker(const Schema& schema, const Table& table, std::vector<Reference>& references)
		: _schema(schema), _table(table), _references(references), _initial(table.RowBytes(), '\0') {
		size_t offset = 0;
		// Has to come before the rows, which start as copies of _initial. Each key of the schema
		// then gets its row, even if no file writes it.
		Initialise(table.fields, offset);
		for (const Key& key : table.keys) {
			NewRow(key.value);
		}
	}

	void Read(const fs::path& path, const fs::path& tables) {
		_path = path.string();
		lua_State* lua = luaL_newstate();
		// Closes the state however this method is left, by an exception too.
		const std::unique_ptr<lua_State, void (*)(lua_State*)> closed(lua, lua_close);
		luaL_openlibs(lua);
		// What several tables are made from lies in one place: require 'shared/Crops'.
		lua_getglobal(lua, "package");
		// A new list of searchers with a single entry: require looks only where FindShared does,
		// not along Lua's own paths.
		lua_newtable(lua);
		lua_pushstring(lua, tables.c_str());
		lua_pushcclosure(lua, FindShared, 1);
		lua_rawseti(lua, -2, 1);
		lua_setfield(lua, -2, "searchers");
		lua_pop(lua, 1);
		// Lists that texts and models read too name each other as content does: Include 'goods/Crops'.
		luaL_dostring(lua, "function Include(name) return (require(name)) end");
		lua_pushstring(lua, tables.parent_path().c_str());
		lua_pushcclosure(lua, Exists, 1);
		lua_setglobal(lua, "Exists");
		*static_cast<TablePacker**>(lua_getextraspace(lua)) = this;
		// Lua wants a plain function without captures, so Self fetches the packer from the state's
		// extra space, where the line above has put it.
		lua_register(lua, "Row", [](lua_State* lua) { return Self(lua).NameRow(lua); });
		// Every table and enumeration is there by its name, and gives the numbers of its keys.
		lua_pushglobaltable(lua);
		// The metatable is asked only for globals that don't exist. Lua's libraries thus win over
		// a table of the same name, and a misspelt global is an error instead of nil.
		lua_newtable(lua);
		lua_pushcfunction(lua, [](lua_State* lua) { return Self(lua).PushKeys(lua); });
		lua_setfield(lua, -2, "__index");
		lua_setmetatable(lua, -2);
		lua_pop(lua, 1);
		// Both calls leave their error on top of the stack. It can be a value that isn't text, for
		// which lua_tostring gives null.
		if (Load(lua, _path) != LUA_OK || lua_pcall(lua, 0, 0, 0) != LUA_OK) {
			const char* message = lua_tostring(lua, -1);
			throw std::runtime_error(message ? message : _path + ": can't be read");
		}
	}

	// A row's number is its place: what nobody wrote in between holds the fields' first values.
	void FillGaps() {
		if (!_table.byUid) {
			const int64_t last = _rows.empty() ? -1 : _rows.rbegin()->first;
			// Runs down from the highest row. Without keys it starts at the expected count if that
			// is higher: of 10 rows with only 0 to 3 written, 4 to 9 are added. NewRow leaves
			// alone what is there.
			for (int64_t i = std::max<int64_t>(last, _table.keys.empty() ? _table.expectedRows - 1 : 0); i >= 0; i--) {
				NewRow(i);
			}
		}
		// An expected count of 0 allows any number.
		if (_table.expectedRows && int(_rows.size()) != _table.expectedRows) {
			throw std::runtime_error(fmt::format("{}: {} has {} rows, not {}", _table.Where(), _table.name,
												 _rows.size(), _table.expectedRows));
		}
	}

	bool Has(int64_t key) const { return _rows.contains(key); }

	std::string Pack() const {
		TextArea texts;
		texts.Add(_table.name);
		// The group's name counts from the start of the texts, unlike the texts in rows, which
		// count from the start of the file.
		const uint32_t groupName = texts.Add(fs::path(_table.file).stem().string()) - TextArea::START;
		std::string rows;
		for (const int64_t key : Order()) {
			// A copy, since Index still needs the places in _texts that the loop below replaces by
			// offsets.
			std::string row = _rows.at(key).bytes;
			CheckDivisors(_rows.at(key));
			// Texts get their places now, in the order of the rows: the same rows give the same bytes.
			for (const size_t offset : _textFields) {
				// A 0 is an empty text and stays 0; other places count from 1.
				if (const uint32_t text = Load(&row[offset])) Store(&row[offset], texts.Add(_texts[text - 1]));
			}
			rows += row;
		}
		const std::string area = texts.Finish();
		const uint32_t start = uint32_t(TextArea::START + area.size());
		const uint32_t end = uint32_t(start + rows.size());
		const uint32_t header[] = {uint32_t(_rows.size()),
								   uint32_t(_initial.size()),
								   TextArea::START,
								   uint32_t(area.size()),
								   start,
								   uint32_t(rows.size()),
								   end,
								   0,
								   end,
								   0,
								   groupName,
								   0};
		static_assert(sizeof header == TextArea::START);
		return std::string(reinterpret_cast<const char*>(header), sizeof header) + area + rows;
	}

	// A line for every text and every reference of every row, as Packer.h shows it.
	std::string Index() const {
		std::string index;
		for (const auto& [key, row] : _rows) {
			// IndexFields moves this pointer on through the whole row.
			const char* bytes = row.bytes.data();
			IndexFields(_table.fields, _table.name + '\t' + NameOf(_table, key) + '\t', bytes, index);
		}
		return index;
	}

private:
	static constexpr int64_t MOST_ROWS = 100000; // a uid given for a row's number would fill the disk

	static TablePacker& Self(lua_State* lua) { return **static_cast<TablePacker**>(lua_getextraspace(lua)); }

	static int Load(lua_State* lua, const std::string& path) {
		const std::string text = SourceFiles::Read(path);
		// The @ makes Lua report errors with the file's name and line, and "t" refuses precompiled
		// chunks.
		return luaL_loadbufferx(lua, text.data(), text.size(), ("@" + path).c_str(), "t");
	}

	// Looks for a required file in the tables' folder, which it has as an upvalue, and in the one above.
	static int FindShared(lua_State* lua) {
		const fs::path tables = lua_tostring(lua, lua_upvalueindex(1));
		const std::string file = std::string(luaL_checkstring(lua, 1)) + ".lua";
		// The tables' own folder comes first and wins if both have the file.
		for (const fs::path& path : {tables / file, tables.parent_path() / file}) {
			if (fs::exists(path)) return Load(lua, path.string()) == LUA_OK ? 1 : lua_error(lua);
			// A file that appears here later would be found before the next one, so its absence is
			// noted as well.
			Depfile::Note(path);
		}
		return luaL_error(lua, "there is no '%s'", file.c_str());
	}

	// Exists 'ui/screens/MainMenu': whether content, whose folder is the upvalue, has that Lua file.
	static int Exists(lua_State* lua) {
		const fs::path content = lua_tostring(lua, lua_upvalueindex(1));
		const fs::path path = content / (std::string(luaL_checkstring(lua, 1)) + ".lua");
		// The answer changes when a file comes or goes, so it is the folder that is noted.
		Depfile::Note(path.parent_path());
		lua_pushboolean(lua, fs::exists(path));
		return 1;
	}

	// The row of a key, which holds the fields' first values unless it is there already.
	PackedRow& NewRow(int64_t key) {
		// Emplace keeps a row that exists, so this serves both to make rows and to find them. The
		// reference stays good while others are added, because a map doesn't move its entries.
		const auto [row, isNew] = _rows.emplace(key, PackedRow{_initial, ""});
		// The first field of a table by uid is the uid itself, so it lies at the row's start.
		if (isNew && _table.byUid) Store(row->second.bytes.data(), uint32_t(key));
		return row->second;
	}

	// Rows by number stand at their number. Rows by uid stand as the schema lists their keys, since the
	// first one also stands in for unknown uids: that is why None comes first.
	std::vector<int64_t> Order() const {
		std::vector<int64_t> order;
		std::set<int64_t> listed;
		// With keys listed as 0, 500, 20 and another row 7, the order is 0, 500, 20, 7. Rows by
		// number skip this and come in the order of the map.
		if (_table.byUid) {
			for (const Key& key : _table.keys) {
				order.push_back(key.value);
				listed.insert(key.value);
			}
		}
		for (const auto& [key, row] : _rows) {
			if (!listed.contains(key)) {
				order.push_back(key);
			}
		}
		return order;
	}

	static std::string NameOf(const Table& table, int64_t value) {
		const auto key = std::ranges::find(table.keys, value, &Key::value);
		return key == table.keys.end() ? std::to_string(value) : key->name;
	}

	void IndexFields(const std::vector<Field>& fields, const std::string& row, const char*& bytes,
					 std::string& index) const {
		for (const Field& field : fields) {
			for (int i = 0; i < std::max(field.count, 1); i++) {
				if (field.type == Type::Struct) {
					IndexFields(field.members, row, bytes, index);
					continue;
				}
				// Read for every field, whether or not it gets a line, because the pointer has to
				// pass over it.
				const int32_t value = field.ElementBytes() == 1 ? uint8_t(*bytes) : int32_t(Load(bytes));
				bytes += field.ElementBytes();
				if (field.type == Type::String && value) {
					index += fmt::format("{}{}\t\t{}\n", row, field.name, _texts[size_t(value) - 1]);
				} else if (!field.target.empty() && (i == 0 || value != Initial(field))) {
					// A list names its first element always, but further ones only where they
					// differ from the first value, so unused places don't fill the index.
					const std::string name = NameOf(*_schema.Find(field.target), value);
					index += fmt::format("{}{}\t{}\t{}\n", row, field.name, field.target, name);
				}
			}
		}
	}

	// Row 'Seed_Ags_01' { … }, Row(12) { … }, or Row { … } for the number after the last one.
	int NameRow(lua_State* lua) {
		if (lua_istable(lua, 1)) {
			// Row with braces alone has no key to wait for, so the row is read at once.
			_key = _next;
			return ReadRow(lua);
		}
		int isNumber = 0;
		_key = lua_tointegerx(lua, 1, &isNumber);
		// The type decides and not isNumber, since Lua also converts a text like '12' to a number.
		// Such a text is looked up as a key's name.
		if (lua_type(lua, 1) == LUA_TSTRING) {
			const std::string name = lua_tostring(lua, 1);
			const auto known = _table.values.find(name);
			if (known == _table.values.end()) {
				luaL_error(lua, "%s has no key '%s'", _table.name.c_str(), name.c_str());
			}
			_key = known->second;
		} else if (!isNumber || _key < 0 || _key > std::numeric_limits<int32_t>::max()) {
			luaL_error(lua, "Row wants a key's name or number");
		} else if (!_table.byUid && _key >= MOST_ROWS) {
			// FillGaps would make every row below this number.
			luaL_error(lua, "%s counts its rows from 0, and %d is too many", _table.name.c_str(), int(_key));
		}
		// Row 'name' { … } is two calls in Lua. The first leaves the key in _key and returns this
		// function, which then gets the braces.
		lua_pushcfunction(lua, [](lua_State* lua) { return Self(lua).ReadRow(lua); });
		return 1;
	}

	int ReadRow(lua_State* lua) {
		luaL_checktype(lua, 1, LUA_TTABLE);
		// Gives file and line of the Lua code that made the call, ready to stand before a message.
		luaL_where(lua, 1);
		_where = lua_tostring(lua, -1);
		lua_pop(lua, 1);
		PackedRow& row = NewRow(_key);
		// A row made for a key or a gap has no place yet, so only one that a file wrote is
		// refused.
		if (!row.where.empty()) {
			luaL_error(lua, "row %d is written a second time; first at %s", int(_key), row.where.c_str());
		}
		row.where = _where;
		// Kept from file to file, so a table spread over several goes on counting.
		_next = _key + 1;
		lua_settop(lua, 1);
		ReadFields(lua, _table.fields, row.bytes.data(), _table.name);
		return 0;
	}

	// Reads the Lua table on top of the stack.
	void ReadFields(lua_State* lua, const std::vector<Field>& fields, char* bytes, const std::string& name) {
		for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) {
			// Checked before lua_tostring, which would turn a number into text in place and
			// confuse lua_next.
			if (lua_type(lua, -2) != LUA_TSTRING) {
				Fail(lua, name, "wants its fields by name");
			}
			const std::string key = lua_tostring(lua, -2);
			const auto field =
				std::find_if(fields.begin(), fields.end(), [&](const Field& f) { return f.name == key; });
			// The uid comes from Row's key, so it can't be written as a field.
			if (field == fields.end() || (_table.byUid && &*field == &_table.fields[0])) {
				Fail(lua, name, "has no field '" + key + "' to write");
			}
			char* at = bytes;
			// A field starts after the sizes of those before it, the same order in which
			// Initialise lays them out.
			for (auto before = fields.begin(); before != field; ++before) {
				at += before->Bytes();
			}
			ReadValue(lua, *field, at, name + "." + key);
		}
	}

	void ReadValue(lua_State* lua, const Field& field, char* bytes, const std::string& name) {
		if (field.count == 0) {
			ReadElement(lua, field, bytes, name);
			return;
		}
		if (!lua_istable(lua, -1)) {
			Fail(lua, name, fmt::format("wants a list of up to {} values", field.count));
		}
		for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) {
			// Keys that aren't whole numbers become 0 and so fail the test below. Places left out
			// keep their first value.
			const lua_Integer index = lua_isinteger(lua, -2) ? lua_tointeger(lua, -2) : 0;
			if (index < 1 || index > field.count) {
				Fail(lua, name, fmt::format("has only the places 1 to {}", field.count));
			}
			// Lua counts from 1: place 3 of a list of four-byte values starts at byte 8.
			ReadElement(lua, field, bytes + (index - 1) * field.ElementBytes(), name);
		}
	}

	void ReadElement(lua_State* lua, const Field& field, char* bytes, const std::string& name) {
		const int type = lua_type(lua, -1);
		if (field.type == Type::Struct) {
			if (type != LUA_TTABLE) {
				Fail(lua, name, "wants its fields in braces");
			}
			ReadFields(lua, field.members, bytes, name);
			return;
		}
		if (field.type == Type::String) {
			if (type != LUA_TSTRING) {
				Fail(lua, name, "wants a text");
			}
			if (const std::string text = lua_tostring(lua, -1); text.empty()) {
				Store(bytes, 0u);
			} else {
				_texts.push_back(text);
				// The place is taken after adding, so the first text gets 1 and 0 stays free for
				// the empty one.
				Store(bytes, uint32_t(_texts.size()));
			}
			return;
		}
		if (field.type == Type::Float) {
			// Tested as a float, because 1e39 is finite in Lua but infinite once stored.
			if (type != LUA_TNUMBER || !std::isfinite(float(lua_tonumber(lua, -1)))) {
				Fail(lua, name, "wants a number");
			}
			Store(bytes, float(lua_tonumber(lua, -1)));
			return;
		}
		// True and false count as 1 and 0, for whole-number fields too.
		int isInteger = type == LUA_TBOOLEAN;
		int64_t value = isInteger ? lua_toboolean(lua, -1) : 0;
		if (type == LUA_TNUMBER) {
			// Accepts 2.0 as 2, while 2.5 clears isInteger and is refused below.
			value = lua_tointegerx(lua, -1, &isInteger);
		} else if (type == LUA_TSTRING && !field.target.empty()) {
			const Table& target = *_schema.Find(field.target);
			const std::string key = lua_tostring(lua, -1);
			const auto known = target.values.find(key);
			if (known == target.values.end()) {
				Fail(lua, name, field.target + " has no key '" + key + "'");
			}
			value = known->second;
			isInteger = true;
		}
		const int64_t lowest = field.type == Type::Int ? std::numeric_limits<int32_t>::min() : 0;
		const int64_t highest = field.type == Type::Int    ? std::numeric_limits<int32_t>::max()
								: field.type == Type::Uint ? std::numeric_limits<uint32_t>::max()
								: field.type == Type::Byte ? 255
														   : 1;
		if (!isInteger || value < lowest || value > highest) {
			Fail(lua, name, fmt::format("wants a whole number from {} to {}", lowest, highest));
		}
		// The first value may name no row at all, and a target with hasOthers isn't looked up. The
		// rest waits in the list until all tables are read.
		if (!field.target.empty() && value != Initial(field) && !_schema.Find(field.target)->hasOthers) {
			_references.push_back({_where + name, _schema.Find(field.target), value});
		}
		// Int and Uint take four bytes, Byte and Bool one.
		if (highest > 255) {
			Store(bytes, uint32_t(value));
		} else {
			*bytes = char(value);
		}
	}

	void CheckDivisors(const PackedRow& row) const {
		for (const auto& [offset, name] : _divisors) {
			// The shift drops the sign, the only bit set in -0.0.
			if (Load(&row.bytes[offset]) << 1 == 0) { // also catches -0.0
				throw std::runtime_error((row.where.empty() ? _table.Where() + ": " + _table.name + "." : row.where) +
										 name + " is 0, and readers divide by it");
			}
		}
	}

	static uint32_t Load(const char* bytes) {
		uint32_t value;
		// Copied, since a value in the bytes may lie at an address that a direct read doesn't
		// allow.
		memcpy(&value, bytes, 4);
		return value;
	}
	template <class T>
	static void Store(char* bytes, T value) {
		static_assert(sizeof value == 4);
		memcpy(bytes, &value, 4);
	}

	int64_t Initial(const Field& field) const {
		if (field.initial.empty()) {
			return 0;
		}
		if (!field.target.empty()) {
			const auto& values = _schema.Find(field.target)->values;
			// A first value is tried as a key's name and then as a number; stoll throws if it is
			// neither.
			if (const auto known = values.find(field.initial); known != values.end()) {
				return known->second;
			}
		}
		return std::stoll(field.initial);
	}

	// The fields' first values, one after another.
	void Initialise(const std::vector<Field>& fields, size_t& offset) {
		for (const Field& field : fields) {
			for (int i = 0; i < std::max(field.count, 1); i++) {
				if (field.type == Type::Struct) {
					Initialise(field.members, offset);
					continue;
				}
				char* bytes = _initial.data() + offset;
				// Noted for each element of a list and each member of a struct, so Pack needs no
				// knowledge of the fields.
				if (field.type == Type::String) _textFields.push_back(offset);
				if (field.isDivisor) _divisors.emplace_back(offset, field.name);
				offset += size_t(field.ElementBytes());
				if (field.initial.empty()) {
					// The row began as zeros, so nothing is left to do.
					continue;
				}
				if (field.type == Type::Float) {
					Store(bytes, std::stof(field.initial));
				} else if (field.type == Type::Int || field.type == Type::Uint) {
					Store(bytes, uint32_t(Initial(field)));
				} else {
					throw std::runtime_error(_table.file + ": only numbers have a first value, not " + field.name);
				}
			}
		}
	}

	// The keys of the table that a global name names.
	int PushKeys(lua_State* lua) {
		// The metatable's function gets the globals first and the missing name second.
		const char* name = luaL_checkstring(lua, 2);
		const Table* table = _schema.Find(name);
		if (!table) {
			return luaL_error(lua, "there is no '%s'", name);
		}
		lua_createtable(lua, 0, int(table->keys.size()));
		for (const Key& key : table->keys) {
			lua_pushinteger(lua, key.value);
			lua_setfield(lua, -2, key.name.c_str());
		}
		// A second metatable, on the keys themselves: an unknown key stops the file with an error
		// instead of giving nil.
		lua_newtable(lua);
		lua_pushstring(lua, name);
		lua_pushcclosure(
			lua,
			[](lua_State* lua) {
				return luaL_error(lua, "%s has no key '%s'", lua_tostring(lua, lua_upvalueindex(1)),
								  luaL_tolstring(lua, 2, nullptr));
			},
			1);
		lua_setfield(lua, -2, "__index");
		lua_setmetatable(lua, -2);
		// One copy becomes a global, so the next use of the name finds it without coming here; the
		// other is the result.
		lua_pushvalue(lua, -1);
		lua_setglobal(lua, name);
		return 1;
	}

	[[noreturn]] void Fail(lua_State* lua, const std::string& name, const std::string& what) const {
		// Reads like file:line: Table.field wants a text. Read gets the message back from
		// lua_pcall and throws it on.
		lua_pushstring(lua, (_where + name + " " + what).c_str());
		lua_error(lua);
		std::abort(); // never reached: lua_error throws
	}

	const Schema& _schema;
	const Table& _table;
	std::vector<Reference>& _references;
	std::string _initial;                                  // a row with the fields' first values
	std::vector<size_t> _textFields;                       // offsets of the texts in a row
	std::vector<std::pair<size_t, std::string>> _divisors; // offsets and names of the fields that mustn't be 0
	std::vector<std::string> _texts;                       // rows hold their places in this list, from 1
	std::map<int64_t, PackedRow> _rows;                    // by row number or uid

	std::string _path;
	std::string _where;
	int64_t _key = 0;
	int64_t _next = 0;
};
} // namespace

void PackTables(const Schema& schema, const fs::path& rows, const fs::path& packed) {
	std::vector<Reference> references;
	std::map<const Table*, TablePacker> packers;
	for (const Table& table : schema.tables) {
		if (table.kind == Table::Kind::Table) {
			// Built in place and never moved, so the pointer that Lua holds stays good.
			packers.try_emplace(&table, schema, table, references);
		}
	}
	for (const auto& [subject, file] : LuaFilesByName(rows)) {
		// Shared files hold no table of their own; they run only when another file requires them.
		if (subject == "shared") continue;
		const fs::path path = file.lexically_relative(rows); // subject/Table.lua, or subject/Table/any.lua
		// Takes the second part of the path, whose stem is the table's name for Table.lua and for
		// Table/any.lua alike.
		const auto name = path.has_parent_path() ? std::next(path.begin()) : path.begin();
		const auto packer = packers.find(schema.Find(name->stem().string()));
		if (packer == packers.end()) throw std::runtime_error(file.string() + ": there is no such table");
		const std::string folder = fs::path(packer->first->file).stem().string();
		if (*path.begin() != folder) {
			throw std::runtime_error(fmt::format("{}: its place is the folder {}, since {} describes this table",
												 file.string(), folder, packer->first->file));
		}
		packer->second.Read(file, rows);
	}
	// Comes before the references, because a row that only fills a gap may be named too.
	for (auto& [table, packer] : packers) {
		packer.FillGaps();
	}
	for (const Reference& reference : references) {
		// Only tables with rows have a packer. For other targets, such as enumerations, the value
		// has to be among their keys.
		const auto packer = packers.find(reference.target);
		const auto& keys = reference.target->keys;
		const bool found =
			packer != packers.end()
				? packer->second.Has(reference.key)
				: std::any_of(keys.begin(), keys.end(), [&](const Key& key) { return key.value == reference.key; });
		if (!found) {
			throw std::runtime_error(
				fmt::format("{} names {}, which {} hasn't", reference.where, reference.key, reference.target->name));
		}
	}
	std::string index;
	for (auto& [table, packer] : packers) {
		WriteIfChanged(packed / (table->name + ".bytes"), packer.Pack());
		index += packer.Index();
	}
	WriteIfChanged(packed / "Index.txt", index);
}
