#pragma once

#include "game/ui/menu/MainMenuPage.h"

namespace ui {

// The main menu's page of records and achievements.
// Stand-in: it lists nothing.
class AssetsMenuManager : public MainMenuPage<AssetsMenuManager> {
public:
	bool IsExistAssetsMenuNewContent() const { return false; }
};

} // namespace ui
