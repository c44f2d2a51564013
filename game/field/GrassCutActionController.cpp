/*
 * Marks all updates of this component invalid, since its methods do no work.
 */
#include "game/field/GrassCutActionController.h"

#include "engine/world/Publish.h"

COMPONENT(GrassCutActionController)

void GrassCutActionController::SetUpdatePriority() { InvalidAllUpdate(); }
