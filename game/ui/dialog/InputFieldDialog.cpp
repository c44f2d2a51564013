/*
 * Lets the player edit a short text and hands the result to a callback. Open fills the field and
 * places the cursor; UpdateImpl then reads navigation, submit and cancel, but only in Wait.
 * Changes to the text pass through WithoutMarkup and Fitted before they go back to the field, and
 * the end of an edit returns the window to Wait with the cursor on OK. _currentButton holds the
 * answer to come: OK, unless Cancel makes it No before the window goes out. OnClosed builds the
 * answer from it.
 */
#include "game/ui/dialog/InputFieldDialog.h"

#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/TextField.h"
#include "engine/input/InputActions.h"
#include "engine/world/Publish.h"
#include "game/debug/DebugRoot.h"
#include "game/services/input/InputTouchTarget.h"
#include "game/services/input/VirtualKeyboard.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIExtensions.h"
#include "game/ui/UIManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtons.h"

namespace {

constexpr int WIDTH_MAX = 10; // characters outside ASCII count as 2

// Drops everything from a '<' to the next '>', and line breaks as well. A '<' that no '>' follows
// is kept as a letter, so "1<2" stays as it is.
std::string WithoutMarkup(std::string_view text) {
	std::string plain;
	for (std::size_t i = 0; i < text.size(); i++) {
		const std::size_t end = text[i] == '<' ? text.find('>', i) : text.npos;
		if (end != text.npos) {
			i = end;
		} else if (text[i] != '\n' && text[i] != '\r') {
			plain += text[i];
		}
	}
	return plain;
}

// Cuts before the first character that would go beyond WIDTH_MAX, so never inside one. A character
// of one byte is ASCII and counts 1. Nine of them and a wide one make 11: the wide one goes, and 9
// remain.
std::string Fitted(std::string text) {
	int width = 0;
	for (std::size_t next = 0; next < text.size();) {
		const std::size_t begin = next;
		Text::Next(text, next);
		width += next - begin == 1 ? 1 : 2;
		if (width > WIDTH_MAX) return text.substr(0, begin);
	}
	return text;
}

// There are many kinds of spaces.
bool IsBlank(char32_t c) {
	// Besides spaces these are control characters, the soft hyphen, zero width marks, the blank
	// Braille pattern and the Hangul filler: a name made of them would look empty.
	return c <= ' ' || (c >= 0x7F && c <= 0xA0) || c == 0xAD || c == 0x1680 || (c >= 0x2000 && c <= 0x200F) ||
		   (c >= 0x2028 && c <= 0x202F) || (c >= 0x205F && c <= 0x206F) || c == 0x2800 || c == 0x3000 || c == 0x3164 ||
		   c == 0xFEFF;
}

// From the first to the last letter that can be seen.
std::string Trimmed(const std::string& text) {
	// Both start at the end, so a text of blanks alone gives an empty string. In " a b " begin
	// becomes 1 and end 4, which keeps the blank between the letters.
	std::size_t begin = text.size(), end = text.size();
	for (std::size_t next = 0; next < text.size();) {
		const std::size_t letter = next;
		if (IsBlank(Text::Next(text, next))) continue;
		begin = Min(begin, letter);
		end = next;
	}
	return text.substr(begin, end - begin);
}

}

COMPONENT(InputFieldDialog)
void InputFieldDialog::Publish(Publisher& dialog) {
	dialog.Required("tweens", &InputFieldDialog::_BTweenGroup);
	dialog.Required("canvasGroup", &InputFieldDialog::_canvasGroup);
	dialog.Required("title", &InputFieldDialog::_titleTxt);
	dialog.Required("text", &InputFieldDialog::_text);
	dialog.Required("button", &InputFieldDialog::_button);
	dialog.Required("inputButton", &InputFieldDialog::_inputButton);
	dialog.Required("backButton", &InputFieldDialog::_backButton);
	dialog.Required("cursor", &InputFieldDialog::_inputFieldCursol);
	dialog.Optional("lockSelfUpdate", &InputFieldDialog::LockSelfUpdate);
	dialog.Operation("ValueChanged", &InputFieldDialog::InputFieldValueChanged);
	dialog.Operation("EditEnd", &InputFieldDialog::InputFieldEditEnd);
}

void InputFieldDialog::OnCreate() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Closed = {this, &InputFieldDialog::OnClosed};
	_canvasGroup->SetAlpha(0);
	_button->Init({this, &InputFieldDialog::OnClickOK});
	_inputButton->Init({this, &InputFieldDialog::OnClickField});
	_backButton->Init();
	_backButton->OnReleaseCallback = {this, &InputFieldDialog::OnTapBack};
	const auto screens = UIManager::Instance();
	_navigateAction = screens->GetActionNavigate();
	_submitAction = screens->GetActionSubmit();
	_cancelAction = screens->GetActionCancel();
}

void InputFieldDialog::Open(const std::string& defaultText, InputFieldDialogClosed dialogClosed, bool enableCancel,
							bool enableFade, int titleId) {
	const auto opening = _window.Begin();
	_defaultText = defaultText;
	_text->SetText(defaultText);
	_dialogClosed = std::move(dialogClosed);
	_enableCancel = enableCancel;
	_currentButton = DialogButton::OK;
	_showVirtualKeyboard = 0;
	_titleTxt->SetText(Msg::MessageManager::Instance()->GetMessage(titleId));
	BackButtonActive(enableCancel);
	UpdateOK();
	// With an empty default OK is disabled, so the cursor starts on the field. Otherwise it starts
	// on OK, and one press accepts the default.
	_inputFieldSelect = defaultText.empty();
	if (_inputFieldSelect)
		_button->Unselect();
	else
		_button->Select();
	PlaceCursors();

	_window.Hold().FollowDevice({this, &InputFieldDialog::OnChangedControlDevice});
	_window.Hold().TakeInput();
	if (enableFade) _window.Hold().Dim();
	_window.In();
	UIUtil::PlaySeUIWindowOpen();
	DebugRoot::Instance()->DebugInputField = this;
}

void InputFieldDialog::OnDisplayInfo() const {
	DebugRoot::Instance()->DebugInfoDisplay().AddTextL(
		Format("[InputField]:KeyboardActive => {}\n", _text->IsScreenKeyboardShown() ? "True" : "False"));
}

void InputFieldDialog::OnChangedControlDevice(Device, GamepadType) { PlaceCursors(); }

void InputFieldDialog::PlaceCursors() {
	SetActiveCursor(InputSystemManager::Instance()->CurrentDevice() == Device::Gamepad);
}

void InputFieldDialog::SetActiveCursor(bool active) {
	const bool onField = active && _inputFieldSelect;
	_inputFieldCursol->Host().SetActive(onField);
	if (onField) UIExtensions::PlayIgnoreTimeScale(*_inputFieldCursol, CommonTweenID::SELECT_CURSOR_WAIT);
	_button->SetSelectBase(active && !_inputFieldSelect);
}

void InputFieldDialog::BackButtonActive(bool flag) {
	_backButton->Host().SetActive(flag);
	_backButton->SetActiveTouch(flag);
}

void InputFieldDialog::OnUpdate() {
	if (!LockSelfUpdate) UpdateImpl();
}

void InputFieldDialog::UpdateImpl() {
	if (!_window.Update() || !IsWait()) return;
	// The count matters only where HasScreenKeyboard is false: set to 3, it skips three frames,
	// and input is read in the fourth. While the screen keyboard is shown, input rests whatever
	// the count is.
	if (_text->IsScreenKeyboardShown() || (_showVirtualKeyboard > 0 && !_text->HasScreenKeyboard())) {
		_showVirtualKeyboard--;
	} else {
		UserInputs();
	}
}

// For an owner that has set LockSelfUpdate. Submit cancels here too, and neither press does
// anything if cancelling isn't allowed.
void InputFieldDialog::ExternalCancelUpdate() {
	if (!_window.Update() || !IsWait()) return;
	if (_enableCancel && (_cancelAction->WasPressedThisFrame() || _submitAction->WasPressedThisFrame())) {
		Cancel();
	}
}

void InputFieldDialog::UserInputs() {
	if (!InputSystemManager::Instance()->PlayerTouch().ForbidTouch()) _text->AwaitTyping();
	if (_navigateAction->WasPressedThisFrame()) {
		MoveCursor();
	} else if (_submitAction->WasPressedThisFrame()) {
		if (_inputFieldSelect) {
			_showVirtualKeyboard = VKEY_WAIT_FRAME;
			_text->Select();
		} else if (HasText()) {
			UIUtil::PlaySeUISubmit();
			_window.Out();
		}
	} else if (_enableCancel && _cancelAction->WasPressedThisFrame()) {
		Cancel();
	}
}

// The text field lies above the button.
void InputFieldDialog::MoveCursor() {
	bool up, down;
	UIUtil::GetNavigationDirectionVertical(up, down);
	// From the field only down leads on, from the button only up. That is why the new place can be
	// read from up alone.
	if (_inputFieldSelect ? !down : !up) return;
	_text->Deselect();
	_inputFieldSelect = up;
	if (_inputFieldSelect)
		_button->Unselect();
	else
		_button->Select();
	PlaceCursors();
	UIUtil::PlaySeUICursorMove();
}

void InputFieldDialog::Cancel() {
	// Deselect comes before the No is set: if it ends an edit, InputFieldEditEnd sets
	// _currentButton to OK, which would overwrite a No that was already there.
	_text->Deselect();
	_currentButton = DialogButton::No;
	UIUtil::PlaySeUICancel();
	_window.Out();
}

void InputFieldDialog::CancelTaskDelegate(InputTouch&, InputTouchTarget&) {
	if (IsWait()) Cancel();
}

// A tap beside the text field ends editing.
void InputFieldDialog::OnClickOK(int) {
	_text->Deselect();
	// After a tap on the field the state is Edit until InputFieldEditEnd. This tap confirms only
	// if Deselect has already brought the window back to Wait.
	if (!IsWait() || !HasText()) return;
	UIUtil::PlaySeUISubmit();
	_window.Out();
}

void InputFieldDialog::OnClickField(int) {
	if (!IsWait()) return;
	_text->Select();
	_inputFieldSelect = true;
	_window.Enter(DialogState::Edit);
}

void InputFieldDialog::OnTapBack(InputTouch&, InputTouchTarget&) {
	_text->Deselect();
	if (!IsWait()) return;
	RestoreDefault();
	_inputFieldSelect = false;
	Cancel();
}

bool InputFieldDialog::HasText() const { return !Trimmed(_text->GetText()).empty(); }

void InputFieldDialog::RestoreDefault() {
	if (!HasText()) _text->SetText(_defaultText);
	UpdateOK();
}

void InputFieldDialog::UpdateOK() {
	if (HasText())
		_button->Enable();
	else
		_button->Disable();
}

void InputFieldDialog::InputFieldValueChanged(const std::string& text) {
	// Markup goes first, as it mustn't use up the width. Four letters inside a pair of tags with
	// seven characters would count 11, and the cut would leave half a tag that is no longer
	// recognised.
	_text->SetText(Fitted(WithoutMarkup(text)));
	UpdateOK();
	_showVirtualKeyboard = VKEY_WAIT_FRAME;
	VirtualKeyboardUitl::OnClosed();
}

void InputFieldDialog::InputFieldEditEnd(const std::string&) {
	if (!InputSystemManager::ExistsInstance()) return; // The game is being closed.
	// An edit that ends when the window is no longer open must not bring it back to Wait.
	if (!_window.IsOpen()) return;
	RestoreDefault();
	_inputFieldSelect = false;
	_currentButton = DialogButton::OK;
	_button->Select();
	PlaceCursors();
	_showVirtualKeyboard = VKEY_WAIT_FRAME; // the press that ended the edit does nothing else
	_window.Enter(DialogState::Wait);
}

void InputFieldDialog::OnClosed() {
	// Blanks at the ends are removed only here. During the edit they stay and count towards the
	// width.
	const std::string text = _currentButton == DialogButton::No ? std::string() : Trimmed(_text->GetText());
	DebugRoot::Instance()->DebugInputField = nullptr;
	UIManager::Instance()->HideInputFieldDialog();
	if (_dialogClosed) _dialogClosed(_currentButton, text); // last: it may ask for the next name
}
