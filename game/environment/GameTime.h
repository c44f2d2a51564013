#pragma once

#include <compare>
#include <cstdint>

// Dates and times of the game's own calendar: four seasons of 28 days. Everything counts from 0; what
// players read counts from 1.

inline constexpr int32_t SEASONS = 4;
inline constexpr int32_t DAYS_IN_SEASON = 28;

struct DateInfo {
	int32_t _month = 0; // the season
	int32_t _day = 0;

	friend auto operator<=>(const DateInfo&, const DateInfo&) = default;
};

struct TimeInfo {
	int32_t _hour = 0;
	int32_t _minute = 0;

	friend auto operator<=>(const TimeInfo&, const TimeInfo&) = default;
};

struct GameTime {
	int32_t _year = 0;
	DateInfo _date;
	TimeInfo _time;

	friend auto operator<=>(const GameTime&, const GameTime&) = default;
};
