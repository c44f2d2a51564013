/*
 * Declares the page as a component; WorldMapPage adds nothing to its base.
 */
#include "game/ui/map/WorldMapPage.h"

#include "engine/world/Publish.h"

COMPONENT(WorldMapPage)
