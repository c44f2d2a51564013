#pragma once

#include "game/ui/menu/MainMenuPage.h"

namespace ui {

// The main menu's calendar.
// Stand-in: it has no days yet.
class CalenderManager : public MainMenuPage<CalenderManager> {};

} // namespace ui
