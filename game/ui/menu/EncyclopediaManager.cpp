/*
 * Registers the page as a component; its behaviour comes from MainMenuPage.
 */
#include "game/ui/menu/EncyclopediaManager.h"

#include "engine/world/Publish.h"

namespace ui {

COMPONENT(EncyclopediaManager)

} // namespace ui
