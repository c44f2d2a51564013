#pragma once

#include "game/ui/menu/MainMenuPage.h"

namespace ui {

// The main menu's page of everything that the player has found.
// Stand-in: it lists nothing.
class EncyclopediaManager : public MainMenuPage<EncyclopediaManager> {
public:
	bool IsExistNewCategory() const { return false; }
};

} // namespace ui
