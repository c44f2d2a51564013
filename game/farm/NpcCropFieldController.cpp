/*
 * Passes the ground's renderer to the material changer at the start and asks it for a change of
 * material after each day.
 */
#include "game/farm/NpcCropFieldController.h"

#include "engine/picture/MeshRenderer.h"
#include "engine/world/Publish.h"

namespace farm {

COMPONENT(NpcCropFieldController)
void NpcCropFieldController::Publish(Publisher& field) { field.Required("ground", &NpcCropFieldController::_fieldMR); }

Task<> NpcCropFieldController::Initialize(PartMapContext) { return _mtChanger.Init(_fieldMR); }
Task<> NpcCropFieldController::OnDayFinished() { return _mtChanger.ChangeMaterial(); }

} // namespace farm
