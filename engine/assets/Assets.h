#pragma once

#include "engine/base/Object.h"
#include "engine/base/Task.h"

#include <cstddef>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

// Loads whatever the game needs, by address key.
//
// A key is an address, not a file name: "Assets/" means the content folder, and
// ".prefab", ".png" or ".wav" lead to the file that is really there (a .lua, an .svg, an
// .ogg). Keys without "Assets/" are built in: "Prefab/Util/SoundManager".
//
// A key without a file may be answered by a recipe of its folder (Recipes.h), and a content file
// takes arguments after a question mark: "Assets/models/Fence.lua?{length=3}". A model that a table
// names and nobody has made yet is logged once, and loads as a plain crate.
//
// An asset is shared and counted: it goes when it has been released as often as it was loaded,
// unless content/kept.lua keeps it for the whole run.
// What can be loaded: SceneObject (a template), Texture, Sprite, Material, AudioClip, any
// DataAsset, and Object, which takes whatever the key names.
class Assets {
public:
	// Fails, naming the key, when nothing is there; gives none for an asset of another type.
	template <class T>
	static Task<Ref<T>> Load(std::string key, float* progress = nullptr) {
		Ref<Object> asset = co_await LoadObject(std::move(key), typeid(T), progress);
		co_return Cast<T>(asset);
	}

	// Blocks. A missing key is logged and gives none.
	template <class T>
	static Ref<T> LoadNow(std::string_view key) {
		return Cast<T>(LoadObjectNow(key, typeid(T)));
	}

	static void Release(Ref<Object> asset);
	// Raises the asset's reference count, as another load would.
	static void Hold(Ref<Object> asset);
	static bool IsLoaded(std::string_view key);
	static bool Exists(std::string_view key);

	// The whole file. Throws when it is missing.
	static std::string Text(std::string_view key);
	static std::vector<std::byte> Bytes(std::string_view key);

	// All keys of a label, in a fixed order; none for an unknown label.
	static std::vector<std::string> KeysOf(std::string_view label);

	// The file behind a key; empty when there is none.
	static std::string PathOf(std::string_view key);

private:
	friend class Engine;
	friend class DataAssetLoader;
	friend class TemplateReader;

	static Task<Ref<Object>> LoadObject(std::string key, const std::type_info& type, float* progress);
	static Ref<Object> LoadObjectNow(std::string_view key, const std::type_info& type);
	static Ref<Object> LoadOrCrate(std::string_view key, const std::type_info& type);
	static Ref<Object> LoadOrThrow(std::string_view key, const std::type_info& type);
	static void SetFolders(std::vector<std::string> folders); // searched in this order
	static void Clear();
};

// Registers an asset type. A loader returns a new object made from the file, or null when the
// file holds something else. Requests for any Object go to the loaders that aren't onlyWhenAsked.
class AssetLoaderRegistration {
public:
	using Load = Object* (*)(const std::string& path, std::string_view key);
	AssetLoaderRegistration(const std::type_info& type, Load load, bool onlyWhenAsked = false);
};
#define ASSET_LOADER(Type, ...) static const AssetLoaderRegistration assetLoader##Type{typeid(Type), __VA_ARGS__};
