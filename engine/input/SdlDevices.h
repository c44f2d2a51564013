#pragma once

#include "engine/base/Math.h"

#include <string>

// The window's keyboard, mouse and touchscreen, and this machine's gamepads. Offscreen, all of this does nothing.
namespace sdl_devices {

void Open();
void Close();
// Passes the events since the last call to InputDevices.
void Poll();

void Rumble(int pad, float heavy, float light, float seconds);

void OpenText(Rect field);
void CloseText();
bool HasScreenKeyboard();
bool IsScreenKeyboardShown();
std::string Clipboard();
void SetClipboard(const std::string& text);

}
