/*
 * Passes the row's condition and the object on to EventController; for id 0 it returns before the
 * table is read.
 */
#include "game/gimmick/PlacementController.h"

#include "game/event/EventController.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/PlacementParam.h"

bool gimmick::PlacementController::CheckPlacementCondition(Id<PLACEMENTPARAM> id, Ref<SceneObject> obj) {
	return id == 0 || evet::EventController::CheckConditions(obj, TableAccessor::PlacementParam()->Item(id).condition);
}
