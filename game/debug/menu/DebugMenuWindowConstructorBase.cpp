/*
 * Turns the entries that a page declares into items of its window. Each adding method takes the
 * next item from the target window and hands it the label, the value and a callback wrapped by
 * Guarded; the shorthands convert their values and then use the same path. Entries can be added
 * only between Initialize and Close, while the page has a window. Refreshing and closing check for
 * the window instead, because a callback may still run after its page has closed.
 */
#include "game/debug/menu/DebugMenuWindowConstructorBase.h"

#include "engine/base/Failure.h"
#include "engine/base/Text.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/DebugSceneManager.h"
#include "game/debug/menu/DebugMenuRoot.h"
#include "game/debug/menu/DebugMenuWindow.h"

namespace {

using Page = DebugMenuWindowConstructorBase;

// Cuts a float to a whole number: 2.9 gives 2, and 3e9 is first limited to 1000000000.
Delegate<void(float)> Truncating(Delegate<void(int32_t)> change) {
	constexpr float limit = 1e9f; // larger numbers may not fit the type
	return [change](float value) { change(int32_t(Clamp(value, -limit, limit))); };
}

}

// An override has to call this one, since nothing else sets the window that the entries are added
// to.
void Page::Initialize(DebugMenuWindow& target, const DebugMenuContext& context) {
	_targetWindow = &target;
	_context = context;
}

void Page::Close() {
	// Cleared before OnClose, so that a refresh or a close from there does nothing.
	_targetWindow = nullptr;
	OnClose();
}

// An entry may close its own page, and one that fails ends nothing but itself.
template <class... Args>
Delegate<void(Args...)> Page::Guarded(Delegate<void(Args...)> action) {
	// An empty action stays empty, so an item can still tell that it was given none.
	if (!action) return nullptr;
	// The delegate shares ownership of the page, so an action that uses the page's fields can
	// close it and carry on. This needs a page that is held by a shared pointer.
	return [page = shared_from_this(), action](Args... args) { FailAlone("a debug entry", [&] { action(args...); }); };
}

void Page::AddButton(std::string_view label, Action action) {
	_targetWindow->Add<DebugMenuItemButton>().Initialize(label, Guarded(action));
}

void Page::AddToggle(std::string_view label, bool isOn, Delegate<void(bool)> change) {
	_targetWindow->Add<DebugMenuItemToggle>().Initialize(label, isOn, Guarded(change));
}

void Page::AddDropdown(std::string_view label, Options options, int index, Delegate<void(int)> change, Action submit) {
	_targetWindow->Add<DebugMenuItemDropdown>().Initialize(label, std::move(options), index, Guarded(change),
														   Guarded(submit));
}

void Page::AddDropdown(std::string_view label, const std::vector<int>& options, int index, Delegate<void(int)> change,
					   Action submit) {
	Options names;
	// Only the texts are made from the numbers. The callback still gets the index: choosing 50
	// among 10, 20 and 50 passes 2.
	for (const int option : options) names.push_back(Format("{}", option));
	AddDropdown(label, std::move(names), index, std::move(change), std::move(submit));
}

void Page::AddSlider(std::string_view label, float value, float max, float min, Delegate<void(float)> change,
					 float step) {
	_targetWindow->Add<DebugMenuItemSlider>().Initialize(label, value, max, min, Guarded(change), step);
}

void Page::AddInput(std::string_view label, float value, Delegate<void(float)> change) {
	_targetWindow->Add<DebugMenuItemInputNumeric>().Initialize(label, value, Guarded(change));
}

void Page::AddInput(std::string_view label, std::string_view value, Delegate<void(std::string)> change) {
	_targetWindow->Add<DebugMenuItemInputString>().Initialize(label, value, Guarded(change));
}

void Page::AddInput(std::string_view label, Vector3 value, Delegate<void(Vector3)> change) {
	_targetWindow->Add<DebugMenuItemInputVector3>().Initialize(label, value, Guarded(change));
}

void Page::AddToggle(std::string_view label, bool& variable) {
	AddToggle(label, variable, [&variable](bool isOn) { variable = isOn; });
}

void Page::AddWholeInput(std::string_view label, int32_t value, Delegate<void(int32_t)> change) {
	AddInput(label, float(value), Truncating(change));
}

void Page::AddWholeSlider(std::string_view label, int32_t value, int32_t max, int32_t min,
						  Delegate<void(int32_t)> change, int32_t step) {
	AddSlider(label, float(value), float(max), float(min), Truncating(change), float(step));
}

void Page::AddChoice(std::string_view label, Options options, int index, Delegate<void(int)> submit) {
	DebugMenuItemDropdown& item = _targetWindow->Add<DebugMenuItemDropdown>();
	// The index is read when the button is pressed, not when the page is built, so the action
	// needs the item itself. With no options a press does nothing.
	const Action action = [&item, submit] {
		if (!item.Options().empty()) submit(item.Index());
	};
	item.Initialize(label, std::move(options), index, nullptr, Guarded(action));
}

void Page::SetActionToBackButton(Action action, std::string_view label) {
	// This replaces the default action, so the given one has to close the window itself if it
	// should close. Every rebuild restores the default first, so CreateWindow has to set it again.
	_targetWindow->SetActionToBackButton(Guarded(action), label);
}

// A window keeps one such method: a second call replaces the first, and a rebuild alone does not
// remove it.
void Page::AddUpdateMethod(Action method) { _targetWindow->AddUpdateMethod(Guarded(method)); }

void Page::RefreshWindow() {
	// Passing the same page object is what makes the window rebuild it, without closing or
	// initialising it again.
	if (_targetWindow) _targetWindow->CreateWindow(shared_from_this());
}

void Page::OpenSubWindow(DebugPage page) { _context.MenuRoot->OpenSubWindow(std::move(page)); }

void Page::CloseThisWindow() {
	if (_targetWindow) _context.MenuRoot->CloseTargetWindow(*_targetWindow);
}

void Page::CloseDebugMenu() { _context.Root->CloseDebugMenu(); }
