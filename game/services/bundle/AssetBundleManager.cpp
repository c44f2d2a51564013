/*
 * Loads asset bundles with their dependencies, keeps them by name and unloads them on request.
 * Work comes in three ways: directly, through cues that ExternalUpdate serves when the manager is
 * idle, or as a prepared batch for a loading screen. The asynchronous ways collect names in
 * _preLoadAssetBundleStack and load them one by one. They share that stack, so Busy marks the
 * manager as taken and empties the stack at the end. LoadAssetBundle doesn't look at the state and
 * can run in between, which is why LoadAsync checks the dictionary again after its wait.
 */
#include "game/services/bundle/AssetBundleManager.h"

#include "engine/base/Failure.h"
#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "engine/world/Publish.h"

#include <algorithm>

namespace {

constexpr int FRAMES_AFTER_CLEAN_UP = 5;
// The index of the digit: "dlc_contents" has 12 characters, so in dlc_contents1_house it is
// character 12, the "1".
constexpr std::size_t DLC_NUMBER_AT = std::string_view("dlc_contents").size();

AssetBundleManifest ReadManifest(const std::string& path) {
	const Ref<AssetBundle> bundle = AssetBundle::LoadFromFile(path);
	if (!bundle) return {};
	const std::shared_ptr<const Bytes> text = bundle->LoadAsset("AssetBundleManifest");
	// The text is taken out first, and the bundle is let go without its assets.
	bundle->Unload(false);
	return text ? AssetBundleManifest(*text) : AssetBundleManifest();
}

} // namespace

// Keeps others out during a load, and leaves the manager idle however the load ends.
class AssetBundleManager::Busy {
public:
	// Turns Idle (0) into 1, and a prepared batch (2) into 3. StartLoadTask compares with exactly
	// 2, so a second start during the load does nothing.
	explicit Busy(AssetBundleManager& manager) : _manager(manager) { _manager._state |= Loading; }
	Busy(const Busy&) = delete;
	~Busy() {
		_manager._preLoadAssetBundleStack.clear();
		_manager._state = Idle;
	}

private:
	AssetBundleManager& _manager;
};

COMPONENT(AssetBundleManager)

void AssetBundleManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::Normal, UpdatePriority::InValid, UpdatePriority::InValid);
}

void AssetBundleManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	PATH_TO_ASSETBUNDLE_FOLDER = Files::DataFolder();
	// Needs the folder set above, from which GetFullPath builds the path.
	_assetBundlesManifest = ReadManifest(GetFullPath(MANIFEST_NAME));
}

std::string AssetBundleManager::GetFullPath(std::string_view assetBundleName) const {
	if (assetBundleName.starts_with(DLC_PREFIX)) return Format("/{}/{}", AOC_MOUNT_NAME, assetBundleName);
	return Format("{}/{}", PATH_TO_ASSETBUNDLE_FOLDER, assetBundleName);
}

// Add-on content has a manifest of its own, which knows dlc_contents1_house as dlc/contents1/dlc_contents1_house.
std::vector<std::string> AssetBundleManager::DependenciesOf(const std::string& abName) const {
	if (!abName.starts_with(DLC_PREFIX)) return _assetBundlesManifest.GetAllDependencies(abName);
	// The manifest of add-on content isn't kept: each call reads it from its file again.
	return ReadManifest(Format("/{}/{}", AOC_MOUNT_NAME, MANIFEST_NAME))
		.GetAllDependencies(Format("dlc/contents{}/{}", abName.at(DLC_NUMBER_AT), abName));
}

Ref<AssetBundle> AssetBundleManager::FindLive(const std::string& abName) {
	const auto entry = _loadedBundleDictionary.find(abName);
	if (entry == _loadedBundleDictionary.end()) return nullptr;
	if (entry->second) return entry->second;
	// This also drops the entry of a file that couldn't be loaded, so the next direct request for
	// it tries again.
	_loadedBundleDictionary.erase(entry);
	return nullptr;
}

bool AssetBundleManager::IsStacked(const std::string& abName) const {
	return std::ranges::count(_preLoadAssetBundleStack, abName) > 0;
}

// Stacks the dependencies that are loaded, or those that aren't, each before its own. Scenes are left alone.
void AssetBundleManager::StackDependencies(const std::string& root, const std::string& abName, bool thoseLoaded) {
	for (const std::string& dependency : DependenciesOf(abName)) {
		// The root is left out because its callers handle it themselves, after the stack or behind
		// it.
		if (dependency.starts_with("scenes") || dependency == root || IsStacked(dependency)) continue;
		if (_loadedBundleDictionary.contains(dependency) != thoseLoaded) continue;
		// Pushed before the recursion, so that bundles which need each other don't recurse without
		// end. If A needs B and B needs C, the stack for A becomes B, C.
		_preLoadAssetBundleStack.push_back(dependency);
		StackDependencies(root, dependency, thoseLoaded);
	}
}

Ref<AssetBundle> AssetBundleManager::LoadAssetBundle(const std::string& abName, bool resetStack) {
	if (const Ref<AssetBundle> bundle = FindLive(abName)) return bundle;
	for (const std::string& dependency : DependenciesOf(abName)) {
		if (_loadedBundleDictionary.contains(dependency) || IsStacked(dependency)) continue;
		_preLoadAssetBundleStack.push_back(dependency);
		// The inner calls keep the stack, since its names stop a circle from going round again;
		// the outermost call may clear it.
		LoadAssetBundle(dependency, false);
	}
	if (resetStack) _preLoadAssetBundleStack.clear();
	// The recursion may have loaded this very bundle. If A and B need each other, loading A loads
	// B, which loads A; back in the outer call the entry exists and is used. A failed load leaves
	// an entry without a bundle.
	const auto [entry, isNew] = _loadedBundleDictionary.try_emplace(abName);
	if (isNew) entry->second = AssetBundle::LoadFromFile(GetFullPath(abName));
	return entry->second;
}

bool AssetBundleManager::UnloadAssetBundle(const std::string& abName, bool forceUnloadAssets) {
	if (const Ref<AssetBundle> bundle = FindLive(abName)) bundle->Unload(forceUnloadAssets);
	_loadedBundleDictionary.erase(abName);
	// True also for a name that wasn't loaded.
	return true;
}

void AssetBundleManager::ReleaseAllAssetBundle() {
	// The dictionary is emptied first, and the loop goes over what was taken out of it.
	for (const auto& [name, bundle] : std::exchange(_loadedBundleDictionary, {})) {
		if (bundle) bundle->Unload(false);
	}
}

Task<Ref<AssetBundle>> AssetBundleManager::LoadAsync(std::string abName, Progress progress) {
	if (_loadedBundleDictionary.contains(abName)) co_return _loadedBundleDictionary[abName];
	float done = 0, reported = 0;
	Task<Ref<AssetBundle>> load = AssetBundle::LoadFromFileAsync(GetFullPath(abName), &done);
	const Finally stop([&] { load.Stop(); }); // because the task writes to the local variable `done`
	while (!load.IsDone()) {
		// Passes on the increase since the last frame: if done goes from 0.3 to 0.5, the listener
		// gets 0.2.
		if (progress) progress(done - std::exchange(reported, done));
		co_await NextFrame();
	}
	const Ref<AssetBundle> bundle = load.Result();
	// Meanwhile the same file may have been loaded at once, or the manager may have gone.
	const bool isWanted = !IsGone() && _loadedBundleDictionary.try_emplace(abName, bundle).second;
	// The entry made in the meantime wins, and this second copy is let go. A manager that has gone
	// has no use for the bundle either, and its dictionary isn't touched.
	if (bundle && !isWanted) bundle->Unload(false);
	if (IsGone()) throw Cancelled();
	co_return _loadedBundleDictionary[abName];
}

Task<> AssetBundleManager::RunLoadTaskStackedAssetBundles(Progress progress) {
	// By index, because a direct load may change the vector while this waits.
	for (std::size_t i = 0; i < _preLoadAssetBundleStack.size(); i++) {
		co_await LoadAsync(_preLoadAssetBundleStack[i], progress);
	}
}

Task<Ref<AssetBundle>> AssetBundleManager::LoadAssetBundleWithDependencyAsync(std::string abName) {
	if (const Ref<AssetBundle> bundle = FindLive(abName)) co_return bundle;
	// Callers must hold Busy or clear the stack afterwards; nothing here does.
	StackDependencies(abName, abName, false);
	co_await RunLoadTaskStackedAssetBundles(nullptr);
	co_return co_await LoadAsync(abName, nullptr);
}

Task<Ref<AssetBundle>> AssetBundleManager::LoadAssetBundleAsync(std::string abName) {
	// A busy manager gives none even for a bundle that is already loaded.
	if (!IsIdle()) co_return nullptr;
	const Busy busy(*this);
	co_return co_await LoadAssetBundleWithDependencyAsync(std::move(abName));
}

bool AssetBundleManager::PrepareLoadTask(const std::string& abName) {
	if (FindLive(abName)) return false;
	StackDependencies(abName, abName, false);
	_preLoadAssetBundleStack.push_back(abName);
	return true;
}

int AssetBundleManager::PrepareLoadingScreenLoad(const std::string& abName) {
	if (!IsIdle() || !PrepareLoadTask(abName)) return 0;
	// From here on the manager isn't idle, and cues wait until StartLoadTask has run. When 0 is
	// returned above, nothing was prepared and the state is unchanged.
	_state = IsStanbyLoading;
	return int(_preLoadAssetBundleStack.size());
}

int AssetBundleManager::PrepareLoadingScreenLoad(std::span<const std::string> abNames) {
	if (IsIdle()) {
		for (const std::string& abName : abNames) PrepareLoadTask(abName);
		// Set even if every name was loaded already, so StartLoadTask has to follow a result of 0
		// too.
		_state = IsStanbyLoading;
	}
	return int(_preLoadAssetBundleStack.size());
}

Task<> AssetBundleManager::StartLoadTask(Progress progress) {
	if (_state != IsStanbyLoading) co_return;
	const Busy busy(*this);
	co_await RunLoadTaskStackedAssetBundles(progress);
}

Task<> AssetBundleManager::RequestUnloadUnusedAssets() {
	co_await Until([this] { return IsIdle(); });
	_bRequestUnloadUnusedAssets = true;
}

void AssetBundleManager::RequestAssetBundleLoad(AssetBundleRequestCue::Shared cue, bool isHighPriority) {
	const auto entry = _loadedBundleDictionary.find(cue->AbName());
	if (entry != _loadedBundleDictionary.end() && !cue->Has(AssetBundleRequestCue::Unload)) {
		// An entry without a bundle answers as well, with none.
		cue->SetAssetBundleResult(entry->second);
	} else {
		(isHighPriority ? _highPriorityCueQueue : _requestCueQueue).push_back(std::move(cue));
	}
}

void AssetBundleManager::ExternalUpdate(float) {
	const bool hasWork = _bRequestUnloadUnusedAssets || !_highPriorityCueQueue.empty() || !_requestCueQueue.empty();
	// ProcessRequestedCue holds Busy, which keeps later updates from starting a second one beside
	// it.
	if (IsIdle() && hasWork) ProcessRequestedCue().Forget();
}

AssetBundleRequestCue::Shared AssetBundleManager::GetNextCue() {
	// Chosen anew for each cue, so an urgent one that arrives during a load is served next.
	auto& queue = _highPriorityCueQueue.empty() ? _requestCueQueue : _highPriorityCueQueue;
	if (queue.empty()) return nullptr;
	AssetBundleRequestCue::Shared cue = std::move(queue.front());
	queue.pop_front();
	return cue;
}

Task<> AssetBundleManager::ProcessRequestedCue() {
	// If a load throws, this returns the manager to idle, and a later update goes on with the cues
	// still queued.
	const Busy busy(*this);
	if (_bRequestUnloadUnusedAssets) {
		AssetBundle::UnloadUnusedAssets();
		co_await Frames(FRAMES_AFTER_CLEAN_UP);
		_bRequestUnloadUnusedAssets = false;
	}
	while (const AssetBundleRequestCue::Shared cue = GetNextCue()) {
		const Finally answer([&] { cue->SetFinished(); }); // nobody waits for ever after a failure
		if (cue->Has(AssetBundleRequestCue::Unload)) {
			ServeUnload(*cue);
		} else {
			cue->SetAssetBundleResult(co_await LoadAssetBundleWithDependencyAsync(cue->AbName()));
		}
		// Names left from this cue would make IsStacked skip them for the next, or be unloaded
		// along with it.
		_preLoadAssetBundleStack.clear();
	}
}

void AssetBundleManager::ServeUnload(const AssetBundleRequestCue& cue) {
	const std::string& abName = cue.AbName();
	const bool force = cue.Has(AssetBundleRequestCue::ForceUnload);
	// The dictionary is asked first, because FindLive removes an entry without a bundle. For such
	// an entry the dependencies stay loaded.
	const bool hasFailed = _loadedBundleDictionary.contains(abName) && !FindLive(abName);
	if (cue.Has(AssetBundleRequestCue::DependencyUnload) && !hasFailed) {
		StackDependencies(abName, abName, true);
		for (const std::string& dependency : _preLoadAssetBundleStack) UnloadAssetBundle(dependency, force);
	}
	UnloadAssetBundle(abName, force);
}
