#include "game/ui/BackKeyController.h"

#include "engine/Engine.h"
#include "engine/input/InputActions.h"
#include "engine/input/Keyboard.h"
#include "game/event/EventManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/MsgId.h"

using ActionSetId = InputSystemManager::ActionSetId;

bool BackKeyController::CanAsk() {
	const auto screens = UIManager::Instance();
	if (!screens || !AlwaysOnDisplayUIContainer::Instance() || screens->IsLockBackKeyController()) return false;
	if (screens->IsShowingCommonDialog() || screens->IsShowingTipsDialog() || UIUtil::IsShowingMenu()) return false;
	if (!AlwaysOnDisplayUIContainer::FadeManager().IsFinish()) return false;
	if (AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) return false;
	const auto events = evet::EventManager::Instance();
	if (!events || events->EventIsRunning()) return false;
	const auto input = InputSystemManager::Instance();
	const ActionSetId actions = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	return (actions == ActionSetId::Player || actions == ActionSetId::UI) && input->GetActionMap(actions)->IsEnabled();
}

void BackKeyController::OnUpdate() {
	const auto screens = UIManager::Instance();
	// Another question may have taken the place of this one, which then has no answer.
	if (_selfPause && !screens->IsShowingCommonDialog()) OnAnswer(DialogButton::No);
	// A press that closes a window must not ask as well, so it counts how things stood before it.
	if (Keyboard::WasPressedThisFrame(Key::Escape)) _isPressUsed = !_couldAsk;
	_couldAsk = CanAsk();
	if (!Keyboard::WasReleasedThisFrame(Key::Escape) || std::exchange(_isPressUsed, false) || !_couldAsk) return;
	screens->OpenCommonDialog({.text = UIUtil::Message(MsgId::DIALOG_END_OF_GAME),
							   .defaultButton = DialogButton::No,
							   .closed = {this, &BackKeyController::OnAnswer},
							   .enableCancel = false,
							   .orderType = CommonUIFade::OrderType::DuringFade,
							   .actionSetId = ActionSetId::AppQuit});
	if (screens->UIPauseUtil()->IsPause()) return;
	screens->UIPauseUtil()->Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
	_selfPause = true;
}

void BackKeyController::OnAnswer(DialogButton button) {
	if (button == DialogButton::Yes) {
		ApplicationQuit();
	} else if (std::exchange(_selfPause, false)) {
		UIManager::Instance()->UIPauseUtil()->UnPause();
	}
}

void BackKeyController::ApplicationQuit() { Engine::Quit(); }
