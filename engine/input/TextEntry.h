#pragma once

#include "engine/base/Math.h"
#include "engine/input/Keyboard.h"

#include <string>
#include <vector>

// What the player types into a text field. While it is open, keys go to the text and to no
// action; on a machine without keys, a keyboard shows on the screen.
class TextEntry {
public:
	// Either some text, or a key that edits: arrows, Home, End, Backspace, Delete, Enter, Escape, Tab,
	// or a letter together with Ctrl. Keys that are held come again and again.
	struct Edit {
		std::string text;
		Key key = Key::None;
		bool shift = false;
		bool ctrl = false;
	};

	// The field's place on the screen: suggestions and on-screen keys keep clear of it.
	static void Open(Rect field);
	static void Close();
	static bool IsOpen();
	// For the next frame, while it is closed: keys that write or erase become edits, all others stay actions.
	static void AwaitTyping(Rect field);

	// This frame's, in their order.
	static const std::vector<Edit>& Edits();
	// What is being put together but isn't entered yet, as in the writing of Japanese.
	static const std::string& Composition();

	static bool HasScreenKeyboard();
	static bool IsScreenKeyboardShown();

	static std::string Clipboard();
	static void SetClipboard(const std::string& text);
};
