#include "engine/script/Script.h"

#include "engine/base/Log.h"

#include <algorithm>
#include <lauxlib.h>
#include <lua.h>
#include <lualib.h>
#include <map>
#include <typeindex>
#include <unordered_map>

namespace {

// The overloads of a function.
struct Overloads {
	std::string name;
	std::vector<std::unique_ptr<ScriptFunction>> functions;
	int closure = LUA_NOREF; // the Lua function, made on the first use
};
using Members = std::map<std::string, Overloads, std::less<>>;

// A class that is published to scripts.
struct HostClass {
	std::string name = "object";
	const HostClass* base = nullptr;
	Members members[3]; // indexed by Script::Member

	Overloads* Find(Script::Member kind, std::string_view member) {
		for (const HostClass* type = this; type; type = type->base) {
			auto& members = const_cast<Members&>(type->members[static_cast<int>(kind)]);
			if (const auto found = members.find(member); found != members.end()) return &found->second;
		}
		return nullptr;
	}
};

// The Lua userdata of a game object.
struct HostObject {
	Ref<Object> object;
	HostClass* type;
};

constexpr const char* HostObjectType = "object of the game";
constexpr const char* LoadedModules = "loaded modules";

} // namespace

struct ScriptState {
	ScriptState();
	~ScriptState() { Close(); }
	void Close();

	HostClass& ClassOf(const Object& object, const std::type_info& type);

	lua_State* lua = luaL_newstate(); // null once the script is closed
	lua_State* running = lua;         // the coroutine that has called into C++
	Members globals;
	std::unordered_map<std::type_index, HostClass> classes;
	std::weak_ptr<ScriptState> self;
	Delegate<ScriptValue(std::string_view)> moduleLoader;
	bool showsTracebacks = false;
};

namespace {

ScriptState& StateOf(lua_State* lua) { return **static_cast<ScriptState**>(lua_getextraspace(lua)); }

std::string KindName(const ScriptStack& stack, int index) {
	constexpr const char* names[] = {"none",  "boolean",  "whole number", "number", "text",
									 "table", "function", "coroutine",    "object"};
	return names[static_cast<int>(stack.KindOf(index))];
}

// The overload that matches the arguments best; of equal ones, the first.
const ScriptFunction* FindBest(const ScriptStack& stack, const Overloads& overloads) {
	const ScriptFunction* best = nullptr;
	int bestFit = 0;
	for (const auto& function : overloads.functions) {
		if (const int fit = function->Fit(stack); fit > bestFit) {
			best = function.get();
			bestFit = fit;
		}
	}
	return best;
}

int CallBest(ScriptStack stack, const Overloads& overloads) {
	if (const ScriptFunction* best = FindBest(stack, overloads)) return best->Call(stack);

	const bool isMember = overloads.name.find('.') != std::string::npos;
	std::string arguments;
	for (int i = isMember ? 2 : 1; i <= stack.Count(); ++i) {
		arguments += (arguments.empty() ? "" : ", ") + KindName(stack, i);
	}
	Fail("{} doesn't take ({})", overloads.name, arguments);
}

// Calls C++ from a script. Exceptions become Lua errors at the script's line.
template <int (*Body)(lua_State*)>
int Guarded(lua_State* lua) {
	struct Running {
		explicit Running(lua_State* lua) : state(StateOf(lua)), before(std::exchange(state.running, lua)) {}
		~Running() { state.running = before; }
		ScriptState& state;
		lua_State* before;
	};
	try {
		const Running running(lua);
		return Body(lua);
	} catch (const std::exception& error) {
		luaL_where(lua, 1);
		lua_pushstring(lua, error.what());
	}
	lua_concat(lua, 2);
	return lua_error(lua);
}

int CallFunction(lua_State* lua) {
	return CallBest(ScriptStack(lua), *static_cast<const Overloads*>(lua_touserdata(lua, lua_upvalueindex(1))));
}

void PushFunction(lua_State* lua, Overloads& overloads) {
	if (overloads.closure == LUA_NOREF) {
		lua_pushlightuserdata(lua, &overloads);
		lua_pushcclosure(lua, Guarded<CallFunction>, 1);
		overloads.closure = luaL_ref(lua, LUA_REGISTRYINDEX);
	}
	lua_rawgeti(lua, LUA_REGISTRYINDEX, overloads.closure);
}

HostObject& HostObjectAt(lua_State* lua, int index) {
	return *static_cast<HostObject*>(luaL_checkudata(lua, index, HostObjectType));
}

// The object is the function's second upvalue. It becomes the first argument, unless a call with a colon has done so.
int CallMember(lua_State* lua) {
	const auto& overloads = *static_cast<const Overloads*>(lua_touserdata(lua, lua_upvalueindex(1)));
	const bool namesObject = lua_rawequal(lua, 1, lua_upvalueindex(2));
	if (!namesObject || !FindBest(ScriptStack(lua), overloads)) {
		lua_pushvalue(lua, lua_upvalueindex(2));
		lua_insert(lua, 1);
	}
	return CallBest(ScriptStack(lua), overloads);
}

// Expects the object at stack index 1 and the name at 2. The functions are cached in the userdata, so that a
// script which calls one in every frame makes no garbage.
void PushMember(lua_State* lua, Overloads& overloads) {
	if (lua_getiuservalue(lua, 1, 1) == LUA_TNIL) {
		lua_newtable(lua);
		lua_pushvalue(lua, -1);
		lua_setiuservalue(lua, 1, 1);
	}
	lua_pushvalue(lua, 2);
	if (lua_rawget(lua, -2) != LUA_TNIL) return;
	lua_pop(lua, 1);
	lua_pushlightuserdata(lua, &overloads);
	lua_pushvalue(lua, 1);
	lua_pushcclosure(lua, Guarded<CallMember>, 2);
	lua_pushvalue(lua, 2);
	lua_pushvalue(lua, -2);
	lua_rawset(lua, -4);
}

int ReadMember(lua_State* lua) {
	HostClass& type = *HostObjectAt(lua, 1).type;
	const std::string_view name = luaL_checkstring(lua, 2);
	if (Overloads* function = type.Find(Script::Member::Function, name)) {
		PushMember(lua, *function);
		return 1;
	}
	const Overloads* getter = type.Find(Script::Member::Getter, name);
	if (!getter) Fail("{} has no '{}'", type.name, name);
	lua_settop(lua, 1);
	return CallBest(ScriptStack(lua), *getter);
}

int WriteMember(lua_State* lua) {
	HostClass& type = *HostObjectAt(lua, 1).type;
	const std::string_view name = luaL_checkstring(lua, 2);
	const Overloads* setter = type.Find(Script::Member::Setter, name);
	if (!setter) Fail("{} has no '{}' that can be set", type.name, name);
	lua_remove(lua, 2);
	return CallBest(ScriptStack(lua), *setter);
}

int AreSameObject(lua_State* lua) {
	lua_pushboolean(lua, HostObjectAt(lua, 1).object.GetLife() == HostObjectAt(lua, 2).object.GetLife());
	return 1;
}

int DescribeObject(lua_State* lua) {
	const HostObject& host = HostObjectAt(lua, 1);
	ScriptStack(lua).Push(host.object ? host.object->Describe() : host.type->name + " (gone)");
	return 1;
}

int FailMissingName(lua_State* lua) {
	Fail("{} has no '{}'", lua_tostring(lua, lua_upvalueindex(1)), luaL_tolstring(lua, 2, nullptr));
}

int Print(lua_State* lua) {
	std::string line;
	for (int i = 1; i <= lua_gettop(lua); ++i) {
		line.append(i > 1 ? " " : "").append(luaL_tolstring(lua, i, nullptr));
		lua_pop(lua, 1);
	}
	Log::Debug("{}", line);
	return 0;
}

int Require(lua_State* lua) {
	const char* name = luaL_checkstring(lua, 1);
	luaL_getsubtable(lua, LUA_REGISTRYINDEX, LoadedModules);
	if (lua_getfield(lua, -1, name) != LUA_TNIL) return 1;
	lua_pop(lua, 1);
	const ScriptValue module = StateOf(lua).moduleLoader(name);
	if (!module) Fail("there is no module '{}'", name);
	ScriptStack(lua).Push(module);
	lua_call(lua, 0, 1);
	if (lua_isnil(lua, -1)) {
		lua_pop(lua, 1);
		lua_pushboolean(lua, true);
	}
	lua_pushvalue(lua, -1);
	lua_setfield(lua, -3, name);
	return 1;
}

// Pushes the error on top of a failed coroutine's stack, with a traceback if that is switched on.
void PushTraceback(lua_State* lua, lua_State* failed, int level) {
	const char* message = lua_tostring(failed, -1);
	const bool hasOne = message && std::string_view(message).find("stack traceback:") != std::string_view::npos;
	if (StateOf(lua).showsTracebacks && !hasOne) {
		luaL_traceback(lua, failed, message, level);
	} else {
		lua_pushstring(lua, message);
	}
}

int AddTraceback(lua_State* lua) {
	PushTraceback(lua, lua, 1);
	return 1;
}

void PushGlobal(lua_State* lua, std::string_view name) {
	lua_rawgeti(lua, LUA_REGISTRYINDEX, LUA_RIDX_GLOBALS);
	lua_pushlstring(lua, name.data(), name.size());
	lua_rawget(lua, -2);
	lua_remove(lua, -2);
}

// Pops the error and throws it.
[[noreturn]] void FailAsScript(lua_State* lua) {
	const char* text = lua_tostring(lua, -1);
	std::string message = text ? text : "an error without a text";
	lua_pop(lua, 1);
	Fail(std::move(message));
}

} // namespace

ScriptState::ScriptState() {
	if (!lua) Fail("no memory for scripts");
	*static_cast<ScriptState**>(lua_getextraspace(lua)) = this;

	const luaL_Reg libraries[] = {{"_G", luaopen_base},   {"string", luaopen_string}, {"table", luaopen_table},
								  {"math", luaopen_math}, {"utf8", luaopen_utf8},     {"coroutine", luaopen_coroutine}};
	for (const auto& [name, open] : libraries) luaL_requiref(lua, name, open, true);
	const std::pair<const char*, const char*> withheld[] = {
		{"_G", "dofile"},         {"_G", "loadfile"}, {"_G", "load"},         {"_G", "warn"},
		{"_G", "collectgarbage"}, {"math", "random"}, {"math", "randomseed"}, {"string", "dump"}};
	for (const auto& [library, function] : withheld) {
		PushGlobal(lua, library);
		lua_pushnil(lua);
		lua_setfield(lua, -2, function);
	}
	lua_pushcfunction(lua, Guarded<Print>);
	lua_setglobal(lua, "print");

	luaL_newmetatable(lua, HostObjectType);
	const luaL_Reg methods[] = {{"__index", Guarded<ReadMember>},
								{"__newindex", Guarded<WriteMember>},
								{"__eq", AreSameObject},
								{"__tostring", Guarded<DescribeObject>},
								{nullptr, nullptr}};
	luaL_setfuncs(lua, methods, 0);
	lua_pushboolean(lua, false);
	lua_setfield(lua, -2, "__metatable"); // hides the metatable from scripts
	lua_settop(lua, 0);
}

void ScriptState::Close() {
	if (!lua) return;
	lua_close(std::exchange(lua, nullptr));
	running = nullptr;
	// Their functions may hold ScriptValues, which hold this state.
	globals.clear();
	classes.clear();
	moduleLoader = nullptr;
}

HostClass& ScriptState::ClassOf(const Object& object, const std::type_info& type) {
	const auto own = classes.find(typeid(object));
	return own != classes.end() ? own->second : classes[type];
}

// The stack.

int ScriptStack::Count() const { return lua_gettop(_lua); }

ScriptKind ScriptStack::KindOf(int index) const {
	switch (lua_type(_lua, index)) {
	case LUA_TBOOLEAN:
		return ScriptKind::Boolean;
	case LUA_TNUMBER:
		return lua_isinteger(_lua, index) ? ScriptKind::Integer : ScriptKind::Float;
	case LUA_TSTRING:
		return ScriptKind::Text;
	case LUA_TTABLE:
		return ScriptKind::Table;
	case LUA_TFUNCTION:
		return ScriptKind::Function;
	case LUA_TTHREAD:
		return ScriptKind::Coroutine;
	case LUA_TUSERDATA:
		return ScriptKind::Object;
	default:
		return ScriptKind::None;
	}
}

bool ScriptStack::ToBool(int index) const { return lua_toboolean(_lua, index); }

bool ScriptStack::ToInteger(int index, std::int64_t& value) const {
	int isWhole = 0;
	if (lua_type(_lua, index) == LUA_TNUMBER) value = lua_tointegerx(_lua, index, &isWhole);
	return isWhole;
}

bool ScriptStack::ToFloat(int index, float& value) const {
	if (lua_type(_lua, index) != LUA_TNUMBER) return false;
	value = static_cast<float>(lua_tonumber(_lua, index));
	return true;
}

bool ScriptStack::ToText(int index, std::string_view& value) const {
	if (lua_type(_lua, index) != LUA_TSTRING) return false;
	std::size_t size;
	const char* text = lua_tolstring(_lua, index, &size);
	value = {text, size};
	return true;
}

bool ScriptStack::ToVector(int index, float* values, int count) const {
	if (!lua_istable(_lua, index)) return false;
	index = lua_absindex(_lua, index);
	bool complete = true;
	for (int i = 0; i < count; ++i) {
		lua_pushlstring(_lua, &"xyz"[i], 1);
		lua_rawget(_lua, index);
		complete = complete && ToFloat(-1, values[i]);
		lua_pop(_lua, 1);
	}
	return complete;
}

Object* ScriptStack::ToObject(int index) const {
	const auto* host = static_cast<const HostObject*>(lua_touserdata(_lua, index));
	return host ? host->object.Get() : nullptr;
}

ScriptValue ScriptStack::ToValue(int index) const {
	ScriptValue value;
	if (lua_isnoneornil(_lua, index)) return value;
	lua_pushvalue(_lua, index);
	value._key = luaL_ref(_lua, LUA_REGISTRYINDEX);
	value._state = StateOf(_lua).self.lock();
	return value;
}

void ScriptStack::Push(std::nullptr_t) { lua_pushnil(_lua); }
void ScriptStack::Push(bool value) { lua_pushboolean(_lua, value); }
void ScriptStack::Push(std::int64_t value) { lua_pushinteger(_lua, value); }
void ScriptStack::Push(float value) { lua_pushnumber(_lua, value); }
void ScriptStack::Push(std::string_view value) { lua_pushlstring(_lua, value.data(), value.size()); }
void ScriptStack::Push(Vector2 value) { PushVector("Vector2", &value.x, 2); }
void ScriptStack::Push(Vector3 value) { PushVector("Vector3", &value.x, 3); }

void ScriptStack::PushVector(std::string_view maker, const float* values, int count) {
	PushGlobal(_lua, maker);
	if (lua_isfunction(_lua, -1)) {
		for (int i = 0; i < count; ++i) Push(values[i]);
		Call(count);
		return;
	}
	lua_pop(_lua, 1);
	lua_createtable(_lua, 0, count);
	for (int i = 0; i < count; ++i) {
		lua_pushlstring(_lua, &"xyz"[i], 1);
		Push(values[i]);
		lua_rawset(_lua, -3);
	}
}

void ScriptStack::Push(const ScriptValue& value) {
	if (value._key) {
		lua_rawgeti(_lua, LUA_REGISTRYINDEX, value._key);
	} else {
		lua_pushnil(_lua);
	}
}

void ScriptStack::Push(Object* object, const std::type_info& type) {
	if (!object) return lua_pushnil(_lua);
	void* memory = lua_newuserdatauv(_lua, sizeof(HostObject), 1);
	new (memory) HostObject{object, &StateOf(_lua).ClassOf(*object, type)};
	luaL_setmetatable(_lua, HostObjectType);
}

void ScriptStack::Pop(int count) { lua_pop(_lua, count); }
void ScriptStack::PushTable() { lua_newtable(_lua); }
int ScriptStack::Length(int index) const { return static_cast<int>(lua_rawlen(_lua, index)); }
void ScriptStack::PushItem(int index, int number) { lua_rawgeti(_lua, index, number); }
void ScriptStack::SetItem(int number) { lua_rawseti(_lua, -2, number); }

void ScriptStack::SetField(std::string_view name) {
	Push(name);
	lua_insert(_lua, -2);
	lua_rawset(_lua, -3);
}

void ScriptStack::Call(int arguments) {
	const int handler = Count() - arguments;
	lua_pushcfunction(_lua, AddTraceback);
	lua_insert(_lua, handler);
	const int status = lua_pcall(_lua, arguments, 1, handler);
	lua_remove(_lua, handler);
	if (status != LUA_OK) FailAsScript(_lua);
}

void FailToRead(const ScriptStack& stack, int index, const char* expected) {
	Fail("{} expected, not {}", expected, KindName(stack, index));
}

// Values.

ScriptValue::Laid::Laid(const ScriptValue& value) : stack(nullptr) {
	if (!value._state || !value._state->lua) Fail("there is no such value in the script");
	lua_State* lua = value._state->running;
	luaL_checkstack(lua, LUA_MINSTACK, nullptr);
	stack = ScriptStack(lua);
	below = stack.Count();
	stack.Push(value);
}

ScriptValue::Laid::~Laid() { lua_settop(stack._lua, below); }

ScriptValue::ScriptValue(const ScriptValue& other) {
	if (other) *this = Laid(other).stack.ToValue(-1);
}

ScriptValue::~ScriptValue() {
	if (_state && _state->lua) luaL_unref(_state->lua, LUA_REGISTRYINDEX, _key);
}

ScriptKind ScriptValue::Kind() const { return _state && _state->lua ? Laid(*this).stack.KindOf(-1) : ScriptKind::None; }

ScriptValue ScriptValue::operator[](std::string_view field) const {
	const Laid laid(*this);
	if (laid.stack.KindOf(-1) != ScriptKind::Table) FailToRead(laid.stack, -1, "table");
	lua_pushlstring(laid.stack._lua, field.data(), field.size());
	lua_rawget(laid.stack._lua, -2);
	return laid.stack.ToValue(-1);
}

std::vector<ScriptValue> ScriptValue::Items() const { return As<std::vector<ScriptValue>>(); }

std::vector<std::pair<std::string, ScriptValue>> ScriptValue::Fields() const {
	const Laid laid(*this);
	lua_State* lua = laid.stack._lua;
	if (!lua_istable(lua, -1)) FailToRead(laid.stack, -1, "table");
	std::vector<std::pair<std::string, ScriptValue>> fields;
	for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) {
		if (lua_type(lua, -2) == LUA_TSTRING) fields.emplace_back(lua_tostring(lua, -2), laid.stack.ToValue(-1));
	}
	std::ranges::sort(fields, {}, [](const auto& field) -> const std::string& { return field.first; });
	return fields;
}

// Coroutines.

ScriptCoroutine::ScriptCoroutine(const ScriptValue& function) {
	const ScriptValue::Laid laid(function);
	lua_State* lua = laid.stack._lua;
	if (!lua_isfunction(lua, -1)) FailToRead(laid.stack, -1, "function");
	lua_State* thread = lua_newthread(lua);
	lua_pushvalue(lua, -2);
	lua_xmove(lua, thread, 1);
	_thread = laid.stack.ToValue(-1);
}

void ScriptCoroutine::Resume() {
	const ScriptValue::Laid laid(_thread);
	lua_State* thread = lua_tothread(laid.stack._lua, -1);
	if (!IsSuspended()) Fail("a coroutine that isn't waiting can't go on");
	int results = 0;
	const int status = lua_resume(thread, laid.stack._lua, 0, &results);
	if (status == LUA_OK || status == LUA_YIELD) {
		lua_pop(thread, results);
	} else {
		PushTraceback(laid.stack._lua, thread, 0);
		lua_resetthread(thread);
		lua_settop(thread, 0);
		FailAsScript(laid.stack._lua);
	}
}

bool ScriptCoroutine::IsSuspended() const {
	if (!_thread) return false;
	const ScriptValue::Laid laid(_thread);
	lua_State* thread = lua_tothread(laid.stack._lua, -1);
	lua_Debug frame;
	const bool hasNotBegun = !lua_getstack(thread, 0, &frame) && lua_gettop(thread) > 0;
	return lua_status(thread) == LUA_YIELD || (lua_status(thread) == LUA_OK && hasNotBegun);
}

bool ScriptCoroutine::IsDead() const {
	if (!_thread) return true;
	const ScriptValue::Laid laid(_thread);
	lua_State* thread = lua_tothread(laid.stack._lua, -1);
	lua_Debug frame;
	return lua_status(thread) != LUA_YIELD && !lua_getstack(thread, 0, &frame) && lua_gettop(thread) == 0;
}

// The interpreter.

Script::Script() : _state(std::make_shared<ScriptState>()) { _state->self = _state; }

Script::~Script() { _state->Close(); }

ScriptStack Script::Stack() const { return ScriptStack(_state->running); }

ScriptValue Script::Load(std::string_view text, const std::string& name) {
	lua_State* lua = _state->running;
	if (luaL_loadbufferx(lua, text.data(), text.size(), ("@" + name).c_str(), "t") != LUA_OK) FailAsScript(lua);
	const ScriptValue function = Stack().ToValue(-1);
	lua_pop(lua, 1);
	return function;
}

void Script::Run(std::string_view text, const std::string& name) { Load(text, name).Call(); }

void Script::SetModuleLoader(Delegate<ScriptValue(std::string_view)> loader) {
	_state->moduleLoader = std::move(loader);
	lua_pushcfunction(_state->running, Guarded<Require>);
	SetTop("require");
}

void Script::ForgetModules() {
	lua_pushnil(_state->running);
	lua_setfield(_state->running, LUA_REGISTRYINDEX, LoadedModules);
}

void Script::ShowTracebacks() { _state->showsTracebacks = true; }

ScriptValue Script::Get(std::string_view global) const {
	PushGlobal(_state->running, global);
	ScriptValue value = Stack().ToValue(-1);
	lua_pop(_state->running, 1);
	return value;
}

void Script::SetTop(std::string_view global) {
	lua_State* lua = _state->running;
	lua_rawgeti(lua, LUA_REGISTRYINDEX, LUA_RIDX_GLOBALS);
	lua_insert(lua, -2);
	lua_pushlstring(lua, global.data(), global.size());
	lua_insert(lua, -2);
	lua_rawset(lua, -3);
	lua_pop(lua, 1);
}

void Script::SetEnumeration(std::string_view global, const std::vector<std::pair<std::string_view, int>>& values) {
	lua_State* lua = _state->running;
	lua_createtable(lua, 0, static_cast<int>(values.size()));
	for (const auto& [name, value] : values) {
		lua_pushlstring(lua, name.data(), name.size());
		lua_pushinteger(lua, value);
		lua_rawset(lua, -3);
	}
	lua_createtable(lua, 0, 1);
	lua_pushlstring(lua, global.data(), global.size());
	lua_pushcclosure(lua, Guarded<FailMissingName>, 1);
	lua_setfield(lua, -2, "__index");
	lua_setmetatable(lua, -2);
	SetTop(global);
}

std::string Script::Where() const {
	lua_State* lua = _state->running;
	luaL_where(lua, 1);
	std::string where = lua_tostring(lua, -1);
	lua_pop(lua, 1);
	return where.substr(0, where.rfind(": "));
}

void Script::AddFunction(std::string_view global, std::unique_ptr<ScriptFunction> function) {
	Overloads& overloads = _state->globals[std::string(global)];
	overloads.name = global;
	overloads.functions.push_back(std::move(function));
	PushFunction(_state->running, overloads);
	SetTop(global);
}

void Script::AddClass(const std::type_info& type, std::string_view name) { _state->classes[type].name = name; }

void Script::Inherit(const std::type_info& type, const std::type_info& base) {
	_state->classes[type].base = &_state->classes[base];
}

void Script::AddMember(const std::type_info& type, Member kind, std::string_view name,
					   std::unique_ptr<ScriptFunction> function) {
	HostClass& host = _state->classes[type];
	Overloads& overloads = host.members[static_cast<int>(kind)][std::string(name)];
	overloads.name = host.name + '.' + std::string(name);
	overloads.functions.push_back(std::move(function));
}
