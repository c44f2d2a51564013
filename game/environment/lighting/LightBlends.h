#pragma once

#include "engine/base/Math.h"

#include <type_traits>

class Publisher;

// The settings of a lighting, by time of day and by weather, and the orders in which weathers are blended.

// "Morning" is the full day. Twilight before noon has the evening's colour, unless there is one for the dawn.
struct TimeColors {
	Color morning, evening, night;
	Color dawn = Color::Clear;

	static void Publish(Publisher& fields);
};

struct TimeFloats {
	float morning = 0, evening = 0, night = 0;

	static void Publish(Publisher& fields);
};

// A value for each weather. The first six are the sky's; the others are local weathers, whose strengths a
// scene sets for itself. A blend ignores the weathers that it doesn't name.
template <class T>
struct ByWeather {
	T fair{}, rain{}, storm{}, snow{}, snowStorm{}, starbloom{};
	T blizzard{}, desert{}, desertDust{}, sandStorm{}, volcano{}, volcanoOutSide{}, opMovieVolcano{};

	template <class Function>
	ByWeather<std::invoke_result_t<Function, T>> Map(Function f) const {
		return {f(fair),   f(rain),       f(storm),     f(snow),    f(snowStorm),      f(starbloom),     f(blizzard),
				f(desert), f(desertDust), f(sandStorm), f(volcano), f(volcanoOutSide), f(opMovieVolcano)};
	}

	static void Publish(Publisher& fields);
};

// How strong each weather is. Blends clamp the strengths to 0 to 1.
using WeatherRates = ByWeather<float>;

// A straight ramp from 0 at a to 1 at b; a step at b when they don't lie in that order.
constexpr float ShaderSmoothStep(float a, float b, float x) {
	return b <= a ? float(x > b) : Clamp01((x - a) / (b - a));
}

Color CalculateMainLightColor(const ByWeather<Color>& colors, const WeatherRates& rates);
Color CalculateWeatherSkyColor(const ByWeather<Color>& colors, const WeatherRates& rates);
Color CalculateWeatherCloudColor(const ByWeather<Color>& colors, const WeatherRates& rates);
Color CalculateWeatherGlowColor(const ByWeather<Color>& colors, const WeatherRates& rates);
Color CalculateWeatherMoonColor(const ByWeather<Color>& colors, const WeatherRates& rates);
Color CalculateAmbientWeatherColor(const ByWeather<Color>& colors, const WeatherRates& rates);
Color CalculateWetherFogColor(const ByWeather<Color>& colors, const WeatherRates& rates);

float CalculateMainLightIntensity(const ByWeather<float>& values,
								  const WeatherRates& rates); // blends from 1 towards the values
float CalculateTimeMoonFloat(const ByWeather<float>& values, const WeatherRates& rates);
float CalculateWeatherFloat(const ByWeather<float>& values, const WeatherRates& rates);
float CalculateWeatherSkyFloat(const ByWeather<float>& values, const WeatherRates& rates);
float CalculateGlowWeatherFloat(const ByWeather<float>& values, const WeatherRates& rates);
float CalculateWeatherFogFloat(const ByWeather<float>& values, const WeatherRates& rates);
float CalculateWeatherSkyFogFloat(const ByWeather<float>& values, const WeatherRates& rates);
float CalculateWindEffectWeatherFogFloat(const ByWeather<float>& values,
										 const WeatherRates& rates); // blends from 0 towards the values
// For a window's light. The values of the desert and the volcano are the shares by which they dim it.
float CalculateWeatherWeatherFloat(const ByWeather<float>& values, const WeatherRates& rates);
