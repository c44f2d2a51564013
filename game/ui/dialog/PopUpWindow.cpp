/*
 * Shows a text for a given time: Open sets the text, the sorting order and the time and lets the
 * window in, then OnUpdate counts down and calls Close.
 */
#include "game/ui/dialog/PopUpWindow.h"

#include "engine/base/Time.h"
#include "engine/canvas/Canvas.h"
#include "engine/world/Publish.h"
#include "game/services/message/MeshTextEx.h"
#include "game/services/message/MessageManager.h"
#include "game/ui/tween/BTweenGroup.h"

COMPONENT(PopUpWindow)
void PopUpWindow::Publish(Publisher& window) {
	window.Required("text", &PopUpWindow::_text);
	window.Required("tweens", &PopUpWindow::_BTweenGroup);
	window.Required("canvas", &PopUpWindow::_canvas);
}

void PopUpWindow::OnCreate() { _window.Initialize(Host(), _BTweenGroup); }

void PopUpWindow::Open(int msgId, float time, int sortOrder, Delegate<void()> onClose) {
	_window.Closed = std::move(onClose);
	Open(Msg::MessageManager::Instance()->GetMessage(msgId), time, sortOrder);
}

void PopUpWindow::DebugOpen(const std::string& text) { Open(text, 1, 99999); }

void PopUpWindow::Open(const std::string& text, float time, int sortOrder) {
	const auto opening = _window.Begin();
	_text->SetText(text);
	_canvas->SetSortingOrder(sortOrder);
	_time = time;
	_window.In();
}

void PopUpWindow::OnUpdate() {
	if (!_window.Update()) return;
	// Counts only in frames where Update returns true. With 1 second and frames of 0.25, the
	// fourth closes it.
	_time -= Time::Delta();
	if (_time <= 0) Close();
}

// Once the window has closed, asking for it to be active doesn't bring it back.
void PopUpWindow::SetActive(bool isActive) { Host().SetActive(isActive && !IsHide()); }
