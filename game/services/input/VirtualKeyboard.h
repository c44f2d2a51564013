#pragma once

#include "engine/base/Notice.h"

#include <string>

// Asks the platform for a text typed on its own keyboard. This platform answers at once with nothing:
// text fields bring up their keyboard themselves.
class VirtualKeyboardUitl {
public:
	enum class Mode { Language, Numeric, Alphabet };
	using VKeyboardCallBack = Delegate<void(const std::string&)>;

	static void Initialize();
	static void ShowKeyboard(Mode mode);
	static void AddCallback(const VKeyboardCallBack& callBack);
	static void RemoveCallback(const VKeyboardCallBack& callBack);

	// The keyboards of text fields aren't this one's: it never shows.
	static void OnClosed() {}
	static bool IsShow() { return false; }
};
