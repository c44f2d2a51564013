// The weather controller's daily roll of the forecast.

#include "engine/base/Random.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/WeatherForecast.h"
#include "game/environment/weather/WeatherController.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/CalenderScheduleParam.h"
#include "masterdata/EventFlag.h"
#include "masterdata/WeatherProbability.h"

#include <algorithm>

namespace env {

namespace {

// A flag of 0 is no condition and counts as met.
bool IsNoneOrSet(EVENTFLAG::Defs flag) { return flag == 0 || GameInfo::Instance()->GetEventFlag(flag); }

// The weather that the calendar fixes for a day of one month, or else of every month; End when it fixes none.
WEATHERID::Defs CalendarWeather(AREATYPE::Defs area, int month, int day) {
	const auto& specialDays = GameInfo::Instance()->Forecast().SpecialDayInfo;
	// A key for one month counts it from 1: month 0, day 5 is 105. A key for every month is the
	// bare day, here 5, and the + 1 keeps month 0 apart from it.
	auto found = specialDays.find(uint32_t((month + 1) * 100 + day));
	if (found == specialDays.end()) found = specialDays.find(uint32_t(day));
	if (found == specialDays.end()) return WEATHERID::End;

	const CALENDERSCHEDULEPARAM& entry = TableAccessor::CalenderScheduleParam()->Item(found->second);
	// An entry for one month hides the one for every month even when its flags aren't met; the
	// search doesn't fall back.
	if (!std::ranges::all_of(entry.enable_flag, IsNoneOrSet)) return WEATHERID::End;
	for (const auto& fixed : entry.fix_weather) {
		if (fixed.area == area) return fixed.weather;
	}
	return WEATHERID::End;
}

WEATHERPROBABILITY::Defs OddsOf(AREATYPE::Defs area) {
	for (const auto& condition : TableAccessor::AreaType()->Item(area).ProbabilityCondition) {
		// The first condition that is met wins, so the order in the table matters and a flag of 0
		// ends the search.
		if (IsNoneOrSet(condition.flag)) return condition.prob_set;
	}
	return WEATHERPROBABILITY::None;
}

bool IsBadWeatherForecast(AREATYPE::Defs area) {
	for (int day = 0; day < WeatherForecast::WEATHER_SAVE_DAYS; day++) {
		// The day being rolled isn't among these yet, since DecideTodayWeather adds it only after
		// each area has been drawn.
		if (GameInfo::Instance()->GetWeather(area, day) == WEATHERID::BadWeather) return true;
	}
	return false;
}

WEATHERID::Defs DrawWeather(AREATYPE::Defs area, SeasonController::SeasonId season) {
	const auto& odds = TableAccessor::WeatherProbability()
						   ->Item(OddsOf(area))
						   .WeatherProbability[EnvironmentUtil::GetSeasonIndex(season)];
	// The draw is in tenths of a percent and is held against running sums. With odds of 50 sunny,
	// 30 rainy, 0 snow and 10 bad, a draw of 850 is 85: not below 50, 80 or 80, but below 90, so
	// bad.
	const float percent = float(Random::Range(0, 1001)) * 0.1f;
	if (percent < odds.sunny) return WEATHERID::Sunny;
	if (percent < odds.sunny + odds.rainy) return WEATHERID::Rainy;
	if (percent < odds.sunny + odds.rainy + odds.snow) return WEATHERID::Snow;
	const bool isBad = percent < odds.sunny + odds.rainy + odds.snow + odds.bad;
	// Bad weather turns to sunny if the area's forecast already holds some, and so does whatever
	// the odds leave over.
	return isBad && !IsBadWeatherForecast(area) ? WEATHERID::BadWeather : WEATHERID::Sunny;
}

}

void WeatherController::DecideTodayWeather() {
	const auto [month, day] = GetFeatureDate();
	WeatherInfo rolled;
	for (int i = 0; i < WeatherInfo::AREA_NUM; i++) {
		const auto area = AREATYPE::Defs(TableAccessor::AreaType()->GetDataFromIndex(i).uid);
		// Stored by the row's index in the table, though the rules are looked up by its uid.
		rolled._weather[i] = CalcWeather(area, SeasonController::SeasonId(month), month, day);
	}
	GameInfo::Instance()->AddWeather(rolled);

	EnvironmentManager& environment = *EnvironmentManager::Instance();
	// The roll is already saved here; only showing the new weather waits until after the sleep.
	if (environment.SleepSaveFlag()) {
		environment.RegisterAfterSleepCallback({this, &WeatherController::DecideTodayWeatherImpl});
	} else {
		DecideTodayWeatherImpl();
	}
}

DateInfo WeatherController::GetFeatureDate() {
	const DateInfo date = GameInfo::Instance()->Date() + WeatherForecast::WEATHER_SAVE_DAYS;
	// The month wraps around within the year, which lets DecideTodayWeather use it as the season
	// too.
	return {date._month % SEASONS, date._day};
}

WEATHERID::Defs WeatherController::CalcWeather(AREATYPE::Defs areaTypeId, SeasonController::SeasonId season, int month,
											   int day) {
	// A script's weather goes before the calendar's, and the draw comes last. This key takes the
	// month as it stands, so month 2, day 5 is 205.
	WEATHERID::Defs weather = CheckFixedWeather(uint32_t(month * 100 + day), areaTypeId);
	if (weather == WEATHERID::End) weather = CalendarWeather(areaTypeId, month, day);
	return weather == WEATHERID::End ? DrawWeather(areaTypeId, season) : weather;
}

WEATHERID::Defs WeatherController::CheckFixedWeather(uint32_t id, AREATYPE::Defs areaTypeId) {
	WeatherForecast::FixedWeathers& fixed = GameInfo::Instance()->Forecast().SpecialDayInfoAdditional;
	WeatherForecast::AreaWeathers* areas = fixed.Find(id);
	if (!areas || !areas->Contains(areaTypeId)) return WEATHERID::End;
	const WEATHERID::Defs weather = (*areas)[areaTypeId];
	// A fixed weather is used up by the call that takes it, so asking again for the same date and
	// area gives End.
	areas->Remove(areaTypeId);
	if (areas->IsEmpty()) fixed.Remove(id);
	return weather;
}

} // namespace env
