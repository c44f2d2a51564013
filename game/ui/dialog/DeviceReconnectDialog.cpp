#include "game/ui/dialog/DeviceReconnectDialog.h"

#include "engine/canvas/Canvas.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"
#include "engine/world/Publish.h"
#include "game/environment/EnvironmentManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/GameHold.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtons.h"

using ActionSetId = InputSystemManager::ActionSetId;
using Device = InputSystemManager::Device;

namespace {

// The game's button for yes, which the player may have swapped with the one for no.
PadButton SubmitButton() { return InputSystemManager::Instance()->IsReversedSubmit() ? PadButton::B : PadButton::A; }

}

COMPONENT(DeviceReconnectDialog)
void DeviceReconnectDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &DeviceReconnectDialog::_BTweenGroup);
	dialog.Required("canvasGroup", &DeviceReconnectDialog::_canvasGroup);
	dialog.Required("buttons", &DeviceReconnectDialog::_buttons);
	dialog.Required("padIcon", &DeviceReconnectDialog::_padIcon);
}

void DeviceReconnectDialog::OnCreate() {
	UIExtensions::SetIgnoreTimeScale(*_BTweenGroup, true);
	_canvasGroup->SetAlpha(0);
	for (const auto& button : _buttons) button->Init();
	_buttons[0]->Disable();
}

Task<> DeviceReconnectDialog::OpenAsync() {
	co_await Until([&] { return IsGone() || !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen(); });
	if (IsGone()) co_return;
	HoldGame();

	const auto pause = UIManager::Instance()->UIPauseUtil();
	co_await Until([&] {
		if (IsGone() || pause->IsPause()) return true;
		// At first, or when somebody has ended the pause meanwhile.
		if (!pause->IsInvoking()) _hold->Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
		return pause->IsPause();
	});
	if (IsGone()) co_return;
	Host().SetActive(true);
	ChangeState(DialogState::In);
}

// Whatever else has the input, this comes first.
void DeviceReconnectDialog::HoldGame() {
	const auto hold = [](bool on) {
		if (!InputSystemManager::ExistsInstance() || !UIManager::ExistsInstance()) return;
		const auto input = InputSystemManager::Instance();
		on ? input->DeactivateInputActionSet() : input->ActivateInputActionSet();
		input->PlayerTouch().SetForbidTouch(on);
		input->SwitchCurrentActionMap(on ? ActionSetId::UI : ActionSetId::None, on,
									  InputSystemManager::SwitchLockPriority::DeviceReconnect);
		UIManager::Instance()->LockBackKeyControll(on);
	};
	_hold = Host().GetOrAdd<GameHold>();
	_hold->Take(GameHold::Input, [hold] { hold(false); });
	hold(true);
	_hold->StopClock(TimeLockId::DeviceReconnect);
}

void DeviceReconnectDialog::ChangeState(DialogState state) {
	auto& forbiddenTouches = InputSystemManager::Instance()->PlayerTouch().StartedForbidden();
	switch (state) {
	case DialogState::In:
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::IN);
		UIUtil::PlaySeUIWindowOpen();
		break;
	case DialogState::Wait:
		forbiddenTouches.Subscribe({this, &DeviceReconnectDialog::OnTouchStarted});
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::WAIT);
		break;
	case DialogState::Out:
		forbiddenTouches.Unsubscribe({this, &DeviceReconnectDialog::OnTouchStarted});
		_BTweenGroup->PlayAndOthersPause(CommonTweenID::OUT);
		break;
	case DialogState::CalcSize:
	case DialogState::Finish:
		_canvasGroup->SetAlpha(0);
		break;
	}
	_state = state;
}

void DeviceReconnectDialog::OnUpdate() {
	if (_state == DialogState::Wait) {
		FollowPad();
		UserInputs();
		return;
	}
	if (_BTweenGroup->IsPlaying()) return;
	if (_state == DialogState::In) ChangeState(DialogState::Wait);
	if (_state == DialogState::Out) OnClosed();
}

void DeviceReconnectDialog::FollowPad() {
	Ref<Gamepad> pad;
	InputUtil::GetFirstGamepad(pad);
	if (pad == _pad) return;
	_pad = pad;
	CommonUIButton& withPad = *_buttons[0];
	if (pad) {
		withPad.Enable();
		withPad.Select();
		const auto icon = SubmitButton() == PadButton::A ? OPERATEGUIDEBUTTONPARAM::A : OPERATEGUIDEBUTTONPARAM::B;
		_padIcon->Initialize(icon, InputUtil::RecognizeDeviceType(*pad));
	} else {
		withPad.Unselect();
		withPad.Disable();
	}
	_padIcon->SetActive(bool(pad));
}

void DeviceReconnectDialog::UserInputs() {
	if (_pad && _pad->WasPressedThisFrame(SubmitButton())) return Choose(DialogButton::Yes);
	for (const Ref<Gamepad>& keyboard : Gamepad::All()) {
		if (!keyboard->IsKeyboard()) continue;
		if (keyboard->WasPressedThisFrame(SubmitButton()) || Keyboard::WasPressedThisFrame(Key::Enter)) {
			return Choose(DialogButton::No);
		}
	}
}

void DeviceReconnectDialog::OnTouchStarted(InputTouch& touch) {
	if (touch.SelectedObject(0).object == &_buttons[1]->Host()) Choose(DialogButton::No);
}

void DeviceReconnectDialog::Choose(DialogButton button) {
	if (_state != DialogState::Wait) return;
	_currentButton = button;
	_buttons[std::size_t(button)]->OnConfirmed();
	if (button == DialogButton::Yes) {
		UIUtil::PlaySeUISubmit();
	} else {
		UIUtil::PlaySeUICancel();
	}
	ChangeState(DialogState::Out);
}

void DeviceReconnectDialog::OnClosed() {
	ChangeState(DialogState::Finish);
	_hold->GiveBack();
	InputSystemManager::Instance()->OnCloseReconnectDialog(_currentButton == DialogButton::Yes ? Device::Gamepad
																							   : Device::Touch);
	Host().Destroy();
}
