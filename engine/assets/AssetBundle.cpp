/*
 * Packs named assets into one run of bytes and serves them from it again. Unpack mirrors Pack, so
 * a change to the layout has to be made in both. A bundle holds the packed contents and, beside
 * them, the copies handed out so far, which callers share. The constructor and destructor keep the
 * list of live bundles, through which UnloadUnusedAssets reaches them.
 */
#include "engine/assets/AssetBundle.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

#include <filesystem>

namespace {

constexpr std::uintmax_t BYTES_A_FRAME = 1 << 20;

std::vector<AssetBundle*> loadedBundles;

AssetBundle::Contents Unpack(const Bytes& file) {
	AssetBundle::Contents contents;
	BinaryReader reader(file);
	for (std::uint32_t left = reader.ReadUInt32(); left > 0; left--) {
		Bytes& asset = contents[reader.ReadString()];
		const auto bytes = reader.ReadBytes(reader.ReadUInt32());
		asset.assign(bytes.begin(), bytes.end());
	}
	return contents;
}

} // namespace

AssetBundle::AssetBundle(Contents contents) : _contents(std::move(contents)) { loadedBundles.push_back(this); }
AssetBundle::~AssetBundle() { std::erase(loadedBundles, this); }

Bytes AssetBundle::Pack(const Contents& contents) {
	BinaryWriter writer;
	writer.WriteUInt32(std::uint32_t(contents.size()));
	for (const auto& [name, bytes] : contents) {
		writer.WriteString(name);
		writer.WriteUInt32(std::uint32_t(bytes.size()));
		writer.WriteBytes(bytes);
	}
	return writer.Take();
}

Ref<AssetBundle> AssetBundle::LoadFromFile(const std::string& path) {
	try {
		// A damaged file makes Unpack throw; the handler below turns that into a warning and a
		// null result.
		if (const std::optional<Bytes> file = Files::ReadAt(path)) return new AssetBundle(Unpack(*file));
		Log::Warning("there is no bundle {}", path);
	} catch (const std::exception& error) {
		Log::Warning("the bundle {} can't be read: {}", path, error.what());
	}
	return nullptr;
}

Task<Ref<AssetBundle>> AssetBundle::LoadFromFileAsync(std::string path, float* progress) {
	std::error_code missing;
	const std::uintmax_t size = std::filesystem::file_size(path, missing);
	// A file of 2.5 times BYTES_A_FRAME takes 3 frames, with progress 1/3, 2/3 and 1; a missing
	// one takes 1. The file is read in one go after the last of them.
	const int frames = missing ? 1 : int(size / BYTES_A_FRAME) + 1;
	for (int frame = 1; frame <= frames; frame++) {
		*progress = float(frame) / float(frames);
		co_await NextFrame();
	}
	co_return LoadFromFile(path);
}

std::shared_ptr<const Bytes> AssetBundle::LoadAsset(std::string_view name) {
	const auto packed = _contents.find(name);
	if (packed == _contents.end()) return nullptr;
	// The first request makes an empty slot here, which the next line fills with a copy.
	std::shared_ptr<Bytes>& asset = _loaded[packed->first];
	if (!asset) asset = std::make_shared<Bytes>(packed->second);
	return asset;
}

void AssetBundle::Unload(bool unloadLoadedAssets) {
	if (unloadLoadedAssets) {
		// Empties the shared bytes in place: holders keep a valid pointer, but find nothing behind
		// it.
		for (const auto& [name, asset] : _loaded) *asset = Bytes();
	}
	Object::Delete(this);
}

void AssetBundle::UnloadUnusedAssets() {
	for (AssetBundle* bundle : loadedBundles) {
		// A count of 1 is the map's own hold. The contents stay packed, so a later LoadAsset makes
		// a new copy.
		std::erase_if(bundle->_loaded, [](const auto& entry) { return entry.second.use_count() == 1; });
	}
}

AssetBundleManifest::AssetBundleManifest(const Bytes& text) {
	const std::string lines(text.begin(), text.end());
	for (const std::string_view line : Text::Split(lines, '\n')) {
		// The first word of a line picks the list that the others go into: 'ui fonts base' gives
		// ui the needs fonts and base.
		std::vector<std::string>* needs = nullptr;
		for (const std::string_view name : Text::Split(line, ' ')) {
			if (name.empty()) continue;
			if (needs) {
				needs->emplace_back(name);
			} else {
				needs = &_dependencies[std::string(name)];
			}
		}
	}
}

std::vector<std::string> AssetBundleManifest::GetAllDependencies(std::string_view bundle) const {
	const auto found = _dependencies.find(bundle);
	return found == _dependencies.end() ? std::vector<std::string>() : found->second;
}
