/*
 * Puts the end of the day, the clock and the weather into the hands of event scripts, under the
 * name "EnvironmentCS". The module keeps no state: its entries forward to EnvironmentManager, its
 * time schedule and its weather controller, or to GameInfo for flags and the forecast. Member
 * functions serve where one call isn't enough, as when a new time has to reach the villagers or
 * when the day's end depends on the save menu. Dialogs and tasks are started without waiting, so a
 * script asks the matching "Is..." entry how far they are.
 */
#include "game/event/lua/modules/LuaEnvironmentModule.h"

#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentUtil.h"
#include "game/environment/WeatherForecast.h"
#include "game/environment/weather/WeatherController.h"
#include "game/event/lua/LuaBinding.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/ui/title/options/OptionMenuManager.h"
#include "masterdata/EventFlag.h"

namespace Kestle::Lua {

namespace {

// SetTimeScheduleLock writes this flag to GameInfo and calls nothing on the time schedule, so the
// lock is game state and isn't tied to this module.
constexpr EVENTFLAG::Defs STORY_HOLDS_THE_CLOCK = EVENTFLAG::Flag_12;

EnvironmentManager& Environment() { return *EnvironmentManager::Instance(); }
env::WeatherController& Weather() { return Environment().Weather(); }
// OnChangedTime is given no time, so this has to come after the clock has been moved, as in
// SetClock and AdvanceClock.
void TellVillagersTheTime() { gimmick::GimmickManager::Instance()->CharaSchedule().OnChangedTime(); }

}

LUA_MODULE(LuaEnvironmentModule)

void LuaEnvironmentModule::RegisterStaticAndType() {
	using TimeZoneId = TimeScheduleController::TimeZoneId;
	RegisterStatic<TimeZoneId>("TimeZoneId");
	// Scripts look entries up by these strings, so odd spellings such as
	// "OpenDelivaryResultDialog" and "ChangeTommorowWeather" can change only together with the
	// scripts.
	RegisterType("EnvironmentCS", this)
		.Property("IsOnDayFinishTaskEnd",
				  [](LuaEnvironmentModule&) { return !Environment().IsRunningOnDayFinishTask(); })
		.Property("IsBreakDown", [](LuaEnvironmentModule&) { return Environment().IsBreakDown(); })
		.Static("FinishToday", [] { Environment().FinishToday(); })
		.Function("FinishTodayAfterSaveMenu", &LuaEnvironmentModule::FinishTodayAfterSaveMenu)
		.Static("SetBreakDown", [](bool flag) { Environment().SetBreakDown(flag); })
		.Static("SetSleep", [](bool flag) { Environment().SetSleep(flag); })
		.Static("OpenDelivaryResultDialog", [] { Environment().OpenDeliveryBoxResultDialog().Forget(); })
		.Static("IsOpenResultDialog", [] { return Environment().IsResultOpen(); })
		.Static("OpenDayFinishCalender", [] { Environment().OpenDayFinishCalender(); })
		.Static("IsOpenDayFinishCalender", [] { return Environment().IsOpenDayFinishCalender(); })
		.Static("CheckMorningEvent", [] { Environment().CheckMorningEvent(); })
		.Static("IsEnablePlayGetup", [] { return Environment().IsEnablePlayGetup(); })

		.Function("SetActiveTimeSchedule", &LuaEnvironmentModule::SetActiveTimeSchedule)
		.Static("IsActiveTimeSchedule", [] { return Environment().IsActiveTimeSchedule(); })
		.Function("SetClock", &LuaEnvironmentModule::SetClock)
		.Function("AdvanceClock", &LuaEnvironmentModule::AdvanceClock)
		.Static("GetSofaHour", TimeScheduleController::SofaHour)
		.Static("RestOnSofa", [](TimeZoneId zone) { Environment().TimeSchedule().SetSofaTimeZone(zone); })
		.Static("SetTimeScheduleLock",
				[](bool flag) { GameInfo::Instance()->SetEventFlag(STORY_HOLDS_THE_CLOCK, flag); })

		.Static("GetCurrentWeather", [] { return Weather().CurrentWeather(); })
		.Function("GetWeatherId", &LuaEnvironmentModule::GetWeatherId)
		.Function("ChangeTommorowWeather", &LuaEnvironmentModule::ChangeTommorowWeather)
		.Static("SetWeatherTimeZoneUpdateLock", [](bool flag) { Weather().LockUpdateTimeZone = flag; })
		.Static("StopWeatherSe", [] { Weather().StopWeatherSe(); })
		.Static("StartWeatherSe", [] { Weather().StartWeatherSe(); })
		.Static("SetPlayWeatherSeLock", [](bool flag) { Weather().LockPlayWeatherSe = flag; });
}

void LuaEnvironmentModule::FinishTodayAfterSaveMenu() {
	// Cleared before the branch, so that neither way of ending the day starts with the flag still
	// set.
	Environment().SetSleepSaveFlag(false);
	if (OptionMenuManager::Instance()->ExecBeforeDayFinished()) {
		// Only the second half is left to run; FinishToday here would go through the first half
		// again.
		Environment().FinishedOneDayAfterSleepImpl(true).Forget();
	} else {
		Environment().FinishToday();
	}
}

void LuaEnvironmentModule::SetActiveTimeSchedule(bool flag) {
	Environment().SetActiveTimeElapsed(TimeLockId::Event, flag);
}

void LuaEnvironmentModule::SetClock(int32_t hour, int32_t minutes) {
	// Goes straight to the time schedule, while AdvanceClock goes through the manager; both then
	// tell the villagers.
	Environment().TimeSchedule().SetCurrentTime(hour, minutes);
	TellVillagersTheTime();
}

void LuaEnvironmentModule::AdvanceClock(int32_t hour, int32_t minutes) {
	Environment().AdvanceCurrentTime(hour, minutes);
	TellVillagersTheTime();
}

int32_t LuaEnvironmentModule::GetWeatherId(int32_t day) const {
	// Day 0 is today, 1 tomorrow. The schedule is the one for the default subarea, wherever the
	// player may be.
	const auto& course =
		TableAccessor::WeatherSchedule()->Item(EnvironmentUtil::GetWeatherSchedule(SUBAREATYPE::Default, day));
	// The present time zone picks the entry, even for a later day. The table's icons count from 0
	// and the script's from 1, so icon 3 is returned as 4.
	return TableAccessor::WeatherParam()->icon(course.Schedule[EnvironmentUtil::GetWeatherTimeZone()].weather) + 1;
}

void LuaEnvironmentModule::ChangeTommorowWeather(WEATHERID::Defs weather) {
	// Entry 1 is tomorrow's. Filling the whole array gives each part of that day the same weather,
	// so no part keeps its earlier forecast.
	GameInfo::Instance()->Forecast().Weather[1]._weather.fill(weather);
}

} // namespace Kestle::Lua
