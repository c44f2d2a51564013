/*
 * Answers questions about weather and festival nights from the saved clock, the season and the
 * tables. The season comes from the environment manager, not from the calendar's month, so the
 * courses change with the day's end.
 */
#include "game/environment/EnvironmentUtil.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/masterdata/TableAccessor.h"

namespace EnvironmentUtil {

WEATHERSCHEDULE::Defs GetWeatherSchedule(SUBAREATYPE::Defs subArea, int day) {
	const SUBAREATYPE& row = TableAccessor::SubAreaType()->Item(subArea);
	const auto& courses = row.Weather[GetSeasonIndex(EnvironmentManager::Instance()->Season().Season())];
	switch (GameInfo::Instance()->GetWeather(row.area_type, day)) {
	case WEATHERID::Sunny:
		return courses.sunny;
	case WEATHERID::Rainy:
		return courses.rainy;
	case WEATHERID::Snow:
		return courses.snow;
	case WEATHERID::BadWeather:
		return courses.bad;
	case WEATHERID::Starbloom:
		return courses.starbloom;
	default:
		return WEATHERSCHEDULE::None;
	}
}

int GetWeatherTimeZone() {
	const int hour = GameInfo::Instance()->Time()._hour;
	// The hour from 5:00 has an entry of its own, 4; the other hours use the number of their time
	// zone, so 3:00 gives 3, the night.
	return hour == 5 ? 4 : int(TimeScheduleController::GetTimeZoneByHour(hour));
}

bool IsStarbloom(int day) { return GameInfo::Instance()->IsScenarioClear() && IsFullMoon(day); }

bool IsStarbloomTime() {
	const GameTime now = GameInfo::Instance()->GameTime();
	const EnvironmentParam& param = EnvironmentManager::Instance()->EnvironmentParam();
	const float hour = float(now._time._hour);
	// With an evening end of 7 this is 19:00 on day 7, as day 8 has the full moon.
	if (IsStarbloom(now._date._day + 1)) return hour >= param._eveningEndTime + 12;
	return IsStarbloom(now._date._day) && hour < param._morningStartTime;
}

} // namespace EnvironmentUtil
