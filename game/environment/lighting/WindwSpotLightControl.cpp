/*
 * Tilts a window's spot light once, by the way its wall faces, and then sets its intensity in each
 * late update. The time of day gives the strength in fair weather, and the weather rates blend
 * that with the strengths of the others.
 */
#include "game/environment/lighting/WindwSpotLightControl.h"

#include "engine/picture/Light.h"
#include "engine/world/Publish.h"

COMPONENT(WindwSpotLightControl)

void WindwSpotLightControl::Publish(Publisher& fields) {
	fields.Optional("fowerdRotationX", &WindwSpotLightControl::fowerdRotationX);
	fields.Optional("sideRotationX", &WindwSpotLightControl::sideRotationX);
	fields.Optional("dayIntensity", &WindwSpotLightControl::_dayIntensity);
	fields.Optional("weatherIntensity", &WindwSpotLightControl::_weatherIntensity);
	fields.Optional("localWeather", &WindwSpotLightControl::_localWeather);
}

void WindwSpotLightControl::OnCreate() {
	Initialize();
	spotLight = Host().Get<Light>();
	constexpr float inexact = 0.01f; // a right angle may read as a little less
	// The cast cuts off decimals, so 89.995 would become 89 and fail the test below; with the
	// addition it becomes 90.
	const int windowRotationY = int(Host().Parent()->LocalEulerAngles().y + inexact);
	// At an odd angle the light keeps the tilt it was given.
	if (windowRotationY % 90 != 0) return;
	Host().SetLocalEulerAngles({windowRotationY % 180 == 0 ? fowerdRotationX : sideRotationX, 0, 0});
}

void WindwSpotLightControl::OnLateUpdate() {
	if (!_initialized) return;
	TakeTimeRateOfScene();
	// Replaces the fair entry before the blend reads it, so whatever was set there doesn't count.
	_weatherIntensity.fair = CalculateTimeFloat(_dayIntensity);
	spotLight->intensity = CalculateWeatherWeatherFloat(_weatherIntensity, CurrentWeatherRates(_localWeather));
}
