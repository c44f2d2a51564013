#pragma once

#include "engine/base/Task.h"

#include <memory>
#include <string>

class AssetBundle;

// A wish to the AssetBundleManager, which serves it when its turn comes. It is held by a shared_ptr.
//
//	auto cue = std::make_shared<AssetBundleRequestCue>("house", AssetBundleRequestCue::RequestType::Load);
//	Ref<AssetBundle> house = co_await cue->AwaitRequestFinished(false);
class AssetBundleRequestCue : public std::enable_shared_from_this<AssetBundleRequestCue> {
public:
	enum class RequestType { Load, Unload, UnloadWithDependency, ForceUnload, ForceUnloadWithDependency };
	// Bits. ForceUnload also destroys what has been loaded from the bundles.
	enum RequestState { Load = 0, Unload = 1, DependencyUnload = 2, ForceUnload = 4 };
	using Shared = std::shared_ptr<AssetBundleRequestCue>;

	// One that starts finished wishes for nothing until it is reset.
	AssetBundleRequestCue(std::string abName, RequestType requestType, bool startFinished = false);
	static Shared GetUnloadRequest(std::string abName);
	static Shared GetUnloadAllRequest(std::string abName);
	static Shared GetForceUnloadRequest(std::string abName);
	static Shared GetForceUnloadAllRequest(std::string abName);

	// Gives none for an unload, for a file that doesn't load, and at once to a second caller.
	Task<Ref<AssetBundle>> AwaitRequestFinished(bool requestHighPriority);
	// Makes a finished cue ready for another wish. False while it is unfinished or awaited.
	bool ResetCue(std::string abName, RequestType type);
	void SetRequestState(RequestType type);

	// Used by the manager.
	const std::string& AbName() const { return _abName; }
	bool Has(RequestState bit) const { return _requestState & bit; }
	void SetAssetBundleResult(Ref<AssetBundle> bundle);
	void SetFinished() { _finished = true; }

private:
	bool _finished = false;
	bool _isProccesing = false; // queued and awaited
	std::string _abName;
	Ref<AssetBundle> _assetbundle;
	int _requestState = Load;
};

// A bundle's name as a type of its own, for fields that should hold nothing else.
class AssetBundleCue {
public:
	AssetBundleCue() = default;
	AssetBundleCue(std::string value) : _value(std::move(value)) {}

	const std::string& Value() const { return _value; }
	explicit operator std::string() const { return _value; }
	friend bool operator==(const AssetBundleCue&, const AssetBundleCue&) = default;

private:
	std::string _value;
};

template <>
struct std::hash<AssetBundleCue> {
	std::size_t operator()(const AssetBundleCue& cue) const { return std::hash<std::string>()(cue.Value()); }
};

struct SceneAssetBundleCue {
	AssetBundleCue Cue;
};
