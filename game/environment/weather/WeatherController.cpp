/*
 * Turns rows of the weather table into eased amounts of light and particles, which are written
 * into EnvironmentParam, and sets the wind and the sounds to match. A new time zone or a new day
 * goes through ChangeWeatherCommon on the field and through ChangeWeatherInRoom elsewhere. These
 * only start the easing; Update moves it on, frame by frame. Initialize has to come first, since
 * it binds the amounts to the parameters that they drive.
 */
#include "game/environment/weather/WeatherController.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/lighting/EnvironmentLightingBehaviour.h"
#include "game/environment/weather/AirFlowController.h"
#include "game/environment/weather/ClimateAreaChecker.h"
#include "game/environment/weather/EnvironmentEffectController.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/scene/SceneChanger.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UITime.h"

namespace env {

namespace {

constexpr float NEW_DAY_CHANGE_TIME = 0.2f;
constexpr float TIME_ZONE_CHANGE_TIME = 1;
constexpr int LAST_HOUR_OF_NIGHT = 4; // the weather's time zone from 5:00 to 6:00

const WEATHERPARAM& Row(WEATHERPARAM::Defs param) { return TableAccessor::WeatherParam()->Item(param); }

const auto& ScheduleEntry(SUBAREATYPE::Defs subArea, int zone) {
	return TableAccessor::WeatherSchedule()->Item(EnvironmentUtil::GetWeatherSchedule(subArea, 0)).Schedule[zone];
}

SUBAREATYPE::Defs CurrentSubArea() { return EnvironmentManager::Instance()->ClimateAreaChecker().CurSubArea(); }
bool IsOutside() { return PartMapManager::Instance()->IsFieldMap(); }

}

void WeatherController::Kind::Start(float toLight, float toEffect, float seconds) {
	light.Start(toLight, seconds);
	effect.Start(toEffect, seconds);
}

void WeatherController::Kind::Step() {
	light.Step();
	effect.Step();
}

void WeatherController::Initialize(EnvironmentParam& env) {
	_envParam = &env;
	const auto bind = [](Kind& kind, float& light, float& effect) {
		kind.light.Bind(light);
		kind.effect.Bind(effect);
	};
	bind(_rain, env._weatherRain, env._weatherRainEffect);
	bind(_snow, env._weatherSnow, env._weatherSnowEffect);
	bind(_storm, env._weatherStorm, env._weatherStormEffect);
	bind(_snowStorm, env._weatherSnowStorm, env._weatherSnowStormEffect);
	bind(_starbloom, env._weatherStarbloom, env._weatherStarbloomEffect);
	_cloud.Bind(env._cloudAmount);

	// Written directly, so the first amounts aren't eased, and the first weather is set without a
	// notice.
	env._weatherRain = env._weatherSnow = 0;
	env._cloudAmount = 0.6f;
	_currentWeather = WEATHERID::Sunny;
}

void WeatherController::GoTitle() {
	// With None as the current row, the next real row isn't taken for a repeat, so its transition
	// and its sounds start again.
	_currentWeatherParam = WEATHERPARAM::None;
	LockUpdateTimeZone = false;
	LockPlayWeatherSe = false;
	StopWeatherSe();
}

// The frame

void WeatherController::Update() {
	// The lock holds back only the change of the hour; a transition that is under way still runs
	// to its end.
	if (!LockUpdateTimeZone) FollowTimeZone();
	if (!IsChanging()) return;
	for (Kind* kind : {&_storm, &_snowStorm, &_starbloom}) kind->Step();
	_cloud.Step();
	StepRainAndSnow();
}

void WeatherController::FollowTimeZone() {
	const int zone = EnvironmentUtil::GetWeatherTimeZone();
	if (zone == _curWeatherTimeZone) return;
	// Stored before the change is tried, so each zone starts it once. If LockWeather turns the
	// change down, it isn't tried again from here in the same zone.
	_curWeatherTimeZone = zone;
	if (IsOutside()) {
		ChangeWeatherCommon(CurrentSubArea(), zone, TIME_ZONE_CHANGE_TIME);
	} else {
		ChangeWeatherInRoom(CurrentSubArea());
		// Indoors the row is None from one hour to the next, so SetCurrent sends no notice. This
		// call tells the listeners of the new hour all the same, and on the first change to None
		// they hear it twice.
		CurrentWeatherParamChange(_currentWeatherParam);
	}
	const Ref<UITime> clock = UITime::OfField();
	if (clock && zone == LAST_HOUR_OF_NIGHT) clock->TimeZoneChange(TimeScheduleController::TimeZoneId::Night);
}

void WeatherController::StepRainAndSnow() {
	// Both are asked before either one steps, so the one that waits sets off in the frame after
	// the other has finished.
	const bool snowWaits = _order == Order::RainSnow && _rain.IsActive();
	const bool rainWaits = _order == Order::SnowRain && _snow.IsActive();
	if (!rainWaits) _rain.Step();
	if (!snowWaits) _snow.Step();
}

bool WeatherController::IsChanging() const {
	return _rain.IsActive() || _snow.IsActive() || _storm.IsActive() || _snowStorm.IsActive() ||
		   _starbloom.IsActive() || _cloud.IsActive();
}

// Today's weather

WEATHERID::Defs WeatherController::GetWeatherId() const {
	return GameInfo::Instance()->GetWeather(AREATYPE::Default, 0);
}

const WEATHERPARAM& WeatherController::GetWeatherParam() const {
	return Row(ScheduleEntry(CurrentSubArea(), int(EnvironmentManager::Instance()->TimeZone())).weather);
}

void WeatherController::DecideTodayWeatherImpl() {
	if (IsOutside()) {
		// The new day's change uses zone 0 whatever the clock says. _curWeatherTimeZone isn't
		// touched, so the next Update still compares the clock with the zone it knew before.
		ChangeWeatherCommon(CurrentSubArea(), 0, NEW_DAY_CHANGE_TIME);
	} else {
		ChangeWeatherInRoom(CurrentSubArea());
	}
}

// Changes

void WeatherController::AreaChanged(SUBAREATYPE::Defs subArea, float changeTime) {
	// Takes the zone over at once, or the next Update would see a new one and start a second
	// change with its own time of 1 second.
	_curWeatherTimeZone = EnvironmentUtil::GetWeatherTimeZone();
	ChangeWeatherCommon(subArea, _curWeatherTimeZone, changeTime);
}

void WeatherController::ChangeWeatherCommon(SUBAREATYPE::Defs subArea, int zone, float changeTime) {
	const auto& entry = ScheduleEntry(subArea, zone);
	// Only a negative time is replaced, and by each row's own, so weather and environment may take
	// different times. A time of 0 is kept.
	const auto timeOf = [&](WEATHERPARAM::Defs param) { return changeTime < 0 ? Row(param).change_time : changeTime; };
	ChangeWeather(entry.weather, timeOf(entry.weather));
	EnvironmentManager::Instance()->EnvEffect().ChangeWeather(entry.environment, timeOf(entry.environment));
}

void WeatherController::ChangeWeather(WEATHERPARAM::Defs param, float changeTime) {
	if (LockWeather) return;
	SetCurrent(Row(param).category);
	// The same row again starts nothing: a running transition keeps its pace and the sounds play
	// on.
	if (param == _currentWeatherParam) return;
	SetCurrent(param);

	const bool isTitle = scene::SceneChanger::Instance()->CurSceneType() == scene::SceneChanger::SceneType::Title;
	// Off the field the new row is recorded and announced to the listeners of the two notices, but
	// its transition and its sounds don't start. The title scene and the row None are the
	// exceptions.
	if (!IsOutside() && param != WEATHERPARAM::None && !isTitle) return;
	StartTransition(Row(param), changeTime);
	StartWeatherSe(param);
	AnnounceChange();
}

void WeatherController::StartTransition(const WEATHERPARAM& row, float changeTime) {
	// Judged by the light that is there now. If rain is at 0.8 and the new row has snow, the order
	// is RainSnow. With a changeTime of 4 the rain then gets 2 seconds to go and the snow 2
	// seconds to come, one after the other, while the cloud takes the whole 4.
	_order = row.snow > 0 && _envParam->_weatherRain > 0   ? Order::RainSnow
			 : row.rain > 0 && _envParam->_weatherSnow > 0 ? Order::SnowRain
														   : Order::Same;
	const float time = _order == Order::Same ? changeTime : changeTime * 0.5f;
	_rain.Start(row.rain, row.rain_eff, time);
	_snow.Start(row.snow, row.snow_eff, time);
	_storm.Start(row.storm, row.storm_eff, time);
	_snowStorm.Start(row.snow_storm, row.snow_storm_eff, time);
	_starbloom.Start(row.starbloom, row.starbloom_eff, time);
	_cloud.Start(row.cloud, changeTime);
	EnvironmentManager::Instance()->AirFlow().ChangeWeather(row.wind_speed, row.air_flow, time);
}

void WeatherController::ChangeWeatherInRoom(SUBAREATYPE::Defs subArea) {
	const WEATHERPARAM& row = Row(ScheduleEntry(subArea, 0).weather);
	SetCurrent(WEATHERID::Sunny);
	SetCurrent(WEATHERPARAM::None);
	// A RainSnow or SnowRain left from outdoors would make one of the two wait for the other.
	_order = Order::Same;
	_rain.Start(row.rain, 0, 0);
	_snow.Start(row.snow, 0, 0);
	_storm.Start(row.storm, 0, 0);
	_snowStorm.Start(row.snow_storm, 0, 0);
	_starbloom.Start(row.starbloom, 0, 0);
	_cloud.Start(row.cloud, 0);
	EnvironmentManager::Instance()->AirFlow().ChangeWeather(0, 0, 0);
	StopWeatherSe();
	AnnounceChange();
}

void WeatherController::EnterRoom() {
	SetCurrent(WEATHERID::Sunny);
	SetCurrent(WEATHERPARAM::None);
	// Only the particles' amounts are sent to 0. The light keeps its course, where
	// ChangeWeatherInRoom gives it new targets.
	for (Kind* kind : {&_rain, &_snow, &_storm, &_snowStorm, &_starbloom}) kind->effect.Start(0, 0);
	if (const auto lighting = EnvironmentLightingBehaviour::Instance()) lighting->ForceKillEffect();
	EnvironmentManager::Instance()->AirFlow().ChangeWeather(0, 0, 0);
	StopWeatherSe();
}

void WeatherController::SetCurrent(WEATHERID::Defs weather) {
	// The new value is stored before the notice goes out, so a listener that asks for the current
	// weather gets the new one. Setting the same value again sends nothing.
	if (std::exchange(_currentWeather, weather) != weather) CurrentWeatherChange(weather);
}

void WeatherController::SetCurrent(WEATHERPARAM::Defs param) {
	if (std::exchange(_currentWeatherParam, param) != param) CurrentWeatherParamChange(param);
}

void WeatherController::AnnounceChange() {
	ui::AutoTalkManager::Instance()->UpdateAutoTalkCondition();
	PartMapManager::Instance()->OnWeatherChanged();
}

// Wind and sounds

float WeatherController::GetWindSpeed() const { return _envParam->_windSpeed; }
void WeatherController::SetWindSpeed(float speed) { _envParam->_windSpeed = Clamp01(speed); }

void WeatherController::StartWeatherSe(WEATHERPARAM::Defs weatherParam) {
	// Returns before the stop, so under the lock the sounds that are playing go on.
	if (LockPlayWeatherSe) return;
	StopWeatherSe();
	const WEATHERPARAM& row = Row(weatherParam);
	if (row.sound_id != 0) _se = SoundManager::Instance()->PlaySe(row.sound_id);
	if (row.sound_id_2 != 0) _se2 = SoundManager::Instance()->PlaySe(row.sound_id_2);
}

void WeatherController::StopWeatherSe() {
	// Each handle is emptied as its sound is stopped, so a later stop can't reach a sound that has
	// already been given up.
	for (AudioHandle* sound : {&_se, &_se2}) std::exchange(*sound, {}).Stop();
}

} // namespace env
