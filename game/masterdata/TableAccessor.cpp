/*
 * Owns the accessors of the master tables in one static array, with a slot for each table name.
 * Load fills the slots from the packed assets, and the named getters in the header hand them out.
 * Unload destroys the accessors, so a pointer to one must not be kept across Unload or Reload.
 */
#include "game/masterdata/TableAccessor.h"

#include "engine/assets/Assets.h"
#include "engine/base/Text.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableUtility.h"
#include "masterdata/AllTables.h"

COMPONENT(TableAccessor)

Ref<TableAccessor> TableAccessor::_instance;
std::unique_ptr<AccessorBase> TableAccessor::_tables[Index::COUNT];

void ThrowNotLoaded() { Fail("a table is read before it is loaded"); }

void TableAccessor::OnCreate() {
	if (_instance) {
		Destroy();
	} else {
		_instance = this;
	}
}

void TableAccessor::Load(LoadType) {
	if (_isLoaded) return;
	// An earlier load that threw leaves some slots filled and _isLoaded false; this clears them
	// before starting over.
	Unload();
#define TABLE(Name)                                                                                                    \
	_tables[Index::Name] = std::make_unique<Name##_accessor>();                                                        \
	LoadFromAssetAddress("dbdata/" #Name, *_tables[Index::Name]);
	EVERY_TABLE(TABLE)
#undef TABLE
	_isLoaded = true;
}

void TableAccessor::Unload() {
	for (std::unique_ptr<AccessorBase>& table : _tables) table.reset();
	_isLoaded = false;
}

void TableAccessor::Reload() {
	Unload();
	Load(LoadType::AssetAddress);
}

void TableAccessor::LoadFromAssetAddress(std::string_view path, AccessorBase& accessor) {
	const std::vector<std::byte> file = Assets::Bytes(TableUtility::ForAsset::GetAssetPath(path));
	accessor.attach({reinterpret_cast<const char*>(file.data()), file.size()});
}
