/*
 * Runs the calendar page of the main menu. A season tab refills the day cells, the chosen cell
 * fills the list beside them, and choosing it again or deciding on it with a gamepad opens the
 * detail window. Tabs and cells report through Changed and Decided. While _showsDetail is set the
 * page takes no input of its own and the menu's inputs are off; UpdateLists ends that once the
 * window is fully hidden.
 */
#include "game/ui/menu/calendar/CalenderManager.h"

#include "engine/canvas/RectTransform.h"
#include "engine/input/Gamepad.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/core/state/GameTime.h"
#include "game/services/input/InputSystemManager.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/MainMenuManager.h"
#include "game/ui/menu/calendar/CalenderDetail.h"
#include "masterdata/ScrollButtonListParam.h"

#include <utility>

namespace ui {

COMPONENT(CalenderManager)
void CalenderManager::Publish(Publisher& page) {
	page.Required("seasons", &CalenderManager::_categoryButtons);
	page.Required("seasonCursor", &CalenderManager::_categoryPadCursor);
	page.Required("days", &CalenderManager::_scrollButtonParent);
	page.Required("cursor", &CalenderManager::_scrollCursorTransform);
	page.Required("schedule", &CalenderManager::_scheduleList);
	page.Required("detail", &CalenderManager::_calenderDetail);
}

void CalenderManager::Build() {
	const DateInfo today = GameInfo::Instance()->Date();
	SetUpCategories(_categoryButtons, _categoryPadCursor, this, today._month);

	_scrollButtonList.Initialize(_scrollButtonParent, _scrollCursorTransform, SCROLLBUTTONLISTPARAM::Calender);
	for (const auto& day : _scrollButtonParent->Host().GetAllBelow<CalenderDayItem>()) {
		day->Init();
		day->Unselect();
		_scrollButtonList.AddButton(day, true);
	}
	_scrollButtonList.SetListener(this);
	// The days of DateInfo count from 0 and so serve as cell indices. Storing today here as well
	// means that the first tap on today's cell already opens its detail.
	_scrollButtonList.SetCurrent(_currentDay = today._day);
	InitDayButton();
}

void CalenderManager::InitDayButton() {
	// Cell 0 becomes day 1. The chosen cell stays the same when the season changes, so ShowDay has
	// to refresh the list for its new contents.
	for (int i = 0; i < _scrollButtonList.GetButtonListCount(); i++)
		_scrollButtonList.GetButton(i)->Initialize(_categoryButtonList.GetCurrentIdx(), i + 1);
	ShowDay();
}

void CalenderManager::ShowDay() {
	_scheduleList->UpdateScheduleTextList(*_scrollButtonList.GetCurrent());
	// In other states the guide is left alone; OnSelecting shows it when the page gets there.
	if (CurrentState() == State::Selecting) ShowGuide();
}

void CalenderManager::ShowGuide() {
	const bool canChoose = !_showsDetail && _scrollButtonList.GetCurrent()->HasDetail();
	ChangeGuide(canChoose ? OPERATEGUIDEGROUP::Default : OPERATEGUIDEGROUP::MainMenu_Close_Only);
}

void CalenderManager::UpdateLists() {
	_scrollButtonList.OnUpdate();
	// Closing takes a while, so the inputs come back only when the window is hidden and not when
	// Close is called.
	if (!_showsDetail || !_calenderDetail->IsHide()) return;
	_showsDetail = false;
	MainMenuManager::Instance()->SetCanMenuInputs(true);
	ChangeGamepadState(GamepadState::List);
	ShowGuide();
}

void CalenderManager::OnClose() {
	_calenderDetail->Close();
	_showsDetail = false;
}

void CalenderManager::Changed(CategoryButtonList&) {
	InitDayButton();
	UIUtil::PlaySeUICursorMove();
	ChangeGamepadState(GamepadState::Category);
}

void CalenderManager::Decided(CategoryButtonList&) {
	// Only a gamepad has a focus to move from the tabs down to the days.
	if (!UIUtil::IsOnGamepad()) return;
	ChangeGamepadState(GamepadState::List);
	UIUtil::PlaySeUISubmit();
}

void CalenderManager::Changed(ScrollButtonList<CalenderDayItem>& list) {
	ShowDay();
	UIUtil::PlaySeUICursorMove();
	ChangeGamepadState(GamepadState::List);
	// The exchange stores the new cell and yields the old one. With cell 9 stored, a tap on cell 4
	// yields 9 and only selects; a second tap yields 4 and opens the detail. A gamepad updates the
	// stored cell too, but opens through Decided.
	if (std::exchange(_currentDay, list.GetCurrentIdx()) == list.GetCurrentIdx() && !UIUtil::IsOnGamepad())
		OpenDetail();
}

void CalenderManager::Decided(ScrollButtonList<CalenderDayItem>&) {
	if (UIUtil::IsOnGamepad()) OpenDetail();
}

void CalenderManager::OpenDetail() {
	const CalenderDayItem& day = *_scrollButtonList.GetCurrent();
	// Leaves before the flag and the menu's inputs are touched, so a day without contents changes
	// nothing.
	if (!day.HasDetail()) return;
	_calenderDetail->Open(day);
	// Set before ShowGuide, which reads it to offer closing only.
	_showsDetail = true;
	MainMenuManager::Instance()->SetCanMenuInputs(false);
	ShowGuide();
}

void CalenderManager::UserInputs() {
	if (!_showsDetail) AnyCategoryPage::UserInputs();
}

void CalenderManager::ListInputs() { _scrollButtonList.UserInputs(); }

void CalenderManager::LeaveList() {
	ChangeGamepadState(GamepadState::Category);
	UIUtil::PlaySeUICancel();
}

void CalenderManager::ChangeDeviceUI(Device device) {
	AnyCategoryPage::ChangeDeviceUI(device);
	_categoryButtonList.MovePadCursorCurrentImmidiate();
	_scrollButtonList.SetActiveCursor(IsPadInList(device));
	if (device != Device::Gamepad && !_showsDetail) MainMenuManager::Instance()->SetEnableBackButton(true);
}

} // namespace ui
