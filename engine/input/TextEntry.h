#pragma once

#include "engine/base/Math.h"
#include "engine/input/Keyboard.h"

#include <string>
#include <vector>

// The player's typing into a text field. While it is open, keys edit the text and trigger no
// actions. A device without a keyboard shows one on the screen.
class TextEntry {
public:
	// Either some text, or an editing key: arrows, Home, End, Backspace, Delete, Enter, Escape, Tab,
	// or a letter together with Ctrl. Held keys repeat.
	struct Edit {
		std::string text;
		Key key = Key::None;
		bool shift = false;
		bool ctrl = false;
	};

	// Takes the field's screen area, which suggestions and on-screen keyboards keep clear of.
	static void Open(Rect field);
	static void Close();
	static bool IsOpen();
	// While no field is open, turns keys that write or erase into edits for the next frame. Other keys stay actions.
	static void AwaitTyping(Rect field);

	// The edits of this frame, in their order.
	static const std::vector<Edit>& Edits();
	// The text that an input method is composing and hasn't committed, as for Japanese.
	static const std::string& Composition();

	static bool HasScreenKeyboard();
	static bool IsScreenKeyboardShown();

	static std::string Clipboard();
	static void SetClipboard(const std::string& text);
};
