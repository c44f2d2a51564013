/*
 * Finds the picture of a button for a type of gamepad and puts it on an image. An icon whose
 * template names a button subscribes to device changes in OnEnable and unsubscribes in OnDisable;
 * the others depend on calls to Initialize and SetActive.
 */
#include "game/ui/widget/OperateGuideIcon.h"

#include "engine/canvas/Image.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/UIManager.h"

using Button = OPERATEGUIDEBUTTONPARAM;
using GamepadType = InputSystemManager::GamepadType;

namespace {

// Takes the first picture of the column that fits the gamepad, or of the general column for None.
// 0 means that there is no picture.
int IconOf(const Button& button, GamepadType type) {
	switch (type) {
	case GamepadType::DualShock:
	case GamepadType::DualSense:
		return button.button_icon_path_ps[0];
	case GamepadType::Switch:
		return button.button_icon_path_switch_android[0];
	case GamepadType::XInput:
		return button.button_icon_path_xbox[0];
	case GamepadType::None:
		break;
	}
	return button.button_icon_path[0];
}

}

Button::Defs OperateGuideIcon::ButtonOn(GamepadType type, Button::Defs button) {
	// The swap works in pairs, so applying it twice gives the first button again. Buttons outside
	// these pairs stay as they are.
	if (!InputSystemManager::Instance()->IsReversedSubmit(type)) return button;
	switch (button) {
	case Button::A:
		return Button::B;
	case Button::B:
		return Button::A;
	case Button::Submit:
		return Button::Cancel;
	case Button::Cancel:
		return Button::Submit;
	case Button::act_Submit:
		return Button::act_Cancel;
	case Button::act_Cancel:
		return Button::act_Submit;
	default:
		return button;
	}
}

COMPONENT(OperateGuideIcon)
void OperateGuideIcon::Publish(Publisher& icon) {
	icon.Optional("icon", &OperateGuideIcon::_icon);
	icon.Optional("button", &OperateGuideIcon::_ownButton);
}

void OperateGuideIcon::OnEnable() {
	if (_ownButton == NONE || !InputSystemManager::ExistsInstance()) return;
	InputSystemManager& input = *InputSystemManager::Instance();
	input.OnChangedControlDevice().Subscribe({this, &OperateGuideIcon::OnChangedControlDevice});
	// Applies the present device right away, without waiting for the next change.
	OnChangedControlDevice(input.CurrentDevice(), input.CurrentGamepadType());
}

void OperateGuideIcon::OnDisable() {
	if (_ownButton == NONE || !InputSystemManager::ExistsInstance()) return;
	InputSystemManager::Instance()->OnChangedControlDevice().Unsubscribe(
		{this, &OperateGuideIcon::OnChangedControlDevice});
}

void OperateGuideIcon::OnChangedControlDevice(InputSystemManager::Device device, GamepadType type) {
	Initialize(_ownButton, type);
	SetActive(device == InputSystemManager::Device::Gamepad);
}

void OperateGuideIcon::Initialize(Button::Defs buttonType, GamepadType type) {
	if (!_icon) return;
	// Kept as it was before the swap, so that ReInitialize can map it afresh for another gamepad.
	_initbuttonType = buttonType;
	// Resolved first, because both the swap and the choice of picture depend on the type.
	if (type == GamepadType::None) type = InputSystemManager::Instance()->CurrentGamepadType();
	const int icon = IconOf(TableAccessor::OperateGuideButtonParam()->Item(ButtonOn(type, buttonType)), type);
	// Without a picture the image keeps the sprite it had.
	if (icon != 0) _icon->SetSprite(UIManager::Instance()->GetSprite(icon));
}

void OperateGuideIcon::SetActive(bool flag) {
	if (_icon) _icon->Host().SetActive(flag);
}
