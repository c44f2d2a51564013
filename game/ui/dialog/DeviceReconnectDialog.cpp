/*
 * Takes input and clock from the game once the loading screen is closed, pauses it, and asks
 * whether to go on with a gamepad or without. OpenAsync goes in steps: HoldGame, the wait for the
 * pause, then Open, which switches the object on and shows the window. From then on OnUpdate looks
 * for a pad and reads the devices directly, while touches come through the notice for forbidden
 * ones. Both lead to Choose, which accepts an answer only while the window is open. At the end
 * OnClosed tells the input manager which device was chosen and destroys the object.
 */
#include "game/ui/dialog/DeviceReconnectDialog.h"

#include "engine/base/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/TextField.h"
#include "engine/input/Gamepad.h"
#include "engine/input/Keyboard.h"
#include "engine/world/Publish.h"
#include "game/environment/EnvironmentManager.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/OperateGuideIcon.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/MsgId.h"

using ActionSetId = InputSystemManager::ActionSetId;
using Device = InputSystemManager::Device;

namespace {

// The button for yes, which the player may have swapped with the one for no.
PadButton SubmitButton(const Gamepad& pad) {
	// The swap is looked up by type of device, so two connected pads may differ in their button
	// for yes.
	const bool isSwapped = InputSystemManager::Instance()->IsReversedSubmit(InputUtil::RecognizeDeviceType(pad));
	return isSwapped ? PadButton::B : PadButton::A;
}

}

COMPONENT(DeviceReconnectDialog)
void DeviceReconnectDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &DeviceReconnectDialog::_BTweenGroup);
	dialog.Required("canvasGroup", &DeviceReconnectDialog::_canvasGroup);
	dialog.Required("window", &DeviceReconnectDialog::_base);
	dialog.Required("title", &DeviceReconnectDialog::_title);
	dialog.Required("text", &DeviceReconnectDialog::_text);
	dialog.Required("buttons", &DeviceReconnectDialog::_buttons);
	dialog.Required("padIcon", &DeviceReconnectDialog::_padIcon);
}

void DeviceReconnectDialog::OnCreate() {
	_window.Closed = [this] { _dialogClosed(_currentButton); };
	// Has to be taken before FitToText changes the window, since that adds the text's height to
	// it.
	_defaultBaseSize = _base->Size();
	Gamepad::ChangeNotice().Subscribe({this, &DeviceReconnectDialog::OnChangeDevice});
	// HoldGame forbids touches, so the buttons get no callbacks of their own in Init; the answer
	// by touch is found in this notice instead.
	InputSystemManager::Instance()->PlayerTouch().StartedForbidden().Subscribe(
		{this, &DeviceReconnectDialog::OnTouchStarted});
	_canvasGroup->SetAlpha(0);
	for (const auto& button : _buttons) button->Init();
	// Stays disabled until FollowPad finds a gamepad.
	_buttons[0]->Disable();
}

Task<> DeviceReconnectDialog::OpenAsync() {
	// The object may be destroyed during any of these waits, so each wait also ends on IsGone, and
	// nothing is touched after that.
	co_await Until([&] { return IsGone() || !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen(); });
	if (IsGone()) co_return;
	if (const auto field = TextField::Selected()) field->Deselect();
	// The input is taken before the wait for the pause, so the player can't act in between.
	HoldGame();

	const auto pause = UIManager::Instance()->UIPauseUtil();
	// Asks for a pause only while no request for one is under way, and repeats that until the game
	// is really paused.
	co_await Until([&] {
		if (IsGone() || pause->IsPause()) return true;
		// At first, or when somebody has ended the pause meanwhile.
		if (!pause->IsInvoking()) _window.Hold().Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
		return pause->IsPause();
	});
	if (IsGone()) co_return;
	Open({.text = UIUtil::Message(MsgId::CONTROLLER_DISCONNECT_GUIDE_01),
		  .defaultButton = DialogButton::No,
		  .closed = {this, &DeviceReconnectDialog::OnClosed},
		  .enableFade = false,
		  .title = MsgId::CONTROLLER_DISCONNECT_TITLE});
}

void DeviceReconnectDialog::Open(DialogRequest request) {
	// Must come first: it gets the object created, and OnCreate sets the default size that
	// FitToText needs and the callback for closing.
	Host().SetActive(true);
	_currentButton = request.defaultButton;
	_dialogClosed = std::move(request.closed);
	_title->SetText(UIUtil::Message(request.title));
	_text->SetText(request.text);
	FitToText();
	if (request.enableFade) _window.Hold().Dim(request.orderType);
	_window.In();
	UIUtil::PlaySeUIWindowOpen();
}

// A text of more lines than the window has room for is set smaller.
void DeviceReconnectDialog::FitToText() {
	RectTransform& area = *_text->Host().Get<RectTransform>();
	const float width = area.Size().x, height = _text->PreferredHeight(width);
	area.SetSize({width, height});
	// Six lines of 180 in all are shown in 180 * 4 / 6 = 120, and the window grows by 120; up to
	// four lines keep their full height. The lower limit of 1 avoids a division by zero for a text
	// without lines.
	const float shown = height * std::min(1.0f, float(_scrollMaxLine) / float(std::max(_text->LineCount(), 1)));
	area.SetSize({width, shown});
	_base->SetSize(_defaultBaseSize + Vector2{0, shown});
}

// Only writes to the log. The dialog itself reacts in FollowPad, which asks for the gamepad anew
// in each update.
void DeviceReconnectDialog::OnChangeDevice(Ref<Gamepad> pad, GamepadChange change) {
	if (pad->IsKeyboard()) return Log::Info("[DeviceReconnectDialog] ignore : {} ", pad->Name());
	Log::Info("[DeviceReconnectDialog] {} : {} ",
			  change == GamepadChange::Added   ? "Added"
			  : change == GamepadChange::Found ? "Reconnected"
											   : "Removed",
			  int(InputUtil::RecognizeDeviceType(*pad)));
}

// Whatever else has the input, this comes first.
void DeviceReconnectDialog::HoldGame() {
	// Takes everything with true and gives it back with false, so the two directions have to stay
	// in step. It does nothing when either manager is gone, as may be the case when the release
	// runs late.
	const auto hold = [](bool on) {
		if (!InputSystemManager::ExistsInstance() || !UIManager::ExistsInstance()) return;
		const auto input = InputSystemManager::Instance();
		if (on)
			input->DeactivateInputActionSet();
		else
			input->ActivateInputActionSet();
		input->PlayerTouch().SetForbidTouch(on);
		input->SwitchCurrentActionMap(on ? ActionSetId::UI : ActionSetId::None, on,
									  InputSystemManager::SwitchLockPriority::DeviceReconnect);
		UIManager::Instance()->LockBackKeyControll(on);
	};
	// Done here and not in OnCreate, because the holds below need the window before the object is
	// created.
	_window.Initialize(Host(),
					   _BTweenGroup); // The object stays switched off, and uncreated, until the game has paused.
	_window.Hold().Take(GameHold::Input, [hold] { hold(false); });
	hold(true);
	_window.Hold().StopClock(TimeLockId::DeviceReconnect);
}

void DeviceReconnectDialog::OnUpdate() {
	if (!_window.Update()) return;
	// Comes before the input, so that a pad which appears and is pressed in the same frame finds
	// its button enabled.
	FollowPad();
	UserInputs();
}

void DeviceReconnectDialog::FollowPad() {
	Ref<Gamepad> pad;
	InputUtil::GetFirstGamepad(pad);
	// Acts only on a change, including one from a pad to another, which may need a different icon.
	if (pad == _pad) return;
	_pad = pad;
	CommonUIButton& withPad = *_buttons[0];
	if (pad) {
		withPad.Enable();
		withPad.Select();
		_padIcon->Initialize(OPERATEGUIDEBUTTONPARAM::Submit, InputUtil::RecognizeDeviceType(*pad));
	} else {
		withPad.Unselect();
		withPad.Disable();
	}
	_padIcon->SetActive(bool(pad));
}

void DeviceReconnectDialog::UserInputs() {
	for (const Ref<Gamepad>& pad : Gamepad::All()) {
		// The list may contain a keyboard that counts as a pad; its button for yes means going on
		// without a gamepad. The first pad that is pressed decides.
		if (pad->WasPressedThisFrame(SubmitButton(*pad)))
			return Choose(pad->IsKeyboard() ? DialogButton::No : DialogButton::Yes);
	}
	if (Keyboard::WasPressedThisFrame(Key::Enter)) Choose(DialogButton::No);
}

void DeviceReconnectDialog::OnTouchStarted(InputTouch& touch) {
	// Only the second button can be touched: going on with a gamepad has to be confirmed on the
	// gamepad.
	if (touch.SelectedObject(0).object == &_buttons[1]->Host()) Choose(DialogButton::No);
}

void DeviceReconnectDialog::Choose(DialogButton button) {
	// Touches arrive outside OnUpdate, and further presses may follow while the window closes;
	// this lets only the first answer count.
	if (!_window.IsOpen()) return;
	_currentButton = button;
	_buttons[std::size_t(button)]->OnConfirmed();
	if (button == DialogButton::Yes) {
		UIUtil::PlaySeUISubmit();
	} else {
		UIUtil::PlaySeUICancel();
	}
	_window.Out();
}

void DeviceReconnectDialog::OnClosed(DialogButton button) {
	// Unsubscribed before the object is destroyed, so that no later touch is reported to it.
	InputSystemManager::Instance()->PlayerTouch().StartedForbidden().Unsubscribe(
		{this, &DeviceReconnectDialog::OnTouchStarted});
	// Every answer but Yes counts as touch, also one given by keyboard.
	InputSystemManager::Instance()->OnCloseReconnectDialog(button == DialogButton::Yes ? Device::Gamepad
																					   : Device::Touch);
	Host().Destroy();
}
