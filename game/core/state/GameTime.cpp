/*
 * Prints dates and times for reading and moves a date on by whole days.
 */
#include "game/core/state/GameTime.h"

#include "engine/base/Text.h"
#include "game/environment/GameTimeController.h"

#include <algorithm>

std::string DateInfo::ToString() const { return Format("{}.{} ", _month + 1, _day + 1); }

std::string TimeInfo::ToString() const { return Format("{}:{} ", _hour, _minute); }

void GameTime::AddDay(int32_t days) {
	_date = _date + days;
	if (_date._month < SEASONS) return;
	// Winter's last day {3, 27} plus 1 is {4, 0}, which becomes {0, 0}; at MAX_YEAR the date still
	// wraps but the year stays.
	_year = std::min(_year + 1, GameTimeController::MAX_YEAR);
	_date._month -= SEASONS;
}

std::string GameTime::ToString() const {
	return Format("year{}\u3000{}\u3000{}", _year + 1, _date.ToString(), _time.ToString());
}
