#pragma once

#include "engine/script/ScriptClass.h"
#include "game/event/lua/LuaManager.h"
#include "game/masterdata/Id.h"
#include "game/masterdata/TableKeys.h"

// Scripts name rows by their numbers.
template <class Record>
struct ScriptType<Id<Record>> : ScriptType<int32_t> {};

// What a module's .cpp needs to publish it to scripts:
//
//	LUA_MODULE(LuaCropModule)
//
//	void LuaCropModule::RegisterStaticAndType() {
//		RegisterType("Crop", this)
//			.Function("Harvest", &LuaCropModule::Harvest)            // a std::pair is two results
//			.Function<void(int)>("Plant", &LuaCropModule::Plant)     // one of its overloads
//			.Static("IsRaining", [] { return … })                    // needs nothing of the module
//			.Property("IsBusy", &LuaCropModule::IsBusy);
//		RegisterStatic<CropAction>("CropAction");                    // an enum class
//		RegisterKeys<CROPPARAM>("CropId");                           // with "masterdata/CropParamKeys.h"
//	}
namespace Kestle::Lua {

// Sets a global to the object; what scripts may do with it is said to the result.
template <class T>
ScriptClass<T> RegisterType(std::string_view name, T* object) {
	Script& script = LuaManager::Instance()->Interpreter();
	ScriptClass<T> type(script, name);
	script.Set(name, Ref<T>(object));
	return type;
}

template <class Enumeration>
void RegisterStatic(std::string_view name) {
	SetScriptEnumeration<Enumeration>(LuaManager::Instance()->Interpreter(), name);
}

template <class Record>
void RegisterKeys(std::string_view name) {
	std::vector<std::pair<std::string_view, int>> values;
	values.reserve(TABLE_KEYS<Record>.size());
	for (const TableKey& key : TABLE_KEYS<Record>) values.emplace_back(key.name, int(key.value));
	LuaManager::Instance()->Interpreter().SetEnumeration(name, values);
}

} // namespace Kestle::Lua
