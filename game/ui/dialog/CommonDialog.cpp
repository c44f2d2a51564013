/*
 * Shows a message or question in a window that is laid out anew for each request, and hands the
 * answer to the request's callback. Open stores the request, stacks the visible parts, looks up
 * the actions and takes hold of input and clock. OnUpdate then reads the keys, while taps and
 * clicks arrive through callbacks set in OnCreate. An answer from either side goes through
 * FinishWith, which keeps it in _currentButton and starts the closing; OnClosed passes it on.
 * _currentButton is thus both cursor and answer, and HasButtons separates choosing a button from
 * merely continuing.
 */
#include "game/ui/dialog/CommonDialog.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/RectTransform.h"
#include "engine/canvas/ScrollBar.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Sprite.h"
#include "engine/world/Publish.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/items/quest/QuestGoods.h"
#include "game/items/quest/QuestInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MeshTextEx.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/MsgId.h"
#include "masterdata/QuestParam.h"

using ActionSetId = InputSystemManager::ActionSetId;

namespace {

constexpr int SCROLL_MAX_LINE = 4;   // longer texts scroll
constexpr float BUTTON_MARGIN = 120; // width of a button without its text

}

// A part without a margin or padding of its own keeps 0 for it, so the next part follows directly
// and a hidden one leaves no gap.
void CommonDialog::Part::Publish(Publisher& part) {
	part.Required("root", &Part::root);
	part.Optional("margin", &Part::margin);
	part.Optional("padding", &Part::padding);
}

COMPONENT(CommonDialog)
void CommonDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &CommonDialog::_BTweenGroup);
	dialog.Required("canvasGroup", &CommonDialog::_canvasGroup);
	dialog.Required("window", &CommonDialog::_base);
	dialog.Required("titlePart", &CommonDialog::_titleRoot);
	dialog.Required("imagePart", &CommonDialog::_imageRoot);
	dialog.Required("textPart", &CommonDialog::_textRoot);
	dialog.Required("checkPart", &CommonDialog::_checkRoot);
	dialog.Required("buttonPart", &CommonDialog::_buttonRoot);
	dialog.Required("title", &CommonDialog::_title);
	dialog.Required("image", &CommonDialog::_image);
	dialog.Required("text", &CommonDialog::_text);
	dialog.Required("textParent", &CommonDialog::_textParent);
	dialog.Required("dragArea", &CommonDialog::_dragArea);
	dialog.Required("scrollBar", &CommonDialog::_scrollBar);
	dialog.Required("windowTouchTarget", &CommonDialog::_windowTouchTarget);
	// Yes must come first and No second: the position in this list becomes the button's input
	// index, which OnClickButton casts to DialogButton.
	dialog.Required("buttons", &CommonDialog::_buttons);
	dialog.Required("cancelButton", &CommonDialog::_cancelButton);
	dialog.Required("checkBox", &CommonDialog::_checkBoxTouchTarget);
	dialog.Required("checkMark", &CommonDialog::_checkMark);
	dialog.Required("checkBoxCursor", &CommonDialog::_checkBoxCursor);
	dialog.Required("goOnCursor", &CommonDialog::_cursorCanvasGroup);
}

void CommonDialog::OnCreate() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = [this] { _window.Hold().AskForPad(UIUtil::CommonDialog); };
	_window.Closed = {this, &CommonDialog::OnClosed};
	_canvasGroup->SetAlpha(0);
	// These sizes must be taken before the first LayOut, which overwrites the heights of window
	// and text and the widths of the buttons. It starts from them each time, so a dialog doesn't
	// inherit the size of the one before.
	_defaultBaseSize = _base->Size();
	_defaultTextHeight = _textRoot.root->Height();
	_defaultButtonWidth = _buttons[0]->Host().Get<RectTransform>()->Width();
	// The drag area shares the window's handler, so releasing a touch on it can also continue a
	// dialog without buttons. The handler ignores the release while the text is being dragged.
	_dragArea->OnReleaseCallback = {this, &CommonDialog::OnTapWindow};
	_scrollRect.Initialize(_textParent, _dragArea, _scrollBar, _defaultTextHeight);
	_cancelButton->Init({this, &CommonDialog::OnClickButton});
	_cancelButton->SetInputIndex(int(DialogButton::Cancel));
	for (std::size_t i = 0; i < _buttons.size(); i++) {
		_buttons[i]->Init({this, &CommonDialog::OnClickButton});
		_buttons[i]->SetInputIndex(int(i));
	}
	_windowTouchTarget->OnReleaseCallback = {this, &CommonDialog::OnTapWindow};
	_checkBoxTouchTarget->OnReleaseCallback = {this, &CommonDialog::OnTapCheckBox};
	if (Ref<BTweenGroup> cursor = _checkBoxCursor->Get<BTweenGroup>()) {
		// The clock is stopped while the dialog is open, so this tween must not depend on the time
		// scale.
		UIExtensions::PlayIgnoreTimeScale(*cursor, CommonTweenID::SELECT_CURSOR_WAIT);
	}
}

void CommonDialog::Open(DialogRequest request) {
	const auto opening = _window.Begin();
	// Request and current button must be set before LayOut, which takes from them the texts, the
	// kind of buttons and the one to highlight.
	_request = std::move(request);
	_currentButton = _request.defaultButton;
	// May still be true from the request before, and would then replace this one's answer with a
	// question about quests.
	_toDoDialog = false;
	LayOut();

	// Looked up for each request, because it may name a set of its own; None stands for UI. The X
	// and navigation actions are tested for null before use, but submit and cancel are not, so the
	// set has to contain those two.
	const ActionSetId actionSetId = _request.actionSetId == ActionSetId::None ? ActionSetId::UI : _request.actionSetId;
	const auto actions = InputSystemManager::Instance()->GetActionMap(actionSetId);
	_submitAction = actions->Find(UIUtil::Actions_Submit);
	_cancelAction = actions->Find(UIUtil::Actions_Cancel);
	_xButtonAction = actions->Find(UIUtil::Actions_Xbutton);
	_navigateAction = actions->Find(UIUtil::Actions_Navigation);
	_window.Hold().FollowDevice({this, &CommonDialog::OnChangedControlDevice});
	// The question whether to leave locks the input itself, in Interrupt; other requests take it
	// through the window's hold.
	if (AsksToLeave())
		Interrupt();
	else
		_window.Hold().TakeInput(actionSetId);
	_window.Hold().StopClock(TimeLockId::Dialog);
	if (_request.enableFade) _window.Hold().Dim(_request.orderType);
	_window.In(_request.secondsToRead);
	UIUtil::PlaySeUIWindowOpen();
}

// The question whether to leave may come in the middle of anything. That stands still and gets no keys, whatever else
// opens or closes meanwhile.
void CommonDialog::Interrupt() {
	const auto lock = [](bool on) {
		if (!InputSystemManager::ExistsInstance()) return;
		InputSystemManager::Instance()->SwitchCurrentActionMap(ActionSetId::AppQuit, on,
															   InputSystemManager::SwitchLockPriority::LoadingScreen);
	};
	// The release is handed over before the lock is taken. It holds the lambda by value, because
	// it runs after this method has returned, and does nothing if the manager is gone by then.
	_window.Hold().Take(GameHold::Input, [lock] { lock(false); });
	lock(true);
	// Else a tip's prompt "Close" lies beside "Leave Dellby?", as if it were an answer.
	const auto hidePrompts = [](bool on) {
		if (MainMenuManager::ExistsInstance()) MainMenuManager::Instance()->HideOperateGuide(on);
	};
	_window.Hold().Take(GameHold::Prompts, [hidePrompts] { hidePrompts(false); });
	hidePrompts(true);
	// When the game is already paused, the dialog takes no pause of its own and so has none to
	// give back.
	if (!UIManager::Instance()->UIPauseUtil()->IsPause())
		_window.Hold().Pause(UIPauseUtil::PauseType::OtherMenu, false, true);
}

void CommonDialog::SetTextAlignment(Alignment alignmentOptions) { _text->SetAlignment(alignmentOptions); }

// Puts a part below those already placed and moves _nextPart to where the next one starts. A
// hidden part adds its padding instead of height and margin.
void CommonDialog::Place(const Part& part, bool shows) {
	RectTransform& root = *part.root;
	root.Host().SetActive(shows);
	if (!shows) {
		_nextPart += part.padding;
		return;
	}
	const float height = root.Height();
	// The position is that of the pivot, so the share of the height above it is added. With
	// _nextPart 100, height 40 and pivot 0.5, y becomes -100 - 20 = -120, which leaves the top
	// edge at -100.
	root.SetAnchoredPosition({root.AnchoredPosition().x, -_nextPart - height * (1 - root.Pivot().y)});
	_nextPart += height + part.margin;
}

void CommonDialog::LayOut() {
	if (_request.title > 0) _title->SetText(UIUtil::Message(_request.title));
	if (_request.picture > 0) _image->SetSprite(UIManager::Instance()->GetSprite(_request.picture));
	// Text and buttons are set up before anything is placed, because FitText changes the height
	// that Place reads.
	FitText(_request.text);
	// Cursor and tick may be left over from the dialog before.
	SetCursorOnCheckBox(false);
	_checkMark->Host().SetActive(false);
	SetUpButtons();

	// With a title of 50 and margin 10, a hidden picture with padding 5 and a text of 120 with
	// margin 20, _nextPart runs 60, 65, 205. The window ends up that much higher than its default
	// size, plus whatever check box and buttons add.
	_nextPart = 0;
	Place(_titleRoot, _request.title > 0);
	Place(_imageRoot, _request.picture > 0);
	Place(_textRoot, !_request.text.empty());
	Place(_checkRoot, _request.showCheckBox);
	Place(_buttonRoot, HasButtons());
	_base->SetHeight(_defaultBaseSize.y + _nextPart);

	_scrollRect.ResetScroll();
	_scrollRect.CalcScrollSize();
}

// Sets two heights: that of the visible area, cut to the maximum of lines, and that of the text's
// parent, which keeps the full height and scrolls inside it.
void CommonDialog::FitText(const std::string& textStr) {
	_text->SetText(textStr);
	const float height = _text->PreferredHeight(_text->Rectangle().Width());
	float view = height;
	const auto& lines = _text->Lines();
	// Six lines, 30 apart and 180 high in all, give 180 - 30 * 2 = 120. The test also guarantees
	// the two lines from which the distance is taken.
	if (int(lines.size()) > SCROLL_MAX_LINE) {
		view -= (lines[0].baseline - lines[1].baseline) * float(int(lines.size()) - SCROLL_MAX_LINE);
	}
	view = Max(view, _defaultTextHeight);
	_textRoot.root->SetHeight(view);
	// Never lower than the visible area, so a short text has nothing to scroll.
	_textParent->SetHeight(Max(height, view));
	_scrollRect.SetAreaHeight(view);
}

void CommonDialog::SetUpButtons() {
	// Without buttons the whole window takes the tap that continues, and the "continue" mark
	// shows; with buttons both are off.
	_windowTouchTarget->SetActiveTouch(!HasButtons());
	_cursorCanvasGroup->SetAlpha(HasButtons() ? 0 : 1);
	_cancelButton->Host().SetActive(HasButtons() && _request.enableCancel);
	if (!HasButtons()) return;

	const bool sleeps = _request.type == DialogType::Sleep;
	_buttons[0]->SetTextMsg(sleeps ? MsgId::SLEEP : MsgId::UI_YES);
	_buttons[1]->SetTextMsg(sleeps ? MsgId::SLEEP_AND_SAVE : MsgId::UI_NO);
	// Both as wide as the longer text wants, as far as there is room.
	const auto setWidth = [this](float width) {
		for (const auto& button : _buttons) button->Host().Get<RectTransform>()->SetWidth(width);
	};
	const float room = (_buttonRoot.root->Width() - _buttonRoot.root->Host().Get<HorizontalLayout>()->Spacing()) / 2;
	setWidth(room); // so that texts that fit themselves are measured in full size
	float width = _defaultButtonWidth;
	for (const auto& button : _buttons) {
		// The width so far is the lower limit, so it can only grow from button to button. With
		// room 300 and default width 200, texts of 150 and 110 give 270 and again 270; a text of
		// 250 would want 370 and gets 300.
		width = Clamp(button->TextWidth() + BUTTON_MARGIN, width, room);
		button->Unselect();
	}
	setWidth(width);
	// The highlight belongs to the gamepad; with another device no button looks chosen, though
	// _currentButton is set.
	ShowSelection(InputSystemManager::Instance()->CurrentDevice() == Device::Gamepad);
}

void CommonDialog::OnUpdate() {
	if (_window.Update()) {
		UserInputs();
		_scrollRect.OnUpdate();
	} else if (_window.Is(DialogState::In) && AsksToLeave() && _request.secondsToRead == 0) {
		// Whoever has opened it by mistake may press the key twice at once, and go on playing.
		if (_cancelAction->WasPressedThisFrame()) FinishWith(DialogButton::Cancel);
	}
}

// Handles one action per frame. Cancel is tested first, so it wins over a submit pressed in the
// same frame.
void CommonDialog::UserInputs() {
	if (_request.enableCancel && _cancelAction->WasPressedThisFrame()) {
		UIUtil::PlaySeUICancel();
		FinishWith(DialogButton::Cancel);
	} else if (_submitAction->WasPressedThisFrame()) {
		UIUtil::PlaySeUISubmit();
		if (_isCursorCheckBox) {
			ToggleCheckBox();
		} else {
			FinishWith(_currentButton);
		}
	} else if (_request.type == DialogType::Quest && _xButtonAction && _xButtonAction->WasPressedThisFrame()) {
		// Without a quest the key does nothing and the dialog stays open.
		if (!SelectToDoQuest()) return;
		UIUtil::PlaySeUISubmit();
		FinishWith(_currentButton);
	} else {
		MoveCursor();
	}
}

void CommonDialog::FinishWith(DialogButton button) {
	_currentButton = button;
	_window.Out();
}

// False when there is nothing to choose.
bool CommonDialog::SelectToDoQuest() {
	if (_request.questId == 0) return false;
	quest::QuestInfo& quests = GameInfo::Instance()->QuestInfo();
	const int type = TableAccessor::QuestParam()->quest_type(uint32_t(_request.questId));
	const int current = quests.GetTodoQuestId(type);
	// A quest of the same type that is already followed isn't replaced here. If 7 is followed and
	// 12 is offered, nothing is set and OnClosed asks first; if none is followed, 12 is set at
	// once.
	_toDoDialog = current != 0 && current != _request.questId;
	if (!_toDoDialog) quests.SetTodoQuestId(type, _request.questId);
	return true;
}

void CommonDialog::MoveCursor() {
	bool up, down, left, right;
	if (!_navigateAction || !UIUtil::GetNavigationDirection(*_navigateAction, up, down, left, right)) return;
	// Check box and buttons are two rows, so up and down do the same: they swap rows. The button's
	// highlight goes out while the cursor is on the box, but _currentButton is kept for the way
	// back.
	if (_request.showCheckBox && (up || down)) {
		SetCursorOnCheckBox(!_isCursorCheckBox);
		ShowSelection(!_isCursorCheckBox);
		UIUtil::PlaySeUICursorMove();
	} else if (!_isCursorCheckBox && HasButtons() && (left || right)) {
		ShowSelection(false);
		// With two buttons, left and right both lead to the other one.
		_currentButton = _currentButton == DialogButton::No ? DialogButton::Yes : DialogButton::No;
		ShowSelection(true);
		UIUtil::PlaySeUICursorMove();
	}
}

void CommonDialog::SetCursorOnCheckBox(bool on) {
	_isCursorCheckBox = on;
	_checkBoxCursor->SetActive(on);
}

// Of the current button, if it is one of the two.
void CommonDialog::ShowSelection(bool show) {
	// The bounds test keeps an answer that has no place in _buttons from being used as an index.
	if (!HasButtons() || std::size_t(_currentButton) >= _buttons.size()) return;
	CommonUIButton& button = *_buttons[std::size_t(_currentButton)];
	if (show)
		button.Select();
	else
		button.Unselect();
}

void CommonDialog::ToggleCheckBox() {
	// The check mark's active flag is the only record of the tick; the request learns of each
	// change through its callback.
	const bool ticked = !_checkMark->Host().IsActiveSelf();
	_checkMark->Host().SetActive(ticked);
	if (ticked) UIExtensions::PlayIgnoreTimeScale(*_checkMark, CommonTweenID::ON);
	if (_request.checkBoxTapped) _request.checkBoxTapped(ticked);
}

void CommonDialog::OnClickButton(int index) {
	if (!HasButtons() || !_window.IsOpen()) return;
	const DialogButton button = DialogButton(index);
	// In a Sleep dialog the second button means "sleep and save", so No sounds like a refusal only
	// in a YesNo dialog.
	if (button == DialogButton::Cancel || (_request.type == DialogType::YesNo && button == DialogButton::No)) {
		UIUtil::PlaySeUICancel();
	} else {
		UIUtil::PlaySeUISubmit();
	}
	FinishWith(button);
}

void CommonDialog::OnTapWindow(InputTouch&, InputTouchTarget&) {
	if (HasButtons() || !_window.IsOpen() || _scrollRect.IsDragging()) return;
	UIUtil::PlaySeUISubmit();
	FinishWith(_currentButton);
}

void CommonDialog::OnTapCheckBox(InputTouch&, InputTouchTarget&) { ToggleCheckBox(); }

void CommonDialog::OnChangedControlDevice(Device device, GamepadType) {
	// The cursor returns from the box to the buttons, and _currentButton stays, so a change back
	// to the gamepad highlights the same button again.
	SetCursorOnCheckBox(false);
	ShowSelection(device == Device::Gamepad);
}

void CommonDialog::OnClosed() {
	UIManager::Instance()->HideCommonDialog(); // the answer may open a new one
	// The callback isn't called here in this case but handed on with the new question.
	if (_toDoDialog) {
		quest::AskToFollowInstead(uint32_t(_request.questId), _request.closed);
	} else if (_request.closed) {
		_request.closed(_currentButton);
	}
}
