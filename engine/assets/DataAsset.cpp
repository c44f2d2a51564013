/*
 * Creates, fills and copies data assets through a registry that maps a class name to the functions
 * of its type. Registrations add to it, Load looks up the name of a file's single call there, and
 * each asset then keeps a pointer to its entry for Copy.
 */
#include "engine/assets/DataAsset.h"

#include "engine/assets/Assets.h"

#include <map>
#include <stdexcept>

// A static inside the function exists from the first call on, so registrations in other source
// files may run in whatever order. Map entries don't move when others are added, which keeps the
// assets' _type pointers valid.
static std::map<std::string, DataAssetType>& Registry() {
	static std::map<std::string, DataAssetType> registry;
	return registry;
}

DataAssetRegistration::DataAssetRegistration(DataAssetType type) {
	std::string name = type.name;
	// Drops the namespace: "game::GrassField" becomes "GrassField". Without a colon, npos + 1 is 0
	// and the whole name stays.
	name = name.substr(name.find_last_of(':') + 1);
	if (!Registry().emplace(name, type).second) throw std::logic_error("two data assets are called " + name);
}

DataAsset* DataAsset::Copy() const {
	DataAsset* copy = _type->make();
	copy->_name = _name;
	copy->_type = _type;
	CopyFields(_type->published(), _type->fieldsOf(const_cast<DataAsset&>(*this)), _type->fieldsOf(*copy), Copier());
	return copy;
}

// Reads a file that holds one data asset.
class DataAssetLoader : public ContentReader {
public:
	static Object* Load(const std::string& path, std::string_view key) {
		if (!ContentFile::IsOne(path)) return nullptr;
		std::vector<ContentValue> values = ContentFile::Read(path);
		auto type = values.size() == 1 ? Registry().find(values[0].text) : Registry().end();
		// Null instead of an error, as the file may hold something other than a data asset.
		if (type == Registry().end()) return nullptr;
		// Owned here until the end, so a field that fails to read doesn't leak the asset.
		std::unique_ptr<DataAsset> asset(type->second.make());
		asset->_type = &type->second;
		// "Assets/grass/Meadow.lua" gives the name "Meadow".
		key = key.substr(key.find_last_of('/') + 1);
		asset->_name = key.substr(0, key.find('.'));
		DataAssetLoader reader;
		ReadFields(type->second.published(), type->second.fieldsOf(*asset), values[0], reader);
		return asset.release();
	}

	void Refer(const ContentValue& value, void*, Found) override {
		value.Fail("a data asset refers to other assets only, by keys that begin with Assets/");
	}
	Object* LoadAsset(const ContentValue& key, const std::type_info& type) override {
		Ref<Object> asset = Assets::LoadOrThrow(key.Text(), type);
		if (!asset) key.Fail("nothing of that kind under '" + key.text + "'");
		return asset.Get();
	}
};
ASSET_LOADER(DataAsset, DataAssetLoader::Load)
