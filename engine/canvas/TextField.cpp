/*
 * Edits one line of text through a caret and a selection that are counted in characters and turned
 * into bytes just before the string is cut. OnUpdate passes the frame's edits to Take, which moves
 * the caret or calls Insert; Insert replaces the selection and hands the new text to SetText,
 * which clamps both ends, redraws and tells the listeners. The fields share one reference to the
 * selected one. Listeners run in the middle of this and may deselect the field or change its text,
 * so state is updated before they are called.
 */
#include "engine/canvas/TextField.h"

#include "engine/base/Text.h"
#include "engine/base/Time.h"
#include "engine/canvas/Font.h"
#include "engine/canvas/FontFace.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/input/Gamepad.h"
#include "engine/world/Publish.h"

#include <algorithm>

namespace {

Ref<TextField> selected;

// Characters can take several bytes: if the first takes two, character 1 begins at byte 2. A
// negative index gives 0, one past the end the text's length.
std::size_t ByteOf(std::string_view text, int character) {
	std::size_t position = 0;
	while (character-- > 0 && position < text.size()) Text::Next(text, position);
	return position;
}

bool StartsEdit(const std::vector<TextEntry::Edit>& edits) {
	return std::ranges::any_of(edits,
							   [](const auto& edit) { return !edit.text.empty() || edit.key == Key::Backspace; });
}

// The keyboard's own presses are edits, or none.
bool IsPadPressed() {
	return std::ranges::any_of(Gamepad::All(), [](const Ref<Gamepad>& pad) {
		if (pad->IsKeyboard()) return false;
		for (int button = 0; button < PadButtonCount; button++) {
			if (pad->WasPressedThisFrame(PadButton(button))) return true;
		}
		return false;
	});
}

// Removes line breaks and the characters that the font lacks.
std::string Showable(std::string_view text, const Font& font) {
	std::string line;
	for (std::size_t next = 0; next < text.size();) {
		const std::size_t begin = next;
		const char32_t character = Text::Next(text, next);
		if (character >= ' ' && font.FaceFor(character).Has(character)) line += text.substr(begin, next - begin);
	}
	return line;
}

}

COMPONENT(TextField)
void TextField::Publish(Publisher& field) {
	field.Required("label", &TextField::_label);
	field.Optional("placeholder", &TextField::_placeholder);
	field.Optional("caret", &TextField::_caret);
	field.Optional("selection", &TextField::_selection);
	field.Optional("text", &TextField::_text);
	field.Optional("characterLimit", &TextField::_characterLimit);
	field.Optional("onChange", &TextField::_onChange);
	field.Optional("onEndEdit", &TextField::_onEndEdit);
}

Ref<TextField> TextField::Selected() { return selected; }

bool TextField::IsSelected() const { return selected == this; }

void TextField::Select() {
	if (IsSelected() || !IsActiveAndEnabled()) return;
	// Before Open, because Deselect closes the text entry.
	if (selected) selected->Deselect();
	selected = this;
	_editedSince = Time::FrameCount();
	_formerText = _text;
	_selectedFrom = 0;
	_caretAt = int(Text::CountCharacters(_text));
	_blink = 0;
	TextEntry::Open(RectTransform::Of(Host()).ScreenArea());
	Show();
}

void TextField::Deselect() {
	if (!IsSelected()) return;
	// Cleared before the listeners are told, so a Deselect from one of them returns at once and
	// doesn't tell the end again.
	selected = nullptr;
	TextEntry::Close();
	Show();
	const std::string text = _text; // a listener may change it
	Tell(_onEndEdit, text);
	_endEdit(text);
}

void TextField::AwaitTyping() {
	if (selected) return;
	_awaitedFrame = Time::FrameCount();
	TextEntry::AwaitTyping(RectTransform::Of(Host()).ScreenArea());
}

void TextField::OnDisable() { Deselect(); }

bool TextField::HasScreenKeyboard() const { return TextEntry::HasScreenKeyboard(); }

bool TextField::IsScreenKeyboardShown() const { return IsSelected() && TextEntry::IsScreenKeyboardShown(); }

void TextField::SetText(std::string_view text) {
	if (text == _text) return;
	_text = text;
	int count = int(Text::CountCharacters(_text));
	_caretAt = Min(_caretAt, count);
	_selectedFrom = Min(_selectedFrom, count);
	Show();
	Tell(_onChange, std::string(_text)); // a copy: a listener may change it
}

void TextField::Tell(const Callback& callback, const std::string& text) {
	if (callback) CallByName(*callback.target, callback.operation, text);
}

void TextField::OnUpdate() {
	// Allows one frame of delay, so it doesn't matter whether the caller or this field updates
	// first. The initial -2 keeps frame 0 from counting: 0 - -2 is 2.
	if (!selected && Time::FrameCount() - _awaitedFrame <= 1 && StartsEdit(TextEntry::Edits())) Select();
	if (!IsSelected()) return;
	_blink += Time::UnscaledDelta();
	for (const TextEntry::Edit& edit : TextEntry::Edits()) {
		Take(edit);
		// Enter, Escape or a listener may have ended the editing; the frame's remaining edits are
		// then left.
		if (!IsSelected()) return;
	}
	// The press that began the edit doesn't end it. Any other tells that its player has other plans than typing.
	if (endsWithPad && _editedSince != Time::FrameCount() && IsPadPressed()) return Deselect();
	Show();
}

void TextField::Take(const TextEntry::Edit& edit) {
	int count = int(Text::CountCharacters(_text));
	if (!edit.text.empty()) return Insert(edit.text);
	if (edit.ctrl) return TakeShortcut(edit.key);
	switch (edit.key) {
	case Key::Left:
		MoveCaret(_caretAt - 1, edit.shift);
		break;
	case Key::Right:
		MoveCaret(_caretAt + 1, edit.shift);
		break;
	case Key::Home:
		MoveCaret(0, edit.shift);
		break;
	case Key::End:
		MoveCaret(count, edit.shift);
		break;
	case Key::Backspace:
		// Without a selection, the character before the caret is selected and then replaced by
		// nothing. At the start the caret stays at 0, and SetText finds no change.
		if (_caretAt == _selectedFrom) MoveCaret(_caretAt - 1, true);
		Insert({});
		break;
	case Key::Delete:
		if (_caretAt == _selectedFrom) MoveCaret(_caretAt + 1, true);
		Insert({});
		break;
	case Key::Escape:
		SetText(_formerText);
		[[fallthrough]];
	case Key::Enter:
	case Key::PadEnter:
		Deselect();
		break;
	default:
		break;
	}
}

void TextField::TakeShortcut(Key key) {
	switch (key) {
	case Key::A:
		_selectedFrom = 0;
		MoveCaret(int(Text::CountCharacters(_text)), true);
		break;
	case Key::X:
	case Key::C:
		// An empty selection leaves the clipboard as it is.
		if (_caretAt == _selectedFrom) break;
		TextEntry::SetClipboard(SelectedText());
		if (key == Key::X) Insert({});
		break;
	case Key::V:
		Insert(TextEntry::Clipboard());
		break;
	default:
		break;
	}
}

std::string TextField::SelectedText() const {
	std::size_t begin = ByteOf(_text, Min(_caretAt, _selectedFrom)), end = ByteOf(_text, Max(_caretAt, _selectedFrom));
	return _text.substr(begin, end - begin);
}

void TextField::Insert(std::string_view text) {
	std::string line = Showable(text, _label && _label->GetFont() ? *_label->GetFont() : Font::House());
	// Text of which nothing can be shown leaves the selection alone. An empty argument goes on,
	// because that is how a selection is deleted.
	if (line.empty() && !text.empty()) return;
	int from = Min(_caretAt, _selectedFrom), to = Max(_caretAt, _selectedFrom);
	if (_characterLimit > 0) {
		// The replaced characters make room: a limit of 10, 8 characters and 3 of them selected
		// leave 5. Max covers a text already over the limit.
		int room = _characterLimit - int(Text::CountCharacters(_text)) + to - from;
		line.resize(ByteOf(line, Max(room, 0)));
	}
	std::size_t begin = ByteOf(_text, from);
	// A copy, because SetText compares with _text and would find no change, and tell nobody, if it
	// were edited in place.
	std::string changed = _text;
	changed.replace(begin, ByteOf(_text, to) - begin, line);
	// Set before SetText, which redraws the caret and calls listeners.
	_caretAt = _selectedFrom = from + int(Text::CountCharacters(line));
	_blink = 0;
	SetText(changed);
}

void TextField::MoveCaret(int to, bool select) {
	_caretAt = Clamp(to, 0, int(Text::CountCharacters(_text)));
	if (!select) _selectedFrom = _caretAt;
	_blink = 0;
}

void TextField::Show() {
	if (!_label) return;
	bool editing = IsSelected();
	std::string shown = _text;
	int caret = _caretAt;
	if (editing && !TextEntry::Composition().empty()) {
		// The composition goes into the shown copy only, with the caret behind it; _text stays as
		// it is.
		shown.insert(ByteOf(shown, _caretAt), TextEntry::Composition());
		caret += int(Text::CountCharacters(TextEntry::Composition()));
	}
	_label->SetMarkup(false);
	_label->SetWrap(false);
	_label->SetText(shown);
	if (_placeholder) _placeholder->SetEnabled(shown.empty() && !editing);

	auto mark = [&](Ref<Image>& image, bool visible, int from, int to) {
		if (!image) return;
		image->SetEnabled(visible);
		if (!visible) return;
		// The selection is a rectangle below the label, between two caret positions.
		float begin = _label->CharacterPosition(from).x, end = _label->CharacterPosition(to).x;
		RectTransform& rect = image->Rectangle();
		if (from != to) rect.SetWidth(end - begin);
		Vector3 position = rect.Host().LocalPosition();
		rect.Host().SetLocalPosition({(begin + end) / 2, position.y, position.z});
	};
	constexpr float blinkTime = 1.06f;
	// Visible in the first 0.53 of every 1.06 seconds; _blink restarts at 0 with each move, so a
	// moved caret shows at once.
	mark(_caret, editing && Repeat(_blink, blinkTime) < blinkTime / 2, caret, caret);
	mark(_selection, editing && _caretAt != _selectedFrom, Min(_caretAt, _selectedFrom), Max(_caretAt, _selectedFrom));
}
