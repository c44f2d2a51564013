/*
 * Makes the system data a component without updates.
 */
#include "game/core/SystemDataInfo.h"

#include "engine/world/Publish.h"

COMPONENT(SystemDataInfo)

void SystemDataInfo::SetUpdatePriority() { InvalidAllUpdate(); }
