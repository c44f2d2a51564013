#include "game/player/HandItemController.h"

#include "game/chara/ActionStateMachine.h"
#include "game/event/EventManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInputController.h"
#include "game/ui/hud/UIIngame.h"
#include "masterdata/EventList.h"

namespace chara {

namespace {}

// Stand-in: does nothing.
void HandItemController::SetHandItem(ITEMPARAM::Defs itemId) {}

// Stand-in: does nothing.
void HandItemController::SetEnableCancelButton() {}

// Stand-in: does nothing.
void HandItemController::OnUpdate() {}

// Stand-in: does nothing.
void HandItemController::OnPressButton() {}

void HandItemController::RemoveItem() {
	_owner.HandItem = ITEMPARAM::None;
	_owner.SelectedHerbicide = false;
}

// Stand-in: does nothing.
void HandItemController::OnEndKeepItem() {}

void HandItemController::OnFinishedFastTravel() {
	if (!_isKeeping) return;
	OnEndKeepItem();
	ActionStateMachineBase& blend = *_owner.StateMachine()->BlendActionMachine();
	if (blend.GetCurrentActionId() != ACTIONSTATEID::BlendEmpty) blend.CancelAction();
	RemoveItem();
}

void HandItemController::OnEventStart() {
	if (!_isKeeping || IsUsedBy(evet::EventManager::Instance()->RunningEvent())) return;
	OnEndKeepItem();
	RemoveItem();
}

bool HandItemController::IsUsedBy(int32_t event) const {
	switch (event) {
	case EVENTLIST::KillCrop:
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
