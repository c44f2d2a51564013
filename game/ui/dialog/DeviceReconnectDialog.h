#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "engine/world/Component.h"
#include "game/ui/dialog/DialogRequest.h"
#include "game/ui/dialog/UIWindow.h"

#include <vector>

class BTweenGroup;
class CanvasGroup;
class CommonUIButton;
class Gamepad;
class InputTouch;
class MeshTextEx;
class OperateGuideIcon;
class RectTransform;
enum class GamepadChange;

// Stops everything when the player's gamepad is gone, and asks how to go on: with a gamepad, once there is
// one again, or without. It reads the devices itself, because the game has no input meanwhile.
class DeviceReconnectDialog : public Component {
public:
	enum class DialogState : int32_t { CalcSize, In, Wait, Out, Finish };

	void Open() { OpenAsync().Forget(); } // opens when no scene is being loaded
	Task<> OpenAsync();
	// Shows the window, as high as its text needs. It has no picture and no check box, and can't be cancelled.
	void Open(DialogRequest request);
	bool IsClosed() const { return _window.IsClosed(); }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	void HoldGame();
	void FitToText();
	void OnChangeDevice(Ref<Gamepad> pad, GamepadChange change);
	void FollowPad();
	void UserInputs();
	void OnTouchStarted(InputTouch& touch);
	void Choose(DialogButton button);
	void OnClosed(DialogButton button);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<RectTransform> _base; // the window
	Vector2 _defaultBaseSize; // size without text
	Ref<MeshTextEx> _title, _text;
	int _scrollMaxLine = 4;
	DialogClosed _dialogClosed;
	std::vector<Ref<CommonUIButton>> _buttons; // to continue with a gamepad, or without one
	Ref<OperateGuideIcon> _padIcon;            // shows the gamepad's confirm button
	UIWindow<DialogState> _window;
	DialogButton _currentButton = DialogButton::No;
	Ref<Gamepad> _pad; // a connected gamepad, but not the keyboard
};
