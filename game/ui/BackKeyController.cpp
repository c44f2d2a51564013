#include "game/ui/BackKeyController.h"

#include "engine/Engine.h"
#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/input/InputSystem.h"
#include "engine/input/Keyboard.h"
#include "engine/world/Scene.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/MsgId.h"

using ActionSetId = InputSystemManager::ActionSetId;

// Seconds before another press of the window's close button answers the question. A double click has not read it.
constexpr float READING_TIME = 1;

bool BackKeyController::CanAsk() {
	const auto screens = UIManager::Instance();
	if (!screens || !AlwaysOnDisplayUIContainer::Instance() || screens->IsLockBackKeyController()) return false;
	if (screens->IsShowingCommonDialog() || screens->IsShowingTipsDialog() || !UIUtil::CanOpenMenu()) return false;
	const IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
	if (!fade.IsFinish() || fade.IsBlackout() || AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen()) return false;
	if (scene::SceneChanger::Instance()->CurSceneType() == scene::SceneChanger::SceneType::Endroll) return false;
	const auto input = InputSystemManager::Instance();
	const ActionSetId actions = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	return (actions == ActionSetId::Player || actions == ActionSetId::UI) && input->GetActionMap(actions)->IsEnabled();
}

void BackKeyController::OnUpdate() {
	const auto screens = UIManager::Instance();
	_secondsAsked = _isAsking ? _secondsAsked + Time::UnscaledDelta() : 0;
	if (_secondsAsked > READING_TIME) InputSystem::SetClosing(InputSystem::Closing::Asked);
	// Another question may have taken the place of this one, which then has no answer.
	if (_isAsking && !screens->IsShowingCommonDialog()) OnAnswer(DialogButton::No);
	if (Keyboard::WasPressedThisFrame(Key::Escape)) _isPressSeen = CanAsk();
	const bool isLetGo = Keyboard::WasReleasedThisFrame(Key::Escape) && std::exchange(_isPressSeen, false) &&
						 !InputSystem::IsUsed(Key::Escape);
	if ((isLetGo || InputSystem::IsClosing()) && CanAsk()) Ask();
}

void BackKeyController::Ask() {
	const auto screens = UIManager::Instance();
	std::string question = UIUtil::Message(MsgId::DIALOG_END_OF_GAME);
	if (!Scene::Find("Title")) question += "\n" + UIUtil::Message(MsgId::LOAD_WARNING);
	screens->OpenCommonDialog({.text = question,
							   .defaultButton = DialogButton::No,
							   .closed = {this, &BackKeyController::OnAnswer},
							   .orderType = CommonUIFade::OrderType::DuringFade,
							   .actionSetId = ActionSetId::AppQuit});
	_isAsking = true;
	InputSystem::SetClosing(InputSystem::Closing::Wanted);
	if (screens->UIPauseUtil()->IsPause()) return;
	screens->UIPauseUtil()->Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
	_selfPause = true;
}

void BackKeyController::OnAnswer(DialogButton button) {
	_isAsking = false;
	InputSystem::SetClosing(InputSystem::Closing::No);
	if (button == DialogButton::Yes) {
		ApplicationQuit();
	} else if (std::exchange(_selfPause, false)) {
		UIManager::Instance()->UIPauseUtil()->UnPause();
	}
}

void BackKeyController::ApplicationQuit() { Engine::Quit(); }
