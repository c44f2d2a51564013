#pragma once

#include "engine/base/Binary.h"
#include "engine/base/Task.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// An archive of named assets in one file, for content that doesn't come with the game. The file holds a count,
// then for each asset its name, its size and its bytes.
//
// A bundle lives until it is unloaded, which ends every Ref to it.
class AssetBundle final : public Object {
public:
	using Contents = std::map<std::string, Bytes, std::less<>>;

	static Bytes Pack(const Contents& contents);

	// None when the file is missing or damaged. The second takes a frame for each megabyte or part of one, and tells
	// its progress from 0 to 1.
	static Ref<AssetBundle> LoadFromFile(const std::string& path);
	static Task<Ref<AssetBundle>> LoadFromFileAsync(std::string path, float* progress);

	// None without such an asset. Everybody who asks shares one copy.
	std::shared_ptr<const Bytes> LoadAsset(std::string_view name);
	// The assets that were loaded from it stay with those who hold them, or are emptied.
	void Unload(bool unloadLoadedAssets);
	// Drops the copies that nobody holds any more, of all bundles.
	static void UnloadUnusedAssets();

private:
	explicit AssetBundle(Contents contents);
	~AssetBundle() override;

	Contents _contents;
	std::map<std::string, std::shared_ptr<Bytes>, std::less<>> _loaded;
};

// Which bundles a bundle needs. As an asset it is a text, a line a bundle: its name, then those of all that it
// needs, directly or not, with spaces between.
class AssetBundleManifest {
public:
	AssetBundleManifest() = default;
	explicit AssetBundleManifest(const Bytes& text);

	std::vector<std::string> GetAllDependencies(std::string_view bundle) const;

private:
	std::map<std::string, std::vector<std::string>, std::less<>> _dependencies;
};
