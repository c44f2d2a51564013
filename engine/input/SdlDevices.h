#pragma once

#include "engine/base/Math.h"

#include <string>

// The window's keyboard, mouse, touchscreen and the pads of this machine. Offscreen there are none
// of them, and all of this does nothing.
namespace sdl_devices {

void Open();
void Close();
// Sends on what has happened since the last call.
void Poll();

void Rumble(int pad, float heavy, float light, float seconds);

void OpenText(Rect field);
void CloseText();
bool HasScreenKeyboard();
bool IsScreenKeyboardShown();
std::string Clipboard();
void SetClipboard(const std::string& text);

}
