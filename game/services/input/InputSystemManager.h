#pragma once

#include "engine/base/Notice.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/services/input/InputTouch.h"

#include <array>
#include <string>

class Gamepad;
class InputActionMap;
class PlayerInput;
class VibrationPlayerBase;
enum class GamepadChange;

// Through this the game reads its player: which set of actions is current, which device is in use, and
// what the input option allows.
//
// On a phone the option decides between touches and gamepad. On a desktop mouse, keyboard and gamepad
// all stay on, and the one used last is the device in use; a keyboard is a gamepad of type None.
class InputSystemManager : public SingletonBehaviour<InputSystemManager> {
public:
	// Tags: a UI object that hides the field behind it from touches, and objects that touches pass over.
	static constexpr const char* TOUCH_TARGET = "TouchUI";
	static constexpr const char* IGNORE_TOUCH = "IgnoreTouch";

	enum class ActionSetId { None = 0, Player = 1, UI = 2, Event = 3, RidingTournament = 4, AppQuit = 5, Debug = 99 };
	enum class SwitchLockPriority { None, Tournament, LoadingScreen, DeviceReconnect, Debug, Max };
	enum class Device { None, Touch, Gamepad };
	enum class GamepadType { None, DualShock, DualSense, Switch, XInput };
	enum class InputOptionType { Touch, Pad, SubmitReversedPad };

	struct FlickSettings {
		int FlickJudgeFrame = 3; // sixtieths of a second
		float Min_value = 20;    // pixels in that time: what counts as a flick, and its least strength
		float Max_value = 70;
		float Decrease_rate = 0.05f; // reduction in each frame
		float End_rate = 0.2f;       // strength at which it ends; both are shares of the initial one
	};

	// Sets of actions. Screens save the one at priority None, switch, and switch back when they close.
	// A set at a higher priority covers those below it until it is cleared (lockStart false).
	void SwitchCurrentActionMap(ActionSetId id, bool lockStart = true,
								SwitchLockPriority priority = SwitchLockPriority::None);
	ActionSetId GetCurrentActionSetId(SwitchLockPriority priority) const {
		return _actionSets.at(std::size_t(priority));
	}
	ActionSetId GetTopPriorityActionSetId() const { return GetCurrentActionSetId(_currentLock); }
	Ref<InputActionMap> GetActionMap(ActionSetId id) const;                  // throws for None and Debug
	Ref<InputActionMap> PlayerActionMap() const { return _playerActionMap; } // the current one

	// Without it the current set is idle, and only touches reach the game.
	void ActivateInputActionSet();
	void DeactivateInputActionSet();
	bool EnabledInputActionSet() const { return _enabledInputActionSet; }

	// The device in use, for prompts.
	Device CurrentDevice() const { return _latestDevice; }
	bool WasOnGamepad() const; // before this frame: false for the first press after the mouse or a finger
	GamepadType CurrentGamepadType() const { return _latestGamepadType; }
	Notice<Device, GamepadType>& OnChangedControlDevice() { return _onChangedControlDevice; }
	// Tells everyone who has subscribed, so that a screen that opens late can lay out its prompts.
	void SingleExecChangeControlDeviceCurrent(const Delegate<void(Device, GamepadType)>& callBack);
	bool HasConnectedGamePad() const; // the keyboard doesn't count
	Notice<bool>& OnChangedHasAnyGamePad() { return _onChangedHasAnyGamePad; }

	// The player's option for the input device.
	void SetInputOptionType(InputOptionType type);
	void ReflectOptionData();                     // as the options of the play have it
	void GoTitle();                               // allows all devices, for the title
	void ReverseSubmitCancelButton(bool reverse); // on gamepads; the keyboard's keys stay
	bool IsReversedSubmit() const { return _isReversedSubmit; }
	bool IsReversedSubmit(GamepadType type) const { return _isReversedSubmit && type != GamepadType::None; }

	// While an event runs, the question for a lost gamepad waits, unless one of its windows is open.
	void ChangeDisconnectShowFlag(bool up, int flag); // a UIUtil::ControlFlag
	// The UI supplies the function that opens the reconnect dialog. It gives none while the screen is covered,
	// and is then called again in the next frame.
	using ReconnectDialogOpener = Delegate<Ref<SceneObject>(SceneObject& parent)>;
	void SetReconnectDialog(ReconnectDialogOpener open) { _openReconnectDialog = std::move(open); }
	void OnCloseReconnectDialog(Device device);

	InputTouch& PlayerTouch() { return _playerTouch; }
	float InputThretholdMagnitude() const { return 0.5f; }
	const FlickSettings& FlickSetting() const { return _flickSetting; }
	void SetFlickSetting(const FlickSettings& settings) { _flickSetting = settings; }
	void PlayVibration();
	void StopVibration();

	void SetDebugMode(bool flag);
	void DebugDisconnectDevice(bool isDisconnect) { _disconnectingGamepad = isDisconnect; }
	void DebugChangeDevice(Device device) { OnCloseReconnectDialog(device); }
	bool DebugDispInfoInput = false; // show the lines of OnDisplayInfo
	void OnDisplayInfo() const;

	void OnCreate() override;
	void OnDestroy() override;
	void ExternalUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	void OnAnyInputOnPad(Ref<Gamepad> pad);
	void OnAnyTouch(InputTouch& touch);
	void OnInputSystemDeviceChange(Ref<Gamepad> pad, GamepadChange change);
	void TakeUp(Ref<Gamepad> pad);
	void UseTouch();
	void UpdateDisconnectDevice();

	Ref<PlayerInput> _playerInput;
	Ref<InputActionMap> _playerActionMap;
	std::array<ActionSetId, std::size_t(SwitchLockPriority::Max)> _actionSets{}; // indexed by priority
	SwitchLockPriority _currentLock = SwitchLockPriority::None; // the highest priority with an action set
	bool _enabledInputActionSet = true;
	bool _isReversedSubmit = false;

	InputOptionType _inputOptionType = InputOptionType::Touch;
	Device _latestDevice = Device::None;
	GamepadType _latestGamepadType = GamepadType::None;
	int _latestDeviceId = -1;
	int _padTakenUpAt = 0; // the frame in which a gamepad followed the mouse or a finger
	Notice<Device, GamepadType> _onChangedControlDevice;
	Notice<bool> _onChangedHasAnyGamePad;

	bool _disconnectingGamepad = false; // one was lost, and none has been taken up since
	ReconnectDialogOpener _openReconnectDialog;
	Ref<SceneObject> _reconnectDialog;
	int _disconnectShowFlag = 0;

	InputTouch _playerTouch;
	FlickSettings _flickSetting;
	Ref<VibrationPlayerBase> _vibrationPlayer;
};

class InputUtil {
public:
	static bool GetFirstGamepad(Ref<Gamepad>& pad); // finds the first gamepad that isn't the keyboard
	static InputSystemManager::GamepadType RecognizeDeviceType(const std::string& deviceName,
															   const std::string& dispName);
	static InputSystemManager::GamepadType RecognizeDeviceType(const Gamepad& pad);
};
