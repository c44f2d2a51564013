/*
 * Opens and closes the developers' menu and steers its main and sub window from gamepad, keyboard
 * and finger 0. Once a frame OnUpdate reads the finger, then the keys if the menu has control; a
 * direction goes to the open list or else the selected item, then to the active window, and if
 * neither uses it, the other window becomes active. A touch selects the item under it and sends it
 * drags until the finger lifts. Initialize must run first, since the windows and OnUpdate work
 * with its context.
 */
#include "game/debug/menu/DebugMenuRoot.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/input/Gamepad.h"
#include "engine/input/InputSystem.h"
#include "engine/input/Keyboard.h"
#include "engine/input/Touchscreen.h"
#include "engine/world/Publish.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/DebugSceneManager.h"
#include "game/debug/menu/DebugMenuWindow.h"
#include "game/debug/menu/DebugModifiedDropDown.h"
#include "game/debug/pages/DebugMenuConstructorMain.h"
#include "game/services/input/InputSystemManager.h"

#include <algorithm>

namespace {

constexpr float DIMMED_ALPHA = 0.1f;
constexpr float FIRST_REPEAT_TIME = 0.35f, REPEAT_TIME = 0.04f;
constexpr float ROWS_A_NOTCH = 3;

bool WasPressed(PadButton button, Key key) {
	return Keyboard::WasPressedThisFrame(key) ||
		   std::ranges::any_of(Gamepad::All(), [&](const auto& pad) { return pad->WasPressedThisFrame(button); });
}

// Only gamepads are asked, and the first one that holds a direction decides. Left and right come
// before up and down, so a stick pushed far to both counts as sideways.
DebugDirection HeldDirection() {
	for (const Ref<Gamepad>& pad : Gamepad::All()) {
		const Vector2 stick = pad->Value(PadStick::LeftStick);
		if (pad->IsPressed(PadButton::Left) || stick.x < -0.5f) return DebugDirection::Left;
		if (pad->IsPressed(PadButton::Right) || stick.x > 0.5f) return DebugDirection::Right;
		if (pad->IsPressed(PadButton::Up) || stick.y > 0.5f) return DebugDirection::Up;
		if (pad->IsPressed(PadButton::Down) || stick.y < -0.5f) return DebugDirection::Down;
	}
	return DebugDirection::None;
}

}

float DebugWheelNotches() {
	if (!Touchscreen::IsWheelTurning()) return 0;
	// The wheel comes in as two fingers drawn apart or together; the spread is scaled by the
	// screen's height, so a notch counts the same at each size.
	const float spread = Touchscreen::PinchFinger(0).movement.x - Touchscreen::PinchFinger(1).movement.x;
	return spread / (Touchscreen::NotchSpread * Canvas::ScreenSize().y);
}

COMPONENT(DebugMenuRoot)
void DebugMenuRoot::Publish(Publisher& menu) {
	menu.Required("mainWindow", &DebugMenuRoot::_mainWindow);
	menu.Required("subWindow", &DebugMenuRoot::_subWindow);
	menu.Required("group", &DebugMenuRoot::_canvasGroup);
	menu.Required("list", &DebugMenuRoot::_list);
	menu.Required("ezActive", &DebugMenuRoot::_ezActiveToggle);
}

void DebugMenuRoot::Initialize(const DebugMenuContext& context) {
	_context = context;
	_mainWindow->Initialize(context);
	_subWindow->Initialize(context);
	_ezActiveToggle->SetActive(false);
	_mainPageBuilder = std::make_shared<DebugMenuConstructorMain>();
}

// Opening and closing

void DebugMenuRoot::SwitchingActivateDebugMenu() {
	_activate = !_activate;
	if (!_activate) _subWindow->Close(); // First, so that what was being typed is dropped.
	SetActiveControl(_activate, true);
	_ezActiveToggle->SetActive(_activate);
	if (_activate) {
		_ezActiveToggle->Initialize("EzActive", true, {_context.Root.Get(), &DebugRoot::SetEzActive});
		ReturnMain();
	} else {
		_mainWindow->Close();
	}
}

void DebugMenuRoot::SetActiveControl(bool active, bool switchInput) {
	if (!active) _context.Root->DebugTextTest().Hide();
	if (switchInput) InputSystemManager::Instance()->SetDebugMode(active);
	_activeControl = active;
	_canvasGroup->SetTouchable(active);
	_canvasGroup->SetAlpha(active ? 1 : DIMMED_ALPHA);
	_context.Root->DebugInfoDisplay().SetTransparency(active);
	_list->Hide();
	// At the first opening no window may be active yet; ReturnMain sets one only afterwards.
	if (_activeWindow) _activeWindow->ShowSelection(active);
}

// The two windows

void DebugMenuRoot::SetActiveWindow(DebugMenuWindow& window) {
	_activeWindow = &window;
	for (const auto& each : {_mainWindow, _subWindow}) each->ShowSelection(each == _activeWindow);
}

void DebugMenuRoot::ToggleActiveMenu() {
	if (_subWindow->IsShown()) SetActiveWindow(_activeWindow == _subWindow ? *_mainWindow : *_subWindow);
}

void DebugMenuRoot::OpenSubWindow(DebugPage page) {
	SetActiveWindow(*_subWindow);
	_subWindow->CreateWindow(std::move(page));
}

void DebugMenuRoot::CloseSubWindow() {
	_subWindow->Close();
	SetActiveWindow(*_mainWindow);
	// ReturnMain also comes here at opening, when the main window may have no page to select from.
	if (_mainWindow->IsShown()) _mainWindow->SelectFirst();
}

void DebugMenuRoot::CloseTargetWindow(DebugMenuWindow& target) {
	if (_subWindow == &target)
		CloseSubWindow();
	else
		_context.Root->CloseDebugMenu();
}

void DebugMenuRoot::ReturnMain() {
	CloseSubWindow();
	_mainWindow->CreateWindow(_mainPageBuilder);
}

void DebugMenuRoot::TempSlide(Vector2 offset) {
	for (const auto& window : {_mainWindow, _subWindow}) window->TempSlide(offset);
}

void DebugMenuRoot::ResetSlide() {
	for (const auto& window : {_mainWindow, _subWindow}) window->ResetSlide();
}

// Input

void DebugMenuRoot::OnUpdate() {
	if (!_context.Root || !_context.Root->IsDeveloper()) return;
	// Before the keys, so that a touch in this frame has already chosen the item they act on.
	ReadFinger();
	if (_activeControl) ReadKeys();
}

DebugDirection DebugMenuRoot::RepeatedDirection() {
	const DebugDirection held = HeldDirection();
	// A change, also to None, restarts the wait: a held direction counts at once, again after 0.35
	// s and then every 0.04 s, at most once a frame. Unscaled time keeps this going while the
	// game's time is slowed or stopped.
	const bool isNew = std::exchange(_heldDirection, held) != held;
	_repeatTime -= Time::UnscaledDelta();
	if (!isNew && _repeatTime > 0) return DebugDirection::None;
	_repeatTime = isNew ? FIRST_REPEAT_TIME : REPEAT_TIME;
	return held;
}

void DebugMenuRoot::ReadKeys() {
	if (_list->IsShowing()) ReadListKeys();
	// An open list takes the place of the selected item, so submit and cancel reach it first.
	const Ref<DebugMenuItemBase> item = _list->IsShowing() ? _list : _activeWindow->SelectedItem();
	// Asked for even if a button wins below, because the repeat timer runs only inside this call.
	const DebugDirection direction = RepeatedDirection();
	if (WasPressed(PadButton::A, Key::Enter)) {
		item->OnSubmit();
	} else if (WasPressed(PadButton::B, Key::Escape)) {
		InputSystem::UsePresses(); // else the game asks whether to leave
		if (!item->OnCancel()) _activeWindow->GoBack();
	} else if (direction != DebugDirection::None) {
		if (!item->OnInput(direction) && !_activeWindow->Move(direction)) ToggleActiveMenu();
	}
}

void DebugMenuRoot::ReadListKeys() {
	if (WasPressed(PadButton::LeftShoulder, Key::PageUp)) _list->TurnPage(-1);
	if (WasPressed(PadButton::RightShoulder, Key::PageDown)) _list->TurnPage(1);
	if (Touchscreen::IsWheelTurning()) _list->Scroll(-DebugWheelNotches() * ROWS_A_NOTCH);
}

Ref<SceneObject> DebugMenuRoot::PartAt(Vector2 place) {
	HitTest::GraphicsAt(place, _hits);
	return _hits.empty() ? nullptr : _hits.front().object;
}

void DebugMenuRoot::Press(Ref<SceneObject> part) {
	const Ref<DebugMenuItemBase> item = part ? part->GetAbove<DebugMenuItemBase>() : nullptr;
	// A press on anything but an item clears the part, so the rest of that touch is ignored.
	_touchedPart = item ? part : nullptr;
	if (const Ref<DebugMenuWindow> window = item ? item->Host().GetAbove<DebugMenuWindow>() : nullptr) {
		SetActiveWindow(*window);
		window->Select(item);
	}
}

void DebugMenuRoot::ReadFinger() {
	const Finger* finger = Touchscreen::Find(0);
	if (!finger) return;
	if (finger->phase == Finger::Phase::Began) Press(PartAt(finger->position));
	// A part that was switched off during the touch gets neither drag nor tap.
	if (!_touchedPart || !_touchedPart->IsActive()) return;

	const Ref<SceneObject> part = _touchedPart;
	DebugMenuItemBase& item = *part->GetAbove<DebugMenuItemBase>();
	if (finger->IsInProgress()) return item.OnDrag(*part, *finger);
	// Cleared before OnTap, which may close or rebuild the window. The tap counts only if the
	// finger lifts over the part it came down on.
	_touchedPart = nullptr;
	if (PartAt(finger->position) == part) item.OnTap(*part);
}
