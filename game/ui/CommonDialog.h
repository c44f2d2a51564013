#pragma once

#include "engine/base/Math.h"
#include "engine/base/Task.h"
#include "engine/canvas/Layout.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/CommonUIFade.h"
#include "game/ui/DialogButton.h"
#include "game/ui/KestleScrollRect.h"

#include <array>
#include <string>

class BTweenGroup;
class CanvasGroup;
class CommonUIButton;
class HorizontalLayout;
class LayoutElement;
class MeshTextEx;
class UIButtonBase;

// Tells or asks the player something: a text that scrolls when it is long, perhaps with a title, a picture,
// a box to tick, and two buttons. The game's clock stands still meanwhile. Open it through the UI root:
//
//	UIManager::Instance()->OpenCommonDialog(COMMONDIALOGPARAM::Mine_Exit, [this](DialogButton button) {
//		if (button == DialogButton::Yes) Leave();
//	});
class CommonDialog : public Component {
public:
	enum class DialogState { CalcSize, In, Wait, Out, Finish };

	// Message ids and picture ids below 1: none. The guide arguments have no effect.
	void Open(const std::string& textStr, DialogType dialogType, DialogButton defaultButton, DialogClosed dialogClosed,
			  bool enableCancel, bool enableFade, int titleMsg, int imagePathId, int guideMsg, int guideIdx, int questId,
			  CommonUIFade::OrderType orderType, bool openCheckBox, InputSystemManager::ActionSetId actionSetId,
			  DialogTapCheckBox checkBoxTapCallback);
	void SetTextAlignment(Alignment alignmentOptions); // for this time
	bool IsClosed() const { return _state == DialogState::Finish; }

	void OnCreate() override;
	void OnUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& dialog);

private:
	using Device = InputSystemManager::Device;
	using GamepadType = InputSystemManager::GamepadType;

	// What a dialog is made of, from the top.
	struct Part {
		Ref<RectTransform> root;
		Vector2 margin;  // below it
		Vector2 padding; // in its place when it is left out

		static void Publish(Publisher& part);
	};
	class Stack; // places the parts

	Task<> LayOut(int titleMsg, int imagePathId, std::string textStr);
	void FitText();
	void SetUpButtons();
	void EqualizeButtons();
	void ChangeState(DialogState state);
	void Close();
	void AskToReplaceToDo();

	void UserInputs();
	void SelectToDoQuest();
	void MoveCursor();
	void ChangeButton();
	void FinishWith(DialogButton button);
	void ToggleCheckBox();
	void SetCursorOnCheckBox(bool on);
	void ShowSelection(bool show);
	bool HasButtons() const { return _type == DialogType::YesNo || _type == DialogType::Sleep; }

	void OnClickButton(int index);
	void OnTapWindow(InputTouch& touch, InputTouchTarget& target);
	void OnTapCheckBox(InputTouch& touch, InputTouchTarget& target);
	void OnChangedControlDevice(Device device, GamepadType type);

	Ref<BTweenGroup> _BTweenGroup;
	Ref<CanvasGroup> _canvasGroup;
	Ref<RectTransform> _base; // the window
	Part _titlePart;
	Part _imagePart;
	Part _textPart;
	Part _checkPart;
	Part _buttonPart;
	Ref<MeshTextEx> _title;
	Ref<Image> _image;
	Ref<MeshTextEx> _text;
	Ref<RectTransform> _textParent; // moves when the text scrolls
	Ref<LayoutElement> _textLauoutElement;
	Ref<SizeFitter> _textSizeFlitter;
	Ref<InputTouchTarget> _dragArea;
	Ref<ScrollBar> _scrollBarComponent;
	Ref<RectTransform> _scrollBar;
	std::vector<Ref<CommonUIButton>> _buttons; // Yes, No
	std::vector<Ref<HorizontalLayout>> _buttonLayoutGroup;
	Ref<InputTouchTarget> _windowTouchTarget;
	Ref<InputTouchTarget> _checkBoxTouchTarget;
	Ref<BTweenGroup> _checkMark;
	Ref<SceneObject> _checkBoxCursor;
	Ref<CanvasGroup> _cursorCanvasGroup; // "go on", without buttons
	Ref<UIButtonBase> _cancelButton;

	Vector2 _defaultBaseSize;
	KestleScrollRect _scrollRect;
	DialogState _state = DialogState::Finish;
	InputSystemManager::ActionSetId _preAction = InputSystemManager::ActionSetId::None;
	Ref<InputAction> _submitAction;
	Ref<InputAction> _cancelAction;
	Ref<InputAction> _xButtonAction;
	Ref<InputAction> _navigateAction;
	DialogType _type = DialogType::YesNo;
	DialogButton _currentButton = DialogButton::Yes; // under the cursor, and the answer
	DialogClosed _dialogClosed;
	DialogTapCheckBox _checkBoxTapCallback;
	bool _enableCancel = false;
	bool _enableFade = false;
	CommonUIFade::OrderType _orderType = CommonUIFade::OrderType::Default;
	int _nextToDoId = 0;      // the request that is offered
	bool _toDoDialog = false; // another one would have to make room for it
	Alignment _initAlignment = Alignment::TopLeft;
	bool _openCheckBox = true;
	bool _isCursorCheckBox = false;
};
