#pragma once

#include "engine/assets/DataAsset.h"
#include "engine/base/Curve.h"
#include "game/environment/lighting/LightBlends.h"

// How things that ask for attention pulse: ripe crops, warnings, fences. Times are seconds.
class CustomShaderParam : public DataAsset {
public:
	float _animationResetTime = 1, _animationSpeed = 1, _fenceAnimationSpeed = 1;
	Curve _emphasisAnimationCurve_X, _emphasisAnimationCurve_Y; // width and height of the highlights
	Curve _emphasisIntensity, _emphasisIntensity_TP;
	float _warningAnimationResetTime = 1, _warningAnimationSpeed = 1;
	Curve _warningAnimationIntensity;
	ByWeather<float> _windFogColorRate; // how much the wind streaks the fog

	static void Publish(Publisher& fields);
};

// Runs those pulses, out of step with each other, and gives them to the shaders.
class CustomShaderBehaviour : public Component {
public:
	Ref<CustomShaderParam> Param() const { return _customShaderParam; }

	void OnCreate() override;
	void OnLateUpdate() override;
	static void Publish(Publisher& fields);

private:
	Ref<CustomShaderParam> _customShaderParam;
	float _cropTimer = 0, _warningTimer = 0, _tpTimer = 0, _fenceTimer = 0;
};
