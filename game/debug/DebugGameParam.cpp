/*
 * Copies a developer's settings out of the running game into one asset and puts them back later.
 * Saving reads the live switches from their owners and takes over the choices recorded through the
 * setters; loading writes both back. The two static entries reach the same loaded asset, which
 * holds the saved state between the calls.
 */
#include "game/debug/DebugGameParam.h"

#include "engine/assets/Assets.h"
#include "game/core/state/GameInfo.h"
#include "game/debug/DebugRoot.h"
#include "game/debug/pages/DebugPageUtil.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/weather/WeatherController.h"
#include "game/gimmick/GimmickManager.h"
#include "game/player/Player.h"
#include "game/player/PlayerInfo.h"

DATA_ASSET(DebugGameParam)
void DebugGameParam::Publish(Publisher& param) {
	param.Optional("ignoreBreakDown", &DebugGameParam::_ignoreBreakDown);
	param.Optional("lockWeather", &DebugGameParam::_lockWeather);
	param.Optional("lockTime", &DebugGameParam::_lockTime);
	param.Optional("isDipsDebugInfo", &DebugGameParam::_isDipsDebugInfo);
}

namespace {

// Stays loaded, and with it what was saved.
Ref<DebugGameParam> Loaded() { return Assets::LoadNow<DebugGameParam>("Prefab/DebugGameParam"); }

}

void DebugGameParam::SaveDebugParam() {
	if (const auto param = Loaded()) param->SaveDebugParamImpl();
}

void DebugGameParam::LoadDebugParam() {
	if (const auto param = Loaded()) param->LoadDebugParamImpl();
}

void DebugGameParam::SaveDebugParamImpl() {
	const auto environment = EnvironmentManager::Instance();
	_ignoreBreakDown = GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown;
	_lockWeather = environment->Weather().LockWeather;
	_lockTime = environment->TimeSchedule().LockUpdateTime();
	_isDipsDebugInfo = DebugRoot::Instance()->IsDispInfo();
	// A choice that was never made stays empty here, and loading then skips that setting.
	_saved = _chosen;
	// Without a player, the figures of the last save stay as they are.
	if (const auto player = debug::Player()) player->SetupDebugParam(_dbgPlayerParam.emplace());
}

void DebugGameParam::LoadDebugParamImpl() {
	GameInfo::Instance()->PlayerInfo().DEBUG_IgnoreBreakDown = _ignoreBreakDown;
	DebugRoot::Instance()->DispInfo._isDispInfo = _isDipsDebugInfo; // doesn't show or hide the panes
	// Choices made since the last save are dropped, so the next save starts from what was loaded.
	_chosen = _saved;
	LoadEnvironment();
	if (_saved._isDipsUI) debug::ShowFieldUI(*_saved._isDipsUI);
	if (_dbgPlayerParam) LoadPlayerDebugParam().Forget();
}

void DebugGameParam::LoadEnvironment() const {
	EnvironmentManager& environment = *EnvironmentManager::Instance();
	TimeScheduleController& clock = environment.TimeSchedule();
	// Setting a part of the day clears the hour, but not the reverse. If both are present, the
	// hour is therefore the later choice and wins.
	if (_saved._hour) {
		clock.SetHour(float(*_saved._hour));
		GameInfo::Instance()->SetTime(*_saved._hour, 0);
	} else if (_saved._timeZone) {
		clock.SetTimeZone(*_saved._timeZone);
	}
	clock.LockUpdateTime(_lockTime);

	// Lifted during the change, so that a lock from the running game isn't in force; the saved
	// lock follows.
	environment.Weather().LockWeather = false;
	if (_saved._weather) debug::ChangeWeather(*_saved._weather);
	environment.Weather().LockWeather = _lockWeather;
	if (_saved._windSpeed) environment.Weather().SetWindSpeed(*_saved._windSpeed);

	// Ends the method when no season was saved, so steps that don't depend on the season belong
	// above.
	if (!_saved._season) return;
	environment.Season().DebugChangeSeason(*_saved._season);
	gimmick::GimmickManager::Instance()->ChangeSeasonalTextureOnDayFinished().Forget();
}

Task<> DebugGameParam::LoadPlayerDebugParam() {
	// Loading may come before the player exists. The figures are read after the wait, so a save
	// made meanwhile counts.
	co_await Until([] { return bool(debug::Player()); });
	debug::Player()->ApplyDebugParam(*_dbgPlayerParam);
}
