#pragma once

#include "engine/assets/AssetBundle.h"
#include "engine/base/Delegate.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/services/bundle/AssetBundleRequestCue.h"

#include <deque>
#include <span>

// Loads and unloads the bundles in the player's data folder, each after those that it needs. The game's own content
// comes by Assets, and start-up doesn't make this manager: it works where an object carries it.
class AssetBundleManager : public SingletonBehaviour<AssetBundleManager> {
public:
	static constexpr std::string_view MANIFEST_NAME = "Android";
	static constexpr std::string_view DLC_PREFIX = "dlc_"; // of add-on content

	using Progress = Delegate<void(float)>; // hears by how much each file has advanced; a file adds up to 1

	// At once, whatever else is going on. Without resetStack the names of the dependencies stay stacked.
	Ref<AssetBundle> LoadAssetBundle(const std::string& abName, bool resetStack);
	bool UnloadAssetBundle(const std::string& abName, bool forceUnloadAssets);
	void ReleaseAllAssetBundle();

	// Gives none at once while the manager is busy.
	Task<Ref<AssetBundle>> LoadAssetBundleAsync(std::string abName);
	// Cues are served one at a time, urgent ones first. A load of what is loaded is answered at once.
	void RequestAssetBundleLoad(AssetBundleRequestCue::Shared cue, bool isHighPriority);
	// Ends once the manager is free; the clean-up follows before the next cue.
	Task<> RequestUnloadUnusedAssets();

	// For a loading screen: these tell how many files StartLoadTask will load. Until it has, all else waits.
	int PrepareLoadingScreenLoad(const std::string& abName);
	int PrepareLoadingScreenLoad(std::span<const std::string> abNames);
	Task<> StartLoadTask(Progress progress);

	void SetAocMountFilePath(std::string_view path) {} // there is no add-on content to mount
	bool IsIdle() const { return _state == Idle; }
	bool IsLoading() const { return _state & Loading; }
	bool IsExistRequestUnloadUnusedAssets() const { return _bRequestUnloadUnusedAssets; }

	void OnCreate() override;
	void OnDestroy() override { ReleaseAllAssetBundle(); }
	void ExternalUpdate(float dt) override;
	void SetUpdatePriority() override;

private:
	enum ManagerState { Idle = 0, Loading = 1, IsStanbyLoading = 2 }; // bits
	class Busy;

	std::string GetFullPath(std::string_view assetBundleName) const;
	std::vector<std::string> DependenciesOf(const std::string& abName) const;
	Ref<AssetBundle> FindLive(const std::string& abName); // also removes an entry whose bundle was unloaded
	bool IsStacked(const std::string& abName) const;
	void StackDependencies(const std::string& root, const std::string& abName, bool thoseLoaded);
	bool PrepareLoadTask(const std::string& abName); // false if it is loaded already

	Task<Ref<AssetBundle>> LoadAsync(std::string abName, Progress progress);
	Task<> RunLoadTaskStackedAssetBundles(Progress progress);
	Task<Ref<AssetBundle>> LoadAssetBundleWithDependencyAsync(std::string abName);

	Task<> ProcessRequestedCue();
	AssetBundleRequestCue::Shared GetNextCue();
	void ServeUnload(const AssetBundleRequestCue& cue);

	std::string PATH_TO_ASSETBUNDLE_FOLDER;
	std::string AOC_MOUNT_NAME;
	AssetBundleManifest _assetBundlesManifest;
	std::map<std::string, Ref<AssetBundle>> _loadedBundleDictionary; // none for a file that couldn't be loaded
	std::vector<std::string> _preLoadAssetBundleStack; // bundles that the current operation still has to load
	std::deque<AssetBundleRequestCue::Shared> _requestCueQueue, _highPriorityCueQueue;
	int _state = Idle;
	bool _bRequestUnloadUnusedAssets = false;
};
