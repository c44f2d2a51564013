/*
 * Answers what screens ask about menus, input and texts, and plays the common UI sounds. It keeps
 * no state of its own and reads the managers' instances at each call. Input queries that take no
 * action look theirs up by name with GetAction in the UI's action map. Directions then run through
 * two steps: the action must have been pressed in this frame, and its value is compared with a
 * threshold.
 */
#include "game/ui/UIUtil.h"

#include "engine/input/InputActions.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/event/EventManager.h"
#include "game/items/ui/ItemBagMenuManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/input/InputSystemManager.h"
#include "game/services/message/MessageManager.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/menu/MainMenuManager.h"
#include "masterdata/MenuOpenState.h"
#include "masterdata/SoundFile.h"

// The name must exist in the UI's map, because the action is used without a check. A button that
// is held down counts only in the frame of the press.
static bool WasPressed(std::string_view name) { return UIUtil::GetAction(name)->WasPressedThisFrame(); }

bool UIUtil::IsShowingMenu() {
	auto menu = MainMenuManager::Instance();
	auto bag = ItemBagMenuManager::Instance();
	// The bag is checked separately from the main menu, and either one is enough. While one of the
	// managers doesn't exist the answer is false.
	return menu && bag && (menu->IsOpenMainMenu() || !bag->IsClosed());
}

bool UIUtil::CanOpenMenu() {
	auto environment = EnvironmentManager::Instance();
	auto events = evet::EventManager::Instance();
	// Missing managers mean no here, unlike a missing menu above. An event that is merely queued
	// also blocks the menu, or the menu could open just before it starts.
	return !IsShowingMenu() && environment && !environment->CanFinishToday() && events && !events->EventIsRunning() &&
		   !events->HasNextEvent();
}

bool UIUtil::IsDisableMenu(int32_t menu) {
	// The game's current menu state selects the row and the menu the entry; only the value 1
	// disables.
	return TableAccessor::MenuOpenState()->disable_menu(GameInfo::Instance()->MenuOpenState(), menu) == 1;
}

Ref<InputAction> UIUtil::GetAction(std::string_view name) {
	return InputSystemManager::Instance()->GetActionMap(InputSystemManager::ActionSetId::UI)->Find(name);
}

bool UIUtil::IsPressedSubmitAction() { return WasPressed(Actions_Submit); }
bool UIUtil::IsPressedCancelAction() { return WasPressed(Actions_Cancel); }
bool UIUtil::IsPressedXAction() { return WasPressed(Actions_Xbutton); }
bool UIUtil::IsPressedYAction() { return WasPressed(Actions_Ybutton); }
bool UIUtil::IsPressedStartAction() { return WasPressed(Actions_Start); }

bool UIUtil::GetNavigationDirection(bool& up, bool& down, bool& left, bool& right) {
	return GetNavigationDirection(*GetAction(Actions_Navigation), up, down, left, right);
}

bool UIUtil::GetNavigationDirection(InputAction& action, bool& up, bool& down, bool& left, bool& right) {
	// The result is dropped because both calls report the same press of the same action.
	GetDirectionVertical(action, up, down);
	return GetDirectionHorizontal(action, left, right);
}

bool UIUtil::GetNavigationDirectionHorizontal(bool& left, bool& right) {
	return GetDirectionHorizontal(*GetAction(Actions_Navigation), left, right);
}

bool UIUtil::GetNavigationDirectionVertical(bool& up, bool& down) {
	return GetDirectionVertical(*GetAction(Actions_Navigation), up, down);
}

bool UIUtil::GetRightStickDirection(bool& up, bool& down, bool& left, bool& right) {
	return GetNavigationDirection(*GetAction(Actions_RightStrick), up, down, left, right);
}

bool UIUtil::GetRightStickDirectionHorizonta(bool& left, bool& right) {
	return GetDirectionHorizontal(*GetAction(Actions_RightStrick), left, right);
}

bool UIUtil::GetRightStickDirectionVertical(bool& up, bool& down) {
	return GetDirectionVertical(*GetAction(Actions_RightStrick), up, down);
}

bool UIUtil::GetDirectionHorizontal(InputAction& action, bool& left, bool& right) {
	const bool pressed = action.WasPressedThisFrame();
	// Without a new press a zero vector is passed, which clears both flags, so a held stick gives
	// one step and the caller never sees old values. The result can be true with both flags false,
	// for instance for a press that is purely vertical.
	GetHorizontalDirection(pressed ? action.Value() : Vector2(), left, right);
	return pressed;
}

bool UIUtil::GetDirectionVertical(InputAction& action, bool& up, bool& down) {
	const bool pressed = action.WasPressedThisFrame();
	GetVeticalDirection(pressed ? action.Value() : Vector2(), up, down);
	return pressed;
}

void UIUtil::GetVeticalDirection(Vector2 vec, bool& up, bool& down) {
	// The value (0.3, 0.9) gives up alone, while (0.8, 0.7) gives up and right together. Exactly
	// 0.5 isn't enough.
	up = vec.y > 0.5f;
	down = vec.y < -0.5f;
}

void UIUtil::GetHorizontalDirection(Vector2 vec, bool& left, bool& right) {
	left = vec.x < -0.5f;
	right = vec.x > 0.5f;
}

bool UIUtil::IsOnGamepad() {
	return InputSystemManager::Instance()->CurrentDevice() == InputSystemManager::Device::Gamepad;
}

bool UIUtil::WasOnGamepad() { return InputSystemManager::Instance()->WasOnGamepad(); }

bool UIUtil::CancelLeadsBack(bool isInside) { return isInside && WasOnGamepad(); }

void UIUtil::NameCancel(bool isInside) {
	// Passes false as well, when the player is outside or not on a gamepad, so that the guide is
	// updated in both directions. Without a main menu nothing happens.
	if (const auto menu = MainMenuManager::Instance()) menu->NameCancelInGuide(isInside && IsOnGamepad());
}

std::string UIUtil::Message(Id<MsgId> message) { return Msg::MessageManager::Instance()->GetMessage(message); }

// These four fix which sound belongs to which gesture, so a change here reaches every screen that
// uses them.
AudioHandle UIUtil::PlaySeUISubmit() { return SoundManager::Instance()->PlaySe(SOUNDFILE::SE_069); }
AudioHandle UIUtil::PlaySeUICursorMove() { return SoundManager::Instance()->PlaySe(SOUNDFILE::SE_070); }
AudioHandle UIUtil::PlaySeUICancel() { return SoundManager::Instance()->PlaySe(SOUNDFILE::SE_071); }
AudioHandle UIUtil::PlaySeUIWindowOpen() { return SoundManager::Instance()->PlaySe(SOUNDFILE::SE_072); }
