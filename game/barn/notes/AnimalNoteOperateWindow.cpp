/*
 * Shows a short list of operations beside a target and moves with it. Open stores the target,
 * fills the list and starts a countdown of states, which OnUpdate steps through before it lets the
 * list read input. A decision closes the window through Close.
 */
#include "game/barn/notes/AnimalNoteOperateWindow.h"

#include "engine/canvas/RectTransform.h"
#include "engine/world/Publish.h"
#include "game/ui/UIUtil.h"
#include "masterdata/ScrollButtonListParam.h"

namespace ui {

COMPONENT(AnimalNoteOperateWindow)
void AnimalNoteOperateWindow::Publish(Publisher& window) {
	window.Required("cursor", &AnimalNoteOperateWindow::_cursor);
	window.Required("window", &AnimalNoteOperateWindow::_window);
	window.Required("rows", &AnimalNoteOperateWindow::_operateItems);
	window.Required("content", &AnimalNoteOperateWindow::_itemParent);
	window.Optional("height", &AnimalNoteOperateWindow::_windowPosY);
	window.Optional("lowHeight", &AnimalNoteOperateWindow::_windowMinusPosY);
	window.Optional("lowFrom", &AnimalNoteOperateWindow::_thresholdPosY);
}

void AnimalNoteOperateWindow::Open(Ref<SceneObject> target) {
	_target = target;
	_window->SetActive(true);
	_scrollButtonList.Initialize(_itemParent, _cursor, SCROLLBUTTONLISTPARAM::AnimalNote);
	_scrollButtonList.SetListener(this);
	for (const auto& row : _operateItems) {
		row->Init();
		_scrollButtonList.AddButton(row, true);
	}
	_scrollButtonList.SetCurrent(0);
	_scrollButtonList.SetActiveCursor(false);
	_curState = State::Opened;
	// Places the window in the same call that shows it, so it does not stand at its former place
	// until the next update.
	FollowTarget();
}

void AnimalNoteOperateWindow::Close() {
	_curState = State::Idle;
	_window->SetActive(false);
}

void AnimalNoteOperateWindow::OnUpdate() {
	if (_curState == State::Idle) return;
	FollowTarget();
	if (_curState == State::List) {
		_scrollButtonList.UserInputs();
	} else {
		// Relies on the order of State: the first update after Open makes Opened into FirstList,
		// the second makes it List and shows the cursor, and the third is the first to read input.
		_curState = State(int(_curState) + 1);
		_scrollButtonList.SetActiveCursor(_curState == State::List);
	}
	_scrollButtonList.OnUpdate();
}

void AnimalNoteOperateWindow::FollowTarget() {
	if (!_target) return;
	const Vector3 place = _target->Position();
	_window->SetPosition(place);
	const bool isLow = place.y < _thresholdPosY;
	// The offset is added to a position set afresh just above, so it does not pile up from frame
	// to frame. With a threshold of 200, a target at 150 takes the low offset and one at exactly
	// 200 the normal one.
	_window->SetLocalPosition(_window->LocalPosition() + Vector3::Up * (isLow ? _windowMinusPosY : _windowPosY));
}

void AnimalNoteOperateWindow::Changed(List&) { UIUtil::PlaySeUICursorMove(); }

void AnimalNoteOperateWindow::Decided(List&) {
	UIUtil::PlaySeUISubmit();
	Close();
}

}
