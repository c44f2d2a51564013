#pragma once

#include <map>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace Kestle {

// Finds and keeps the texts of event scripts and of the modules that they require.
class AssetAddressLuaScriptLoader {
public:
	static constexpr std::string_view LUASCRIPT_PATH = "Assets/LuaScript/";
	static constexpr std::string_view TXT_EXTENTION = ".txt";
	// Where modules are looked for, in this order; the module's name takes the place of the question mark.
	static constexpr std::string_view MODULE_PATHS[] = {"Modules/?.lua", "SubModules/?.lua",
														"MorningAnnounceImpl/?.lua"};

	// Such as "Daily/Sleep.lua". Throws when it is missing.
	const std::string& LoadFile(const std::string& file);
	// The file of a module; dots in its name stand for folders.
	static std::optional<std::string> ResolveModuleName(std::string_view modname,
														std::span<const std::string_view> paths = MODULE_PATHS);
	void ReleaseScript(const std::string& file) { _cachedScripts.erase(file); }
	void ReleaseAll() { _cachedScripts.clear(); }

	static std::string KeyOf(std::string_view file); // the asset's key

private:
	std::map<std::string, std::string> _cachedScripts;
};

namespace Lua {

// Holds the text of one script.
class LuaDataWrapper {
public:
	explicit LuaDataWrapper(std::string path) : _path(std::move(path)) {} // such as "Daily/Sleep.lua.txt"

	void Load();
	void Release() { Asset.reset(); }

	std::optional<std::string> Asset; // none before Load, and for a path without a file

private:
	const std::string _path;
};

} // namespace Lua

} // namespace Kestle
