/*
 * Turns script and module names into asset keys and loads their texts, keeping those read through
 * LoadFile until they are released.
 */
#include "game/event/lua/AssetAddressLuaScriptLoader.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"

#include <algorithm>

namespace Kestle {

std::string AssetAddressLuaScriptLoader::KeyOf(std::string_view file) {
	// "Daily/Sleep.lua" becomes "Assets/LuaScript/Daily/Sleep.lua.txt".
	return Format("{}{}{}", LUASCRIPT_PATH, file, TXT_EXTENTION);
}

// The reference stays valid while other scripts are added, but not after this one is released.
const std::string& AssetAddressLuaScriptLoader::LoadFile(const std::string& file) {
	const auto cached = _cachedScripts.find(file);
	return (cached != _cachedScripts.end() ? cached : _cachedScripts.emplace(file, Assets::Text(KeyOf(file))).first)
		->second;
}

std::optional<std::string> AssetAddressLuaScriptLoader::ResolveModuleName(std::string_view modname,
																		  std::span<const std::string_view> paths) {
	std::string name(modname);
	std::ranges::replace(name, '.', '/');
	for (const std::string_view path : paths) {
		std::string file(path);
		// "a.b" is tried as "Modules/a/b.lua" first. Each path needs a question mark, or replace
		// throws.
		file.replace(file.find('?'), 1, name);
		if (Assets::Exists(KeyOf(file))) return file;
	}
	return std::nullopt;
}

void Lua::LuaDataWrapper::Load() {
	// _path already ends in ".txt", so KeyOf would add it twice.
	const std::string key = std::string(AssetAddressLuaScriptLoader::LUASCRIPT_PATH) + _path;
	Asset = Assets::Exists(key) ? std::optional(Assets::Text(key)) : std::nullopt;
}

} // namespace Kestle
