/*
 * Keeps four timers running and turns each into values for shader globals by reading curves at the
 * timer's position. OnCreate gives three of the timers a head start, and OnLateUpdate then moves
 * each one on and writes its group of globals. The settings come from a CustomShaderParam, which
 * must be set before OnCreate runs. _windFogColorRate is only carried here;
 * EnvironmentLightingBehaviour reads it through Param().
 */
#include "game/environment/lighting/CustomShaderBehaviour.h"

#include "engine/base/Time.h"
#include "game/environment/lighting/ShaderGlobals.h"

DATA_ASSET(CustomShaderParam)
COMPONENT(CustomShaderBehaviour)

namespace {

// False in the frame in which the timer starts again.
bool Advance(float& timer, float resetTime) {
	timer += Time::Delta();
	// The reset time itself still counts as inside the round. With a reset time of 1, a timer at
	// 0.99 and a frame of 0.02 gives 1.01, so the timer goes to 0 and the surplus 0.01 is dropped.
	if (timer <= resetTime) return true;
	timer = 0;
	return false;
}

}

void CustomShaderParam::Publish(Publisher& fields) {
	fields.Required("animationResetTime", &CustomShaderParam::_animationResetTime);
	fields.Optional("animationSpeed", &CustomShaderParam::_animationSpeed);
	fields.Optional("fenceAnimationSpeed", &CustomShaderParam::_fenceAnimationSpeed);
	fields.Required("emphasisX", &CustomShaderParam::_emphasisAnimationCurve_X);
	fields.Required("emphasisY", &CustomShaderParam::_emphasisAnimationCurve_Y);
	fields.Required("emphasisIntensity", &CustomShaderParam::_emphasisIntensity);
	fields.Required("emphasisIntensityTP", &CustomShaderParam::_emphasisIntensity_TP);
	fields.Required("warningResetTime", &CustomShaderParam::_warningAnimationResetTime);
	fields.Optional("warningSpeed", &CustomShaderParam::_warningAnimationSpeed);
	fields.Required("warningIntensity", &CustomShaderParam::_warningAnimationIntensity);
	fields.Optional("windFogColorRate", &CustomShaderParam::_windFogColorRate);
}

void CustomShaderBehaviour::Publish(Publisher& fields) {
	fields.Required("param", &CustomShaderBehaviour::_customShaderParam);
}

void CustomShaderBehaviour::OnCreate() {
	const float round = _customShaderParam->_animationResetTime;
	// The fractions are below 1, so with a positive reset time each timer starts inside its round.
	// The warning timer has a reset time of its own and starts at 0.
	_cropTimer = round * 0.777f;
	_tpTimer = round * 0.555f;
	_fenceTimer = round * 0.222f;
}

void CustomShaderBehaviour::OnLateUpdate() {
	const CustomShaderParam& p = *_customShaderParam;
	// When Advance returns false nothing is written, so the globals keep the last frame's values.
	if (Advance(_cropTimer, p._animationResetTime)) {
		// Speed stretches the part of the curve that is read: a reset time of 2 at speed 0.5
		// covers 0 to 1 on the curve.
		const float at = _cropTimer * p._animationSpeed;
		SetGlobal<"_cropEmphasisAnimationCurve_X">(p._emphasisAnimationCurve_X.Evaluate(at));
		SetGlobal<"_cropEmphasisAnimationCurve_Y">(p._emphasisAnimationCurve_Y.Evaluate(at));
		SetGlobal<"_cropEmphasisIntensity">(p._emphasisIntensity.Evaluate(at));
	}
	if (Advance(_warningTimer, p._warningAnimationResetTime)) {
		SetGlobal<"_warningAnimationIntensity">(
			p._warningAnimationIntensity.Evaluate(_warningTimer * p._warningAnimationSpeed));
	}
	if (Advance(_tpTimer, p._animationResetTime)) {
		const float at = _tpTimer * p._animationSpeed;
		SetGlobal<"_cropEmphasisAnimationCurve_X_TP">(p._emphasisAnimationCurve_X.Evaluate(at));
		SetGlobal<"_cropEmphasisAnimationCurve_Y_TP">(p._emphasisAnimationCurve_Y.Evaluate(at));
		SetGlobal<"_cropemphasisIntensity_TP">(p._emphasisIntensity_TP.Evaluate(at));
	}
	if (Advance(_fenceTimer, p._animationResetTime)) {
		const float at = _fenceTimer * p._fenceAnimationSpeed;
		SetGlobal<"_fanceEmphasisAnimationCurve_X">(p._emphasisAnimationCurve_X.Evaluate(at));
		SetGlobal<"_fanceEmphasisAnimationCurve_Y">(p._emphasisAnimationCurve_Y.Evaluate(at));
		SetGlobal<"_fancEmphasisIntensity">(p._emphasisIntensity.Evaluate(at));
	}
}
