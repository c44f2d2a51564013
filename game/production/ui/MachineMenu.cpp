/*
 * Takes hold of the game for a machine's menu, runs the caller's next step after the backdrop, and
 * finally gives the game back, releases the template and destroys the menu.
 */
#include "game/production/ui/MachineMenu.h"

#include "engine/world/SceneObject.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIManager.h"

namespace production {

// Added on first use, so PauseGame and Release work on the same hold.
GameHold& MachineMenu::Hold() { return *Host().GetOrAdd<GameHold>(); }

void MachineMenu::PauseGame(UIPauseUtil::PauseType type, Delegate<void()> then) {
	item::TakeField(Hold(), type);
	StartRoutine(AfterBackdrop(std::move(then)));
}

Task<> MachineMenu::AfterBackdrop(Delegate<void()> then) {
	co_await item::WaitForBackdrop();
	then();
}

void MachineMenu::Release(Id<UIASSETPATH> menuTemplate) {
	Hold().GiveBack();
	UIManager::Instance()->ReleaseTemplate(menuTemplate);
	Host().Destroy();
}

}
