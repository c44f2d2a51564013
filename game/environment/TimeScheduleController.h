#pragma once

#include "engine/base/Object.h"
#include "game/core/state/GameTime.h"

class SunLightControl;

// The running clock. It turns the sun's timer, which counts seconds from 6:00, into the saved hour and minute,
// changes the date at midnight and announces night and morning. Without a sun the clock stands.
class TimeScheduleController {
public:
	enum class TimeZoneId : int32_t { Morning, DayTime, Evening, Night, Max };

	static constexpr float HOUR_OFFSET = 6; // the hour at which the timer is 0
	static constexpr float TIME_OF_DAY_HOUR = 24;
	static constexpr float TIME_OF_HOUR_MINUTE = 60;
	static constexpr int32_t MAX_DATE = DAYS_IN_SEASON;
	static constexpr int32_t MAX_WEEK = 7;
	static constexpr int32_t MAX_MONTH = SEASONS;
	static constexpr int32_t TIMEZONE_MORNING_START = 6;
	static constexpr int32_t TIMEZONE_MORNING_END = 8;
	static constexpr int32_t TIMEZONE_EVENING_START = 17;
	static constexpr int32_t TIMEZONE_EVENING_END = 19;
	static constexpr TimeInfo StartTime{6, 0};

	static TimeZoneId GetTimeZoneByHour(int32_t hour);
	// Tomorrow's year and date.
	static GameTime GetNextDay();

	TimeZoneId TimeZone() const { return _timeZone; }
	int32_t Hour() const { return int32_t(_hour); }
	int32_t Minute() const { return int32_t(_minute); }
	// The timer at the last update, and at the one before.
	float CurrentTime() const { return _currentTime; }
	float PreviousTime() const { return _previousTime; }
	float NormalizedMinute() const { return _normalizedMinute; }     // seconds in a minute of the game
	float UnNormalizedMinute() const { return _unNormalizedMinute; } // minutes of the game in a second
	float DeltaTime() const { return _deltaTime; }                   // minutes of the game in the last update

	// Takes the scene's sun and sets it by the saved clock.
	void StartIngame();
	void LateUpdate(float dt);

	// Keeps the date, whatever the hour.
	void SetCurrentTime(int32_t hour, int32_t minute);
	// By less than a day; the date changes when midnight is passed.
	void AdvanceCurrentTime(int32_t hours, int32_t minutes);
	// Back to 6:00, unless the last advance has passed that hour.
	void ResetCurrentTime();
	// Rests on the sofa until that part of the day.
	void SetSofaTimeZone(TimeZoneId zone);
	static int32_t SofaHour(TimeZoneId zone);
	void BecomeNextDay();
	void LockUpdateTime(bool isLock);

	// The clock's share of the day end. With a save, the timer is set only after it.
	void OnDayFinished();
	void OnDayFinishedWithSave(int32_t nextHour);

	// The clock stands from the load of a saved game until the player has arrived.
	void OnLoadFinished() { _isActive = false; }
	void FinishedFastTravelCallback();
	void GoTitle() { *this = {}; }

	// For developers.
	bool LockUpdateTime() const;
	float TimeOfDayTime() const; // the length of a day in seconds
	void SetTimeOfDaySeconds(float seconds);
	void SetTimeZone(TimeZoneId zone);
	void SetHour(float hour);
	void OnDisplayInfo() const;

private:
	float TimerOf(float hour) const;
	void SetCurrentTimeImpl(float timer);
	void UpdateCurrentTime(bool updateDate);
	void UpdateTimeZone();
	void UpdateMinuteLength();
	void EnterTimeZone(TimeZoneId zone);
	void BecomeNight();
	void BecomeMorning();
	void BeginDayAt(int32_t hour);

	TimeZoneId _timeZone = TimeZoneId::Morning;
	Ref<SunLightControl> _sunLight;
	float _hour = 0;   // with its fraction
	float _minute = 0; // with its fraction, too
	bool _isAdvancedTimeOnDayEnd = false;
	bool _isActive = true;
	float _currentTime = 0;
	float _previousTime = 0;
	float _normalizedMinute = 1;
	float _unNormalizedMinute = 1;
	float _deltaTime = 0;
	bool _dispRealTime = true;
};
