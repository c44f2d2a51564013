#pragma once

#include "engine/base/Object.h"
#include "game/masterdata/Id.h"

class SceneObject;
struct PLACEMENTPARAM;

// Decides whether an object, a villager or an icon of the map is there now.
namespace gimmick::PlacementController {

// True when all conditions of the row hold for that object, which may be none. Row 0 always holds.
bool CheckPlacementCondition(Id<PLACEMENTPARAM> id, Ref<SceneObject> obj);
// Always true: the festival night changes no placements.
inline bool CheckPlacementConditionWhenStarbloom(Id<PLACEMENTPARAM>, Ref<SceneObject>) { return true; }

} // namespace gimmick::PlacementController
