#pragma once

#include "game/environment/GameTime.h"

// Divides the day.
class TimeScheduleController {
public:
	enum class TimeZoneId : int32_t { Morning, DayTime, Evening, Night, Max };

	static TimeZoneId GetTimeZoneByHour(int32_t hour);
	static DateInfo GetNextDay(); // tomorrow
};
