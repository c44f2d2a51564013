#pragma once

#include "engine/world/Publish.h"

#include <string>

// A set of values that content gives a name: `GrassField { density = 3 }` in a file of
// its own. The class publishes its fields as components do.
class DataAsset : public Object {
public:
	const std::string& Name() const { return _name; }

	// A copy with the present values, which share what they refer to. The caller deletes it with Object::Delete.
	template <class T>
	static T* CopyOf(const T& original) {
		return static_cast<T*>(original.Copy());
	}

private:
	friend class DataAssetRegistration;
	friend class DataAssetLoader;

	DataAsset* Copy() const;

	std::string _name;
	const struct DataAssetType* _type = nullptr;
};

struct DataAssetType {
	std::string name;
	DataAsset* (*make)();
	void* (*fieldsOf)(DataAsset&);
	const Publisher& (*published)();
};

class DataAssetRegistration {
public:
	explicit DataAssetRegistration(DataAssetType type);

	template <class T>
	static DataAssetType TypeOf(const char* name) {
		return {name, []() -> DataAsset* { return new T; },
				[](DataAsset& asset) -> void* { return static_cast<T*>(&asset); }, &PublishedBy<T>};
	}
};
#define DATA_ASSET(Class)                                                                                              \
	static const DataAssetRegistration COMPONENT_NAME(__LINE__){DataAssetRegistration::TypeOf<Class>(#Class)};
