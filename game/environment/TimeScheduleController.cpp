/*
 * Derives the game's clock from the sun's timer and passes it on to the saved clock. Each frame
 * LateUpdate advances the sun, UpdateCurrentTime turns the timer into hour and minute, and
 * UpdateTimeZone announces a new part of the day. Jumps set the timer first and then take the same
 * path, but without the date change at midnight, which they handle themselves or leave out. The
 * day's end writes the saved clock directly, so it can differ from the timer until the timer is
 * set.
 */
#include "game/environment/TimeScheduleController.h"

#include "engine/base/EnumNames.h"
#include "game/contests/TournamentManager.h"
#include "game/core/debug/DebugInfoDisplay.h"
#include "game/core/debug/IDebugRoot.h"
#include "game/core/state/GameInfo.h"
#include "game/environment/EnvironmentManager.h"
#include "game/environment/EnvironmentParam.h"
#include "game/environment/lighting/SunLightControl.h"
#include "game/environment/weather/LocalAreaChecker.h"
#include "game/event/talk/AutoTalkManager.h"
#include "game/field/PartMapManager.h"
#include "game/gimmick/GimmickManager.h"
#include "game/gimmick/schedule/CharaScheduleControllerManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/services/sound/SoundManager.h"
#include "game/ui/hud/UITime.h"
#include "masterdata/GameParameter.h"
#include "masterdata/SoundFile.h"

namespace {

using TimeZoneId = TimeScheduleController::TimeZoneId;

// A timer that was set to a whole minute may fall short of it by rounding, by less than this many minutes.
constexpr float MINUTE_ALLOWANCE = 0.002f;

void ShowTimeZone(TimeZoneId zone) {
	if (const Ref<UITime> clock = UITime::OfField()) clock->TimeZoneChange(zone);
}

}

TimeZoneId TimeScheduleController::GetTimeZoneByHour(int32_t hour) {
	// Each bound belongs to the part that it begins: 8 is DayTime, 17 Evening, 19 Night, and 5
	// still Night.
	if (hour < TIMEZONE_MORNING_START || hour >= TIMEZONE_EVENING_END) return TimeZoneId::Night;
	if (hour < TIMEZONE_MORNING_END) return TimeZoneId::Morning;
	return hour < TIMEZONE_EVENING_START ? TimeZoneId::DayTime : TimeZoneId::Evening;
}

GameTime TimeScheduleController::GetNextDay() { return GameInfo::Instance()->GameTime() + MINUTES_IN_DAY; }

// The running clock

void TimeScheduleController::StartIngame() {
	if (!_sunLight) _sunLight = World::Find<SunLightControl>(World::Search::Hidden);
	if (!_sunLight) return;
	const TimeInfo saved = GameInfo::Instance()->Time();
	SetCurrentTime(saved._hour, saved._minute);
	UpdateMinuteLength();
	if (const Ref<UITime> clock = UITime::OfField()) clock->OnStartIngame();
}

void TimeScheduleController::FinishedFastTravelCallback() {
	// Comes before the clock is made active, so that a night found in the save begins without its
	// sound.
	StartIngame();
	_isActive = true;
}

void TimeScheduleController::LateUpdate(float dt) {
	if (!_sunLight) return;
	const bool runs = _isActive && EnvironmentManager::Instance()->IsActiveTimeSchedule() &&
					  !tournament::TournamentManager::Instance()->IsHideDate();
	// While the clock stands the sun is still called, with no time to add.
	_sunLight->Advance(runs ? dt : 0);
	if (!runs) return;
	const TimeZoneId zoneBefore = _timeZone;
	UpdateCurrentTime(true);
	UpdateTimeZone();
	if (_timeZone != zoneBefore) ui::AutoTalkManager::Instance()->UpdateAutoTalkCondition();
}

void TimeScheduleController::UpdateCurrentTime(bool updateDate) {
	if (!_sunLight) return;
	const TimeInfo before{Hour(), Minute()};
	const float minuteBefore = _minute;
	_previousTime = _currentTime;
	_currentTime = _sunLight->CurrentTime();

	// The timer's share of the day, in minutes, plus the 360 minutes before 6:00. Three quarters
	// of a day give 1080 + 360 = 1440, which wraps to midnight below.
	float minutes = _currentTime / _sunLight->TimeOfDay() * MINUTES_IN_DAY + HOUR_OFFSET * TIME_OF_HOUR_MINUTE;
	// Without this, a clock set to 8:00 could come out a hair short and read 7:59.
	if (std::abs(minutes - Round(minutes)) < MINUTE_ALLOWANCE) minutes = Round(minutes);
	if (minutes >= MINUTES_IN_DAY) minutes -= MINUTES_IN_DAY;
	_hour = minutes / TIME_OF_HOUR_MINUTE;
	// Needs the new _hour: 1050 minutes are hour 17.5, and 1050 - 17 * 60 leaves 30.
	_minute = minutes - float(Hour()) * TIME_OF_HOUR_MINUTE;
	// From 59.5 to 0.2 in the next hour is 0.2 - 59.5 + 60 = 0.7. One change of hour is allowed
	// for, so this holds for steps shorter than an hour.
	_deltaTime = _minute - minuteBefore + (Hour() != before._hour ? TIME_OF_HOUR_MINUTE : 0);

	const TimeInfo now{Hour(), Minute()};
	if (updateDate && before._hour == 23 && now._hour == 0) BecomeNextDay();
	// The saved clock has whole minutes, so it is written only when one of them changes, not every
	// frame.
	if (now != before) GameInfo::Instance()->SetTime(now._hour, now._minute);
}

void TimeScheduleController::UpdateMinuteLength() {
	// A day of 720 seconds has half a second to the minute, and so two minutes to the second.
	_normalizedMinute = _sunLight->TimeOfDay() / TIME_OF_DAY_HOUR / TIME_OF_HOUR_MINUTE;
	_unNormalizedMinute = 1 / _normalizedMinute;
}

void TimeScheduleController::BecomeNextDay() {
	GameInfo& game = *GameInfo::Instance();
	// Worked out before anything is written, as it reads the same saved date that the next lines
	// change.
	const GameTime tomorrow = GetNextDay();
	game.SetYear(tomorrow._year); // first: those who hear of the new date read the year too
	game.SetDate(tomorrow._date._month, tomorrow._date._day);
}

// Parts of the day

void TimeScheduleController::UpdateTimeZone() {
	const TimeZoneId zone = GetTimeZoneByHour(Hour());
	if (zone == _timeZone) return;
	EnterTimeZone(zone);
	if (zone != TimeZoneId::Morning) EnvironmentManager::Instance()->UpdateMoonParam();
}

// Doesn't ask whether the zone is new, unlike UpdateTimeZone, so a direct call announces night or
// morning again. Going from day to evening announces nothing.
void TimeScheduleController::EnterTimeZone(TimeZoneId zone) {
	const TimeZoneId before = std::exchange(_timeZone, zone);
	if (zone == TimeZoneId::Night) {
		BecomeNight();
	} else if (zone == TimeZoneId::Morning || before == TimeZoneId::Night) {
		BecomeMorning(); // also when a scene that has borrowed an hour of the night gives it back
	}
}

void TimeScheduleController::BecomeNight() {
	gimmick::GimmickManager::Instance()->OnBecomeNight();
	PartMapManager::Instance()->OnBecomeNight();
	EnvironmentManager::Instance()->LocalAreaChecker().OnBecomeNight();
	ShowTimeZone(TimeZoneId::Night);
	if (_isActive) SoundManager::Instance()->PlaySe(SOUNDFILE::ME_003);
}

void TimeScheduleController::BecomeMorning() {
	gimmick::GimmickManager::Instance()->OnBecomeMorning();
	PartMapManager::Instance()->OnBecomeMorning();
	EnvironmentManager::Instance()->LocalAreaChecker().OnBecomeMorning();
	ShowTimeZone(TimeZoneId::Morning);
}

// Setting the clock

float TimeScheduleController::TimerOf(float hour) const {
	// Hours before 6:00 belong to the end of the timer's day: 2:00 is 2 - 6 + 24 = 20 hours after
	// its start.
	const float sinceMorning = hour - HOUR_OFFSET + (hour < HOUR_OFFSET ? TIME_OF_DAY_HOUR : 0);
	return sinceMorning * _sunLight->TimeOfDay() / TIME_OF_DAY_HOUR;
}

void TimeScheduleController::SetCurrentTimeImpl(float timer) {
	_previousTime = _currentTime;
	_sunLight->SetCurrentTime(timer);
	_currentTime = _sunLight->CurrentTime();
}

void TimeScheduleController::SetCurrentTime(int32_t hour, int32_t minute) {
	if (!_sunLight) return;
	SetCurrentTimeImpl(TimerOf(float(hour) + float(minute) / TIME_OF_HOUR_MINUTE));
	// No date change here, even if the hour goes from 23 to 0.
	UpdateCurrentTime(false);
	// The saved clock may have been set apart from the timer, as by the day end.
	GameInfo& game = *GameInfo::Instance();
	// UpdateCurrentTime writes only when the running clock has moved, so a saved clock that
	// differs from an unmoved one is put right here.
	if (game.Time() != TimeInfo(Hour(), Minute())) game.SetTime(Hour(), Minute());
	UpdateTimeZone();
}

void TimeScheduleController::AdvanceCurrentTime(int32_t hours, int32_t minutes) {
	if (!_sunLight) return;
	float target = _hour + float(hours) + float(minutes) / TIME_OF_HOUR_MINUTE;
	// 22:30 and two hours make 24.5, so the date changes and 0.5 is left. The allowance counts a
	// sum just short of 24 as midnight, as UpdateCurrentTime rounds it to 0:00 too; Max then keeps
	// the rest from going below 0.
	if (target >= TIME_OF_DAY_HOUR - MINUTE_ALLOWANCE / TIME_OF_HOUR_MINUTE) {
		BecomeNextDay();
		target = Max(target - TIME_OF_DAY_HOUR, 0.0f);
	}
	const float timerBefore = _currentTime;
	SetCurrentTimeImpl(TimerOf(target));
	// The timer falls only when 6:00 is passed. From 22:00, ten hours lead from 16 to 2 on the
	// timer and set this; six hours lead to 22 and don't.
	_isAdvancedTimeOnDayEnd = _currentTime < timerBefore;
	// The date has been changed above; with true, a step from 23:00 to 0:00 would change it twice.
	UpdateCurrentTime(false);
	UpdateTimeZone();
}

void TimeScheduleController::ResetCurrentTime() {
	// Moves the timer alone; hour, minute and zone follow at the next update. The flag spares one
	// reset and is then cleared.
	if (_sunLight && !_isAdvancedTimeOnDayEnd) SetCurrentTimeImpl(0);
	_isAdvancedTimeOnDayEnd = false;
}

int32_t TimeScheduleController::SofaHour(TimeZoneId zone) {
	return TableAccessor::GameParameter()->int_param(zone == TimeZoneId::DayTime   ? GAMEPARAMETER::SofaNoon
													 : zone == TimeZoneId::Evening ? GAMEPARAMETER::SofaAfterNoon
																				   : GAMEPARAMETER::SofaNight);
}

void TimeScheduleController::SetSofaTimeZone(TimeZoneId zone) {
	// Morning has no hour of its own in SofaHour, which would give it the night's.
	if (!_sunLight || zone == TimeZoneId::Morning) return;
	// Entered ahead of the clock, so that night is announced even if it is night already;
	// UpdateTimeZone alone would keep silent.
	if (zone == TimeZoneId::Night) EnterTimeZone(zone);
	SetCurrentTime(SofaHour(zone), 0);
	gimmick::GimmickManager::Instance()->CharaSchedule().OnChangedTime();
}

void TimeScheduleController::LockUpdateTime(bool isLock) {
	if (_sunLight) _sunLight->SetLockUpdateTime(isLock);
}

// The day's end

void TimeScheduleController::BeginDayAt(int32_t hour) {
	// Goes by the running hour, not the saved one: at 23:00 the date still has to change, at 2:00
	// it doesn't.
	if (_hour > HOUR_OFFSET) BecomeNextDay(); // after midnight the date has changed already
	GameInfo::Instance()->SetTime(hour, 0);
	// The display follows the light, not the time zones: with a morning start of 7, a day begun at
	// 6:00 still shows night.
	const bool isLight = EnvironmentManager::Instance()->EnvironmentParam()._morningStartTime <= float(hour);
	ShowTimeZone(isLight ? TimeZoneId::Morning : TimeZoneId::Night);
}

void TimeScheduleController::OnDayFinished() {
	BeginDayAt(StartTime._hour);
	ResetCurrentTime();
}

void TimeScheduleController::OnDayFinishedWithSave(int32_t nextHour) { BeginDayAt(nextHour); }

// For developers

bool TimeScheduleController::LockUpdateTime() const { return _sunLight && _sunLight->LockUpdateTime(); }

float TimeScheduleController::TimeOfDayTime() const { return _sunLight ? _sunLight->TimeOfDay() : 0; }

void TimeScheduleController::SetTimeOfDaySeconds(float seconds) {
	if (!_sunLight) return;
	_sunLight->SetTimeOfDay(seconds);
	UpdateMinuteLength();
}

void TimeScheduleController::SetTimeZone(TimeZoneId zone) {
	// In the order of TimeZoneId, whose value is the index.
	constexpr int32_t starts[] = {TIMEZONE_MORNING_START, TIMEZONE_MORNING_END, TIMEZONE_EVENING_START,
								  TIMEZONE_EVENING_END};
	if (zone < TimeZoneId::Max) SetHour(float(starts[int(zone)]));
}

void TimeScheduleController::SetHour(float hour) {
	if (!_sunLight) return;
	// The zone is entered here, even if unchanged, and not through UpdateTimeZone, so the moon
	// isn't updated.
	EnterTimeZone(GetTimeZoneByHour(int32_t(hour)));
	SetCurrentTimeImpl(TimerOf(hour));
	UpdateCurrentTime(false);
}

void TimeScheduleController::OnDisplayInfo() const {
	IDebugRoot& debug = *IDebugRoot::Instance();
	if (!_dispRealTime || !debug.IsDispInfo()) return;
	const DateInfo date = GameInfo::Instance()->Date();
	debug.DebugInfoDisplay().AddTextL(Format("Clock : {} / {} {} {:02}:{:02}\n", date._month + 1, date._day + 1,
											 EnumName(_timeZone), Hour(), Minute()));
}
