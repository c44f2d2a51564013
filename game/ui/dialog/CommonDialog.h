#pragma once

#include "engine/canvas/Layout.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/dialog/DialogRequest.h"
#include "game/ui/dialog/UIWindow.h"
#include "game/ui/overlay/CommonUIFade.h"
#include "game/ui/widget/KestleScrollRect.h"

#include <string>
#include <vector>

class CanvasGroup;
class CommonUIButton;
class MeshTextEx;
class UIButtonBase;

// Tells or asks the player something: a text that scrolls when it is long, perhaps with a title, a picture,
// a box to tick, and two buttons. The game's clock stands still meanwhile. Open it through the UI root.
class CommonDialog : public Component {
public:
	enum class DialogState { CalcSize, In, Wait, Out, Finish };

	void Open(DialogRequest request);
	void SetTextAlignment(Alignment alignmentOptions);
	bool IsClosed() const { return _window.IsClosed(); }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	using Device = InputSystemManager::Device;
	using GamepadType = InputSystemManager::GamepadType;

	// The dialog is built of these from the top; the window grows with them.
	struct Part {
		Ref<RectTransform> root;
		float margin = 0;  // margin below the text
		float padding = 0; // in its place when it is left out

		static void Publish(Publisher& part);
	};
	void Place(const Part& part, bool shows);

	void LayOut();
	void FitText(const std::string& textStr);
	void SetUpButtons();
	void OnClosed();

	void Interrupt();
	bool AsksToLeave() const { return _request.actionSetId == InputSystemManager::ActionSetId::AppQuit; }

	void UserInputs();
	bool SelectToDoQuest();
	void MoveCursor();
	void SetCursorOnCheckBox(bool on);
	void ShowSelection(bool show);
	void ToggleCheckBox();
	void FinishWith(DialogButton button);
	bool HasButtons() const { return _request.type == DialogType::YesNo || _request.type == DialogType::Sleep; }

	void OnClickButton(int index);
	void OnTapWindow(InputTouch& touch, InputTouchTarget& target);
	void OnTapCheckBox(InputTouch& touch, InputTouchTarget& target);
	void OnChangedControlDevice(Device device, GamepadType type);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<RectTransform> _base; // the window
	Part _titleRoot;
	Part _imageRoot;
	Part _textRoot;
	Part _checkRoot;
	Part _buttonRoot;
	Ref<MeshTextEx> _title;
	Ref<Image> _image;
	Ref<MeshTextEx> _text;
	Ref<RectTransform> _textParent; // moves when the text scrolls
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollBar;
	Ref<InputTouchTarget> _windowTouchTarget;
	std::vector<Ref<CommonUIButton>> _buttons; // Yes, No
	Ref<UIButtonBase> _cancelButton;
	Ref<InputTouchTarget> _checkBoxTouchTarget;
	Ref<BTweenGroup> _checkMark;
	Ref<SceneObject> _checkBoxCursor;
	Ref<CanvasGroup> _cursorCanvasGroup; // the "continue" mark of dialogs without buttons

	Vector2 _defaultBaseSize;
	float _defaultTextHeight = 0;
	float _defaultButtonWidth = 0;
	float _nextPart = 0; // below the top, while the parts are placed
	KestleScrollRect _scrollRect;
	UIWindow<DialogState> _window;
	Ref<InputAction> _submitAction;
	Ref<InputAction> _cancelAction;
	Ref<InputAction> _xButtonAction;
	Ref<InputAction> _navigateAction;
	DialogRequest _request;
	DialogButton _currentButton = DialogButton::Yes; // the button under the cursor; when the dialog closes, the answer
	bool _toDoDialog = false;                        // The player follows another request than the one that is offered.
	bool _isCursorCheckBox = false;
};
