/*
 * Lets scripts play the part of devices by queuing the same events. Nothing changes until
 * InputDevices::Update applies them, and a press and a release sent together take two updates.
 */
#include "engine/input/ScriptedInput.h"

#include "engine/input/InputDevices.h"

using Event = InputEvent::Type;

static void Send(InputEvent event) { InputDevices::Get().Send(std::move(event)); }

void ScriptedInput::Press(Key key) { Send({.type = Event::KeyDown, .control = int(key)}); }
void ScriptedInput::Release(Key key) { Send({.type = Event::KeyUp, .control = int(key)}); }
void ScriptedInput::Type(std::string_view text) { Send({.type = Event::Text, .text = std::string(text)}); }

// The id can be used at once, though the pad is connected only when the event is applied. A
// removed pad can be given its old id again, but not before its PadGoes has been applied.
int ScriptedInput::AddPad(const std::string& kind, const std::string& name) {
	const int pad = InputDevices::Get().RegisterPad(kind, name, "");
	Send({.type = Event::PadComes, .device = pad});
	return pad;
}
void ScriptedInput::RemovePad(int pad) { Send({.type = Event::PadGoes, .device = pad}); }
void ScriptedInput::Press(int pad, PadButton button) {
	Send({.type = Event::PadButton, .device = pad, .control = int(button), .amount = 1});
}
void ScriptedInput::Release(int pad, PadButton button) {
	Send({.type = Event::PadButton, .device = pad, .control = int(button), .amount = 0});
}
// The deflection stays until the next Push, so a script has to push zero to let go of the stick.
void ScriptedInput::Push(int pad, PadStick stick, Vector2 value) {
	Send({.type = Event::PadStick, .device = pad, .control = int(stick), .value = value});
}

// Another call for a finger that is already down moves it.
void ScriptedInput::Touch(int finger, Vector2 position) {
	Send({.type = Event::FingerOn, .device = finger, .value = position});
}
void ScriptedInput::Lift(int finger) { Send({.type = Event::FingerOff, .device = finger}); }
void ScriptedInput::Pinch(Vector2 center, float pixels) {
	Send({.type = Event::Pinch, .amount = pixels, .value = center});
}

void ScriptedInput::SetDesktop(bool desktop) { Send({.type = Event::Desktop, .control = desktop}); }
