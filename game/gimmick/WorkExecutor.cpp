/*
 * Runs a piece of work as a coroutine and ties it to the life of the event. Its waits listen to
 * one cancellation token. Work that finishes goes through End and an interruption through Cancel;
 * both meet in Stop, which ends the waits, drops the touch subscription and calls GiveBack.
 */
#include "game/gimmick/WorkExecutor.h"

#include "game/event/IEventTouchObject.h"
#include "game/event/lua/LuaManager.h"
#include "game/event/lua/modules/LuaUIWindowModule.h"
#include "game/gimmick/FieldWork.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/services/input/InputSystemManager.h"
#include "masterdata/ActionStateId.h"

using namespace Kestle::Lua;
using fieldwork::ThePlayer;

Task<> WorkExecutor::WorkAndEnd() {
	co_await Work();
	co_await WaitFrame();
	End();
}

void WorkExecutor::End() {
	// GiveBack runs before the base class's End, but after its Cancel, so an override has to work
	// in both orders.
	Stop();
	EventExecutor::End();
}

void WorkExecutor::Cancel() {
	EventExecutor::Cancel();
	Stop();
}

void WorkExecutor::Stop() {
	// The token also serves as the mark that Stop has run, which keeps a second End or Cancel from
	// giving back twice.
	if (_stop.IsCancellationRequested()) return;
	_stop.Cancel();
	if (_isTarget) InputSystemManager::Instance()->PlayerTouch().Started().Unsubscribe({this, &WorkExecutor::Touched});
	GiveBack();
}

Task<> WorkExecutor::Perform(Id<ACTIONSTATEID> state) {
	ThePlayer()->ChangeState(state.Key());
	// Gives the new state a frame to begin, as IsActionEnd might still answer for the one before.
	co_await WaitFrame();
	co_await WaitUntil([this] {
		// The player is looked up anew at each check; if they are gone, the wait ends.
		const Ref<chara::Player> player = ThePlayer();
		if (player && _isTarget && player->PlayerInput().IsTriggerEast()) player->ResumeAction();
		return !player || player->IsActionEnd();
	});
}

Task<> WorkExecutor::PerformBlows(Id<ACTIONSTATEID> state, Delegate<bool(const evet::TapResult&)> isTarget) {
	// Has to be set before Perform runs: it turns on the button there, and tells Stop to
	// unsubscribe.
	_isTarget = std::move(isTarget);
	InputSystemManager::Instance()->PlayerTouch().Started().Subscribe({this, &WorkExecutor::Touched});
	return Perform(state);
}

void WorkExecutor::Touched(InputTouch& touch) {
	const evet::TapResult hit = chara::PlayerInputController::GetTouchTarget(touch, touch.GetCurrentIndex(), true);
	if (hit.HitObject && ThePlayer() && _isTarget(hit)) ThePlayer()->ResumeAction();
}

Task<> WorkExecutor::OpenWindow(Id<ITEMPARAM> item) {
	const auto window = LuaManager::Instance()->GetLuaModule<LuaUIWindowModule>(LuaModuleType::UIWindow);
	window->OpenItemGet(item);
	co_await WaitUntil([&] { return window->IsClose(); });
}
