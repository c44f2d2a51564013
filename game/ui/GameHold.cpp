/*
 * Keeps, for each kind of thing a window can take, the function that gives it back. Each taking
 * method stores that function through Take and only then changes the game, and GiveBack runs it at
 * most once. Input needs more care, because windows overlap: a list shared by all holds records
 * who took it and what was active before.
 */
#include "game/ui/GameHold.h"

#include "engine/world/Publish.h"
#include "game/environment/EnvironmentManager.h"
#include "game/player/camera/CameraManager.h"
#include "game/ui/UIManager.h"

#include <algorithm>
#include <exception>

COMPONENT(GameHold)

using ActionSetId = InputSystemManager::ActionSetId;

namespace {

// Windows that have taken the input, the latest last: only that one has it now. They may close in any order.
struct Focus {
	const GameHold* window;
	ActionSetId actions;
	// Action set to restore when this window lets go.
	ActionSetId before;
};
std::vector<Focus> focuses;

// Example: A takes the input from the set P, then B takes it from A. If A closes first, B's entry
// inherits P and nothing is switched; when B closes, P returns.
void ReturnInput(const GameHold* window) {
	const auto own = std::ranges::find(focuses, window, &Focus::window);
	// The entry must exist: TakeInput adds it before storing the function that leads here.
	const Focus focus = *own;
	const auto above = focuses.erase(own);
	if (above != focuses.end()) {
		above->before = focus.before;
		return;
	}
	if (!InputSystemManager::ExistsInstance() || focus.before == ActionSetId::None) return;
	const auto input = InputSystemManager::Instance();
	// A new scene may have given the player other actions meanwhile.
	if (input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None) != focus.actions) return;
	input->SwitchCurrentActionMap(focus.before);
}

// None when the game is ending.
template <class Manager>
Ref<Manager> Existing() {
	return Manager::ExistsInstance() ? Manager::Instance() : nullptr;
}

}

GameHold::Opening::Opening(GameHold& hold) : _hold(hold), _exceptions(std::uncaught_exceptions()) {
	_hold.GiveBack();
	_hold.Host().SetActive(true);
}

GameHold::Opening::~Opening() {
	// Compares counts instead of testing for zero, so that a window opened during another
	// exception's unwinding isn't hidden by mistake. Hiding also gives back what was taken,
	// through OnDisable.
	if (std::uncaught_exceptions() > _exceptions) _hold.Host().SetActive(false);
}

void GameHold::Take(Thing thing, Delegate<void()> giveBack) {
	GiveBack(thing);
	_giveBack[thing] = std::move(giveBack);
}

void GameHold::GiveBack() {
	// Things go back in the order of the enum, not in the order they were taken.
	for (int thing = 0; thing < Count; thing++) GiveBack(Thing(thing));
}

void GameHold::GiveBack(Thing thing) {
	// The slot is emptied before the call, so a nested GiveBack, say from OnDisable, finds nothing
	// to repeat.
	const auto giveBack = std::exchange(_giveBack[thing], nullptr);
	if (!giveBack) return;
	try {
		giveBack();
	} catch (...) {
		LogCaughtError("a window that gives something back"); // the rest still has to go back
	}
}

// Each says first how the thing goes back, because taking it may fail halfway.

void GameHold::FollowDevice(Delegate<void(InputSystemManager::Device, InputSystemManager::GamepadType)> onChanged) {
	Take(Device, [onChanged] {
		if (const auto input = Existing<InputSystemManager>()) input->OnChangedControlDevice().Unsubscribe(onChanged);
	});
	InputSystemManager::Instance()->OnChangedControlDevice().Subscribe(onChanged);
}

void GameHold::TakeInput(ActionSetId actions) {
	// Comes before the current set is read; otherwise a window taking input twice would record its
	// own set as the one to restore.
	GiveBack(Input);
	const auto input = InputSystemManager::Instance();
	focuses.push_back({this, actions, input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None)});
	Take(Input, [this] { ReturnInput(this); });
	input->SwitchCurrentActionMap(actions);
}

void GameHold::Pause(UIPauseUtil::PauseType type, bool enableScreenShot, bool isImmediately) {
	Take(Pausing, [] {
		const auto screens = Existing<UIManager>();
		if (screens && Existing<CameraManager>()) screens->UIPauseUtil()->UnPause();
	});
	UIManager::Instance()->UIPauseUtil()->Pause(type, enableScreenShot, isImmediately);
}

void GameHold::StopClock(TimeLockId by) {
	Take(Clock, [by] {
		if (const auto environment = Existing<EnvironmentManager>()) environment->SetActiveTimeElapsed(by, true);
	});
	EnvironmentManager::Instance()->SetActiveTimeElapsed(by, false);
}

void GameHold::AskForPad(UIUtil::ControlFlag window) {
	Take(PadQuestion, [window] {
		if (const auto input = Existing<InputSystemManager>()) input->ChangeDisconnectShowFlag(false, window);
	});
	InputSystemManager::Instance()->ChangeDisconnectShowFlag(true, window);
}

void GameHold::Dim(CommonUIFade::OrderType order) {
	Take(Light, [] {
		if (const auto screens = Existing<UIManager>()) screens->CommonUIFade_Out();
	});
	UIManager::Instance()->CommonUIFade_In(order);
}
