#pragma once

#include "engine/canvas/Layout.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/dialog/DialogButton.h"
#include "game/ui/overlay/CommonUIFade.h"
#include "game/ui/widget/KestleScrollRect.h"

#include <string>
#include <vector>

class CanvasGroup;
class CommonUIButton;
class GameHold;
class MeshTextEx;
class UIButtonBase;

// Tells or asks the player something: a text that scrolls when it is long, perhaps with a title, a picture,
// a box to tick, and two buttons. The game's clock stands still meanwhile. Open it through the UI root.
class CommonDialog : public Component {
public:
	enum class DialogState { CalcSize, In, Wait, Out, Finish };

	// Message ids and picture ids below 1: none. The guide arguments have no effect.
	void Open(const std::string& textStr, DialogType dialogType, DialogButton defaultButton, DialogClosed dialogClosed,
			  bool enableCancel, bool enableFade, int titleMsg, int imagePathId, int guideMsg, int guideIdx,
			  int questId, CommonUIFade::OrderType orderType, bool openCheckBox,
			  InputSystemManager::ActionSetId actionSetId, DialogTapCheckBox checkBoxTapCallback);
	void SetTextAlignment(Alignment alignmentOptions);
	bool IsClosed() const { return _state == DialogState::Finish; }

	void OnCreate() override;
	void OnUpdate() override;
	static void Publish(Publisher& dialog);

private:
	using Device = InputSystemManager::Device;
	using GamepadType = InputSystemManager::GamepadType;

	// The dialog is built of these from the top; the window grows with them.
	struct Part {
		Ref<RectTransform> root;
		float margin = 0;  // below it
		float padding = 0; // in its place when it is left out

		static void Publish(Publisher& part);
	};
	void Place(const Part& part, bool shows);

	void LayOut(const std::string& textStr, int titleMsg, int imagePathId);
	void FitText(const std::string& textStr);
	void SetUpButtons();
	void ChangeState(DialogState state);
	void Close();
	void AskToReplaceToDo();

	void UserInputs();
	bool SelectToDoQuest();
	void MoveCursor();
	void SetCursorOnCheckBox(bool on);
	void ShowSelection(bool show);
	void ToggleCheckBox();
	void FinishWith(DialogButton button);
	bool HasButtons() const { return _type == DialogType::YesNo || _type == DialogType::Sleep; }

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
	Ref<CanvasGroup> _cursorCanvasGroup; // "go on", in dialogs without buttons

	Vector2 _defaultBaseSize;
	float _defaultTextHeight = 0;
	float _defaultButtonWidth = 0;
	float _nextPart = 0; // below the top, while the parts are placed
	KestleScrollRect _scrollRect;
	DialogState _state = DialogState::Finish;
	Ref<GameHold> _hold;
	Ref<InputAction> _submitAction;
	Ref<InputAction> _cancelAction;
	Ref<InputAction> _xButtonAction;
	Ref<InputAction> _navigateAction;
	DialogType _type = DialogType::YesNo;
	DialogButton _currentButton = DialogButton::Yes; // under the cursor, and the answer
	DialogClosed _dialogClosed;
	DialogTapCheckBox _checkBoxTapCallback;
	bool _enableCancel = false;
	int _nextToDoId = 0;      // the request that is offered
	bool _toDoDialog = false; // another one would have to make room for it
	bool _openCheckBox = true;
	bool _isCursorCheckBox = false;
};
