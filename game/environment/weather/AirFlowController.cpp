/*
 * Stores a wish for wind and streaks from each of two sources, and brings the outcome into the
 * environment's parameters. ChangeWeather and the height check each replace their own wish and
 * then leave the choice to CheckImpl. Initialize must come first, since it supplies the parameters
 * that are written.
 */
#include "game/environment/weather/AirFlowController.h"

#include "game/environment/EnvironmentParam.h"
#include "game/field/PartMapManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerManager.h"
#include "masterdata/AirFlowParam.h"

namespace env {

void AirFlowController::Initialize(EnvironmentParam& env) {
	_envParam = &env;
	_airFlowAnim.Bind(env._weatherAirFlowEffect);
	_curIndex = -1;
	_windSpeed = _airFlow = {};
}

void AirFlowController::Update() {
	// The height waits while the streaks are changing, so a climb during that time is noticed
	// afterwards.
	if (_airFlowAnim.IsActive()) {
		_airFlowAnim.Step();
	} else {
		CheckHeightWindSpeed();
	}
}

void AirFlowController::ChangeWeather(float windSpeed, float airFlow, float airFlowTime) {
	_windSpeed[Weather] = windSpeed;
	_airFlow[Weather] = airFlow;
	if (!PartMapManager::Instance()->IsFieldMap()) _windSpeed[Height] = _airFlow[Height] = 0;
	CheckImpl(airFlowTime);
}

void AirFlowController::CheckHeightWindSpeed() {
	constexpr float changeTime = 2;
	const Ref<SceneObject> player = PlayerManager::Instance()->PlayerObject();
	if (!player || !PartMapManager::Instance()->IsFieldMap()) return;
	const auto& bands = TableAccessor::AirFlowParam()->Item(AIRFLOWPARAM::Default).Wind;
	// hight is a band's upper edge: with edges 10, 20 and 30, a height of 15 gives band 1, and 35
	// stays in band 2, the last.
	int band = 0;
	while (band + 1 < int(bands.size()) && player->Position().y >= bands[band].hight) band++;
	if (std::exchange(_curIndex, band) == band) return;
	_windSpeed[Height] = bands[band].physics_wind;
	_airFlow[Height] = bands[band].air_flow;
	CheckImpl(changeTime);
}

void AirFlowController::CheckImpl(float airFlowTime) {
	const float airFlow = Max(_airFlow[Weather], _airFlow[Height]);
	const float wind = Max(_windSpeed[Weather], _windSpeed[Height]);
	const bool isThere = airFlow == _envParam->_weatherAirFlowEffect && wind == _envParam->_windSpeed;
	// While the streaks are changing, a matching amount may only be passed on the way to another
	// target, so the change is started anew.
	if (isThere && !_airFlowAnim.IsActive()) return;
	_envParam->_windSpeed = wind;
	_airFlowAnim.Start(airFlow, airFlowTime);
}

} // namespace env
