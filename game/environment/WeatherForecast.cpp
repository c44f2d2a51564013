/*
 * Keeps a sliding window of daily weather and a short list of days settled beyond it. Add moves
 * the window on by a day, and Fix writes into the window or, for later days, into the list.
 * Initialize clears both and indexes the calendar's fixed days from the table, which is why Fields
 * doesn't save that index.
 */
#include "game/environment/WeatherForecast.h"

#include "game/masterdata/TableAccessor.h"

#include "masterdata/CalenderScheduleParam.h"

#include <algorithm>

void WeatherForecast::Initialize() {
	Weather = {};
	PreWeather = {};
	SpecialDayInfoAdditional.Clear();
	SpecialDayInfo.clear();
	int row = 0;
	for (const CALENDERSCHEDULEPARAM& entry : *TableAccessor::CalenderScheduleParam()) {
		// Day 5 of season 2 has the key 205. The first row for a date wins, and rows without fixed
		// weather are still counted, so the value stays a row number.
		if (entry.fix_weather[0].area != 0) SpecialDayInfo.try_emplace(uint32_t(entry.day + 100 * entry.month), row);
		row++;
	}
}

WEATHERID::Defs WeatherForecast::Get(uint32_t area, int day) const {
	return day < 0 || day >= WEATHER_SAVE_DAYS ? WEATHERID::Sunny : Weather[day]._weather[AreaIndex(area)];
}

WEATHERID::Defs WeatherForecast::GetYesterday(uint32_t area) const { return PreWeather._weather[AreaIndex(area)]; }

void WeatherForecast::Add(const WeatherInfo& weather) {
	// Today has to be kept before the shift overwrites it.
	PreWeather = Weather.front();
	std::shift_left(Weather.begin(), Weather.end(), 1);
	Weather.back() = weather;
}

void WeatherForecast::Fix(DateInfo today, int n, uint32_t area, WEATHERID::Defs weather) {
	if (n < 0) Fail("the weather {} days ago can't be changed", -n);
	if (n < WEATHER_SAVE_DAYS) {
		Weather[n]._weather[AreaIndex(area)] = weather;
		return;
	}
	// A full list takes nothing more, not even another area for a day that it has.
	if (SpecialDayInfoAdditional.Count() == ADDITIONAL_SPECIAL_DAY_NUM) return;
	// The last day of a season is written as day 0 of the next one.
	const int day = today._day + n + 1;
	// Seasons count from 0 here, unlike in SpecialDayInfo. On day 20 of season 3, n = 10 gives 31,
	// which is day 3 of season 0: key 3.
	const int key =
		day < DAYS_IN_SEASON ? day + 100 * today._month : day % DAYS_IN_SEASON + 100 * ((today._month + 1) % SEASONS);
	AreaWeathers& areas = SpecialDayInfoAdditional.GetOrAdd(uint32_t(key));
	if (!areas.Contains(area)) areas.Add(area, weather);
}

void WeatherForecast::Fields(SaveFields& fields) {
	const auto weather = [&](WEATHERID::Defs& id) { fields.Int(id, 0, WEATHERID::End - 1); };
	for (WeatherInfo& day : Weather) std::ranges::for_each(day._weather, weather);
	std::ranges::for_each(PreWeather._weather, weather);
	const auto fixedDay = [&](uint32_t& date, AreaWeathers& areas) {
		fields.Int(date, 0);
		fields.Map(areas, [&](uint32_t& area, WEATHERID::Defs& id) {
			fields.Int(area);
			weather(id);
		});
	};
	fields.Map(SpecialDayInfoAdditional, fixedDay, ADDITIONAL_SPECIAL_DAY_NUM);
}
