/*
 * Registers the farm's work at the water source and the compost menu. In both, Work prepares the
 * HUD and waits for a motion or a window to end, and GiveBack clears up what Work has opened or
 * changed.
 */
#include "game/chara/looks/LookAtController.h"
#include "game/core/state/GameInfo.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaGameInfoModule.h"
#include "game/event/lua/modules/LuaUIWindowModule.h"
#include "game/gimmick/FieldWork.h"
#include "game/gimmick/WorkExecutor.h"
#include "game/player/Player.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/ActionStateId.h"

// The farm's work that belongs to no tile.
namespace farm {

using namespace Kestle::Lua;
using fieldwork::Hud;

namespace {

// Fills the watering can at a well or a pump.
class WaterCargeExecutor : public WorkExecutor {
public:
	// Water is added at the motion's event, so a motion that is broken off earlier leaves the can
	// as it was.
	void CallEvent(std::string_view eventName) override {
		if (eventName == "Dipup")
			LuaManager::Instance()->GetLuaModule<LuaGameInfoModule>(LuaModuleType::GameInfo)->ChargeWater();
	}

private:
	// No coroutine: the preparations run during the call, and the caller gets the task of the
	// motion.
	Task<> Work() override {
		chara::Player& player = *fieldwork::ThePlayer();
		Hud().GrayoutFieldUIBtn(true);
		Hud().SelectBar().ShowWater();
		player.SelectedSeed = player.SelectedFertilizer = ITEMPARAM::None;
		player.LookAtController()->CancelLookAt();
		player.TurnToNoAnim(_target->Position());
		return Perform(ACTIONSTATEID::WaterCharge);
	}

	void GiveBack() override {
		// The HUD may be gone by the time the work ends.
		if (!UIIngame::ExistsInstance()) return;
		Hud().GrayoutFieldUIBtn(false);
		Hud().SelectBar().Hide(true);
	}
};

// Shows the compost menu until the player closes it.
class CompostExecutor : public WorkExecutor {
	Task<> Work() override {
		Hud().SelectBar().Hide(false);
		_window = LuaManager::Instance()->GetLuaModule<LuaUIWindowModule>(LuaModuleType::UIWindow);
		_window->OpenCompost();
		co_await WaitUntil([this] { return _window->IsCloseCompost(); });
	}

	void GiveBack() override {
		// Empty when Work ended before it fetched the module.
		if (_window) _window->DestroyCompost();
	}

	Ref<LuaUIWindowModule> _window;
};

}

EVENT_EXECUTOR(WaterCharge, WaterCargeExecutor)
EVENT_EXECUTOR(Compost, CompostExecutor)

} // namespace farm
