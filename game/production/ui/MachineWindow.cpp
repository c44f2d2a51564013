/*
 * Gives the machine windows their common course of opening, input and closing, and builds a menu
 * of buttons on it. Subclasses fill in the content and handle the pad, while the base decides when
 * they may: each frame, input passes only in the Selecting state. Refresh brings touch and cursors
 * into line with the state, so it follows each change of it. ButtonMenu keeps its focus in two
 * values, the selected button and whether the close button has it instead, and ShowCursors draws
 * from these. Initialize must run before Open, since it connects the window and its callbacks.
 */
#include "game/production/ui/MachineWindow.h"

#include "engine/world/Publish.h"
#include "game/items/ui/ItemScreenUtil.h"
#include "game/ui/tween/BTweenGroup.h"
#include "game/ui/widget/UIButtonBase.h"
#include "masterdata/OperateGuideGroup.h"

namespace production {

PadStep PadStep::Read() {
	PadStep step;
	UIUtil::GetNavigationDirection(step.up, step.down, step.left, step.right);
	return step;
}

void MachineWindow::Publish(Publisher& window) {
	window.Required("tweens", &MachineWindow::_BTweenGroup);
	window.Required("close", &MachineWindow::_closeButton);
}

void MachineWindow::Initialize() {
	_window.Initialize(Host(), _BTweenGroup);
	_window.Opened = {this, &MachineWindow::Refresh};
	// The lambda reads Closed when it runs, so an owner may set it after Initialize, as
	// FertilizerController does.
	_window.Closed = [this] { Closed(); };
	_closeButton->Init([this](int) { Cancel(); });
}

void MachineWindow::Open() {
	const auto opening = _window.Begin();
	_isCanceled = false;
	// The content is filled in before the window starts to come in.
	Fill();
	_window.Hold().FollowDevice([this](auto, auto) { ShowCursors(); });
	_window.In();
	Refresh();
}

void MachineWindow::Close() {
	_window.Out();
	Refresh();
}

void MachineWindow::Cancel() {
	UIUtil::PlaySeUICancel();
	// Set before closing, so that whoever handles Closed can already ask IsCanceled.
	_isCanceled = true;
	Close();
}

void MachineWindow::SetWaiting(bool isWaiting) {
	_window.Enter(isWaiting ? State::Waiting : State::Selecting);
	Refresh();
}

void MachineWindow::OnUpdate() {
	if (_window.Update() && _window.Is(State::Selecting)) UserInputs();
}

bool MachineWindow::HasPad() const { return _window.Is(State::Selecting) && UIUtil::IsOnGamepad(); }
void MachineWindow::SetActiveTouch(bool active) { _closeButton->SetActiveTouch(active); }
void MachineWindow::ShowPrompts(OPERATEGUIDEGROUP::Defs group) { item::ShowPrompts(_window.Hold(), group); }

void MachineWindow::OnFocusMoved() {
	UIUtil::PlaySeUICursorMove();
	ShowCursors();
}

void MachineWindow::Refresh() {
	SetActiveTouch(_window.Is(State::Selecting));
	ShowCursors();
}

void ButtonMenu::Publish(Publisher& menu) {
	MachineWindow::Publish(menu);
	menu.Required("buttons", &ButtonMenu::_buttons);
	menu.Optional("wraps", &ButtonMenu::_wraps);
}

void ButtonMenu::Initialize() {
	MachineWindow::Initialize();
	for (int32_t idx = 0; idx < std::ssize(_buttons); idx++) {
		_buttons[idx]->Init([this, idx](int) {
			UIUtil::PlaySeUICursorMove();
			// Set before the callback, which can then read SelectIdx. A touch thereby also moves
			// the pad's place to that button.
			_selectIdx = idx;
			Chosen(idx);
		});
	}
}

void ButtonMenu::ShowButton(int32_t idx, bool isShown) { _buttons.at(idx)->Host().SetActive(isShown); }

void ButtonMenu::Fill() {
	_isOnClose = false;
	// The selection outlives a closing, and its button may have been hidden since.
	if (!_buttons[_selectIdx]->Host().IsActiveSelf()) _selectIdx = Neighbour(1);
	ShowPrompts(OPERATEGUIDEGROUP::Default);
	UIUtil::NameCancel(false);
}

// The next button that shows, or the present one where there is none.
int32_t ButtonMenu::Neighbour(int32_t step) const {
	const int32_t count = int32_t(_buttons.size());
	for (int32_t far = 1; far < count; far++) {
		// Steps outwards until a visible button turns up. Without wrapping, the search ends at the
		// edge of the column.
		const int32_t idx = _selectIdx + step * far;
		if (!_wraps && (idx < 0 || idx >= count)) break;
		// Adding count keeps the remainder from going negative: from button 0 of 4, a step of -1
		// gives (-1 + 4) % 4 = 3.
		if (_buttons[(idx + count) % count]->Host().IsActiveSelf()) return (idx + count) % count;
	}
	return _selectIdx;
}

void ButtonMenu::UserInputs() {
	const PadStep step = PadStep::Read();
	if (UIUtil::IsPressedCancelAction()) {
		Cancel();
	} else if (UIUtil::IsPressedSubmitAction()) {
		// Submit acts on whatever has the focus, and the click runs the same callback as a touch.
		UIButtonBase& button = _isOnClose ? *_closeButton : *_buttons[_selectIdx];
		button.OnConfirmed();
		button.InvokeOnClick();
	} else if (_isOnClose) {
		// The close button lies to the right of the column, so left or down leads back to it.
		// Right does so only where the menu wraps.
		if (step.left || step.down || (step.right && _wraps)) MoveFocus(_isOnClose, false);
	} else if (step.right || (step.left && _wraps)) {
		MoveFocus(_isOnClose, true);
	} else if (step.up || step.down) {
		// If Neighbour finds no other button, it returns the present one, and MoveFocus then
		// neither plays a sound nor redraws.
		MoveFocus(_selectIdx, Neighbour(step.down ? 1 : -1));
	}
}

void ButtonMenu::ShowCursors() {
	item::PointAt(*_closeButton, HasPad() && _isOnClose);
	for (int32_t idx = 0; idx < std::ssize(_buttons); idx++)
		item::PointAt(*_buttons[idx], HasPad() && !_isOnClose && idx == _selectIdx);
}

void ButtonMenu::SetActiveTouch(bool active) {
	MachineWindow::SetActiveTouch(active);
	for (const Ref<UIButtonBase>& button : _buttons) button->SetActiveTouch(active);
}

}
