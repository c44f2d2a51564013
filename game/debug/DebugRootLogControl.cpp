/*
 * Shows logged errors in a fixed set of entries, filled in order. The log's callback only copies
 * the text and posts it to the late update, where the listening view puts it into the next free
 * entry. Closing empties the entries and starts again from the first, but listening goes on, so a
 * later error opens the view again.
 */
#include "game/debug/DebugRootLogControl.h"

#include "engine/base/LogListener.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "engine/world/World.h"
#include "game/debug/menu/DebugMenuItems.h"

namespace {

constexpr float MIN_HEIGHT = 50, HEIGHT_STEP = 100, MAX_HEIGHT = 1500;

// The one view that gets the errors. Posted texts look it up when they run, not when the error was
// logged.
Ref<DebugRootLogControl> listening;

}

COMPONENT(DebugLogViewElm)
void DebugLogViewElm::Publish(Publisher& entry) {
	entry.Required("message", &DebugLogViewElm::_message);
	entry.Required("rect", &DebugLogViewElm::_rect);
	entry.Required("more", &DebugLogViewElm::_moreButton);
	entry.Required("less", &DebugLogViewElm::_closeButton);
}

void DebugLogViewElm::Init() {
	_moreButton->Initialize("More", {this, &DebugLogViewElm::OnMore});
	_closeButton->Initialize("Less", {this, &DebugLogViewElm::OnClose});
}

void DebugLogViewElm::View(std::string_view message) {
	_message->SetText(message);
	Host().SetActive(true);
}

void DebugLogViewElm::Close() {
	_message->SetText("");
	// Back to the lowest height, so that the entry starts small when it is used again.
	OnClose();
	Host().SetActive(false);
}

void DebugLogViewElm::OnMore() {
	// From 50 the height goes 150, 250 and on to 1450; the next step would be 1550, above the
	// limit, so 1450 is the last.
	if (_rect->Height() + HEIGHT_STEP <= MAX_HEIGHT) _rect->SetHeight(_rect->Height() + HEIGHT_STEP);
}

void DebugLogViewElm::OnClose() { _rect->SetHeight(MIN_HEIGHT); }

COMPONENT(DebugRootLogControl)
void DebugRootLogControl::Publish(Publisher& view) {
	view.Required("view", &DebugRootLogControl::_view);
	view.Required("close", &DebugRootLogControl::_closeButton);
	view.Required("logs", &DebugRootLogControl::_logs);
}

void DebugRootLogControl::Listen() {
	// Takes over the listening and learns who had it. A repeated call, as on each toggle of the
	// menu, ends here, before the buttons are set up twice.
	if (std::exchange(listening, this) == this) return;
	for (const auto& entry : _logs) entry->Init();
	_closeButton->Initialize("Close (two clicks)", {this, &DebugRootLogControl::OnCloseClick});
	// An error may be logged in the middle of anything, so the view changes at a safe place of the frame.
	Log::SetErrorListener([](std::string_view text) {
		World::Post(World::Pass::LateUpdate, [text = std::string(text)] {
			if (listening) listening->OnReceiveLog(text);
		});
	});
}

void DebugRootLogControl::OnDestroy() {
	// If another view has taken over, its listener must stay.
	if (listening == this) Log::SetErrorListener(nullptr);
}

void DebugRootLogControl::OnReceiveLog(std::string_view logText) {
	// Once the entries are full, further errors are dropped until the view is closed.
	if (_itr == _logs.size()) return;
	_view->SetActive(true);
	_logs[_itr++]->View(logText);
}

bool DebugRootLogControl::IsShown() const { return _view->IsActiveSelf(); }
void DebugRootLogControl::SetShown(bool isShown) { _view->SetActive(isShown); }

void DebugRootLogControl::OnCloseClick() {
	// The clicks needn't be close together: the count stays until Close resets it.
	if (++_closeButtonClickCount >= 2) Close();
}

void DebugRootLogControl::Close() {
	_closeButtonClickCount = 0;
	_itr = 0;
	for (const auto& entry : _logs) entry->Close();
	_view->SetActive(false);
}
