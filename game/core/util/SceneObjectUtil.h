#pragma once

#include "engine/world/SceneObject.h"

#include <string>
#include <string_view>
#include <vector>

// Finds objects by name below another.
namespace util::SceneObjectUtil {

// The layers of what walks about and can be touched.
inline constexpr const char* CHARACTER_LAYER_NAME = "Chara";
inline constexpr const char* ANIMAL_LAYER_NAME = "Animal";
inline constexpr const char* COOCKLE_LAYER_NAME = "Coockle";

// The first of that name, depth first; none also without an owner.
Ref<SceneObject> FindChild(Ref<SceneObject> owner, std::string_view name);

// One for each name, in one walk; none for an empty name. A name that is given twice finds two objects.
std::vector<Ref<SceneObject>> FindChildren(Ref<SceneObject> owner, const std::vector<std::string>& names);

constexpr bool IsGamePlaying() { return true; }

} // namespace util::SceneObjectUtil
