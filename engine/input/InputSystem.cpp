/*
 * Gives the game static access to the one InputDevices instance, where the state behind these
 * classes is kept, and hands device work such as rumble and the clipboard to sdl_devices. The
 * engine opens it, updates it once a frame and closes it. Questions about "this frame" compare the
 * current state with the one before, so their answers hold until the next Update.
 */
#include "engine/input/InputSystem.h"

#include "engine/Engine.h"
#include "engine/input/InputDevices.h"
#include "engine/input/SdlDevices.h"

static InputDevices& Devices() { return InputDevices::Get(); }

bool InputSystem::IsDesktop() { return Devices().isDesktop; }
bool InputSystem::IsUsed(Key key) { return Devices().usedKeys[std::size_t(key)]; }
// Marks all presses of this frame, not a single key. The next BeginFrame moves them into usedKeys.
void InputSystem::UsePresses() { Devices().isPressUsed = true; }

// Where the game asks first, an attempt sets Wanted, and a later one quits once closing has been
// set to Asked.
void InputSystem::CloseWindow() {
	if (!Devices().asksBeforeClosing || Devices().closing == Closing::Asked) return Engine::Quit();
	SetClosing(Closing::Wanted);
}
void InputSystem::SetAsksBeforeClosing(bool asks) { Devices().asksBeforeClosing = asks; }
bool InputSystem::IsClosing() { return Devices().closing != Closing::No; }
void InputSystem::SetClosing(Closing closing) { Devices().closing = closing; }

void InputSystem::Open() {
	// Has to come before the devices are opened, since a reset deletes the pads that are
	// registered.
	Devices().Reset();
	if (!Engine::IsOffscreen()) sdl_devices::Open();
}

void InputSystem::Update() {
	sdl_devices::Poll();
	Devices().Update();
}

void InputSystem::Close() {
	sdl_devices::Close();
	Devices().Reset();
}

const std::vector<Ref<Gamepad>>& Gamepad::All() { return Devices().pads; }

Ref<Gamepad> Gamepad::Current() {
	// currentPad stays set when its pad is disconnected, so that pad is current again once it is
	// back, unless another was used meanwhile.
	const Ref<Gamepad> current = Devices().currentPad;
	if (current && current->IsConnected()) return current;
	return All().empty() ? nullptr : All().front();
}

std::string Gamepad::Describe() const { return _name + " (" + _kind + ")"; }

void Gamepad::Rumble(float heavy, float light, float seconds) { sdl_devices::Rumble(_id, heavy, light, seconds); }

Notice<Ref<Gamepad>, GamepadChange>& Gamepad::ChangeNotice() { return Devices().padChanged; }
Notice<Ref<Gamepad>>& Gamepad::UseNotice() { return Devices().padUsed; }

// A key that is pressed while a text field is open doesn't get into `keys`, function keys apart,
// so it reads as up here.
bool Keyboard::IsPressed(Key key) { return Devices().keys[std::size_t(key)]; }
bool Keyboard::WasPressedThisFrame(Key key) { return IsPressed(key) && !Devices().keysBefore[std::size_t(key)]; }
bool Keyboard::WasReleasedThisFrame(Key key) { return !IsPressed(key) && Devices().keysBefore[std::size_t(key)]; }

const Finger* Touchscreen::Find(int index) {
	if (index < 0 || index >= FingerCount) return nullptr;
	const Finger& finger = Devices().fingers[std::size_t(index)];
	// A lifted finger can still be found during the frame in which its phase is Ended.
	return finger.phase == Finger::Phase::None ? nullptr : &finger;
}

bool Touchscreen::IsWheelTurning() { return Devices().wheelFingers[0].IsInProgress(); }

const Finger& Touchscreen::PinchFinger(int index) {
	static const Finger absent;
	// While the wheel turns, its simulated fingers hide the real ones.
	if (IsWheelTurning()) {
		return index == 0 || index == 1 ? Devices().wheelFingers[std::size_t(index)] : absent;
	}
	const Finger* finger = Find(index);
	return finger ? *finger : absent;
}

Notice<const Finger&>& Touchscreen::DownNotice() { return Devices().fingerDown; }
Notice<const Finger&>& Touchscreen::UpNotice() { return Devices().fingerUp; }

void TextEntry::Open(Rect field) {
	Devices().textOpen = true;
	sdl_devices::OpenText(field);
}

void TextEntry::AwaitTyping(Rect field) {
	if (!Devices().isDesktop || IsOpen()) return;
	// Opens text input on the first call; further calls just renew the two frames that BeginFrame
	// counts down.
	if (std::exchange(Devices().framesAwaitingText, 2) == 0) sdl_devices::OpenText(field);
}

void TextEntry::Close() {
	// If the count went on, BeginFrame would close text input once more when it ran out.
	Devices().framesAwaitingText = 0;
	Devices().textOpen = false;
	Devices().composition.clear();
	sdl_devices::CloseText();
}

bool TextEntry::IsOpen() { return Devices().textOpen; }
const std::vector<TextEntry::Edit>& TextEntry::Edits() { return Devices().edits; }
const std::string& TextEntry::Composition() { return Devices().composition; }
bool TextEntry::HasScreenKeyboard() { return sdl_devices::HasScreenKeyboard(); }
bool TextEntry::IsScreenKeyboardShown() { return sdl_devices::IsScreenKeyboardShown(); }
std::string TextEntry::Clipboard() { return sdl_devices::Clipboard(); }
void TextEntry::SetClipboard(const std::string& text) { sdl_devices::SetClipboard(text); }
