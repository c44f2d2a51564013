#pragma once

#include "engine/world/SceneObject.h"

#include <string>
#include <string_view>
#include <vector>

// Finds objects by name below another.
namespace util::SceneObjectUtil {

// The layers of characters that can be touched.
inline constexpr const char* CHARACTER_LAYER_NAME = "Chara";
inline constexpr const char* ANIMAL_LAYER_NAME = "Animal";
inline constexpr const char* COOCKLE_LAYER_NAME = "Coockle";

// Finds the first object of that name, depth first. `owner` may be none.
Ref<SceneObject> FindChild(Ref<SceneObject> owner, std::string_view name);

// Finds an object for each name in one search; none for an empty name. A name that occurs twice finds two objects.
std::vector<Ref<SceneObject>> FindChildren(Ref<SceneObject> owner, const std::vector<std::string>& names);

constexpr bool IsGamePlaying() { return true; }

} // namespace util::SceneObjectUtil
