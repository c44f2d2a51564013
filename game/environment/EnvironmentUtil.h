#pragma once

#include "game/environment/SeasonController.h"
#include "masterdata/AreaType.h"
#include "masterdata/SubAreaType.h"
#include "masterdata/WEATHERID.h"
#include "masterdata/WeatherSchedule.h"

// Small questions about the calendar and the weather.
namespace EnvironmentUtil {

// Places in the tables' arrays; 0 for a value that has none.
constexpr int GetSeasonIndex(SeasonController::SeasonId season) {
	return season >= SeasonController::Spring && season <= SeasonController::Winter ? season : 0;
}
constexpr int GetAreaIndex(AREATYPE::Defs) { return 0; }
constexpr int GetWeatherIndex(WEATHERID::Defs weather) {
	return weather >= WEATHERID::Sunny && weather <= WEATHERID::Starbloom ? weather : 0;
}

// The course that the forecast's weather takes in a sub-area, so many days after today.
WEATHERSCHEDULE::Defs GetWeatherSchedule(SUBAREATYPE::Defs subArea, int day);
// The entry of such a course that holds now: 0 from 6:00, 1 from 8:00, 2 from 17:00, 3 from 19:00, 4 from 5:00.
int GetWeatherTimeZone();

// Days of the month count from 0.
constexpr bool IsFullMoon(int day) { return day == 8 || day == 22; }
bool IsStarbloom(int day);
// The festival night lasts from the evening before a full moon until its morning, once the story is told.
bool IsStarbloomTime();

} // namespace EnvironmentUtil
