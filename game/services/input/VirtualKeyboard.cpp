/*
 * Keeps one shared list of listeners and answers each request for a keyboard by calling them at
 * once with an empty text, whatever the mode.
 */
#include "game/services/input/VirtualKeyboard.h"

static Notice<const std::string&>& Callbacks() {
	static Notice<const std::string&> callbacks;
	return callbacks;
}

// Drops listeners that were added before.
void VirtualKeyboardUitl::Initialize() { Callbacks().Clear(); }
void VirtualKeyboardUitl::ShowKeyboard(Mode mode) { Callbacks()(""); }
void VirtualKeyboardUitl::AddCallback(const VKeyboardCallBack& callBack) { Callbacks().Subscribe(callBack); }
void VirtualKeyboardUitl::RemoveCallback(const VKeyboardCallBack& callBack) { Callbacks().Unsubscribe(callBack); }
