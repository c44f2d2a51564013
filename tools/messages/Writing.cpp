#include "tools/messages/Writing.h"

#include <memory>
#include <stdexcept>

#include <lua.hpp>

namespace {

constexpr int LANGUAGES = 2;

using LuaState = std::unique_ptr<lua_State, void (*)(lua_State*)>;

LuaState OpenLua() {
	LuaState lua(luaL_newstate(), lua_close);
	luaL_openlibs(lua.get());
	return lua;
}

void Run(lua_State* lua, const std::string& path, int results) {
	if (luaL_loadfile(lua, path.c_str()) != LUA_OK || lua_pcall(lua, 0, results, 0) != LUA_OK) {
		const char* message = lua_tostring(lua, -1);
		throw std::runtime_error(message ? message : path + ": can't be read");
	}
}

// Text 'UI_YES' { 'Yes', 'Ja' }, or Text 'NAME' 'Anna' where all languages say the same.
int ReadTexts(lua_State* lua) {
	Message message;
	message.label = lua_tostring(lua, lua_upvalueindex(1));
	luaL_where(lua, 1);
	message.where = lua_tostring(lua, -1);
	for (int i = 1; i <= LANGUAGES; i++) {
		if (lua_type(lua, 1) == LUA_TSTRING) {
			lua_pushvalue(lua, 1);
		} else {
			luaL_checktype(lua, 1, LUA_TTABLE);
			if (lua_rawlen(lua, 1) != LANGUAGES)
				luaL_error(lua, "%s wants a text in English and one in German", message.label.c_str());
			lua_geti(lua, 1, i);
		}
		if (lua_type(lua, -1) != LUA_TSTRING || lua_rawlen(lua, -1) == 0)
			luaL_error(lua, "%s lacks a text", message.label.c_str());
		message.texts.push_back(lua_tostring(lua, -1));
	}
	(*static_cast<std::vector<Message>**>(lua_getextraspace(lua)))->push_back(std::move(message));
	return 0;
}

}

Writing ReadWriting(const std::filesystem::path& content) {
	Writing writing;
	for (const auto& file : std::filesystem::directory_iterator(content / "messages")) {
		if (file.path().extension() != ".lua") continue;
		const LuaState lua = OpenLua();
		*static_cast<std::vector<Message>**>(lua_getextraspace(lua.get())) =
			&writing.groups[file.path().stem().string()];
		lua_register(lua.get(), "Text", [](lua_State* lua) {
			luaL_checktype(lua, 1, LUA_TSTRING);
			lua_settop(lua, 1);
			lua_pushcclosure(lua, ReadTexts, 1);
			return 1;
		});
		Run(lua.get(), file.path().string(), 0);
	}

	const LuaState lua = OpenLua();
	Run(lua.get(), (content / "style/Palette.lua").string(), 1);
	for (lua_pushnil(lua.get()); lua_next(lua.get(), 1); lua_pop(lua.get(), 1)) {
		writing.colors[luaL_checkstring(lua.get(), -2)] = luaL_checkstring(lua.get(), -1);
	}
	return writing;
}
