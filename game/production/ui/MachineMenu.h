#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Task.h"
#include "engine/world/Component.h"
#include "game/masterdata/Id.h"
#include "game/ui/UIPauseUtil.h"

class GameHold;

namespace production {

// The root of a machine's windows. It shows nothing itself, and holds the game from the first window to the last.
class MachineMenu : public Component {
protected:
	GameHold& Hold();
	// Pauses the game, and goes on once its blurred picture shows.
	void PauseGame(UIPauseUtil::PauseType type, Delegate<void()> then);
	// Gives the game back and destroys the menu, which its script waits for.
	void Release(Id<UIASSETPATH> menuTemplate);

private:
	Task<> AfterBackdrop(Delegate<void()> then);
};

}
