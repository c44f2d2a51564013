/*
 * Reduces the time of day to two weights and blends values set for night, evening and morning by
 * them. One of the two initialisers has to run first, because PreCalcTimeRate and
 * CurrentWeatherRates go through _environmentParam. The weights come either from PreCalcTimeRate,
 * which reads the shared sun pivot, or from TakeTimeRateOfScene, which copies them. The Calculate
 * methods and Now then work with whatever was stored last.
 */
#include "game/environment/lighting/LightingBase.h"

#include "engine/picture/Light.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"

namespace {

Ref<EnvironmentParam> GetEnvironmentParam() {
	const auto environment = EnvironmentManager::Instance();
	return environment ? &environment->EnvironmentParam() : nullptr;
}

// The sun of the object's own scene, or else of the active one.
Ref<Light> SunOf(const SceneObject& object) {
	const Ref<SceneObject> own = object.GetScene()->Sun();
	const Ref<SceneObject> sun = own ? own : Scene::Active()->Sun();
	return sun ? sun->Get<Light>() : nullptr;
}

}

void LightingBase::Initialize() {
	_environmentParam = GetEnvironmentParam();
	_sunLight = SunOf(Host());
	// OnInitialized comes last and runs only when both others are found, so an override may use
	// the sun and the parameters.
	_initialized = _sunLight && _environmentParam && OnInitialized();
}

void LightingBase::FruitWindAnimationInitialize() {
	_environmentParam = GetEnvironmentParam();
	_initialized = _environmentParam && OnInitialized();
}

void LightingBase::PreCalcTimeRate() {
	constexpr float twelfth = 1 / 12.0f;
	const EnvironmentParam& param = *_environmentParam;
	// 0 with the sun straight below, 0.5 at the horizon, 1 overhead. The times are divided by 12
	// to fit this scale: a 6 becomes 0.5, the horizon.
	const float height = (1 - _sunTransform->Forward().y) * 0.5f;
	_eveningRate = ShaderSmoothStep(param._eveningStartTime * twelfth, param._eveningEndTime * twelfth, height);
	_morningRate = ShaderSmoothStep(param._morningStartTime * twelfth, param._morningEndTime * twelfth, height);
	_isBeforeNoon = (_sunTransform->LocalRotation() * Vector3::Forward).x < 0;
}

void LightingBase::TakeTimeRateOfScene() {
	const LightingBase* scene = EnvironmentLightingBehaviour::Instance().Get();
	// Without the scene's lighting the last weights stay.
	if (!scene) return;
	_eveningRate = scene->_eveningRate;
	_morningRate = scene->_morningRate;
	_isBeforeNoon = scene->_isBeforeNoon;
}

Color LightingBase::CalculateTimeColor(const TimeColors& colors) const {
	// A clear dawn counts as unset, and evening then serves before noon too.
	const Color twilight = _isBeforeNoon && colors.dawn != Color::Clear ? colors.dawn : colors.evening;
	// Morning is blended in last, so at a morning weight of 1 the other two colours drop out.
	return Lerp(Lerp(colors.night, twilight, _eveningRate), colors.morning, _morningRate);
}

float LightingBase::CalculateTimeFloat(const TimeFloats& values) const {
	return Lerp(Lerp(values.night, values.evening, _eveningRate), values.morning, _morningRate);
}

ByWeather<Color> LightingBase::Now(const ByWeather<TimeColors>& colors) const {
	return colors.Map([&](const TimeColors& ofWeather) { return CalculateTimeColor(ofWeather); });
}

ByWeather<float> LightingBase::Now(const ByWeather<TimeFloats>& values) const {
	return values.Map([&](const TimeFloats& ofWeather) { return CalculateTimeFloat(ofWeather); });
}

WeatherRates LightingBase::CurrentWeatherRates(WeatherRates local) const {
	const EnvironmentParam& param = *_environmentParam;
	// These five are overwritten; any other weight passes through from the caller.
	local.rain = param._weatherRain;
	local.storm = param._weatherStorm;
	local.snow = param._weatherSnow;
	local.snowStorm = param._weatherSnowStorm;
	local.starbloom = param._weatherStarbloom;
	return local;
}
