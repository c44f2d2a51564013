/*
 * Builds a scene's name and folder path from its table row, which an enum value is first looked up
 * to find.
 */
#include "game/services/scene/SceneCue.h"

#include "game/masterdata/SceneLookups.h"
#include "game/masterdata/TableAccessor.h"

namespace scene {

// The path is built from _name, so _name has to stay declared before it.
SceneCue::SceneCue(const SCENE& row)
	: _name(row.fileName), _underScenesFolderPath(std::string(row.UnderSceneFolderPath) + _name) {}

SceneCue::SceneCue(SCENE::Defs scene) : SceneCue(TableAccessor::Scene()->GetDataFromDefs(scene)) {}

} // namespace scene
