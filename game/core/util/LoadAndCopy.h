#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Task.h"
#include "game/core/util/AssetLoadRequestCue.h"

#include <string>

class SceneObject;

namespace util {

// Makes the copy of a template that has arrived, or none if it is no longer wanted.
using MakeCopy = Delegate<Ref<SceneObject>(const SceneObject& original)>;

// Loads a template and gives a copy of it, which keeps the template loaded for as long as it lives. Gives
// none for an empty key, and fails for one that nothing answers.
Task<Ref<SceneObject>> LoadAndCopy(std::string key, MakeCopy makeCopy, CancellationToken token = {},
								   AssetLoadPriority priority = AssetLoadPriority::Default);

} // namespace util
