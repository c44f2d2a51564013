/*
 * Runs content files as Lua programs and copies what they make into trees of ContentValue. In a
 * Reader, a free name such as Door becomes a function that makes a call, a table which gathers
 * labels and a body and is also listed in the registry. Run executes the text and picks the file's
 * own calls from that list; Value, ReadCall and ReadTable then copy them off the Lua stack. The
 * values keep file and line, so that the checked getters can say where a mistake stands. A Reader
 * offers the content functions registered by the time it is made.
 */
#include "engine/assets/ContentValue.h"

#include "engine/base/SourceFiles.h"
#include "engine/base/Text.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <stdexcept>
#include <unordered_map>
#include <utility>

#include <lauxlib.h>
#include <lua.h>
#include <lualib.h>

namespace {

std::string& Root() {
	static std::string root = "content";
	return root;
}

std::vector<std::pair<const char*, ContentFunction::Answer>>& Functions() {
	// Made at first use, so that a ContentFunction constructed before main finds it ready.
	static std::vector<std::pair<const char*, ContentFunction::Answer>> functions;
	return functions;
}

// In Lua, a call is a table { [name], [labels], [body], [line] } with a metatable of its own,
// so that Object 'Door' { … } can add a label first and a body then.
constexpr const char* callType = "Call";
// Positions in the call's table, from 1 as in a Lua list. Line has to stay last, since BeginCall
// uses it as the table's size.
enum Slot { Name = 1, Labels, Body, File, Line };

// Object 'Door', Door { … }: calls what Lua knows as a value with __call.
int ExtendCall(lua_State* lua) {
	int kind = lua_type(lua, 2);
	if (kind == LUA_TTABLE && !luaL_testudata(lua, 2, callType)) {
		// A body that is already there stops the file, as 'Door { } { }' would otherwise lose the
		// first one.
		if (lua_rawgeti(lua, 1, Body) != LUA_TNIL) luaL_error(lua, "a second { } after the first");
		lua_pushvalue(lua, 2);
		lua_rawseti(lua, 1, Body);
	} else if (kind == LUA_TSTRING || kind == LUA_TNUMBER) {
		lua_rawgeti(lua, 1, Labels);
		lua_pushvalue(lua, 2);
		// Appends to the labels. A number stays a number here and becomes a text in ReadCall.
		lua_rawseti(lua, -2, lua_Integer(lua_rawlen(lua, -2)) + 1);
	} else {
		luaL_error(lua, "a name or { } expected, not %s", luaL_typename(lua, 2));
	}
	// Returns the same call, so that the next label or body extends it.
	lua_settop(lua, 1);
	return 1;
}

// The first argument turns a free name into a call.
int BeginCall(lua_State* lua) {
	lua_createtable(lua, Line, 0);
	int call = lua_gettop(lua);
	// The upvalue is the name that FreeName was asked for.
	lua_pushvalue(lua, lua_upvalueindex(1));
	lua_rawseti(lua, call, Name);
	lua_newtable(lua);
	lua_rawseti(lua, call, Labels);
	lua_Debug caller;
	// Level 0 is this function and level 1 the code that called it, whose file and line the call
	// gets.
	if (lua_getstack(lua, 1, &caller)) {
		lua_getinfo(lua, "Sl", &caller);
		// Skips the '@' that Load puts before a file's name.
		lua_pushstring(lua, caller.source + 1);
		lua_rawseti(lua, call, File);
		lua_pushinteger(lua, caller.currentline);
		lua_rawseti(lua, call, Line);
	}
	luaL_setmetatable(lua, callType);
	lua_getfield(lua, LUA_REGISTRYINDEX, "calls");
	lua_pushvalue(lua, call);
	// Listed in the order of making, which Run keeps for its result.
	lua_rawseti(lua, -2, lua_Integer(lua_rawlen(lua, -2)) + 1);
	lua_pop(lua, 1);
	// 'Door()' ends here with neither label nor body. Otherwise the first argument goes through
	// ExtendCall, under the same rules as later ones.
	if (lua_isnone(lua, 1)) return 1;
	lua_pushcfunction(lua, ExtendCall);
	lua_pushvalue(lua, call);
	lua_pushvalue(lua, 1);
	lua_call(lua, 2, 1);
	return 1;
}

int FreeName(lua_State* lua) {
	// Lua's __index passes the table first and the missing name second. An undefined name is
	// therefore a function, not nil.
	lua_pushvalue(lua, 2);
	lua_pushcclosure(lua, BeginCall, 1);
	return 1;
}

void Load(lua_State* lua, std::string_view text, const std::string& name) {
	// '@' marks the name as that of a file, which Lua then puts before its messages. The mode 't'
	// takes source text and refuses compiled code.
	if (luaL_loadbufferx(lua, text.data(), text.size(), ("@" + name).c_str(), "t") != LUA_OK) {
		std::string message = lua_tostring(lua, -1);
		lua_pop(lua, 1);
		throw std::runtime_error(message);
	}
}

// Hundreds of models include the same few kits, so each text is compiled once.
void LoadFile(lua_State* lua, const std::string& path) {
	struct Compiled {
		std::filesystem::file_time_type written;
		std::string code;
	};
	thread_local std::unordered_map<std::string, Compiled> files; // pictures are read in the background
	Compiled& file = files[path];
	std::error_code none;
	const auto written = std::filesystem::last_write_time(path, none);
	// The compiled code serves as long as the file's time of writing is the same. Empty code means
	// that nothing has been compiled yet.
	if (written == file.written && !file.code.empty()) {
		// This way doesn't go through SourceFiles::Read, so the use of the file is noted here.
		Depfile::Note(path);
		luaL_loadbufferx(lua, file.code.data(), file.code.size(), path.c_str(), "b");
		return;
	}
	Load(lua, SourceFiles::Read(path), path);
	// Reached only if the text compiled; after a mistake in it the next call reads the file again.
	file = {written, {}};
	const lua_Writer append = [](lua_State*, const void* bytes, std::size_t size, void* code) {
		static_cast<std::string*>(code)->append(static_cast<const char*>(bytes), size);
		return 0;
	};
	// Debug information isn't stripped: BeginCall needs file and line from cached code, too.
	lua_dump(lua, append, &file.code, false);
}

int Include(lua_State* lua) {
	std::string name = luaL_checkstring(lua, 1);
	if (name.find("..") != name.npos) luaL_error(lua, "'%s' leaves the content folder", name.c_str());
	lua_getfield(lua, LUA_REGISTRYINDEX, "included");
	// A file included twice runs once for each Reader, and both places get the same value. If it
	// returns nil, nothing is remembered and it runs again.
	if (lua_getfield(lua, -1, name.c_str()) != LUA_TNIL) return 1;
	lua_pop(lua, 1);
	std::string path = Root() + "/" + name + ".lua";
	std::string error;
	try {
		LoadFile(lua, path);
	} catch (const std::exception& caught) {
		error = caught.what();
	}
	// A C++ exception must not pass through Lua's frames, so its message is carried out of the
	// handler and raised as a Lua error.
	if (!error.empty()) luaL_error(lua, "%s", error.c_str());
	lua_call(lua, 0, 1);
	// lua_setfield takes one copy off the stack and leaves the other as the result. The index -3
	// is the table of included files.
	lua_pushvalue(lua, -1);
	lua_setfield(lua, -3, name.c_str());
	return 1;
}

// Goes through a table in the order of its keys, numbers first. Lua's own order differs from run to run, and with it
// the numbers that texts get and the order in which objects come into the world.
constexpr std::string_view orderedPairs = R"(
local next, type, sort = next, type, table.sort
local function Before(a, b)
	local kind, other = type(a), type(b)
	if kind ~= other then return kind < other end
	return (kind == 'number' or kind == 'string') and a < b
end
return function(list)
	local keys = {}
	for key in next, list do keys[#keys + 1] = key end
	sort(keys, Before)
	local i = 0
	return function()
		i = i + 1
		local key = keys[i]
		if key ~= nil then return key, list[key] end
	end
end)";

// Hands the answer of a content function to Lua, leaving one value on the stack. Of a table the
// list items go over, not the named fields; kinds without a case become nil.
void Push(lua_State* lua, const ContentValue& value) {
	switch (value.kind) {
	case ContentValue::Kind::Number:
		lua_pushnumber(lua, value.number);
		break;
	case ContentValue::Kind::Text:
		lua_pushlstring(lua, value.text.data(), value.text.size());
		break;
	case ContentValue::Kind::Table:
		lua_createtable(lua, int(value.items.size()), 0);
		for (std::size_t i = 0; i < value.items.size(); i++) {
			Push(lua, value.items[i]);
			lua_rawseti(lua, -2, lua_Integer(i + 1));
		}
		break;
	default:
		lua_pushnil(lua);
	}
}

// Lua's memory while a file is read. Nothing is given back before the end, when all of it goes at once, which is much
// quicker than piece by piece. The next file then gets the same blocks, which the system has at hand.
class Arena {
public:
	~Arena() {
		for (Block& block : _blocks) {
			if (block.size == USUAL && Spare().size() < MOST_SPARE) Spare().push_back(std::move(block));
		}
	}

	// Follows Lua's contract for an allocator: a new size of 0 frees, which does nothing here.
	// Shrinking keeps the piece where it is, and growing copies it and abandons the old one.
	static void* Change(void* arena, void* piece, std::size_t size, std::size_t newSize) {
		if (newSize == 0) return nullptr;
		// Without a piece, Lua passes the kind of the new object as the size, so the size counts
		// only when there is a piece.
		if (piece && newSize <= size) return piece;
		void* larger = static_cast<Arena*>(arena)->Take(newSize);
		if (piece) std::memcpy(larger, piece, size);
		return larger;
	}

private:
	void* Take(std::size_t size) {
		constexpr std::size_t alignment = alignof(std::max_align_t);
		// Rounds up to the alignment: with 16, a request for 20 bytes takes (20 + 15) / 16 * 16 =
		// 32. This keeps the next piece aligned as well.
		size = (size + alignment - 1) / alignment * alignment;
		if (size > _left) {
			// What was left of the previous block stays unused. A piece larger than USUAL gets a
			// block of its own size.
			AddBlock(std::max(size, USUAL));
			_left = _blocks.back().size;
			_next = _blocks.back().bytes.get();
		}
		_left -= size;
		return std::exchange(_next, _next + size);
	}

	void AddBlock(std::size_t size) {
		// Spare blocks have exactly the usual size, so a larger request can't be met from them.
		if (size > USUAL || Spare().empty()) {
			_blocks.push_back({std::make_unique_for_overwrite<std::byte[]>(size), size});
		} else {
			_blocks.push_back(std::move(Spare().back()));
			Spare().pop_back();
		}
	}

	struct Block {
		std::unique_ptr<std::byte[]> bytes;
		std::size_t size;
	};
	// 256 KiB a block, so at most 16 * 256 KiB = 4 MiB stay spare for each thread.
	static constexpr std::size_t USUAL = 256 << 10, MOST_SPARE = 16;
	static std::vector<Block>& Spare() {
		// By thread, so that files read at the same time in different threads share no blocks.
		thread_local std::vector<Block> blocks;
		return blocks;
	}

	std::vector<Block> _blocks;
	std::byte* _next = nullptr;
	std::size_t _left = 0;
};

class Reader {
public:
	Reader() : _lua(lua_newstate(Arena::Change, &_memory)) {
		lua_gc(_lua, LUA_GCSTOP); // hardly anything is garbage before the file has been read
		for (const char* library : {"math", "string", "table"}) {
			lua_CFunction open = library[0] == 'm' ? luaopen_math : library[0] == 's' ? luaopen_string : luaopen_table;
			luaL_requiref(_lua, library, open, true);
			lua_pop(_lua, 1);
		}
		// Leaves the table of globals on the stack, where the settings below find it until it is
		// popped.
		luaL_requiref(_lua, "_G", luaopen_base, true);
		// Without a value these are free names like others: print 'x' makes a call named print and
		// writes nothing.
		for (const char* unsafe : {"dofile", "loadfile", "load", "collectgarbage", "print"}) {
			lua_pushnil(_lua);
			lua_setfield(_lua, -2, unsafe);
		}
		// Replaces Lua's pairs. The text takes table.sort as it runs, so the libraries must be
		// open by now.
		Load(_lua, orderedPairs, "pairs");
		lua_call(_lua, 0, 1);
		lua_setfield(_lua, -2, "pairs");
		lua_pushcfunction(_lua, Include);
		lua_setfield(_lua, -2, "Include");
		for (std::size_t i = 0; i < Functions().size(); i++) {
			// The functions hold the reader's address, so it must stay where it is; hence it can't
			// be copied.
			lua_pushlightuserdata(_lua, this);
			lua_pushinteger(_lua, lua_Integer(i));
			lua_pushcclosure(_lua, AskEngine, 2);
			lua_setfield(_lua, -2, Functions()[i].first);
		}
		// The metatable of the globals: a name that has no value goes to FreeName.
		lua_createtable(_lua, 0, 1);
		lua_pushcfunction(_lua, FreeName);
		lua_setfield(_lua, -2, "__index");
		lua_setmetatable(_lua, -2);
		lua_pop(_lua, 1);

		luaL_newmetatable(_lua, callType);
		lua_pushcfunction(_lua, ExtendCall);
		lua_setfield(_lua, -2, "__call");
		lua_pop(_lua, 1);
		for (const char* list : {"calls", "included"}) {
			lua_newtable(_lua);
			lua_setfield(_lua, LUA_REGISTRYINDEX, list);
		}
	}
	Reader(const Reader&) = delete;

	std::vector<ContentValue> Run(std::string_view text, const std::string& name, std::string_view arguments = {}) {
		Load(_lua, text, name);
		// The position of the compiled file on the stack. What lies above it at the call are its
		// arguments.
		const int file = lua_gettop(_lua);
		if (!arguments.empty()) {
			// '{length=3}' is run as 'return {length=3}', and the file receives the table as
			// '...'.
			Load(_lua, "return " + std::string(arguments), name);
			Call(0, LUA_MULTRET);
		}
		Call(lua_gettop(_lua) - file, 1);
		std::vector<ContentValue> values;
		// A returned call is the whole result; others that the file has made are then left out.
		if (IsCall(-1)) {
			values.push_back(Value(lua_gettop(_lua), {}));
			return values;
		}

		// A call that stands in another one's body was made on its own, too: it isn't one of the file's own.
		lua_getfield(_lua, LUA_REGISTRYINDEX, "calls");
		int calls = lua_gettop(_lua);
		lua_newtable(_lua);
		_inner = lua_gettop(_lua);
		// The first round marks the calls found in bodies and the second takes the rest. In 'Scene
		// { Door { } }' Door is listed first, but it is marked through Scene's body, so the result
		// is Scene alone.
		for (lua_Integer i = 1, count = lua_Integer(lua_rawlen(_lua, calls)); i <= count; i++) {
			lua_rawgeti(_lua, calls, i);
			lua_rawgeti(_lua, -1, Body);
			MarkInner(lua_gettop(_lua));
			lua_pop(_lua, 2);
		}
		for (lua_Integer i = 1, count = lua_Integer(lua_rawlen(_lua, calls)); i <= count; i++) {
			lua_rawgeti(_lua, calls, i);
			lua_pushvalue(_lua, -1);
			if (lua_rawget(_lua, _inner) == LUA_TNIL) values.push_back(Value(calls + 2, {}));
			// Keeps the list and the marks and removes the call just read.
			lua_settop(_lua, calls + 1);
		}
		return values;
	}

private:
	void Call(int arguments, int results) {
		// Turns a Lua error into an exception, so that callers deal with one kind of failure.
		if (lua_pcall(_lua, arguments, results, 0) != LUA_OK) throw std::runtime_error(lua_tostring(_lua, -1));
	}

	// Runs a ContentFunction. Its upvalues are the reader and the function's number.
	static int AskEngine(lua_State* lua) {
		Reader& reader = *static_cast<Reader*>(lua_touserdata(lua, lua_upvalueindex(1)));
		const ContentFunction::Answer answer = Functions()[std::size_t(lua_tointeger(lua, lua_upvalueindex(2)))].second;
		std::string error;
		try {
			std::vector<ContentValue> arguments;
			// The count is taken before the loop, while the stack holds nothing but the arguments.
			for (int i = 1, count = lua_gettop(lua); i <= count; i++) arguments.push_back(reader.Value(i, {}));
			Push(lua, answer(arguments));
			return 1;
		} catch (const std::exception& caught) {
			error = caught.what();
		}
		return luaL_error(lua, "%s", error.c_str());
	}

	bool IsCall(int index) {
		// Without a metatable Lua pushes nothing, so there is nothing to pop on this way.
		if (!lua_getmetatable(_lua, index)) return false;
		luaL_getmetatable(_lua, callType);
		bool same = lua_rawequal(_lua, -1, -2);
		lua_pop(_lua, 2);
		return same;
	}

	void MarkInner(int index) {
		if (!lua_istable(_lua, index)) return;
		// A level takes two places on the stack, key and value, so a table that contains itself is
		// stopped after about 200 levels.
		if (lua_gettop(_lua) > deepest || !lua_checkstack(_lua, 8))
			throw std::runtime_error("a table nested too deeply");
		// The search ends at a call: it is in the list itself, and Run goes through its body in
		// its turn.
		if (IsCall(index)) {
			lua_pushvalue(_lua, index);
			lua_pushboolean(_lua, true);
			lua_rawset(_lua, _inner);
			return;
		}
		// The pop removes the value and leaves the key, from which lua_next goes on.
		for (lua_pushnil(_lua); lua_next(_lua, index); lua_pop(_lua, 1)) MarkInner(lua_gettop(_lua));
	}

	ContentValue Value(int index, const ContentValue& source) {
		ContentValue value;
		// Plain values have no place of their own in Lua, so they report that of the call around
		// them.
		value.file = source.file;
		value.line = source.line;
		if (lua_gettop(_lua) > deepest || !lua_checkstack(_lua, 8)) value.Fail("a table nested too deeply");
		switch (lua_type(_lua, index)) {
		case LUA_TBOOLEAN:
			value.kind = ContentValue::Kind::Boolean;
			// A switch is kept as 0 or 1.
			value.number = lua_toboolean(_lua, index);
			break;
		case LUA_TNUMBER:
			value.kind = ContentValue::Kind::Number;
			value.number = lua_tonumber(_lua, index);
			break;
		case LUA_TSTRING:
			value.kind = ContentValue::Kind::Text;
			value.text = Text(index);
			break;
		case LUA_TTABLE:
			if (IsCall(index)) {
				ReadCall(index, value);
			} else {
				value.kind = ContentValue::Kind::Table;
				ReadTable(index, value);
			}
			break;
		case LUA_TFUNCTION:
			// A free name that was used without being called, as in 'color = Red', is still
			// BeginCall with the name as its upvalue. This gives a clearer message than that a
			// function can't stand here.
			if (lua_tocfunction(_lua, index) == BeginCall && lua_getupvalue(_lua, index, 1)) {
				value.Fail("unknown name '" + Text(-1) + "'");
			}
			[[fallthrough]];
		default:
			value.Fail(std::string("a ") + luaL_typename(_lua, index) + " can't stand here");
		}
		return value;
	}

	void ReadCall(int index, ContentValue& value) {
		value.kind = ContentValue::Kind::Call;
		int top = lua_gettop(_lua);
		lua_rawgeti(_lua, index, Name);
		value.text = Text(-1);
		lua_rawgeti(_lua, index, File);
		std::string file = lua_isstring(_lua, -1) ? Text(-1) : "?";
		// Values from the same file share one string, and a new one is made where a call comes
		// from another file, such as an included one.
		if (!value.file || *value.file != file) value.file = std::make_shared<std::string>(std::move(file));
		lua_rawgeti(_lua, index, Line);
		value.line = int(lua_tointeger(_lua, -1));
		lua_rawgeti(_lua, index, Labels);
		int labels = lua_gettop(_lua);
		for (lua_Integer i = 1, count = lua_Integer(lua_rawlen(_lua, labels)); i <= count; i++) {
			lua_rawgeti(_lua, labels, i);
			value.labels.push_back(Text(-1));
			lua_pop(_lua, 1);
		}
		// A call without a body keeps empty items and fields.
		if (lua_rawgeti(_lua, index, Body) == LUA_TTABLE) ReadTable(lua_gettop(_lua), value);
		lua_settop(_lua, top);
	}

	void ReadTable(int index, ContentValue& value) {
		lua_Integer count = lua_Integer(lua_rawlen(_lua, index));
		value.items.reserve(count);
		for (lua_Integer i = 1; i <= count; i++) {
			lua_rawgeti(_lua, index, i);
			value.items.push_back(Value(lua_gettop(_lua), value));
			lua_pop(_lua, 1);
		}
		std::size_t entries = 0;
		for (lua_pushnil(_lua); lua_next(_lua, index); lua_pop(_lua, 1)) entries++;
		// Entries less the list items are the named fields: { 1, 2, a = 3 } has 3 entries and 2
		// items, so room for 1.
		value.fields.reserve(entries - std::min(entries, std::size_t(count)));
		for (lua_pushnil(_lua); lua_next(_lua, index); lua_pop(_lua, 1)) {
			if (lua_type(_lua, -2) == LUA_TSTRING) {
				value.fields.push_back(Value(lua_gettop(_lua), value));
				value.fields.back().name = Text(-2);
			} else if (!lua_isinteger(_lua, -2) || lua_tointeger(_lua, -2) < 1 || lua_tointeger(_lua, -2) > count) {
				value.Fail("a list with gaps");
			}
		}
		// lua_next has no fixed order; sorting gives the same fields in the same order in each
		// run.
		std::sort(value.fields.begin(), value.fields.end(),
				  [](const auto& a, const auto& b) { return a.name < b.name; });
	}

	// lua_tolstring would change a number on the stack to a text, which confuses lua_next if it is a key.
	std::string Text(int index) {
		size_t size = 0;
		lua_pushvalue(_lua, index);
		const char* text = lua_tolstring(_lua, -1, &size);
		// The size is passed along, so that a text may contain zero bytes. What has no text gives
		// an empty one.
		std::string copy(text ? text : "", size);
		lua_pop(_lua, 1);
		return copy;
	}

	static constexpr int deepest = 400; // stack size at which reading stops, for a table that contains itself

	// Must stand before _lua, since lua_newstate already takes memory from it.
	Arena _memory;
	lua_State* _lua; // not closed: it has nothing but its memory
	int _inner = 0;
};

}

ContentFunction::ContentFunction(const char* name, Answer answer) { Functions().emplace_back(name, answer); }

ContentValue ContentValue::Of(double number) { return {.kind = Kind::Number, .number = number}; }
ContentValue ContentValue::Of(std::string_view text) { return {.kind = Kind::Text, .text = std::string(text)}; }
ContentValue ContentValue::Of(std::vector<ContentValue> items) {
	return {.kind = Kind::Table, .items = std::move(items)};
}

const ContentValue* ContentValue::Find(std::string_view field) const {
	for (const ContentValue& value : fields) {
		if (value.name == field) return &value;
	}
	return nullptr;
}

double ContentValue::Number() const {
	if (kind != Kind::Number) Fail("a number expected");
	return number;
}

float ContentValue::NumberOr(std::string_view field, float usual) const {
	const ContentValue* value = Find(field);
	// The usual value stands in for a missing field, not for one of the wrong kind, which fails.
	return value ? float(value->Number()) : usual;
}

int ContentValue::Integer() const {
	double value = Number();
	// The range covers signed and unsigned 32-bit numbers. 4294967295 passes and comes out as -1,
	// with the same bits. NaN differs from its own floor and so fails, too.
	if (value != std::floor(value) || value < -2147483648.0 || value > 4294967295.0) Fail("a whole number expected");
	return int(std::int64_t(value));
}

bool ContentValue::Boolean() const {
	if (kind != Kind::Boolean) Fail("true or false expected");
	return number != 0;
}

const std::string& ContentValue::Text() const {
	if (kind != Kind::Text) Fail("a text expected");
	return text;
}

std::string ContentValue::AsText() const {
	if (kind == Kind::Number) return Format("{}", number);
	if (kind == Kind::Boolean) return number != 0 ? "true" : "false";
	return Text();
}

// Writes the value as Lua source, in the form that Run can read back as arguments. The text it's
// becomes 'it\'s', and a field a with the text x becomes {['a']='x',}.
std::string ContentValue::AsLua() const {
	if (kind == Kind::Call) Fail("only numbers, texts, switches and tables can be handed to a file");
	if (kind == Kind::Text) {
		std::string quoted = "'";
		for (char letter : text) {
			// A line break after a backslash stands for itself in a Lua text, so these three are
			// all that must be marked.
			if (letter == '\'' || letter == '\\' || letter == '\n') quoted += '\\';
			quoted += letter;
		}
		return quoted + "'";
	}
	if (kind != Kind::Table) return AsText();
	std::string table = "{";
	for (const ContentValue& item : items) table += item.AsLua() + ",";
	// Brackets and quotes let a name stand as a key even if it has spaces or is a word of Lua.
	for (const ContentValue& field : fields) table += "[" + Of(field.name).AsLua() + "]=" + field.AsLua() + ",";
	return table + "}";
}

// Doesn't return: it throws with file, line and message, so callers go on without a check of their
// own.
void ContentValue::Fail(std::string_view message) const {
	throw std::runtime_error((file ? *file : std::string("?")) + ":" + std::to_string(line) + ": " +
							 std::string(message));
}

void ContentFile::SetRoot(std::string folder) { Root() = std::move(folder); }

std::vector<ContentValue> ContentFile::Read(const std::string& path) {
	const std::size_t mark = path.find(".lua?");
	if (mark == path.npos) return Parse(SourceFiles::Read(path), path);
	// 4 is the length of '.lua' and 5 that of '.lua?': 'content/Fence.lua?{length=3}' is split
	// into 'content/Fence.lua' and '{length=3}'.
	const std::string file = path.substr(0, mark + 4);
	return Reader().Run(SourceFiles::Read(file), file, std::string_view(path).substr(mark + 5));
}

bool ContentFile::IsOne(std::string_view path) { return path.ends_with(".lua") || path.find(".lua?") != path.npos; }

std::optional<std::vector<std::string>> ContentFile::Match(std::string_view text, const std::string& pattern) {
	static const std::unique_ptr<lua_State, void (*)(lua_State*)> state(luaL_newstate(), lua_close);
	lua_State* lua = state.get();
	// The state is kept between calls, so what the last one left on the stack has to go first. The
	// library then stands at 1 and the results of find begin at 2.
	lua_settop(lua, 0);
	luaL_requiref(lua, "string", luaopen_string, false);
	lua_getfield(lua, 1, "find");
	lua_pushlstring(lua, text.data(), text.size());
	lua_pushstring(lua, pattern.c_str());
	if (lua_pcall(lua, 2, LUA_MULTRET, 0) != LUA_OK) throw std::runtime_error(pattern + ": " + lua_tostring(lua, -1));
	// Nil in place of the start means no match. A match without captures gives an empty list
	// instead.
	if (lua_isnil(lua, 2)) return std::nullopt;
	std::vector<std::string> caught;
	// '(%a+)(%d+)' on 'Door12' gives 1, 6, 'Door' and '12' at the positions 2 to 5, so the
	// captures begin at 4.
	for (int i = 4; i <= lua_gettop(lua); i++)
		caught.emplace_back(lua_tostring(lua, i)); // string.find returns the start and the end first
	return caught;
}

std::vector<ContentValue> ContentFile::Parse(std::string_view text, const std::string& name) {
	// A new Reader for each text, so that no globals or calls carry over from one file to the
	// next.
	return Reader().Run(text, name);
}
