#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Curve.h"

class ParticleSystem;

// How the particles of one kind of weather follow the wind. The curves are read at the wind's speed, 0 to 1;
// an empty one leaves that quality as the template has it.
struct WeatherEffectShape {
	Ref<ParticleSystem> particles; // the template; none: there is no effect of this kind
	Curve rate;                    // particles a second
	Curve xz, y;                   // metres a second, along the wind and upward
	Curve position;                // metres against the wind at which they begin
	Curve startLifetime;           // seconds

	static void Publish(Publisher& fields);
};

// What the sky is doing. Weather, wind and seasons write their amounts (0 to 1) into the environment manager's
// copy of this asset; lights and particles read them every frame.
class EnvironmentParam : public DataAsset {
public:
	// Lightings that take the place of the sky's, with the sun's Euler angles in each.
	bool _resultLighting = false;
	Vector3 _resultLighRotate;
	bool _bustupLight = false;
	bool _roomLighting = false;
	Vector3 _roomLighRotate;
	float _roomOnTime = 0.5f; // the share of the day after which rooms light their lamps
	bool _mineLighting = false;
	Vector3 _mineLighRotate;

	// Each weather has an amount for the light and one for its particles.
	float _weatherRain = 0, _weatherRainEffect = 0;
	float _weatherStorm = 0, _weatherStormEffect = 0;
	float _weatherSnow = 0, _weatherSnowEffect = 0;
	float _weatherSnowStorm = 0, _weatherSnowStormEffect = 0;
	float _weatherStarbloom = 0, _weatherStarbloomEffect = 0;
	float _weatherSpringEffect = 0;
	float _weatherSummer = 0;
	float _weatherAutumnEffect = 0;
	float _weatherShootingStarEffect = 0;
	float _weatherAirFlowEffect = 0;
	float _cloudAmount = 0.5f;

	WeatherEffectShape _rainEffect, _stormEffect, _snowEffect, _SnowStormEffect, _StarbloomEffect;
	WeatherEffectShape _SpringEffect, _AutumnEffect, _ShootingStarEffect, _AirFlowEffect;
	Curve _weatherSnowStormEffectCurve_EmissionIntensity;
	Curve _weatherAirFlowEffectCurve_SimulationSpeed;
	Curve _weatherAirFlowEffectCurve_StartSizeZ_Min, _weatherAirFlowEffectCurve_StartSizeZ_Max;

	float _windSpeed = 0.5f;
	Vector2 _home_WindDirection; // along x and z
	Vector3 _home_TreeWindPower; // how far the wind carries hanging fruit
	float _home_TreeScale = 0;

	// Where the evening's and the day's colours come in, as heights of the sun: 0 at midnight, 6 on the
	// horizon, 12 at noon. The calendar also reads them as hours.
	float _eveningStartTime = 5, _eveningEndTime = 7;
	float _morningStartTime = 7, _morningEndTime = 8;

	// The moon's phase, 0 to 1, and the shape of the shadow that it makes.
	float _offTheMoon = 0;
	Curve _offTheMoonRotationX_Offset;
	float _offTheMoonRotationY_BottomOffset = -3.5f;
	float _OffTheMoon_BottomWidth = 0.45f;
	float _OffTheMoon_BottomWidht_Offset = 0.42f;

	// Takes over the lightings and the amounts; templates, curves, times and the moon stay.
	void ResetParamByLoadedAssets(const EnvironmentParam& presetData);

	static void Publish(Publisher& fields);
};
