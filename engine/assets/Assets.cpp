/*
 * Finds the file behind a key, has a loader make an object from it, and shares that object by
 * count until its last release. PathOf turns the key into a path, and LoadOrThrow keeps an entry
 * for each pair of path and requested type. While a loader runs, its entry lies on a stack, so
 * that assets loaded meanwhile are noted as its needs and released with it. The entries and the
 * map from objects back to them must change together, which LoadOrThrow and Drop see to.
 */
#include "engine/assets/Assets.h"

#include "engine/assets/ContentValue.h"
#include "engine/assets/Recipes.h"
#include "engine/base/Log.h"
#include "engine/base/SourceFiles.h"
#include "engine/world/SceneObject.h"

#include <algorithm>
#include <array>
#include <filesystem>
#include <iterator>
#include <map>
#include <memory>
#include <set>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

namespace fs = std::filesystem;

namespace {

struct Loader {
	const std::type_info* type;
	AssetLoaderRegistration::Load load;
	bool onlyWhenAsked;
};
std::vector<Loader>& Loaders() {
	// Static within the function, so that it exists when registrations in other files run before
	// main, in whatever order.
	static std::vector<Loader> loaders;
	return loaders;
}

struct Entry {
	Object* asset = nullptr; // null while it is being loaded
	// Loads and holds that haven't been released yet.
	int count = 0;
	std::vector<Ref<Object>> needs; // assets that it has loaded, released with it
};
using Entries = std::map<std::pair<std::string, std::type_index>, Entry>; // by path and requested type

struct State {
	std::vector<std::string> folders{"content"};
	Entries entries;
	// Iterators of a std::map stay valid while other entries come and go.
	std::unordered_map<const Object*, Entries::iterator> entryOf;
	std::unordered_map<std::string, std::string> paths;
	std::unordered_map<std::string, Recipes> recipes; // by the path of their Recipes.lua
	std::set<std::string, std::less<>> missingModels;
	std::optional<std::vector<std::string>> kept; // prefixes of the keys whose assets are kept for the whole run
	// The innermost asset being loaded is last.
	std::vector<Entry*> loading;
};
State& Now() {
	// Left undeleted on purpose of lifetime: static objects that are destroyed at exit can still
	// reach it.
	static State& state = *new State;
	return state;
}

std::string_view Relative(std::string_view key) {
	constexpr std::string_view root = "Assets/";
	return key.starts_with(root) ? key.substr(root.size()) : key;
}

// The extensions that a key's own is replaced by, in the order of the search.
constexpr std::array<std::string_view, 6> storedAs = {".lua", ".svg", ".webp", ".png", ".ogg", ".bytes"};

std::string FindFile(std::string_view key) {
	fs::path name(Relative(key));
	// Empty and absolute keys and those with a '..' part find nothing.
	if (key.empty() || name.is_absolute() || std::find(name.begin(), name.end(), "..") != name.end()) return {};
	std::error_code error;
	// The first folder that has the file under its own name or one of the stored extensions wins,
	// so an earlier folder overrides a later one, even with a less preferred extension.
	for (const std::string& folder : Now().folders) {
		fs::path path = fs::path(folder) / name;
		if (fs::is_regular_file(path, error)) return path.string();
		// 'Roll.lua.txt' becomes 'Roll.lua' first; otherwise the loop would look for
		// 'Roll.lua.lua'.
		if (path.string().ends_with(".lua.txt")) path.replace_extension(); // a script, asked for as a text
		for (std::string_view extension : storedAs) {
			path.replace_extension(extension);
			if (fs::is_regular_file(path, error)) return path.string();
		}
	}
	Depfile::Note(fs::path(Now().folders.back()) / name);
	return {};
}

std::string FindWithArguments(std::string_view key) {
	// Without a question mark this is the whole key, and the arguments are empty.
	// 'Assets/models/Fence.lua?{length=3}' may give 'content/models/Fence.lua?{length=3}'.
	const std::size_t mark = std::min(key.find('?'), key.size());
	const std::string file = FindFile(key.substr(0, mark));
	return file.empty() ? file : file + std::string(key.substr(mark));
}

std::string FindRecipe(std::string_view key) {
	const fs::path name(key);
	// The list is itself looked up through PathOf, which comes back here when it is missing;
	// without this line that would never end.
	if (name.filename() == "Recipes.lua") return {};
	const std::string list = Assets::PathOf((name.parent_path() / "Recipes.lua").string());
	if (list.empty()) return {};
	const Recipes& recipes = Now().recipes.try_emplace(list, list).first->second;
	// The answer must lead to a file directly: it isn't looked up as a recipe again.
	return FindWithArguments(recipes.KeyFor(name.stem().string()));
}

bool IsKept(std::string_view key) {
	if (!Now().kept) {
		// Set before reading, so that a missing or empty list also counts as read.
		Now().kept.emplace();
		const std::string list = Assets::PathOf("Assets/kept.lua");
		for (const ContentValue& value : list.empty() ? std::vector<ContentValue>() : ContentFile::Read(list))
			Now().kept->emplace_back(value.Label());
	}
	return std::ranges::any_of(*Now().kept, [&](const std::string& beginning) { return key.starts_with(beginning); });
}

// Marks an asset as being loaded. If that fails, releases the assets that it has loaded.
struct Loading {
	explicit Loading(Entries::iterator p) : position(p) { Now().loading.push_back(&position->second); }
	~Loading() {
		Now().loading.pop_back();
		// An asset still null here means that the loader threw or gave nothing, so the entry must
		// go, or later requests would take it for one that contains itself.
		if (position->second.asset) return;
		for (const Ref<Object>& need : position->second.needs) Assets::Release(need);
		Now().entries.erase(position);
	}
	Entries::iterator position;
};

void Drop(Entries::iterator position) {
	// The entry is taken out of both maps before anything is destroyed, since destroying and
	// releasing can come back to them. The needs go last, as the asset may use them until its end.
	const Entry entry = std::move(position->second);
	Now().entries.erase(position);
	Now().entryOf.erase(entry.asset);
	if (auto* object = dynamic_cast<SceneObject*>(entry.asset)) {
		object->DestroyNow();
	} else {
		Object::Delete(entry.asset);
	}
	for (const Ref<Object>& need : entry.needs) Assets::Release(need);
}

Object* RunLoaders(const std::string& path, std::string_view key, const std::type_info& type) {
	auto& loaders = Loaders();
	// A type with loaders of its own goes to those alone. Otherwise the general loaders are tried
	// in the order of registration until one gives an object.
	bool isKnown = std::any_of(loaders.begin(), loaders.end(), [&](const Loader& one) { return *one.type == type; });
	for (const Loader& loader : loaders) {
		if (isKnown ? *loader.type != type : loader.onlyWhenAsked) continue;
		if (Object* asset = loader.load(path, key)) return asset;
	}
	return nullptr;
}

}

AssetLoaderRegistration::AssetLoaderRegistration(const std::type_info& type, Load load, bool onlyWhenAsked) {
	Loaders().push_back({&type, load, onlyWhenAsked});
}

std::string Assets::PathOf(std::string_view key) {
	if (auto known = Now().paths.find(std::string(key)); known != Now().paths.end()) return known->second;
	std::string path = FindWithArguments(key);
	if (path.empty()) path = FindRecipe(key);
	if (!path.empty()) Now().paths[std::string(key)] = path; // missing files aren't remembered: they may be added later
	return path;
}

bool Assets::Exists(std::string_view key) { return !PathOf(key).empty(); }

Ref<Object> Assets::LoadOrThrow(std::string_view key, const std::type_info& type) {
	const std::string path = PathOf(key);
	if (path.empty()) throw std::runtime_error("no asset '" + std::string(key) + "'");
	// The type is part of the entry's key, so one file requested as two types is loaded twice and
	// counted separately.
	auto [found, isNew] = Now().entries.try_emplace({path, std::type_index(type)});
	Entry& entry = found->second;
	if (isNew) {
		// Its scope ends before the needs are noted below. If it still lay on the stack there, the
		// asset would be listed as a need of its own.
		const Loading loading(found);
		entry.asset = RunLoaders(path, key, type);
		if (!entry.asset) return nullptr;
		Now().entryOf[entry.asset] = found;
		// One count that no caller releases, so the asset stays until Clear.
		if (IsKept(key)) entry.count++;
	} else if (!entry.asset) {
		throw std::runtime_error("'" + std::string(key) + "' contains itself");
	}
	entry.count++;
	// The asset whose loading has requested this one keeps it loaded.
	if (!Now().loading.empty()) Now().loading.back()->needs.push_back(entry.asset);
	return entry.asset;
}

Ref<Object> Assets::LoadOrCrate(std::string_view key, const std::type_info& type) {
	const bool isModel = key.starts_with("Assets/models/") && key.ends_with(".prefab") &&
						 (type == typeid(SceneObject) || type == typeid(Object));
	if (!isModel) return LoadOrThrow(key, type);
	if (Exists(key)) {
		// A file that holds something else gives null and leads to the crate as well, whereas an
		// error in the file is passed on.
		if (Ref<Object> model = LoadOrThrow(key, type)) return model;
	}
	// The set takes a key once, which limits the warning to the first request.
	if (Now().missingModels.emplace(key).second) Log::Warning("no model '{}': a crate stands in for it", key);
	return LoadOrThrow("Assets/models/Crate.lua", type);
}

Task<Ref<Object>> Assets::LoadObject(std::string key, const std::type_info& type, float* progress) {
	// The wait comes before the loading, which then runs in one go. An asset that is already there
	// costs no frame.
	if (!IsLoaded(key)) co_await NextFrame();
	Ref<Object> asset = LoadOrCrate(key, type);
	if (progress) *progress = 1;
	co_return asset;
}

Ref<Object> Assets::LoadObjectNow(std::string_view key, const std::type_info& type) {
	try {
		return LoadOrCrate(key, type);
	} catch (const std::exception& error) {
		Log::Error("{}", error.what());
		return nullptr;
	}
}

void Assets::Release(Ref<Object> asset) {
	auto found = Now().entryOf.find(asset.Get());
	// Objects that didn't come from a load are ignored. The release that brings the count to 0
	// destroys the asset.
	if (found != Now().entryOf.end() && --found->second->second.count == 0) Drop(found->second);
}

void Assets::Hold(Ref<Object> asset) {
	auto found = Now().entryOf.find(asset.Get());
	if (found != Now().entryOf.end()) found->second->second.count++;
}

bool Assets::IsLoaded(std::string_view key) {
	const std::string path = PathOf(key);
	return std::ranges::any_of(Now().entries,
							   [&](const auto& entry) { return entry.second.asset && entry.first.first == path; });
}

std::vector<std::byte> Assets::Bytes(std::string_view key) {
	std::string text = Text(key);
	auto* bytes = reinterpret_cast<const std::byte*>(text.data());
	return {bytes, bytes + text.size()};
}

std::string Assets::Text(std::string_view key) {
	const std::string path = PathOf(key);
	if (path.empty()) throw std::runtime_error("no asset '" + std::string(key) + "'");
	return SourceFiles::Read(path);
}

std::vector<std::string> Assets::KeysOf(std::string_view label) {
	// Label 'effect_common' 'effects/common'
	std::string list = PathOf("Assets/labels.lua");
	if (list.empty()) return {};
	std::map<std::string, std::string> keys; // by name without extension: a packed file stands for its source
	for (const ContentValue& value : ContentFile::Read(list)) {
		if (!value.IsCall("Label") || value.labels.size() != 2) value.Fail("Label 'name' 'folder' expected");
		if (value.labels[0] != label) continue;
		for (const std::string& folder : Now().folders) {
			std::error_code error;
			// With an error code, a folder that doesn't exist is an empty one instead of an
			// exception.
			for (const auto& file : fs::recursive_directory_iterator(fs::path(folder) / value.labels[1], error)) {
				if (!file.is_regular_file()) continue;
				fs::path name = file.path().lexically_relative(folder);
				// The first file of a name stays: 'effects/Spark' from an earlier folder hides the
				// one in a later folder. The map also gives the fixed order, which a directory
				// doesn't.
				keys.try_emplace(fs::path(name).replace_extension().string(), "Assets/" + name.string());
			}
		}
	}
	std::vector<std::string> sorted;
	for (auto& [name, key] : keys) sorted.push_back(std::move(key));
	return sorted;
}

void Assets::SetFolders(std::vector<std::string> folders) {
	Now().folders = std::move(folders);
	// Known paths may point into the old folders. Assets already loaded stay.
	Now().paths.clear();
}

// Drops assets whatever their count, kept ones too. One drop can release others, so each round
// takes the first entry anew.
void Assets::Clear() {
	while (!Now().entries.empty()) Drop(Now().entries.begin());
	Now().kept.reset();
	Now().recipes.clear();
	Now().missingModels.clear();
	Now().paths.clear();
}
