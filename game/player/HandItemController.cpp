/*
 * Puts an item into the player's hands and takes it out again, keeping the HUD, the input and the
 * blend state in step. SetHandItem starts the hold; a button press, a finished fast travel or an
 * unrelated event ends it. The hold has two halves, the item on the player and _isKeeping with the
 * HUD, which RemoveItem and OnEndKeepItem clear separately, so a full end needs both.
 */
#include "game/player/HandItemController.h"

#include "game/chara/ActionStateMachine.h"
#include "game/event/EventManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/UIIngameButtons.h"
#include "masterdata/EventList.h"

namespace chara {

namespace {
UIIngame& Hud() { return *UIIngame::Instance(); }
}

void HandItemController::SetHandItem(ITEMPARAM::Defs itemId) {
	if (_owner.StateMachine()->BlendState() != ACTIONSTATEID::BlendEmpty || _owner.HandItem != ITEMPARAM::None) return;
	_owner.HandItem = itemId;
	_isKeeping = true;
	_owner.SelectedSeed = _owner.SelectedFertilizer = ITEMPARAM::None;
	Hud().SetActiveFieldUIBtns(false, UIUtil::Player);
	_owner.PlayerInput().RefreshHandlingEvent();

	// Herbicide has no blend state to show it, so its bar and cancel button are set up here.
	if (itemId == ITEMPARAM::Herbicide) {
		_owner.SelectedHerbicide = true;
		Hud().SelectBar().ShowItem(itemId);
		SetEnableCancelButton();
	} else {
		Hud().SelectBar().Hide(true);
		_owner.ChangeState(ACTIONSTATEID::BlendKeepItem);
	}
}

void HandItemController::SetEnableCancelButton() {
	if (Hud().CommonButton().IsShown()) return;
	// The callback holds a reference to the player and tests it, so a press after the player is
	// gone does nothing.
	const auto putBack = [owner = Ref<Player>(&_owner)] {
		if (owner) owner->HandItemCtrl().OnPressButton();
	};
	Hud().CommonButton().SetUp(putBack, UIIngameCommonButton::Icon::Back);
}

void HandItemController::OnUpdate() {
	if (_isKeeping && Hud().CommonButton().IsShown() && _owner.PlayerInput().IsTriggerSouth()) OnPressButton();
}

void HandItemController::OnPressButton() {
	// While an event runs, the item stays in the hands, since the event may be using it.
	if (evet::EventManager::Instance()->EventIsRunning()) return;
	Hud().CommonButton().RemoveButton();
	// The state that shows the item restores the HUD itself when it ends.
	if (_owner.StateMachine()->BlendState() != ACTIONSTATEID::BlendKeepItem) OnEndKeepItem();
	_owner.PlayerInput().RefreshHandlingEvent();
	RemoveItem();
}

void HandItemController::RemoveItem() {
	_owner.HandItem = ITEMPARAM::None;
	_owner.SelectedHerbicide = false;
}

void HandItemController::OnEndKeepItem() {
	Hud().SetActiveFieldUIBtns(true, UIUtil::Player);
	Hud().CommonButton().RemoveButton();
	auto& bar = Hud().SelectBar();
	// A bar that shows water isn't about the held item, so it stays.
	if (bar.IsShowing() && !bar.ShowingWater()) bar.Hide(true);
	_isKeeping = false;
}

void HandItemController::OnFinishedFastTravel() {
	if (!_isKeeping) return;
	OnEndKeepItem();
	ActionStateMachineBase& blend = *_owner.StateMachine()->BlendActionMachine();
	// Travel doesn't wait for the blend state to end by itself: it is cancelled here, before the
	// hands are emptied.
	if (blend.GetCurrentActionId() != ACTIONSTATEID::BlendEmpty) blend.CancelAction();
	RemoveItem();
}

void HandItemController::OnEventStart() {
	// The new event must already be the running one when this is called, as its id decides whether
	// the item stays.
	if (!_isKeeping || IsUsedBy(evet::EventManager::Instance()->RunningEvent())) return;
	OnEndKeepItem();
	RemoveItem();
}

bool HandItemController::IsUsedBy(int32_t event) const {
	switch (event) {
	case EVENTLIST::KillCrop:
		// This event only uses herbicide; with another item in the hands it ends the hold.
		return _owner.SelectedHerbicide;
	case EVENTLIST::GiveChildItem:
	case EVENTLIST::DontGiveBabyItem:
	case EVENTLIST::GiveNpcItem:
	case EVENTLIST::SetFarmItem:
	case EVENTLIST::Give:
		return true;
	default:
		return false;
	}
}

}
