/*
 * A cue is one request to the bundle manager, to load or unload a bundle, together with its
 * answer. AwaitRequestFinished hands it to the manager and waits until it is marked as finished.
 * ResetCue makes a finished cue ready for another request.
 */
#include "game/services/bundle/AssetBundleRequestCue.h"

#include "engine/base/Failure.h"
#include "game/services/bundle/AssetBundleManager.h"

using Cue = AssetBundleRequestCue;

Cue::AssetBundleRequestCue(std::string abName, RequestType requestType, bool startFinished) : _finished(startFinished) {
	// Such a cue ignores the name and type given here; being finished, it can get them from
	// ResetCue.
	if (startFinished) return;
	_abName = std::move(abName);
	SetRequestState(requestType);
}

Cue::Shared Cue::GetUnloadRequest(std::string abName) {
	// Shared from the start, because AwaitRequestFinished calls shared_from_this.
	return std::make_shared<Cue>(std::move(abName), RequestType::Unload);
}
Cue::Shared Cue::GetUnloadAllRequest(std::string abName) {
	return std::make_shared<Cue>(std::move(abName), RequestType::UnloadWithDependency);
}
Cue::Shared Cue::GetForceUnloadRequest(std::string abName) {
	return std::make_shared<Cue>(std::move(abName), RequestType::ForceUnload);
}
Cue::Shared Cue::GetForceUnloadAllRequest(std::string abName) {
	return std::make_shared<Cue>(std::move(abName), RequestType::ForceUnloadWithDependency);
}

void Cue::SetRequestState(RequestType type) {
	switch (type) {
	case RequestType::Unload:
		// The Unload bit is in all four unload types, since the manager tells them from loads by
		// that bit.
		_requestState = Unload;
		break;
	case RequestType::UnloadWithDependency:
		_requestState = Unload | DependencyUnload;
		break;
	case RequestType::ForceUnload:
		_requestState = Unload | ForceUnload;
		break;
	case RequestType::ForceUnloadWithDependency:
		_requestState = Unload | ForceUnload | DependencyUnload;
		break;
	default:
		_requestState = Load;
	}
}

bool Cue::ResetCue(std::string abName, RequestType type) {
	// Refuses while a request is open or awaited, so the name can't change under the manager.
	if (!_finished || _isProccesing) return false;
	_finished = false;
	_assetbundle = nullptr;
	_abName = std::move(abName);
	SetRequestState(type);
	return true;
}

void Cue::SetAssetBundleResult(Ref<AssetBundle> bundle) {
	_assetbundle = bundle;
	_finished = true;
}

Task<Ref<AssetBundle>> Cue::AwaitRequestFinished(bool requestHighPriority) {
	if (_finished && _assetbundle) co_return _assetbundle;
	// A second caller doesn't wait along with the first, but gets none at once.
	if (_isProccesing) co_return nullptr;
	_isProccesing = true;
	const Finally done([this] { _isProccesing = false; });
	const Ref<AssetBundleManager> manager = AssetBundleManager::Instance();
	// Must come before the request, which may be answered within the call; set afterwards, it
	// would wipe out that answer.
	_finished = false; // a cue whose bundle has gone asks again
	manager->RequestAssetBundleLoad(shared_from_this(), requestHighPriority);
	co_await Until([&] { return _finished || !manager; });
	co_return _assetbundle;
}
