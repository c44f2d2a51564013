#include "game/masterdata/TableAccessor.h"

#include <fstream>
#include <stdexcept>

#include "game/masterdata/TableUtility.h"
#include "masterdata/AllTables.h"

namespace {
// Stands in for the engine's loader of raw bytes by address key.
std::string LoadBytes(const std::string& key) {
	std::ifstream file("packed/" + key.substr(key.find('/') + 1), std::ios::binary);
	if (!file) {
		throw std::runtime_error("there is no asset " + key);
	}
	return std::string(std::istreambuf_iterator<char>(file), {});
}
} // namespace

std::unique_ptr<AccessorBase> TableAccessor::_tables[Index::COUNT];

void ThrowNotLoaded() { throw std::logic_error("a table is read before it is loaded"); }

TableAccessor* TableAccessor::Instance() {
	static TableAccessor instance;
	return &instance;
}

void TableAccessor::Load(LoadType) {
	if (_isLoaded) {
		return;
	}
#define TABLE(Name)                                                                                                    \
	_tables[Index::Name] = std::make_unique<Name##_accessor>();                                                        \
	LoadFromAssetAddress("dbdata/" #Name, *_tables[Index::Name]);
	EVERY_TABLE(TABLE)
#undef TABLE
	_isLoaded = true;
}

void TableAccessor::Unload() {
	for (std::unique_ptr<AccessorBase>& table : _tables) {
		table.reset();
	}
	_isLoaded = false;
}

void TableAccessor::Reload() {
	Unload();
	Load(LoadType::AssetAddress);
}

void TableAccessor::LoadFromAssetAddress(std::string_view path, AccessorBase& accessor) {
	accessor.attach(LoadBytes(TableUtility::ForAsset::GetAssetPath(path)));
}
