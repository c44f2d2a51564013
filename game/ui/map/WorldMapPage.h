#pragma once

#include "game/ui/menu/MainMenuPage.h"

// The full map, as a page of the main menu.
// Stand-in: it shows no map. The WorldMapManager opens and closes it.
class WorldMapPage : public MainMenuPage<WorldMapPage> {};
