#pragma once

#include "engine/base/Task.h"

#include <string_view>

class SceneObject;

// Dresses renderers in the materials that follow the season. Those are shared, so a new season changes them
// all at once, and nothing more is to be done here.
class SeasonTextureController {
public:
	static constexpr std::string_view MT_NAME_PREFIX = "mt_sv_";

	// Replaces, on the owner and below it, each material that has the prefix in its name. One whose name is
	// no row of the seasons' table stays.
	Task<> Initialize(SceneObject& owner);
};
