#pragma once

#include <compare>
#include <cstdint>
#include <string>

// The player's local date and time of day, to the millisecond. The default is the earliest date.
struct DateTime {
	int year = 1, month = 1, day = 1;
	int hour = 0, minute = 0, second = 0, millisecond = 0;

	static DateTime Now();
	static DateTime FromUnixTime(std::int64_t milliseconds);
	bool IsValid() const;
	// "2031/04/09 16:05:30"
	std::string ToString() const;

	auto operator<=>(const DateTime&) const = default;
};
