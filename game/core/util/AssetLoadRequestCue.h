#pragma once

#include "engine/assets/Assets.h"

#include <memory>
#include <string>
#include <utility>

enum class AssetLoadPriority : int { Default = 0, High = 1 };

// A load request, independent of the asset's type.
class IAssetLoadRequestCue {
public:
	virtual ~IAssetLoadRequestCue() = default;

	virtual bool UnloadAbAfterLoad() const = 0;
	virtual const std::string& AssetPath() const = 0;
	virtual AssetLoadPriority Priority() const = 0;
	virtual std::pair<std::string, std::string> GetPathAndABName() const = 0;
	virtual void SetAssetResult(Ref<Object> asset) = 0;
	virtual void Release() = 0;
};

namespace util {

// Loads one asset, and keeps it loaded until Release:
//
//	auto request = std::make_shared<AssetLoadRequestCue<SceneObject>>("", key, false, AssetLoadPriority::Default);
//	Ref<SceneObject> door = co_await request->AwaitRequestFinished();
//
// Bundle names are stored without effect; assets are found by their key.
template <class T>
class AssetLoadRequestCue : public IAssetLoadRequestCue, public std::enable_shared_from_this<AssetLoadRequestCue<T>> {
public:
	AssetLoadRequestCue(std::string abName, std::string assetPath, bool unloadAsssetBundleAfterLoad,
						AssetLoadPriority priority)
		: _abName(std::move(abName)), _assetPath(std::move(assetPath)),
		  _unloadAssetBundleAfterLoad(unloadAsssetBundleAfterLoad), _priority(priority) {}

	// Returns the asset; none for an empty path, for an asset of another type, or while another caller waits
	// for this request. Throws when there is no such asset.
	Task<Ref<T>> AwaitRequestFinished(CancellationToken = {}) {
		if (_finished && _asset) co_return _asset;
		if (_assetPath.empty()) {
			_finished = true;
			co_return nullptr;
		}
		if (_isProccesing) co_return nullptr;
		_isProccesing = true;
		struct Processing {
			~Processing() {
				cue._isProccesing = false;
				cue._finished = true; // also after a failure, so that the request can be reused
			}
			AssetLoadRequestCue& cue;
		} processing{*this};
		SetAssetResult(co_await Assets::Load<T>(_assetPath));
		co_return _asset;
	}

	// Changes the request to another asset, without releasing the first. False while the first is being loaded.
	bool ResetCue(std::string assetPath, std::string abName, bool unloadAsssetBundleAfterLoad,
				  AssetLoadPriority priority) {
		if (!_finished || _isProccesing) return false;
		if (!abName.empty()) _abName = std::move(abName);
		_assetPath = std::move(assetPath);
		_unloadAssetBundleAfterLoad = unloadAsssetBundleAfterLoad;
		_priority = priority;
		_finished = false;
		_asset = nullptr;
		return true;
	}

	bool UnloadAbAfterLoad() const override { return _unloadAssetBundleAfterLoad; }
	const std::string& AssetPath() const override { return _assetPath; }
	AssetLoadPriority Priority() const override { return _priority; }
	std::pair<std::string, std::string> GetPathAndABName() const override { return {_assetPath, _abName}; }
	void SetAssetResult(Ref<Object> asset) override {
		_asset = Cast<T>(asset);
		_finished = true;
	}
	void Release() override { Assets::Release(std::exchange(_asset, nullptr)); }

private:
	std::string _abName;
	std::string _assetPath;
	bool _unloadAssetBundleAfterLoad;
	AssetLoadPriority _priority;
	bool _finished = false;
	bool _isProccesing = false;
	Ref<T> _asset;
};

} // namespace util
