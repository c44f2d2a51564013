#pragma once

#include "engine/base/Notice.h"
#include "engine/base/Owned.h"
#include "game/core/update/SingletonBehaviour.h"
#include "game/environment/SeasonController.h"
#include "game/environment/TimeScheduleController.h"

#include <memory>

class ClimateAreaWall;
class DayResultDialogBase;
class EnvironmentLightingBehaviour;
class EnvironmentParam;
class LocalAreaWall;
namespace env {
class AirFlowController;
class ClimateAreaChecker;
class EnvironmentEffectController;
class LocalAreaChecker;
class WeatherController;
}
namespace evet {
struct MorningEventList;
}

// The reasons for which the game's clock is stopped, as bits of a mask. It runs while none is set.
enum class TimeLockId : int32_t {
	None = 0,
	Event = 1,
	FastTravel = 2,
	UI = 4,
	Self = 8,
	Dialog = 16,
	DeviceReconnect = 32
};

// Lets time pass, and with it the light, the weather and the seasons, and ends each day. The steps of the
// day's end are in DayEnd.cpp.
class EnvironmentManager : public SingletonBehaviour<EnvironmentManager> {
public:
	enum class State : int32_t {
		OutGame,
		Ingame,
		FinishToday, // the day is over, and its end begins as soon as nothing is in the way
		Max
	};
	// The day's results that the player has yet to close: bits of a mask.
	enum ResultOpenState : int32_t {
		AllClose = 0,
		DelivaryClose = 1,
		CalenderClose = 2,
		CultureLevelClose = 4,
		HonestyBox_ResultClose = 8,
		HonestyBox_UnSoldClose = 16,
		AllHasNotClose = 31
	};
	static constexpr float DURATION = 0.5f; // seconds in which the day fades out

	EnvironmentManager();
	~EnvironmentManager() override;

	::EnvironmentParam& EnvironmentParam() const { return *_envParam; }
	const evet::MorningEventList& MorningEv() const { return *_morningEv; }
	TimeScheduleController& TimeSchedule() { return _timeSchedule; }
	SeasonController& Season() { return _seasonController; }
	env::WeatherController& Weather() const { return *_weatherController; }
	env::AirFlowController& AirFlow() const { return *_airFlowController; }
	env::ClimateAreaChecker& ClimateAreaChecker() const { return *_climateAreaChecker; }
	env::LocalAreaChecker& LocalAreaChecker() const { return *_localAreaChecker; }
	env::EnvironmentEffectController& EnvEffect() const { return *_envEffController; }
	Ref<EnvironmentLightingBehaviour> LightingCtrl; // the scene's lighting, which enters itself

	// The clock. False sets a lock and true gives it back; locks of one kind aren't counted.
	void SetActiveTimeElapsed(TimeLockId id, bool flag);
	bool IsLockedTimeSchedule() const; // locked by a script
	bool IsActiveTimeSchedule() const { return _isActiveTimeSchedule == 0 && !IsLockedTimeSchedule(); }
	TimeScheduleController::TimeZoneId TimeZone() const { return _timeSchedule.TimeZone(); }
	float GetDeltaTime() const { return _timeSchedule.DeltaTime(); } // minutes of the game in the last frame
	void AdvanceCurrentTime(int32_t hours, int32_t minutes);

	// Light.
	void UpdateMoonParam();
	void ChangeBustUpLight(bool active);
	void ChangeResultLighting(bool active);

	// The player's location.
	void RegisterPlayer(Ref<SceneObject> playerObject);
	void RegisterClimateArea(Ref<ClimateAreaWall> wall);
	void UnregisterClimateArea(Ref<ClimateAreaWall> wall);
	void RegisterArea(Ref<LocalAreaWall> wall);
	void UnregisterArea(Ref<LocalAreaWall> wall);
	void RequestCheckArea(Ref<LocalAreaWall> wall);

	// The whole end of a day: the night passes, the results are shown, the morning's event is queued. The
	// screen stays black.
	Task<> FinishedOneDay();
	void FinishToday() { FinishedOneDay().Forget(); }
	// The two halves of a day's end with a save between them; the first runs with the sleep-save flag set.
	// switchTaskFlag: the half says itself that a day end is running.
	Task<> FinishedOneDayImpl(bool switchTaskFlag);
	Task<> FinishedOneDayAfterSleepImpl(bool switchTaskFlag);
	bool CanFinishToday() const;
	bool IsRunningOnDayFinishTask() const { return _isRunningOneDayFinishTask; }
	bool IsBlockingDayFinish = false; // the day may not end now, as while a fish is on the line

	// The end of the day.
	bool SleepSaveFlag() const { return _sleepSaveFlag; }
	void SetSleepSaveFlag(bool flag) { _sleepSaveFlag = flag; }
	bool IsBreakDown() const { return _isBreakDown; }
	void SetBreakDown(bool flag) { _isBreakDown = flag; }
	bool IsSleep() const { return _isSleep; }
	void SetSleep(bool flag) { _isSleep = flag; }

	// The first are called in every day end; the second once, after the save of the next one that has a save.
	using Callback = Delegate<void()>;
	void RegisterFinishedOneDayCallback(Callback callback) { _onFinishedOneDay.Subscribe(std::move(callback)); }
	void UnregisterFinishedOneDayCallback(const Callback& callback) { _onFinishedOneDay.Unsubscribe(callback); }
	void RegisterAfterSleepCallback(Callback callback) { _onAfterSleep.Subscribe(std::move(callback)); }
	void UnregisterAfterSleepCallback(const Callback& callback) { _onAfterSleep.Unsubscribe(callback); }

	// The day's results.
	Task<> OpenResultDialog();
	Task<> OpenDeliveryBoxResultDialog();
	void OpenDayFinishCalender();
	bool IsOpenDayFinishCalender() const;
	bool IsResultOpen() const { return _resultOpenState != AllClose; }
	bool IsActiveInputDayResult() const;
	void ResultDialogClosed() { _resultOpenState = AllClose; }

	// The morning.
	struct WakeUp {
		float rate; // stamina, as a share of the player's maximum
		int32_t startHour;
	};
	static WakeUp SetWakeUp(bool isBreakDown, bool isAllNight, bool nightCry, int32_t finishedHour);
	// The minutes that really pass, for the machines. The date changes once at most.
	static int32_t MinutesOfNight(GameTime evening, GameTime morning);
	bool CheckMorningEvent();
	Task<> PlayMorningAction();
	bool IsEnablePlayGetup() const { return true; }

	// Entering and leaving play. After a load, call the two that follow before travelling to the saved place.
	void StartIngame();
	void OnLoadFinished();
	void OnBeforeRequestFastTravel();
	void GoTitle();
	void GoEndroll();

	void OnDisplayInfo() const;

	void OnCreate() override;
	void ExternalUpdate(float dt) override;
	void ExternalLateUpdate(float dt) override;
	void SetUpdatePriority() override;
	void SetUpdateType() override;

private:
	void InitWeatherController();
	void FinishedFastTravelCallback();
	void FinishedFastTravelCallbackAfterFade();
	void RunClock();
	void QueueDayEnd();
	static void RunMachines(int32_t minutes);

	Task<> FadeOutDay();
	Task<> LetPlayerRest();
	void MoveToMorning(int32_t startHour);
	Task<> UpdateWorldOvernight();
	void SetFlagNpcIsInVillage();
	Task<> BringPlayerHome();
	void ResumeSounds();
	Task<> ShowDeliveryBoxResult();
	Task<> ShowHonestyBoxResult();
	Task<> ShowHappiness();
	Task<> ShowDialog(Ref<SceneObject> dialogTemplate);

	Owned<::EnvironmentParam> _envParam;
	std::unique_ptr<evet::MorningEventList> _morningEv;
	TimeScheduleController _timeSchedule;
	SeasonController _seasonController;
	std::unique_ptr<env::WeatherController> _weatherController;
	std::unique_ptr<env::AirFlowController> _airFlowController;
	std::unique_ptr<env::ClimateAreaChecker> _climateAreaChecker;
	std::unique_ptr<env::LocalAreaChecker> _localAreaChecker;
	std::unique_ptr<env::EnvironmentEffectController> _envEffController;

	State _state = State::OutGame;
	int32_t _isActiveTimeSchedule = 0; // TimeLockId
	Notice<> _onFinishedOneDay;
	Notice<> _onAfterSleep;
	int32_t _resultOpenState = AllClose;
	Ref<DayResultDialogBase> _currentDialog;
	int32_t _tempStartHour = 0; // at which the last day end has woken the player
	bool _isRunningOneDayFinishTask = false;
	bool _isAllNight = false;
	bool _sleepSaveFlag = false;
	bool _isBreakDown = false;
	bool _isSleep = false;
};
