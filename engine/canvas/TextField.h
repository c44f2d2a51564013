#pragma once

#include "engine/base/Notice.h"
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

	// Starts and ends editing. A touch on the field selects it, one elsewhere ends it.
	void Select();
	void Deselect();
	bool IsSelected() const;
	static Ref<TextField> Selected();

	// On a device without keys: is its keyboard on the screen?
	bool HasScreenKeyboard() const;
	bool IsScreenKeyboardShown() const;

	Notice<const std::string&>& ChangedNotice() { return _changed; }
	Notice<const std::string&>& EndEditNotice() { return _endEdit; }

	void OnUpdate() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	void Replace(int from, int to, std::string_view with);
	void MoveCaret(int to, bool select);
	void Show();
	void Tell(const Callback& callback, Notice<const std::string&>& notice);

	Ref<Label> _label;
	Ref<Label> _placeholder; // shows while the field is empty
	Ref<Image> _caret;
	Ref<Image> _selection;
	Callback _onChange;  // each with the text as its argument
	Callback _onEndEdit;
	int _characterLimit = 0; // 0: none

	std::string _text;
	int _caretAt = 0;     // characters before it
	int _selectedFrom = 0; // the other end of the selection
	float _blink = 0;
	Notice<const std::string&> _changed;
	Notice<const std::string&> _endEdit;
};
