/*
 * Ties the names used in weather assets to members, and copies a preset's state over a live
 * object. The asset's Publish takes in the nine particle shapes as nested fields, each described
 * by the shape's own Publish. ResetParamByLoadedAssets works later, on finished objects, member by
 * member. The weather amounts and the lighting switches have no published name, so they begin with
 * the header's values and change only through code.
 */
#include "game/environment/EnvironmentParam.h"

#include "engine/picture/Particles.h"

DATA_ASSET(EnvironmentParam)

void WeatherEffectShape::Publish(Publisher& fields) {
	// A shape needs its template and its rate; the curves below may be left out and then stay
	// empty.
	fields.Required("particles", &WeatherEffectShape::particles);
	fields.Required("rate", &WeatherEffectShape::rate);
	fields.Optional("xz", &WeatherEffectShape::xz);
	fields.Optional("y", &WeatherEffectShape::y);
	fields.Optional("position", &WeatherEffectShape::position);
	fields.Optional("startLifetime", &WeatherEffectShape::startLifetime);
}

void EnvironmentParam::Publish(Publisher& fields) {
	using P = EnvironmentParam;
	fields.Optional("resultLighRotate", &P::_resultLighRotate);
	fields.Optional("roomLighRotate", &P::_roomLighRotate);
	fields.Optional("roomOnTime", &P::_roomOnTime);
	fields.Optional("mineLighRotate", &P::_mineLighRotate);

	fields.Optional("rainEffect", &P::_rainEffect);
	fields.Optional("stormEffect", &P::_stormEffect);
	fields.Optional("snowEffect", &P::_snowEffect);
	// The key and the member may be spelled differently, as here; it is the key that has to match
	// the assets.
	fields.Optional("snowStormEffect", &P::_SnowStormEffect);
	fields.Optional("starbloomEffect", &P::_StarbloomEffect);
	fields.Optional("springEffect", &P::_SpringEffect);
	fields.Optional("autumnEffect", &P::_AutumnEffect);
	fields.Optional("shootingStarEffect", &P::_ShootingStarEffect);
	fields.Optional("airFlowEffect", &P::_AirFlowEffect);
	fields.Optional("snowStormEmissionIntensity", &P::_weatherSnowStormEffectCurve_EmissionIntensity);
	fields.Optional("airFlowSimulationSpeed", &P::_weatherAirFlowEffectCurve_SimulationSpeed);
	fields.Optional("airFlowStartSizeMin", &P::_weatherAirFlowEffectCurve_StartSizeZ_Min);
	fields.Optional("airFlowStartSizeMax", &P::_weatherAirFlowEffectCurve_StartSizeZ_Max);

	fields.Optional("windSpeed", &P::_windSpeed);
	fields.Optional("windDirection", &P::_home_WindDirection);
	fields.Optional("treeWindPower", &P::_home_TreeWindPower);
	fields.Optional("treeScale", &P::_home_TreeScale);

	fields.Optional("eveningStartTime", &P::_eveningStartTime);
	fields.Optional("eveningEndTime", &P::_eveningEndTime);
	fields.Optional("morningStartTime", &P::_morningStartTime);
	fields.Optional("morningEndTime", &P::_morningEndTime);

	fields.Optional("offTheMoon", &P::_offTheMoon);
	fields.Optional("offTheMoonRotationXOffset", &P::_offTheMoonRotationX_Offset);
	fields.Optional("offTheMoonRotationYBottomOffset", &P::_offTheMoonRotationY_BottomOffset);
	fields.Optional("offTheMoonBottomWidth", &P::_OffTheMoon_BottomWidth);
	fields.Optional("offTheMoonBottomWidthOffset", &P::_OffTheMoon_BottomWidht_Offset);
}

void EnvironmentParam::ResetParamByLoadedAssets(const EnvironmentParam& presetData) {
	using P = EnvironmentParam;
	// Takes pointers to members of mixed types and assigns them one after another. A member that
	// is in none of the lists below keeps its value.
	const auto reset = [&](auto... members) { ((this->*members = presetData.*members), ...); };
	reset(&P::_resultLighting, &P::_resultLighRotate, &P::_bustupLight, &P::_roomLighting, &P::_roomLighRotate,
		  &P::_roomOnTime, &P::_mineLighting, &P::_mineLighRotate);
	reset(&P::_weatherRain, &P::_weatherRainEffect, &P::_weatherStorm, &P::_weatherStormEffect, &P::_weatherSnow,
		  &P::_weatherSnowEffect, &P::_weatherSnowStorm, &P::_weatherSnowStormEffect, &P::_weatherStarbloom,
		  &P::_weatherStarbloomEffect);
	// Wind speed and direction are taken over, but _home_TreeWindPower and _home_TreeScale stay. A
	// new weather amount has to join one of these lists, or its old value would outlive the reset.
	reset(&P::_weatherSpringEffect, &P::_weatherSummer, &P::_weatherAutumnEffect, &P::_weatherShootingStarEffect,
		  &P::_weatherAirFlowEffect, &P::_windSpeed, &P::_home_WindDirection, &P::_cloudAmount);
}
