#pragma once

#include <compare>
#include <cstdint>
#include <string>

// Dates and times of the game's own calendar: four seasons of 28 days. Everything counts from 0; what
// players read counts from 1. Sums are meant for amounts that aren't negative.

inline constexpr int32_t SEASONS = 4;
inline constexpr int32_t DAYS_IN_SEASON = 28;
inline constexpr int32_t MINUTES_IN_DAY = 24 * 60;

struct DateInfo {
	enum SeasonId : int32_t { Spring, Summer, Autumn, Winter };

	int32_t _month = 0; // the season
	int32_t _day = 0;

	constexpr int32_t DayOfWeek() const { return _day % 7; } // 0 is Sunday
	std::string ToString() const;

	friend auto operator<=>(const DateInfo&, const DateInfo&) = default;
	// The month runs on beyond the year's last one.
	friend constexpr DateInfo operator+(DateInfo date, int32_t days) {
		return {date._month + (date._day + days) / DAYS_IN_SEASON, (date._day + days) % DAYS_IN_SEASON};
	}
	// In days.
	friend constexpr int32_t operator-(DateInfo a, DateInfo b) {
		return (a._month - b._month) * DAYS_IN_SEASON + a._day - b._day;
	}
};

struct TimeInfo {
	int32_t _hour = 0;
	int32_t _minute = 0;

	constexpr TimeInfo() = default;
	constexpr TimeInfo(int32_t hour, int32_t minute) : _hour(hour), _minute(minute) {}
	// From a time as tables write it: 930 is 9:30.
	constexpr explicit TimeInfo(int32_t time) : _hour(time / 100), _minute(time % 100) {}
	static constexpr TimeInfo Create(int32_t hour, int32_t minute) { return {hour, minute}; }
	static constexpr TimeInfo Create(int32_t time) { return TimeInfo(time); }

	std::string ToString() const;

	friend auto operator<=>(const TimeInfo&, const TimeInfo&) = default;
	// The hour can be 24 or more.
	friend constexpr TimeInfo operator+(TimeInfo time, int32_t minutes) {
		return {time._hour + (time._minute + minutes) / 60, (time._minute + minutes) % 60};
	}
	// In minutes.
	friend constexpr int32_t operator-(TimeInfo a, TimeInfo b) {
		return (a._hour - b._hour) * 60 + a._minute - b._minute;
	}
};

struct GameTime {
	int32_t _year = 0;
	DateInfo _date;
	TimeInfo _time;

	// For less than a year of days. The year stops at the calendar's last one.
	void AddDay(int32_t days);
	std::string ToString() const;

	friend auto operator<=>(const GameTime&, const GameTime&) = default;
	friend constexpr GameTime operator+(GameTime from, int32_t minutes) {
		const TimeInfo time = from._time + minutes;
		const DateInfo date = from._date + time._hour / 24;
		return {
			from._year + date._month / SEASONS, {date._month % SEASONS, date._day}, {time._hour % 24, time._minute}};
	}
	// In minutes.
	friend constexpr int32_t operator-(GameTime a, GameTime b) {
		const int32_t days = (a._year - b._year) * SEASONS * DAYS_IN_SEASON + (a._date - b._date);
		return days * MINUTES_IN_DAY + (a._time - b._time);
	}
};
