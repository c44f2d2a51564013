/*
 * Converts Unix time in milliseconds into local calendar fields, and checks and prints such
 * fields.
 */
#include "engine/base/DateTime.h"

#include "engine/base/Text.h"

#include <chrono>
#include <ctime>

DateTime DateTime::Now() {
	using namespace std::chrono;
	return FromUnixTime(duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count());
}

DateTime DateTime::FromUnixTime(std::int64_t milliseconds) {
	const std::time_t seconds = milliseconds / 1000;
	std::tm local{};
	// Applies the time zone of the machine. The result counts years from 1900 and months from 0,
	// so 131 and 3 stand for April 2031.
	localtime_r(&seconds, &local);
	// A leap second, 60, becomes 59.
	return {local.tm_year + 1900,
			local.tm_mon + 1,
			local.tm_mday,
			local.tm_hour,
			local.tm_min,
			local.tm_sec < 60 ? local.tm_sec : 59,
			static_cast<int>(milliseconds % 1000)};
}

bool DateTime::IsValid() const {
	using namespace std::chrono;
	// The calendar's ok() knows the length of each month: it refuses 2031/02/29 and accepts
	// 2032/02/29. Its month and day types hold only small unsigned numbers, so the plain fields
	// are compared with their ranges, too.
	const year_month_day date{std::chrono::year{year}, std::chrono::month(month), std::chrono::day(day)};
	return year >= 1 && year <= 9999 && month >= 1 && month <= 12 && day >= 1 && day <= 31 && date.ok() && hour >= 0 &&
		   hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60 && millisecond >= 0 &&
		   millisecond < 1000;
}

std::string DateTime::ToString() const {
	return Format("{:04}/{:02}/{:02} {:02}:{:02}:{:02}", year, month, day, hour, minute, second);
}
