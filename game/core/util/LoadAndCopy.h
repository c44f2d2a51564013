#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Task.h"
#include "game/core/util/AssetLoadRequestCue.h"

#include <string>

class SceneObject;

namespace util {

// Copies a template that has been loaded, or returns none if the copy isn't needed any more.
using MakeCopy = Delegate<Ref<SceneObject>(const SceneObject& original)>;

// Loads a template and returns a copy of it, which keeps the template loaded. Returns none for an empty key,
// and throws for an unknown one.
Task<Ref<SceneObject>> LoadAndCopy(std::string key, MakeCopy makeCopy, CancellationToken token = {},
								   AssetLoadPriority priority = AssetLoadPriority::Default);

} // namespace util
