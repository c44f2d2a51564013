/*
 * Decides in each frame whether to ask about leaving the game, and quits on a Yes. Two requests
 * lead to the question: the release of Escape, and a wish to close the window, which InputSystem
 * keeps until OnAnswer clears it. CanAsk serves both, while IsWindowWaiting lets only the second
 * one through on top of another window. The topmost action set tells whether the question is open.
 */
#include "game/ui/BackKeyController.h"

#include "engine/Engine.h"
#include "engine/base/Time.h"
#include "engine/input/InputActions.h"
#include "engine/input/InputSystem.h"
#include "engine/input/Keyboard.h"
#include "engine/world/Scene.h"
#include "game/core/save/SaveDataManager.h"
#include "game/event/talk/TextBox.h"
#include "game/event/talk/TextBoxChoices.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/overlay/FadeManager.h"
#include "game/ui/overlay/LoadingScreen.h"
#include "masterdata/MsgId.h"

using ActionSetId = InputSystemManager::ActionSetId;
using scene::SceneChanger;

// Seconds before another press of the window's close button answers the question. A double click has not read it.
constexpr float READING_TIME = 1;

namespace {

// The question alone takes this set of actions.
bool IsAsked() { return InputSystemManager::Instance()->GetTopPriorityActionSetId() == ActionSetId::AppQuit; }

// Nothing is under way that the question would cut short or lie below.
bool IsScreenFree() {
	const auto screens = UIManager::Instance();
	return screens && AlwaysOnDisplayUIContainer::Instance() && !screens->IsLockBackKeyController() &&
		   !screens->IsShowingCommonDialog() && AlwaysOnDisplayUIContainer::FadeManager().IsFinish() &&
		   !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen() && !SaveDataManager::Instance()->IsSavingOrLoading();
}

bool IsBlackout() { return AlwaysOnDisplayUIContainer::FadeManager().IsBlackout(); }
bool IsEndroll() { return SceneChanger::Instance()->CurSceneType() == SceneChanger::SceneType::Endroll; }

// Nothing is open, and the player is free.
bool CanAsk() {
	// IsScreenFree has to be first, as it makes sure that UIManager and the container exist before
	// they are used here.
	if (!IsScreenFree() || IsBlackout() || IsEndroll()) return false;
	if (UIManager::Instance()->IsShowingTipsDialog() || !UIUtil::CanOpenMenu()) return false;
	const auto input = InputSystemManager::Instance();
	const ActionSetId actions = input->GetCurrentActionSetId(InputSystemManager::SwitchLockPriority::None);
	return (actions == ActionSetId::Player || actions == ActionSetId::UI) && input->GetActionMap(actions)->IsEnabled();
}

// Until the player acts, no other window will open behind the question.
bool IsWindowWaiting() {
	if (!IsScreenFree()) return false;
	// Decided before the blackout, so a tips dialog that waits counts even over a black screen.
	if (UIManager::Instance()->IsShowingTipsDialog()) return UIManager::Instance()->IsTipsDialogWaiting();
	if (IsBlackout()) return false;
	// CanAsk refuses the endroll, so there the question comes for the closed window but not for
	// Escape.
	if (IsEndroll()) return true;
	if (UIUtil::IsShowingMenu())
		return MainMenuManager::Instance()->WaitsForPlayer() || ItemBagMenuManager::Instance()->WaitsForPlayer();
	const auto hud = UIIngame::Instance();
	return hud && (hud->TextBox().WaitsForPlayer() || hud->TextBoxChoices().Enable());
}

}

void BackKeyController::OnUpdate() {
	// Starts again from 0 whenever the question isn't on top, so only an unbroken time of reading
	// counts.
	_secondsAsked = IsAsked() ? _secondsAsked + Time::UnscaledDelta() : 0;
	if (InputSystem::IsClosing())
		InputSystem::SetClosing(_secondsAsked > READING_TIME ? InputSystem::Closing::Asked
															 : InputSystem::Closing::Wanted);
	// The state at the press decides, not only the one at the release: a press that closes a menu
	// finds CanAsk false, so letting go afterwards doesn't bring up the question.
	if (Keyboard::WasPressedThisFrame(Key::Escape)) _isPressSeen = CanAsk();
	const bool isLetGo = Keyboard::WasReleasedThisFrame(Key::Escape) && std::exchange(_isPressSeen, false) &&
						 !InputSystem::IsUsed(Key::Escape);
	const bool isClosing = InputSystem::IsClosing() && !IsAsked();
	if (((isLetGo || isClosing) && CanAsk()) || (isClosing && IsWindowWaiting())) Ask();
	// Set after Ask, which therefore sees the value of the frame before. A question that opens in
	// the same frame as the wish to close gets 0 seconds to read, and one that had to wait gets
	// READING_TIME.
	_hasWaited = isClosing && !IsAsked();
}

void BackKeyController::Ask() {
	std::string question = UIUtil::Message(MsgId::DIALOG_END_OF_GAME);
	if (!Scene::Find("Title")) question += "\n" + UIUtil::Message(MsgId::LOAD_WARNING);
	UIManager::Instance()->OpenCommonDialog({.text = question,
											 .defaultButton = DialogButton::No,
											 .closed = &BackKeyController::OnAnswer,
											 .orderType = CommonUIFade::OrderType::DuringFade,
											 .actionSetId = ActionSetId::AppQuit,
											 .secondsToRead = _hasWaited ? READING_TIME : 0});
	// This applies to a question from Escape too. As long as the wish stands and the question
	// isn't on top, OnUpdate tries to open it again.
	InputSystem::SetClosing(InputSystem::Closing::Wanted);
}

void BackKeyController::OnAnswer(DialogButton button) {
	// Cleared for either answer, or OnUpdate would ask again after a No.
	InputSystem::SetClosing(InputSystem::Closing::No);
	if (button == DialogButton::Yes) ApplicationQuit();
}

void BackKeyController::ApplicationQuit() { Engine::Quit(); }
