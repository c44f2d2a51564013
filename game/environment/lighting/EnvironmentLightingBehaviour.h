#pragma once

#include "game/environment/lighting/LightingBase.h"

#include <memory>
#include <vector>

class CustomShaderParam;
class SunLightControl;
class WeatherEffectController;

// The lighting of a scene that shows the world. Each frame, after the sun has been drawn, it blends its settings
// by the time of day and the weather into the sky's shader values, the ambient light and the fog, and drives the
// weather's particles. Its object is the sun's pivot, and carries a CustomShaderBehaviour.
class EnvironmentLightingBehaviour : public LightingBase {
public:
	// The three colours of the ambient light.
	struct Ambient {
		Color sky, equator, ground;

		static Ambient OfScene(); // as it is now
		void Apply() const;

		static void Publish(Publisher& fields);
	};

	EnvironmentLightingBehaviour();
	~EnvironmentLightingBehaviour() override;

	// None in a scene without one.
	static Ref<EnvironmentLightingBehaviour> Instance() { return _instance; }

	Ref<SunLightControl> SunLightCtrl() const { return _sunLightControl; }
	void SetSunLightActive(bool active);
	Vector2 WindDirection() const { return _windDirection; }
	void DebugChangeFog(bool active);

	// The weather's particles fall around the player or around the camera.
	Ref<SceneObject> EffectGroup;
	void ChangeConstraintTargetToPlayer();
	void ChangeConstraintTargetToCamera();
	void ForceKillEffect();

	void OnCreate() override;
	void OnLateUpdate() override;
	void OnDestroy() override;
	static void Publish(Publisher& fields);

private:
	bool OnInitialized() override;
	void ChangeConstraintTargetImpl(Ref<SceneObject> target);

	void WriteTimeAndWeather(const WeatherRates& rates);
	void WriteMoonPhase();
	void WriteSky(const WeatherRates& rates);
	void WriteCloudsAndWind(const WeatherRates& rates);
	void WriteSunAndMoon(const WeatherRates& rates);
	void SetAmbientAndFog(const WeatherRates& rates);
	void WriteRimLight();
	void ApplySpecialLighting(const WeatherRates& rates);
	void ApplyRoomLighting(const WeatherRates& rates);
	void FixSun(Vector3 eulerAngles);

	static inline Ref<EnvironmentLightingBehaviour> _instance;

	bool _isTitle = false; // the title's, which has no player
	WeatherRates _localWeather;

	// The sky.
	ByWeather<TimeColors> _skyColor, _equatorColor, _groundColor;
	ByWeather<TimeFloats> _skyIntensity;
	TimeFloats _skyExponent1, _skyExponent2;
	ByWeather<TimeColors> _glowColor; // around the sun
	ByWeather<TimeFloats> _glowIntensity;
	ByWeather<float> _skyFogIntensity, _skyFogHeight;
	ByWeather<TimeColors> _cloud1Color, _cloud2Color, _cloud3Color;
	ByWeather<float> _cloudGlowIntensity;
	TimeColors _sunColor;
	TimeFloats _sunIntensity;
	ByWeather<TimeColors> _moonColor;
	ByWeather<TimeFloats> _moonIntensity;

	// Ambient light and fog.
	ByWeather<TimeColors> _skyAmbientColor, _equatorAmbientColor, _groundAmbientColor;
	Ambient _resultAmbient, _bustupAmbient, _roomNightAmbient, _mineAmbient;
	ByWeather<TimeColors> _fogColor;
	ByWeather<float> _fogDensity;

	// Wind.
	float maxCloudScrollSpeed = 0;
	Vector2 CloudScrollOriginalValue;
	Vector4 _cloudParams = {0.75f, 2, 0.25f, 0.5f}; // the pace of each layer of clouds
	float addMaxTreeScrollSpeed = 0;
	float minePowScrollSpeed = 1;

	Ref<SunLightControl> _sunLightControl;
	Ref<CustomShaderParam> _customShaderParam;
	std::vector<std::unique_ptr<WeatherEffectController>> _effectControllers;
	Vector2 _windDirection = {-1, 1};
	Vector2 CloudScroll;
	float TreeScroll = 0;
	float _windFelt = 0; // follows the wind's speed
	float offTheMoonRotateXOffset = 0;
};
