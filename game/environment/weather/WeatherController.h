#pragma once

#include "engine/base/Notice.h"
#include "game/core/state/GameTime.h"
#include "game/environment/SeasonController.h"
#include "game/environment/weather/EasedAmount.h"
#include "game/services/sound/AudioHandle.h"
#include "masterdata/AreaType.h"
#include "masterdata/SubAreaType.h"
#include "masterdata/WEATHERID.h"
#include "masterdata/WeatherParam.h"

#include <array>

class EnvironmentParam;

namespace env {

// Makes the weather: rolls the forecast once a day, and turns today's entry into the amounts of rain, snow and
// cloud that light and particles show, with their wind and their sounds. Indoors the weather counts as fair.
class WeatherController {
public:
	// Rain and snow never fall together: one ends before the other begins.
	enum class Order { Same, RainSnow, SnowRain };

	void Initialize(EnvironmentParam& env);
	void Update();
	void GoTitle();

	// The weather as it is shown.
	WEATHERID::Defs CurrentWeather() const { return _currentWeather; }
	WEATHERPARAM::Defs CurrentWeatherParam() const { return _currentWeatherParam; }
	Notice<WEATHERID::Defs> CurrentWeatherChange;
	Notice<WEATHERPARAM::Defs> CurrentWeatherParamChange;
	bool IsChanging() const;
	// Today's weather outside, wherever the player is: its kind, and its row at this hour.
	WEATHERID::Defs GetWeatherId() const;
	const WEATHERPARAM& GetWeatherParam() const;

	// Moves the forecast on by a day, and shows the new day's weather.
	void DecideTodayWeather();
	// The date that the next roll is for. Its day counts from 1, and the 28th is day 0 of the next month.
	static DateInfo GetFeatureDate();
	static WEATHERID::Defs CalcWeather(AREATYPE::Defs areaTypeId, SeasonController::SeasonId season, int month,
									   int day);
	// Takes the weather that a script has fixed for that date; End when there is none.
	static WEATHERID::Defs CheckFixedWeather(uint32_t id, AREATYPE::Defs areaTypeId);

	// Times are seconds. A negative one stands for the row's own.
	static constexpr float OWN_TIME = -1;
	void ChangeWeather(WEATHERPARAM::Defs param, float changeTime);
	void ChangeWeatherCommon(SUBAREATYPE::Defs subArea, int zone, float changeTime = OWN_TIME);
	void AreaChanged(SUBAREATYPE::Defs subArea, float changeTime = OWN_TIME);
	void DecideTodayWeatherImpl();
	// Indoors the light follows the weather, while nothing falls, blows or sounds.
	void ChangeWeatherInRoom(SUBAREATYPE::Defs subArea);
	void EnterRoom();

	float GetWindSpeed() const;
	void SetWindSpeed(float speed);

	void StartWeatherSe() { StartWeatherSe(_currentWeatherParam); }
	void StartWeatherSe(WEATHERPARAM::Defs weatherParam);
	void StopWeatherSe();

	bool LockWeather = false;        // the weather doesn't change
	bool LockUpdateTimeZone = false; // the time zone doesn't change
	bool LockPlayWeatherSe = false;  // no new weather sounds are played

private:
	// One weather's share of the light, and its particles.
	struct Kind {
		EasedAmount light, effect;

		void Start(float toLight, float toEffect, float seconds);
		void Step();
		bool IsActive() const { return light.IsActive() || effect.IsActive(); }
	};

	void SetCurrent(WEATHERID::Defs weather);
	void SetCurrent(WEATHERPARAM::Defs param);
	void StartTransition(const WEATHERPARAM& row, float changeTime);
	void FollowTimeZone();
	void StepRainAndSnow();
	void AnnounceChange();

	EnvironmentParam* _envParam = nullptr;
	AudioHandle _se, _se2;
	WEATHERPARAM::Defs _currentWeatherParam = WEATHERPARAM::None;
	WEATHERID::Defs _currentWeather = WEATHERID::End;
	int _curWeatherTimeZone = 0;
	Kind _rain, _snow, _storm, _snowStorm, _starbloom;
	EasedAmount _cloud;
	Order _order = Order::Same;
};

} // namespace env
