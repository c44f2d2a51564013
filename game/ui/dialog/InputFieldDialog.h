#pragma once

#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/UIWindow.h"

class BTweenGroup;
class CanvasGroup;
class CommonUIButton;
class InputAction;
class InputTouchTarget;
class MeshTextEx;
class TextField;
class UIButtonBase;

// Asks for a name: of the farm, of the player. Ten narrow letters or five wide ones fit.
class InputFieldDialog : public Component {
public:
	enum class DialogState { CalcSize, In, Wait, Edit, Out, Finish };
	static constexpr int VKEY_WAIT_FRAME = 3; // input rests so long after the keyboard of the screen

	bool LockSelfUpdate = false; // the owner updates the dialog, see ExternalCancelUpdate

	// Closed by anything but OK, it gives No and an empty text.
	void Open(const std::string& defaultText, InputFieldDialogClosed dialogClosed, bool enableCancel, bool enableFade,
			  int titleId);
	bool IsWait() const { return _window.Is(DialogState::Wait); }

	// For a screen that has the dialog as a part of its own.
	void UpdateImpl();
	void ExternalCancelUpdate();
	void CancelTaskDelegate(InputTouch& touch, InputTouchTarget& target);
	void SetActiveCursor(bool active);
	void BackButtonActive(bool flag);

	// Called by the text field.
	void InputFieldValueChanged(const std::string& text);
	void InputFieldEditEnd(const std::string& text);

	void OnDisplayInfo() const; // for developers, while it is open

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	using Device = InputSystemManager::Device;
	using GamepadType = InputSystemManager::GamepadType;

	void UserInputs();
	void MoveCursor();
	void PlaceCursors();
	void Cancel();
	void OnClosed();
	bool HasText() const;
	void UpdateOK();
	void RestoreDefault();

	void OnClickOK(int index);
	void OnClickField(int index);
	void OnTapBack(InputTouch& touch, InputTouchTarget& target);
	void OnChangedControlDevice(Device device, GamepadType type);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<MeshTextEx> _titleTxt;
	Ref<TextField> _text;
	Ref<CommonUIButton> _button;      // OK
	Ref<CommonUIButton> _inputButton; // covers the text field
	Ref<UIButtonBase> _backButton;
	Ref<BTweenGroup> _inputFieldCursol;

	std::string _defaultText;
	UIWindow<DialogState> _window;
	Ref<InputAction> _navigateAction;
	Ref<InputAction> _submitAction;
	Ref<InputAction> _cancelAction;
	DialogButton _currentButton = DialogButton::OK;
	InputFieldDialogClosed _dialogClosed;
	bool _enableCancel = false;

	bool _inputFieldSelect = false; // the cursor is on the text field, not on OK
	int _showVirtualKeyboard = 0;   // frames for which input is still ignored
};
