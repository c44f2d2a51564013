#pragma once

#include "game/environment/WeatherInfo.h"
#include "game/event/lua/LuaModuleBase.h"

namespace Kestle::Lua {

// "EnvironmentCS": the clock, the weather and the end of the day.
class LuaEnvironmentModule : public LuaModuleBase {
public:
	// Ends the day after the sleep menu, which has run the first half already if the player has saved.
	void FinishTodayAfterSaveMenu();
	void SetActiveTimeSchedule(bool flag);
	void SetClock(int32_t hour, int32_t minutes);
	void AdvanceClock(int32_t hour, int32_t minutes);
	// The number of the weather's icon, so many days from today at this hour.
	int32_t GetWeatherId(int32_t day) const;
	void ChangeTommorowWeather(WEATHERID::Defs weather);

	LuaModuleType ModuleType() const override { return LuaModuleType::Environment; }
	void RegisterStaticAndType() override;
};

} // namespace Kestle::Lua
