#include "game/environment/TimeScheduleController.h"

#include "game/core/state/GameInfo.h"

TimeScheduleController::TimeZoneId TimeScheduleController::GetTimeZoneByHour(int32_t hour) {
	if (hour < 6 || hour > 18) return TimeZoneId::Night;
	if (hour < 8) return TimeZoneId::Morning;
	return hour < 17 ? TimeZoneId::DayTime : TimeZoneId::Evening;
}

DateInfo TimeScheduleController::GetNextDay() {
	DateInfo date = GameInfo::Instance()->Date();
	if (++date._day < DAYS_IN_SEASON) return date;
	return {(date._month + 1) % SEASONS, 0};
}
