#pragma once

#include "masterdata/WEATHERID.h"

namespace env {

// Makes the weather.
class WeatherController {
public:
	WEATHERID::Defs CurrentWeather() const { return WEATHERID::Sunny; } // always, as yet
	void DecideTodayWeather() {}
};

} // namespace env
