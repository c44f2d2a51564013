/*
 * Plays the change from one day to the next on a calendar. Initialize draws the day before today,
 * Open starts the window, and its Opened callback starts the coroutine that slides the cursor,
 * redraws everything for today and closes the window after a wait. Seasons and days count from 0
 * here, so they index the tabs and cells directly.
 */
#include "game/ui/menu/calendar/OnDayFinishCalenderControll.h"

#include "engine/base/Time.h"
#include "engine/world/Publish.h"
#include "engine/world/SceneObject.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/ValueAnimation.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/CommonTweenID.h"
#include "game/ui/UIUtil.h"
#include "game/ui/menu/calendar/CalenderDayItem.h"
#include "game/ui/tween/BTweenGroup.h"
#include "masterdata/UIParam.h"

namespace ui {

// Seconds before the cursor moves, and that it takes.
static constexpr float PAUSE_TIME = 0.5f;
static constexpr float SHIFT_TIME = 0.5f;

COMPONENT(OnDayFinishCalenderControll)
void OnDayFinishCalenderControll::Publish(Publisher& calendar) {
	calendar.Required("tweens", &OnDayFinishCalenderControll::_bTweenGroup);
	calendar.Required("seasons", &OnDayFinishCalenderControll::_categoryButtons);
	calendar.Required("days", &OnDayFinishCalenderControll::_scrollButtonParent);
	calendar.Required("cursor", &OnDayFinishCalenderControll::_scrollCursor);
	calendar.Required("schedule", &OnDayFinishCalenderControll::_scheduleList);
}

void OnDayFinishCalenderControll::OnCreate() {
	_scrollButtons = _scrollButtonParent->GetAllBelow<CalenderDayItem>();
	_window.Initialize(_bTweenGroup->Host(), _bTweenGroup);
	_window.Opened = [this] { StartRoutine(ShiftingAnimation()); };
	_window.Reset();
}

void OnDayFinishCalenderControll::Initialize() {
	DateInfo date = GameInfo::Instance()->Date();
	// Day 0 steps back into the season before. With 4 tabs and 28 cells, season 0 gives (0 + 4 -
	// 1) % 4 = 3 and day 27; adding the size first keeps the remainder from being negative.
	if (--date._day < 0) {
		date._month = (date._month + int(_categoryButtons.size()) - 1) % int(_categoryButtons.size());
		date._day = int(_scrollButtons.size()) - 1;
	}
	Show(date);
	// The window is still closed until Open, so this flag alone makes IsClose answer false in
	// between.
	_isPrepared = true;
}

void OnDayFinishCalenderControll::Open() {
	_isPrepared = false;
	_window.In();
	_scrollCursor->Play(CommonTweenID::SELECT_CURSOR_WAIT);
}

void OnDayFinishCalenderControll::UserInputs() {
	if (!UIUtil::IsPressedSubmitAction()) return;
	UIUtil::PlaySeUICancel();
	Close();
}

void OnDayFinishCalenderControll::Show(DateInfo date) {
	for (int month = 0; month < int(_categoryButtons.size()); month++)
		_categoryButtons[month]->SetSelected(month == date._month);
	// All cells are filled anew because the season may have changed. They count days from 1, hence
	// the + 1.
	for (int day = 0; day < int(_scrollButtons.size()); day++) _scrollButtons[day]->Initialize(date._month, day + 1);
	_scheduleList->UpdateScheduleTextList(*_scrollButtons.at(date._day));
	_scrollCursor->Host().SetLocalPosition(PlaceOf(date._day));
}

// A local position, so the cursor lands on the cell only if both are placed in the same local
// space.
Vector3 OnDayFinishCalenderControll::PlaceOf(int day) const { return _scrollButtons.at(day)->Host().LocalPosition(); }

// Waits and moves in unscaled time, so it keeps its pace whatever the time scale is.
Task<> OnDayFinishCalenderControll::ShiftingAnimation() {
	const DateInfo today = GameInfo::Instance()->Date();
	co_await UnscaledSeconds(PAUSE_TIME);

	Vector3 place;
	util::anim::QVValueEasingVector3 easing;
	// The cursor glides over the old day's grid. From the last day of a season it runs back from
	// cell 27 to cell 0, and the new season appears only with Show below.
	easing.Start(_scrollCursor->Host().LocalPosition(), PlaceOf(today._day), SHIFT_TIME, place,
				 util::anim::Easing::EaseInOutCirc);
	while (easing.Update(Time::UnscaledDelta(), place)) {
		_scrollCursor->Host().SetLocalPosition(place);
		co_await NextFrame();
	}
	// Also puts the cursor exactly on today's cell, wherever the last step of the easing left it.
	Show(today);
	UIUtil::PlaySeUICursorMove();

	co_await UnscaledSeconds(TableAccessor::UIParam()->Item(0).on_dayfinish_calenderWaitTime);
	Close();
}

} // namespace ui
