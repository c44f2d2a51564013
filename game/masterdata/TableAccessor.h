#pragma once

#include "engine/world/Component.h"
#include "game/masterdata/AccessorBase.h"
#include "masterdata/TableList.h"

#include <memory>

#define TABLE(Name) class Name##_accessor;
EVERY_TABLE(TABLE)
#undef TABLE

[[noreturn]] void ThrowNotLoaded();

// A table, or none before it is loaded. Calling through one that is none throws.
template <class Accessor>
class LoadedTable {
public:
	explicit LoadedTable(const AccessorBase* table) : _table(table) {}

	explicit operator bool() const { return _table != nullptr; }
	const Accessor* operator->() const { return &**this; }
	const Accessor& operator*() const {
		if (!_table) ThrowNotLoaded();
		return static_cast<const Accessor&>(*_table);
	}

private:
	const AccessorBase* _table;
};

// The registry of the master data. The start loads all tables once, before any other manager
// exists; afterwards they never change. Each is there by its name:
//
//	#include "masterdata/ItemParam.h"
//	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(uid);
class TableAccessor : public Component {
public:
	enum class LoadType { Resources, AssetAddress };

	static Ref<TableAccessor> Instance() { return _instance; }

	// Does nothing when they are loaded. An error leaves out the tables after the one that it
	// happened in, and loading may be tried again.
	void Load(LoadType loadType);
	void Unload();
	void Reload();
	bool isLoaded() const { return _isLoaded; }

	// Loads one table into an accessor of the caller's own.
	template <class T>
	std::unique_ptr<T> LoadTableEditorOnly(std::string_view path, LoadType loadType) {
		auto table = std::make_unique<T>();
		LoadFromAssetAddress(path, *table);
		return table;
	}

#define TABLE(Name)                                                                                                    \
	static LoadedTable<Name##_accessor> Name() { return LoadedTable<Name##_accessor>(_tables[Index::Name].get()); }
	EVERY_TABLE(TABLE)
#undef TABLE

	// A second TableAccessor removes itself.
	void OnCreate() override;

private:
	struct Index {
#define TABLE(Name) Name,
		enum { EVERY_TABLE(TABLE) COUNT };
#undef TABLE
	};

	// The one way tables are loaded, whatever the load type says. Throws when the file is missing.
	static void LoadFromAssetAddress(std::string_view path, AccessorBase& accessor);

	static Ref<TableAccessor> _instance;
	static std::unique_ptr<AccessorBase> _tables[Index::COUNT];
	bool _isLoaded = false;
};
