/*
 * Decides which device counts as in use, which set of actions is current, and when to ask about a
 * lost gamepad. Presses and touches arrive through notices and end in TakeUp or UseTouch, which
 * tell the subscribers. SetInputOptionType applies the player's choice, and SwitchCurrentActionMap
 * picks the set by priority. At each update UpdateDisconnectDevice looks whether the reconnect
 * dialog is due; the answer comes back through OnCloseReconnectDialog. OnCreate has to run first,
 * as it finds the PlayerInput that the rest works on.
 */
#include "game/services/input/InputSystemManager.h"

#include "engine/base/EnumNames.h"
#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/input/Gamepad.h"
#include "engine/input/InputSystem.h"
#include "engine/input/PlayerInput.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/OptionInfo.h"
#include "game/services/input/VibrationPlayer.h"
#include "game/services/input/VirtualKeyboard.h"
#include "game/ui/UIUtil.h"

#include <algorithm>
#include <stdexcept>

COMPONENT(InputSystemManager)

namespace {

constexpr const char* submitPath = "*/{Submit}";
constexpr const char* cancelPath = "*/{Cancel}";

void OverrideFirst(InputAction& action, const char* from, const char* to) {
	for (int i = 0; i < action.BindingCount(); i++) {
		if (action.BindingPath(i) != from) continue;
		action.OverrideBinding(i, to);
		return;
	}
}

bool IsTitle() { return bool(Scene::Find("Title")); }
// Where the device in use changes by itself.
bool FollowsLastInput() { return InputSystem::IsDesktop() || IsTitle(); }

}

void InputSystemManager::SetUpdatePriority() {
	SetPriorities(UpdatePriority::MostHigh, UpdatePriority::InValid, UpdatePriority::MostHigh);
}

void InputSystemManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::All); }

void InputSystemManager::OnCreate() {
	SingletonBehaviour::OnCreate();
	if (Instance() != this) return;

	_playerInput = Host().Get<PlayerInput>();
	_playerInput->SwitchCurrentMap(EnumName(ActionSetId::Player));
	_playerActionMap = _playerInput->CurrentMap();

	_vibrationPlayer = Host().Add<VibrationPlayerBase>();
	_vibrationPlayer->Initialize();
	VirtualKeyboardUitl::Initialize();

	_playerTouch.Initialize();
	_playerTouch.Started().Subscribe({this, &InputSystemManager::OnAnyTouch});
	Gamepad::UseNotice().Subscribe({this, &InputSystemManager::OnAnyInputOnPad});
	Gamepad::ChangeNotice().Subscribe({this, &InputSystemManager::OnInputSystemDeviceChange});

	if (const Ref<Gamepad> pad = Gamepad::Current()) {
		_latestDevice = Device::Gamepad;
		_latestGamepadType = InputUtil::RecognizeDeviceType(*pad);
	} else {
		_latestDevice = Device::Touch;
		// Nothing has been lost yet, but this lets UpdateDisconnectDevice ask for a gamepad if the
		// option turns out to forbid touches.
		_disconnectingGamepad = true;
	}
}

void InputSystemManager::OnDestroy() {
	Gamepad::UseNotice().Unsubscribe({this, &InputSystemManager::OnAnyInputOnPad});
	Gamepad::ChangeNotice().Unsubscribe({this, &InputSystemManager::OnInputSystemDeviceChange});
	_playerTouch.Terminate();
}

void InputSystemManager::ExternalUpdate(float) {
	_playerTouch.Update();
	UpdateDisconnectDevice();
}

void InputSystemManager::ExternalLateUpdate(float) { _playerTouch.LateUpdate(); }

// Sets of actions.

Ref<InputActionMap> InputSystemManager::GetActionMap(ActionSetId id) const {
	if (id == ActionSetId::None || id == ActionSetId::Debug) throw std::out_of_range("no such action set");
	return _playerInput->Actions()->Find(EnumName(id));
}

void InputSystemManager::SwitchCurrentActionMap(ActionSetId id, bool lockStart, SwitchLockPriority priority) {
	// Each priority has its own slot, and the highest filled one counts. Say UI is set at None
	// while LoadingScreen (2) holds AppQuit: UI only goes into slot 0. When LoadingScreen is
	// cleared, the loop steps from 2 past the empty slot 1 down to 0, and UI becomes current.
	// Clearing a priority below the current lock just empties its slot.
	_actionSets.at(std::size_t(priority)) = lockStart ? id : ActionSetId::None;
	if (lockStart) {
		_currentLock = std::max(_currentLock, priority);
	} else if (priority == _currentLock) {
		while (_currentLock > SwitchLockPriority::None && GetTopPriorityActionSetId() == ActionSetId::None) {
			_currentLock = SwitchLockPriority(int(_currentLock) - 1);
		}
	}
	const std::string_view name = EnumName(GetTopPriorityActionSetId());
	if (GetTopPriorityActionSetId() == ActionSetId::None || _playerActionMap->Name() == name) return;
	_playerInput->SwitchCurrentMap(name);
	_playerActionMap = _playerInput->CurrentMap();
	// A switch must not wake the actions while they are turned off; ActivateInputActionSet enables
	// whichever map is current by then.
	if (!_enabledInputActionSet) _playerActionMap->Disable();
}

void InputSystemManager::ActivateInputActionSet() {
	_enabledInputActionSet = true;
	_playerActionMap->Enable();
}

void InputSystemManager::DeactivateInputActionSet() {
	_enabledInputActionSet = false;
	_playerActionMap->Disable();
}

// The device in use.

bool InputSystemManager::HasConnectedGamePad() const {
	Ref<Gamepad> pad;
	return InputUtil::GetFirstGamepad(pad);
}

void InputSystemManager::SingleExecChangeControlDeviceCurrent(const Delegate<void(Device, GamepadType)>&) {
	_onChangedControlDevice(_latestDevice, _latestGamepadType);
}

void InputSystemManager::OnAnyInputOnPad(Ref<Gamepad> pad) {
	if (_reconnectDialog || !_enabledInputActionSet) return;
	const bool isOther = pad->Id() != _latestDeviceId;
	// From pad to pad the last press wins, and the keyboard counts as a pad. From touch to pad it
	// does so only on a desktop or at the title; elsewhere the option decides.
	if (_latestDevice == Device::Gamepad ? isOther : FollowsLastInput()) TakeUp(pad);
}

void InputSystemManager::OnAnyTouch(InputTouch&) {
	if (!_reconnectDialog && FollowsLastInput()) UseTouch();
}

void InputSystemManager::TakeUp(Ref<Gamepad> pad) {
	// Must come before _latestDevice is set, as it looks for the change from another device. If
	// the mouse was in use and a key is pressed in frame 100, WasOnGamepad is false during 100 and
	// true from 101 on.
	if (_latestDevice != Device::Gamepad) _padTakenUpAt = Time::FrameCount();
	_latestDevice = Device::Gamepad;
	_latestGamepadType = InputUtil::RecognizeDeviceType(*pad);
	_latestDeviceId = pad->Id();
	_onChangedControlDevice(_latestDevice, _latestGamepadType);
}

bool InputSystemManager::WasOnGamepad() const {
	return _latestDevice == Device::Gamepad && _padTakenUpAt != Time::FrameCount();
}

void InputSystemManager::UseTouch() {
	if (_latestDevice == Device::Touch) return;
	_latestDevice = Device::Touch;
	// _latestGamepadType keeps the type of the last pad, though None is sent here, so a later
	// notice can carry Touch together with a pad's type.
	_onChangedControlDevice(_latestDevice, GamepadType::None);
}

// The input option.

void InputSystemManager::ReflectOptionData() {
	SetInputOptionType(InputOptionType(GameInfo::Instance()->OptionInfo().Data()._inputType));
}

void InputSystemManager::SetInputOptionType(InputOptionType type) {
	_inputOptionType = type;
	const bool isPad = type != InputOptionType::Touch;
	const bool isDesktop = InputSystem::IsDesktop();
	ReverseSubmitCancelButton(type == InputOptionType::SubmitReversedPad);
	// On a phone the option Touch turns the actions off, and a pad option forbids touches. A
	// desktop keeps both on, so there the option matters only for the swapped buttons and for a
	// lost gamepad.
	_playerTouch.SetForbidTouch(isPad && !isDesktop);
	if (isPad || isDesktop) {
		ActivateInputActionSet();
	} else {
		DeactivateInputActionSet();
	}

	Ref<Gamepad> pad;
	// On a phone with a pad option but no pad, _disconnectingGamepad stays as it was: if set, the
	// dialog is due, now that touches are forbidden. With the option Touch it may stay set, as
	// UpdateDisconnectDevice disregards it while touches are allowed.
	if (isDesktop) {
		_disconnectingGamepad = false;
	} else if (!isPad) {
		UseTouch();
	} else if (InputUtil::GetFirstGamepad(pad)) {
		_disconnectingGamepad = false;
		TakeUp(pad);
	}
}

void InputSystemManager::GoTitle() {
	ActivateInputActionSet();
	_playerTouch.SetForbidTouch(false);
	if (InputSystem::IsDesktop()) _disconnectingGamepad = false;
}

void InputSystemManager::ReverseSubmitCancelButton(bool reverse) {
	if (std::exchange(_isReversedSubmit, reverse) == reverse) return;
	for (InputActionMap* map : _playerInput->Actions()->Maps()) {
		for (InputAction* action : map->Actions()) {
			if (reverse) {
				// The two calls swap the first binding of each kind. That needs BindingPath to
				// give the path without overrides: otherwise the second call could find what the
				// first has just changed and turn it back.
				OverrideFirst(*action, cancelPath, submitPath);
				OverrideFirst(*action, submitPath, cancelPath);
			} else {
				action->RemoveBindingOverrides();
			}
		}
	}
	_onChangedControlDevice(_latestDevice, _latestGamepadType); // prompts show the other button
}

// A lost gamepad.

void InputSystemManager::OnInputSystemDeviceChange(Ref<Gamepad> pad, GamepadChange change) {
	if (change != GamepadChange::Lost) {
		_onChangedHasAnyGamePad(true);
		return;
	}
	if (HasConnectedGamePad()) return;
	// On a desktop, one that lay idle isn't missed, and none at the title.
	const bool wasInUse = _latestDevice == Device::Gamepad && _latestDeviceId == pad->Id();
	// A phone always notes the loss and leaves it to UpdateDisconnectDevice whether it matters.
	// The ids are compared because the keyboard is a Device::Gamepad too: while it is in use, a
	// pad that goes away was idle.
	_disconnectingGamepad =
		!InputSystem::IsDesktop() || (!IsTitle() && (wasInUse || _inputOptionType != InputOptionType::Touch));
	_onChangedHasAnyGamePad(false);
}

void InputSystemManager::ChangeDisconnectShowFlag(bool up, int flag) {
	_disconnectShowFlag = up ? _disconnectShowFlag | flag : _disconnectShowFlag & ~flag;
}

void InputSystemManager::UpdateDisconnectDevice() {
	const bool isMissed = InputSystem::IsDesktop() || _playerTouch.ForbidTouch();
	if (!_disconnectingGamepad || !isMissed || _reconnectDialog || !_openReconnectDialog) return;
	const Ref<GameInfo> game = GameInfo::Instance();
	if (game && !game->IsFocus()) return;
	constexpr int windows =
		UIUtil::BustUp | UIUtil::SelectBar | UIUtil::EventWindow | UIUtil::Tips | UIUtil::CommonDialog;
	// Bits outside this mask don't matter. Event alone waits; Event with Tips lets the dialog
	// open, as does no flag at all.
	if ((_disconnectShowFlag & (windows | UIUtil::Event)) == UIUtil::Event) return;
	_reconnectDialog = _openReconnectDialog(Host());
}

void InputSystemManager::OnCloseReconnectDialog(Device device) {
	_reconnectDialog = nullptr;
	// Read before SetInputOptionType, which may undo the swap. Choosing the gamepad keeps swapped
	// buttons; choosing touch gives them up.
	const InputOptionType pad = _isReversedSubmit ? InputOptionType::SubmitReversedPad : InputOptionType::Pad;
	const InputOptionType type = device == Device::Gamepad ? pad : InputOptionType::Touch;
	if (const Ref<GameInfo> game = GameInfo::Instance()) {
		OptionInfo::OptionData data = game->OptionInfo().Data();
		data._inputType = int32_t(type);
		game->OptionInfo().SetData(data);
	}
	SetInputOptionType(type);
	// On a phone SetInputOptionType has already settled the device. On a desktop it leaves the
	// device alone, so the answer is applied here, and for a gamepad Current has to give one.
	if (!InputSystem::IsDesktop()) return;
	if (device == Device::Gamepad) {
		TakeUp(Gamepad::Current());
	} else {
		UseTouch();
	}
}

// Vibration, and what developers need.

void InputSystemManager::PlayVibration() { _vibrationPlayer->Play(); }
void InputSystemManager::StopVibration() { _vibrationPlayer->Stop(); }

void InputSystemManager::SetDebugMode(bool flag) {
	_playerTouch.SetActiveDevMode(flag);
	SwitchCurrentActionMap(ActionSetId::Debug, flag, SwitchLockPriority::Debug);
}

void InputSystemManager::OnDisplayInfo() const {
	auto debug = IDebugRoot::Instance();
	if (!debug->IsDispInfo() || !DebugDispInfoInput) return;
	std::string text = Format("pinch value : {}\n", _playerTouch.GetPinchDeltaRate());
	for (std::size_t i = 0; i < _actionSets.size(); i++) {
		text += Format("inputMode : {}{}\n", EnumName(_actionSets[i]), i == std::size_t(_currentLock) ? "*" : "");
	}
	if (const Ref<Gamepad> pad = Gamepad::Current()) {
		text += Format("Active GamepadType : {}\n", EnumName(InputUtil::RecognizeDeviceType(*pad)));
		text += Format("Active Gamepad layout : {}\nActive Gamepad displayname : {}\n", pad->Kind(), pad->Name());
	}
	// Entry n names bit n, so the order must match UIUtil's flags: a value of 5, bits 0 and 2,
	// prints General and BustUp.
	constexpr const char* flags[] = {"General",   "Player",      "BustUp", "Event",        "System", "Tournament",
									 "SelectBar", "EventWindow", "Tips",   "CommonDialog", "Action"};
	text += "discconenctShowFlag :";
	for (std::size_t bit = 0; bit < std::size(flags); bit++) {
		if (_disconnectShowFlag & 1 << bit) text += Format(" {}", flags[bit]);
	}
	debug->DebugInfoDisplay().AddTextL(text + "\n");
}

bool InputUtil::GetFirstGamepad(Ref<Gamepad>& pad) {
	pad = Gamepad::All().empty() ? nullptr : Gamepad::All().front();
	if (pad && pad->IsKeyboard()) pad = nullptr; // the keyboard is last, so there is no other gamepad
	return bool(pad);
}

InputSystemManager::GamepadType InputUtil::RecognizeDeviceType(const std::string& deviceName,
															   const std::string& dispName) {
	using enum InputSystemManager::GamepadType;
	// The shown name is tested first and may hold the words anywhere, while the kind has to begin
	// with its word. Whatever matches nothing counts as XInput.
	if (dispName.find("Pro Controller") != dispName.npos) return Switch;
	if (deviceName.starts_with("DualSense")) return DualSense;
	if (deviceName.starts_with("DualShock")) return DualShock;
	return XInput;
}

InputSystemManager::GamepadType InputUtil::RecognizeDeviceType(const Gamepad& pad) {
	// The keyboard is sorted out first, as the names alone can't yield None.
	return pad.IsKeyboard() ? InputSystemManager::GamepadType::None : RecognizeDeviceType(pad.Kind(), pad.Name());
}
