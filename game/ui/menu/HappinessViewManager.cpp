/*
 * Registers the page as a component and adds no behaviour here.
 */
#include "game/ui/menu/HappinessViewManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(HappinessViewManager)

} // namespace ui
