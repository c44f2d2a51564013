#pragma once

#include "game/ui/menu/MainMenuPage.h"

namespace ui {

// The main menu's page of notes on the villagers.
// Stand-in: it lists nobody.
class NpcNoteManager : public MainMenuPage<NpcNoteManager> {
public:
	bool IsExistNewNpcNote() const { return false; }
};

} // namespace ui
