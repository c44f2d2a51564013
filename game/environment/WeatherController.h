#pragma once

#include "masterdata/WEATHERID.h"

namespace env {

// Makes the weather.
// Stand-in: the sun always shines.
class WeatherController {
public:
	WEATHERID::Defs CurrentWeather() const { return WEATHERID::Sunny; }
	void DecideTodayWeather() {}
};

} // namespace env
