#pragma once

#include "game/ui/menu/MainMenuPage.h"

namespace ui {

// Shows how happy the villages are: as the last page of the main menu, and at the end of a day.
// Stand-in: the page shows nothing.
class HappinessViewManager : public MainMenuPage<HappinessViewManager> {
public:
	bool IsAnimating = false;
	Task<> PlayLevelUpHappinessAnim() { co_return; }
	Task<> PlayAddHappinessValueAnim() { co_return; }
	void SetUpdateType() override;
};

} // namespace ui
