/*
 * Leads four amounts of the environment's parameters to the values of a weather row. Initialize
 * ties each easing to its amount, ChangeWeather gives them their targets, and Update moves them on
 * frame by frame.
 */
#include "game/environment/weather/EnvironmentEffectController.h"

#include "game/environment/EnvironmentParam.h"
#include "game/masterdata/TableAccessor.h"

namespace env {

void EnvironmentEffectController::Initialize(EnvironmentParam& env) {
	_currentWeather = WEATHERPARAM::None;
	_springAnim.Bind(env._weatherSpringEffect);
	_summerAnim.Bind(env._weatherSummer);
	_authumnAnim.Bind(env._weatherAutumnEffect);
	_shootingStarAnim.Bind(env._weatherShootingStarEffect);
}

void EnvironmentEffectController::Update() {
	for (EasedAmount* amount : {&_springAnim, &_summerAnim, &_authumnAnim, &_shootingStarAnim}) amount->Step();
}

void EnvironmentEffectController::ChangeWeather(WEATHERPARAM::Defs param, float changeTime) {
	// The same row again is ignored, so a change under way keeps its pace whatever the new
	// changeTime.
	if (std::exchange(_currentWeather, param) == param) return;
	const WEATHERPARAM& row = TableAccessor::WeatherParam()->Item(param);
	_springAnim.Start(row.spring, changeTime);
	_summerAnim.Start(row.summer, changeTime);
	_authumnAnim.Start(row.authumn, changeTime);
	_shootingStarAnim.Start(row.shooting_star, changeTime);
}

} // namespace env
