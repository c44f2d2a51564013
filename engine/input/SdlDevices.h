#pragma once

#include "engine/base/Math.h"

#include <optional>
#include <string>

// The window's keyboard, mouse and touchscreen, and this machine's gamepads. Offscreen, all of this does nothing.
namespace sdl_devices {

void Open();
void Close();
// Passes the events since the last call to InputDevices.
void Poll();

void Rumble(int pad, float heavy, float light, float seconds);

// In pixels from the lower left corner; none while the window has no mouse.
std::optional<Vector2> MousePosition();
// Sets whether the mouse's pointer is a hand or an arrow.
void ShowHand(bool isHand);

void OpenText(Rect field);
void CloseText();
bool HasScreenKeyboard();
bool IsScreenKeyboardShown();
std::string Clipboard();
void SetClipboard(const std::string& text);

}
