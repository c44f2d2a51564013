/*
 * Turns a timer into the angle of the sun's pivot and into the colour and strength of the light
 * below it. Advance, SetCurrentTime and SetTimeOfDay each change or keep the timer and end in
 * UpdateLightTransform, which does the drawing. There the pivot is turned first, then the time
 * weights are read from it, and the colour and intensity follow from those. OnStart must have
 * found the sun and the parameters, or just the timer and the day's progress are kept up.
 */
#include "game/environment/lighting/SunLightControl.h"

#include "engine/base/Time.h"
#include "engine/picture/Light.h"
#include "game/environment/EnvironmentParam.h"

COMPONENT(SunLightControl)

void SunLightControl::Publish(Publisher& fields) {
	fields.Optional("timeOfDaySeconds", &SunLightControl::TimeOfDaySeconds);
	fields.Optional("updateTimer", &SunLightControl::updateTimer);
	fields.Optional("rotateXAdjustment", &SunLightControl::rotateXAdjustment);
	fields.Optional("lightFadeRotate", &SunLightControl::LightFadeRotate);
	fields.Optional("shadeControlRotateY", &SunLightControl::Shade_ControlRotateY);
	fields.Required("lightColor", &SunLightControl::_lightColor);
	fields.Optional("intensity", &SunLightControl::_intensity);
	fields.Optional("localWeather", &SunLightControl::_localWeather);
	fields.Optional("resultIntensity", &SunLightControl::resultIntensity);
	fields.Optional("roomLighRate", &SunLightControl::RoomLighRate);
	fields.Optional("roomLightColor", &SunLightControl::RoomLightColor);
	fields.Optional("mineLightColor", &SunLightControl::MineLightColor);
	fields.Optional("resultLightColor", &SunLightControl::ResultLightColor);
}

void SunLightControl::OnStart() {
	Initialize();
	_light = Host().Get<Light>();
}

void SunLightControl::Advance(float dt) {
	// A locked timer still redraws, so the light goes on following the weather.
	if (_initialized && !_lockTimeUpdate) updateTimer += dt;
	UpdateLightTransform();
}

void SunLightControl::SetCurrentTime(float timer) {
	updateTimer = timer;
	UpdateLightTransform();
}

void SunLightControl::SetTimeOfDay(float seconds) {
	TimeOfDaySeconds = seconds;
	SetCurrentTime(0);
}

bool SunLightControl::IsDrawnInThisFrame() const { return _drawnFrame == Time::FrameCount(); }

// Reads the light of the scene's sun found by Initialize, whereas SunLight gives the one on this
// object.
Color SunLightControl::GetSunLightColor() const { return _sunLight->color; }

void SunLightControl::UpdateLightTransform() {
	// With a day of 30 seconds and no adjustment, 7.5 gives 90 degrees, the sun at its highest.
	const float angle = updateTimer * 360 / TimeOfDaySeconds + rotateXAdjustment;
	_dayProgress = Min(updateTimer / TimeOfDaySeconds, 1.0f);
	// Comes after the angle and the progress are taken, so the update that passes the end still
	// shows a full day, and the next one starts from 0.
	if (updateTimer > TimeOfDaySeconds) updateTimer = 0;
	if (!_initialized || !_sunTransform) return;
	_drawnFrame = Time::FrameCount();

	const bool isMoon = angle >= 180 && angle <= 360;
	_sunTransform->SetLocalEulerAngles({angle, -90, 0});
	// In the lower half of the turn the pivot points upwards. The extra half turn makes the moon
	// shine down: 200 degrees instead of -20.
	Host().SetLocalEulerAngles({0, isMoon ? Shade_ControlRotateY + 180 : -Shade_ControlRotateY, 0});

	// Must follow the turning of the pivot, whose direction it reads.
	PreCalcTimeRate();
	const WeatherRates rates = CurrentWeatherRates(_localWeather);
	_weatherLightColor = CalculateMainLightColor(Now(_lightColor), rates);
	_light->color = _weatherLightColor;

	const EnvironmentParam& param = *_environmentParam;
	// The result screen wins over a room or a mine, and the fade at the horizon applies when none
	// of them is lit.
	_light->intensity = param._resultLighting                        ? resultIntensity
						: param._roomLighting || param._mineLighting ? CalculateMainLightIntensity(_intensity, rates)
																	 : HorizonFade(angle);
}

// The light changes sides at each horizon, and fades so that nobody sees the shadows jump.
float SunLightControl::HorizonFade(float angle) const {
	// Degrees to the nearest multiple of 180. At 181 that is 1, which with a fade over 2 degrees
	// gives half the strength.
	const float fromHorizon = std::abs(angle - 180 * Round(angle / 180));
	return ShaderSmoothStep(0, LightFadeRotate, fromHorizon);
}
