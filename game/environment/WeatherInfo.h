#pragma once

#include "masterdata/WEATHERID.h"

#include <array>

// The weather of one day.
struct WeatherInfo {
	static constexpr int AREA_NUM = 1; // areas that have a weather of their own

	std::array<WEATHERID::Defs, AREA_NUM> _weather = {}; // by area; sunny at first
};
