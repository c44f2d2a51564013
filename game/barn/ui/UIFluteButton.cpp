/*
 * Offers the flute button while the player may blow the flute, and starts the ride controller's
 * Flute on a tap or on the pad's action. OnUpdate settles in each frame whether the button shows,
 * and reads the pad only if it does. Both ways end in Blow, which tests the player's state for
 * itself.
 */
#include "game/barn/ui/UIFluteButton.h"

#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/barn/ride/PlayerRideController.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/player/Player.h"
#include "game/player/PlayerManager.h"
#include "game/player/PlayerNavMove.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/hud/SelectBar.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/OperateGuideButtonParam.h"

namespace {

// The cast is unchecked: the player's ride controller must be a PlayerRideController, or the
// behaviour is undefined.
chara::PlayerRideController& RidingOf(chara::Player& player) {
	return static_cast<chara::PlayerRideController&>(*player.RideCtrl());
}

}

COMPONENT(UIFluteButton)
void UIFluteButton::Publish(Publisher& fields) { fields.Required("button", &UIFluteButton::_button); }

void UIFluteButton::OnStart() {
	_button->Init({this, &UIFluteButton::Blow});
	_action = InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::Player)->Find("Flute");
}

void UIFluteButton::OnUpdate() {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	const UIIngame& hud = *UIIngame::Instance();
	const bool isChoosing = !hud.SelectBar().Selected(); // The list of items needs the room.
	// The order matters: RidingOf is reached only with a player that exists and is initialized.
	const bool isOffered =
		player && player->IsInitialized() && hud.IsActiveFieldBtns() && !isChoosing && RidingOf(*player).CanBlowFlute();
	_button->Host().SetActive(isOffered);
	if (isOffered) item::ShowPadButton(*_button, OPERATEGUIDEBUTTONPARAM::ZL);
	if (isOffered && _action->WasPressedThisFrame()) Blow(0);
}

void UIFluteButton::Blow(int) {
	const Ref<chara::Player> player = PlayerManager::Instance()->Player();
	if (!player || !player->CanEnterButtonEvent() || !player->IsWaitingOrMoving()) return;
	player->NavMove().Reset();
	// Forget lets the task run on by itself; Blow returns without waiting for the flute to end.
	RidingOf(*player).Flute().Forget();
}
