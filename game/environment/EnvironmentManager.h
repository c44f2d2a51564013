#pragma once

#include "engine/base/Notice.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/environment/ClimateAreaChecker.h"
#include "game/environment/TimeScheduleController.h"
#include "game/environment/WeatherController.h"

// Who has stopped the game's clock: bits of a mask. It runs while there are none.
enum class TimeLockId : int32_t {
	None = 0,
	Event = 1,
	FastTravel = 2,
	UI = 4,
	Self = 8,
	Dialog = 16,
	DeviceReconnect = 32
};

// Lets time pass, and with it the light, the weather and the seasons.
// Stand-in: only the locks of the clock are real. No day ends.
class EnvironmentManager : public SingletonBehaviour<EnvironmentManager> {
public:
	env::ClimateAreaChecker& ClimateAreaChecker() { return _climateAreaChecker; }
	env::WeatherController& WeatherController() { return _weatherController; }

	// True gives the lock back.
	void SetActiveTimeElapsed(TimeLockId id, bool flag);
	bool IsActiveTimeSchedule() const { return _isActiveTimeSchedule == 0; }
	TimeScheduleController::TimeZoneId TimeZone() const;

	// The day's end.
	bool CanFinishToday() const { return false; }
	bool IsActiveInputDayResult() const { return false; }
	bool SleepSaveFlag() const { return false; }
	void RegisterAfterSleepCallback(Delegate<void()> callback) { _afterSleepCallbacks.Subscribe(std::move(callback)); }

	void GoTitle() {}
	void GoEndroll() {}

	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	env::ClimateAreaChecker _climateAreaChecker;
	env::WeatherController _weatherController;
	int32_t _isActiveTimeSchedule = 0; // TimeLockId
	Notice<> _afterSleepCallbacks;
};
