#pragma once

#include "engine/base/OrderedMap.h"
#include "game/core/save/SaveFields.h"
#include "game/core/state/GameTime.h"
#include "game/environment/WeatherInfo.h"

#include <array>
#include <map>

// The weather of yesterday, today and the next three days, and the days whose weather is settled long
// before: by the calendar, or by the story.
class WeatherForecast {
public:
	static constexpr int WEATHER_SAVE_DAYS = 4;
	static constexpr int ADDITIONAL_SPECIAL_DAY_NUM = 5;

	// The weather of single areas (AREATYPE), by day: its number from 1 plus 100 for each season.
	using AreaWeathers = OrderedMap<uint32_t, WEATHERID::Defs>;
	using FixedWeathers = OrderedMap<uint32_t, AreaWeathers>;

	std::array<WeatherInfo, WEATHER_SAVE_DAYS> Weather; // today first
	WeatherInfo PreWeather;                             // yesterday
	FixedWeathers SpecialDayInfoAdditional;             // set by the story; at most five days
	std::map<uint32_t, int> SpecialDayInfo; // the calendar's: rows of CALENDERSCHEDULEPARAM, by day and season from 1

	void Initialize();

	// Sunny for a day that isn't forecast.
	WEATHERID::Defs Get(uint32_t area, int day) const;
	WEATHERID::Defs GetYesterday(uint32_t area) const;
	// A day has passed: this is the weather three days ahead.
	void Add(const WeatherInfo& weather);
	// Settles the weather n days after today, n below 28. Known days change at once; for later ones the
	// first to settle it wins.
	void Fix(DateInfo today, int n, uint32_t area, WEATHERID::Defs weather);

	void Fields(SaveFields& fields);

private:
	static int AreaIndex(uint32_t area) { return 0; } // all areas have the same weather
};
