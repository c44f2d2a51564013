/*
 * Turns the time of day and the strengths of the weathers into shader globals, ambient light and
 * fog. OnCreate finds the sun's control and the pulse settings, and registers this object with
 * EnvironmentManager if it was initialized; OnLateUpdate then does the work of each frame. It
 * reads the sun's pivot first, writes sky, clouds, wind, sun and moon, and then sets the ambient
 * light, from which the rim light is worked out. Lightings for rooms, mines, portraits and results
 * come last, because they overwrite what the sky has set. CloudScroll, TreeScroll and _windFelt
 * carry over between frames.
 */
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"

#include "engine/base/Time.h"
#include "engine/picture/Atmosphere.h"
#include "engine/picture/Camera.h"
#include "engine/picture/Light.h"
#include "engine/picture/Properties.h"
#include "engine/picture/shapes/ColorSlots.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/CustomShaderBehaviour.h"
#include "game/environment/lighting/ShaderGlobals.h"
#include "game/environment/lighting/SunLightControl.h"
#include "game/environment/weather/WeatherEffectController.h"
#include "game/player/PlayerManager.h"
#include "game/player/camera/CameraManager.h"

COMPONENT(EnvironmentLightingBehaviour)

static Vector3 AsVector3(Vector2 v) { return {v.x, v.y, 0}; }

EnvironmentLightingBehaviour::Ambient EnvironmentLightingBehaviour::Ambient::OfScene() {
	// The colours are copied out, so the result stays as it was when the scene's light changes;
	// the pause lighting relies on this to put them back.
	const Atmosphere& air = Atmosphere::Current();
	return {air.ambientSky, air.ambientEquator, air.ambientGround};
}

void EnvironmentLightingBehaviour::Ambient::Apply() const {
	Atmosphere& air = Atmosphere::Current();
	air.ambientSky = sky;
	air.ambientEquator = equator;
	air.ambientGround = ground;
}

void EnvironmentLightingBehaviour::Ambient::Publish(Publisher& fields) {
	fields.Required("sky", &Ambient::sky);
	fields.Required("equator", &Ambient::equator);
	fields.Required("ground", &Ambient::ground);
}

void EnvironmentLightingBehaviour::Publish(Publisher& fields) {
	using Rig = EnvironmentLightingBehaviour;
	fields.Optional("isTitle", &Rig::_isTitle);
	fields.Optional("effectGroup", &Rig::EffectGroup);
	fields.Optional("localWeather", &Rig::_localWeather);

	fields.Required("skyColor", &Rig::_skyColor);
	fields.Required("equatorColor", &Rig::_equatorColor);
	fields.Required("groundColor", &Rig::_groundColor);
	fields.Required("skyIntensity", &Rig::_skyIntensity);
	fields.Required("skyExponent1", &Rig::_skyExponent1);
	fields.Required("skyExponent2", &Rig::_skyExponent2);
	fields.Required("glowColor", &Rig::_glowColor);
	fields.Required("glowIntensity", &Rig::_glowIntensity);
	fields.Required("skyFogIntensity", &Rig::_skyFogIntensity);
	fields.Required("skyFogHeight", &Rig::_skyFogHeight);
	fields.Required("cloud1Color", &Rig::_cloud1Color);
	fields.Required("cloud2Color", &Rig::_cloud2Color);
	fields.Required("cloud3Color", &Rig::_cloud3Color);
	fields.Required("cloudGlowIntensity", &Rig::_cloudGlowIntensity);
	fields.Required("sunColor", &Rig::_sunColor);
	fields.Required("sunIntensity", &Rig::_sunIntensity);
	fields.Required("moonColor", &Rig::_moonColor);
	fields.Required("moonIntensity", &Rig::_moonIntensity);

	fields.Required("skyAmbientColor", &Rig::_skyAmbientColor);
	fields.Required("equatorAmbientColor", &Rig::_equatorAmbientColor);
	fields.Required("groundAmbientColor", &Rig::_groundAmbientColor);
	fields.Required("resultAmbient", &Rig::_resultAmbient);
	fields.Required("bustupAmbient", &Rig::_bustupAmbient);
	fields.Required("roomNightAmbient", &Rig::_roomNightAmbient);
	fields.Required("mineAmbient", &Rig::_mineAmbient);
	fields.Required("fogColor", &Rig::_fogColor);
	fields.Required("fogDensity", &Rig::_fogDensity);

	fields.Optional("maxCloudScrollSpeed", &Rig::maxCloudScrollSpeed);
	fields.Optional("cloudScrollOriginalValue", &Rig::CloudScrollOriginalValue);
	fields.Optional("cloudParams", &Rig::_cloudParams);
	fields.Optional("addMaxTreeScrollSpeed", &Rig::addMaxTreeScrollSpeed);
	fields.Optional("minePowScrollSpeed", &Rig::minePowScrollSpeed);
}

// Life

EnvironmentLightingBehaviour::EnvironmentLightingBehaviour() = default;
EnvironmentLightingBehaviour::~EnvironmentLightingBehaviour() = default;

void EnvironmentLightingBehaviour::OnCreate() {
	_instance = this;
	_sunTransform = &Host();
	_sunLightControl = Host().GetBelow<SunLightControl>();
	// The CustomShaderBehaviour must sit on this same object, and its settings must be there
	// already, since SetAmbientAndFog reads them in each frame.
	_customShaderParam = Host().Get<CustomShaderBehaviour>()->Param();
	Atmosphere::Current().fog = false; // a scene that wants it has its atmosphere after the lighting
	CloudScroll = CloudScrollOriginalValue;
	Initialize();
	// An object that failed to initialize stays unregistered, and OnLateUpdate skips it as well.
	if (_initialized) EnvironmentManager::Instance()->LightingCtrl = this;
}

bool EnvironmentLightingBehaviour::OnInitialized() {
	_effectControllers = WeatherEffectController::CreateAll(*_environmentParam, EffectGroup);
	// Starting at the present wind keeps the trees from working up from 0 when a scene opens.
	_windFelt = _environmentParam->_windSpeed;
	return true;
}

void EnvironmentLightingBehaviour::OnDestroy() {
	ForceKillEffect();
	// With this cleared, OnLateUpdate returns before it touches the sun or the controllers.
	_initialized = false;
}

void EnvironmentLightingBehaviour::SetSunLightActive(bool active) {
	// This switches the light's object below the pivot, not the pivot itself, which carries this
	// component.
	if (_sunLightControl) _sunLightControl->Host().SetActive(active);
}

void EnvironmentLightingBehaviour::DebugChangeFog(bool active) { Atmosphere::Current().fog = active; }

// Particles

void EnvironmentLightingBehaviour::ChangeConstraintTargetToPlayer() {
	ChangeConstraintTargetImpl(PlayerManager::Instance()->PlayerTransform());
}

void EnvironmentLightingBehaviour::ChangeConstraintTargetToCamera() {
	// Without a main camera the particles keep the target that they have.
	if (const Ref<Camera> camera = CameraManager::Instance()->MainCamera()) ChangeConstraintTargetImpl(&camera->Host());
}

void EnvironmentLightingBehaviour::ChangeConstraintTargetImpl(Ref<SceneObject> target) {
	if (!target) return;
	for (const auto& controller : _effectControllers) controller->ChangeConstraintTarget(target);
}

void EnvironmentLightingBehaviour::ForceKillEffect() {
	for (const auto& controller : _effectControllers) controller->ForceKill();
}

// The frame

void EnvironmentLightingBehaviour::OnLateUpdate() {
	// Outside the title nothing is written until there is a player. On the title PlayerManager
	// isn't asked at all.
	if (!_initialized || (!_isTitle && !PlayerManager::Instance()->PlayerObject())) return;
	// On the title and below a menu no clock draws the sun, and a room's lighting must start from a fresh one.
	if (!_sunLightControl->IsDrawnInThisFrame()) _sunLightControl->UpdateLightTransform();
	PreCalcTimeRate();
	const WeatherRates rates = CurrentWeatherRates(_localWeather);
	// The direction must be set before the writes below, as the shader global, the cloud scroll
	// and the particle controllers all use it in this frame.
	_windDirection = _environmentParam->_home_WindDirection;

	// This and WriteMoonPhase read the pivot's rotation, so they must run before
	// ApplySpecialLighting can turn it to a fixed angle.
	WriteTimeAndWeather(rates);
	WriteMoonPhase();
	WriteSky(rates);
	WriteCloudsAndWind(rates);
	WriteSunAndMoon(rates);
	SetAmbientAndFog(rates);
	for (const auto& controller : _effectControllers) controller->Update(_windDirection);
	// The rim light reads back the ambient colours, so it must follow SetAmbientAndFog. As it
	// comes before the special lightings, it follows the sky's ambient light even in a room or a
	// mine.
	WriteRimLight();
	ApplySpecialLighting(rates);
}

void EnvironmentLightingBehaviour::WriteTimeAndWeather(const WeatherRates& rates) {
	SetGlobal<"_unScaleTime">(float(Time::UnscaledNow()));
	SetGlobal<"_windDirection">(AsVector3(_windDirection));
	SetGlobal<"_windSpeed">(_environmentParam->_windSpeed);
	SetGlobal<"_eveningRate">(_eveningRate);
	SetGlobal<"_morningRate">(_morningRate);
	SetGlobal<"_Sun_Direction">(_sunTransform->Forward());
	SetGlobal<"_dayProgress">(_sunLightControl->DayProgress());

	SetGlobal<"_weatherRain">(rates.rain);
	SetGlobal<"_weatherStorm">(rates.storm);
	SetGlobal<"_weatherSnow">(rates.snow);
	SetGlobal<"_weatherSnowStorm">(rates.snowStorm);
	SetGlobal<"_weatherBlizzard">(rates.blizzard);
	SetGlobal<"_weatherDesert">(rates.desert);
	SetGlobal<"_weatherDesertDust">(rates.desertDust);
	SetGlobal<"_weatherSandStorm">(rates.sandStorm);
	SetGlobal<"_weatherStarbloom">(rates.starbloom);
	SetGlobal<"_cloudAmount">(_environmentParam->_cloudAmount);
	SetGlobal<"_weatherVolcanoOutside">(rates.volcanoOutSide);

	// Windows light up at dusk and under dark clouds, and rain wets what stands outside.
	const float dusk = 1 - ShaderSmoothStep(0.05f, 0.3f, _morningRate);
	// Causes add up, and the clamp keeps the sum within 0 to 1. In full day, rain at 0.5 gives
	// 0.275 and a full storm 0.85; dusk at 0.5 with full rain would be 1.05 and becomes 1.
	SetGlobal<"_lampRate">(Clamp01(dusk + 0.55f * (rates.rain + rates.snowStorm) + 0.85f * rates.storm));
	ColorSlots::SetWetness(Clamp01(rates.rain + rates.storm));
}

// The sky cuts the phase out of the moon with a second disc, which swings aside and back twice in a month.
void EnvironmentLightingBehaviour::WriteMoonPhase() {
	const EnvironmentParam& param = *_environmentParam;
	const float phase = param._offTheMoon;
	const Vector3 sun = _sunTransform->EulerAngles();
	float yOffset = param._offTheMoonRotationY_BottomOffset;
	// A phase above 1 skips the swing: the Y offset is then used in full, and the X offset keeps
	// its value from an earlier frame.
	if (phase <= 1) {
		// The upper end of a quarter still belongs to it: 0.25 gives quarter 0 and 0.3 gives
		// quarter 1. The clamp brings phase 0, which would give -1, into quarter 0.
		const int quarter = Clamp(CeilToInt(phase * 4) - 1, 0, 3);
		const float along = ShaderSmoothStep(float(quarter) * 0.25f, float(quarter + 1) * 0.25f, phase);
		// Even quarters run from 0 to 1 and odd ones from -1 to 0. So phase 0.125 gives 0.5, 0.25
		// gives 1 and 0.375 gives -0.5: just after 0.25 and 0.75 the disc changes to the opposite
		// side.
		const float swing = quarter % 2 == 0 ? along : along - 1;
		// The rate is 1 at an X angle of 270 and falls to 0 at 360, with 0.5 at 315. Angles below
		// 270 give 0, so they all use the start of the offset curve.
		const float topRate = sun.x < 270 ? 0 : 1 - ShaderSmoothStep(270, 360, sun.x);
		offTheMoonRotateXOffset = param._offTheMoonRotationX_Offset.Evaluate(topRate) * swing;
		yOffset *= swing;
	}
	SetGlobal<"_offTheMoonDirection">(Quaternion::Euler(sun + Vector3{offTheMoonRotateXOffset, yOffset, 0}) *
									  Vector3::Forward);

	// Two triangles: the rate is 0 at phases 0, 0.5 and 1, and 1 at 0.25 and 0.75. At 0.6 the
	// first two ramps cancel out and the third gives about 0.4. The small gaps between the ramps'
	// ends keep each ramp from starting before the last one is full.
	const float rate = ShaderSmoothStep(0, 0.25f, phase) - ShaderSmoothStep(0.25001f, 0.5f, phase) +
					   ShaderSmoothStep(0.5001f, 0.75f, phase) - ShaderSmoothStep(0.75001f, 1, phase);
	const float width = param._OffTheMoon_BottomWidth;
	SetGlobal<"_offTheMoonOffsetRate">(rate);
	SetGlobal<"_offTheMoonWidth">(SmoothStep(width, width + param._OffTheMoon_BottomWidht_Offset, rate));
	// These two are switches rather than blends. They turn from 0 to 1 just after 0.25 and 0.75,
	// at the same phases at which the swing changes sides, so the thresholds here and above must
	// move together.
	SetGlobal<"_offTheMoonBlendRate1">(ShaderSmoothStep(0.25f, 0.25001f, phase));
	SetGlobal<"_offTheMoonBlendRate2">(ShaderSmoothStep(0.75f, 0.75001f, phase));
}

void EnvironmentLightingBehaviour::WriteSky(const WeatherRates& rates) {
	SetGlobal<"_skyTopColor">(CalculateWeatherSkyColor(Now(_skyColor), rates));
	SetGlobal<"_skyEquatorColor">(CalculateWeatherSkyColor(Now(_equatorColor), rates));
	SetGlobal<"_skyGroundColor">(CalculateWeatherSkyColor(Now(_groundColor), rates));
	SetGlobal<"_skyIntensity">(CalculateWeatherSkyFloat(Now(_skyIntensity), rates));
	// The exponents have no values by weather, so they follow the time of day alone.
	SetGlobal<"_skyExponent1">(CalculateTimeFloat(_skyExponent1));
	SetGlobal<"_skyExponent2">(CalculateTimeFloat(_skyExponent2));
	SetGlobal<"_glowSkyIntensity">(CalculateGlowWeatherFloat(Now(_glowIntensity), rates));
	SetGlobal<"_skyFogIntensity">(CalculateWeatherSkyFogFloat(_skyFogIntensity, rates));
	SetGlobal<"_skyFogHeight">(CalculateWeatherSkyFogFloat(_skyFogHeight, rates));
}

void EnvironmentLightingBehaviour::WriteCloudsAndWind(const WeatherRates& rates) {
	const float wind = _environmentParam->_windSpeed;
	// The offset is added up frame by frame instead of being worked out from the total time, so a
	// change of wind alters the clouds' pace without making them jump. It runs against the wind's
	// direction.
	CloudScroll -= _windDirection * (wind * maxCloudScrollSpeed * Time::Delta());
	// The layers share one offset and differ only by their factor. With the default factors the
	// second layer covers eight times the distance of the third, 2 against 0.25.
	SetGlobal<"_cloudScroll1">(AsVector3(CloudScroll * _cloudParams.x));
	SetGlobal<"_cloudScroll2">(AsVector3(CloudScroll * _cloudParams.y));
	SetGlobal<"_cloudScroll3">(AsVector3(CloudScroll * _cloudParams.z));
	SetGlobal<"_cloudScroll4">(AsVector3(CloudScroll * _cloudParams.w));

	SetGlobal<"_glowCloudIntensity">(CalculateWeatherFloat(_cloudGlowIntensity, rates));
	SetGlobal<"_cloudColor1">(CalculateWeatherCloudColor(Now(_cloud1Color), rates));
	SetGlobal<"_cloudColor2">(CalculateWeatherCloudColor(Now(_cloud2Color), rates));
	SetGlobal<"_cloudColor3">(CalculateWeatherCloudColor(Now(_cloud3Color), rates));

	TreeScroll += wind * Time::Delta() + std::pow(wind, minePowScrollSpeed) * addMaxTreeScrollSpeed;
	SetGlobal<"_treeScroll">(TreeScroll);
	// A new weather's wind is there at once, but trees don't jump.
	_windFelt = MoveTowards(_windFelt, wind, Time::Delta() * 0.4f);
	// This value nears the real wind by at most 0.4 per second, so a change from 1 to 3 takes five
	// seconds. _windSpeed, in contrast, is passed on at once.
	SetGlobal<"_windFelt">(_windFelt);
}

void EnvironmentLightingBehaviour::WriteSunAndMoon(const WeatherRates& rates) {
	// The sun's colour and strength change with the time only, while the glow and the moon also
	// take the weather into account.
	SetGlobal<"_sunColor">(CalculateTimeColor(_sunColor));
	SetGlobal<"_sunIntensity">(CalculateTimeFloat(_sunIntensity));
	SetGlobal<"_glowColor">(CalculateWeatherGlowColor(Now(_glowColor), rates));
	SetGlobal<"_moonColor">(CalculateWeatherMoonColor(Now(_moonColor), rates));
	SetGlobal<"_moonIntensity">(CalculateTimeMoonFloat(Now(_moonIntensity), rates));
}

void EnvironmentLightingBehaviour::SetAmbientAndFog(const WeatherRates& rates) {
	const Ambient ambient = {CalculateAmbientWeatherColor(Now(_skyAmbientColor), rates),
							 CalculateAmbientWeatherColor(Now(_equatorAmbientColor), rates),
							 CalculateAmbientWeatherColor(Now(_groundAmbientColor), rates)};
	ambient.Apply();
	Atmosphere& air = Atmosphere::Current();
	air.fogColor = CalculateWetherFogColor(Now(_fogColor), rates);
	const float density = CalculateWeatherFogFloat(_fogDensity, rates);
	// Rooms and mines get no fog from the atmosphere, but the shader global below still receives
	// the weather's density.
	air.fogDensity = _environmentParam->_roomLighting || _environmentParam->_mineLighting ? 0 : density;
	SetGlobal<"_weatherFogDensity">(density);
	SetGlobal<"_windFogColorRate">(CalculateWindEffectWeatherFogFloat(_customShaderParam->_windFogColorRate, rates));
}

void EnvironmentLightingBehaviour::WriteRimLight() {
	const Atmosphere& air = Atmosphere::Current();
	const Color all =
		_sunLightControl->GetWetherLightColor() + (air.ambientSky + air.ambientEquator + air.ambientGround) / 3;
	// The weights add up to 1 and each channel is clamped before it is weighed, so the rate stays
	// within 0 to 1. A sum of (1.4, 0.5, 0) gives 0.299 + 0.2935 = 0.5925.
	SetGlobal<"_rimLightRate">(0.299f * Clamp01(all.r) + 0.587f * Clamp01(all.g) + 0.114f * Clamp01(all.b));
}

// Lightings that take the sky's place; a later one wins

void EnvironmentLightingBehaviour::ApplySpecialLighting(const WeatherRates& rates) {
	const EnvironmentParam& param = *_environmentParam;
	const Ref<Light> sun = _sunLightControl->SunLight();
	// Without a sun light even the ambient colours of the special lightings are left out, and the
	// sky's stay.
	if (!sun) return;
	// Room and mine exclude each other, and the room wins if both are set.
	if (param._roomLighting) {
		ApplyRoomLighting(rates);
	} else if (param._mineLighting) {
		FixSun(param._mineLighRotate);
		sun->color = _sunLightControl->MineLightColor;
		sun->intensity = 1;
		_mineAmbient.Apply();
	}
	// A portrait replaces the ambient light alone and leaves the sun as the room, mine or sky has
	// set it.
	if (param._bustupLight) _bustupAmbient.Apply();
	// Results come last, so their angle, colour and ambient light replace those of a room, mine or
	// portrait.
	if (param._resultLighting) {
		FixSun(param._resultLighRotate);
		sun->color = _sunLightControl->ResultLightColor;
		_resultAmbient.Apply();
	}
}

// A room has a share of the daylight, until late hours or bad weather light its lamps.
void EnvironmentLightingBehaviour::ApplyRoomLighting(const WeatherRates& rates) {
	const SunLightControl& control = *_sunLightControl;
	Light& sun = *control.SunLight();
	FixSun(_environmentParam->_roomLighRotate);
	// Any strength above 0 is enough, so the lamps come on as soon as one of these weathers begins
	// to blend in. Local weathers such as the blizzard don't count.
	const bool isOvercast = rates.rain > 0 || rates.storm > 0 || rates.snow > 0 || rates.snowStorm > 0;
	if (isOvercast || control.DayProgress() > _environmentParam->_roomOnTime) {
		sun.color = control.RoomLightColor;
		_roomNightAmbient.Apply();
	} else {
		// By day only the sun's colour changes, and the ambient light stays as SetAmbientAndFog
		// left it. The alpha is put back to 1, whatever the rate makes of it.
		sun.color = (control.GetWetherLightColor() * control.RoomLighRate).WithAlpha(1);
	}
}

void EnvironmentLightingBehaviour::FixSun(Vector3 eulerAngles) {
	// The pivot takes the whole rotation. The light's own object is set to no rotation of its own,
	// which would otherwise be added to these angles.
	_sunTransform->SetEulerAngles(eulerAngles);
	_sunLightControl->Host().SetLocalRotation(Quaternion::Identity);
}
