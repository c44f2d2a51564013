#pragma once

#include "engine/base/Task.h"

#include <string_view>

class SceneObject;

// Replaces the materials of renderers by shared ones that follow the season. A new season changes these
// materials themselves, so the renderers needn't be updated.
class SeasonTextureController {
public:
	static constexpr std::string_view MT_NAME_PREFIX = "mt_sv_";

	// Replaces all materials on the owner and below it that have the prefix in their names, if the name is a row of
	// the seasons' table.
	Task<> Initialize(SceneObject& owner);
};
