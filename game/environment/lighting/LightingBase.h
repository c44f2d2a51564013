#pragma once

#include "engine/world/Component.h"
#include "game/environment/lighting/LightBlends.h"

class EnvironmentParam;
class Light;

// Base of the components that follow the time of day. They read it from the height of the sun's pivot, as two
// weights: night turns into evening as the sun nears the horizon, and evening into day as it climbs.
class LightingBase : public Component {
public:
	float EveningRate() const { return _eveningRate; }
	float MorningRate() const { return _morningRate; }

	Color CalculateTimeColor(const TimeColors& colors) const;
	float CalculateTimeFloat(const TimeFloats& values) const;

protected:
	// Succeeds when the scene has a sun, the environment has its parameters, and OnInitialized agrees.
	void Initialize();
	// The same without a sun.
	void FruitWindAnimationInitialize();
	virtual bool OnInitialized() { return true; }

	void PreCalcTimeRate();
	// Takes the weights of the scene's lighting, which stay the clock's while a room's light has turned the sun.
	void TakeTimeRateOfScene();
	// Each weather's value at this time of day.
	ByWeather<Color> Now(const ByWeather<TimeColors>& colors) const;
	ByWeather<float> Now(const ByWeather<TimeFloats>& values) const;
	// How strong each weather is: the sky's own as they are now, the others as the scene has set them.
	WeatherRates CurrentWeatherRates(WeatherRates local = {}) const;

	static inline Ref<SceneObject> _sunTransform; // the pivot that turns once a day

	Ref<EnvironmentParam> _environmentParam;
	Ref<Light> _sunLight;
	float _eveningRate = 0;
	float _morningRate = 0;
	bool _isBeforeNoon = false;
	bool _initialized = false;
};
