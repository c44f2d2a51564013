#pragma once

#include "game/environment/weather/EasedAmount.h"
#include "masterdata/WeatherParam.h"

class EnvironmentParam;

namespace env {

// Lets the seasons' own sights come and go: petals, the summer's air, falling leaves and shooting stars.
class EnvironmentEffectController {
public:
	void Initialize(EnvironmentParam& env);
	void Update();

	// To the amounts of that row, within so many seconds.
	void ChangeWeather(WEATHERPARAM::Defs param, float changeTime);
	void EnterRoom(bool isBreakDown) { ChangeWeather(WEATHERPARAM::None, isBreakDown ? 0.5f : 0); }

private:
	WEATHERPARAM::Defs _currentWeather = WEATHERPARAM::None;
	EasedAmount _springAnim, _summerAnim, _authumnAnim, _shootingStarAnim;
};

} // namespace env
