#pragma once

#include "game/environment/lighting/LightingBase.h"

// The daylight that falls through a room's window: a spot on a child of the window, whose strength follows the
// hour and the weather.
class WindwSpotLightControl : public LightingBase {
public:
	void OnCreate() override;
	void OnLateUpdate() override;
	static void Publish(Publisher& fields);

private:
	// Degrees by which the light tilts, at a window in the north or south wall and at one in a side wall.
	float fowerdRotationX = 55, sideRotationX = 71;
	TimeFloats _dayIntensity = {1, 1, 1};
	ByWeather<float> _weatherIntensity = ByWeather<float>().Map([](float) { return 1.0f; });
	WeatherRates _localWeather;
	Ref<Light> spotLight;
};
