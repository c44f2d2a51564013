/*
 * Loads a template, has the caller copy it and gives the load request to an AssetHolder on the
 * copy.
 */
#include "game/core/util/LoadAndCopy.h"

#include "engine/base/Failure.h"
#include "engine/world/SceneObject.h"
#include "game/core/util/AssetHolder.h"

namespace util {

Task<Ref<SceneObject>> LoadAndCopy(std::string key, MakeCopy makeCopy, CancellationToken token,
								   AssetLoadPriority priority) {
	auto request = std::make_shared<AssetLoadRequestCue<SceneObject>>("", std::move(key), true, priority);
	const Ref<SceneObject> original = co_await request->AwaitRequestFinished(token);
	// Releases the request when the token throws below or no copy comes about; once handed over,
	// `request` is null and stays untouched.
	const Finally releaseUnlessHeld([&] {
		if (request) request->Release();
	});
	token.ThrowIfCancellationRequested();
	const Ref<SceneObject> copy = original ? makeCopy(*original) : nullptr;
	if (copy) copy->Add<AssetHolder>()->HoldLoadRequestCue(std::exchange(request, nullptr));
	co_return copy;
}

} // namespace util
