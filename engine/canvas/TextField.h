#pragma once

#include "engine/base/Notice.h"
#include "engine/input/TextEntry.h"
#include "engine/world/Callback.h"
#include "engine/world/Component.h"

#include <string>

class Image;
class Label;

// A line of text that the player edits. One field at a time is selected and takes what is
// typed; it has a caret, a selection and the clipboard.
class TextField : public Component {
public:
	const std::string& GetText() const { return _text; }
	void SetText(std::string_view text); // raises the change too, when it is one

	// Editing begins with all of the text selected. It ends with Enter, or with Escape, which
	// brings back the text as it was; when another field is selected; or with a pad's button.
	bool endsWithPad = true; // no, where a pad can edit too
	void Select();
	void Deselect();
	// Call it in each frame in which a letter typed on a keyboard should select the field.
	void AwaitTyping();
	bool IsSelected() const;
	static Ref<TextField> Selected();

	// On a device without keys: is its keyboard on the screen?
	bool HasScreenKeyboard() const;
	bool IsScreenKeyboardShown() const;

	Notice<const std::string&>& EndEditNotice() { return _endEdit; }

	void OnCreate() override { Show(); }
	void OnUpdate() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	void Take(const TextEntry::Edit& edit);
	void TakeShortcut(Key key);
	void Insert(std::string_view text); // replaces the selection
	void MoveCaret(int to, bool select);
	void Show();
	static void Tell(const Callback& callback, const std::string& text);
	std::string SelectedText() const;

	Ref<Label> _label;
	Ref<Label> _placeholder; // shows while the field is empty
	Ref<Image> _caret;
	Ref<Image> _selection;
	Callback _onChange; // both get the text as their argument
	Callback _onEndEdit;
	int _characterLimit = 0; // 0: no limit

	std::string _text;
	std::string _formerText; // the text before editing, for Escape
	int _caretAt = 0;        // the caret's index: how many characters are before it
	int _selectedFrom = 0;   // index of the selection's other end
	int _awaitedFrame = -2;
	int _editedSince = -1; // the frame in which editing began
	float _blink = 0;      // seconds since the caret moved
	Notice<const std::string&> _endEdit;
};
