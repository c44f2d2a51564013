#pragma once

#include "game/environment/lighting/LightingBase.h"

// The sun, which at night is the moon, and the timer of the day that it is drawn from. It stands below the
// pivot that it turns. The clock drives it; nothing moves it by itself.
class SunLightControl : public LightingBase {
public:
	// The timer counts seconds from 6:00, and starts again when it has passed the day's length.
	float TimeOfDay() const { return TimeOfDaySeconds; }
	float CurrentTime() const { return updateTimer; }
	float DayProgress() const { return _dayProgress; } // 0 to 1
	void Advance(float dt);
	void SetCurrentTime(float timer);
	void SetTimeOfDay(float seconds); // the timer starts again
	bool LockUpdateTime() const { return _lockTimeUpdate; }
	void SetLockUpdateTime(bool isLock) { _lockTimeUpdate = isLock; }

	// Turns and colours the light by the timer and the weather.
	void UpdateLightTransform();
	bool IsDrawnInThisFrame() const;
	Ref<Light> SunLight() const { return _light; }
	Color GetWetherLightColor() const { return _weatherLightColor; }
	Color GetSunLightColor() const;

	// What the lightings that take the sky's place make of the sun.
	float RoomLighRate = 1;
	Color RoomLightColor = Color::White;
	Color MineLightColor = Color::White;
	Color ResultLightColor = Color::White;

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	float HorizonFade(float angle) const;

	float TimeOfDaySeconds = 30;
	float updateTimer = 0;
	float _dayProgress = 0;
	bool _lockTimeUpdate = false;

	// Degrees: how far the sun is ahead of the clock, over how many it fades at the horizon, and how far its
	// light is turned away from its course.
	float rotateXAdjustment = 0;
	float LightFadeRotate = 2;
	float Shade_ControlRotateY = 20;
	ByWeather<TimeColors> _lightColor;
	ByWeather<float> _intensity; // in the local weathers
	float resultIntensity = 1;
	WeatherRates _localWeather;

	Ref<Light> _light;
	Color _weatherLightColor;
	int _drawnFrame = -1;
};
