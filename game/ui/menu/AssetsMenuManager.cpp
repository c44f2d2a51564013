/*
 * Registers the page as a component; its behaviour comes from MainMenuPage.
 */
#include "game/ui/menu/AssetsMenuManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(AssetsMenuManager)

} // namespace ui
